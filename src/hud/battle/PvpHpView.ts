import type { Box, Label } from '#engine';
import { View } from '../../base/View';
import type { BattleActor } from '../../battle/actor/BattleActor';
import type { RoleData } from '../../core/player/RoleData';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { TargetDuel } from './TargetDuel';

/** The player against the role that he has locked. */
export class PvpHpView extends View {
  declare boxMyself: Box;
  declare boxEnemy: Box;
  declare imgVs?: Label;

  private duel: TargetDuel | null = null;

  constructor() {
    super();
    this._modelEvents = [
      { dispatcher: battleEvents, events: [BattleEvent.CHANGE_TARGET, BattleEvent.UPDATE_ACTOR_HP] },
    ];
  }

  protected override onCreate(): void {
    const labGuildName = gameGlobal.manager.player.me.major.guildName;
    this.duel = new TargetDuel(this, { labGuildName }, ({ actorProp }) => ({
      labGuildName: (actorProp as RoleData | null)?.guildName ?? '',
    }));
  }

  onChangeTarget(): void {
    this.duel?.changeTarget();
  }

  onUpdateActorHp(actor: BattleActor): void {
    this.duel?.updateHealth(actor);
  }
}

/** The same with the guilds. */
export class GuildHpView extends PvpHpView {}
