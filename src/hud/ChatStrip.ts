/*
 * Keeps a strip of recent world messages in a list that it is given. It starts with the last three
 * of the channel, then follows events that add a message or drop blocked ones. The owner has to
 * call `expire` repeatedly for system messages to leave, and `destroy` at the end, since the
 * subscriptions last until then.
 */
import { now } from '#engine';
import type { RichList } from '../base/component/richList/RichList';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';

type ChatMessage = { isSystem: boolean; isBlocked: boolean; recvTime: number };

const worldChannel = 0;
const firstLines = 3;
const mostLines = 10;
const systemMessageMs = 30_000;
const glideMs = 100;

/** The latest messages of the world, above the menu. */
export class ChatStrip {
  constructor(private readonly list: RichList) {
    list.array = [];
    eventBus.on(GameEvent.CHAT_MESSAGE_CHANGED, this, this.add);
    eventBus.on(GameEvent.CHAT_SCREEN_SUCCESS, this, this.dropBlocked);
    void this.fill();
  }

  /** One system message a time leaves when the player has had time to read it. */
  expire(): void {
    const lines = this.list.array as ChatMessage[];
    const old = lines.findIndex(({ isSystem, recvTime }) => isSystem && now() - recvTime > systemMessageMs);
    if (old >= 0) this.list.deleteItem(old);
  }

  destroy(): void {
    eventBus.offOwner(this);
  }

  private async fill(): Promise<void> {
    const { chat } = gameGlobal.manager;
    await chat.reqChatMessageList().catch(() => {}); // what comes later is shown all the same
    const { list } = this;
    // The list may have been destroyed while the request ran.
    if (list.destroyed) return;
    list.array = (chat.getChannelByType(worldChannel)?.getChatMsgList() ?? []).slice(-firstLines);
    list.scrollToEnd();
    list.visible = true;
  }

  private dropBlocked(): void {
    const { list } = this;
    list.array = (list.array as ChatMessage[]).filter(({ isBlocked }) => !isBlocked);
    list.scrollToEnd();
  }

  private add(channel: number, message: ChatMessage): void {
    if (channel !== worldChannel) return;
    const { list } = this;
    // Read before the list changes. A player who has scrolled back to read is not pulled down to
    // the new line.
    const wasAtEnd = list.isScrollEnd;
    if (list.datalength > mostLines) list.deleteItem(0);
    list.addItem(message);
    if (wasAtEnd) list.tweenToEnd(glideMs);
  }
}
