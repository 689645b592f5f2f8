import { gameGlobal } from '../../shell/gameGlobal';

/** Layer, level of the layer, and steps done in the level. */
export interface RealmPlace {
  curLayer: number;
  curLv: number;
  curPos: number;
}

export const ownPlace = (): RealmPlace => {
  const { hierarchy, player } = gameGlobal.manager;
  const { hierarchyLayer, hierarchyLevel } = player.me;
  return { curLayer: hierarchyLayer, curLv: hierarchyLevel, curPos: hierarchy.curPos };
};
