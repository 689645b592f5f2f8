/*
 * Draws the player's present rank beside the next one, the list of growth systems with their
 * rewards, and one button that either raises the rank or collects what is waiting. The manager
 * holds the state: onMilitaryChanged reads it, fills the list and the button at once, then starts
 * drawRank, which waits for table rows and the combat request before it paints the titles. The
 * property map from that request is kept for the details popup.
 */
import { Data } from '#data';
import { type Box, type Label, reportError } from '#engine';
import type { pb } from '#pb';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openScreen } from '../../core/link/openScreen';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { MilitaryRankManager, type MilitarySystem } from './MilitaryRankManager';
import type { MilitarySystemCellView } from './MilitarySystemCellView';

/** Under which the power of ranks is counted. */
const powerKey = 1038;
/** Of the present rank from the middle, while the next one stands beside it. */
const rankOffset = -130;
/** Rewards to take first, those taken last. */
const order = [AwardStatus.claimable, AwardStatus.none, AwardStatus.claimed];

/** The player's rank, the one to come, and what it demands. */
export class MilitaryRankView extends View {
  override _modelEvents = [
    { dispatcher: gameGlobal.manager.military, events: [MilitaryRankManager.CHANGED] },
  ];
  declare boxLeft: Box;
  declare aniMilitary: AniView;
  declare lblPreName: Label;
  declare lblLv: Label;
  declare imgArrow: ImageView;
  declare boxRight: Box;
  declare aniMilitaryNext: AniView;
  declare lblNextName: Label;
  declare viewCombat: CommonCombatView;
  declare lstSys: List;
  declare btnFunc: Button;

  /**
   * Empty until drawRank has its first result, so a click on the details before that passes an
   * empty object.
   */
  private properties: pb.MilitaryRankInfoAck['props'] = new Map();
  private readonly latest = new LatestOnly(this);

  protected override onCreate(): void {
    const { guide, military } = gameGlobal.manager;
    this.viewCombat.followModule(powerKey);
    guide.registCompFun(GuideTargetId.MILITARY_LIST, this, (index) => {
      // The list may have no cell at this index, and the guide then gets null instead of a button.
      return (this.lstSys.getCell(index) as MilitarySystemCellView | null)?.btnFunc ?? null;
    });
    keepFresh(this, () => military.reqMilitaryLoad());
  }

  protected onBtnDetailsClick(): void {
    void openScreen('CommonPropDlg', 'popup', {
      params: [Object.fromEntries(this.properties)],
    });
  }

  /**
   * Tries the upgrade first and the rewards second, with the same first test that picks the label
   * in onMilitaryChanged. If neither is possible, a message is queued and no request goes out.
   */
  protected async onBtnFuncClick(): Promise<void> {
    const { military } = gameGlobal.manager;
    if (military.checkCanLeveUp()) await military.reqMilitaryRankUpgrade();
    else if (await military.checkBadge()) await military.reqMilitaryRankGetAll();
    else queueMessage('暂无可领取的奖励');
  }

  protected onLstSysCellChildClick(_event: unknown, index: number): void {
    const { military, link } = gameGlobal.manager;
    const { sysId } = this.lstSys.getItem(index) as MilitarySystem;
    if (military.checkCanGet(sysId)) void military.reqMilitaryRankUpGetOne(sysId);
    else void link.doLinkTo(military.getSysConfig(sysId)?.linkTo ?? []);
  }

  onMilitaryChanged(): void {
    const { military } = gameGlobal.manager;
    // The spread makes a new array, so sorting leaves the manager's map as it is. A status missing
    // from the order list would get index -1 and come before the claimable ones.
    this.lstSys.data = [...military.curMilitaryStatus.values()].sort(
      (one, other) => order.indexOf(one.status as AwardStatus) - order.indexOf(other.status as AwardStatus),
    );
    this.btnFunc.label = military.checkCanLeveUp() ? '升级' : '一键领取';
    military.checkBadge().then((badge) => {
      // The view may have been destroyed while the badge was being worked out.
      if (!this.destroyed) this.btnFunc.badge = badge;
    }, reportError);
    this.drawRank().catch(ui.reportFailure);
  }

  private async drawRank(): Promise<void> {
    const { military } = gameGlobal.manager;
    const { militaryLevel, smallLvl, bigLvl } = military;
    // At level 0 this gives rank 1, drawn grey because 0 < 1. At level 3 the rows loaded are 3 and
    // 4, and the present title keeps its colours.
    const rank = Math.max(1, militaryLevel);
    const found = await this.latest.of(
      Promise.all([Data.getMilitaryAsync([rank, rank + 1]), military.reqMilitaryCombat(rank)]),
    );
    if (!found) return;
    const [[row, next], { combat, props }] = found;
    this.properties = props;
    // The first figure is put in directly; later ones go through tweenCombat.
    if (this.viewCombat.value === 0) this.viewCombat.value = Number(combat);
    else this.viewCombat.tweenCombat = Number(combat);
    if (!row) return;
    drawTitle(this.aniMilitary, this.lblPreName, row, militaryLevel < rank);
    this.lblLv.text = `${row.titleName} (${smallLvl}/${bigLvl})`;
    // At level 0 the grey rank 1 is itself the goal, so the right side stays hidden and the left
    // box moves to the middle, even if row 2 was found.
    const hasNext = militaryLevel > 0 && Boolean(next);
    this.boxRight.visible = this.imgArrow.visible = hasNext;
    this.boxLeft.centerX = hasNext ? rankOffset : 0;
    if (next) drawTitle(this.aniMilitaryNext, this.lblNextName, next, true);
    const statuses = [...military.curMilitaryStatus.values()];
    // The length test is needed because every() is true for an empty list, which would mark the
    // top rank as finished before there are statuses.
    const isDone =
      !next && statuses.length > 0 && statuses.every(({ status }) => status === AwardStatus.claimed);
    this.btnFunc.disabled = isDone;
    // Replaces the label that onMilitaryChanged had set before the wait.
    if (isDone) this.btnFunc.label = '最高军衔';
  }
}

function drawTitle(clip: AniView, label: Label, row: Data.Military, isMissing: boolean): void {
  clip.skin = `ani.d/militaryRank/${row.militaryId}.json`;
  clip.gray = isMissing;
  label.text = `${row.titleName} ${row.lvl}`;
}
