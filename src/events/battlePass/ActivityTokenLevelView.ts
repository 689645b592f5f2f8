/*
 * Lists the levels of the round and lets the player claim a level or go on to buy a tier. The
 * claim state stays in the activityToken manager: cells work it out when they are drawn, so after
 * a claim or a purchase the list only needs a refresh. A click on a cell either opens the purchase
 * dialog or checks the bag, sends the claim and redraws. Rewards reach their icons through mark,
 * which adds the flag that TokenItemCellView shows.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { KeyValue } from '../../shell/records';
import { ui } from '../../shell/ui';
import { ActivityBuyHightTokenDlg } from './ActivityBuyHightTokenDlg';
import { LevelState } from './passCodes';

/** Every level of the round with its rewards. */
export class ActivityTokenLevelView extends View {
  override _modelEvents = [
    GameEvent.ACTIVITY_TOKEN_BUY_LEVEL,
    GameEvent.ACTIVITY_TOKEN_HIGH_SUCESS,
    GameEvent.ACTIVITY_TOKEN_TASK_RECEIVE,
    GameEvent.ACTIVITY_TOKEN_DATA_LOADED,
  ];

  declare lstLevel: List;

  /** Place of the level that waits for him. */
  private next = -1;

  private get manager() {
    return gameGlobal.manager.activityToken;
  }

  awaken(): void {
    const levels = this.manager.getLevelList() ?? [];
    const reached = this.manager.tokenData?.lvl ?? 0;
    this.lstLevel.data = levels;
    // Finds the first level that is out of reach or still unclaimed. With level 5 reached and
    // levels 1 to 3 taken, that is level 4 at index 3. The result is -1 when nothing is left.
    const first = levels.findIndex(
      ({ lvl }) => lvl > reached || this.manager.getLevelState(lvl) === LevelState.NONE,
    );
    if (first === this.next) return; // the player may have scrolled on
    this.next = first;
    // An index of -1 becomes 0, so the list returns to its start once the last level has been
    // taken.
    this.lstLevel.scrollTo(Math.max(0, first));
  }

  onActivityTokenBuyLevel(): void {
    this.lstLevel.refresh();
  }
  onActivityTokenHighSucess(): void {
    this.lstLevel.refresh();
  }
  onActivityTokenTaskReceive(): void {
    this.lstLevel.refresh();
  }
  onActivityTokenDataLoaded(): void {
    // A load can bring another round with other rows, so the data is replaced here and not just
    // redrawn.
    this.lstLevel.data = this.manager.getLevelList() ?? [];
  }

  protected async onLstLevelCellChildClick(_event: unknown, index: number): Promise<void> {
    const { lvl, reward, rewardMax } = this.lstLevel.getItem(index) as Data.ActivityToken;
    const { hasPaidTier } = this.manager;
    // The normal reward is gone and the advanced one is not paid for, so the only way on is to buy
    // a tier.
    if (this.manager.getLevelState(lvl) === LevelState.NORMAL && !hasPaidTier) {
      ui.popup(ActivityBuyHightTokenDlg);
      return;
    }
    // The bag is checked for exactly what the claim can bring: the advanced rewards count only
    // with a paid tier.
    const rewards = [...reward, ...(hasPaidTier ? rewardMax : [])];
    if (!gameGlobal.manager.bag.isCanPutToBag(rewards)) return;
    await this.manager.reqGetLevelReward(lvl);
    // The view may have been closed while the server was answering.
    if (!this.destroyed) this.lstLevel.refresh();
  }
}

export class ActivityTokenLevelCellView extends CellView {
  declare lblLevel: Label;
  declare aniGlow: AniView;
  declare lstNormal: List;
  declare lstAdvanced: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;

  override updateData({ lvl, reward, rewardMax }: Data.ActivityToken): void {
    const { activityToken, recharge } = gameGlobal.manager;
    const state = activityToken.getLevelState(lvl);
    const isReached = lvl <= (activityToken.tokenData?.lvl ?? 0);
    const isNormalTaken = state !== LevelState.NONE;
    // A claim is stored as NORMAL even when it covered both rows of rewards. With a paid tier
    // NORMAL therefore means that nothing is left, just like ALL.
    const isAllTaken = state === LevelState.ALL || (isNormalTaken && activityToken.hasPaidTier);
    const isClaimable = isReached && !isNormalTaken;
    // What is left costs money, so without a way to pay there is nothing to go on with.
    const isOver = isAllTaken || (isNormalTaken && !recharge.payEnabled);
    this.lblLevel.text = `${lvl}级`;
    this.lstNormal.data = mark(reward, isNormalTaken);
    this.lstAdvanced.data = mark(rewardMax, isAllTaken);
    // With level 3 reached, level 5 shows a disabled button. A claimed level without a paid tier
    // keeps an enabled one, labelled to go on, which leads to the purchase.
    this.btnGet.visible = !isOver;
    this.btnGet.disabled = !isReached;
    this.btnGet.label = isNormalTaken ? '继续领取' : '领取';
    // Marks free rewards that are ready; a level that only lacks the paid part gets no badge.
    this.btnGet.badge = isClaimable;
    this.imgTaken.visible = isOver;
    this.aniGlow.visible = !isOver;
    // The hidden animation is stopped too, and started again when the cell is given a level that
    // is still open.
    if (isOver) this.aniGlow.stop();
    else this.aniGlow.play();
  }
}

interface TokenItem extends KeyValue {
  isTaken: boolean;
}
/**
 * Builds new objects, so the flag does not end up on the reward entries of the data table.
 */
const mark = (rewards: readonly KeyValue[], isTaken: boolean): TokenItem[] =>
  rewards.map(({ key, value }) => ({ key, value, isTaken }));

/** A reward that tells whether it has been taken. */
export class TokenItemCellView extends CellView {
  declare viewIcon: ItemIconView;
  declare imgTaken: ImageView;

  override updateData({ key, value, isTaken }: TokenItem): void {
    this.viewIcon.setData(key, value);
    this.imgTaken.visible = isTaken;
  }
}
