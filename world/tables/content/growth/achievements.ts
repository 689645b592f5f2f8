/*
 * Lays out a ladder of achievements for each kind of deed, and a tower whose levels are paid for
 * with the points they give. A step is a plain number or a value with details, and both end up as
 * arguments of `needs`. Kinds and steps are numbered by their places from 1, and rewards depend on
 * the step's place alone. New kinds therefore belong at the end of the list, and new steps at the
 * end of their ladder.
 */
import { type ConditionKind, needs } from '../../conditions';
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { links } from '../../links';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { starsOfStage } from './treasures';

/** What there is to reach, and details where the kind has them. */
type Step = number | readonly [value: number, details: Readonly<Record<number, number>>];

/**
 * Each `worn` step asks for this many pieces; only the colour in the details rises.
 */
const allPieces = 10;
const wornIn = (color: number): Step => [allPieces, { 1: color }];
/**
 * A stage is reached with the first star after all earlier stages: stage 4 asks for three times
 * `starsOfStage` plus 1. The stage and that first star are repeated in the details.
 */
const stageOfTreasure = (stage: number): Step => [starsOfStage * (stage - 1) + 1, { 0: stage, 1: 1 }];
/**
 * One list shared by four kinds, so a change here moves all four ladders.
 */
const treasureStages = [2, 4, 6, 8].map(stageOfTreasure);

/** Achievements: a ladder of steps for each kind of deed. */
const deeds: { kind: ConditionKind; steps: readonly Step[]; link: number[] }[] = [
  { kind: 'level', steps: [10, 20, 30, 40, 50, 60, 70, 80, 90, 100], link: links.field },
  { kind: 'combat', steps: [5000, 20_000, 50_000, 100_000, 200_000, 500_000], link: links.jinglian },
  { kind: 'personalBosses', steps: [1, 10, 50, 100, 300], link: links.personalBoss },
  { kind: 'arenaFights', steps: [1, 10, 50, 100, 300], link: links.jjc },
  { kind: 'ladderFloor', steps: [5, 20, 40, 60, 80, 100], link: links.bailianta },
  { kind: 'bounties', steps: [5, 50, 100, 300], link: links.monsterOfferReward },
  { kind: 'escorts', steps: [1, 10, 50, 100], link: links.yabiao },
  { kind: 'smelted', steps: [10, 100, 500, 2000], link: links.recycleDes },
  { kind: 'gemPower', steps: [500, 3000, 12_000, 50_000], link: links.gemstone },
  { kind: 'refineLevels', steps: [10, 50, 200, 500], link: links.jinglian },
  { kind: 'playersKilled', steps: [1, 10, 50], link: links.field },
  { kind: 'fieldBosses', steps: [1, 10, 50], link: links.wildBoss },
  { kind: 'worn', steps: [3, 4, 5, 6].map(wornIn), link: links.equipEnter },
  { kind: 'partnerRank', steps: [2, 4, 6, 8].map((rank): Step => [rank, { 0: rank }]), link: links.petEnter },
  { kind: 'shield', steps: treasureStages, link: links.shield },
  { kind: 'wheel', steps: treasureStages, link: links.wing },
  { kind: 'pendant', steps: treasureStages, link: links.medal },
  { kind: 'drum', steps: treasureStages, link: links.bloodStone },
];
/**
 * The second step of the third kind is 302. Both numbers count from 1, and a ladder must stay
 * below 100 steps or it would run into the next kind.
 */
export const achievementId = (kind: number, step: number): number => 100 * kind + step;
/** All achievements together pay for them. */
const topTowerLevel = 40;

/**
 * The points of all steps add up to 2490 and `upCion` over levels 0 to 40 to 2460. One more level
 * would cost 102, far above the 30 left over, so it needs more achievements first. Level 0 is the
 * bare start and has neither award nor property.
 */
export const achievementTables: Tables = {
  achieve: byId(
    deeds.flatMap(({ kind, steps, link }, k) =>
      steps.map(
        (step, s): Row<'achieve'> => ({
          id: achievementId(k + 1, s + 1),
          type: k + 1,
          order: s + 1,
          condition: typeof step === 'number' ? needs(kind, step) : needs(kind, ...step),
          awardItems: [
            [item.boundIngot, 20 * (s + 1)],
            [item.gold, 10_000 * (s + 1)],
          ],
          awardPoints: 10 * (s + 1),
          redirects: link,
        }),
      ),
    ),
  ),
  achieveTower: rowsFrom(0, topTowerLevel, (id) => ({
    id,
    upCion: 20 + 2 * id,
    awardItem: id > 0 ? [[item.boundIngot, 10 * id]] : [],
    property: id > 0 ? powerAt(20 + 2 * id, 0.002 * id) : {},
  })),
};
/**
 * Kinds are numbered from 1 up to and including this.
 */
export const achievementKinds = deeds.length;
