/*
 * Lays out the small views that several pages share. `lblInfo` has no x, as `LogLineView.tell`
 * places it, and `imgMark` is moved by `MarkedRewardView` to suit its corner.
 */
import { embed, image, label, view } from '../../base/layout';
import { colors, texts } from '../../base/theme';

export default {
  LogLineView: view({ width: 548, height: 26 }, [
    label({ var: 'lblName', ...texts.small, color: colors.gold, fontSize: 20, height: 26 }),
    label({ var: 'lblInfo', ...texts.small, fontSize: 20, height: 26 }),
  ]),

  MarkedRewardView: view({ width: 96, height: 96 }, [
    embed('ItemIcon', { var: 'viewIcon' }),
    image({ var: 'imgMark', width: 48, height: 32 }),
  ]),

  NamedRewardView: view({ width: 112, height: 128 }, [embed('ItemIcon', { var: 'viewIcon', x: 8 })]),
};
