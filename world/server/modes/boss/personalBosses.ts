/*
 * Runs the daily chances for bosses that a player fights alone, and the sweeps that bring the
 * goods without a fight. Progress from boss to boss lies in a SoloBosses, while the chances lie in
 * a record of the day. That record is read through today, which first hands back the chances whose
 * time has come, so counts are settled before they are checked or changed. A fight reports to
 * personalFight when it begins, is won or is given back.
 */
import { pb } from '#pb';
import { Privilege } from '../../../../src/shell/constants/Privilege';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import type { Row } from '../../../tables/rows';
import { count } from '../../events/deeds';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';
import { awardsFor, dropsFor } from '../../scene/drops';
import { fullPrivilege } from '../../shop/monthCards';
import { SoloBosses } from './soloBosses';

export const personalBosses = new SoloBosses('personalBoss');

/** Of a day, which begins at five. */
const dayOf = () => ({ used: 0, sweeps: 0, recoversAt: 0 });

/**
 * What the day allows, with the privilege added, less what is used.
 */
const left = (player: Player, { used }: { used: number }): number =>
  gameConf.personalBossChallengeTimes + fullPrivilege(player, Privilege.bossFights) - used;

/** With the chances that have come back since somebody last looked. */
function today(player: Player): ReturnType<typeof dayOf> {
  const { clock } = player;
  const day = player.part(dayOf, clock.fiveOClockSeconds);
  // Settles several at once. With 3 chances, a limit of 3 and an interval of 600 seconds, fights
  // at second 0 and 100 leave recoversAt at 600; a look at second 1300 returns one for 600 and one
  // for 1200, then stops the clock.
  while (day.recoversAt && day.recoversAt <= clock.nowSeconds) {
    day.used--;
    day.recoversAt = isShort(player, day) ? day.recoversAt + gameConf.personalBossRecoverInterval : 0;
  }
  return day;
}
const isShort = (player: Player, day: { used: number }): boolean =>
  left(player, day) < gameConf.personalBossRecoverTimesLimit;

function checkChance(player: Player): void {
  if (left(player, today(player)) <= 0) throw new Refusal(1, '挑战次数不足');
}

function spendChance(player: Player): void {
  const day = today(player);
  day.used++;
  // A clock that already runs is kept, or each further fight would put off the chance that is on
  // its way.
  if (isShort(player, day)) day.recoversAt ||= player.clock.nowSeconds + gameConf.personalBossRecoverInterval;
}

function returnChance(player: Player): void {
  const day = today(player);
  day.used--;
  // Once enough chances are left, nothing more may come back.
  if (!isShort(player, day)) day.recoversAt = 0;
}

/** The fight with one boss: the first one is free, the others cost a chance as soon as they have begun. */
export function personalFight(player: Player, id: number) {
  // Settled before the fight, because fought makes an entry after which the boss no longer counts
  // as new. Throws if the boss is still locked.
  const isFree = personalBosses.isFirstFight(player, id);
  if (!isFree) checkChance(player);
  let hasBegun = false;
  const begin = (): void => {
    if (hasBegun) return;
    hasBegun = true;
    if (!isFree) spendChance(player);
    personalBosses.fought(player, id);
  };
  const won = (): void => {
    // A victory without a reported beginning is charged all the same; after one, this does
    // nothing.
    begin();
    personalBosses.killed(player, id);
  };
  const giveBack = (): void => {
    if (!hasBegun) return;
    // Without its entry the boss counts as never fought, so the next fight is free again.
    if (isFree) personalBosses.forget(player, id);
    else returnChance(player);
  };
  return { begin, won, giveBack };
}

export const personalBossMode: Feature = {
  answers: {
    PersonalBossLoadReq(_, player) {
      const day = today(player);
      return new pb.PersonalBossLoadAck({
        times: left(player, day),
        infos: personalBosses.infos(player),
        sweepTimes: day.sweeps,
        recoverTimesAt: day.recoversAt,
      });
    },

    /** All that the fight would have brought. */
    PersonalBossSweepReq({ bossId }, player) {
      personalBosses.checkKilled(player, bossId);
      // Sweeps have a daily limit of their own and also cost a common chance. All refusals come
      // before anything is given.
      if (today(player).sweeps >= fullPrivilege(player, Privilege.bossSweeps))
        throw new Refusal(1, '今日扫荡次数已用完');
      checkChance(player);
      const boss = findRow('monsters', findRow('personalBoss', bossId)!.monster!)!;
      const goodsChanges = player.give(
        ...spoilsOf(boss),
        ...awardsFor(player, boss),
        ...dropsFor(player, boss.dropId!),
      );
      spendChance(player);
      today(player).sweeps++;
      count(player, 'personalBosses');
      return new pb.PersonalBossSweepAck({ goodsChanges });
    },

    PersonalBossTakeFirstAwardReq: ({ bossId }, player) =>
      new pb.PersonalBossTakeFirstAwardAck({ goodsChanges: personalBosses.takeFirstKill(player, bossId) }),
  },

  /** Two bosses beaten, a third one met, and a chance that comes back. */
  master(player) {
    for (const id of [1, 2]) personalBosses.killed(player, id);
    // Leaves the reward of the second boss waiting, so both states can be seen.
    personalBosses.takeFirstKill(player, 1);
    spendChance(player);
  },
};

/** What a boss leaves to the one who has met him alone. */
export function spoilsOf({ level }: Row<'monsters'>): readonly Stack[] {
  // Level 65 gives a worth of 7: 7 star stones, 4 break stones and 70 bound ingots.
  const worth = Math.ceil(level! / 10);
  return [
    [item.starStone, worth],
    [item.breakStone, Math.ceil(worth / 2)],
    [item.boundIngot, 10 * worth],
  ];
}
