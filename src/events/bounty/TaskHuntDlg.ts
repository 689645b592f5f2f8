/*
 * Shows the current hunt and lets the player accept, finish, refresh or sweep it, or travel to the
 * prey. The state belongs to the taskHunt manager: a button sends a request, the manager stores
 * the answer and raises UPDATE_TASK_HUNT, and the dialog draws again from `task` and `detail`.
 * Drawing has two steps: what is at hand is shown at once, then showDetails waits for table rows
 * and fills in the portrait, the rewards and the side button. The `side` it leaves behind also
 * decides later whether a click on that button is free or paid.
 */
import { Data, openTypeKey } from '#data';
import type { Box, Label, PointerInput } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { confirmed } from '../../base/DialogResult';
import { itemSkin } from '../../base/itemSkin';
import { MsgBox, NoPopKey } from '../../base/MsgBox';
import { SkinPath } from '../../base/SkinPath';
import type { SimpleCostItem } from '../../items/costs/SimpleCostItem';
import { HuntStatus } from '../../shell/constants/HuntStatus';
import { Privilege } from '../../shell/constants/Privilege';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, playerConfirms, queueMessage } from '../../shell/messages';
import { htmlImgTag } from '../../shell/text/html';
import { DAILY_COUNT } from './TaskHuntManager';

/** Stars from which on a hunt is rare. */
const rare = 5;
const currencyIconSize = 40;

/**
 * By rarity. One that is not listed gets the red that showPrey falls back to.
 */
const nameColors: Readonly<Record<number, string>> = {
  6: '#fd31ff',
  7: '#fd31ff',
  8: '#fffc00',
  9: '#fffc00',
};
/** By the first digit of five: fields, and places of the strong. */
const placeColors: Readonly<Record<number, string>> = { 2: '#18ff00', 4: '#fd31ff' };

/** What the side button costs. */
interface SideAction {
  /**
   * Can drop below zero: it is the allowance minus the uses so far, and findSideAction picks the
   * price of a refresh by how far below it is.
   */
  freeLeft: number;
  /**
   * Null when there is no price to show, as for a refresh that is still free.
   */
  cost: Data.ItemInfo | null;
}

/** The wanted poster: who it is, where he lives, and what he is worth. */
export class TaskHuntDlg extends BaseDialog {
  override moduleKey = openTypeKey.monsterOfferReward;
  override _modelEvents = [GameEvent.UPDATE_TASK_HUNT];
  declare lblDay: Label;
  declare imgHead: ImageView;
  declare lblName: Label;
  declare lstStar: List;
  declare lblProgress: Label;
  declare lblDesc: Label;
  declare btnPlace1: Button;
  declare btnPlace2: Button;
  declare btnPlace3: Button;
  declare lstReward: List;
  declare lstExtra: List;
  declare btnMain: Button;
  declare boxSide: Box;
  declare btnSide: Button;
  declare lblFree: Label;
  declare viewCost: SimpleCostItem;

  /**
   * Null until the load started in the constructor is done. Until then findSideAction reports no
   * free uses and no price.
   */
  private limits: Data.ResetCount | null = null;
  /**
   * Set by the latest showDetails, read by showSide, refreshHunt and sweep.
   */
  private side: SideAction = { freeLeft: 0, cost: null };
  /** Counts the drawings: their rows come late, and only the last one's count. */
  private drawing = 0;

  constructor() {
    super();
    this.addPreLoad(this.manager.prepareData());
    this.addPreLoad(
      Data.getResetCountAsync(1).then((row) => {
        this.limits = row;
      }),
    );
  }

  private get manager() {
    return gameGlobal.manager.taskHunt;
  }

  protected override onCreate(): void {
    super.onCreate();
    this.onUpdateTaskHunt();
  }

  // ---------------------------------------------------------------- what is shown

  onUpdateTaskHunt(): void {
    // `detail` and `task` are checked apart: the day's count and the main button need `detail`
    // alone, the poster needs both.
    const { task, detail } = this.manager;
    if (!detail) return;
    const { status, finishCount, process } = detail;
    this.lblDay.text = `${finishCount}/${DAILY_COUNT}`;
    // Both grey statuses still have a case in onBtnMainClick, which tells the player why nothing
    // happens.
    this.btnMain.gray = status === HuntStatus.HUNTING || status === HuntStatus.DAY_DONE;
    const isOffer = status === HuntStatus.OFFERED || status === HuntStatus.DAY_DONE;
    this.btnMain.label = isOffer ? '接受' : '完成';
    // Has to come before the return below: without a task showDetails is not called, and the box
    // would stay as it was.
    if (status === HuntStatus.DAY_DONE) this.boxSide.visible = false;
    if (!task) return; // nobody is wanted any more today
    this.showPrey(task, process);
    void this.showDetails();
  }

  private showPrey(task: Data.MonsterOfferReward, process: number): void {
    this.lblName.text = task.monsterName;
    this.lblName.color = nameColors[task.rarity] ?? '#ff0000';
    this.lblDesc.text = task.tips;
    this.lblProgress.text = `${process}/${task.amount}`;
    // The entries are undefined; a rarity of 5 simply gives five cells.
    this.lstStar.data = Array.from({ length: task.rarity });
    this.showPlaces(task.scence);
  }

  /**
   * Button and scene share an index, which onBtnPlaceClick relies on. With two scenes the third
   * button gets id 0 and is hidden. The first digit sets the colour: 20003 / 10000 is floored to
   * 2, green.
   */
  private showPlaces(scenes: readonly number[]): void {
    for (const [place, button] of this.placeButtons.entries()) {
      const sceneId = scenes[place] ?? 0;
      button.visible = sceneId > 0;
      button.label = Data.getScene(sceneId)?.mapName ?? '';
      button.labelColors = placeColors[Math.floor(sceneId / 10_000)] ?? '#e7e6a7';
    }
  }

  private get placeButtons(): Button[] {
    return [this.btnPlace1, this.btnPlace2, this.btnPlace3];
  }

  /**
   * Runs again at each update, so two calls can wait at once. Each takes a number before its
   * await; if call 2 starts while call 1 waits, call 1 finds 2 in `drawing` and leaves without
   * touching the view.
   */
  private async showDetails(): Promise<void> {
    const drawing = ++this.drawing;
    const { task, detail } = this.manager;
    if (!task || !detail) return;
    // The bonus belongs to the hunt in progress, not to the last one finished: after 3 hunts it is
    // row 4, and after 10 it stays at row 10.
    const [bonus, side, monster] = await Promise.all([
      Data.getOfferRewardAsync(Math.min(detail.finishCount + 1, DAILY_COUNT)),
      this.findSideAction(),
      Data.getMonsterAsync(task.monster[0] ?? 0),
    ]);
    // Must follow the await and precede the first change to the view, as the dialog may be gone by
    // now.
    if (this.destroyed || drawing !== this.drawing) return;
    this.imgHead.skin = monster ? SkinPath.getPartnerIconSmallSkin(monster.bossIcon) : '';
    const extra = bonus?.extra ?? 1;
    // Rounds down: 15 at a factor of 1.5 gives 22. Without a bonus row the factor is 1.
    const times = ({ key, value }: Data.ItemInfo) => ({ key, value: Math.floor(value * extra) });
    this.lstReward.data = task.reward.map(times);
    this.lstExtra.data = task.otherReward.slice(0, 1).map(times);
    this.side = side;
    this.showSide(detail.status);
  }

  private showSide(status: number): void {
    const { freeLeft, cost } = this.side;
    const isHunting = status === HuntStatus.HUNTING;
    this.boxSide.visible = isHunting || status === HuntStatus.OFFERED;
    this.btnSide.label = isHunting ? '扫荡' : '刷新';
    this.lblFree.visible = freeLeft > 0;
    this.lblFree.text = `${isHunting ? '免费扫荡' : '免费刷新'}: ${freeLeft}`;
    this.viewCost.visible = freeLeft <= 0 && cost !== null;
    if (cost) this.viewCost.updateData(cost);
  }

  /**
   * Sweeping applies while hunting, refreshing otherwise. A sweep gets its cost even if free ones
   * are left; showSide then hides it.
   */
  private async findSideAction(): Promise<SideAction> {
    const { detail } = this.manager;
    const { limits } = this;
    if (!detail || !limits) return { freeLeft: 0, cost: null };
    if (detail.status === HuntStatus.HUNTING) {
      const freeLeft = limits.freeSweepCount - detail.sweepCount;
      return { freeLeft, cost: this.findSweepItem() ?? limits.paySweepCost[0] ?? null };
    }
    // The `|| 0` turns a missing or unreadable privilege into 0; NaN would spread into freeLeft
    // and fail every comparison.
    const privilege = Number(gameGlobal.manager.vip.getMyPrivilege(Privilege.bountyRefreshes)) || 0;
    const freeLeft = limits.freeResetCount + privilege - detail.refreshTimes;
    if (freeLeft > 0) return { freeLeft, cost: null };
    // The first paid refresh uses row 1. With 4 free ones and 4 used, freeLeft is 0 and gives row
    // 1; with 6 used it is -2 and gives row 3. Beyond the last row the price stays the same.
    const row = await Data.getPayResetAsync(Math.min(Math.abs(freeLeft) + 1, Data.maxPayResets));
    return { freeLeft, cost: row?.pay ?? null };
  }

  /** Only if the player has enough of it. */
  private findSweepItem(): Data.ItemInfo | undefined {
    const item = this.limits?.sweepCost[0];
    return item && getOwnedCount(item.key) >= item.value ? item : undefined;
  }

  // ---------------------------------------------------------------- buttons

  protected onBtnMainClick(): void {
    const { manager } = this;
    switch (manager.detail?.status) {
      case HuntStatus.HUNTING:
        queueMessage('任务目标未完成');
        break;
      case HuntStatus.DAY_DONE:
        queueMessage('当日任务已全部完成');
        break;
      case HuntStatus.REACHED:
        void manager.reqFinishTask();
        break;
      case HuntStatus.OFFERED:
        void manager.acceptTask();
        break;
    }
  }

  protected onBtnPlaceClick({ target }: PointerInput): void {
    const { task, detail } = this.manager;
    const status = detail?.status;
    // A hunt that is already REACHED passes, so the player can still travel after the last kill.
    if (status === HuntStatus.DAY_DONE || status === HuntStatus.OFFERED) {
      queueMessage('接受任务后可使用传送功能');
      return;
    }
    // The click may have hit a child of the button, hence contains(). If no button matches, index
    // -1 finds no scene and the 0 ends the method below.
    const place = this.placeButtons.findIndex((button) => button.contains(target));
    const sceneId = task?.scence[place] ?? 0;
    if (sceneId <= 0) return;
    this.close();
    // `task` cannot be null here, since a scene id above 0 came from it.
    gameGlobal.manager.fight.moveToHunt(sceneId, task!.monster[0] ?? 0);
  }

  protected onBtnSideClick(): void {
    if (this.manager.detail?.status === HuntStatus.HUNTING) void this.sweep();
    else void this.refreshHunt();
  }

  private async refreshHunt(): Promise<void> {
    const { manager } = this;
    const isRare = (manager.task?.rarity ?? 0) >= rare;
    const question = "当前任务为<span style='color:#eb06e8'>稀有</span>任务<br/>是否继续刷新?";
    if (isRare && !(await ask(question, '刷新', NoPopKey.TASKHUNT_REFRESH))) return;
    // The question may have stood open for a while, so the status is read again: a refresh is for
    // a hunt that is offered but not accepted.
    if (this.destroyed || manager.detail?.status !== HuntStatus.OFFERED) return;
    const isPay = this.side.freeLeft <= 0;
    // Too little currency leads to the shortage dialog and sends no request; the bounty closes if
    // that dialog is confirmed.
    if (isPay && !this.viewCost.isEnough) {
      if ((await gameGlobal.manager.show.showGoldLack()) === confirmed) this.close();
      return;
    }
    await manager.reqRefreshTask(isPay);
  }

  private async sweep(): Promise<void> {
    const isWanted = this.side.freeLeft > 0 || (await this.askForSweep());
    // The prey may have been killed while the question was open. The hunt is then REACHED, and
    // nothing is spent on a sweep.
    if (isWanted && !this.destroyed && this.manager.detail?.status === HuntStatus.HUNTING)
      await this.manager.reqFinishTask(true);
  }

  /**
   * Offers the sweep item if the player owns enough, otherwise the currency. The two questions
   * have separate keys, so silencing the first does not agree to the second. Without a configured
   * price the answer is no.
   */
  private askForSweep(): Promise<boolean> {
    const item = this.findSweepItem();
    const nameOf = (id: number): string => Data.getItem(id)?.name ?? '';
    if (item) {
      const question = `<span>是否花费${item.value}个${nameOf(item.key)}直接获得任务奖励?</span>`;
      return ask(question, '扫荡', NoPopKey.TASKHUNT_SWEEP1);
    }
    const [lacking] = this.limits?.sweepCost ?? [];
    const [price] = this.limits?.paySweepCost ?? [];
    if (!lacking || !price) return Promise.resolve(false);
    const icon = itemSkin(price.key);
    const currency = htmlImgTag(icon, currencyIconSize, currencyIconSize);
    const question = `<span>${nameOf(lacking.key)}不足</span><br/><span>是否花费${currency}${price.value}直接获得任务奖励?</span>`;
    return ask(question, '扫荡', NoPopKey.TASKHUNT_SWEEP2);
  }
}

/** Asks unless the player has had enough of the question. */
async function ask(question: string, yes: string, key: string): Promise<boolean> {
  // A silenced question counts as yes, so the caller goes on to spend without asking.
  if (MsgBox.isNoPop(key)) return true;
  const buttonSkins = [{ label: yes }, { label: '取消' }];
  const style = { ...MsgStyle.confirmCheck, msgAlign: 'center', buttonSkins } as const;
  return playerConfirms(question, style, key);
}
