import { Data } from '#data';
import { formatText, now, reportError, timers } from '#engine';
import type { DialogResult } from '../../base/DialogResult';
import type { MessageStyle } from '../../base/UIFacade';
import { platformSdk } from '../platform/platformSdk';
import { ui } from '../ui';
import { MsgStyle } from './MsgStyle';
import type { TipStyle } from './TipLabel';

/** A text, or the id of a row of the message table. */
type Message = string | number;
type Arguments = readonly unknown[] | null;
type OnBoxClosed = (result: DialogResult) => void;

interface PendingMessage {
  msgId: Message;
  args: Arguments;
  style: TipStyle;
  callback: OnBoxClosed | null;
}

type RegionRule = { toast: TipStyle } | { box: MessageStyle; closed?: () => void };

const gapMs = 1100;

/** How messages of the table are shown; those of other regions are toasts in the caller's style. */
const msgRegionStyles = new Map<number, RegionRule>([
  [10, { toast: MsgStyle.tips }],
  [11, { toast: MsgStyle.popUp }],
  [13, { box: MsgStyle.alert }],
  [14, { box: MsgStyle.confirm }],
  [15, { box: MsgStyle.confirmRecharge }],
  [16, { box: MsgStyle.confirmPurchase }],
  [17, { box: MsgStyle.confirm, closed: () => platformSdk.logout() }],
]);

const openMessageBoxes = new Set<number>();
const pending: PendingMessage[] = [];
const timerOwner = {};
let nextAllowedMs = 0;
let timerArmed = false;

/**
 * Shows messages one after another, 1100 ms apart. A message that waits already is dropped unless it is forced.
 * The callback hears how a message box was closed; toasts never call it.
 */
export function queueMessage(
  msgId: Message,
  args: Arguments = null,
  style: TipStyle | null = MsgStyle.tips,
  callback: OnBoxClosed | null = null,
  force = false,
): void {
  const message = { msgId, args, style: style ?? MsgStyle.tips, callback };
  const time = now();
  if (time > nextAllowedMs && !pending.length) {
    showNow(message);
    return;
  }
  if (!force && pending.some((waiting) => waiting.msgId === msgId)) return;
  pending.push(message);
  if (timerArmed) return;
  timerArmed = true;
  const waitMs = nextAllowedMs - time;
  // The device's clock may have been set back meanwhile.
  timers.once(waitMs < 0 ? gapMs : Math.min(waitMs, gapMs), timerOwner, flushMessageQueue);
}

export function queueErrorMessage(
  msgId: Message,
  args: Arguments = null,
  style: TipStyle | null = MsgStyle.errorTips,
  callback: OnBoxClosed | null = null,
  force = false,
): void {
  queueMessage(msgId, args, style ?? MsgStyle.errorTips, callback, force);
}

/** Shows one message at once. */
export function displayMessage(
  msgId: Message,
  args: Arguments = null,
  style: TipStyle = MsgStyle.tips,
  callback: OnBoxClosed | null = null,
): void {
  if (typeof msgId === 'string') {
    ui.toast(fill(msgId, args), style);
    return;
  }
  const row = Data.getMsg(msgId);
  if (!row) {
    ui.toast(`${msgId}: 未知消息`);
    return;
  }
  const text = fill(row.text, args);
  const rule = msgRegionStyles.get(row.region0);
  if (!rule) ui.toast(text, style);
  else if ('toast' in rule) ui.toast(text, rule.toast);
  else void showBox(msgId, text, rule.box, rule.closed, callback);
}

export function getMessageText(msgId: number, args: readonly unknown[] = []): string {
  const row = Data.getMsg(msgId);
  return row ? formatText(row.text, args) : '';
}

function flushMessageQueue(): void {
  const next = pending.shift();
  if (!next) return;
  timerArmed = pending.length > 0;
  if (timerArmed) timers.once(gapMs, timerOwner, flushMessageQueue);
  showNow(next);
}

function showNow({ msgId, args, style, callback }: PendingMessage): void {
  nextAllowedMs = now() + gapMs;
  displayMessage(msgId, args, style, callback);
}

/** One box for each message; whatever closes it counts as the answer. */
async function showBox(
  msgId: number,
  text: string,
  style: MessageStyle,
  regionCallback: (() => void) | undefined,
  callback: OnBoxClosed | null,
): Promise<void> {
  if (openMessageBoxes.has(msgId)) return;
  openMessageBoxes.add(msgId);
  try {
    const result = await ui.msgBox(text, style);
    regionCallback?.();
    callback?.(result);
  } catch (error) {
    reportError(error);
  } finally {
    openMessageBoxes.delete(msgId);
  }
}

function fill(text: string, args: Arguments): string {
  return args ? formatText(text, args) : text;
}
