/*
 * Describes the nodes of the tab cell, the strip and the three tab dialogs, keyed by class name.
 * The vars are the names under which the classes reach their nodes, and the list's render and
 * change events belong to the strip's onLstTabRender and onLstTabChange, so a rename has to be
 * made on both sides.
 */
import { dialog, image, label, list, view, viewStack } from '../layout';
import { getSkinInfo } from '../skins';
import {
  centered,
  colors,
  column,
  fill,
  fontSizes,
  fullPanel,
  iconButton,
  pages,
  picture,
  tabStrip,
} from '../theme';
import { tabbarPanel, tabCaption } from './tabbarPanel';

/**
 * In the double dialog the second strip covers 116 to 188 from the bottom and its backdrop 112 to
 * 192, which leaves a margin of 4 above and below; move them together.
 */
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

  CommonTabbarDlg: dialog({}, tabbarPanel),
  /** Most tabs have help of their own. */
  CommonBigTabbarDlg: dialog({}, [
    tabbarPanel,
    column({}, [
      iconButton('common/btn_bangzhu.png', { var: 'btnHelp', visible: false, right: 16, top: 20 }),
    ]),
  ]),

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
