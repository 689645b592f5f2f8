/*
 * Shows how many days have counted, today's sum, a strip of configured items and one reward row
 * for each day of the table. The page waits once for the manager's data and afterwards redraws
 * whenever the manager reports a load or an update. A claim goes to the manager, whose update
 * event then brings the new status back to the rows. The row cells also read status and progress
 * from the manager, so the page holds no copy that could grow stale.
 */
import { type Data, gameConf } from '#data';
import type { Label } from '#engine';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { RewardRowView } from '../../items/rewards/RewardRowView';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { MarkedRewardView } from '../shared/MarkedRewardView';

const [reached, missing] = ['#ffd964', '#FF0000'];
/**
 * Looked up by the third number of a configured item, so the order of the entries matters.
 */
const flags = [
  '',
  'dayRecharge/img_xianding.d.png',
  'dayRecharge/img_shenhua.d.png',
  'dayRecharge/img_shishi.d.png',
];
const flagWidth = 96;

/** Rewards for the number of days on which one has recharged. */
export class DayRechargeView extends View {
  override _modelEvents = [GameEvent.DAY_RECHARGE_UPDATE, GameEvent.DAY_RECHARGE_LOAD];
  declare lstReward: List;
  declare lstDay: List;
  declare lblTotalDay: Label;
  declare lblCurValue: Label;

  protected override async onCreate(): Promise<void> {
    const { dayRecharge } = gameGlobal.manager;
    await dayRecharge.prepareData(false).catch(() => {}); // the page then stays empty
    if (this.destroyed || !dayRecharge.isDataLoaded) return;
    // Items are parted by semicolons and their numbers by commas: '1001,5,2;1002,1;' becomes
    // [[1001, 5, 2], [1002, 1]]. Empty pieces are dropped, so a trailing semicolon adds no item.
    const shown = String(gameConf.successivePayShow)
      .split(';')
      .filter(Boolean)
      .map((text) => text.split(',').map(Number));
    fitRepeatListWidth(shown, this.lstReward, flagWidth);
    this.lstReward.data = shown;
    this.onDayRechargeLoad();
  }

  onDayRechargeLoad(): void {
    const { dayRecharge } = gameGlobal.manager;
    // A payment notice raises the update event even before the first load, when the count of days
    // would still be incomplete.
    if (!dayRecharge.isDataLoaded) return;
    this.lblTotalDay.text = `${dayRecharge.rechargeDays}天`;
    this.lblCurValue.text = `${dayRecharge.todayRecharge}元`;
    this.lstDay.data = dayRecharge.getRechargeList();
  }

  onDayRechargeUpdate(): void {
    this.onDayRechargeLoad();
  }

  protected onLstDayCellChildClick(_event: unknown, index: number): void {
    const { id } = this.lstDay.getItem(index) as Data.DayRechargeAward;
    const { dayRecharge } = gameGlobal.manager;
    if (dayRecharge.getStatus(id) === AwardStatus.claimable) void dayRecharge.reqGetAward(id);
  }
}

export class DayRechargeCellView extends RewardRowView {
  override updateData(row: object): void {
    const { id, reward } = row as Data.DayRechargeAward;
    const { dayRecharge } = gameGlobal.manager;
    const status = dayRecharge.getStatus(id);
    super.updateData({
      text: `累计充值${toChineseNumber(id)}天`,
      progress: [dayRecharge.rechargeDays, id],
      rewards: reward.map((item) => ({ key: item.id, value: item.count })),
      status,
      todo: '领取',
    });
    // With three counted days, rows 1 to 3 get the first colour and row 4 the second.
    this.lblProgress.color = dayRecharge.rechargeDays >= id ? reached : missing;
    this.btnGet.disabled = status === AwardStatus.none;
  }
}

/** An item that says in its corner how rare it is. */
export class FlagItemCellView extends MarkedRewardView {
  override updateData(shown: object): void {
    // An entry with only two numbers takes flag 0, and a flag beyond the table gives no mark.
    const [itemId = 0, count = 0, flag = 0] = shown as number[];
    super.updateData({ itemId, count, mark: flags[flag] });
    this.viewIcon.showCount = false;
  }
}
