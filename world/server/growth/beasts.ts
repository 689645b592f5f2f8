/*
 * Lets players unlock beasts and light their nodes one after another. A single number per beast,
 * the count of lit nodes, is all that is stored: the current node, the stage, the properties for
 * the hero's power and the strength of the beast's skill are all derived from it. An absent entry
 * means locked, while 0 means unlocked with nothing lit.
 */
import { pb } from '#pb';
import { rowsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player } from '../player';

const nodesOfStage = 6;
/** Lit nodes of each unlocked beast. */
const beastsOf = (): Record<number, number> => ({});

/**
 * The list counts from 0, so 9 lit nodes point at entry 8; with none lit the id is 0.
 */
const nodeOf = (beastId: number, lit: number): number =>
  lit ? findRow('GodBeasts', beastId)!.nodeList![lit - 1]! : 0;
/**
 * Only full groups of six count: 11 lit nodes are stage 1, 12 are stage 2.
 */
const stageOf = (lit: number): number => Math.floor(lit / nodesOfStage);

const mapOf = (beasts: Record<number, number>, value: (beastId: number, lit: number) => number) =>
  new Map(Object.entries(beasts).map(([id, lit]) => [Number(id), value(Number(id), lit)]));

const beastIds = [...rowsOf('GodBeasts').keys()];

/** They lend their skills once all of them have reached their first stage. */
export function beastSkillLevel(player: Player, skillId: number): number {
  const own = player.part(beastsOf);
  const isOfBeast = beastIds.some((id) => findRow('GodBeasts', id)!.skill === skillId);
  // A locked beast counts as stage 0, so a single one holds back the skills of all.
  return isOfBeast && beastIds.every((id) => stageOf(own[id] ?? 0) > 0) ? 1 : 0;
}

/** What a beast adds to the blow of its skill. */
export function beastStrength(player: Player, skillId: number): number {
  const id = beastIds.find((beast) => findRow('GodBeasts', beast)!.skill === skillId);
  return id ? findRow('GodBeasts', id)!.levelDamage! * stageOf(player.part(beastsOf)[id] ?? 0) : 0;
}

export const beasts: Feature = {
  answers: {
    GodBeastReq(_, player) {
      const own = player.part(beastsOf);
      return new pb.GodBeastAck({
        godBeastMap: mapOf(own, nodeOf),
        godBeastStageMap: mapOf(own, (_id, lit) => stageOf(lit)),
      });
    },

    GodBeastUnlockReq({ beastId }, player) {
      const row = findRow('GodBeasts', beastId);
      const own = player.part(beastsOf);
      // Compared with undefined because 0 is the value of a beast just unlocked.
      if (!row || own[beastId] !== undefined) throw new Refusal(1, '神兽已解锁');
      if (player.level < row.unlockLevel!) throw new Refusal(1, `达到${row.unlockLevel}级解锁`);
      const goodsChanges = player.trade({ costs: row.unlockCost! });
      // Written after the trade, so a trade that throws leaves the beast locked.
      own[beastId] = 0;
      return new pb.GodBeastUnlockAck({ beastId, goodsChanges });
    },

    GodBeastActiveReq({ beastId }, player) {
      const own = player.part(beastsOf);
      if (own[beastId] === undefined) throw new Refusal(1, '神兽尚未解锁');
      const { level: lit, goods } = climb(player, own, beastId, (next) => {
        // next is the count being aimed at, so its node lies at next - 1. Past the end of the
        // list, id 0 is looked up instead.
        const node = findRow('GodBeastNodes', findRow('GodBeasts', beastId)!.nodeList![next - 1] ?? 0);
        return node && { costs: node.activeCost! };
      });
      return new pb.GodBeastActiveAck({
        nodeId: nodeOf(beastId, lit),
        beastStage: stageOf(lit),
        goodsChanges: goods,
      });
    },
  },

  power(player) {
    const gains = Object.entries(player.part(beastsOf)).flatMap(([id, lit]) =>
      findRow('GodBeasts', Number(id))!
        .nodeList!.slice(0, lit)
        .map((node) => findRow('GodBeastNodes', node)!.property!),
    );
    return { [moduleId.godBeast]: Object.fromEntries(sum(gains)) };
  },
  // The counts 9, 11, 6 and 7 each come to stage 1, the least that beastSkillLevel asks of a
  // beast.
  master: (player) => Object.assign(player.part(beastsOf), { 1: 9, 2: 11, 3: 6, 4: 7 }),
};
