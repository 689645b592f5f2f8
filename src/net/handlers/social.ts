/*
 * Routes the server's notices about guilds, chat, mail and rankings to their managers or to the
 * event bus. The guild notice alone takes decisions: it tells news of the player himself from news
 * of others.
 */
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { Handlers } from './Handlers';

export const socialHandlers: Handlers = {
  /** Type 1: joined, 2: left, 3: changed, 4: expelled. */
  onGuildNtf({ type, userInfo, guildInfo }) {
    // A notice without a user, or with user id 0, is dropped. A guild id of 0 means no guild.
    const { id: userId = 0, guildId = 0 } = userInfo?.user ?? {};
    if (!userInfo || !userId) return;
    const { me } = gameGlobal.manager.player;
    if (userId === me.userId) gameGlobal.manager.guild.updataPlayerGuildInfo(userInfo, guildInfo, type);
    // Whoever looks at the members of his guild sees them come, go and rise.
    else if (guildId && guildId === me.guildId) eventBus.event(GameEvent.GUILD_INFO_CHANGED);
    // This runs for the player and for others alike, and does nothing without a battle or a role
    // of that user.
    gameGlobal.curBattle?.findRoleByUserId(userId)?.changeGuild(guildInfo, userInfo.position);
  },

  onGuildRefuseJoinNtf() {
    eventBus.event(GameEvent.GUILD_REFUSE);
  },

  onChatMessageNtf(message) {
    gameGlobal.manager.chat.updateChatMessageNtf(message, true, true);
  },

  onChatBanInfoNtf(message) {
    gameGlobal.manager.chat.updateChatBanInfoNtf(message);
  },

  onChatScreenListNtf(message) {
    gameGlobal.manager.chat.upDataChatScreenList(message);
  },

  onMailNtf(message) {
    gameGlobal.manager.mail.updateMailNtf(message);
  },

  onRankLoadByUserNtf(message) {
    gameGlobal.manager.rank.onRankLoadByUserNtf(message);
  },
};
