import { Data, openTypeKey } from '#data';
import { reportError, timers } from '#engine';
import { EquipItem } from '../../core/player/collections/EquipItem';
import {
  BagTag,
  ItemType,
  ItemUse,
  QuickUseKind,
  redPacketTypes,
  usable,
} from '../../shell/constants/itemKinds';
import { getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { OwnedItem } from '../../shell/records';
import { LayerId } from '../../shell/UILayer';
import { ui } from '../../shell/ui';
import * as activations from './activations';
import { QuickFuncView } from './QuickFuncView';
import { offerItem, type QuickUseEntry } from './QuickUseEntry';
import { isWorthWearing } from './quickUses';

const pauseMs = 40;

/** What a new item may activate, by the first thing that it is for. */
const kindOfUse: Readonly<Record<number, number>> = {
  [ItemUse.skill]: QuickUseKind.skill,
  [ItemUse.pet]: QuickUseKind.pet,
  [ItemUse.title]: QuickUseKind.title,
  [ItemUse.fashion]: QuickUseKind.cloth,
  [ItemUse.ring]: QuickUseKind.ring,
};

/** Proposes what the player can put to use as soon as he gets it, one thing at a time. */
export class QuickUseManager {
  funcView: QuickFuncView | null = null;
  /** A merge of runes wears its result by itself. */
  ignorZodiacCheck = false;

  readonly aryQueueEquips: EquipItem[] = [];
  readonly aryRedpack: number[] = [];
  readonly aryLuckyOil: number[] = [];
  readonly aryBoxGift: number[] = [];
  private newEquips: EquipItem[] = [];
  /** Kinds for which something has come in. */
  private readonly toCheck = new Set<number>();

  constructor() {
    eventBus.on(GameEvent.ITEM_CHANGED, this, this.onItemChanged);
    eventBus.on(GameEvent.EQUIP_CHANGED, this, this.onEquipChanged);
    eventBus.on(GameEvent.USER_LEVEL_UP, this, this.onUserLevelUp);
  }

  // ---------------------------------------------------------------- what comes in

  onEquipAdd(piece: EquipItem): void {
    this.newEquips.push(piece);
  }

  /** Without a list it is about what has come since the last time. */
  checkShowQuickFuncView(pieces?: readonly EquipItem[]): void {
    if (!gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.Equipeuse)) return;
    const candidates = [...(pieces ?? this.newEquips)].sort((one, other) => other.grade - one.grade);
    this.newEquips = [];
    for (const piece of candidates)
      if (!this.aryQueueEquips.includes(piece) && this.isWanted(piece)) this.aryQueueEquips.push(piece);
    this.checkNeedPopView();
  }

  /** Who enters the game with a red packet is reminded of it. */
  checkShowFirstRed(): QuickFuncView | null {
    const { recharge, player } = gameGlobal.manager;
    const packet = player.me.items.find(({ type }) => redPacketTypes.includes(type));
    if (!recharge.payEnabled || !packet) return null;
    this.aryRedpack.push(packet.itemId);
    this.checkNeedPopView();
    return this.funcView;
  }

  /** The level at login has none before it. */
  onUserLevelUp(before: number, _level: number): void {
    if (!before) return;
    this.toCheck.add(QuickUseKind.skill);
    const better = gameGlobal.manager.player.me.equips.filterInBag(isWorthWearing);
    if (better.length) this.checkShowQuickFuncView(better);
  }

  private onItemChanged(changes: readonly OwnedItem[]): void {
    const news = changes.filter(({ idx, count }) => count > 0 && this.note(idx));
    if (news.length) this.checkNeedPopView();
  }

  /** Tells whether there may be something to do with the item. */
  private note(itemId: number): boolean {
    const row = Data.getItem(itemId);
    if (!row) return false;
    if (redPacketTypes.includes(row.type)) this.aryRedpack.push(itemId);
    else if (row.type === ItemType.blessingOil) this.aryLuckyOil.push(itemId);
    else if (row.type === ItemType.gem) this.toCheck.add(QuickUseKind.gem);
    else if (row.type === ItemType.curiosity) this.toCheck.add(QuickUseKind.artifact);
    else if (row.type === ItemType.zodiacRune) {
      if (this.ignorZodiacCheck) return false;
      this.toCheck.add(QuickUseKind.zodiac);
    } else if (row.type === ItemType.giftBox) {
      if (row.bagTag !== BagTag.gift || row.useType !== usable) return false;
      if (!this.aryBoxGift.includes(itemId)) this.aryBoxGift.push(itemId);
    } else {
      const kind = kindOfUse[row.usefor[0] ?? 0];
      if (kind === undefined) return false;
      this.toCheck.add(kind);
    }
    return true;
  }

  // ---------------------------------------------------------------- proposing

  createQuickView(entry: QuickUseEntry): void {
    const view = new QuickFuncView();
    view.entry = entry;
    this.funcView = view;
    ui.manager.show(view, LayerId.popup, { popupNoMask: true });
    view.start();
  }

  closeQuickView(kind: number): void {
    if (this.funcView?.entry?.useType === kind) this.funcView.close();
  }

  /** The view is gone. */
  closeView(_kind: number, isContinue: boolean): void {
    this.funcView = null;
    if (isContinue) this.checkSoon();
  }

  /** What the search needed has been loaded. */
  checkAgain(kind: number): void {
    this.toCheck.add(kind);
    this.checkNeedPopView();
  }

  checkSoon(): void {
    timers.once(pauseMs, this, this.checkNeedPopView);
  }

  /** Opens the first proposal that there is, if none is open. */
  private checkNeedPopView(): void {
    if (this.funcView) return;
    const entry =
      this.nextEquip() ??
      this.nextRedPacket() ??
      this.whileNoted(QuickUseKind.zodiac, () => (this.ignorZodiacCheck ? null : activations.findRune())) ??
      this.whileNoted(QuickUseKind.gem, activations.findGem) ??
      nextOwned(this.aryLuckyOil, QuickUseKind.equipLucky) ??
      this.onceNoted(QuickUseKind.artifact, activations.findCuriosity);
    if (entry) {
      this.createQuickView(entry);
      return;
    }
    if (this.toCheck.delete(QuickUseKind.pet)) void this.proposePet();
    const other =
      this.onceNoted(QuickUseKind.title, activations.findTitle) ??
      this.onceNoted(QuickUseKind.cloth, activations.findFashion) ??
      this.onceNoted(QuickUseKind.ring, activations.findRing) ??
      nextOwned(this.aryBoxGift, QuickUseKind.boxGift);
    if (other) this.createQuickView(other);
  }

  private nextEquip(): QuickUseEntry | null {
    for (let piece = this.aryQueueEquips.shift(); piece; piece = this.aryQueueEquips.shift())
      if (this.isWanted(piece)) return { useType: QuickUseKind.equip, itemData: piece };
    return null;
  }

  private nextRedPacket(): QuickUseEntry | null {
    return gameGlobal.manager.recharge.payEnabled ? nextOwned(this.aryRedpack, QuickUseKind.redpack) : null;
  }

  /** Looks again after each proposal, until there is nothing left. */
  private whileNoted(kind: number, find: () => QuickUseEntry | null): QuickUseEntry | null {
    const entry = this.toCheck.has(kind) ? find() : null;
    if (!entry && !this.ignorZodiacCheck) this.toCheck.delete(kind);
    return entry;
  }

  private onceNoted(kind: number, find: () => QuickUseEntry | null): QuickUseEntry | null {
    return this.toCheck.delete(kind) ? find() : null;
  }

  private async proposePet(): Promise<void> {
    const entry = await activations.findPet().catch(reportError);
    if (entry && !this.funcView) this.createQuickView(entry);
  }

  // ---------------------------------------------------------------- equipment

  /** A better piece of the same part takes the place of the one that is proposed. */
  private isWanted(piece: EquipItem): boolean {
    const proposed = this.funcView?.entry?.itemData;
    if (piece === proposed || !isWorthWearing(piece)) return false;
    const isBetter =
      proposed instanceof EquipItem &&
      !this.funcView!.isClose &&
      proposed.equipType === piece.equipType &&
      proposed.grade < piece.grade;
    if (!isBetter) return true;
    this.funcView!.entry = { useType: QuickUseKind.equip, itemData: piece };
    // The other hand may want it.
    this.aryQueueEquips.push(proposed);
    return false;
  }

  private onEquipChanged(): void {
    const { funcView } = this;
    const piece = funcView?.entry?.itemData;
    if (!funcView || funcView.isClose || !(piece instanceof EquipItem) || isWorthWearing(piece)) return;
    funcView.close();
    this.checkSoon();
  }
}

/** The first that the player still has; the others were used up meanwhile. */
function nextOwned(queue: number[], kind: number): QuickUseEntry | null {
  for (let itemId = queue.shift(); itemId !== undefined; itemId = queue.shift()) {
    const owned = getOwnedCount(itemId);
    if (owned > 0) return offerItem(kind, itemId, kind === QuickUseKind.boxGift ? owned : 1);
  }
  return null;
}
