/*
 * Swaps picture tokens in a text for image tags, or strips them.
 */
import { SkinPath } from '../../base/SkinPath';
import { htmlImgTag } from '../../shell/text/html';

export const expressionCount = 56;
const token = /@([-+_=]?\d{1,3})@/g;

/** How a text names a picture. */
export const expressionToken = (index: number): string => `@${index}@`;

export const withExpressions = (text: string, size: number): string =>
  text.replace(token, (_, name: string) => htmlImgTag(SkinPath.getChatIco(name), size, size));

export const withoutExpressions = (text: string): string => text.replace(token, '');
