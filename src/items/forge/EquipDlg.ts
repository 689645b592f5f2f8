/*
 * Builds the tab tree of the equipment dialog as plain data. getTabData gives CommonDoubleTabDlg
 * the outer tabs; the data of an outer tab is a list of inner tabs, and the data of an inner tab
 * is its view class. Gems and soul have one view each, still wrapped in a list so that the outer
 * tabs keep one shape.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { EquipAddSoulTab, EquipDlgTab, EquipForgeTab, EquipGemTab } from '../../shell/constants/dialogTabs';
import { EquipGemView } from '../gems/EquipGemView';
import { EquipAddSoulView } from './EquipAddSoulView';
import { EquipRefineView } from './EquipRefineView';
import { EquipStarView } from './EquipStarView';
import { EquipWashView } from './EquipWashView';

/**
 * The badge numbers 15, 17 and 5 stand again in the views, as craft.badge in EquipRefineView and
 * EquipStarView and as washBadge in EquipWashView, so a change here needs the same change there.
 */
const forgeTabs: TabItem[] = [
  {
    type: EquipForgeTab.REFINE,
    label: '精炼',
    openkey: 'jinglian',
    badge: 15,
    guideId: GuideTargetId.EQUIP_REFINE_TAB,
    title: 'common.d/title/img_zhuangbeijinglian.png',
    data: EquipRefineView,
  },
  {
    type: EquipForgeTab.STAR,
    label: '强星',
    openkey: 'qiangxing',
    badge: 17,
    guideId: GuideTargetId.EQUIP_STAR_TAB,
    title: 'common.d/title/img_zhuangbeiqiangxing.png',
    data: EquipStarView,
  },
  {
    type: EquipForgeTab.WASH,
    label: '洗练',
    openkey: 'equipWash',
    badge: 5,
    guideId: GuideTargetId.EQUIP_WASH_TAB,
    title: 'common.d/title/img_xilian.png',
    data: EquipWashView,
  },
];
/**
 * No openkey here: for gems and soul it sits on the outer tab, whereas forging has one on each
 * inner tab.
 */
const gemTab: TabItem = {
  type: EquipGemTab.GEM,
  label: '宝石',
  badge: 3,
  guideId: GuideTargetId.EQUIP_GEM_TAB,
  title: 'common.d/title/img_baoshi.png',
  data: EquipGemView,
};
const soulTab: TabItem = {
  type: EquipAddSoulTab.ADDSOUL,
  label: '注灵',
  badge: 4,
  guideId: GuideTargetId.EQUIP_ADDSOUL_TAB,
  title: 'common.d/title/img_zhuling.png',
  data: EquipAddSoulView,
};

/** Everything that makes worn equipment better. */
export class EquipDlg extends CommonDoubleTabDlg {
  override closeGuide = GuideTargetId.EQUIP_CLOSE;

  /**
   * The outer entries are new on each call, but the inner ones are shared module constants, so
   * writing to one would show in later dialogs too.
   */
  protected override getTabData(): TabItem[] {
    return [
      { type: EquipDlgTab.FORGE, image: 'tabbar.d/btn_duanzao.png', badge: 14, data: forgeTabs },
      {
        type: EquipDlgTab.GEM,
        image: 'tabbar.d/btn_baoshi.png',
        openkey: 'gemstone',
        badge: 16,
        data: [gemTab],
      },
      {
        type: EquipDlgTab.ADDSOUL,
        image: 'tabbar.d/btn_zhuling.png',
        openkey: 'equipInc',
        badge: 18,
        data: [soulTab],
      },
    ];
  }
}
