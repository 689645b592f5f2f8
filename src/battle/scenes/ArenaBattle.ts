/*
 * Runs the fight against the player given to the constructor, from the arrival of the main role to
 * the way out. Once that role is there, the fight manager is asked to start the AI, and health
 * changes of player roles go out as battle events. The end message stops the attack and, after a
 * delay, opens the view for a win or a loss.
 */
import { gameConf } from '#data';
import { timers } from '#engine';
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { getDropRewards } from '../../shell/dropRewards';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, FightType } from '../codes';
import { leaveTo, openIfBuilt, showFailure, whenClosed } from './results';
import { ServerBattleScene } from './ServerBattleScene';

const resultDelayMs = 1500;

/** Whom the player has challenged. */
export interface ArenaOpponent {
  id?: number;
  name?: string;
  avatar?: string;
  combat?: bigint | number;
}

export class ArenaBattle extends ServerBattleScene {
  override fightType = FightType.ARENA;

  static getScenedId(): number {
    return gameConf.jjcBattleMap;
  }

  constructor(readonly attackActor: ArenaOpponent) {
    super(ArenaBattle.getScenedId());
  }

  override addMainRoleOver(): void {
    super.addMainRoleOver();
    gameGlobal.manager.fight.reqCopyStartAI();
  }

  override updateActorHp(actor: BattleActor): void {
    if (actor.actorType === ActorType.ROLE || actor.actorType === ActorType.MAIN_ROLE)
      battleEvents.event(BattleEvent.UPDATE_ACTOR_HP, actor);
  }

  openFightResult(message: pb.ChampionFightEndNtf): void {
    this.stopAttack();
    // The message travels as the timer's argument, so the scene keeps no result of its own.
    timers.once(resultDelayMs, this, this._showResultView, [message]);
  }

  private _showResultView({ result, goodsChanges, enemy }: pb.ChampionFightEndNtf): void {
    // Both outcomes share this way out, so the arena dialog is asked for after either.
    const leave = (): void => leaveTo(this, () => void openIfBuilt('ArenaDlg'));
    if (result !== 1) {
      showFailure(this, { clickClose: true }, leave);
      return;
    }
    const options = { params: [enemy, getDropRewards(goodsChanges)], closeOnClick: true };
    void whenClosed(this, openIfBuilt('ArenaWinDlg', 'popup', options), leave);
  }
}
