import { buildPageScript } from '../build';
import type { Player, World } from '../play';
import type { Sight, Thing } from './page';

/** Lived at once; the server and the page take turns. What a screen shows comes in real time. */
const stepMs = { watching: 1200, acting: 600, reading: 300 };
/** A role to which nothing happens for so long waits for its player. */
const idleMs = 6000;
/** Of a task that doesn't get on he asks the way again: his role may be fighting something else. */
const slowTaskMs = 30_000;
/** A red point that is still there is followed again after so long. */
const restMs = 5 * 60_000;
/** Somebody reads before he closes. */
const readMs = 1500;
/** Who has nothing else to do tries a button that he doesn't know. */
const curiousMs = 60_000;
/** In real time: a screen comes from the net. */
const openingMs = { step: 50, most: 1500 };
const tapsInScreens = 60;
/** Of what grows by taps, and of what may only have to be chosen. */
const tapsOnRedPoint = { growing: 30, other: 4 };

const home = 'HomeDlg';
const tracker = 'HomeDlg.viewTask.boxInfo';
const menuButton = /^HomeDlg\.boxMenu/;
/** Buttons that say by their picture what they are for: services of people in the city, dice, and crossed swords. */
const speakingPicture = /^NpcChatDlg\..*btnFunc$|\.btnDice$|^CopyTravelDlg\.btnChallenge$/;
const reached = '(已完成)';
const inviting =
  /领取|穿戴|使用|(?<!未)激活|镶嵌|开启|确定|确认|前往|挑战|^战斗$|复活|签到|继续|完成|接取|接受|开始|点击|进入|加入|申请|分享|突破|扫荡|匹配|回收/;
/** Where a red point invites to more of the same. */
const growing = /领取|升级|升星|升阶|进阶|精炼|强星|修 ?炼|学习|注灵|洗练|转生|锻造/;
/** What a red point means may be several pages away. */
const stepping = /\.btn(Left|Right)$/;
/** Among red points, those that say what one gets. */
const telling = new RegExp(`${inviting.source}|${growing.source}|奖励`);
const dear = /充值|购买|元宝|[￥¥]|\d+元/;
const leavingWords = /btnClose|btnBack|关闭|返回|退出|离开|知道了/i;

export interface Choice {
  thing: Thing;
  /** What led the player to it. */
  by: 'arrow' | 'proposal' | 'red point' | 'words' | 'curiosity' | 'tracker' | 'leaving';
}

/** Plays like somebody who has never seen the game: by arrows, red points, inviting words and the tracker, and out of curiosity. */
export class Newcomer {
  sight!: Sight;
  /** When something was last tapped, by its name. */
  private readonly tapped = new Map<string, number>();
  /** How often, over all his days, by what it looked like. */
  private readonly habits = new Map<string, number>();
  private curiousSince = 0;
  /** The last thing he tapped was a tab. */
  private hasTurned = false;
  private lastTapMs = 0;
  private restsSince = 0;
  private progress = { text: '', sinceMs: 0 };
  private pace: keyof typeof stepMs = 'acting';
  private visit = { view: '', sinceMs: 0 };
  /** What he has tapped since he was last at home, and how the screen looked before the last time. */
  private readonly taps = new Map<string, { times: number; look: string }>();

  private constructor(
    private readonly player: Player,
    private readonly world: World,
  ) {}

  /** Somebody who has just entered the game. From now on, time only passes while he lives. */
  static async take(player: Player, world: World): Promise<Newcomer> {
    await player.page.addScriptTag({ path: await buildPageScript('tools/life/page.ts', 'life') });
    const newcomer = new Newcomer(player, world);
    newcomer.sight = await newcomer.look(0);
    return newcomer;
  }

  /** What the tracker says. */
  get task(): string {
    return this.sight.things.find(({ name }) => name === tracker)?.text ?? '';
  }

  /** Looks, and taps what seems best; answers what that was. */
  async live(): Promise<Choice | undefined> {
    const sight = await this.look(stepMs[this.pace]);
    if (sight.sign !== this.sight.sign) this.restsSince = sight.nowMs;
    const isNew = sight.view !== this.visit.view;
    if (isNew) this.visit = { view: sight.view, sinceMs: sight.nowMs };
    else if (sight.view === home) this.taps.clear();
    this.sight = sight;
    // Between two screens another one may be seen for a moment.
    const choice = isNew ? undefined : this.choose();
    if (choice) await this.tap(choice.thing);
    if (choice && sight.view === home && choice.by !== 'tracker') await this.waitForScreen();
    this.pace = isNew || sight.view !== home ? 'reading' : choice ? 'acting' : 'watching';
    return choice;
  }

  private look(ms: number): Promise<Sight> {
    this.world.control.live(ms);
    return this.player.page.evaluate(`life.look(${ms})`);
  }

  /** Whoever taps on, instead of waiting, misses what he has opened. */
  private async waitForScreen(): Promise<void> {
    for (let waitedMs = 0; waitedMs < openingMs.most; waitedMs += openingMs.step) {
      await this.player.page.waitForTimeout(openingMs.step);
      const { view } = await this.look(openingMs.step);
      if (view !== home) return;
    }
  }

  private async tap(thing: Thing): Promise<void> {
    this.tapped.set(thing.name, this.sight.nowMs);
    this.hasTurned = thing.isTab;
    this.lastTapMs = this.sight.nowMs;
    const key = this.keyOf(thing);
    this.habits.set(key, this.timesTapped(thing) + 1);
    this.taps.set(key, { times: (this.taps.get(key)?.times ?? 0) + 1, look: this.sight.text });
    await this.player.page.evaluate(`life.tap(${thing.x}, ${thing.y})`);
  }

  private choose(): Choice | undefined {
    const { pointedAt, view, things } = this.sight;
    if (pointedAt) return { by: 'arrow', thing: pointedAt };
    const proposal = things.find(({ name }) => name === 'QuickFuncView.btnFunc');
    if (proposal) return { by: 'proposal', thing: proposal };
    return view === home ? this.chooseAtHome() : this.chooseInside();
  }

  private chooseAtHome(): Choice | undefined {
    const { things, nowMs, isInCopy } = this.sight;
    const task = things.find(({ name }) => name === tracker);
    if (task && task.text !== this.progress.text) this.progress = { text: task.text, sinceMs: nowMs };
    const isSlow = nowMs - this.progress.sinceMs > slowTaskMs;
    if (task && isSlow && !isInCopy && !this.hasTapped(tracker, slowTaskMs))
      return { by: 'tracker', thing: task };
    const news = things.find(({ hasRedPoint, name }) => hasRedPoint && !this.hasTapped(name, restMs));
    if (news && !isInCopy) return { by: 'red point', thing: news };
    const isWaiting = nowMs - this.restsSince > idleMs || this.task.includes(reached);
    if (task && isWaiting && !this.hasTapped(tracker, idleMs / 2)) return { by: 'tracker', thing: task };
    if (isInCopy || nowMs - this.curiousSince < curiousMs) return undefined;
    this.curiousSince = nowMs;
    const unknown = things.find(({ name }) => menuButton.test(name) && !this.tapped.has(name));
    return unknown && { by: 'curiosity', thing: unknown };
  }

  private chooseInside(): Choice | undefined {
    const { things, view, nowMs } = this.sight;
    const { taps, visit } = this;
    if (taps.size < tapsInScreens) {
      const offers = things.filter(({ name, text }) => name.startsWith(view) && !dear.test(text));
      const news = offers.filter((thing) => thing.hasRedPoint && !thing.isTab && this.mayHelp(thing));
      const best = news.find(({ text }) => telling.test(text)) ?? news[0];
      if (best) return { by: 'red point', thing: best };
      const newPage = this.leastKnown(offers.filter((thing) => thing.isTab && thing.hasRedPoint));
      const offer = this.leastKnown(offers.filter(invites));
      const turnedMs = this.hasTurned ? nowMs - this.lastTapMs : readMs;
      if (!offer && turnedMs < readMs) return undefined; // the page comes from the net
      // He looks around on a page before he turns to the next one.
      if (newPage && !(offer && this.hasTurned)) return { by: 'red point', thing: newPage };
      if (offer) return { by: 'words', thing: offer };
      const page = offers.find((thing) => thing.isTab && !this.timesTapped(thing));
      if (page) return { by: 'curiosity', thing: page };
    }
    if (nowMs - visit.sinceMs < readMs) return undefined;
    const way = things.findLast(({ name, text }) => leavingWords.test(name + text));
    return { by: 'leaving', thing: way ?? besideOf(view) };
  }

  /** What he hasn't tapped in this visit, and seldom before. */
  private leastKnown(things: readonly Thing[]): Thing | undefined {
    return things
      .filter((thing) => !this.taps.has(this.keyOf(thing)))
      .sort((one, other) => this.timesTapped(one) - this.timesTapped(other))[0];
  }

  /** As long as it does something, there may be more behind a red point. Answers may come late. */
  private mayHelp(thing: Thing): boolean {
    const { times = 0, look = '' } = this.taps.get(this.keyOf(thing)) ?? {};
    const leadsOn = growing.test(thing.text) || stepping.test(thing.name);
    const most = leadsOn ? tapsOnRedPoint.growing : tapsOnRedPoint.other;
    return times < 3 || (times < most && look !== this.sight.text);
  }

  private timesTapped(thing: Thing): number {
    return this.habits.get(this.keyOf(thing)) ?? 0;
  }

  /** Cells of a list differ by their places, and each item has its own tips. */
  private keyOf({ name, text, x, y }: Thing): string {
    const item = this.visit.view === 'ItemTipsDlg' ? this.visit.sinceMs : '';
    return `${name} ${text} ${Math.round(x)},${Math.round(y)} ${item}`;
  }

  private hasTapped(key: string, withinMs: number): boolean {
    return this.sight.nowMs - (this.tapped.get(key) ?? Number.NEGATIVE_INFINITY) < withinMs;
  }
}

const invites = ({ name, text }: Thing): boolean => inviting.test(text) || speakingPicture.test(name);

/** Many views close so. */
const besideOf = (view: string): Thing => ({
  name: `beside ${view}`,
  text: '',
  hasRedPoint: false,
  isTab: false,
  x: 360,
  y: 1272,
});
