import type { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { cell, type Point } from '../../maps/plan';
import type { Row } from '../../tables/rows';
import { rolePropertiesOf } from '../core/hero';
import type { Player } from '../player';

export const objectType = { player: 1, monster: 3, npc: 6, drop: 8 } as const;
const health = 100010;
const mana = 100020;
const speedProp = 100120;
const walkingSpeed = 900;

export const toPixels = ({ x, y }: Point): Point => ({ x: x * cell.width, y: y * cell.height });
export const toCell = ({ x, y }: Point): Point => ({
  x: Math.floor(x / cell.width),
  y: Math.floor(y / cell.height),
});
/** Diagonal steps count as one. */
export const cellsBetween = (a: Point, b: Point): number =>
  Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));

/** Somebody who fights. Positions are cells; on the wire they are pixels. */
export abstract class Actor {
  at: Point;
  hp = 1;
  properties: ReadonlyMap<number, number> = new Map();

  constructor(
    readonly objId: number,
    at: Point,
  ) {
    this.at = at;
  }

  abstract readonly info: MessageInit<pb.SceneObjInfo>;

  get maxHp(): number {
    return this.prop(health) || 1;
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }

  prop(id: number): number {
    return this.properties.get(id) ?? 0;
  }

  protected get common(): MessageInit<pb.SceneObjInfo> {
    return {
      objId: this.objId,
      ...toPixels(this.at),
      dir: 4,
      hp: this.hp,
      hpMax: this.maxHp,
      mp: this.prop(mana),
      mpMax: this.prop(mana),
      speed: this.prop(speedProp) || walkingSpeed,
      attackSpeed: 1000,
    };
  }
}

export class PlayerActor extends Actor {
  readyAtMs = 0;

  constructor(
    objId: number,
    at: Point,
    readonly player: Player,
  ) {
    super(objId, at);
    this.refresh();
    this.hp = this.maxHp;
  }

  /** Takes over what the role gained, for example by a new level. */
  refresh(): void {
    this.properties = rolePropertiesOf(this.player);
  }

  get info(): MessageInit<pb.SceneObjInfo> {
    const { userId, nickName, sex, avatar, level, serverId } = this.player;
    const display = { nickName };
    return {
      ...this.common,
      objType: objectType.player,
      teamId: userId,
      user: { userId, serverId, name: nickName, sex, lvl: level, avatar, display, skills: { 1001: 1 } },
    };
  }
}

export class MonsterActor extends Actor {
  /** Who hurt it last; it goes for him until one of them falls. */
  target: PlayerActor | null = null;
  nextActionAtMs = 0;
  diedAtMs = 0;

  constructor(
    objId: number,
    readonly home: Point,
    readonly row: Row<'monsters'>,
    readonly respawnMs: number,
  ) {
    super(objId, home);
    this.properties = new Map(Object.entries(row.properties!).map(([id, amount]) => [Number(id), amount]));
    this.hp = this.maxHp;
  }

  get info(): MessageInit<pb.SceneObjInfo> {
    return { ...this.common, objType: objectType.monster, monster: { idx: this.row.idx! } };
  }
}
