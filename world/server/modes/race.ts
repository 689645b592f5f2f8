/*
 * Drives a race among the scene's monsters from the scene's `update`. After a wait it moves them
 * in fixed steps, tells the players of each move and arrival, and gives out gold when the last
 * racer is in.
 */
import { pb } from '#pb';
import { track } from '../../tables/content/modes/copies';
import { item } from '../../tables/itemIds';
import { toPixels } from '../scene/actors';
import type { Scene, SceneRules } from '../scene/Scene';

const waitSeconds = 15;
const stepMs = 400;
const right = 2;

/** Four racers run along the lane while the players watch. A draw a step decides who gets ahead. */
export function race(scene: Scene): SceneRules {
  scene.populate();
  // Racers follow the race and not their own minds.
  scene.asleep = true;
  // A racer's place in this list is its number in `arrived`.
  const racers = scene.monsters;
  const startsAt = scene.clock.nowSeconds + waitSeconds;
  const arrived: number[] = [];
  let racing = false;
  let nextStepAtMs = startsAt * 1000;

  const info = () =>
    new pb.TortoiseFightInfoNtf({
      countDown: Math.max(0, startsAt - scene.clock.nowSeconds),
      tortoisesIds: racers.map(({ objId }) => objId),
      racing,
    });

  function stepAll(): void {
    racers.forEach((racer, index) => {
      // A draw below 0.25 costs a racer this step. Of two that arrive in the same step, the one
      // earlier in the list ranks first.
      if (arrived.includes(index) || scene.clock.chance() < 0.25) return;
      racer.at = { x: racer.at.x + 1, y: racer.at.y };
      const { objId } = racer;
      scene.broadcast(new pb.SceneMoveNtf({ objId, ...toPixels(racer.at), dir: right, moveAction: 1 }));
      if (racer.at.x < track.finish) return;
      arrived.push(index);
      scene.broadcast(new pb.TortoiseReachEndInfoNtf({ objId, tortoiseIdxs: [...arrived] }));
    });
  }

  return {
    joined: (player) => player.push(info()),
    update(now) {
      // Also keeps the gold from being given twice, since all have arrived by then.
      if (now < nextStepAtMs || arrived.length === racers.length) return;
      if (!racing) {
        racing = true;
        scene.broadcast(info());
      }
      // Makes up for late updates: one that comes 1000 ms after the start runs the steps of 0, 400
      // and 800.
      for (; nextStepAtMs <= now; nextStepAtMs += stepMs) stepAll();
      if (arrived.length < racers.length) return;
      for (const { player } of scene.players.values()) {
        const gift = { index: item.gold, count: 5000 };
        player.push(new pb.BagForceNtf({ goods: player.give([gift.index, gift.count]) }));
        player.push(
          new pb.TortoiseAwardNtf({ index: arrived[0]!, betTortoiseRank: 1, rate: 2, items: [gift] }),
        );
      }
    },
  };
}
