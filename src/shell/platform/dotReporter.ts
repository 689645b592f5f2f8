/*
 * Turns milestones of the start, durations and client errors into numbered dots and hands them to
 * `quillodot`. The named methods supply a step number and a text; `step` builds the key from them,
 * `timed` first works out a duration, and `report` decides whether and in which form the dot goes
 * out. Setting `userInfo` switches from anonymous dots to those of a player. The functions at the
 * end share one reporter, so a start and its end meet in the same map.
 */
import { config, quillodot } from '#app';
import { now } from '#engine';
import { platformConfig } from './platformConfig';

/**
 * Prefixes that `key` puts before a step number, not offsets to add to it.
 */
export const DotCategory = {
  /** The road from the first script to the home screen. */
  BEFORE_ENDTER_GAME: 100,
  ERROR_LOG: 101,
} as const;

/**
 * These can serve as prefixes too, as MICRO_APP does in `reportMicroAppClick`.
 */
export const DotKey = {
  IN_STORY_BATTLE: 101,
  ENTER_NORMAL_BATTLE: 102,
  TASK_CLICK: 103,
  TASK_AUTO: 104,
  TASK_BOSS_BATTLE: 105,
  ILLEGALITY_CHAR: 106,
  OS_PLATFORM: 107,
  MULTIPLAYERS_EXIT: 108,
  INGOTCARD_RECHARGE: 109,
  RECHARGE_BIG_GIFT: 110,
  MICRO_APP: 111,
  GUILD_QRCODE: 112,
} as const;

export interface DotUser {
  openId: string;
  nickName: string;
  userid: number | bigint;
  serverId: number;
}

/** Knows what the dots mean: their keys, their texts, and how long the steps of the start took. */
export class DotReporter {
  /** Tells this run of the client from others. */
  readonly uuid = Math.floor(now() / 1000);
  /**
   * Start times of the timed steps, kept under their texts and not their numbers.
   */
  private readonly time = new Map<string, number>();
  private _user: DotUser | null = null;

  /**
   * Null goes back to dots without a player.
   */
  set userInfo(user: DotUser | null) {
    this._user = user;
  }

  /** Raw texts are client errors and go out as they are. */
  report(key: number, text: string, raw = false): void {
    // The switch is read on each call, so it can be turned while the game runs.
    if (!config.sendDot || !quillodot) return;
    const info = raw ? text : this.info(text);
    const logType = raw ? 1 : 0;
    const user = this._user;
    // Before a player is known, only the key, the text and the log type can be sent.
    if (!user) {
      quillodot.post(key, info, logType);
      return;
    }
    const { openId, nickName, userid, serverId } = user;
    quillodot.send(openId, nickName, userid, serverId, platformConfig.env, key, info, logType);
  }

  /** The digits of the category followed by those of the step. */
  key(category: number, step: number): number {
    // Joined as text, not added: 100 and 1 give 1001, 100 and 15 give 10015.
    return Number(`${category}${step}`);
  }

  /**
   * Puts the number of the run in front, so that the dots of one run can be found together.
   */
  info(text: string): string {
    return `${this.uuid}_${text}`;
  }

  clientError(message: string, stack?: string): void {
    // An undefined `stack` drops out of the JSON. The key is 1011, from 101 and 1.
    this.report(this.key(DotCategory.ERROR_LOG, 1), JSON.stringify({ msg: message, stack }), true);
  }

  startSocketConnect(url: string): void {
    this.step(1, `玩家socket开始连接:${url}`);
  }
  startEngineInit(): void {
    this.step(2, 'engine初始化');
  }
  socketConnectSucess(url: string): void {
    this.step(3, `玩家socket连接成功:${url}`);
  }
  partnerSdkInit(name: string): void {
    this.step(4, `小伙伴sdk初始化:${name}`);
  }
  partnerLoginSucess(name: string): void {
    this.step(5, `小伙伴登录成功${name}`);
  }
  showQuendalFlashScreen(): void {
    this.step(6, '显示Quendal闪屏');
  }
  playerLogInServerSucess(): void {
    this.step(7, '玩家登录服务器成功');
  }
  startProgressBar(): void {
    this.step(8, '进度条开始跑加载');
  }
  playerClickLogin(): void {
    this.step(9, '玩家点击登录');
  }
  playerClickStartGame(): void {
    this.step(10, '玩家点击开始游戏');
  }
  showProgressBar(): void {
    this.step(11, '出现进度条');
  }
  showEnterGameToNewPlayer(): void {
    this.step(12, '新玩家出现点击开始游戏');
  }
  enterGameAndShowProgressBar(): void {
    this.step(13, '新玩家点击开始游戏，并再次加载');
  }
  progressStep(value: number): void {
    this.step(15, `进度条进度：${value}`);
  }
  firstToCreateRole(): void {
    this.step(16, '起始创建角色');
  }
  deviceModel(): void {
    // Optional, because some runtimes have no `navigator`; the dot then says that the lookup
    // failed.
    const agent = globalThis.navigator?.userAgent;
    this.step(17, agent ? `浏览器信息：${agent}` : '浏览器信息获取失败');
  }
  websocketDataNull(message?: { data: unknown } | null): void {
    // Tells a missing message from one without content: null gives `msg：null`, while `{ data: null
    // }` gives `msg.data：null`.
    const found = message ? `msg.data：${message.data}` : 'msg：null';
    this.step(18, `websocket接受数据错误 ${found}`);
  }
  websocketRebuild(count: number): void {
    this.step(19, `websocket重建次数：${count}`);
  }
  debug(id: number | string): void {
    this.step(20, `debug id:${id}`);
  }

  // Timed steps: called without argument at the start and with true at the end.

  time_sdk_init(done?: boolean): void {
    // The text doubles as the key of the start time, so each timed step needs a text of its own
    // that is the same in both calls.
    this.timed(20, 'sdk 初始化时长：', done);
  }
  time_sdk_login(done?: boolean): void {
    this.timed(21, 'sdk 登录时长：', done);
  }
  time_req_entergame(done?: boolean): void {
    this.timed(22, 'EnterGameReq 请求时长：', done);
  }
  time_req_server_adr(done?: boolean): void {
    this.timed(23, 'GetServerAddrReq 请求时长：', done);
  }
  time_req_login(done?: boolean): void {
    this.timed(24, 'LoginReq 请求时长：', done);
  }
  time_req_servers(done?: boolean): void {
    this.timed(25, 'GetServerListReq 请求时长：', done);
  }
  loadDataJson(done?: boolean): void {
    this.timed(27, 'data.json 加载时长：', done);
  }
  waitBattle(done?: boolean): void {
    this.timed(28, 'wait battle 加载时长：', done);
  }
  beforeUserLogin(done?: boolean): void {
    this.timed(29, '玩家进入游戏前 数据准备时长：', done);
  }
  preloadData(done?: boolean): void {
    this.timed(30, 'level up/system req 数据准备时长：', done);
  }
  showHomeDlg(done?: boolean): void {
    this.timed(31, 'Home Dlg 加载时长：', done);
  }
  time_create_role(done?: boolean): void {
    this.timed(32, '创建角色时长：', done);
  }

  firstToAutoCreateRole(auto: boolean): void {
    if (auto) this.step(33, '自动创建角色');
    else this.step(34, '手动创建角色');
  }

  private step(step: number, text: string): void {
    this.report(this.key(DotCategory.BEFORE_ENDTER_GAME, step), text);
  }

  private timed(step: number, text: string, done = false): void {
    if (!done) {
      // A second start replaces the first.
      this.time.set(text, now());
      return;
    }
    const start = this.time.get(text);
    // An end without a start sends nothing. For the SDK login, a start at 5000 and an end at 5420
    // send 420 after the text, under key 10021. The start is kept, so a further end counts from it
    // again.
    if (start !== undefined) this.step(step, `${text}${now() - start}`);
  }
}

export const dotReporter = new DotReporter();

/**
 * Expects a finished key, such as one from `dotKey`; the text still gets the number of the run in
 * front.
 */
export function reportDot(key: number, text: string): void {
  dotReporter.report(key, text);
}

export function dotKey(category: number, step: number): number {
  return dotReporter.key(category, step);
}

export function timeDataJson(done?: boolean): void {
  dotReporter.loadDataJson(done);
}
export function timeWaitBattle(done?: boolean): void {
  dotReporter.waitBattle(done);
}
export function timeBeforeUserLogin(done?: boolean): void {
  dotReporter.beforeUserLogin(done);
}
export function timeShowHomeDlg(done?: boolean): void {
  dotReporter.showHomeDlg(done);
}

export function reportMicroAppClick(): void {
  // The key is 1112, from 111 and 2.
  reportDot(dotKey(DotKey.MICRO_APP, 2), `点击下载微端，time:${new Date(now()).toLocaleString()}`);
}
