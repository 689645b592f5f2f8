/*
 * Shows a treasure's present awakening beside the next one, with the stage and the costs that the
 * step asks for, and sends the request to take it. `draw` goes through `keepFresh` together with
 * the item event and starts from the player's own data, so a redraw follows what has changed since
 * the dialog was opened.
 */
import type { Data } from '#data';
import type { Box, Label } from '#engine';
import { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { keepFresh } from '../../base/keepFresh';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import type { GrowPanel } from '../shared/GrowPanel';
import { grow } from '../shared/grow';
import { treasureKinds } from './treasureKinds';
import {
  bonusText,
  canWaken,
  findWakening,
  ownStage,
  ownTreasure,
  type Wakening,
  wakeningAt,
} from './wakening';

const colors = { reached: '#32ff00', missing: '#ff0400', top: '#c937ff' } as const;
/** Of either box from the middle, while both are there. */
const boxOffset = 152;

/** An awakening makes all that a treasure gives a little more. */
export class TreasureWakenDlg extends BaseDialog {
  declare boxNow: Box;
  declare lblLevel: Label;
  declare lblBonus: Label;
  declare boxNext: Box;
  declare imgArrow: ImageView;
  declare lblNextLevel: Label;
  declare lblNextBonus: Label;
  declare boxCondition: Box;
  declare lblCondition: Label;
  declare lblStage: Label;
  declare viewGrow: GrowPanel;
  declare aniGrown: AniView;

  /** `rowId` is that of any awakening of the treasure. */
  constructor(private readonly rowId: number) {
    super();
  }

  protected override onCreate(): void {
    keepFresh(this, () => this.draw(), GameEvent.ITEM_CHANGED);
  }

  private draw(): void {
    // The given row tells just the type; the level comes from the player, so the dialog moves on
    // after an awakening although `rowId` stays the same.
    const type = wakeningAt(this.rowId)?.row.type ?? 0;
    const wakening = findWakening(type, ownTreasure(type).wakenLv);
    if (!wakening) return;
    const { row, next } = wakening;
    const hasNext = next !== null;
    this.lblLevel.text = `觉醒Lv.${row.level}`;
    this.lblBonus.text = bonusText(row);
    // Without a next awakening the present one stands alone in the middle.
    this.boxNow.centerX = hasNext ? -boxOffset : 0;
    this.boxNext.visible = this.imgArrow.visible = this.boxCondition.visible = hasNext;
    if (next) this.drawNext(wakening, next);
    else {
      this.lblBonus.color = colors.top;
      this.viewGrow.show(null);
    }
  }

  private drawNext(wakening: Wakening, next: Data.TreasureWaken): void {
    // Stage and costs are read from the present row, not from `next`: a row holds what it takes to
    // leave it.
    const { type, stageNeed, item } = wakening.row;
    const stage = ownStage(type);
    this.lblNextLevel.text = `觉醒Lv.${next.level}`;
    this.lblNextBonus.text = bonusText(next);
    this.lblCondition.text = `${treasureKinds[type]!.name}达到${toChineseNumber(stageNeed)}阶`;
    this.lblStage.text = `(${stage}/${stageNeed})`;
    // At stage 3 with 5 needed the label reads "(3/5)" in the colour for missing.
    this.lblStage.color = stage >= stageNeed ? colors.reached : colors.missing;
    this.viewGrow.show({ label: '觉醒', costs: item, take: () => this.waken(type) });
    // Needs both the stage and the costs, so the button can be disabled while the stage label
    // shows the colour for reached.
    this.viewGrow.btnGrow.disabled = !canWaken(wakening, stage);
  }

  private async waken(type: number): Promise<void> {
    // The answer brings the changed treasure, which has to be in the player's collection before a
    // redraw can show the new level.
    const answer = await grow(new pb.TreasureWakenReq({ type }), {
      take: ({ treasure }) => treasure && gameGlobal.manager.player.me.treasures.updateData(treasure),
    });
    // No answer means nothing has grown, and a dialog closed in the meantime has no clip left to
    // play.
    if (!answer || this.destroyed) return;
    void playOnce(this.aniGrown);
  }
}
