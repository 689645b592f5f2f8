/*
 * Shows the chat channels as tabs over a list of lines, with an input, a panel of expressions and
 * a menu for the line clicked. Opening picks the channels the player may see, and a change of tab
 * loads the list anew from the channel. A new line is appended if it is the latest, otherwise the
 * list is reloaded. Sending goes through the channel, and `isSending` holds back a second message
 * while the first is under way.
 */
import { type Label, NodeEvent, type PointerInput, type TextInput } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { RichList } from '../../base/component/richList/RichList';
import { type MenuButton, PopupMenuView } from '../../base/PopupMenuView';
import type { TabListView } from '../../base/tabs/TabListView';
import { openScreen } from '../../core/link/openScreen';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, playerConfirms, queueMessage } from '../../shell/messages';
import { TEXT_CHAT_TOO_FAST } from '../../shell/messages/commonTexts';
import type { ChatChannel } from './ChatChannel';
import type { ChatExpressionView } from './ChatExpressionView';
import type { ChatMessage } from './ChatMessage';
import { ChatType } from './ChatType';
import { expressionToken } from './expressions';

const tabs = [ChatType.ALL, ChatType.GUILD, ChatType.CROSS];
/** Where the list ends, above the input or above the expressions. */
const listBottom = { whole: 246, beside: 466 } as const;
const glideMs = 100;

export class ChatDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.CHAT_EXPRESSION_SELECT,
    GameEvent.CHAT_MESSAGE_CHANGED,
    GameEvent.CHAT_BAN_LOADED,
    GameEvent.CHAT_SCREEN_SUCCESS,
    GameEvent.NET_DISCONNECTED,
  ];
  declare tbrChannel: TabListView;
  declare lstChat: RichList;
  declare lblEmpty: Label;
  declare viewExpression: ChatExpressionView;
  declare inputSend: TextInput;

  /**
   * In the order of the tabs, since `channel` looks one up by the index of the selected tab; both
   * have to be built from the same list.
   */
  private channels: ChatChannel[] = [];
  private menu: PopupMenuView | null = null;
  private isSending = false;

  protected override onCreate(): void {
    const { chat, condition } = gameGlobal.manager;
    // Channels that do not exist or whose condition is not met leave no gap, as flatMap drops the
    // empty arrays.
    this.channels = tabs.flatMap((id) => {
      const channel = chat.getChannelByType(id);
      return channel && condition.checkIsEnough(channel.channelData.openCondition) ? [channel] : [];
    });
    this.tbrChannel.reset(
      this.channels.map(({ channelType: type, channelName: label }) => ({
        type,
        label,
        skin: 'wgt/btn_gongnengyeqian.png',
      })),
      0,
    );
    this.lstChat.mouseHandler = (event: PointerInput, index: number) => {
      if (event.type === NodeEvent.CLICK) this.showMenu(this.lstChat.getItemAt(index) as ChatMessage, event);
    };
    // Sets the lower edge of the list before the lines are put in and scrolled to the end.
    this.showExpressions(false);
    this.onTbrChannelChange();
  }

  /**
   * Undefined when no channel is open to the player, which the callers have to allow for.
   */
  private get channel(): ChatChannel | undefined {
    return this.channels[this.tbrChannel.selectedIndex];
  }

  protected onTbrChannelChange(): void {
    // This array is a copy, so adding and deleting items in the list leaves the channel's own
    // lines alone.
    const lines = this.channel?.getMsgList() ?? [];
    this.lstChat.data = lines;
    this.lblEmpty.visible = lines.length === 0;
    this.lstChat.scrollToEnd();
  }
  onChatBanLoaded(): void {
    this.onTbrChannelChange();
  }
  onChatScreenSuccess(): void {
    this.onTbrChannelChange();
  }

  // ---------------------------------------------------------------- lines that come

  onChatMessageChanged(channel: number, line: ChatMessage): void {
    const { lstChat } = this;
    // A line can be announced twice, for its own channel and for the one that gathers them; the
    // one on show is taken, the other ignored.
    if (channel !== this.channel?.channelType) return;
    // The event brings the very object the channel holds, so comparing by identity tells whether
    // it went to the end. Unlike appending, the reload also scrolls down.
    if (this.channel.getMsgList().at(-1) !== line) {
      this.callLater(this.onTbrChannelChange); // after an outage lines come late, and belong between others
      return;
    }
    // Has to be read before the line is added, which moves the end away.
    const wasAtEnd = lstChat.isScrollEnd;
    lstChat.addItem(line);
    this.lblEmpty.visible = false;
    // The list may grow past 30 meanwhile. With 34 lines in it, the next one that comes while the
    // end is in view makes 35, and the loop takes off five.
    if (!wasAtEnd) return;
    // Who reads further up keeps his lines.
    while (lstChat.datalength > this.channel.maxLen) lstChat.deleteItem(0);
    lstChat.tweenToEnd(glideMs);
  }

  // ---------------------------------------------------------------- expressions

  protected onBtnExpressionClick(): void {
    this.showExpressions(!this.viewExpression.visible);
  }
  onExpressionSelected(index: number): void {
    const { inputSend } = this;
    // A token goes in whole or not at all, so none is cut off at the limit of the input.
    const text = inputSend.text + expressionToken(index);
    if (inputSend.editable && text.length <= inputSend.maxChars) inputSend.text = text;
  }
  private showExpressions(visible: boolean): void {
    this.viewExpression.visible = visible;
    // The list gives way to the panel, and then glides to its end again because its height has
    // changed.
    this.lstChat.bottom = visible ? listBottom.beside : listBottom.whole;
    this.lstChat.tweenToEnd(glideMs);
  }

  // ---------------------------------------------------------------- sending

  protected async onBtnSendClick(): Promise<void> {
    const { channel } = this;
    if (!channel || this.isSending) return;
    const isAll = channel.channelType === ChatType.ALL;
    // The tab for all channels has no sending of its own: its text goes out through the common
    // channel, whose cooldown then counts.
    const target = isAll ? gameGlobal.manager.chat.getChannelByType(ChatType.COMMON)! : channel;
    const { text } = this.inputSend;
    if (!gameGlobal.manager.condition.checkIsEnough(channel.channelData.talkCondition, true)) return;
    // An empty text gets its own message even during the cooldown.
    if (target.isFast() || !text) {
      queueMessage(text ? TEXT_CHAT_TOO_FAST : '发送消息不能为空');
      return;
    }
    this.isSending = true;
    try {
      // The dialog may have been closed while the answer was awaited, and its input must not be
      // touched then. A text that was refused stays for the player to change.
      if ((await target.sendData(text)) && !this.destroyed) this.inputSend.text = '';
    } catch {
      // The player has read why, and his text is still there.
    } finally {
      this.isSending = false;
    }
  }
  /** No answer comes any more; the request would wait for it until its time is up. */
  onNetDisconnected(): void {
    this.isSending = false;
  }

  // ---------------------------------------------------------------- the menu of a line

  private showMenu(line: ChatMessage, { stageX, stageY }: PointerInput): void {
    const buttons = this.buttonsFor(line);
    if (!buttons.length) return;
    // One menu serves all lines of the dialog and outlives being closed, so `destroy` has to
    // release it.
    this.menu ??= new PopupMenuView({ skin: 'ChatMenu', buttons, autoDestory: false });
    // The buttons carry the id of the sender in their handlers, so a reused menu needs new ones
    // for the line clicked.
    this.menu.changeButtons(buttons);
    void this.menu.show(stageX, stageY);
  }

  private buttonsFor({ isSystem, sender, isBeScreen }: ChatMessage): MenuButton[] {
    // System lines, lines without a sender and the player's own have no menu.
    if (isSystem || !sender || sender.id === gameGlobal.manager.player.me.userId) return [];
    const { id, serverId } = sender;
    const showDetails = (): void => {
      openScreen('ShowPlayerDetailsDlg', 'popup', { params: [serverId, id] });
    };
    const details = { label: '查看资料', click: showDetails };
    // Blocking is not offered for a line that is already marked as screened.
    return isBeScreen ? [details] : [details, { label: '屏蔽发言', click: () => void this.block(id) }];
  }

  private async block(userId: number): Promise<void> {
    const buttonSkins = [{ label: '屏蔽' }, { label: '取消' }];
    const question = '本次登录将不会看到该玩家的聊天信息';
    const isSure = await playerConfirms(question, { ...MsgStyle.confirm, buttonSkins });
    // The list is not touched here: the manager removes the lines and announces it.
    if (isSure) gameGlobal.manager.chat.block(userId);
  }

  override destroy(destroyChildren?: boolean): void {
    this.menu?.destroy();
    this.menu = null;
    super.destroy(destroyChildren);
  }
}
