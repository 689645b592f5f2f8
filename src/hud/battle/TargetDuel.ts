import type { Box, Label } from '#engine';
import type { BattleActor } from '../../battle/actor/BattleActor';
import type { RoleActor } from '../../battle/actor/role/RoleActor';
import { ActorType } from '../../battle/codes';
import { gameGlobal } from '../../shell/gameGlobal';
import { showDuellist, showHealth } from './duel';

type Lines = Record<string, string>;

interface Sides {
  boxMyself: Box;
  boxEnemy: Box;
  /** Only where the layout has it. */
  imgVs?: Label;
}

/** The player against the role that he has locked; without one his own side stands alone. */
export class TargetDuel {
  private target: BattleActor | null = null;

  /** `ownLines` and `linesOf` are what stands below the names. */
  constructor(
    private readonly sides: Sides,
    ownLines: Lines,
    private readonly linesOf: (role: RoleActor) => Lines,
  ) {
    const { nickName, avatarUrl, major } = gameGlobal.manager.player.me;
    showDuellist(sides.boxMyself, avatarUrl, major.nickName || nickName, ownLines);
    showHealth(sides.boxMyself, 1, 1);
    showHealth(sides.boxEnemy, 1, -1);
    this.showEnemy();
    this.changeTarget();
  }

  changeTarget(): void {
    const target = gameGlobal.curBattle?.actorTeam.mainActor?.lockedTarget ?? null;
    if (target === this.target) return;
    this.target = target;
    this.showEnemy();
  }

  updateHealth(actor: BattleActor): void {
    if (actor.maxHp <= 0) return;
    const share = actor.hp / actor.maxHp;
    if (actor === gameGlobal.curBattle?.actorTeam.mainActor) showHealth(this.sides.boxMyself, share, 1);
    else if (actor === this.target && isFoe(actor)) showHealth(this.sides.boxEnemy, share, -1);
  }

  /** Not every kind of fight announces the wounds of roles. */
  followHealth(): void {
    const { mainActor } = gameGlobal.curBattle?.actorTeam ?? {};
    for (const actor of [mainActor, this.target]) if (actor) this.updateHealth(actor);
  }

  private showEnemy(): void {
    const { boxEnemy, imgVs } = this.sides;
    const { target } = this;
    const role = target && isFoe(target) ? (target as RoleActor) : null;
    boxEnemy.visible = role !== null;
    if (imgVs) imgVs.visible = role !== null;
    if (!role) return;
    // His health is told with his next wound.
    showDuellist(boxEnemy, role.icon, role.userName, this.linesOf(role));
  }
}

const isFoe = ({ actorType, isStatue }: BattleActor): boolean => actorType === ActorType.ROLE && !isStatue;
