import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import type { Clock } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack, Trade } from '../player';

/** What the player has done in one activity. */
export type Progress = Pick<pb.ActivityProgress, 'count' | 'total' | 'createTime' | 'lastTime'> & {
  lists: MessageInit<pb.ActivityStep>[];
  /** State of each step's reward: 1 can be claimed, 2 has been. */
  props: Map<number, number>;
  derivatives: Map<number, number>;
};

/** An activity that the operators have set up. A feature brings its own in `activities`. */
export interface ServerActivity {
  id: number;
  /** As the client tells the kinds apart (`ActivityKind`). */
  type: number;
  /** For one that not every server has, or not all the time. */
  isFor?(player: Player): boolean;
  /** For one that comes again: start of the present time, in seconds. Progress begins anew with it. */
  round?(clock: Clock): number;
  /** The present time is over: what the player has earned in it and not taken is still his. */
  ended?(player: Player, progress: Progress): void;
  /** Everything else that the client gets of it; lists and values are JSON texts. */
  conf(player: Player): MessageInit<pb.AiActivityConf>;
  /** Buys or draws a step: checks, notes it in the progress and answers the price and the goods. */
  join?(player: Player, progress: Progress, request: pb.AiActivityJoinReq): Trade;
  /** Claims a reward, in the same way. */
  redeem?(player: Player, progress: Progress, request: pb.AiActivityRedeemReq): Trade;
  /** Starts it for this player; who may not start it is refused. */
  start?(player: Player, progress: Progress): void;
}

/** For activities that never end; the client wants an end. */
export const forever = { startTime: 1, endTime: 2 ** 31 - 1 } as const;

const progressesOf = (): Map<number, { round: number; progress: Progress }> => new Map();

const newProgress = (): Progress => ({
  count: 0,
  total: 0,
  createTime: 0,
  lastTime: 0,
  lists: [],
  props: new Map(),
  derivatives: new Map(),
});

export const activitiesOf = (player: Player): readonly ServerActivity[] =>
  player.server.features
    .flatMap(({ activities }) => activities ?? [])
    .filter(({ isFor }) => isFor?.(player) ?? true);

export function progressIn(player: Player, activityId: number): Progress {
  const activity = activitiesOf(player).find(({ id }) => id === activityId);
  const round = activity?.round?.(player.clock) ?? 0;
  const kept = player.part(progressesOf).get(activityId);
  if (kept?.round === round) return kept.progress;
  const progress = newProgress();
  player.part(progressesOf).set(activityId, { round, progress });
  if (kept) activity?.ended?.(player, kept.progress);
  return progress;
}

const toMessage = ({ props, ...progress }: Progress): MessageInit<pb.ActivityProgress> => ({
  ...progress,
  props: [...props].map(([key, value]) => ({ key, value })),
});

/** For what the player has not asked for himself, such as a purchase that was paid. */
export const tellProgress = (player: Player, activityId: number): void =>
  player.push(
    new pb.AiActivityConditionChangeNtf({
      activityId,
      myActivity: toMessage(progressIn(player, activityId)),
    }),
  );

function find(player: Player, activityId: number): ServerActivity {
  const activity = activitiesOf(player).find(({ id }) => id === activityId);
  if (!activity) throw new Refusal(1, '活动已结束');
  return activity;
}

/**
 * The progress as it was stays when the player cannot pay. Steps are noted in a copy, so that a refusal leaves
 * nothing half done.
 */
function trade(player: Player, activityId: number, act?: (progress: Progress) => Trade): pb.Goods {
  if (!act) throw new Refusal(1, '未达到领取条件');
  const progress = structuredClone(progressIn(player, activityId));
  const goods = player.trade(act(progress));
  Object.assign(progressIn(player, activityId), progress);
  return goods;
}

export const activities: Feature = {
  answers: {
    AiActivityLoadReq: (_, player) =>
      new pb.AiActivityLoadAck({
        confs: activitiesOf(player).map(({ id, type, conf }) => ({ ...conf(player), id, type })),
        data: new Map(
          [...player.part(progressesOf).keys()].map((id) => [
            id,
            new pb.ActivityProgress(toMessage(progressIn(player, id))),
          ]),
        ),
      }),

    AiActivityGetJoinReq({ activityId }, player) {
      find(player, activityId);
      return new pb.AiActivityGetJoinAck({ myActivity: toMessage(progressIn(player, activityId)) });
    },

    AiActivityJoinReq(request, player) {
      const { activityId } = request;
      const { join } = find(player, activityId);
      const goodsChanges = trade(player, activityId, join && ((progress) => join(player, progress, request)));
      return new pb.AiActivityJoinAck({
        goodsChanges,
        myActivity: toMessage(progressIn(player, activityId)),
      });
    },

    AiActivityRedeemReq(request, player) {
      const { activityId } = request;
      const { redeem } = find(player, activityId);
      const goods = trade(player, activityId, redeem && ((progress) => redeem(player, progress, request)));
      return new pb.AiActivityRedeemAck({ goods, myActivity: toMessage(progressIn(player, activityId)) });
    },

    AiActivityTimeActiveReq({ activityId }, player) {
      const { start } = find(player, activityId);
      if (!start) throw new Refusal(1, '活动未开始');
      const progress = progressIn(player, activityId);
      start(player, progress);
      return new pb.AiActivityTimeActiveAck({ time: progress.createTime });
    },
  },

  newDay(player) {
    const begun = player.part(progressesOf);
    for (const { id } of activitiesOf(player)) if (begun.has(id)) progressIn(player, id);
  },
};

/** Goods as the lists of an activity have them: id to count. */
export const toItems = (stacks: readonly Stack[]): Record<number, number> => Object.fromEntries(stacks);
