import type { BattleActor } from '../../battle/actor/BattleActor';
import type { RobotRoleActor } from '../../battle/actor/role/RobotRoleActor';
import { gameGlobal } from '../../shell/gameGlobal';
import { type BattleKind, battleClasses } from './battleClasses';

/** Whoever a push names; only roles have the last ones. */
export type PushedActor = BattleActor &
  Partial<Pick<RobotRoleActor, 'isControl' | 'setPkValue' | 'updateGuildName'>>;
export type BattleOf<Kind extends BattleKind> = InstanceType<NonNullable<(typeof battleClasses)[Kind]>>;

/** The current battle when it is of one of the kinds. */
export function battleOfKind<Kind extends BattleKind>(...kinds: Kind[]): BattleOf<Kind> | null {
  const battle = gameGlobal.curBattle;
  const isOfKind = (kind: BattleKind): boolean => {
    const scene = battleClasses[kind];
    return !!scene && battle instanceof scene;
  };
  return kinds.some(isOfKind) ? (battle as BattleOf<Kind>) : null;
}
