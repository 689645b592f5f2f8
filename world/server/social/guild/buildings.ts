/*
 * Runs what members build up together: gifts fill the guild's money, officers turn it into
 * building levels, and those bring a buff, a discount in the shop and higher skills to learn.
 * Levels and money belong to the guild, while learnt skills, the day's count of gifts and the
 * levels last shown belong to each player. An upgrade compares the levels shown with the guild's
 * own before it takes money, then has the power of members in the game reckoned anew.
 */
import { pb } from '#pb';
import { BuildingType, DonationType } from '../../../../src/social/guild/guildCodes';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import { moduleId } from '../../../tables/moduleIds';
import { powerChanged, sum } from '../../core/hero';
import type { Feature, Properties } from '../../feature';
import { Refusal } from '../../handlers';
import { climb } from '../../ladder';
import type { Player, Stack } from '../../player';
import { type Guild, guildLedBy, guildOf, logDonation, ownGuild, renewScreens, userOf } from './guilds';

/**
 * Type 3 at level 2 is row 3002. Levels must stay below 1000, or they run into the next type.
 */
const buildingId = (type: number, level: number): number => 1000 * type + level;
const skillRowId = (skill: number, level: number): number => 1000 * skill + level;
const skillIds = [1, 2, 3, 4, 5, 6];
const donationsOf = (): Record<number, number> => ({});
const skillsOf = (): Record<number, number> => ({});

const donationsToday = (player: Player): Record<number, number> =>
  player.part(donationsOf, player.clock.dayStartSeconds);
const left = (player: Player, type: number): number =>
  findRow('guildDonates', type)!.maxCount! - (donationsToday(player)[type] ?? 0);

export const donationsLeft = (player: Player) => ({
  coins: left(player, DonationType.COINS),
  ingots: left(player, DonationType.INGOTS),
});

const shownOf = () => ({ guildId: 0, levels: {} as Record<number, number> });

/** The buildings as the player has last seen them. */
function levelsShown(player: Player, guild: Guild): Record<number, number> {
  const shown = player.part(shownOf);
  // Who comes to another guild starts with its present levels. They are copied: were the guild's
  // own object kept here, it would change along with each upgrade, and the comparison in
  // `GuildLvUpBuildingReq` could never fail.
  if (shown.guildId !== guild.id) Object.assign(shown, { guildId: guild.id, levels: { ...guild.levels } });
  return shown.levels;
}
export function noteShown(player: Player, guild: Guild): void {
  Object.assign(levelsShown(player, guild), guild.levels);
}

const levelOf = (player: Player, type: number): number => guildOf(player)?.levels[type] ?? 0;
export const guildShopLevel = (player: Player): number => levelOf(player, BuildingType.SHOP);

/** What the shop of the player's guild asks for something, after its discount. */
export function guildPrice(player: Player, price: number): number {
  const sale = findRow('guildBuildings', buildingId(BuildingType.SHOP, guildShopLevel(player)))?.bBuysale;
  // In parts of 10,000, rounded down: at 9600 a price of 99 becomes 95.04 and so 95. A missing row
  // or a 0 means the full price.
  return Math.floor((price * (sale || 10_000)) / 10_000);
}

/** The highest level that the guild's hall lets one learn. */
function topLevelOf(player: Player, skill: number): number {
  let level = 0;
  const hall = levelOf(player, BuildingType.SKILLS);
  // Goes up until the next level needs a higher hall or has no row, which counts as infinitely
  // high. If levels 1 to 3 need halls of 1, 1 and 2, a hall of 1 gives 2.
  while (
    (findRow('guildSkills', skillRowId(skill, level + 1))?.buildNeed ?? Number.POSITIVE_INFINITY) <= hall
  )
    level++;
  return level;
}

function skillInfo(player: Player, skillId: number) {
  const level = player.part(skillsOf)[skillId] ?? 0;
  return { id: skillRowId(skillId, level), skillId, level, maxLevel: topLevelOf(player, skillId) };
}

/** Learnt skills stay; the buff is the guild's. */
function propertiesOf(player: Player): Properties {
  const skills = Object.entries(player.part(skillsOf)).map(
    ([skill, level]) => findRow('guildSkills', skillRowId(Number(skill), level))!.property!,
  );
  const guild = guildOf(player);
  // The buff's row is the sum of all building levels, so an upgrade of any building moves it on;
  // levels 1, 1 and 2 would give row 4. Without a guild it is 0.
  const buffLevel = guild ? Object.values(guild.levels).reduce((total, level) => total + level, 0) : 0;
  return Object.fromEntries(sum([...skills, (findRow('guildBuffs', buffLevel)?.buff ?? {}) as Properties]));
}

export const buildings: Feature = {
  answers: {
    GuildLvUpBuildingReq({ type }, player) {
      const guild = guildLedBy(player);
      const shown = levelsShown(player, guild);
      // Another officer was faster: the next step costs more than the player has agreed to.
      if (shown[type] !== guild.levels[type]) throw new Refusal(1, '建筑已升级');
      const level = (guild.levels[type] ?? 0) + 1;
      const row = findRow('guildBuildings', buildingId(type, level));
      // A type that the guild doesn't have passes the comparison above, as both sides are
      // undefined; its missing level stops it here.
      if (!guild.levels[type] || !row) throw new Refusal(1, '已达最高等级');
      if (guild.money < row.upgradeMoney!) throw new Refusal(1, '行会资金不足');
      guild.money -= row.upgradeMoney!;
      // The officer's own copy goes up too, so that he can build on without being refused.
      guild.levels[type] = shown[type] = level;
      for (const id of guild.members.keys()) {
        const member = player.server.players.get(id);
        if (member) powerChanged(member);
      }
      renewScreens(player, guild);
      return new pb.GuildLvUpBuildingAck({ type, level });
    },

    GuildDonateReq({ type }, player) {
      const guild = ownGuild(player);
      const row = findRow('guildDonates', type);
      if (!row) throw new Refusal(1, '捐献类型有误');
      if (left(player, type) <= 0) throw new Refusal(1, '今日捐献次数已用完');
      const cost = row.consume as unknown as Stack;
      // Comes before the counts below: if the trade throws, neither the day's gifts nor the
      // guild's money have changed.
      const goodsChanges = player.trade({
        costs: [cost],
        gains: [[item.guildContribution, row.salaryPoint!]],
      });
      const today = donationsToday(player);
      today[type] = (today[type] ?? 0) + 1;
      guild.money += row.money!;
      const member = guild.members.get(player.userId)!;
      // The same points that the player has just got to spend, kept in the guild's list of
      // members.
      member.donatePoint += row.salaryPoint!;
      member.donateCount++;
      const { userId: id, clock } = player;
      logDonation(guild, { id, itemId: cost[0], itemCount: BigInt(cost[1]), donateAt: clock.nowSeconds });
      return new pb.GuildDonateAck({ guildMoney: BigInt(guild.money), goodsChanges });
    },

    GuildDonateLogLoadReq(_, player) {
      const guild = ownGuild(player);
      return new pb.GuildDonateLogLoadAck({
        donate: guild.donations.map(({ id, ...gift }) => ({
          ...gift,
          user: userOf(player.server, guild, id),
        })),
      });
    },

    GuildSkillLoadReq(_, player) {
      ownGuild(player);
      return new pb.GuildSkillLoadAck({ skills: skillIds.map((id) => skillInfo(player, id)) });
    },

    GuildLvUpSkillReq({ skillId }, player) {
      ownGuild(player);
      const hall = levelOf(player, BuildingType.SKILLS);
      const { goods } = climb(player, player.part(skillsOf), skillId, (level) => {
        const row = skillIds.includes(skillId)
          ? findRow('guildSkills', skillRowId(skillId, level))
          : undefined;
        // No row, for an unknown skill or past its last level, goes back to `climb` as undefined;
        // a hall too low is refused here, before any cost is named.
        if (row && row.buildNeed! > hall) throw new Refusal(1, `技能大厅达到${row.buildNeed}级后可学习`);
        return row && { roleLevel: row.lvNeed, costs: [[item.guildContribution, row.studyCost!]] };
      });
      return new pb.GuildLvUpSkillAck({ skill: skillInfo(player, skillId), goodsChanges: goods });
    },
  },

  power: (player) => ({ [moduleId.hanghui]: propertiesOf(player) }),

  master(player) {
    player.give([item.guildContribution, 5000]);
    // Written without asking the hall, so these levels may lie above `maxLevel`.
    Object.assign(player.part(skillsOf), { 1: 5, 2: 3 });
  },
};
