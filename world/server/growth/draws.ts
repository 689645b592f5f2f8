/*
 * Does what follows a draw of any kind: it records the prizes, adds to the weekly score and
 * announces great prizes to the server. The score lives in the progress of the drawScore activity,
 * whose round begins with the week. Players redeem its steps themselves, and what they reached but
 * left unclaimed is mailed when the round ends.
 */
import { item } from '../../tables/itemIds';
import { itemRow } from '../../tables/lookup';
import { weekSeconds } from '../clock';
import { progressIn, type ServerActivity, tellProgress, toItems } from '../events/activities';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { announce } from '../social/chat';
import { sendForgotten } from '../social/mail';

const pointsPerDraw = 10;
const mostRecords = 200;
const claimed = 2;
/** Quality of prizes that all of the server hears of over their home screens. */
export const greatQuality = 6;
const rareWon = 101;

const recordsOf = (): { itemId: number; timeUnix: number }[] => [];

/** The latest first. */
export const recordsIn = (player: Player, start: number, count: number) =>
  player.part(recordsOf).slice(start, start + count);

/** Points come with every draw. */
export const pointsFor = (draws: number): Stack => [item.curiosityScore, pointsPerDraw * draws];

/** After draws of any kind. */
export function noteDraws(player: Player, prizes: readonly Stack[]): void {
  const timeUnix = player.clock.nowSeconds;
  const records = player.part(recordsOf);
  // Reversed so that the last prize of a batch comes first: a then b, put before z, reads b, a, z.
  records.unshift(...prizes.map(([itemId]) => ({ itemId, timeUnix })).reverse());
  // The minimum matters, because setting a larger length would pad the list with empty entries.
  records.length = Math.min(records.length, mostRecords);
  progressIn(player, drawScore.id).total += pointsPerDraw * prizes.length;
  // Put off until the current synchronous work is done, so the handler that called can finish
  // first.
  setImmediate(() => tellProgress(player, drawScore.id));
}

/** However often one draw has brought the same. */
export function praise(player: Player, prizes: readonly Stack[]): void {
  // An item without a row counts as quality 0 and is passed over.
  const great = new Set(prizes.map(([id]) => id).filter((id) => (itemRow(id)?.color ?? 0) >= greatQuality));
  for (const id of great) announce(player, rareWon, [player.nickName, `@item|${id}@`]);
}

/** Points of a week, and what they bring. */
const steps: readonly { points: number; rewards: Stack[] }[] = [
  {
    points: 100,
    rewards: [
      [item.starStone, 5],
      [item.refineStone, 20],
    ],
  },
  {
    points: 300,
    rewards: [
      [item.partnerSoul, 1],
      [item.ringDust, 20],
    ],
  },
  {
    points: 600,
    rewards: [
      [item.summonToken, 5],
      [item.breakStone, 3],
    ],
  },
  {
    points: 1000,
    rewards: [
      [item.summonToken, 10],
      [item.ringCore, 2],
    ],
  },
  {
    points: 2000,
    rewards: [
      [item.summonToken, 20],
      [item.godSkillPage, 3],
      [item.ingot, 300],
    ],
  },
];

export const drawScore: ServerActivity = {
  id: 801,
  type: 3,
  // A new week start means a new round.
  round: (clock) => clock.weekStartSeconds,
  conf: ({ clock }) => ({
    startTime: clock.weekStartSeconds,
    endTime: clock.weekStartSeconds + weekSeconds,
    title: '寻宝达标',
    exValues: JSON.stringify(steps.map(({ points }) => points)),
    items: JSON.stringify(steps.map(({ rewards }) => [toItems(rewards)])),
  }),
  // index counts from 1, so 0 or a number past the last step finds nothing and is refused. Claims
  // are marked under the step's points, not its index, and ended reads them the same way.
  redeem(_, { total, props }, { index }) {
    const step = steps[index - 1];
    if (!step || total < step.points) throw new Refusal(1, '未达到领取条件');
    if (props.get(step.points) === claimed) throw new Refusal(1, '已获取奖励');
    props.set(step.points, claimed);
    return { gains: step.rewards };
  },
  ended(player, { total, props }) {
    // With 650 points and only the step of 100 claimed, the rewards for 300 and 600 go out
    // together in one list.
    const missed = steps.filter(({ points }) => total >= points && props.get(points) !== claimed);
    sendForgotten(
      player,
      '寻宝达标',
      missed.flatMap(({ rewards }) => rewards),
    );
  },
};

export const draws: Feature = { activities: [drawScore] };
