import { gameGlobal } from '../../shell/gameGlobal';

const privilege = 21;

/** Whether the player may have the revival where he fell paid by itself. */
export const hasAutoRevive = (): boolean => gameGlobal.manager.vip.getMyPrivilege(privilege) > 0;
