/*
 * Lets players activate curiosities, wear one per type and raise each in strength, stars and
 * stages. Activation writes a strength of 0, and the presence of that key is what the other
 * requests check before they touch anything. The three upgrades share climb and differ in the
 * counter they raise and the price they quote. propertiesOf joins all three counters into
 * properties, which feed both the record sent to the client and the hero's power.
 */
import { pb } from '#pb';
import { rowsOf } from '../../tables/build';
import { combatOf } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Row } from '../../tables/rows';
import { powerChanged, sum } from '../core/hero';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player, Stack } from '../player';

const curiositiesOf = () => ({
  /** By curiosity; only those that have been activated have a strength. */
  strengths: {} as Record<number, number>,
  stars: {} as Record<number, number>,
  stages: {} as Record<number, number>,
  /** By kind. */
  worn: {} as Record<number, number>,
});

type Curiosity = Row<'ArtifactCuriositiess'>;
type Tier = Row<'ArtifactExpressions'>;

const tiers = new Map<number, Tier[]>();
// Tiers keep the order of the table, and tierOf takes the last one that fits, so lvl has to rise
// within each curiosity. With tiers at lvl 1 and 10, strength 8 still uses the first and strength
// 9 the second.
for (const row of rowsOf('ArtifactExpressions').values()) {
  const those = tiers.get(row.artifactId!) ?? [];
  tiers.set(row.artifactId!, [...those, row]);
}
/** The one by which the next level is reckoned. */
const tierOf = (id: number, strength: number): Tier | undefined =>
  tiers.get(id)?.findLast(({ lvl }) => lvl! <= strength + 1);

/**
 * Growth is linear on the base amount and rounded down at the end: 100 with a share of 0.1 over 3
 * levels gives 130.
 */
const grown = (amount: number, share: number, levels: number): number =>
  Math.floor(amount + amount * share * levels);

/**
 * Needs an active curiosity, since both the strength and its tier are taken to exist.
 */
function propertiesOf(player: Player, id: number): Properties {
  const { strengths, stars, stages } = player.part(curiositiesOf);
  const { properties = {}, stageProperties = [] } = findRow('ArtifactCuriositiess', id)!;
  const strength = strengths[id]!;
  const { display = {}, displayup = 0, lvl = 1 } = tierOf(id, strength)!;
  const change = (amounts: Properties, to: (amount: number) => number): Properties =>
    Object.fromEntries(Object.entries(amounts).map(([key, amount]) => [key, to(amount)]));
  // Strength grows the tier's display amounts, stars multiply the base properties, and each stage
  // adds one more pair of stageProperties. At strength 0 in a tier of lvl 1 growth is zero levels,
  // so display counts as it stands; without stars the base properties come to 0.
  return Object.fromEntries(
    sum([
      change(display, (amount) => grown(amount, displayup, strength + 1 - lvl)),
      change(properties, (amount) => Math.floor(amount * (stars[id] ?? 0))),
      Object.fromEntries(stageProperties.slice(0, stages[id] ?? 0)),
    ]),
  );
}

function recordOf(player: Player, id: number): pb.Curiosity {
  const { strengths, stars, stages, worn } = player.part(curiositiesOf);
  // Worn is true only while the slot of its type holds this very id. Stars and stages stay
  // undefined until their first upgrade.
  return new pb.Curiosity({
    id,
    wear: Number(worn[findRow('ArtifactCuriositiess', id)!.type!] === id),
    strength: strengths[id],
    star: stars[id],
    grade: stages[id],
    combat: BigInt(combatOf(propertiesOf(player, id))),
  });
}

export const activeCuriosities = (player: Player): number =>
  Object.keys(player.part(curiositiesOf).strengths).length;

export const wornCuriosities = (player: Player): number[] => Object.values(player.part(curiositiesOf).worn);

/**
 * Tests for the key, not the value, because a strength of 0 is active.
 */
const isActive = (player: Player, id: number): boolean => id in player.part(curiositiesOf).strengths;

function activeRow(player: Player, id: number): Curiosity {
  if (!isActive(player, id)) throw new Refusal(1, '请先激活');
  return findRow('ArtifactCuriositiess', id)!;
}

export const curiosities: Feature = {
  answers: {
    ArtifactLoaderReq: (_, player) =>
      new pb.ArtifactLoaderAck({
        artifactItems: Object.keys(player.part(curiositiesOf).strengths).map((id) =>
          recordOf(player, Number(id)),
        ),
      }),

    ArtifactActivationReq({ artifactId: id }, player) {
      const row = findRow('ArtifactCuriositiess', id);
      // A row without showArtifact is refused just like an unknown id.
      if (!row?.showArtifact || isActive(player, id)) throw new Refusal(1, '无法激活');
      const goodsChanges = player.trade({ costs: row.activation! });
      // The entry has to exist before powerChanged and recordOf, which both reckon with the
      // strength.
      player.part(curiositiesOf).strengths[id] = 0;
      powerChanged(player);
      return new pb.ArtifactActivationAck({ artifactItem: recordOf(player, id), goodsChanges });
    },

    ArtifactWearReq({ artifactId: id }, player) {
      // Replaces whatever was worn of the same type. An inactive id throws in activeRow before the
      // slot is written.
      player.part(curiositiesOf).worn[activeRow(player, id).type!] = id;
      return new pb.ArtifactWearAck({ artifactItem: recordOf(player, id) });
    },

    ArtifactStrengthReq({ artifactId: id }, player) {
      const { levelCap = 0 } = activeRow(player, id);
      const { goods } = climb(player, player.part(curiositiesOf).strengths, id, (strength) => {
        // strength is the level aimed at, and tierOf adds one itself, hence the - 1. Beyond
        // levelCap no price is offered.
        const tier = strength <= levelCap ? tierOf(id, strength - 1) : undefined;
        // Runs only when a tier was found. A base amount of 10 with itemup 0.5 in a tier of lvl 1
        // costs 20 for strength 3, as two levels of growth are added.
        const price = ([itemId, amount]: readonly [number, number]): Stack => [
          itemId,
          grown(amount, tier!.itemup!, strength - tier!.lvl!),
        ];
        return tier && { costs: tier.item!.map(price) };
      });
      return new pb.ArtifactStrengthAck({ artifactItem: recordOf(player, id), goodsChanges: goods });
    },

    ArtifactStarReq({ artifactId: id }, player) {
      const { starMax = 0, starRes } = activeRow(player, id);
      // Every star costs the same, and a row without starMax allows none.
      const { goods } = climb(player, player.part(curiositiesOf).stars, id, (star) =>
        star <= starMax ? { costs: starRes! } : undefined,
      );
      return new pb.ArtifactStarAck({ artifactItem: recordOf(player, id), goodsChanges: goods });
    },

    ArtifactGradeReq({ artifactId: id }, player) {
      const { stageMax = 0, stageRes } = activeRow(player, id);
      const { goods } = climb(player, player.part(curiositiesOf).stages, id, (stage) =>
        stage <= stageMax ? { costs: stageRes! } : undefined,
      );
      return new pb.ArtifactGradeAck({ artifactItem: recordOf(player, id), goodsChanges: goods });
    },
  },

  power(player) {
    const ids = Object.keys(player.part(curiositiesOf).strengths).map(Number);
    return { [moduleId.fabaojianglin]: Object.fromEntries(sum(ids.map((id) => propertiesOf(player, id)))) };
  },

  /** Some of the first kinds; those of the last are still to come. */
  master(player) {
    // Picked by their place in the table, so a change in row order changes which curiosities are
    // handed out.
    const [first, second, third, , fifth, sixth, , , ninth] = rowsOf('ArtifactCuriositiess').keys();
    const state = player.part(curiositiesOf);
    // Each curiosity given stars, stages or a slot below also needs its strength here, or it would
    // count as inactive.
    Object.assign(state.strengths, { [first!]: 34, [second!]: 100, [fifth!]: 12 });
    Object.assign(state.stars, { [first!]: 4, [second!]: 10 });
    Object.assign(state.stages, { [first!]: 2, [second!]: 5 });
    Object.assign(state.worn, { 0: first, 1: fifth });
    const owned = [first, third, fifth, sixth, ninth].map((id): Stack => [id!, 5]);
    player.give(...owned, [item.ringDust, 2000]);
  },
};
