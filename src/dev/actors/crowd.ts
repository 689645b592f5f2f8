/*
 * Fills the screen with sixty figures and loads it with movement, damage numbers and effects.
 * Three timer loops share the figures and one counter, which `hurt` and `strike` both advance. The
 * loops hang on a private owner object, so the function returned stops them together and leaves
 * other timers alone.
 */
import { timers } from '#engine';
import type { ActorView } from '../../scene/actor/ActorView';
import { isAttack, MotionIds } from '../../scene/actor/motions';
import { CombatTips } from '../../scene/effect/CombatTips';
import { DIR_DX, DIR_DY } from '../../scene/map/directions';
import { bodiesOf } from './cast';
import type { Stage } from './pages';
import { playEffect } from './playEffect';

const actors = 60;
const columns = 8;
const stepMs = 1000 / 30;
/** With a life of 800 ms forty numbers, with one of 670 ms thirty effects are in the air. */
const numberMs = 20;
const effectMs = 22;
const effects = [1, 2, 3, 4, 6, 9, 1001, 1002, 1003, 1005];

/** A full screen: everybody walks or strikes, is hurt and speaks of it. */
export function showCrowd({ left, top, cast }: Stage): () => void {
  const bodies = bodiesOf('monster');
  const views = Array.from({ length: actors }, (_, index): ActorView => {
    const place = {
      x: left + 10 + (index % columns) * 84,
      y: top + 200 + Math.floor(index / columns) * 125,
      dir: index % 8,
    };
    const view =
      index % 2
        ? cast.role(place, `侠客${index}`, { body: 1000 + (index % 10), weapon: 3005, wings: 1005 })
        : cast.monster(place, bodies[index % 6]!);
    // Every third figure strikes on the spot, which makes 20 that attack and 40 that run.
    view.motion = index % 3 ? MotionIds.run : MotionIds.attack;
    return view;
  });
  const owner = {};
  let round = 0;
  // 7 and 60 have no common divisor, so sixty rounds in a row would reach every figure; round 9
  // gives 63 % 60 = 3.
  const pick = (): ActorView => views[(round * 7) % actors]!;
  const walk = (): void => {
    // The way turns each second, so the runners go back over their steps and stay about where they
    // began.
    const way = Math.floor(performance.now() / 1000) % 2 ? 1 : -1;
    for (const view of views) {
      if (isAttack(view.motion)) continue;
      view.translateTo(view.x + DIR_DX[view.dir]! * way, view.y + DIR_DY[view.dir]! * way);
    }
    // The figures have moved, so their order on the map is settled anew.
    cast.map.sortSceneObj(3);
  };
  const hurt = (): void => {
    round++;
    const view = pick();
    CombatTips.blood({ actorView: view, actorType: 0 }, { actorView: view, actorType: 0 }, -1000 - round);
    view.setHp(50 + ((round * 13) % 50), 100);
  };
  const strike = (): void => {
    round++;
    // Source and target step by 7 and by 11, so in every fifteenth round they are the same figure:
    // round 15 gives 45 for both.
    playEffect(effects[round % effects.length]!, pick(), views[(round * 11) % actors]!);
  };
  timers.loop(stepMs, owner, walk);
  timers.loop(numberMs, owner, hurt);
  timers.loop(effectMs, owner, strike);
  return () => timers.clearAll(owner);
}
