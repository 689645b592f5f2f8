/*
 * Checks the wording of battle reports and the state of target rewards. Both are called directly,
 * without a view; the reports only need the message table that is built beforehand.
 */
import { beforeAll, expect, it } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { rewardOf } from './CityWarRankTargetCellView';
import { describeAttack } from './describeAttack';

/**
 * They get the ids 1 to 4 in this order. Only the third has two gaps, so it alone shows that the
 * name comes before the loss.
 */
const texts = ['%s未得手', '%s败退', '%s抢走%s', '%s攻占此城'];
beforeAll(() =>
  Data.buildData(
    {
      msgCodeKey: Object.fromEntries(texts.map((_, i) => [`COMBATREPORT${i + 1}`, i + 1])),
      msgCodes: Object.fromEntries(texts.map((text, i) => [i + 1, [i + 1, text, 12]])),
    },
    { asyncDataGetter: async () => [] },
  ),
);

// The enemy's name is `<b>` throughout, so each reported line also proves the escaping. Kind 38 is
// not reported and gives an empty text.
it.each([
  { isWin: true, fightType: 31, subType: 1, says: '&lt;b&gt;未得手' },
  { isWin: true, fightType: 32, subType: 2, says: '&lt;b&gt;败退' },
  { isWin: false, fightType: 31, subType: 1, says: '&lt;b&gt;抢走5金币' },
  { isWin: false, fightType: 32, subType: 2, says: '&lt;b&gt;攻占此城' },
  { isWin: false, fightType: 38, subType: 1, says: '' },
])('reports "$says"', ({ says, ...report }) =>
  expect(describeAttack(new pb.CityBattleReport({ ...report, enemyName: '<b>' }), '5金币')).toBe(says),
);

it.each([
  {
    reward: 'waits at its score, also when the server has not counted it',
    score: 100,
    state: null,
    canClaim: true,
  },
  { reward: 'waits when the server says so', score: 120, state: 1, canClaim: true },
  { reward: 'is not there one point below', score: 99, state: null },
  { reward: 'is held back by the server', score: 120, state: 0 },
  { reward: 'is taken once', score: 120, state: 2, isClaimed: true },
])('A reward $reward', ({ score, state, canClaim = false, isClaimed = false }) => {
  // Null stands for a server that has sent no entry for the target of 100.
  const awardType = state === null ? [] : [new pb.PropInfo({ key: 100, value: state })];
  expect(rewardOf({ atScore: score, targetScore: 100, awardType })).toEqual({ canClaim, isClaimed });
});
