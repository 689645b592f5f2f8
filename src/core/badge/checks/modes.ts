/*
 * Decides when the red points of bosses, towers, arenas and resource copies are lit. Each entry
 * asks the manager of its mode for attempts left or rewards to collect, and never keeps a point
 * dark. The three resource copies share one builder and differ in module and copy type.
 */
import { Data } from '#data';
import type { OpenTypeKey } from '../../../data/settings';
import type { Managers } from '../../../game/managers';
import { ask, askOpen, type BadgeCheck, type BadgeChecks, never, whenOpen } from '../badgeCheck';

const dead = 2;
/** Bosses of this kind can be fought as often as one likes. */
const unlimitedBoss = 2;

/** Bosses, towers, arenas and copies. */
export const modeChecks: BadgeChecks = {
  58: whenOpen(
    'experience',
    ask('copyTravel', (copyTravel) => copyTravel.haveRemainCount()),
  ),
  63: never,
  65: ask('ladder', (ladder) => ladder.hasPhaseReward()),
  71: askOpen('wildBoss', (wildBoss) => wildBoss.checkFirstKillBadge()),
  72: ask('personalBoss', (personalBoss) => personalBoss.checkBadge()),
  73: ask('multiBoss', canFightMultiBoss),
  139: askOpen('wildArena', (wildArena) => wildArena.canGetDialyReward() || wildArena.canGetWildRewards()),
  188: resourceCopy('jingyanfuben', 1),
  189: resourceCopy('jinbifuben', 2),
  190: resourceCopy('daojufuben', 3),
  206: askOpen('lostTower', ({ sweepNeedFloor }) => sweepNeedFloor <= 0),
};

function canFightMultiBoss(multiBoss: Managers['multiBoss']): boolean {
  return Object.keys(Data.MultiPlayerBosses).some((id) => {
    const detail = multiBoss.getDetail(Number(id));
    // Bosses without details or status are skipped, as are dead ones, even with attempts left.
    if (!detail?.status || detail.bossStatus === dead) return false;
    // With 0 attempts left, a living boss still counts if it is of the unlimited kind.
    return detail.lessTimes > 0 || Data.getMultiPlayerBoss(id)?.type === unlimitedBoss;
  });
}

function resourceCopy(module: OpenTypeKey, copyType: number): BadgeCheck {
  return whenOpen(
    module,
    askOpen('rescopy', async (rescopy) => {
      // The attempts are read only after the data is prepared; if that fails, the point keeps its
      // state.
      await rescopy.prepareData();
      return rescopy.getLeftTimes(copyType) > 0;
    }),
  );
}
