import { Privilege } from '../../shell/constants/Privilege';
import { gameGlobal } from '../../shell/gameGlobal';

/** Whether the player may have the revival where he fell paid by itself. */
export const hasAutoRevive = (): boolean => gameGlobal.manager.vip.getMyPrivilege(Privilege.revival) > 0;
