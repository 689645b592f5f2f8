/*
 * Sells or gives away a quick claim of the tower's output. The amount arrives ready from
 * `LadderHomeView`; the count of claims lives in `LadderManager` and is read anew for each redraw
 * and click, so the dialog keeps no copy that could go stale.
 */
import { gameConf } from '#data';
import type { Box, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { SimpleCostItem } from '../../items/costs/SimpleCostItem';
import type { NewItemIcon } from '../../items/icons/NewItemIcon';
import { checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { parseItemInfos } from '../../shell/text/parseItemInfos';
import { HangupClaim } from './LadderManager';

const soulFragment = 50;
const usedUpColor = '#eb2200';

/** Two hours' output of the ladder tower at once: the first of a day is free. */
export class LadderQuicklyDlg extends BaseDialog {
  override _modelEvents = [GameEvent.UPDATE_NPC_MARK];
  declare viewReward: NewItemIcon;
  declare lblCaption: Label;
  declare lblLeft: Label;
  declare boxPrice: Box;
  declare viewPrice: SimpleCostItem;
  declare btnBuy: Button;

  /**
   * The label's own colour, kept so that it can return after the used-up colour.
   */
  private leftColor = '';

  constructor(private readonly amount: number) {
    super();
  }

  protected override onCreate(): void {
    this.leftColor = this.lblLeft.color;
    this.viewReward.setData(soulFragment, Math.round(this.amount));
    this.onUpdateNpcMark();
  }

  onUpdateNpcMark(): void {
    const { count, limit } = claims();
    const isFree = count === 0;
    this.lblCaption.text = isFree ? '每日首次免费' : '今日剩余购买次数';
    this.btnBuy.label = isFree ? '领取' : '购买';
    this.btnBuy.gray = count >= limit;
    this.boxPrice.visible = this.lblLeft.visible = !isFree;
    // The limit includes the free claim, so one less can be bought. With a limit of 5, the label
    // says 4/4 after the free claim and 0/4 after the fifth.
    this.lblLeft.text = `${Math.max(0, limit - count)}/${limit - 1}`;
    this.lblLeft.color = count >= limit ? usedUpColor : this.leftColor;
    this.viewPrice.updateData(priceOfClaim());
  }

  protected async onBtnBuyClick(): Promise<void> {
    const { count, limit } = claims();
    if (count >= limit) {
      queueMessage('次数已用尽');
      return;
    }
    const { key, value } = priceOfClaim();
    // The first claim of the day costs nothing, so the purse is checked only from the second on.
    if (count > 0 && !checkItemEnough(key, value, { tip: true, openStore: true })) return;
    const isClaimed = await gameGlobal.manager.ladder.reqLadderTowerHangupReward(HangupClaim.quick);
    // The manager has raised its count by now, so the redraw shows the next state.
    if (isClaimed && !this.destroyed) this.onUpdateNpcMark();
  }
}

const claims = () => ({
  count: gameGlobal.manager.ladder.getRewardCount,
  limit: Number(gameConf.experience),
});

/**
 * Uses just the first entry of the setting, which must yield at least one, as the result is read
 * unchecked.
 */
const priceOfClaim = () => parseItemInfos(String(gameConf.consume))[0]!;
