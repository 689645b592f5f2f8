/*
 * Joins the chat to the server and to the rest of the game. Records that come in turn into
 * `ChatMessage` objects, pass the check for blocked senders and go to their channel, and most
 * kinds also to the one that gathers them; screens hear of it by events. What the player says is
 * escaped, recorded and sent by `reqChatSend`. `init` has to run once the tables are loaded,
 * because lines that come before it are dropped. Muting, quick phrases, voice and the texts of
 * links are handled here as well.
 */
import { config } from '#app';
import { Data, gameConf } from '#data';
import { formatText, now } from '#engine';
import { pb } from '#pb';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { NativeBridge } from '../../shell/platform/NativeBridge';
import { platformSdk } from '../../shell/platform/platformSdk';
import { colorSpan, escapeBareSigns, escapeHtml } from '../../shell/text/html';
import { serverSeconds } from '../../shell/time/serverTime';
import { ChatChannel } from './ChatChannel';
import { ChatData } from './ChatData';
import { ChatMessage } from './ChatMessage';
import { ChatType } from './ChatType';
import { expressionToken, withExpressions, withoutExpressions } from './expressions';

const recordSize = 40;
const robotId = -1;
const usualVoice = 1;
const quietSounds = 0.2;
const linkKind = { join: 1, recruit: 2 } as const;
const link = { name: '#00cc66', click: '#ff0000' } as const;

/** The channels of the chat: what comes in, and what the player says. */
export class ChatManager {
  /**
   * Left out of `getChannelList`, but still found by `getChannelByType` and filled like the
   * others.
   */
  readonly hideChannelList: readonly number[] = [14, 15, 13];
  /** Whose lines the server says to drop. */
  chatScreenList: readonly number[] = [];
  chatData = new ChatData();
  isBeBan = false;
  /** Whom the player has blocked himself, for this login. */
  private readonly ownBlocks = new Set<number>();
  private readonly channels = new Map<number, ChatChannel>();
  /**
   * Voice types whose microphone is on; the device stays open as long as one is left.
   */
  private readonly openVoices = new Set<number>();
  private readonly conveneTimes = new Map<number, number>();
  private voice = usualVoice;

  /**
   * A load that fails is ignored, as nobody waits for this promise and it would end as an
   * unhandled rejection.
   */
  constructor() {
    // What was said during the outage.
    eventBus.on(GameEvent.NET_RECONNECTED, this, () => this.reqChatMessageList(true).catch(() => {}));
  }

  init(): void {
    // Ids have to run from 0 without a gap: with rows 0, 1 and 3 the loop ends at 2, and channel 3
    // is not made.
    for (let id = 0, row = Data.getChannel(0); row; row = Data.getChannel(++id))
      this.channels.set(id, new ChatChannel(row));
  }

  getChannelByType(id: number): ChatChannel | undefined {
    return this.channels.get(id);
  }
  getChannelList(): ChatChannel[] {
    return [...this.channels.values()].filter(
      ({ channelType }) => !this.hideChannelList.includes(channelType),
    );
  }

  // ---------------------------------------------------------------- what comes in

  async reqChatMessageList(notify = false): Promise<void> {
    const answer = await netService.sendAndWait(new pb.ChatMessageListReq());
    // Keeps the raw records without those of the guild, which go to the channels only.
    this.chatData.chatRecordList = answer.msgs;
    // History takes the same way as single pushes, so a line known from either is not added twice.
    // By default it comes in silently.
    for (const line of [...answer.msgs, ...answer.guildMsgs]) this.updateChatMessageNtf(line, notify);
  }

  updateChatMessageNtf(record: pb.ChatMessageNtf | ChatMessage, notify = true, isNew = true): void {
    if (!this.channels.size) return;
    // A ready message is taken as it is, not copied, so the caller's object ends up in the
    // channels.
    const line = record instanceof ChatMessage ? record : ChatMessage.create(record);
    line.isNew = isNew;
    // The same object goes into both channels, so marking it as read in one marks it in the other.
    // Listeners get an event for each.
    this.updateChatItem(line.channelType, line, notify);
    // Cross-server lines stay among themselves, and a line that belongs to the gathering channel
    // is already in it.
    if (line.channelType !== ChatType.CROSS && line.channelType !== ChatType.ALL)
      this.updateChatItem(ChatType.ALL, line, notify);
  }

  /** Who has come to another guild hears what was said there, and nothing more of the former one. */
  changeGuild(): void {
    // Goes through the channels one by one, because the lines of the guild also stand in the
    // gathering one.
    for (const channel of this.channels.values()) channel.forget(ChatType.GUILD);
    // The history brings back lines of other channels, too, which are recognised as known and
    // skipped.
    if (gameGlobal.manager.player.me.guildId) this.reqChatMessageList(true).catch(() => {});
  }

  updateChatItem(channel: number, line: ChatMessage, notify = true): void {
    // Stops a blocked line before any channel sees it; those already held are removed by `block`.
    if (line.isBlocked) return;
    this.channels.get(channel)?.updateData(line, notify);
  }

  updateChatBanInfoNtf({ userId }: pb.ChatBanInfoNtf): void {
    this.isBeBan = true;
    this.channels.get(ChatType.CROSS)?.reMoveChatItem(userId);
    eventBus.event(GameEvent.CHAT_BAN_LOADED, [userId]);
  }

  upDataChatScreenList({ userIds }: pb.ChatScreenListNtf): void {
    // Replaces the former list as a whole, which is why the player's own blocks are kept apart.
    this.chatScreenList = userIds;
  }
  /** What he has said already goes, too. */
  block(userId: number): void {
    // The id has to be stored first, as the channels then ask their lines whether they are
    // blocked.
    this.ownBlocks.add(userId);
    for (const channel of this.channels.values()) channel.forgetBlocked();
    eventBus.event(GameEvent.CHAT_SCREEN_SUCCESS);
  }
  isScreened(userId: number): boolean {
    return this.ownBlocks.has(userId) || this.chatScreenList.includes(userId);
  }

  // ---------------------------------------------------------------- what the player says

  async reqChatSend(channel: number, text: string, msgType = 0, toId = 0): Promise<void> {
    const msg = escapeHtml(text);
    // The monitor gets the text as typed, while the record and the server get it escaped.
    this.sendToChatMonitor(text);
    // Recorded before the answer is there, so a text stays in the record even if sending fails.
    this.chatData.addRecord(withExpressions(msg, recordSize));
    const request = new pb.ChatSendReq({ type: channel, msgType, msg, toId });
    // A failure is passed on to the caller, and neither the changes of goods nor the event follow.
    const { goodsChanges, isBanSpeak } = await netService.sendAndWait(request);
    // What the message cost comes back with the answer and is booked here.
    if (goodsChanges) gameGlobal.manager.player.me.updateData(goodsChanges);
    eventBus.event(GameEvent.CHAT_SEND, [msgType]);
    // Nobody else hears a muted player, and he shall not know.
    if (isBanSpeak) this.updateChatMessageNtf(this.ownLine(channel, msg));
  }

  /**
   * Built like a record of the server, so that it gets the same format as any line that comes in.
   */
  private ownLine(type: number, msg: string): pb.ChatMessageNtf {
    const {
      userId: id,
      level: lvl,
      nickName: name,
      avatarUrl: avatar,
      guildName,
    } = gameGlobal.manager.player.me;
    const ts = serverSeconds();
    return new pb.ChatMessageNtf({ type, msg, ts, sender: { id, lvl, name, avatar, guildName } });
  }

  sendToChatMonitor(msg: string, type = 4): void {
    if (config.openChatMonitor && platformSdk.platform === 'tarvo')
      platformSdk.chatMonitor({ type, msg, chatTo: null });
  }

  /**
   * The second argument is ignored; the size of the expressions is the third.
   */
  getHtmlText(text: string, _line?: unknown, size = recordSize): string {
    return withExpressions(text, size);
  }
  getImagePlace(index: number): string {
    return expressionToken(index);
  }

  // ---------------------------------------------------------------- muting others

  getIsOpenJinYan(): boolean {
    // A total equal to the limit is enough.
    return gameGlobal.manager.player.me.rechargeAll >= gameConf.banBtnShow;
  }
  async reqChatGag(userId: number): Promise<void> {
    // An answer may be missing altogether, hence the `?.`; the message appears on an explicit
    // success.
    if ((await claim(new pb.ChatGagReq({ userId })))?.success) queueMessage('禁言成功');
  }
  async reqChatCancelGag(): Promise<void> {
    if (await claim(new pb.ChatCancelGagReq())) eventBus.event(GameEvent.CHAT_GAG_CHANGED);
  }
  async reqChatScreen(userId: number): Promise<void> {
    if ((await claim(new pb.ChatScreenReq({ userId })))?.success)
      eventBus.event(GameEvent.CHAT_SCREEN_SUCCESS);
  }
  reqBanInfoOfUserId(userId: number): Promise<pb.ChatBanNumAck> {
    return netService.sendAndWait(new pb.ChatBanNumReq({ userId }));
  }

  // ---------------------------------------------------------------- quick phrases

  async reqQuickEdits(): Promise<void> {
    const { chatQyuckEdit, editNum } = this.chatData;
    const load = async (id: number): Promise<void> => {
      const { content } = await netService.sendAndWait(new pb.ChatOneKeyReq({ id }));
      chatQyuckEdit[id] = content;
    };
    // The requests run side by side, and as each writes to the place of its own id, the order of
    // the answers does not matter. If one fails the whole is rejected, though the others still
    // fill their places.
    await Promise.all(Array.from({ length: editNum }, (_, id) => load(id)));
  }
  setQuickEdit(id: number, content: string): void {
    // The phrase counts at once here; the request goes out without waiting for an answer.
    this.chatData.chatQyuckEdit[id] = content;
    netService.send(new pb.ChatSetOneKeyReq({ id, content }));
  }
  getQuickEdit(id: number): string | undefined {
    return this.chatData.chatQyuckEdit[id];
  }
  getRecord(): readonly string[] {
    return this.chatData.chatRecord;
  }
  setTipsList(line: ChatMessage): void {
    this.chatData.setTipsList(line);
  }

  updateNearRobotMessage(name: string, lvl: number, _third: unknown, msg: string): void {
    // Made up on the client, with its time in seconds, and then sent the way of a server record.
    // All such speakers share the id -1.
    const ts = serverSeconds();
    const record = { type: ChatType.NEARBY, msg, ts, sender: { id: robotId, name, lvl } };
    this.updateChatMessageNtf(new pb.ChatMessageNtf(record));
  }

  // ---------------------------------------------------------------- voices

  get voiceType(): number {
    return this.voice;
  }
  set voiceType(type: number) {
    // Choosing the same type again neither touches the sound nor announces anything.
    if (type === this.voice) return;
    // Closes the microphone of the type being left, so it has to come before `voice` changes.
    this.setVoiceOn(this.voice, false);
    this.voice = type;
    const { sound } = gameGlobal;
    // The usual type brings music and sounds back; any other turns the music to 0 and the sounds
    // to a fifth.
    if (type === usualVoice) {
      sound?.resumeMusicVolumeProgress(true);
      sound?.resumeSoundVolumeProgress();
    } else {
      sound?.setMusicVolumeProgress(0, true);
      sound?.setSoundVolumeProgress(quietSounds);
    }
    eventBus.event(GameEvent.CHAT_VOICETYPE_CHANGED);
  }
  get voiceOn(): boolean {
    return this.openVoices.has(this.voice);
  }
  setVoiceOn(type: number, on: boolean): void {
    if (on) this.openVoices.add(type);
    else this.openVoices.delete(type);
    // With types 1 and 2 on, switching off 2 leaves the microphone open; it closes when 1 goes off
    // as well.
    const isSpeaking = this.openVoices.size > 0;
    if (isSpeaking) NativeBridge.openMic();
    else NativeBridge.closeMic();
    // Follows the microphone. The sound may not exist yet, so it is asked for first.
    if (gameGlobal.sound) gameGlobal.sound.tweenSilent = isSpeaking;
  }

  getCDTime(type: number): number {
    // A type without an entry counts as 0, which lies in the past and means no cooldown.
    return this.conveneTimes.get(type) ?? 0;
  }
  isInConveneCD(type: number): boolean {
    return this.getCDTime(type) > now();
  }
  checkShowConveneBtn(_type: number): boolean {
    return false;
  }

  // ---------------------------------------------------------------- texts

  async checkHasMarskChar(name: string): Promise<boolean> {
    const { succeeded } = await netService.sendAndWait(new pb.RoleCheckNameReq({ name }));
    // The server judges the name: a refusal is reported as true.
    return !succeeded;
  }

  disposeHtmlTextByChatModel(text: string, { modelId, sender }: ChatMessage, plain: boolean): string {
    const { guildId } = gameGlobal.manager.player.me;
    // Names go into markup below, so their bare signs are escaped first.
    const guildName = escapeBareSigns(sender?.guildName ?? '');
    const name = escapeBareSigns(sender?.name ?? '');
    if (modelId === linkKind.join) {
      if (plain) return guildName + text;
      // Members of the sender's own guild get no link to join it.
      const join = sender?.guildId === guildId ? '' : colorSpan('[点击加入]', link.click);
      return colorSpan(guildName, link.name) + text + join;
    }
    if (modelId !== linkKind.recruit) return text;
    // Without colours, or for a player who has no guild to recruit for, the name is filled into
    // the text as its first parameter. Otherwise it stands in front, with the link at the end.
    if (plain || !guildId) return formatText(text, [name]);
    return colorSpan(name, link.name) + text + colorSpan('[点击招募]', link.click);
  }

  getTextOfHtmlText(text: string): string {
    // Takes off the first opening and the first closing tag, so `<b>Hi</b>` becomes `Hi`.
    return text.replace(/<[^/][^>]*>/, '').replace(/<\/[^>]*>/, '');
  }
  getNoExpressionMsgs(lines: readonly ChatMessage[]): ChatMessage[] {
    // Changes the lines themselves, so a channel that holds them shows the shortened texts, too.
    // Those that consisted of expressions alone are empty now and left out of the result.
    for (const line of lines) line.msg = withoutExpressions(line.msg);
    return lines.filter(({ msg }) => msg);
  }
  getTextHasMarsk(text: string, part: string): string {
    return text.replace(part, '*'.repeat(text.length));
  }
}
