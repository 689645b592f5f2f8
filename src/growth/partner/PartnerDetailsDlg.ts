/*
 * Builds the partner dialog out of a table of tabs, each naming its page, pictures, badge and,
 * where needed, the key that opens it. The partner is registered as a preload in the constructor,
 * as the pages and the skill tab's condition read the partner's data. PartnerDetailsView calls
 * refreshTabs after its updates.
 */
import { openTypeKey } from '#data';
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { gameGlobal } from '../../shell/gameGlobal';
import { flatPageTabs, type PageTab } from '../shared/pageTabs';
import { loadPartner } from './partnerSteps';

const title = 'common.d/title/img_zj.png';

const tabs: readonly PageTab[] = [
  {
    label: '战将',
    title,
    image: 'tabbar.d/btn_zhanjiang.png',
    guideId: GuideTargetId.PARTNER_TAB_1,
    badge: 94,
    page: 'PartnerDetailsView',
  },
  {
    label: '技能',
    title,
    image: 'tabbar.d/btn_zhanjiangjinneng.png',
    openkey: 'petEnterskill',
    guideId: GuideTargetId.PARTNER_TAB_2,
    badge: 95,
    // A function, because the table is built once at module load while the first slot may be
    // filled later. A slot holding 0 or nothing hides the tab.
    isShown: () => Boolean(gameGlobal.manager.player.me.partner.skillSlot[1]),
    page: 'PartnerSkillView',
  },
  {
    label: '幻化',
    title,
    image: 'tabbar.d/btn_huanhua.png',
    openkey: 'zhanjianghuanhua',
    badge: 175,
    page: 'FashionPartnerView',
  },
  {
    label: '法阵',
    title: 'common.d/title/img_zhanjiangfazhen.png',
    image: 'tabbar.d/btn_zhanjianghuanhua.png',
    openkey: 'partnerMatrix',
    badge: 96,
    page: 'FazhenView',
  },
];

/** The one companion who fights beside the role. */
export class PartnerDetailsDlg extends CommonBigTabbarDlg {
  override moduleKey = openTypeKey.petEnter;
  override closeGuide = GuideTargetId.PARTNER_DETAIL_CLOSE;

  constructor(openParam: TabOpenParam = {}) {
    super(openParam);
    this.addPreLoad(loadPartner());
  }

  protected override getTabData(): TabItem[] {
    return flatPageTabs(tabs);
  }
}
