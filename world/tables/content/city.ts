/*
 * Places the people of the city and the regions and gives them their words. Two lists describe
 * them, citizens in the city and strangers out in the regions, and each entry is turned into an
 * npcs row and a taskTalks row that are tied together by the short number from talkId. The lookup
 * functions search the same lists, so a name, title or scene is written in one place only. The
 * order of the citizens matters, as it decides where they stand.
 */
import { NpcFunctionType } from '../../../src/scene/actor/NpcFunctionRegistry';
import { spawnPoint } from '../../maps/plan';
import { moduleId } from '../moduleIds';
import { byId, type Row, type Tables } from '../rows';
import { cityMap, cityScene, mapOf, type Region, regions, sceneOf } from './regions';

/**
 * Entries for the function column of an npcs row, where they share one list with moduleId numbers
 * and, for the two treasure links, the id of a region that follows them.
 */
const link = {
  chat: 85,
  skillTeacher: 136,
  buy: 97,
  sell: 98,
  demonLock: 119,
  treasureMap: 104,
  treasureGround: 106,
  castle: 134,
} as const;

interface Citizen {
  /**
   * Has to lie between 800,001 and 800,100: talkId takes off 800,000, and in the talks table the
   * numbers from 101 on belong to the lords of the regions.
   */
  id: number;
  /**
   * Office, a middle dot, then his own name; nameOfNpc cuts at the first dot.
   */
  name: string;
  /** What he says; {0} is the player's name. */
  greeting: string;
  /** Feature behind his second button. */
  module?: number;
  /**
   * Replaces the chat link instead of adding to it. Left out, he gets the chat link alone or in
   * front of his module.
   */
  opens?: readonly number[];
  /**
   * Left out, the row gets 0.
   */
  sign?: number;
  /** Over his head, in large letters: what he is there for. */
  title?: string;
}

/** Task-givers and shopkeepers. */
export const npc = {
  gatekeeper: 800_001,
  lord: 800_002,
  smith: 800_003,
  healer: 800_004,
  teacher: 800_005,
  merchant: 800_006,
  arena: 800_007,
  bounty: 800_008,
  escort: 800_009,
  /** The client sends players to him by this id. */
  tower: 800_034,
  title: 800_011,
  reincarnation: 800_012,
  soulKeeper: 800_013,
  guild: 800_014,
  storyteller: 800_015,
  /** Stands in the field where realm pills drop. */
  hermit: 800_016,
  swordsman: 800_017,
  pawnbroker: 800_018,
  treasureSeeker: 800_019,
  castleHerald: 800_020,
  /** Stands at the ruins under which he has dug. */
  tombRaider: 800_021,
} as const;

/** In the order in which they stand, from the gate upwards; the lord waits by the great square. */
const citizens: readonly Citizen[] = [
  { id: npc.gatekeeper, name: '守门人·老秦', greeting: '{0}，进了栖霞城，刀剑入鞘，茶水管够。' },
  {
    id: npc.merchant,
    name: '行商·金不换',
    greeting: '南来北往的好货，{0}你挑一件？',
    opens: [link.buy],
  },
  { id: npc.healer, name: '药师·白芷', greeting: '受了伤就别逞强，先把这碗喝了。', module: moduleId.heyao },
  { id: npc.smith, name: '铁匠·燕九', greeting: '好铁要三分火候，七分耐心。', module: moduleId.jinglian },
  {
    id: npc.teacher,
    name: '剑师·叶听雪',
    greeting: '{0}，你的剑快了，心还没跟上。',
    module: moduleId.skillEnter,
  },
  {
    id: npc.bounty,
    name: '捕头·雷千钧',
    greeting: '榜上这些妖物，个个都值钱。',
    module: moduleId.monsterOfferReward,
    sign: NpcFunctionType.TASKHUNT,
    title: '诛妖悬赏',
  },
  {
    id: npc.arena,
    name: '擂主·霍青',
    greeting: '台上不论出身，只论输赢。',
    module: moduleId.jjc,
    sign: NpcFunctionType.ARENA,
    title: '论剑擂台',
  },
  {
    id: npc.escort,
    name: '镖头·万里舟',
    greeting: '镖在人在，这趟你敢接么？',
    module: moduleId.yabiao,
    sign: NpcFunctionType.ESCORT,
    title: '走镖江湖',
  },
  {
    id: npc.tower,
    name: '守塔人·无名',
    greeting: '塔有百层，人只有一颗心。',
    module: moduleId.bailianta,
    sign: NpcFunctionType.LADDER,
    title: '登塔问心',
  },
  {
    id: npc.title,
    name: '史官·墨言',
    greeting: '青史留名，一笔一画都要本事。',
    module: moduleId.systemMedal,
    sign: NpcFunctionType.MEDAL,
  },
  {
    id: npc.reincarnation,
    name: '轮回使·净尘',
    greeting: '舍得今生，方有来世。',
    module: moduleId.reincarnation,
    sign: NpcFunctionType.REINCARNATION,
  },
  { id: npc.lord, name: '城主·沈怀瑾', greeting: '{0}，云岚洲的安危，就在你我肩上。' },
  { id: npc.soulKeeper, name: '镇魂师·玄溟', greeting: '锁住的不是妖，是执念。', opens: [link.demonLock] },
  { id: npc.guild, name: '行会总管·苏掌柜', greeting: '独行快，众行远。', module: moduleId.hanghui },
  {
    id: npc.storyteller,
    name: '说书人·柳三变',
    greeting: '话说三百年前，神殿的灯火一夜尽灭，只余一块上古之石……',
    module: moduleId.shanggujiezhen,
    sign: NpcFunctionType.ANCIENTTACTICS,
  },
  {
    id: npc.swordsman,
    name: '传剑人·裴沧浪',
    greeting: '四式剑诀，一式一重天。',
    opens: [link.skillTeacher],
  },
  {
    id: npc.pawnbroker,
    name: '当铺朝奉·贾守义',
    greeting: '符文古玩，放心拿来，价钱公道。',
    opens: [link.sell],
    sign: NpcFunctionType.NPCSTORE,
  },
  {
    id: npc.treasureSeeker,
    name: '寻宝客·燕归来',
    greeting: '图上这处藏宝地，单凭我一人可走不出来。',
    opens: [link.treasureMap, regions[2]!.id],
  },
  {
    id: npc.castleHerald,
    name: 'Corvask信使·卫长缨',
    greeting: 'Corvask的旗，谁拔下来便是谁的。',
    opens: [link.castle],
  },
];
/** Who stands out in the regions. */
const strangers: readonly (Citizen & { region: Region })[] = [
  {
    id: npc.hermit,
    name: '隐士·竹溪翁',
    greeting: '想破境？先在这林子里静下心来。',
    module: moduleId.jingjie,
    region: regions[1]!,
  },
  {
    id: npc.tombRaider,
    name: '摸金客·石三更',
    greeting: '墓道我挖通了，里头的东西我可不敢碰。',
    opens: [link.treasureGround, regions[3]!.id],
    region: regions[3]!,
  },
];

/**
 * Only strangers are looked up; any other id, even one that nobody has, counts as being in the
 * city.
 */
export function sceneOfNpc(npcId: number): number {
  const stranger = strangers.find(({ id }) => id === npcId);
  return stranger ? sceneOf(stranger.region) : cityScene;
}

/**
 * Takes the short number that the title column holds, not the npc id: 8 finds 800,008 and gives
 * '诛妖悬赏'. Strangers are not searched, so a title given to one of them would not be found here.
 */
export const npcTitle = (id: number): string | undefined =>
  citizens.find((citizen) => talkId(citizen.id) === id)?.title;

/** Without his office. */
export function nameOfNpc(npcId: number): string {
  // '铁匠·燕九' gives '燕九'. Without a dot indexOf is -1 and the slice starts at 0, so the whole name
  // stays; an unknown id gives an empty text.
  const name = [...citizens, ...strangers].find(({ id }) => id === npcId)?.name ?? '';
  return name.slice(name.indexOf('·') + 1);
}

/**
 * 800,034 becomes 34. It numbers the talks and the titles, and figureId builds on it.
 */
const talkId = (id: number): number => id - 800_000;
/**
 * Picture and icon number: 800,034 becomes 4034.
 */
const figureId = (id: number): number => 4000 + talkId(id);
/**
 * The function list starts with what he opens, or the chat link, and ends with his module if he
 * has one. The merchant gets just [97], the gatekeeper [85], the healer 85 and then her module.
 */
const row = (citizen: Citizen, sceneId: number, x: number, y: number): Row<'npcs'> => ({
  idx: citizen.id,
  name: citizen.name,
  displayID: figureId(citizen.id),
  plot: talkId(citizen.id),
  sceneId,
  positionX: x,
  positionY: y,
  function: [...(citizen.opens ?? [link.chat]), ...(citizen.module ? [citizen.module] : [])],
  sign: citizen.sign ?? 0,
  title: citizen.title ? talkId(citizen.id) : 0,
  icon: String(figureId(citizen.id)),
});

/**
 * Fills the parameter list of greetings that contain {0}; the others get an empty list.
 */
const playerName = '1';

/**
 * The same greeting goes out twice: taskTalks keeps {0} and passes a parameter for it, while talks
 * has no parameter and gets '少侠' written into the text.
 */
export const cityTables: Tables = {
  npcs: byId([
    ...citizens.map((citizen, i) => {
      // The place follows from the position in the list, so a citizen inserted in the middle moves
      // everyone after him one spot on. New ones go at the end to leave the rest where they are.
      const { x, y } = spawnPoint(cityMap, i + 1);
      return row(citizen, cityScene, x, y);
    }),
    ...strangers.map((stranger) => {
      // Each stands one cell beside spot 4 of his own region's map. Two strangers in one region
      // would share a cell.
      const { x, y } = spawnPoint(mapOf(stranger.region), 4);
      return row(stranger, sceneOf(stranger.region), x + 1, y);
    }),
  ]),
  taskTalks: byId(
    [...citizens, ...strangers].map(({ id, greeting }) => ({
      id: talkId(id),
      taskTalk: greeting,
      parameter: greeting.includes('{0}') ? [playerName] : [],
    })),
  ),
  talks: byId([
    ...citizens.map(
      ({ id, greeting }): Row<'talks'> => ({ id: talkId(id), speakText: greeting.replaceAll('{0}', '少侠') }),
    ),
    // What the lords of the regions shout in a fight.
    ...regions.map(
      (region): Row<'talks'> => ({ id: 100 + region.id, speakText: `擅闯${region.name}者，留下性命！` }),
    ),
  ]),
};
