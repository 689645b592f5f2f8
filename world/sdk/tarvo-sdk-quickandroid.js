/**
 * A publisher's SDK for development: every account may log in, every payment and share succeeds.
 *
 * The page address chooses the account (`account=anna`) and what fails (`sdkfail=pay,share`, or with a code
 * `sdkfail=pay:-99`); with `paydelay=5000` the game server hears of a payment that many ms later. Tests set whole answers: `Tarvo.answers.pay = { code: -9903, data: { orderno: 'a1' } }`.
 * What the game asked stands in `Tarvo.calls`.
 */
class Tarvo {
  static answers = {};
  static calls = [];

  constructor(options) {
    this.options = options;
    this.query = new URLSearchParams(location.search);
    this.functions = {};
    this.account = this.query.get('account') || 'player';
    this.user = { avatar: '' };
    for (const failing of (this.query.get('sdkfail') ?? '').split(',').filter(Boolean)) {
      const [name, code = '1'] = failing.split(':');
      Tarvo.answers[name] ??= {
        code: Number(code),
        message: `${name} failed`,
        showMessage: '操作失败，请稍后再试',
      };
    }
  }

  onReady(ready) {
    setTimeout(ready);
  }

  setGameFunction(name, run) {
    this.functions[name] = run;
  }

  getPlatform(answer) {
    const shareRole = this.query.get('shareRole');
    this.answer('getPlatform', [], answer, { platform: 'tarvo', shareKey: shareRole ? { shareRole } : null });
  }

  /** The ticket stands for the account: the login server of the development world takes it as it is. */
  login(answer, button) {
    button?.createLoginBtn?.();
    const game_url = location.origin + location.pathname;
    const login = {
      code: 0,
      login_type: 1,
      ticket: this.account,
      nonce: '1',
      signature: 'development',
      game_url,
    };
    this.reply('login', [button], answer, login);
  }

  /** Every feature is open and none used yet. */
  queryExtraStatus(query, answer) {
    this.reply('queryExtraStatus', [query], answer, {
      pay: true,
      share: true,
      gameSound: true,
      customerService: true,
      client: { status: 0 },
      bindPhone: { status: 0 },
      realNameAuth: { status: 0 },
      vipService: { vipText: 'tarvo-vip' },
    });
  }

  pay(payData, extra, answer) {
    this.answer('pay', [payData, extra], answer, payData);
    if (payData?.orderno && !Tarvo.answers.pay) {
      const report = () => fetch(`/paid?order=${encodeURIComponent(payData.orderno)}`, { method: 'POST' });
      setTimeout(report, Number(this.query.get('paydelay')) || 0);
    }
  }
  openPayProgram(order, answer) {
    this.answer('openPayProgram', [order], answer, order);
  }
  payByCustomerService(order) {
    this.note('payByCustomerService', [order]);
  }
  share(data, answer) {
    this.answer('share', [data], answer, null);
  }
  setShareData(data, answer) {
    this.answer('setShareData', [data], answer, null);
  }

  /** Texts with "违禁" are refused. */
  checkUic(text, answer) {
    this.answer('checkUic', [text], answer, { result: text.content.includes('违禁') ? 1 : 0 });
  }

  /** Phone, identity, red packets and the rest; `sdkfail` takes the action's own name. */
  doExtraAction(name, params, answer) {
    const isWrongNumber = name === 'sendMobileCaptcha' && !/^1\d{10}$/.test(params.mobile);
    this.reply(name, [params], answer, { code: Number(isWrongNumber), data: { status: 1 }, message: '' });
  }

  reportGame(name, base, extra, answer) {
    this.answer('reportGame', [name, base, extra], answer, null);
  }
  loadingProgress(percent) {
    this.note('loadingProgress', [percent]);
  }

  customerServiceStart(options, message, answer) {
    this.message = message;
    this.reply('customerServiceStart', [options], answer, { open: true });
  }
  customerServiceCheck(answer) {
    this.reply('customerServiceCheck', [], answer, { unread: 0 });
  }
  customerServicePost(message) {
    this.note('customerServicePost', [message]);
    setTimeout(() => this.message?.({ text: '您好，已收到您的留言' }));
  }
  customerServiceStop(answer) {
    this.reply('customerServiceStop', [], answer, null);
  }

  gameRefresh() {
    location.reload();
  }
  logout() {
    location.reload();
  }
  changeAccount(_options, answer) {
    this.account = `player${Date.now()}`;
    answer();
  }
  clearLocalStorage() {
    localStorage.clear();
  }
  openMoreGames() {
    this.note('openMoreGames', []);
  }

  /** Answers with a result record around the data. */
  answer(name, args, callback, data) {
    this.reply(name, args, callback, { code: 0, data, message: '' });
  }

  reply(name, args, callback, usual) {
    this.note(name, args);
    setTimeout(() => callback(Tarvo.answers[name] ?? usual));
  }

  note(name, args) {
    Tarvo.calls.push({ name, args });
  }
}

window.Tarvo = Tarvo;

/** What the program around a mini-game offers its page, as far as a browser can play it. */
const miniGameHost = {
  getLaunchOptionsSync: () => ({
    query: Object.fromEntries(new URLSearchParams(location.search)),
    scene: 1001,
  }),
  exitMiniProgram: () => location.reload(),
  showShareMenu() {},
  createGameClubButton: () => ({ show() {}, hide() {} }),
  createUserInfoButton: () => ({ show() {}, hide() {} }),
  createInnerAudioContext() {
    const audio = new Audio();
    return Object.assign(audio, {
      stop() {
        audio.pause();
        audio.currentTime = 0;
      },
      onCanplay: (callback) => audio.addEventListener('canplay', callback),
    });
  },
  onShow: (callback) => document.addEventListener('visibilitychange', () => document.hidden || callback()),
  onHide: (callback) => document.addEventListener('visibilitychange', () => document.hidden && callback()),
};

const { env, quickGame } = window.platformConfig ?? {};
if ([2, 3, 5].includes(env) && !quickGame) window.wx = miniGameHost;
