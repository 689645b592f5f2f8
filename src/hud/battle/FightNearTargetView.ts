/*
 * Asks the current battle once a second for targets and puts the answer into a list, whose box is
 * hidden while that list is empty. A click on a cell goes back to the battle as a click on that
 * actor. The arrow slides the box out and in without touching the polling.
 */
import { type Box, type ImageBase, type Label, Tween } from '#engine';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import type { RoleActor } from '../../battle/actor/role/RoleActor';
import type { RoleData } from '../../core/player/RoleData';
import { gameGlobal } from '../../shell/gameGlobal';
import { stripServerPrefix } from '../../shell/text/names';

interface Cell {
  imgIcon: ImageBase;
  lblName: Label;
  lblLabel: Label;
}

const refreshMs = 1000;
const slideMs = 200;
const places = { shown: 34, hidden: -124 } as const;

/** Players nearby whom one can attack; it slides out at the left edge. */
export class FightNearTargetView extends View {
  declare boxTarget: Box;
  declare lstFightTarget: List;
  declare imgTargetArrow: ImageBase;

  private isShown = true;

  /** It looks around only while the player sees it. */
  protected override displayChanged(): void {
    super.displayChanged();
    this.clearTimer(this.refresh);
    if (this.displayed) this.timerLoop(refreshMs, this.refresh);
  }

  private refresh(): void {
    const near = gameGlobal.curBattle?.getNearCanAttackTargetList();
    // Without a battle the old rows stay. An empty answer is passed on only while rows remain, so
    // the last ones go, but an empty list is not set again every second.
    if (near && (near.length || this.lstFightTarget.length)) this.lstFightTarget.data = near;
    this.boxTarget.visible = this.lstFightTarget.length > 0;
  }

  protected onLstFightTargetRender({ imgIcon, lblName, lblLabel }: Cell, index: number): void {
    const role = this.lstFightTarget.getItem(index) as RoleActor;
    const level = (role.actorProp as RoleData | null)?.owner.lvl;
    lblName.text = stripServerPrefix(role.userName);
    lblLabel.text = level ? `Lv. ${level}` : '';
    imgIcon.skin = role.icon;
  }

  protected onLstFightTargetCellClick(_event: unknown, index: number): void {
    const role = this.lstFightTarget.getItem(index) as RoleActor | undefined;
    // The rows can be a second old, so the actor may have become invalid since. The player's own
    // role is passed over too.
    if (role?.isValid() && role.userId !== gameGlobal.manager.player.me.userId)
      gameGlobal.curBattle?.mapActorClick(role);
  }

  protected onImgTargetArrowClick(): void {
    this.isShown = !this.isShown;
    const { isShown, imgTargetArrow } = this;
    // The arrow changes when the slide has ended, not at the click.
    const turn = (): void => {
      imgTargetArrow.skin = isShown ? 'fight/btn_you.png' : 'fight/btn_left.png';
    };
    const x = isShown ? places.shown : places.hidden;
    Tween.to(this.boxTarget, { x }, slideMs, { replace: true, complete: turn });
  }
}
