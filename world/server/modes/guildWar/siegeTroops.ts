import { pb } from '#pb';
import { SceneObjType } from '../../../../src/battle/codes';
import { propId } from '../../../../src/shell/constants/propId';
import { type Point, spawnPoint } from '../../../maps/plan';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import { displayOf } from '../../core/hero';
import { rivalOf } from '../../core/rankings';
import type { Player } from '../../player';
import { Actor, type RobotActor } from '../../scene/actors';
import type { Scene } from '../../scene/Scene';
import { chairmanOf, type Guild, positionOf, userOf } from '../../social/guild/guilds';
import { addRobot, opponent } from '../robots';

const restMs = 20_000;
const statueStrength = 6;

/** Members of a guild stand together; what dwells in a scene has team 1. */
export const teamOfGuild = (guildId: number): number => 1000 + guildId;
/** Around the middle, where everybody comes in; by the points of the map. */
const camps = [21, 11, 10, 22, 12, 20] as const;
export const middleOf = (scene: Scene): Point => spawnPoint(scene.row.mapId!, 16);
export const campOf = (scene: Scene, place: number): Point =>
  spawnPoint(scene.row.mapId!, camps[place % camps.length]!);

/** Ingots for who falls for his guild, up to so many a day. */
const solace = { each: 10, daily: 100 } as const;
const solaceOf = () => ({ given: 0 });

export function comfort(player: Player): { count: number; isFull: boolean } {
  const day = player.part(solaceOf, player.clock.dayStartSeconds);
  const count = Math.min(solace.each, solace.daily - day.given);
  day.given += count;
  if (count > 0) player.push(new pb.BagForceNtf({ goods: player.give([item.ingot, count]) }));
  return { count, isFull: count === 0 };
}

const badge = (guild: Guild, id: number) => ({
  guildId: guild.id,
  guildName: guild.name,
  guildPosition: positionOf(guild, id),
});

/** The leader of a guild, in stone: whoever strikes it down scores for his own. */
export class StatueActor extends Actor {
  private readonly leader: number;
  private readonly player: Player | undefined;

  constructor(
    scene: Scene,
    at: Point,
    readonly guild: Guild,
    /** Whoever came first: it is as strong as he is. */
    { server, level }: Player,
  ) {
    super(scene.newObjId(), SceneObjType.USER, at, null);
    this.teamId = teamOfGuild(guild.id);
    const properties = findRow('lvls', level)!.properties!;
    this.properties = new Map(
      Object.entries(properties).map(([id, amount]) => [
        Number(id),
        Number(id) === propId.health ? amount * statueStrength : amount,
      ]),
    );
    this.hp = this.maxHp;
    this.leader = chairmanOf(guild)!.id;
    this.player = server.players.get(this.leader);
  }

  override levelOf(): number {
    return 0;
  }

  protected override get details() {
    const { guild, player, leader: id } = this;
    const rival = rivalOf(id);
    return {
      user: {
        ...badge(guild, id),
        userId: id,
        name: player?.nickName ?? rival?.name ?? '',
        sex: player?.sex ?? rival?.gender ?? 0,
        lvl: player?.level ?? rival?.lvl ?? 1,
        avatar: player?.avatar ?? rival?.avatar ?? '',
        display: player ? displayOf(player) : rival?.display,
        isStatue: true,
      },
    };
  }
}

interface Soldier {
  guild: Guild;
  id: number;
  home: Point;
  actor: RobotActor | null;
  backAtMs: number;
}

/** Members whom nobody plays fight for their guilds, and come back some time after they have fallen. */
export class Troops {
  private readonly soldiers: Soldier[] = [];

  constructor(private readonly scene: Scene) {}

  enlist(guild: Guild, camp: Point, count: number): void {
    const leader = chairmanOf(guild)?.id;
    const robots = [...guild.members.keys()].filter((id) => id !== leader && rivalOf(id));
    for (const [i, id] of robots.slice(0, count).entries()) {
      const home = { x: camp.x + (i % 2 ? -1 : 1) * (1 + i), y: camp.y };
      this.soldiers.push({ guild, id, home, actor: null, backAtMs: 0 });
    }
  }

  /** The one who has fallen, if he is one of them. */
  fell(victim: Actor): boolean {
    const soldier = this.soldiers.find(({ actor }) => actor === victim);
    if (soldier) soldier.backAtMs = this.scene.clock.nowMs + restMs;
    return soldier !== undefined;
  }

  /** Some player's client leads them; when he goes, the next one's does. */
  update(nowMs: number): void {
    const { scene } = this;
    const [first] = scene.players.values();
    if (!first) return;
    for (const soldier of this.soldiers) {
      const { guild, id, home, actor } = soldier;
      if ((actor && scene.actors.get(actor.objId) === actor) || nowMs < soldier.backAtMs) continue;
      if (actor) scene.remove(actor);
      const { name = '', gender: sex = 0 } = userOf(first.player.server, guild, id);
      const robot = { ...opponent(first.player, id), id, name, sex, display: rivalOf(id)?.display };
      soldier.actor = addRobot(
        scene,
        { ...robot, teamId: teamOfGuild(guild.id), badge: badge(guild, id) },
        home,
        first.player,
      );
    }
  }
}
