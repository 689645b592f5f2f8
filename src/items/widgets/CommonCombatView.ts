import { type Box, Timeline, type UIComponent } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import type { NumberLabel } from '../../base/component/NumberLabel';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

const countMs = 1000;
const pulses = [1.1, 0.9, 1.1, 0.9, 1.1, 0.9, 1.1, 0.9, 1.1, 1];

/** The power that a screen of growth is about. */
export class CommonCombatView extends View {
  override _modelEvents = [GameEvent.MODULE_COMBAT_CHANGED];
  declare fcCombat: NumberLabel;
  declare boxCombat: Box;
  declare imgCombatTitle: ImageView;
  declare imgBg: ImageView;
  declare btnUserInfo: UIComponent;

  private shown = 0;
  private module = 0;
  private readonly pulse = pulses.reduce(
    (timeline, scale) =>
      timeline.to<Box>(this.boxCombat, { scaleX: scale, scaleY: scale }, countMs / pulses.length),
    new Timeline(),
  );

  /** Shows the power that a module of growth gives the role, and counts along with it from now on. */
  followModule(module: number): void {
    this.module = module;
    this.value = gameGlobal.manager.player.me.getModuleCombats(module);
  }

  get value(): number {
    return this.shown;
  }
  /** Shown at once. */
  set value(combat: number) {
    this.shown = combat;
    this.fcCombat.tweenValue(combat, 0, true);
  }

  /** Counts to the new value while the number pulses. */
  set tweenCombat(combat: number) {
    if (combat === this.shown) return;
    this.shown = combat;
    this.fcCombat.tweenValue(combat, countMs, true);
    this.pulse.play();
  }

  set combatTitle(skin: string) {
    this.imgCombatTitle.skin = skin;
  }
  set bgVisible(visible: boolean) {
    this.imgBg.visible = visible;
  }
  set btnUserInfoVisable(visible: boolean) {
    this.btnUserInfo.visible = visible;
  }

  onModuleCombatChanged(module: number, combat: number): void {
    if (module === this.module) this.tweenCombat = combat;
  }

  protected override onCreate(): void {
    this.fcCombat.setFont('zhanlishuzi');
    this.value = this.shown; // a zero is told, too
  }

  override destroy(destroyChildren?: boolean): void {
    this.pulse.reset();
    super.destroy(destroyChildren);
  }
}
