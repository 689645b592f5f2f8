import { pb } from '#pb';
import { AwardStatus, awardStatusOf } from '../../../src/shell/constants/awardStatus';
import { conditionKind } from '../../../src/shell/constants/conditionKind';
import { idsOf } from '../../tables/build';
import type { ConditionKind } from '../../tables/conditions';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { reachedBy } from './meets';

const wayOf = () => ({
  /** Chapters whose boss is beaten. */
  finished: 0,
  claimed: new Set<number>(),
  killsIn: new Map<number, number>(),
  /** Tasks of which the client has heard that they are done. */
  told: new Set<number>(),
});

const lastChapter = (): number => idsOf('growingRoadChapters').at(-1)!;
const taskRow = (id: number): Row<'growingRoads'> => findRow('growingRoads', id)!;
const tasksOf = (chapter: number): number[] =>
  idsOf('growingRoads').filter((id) => taskRow(id).chapterId === chapter);

/** The chapter on which the player is; the last one, when he has finished them all. */
export const chapterOf = (player: Player): number => Math.min(player.part(wayOf).finished + 1, lastChapter());

function taskOf(player: Player, id: number) {
  const [kind, needed, details] = taskRow(id).condition!;
  const { claimed, killsIn } = player.part(wayOf);
  const scene = Number(Object.values(details)[0]);
  const reached = kind === conditionKind.killsIn ? (killsIn.get(scene) ?? 0) : reachedBy(player, kind);
  const isClaimed = claimed.has(id);
  return {
    id,
    progress: isClaimed ? needed : Math.min(reached, needed),
    awardStatus: awardStatusOf(reached >= needed, isClaimed),
  };
}

function chapterStatus(player: Player, chapter: number): number {
  const { finished, claimed } = player.part(wayOf);
  const isDone = tasksOf(chapter).every((id) => claimed.has(id));
  return awardStatusOf(isDone, chapter <= finished);
}

/** The boss of a chapter meets only those who have done all its tasks, and only once. */
export function checkChallenge(player: Player): void {
  const state = chapterStatus(player, chapterOf(player));
  if (state === AwardStatus.claimed) throw new Refusal(1, '已完成所有章节');
  if (state !== AwardStatus.claimable) throw new Refusal(1, '完成所有任务后可以挑战');
}

/** The boss has fallen: the next chapter begins. Answers what the finished one brings. */
export function finishChapter(player: Player): readonly Stack[] {
  const chapter = chapterOf(player);
  player.part(wayOf).finished = chapter;
  player.push(new pb.GrowingRoadNtf());
  return findRow('growingRoadChapters', chapter)!.chapterReward!;
}

/** Tells of tasks that have just been done. */
function tellDone(player: Player, isConcerned: (kind: number) => boolean): void {
  const { told } = player.part(wayOf);
  const done = tasksOf(chapterOf(player)).filter(
    (id) =>
      !told.has(id) &&
      isConcerned(taskRow(id).condition![0]) &&
      taskOf(player, id).awardStatus === AwardStatus.claimable,
  );
  if (done.length === 0) return;
  for (const id of done) told.add(id);
  player.push(new pb.GrowingRoadNtf());
}

/** Kinds of deeds that change with the role's power, whatever has raised it. */
const powerKinds: readonly number[] = [conditionKind.combat, conditionKind.refineLevels];
const concerns = (deed: ConditionKind) => (kind: number) =>
  deed === 'combat' ? powerKinds.includes(kind) : kind === conditionKind[deed];

export const growingRoad: Feature = {
  answers: {
    LoadGrowingRoadReq(_, player) {
      const chapters = Array.from({ length: chapterOf(player) }, (_, i) => i + 1);
      return new pb.LoadGrowingRoadAck({
        chapters: chapters.map((id) => ({ id, awardStatus: chapterStatus(player, id) })),
        roads: chapters.flatMap(tasksOf).map((id) => taskOf(player, id)),
      });
    },

    /** What a chapter brings comes with the victory over its boss. */
    GrowingRoadAwardReq({ id, isChapter }, player) {
      if (isChapter) throw new Refusal(1, '击败本章首领后即可获得');
      const isListed =
        idsOf('growingRoads').includes(id) && Number(taskRow(id).chapterId) <= chapterOf(player);
      if (!isListed || taskOf(player, id).awardStatus !== AwardStatus.claimable)
        throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...taskRow(id).reward!);
      player.part(wayOf).claimed.add(id);
      return new pb.GrowingRoadAwardAck({ goodsChanges });
    },
  },

  killed(killer, _, sceneId) {
    const { killsIn } = killer.part(wayOf);
    killsIn.set(sceneId, (killsIn.get(sceneId) ?? 0) + 1);
    tellDone(killer, (kind) => kind === conditionKind.killsIn);
  },
  did: (player, deed) => {
    if (deed !== 'killsIn') tellDone(player, concerns(deed));
  },
  /** Power rises with the level. */
  levelUp: (player) => tellDone(player, (kind) => concerns('level')(kind) || concerns('combat')(kind)),

  /** He stands before the boss of the fourth chapter. */
  master(player) {
    const way = player.part(wayOf);
    way.finished = 3;
    for (const chapter of [1, 2, 3, 4]) for (const id of tasksOf(chapter)) way.claimed.add(id);
  },
};
