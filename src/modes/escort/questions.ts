/*
 * Words the two questions asked before the player spends currency and resolves to his answer.
 * Amounts and duration are read from the config at the moment of asking.
 */
import { gameConf } from '#data';
import { MsgStyle, playerConfirms } from '../../shell/messages';
import { colorSpan } from '../../shell/text/html';
import { parseItemCount } from '../../shell/text/parseLists';
import { SECONDS_PER_MINUTE } from '../../shell/time/units';

const plain = '#c2b795';
const marked = '#00ff18';

/**
 * Parts are joined without a separator, so a line break is a part of its own. The title is the
 * path of a picture.
 */
const ask = (title: string, ...parts: string[]): Promise<boolean> =>
  playerConfirms(parts.join(''), { ...MsgStyle.confirm, title, msgAlign: 'center' });

/** Before he pays. */
export const askFor = {
  speedUp: (): Promise<boolean> =>
    ask(
      'escort/img_ybjs.png',
      colorSpan('是否确认消耗', plain),
      colorSpan(`${parseItemCount(gameConf.escortAccelerate).count}元宝`, marked),
      colorSpan('减少', plain),
      '<br>',
      colorSpan('一半押镖时间？', marked),
    ),

  // The duration is configured in seconds: 1800 reads as 30 minutes.
  doubleReward: (): Promise<boolean> =>
    ask(
      'escort/img_ybsb.png',
      colorSpan('是否花费', plain),
      colorSpan(`${parseItemCount(gameConf.escortDouble).count}元宝`, marked),
      colorSpan('开启全帮会', plain),
      '<br>',
      colorSpan(`押镖双倍${Number(gameConf.escortDoubleDuration) / SECONDS_PER_MINUTE}分钟？`, marked),
    ),
};
