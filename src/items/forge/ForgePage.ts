import type { Data } from '#data';
import type { Box, Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { type EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import type { EquipSlotState } from '../../core/player/EquipSlotState';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { showCosts } from '../costs/showCosts';
import { equipPositions, getEquipByPos } from '../equip/wearing';
import type { BaseIcon } from '../icons/BaseIcon';
import type { EquipItemView } from '../slots/EquipItemView';
import type { EquipTopList } from '../slots/EquipTopList';
import { ResultBanner } from './ResultBanner';

/** In what refining and starring differ. */
export interface Craft {
  /** Names the position to begin with among the opening parameters of the dialog. */
  startParam: string;
  badge: number;
  /** Offer that may follow a success. */
  surprise: number;
  canImprove(pos: number): Promise<boolean>;
  levelAt(slot: EquipSlotState): number;
}

/** What the next step asks for. */
export interface NextStep {
  costs: readonly Data.ItemInfo[];
  roleLevel: number;
  /** Says which level the role lacks. */
  limit: string;
  /** What the worn piece lacks. */
  lack?: string;
  label: string;
  /** Goes on while the button is held. */
  repeats: boolean;
}

/** A page on which positions of the body are improved, one step a press. */
export abstract class ForgePage<Rows> extends View {
  override _modelEvents = [GameEvent.EQUIP_CHANGED, GameEvent.EQUIP_HAMMER_CHANGED, GameEvent.ITEM_CHANGED];
  declare viewEquipList: EquipTopList;
  declare viewEquip: BaseIcon;
  declare lblName: Label;
  declare boxCondition: Box;
  declare lblCondition: Label;
  declare lblLack: Label;
  declare lstCost: List;
  declare lblLimit: Label;
  declare imgTop: ImageView;
  declare btnFunc: Button;
  declare aniSuccess: AniView;

  protected abstract readonly craft: Craft;
  private readonly latest = new LatestOnly(this);
  private banner: ResultBanner | null = null;
  /** Position whose price is on the screen; 0 while none is. */
  private shownPos = 0;
  private step: NextStep | null = null;
  private isWorking = false;

  protected abstract loadRows(pos: number, level: number): Promise<Rows>;
  protected abstract drawPiece(piece: EquipItem, level: number): void;
  /** Null at the top level. */
  protected abstract drawRows(rows: Rows, piece: EquipItem): NextStep | null;
  /** False when nothing has happened. */
  protected abstract improve(pos: number): Promise<boolean>;

  protected override onCreate(): void {
    this.viewEquipList.selectEnable = true;
    this.viewEquipList.setSelectHandler(this, this.onEquipSelect);
    this.showStep(null);
    this.imgTop.visible = false;
    keepFresh(this, () => this.updateBadges(), GameEvent.ITEM_CHANGED);
  }

  awaken(): void {
    const { openParm } = (ui.getParentDialog(this) ?? {}) as { openParm?: Record<string, unknown> };
    const wanted = this.viewEquipList.selectPos || Number(openParm?.[this.craft.startParam]) || 0;
    if (!this.isWorking) this.run(() => this.refresh(wanted));
  }

  /** Goes to the position, else to the one that is the furthest behind of those that can be improved. */
  async refresh(pos = 0): Promise<void> {
    const improvable = await this.updateBadges();
    if (this.destroyed) return;
    const [next] = equipPositions
      .filter((_, index) => improvable[index])
      .sort((one, other) => this.levelAt(one) - this.levelAt(other));
    const chosen = pos || next || equipPositions.find(getEquipByPos) || 0;
    this.viewEquipList.setSelectPos(chosen);
    if (!chosen) this.lblName.text = '请先穿戴装备';
    await this.showPosition(chosen);
  }

  onEquipSelect({ equipPos }: EquipItemView): void {
    this.run(() => this.showPosition(equipPos));
  }

  protected async onBtnFuncClick(): Promise<void> {
    if (this.lblLimit.visible) {
      queueMessage(this.lblLimit.text);
      return;
    }
    // While a price is on its way nobody knows what he would pay.
    const pos = this.shownPos;
    if (this.isWorking || !pos) return;
    this.isWorking = true;
    try {
      if (await this.improve(pos)) await this.afterStep();
      else this.btnFunc.closeHoldClick(); // a held button must not ask again and again
    } catch (error) {
      ui.reportFailure(error);
    } finally {
      this.isWorking = false;
    }
  }

  protected showResult(skin: string): void {
    if (this.destroyed) return;
    this.banner ??= new ResultBanner(this);
    this.banner.show(skin);
  }

  protected onEquipChanged(): void {
    this.callLater(this.redraw);
  }
  protected onEquipHammerChanged(): void {
    this.callLater(this.redraw);
  }
  protected onItemChanged(): void {
    this.callLater(this.updateButton);
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    this.banner?.destroy();
    super.destroy(destroyChildren);
  }

  /** Answers which positions can be improved. */
  private async updateBadges(): Promise<boolean[]> {
    const improvable = await Promise.all(equipPositions.map((pos) => this.craft.canImprove(pos)));
    if (!this.destroyed)
      this.viewEquipList.setBadges(Object.fromEntries(equipPositions.map((pos, i) => [pos, improvable[i]!])));
    return improvable;
  }

  private levelAt(pos: number): number {
    const slot = gameGlobal.manager.player.me.getHammer(mainRoleOwner, pos);
    return slot ? this.craft.levelAt(slot) : 0;
  }

  private async afterStep(): Promise<void> {
    const { badge, surprise } = this.craft;
    eventBus.event(GameEvent.EQUIP_HAMMER_CHANGED);
    eventBus.event(GameEvent.BADGE_UPDATE, badge);
    gameGlobal.manager.surpriseGift.tryStartSurpriseAiActivity(surprise);
    if (!this.destroyed) await this.refresh();
  }

  private async showPosition(pos: number): Promise<void> {
    const piece = getEquipByPos(pos);
    if (!piece) return;
    const level = this.levelAt(pos);
    this.shownPos = 0;
    this.viewEquip.data = piece;
    this.drawPiece(piece, level);
    const rows = await this.latest.of(this.loadRows(pos, level));
    if (!rows) return;
    this.shownPos = pos;
    this.showStep(this.drawRows(rows, piece));
  }

  private showStep(step: NextStep | null): void {
    this.step = step;
    const isLimited = step !== null && gameGlobal.manager.player.me.level < step.roleLevel;
    this.lblLimit.visible = isLimited;
    this.lblLimit.text = isLimited ? step.limit : '';
    this.boxCondition.visible = step !== null && !isLimited;
    this.btnFunc.visible = step !== null;
    this.imgTop.visible = step === null;
    if (!step) return;
    this.lblCondition.text = step.lack ? '所需条件:' : '所需材料:';
    this.lblLack.text = step.lack ?? '';
    showCosts(this.lstCost, step.lack ? [] : step.costs);
    this.btnFunc.label = step.label;
    this.updateButton();
  }

  /** Also when goods come or go while the page is open. */
  private updateButton(): void {
    const { step, btnFunc, lblLimit } = this;
    if (!step) return;
    const isReady = !step.lack && checkCostsEnough(step.costs);
    btnFunc.disabled = !isReady && !lblLimit.visible;
    btnFunc.badge = isReady && !lblLimit.visible;
    btnFunc.holdClick = isReady && !lblLimit.visible && step.repeats;
  }

  /** Something else has changed the position, or what is worn there. */
  private redraw(): void {
    const { selectPos } = this.viewEquipList;
    if (!this.isWorking && selectPos) this.run(() => this.showPosition(selectPos));
  }

  private run(task: () => Promise<void>): void {
    task().catch(ui.reportFailure);
  }
}
