import { Data, gameConf } from '#data';
import { formatText, now } from '#engine';
import type { pb } from '#pb';
import { richTagParser } from '../../core/show/RichTagParser';
import { chatChannelColors } from '../../shell/constants/colors';
import { guildPositionNames } from '../../shell/constants/names';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { colorSpan, escapeBareSigns, htmlImgTag } from '../../shell/text/html';
import { stripServerPrefix } from '../../shell/text/names';
import { ChatType } from './ChatType';

const lord = 1;
const elder = 4;
const tagSize = { width: 50, height: 24 } as const;
const positionColor = '#ff9600';

/** How the lines of players look, by channel: a row of the event table, and what goes into it. */
const formats: Readonly<Record<number, { id(): number; values(line: ChatMessage): string[] }>> = {
  [ChatType.COMMON]: {
    id: () => gameConf.comChatFormat,
    values: (line) => [line.guildTag, line.sendName, line.msg],
  },
  [ChatType.GUILD]: { id: () => gameConf.guildChatFormat, values: (line) => [line.sendName, line.msg] },
  [ChatType.CROSS]: {
    id: () => gameConf.crossChatFormat,
    values: (line) => [line.guildTag, line.sendName, line.msg],
  },
};

/** Calls for help against who has attacked a city begin with his id. */
const attackerId = /^\d+\|(?=.+攻击了我的城池)/;

/** A line of the chat as the client keeps it; one may stand in two channels. */
export class ChatMessage {
  kind = 0;
  channelType = 0;
  /** Seconds of the server. */
  ts = 0;
  sender: pb.BriefUserInfo | null = null;
  /** Of the sender's guild: 0 none, 1 holds the castle, more: he is its lord. */
  corvask = 0;
  toId = 0;
  /** Rich text, once built. */
  msg = '';
  msgType = 0;
  voiceId = '';
  voiceTime = 0;
  /** What its link does: 1 joins a guild, 2 recruits, 7 enters a copy. */
  modelId = 0;
  param: string[] = [];
  qqDiamondVip = 0;
  qqDiamondVipLevel = 0;
  event: Data.EventItem | null = null;
  /** Lane of the marquee. */
  special = 0;
  recvTime = now();
  isVoiceRead = false;
  sortIndex = 99;
  private fresh = false;

  constructor(record?: pb.ChatMessageNtf) {
    if (record) this.updateData(record);
  }
  static create(record: pb.ChatMessageNtf): ChatMessage {
    return new ChatMessage(record);
  }

  updateData(record: pb.ChatMessageNtf): void {
    const { kind, type, ts, sender, corvask, toId, msgType, voiceId, voiceSeconds, modelId, param } = record;
    Object.assign(this, { kind, channelType: type, ts, corvask, toId, msgType, voiceId, modelId, param });
    this.sender = sender ?? null;
    this.voiceTime = voiceSeconds;
    this.qqDiamondVip = record.qqDiamondVip;
    this.qqDiamondVipLevel = record.qqDiamondVipLvl;
    this.event = (record.eventId && Data.getEventItem(record.eventId)) || null;
    // What players say was escaped by their client, if it was an honest one.
    this.msg = this.isPlayers ? escapeBareSigns(record.msg.replace(attackerId, '')) : record.msg;
    if (!this.event && this.isPlayers) this.applyFormat();
    this.special = this.event?.special ?? 0;
    if (!this.msg && this.event) this.msg = formatText(this.event.text, record.Args.map(escapeBareSigns));
    // The server names items and places by tags.
    if (!this.isPlayers && this.msg.includes('@')) this.msg = richTagParser.parser(this.msg);
    this.recvTime = now();
  }

  private applyFormat(): void {
    const format = formats[this.channelType];
    const row = format && Data.getEventItem(format.id());
    if (!row) return;
    this.event = row;
    this.msg = formatText(row.text, format.values(this));
  }

  get isNew(): boolean {
    return this.fresh;
  }
  set isNew(value: boolean) {
    if (this.fresh === value) return;
    this.fresh = value;
    eventBus.event(GameEvent.CHAT_NEW_MESSAGE);
  }

  get isSystem(): boolean {
    return this.channelType === ChatType.SYSTEM;
  }
  private get isPlayers(): boolean {
    return !this.isSystem && this.sender !== null;
  }
  get showMain(): number {
    return this.event?.mainShow ?? 0;
  }
  get sendName(): string {
    return escapeBareSigns(this.sender?.name ?? '');
  }
  get guildTag(): string {
    return this.sender?.guildName ? `[${escapeBareSigns(this.sender.guildName)}]` : '';
  }
  get color(): string | undefined {
    return chatChannelColors[this.channelType];
  }
  /** The player wants to hear nothing of the sender. */
  get isBeScreen(): boolean {
    return this.sender !== null && gameGlobal.manager.chat.isScreened(this.sender.id);
  }
  /** So he does not hear this; invitations reach him all the same. */
  get isBlocked(): boolean {
    return this.modelId === 0 && this.isBeScreen;
  }

  get simpleName(): string {
    return this.sender ? colorSpan(stripServerPrefix(this.sendName), this.color) : '';
  }
  get guildPositionName(): string {
    const position = this.sender?.guildPosition ?? 0;
    const name = position === elder ? '' : guildPositionNames[position];
    return name ? colorSpan(`[${name}]`, positionColor) : '';
  }
  get channelTagHtml(): string {
    const { TAGGED } = ChatType;
    if (this.channelType !== TAGGED) return '';
    return htmlImgTag(`common/img_chat_${TAGGED}.png`, tagSize.width, tagSize.height);
  }
  get prefixName(): string {
    if (!this.sender) return '';
    return this.nameParts()
      .map((part) => `&nbsp;${part}&nbsp;`)
      .join('');
  }
  private nameParts(): string[] {
    switch (this.channelType) {
      case ChatType.SYSTEM:
        return [];
      case ChatType.COMMON:
        return [this.sendName];
      case ChatType.GUILD:
        return [this.guildPositionName, this.simpleName];
      case ChatType.TEAM:
      case ChatType.NEARBY:
        return [this.simpleName];
      default:
        return this.guildTag ? [this.guildTag, this.sendName] : [this.sendName];
    }
  }
  get suffixName(): string {
    if (!this.sender || !this.corvask) return '';
    return this.corvask > lord ? '[Corvask城主]' : '[Corvask成员]';
  }
}
