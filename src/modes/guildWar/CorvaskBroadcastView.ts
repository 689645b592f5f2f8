/*
 * Shows a notice when a guild's statue falls in the siege, holds it for four seconds and fades it
 * out within half a second. The view exists all along and is merely hidden between notices, so
 * each event sets text, opacity and visibility anew.
 */
import { Ease, type Label, Tween } from '#engine';
import type { pb } from '#pb';
import { View } from '../../base/View';
import type { RoleActor } from '../../battle/actor/role/RoleActor';
import type { RoleData } from '../../core/player/RoleData';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';

const shownMs = 4000;
const fadeMs = 500;

/** Tells everybody in the siege whose leader has fallen, and what that was worth. */
export class CorvaskBroadcastView extends View {
  override _modelEvents = [{ dispatcher: battleEvents, events: [BattleEvent.GUILD_FIGHT_STATUE_DIE_BEFORE] }];
  declare lblValue: Label;
  declare lblTips: Label;

  constructor() {
    super();
    this.visible = false;
  }

  onGuildFightStatueDieBefore({ objId, score, killUserName }: pb.GuildFightStatueDieNtf): void {
    // A fade still running from the last notice would otherwise dim this one and hide it at its
    // end.
    Tween.clearAll(this);
    const statue = gameGlobal.curBattle?.getBattleActorById(objId) as RoleActor | null | undefined;
    // When the actor or its data isn't there, the notice appears without a guild name.
    const guildName = (statue?.actorProp as RoleData | null | undefined)?.guildName ?? '';
    this.lblValue.text = `+${score}`;
    this.lblTips.text = `${killUserName}击杀${guildName}行会会长 `;
    this.alpha = 1;
    this.visible = true;
    this.timerOnce(shownMs, this.fade);
  }

  private fade(): void {
    const done = (): void => {
      this.visible = false;
    };
    Tween.to<CorvaskBroadcastView>(this, { alpha: 0 }, fadeMs, { ease: Ease.backOut, complete: done });
  }

  override destroy(destroyChildren = true): void {
    Tween.clearAll(this);
    super.destroy(destroyChildren);
  }
}
