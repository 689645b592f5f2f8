import { type Label, now } from '#engine';
import type { pb } from '#pb';
import type { List } from '../base/component/List';
import { isUnbuilt } from '../core/unbuiltManager';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';

type ChatMessage = pb.ChatMessageNtf & { recvTime: number; isSystem?: boolean };

const worldChannel = 0;
const playerMessage = 0;
const firstLines = 3;
const mostLines = 10;
const systemMessageMs = 30_000;
const glideMs = 100;

/** The latest messages of the world, above the menu. */
export class ChatStrip {
  constructor(private readonly list: List) {
    list.renderHandler = ({ lblLine }: { lblLine: Label }, index: number) => {
      const { sender, msg } = list.getItem(index) as ChatMessage;
      lblLine.text = sender ? `${sender.name}：${msg}` : msg;
    };
    list.array = [];
    eventBus.on(GameEvent.CHAT_MESSAGE_CHANGED, this, this.add);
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
    if (isUnbuilt(chat)) return;
    await chat.reqChatMessageList().catch(() => {}); // what comes later is shown all the same
    const { list } = this;
    if (list.destroyed) return;
    const messages: ChatMessage[] = chat.getChannelByType(worldChannel)?.getChatMsgList() ?? [];
    list.array = messages
      .filter(({ sender, msgType }) => sender && msgType === playerMessage)
      .sort((one, other) => one.ts - other.ts)
      .slice(-firstLines);
    list.scrollTo(list.length - 1);
    list.visible = true;
  }

  private add(channel: number, message: ChatMessage): void {
    if (channel !== worldChannel) return;
    const { list } = this;
    const { scrollBar } = list;
    const wasAtEnd = !scrollBar || scrollBar.value >= scrollBar.max;
    if (list.length > mostLines) list.deleteItem(0);
    list.addItem(message);
    if (wasAtEnd) list.tweenTo(list.length - 1, glideMs);
  }
}
