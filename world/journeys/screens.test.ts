import { expect, it } from 'vitest';
import { listDialogs, paramsOf } from '../../tools/dialogs';
import { type GamePage, type Player, smallPageSize } from '../../tools/play';
import { type Preset, presets } from '../server/presets';
import { playground, prepareWorld } from './journey';

interface Node {
  visible: boolean;
  parent: Node | null;
  children: Node[];
}

interface WatchedPage extends Omit<GamePage, 'ui'> {
  ui: {
    toast(...args: unknown[]): void;
    internalShowDialog(...args: unknown[]): Promise<object>;
  };
  /** Of the home screen, as a player sees them. */
  buttons: Node[];
  /** Screens and messages since the last tap. */
  answers: unknown[];
}

/** These have a way of their own: the login, what is always there, and a finger that needs something to point at. */
const elsewhere = [
  'LoginDlg',
  'LoginAgreement',
  'SelectServersDlg',
  'CreateRoleDlg',
  'LoginRoleFigureDlg',
  'HomeDlg',
  'FightView',
  'GuideDlg',
];

/** What a dialog has to be told before it can show anything. */
const potion = { id: 1, itemId: 2001, costitem: 16, price: 1, limitType: 0 };
const paramsOf: Readonly<Record<string, unknown[]>> = {
  ArenaFightDlg: [{}],
  ArenaWinDlg: [{ myRank: 0 }, []],
  CorvaskDonateDlg: [{ cur: 0, max: 5000, min: 0, showMin: 1000 }],
  CorvaskHurtGainDlg: [{ dragonCoinNum: 100, guildRank: 1 }],
  FazhenAniDlg: [1],
  FazhenPropDlg: [{ 100010: 460 }],
  ArtifactSummonResultDlg: [{ idx: 2040001, name: '坠星盘', color: 6 }],
  FashionSkillTipDlg: [null, 1, { idx: 1001001 }],
  GiftRewardDlg: [{ reward: [], desc: '每日礼包', canget: true, hasgot: false }],
  GuildAddDlg: [['guild/icon_hanghuijuanxian.png']],
  GuildFightChairlMandlg: [false, { user: { id: 910_001, name: '沈长风' }, combat: 0 }],
  GuildFightSuccessDlg: ['沈长风'],
  GuildShopBuyDlg: [2202, 200, 5],
  GuildUpgradeDlg: [{ id: 1, lv: 1 }],
  HelpDlg: [1004, true],
  HelpTextDlg: ['说明'],
  MailDetailDlg: [{ id: 0, args: [], items: [], Content: '' }],
  InfrequentShopBuyDlg: ['是否购买？'],
  OpenTreasureBuyDlg: [{ data: { id: 1, item: 2001, number: 1, price: 1, buyLimit: 0 }, buyCnt: 0 }],
  OtherUserInfoDlg: [910_001, 1],
  PartnerSkillChangeDlg: [1202001, 1],
  PartnerSkillLvUpDlg: [1202001, 1],
  PartnerSkillTipDlg: [{}, 1, { name: '断岳', des: '', displayID: 1202 }, 3, 2013, 1],
  PartnerSkillUpgradeDlg: [{ id: 1 }, 1202001, 1, 1],
  PayBalanceDlg: [6],
  ResCopyFightResultDlg: [1, 42, 1000],
  RingActivedEffectDlg: [1],
  RingStageUpDlg: [1],
  RoleSkillDataDlg: [{ id: 1001001, skillID: 1001, name: '剑诀' }],
  RedPacketDlg: [{ itemId: 7002, type: 222 }],
  ShowPlayerDetailsDlg: [1, 910_001],
  StoreSaleComfirmDlg: [{ idx: 2001, name: '药', sellGet: [{ key: 16, value: 1 }] }, 0, 123],
  StoreShoppingDlg: [{ data: potion, buyCnt: 0 }],
  BossHouseDesDlg: [{ data: { mapAddress: 'house_1.png', rewardShow: [], consume: [], sceneId: 10_601 } }],
  WildBoosDesDlg: [{ data: { mapAddress: 'lair_1.png', dec: '', bossMonId: [], transferId: 10_601 } }],
  WorldDesDlg: [{ data: { mapAddress: 'area_1.png', awardView: [], transferId: 1, bossMonId: [1] } }],
  BuffTipsDlg: [{ displayID: 1, name: '护体', desc: '受到的伤害减少' }],
  FightRankRewardDlg: [null, []],
  GuideSpecialDlg: [{ words: '跟我来' }],
  MsgBox: ['确定吗？', { buttons: 2 }],
  TreasureOpenItemDlg: [1],
  TreasureSucDlg: [1, { show: 1, artName: '1_1' }],
  TreasureWakenDlg: [1],
};

/** These act in the fight and need not say so. */
const silent = ['btnAddHp', 'btnRandom', 'btnReturn', 'btnFly', 'btnDividedSkill'];

prepareWorld();

const players = new Map<Preset, Promise<Player>>();
/** Getting into the game takes longer than all that follows: each role does it once. */
function playerAs(preset: Preset): Promise<Player> {
  const entered = players.get(preset) ?? enterAs(preset);
  players.set(preset, entered);
  return entered;
}
async function enterAs(preset: Preset): Promise<Player> {
  const player = await playground.newPlayer(smallPageSize);
  await player.enterGame(playground.world, { preset });
  return player;
}

it('Every dialog of the game opens for a grown role', async () => {
  const player = await playerAs('master');
  const names = await listDialogs(player);
  const failures: Record<string, string[]> = {};
  for (const name of names) {
    player.errors.length = 0;
    const refusal = await player.show(name, paramsOf[name]).then(
      () => '',
      ({ message }: Error) => message,
    );
    // Its first picture is drawn, what it has put off is done, and errors are told.
    await player.inGame(async () => {
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
    });
    // An offer whose days are over stays shut.
    const isClosed = /is not opened!|功能不可开启/.test(refusal);
    const errors = isClosed ? [] : [...player.errors, refusal].filter(Boolean);
    if (errors.length > 0) failures[name] = errors;
  }
  expect(names.length).toBeGreaterThan(0);
  expect(failures).toEqual({});
});

it.each(presets)('Every button of the home screen answers a %s', async (preset) => {
  const player = await playerAs(preset);
  const names = await player.inGame((game) => {
    const page = game as unknown as WatchedPage;
    const { engine, ui } = page;
    const { toast, internalShowDialog } = ui;
    ui.toast = (...args) => void page.answers.push(toast.apply(ui, args));
    ui.internalShowDialog = (...args) => {
      const opened = internalShowDialog.apply(ui, args);
      page.answers.push(opened);
      return opened;
    };
    const buttonsIn = (node: Node): Node[] =>
      node.children
        .filter(({ visible }) => visible)
        .flatMap((child) => (child instanceof engine.ButtonBase ? [child] : buttonsIn(child)));
    page.buttons = buttonsIn(page.findComponent<Node>('HomeDlg')!);
    /** By the field that holds it: "btnBag". */
    const nameOf = (button: Node): string => {
      for (let owner = button.parent; owner; owner = owner.parent) {
        const field = Object.entries(owner).find(([, value]) => value === button);
        if (field) return field[0];
      }
      return 'a button without a name';
    };
    return page.buttons.map(nameOf);
  });
  const failures: Record<string, string[]> = {};
  for (const [index, name] of names.entries()) {
    player.errors.length = 0;
    const answered = await player.inGame(async (game, place) => {
      const page = game as unknown as WatchedPage;
      const { engine } = page;
      const center = page.centerOfNode(page.buttons[place]!);
      if (!center) return true; // gone with another one
      page.answers = [];
      for (const type of ['pointerdown', 'pointerup']) {
        const at = {
          clientX: center.x,
          clientY: center.y,
          pointerId: 1,
          pointerType: 'touch',
          bubbles: true,
        };
        engine.stage.canvas.dispatchEvent(new PointerEvent(type, at));
      }
      for (let frame = 0; frame < 30 && page.answers.length === 0; frame++) {
        await new Promise(requestAnimationFrame);
      }
      await Promise.allSettled(page.answers);
      page.closeScreens();
      return page.answers.length > 0;
    }, index);
    const errors = [...player.errors];
    if (!answered && !silent.includes(name)) errors.push('nothing happens');
    if (errors.length > 0) failures[name] = errors;
  }
  expect(names.length).toBeGreaterThan(0);
  expect(failures).toEqual({});
});
