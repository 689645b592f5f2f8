/*
 * Gives each named client message a number and pairs that number with its text. The texts are
 * written once, keyed by name. The position of a name among them decides its id, and from the same
 * list of names come both the lookup from name to id and the rows of id and text, so the two
 * exports cannot disagree.
 */
import type { MsgCodeKey } from '../../../../src/data/settings';

/** Messages that the client asks for by name; "%s" is filled in. Their ids count from here in this order. */
const firstId = 1001;

/**
 * The order matters: the first name gets 1001, the second 1002. A line put in the middle moves the
 * id of every later message by one, while one added at the end leaves the others as they are. The
 * `Record` type makes the compiler reject a missing or an unknown name.
 */
const texts: Record<MsgCodeKey, string> = {
  SERVICEBATTLE3: '守住阵地，援军就在路上。',
  BANQUET3: '行会酒席，不醉不归。',
  TOWER3: '每登一层，便离星辰更近一步。',
  CHECKPOINT3: '过一关，斩一将，莫回头。',
  ARENA3: '台上只有输赢，没有借口。',
  PRESIDENTCONTENTION3: '会长之位，能者居之。',
  PERSONALBOSS3: '首领出手前，脚下会先亮起红光。',
  MULTIPERSONBOSS3: '伤害越高，奖励越丰厚。',
  WORLDBOSS3: '世界首领归属伤害最高之人。',
  GUILDFLIGHT3: 'Corvask之主，今夜换谁来坐？',
  FLIGHT3: '刀剑无眼，多带些药。',
  GUILDBOSS3: '齐心协力，行会首领也要低头。',
  TORTOISE: '神兽寻宝，快慢都有人喝彩。',
  INTRUSION3: '有人闯入了你的领地！',
  BOOMERANG3: '善攻者，也要善守。',
  NOMINELOADING: '夺下此城，岁岁有粮。',
  LADDER: '天梯之上，强者如林。',
  TRIGRAMSCOPY: '八卦生变，步步皆机缘。',
  EXPERIENCECOPY: '悟道谷中，一刻胜十日。',
  SACRED3: '圣地不容喧哗。',
  YUANDANLOADING1: '新岁新程，万事顺遂。',
  COMBATREPORT1: '%s前来掠夺，被你击退，粮草无损。',
  COMBATREPORT2: '%s前来攻城，被你击退，城池无恙。',
  COMBATREPORT3: '%s掠夺了你的城池，抢走%s。',
  COMBATREPORT4: '%s攻占了你的城池。',
  NOMINEBACKYARDFIRE: '后院起火，先回去守城！',
  NOMINEFIND: '%s还没有占领城池',
  NOMINENOATTACK: '此城正在保护中，暂时无法进攻',
  NOMINEOCCUPATION: '此地已没有空闲的城池',
  NOMINEROBNUM: '今日掠夺次数已用完',
  NOMINETOGETHER: '已召集行会兄弟前来助战',
  NOOPENNOW: '此城尚未开放',
  ONMINEOCCUPATIONCD: '占领冷却中，剩余%s',
  ONMINEROBCD: '掠夺冷却中，是否花费%s立即清除？',
  TRIGRAMSCOPY1: '路遇茶摊，歇脚得到%s',
  TRIGRAMSCOPY2: '草丛里闪着光，拾得%s',
  TRIGRAMSCOPY3: '帮老翁推车，获赠%s',
  TRIGRAMSCOPY4: '在古井边许愿，井中浮出%s',
  TRIGRAMSCOPY5: '与樵夫对弈胜出，赢得%s',
  TRIGRAMSCOPY6: '解开石碑谜题，得到%s',
  TRIGRAMSCOPY7: '救下受伤的白鹤，它衔来%s',
  TRIGRAMSCOPY8: '风吹开了一扇暗门，内有%s',
  TRIGRAMSCOPY9: '老友重逢，他塞给你%s',
  TRIGRAMSCOPY10: '击退拦路的强人，缴获%s',
  TRIGRAMSCOPY11: '破除幻阵，阵眼中藏着%s',
  TRIGRAMSCOPY12: '胜过守关人，他奉上%s',
  TRIGRAMSCOPY13: '斩断妖藤，藤心结着%s',
  TRIGRAMSCOPY14: '夜战荒庙，神龛下压着%s',
  TRIGRAMSCOPY15: '以一敌三，赢得喝彩与%s',
  TRIGRAMSCOPY16: '走完八卦一周，天降%s',
  GUILDFLIGHT1: '攻破守护石像，Corvask便在眼前',
  LASTTASK: '主线暂告一段落，新的故事正在书写',
};

/**
 * `Object.keys` returns names like these in the order they are written, which is what the ids rest
 * on. A key made only of digits would be moved to the front. The cast is needed because
 * `Object.keys` is typed as plain strings.
 */
const names = Object.keys(texts) as MsgCodeKey[];

/**
 * `Object.fromEntries` forgets which keys it was given, so the cast restores them. The first type
 * above already guarantees that the list is complete.
 */
export const msgCodeKey = Object.fromEntries(names.map((name, i) => [name, firstId + i])) as Record<
  MsgCodeKey,
  number
>;
/**
 * Rows for the message table, with `idx` read back from the lookup instead of being counted again.
 */
export const namedMessages = names.map((name) => ({ idx: msgCodeKey[name], text: texts[name] }));
