/*
 * Puts the draw pages together as tabs of one dialog. `tabs` ties each tab type to its view, open
 * key, pictures and, where it has one, badge; `getTabData` hands on those that apply at the
 * moment. The pages shown can reach back to lock the dialog against touches or to move to another
 * tab by its type.
 */
import { openTypeKey } from '#data';
import type { Box } from '#engine';
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { ArtifactSummonTab } from '../../shell/constants/dialogTabs';
import { gameGlobal } from '../../shell/gameGlobal';
import { LotteryStoreView } from '../exchange/LotteryStoreView';
import { LotteryDrawDlg } from '../lottery/LotteryDrawDlg';
import { ArtifactHelpBuyView } from './ArtifactHelpBuyView';
import { ArtifactScoreView } from './ArtifactScoreView';
import { ArtifactSummonView } from './ArtifactSummonView';

/**
 * The order here is the order handed to the tab bar. The score tab stands last, so the others keep
 * their positions when it is left out.
 */
const tabs: readonly TabItem[] = [
  {
    type: ArtifactSummonTab.lottery,
    view: LotteryDrawDlg,
    openkey: 'shenbingbaoku',
    badge: 163,
    title: 'common.d/title/img_shenbingbaoku.png',
    image: 'tabbar.d/btn_shenbingbaoku.png',
  },
  {
    type: ArtifactSummonTab.summon,
    view: ArtifactSummonView,
    openkey: 'fabaojianglin',
    badge: 45,
    title: 'common.d/title/img_fabapojiangl.png',
    image: 'tabbar.d/btn_fabaojianglin.png',
  },
  {
    type: ArtifactSummonTab.summon_buy,
    view: ArtifactHelpBuyView,
    openkey: 'shenfugoumai',
    badge: 49,
    title: 'common.d/title/img_shenfugoumai.png',
    image: 'tabbar.d/btn_shenfugoumai.png',
  },
  {
    type: ArtifactSummonTab.LOTTERYSTORE,
    view: LotteryStoreView,
    openkey: 'jifenshangcheng',
    title: 'common.d/title/img_jifenshangc.png',
    image: 'tabbar.d/btn_jifenshangcheng.png',
  },
  {
    type: ArtifactSummonTab.SCORE_REWARD,
    view: ArtifactScoreView,
    openkey: 'dabiaojiangli',
    badge: 50,
    title: 'common.d/title/img_dabiaojiangl.png',
    image: 'tabbar.d/btn_dabiaojiangli.png',
  },
];

/** Draws with one kind of item: the wheel and the summons, and what belongs to them. */
export class ArtifactSummonDlg extends CommonBigTabbarDlg {
  override moduleKey = openTypeKey.shenbingbaoku;

  /** Lies over everything and takes each touch. */
  declare boxMouse: Box;

  protected override getTabData(): TabItem[] {
    // Asked when the tab data is fetched: the score tab is offered while its activity is between
    // start and end.
    const hasScore = gameGlobal.manager.artifactSummon.checkArtifactScoreActive();
    return tabs.filter(({ type }) => hasScore || type !== ArtifactSummonTab.SCORE_REWARD);
  }

  setMouseEnable(enabled: boolean): void {
    // The sense is reversed: the box catches touches while it is visible, so showing it locks the
    // dialog and hiding it frees it.
    this.boxMouse.visible = !enabled;
  }

  showTabByType(type: number): void {
    // Searches the tabs really shown, not the full table, because the index must fit the bar. A
    // type that is absent gives -1, which `Math.max` turns into the first tab.
    const shown = this.tbrBottom.data as TabItem[];
    this.tbrBottom.selectedIndex = Math.max(
      0,
      shown.findIndex((tab) => tab.type === type),
    );
  }
}
