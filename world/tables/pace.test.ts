/*
 * Plays the main line through on paper and judges its pace. The walk takes the tasks in order,
 * turns kills into minutes and experience by the curves, and notes when each level is reached.
 * Along the way it collects gifts that come before they can be opened and tasks in places still
 * closed. The tests then put bounds on the whole time, on single tasks and on the evenness of
 * levels, and count the chapters that ask for reincarnation.
 */
import { expect, it } from 'vitest';
import { TaskType } from '../../src/core/task/TaskType';
import { mainTasks } from './content/tasks';
import { killExperience, levelExperience, minutesFor } from './curves';
import { accessTo, findRow, topLevel } from './lookup';
import { moduleId } from './moduleIds';

/** Somebody who does nothing but what the main line asks: how long each level and each task take him. */
function walkTheLine() {
  // Holds the minute at which each level was reached, level 1 at index 0, so its length is also
  // the current level.
  const levelMinutes = [0];
  const taskMinutes: number[] = [];
  const earlyGifts: string[] = [];
  const closedPlaces: string[] = [];
  let [minutes, experience] = [0, 0];
  const gain = (amount: number): void => {
    experience += amount;
    // One reward may lift several levels, and what is left over counts towards the next.
    for (let level = levelMinutes.length; experience >= levelExperience(level); level++) {
      experience -= levelExperience(level);
      levelMinutes.push(minutes);
    }
  };
  const kill = (): void => {
    // Time moves before the experience is booked, so a level reached by this kill is stamped with
    // its end.
    minutes += minutesFor(1);
    gain(killExperience(levelMinutes.length));
  };
  for (const { name, type, target, count, isLevelGoal, outgrownAt = Infinity, rewards } of mainTasks) {
    // A task outgrown by now is passed over, with its rewards.
    if (levelMinutes.length >= outgrownAt) continue;
    const scene = target[type === TaskType.NPC_VISIT ? 1 : 0]!;
    if (accessTo(scene).some(([, level]) => level > levelMinutes.length)) closedPlaces.push(name);
    const begin = minutes;
    if (isLevelGoal) while (levelMinutes.length < count) kill();
    else if (type === TaskType.MONSTER) for (let kills = 0; kills < count; kills++) kill();
    // Relies on the first reward being the experience.
    gain(rewards[0]![1]);
    // Rewards that are no gifts, or have no condition, count as open from level 0. The check comes
    // after the gain, so a level won by this very task counts.
    const opensAt = rewards.map(([id]) => findRow('gifts', id)?.useConditions?.[0]?.[1] ?? 0);
    if (Math.max(...opensAt) > levelMinutes.length) earlyGifts.push(name);
    taskMinutes.push(minutes - begin);
  }
  return { levelMinutes, taskMinutes, earlyGifts, closedPlaces };
}

it('leads to the top in months, with news every hour and a fight for every level', () => {
  const { levelMinutes, taskMinutes, earlyGifts, closedPlaces } = walkTheLine();
  expect([earlyGifts, closedPlaces]).toEqual([[], []]);
  expect(levelMinutes.length).toBeGreaterThanOrEqual(topLevel - 1);
  const hours = levelMinutes.at(-1)! / 60;
  expect(hours).toBeGreaterThan(90);
  expect(Math.max(...taskMinutes)).toBeLessThan(60);
  // Entry i is the time spent on level i + 1.
  const lengths = levelMinutes.slice(1).map((end, i) => end - levelMinutes[i]!);
  // No level takes much longer than those around it.
  const uneven = lengths.flatMap((length, i) => {
    // Mean of five levels, the one in question included. With four neighbours of 2 minutes, a
    // level is reported once it takes more than 12: at 14 the mean is 4.4 and the bound 13.2. The
    // floor of 0.5 lets any level of up to 1.5 minutes pass.
    const around = lengths.slice(Math.max(0, i - 2), i + 3).reduce((sum, it) => sum + it / 5, 0);
    return length > 3 * Math.max(around, 0.5) ? [i + 1] : [];
  });
  expect(uneven).toEqual([]);
  // From level 11 on, a length of zero would mean that a reward skipped the level without a fight.
  expect(lengths.slice(10).every((length) => length > 0)).toBe(true);
});

it('asks for the next life in every chapter that may bring one: no button on the home screen does', () => {
  const chapters = mainTasks
    .filter(({ type, target }) => type === TaskType.OPEN_VIEW && target[0] === moduleId.reincarnation)
    .map(({ name }) => name.split('·')[0]);
  // One chapter is expected for every ten levels above the first reincarnation: opening at 80 with
  // a top of 200 would ask for 12.
  const opensAt = findRow('Reincarnations', 1)!.level!;
  expect(new Set(chapters).size).toBe((topLevel - opensAt) / 10);
});
