import { now, stage, timers } from '#engine';
import { pb } from '#pb';
import { goodsOf } from '../net/goodsOf';
import { netService } from '../net/netService';
import { isTimeout } from '../net/PendingRequest';
import { getDropRewards } from '../shell/dropRewards';
import { eventBus, GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { ui } from '../shell/ui';

export interface ClaimOptions<Answer = pb.Message> {
  /** Takes over the feature's own state. It runs before the goods change, so that who hears of them sees both. */
  take?(answer: Answer): void;
  /** Lines that rise over the screen, or the dialog that reveals the gains one by one. Without it nothing is shown. */
  show?: 'lines' | 'dialog';
  /** Red points to look at again. */
  badges?: readonly number[];
  /** Requests of one kind wait for each other; by itself each message is a kind. */
  kind?: string;
  /** Step follows step, as from a held button: the next may go as soon as this one is answered. */
  repeats?: boolean;
  /** Nobody has tapped for it: it goes without a waiting mark and without a word when no answer comes. */
  background?: boolean;
}

const markDelayMs = 800;
/** By kind, whether the player has tapped for it. */
const inFlight = new Map<string, boolean>();
/** The player waits for what a tap brings. */
export const isClaiming = (): boolean => [...inFlight.values()].includes(true);

/** The second tap of two may come after a fast answer. */
const doubleTapMs = 400;
/** The last request of each kind that was answered, as its name and bytes, and when. */
const answered = new Map<string, { content: string; sentAt: number; time: number }>();

/**
 * Sends a request that changes what the player has, and takes over the goods of the answer. Null when there is
 * nothing to do any more: another one of its kind is under way, or the same one has just been answered, or the
 * server has refused, or no answer came.
 */
export async function claim<Answer extends pb.Message>(
  request: pb.Request<Answer>,
  options: ClaimOptions<Answer> = {},
): Promise<Answer | null> {
  const name = pb.nameOf(request)!;
  const { take, show, badges, kind = name, repeats, background = false } = options;
  const content = `${name} ${pb.encode(request)}`;
  const isDoubleTap = !repeats && !background && isJustAnswered(kind, content);
  if (inFlight.has(kind) || isDoubleTap) return null;
  inFlight.set(kind, !background);
  const sentAt = now();
  try {
    const answer = await answerTo(request, background);
    if (!answer) return null;
    answered.set(kind, { content, sentAt, time: now() });
    take?.(answer);
    const goods = goodsOf(answer);
    for (const change of goods) gameGlobal.manager.player.me.updateData(change);
    if (show) showGains(goods, show);
    if (badges) eventBus.event(GameEvent.BADGE_UPDATE, badges);
    return answer;
  } finally {
    inFlight.delete(kind);
  }
}

function isJustAnswered(kind: string, content: string): boolean {
  const last = answered.get(kind);
  if (!last) return false;
  const { secondTapAt } = stage;
  const tapAt = secondTapAt ?? now();
  // On a slow device a tap is heard long after it. What lies before the request says that the clock was set back.
  const isRecent = tapAt > last.sentAt - doubleTapMs && tapAt < last.time + doubleTapMs;
  // The row that was claimed may have made room for another one that looks alike.
  return isRecent && (last.content === content || secondTapAt !== null);
}

function showGains(goods: readonly pb.Goods[], show: 'lines' | 'dialog'): void {
  const rewards = goods.flatMap(getDropRewards);
  gameGlobal.manager.show.popUpCommonRewardDlg(rewards, show === 'dialog' ? 1 : 0);
}

/**
 * Null once no answer can come any more. It is not asked again: the server may have carried the request out. What it has
 * done, the client learns when it enters anew.
 */
async function answerTo<Answer>(request: pb.Request<Answer>, background: boolean): Promise<Answer | null> {
  const wait = {};
  let removeMark: (() => void) | undefined;
  const showMark = (): void => {
    removeMark = ui.showLoading('claim');
  };
  if (!background) timers.once(markDelayMs, wait, showMark);
  const connectionLost = new Promise<null>((resolve) => {
    eventBus.once(GameEvent.NET_DISCONNECTED, wait, () => resolve(null));
  });
  try {
    return await Promise.race([netService.sendAndWait(request), connectionLost]);
  } catch (reason) {
    // A refusal has told the player why.
    if (!isTimeout(reason)) return null;
    if (!background) ui.toast('网络不稳定，请稍后再试');
    netService.ws.disconnect(true);
    return null;
  } finally {
    eventBus.offOwner(wait);
    timers.clearAll(wait);
    removeMark?.();
  }
}
