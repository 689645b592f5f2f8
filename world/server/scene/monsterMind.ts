/*
 * Decides what a monster does when its turn comes. `act` goes on with a running channel first,
 * then finds or drops a target, and then strikes with a skill or takes one step. The target, the
 * channel and `nextActionAtMs` stay on the monster between turns. `act` sets that time but does
 * not check it, so calling it early makes the monster act early.
 */
import { pb } from '#pb';
import { AttackType } from '../../../src/battle/actor/monster/AttackType';
import { isWalkable, type Point } from '../../maps/plan';
import { monsterSkill } from '../../tables/content/skills';
import { findRow } from '../../tables/lookup';
import { type Actor, cellsBetween, type MonsterActor, toPixels } from './actors';
import { binding } from './buffs';
import type { Scene } from './Scene';

/**
 * Speed 360 makes a cell last a second, 720 half of one.
 */
const msPerCell = (speed: number): number => 360_000 / speed;
/** A monster gives up when it is this far from home. */
const leash = 14;
const attackMs = 1500;
/** Common ones wait to be attacked, and so do people. */
const peaceful: readonly (number | undefined)[] = [0, AttackType.ROLE_MODEL];

/** One thing that a monster does: strike, come closer or go home. */
export function act(scene: Scene, monster: MonsterActor, now: number): void {
  const { row, at } = monster;
  if (monster.channel) {
    goOn(scene, monster, now);
    return;
  }
  if (monster.has(binding) || row.attackType === AttackType.PASSIVE) return;
  // A target once chosen is kept even when somebody else comes nearer; an aggressive monster
  // without one searches again at its next turn.
  monster.target ??= !peaceful.includes(row.attackType) ? nearestFoe(scene, monster, row.seeDistance!) : null;
  const { target } = monster;
  if (!target?.isAlive || !scene.actors.has(target.objId) || cellsBetween(at, monster.home) > leash) {
    monster.target = null;
    if (at.x !== monster.home.x || at.y !== monster.home.y) step(scene, monster, monster.home, now);
    return;
  }
  const distance = cellsBetween(at, target.at);
  // Wide ones strike over their own edge.
  const reachOf = (id: number): number => Math.max(findRow('skill', id)!.attackDistance!, row.radius!);
  // The strongest skill that is ready and reaches.
  const skillId = row
    .skillIds!.toReversed()
    .find((id) => id !== monsterSkill.lastBlow && distance <= reachOf(id) && monster.tryUse(id, now));
  if (skillId === undefined) {
    // The first skill alone decides about coming closer: when it reaches but is not ready, the
    // monster stands and waits.
    if (distance > reachOf(row.skillIds![0]!)) step(scene, monster, target.at, now);
    return;
  }
  monster.nextActionAtMs = now + attackMs;
  const { aoeMax = 0, effectRadius = [0], continuePeriod } = findRow('skill', skillId)!;
  const near = aoeMax ? foesAround(scene, monster, target.at, effectRadius[0]!) : [];
  // The target may be among those around it, so the set removes the double; standing first, it is
  // never cut off. With `aoeMax` 3 and five foes near, it and two others are struck.
  const targets = [...new Set([target, ...near])].slice(0, aoeMax || 1);
  scene.broadcast(
    new pb.AttackNtf({
      attackerId: monster.objId,
      skillId,
      dir: directionOf(target.at.x - at.x, target.at.y - at.y),
      objIds: targets.map(({ objId }) => objId),
    }),
  );
  scene.strike(monster, targets, skillId, 0);
  if (skillId === monsterSkill.pounce && target.isAlive) scene.seize(monster, target);
  if (!continuePeriod) return;
  const [periodMs, times] = continuePeriod as [number, number];
  // A period of 500 and 6 times end the channel after 3000 ms. `goOn` stops at that moment instead
  // of striking, so with punctual turns five strikes follow the one above, six in all.
  monster.channel = { skillId, endsAtMs: now + periodMs * times };
  monster.nextActionAtMs = now + periodMs;
}

/** Strikes whoever is near, again and again, until the time is up or somebody stops it. */
function goOn(scene: Scene, monster: MonsterActor, now: number): void {
  const { skillId, endsAtMs } = monster.channel!;
  const { effectRadius, continuePeriod } = findRow('skill', skillId)!;
  if (now >= endsAtMs || monster.has(binding)) {
    monster.channel = null;
    scene.broadcast(new pb.AttackEndNtf({ attackerId: monster.objId, skillId }));
    return;
  }
  monster.nextActionAtMs = now + continuePeriod![0]!;
  // The circle lies around the monster, not its target, and `aoeMax` does not limit it.
  scene.strike(monster, foesAround(scene, monster, monster.at, effectRadius![0]!), skillId, 0);
}

export const foesAround = (scene: Scene, monster: MonsterActor, at: Point, cells: number): Actor[] =>
  foesOf(scene, monster).filter((it) => cellsBetween(it.at, at) <= cells);

/** Follows a way that somebody else has chosen, one cell nearer to the goal. */
export function step(scene: Scene, monster: MonsterActor, goal: Point, now: number): void {
  const { at, row } = monster;
  if (row.irremovable) return;
  const next = { x: at.x + Math.sign(goal.x - at.x), y: at.y + Math.sign(goal.y - at.y) };
  const ways = [next, { x: next.x, y: at.y }, { x: at.x, y: next.y }];
  // From (5,5) towards (8,3) it tries (6,4), (6,5) and (5,4). On a straight way one of the three
  // is its own cell, which is ruled out.
  const free = ways.find((it) => (it.x !== at.x || it.y !== at.y) && isWalkable(scene.plan, it.x, it.y));
  // Set before the blocked case returns, so a monster that finds no way waits as long as one that
  // walks.
  monster.nextActionAtMs = now + msPerCell(row.speed!);
  if (!free) return;
  const dir = directionOf(free.x - at.x, free.y - at.y);
  monster.at = free;
  scene.broadcast(new pb.SceneMoveNtf({ objId: monster.objId, ...toPixels(free), dir, moveAction: 1 }));
}

const foesOf = (scene: Scene, monster: MonsterActor): Actor[] =>
  [...scene.actors.values()].filter((it) => it.isAlive && it.controller && it.teamId !== monster.teamId);

function nearestFoe(scene: Scene, monster: MonsterActor, cells: number): Actor | null {
  const near = foesOf(scene, monster).filter((it) => cellsBetween(monster.at, it.at) <= cells);
  return near.sort((a, b) => cellsBetween(monster.at, a.at) - cellsBetween(monster.at, b.at))[0] ?? null;
}

/** 0 is up, then clockwise. */
export function directionOf(dx: number, dy: number): number {
  // Rows go by `dy` and columns by `dx`, with y growing downwards: (1,-1) is up and right, 1. No
  // distance at all gives 4.
  return [
    [7, 0, 1],
    [6, 4, 2],
    [5, 4, 3],
  ][Math.sign(dy) + 1]![Math.sign(dx) + 1]!;
}
