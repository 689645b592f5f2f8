/*
 * Shows a row of skill icons, each under a mask that shrinks as its cooldown runs down, with a
 * short flash when the skill is ready. The ids come from the game's configuration and the slots
 * are built once, in onCreate; the event handlers afterwards only look them up by skill id. Icons
 * of skills not yet learned exist from the start but are hidden.
 */
import { gameConf } from '#data';
import { NodeEvent } from '#engine';
import type { pb } from '#pb';
import { AniView } from '../../base/component/AniView';
import type { HBox } from '../../base/component/HBox';
import { ImageView } from '../../base/component/ImageView';
import { SweepMaskLayer } from '../../base/component/SweepMaskLayer';
import { View } from '../../base/View';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';
import { ui } from '../../shell/ui';

interface Slot {
  icon: ImageView;
  cooldown: SweepMaskLayer;
}

const iconSize = 58;
const middle = iconSize / 2;

/** The skills that the player's role uses by itself, and when each is ready again. */
export class SkillSynopsisView extends View {
  declare boxSkill: HBox;

  private readonly slots = new Map<number, Slot>();

  constructor() {
    super();
    this._modelEvents = [
      {
        dispatcher: battleEvents,
        events: [BattleEvent.BATTLE_BEGIN, BattleEvent.MAIN_ROLE_PLAYSKILL],
      },
      { dispatcher: eventBus, events: [GameEvent.ON_SKILL_CHANGED] },
    ];
  }

  protected override onCreate(): void {
    ui.room.reserve(this);
    const { skills } = gameGlobal.manager.player.me;
    // A setting of "101,102" gives two slots, in that order from the start of the row.
    for (const id of String(gameConf.skillShow ?? '')
      .split(',')
      .map(Number)) {
      const icon = this.boxSkill.addChild(new ImageView());
      icon.size(iconSize, iconSize);
      icon.skin = `fight/skillicon_${id}.png`;
      // Hidden rather than left out, so that a skill learned later only has to be revealed.
      icon.visible = (skills.get(id)?.level ?? 0) > 0;
      const cooldown = new SweepMaskLayer(true);
      cooldown.alpha = 0.8;
      cooldown.bindTarget(icon, middle, middle, middle);
      this.slots.set(id, { icon, cooldown });
    }
    this.refresh();
  }

  private refresh(): void {
    // With no learned skill the whole view disappears, not just its icons.
    this.visible = [...this.slots.values()].some(({ icon }) => icon.visible);
    this.boxSkill.refresh();
  }

  onBattleBegin(): void {
    for (const { cooldown } of this.slots.values()) {
      // The tween must go first, or it would write its own value over the 0.
      cooldown.clearTween();
      cooldown.percent = 0;
    }
  }

  onMainRolePlaySKill(skillId: number, cooldownMs: number): void {
    const slot = this.slots.get(skillId);
    // Skills outside the configured row have no slot and are passed over.
    if (!slot || cooldownMs <= 0) return;
    // The mask starts full and reaches 0 after cooldownMs; the flash follows only then.
    slot.cooldown.percent = 1;
    slot.cooldown.tweenValue(0, cooldownMs, () => this.flash(slot.icon));
  }

  private flash(icon: ImageView): void {
    if (!icon.visible) return;
    const flash = ObjectPool.get(AniView);
    flash.anchorX = flash.anchorY = 0.5;
    // The flash is a child of this view, not of the row, so it does not disturb the row's layout
    // but needs the row's offset added. With the row at 10 and the icon at 64, its middle lies at
    // 10 + 64 + 29 = 103.
    flash.x = this.boxSkill.x + icon.x + middle;
    flash.y = this.boxSkill.y + middle;
    flash.loopCount = 1;
    flash.skin = 'ani.d/shuaxin.json';
    flash.once(NodeEvent.COMPLETE, this, () => {
      // Taken off the view before it goes back to the pool, where another user may pick it up.
      flash.removeSelf();
      ObjectPool.put(flash);
    });
    this.addChild(flash).play();
  }

  onMartialChanged(changes: pb.SkillItem | readonly pb.SkillItem[]): void {
    // Accepts one item or a list: wrapping and flattening makes a list of either.
    for (const { skillId, lv } of [changes].flat() as pb.SkillItem[]) {
      const slot = this.slots.get(skillId);
      // Icons are only ever revealed here; a level of 0 does not hide one again.
      if (slot && lv > 0) slot.icon.visible = true;
    }
    this.refresh();
  }
}
