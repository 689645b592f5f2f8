import { ActiveBuff } from './ActiveBuff';

/** Its holder fights the caster, as long as that one lives. */
export class TauntBuff extends ActiveBuff {
  override update(): void {
    super.update();
    if (!this.userActor || !this.holder.getCurTauntAttacker()) this.end();
  }
}
