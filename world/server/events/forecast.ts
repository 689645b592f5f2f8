/*
 * Offers a reward for each module whose conditions the player meets, and a row of chests that are
 * bought one after the other. Whether a module is open is worked out afresh from its conditions;
 * just the claims, the last chest opened and the number of open modules last told are stored.
 * Levelling up compares that number with the present one to tell the client of new modules.
 */
import { pb } from '#pb';
import { AwardStatus, awardStatusOf } from '../../../src/shell/constants/awardStatus';
import { idsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { meets } from './meets';

const stateOf = () => ({ claimed: new Set<number>(), opened: 0, told: 0 });

const isOpen = (player: Player, id: number): boolean =>
  meets(player, findRow('OpenModuleCfgs', id)?.conditions);

const forecastOf = (player: Player, id: number) => ({
  id,
  status: awardStatusOf(isOpen(player, id), player.part(stateOf).claimed.has(id)),
});

/** The chests are opened in their order; 0 when none is left. */
const nextChest = (player: Player): number => {
  // With 3 opened it is chest 4, if the table has one.
  const next = player.part(stateOf).opened + 1;
  return findRow('OpenTreasureCfgs', next) ? next : 0;
};

export const forecast: Feature = {
  answers: {
    LoadOpenForecastReq: (_, player) =>
      new pb.LoadOpenForecastAck({
        openBox: nextChest(player),
        openForecastList: idsOf('OpenModuleCfgs').map((id) => forecastOf(player, id)),
      }),

    GetOpenForecastRewardReq({ id }, player) {
      const row = findRow('OpenModuleCfgs', id);
      // The row is checked first, so an unknown id is refused before its conditions are looked at.
      if (!row || forecastOf(player, id).status !== AwardStatus.claimable)
        throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...row.rewards!);
      player.part(stateOf).claimed.add(id);
      return new pb.GetOpenForecastRewardAck({ goodsChanges, openForecast: forecastOf(player, id) });
    },

    GetOpenForecastBoxReq({ id }, player) {
      // When no chest is left nextChest gives 0, and without the lower bound a request for chest 0
      // would match it.
      if (id < 1 || id !== nextChest(player)) throw new Refusal(1, '宝箱已开启');
      const row = findRow('OpenTreasureCfgs', id)!;
      const goodsChanges = player.trade({ costs: row.costs!, gains: row.rewards! });
      // Moved on after the trade, so a trade that throws leaves the same chest next.
      player.part(stateOf).opened = id;
      return new pb.GetOpenForecastBoxAck({ goodsChanges, openBox: nextChest(player) });
    },
  },

  levelUp(player) {
    const state = player.part(stateOf);
    const open = idsOf('OpenModuleCfgs').filter((id) => isOpen(player, id)).length;
    // Put off until the current work has run, so the notice follows whatever the level-up itself
    // sends meanwhile.
    if (open > state.told) setImmediate(() => player.push(new pb.OpenForecastNtf()));
    // Stored also when nothing was sent, so the next level compares with the latest number.
    state.told = open;
  },

  master(player) {
    const { claimed } = player.part(stateOf);
    for (const id of idsOf('OpenModuleCfgs').slice(0, 8)) claimed.add(id);
  },
};
