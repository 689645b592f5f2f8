import { pb } from '#pb';
import { MultiBossKind } from '../../../../src/modes/boss/bossCodes';
import { rowsOf } from '../../../tables/build';
import { rewardKind } from '../../../tables/content/modes/bosses';
import { levelOf, regions } from '../../../tables/content/regions';
import type { Row } from '../../../tables/rows';
import { daySeconds, hourSeconds } from '../../clock';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';

type Boss = Row<'MultiPlayerBosses'>;

const [alive, dead] = [1, 2];
const reviveSeconds = 300;

/** The bosses of a game server are the same for all its players. */
interface Life {
  /** How often the boss has fallen so far. */
  deaths: number;
  revivesAt: number;
}
const bossLives = () => new Map<number, Life>();

function lifeOf({ server, serverId }: Player, bossId: number): Life {
  const lives = server.part(bossLives, serverId);
  const life = lives.get(bossId) ?? { deaths: 0, revivesAt: 0 };
  lives.set(bossId, life);
  return life;
}

/** What a player has spent on a boss. */
interface Spent {
  used: number;
  recoversAt: number;
  /** The last life of the boss in which he has fought; going back to it costs nothing more. */
  life: number;
}
const counted = (): Map<number, Spent> => new Map();
const ofToday = (): Map<number, Spent> => new Map();

function spentOn(player: Player, { id, type, fightRecoverTime }: Boss): Spent {
  const { clock } = player;
  const all =
    type === MultiBossKind.timed ? player.part(ofToday, clock.fiveOClockSeconds) : player.part(counted);
  const spent = all.get(id!) ?? { used: 0, recoversAt: 0, life: -1 };
  all.set(id!, spent);
  while (spent.recoversAt && spent.recoversAt <= clock.nowSeconds) {
    spent.used--;
    spent.recoversAt = spent.used > 0 ? spent.recoversAt + fightRecoverTime! * 60 : 0;
  }
  return spent;
}

const bosses = (): Boss[] => [...rowsOf('MultiPlayerBosses').values()];
const bossIn = (sceneId: number): Boss => bosses().find(({ sceneid }) => sceneid === sceneId)!;
const isDead = (player: Player, { id }: Boss): boolean =>
  lifeOf(player, id!).revivesAt > player.clock.nowSeconds;
const isOpen = ({ level }: Player, { id }: Boss): boolean => level >= levelOf(regions[id! - 1]!);

/** He has fought in this life of the boss. */
const isBack = (player: Player, boss: Boss): boolean =>
  spentOn(player, boss).life === lifeOf(player, boss.id!).deaths;

function infoOf(player: Player, boss: Boss): pb.MultiplayerBossInfo {
  const id = boss.id!;
  const { used, recoversAt } = spentOn(player, boss);
  // Who has left his last fight may go back to it, and his client asks for a chance. It also counts by itself those
  // that come back, of which the first one only replaces this one.
  const isLent = used >= boss.battleNumMax! && isBack(player, boss) && !isDead(player, boss);
  return new pb.MultiplayerBossInfo({
    configBossId: id,
    status: isOpen(player, boss) ? 1 : 0,
    lessTimes: isLent ? 1 : boss.battleNumMax! - used,
    countRecover: isLent && recoversAt ? recoversAt + boss.fightRecoverTime! * 60 : recoversAt,
    bossStatus: isDead(player, boss) ? dead : alive,
    coolTime: isDead(player, boss) ? lifeOf(player, id).revivesAt : 0,
    rewardConfigIds: rewardsOf(id).map((row) => row.id!),
  });
}

const rewardsOf = (id: number): Row<'MultiPlayerBossRewards'>[] =>
  [...rowsOf('MultiPlayerBossRewards').values()].filter(({ bossId }) => bossId === id);

/** What a place in the ranking of damage brings. */
export const rankReward = (sceneId: number, rank: number): readonly Stack[] =>
  (rewardsOf(bossIn(sceneId).id!).find(
    ({ type, startRank, endRank }) => type === rewardKind.ranking && startRank! <= rank && rank <= endRank!,
  )?.Rewards ?? []) as readonly Stack[];

const tell = (player: Player, boss: Boss): void =>
  player.push(new pb.MultiplayerBossStateNtf({ bossInfo: infoOf(player, boss) }));

/** Refuses who may not fight the boss of a scene now. */
export function checkMultiBoss(player: Player, sceneId: number): void {
  const boss = bossIn(sceneId);
  if (!isOpen(player, boss)) throw new Refusal(1, '等级不足，尚不能挑战');
  if (isDead(player, boss)) throw new Refusal(1, 'BOSS已死亡');
  if (boss.type === MultiBossKind.free) return;
  if (spentOn(player, boss).used >= boss.battleNumMax! && !isBack(player, boss))
    throw new Refusal(1, '挑战次数不足');
}

/** The first blow costs the chance; who comes and goes without one keeps it. */
export function spendOnMultiBoss(player: Player, sceneId: number): void {
  const boss = bossIn(sceneId);
  const { deaths } = lifeOf(player, boss.id!);
  const spent = spentOn(player, boss);
  if (boss.type === MultiBossKind.free || spent.life === deaths) return;
  spent.life = deaths;
  spent.used++;
  if (boss.type === MultiBossKind.counted)
    spent.recoversAt ||= player.clock.nowSeconds + boss.fightRecoverTime! * 60;
  tell(player, boss);
}

export function multiBossFell(player: Player, sceneId: number): void {
  const boss = bossIn(sceneId);
  const life = lifeOf(player, boss.id!);
  life.deaths++;
  life.revivesAt = nextLife(player, boss);
  for (const other of player.server.players.values())
    if (other.serverId === player.serverId) tell(other, boss);
}

export const secondsToMultiBoss = (player: Player, sceneId: number): number =>
  Math.max(0, lifeOf(player, bossIn(sceneId).id!).revivesAt - player.clock.nowSeconds);
export const isMultiBossAlive = (player: Player, sceneId: number): boolean =>
  !isDead(player, bossIn(sceneId));

function nextLife({ clock }: Player, { type, fixedRebornTime }: Boss): number {
  if (type !== MultiBossKind.timed) return clock.nowSeconds + reviveSeconds;
  const hours = fixedRebornTime!.map(([hour = 0, minute = 0]) => hourSeconds * hour + 60 * minute);
  return [0, daySeconds]
    .flatMap((day) => hours.map((time) => clock.dayStartSeconds + day + time))
    .find((time) => time > clock.nowSeconds)!;
}

export const multiBosses: Feature = {
  answers: {
    LoadMultiplayerBossReq: (_, player) =>
      new pb.LoadMultiplayerBossAck({ bossInfo: bosses().map((boss) => infoOf(player, boss)) }),
  },
};
