import { gameGlobal } from '../../shell/gameGlobal';

/** Fights with a scene of their own must not be covered by what comes by itself. */
export function isInCopy(): boolean {
  const { curBattle, exceptscene } = gameGlobal.manager.fight;
  const type = curBattle?.sceneCfg?.type;
  return type !== undefined && !exceptscene.includes(type);
}
