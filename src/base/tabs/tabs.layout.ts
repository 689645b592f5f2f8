import { dialog, image, label, list, view, viewStack } from '../layout';
import { getSkinInfo } from '../skins';
import { centered, colors, column, fill, fontSizes, fullPanel, pages, picture, tabStrip } from '../theme';
import { tabbarPanel, tabCaption } from './tabbarPanel';

const tabbarDlg = dialog({}, tabbarPanel);

export default {
  /** Takes the size of its background. */
  TabItemCellView: view({ width: 112, height: 72 }, [
    image({ var: 'imgBg', sizeGrid: getSkinInfo('wgt/btn_gongnengyeqian.png').grid }),
    image({ var: 'imgItem', centerX: 0, centerY: 0 }),
    label({
      var: 'lblItem',
      ...fill,
      ...centered,
      fontSize: fontSizes.text,
      color: colors.brightGold,
      stroke: 2,
      strokeColor: colors.outline,
      overflow: 'shrink',
    }),
  ]),

  TabListView: view({ width: 596, height: 80 }, [
    list({
      var: 'lstTab',
      ...fill,
      cell: 'TabItemCellView',
      repeatY: 1,
      spaceX: 8,
      hScrollBarSkin: '',
      selectEnable: true,
      on: ['render', 'change'],
    }),
  ]),

  CommonTabbarDlg: tabbarDlg,
  CommonBigTabbarDlg: tabbarDlg,

  CommonDoubleTabDlg: dialog({}, [
    fullPanel({ titleSkin: '' }),
    tabCaption,
    picture('common/img_heidi.png', {
      var: 'imgSub',
      left: 0,
      right: 0,
      bottom: 112,
      height: 80,
      alpha: 0.4,
    }),
    column({}, [
      viewStack({ var: 'viewStack', ...pages.double, mouseThrough: true }),
      tabStrip({ var: 'tbrSub', left: 12, bottom: 116, width: 696, height: 72 }),
      tabStrip({ var: 'tbrMain' }),
    ]),
  ]),
};
