/*
 * Checks the ranking and text helpers with plain data, and the strip of waves with the real
 * layouts and classes. The strip can only be built after components, view classes and skin map are
 * registered, in that order here.
 */
import { describe, expect, it } from 'vitest';
import { registerLoginComponents } from '../../base/components';
import { registerViewClass } from '../../base/registerViewClass';
import { pass } from '../../base/testing';
import { View } from '../../base/View';
import { shareText } from './FightRankRewardDlg';
import { rankGuilds } from './guildRanks';
import {
  MissionBossIcon,
  MissionMonsterIcon,
  MissionProgressBar,
  MonsterProgressView,
} from './MonsterProgressView';
import layouts from './panels.layout';
import { rankByScore } from './rankRows';

// The share is cut and not rounded, since two thirds read 66.66. A negative total gives no text.
it.each([
  [1, 3, '33.33%'],
  [2, 3, '66.66%'],
  [5, -1, ''],
])('%s of %s reads "%s"', (score, total, text) => expect(shareText(score, total)).toBe(text));

it('ranks the later of equal players first', () =>
  expect(
    rankByScore([
      { id: 1, score: 5 },
      { id: 2, score: 9 },
      { id: 3, score: 5 },
    ]).map(({ id, rank }) => [id, rank]),
  ).toEqual([
    [2, 1],
    [3, 2],
    [1, 3],
  ]));

// The -1 of guild 3 counts as 0, so it ties with guild 1 and, being later, goes first. Guild 4 has
// the most points but belongs to the second group.
it('ranks guilds group by group, those without points last', () => {
  const guild = (guildId: number, value: number) => ({ guildId, value: BigInt(value), name: '', logoId: 0 });
  const groups = [[guild(1, 0), guild(2, 7), guild(3, -1)], [guild(4, 9)]];
  expect(rankGuilds(groups as never).map(({ id, rank }) => [id, rank])).toEqual([
    [2, 1],
    [3, 2],
    [1, 3],
    [4, 4],
  ]);
});

describe('the waves of a copy', () => {
  const wave = { attackType: 0, bossIcon: '' };

  it('stand in a row, and the way to the next fills up', async () => {
    registerLoginComponents();
    const classes = { MissionBossIcon, MissionMonsterIcon, MissionProgressBar, MonsterProgressView };
    for (const [name, type] of Object.entries(classes)) registerViewClass(type, name);
    View.setSkinMap({ ...layouts });
    const strip = new MonsterProgressView();
    strip.initProgress(1, [wave, wave, wave]);
    const parts = strip.boxWaves.children as readonly View[];
    const placesOf = (type: typeof View) =>
      parts
        .filter((part) => part instanceof type)
        .map(({ x }) => x)
        .sort((one, other) => one - other);
    // Icons of 60 start 122 apart, so the last one ends at 304, the width of the strip.
    expect(placesOf(MissionMonsterIcon)).toEqual([0, 122, 244]);
    // A bar of 70 runs from 56 to 126 and so reaches 4 pixels under the icon on either side.
    expect(placesOf(MissionProgressBar)).toEqual([56, 178]);
    expect(strip.width).toBe(304);

    const filled = () =>
      parts.flatMap((part) => (part instanceof MissionProgressBar ? part.value : [])).sort();
    // Sorted values, so this tells how many bars are full but not which.
    expect(filled()).toEqual([0, 1]);
    strip.doNext();
    // Gives the bar time to fill up.
    await pass(400);
    expect(filled()).toEqual([1, 1]);
    // Both bars are full by now; this step only has to run through without an error.
    strip.doNext();
    await pass(400);
    strip.destroy();
  });
});
