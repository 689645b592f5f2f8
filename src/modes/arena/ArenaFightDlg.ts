/*
 * Shows the player and the opponent with name, picture and combat value, and keeps two health bars
 * up to date during the fight. Both bars start full; afterwards each health event carries an
 * actor, whose userId decides which bar moves.
 */
import type { Box } from '#engine';
import type { BattleActor } from '../../battle/actor/BattleActor';
import type { RoleActor } from '../../battle/actor/role/RoleActor';
import { FightViewDlg } from '../../battle/FightViewDlg';
import type { ArenaOpponent } from '../../battle/scenes/ArenaBattle';
import { showDuellist, showHealth } from '../../hud/battle/duel';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';

/** Both fighters and their health, over the fight. */
export class ArenaFightDlg extends FightViewDlg {
  override _modelEvents = [{ dispatcher: battleEvents, events: [BattleEvent.UPDATE_ACTOR_HP] }];
  declare boxMyself: Box;
  declare boxEnemy: Box;

  constructor(private readonly enemy: ArenaOpponent) {
    super();
  }

  protected override onCreate(): void {
    const { nickName, avatarUrl, major } = gameGlobal.manager.player.me;
    // Fields of the opponent may be absent, so each has a default that can be displayed.
    const { name = '', avatar = '', combat = 0 } = this.enemy;
    showDuellist(this.boxMyself, avatarUrl, nickName, { fcCombat: formatBigNumber(major.combat) });
    showDuellist(this.boxEnemy, avatar, name, { fcCombat: formatBigNumber(Number(combat)) });
    showHealth(this.boxMyself, 1, 1);
    showHealth(this.boxEnemy, 1, -1);
  }

  onUpdateActorHp(actor: BattleActor): void {
    const { userId } = actor as RoleActor;
    // 250 of 1000 gives 0.25. A maximum of 0 counts as empty, which avoids a division by zero.
    const share = actor.maxHp > 0 ? actor.hp / actor.maxHp : 0;
    if (userId === gameGlobal.manager.player.me.userId) showHealth(this.boxMyself, share, 1);
    else if (userId === this.enemy.id) showHealth(this.boxEnemy, share, -1);
  }
}
