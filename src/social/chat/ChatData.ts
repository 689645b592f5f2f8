/*
 * Holds the player's own side of the chat in memory: texts he has sent, quick phrases and tips.
 * These arrays are changed in place, so whoever holds one sees later entries; `chatRecordList` is
 * replaced as a whole.
 */
import { gameConf } from '#data';
import type { pb } from '#pb';
import type { ChatMessage } from './ChatMessage';

const tipsLimit = 3;
const recordLimit = 10;

/** What the player has said himself, and his quick phrases. */
export class ChatData {
  readonly editNum = 4;
  /** Rich texts, the latest last. */
  readonly chatRecord: string[] = [];
  readonly chatQyuckEdit: string[] = [];
  readonly tipsList: ChatMessage[] = [];
  chatRecordList: readonly pb.ChatMessageNtf[] = [];

  addRecord(text: string): void {
    // A configured 0 falls back to 10 as well.
    if (this.chatRecord.length > (gameConf.chatRecordNum || recordLimit)) this.chatRecord.shift();
    this.chatRecord.push(text);
  }

  setTipsList(line: ChatMessage): void {
    this.tipsList.push(line);
    this.tipsList.sort((one, other) => (one.sender?.vip ?? 0) - (other.sender?.vip ?? 0));
    if (this.tipsList.length >= tipsLimit) this.tipsList.pop();
  }
}
