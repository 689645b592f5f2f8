import { pb } from '#pb';
import { rowsOf } from '../../tables/build';
import { gameConf } from '../../tables/content/settings/gameConf';
import { killExperience } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { count } from '../events/deeds';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { PlayerActor } from '../scene/actors';
import type { Scene, SceneRules } from '../scene/Scene';

const numbersByKind = (text: string): Record<number, number> =>
  Object.fromEntries(text.split(';').map((pair) => pair.split(',').map(Number) as [number, number]));
const secondsOf = numbersByKind(gameConf.CopyDuringTime);

/** What a player has won in his last copy, as long as he may pay for more of it. */
const winnings = new WeakMap<Player, Stack>();
const prices: Record<number, string> = {
  1: gameConf.expDoubleRewardCost,
  2: gameConf.goldDoubleRewardCost,
  3: gameConf.resourceDoubleRewardCost,
};
const timesOf = numbersByKind(gameConf.awardTimes);

export const resourceCopies: Feature = {
  answers: {
    ResourceCopyDoubleRewardReq({ resourceCopyType: kind }, player) {
      const [id, amount] = winnings.get(player) ?? [];
      const [costId, cost] = prices[kind]?.split(',').map(Number) ?? [];
      if (!id || !amount || !costId || !cost) throw new Refusal(1, '没有可领取的奖励');
      // The first share is theirs already.
      const more = Math.round(amount * ((timesOf[kind] ?? 20_000) / 10_000 - 1));
      const goodsChanges = player.trade({ costs: [[costId, cost]], gains: [[id, more]] });
      winnings.delete(player);
      return new pb.ResourceCopyDoubleRewardAck({ goodsChanges });
    },
  },
};

/** Timed copies for one thing each. The id tells the kind and the ten levels for which it is made. */
export function resourceCopy(scene: Scene, player: Player, id: number): SceneRules {
  const { copyType = 1 } = findRow('ResourceCopys', id) ?? {};
  count(player, 'resourceCopies');
  return [experienceCopy, goldCopy, waveCopy][copyType - 1]!(scene, player);
}

/** Ends a copy when its time is up or its player falls, once. */
function timed(scene: Scene, copyType: number, end: () => void): SceneRules {
  let endsAtMs: number | undefined;
  let isOver = false;
  const finish = (): void => {
    if (!isOver) end();
    isOver = true;
  };
  return {
    started() {
      endsAtMs ??= scene.clock.nowMs + secondsOf[copyType]! * 1000;
    },
    update(now) {
      if (endsAtMs !== undefined && now >= endsAtMs) finish();
    },
    fallen(victim) {
      if (victim instanceof PlayerActor) finish();
    },
  };
}

function gain(player: Player, stack: Stack): void {
  player.push(new pb.BagForceNtf({ goods: player.give(stack) }));
}

function experienceCopy(scene: Scene, player: Player): SceneRules {
  scene.populate();
  let [killMonsterNum, expNum] = [0, 0];
  return {
    ...timed(scene, 1, () => {
      winnings.set(player, [item.experience, expNum]);
      player.push(new pb.ExpCopyFightEndNtf({ killMonsterNum, expNum }));
    }),
    reward({ row }) {
      const amount = killExperience(row.level!) * 5;
      killMonsterNum++;
      expNum += amount;
      gain(player, [item.experience, amount]);
    },
  };
}

function goldCopy(scene: Scene, player: Player): SceneRules {
  scene.populate();
  let [attackNum, goldNum] = [0, 0];
  return {
    ...timed(scene, 2, () => {
      winnings.set(player, [item.gold, goldNum]);
      player.push(new pb.GoldCopyFightEndNtf({ attackNum, goldNum }));
    }),
    hurt(victim) {
      if (victim.controller) return;
      const amount = 200 + 20 * player.level;
      attackNum++;
      goldNum += amount;
      gain(player, [item.gold, amount]);
    },
  };
}

/** The client starts each wave when it has seen the last one fall. */
function waveCopy(scene: Scene, player: Player): SceneRules {
  const waves = [...(rowsOf('monsterRefreshes').values() as Iterable<Row<'monsterRefreshes'>>)].filter(
    ({ sceneId }) => sceneId === scene.row.idx,
  );
  let wave = 0;
  const end = (): void => {
    const worth = Math.ceil(player.level / 10);
    const won: Stack = [item.refineStone, 10 * worth * wave];
    winnings.set(player, won);
    const goodsChanges = wave ? player.give(won) : undefined;
    player.push(new pb.ResourceCopyFightEndNtf({ goodsChanges }));
  };
  return {
    started() {
      if (scene.monsters.length === 0 && waves[wave]) scene.spawn(waves[wave++]!);
    },
    fallen(victim) {
      const isOver = victim instanceof PlayerActor || (wave === waves.length && scene.monsters.length === 0);
      if (isOver) end();
    },
  };
}
