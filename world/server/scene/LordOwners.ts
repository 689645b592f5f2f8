import { pb } from '#pb';
import type { Player } from '../player';
import type { MonsterActor } from './actors';
import type { Scene } from './Scene';

const lordAttack = 1;

/** A lord of the open world belongs to who struck him first, as long as that one stands, and so does what he leaves. */
export class LordOwners {
  private readonly owners = new Map<MonsterActor, Player>();

  constructor(private readonly scene: Scene) {}

  tell(newcomer: Player): void {
    if (this.owners.size > 0) newcomer.push(messageOf(this.owners));
  }

  struck(monster: MonsterActor, by: Player): void {
    if (monster.row.attackType === lordAttack && !this.owners.has(monster)) this.give(monster, by);
  }

  /** The owner has fallen or left: of those who still fight the one who has done most comes next. */
  lose(player: Player): void {
    for (const [monster, owner] of this.owners) {
      if (owner !== player) continue;
      const [heir] = [...monster.hurtBy]
        .sort(([, one], [, other]) => other - one)
        .flatMap(([userId]) => this.scene.players.get(userId) ?? [])
        .filter(({ isAlive }) => isAlive);
      this.give(monster, heir?.player);
    }
  }

  /** Whose the fallen lord was. */
  take(monster: MonsterActor): Player | undefined {
    const owner = this.owners.get(monster);
    this.owners.delete(monster);
    return owner;
  }

  private give(monster: MonsterActor, owner: Player | undefined): void {
    if (owner) this.owners.set(monster, owner);
    else this.owners.delete(monster);
    this.scene.broadcast(messageOf([[monster, owner]]));
  }
}

const messageOf = (owners: Iterable<readonly [MonsterActor, Player | undefined]>): pb.FSMonsterOwnerNtf =>
  new pb.FSMonsterOwnerNtf({
    monsterOwner: new Map([...owners].map(([{ objId }, owner]) => [objId, owner?.nickName ?? ''])),
  });
