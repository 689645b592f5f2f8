/*
 * Lists the functions that open later, with the reward of the chosen one and the next chest. The
 * manager keeps the data and also the choice, curFuncId, which the cells, the reward panel and the
 * claim request all read. Opening the dialog or finishing a claim jumps to the next function worth
 * looking at, while a change event redraws without moving the choice.
 */
import { Data } from '#data';
import { type Label, reportError } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SkinPath } from '../../base/SkinPath';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

const chestBadge = 157;
/**
 * For the count of keys: enough to open the chest, or too few.
 */
const [enoughColor, lackColor] = ['#00fb23', '#ff0000'];
/**
 * Width for each reward: a row with three of them makes the list 312 wide.
 */
const rewardStep = 104;
/**
 * A status that is missing here is shown as still in progress.
 */
const buttonLabels: Readonly<Record<number, string>> = {
  [AwardStatus.claimable]: '领取',
  [AwardStatus.claimed]: '已领取',
};

/** What opens as the player grows, with a reward for each function and chests for its keys. */
export class FunctionNoticeDlg extends BaseDialog {
  override _modelEvents = [GameEvent.FUNCTION_FORCASET_CHANGED, GameEvent.ITEM_CHANGED];

  declare imgChest: ImageView;
  declare imgChestName: ImageView;
  declare lblKeys: Label;
  declare btnChest: Button;
  declare lstFunction: List;
  declare lblDesc: Label;
  declare lstReward: List;
  declare btnGet: Button;

  constructor() {
    super();
    // The functions have to be loaded before showNext can choose one of them.
    this.addPreLoad(gameGlobal.manager.funcNotice.prepareData());
  }

  protected override onCreate(): void {
    gameGlobal.manager.badge.on(this.btnChest, chestBadge);
    this.showNext();
  }

  /** The player goes on looking at what he has chosen. */
  onFunctionForcastChanged(): void {
    this.showChest();
    this.showFunctions();
  }

  /**
   * Keys are items, so winning or spending them changes the count and whether the chest opens.
   */
  onItemChanged(): void {
    this.showChest();
  }

  /** What can be claimed, or what opens next. */
  private showNext(): void {
    const { funcNotice } = gameGlobal.manager;
    const { functions } = funcNotice;
    // Gives the first match in display order, or -1.
    const indexOf = (wanted: AwardStatus): number => functions.findIndex(({ status }) => status === wanted);
    const claimable = indexOf(AwardStatus.claimable);
    // With the statuses claimed, claimable, none the choice is index 1; once that is claimed too,
    // it is index 2.
    const index = claimable >= 0 ? claimable : indexOf(AwardStatus.none);
    // Set before anything is drawn, because the cells and the reward panel read it. When
    // everything is claimed, the old choice stays and the list scrolls to its start.
    if (index >= 0) funcNotice.curFuncId = functions[index]!.id;
    this.showChest();
    this.showFunctions();
    this.lstFunction.scrollTo(Math.max(0, index));
  }

  private showFunctions(): void {
    // A copy, so the list does not hold the array that belongs to the manager.
    this.lstFunction.data = [...gameGlobal.manager.funcNotice.functions];
    this.showReward();
  }

  private showChest(): void {
    const { chestId } = gameGlobal.manager.funcNotice;
    // When no chest is left, the last one of the table stays on display, but it can't be opened.
    const row = Data.getOpenTreasureCfg(chestId > 0 ? chestId : Data.maxOpenTreasureCfgs);
    const cost = row?.costs[0];
    // Without a row or a price the chest keeps its previous look.
    if (!row || !cost) return;
    const owned = getOwnedCount(cost.key);
    // With 5 keys and a price of 3 the label reads 5/3 in green. With 2 keys it reads 2/3 in red
    // and the button is disabled.
    const canOpen = chestId > 0 && owned >= cost.value;
    this.imgChest.skin = `functionPreview.d/treasure/${row.id}.png`;
    this.imgChestName.skin = `functionPreview.d/name/${row.id}.png`;
    this.lblKeys.text = `${owned}/${cost.value}`;
    this.lblKeys.color = canOpen ? enoughColor : lackColor;
    this.btnChest.disabled = !canOpen;
    this.btnChest.effectOn = canOpen;
  }

  private showReward(): void {
    const { curFuncId, functions } = gameGlobal.manager.funcNotice;
    const row = Data.getOpenModuleCfg(curFuncId);
    // A function that the loaded list doesn't contain counts as not open.
    const status = functions.find(({ id }) => id === curFuncId)?.status ?? AwardStatus.none;
    const isClaimable = status === AwardStatus.claimable;
    // Without a row for the choice, both the rewards and the button disappear and the text is
    // empty.
    this.lstReward.visible = this.btnGet.visible = row !== null;
    this.lblDesc.text = row?.desc ?? '';
    if (!row) return;
    this.lstReward.width = row.rewards.length * rewardStep;
    this.lstReward.data = [...row.rewards];
    this.btnGet.disabled = !isClaimable;
    this.btnGet.badge = isClaimable;
    this.btnGet.label = buttonLabels[status] ?? '进行中';
  }

  protected onLstFunctionCellClick(_event: unknown, index: number): void {
    gameGlobal.manager.funcNotice.curFuncId = (this.lstFunction.getItem(index) as pb.OpenForecast).id;
    // The selection frame is drawn by the cells from curFuncId, so they have to be drawn again
    // after the change.
    this.lstFunction.refresh();
    this.showReward();
  }

  protected onBtnGetClick(): void {
    const { funcNotice } = gameGlobal.manager;
    // The manager claims for curFuncId. Afterwards the choice moves on to the next claimable
    // function, so several can be taken one after another.
    funcNotice.reqGetOpenForecastReward().then(() => this.showAgain(), reportError);
  }

  protected onBtnChestClick(): void {
    const { funcNotice } = gameGlobal.manager;
    // The manager sends no FUNCTION_FORCASET_CHANGED after opening a chest, so showAgain is what
    // brings up the next one.
    funcNotice.reqGetOpenForecastBox().then(() => this.showAgain(), reportError);
  }

  /**
   * The player may have closed the dialog before the answer came.
   */
  private showAgain(): void {
    if (!this.destroyed) this.showNext();
  }
}

/**
 * Only a function that is not open has its own ground; the other statuses fall back to openGround.
 */
const grounds: Readonly<Record<number, string>> = { [AwardStatus.none]: 'notice/img_weikaizhuangtai.png' };
const openGround = 'notice/img_kaiqztai.png';
/**
 * A claimed function has no entry and so carries no mark.
 */
const marks: Readonly<Record<number, string>> = {
  [AwardStatus.none]: 'notice/img_weikai.png',
  [AwardStatus.claimable]: 'notice/img_weilingqu.png',
};

/**
 * One function in the list. Missing table rows and marks become empty values, so nothing remains
 * from the entry that the cell showed before.
 */
export class FunctionNoticeCellView extends CellView {
  declare imgGround: ImageView;
  declare imgIcon: ImageView;
  declare lblDesc: Label;
  declare imgMark: ImageView;
  declare imgSelected: ImageView;

  override updateData({ id, status }: pb.OpenForecast): void {
    const row = Data.getOpenModuleCfg(id);
    this.imgGround.skin = grounds[status] ?? openGround;
    this.imgIcon.skin = row ? SkinPath.getFunctionPreIcon(row.icon) : '';
    this.lblDesc.text = row?.desc1 ?? '';
    this.imgMark.skin = marks[status] ?? '';
    this.imgSelected.visible = id === gameGlobal.manager.funcNotice.curFuncId;
    this.badge = status === AwardStatus.claimable;
  }
}
