import { named } from '../core/named';
import { unbuiltManager } from '../core/unbuiltManager';
import { ChatManager } from './chat/ChatManager';
import { MailManager } from './mail/MailManager';
import { RankManager } from './rank/RankManager';

/** By their properties of the hub; "game/managers.ts" has the order in which they are created. */
export const managers = {
  chat: named('ChatManager', ChatManager),
  rank: named('RankManager', RankManager),
  guild: named('GuildManager', unbuiltManager()),
  mail: named('MailManager', MailManager),
};
