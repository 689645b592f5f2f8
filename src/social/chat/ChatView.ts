/*
 * Turns chat messages into notices and runs them through three lanes, showing itself while there
 * is work and fading out when there is none. A message that comes in leads through showChannel and
 * add into the queue, and checkQueue hands waiting notices to idle lanes. A lane that finishes
 * calls checkQueue again through its promise, so pass after pass empties the queue until the last
 * one hides the view. The isBusy flags of the lanes steer where a notice queues, which lane starts
 * and which bands show.
 */
import { config } from '#app';
import { type Box, Ease, Tween } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { platformSdk } from '../../shell/platform/platformSdk';
import { serverSeconds } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import type { ChatMessage } from './ChatMessage';
import { ChatTipsQueue } from './ChatTipsQueue';
import { ChatType } from './ChatType';
import { withExpressions } from './expressions';
import { NoticeData } from './NoticeData';
import { TipsView } from './TipsView';

/**
 * Must equal the lane height in chat.layout.ts, or the texts drift off their bands.
 */
const lanePitch = 37;
const laneDelayMs = 500;
const expressionSize = 30;
/** Below the buttons at the top of the home screen, or over them when the bar of a target stands there. */
const top = { free: 156, besideTarget: 116 } as const;
/**
 * Looked for word for word in the finished text; a message worded otherwise runs in the ordinary
 * style.
 */
const chatelain = '万人敬仰的Corvask城主';

/** News that run over the home screen, in up to three lanes. */
export class ChatView extends View {
  static instance: ChatView | undefined;
  override _modelEvents = [GameEvent.CHAT_MESSAGE_CHANGED];
  declare imgBg1: ImageView;
  declare imgBg2: ImageView;
  declare imgBg3: ImageView;
  declare boxChatTips: Box;

  private readonly queue = new ChatTipsQueue();
  private lanes: TipsView[] = [];

  constructor() {
    super();
    ChatView.instance = this;
  }

  protected override onCreate(): void {
    this.lanes = [0, 1, 2].map((index) =>
      this.boxChatTips.addChild(Object.assign(new TipsView(), { y: index * lanePitch })),
    );
    this.imgBg2.alpha = this.imgBg3.alpha = 0;
    this.visible = false;
    ui.room.reserve(this, true);
    this.alpha = 0;
    this.zOrder = 9999;
    // Comes last: add reads the lanes, and checkQueue sets the position only while the view is
    // still hidden.
    this.showChannel(ChatType.CROSS);
  }

  onChatMessageChanged(channel: number, { showMain, modelId }: ChatMessage): void {
    // The message only decides whether to look; what runs is the newest entry of the channel's own
    // list.
    if (showMain === 1 && modelId !== 0) this.showChannel(channel);
  }

  private showChannel(channel: number): void {
    if (channel === ChatType.ALL) return;
    const newest = gameGlobal.manager.chat.getChannelByType(channel)?.getMainShowChatTipMsgList().at(-1);
    if (newest) this.add(newest);
    else this.checkQueue();
  }

  private add({ sortIndex, special, event, msg }: ChatMessage): void {
    const notice = new NoticeData();
    const seconds = serverSeconds() + 3;
    notice.updateParam(event?.id ?? 0, seconds, ['', withExpressions(msg, expressionSize)]);
    // Follows updateParam, which sets special from the event row and supplies the words that msg
    // is built from.
    Object.assign(notice, { sortIndex, special, isChatelain: notice.msg.includes(chatelain) });
    this.queue.addItem(notice, ...this.lanes.map(({ isBusy }) => isBusy));
    this.checkQueue();
  }

  private checkQueue(): void {
    if (this.destroyed) return;
    const waiting = this.queue.allLen;
    if (waiting > 0) {
      // Placed only when coming out of hiding, so news already running do not jump.
      if (!this.visible) this.place();
      this.visible = true;
      fade(this, 1, 1000); // it may be on its way out
      this.startLanes(waiting);
    } else if (!this.lanes.some(({ isBusy }) => isBusy)) {
      fade(this, 0, 100, 0, () => {
        this.visible = false;
      });
    }
    this.fitBackgrounds();
  }

  private place(): void {
    const target = gameGlobal.fightViewShared?.viewTarget;
    // A target at y 100 with height 80 ends at 180, past 156, so the view moves up to 116.
    this.y = target?.visible && target.y + target.height > top.free ? top.besideTarget : top.free;
  }

  private startLanes(waiting: number): void {
    let delayMs = 0;
    for (const [index, lane] of this.lanes.entries()) {
      const notice = lane.isBusy ? undefined : this.queue.shift(index + 1);
      if (notice) {
        const { width } = this.boxChatTips;
        const crossing = lane.showMessage(notice, width, null, true, waiting, notice.isChatelain, delayMs);
        void crossing.then(() => this.checkQueue());
      }
      // Lanes in use push back the ones below: three fresh notices start after 0, 500 and 1000 ms,
      // while an idle lane with nothing to show adds no delay.
      if (notice || lane.isBusy) delayMs += laneDelayMs;
    }
  }

  /** A band behind each lane that is in use. */
  private fitBackgrounds(): void {
    const [, second, third] = this.lanes;
    const { imgBg2, imgBg3 } = this;
    // The second band shows even if only the third lane runs, so the bands have no gap.
    if (third?.isBusy) {
      if (imgBg2.alpha >= 0.99 && imgBg3.alpha >= 0.99) return;
      fade(imgBg2, 1, 400);
      fade(imgBg3, 1, 400, 70);
    } else if (second?.isBusy) {
      if (imgBg2.alpha < 0.99) fade(imgBg2, 1, 400);
      fade(imgBg3, 0, 500);
    } else {
      fade(imgBg2, 0, 500, 400);
      fade(imgBg3, 0, 500);
    }
  }

  checkChatCanOpen(): boolean {
    // Despite its name the list holds the platforms where chat stays closed, 'all' meaning
    // everywhere; without a list it is open.
    const closedOn = config.dotOpenChat ?? [];
    return !closedOn.includes('all') && !closedOn.includes(platformSdk.platform);
  }
  protected onBoxMsgClick(): void {
    if (this.checkChatCanOpen()) openScreen('ChatDlg', 'popup');
  }

  override destroy(destroyChildren?: boolean): void {
    // A newer view may have taken the place already, and must keep it.
    if (ChatView.instance === this) ChatView.instance = undefined;
    this.queue.dispose();
    super.destroy(destroyChildren);
  }
}

function fade(
  target: { alpha: number },
  alpha: number,
  durationMs: number,
  delayMs = 0,
  complete?: () => void,
): void {
  // An older fade must not pull alpha against the new one.
  Tween.clearAll(target);
  Tween.to(target, { alpha }, durationMs, { ease: Ease.linear, delayMs, complete });
}
