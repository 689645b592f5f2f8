/*
 * Clears isAiStarted once the inherited show has run, and answers startAi by going to IDLE.
 */
import { ActorState } from '../../codes';
import { MonsterActor } from './MonsterActor';

/** Does nothing of its own accord. */
export class PassiveMonsterActor extends MonsterActor {
  override show(): void {
    super.show();
    this.isAiStarted = false;
    this.setNameColor('#0099FF');
  }

  override startAi(): void {
    this.changeState(ActorState.IDLE);
  }
}
