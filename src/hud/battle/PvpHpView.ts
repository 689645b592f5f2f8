import type { Box, ImageBase, Label } from '#engine';
import { View } from '../../base/View';
import { ActorType } from '../../battle/codes';
import { currentBattle } from '../../battle/currentBattle';
import type { Actor, RoleActor } from '../../battle/types';
import type { RoleData } from '../../core/player/RoleData';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import { stripServerPrefix } from '../../shell/text/names';

interface Side {
  icon: string;
  name: string;
  guildName: string;
}

/** The player against the role that he has locked. */
export class PvpHpView extends View {
  declare boxMyself: Box;
  declare boxEnemy: Box;
  /** Only where the layout has it. */
  declare imgVs?: ImageBase;

  private shownTarget: Actor | null = null;

  constructor() {
    super();
    this._modelEvents = [
      { dispatcher: battleEvents, events: [BattleEvent.CHANGE_TARGET, BattleEvent.UPDATE_ACTOR_HP] },
    ];
  }

  protected override onCreate(): void {
    const { me } = gameGlobal.manager.player;
    const { nickName, guildName } = me.major;
    fillSide(this.boxMyself, { icon: me.avatarUrl, name: nickName, guildName });
    showHealth(this.boxMyself, 1, 1);
    showHealth(this.boxEnemy, 1, -1);
    this.showEnemy();
  }

  onChangeTarget(): void {
    const target = currentBattle()?.actorTeam.mainActor?.lockedTarget ?? null;
    if (target === this.shownTarget) return;
    this.shownTarget = target;
    this.showEnemy();
  }

  private showEnemy(): void {
    const { shownTarget, boxEnemy, imgVs } = this;
    const role = shownTarget?.actorType === ActorType.ROLE && !shownTarget.isStatue ? shownTarget : null;
    boxEnemy.visible = role !== null;
    if (imgVs) imgVs.visible = role !== null;
    if (!role) return;
    const { icon, userName, actorProp } = role as RoleActor;
    fillSide(boxEnemy, { icon, name: userName, guildName: (actorProp as RoleData | null)?.guildName ?? '' });
  }

  onUpdateActorHp(actor: Actor): void {
    const mainActor = currentBattle()?.actorTeam.mainActor;
    if (actor.maxHp <= 0 || !mainActor) return;
    const share = actor.hp / actor.maxHp;
    const { lockedTarget } = mainActor;
    if (actor === mainActor) showHealth(this.boxMyself, share, 1);
    else if (actor === lockedTarget && actor.actorType === ActorType.ROLE)
      showHealth(this.boxEnemy, share, -1);
  }
}

/** The same with the guilds. */
export class GuildHpView extends PvpHpView {}

function showHealth(side: Box, share: number, direction: 1 | -1): void {
  (side.getChildByName('imgHp') as ImageBase).scaleX = share * direction;
  (side.getChildByName('labHp') as Label).text = `${(share * 100).toFixed(0)}%`;
}

function fillSide(side: Box, { icon, name, guildName }: Side): void {
  (side.getChildByName('imgHead') as ImageBase).skin = icon;
  (side.getChildByName('labName') as Label).text = stripServerPrefix(name);
  const guild = side.getChildByName('labGuildName') as Label | null;
  if (guild) guild.text = guildName;
}
