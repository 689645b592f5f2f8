import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_DAY, MS_PER_SECOND } from '../../shell/time/units';
import { RoleData } from './RoleData';

/** Who says no end keeps the castle until the next battle for it. */
const castleDays = 4;

/** A player as scenes show him. Scenes borrow these from the object pool. */
export class SceneUser {
  userId = 0;
  /** With the mark of the server: "s12.云归". */
  nickName = '';
  lvl = 0;
  sex = 0;
  serverId = 0;
  vipLevel = 0;
  hierarchyLayer = 0;
  hierarchyLevel = 0;
  /** Reincarnations. */
  rcnLevel = 0;
  readonly major = new RoleData(this);

  private castleState = 0;
  private castleEndsAt = 0;

  get isMine(): boolean {
    return false;
  }

  get guildId(): number {
    return this.major.guildId;
  }
  set guildId(id: number) {
    this.major.guildId = id;
  }
  get guildName(): string {
    return this.major.guildName;
  }
  set guildName(name: string) {
    this.major.guildName = name;
  }
  get guildPosition(): number {
    return this.major.guildPosition;
  }
  set guildPosition(position: number) {
    this.major.guildPosition = position;
  }

  /** 1 for a member of the guild that holds the castle, more for its lord, else 0. */
  get corvask(): number {
    return serverTime() < this.castleEndsAt ? this.castleState : 0;
  }
  set corvask(state: number) {
    this.castleState = state;
    this.castleEndsAt = serverTime() + castleDays * MS_PER_DAY;
  }

  updateCorvaskInfo(_change: unknown, state: number, expireSeconds: number): void {
    this.castleState = state;
    this.castleEndsAt = expireSeconds * MS_PER_SECOND;
  }

  updateSceneUser(user: pb.SceneUserInfo): void {
    const { major } = this;
    this.userId = user.userId;
    this.serverId = user.serverId;
    this.nickName = user.name.includes('.')
      ? user.name
      : `s${gameGlobal.manager.player.serverIndex}.${user.name}`;
    this.lvl = user.lvl;
    this.hierarchyLayer = user.hierarchyLayer;
    this.hierarchyLevel = user.hierarchyLvl;
    this.rcnLevel = user.reincarnationLevel;
    this.vipLevel = user.vip;
    this.sex = user.sex;
    this.corvask = user.corvask;
    if (user.display) major.updateAvata(user.display);
    major.nickName = this.nickName;
    major.guildId = user.guildId;
    major.guildName = user.guildName;
    major.guildPosition = user.guildPosition;
  }

  /** Only a single hero is the main role; several are somebody's team. */
  updateHeros(heroes: pb.Hero | readonly pb.Hero[] | undefined): void {
    const [hero, ...others] = heroes ? ([heroes].flat() as pb.Hero[]) : [];
    if (hero && !others.length) this.major.updateData(hero);
  }

  /** The next player to wear the record must not show anything of this one. */
  reset(): void {
    this.userId = this.lvl = this.sex = this.serverId = this.vipLevel = 0;
    this.hierarchyLayer = this.hierarchyLevel = this.rcnLevel = 0;
    this.nickName = '';
    this.major.reset();
  }
}
