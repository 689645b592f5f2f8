/*
 * Keeps the lines of one chat channel in order of time and sends the player's own into it. Lines
 * enter through `updateData`, which drops repeats and tells listeners what was kept; the getters
 * return new arrays, but the lines in them are shared. `sendData` checks the text and nothing
 * else, so callers ask for cooldown and items beforehand.
 */
import type { Data } from '#data';
import { isTextAllowed } from '../../core/login/isTextAllowed';
import { checkCostsEnough } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { TEXT_CHAT_TOO_FAST } from '../../shell/messages/commonTexts';
import { serverTime } from '../../shell/time/serverTime';
import type { ChatMessage } from './ChatMessage';

const text = 0;

/** The latest lines of a channel, and the way of the player's own into it. */
export class ChatChannel {
  readonly maxLen = 30;
  private msgArr: ChatMessage[] = [];
  /**
   * Starting at 0 leaves the first message free of the cooldown.
   */
  private sentAtMs = 0;

  constructor(readonly channelData: Data.Channel) {}

  get channelType(): number {
    return this.channelData.id;
  }
  get channelName(): string {
    return this.channelData.name;
  }

  /** Histories and pushes may bring a line twice, and older ones after newer ones. */
  updateData(line: ChatMessage, notify = true): void {
    if (this.msgArr.some((known) => isSame(known, line))) return;
    // Lines of equal time stay in order of arrival: with times 1, 3, 3, 5 a new 3 goes to index 3.
    // When none is as old, -1 + 1 puts the line in front.
    const after = this.msgArr.findLastIndex(({ ts }) => ts <= line.ts) + 1;
    this.msgArr.splice(after, 0, line);
    if (this.msgArr.length > this.maxLen) this.msgArr.shift();
    // A line older than 30 others was put in front and has just been shifted out again, so there
    // is nothing to tell.
    if (notify && this.msgArr.includes(line))
      eventBus.event(GameEvent.CHAT_MESSAGE_CHANGED, [this.channelType, line]);
  }

  getMsgList(): ChatMessage[] {
    return [...this.msgArr];
  }
  getChatMsgList(excluded: readonly number[] = []): ChatMessage[] {
    // `channelType` is where a line came from, which can differ from this channel when it gathers
    // the lines of others.
    return this.msgArr.filter(
      ({ sender, msgType, channelType }) => sender && msgType === text && !excluded.includes(channelType),
    );
  }
  getMainShowChatTipMsgList(): ChatMessage[] {
    return this.msgArr.filter(({ showMain, modelId }) => showMain === 1 && modelId !== 0);
  }
  getChatTipMsgList(): ChatMessage[] {
    return this.msgArr.filter(({ msgType, modelId }) => msgType === text && modelId === 0);
  }

  get newMsgCount(): number {
    return this.msgArr.filter(({ isNew }) => isNew).length;
  }
  readAll(): void {
    // The flag sits on the line itself, so one held by two channels counts as read in both.
    for (const line of this.msgArr) line.isNew = false;
  }

  /** Lines that came through that channel. */
  forget(channelType: number): void {
    this.msgArr = this.msgArr.filter((line) => line.channelType !== channelType);
  }

  forgetBlocked(): void {
    this.msgArr = this.msgArr.filter(({ isBlocked }) => !isBlocked);
  }

  /** What somebody has said last goes; what others have said after it protects the rest. */
  reMoveChatItem(userId: number): void {
    if (userId === gameGlobal.manager.player.me.userId) return;
    // An empty list gives undefined here, which ends the loop as well.
    while (this.msgArr.at(-1)?.sender?.id === userId) this.msgArr.pop();
  }

  isFast(): boolean {
    // With a `talkCd` of 5000, a message sent at 10,000 holds back others until 15,000, when the
    // next may go.
    return this.sentAtMs + this.channelData.talkCd > serverTime();
  }
  isNeedItem(): boolean {
    return this.channelData.talkItem.length > 0;
  }
  isItemEnough(showTip = true): boolean {
    return !this.isNeedItem() || checkCostsEnough(this.channelData.talkItem, { tip: showTip });
  }
  isMoneyEnough(): boolean {
    return false;
  }
  checkSendLimit(): boolean {
    if (this.isFast()) queueMessage(TEXT_CHAT_TOO_FAST);
    else if (this.isItemEnough()) return true;
    else queueMessage('您的道具不足,无法发送消息');
    return false;
  }

  /** False when nothing was sent. */
  async sendData(content: string, _second?: unknown, toId = 0): Promise<boolean> {
    const isClean = await isTextAllowed(content, 'chat', this.channelName);
    if (!isClean) queueMessage('您输入的文字中含有非法字符,请重新输入');
    if (!isClean || !content) return false;
    // Noted before the request, so the cooldown already runs while it is under way, and also if it
    // fails.
    this.sentAtMs = serverTime();
    await gameGlobal.manager.chat.reqChatSend(this.channelType, content, text, toId);
    return true;
  }
}

/**
 * Two lines without a sender compare as undefined on both sides and can be the same, too.
 */
const isSame = (one: ChatMessage, other: ChatMessage): boolean =>
  one === other ||
  (one.ts === other.ts &&
    one.msg === other.msg &&
    one.sender?.id === other.sender?.id &&
    one.channelType === other.channelType);
