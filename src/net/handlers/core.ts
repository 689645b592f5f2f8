/*
 * Handles pushes about the session and the player's account: error texts, being kicked, and small
 * updates of stored state. Most write straight into a manager or the player's data, and some then
 * fire an event for listeners. Being kicked is the one case that waits for the user before it goes
 * on.
 */
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { platformSdk } from '../../shell/platform/platformSdk';
import { ui } from '../../shell/ui';
import { netService } from '../netService';
import type { Handlers } from './Handlers';

export const coreHandlers: Handlers = {
  onErrorMsgNtf({ message }) {
    if (message) queueMessage(message);
  },

  onKickUserNtf({ reason }) {
    // Before the box opens: the closing socket must not start a reconnection of its own.
    netService.ws.disconnect(false);
    ui.msgBox(reason || '您已离线，请重新登录').then(() => {
      // Only an explicit false leads to a reconnection. Without a debug object the value is
      // undefined, which counts as a logout.
      if (gameGlobal.debug?.isLogout !== false) platformSdk.logout();
      else eventBus.event(GameEvent.START_RECONNECT);
    });
  },

  onConditionNtf(message) {
    gameGlobal.manager.condition.updateConditionByServer(message);
  },

  onHeroChangeNtf({ heroes }) {
    gameGlobal.manager.player.me.updateHeros(heroes);
    eventBus.event(GameEvent.HERO_CHANGED);
  },

  onSyncCreateTimeNtf({ createTime }) {
    gameGlobal.manager.player.me.createTime = createTime;
  },

  onUserDailyNtf({ loginDays }) {
    gameGlobal.manager.player.me.loginDays = loginDays;
  },

  onMergeOpenNtf({ openInfo }) {
    const player = gameGlobal.manager.player.me;
    // Builds a new object in which flags absent from the push keep their values and repeated keys
    // take the new one: {a: 1, b: 1} with the pair [b, 2] becomes {a: 1, b: 2}.
    player.mergeOpenFlag = { ...player.mergeOpenFlag, ...Object.fromEntries(openInfo) };
  },

  onNotifyDayGiftRefreshNtf() {
    gameGlobal.manager.player.me.giftOpenTypes = [];
  },

  onOpenForecastNtf() {
    eventBus.event(GameEvent.BADGE_UPDATE, [157, 158]);
  },

  onRefreshBossPushNtf({ refreshId }) {
    if (refreshId) gameGlobal.manager.show.showFunctionAlertView(refreshId);
  },
};
