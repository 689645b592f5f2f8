import { config } from '#app';
import { randomInt } from '../randomInt';
import { ensureTrailingSlash } from '../text/names';
import { platformConfig } from './platformConfig';

export interface ShareContent {
  title: string;
  text: string;
  /** Address of the picture, whole: others fetch it. */
  url: string;
}

/** One of the deployment's share texts with its picture. Throws when the two settings do not pair up. */
export function pickShareContent(): ShareContent {
  const texts = config.shareText.split('&');
  const pictures = config.shareUrl.split('&');
  if (texts.length !== pictures.length) {
    throw new Error('分享文案长度不匹配，请查看app  shareText/shareUrl');
  }
  const index = randomInt(0, texts.length - 1);
  const text = texts[index]!;
  const picture = `${ensureTrailingSlash(platformConfig.resBase)}share/${pictures[index]}`;
  return { title: text, text, url: new URL(picture, location.href).href };
}
