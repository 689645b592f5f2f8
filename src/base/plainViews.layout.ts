import { label, view } from './layout';
import { centered, fill, picture, texts } from './theme';

export default {
  /** Points at what shall be tapped. */
  GuideView: view({ width: 96, height: 96 }, [picture('common/img_hand.png')]),

  /** Over the role while it walks to its target by itself. */
  PathFindView: view({ width: 208, height: 48 }, [
    picture('common/img_heidi.png', fill),
    label({ ...texts.text, ...centered, ...fill, text: '自动寻路中…' }),
  ]),

  UserInfoPropsCellView: view({ width: 320, height: 40 }, [
    label({ var: 'lblProp', ...texts.small, valign: 'middle', width: 144, height: 40 }),
    label({ var: 'lblValue', ...texts.value, valign: 'middle', x: 152, width: 168, height: 40 }),
  ]),
};
