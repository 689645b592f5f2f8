/*
 * Shows the player's health and guild beside those of the role he has locked. TargetDuel does the
 * drawing; this view tells it of target changes and has it read the health again at short
 * intervals.
 */
import type { Box, Label } from '#engine';
import { View } from '../../base/View';
import type { RoleData } from '../../core/player/RoleData';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { TargetDuel } from './TargetDuel';

const lookMs = 100;

/** The player against the role that he has locked. */
export class PvpHpView extends View {
  declare boxMyself: Box;
  declare boxEnemy: Box;
  declare imgVs?: Label;

  private duel: TargetDuel | null = null;

  constructor() {
    super();
    this._modelEvents = [{ dispatcher: battleEvents, events: [BattleEvent.CHANGE_TARGET] }];
  }

  protected override onCreate(): void {
    const labGuildName = gameGlobal.manager.player.me.major.guildName;
    // The player's own guild name is read once, here; the enemy's is read anew whenever the target
    // changes.
    this.duel = new TargetDuel(this, { labGuildName }, ({ actorProp }) => ({
      labGuildName: (actorProp as RoleData | null)?.guildName ?? '',
    }));
    this.timerLoop(lookMs, this.followHealth);
  }

  onChangeTarget(): void {
    this.duel?.changeTarget();
  }

  private followHealth(): void {
    // A hidden panel skips its turn and catches up within 100 ms of being shown.
    if (this.visible) this.duel?.followHealth();
  }
}

/** The same with the guilds. */
export class GuildHpView extends PvpHpView {}
