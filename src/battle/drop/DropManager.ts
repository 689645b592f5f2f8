import { Data, soundCommonKey } from '#data';
import { pb } from '#pb';
import { alertUnknownItem } from '../../core/player/collections/BagItem';
import type { ScatteringDropItem } from '../../hud/drops/ScatteringDropItem';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverSeconds } from '../../shell/time/serverTime';
import type { BattleScene } from '../scene/BattleScene';
import { type DropCell, type Pick, pickFrom, sortDrops } from './pickOrder';
import { EQUIPMENT, SceneDrop } from './SceneDrop';

const never = Number.POSITIVE_INFINITY;

/** What lies on the ground of the current battle, and who may take it in which order. */
export class DropManager {
  /** Types of scenes where a full bag keeps nobody from picking up. */
  readonly INVALIDCHECKBAG: readonly number[] = [152, 153, 155];
  /** By object id. */
  readonly items = new Map<number, SceneDrop>();

  private checksBag = true;
  private cells: DropCell[] = [];
  private isChanged = false;
  /** Server seconds when the next drop becomes free for all. */
  private nextFreeAt = never;
  /** Drops of actors that still live, by object id. */
  private readonly held = new Map<number, pb.SceneObjInfo>();

  constructor() {
    battleEvents.on(BattleEvent.BATTLE_BEGIN, this, this.onBattleStart);
    battleEvents.on(BattleEvent.BATTLE_END, this, this.reset);
  }

  onBattleStart(battle: BattleScene): void {
    this.checksBag = !this.INVALIDCHECKBAG.includes(battle.sceneCfg?.type ?? 0);
  }

  reset(): void {
    for (const drop of this.items.values()) drop.view?.remove();
    this.items.clear();
    this.held.clear();
    this.cells = [];
    this.isChanged = false;
    this.nextFreeAt = never;
  }

  // ---------------------------------------------------------------- what comes and goes

  addWaitDropList(object: pb.SceneObjInfo): void {
    this.held.set(object.objId, object);
  }

  /** The actor has died: what it held falls. */
  doDropActorItems(actorId: number): void {
    for (const [id, object] of this.held) {
      if (object.item?.targetId !== actorId) continue;
      this.held.delete(id);
      this.addDropItem(object);
    }
  }

  addDropItem(object: pb.SceneObjInfo): void {
    if (this.items.has(object.objId) || !object.item) return;
    const drop = new SceneDrop(object, serverSeconds());
    if (!drop.config) {
      alertUnknownItem(drop.itemId);
      return;
    }
    const type = findView<typeof ScatteringDropItem>('ScatteringDropItem');
    drop.view = type?.createItem(drop.data.item!, object.x, object.y) ?? null;
    this.items.set(drop.id, drop);
    this.isChanged = true;
    if (!drop.valid) this.robotOf(drop)?.addNeedPickItem(drop.id);
  }

  /** By order of the server, or because somebody took them. */
  removeDropItem(...ids: number[]): void {
    for (const id of ids) {
      this.held.delete(id);
      const drop = this.items.get(id);
      if (drop) this.removeDropData(drop);
    }
  }

  removeDropData(drop: SceneDrop, withView = true): void {
    if (withView) drop.view?.remove();
    this.items.delete(drop.id);
    const index = this.cells.findIndex(({ pos }) => pos === drop.pos);
    const objs = this.cells[index]?.objs;
    if (!objs) return;
    const place = objs.indexOf(drop);
    if (place >= 0) objs.splice(place, 1);
    if (!objs.length) this.cells.splice(index, 1);
  }

  getDropItemByID(id: number): SceneDrop | undefined {
    return this.items.get(id);
  }

  // ---------------------------------------------------------------- what to take next

  /** The first cell whose best drop may be taken; `exceptPos` is left out. */
  getFirstPick(exceptPos = -1): DropCell | undefined {
    this.refreshIfDue();
    for (const cell of this.cells) {
      if (!cell.objs[0]?.valid) return undefined;
      if (cell.pos !== exceptPos) return cell;
    }
    return undefined;
  }

  /** The bag became full, or is no longer full. */
  refresh(): void {
    this.sortDropList(serverSeconds());
  }

  private refreshIfDue(): void {
    if (!gameGlobal.manager.player.me.userId) return;
    if (!this.isChanged && this.nextFreeAt === never) return;
    const now = serverSeconds();
    if (this.isChanged || this.nextFreeAt <= now) this.sortDropList(now);
  }

  private sortDropList(now: number): void {
    this.isChanged = false;
    this.nextFreeAt = never;
    const isBagFull = this.checksBag && gameGlobal.manager.bag.isFull();
    for (const drop of this.items.values()) {
      drop.valid = isBagFull ? drop.canAddatFullBag() : drop.isFree(now);
      const { controlExpireAt } = drop.data;
      if (controlExpireAt > now && !drop.isMine) this.nextFreeAt = Math.min(this.nextFreeAt, controlExpireAt);
    }
    this.cells = sortDrops(this.items.values());
  }

  // ---------------------------------------------------------------- picking up

  /** The player takes what lies on a cell. */
  async reqPickItem(x: number, y: number): Promise<void> {
    this.refreshIfDue();
    const cell = this.cells.find(({ pos }) => pos === (x << 16) + y);
    const pick = this.newPick();
    if (cell) pickFrom(cell, pick, this.checksBag);
    if (!pick.items.length) return;
    const itemIds = this.tranformItemIds(pick.items);
    this.removeDropItem(...pick.items);
    await this.takeAll(pick.items, itemIds);
  }

  /** The collect pet takes whatever lies near. */
  reqPickItemsByRange(x: number, y: number, range: number): boolean {
    if (!this.getFirstPick()) return false;
    const pick = this.newPick();
    for (const cell of this.cells) {
      const distance = Math.max(Math.abs((cell.pos >> 16) - x), Math.abs((cell.pos & 0xffff) - y));
      if (distance <= range) pickFrom(cell, pick, this.checksBag);
    }
    if (!pick.items.length) return false;
    const itemIds = this.tranformItemIds(pick.items);
    for (const id of pick.items) {
      const drop = this.items.get(id)!;
      if (drop.view) gameGlobal.manager.fight.itemFlyToPet(drop.view);
      this.removeDropData(drop, false);
    }
    void this.takeAll(pick.items, itemIds);
    return true;
  }

  /** Answers whether the robot got it; without waiting it is taken for granted. */
  async reqPickItemForRobot(id: number, waits = true, robotObjId = 0): Promise<boolean> {
    this.removeDropItem(id);
    const request = new pb.PickupDropItemReq({ objIds: [id], robotObjId });
    const answer = netService.sendAndWait(request).then(
      () => true,
      () => false,
    );
    return waits ? answer : true;
  }

  /** Item ids of the drops that are shown. */
  tranformItemIds(ids: readonly number[]): number[] {
    return ids.flatMap((id) => this.items.get(id)?.itemId ?? []);
  }

  private async takeAll(objIds: number[], itemIds: readonly number[]): Promise<void> {
    gameGlobal.curBattle?.onMainPickItem(itemIds);
    try {
      await netService.sendAndWait(new pb.PickupDropItemReq({ objIds }));
    } catch {
      return; // the server has told the player why
    }
    const isEquipment = (id: number): boolean => Data.getItem(id)?.type === EQUIPMENT;
    if (itemIds.some(isEquipment)) gameGlobal.sound?.playCommonSound(soundCommonKey.event_pickupEquipment);
  }

  private newPick(): Pick {
    return { usable: gameGlobal.manager.bag.getLeftCount(), items: [] };
  }

  private robotOf({ data }: SceneDrop) {
    return gameGlobal.curBattle?.actorTeam.findRobotByUserId(data.attackerId);
  }
}
