import type { BattleActor } from '../../battle/actor/BattleActor';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';

/** Panel of a fight against one boss: the bar over the field tells its health, whomever the player attacks. */
export abstract class BossFightDlg extends FightViewDlg {
  /** `events` of the battle that the panel hears beside the boss's coming. */
  constructor(...events: string[]) {
    super();
    this._modelEvents = [{ dispatcher: battleEvents, events: [BattleEvent.FIGHT_HP_TARGET, ...events] }];
  }

  protected override onCreate(): void {
    const target = gameGlobal.fightViewShared?.viewTarget;
    if (target) target.autoTarget = false;
    const boss = gameGlobal.curBattle?.actorTeam.getBoss();
    if (boss) this.onFightHpTarget(boss);
  }

  onFightHpTarget(boss: BattleActor): void {
    gameGlobal.fightViewShared?.viewTarget.setBossData(boss);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    gameGlobal.fightViewShared?.viewTarget.clear();
    super.destroy(destroyChildren);
  }
}
