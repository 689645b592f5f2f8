/*
 * Keeps the treasure boxes that a guild's members share, and the keys that belong to one player
 * alone. Boxes are added when a member kills a boss or pays, and by robots when the list is
 * opened. A member can take from a box once while it is open, which gives drawn goods and keys;
 * the keys then pay for the chest of the guild's treasury. Who has taken is noted in the box
 * itself, so one member's taking leaves it open to the rest.
 */
import { pb } from '#pb';
import { BuildingType, GuildBoxType } from '../../../../src/social/guild/guildCodes';
import { guildBoxId } from '../../../tables/content/social/guild';
import { findRow } from '../../../tables/lookup';
import { hourSeconds } from '../../clock';
import type { Feature } from '../../feature';
import type { GameServer } from '../../gameServer';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';
import { type Guild, guildOf, ownGuild, type TreasureBox, userOf } from './guilds';

const lifeSeconds = 8 * hourSeconds;
/**
 * Used twice: as the least time between the newest box and a robot's next one, and as the time an
 * expired box stays on the list.
 */
const robotSeconds = 30 * 60;
const mostBoxes = 60;
/** The way of bosses to attack. */
const ofBosses = 1;
/**
 * Boxes 1 to 3 come from bosses, 4 to 6 from payments.
 */
const firstRechargeBox = 4;
/**
 * Below level 50 gives box 1, from 50 box 2, from 80 box 3.
 */
const levelsOfBoxes = [50, 80];
/**
 * Less than 100 gives box 4, from 100 box 5, from 500 box 6.
 */
const yuanOfBoxes = [100, 500];

const keysOf = () => ({ keys: 0 });

/** The first box for less than the first limit, and so on. */
const sizeOf = (amount: number, limits: readonly number[]): number =>
  limits.filter((limit) => amount >= limit).length;

/**
 * An age above 0 makes the box look as if it had been found that many seconds ago.
 */
function add({ clock }: Pick<GameServer, 'clock'>, guild: Guild, box: number, owner: string, age = 0): void {
  // One above the highest id on the list; the 0 makes an empty list start with 1.
  const id = 1 + Math.max(0, ...guild.boxes.map((it) => it.id));
  const expiresAt = clock.nowSeconds + lifeSeconds - age;
  guild.boxes.push({ id, kind: guildBoxId(box), owner, expiresAt, takenBy: new Set() });
  // Drops the oldest from the front: with 61 boxes one goes. Below the limit the count is
  // negative, and splice then removes nothing.
  guild.boxes.splice(0, guild.boxes.length - mostBoxes);
}

/** Robots slay bosses too, now and then. */
function letRobotsHunt({ server, clock }: Player, guild: Guild): void {
  const robots = [...guild.members.keys()].filter((id) => !server.players.has(id));
  // The time of finding is worked out backwards from the expiry. Players' boxes count too, so
  // robots hold back while members are busy.
  const lastAt = Math.max(0, ...guild.boxes.map(({ expiresAt }) => expiresAt - lifeSeconds));
  if (robots.length === 0 || clock.nowSeconds < lastAt + robotSeconds) return;
  const nameOf = (id: number): string => userOf(server, guild, id).name ?? '';
  if (guild.boxes.length === 0) {
    // Only 150 seconds are left on this one, and four hours on the next, so that an empty list
    // starts with boxes of different ages.
    add(server, guild, 2, nameOf(robots[0]!), lifeSeconds - 150);
    add(server, guild, firstRechargeBox, nameOf(robots.at(-1)!), lifeSeconds / 2);
  }
  add(server, guild, clock.between(1, 3), nameOf(clock.pick(robots)));
}

const isOpen = ({ clock, userId }: Player, { expiresAt, takenBy }: TreasureBox): boolean =>
  expiresAt > clock.nowSeconds && !takenBy.has(userId);
/**
 * Whatever is not from a payment counts as a boss box.
 */
const typeOf = ({ kind }: TreasureBox): number =>
  findRow('GuildGameBoxs', kind)!.boxType === GuildBoxType.RECHARGE
    ? GuildBoxType.RECHARGE
    : GuildBoxType.BOSS;

function drawFrom({ clock }: Player, { kind }: TreasureBox): Stack {
  const awards = findRow('GuildGameBoxs', kind)!.awardItems!;
  // The third number of an award is its weight in the draw and is not part of the stack given.
  const [id, count] = clock.draw(awards, ([, , weight]) => weight);
  return [id, count];
}

export const treasury: Feature = {
  answers: {
    GuildTreasureReq(_, player) {
      const guild = ownGuild(player);
      const { nowSeconds } = player.clock;
      // What has just expired is still shown as such.
      guild.boxes = guild.boxes.filter(({ expiresAt }) => expiresAt > nowSeconds - robotSeconds);
      letRobotsHunt(player, guild);
      return new pb.GuildTreasureAck({
        myKey: player.part(keysOf).keys,
        boxs: guild.boxes.map(({ id, kind, owner, expiresAt, takenBy }) => ({
          id,
          itemIndex: kind,
          nickName: owner,
          remainTime: Math.max(0, expiresAt - nowSeconds),
          got: takenBy.has(player.userId),
        })),
      });
    },

    GuildTreasureTakeReq({ boxType: type, oneKey, id }, player) {
      // With oneKey every open box of this type is taken, otherwise just the one with the id.
      // Expired boxes and those already taken fall out here.
      const boxes = ownGuild(player).boxes.filter(
        (box) => isOpen(player, box) && typeOf(box) === type && (oneKey || box.id === id),
      );
      if (boxes.length === 0) throw new Refusal(1, '没有可领取的宝箱');
      const goodsChanges = player.give(...boxes.map((box) => drawFrom(player, box)));
      for (const box of boxes) {
        // Closes the box for this player, so that a second request finds nothing.
        box.takenBy.add(player.userId);
        player.part(keysOf).keys += findRow('GuildGameBoxs', box.kind)!.keyPoint!;
      }
      return new pb.GuildTreasureTakeAck({ goodsChanges });
    },

    GuildTreasureTurnOnReq(_, player) {
      // The level of the guild's treasury decides both the price in keys and the contents.
      const chest = findRow('GuildDailyBoxes', ownGuild(player).levels[BuildingType.TREASURY]!)!;
      const own = player.part(keysOf);
      if (own.keys < chest.keyPoint!) throw new Refusal(1, '钥匙不足');
      const goodsChanges = player.give(...chest.itemInfos!);
      // Keys beyond the price are kept for the next chest.
      own.keys -= chest.keyPoint!;
      return new pb.GuildTreasureTurnOnAck({ goodsChanges });
    },
  },

  killed(killer, monsterId) {
    const guild = guildOf(killer);
    const monster = findRow('monsters', monsterId);
    if (!guild || monster?.attackType !== ofBosses) return;
    // A boss of level 65 has reached one limit, so it leaves box 1 + 1 = 2.
    add(killer.server, guild, 1 + sizeOf(monster.level!, levelsOfBoxes), killer.nickName);
  },

  paid(player, yuan) {
    const guild = guildOf(player);
    if (guild) add(player.server, guild, firstRechargeBox + sizeOf(yuan, yuanOfBoxes), player.nickName);
  },

  master(player) {
    player.part(keysOf).keys = 20;
  },
};
