import { named } from '../core/named';
import { ChatManager } from './chat/ChatManager';
import { GuildManager } from './guild/GuildManager';
import { MailManager } from './mail/MailManager';
import { RankManager } from './rank/RankManager';

/** By their properties of the hub. Who has to be created before others stands in "game/managers.ts", too. */
export const managers = {
  chat: named('ChatManager', ChatManager),
  rank: named('RankManager', RankManager),
  guild: named('GuildManager', GuildManager),
  mail: named('MailManager', MailManager),
};
