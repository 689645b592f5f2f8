import type { pb } from '#pb';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { BossTombstone } from '../building/BossTombstone';

const keyOf = ({ monsterId, x, y }: pb.FSBossInfo): string => `${monsterId}_${x}_${y}`;

/** Which bosses of a field are dead; where the scene shows it, a tombstone stands in their place. */
export class BossTombstones {
  private bosses: pb.FSBossInfo[] | null = null;
  private readonly stones = new Map<string, BossTombstone>();

  constructor(private readonly isShown: () => boolean) {}

  get list(): pb.FSBossInfo[] | null {
    return this.bosses;
  }
  set list(bosses: pb.FSBossInfo[] | null) {
    this.bosses = bosses;
    this.updateAll();
  }

  /** A boss that is not in the list changes its tombstone only. */
  update(boss: pb.FSBossInfo | undefined): void {
    if (!boss) return;
    this.bosses ??= [];
    const key = keyOf(boss);
    const known = this.bosses.find((each) => keyOf(each) === key);
    if (known) known.recoverAt = boss.recoverAt;
    this.updateStone(key, boss);
    battleEvents.event(BattleEvent.BOSS_INFO_LIST_UPDATE);
  }

  updateAll(): void {
    this.clear();
    for (const boss of this.bosses ?? []) this.updateStone(keyOf(boss), boss);
  }

  clear(): void {
    for (const stone of this.stones.values()) stone.dispose();
    this.stones.clear();
  }

  /** A stone that has ended by itself is made anew. */
  private updateStone(key: string, boss: pb.FSBossInfo): void {
    if (!this.isShown()) return;
    this.stones.get(key)?.dispose();
    this.stones.delete(key);
    if (boss.recoverAt * MS_PER_SECOND < serverTime()) return;
    const stone = new BossTombstone();
    this.stones.set(key, stone);
    stone.updateData(boss);
    stone.updatePos(Math.floor(boss.x * CELL_WIDTH), Math.floor(boss.y * CELL_HEIGHT));
  }
}
