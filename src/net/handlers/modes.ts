/*
 * Handles pushes of game modes that matter outside their own battle scenes: escort, city war,
 * bosses, guild merge fights, the castle and the tortoise race. Most go straight to the mode's
 * manager. The castle change does the most: it updates the managers, the player, the labels in the
 * current battle and a notice, in that order.
 */
import type { pb } from '#pb';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import type { Handlers } from './Handlers';

export const modeHandlers: Handlers = {
  onEscortEventNtf({ events }) {
    gameGlobal.manager.escort.updateEscortEvent(events);
  },

  onMineFightStatusNtf(message) {
    gameGlobal.manager.cityWar.onMineFightStartNtf(message);
  },

  onMineSettlementNtf(message) {
    gameGlobal.manager.cityWar.onMineSettlementNtf(message);
  },

  onMultiplayerBossStateNtf({ bossInfo }) {
    // A push without bossInfo leaves the known state as it was.
    if (bossInfo) gameGlobal.manager.multiBoss.onDataChanged(bossInfo);
  },

  onGuildMergeFightStartNtf({ guilds, remainTime }) {
    gameGlobal.manager.guildBattle.setGuildAbsorbInfo(guilds, remainTime);
    const { guildId } = gameGlobal.manager.player.me;
    // Everyone stores the guilds and the time, but the notice opens only for a member of one of
    // the guilds listed.
    if (guilds.some((guild) => guild.guildId === guildId)) {
      gameGlobal.manager.show.showGuildAbsorbNoticeView();
    }
  },

  onTopKnifeJoinAwardNtf({ goodsChanges }) {
    queueMessage('获得全服霸主奖励');
    gameGlobal.manager.player.me.updateData(goodsChanges);
  },

  onCorvaskChangeInfoNtf(message) {
    const player = gameGlobal.manager.player.me;
    const fight = gameGlobal.manager.fight;
    // The labels below read them.
    fight.corvaskGuildId = message.corvaskGuildId;
    fight.corvaskChairmanId = message.corvaskChairmanId;
    player.updateCorvaskInfo(message, castleState(message), message.corvaskExpireTime);
    // Not every actor has updateGuildName, and there may be no battle at all; both cases are
    // skipped.
    gameGlobal.curBattle?.actorTeam.enumRolePlayer((role) => role.updateGuildName?.());
    const notice = findView('CorvaskResultNoticeDlg');
    const params = [message.corvaskWinGuildName, message.corvaskChairmanNickname];
    // When the view is not found only the notice is left out; the data above is already updated.
    if (notice) ui.popup(notice, { params });
  },

  onTortoiseFightInfoNtf(message) {
    gameGlobal.manager.tortoiseRace.onTortoiseFightTimeInfo(message);
  },

  onTortoiseBetGetAck(message) {
    gameGlobal.manager.tortoiseRace.onTortoiseBetGetAck(message);
  },

  onTortoiseRankAck(message) {
    gameGlobal.manager.tortoiseRace.onTortoiseRankAck(message);
  },

  onTortoiseAllSpeedNtf(message) {
    gameGlobal.manager.tortoiseRace.onTortoiseAllSpeedNtf(message);
  },

  onTortoiseMyChangeNtf(message) {
    gameGlobal.manager.tortoiseRace.onTortoiseMyChangeNtf(message);
  },

  onTortoiseUserGroupInfoNtf(message) {
    gameGlobal.manager.tortoiseRace.onTortoiseUserGroupInfoNtf(message);
  },

  onTortoisePrepareAck() {
    gameGlobal.manager.tortoiseRace.onTortoisePrePareNtf();
  },

  onTortoiseLastAck(message) {
    gameGlobal.manager.tortoiseRace.onTortoiseLastNtf(message);
  },
};

/** The chairman's own user id for the chairman, 1 for the guild that holds the castle, 0 for others. */
function castleState({ corvaskChairmanId, corvaskGuildId }: pb.CorvaskChangeInfoNtf): number {
  // The chairman is checked first because he may also belong to the holding guild: user 7001 as
  // chairman gives 7001, another member of that guild gives 1. The test of guildId itself keeps a
  // player with guild id 0 from matching a castle whose guild id is also 0.
  const { userId, guildId } = gameGlobal.manager.player.me;
  if (userId === corvaskChairmanId) return userId;
  return guildId && guildId === corvaskGuildId ? 1 : 0;
}
