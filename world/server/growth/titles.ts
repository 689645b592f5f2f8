/*
 * Keeps the titles a player holds, some of them for a limited time, and the one he wears, and
 * turns them into power, looks and replies. Reading goes through levelOf, which gives 0 once a
 * title's time is over, so an expired title stops counting before it is deleted. dropExpired
 * removes the leftovers when the client asks for the list, and then reports power and looks as
 * changed.
 */
import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { systemTitle, titles as titleRows } from '../../tables/content/growth/titles';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { daySeconds } from '../clock';
import { looksChanged, powerChanged, sum } from '../core/hero';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb, type Rung } from '../ladder';
import type { Player } from '../player';

const titlesOf = () => ({
  levels: {} as Record<number, number>,
  /** Seconds; titles that stay have no entry. */
  endsAt: {} as Record<number, number>,
  worn: 0,
});

const levelOf = (player: Player, id: number): number => {
  const { levels, endsAt } = player.part(titlesOf);
  // A title without an end is compared as infinity and so does not run out. One whose end is the
  // present second is already over.
  return (endsAt[id] ?? Number.POSITIVE_INFINITY) > player.clock.nowSeconds ? (levels[id] ?? 0) : 0;
};

function unitOf(player: Player, id: number): pb.MedalUnit {
  const level = levelOf(player, id);
  return new pb.MedalUnit({ id, level, expireAt: level ? player.part(titlesOf).endsAt[id] : 0 });
}

/** Who has a name in the world is paid better for what he missed. */
export const fameOf = (player: Player): number => levelOf(player, systemTitle);

const wornBy = (player: Player): number => {
  const { worn } = player.part(titlesOf);
  // The stored choice may have run out; it then reads as 0, the same as wearing nothing.
  return levelOf(player, worn) ? worn : 0;
};

/** Nobody wears or counts a title whose time is over. The client asks for the list when one has run out. */
function dropExpired(player: Player): void {
  const state = player.part(titlesOf);
  const expired = Object.keys(state.endsAt)
    .map(Number)
    .filter((id) => !levelOf(player, id));
  // Without this each opening of the list would report changed power and looks.
  if (expired.length === 0) return;
  for (const id of expired) {
    // Level and end must go together: with the end alone deleted, levelOf would take the title for
    // one that stays.
    delete state.levels[id];
    delete state.endsAt[id];
  }
  powerChanged(player);
  looksChanged(player);
}

function rungTo(id: number, level: number): Rung | undefined {
  if (id === systemTitle) {
    const next = findRow('systemMedals', level);
    return next && { costs: next.levelUpItems! };
  }
  // Other titles have a single row, so each step costs the same, and only those with an expression
  // can go beyond level 1.
  const row = findRow('medals', id);
  return row?.levelUpItems?.length && (level === 1 || row.expression)
    ? { costs: row.levelUpItems! }
    : undefined;
}

function propertiesOf(id: number, level: number): Properties {
  if (id === systemTitle) return findRow('systemMedals', level)!.property!;
  // lvProperty counts for each level above the first: 50 there adds 100 at level 3.
  const { property, lvProperty = {} } = findRow('medals', id)!;
  return Object.fromEntries(
    sum([
      property!,
      Object.fromEntries(Object.entries(lvProperty).map(([key, amount]) => [key, amount * (level - 1)])),
    ]),
  );
}

export const titles: Feature = {
  answers: {
    /** All of them: the client shows what it could have as well. */
    MedalEnterListReq(_, player) {
      dropExpired(player);
      return new pb.MedalEnterListAck({
        medalList: idsOf('medals').map((id) => unitOf(player, id)),
        wearId: wornBy(player),
      });
    },

    MedalInfoReq: ({ id }, player) => new pb.MedalInfoAck({ medalList: [unitOf(player, id)] }),

    MedalLevelUpReq({ id }, player) {
      const state = player.part(titlesOf);
      // An expired title still has its old level in the record. Writing back what levelOf gives
      // makes the climb begin at 0 again.
      state.levels[id] = levelOf(player, id);
      const { goods } = climb(player, state.levels, id, (level) => rungTo(id, level));
      const days = titleRows[id]?.days;
      // The time runs from now; what was left of an earlier term is replaced, not added.
      if (days) state.endsAt[id] = player.clock.nowSeconds + days * daySeconds;
      // A title that is still valid stays on; the new one is put on only when nothing else is
      // worn.
      state.worn = wornBy(player) || id;
      // Holds as well when the worn title has gained a level, which display sends along.
      if (state.worn === id) looksChanged(player);
      return new pb.MedalLevelUpAck({
        wearId: state.worn,
        medalList: [unitOf(player, id)],
        goodsChanges: goods,
      });
    },

    MedalWearReq({ id }, player) {
      const level = levelOf(player, id);
      if (!level) throw new Refusal(1, '尚未激活此称号');
      player.part(titlesOf).worn = id;
      looksChanged(player);
      return new pb.MedalWearAck({ level, wearId: id });
    },
  },

  power(player) {
    const ids = Object.keys(player.part(titlesOf).levels).map(Number);
    const owned = ids.filter((id) => levelOf(player, id));
    return {
      [moduleId.medalEnter]: Object.fromEntries(
        sum(owned.map((id) => propertiesOf(id, levelOf(player, id)))),
      ),
    };
  },

  display(player) {
    const medalId = wornBy(player);
    return medalId ? { medalId, medalLvl: levelOf(player, medalId) } : {};
  },

  master(player) {
    const state = player.part(titlesOf);
    Object.assign(state.levels, { 1: 3, 2: 1, 4: 1, 8: 1, [systemTitle]: 4 });
    // The only one of these with an end, three days from now.
    state.endsAt[8] = player.clock.nowSeconds + 3 * daySeconds;
    state.worn = systemTitle;
  },
};
