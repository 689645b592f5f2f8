import type { Box, ImageBase } from '#engine';
import { View } from '../../base/View';
import { ActorType } from '../../battle/codes';
import { currentBattle } from '../../battle/currentBattle';
import type { Actor, RoleActor } from '../../battle/types';
import type { RoleData } from '../../core/player/RoleData';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { showDuellist, showHealth } from './duel';

/** The player against the role that he has locked. */
export class PvpHpView extends View {
  declare boxMyself: Box;
  declare boxEnemy: Box;
  /** Only where the layout has it. */
  declare imgVs?: ImageBase;

  private shownTarget: Actor | null = null;

  constructor() {
    super();
    this._modelEvents = [
      { dispatcher: battleEvents, events: [BattleEvent.CHANGE_TARGET, BattleEvent.UPDATE_ACTOR_HP] },
    ];
  }

  protected override onCreate(): void {
    const { me } = gameGlobal.manager.player;
    const { nickName, guildName } = me.major;
    showDuellist(this.boxMyself, me.avatarUrl, nickName, { labGuildName: guildName });
    showHealth(this.boxMyself, 1, 1);
    showHealth(this.boxEnemy, 1, -1);
    this.showEnemy();
  }

  onChangeTarget(): void {
    const target = currentBattle()?.actorTeam.mainActor?.lockedTarget ?? null;
    if (target === this.shownTarget) return;
    this.shownTarget = target;
    this.showEnemy();
  }

  private showEnemy(): void {
    const { shownTarget, boxEnemy, imgVs } = this;
    const role = shownTarget?.actorType === ActorType.ROLE && !shownTarget.isStatue ? shownTarget : null;
    boxEnemy.visible = role !== null;
    if (imgVs) imgVs.visible = role !== null;
    if (!role) return;
    const { icon, userName, actorProp } = role as RoleActor;
    showDuellist(boxEnemy, icon, userName, { labGuildName: (actorProp as RoleData | null)?.guildName ?? '' });
  }

  onUpdateActorHp(actor: Actor): void {
    const mainActor = currentBattle()?.actorTeam.mainActor;
    if (actor.maxHp <= 0 || !mainActor) return;
    const share = actor.hp / actor.maxHp;
    const { lockedTarget } = mainActor;
    if (actor === mainActor) showHealth(this.boxMyself, share, 1);
    else if (actor === lockedTarget && actor.actorType === ActorType.ROLE)
      showHealth(this.boxEnemy, share, -1);
  }
}

/** The same with the guilds. */
export class GuildHpView extends PvpHpView {}
