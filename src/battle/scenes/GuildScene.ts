/*
 * Holds what battles between guilds share: a register of attackers by user id, corpses left after
 * a kill, and the recolouring of the actors. Subclasses fill the register through remember, and it
 * is read back through getAttackActor.
 */
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType } from '../codes';
import { type AttackActorData, attackActorOf } from './AttackActorData';
import { leaveCorpse, RejoiningScene } from './RejoiningScene';

/** Whole guilds fight: the fallen lie until they rise, and the panels know everybody who has been there. */
export abstract class GuildScene extends RejoiningScene {
  private readonly _attackActorAllList = new Map<number, AttackActorData>();

  override canRandomWalk(): boolean {
    return true;
  }

  protected remember(user: pb.SceneUserInfo): void {
    // Entries are not taken out again here, so somebody who has left can still be looked up; a
    // second arrival replaces the first entry.
    this._attackActorAllList.set(user.userId, attackActorOf(user));
  }
  getAttackActor(userId: number): AttackActorData | undefined {
    return this._attackActorAllList.get(userId);
  }

  override updateActorHp(actor: BattleActor): void {
    if (actor.actorType !== ActorType.PARTNER) battleEvents.event(BattleEvent.UPDATE_ACTOR_HP, actor);
  }

  override kill(attacker: BattleActor | null, target: BattleActor): void {
    super.kill(attacker, target);
    leaveCorpse(target);
  }

  /**
   * Recolours everybody when the main actor strikes, or is struck and survives.
   */
  protected colorFighters(attackerId: number, targetId: number, isDead: boolean): void {
    const isMain = (id: number): boolean => this.actorTeam.mainActor?.id === id;
    if (isMain(attackerId) || (isMain(targetId) && !isDead)) this._colorAllActor();
  }
}
