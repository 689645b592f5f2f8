import type { pb } from '#pb';
import { propDefs } from '../../shell/constants/propDefs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

/** Property id of the combat value. */
const combatId = 1000;

/** The player's own role, kept in step with the server. */
export class MyPlayer {
  readonly isMine = true;
  userId = 0;
  nickName = '';
  sex = 0;
  avatarUrl = '';
  isNew = false;
  isAnchor = false;
  createTime = 0;
  newStoryStep = 0;

  /** 0 and empty without a guild. */
  guildId = 0;
  guildName = '';
  guildPosition = 0;

  vipLevel = 0;
  vipExp = 0;
  exp = 0;
  gold = 0;
  /** Bound ingots. */
  diamond = 0;
  /** Ingots. */
  mi = 0;
  dragonCoin = 0;
  /** Wallet, in cents. */
  balance = 0;
  /** 0 until the server has told. */
  combat = 0;

  private currentLevel = 0;

  get level(): number {
    return this.currentLevel;
  }

  /** Raises the level-up events once the rows of the new level are there. */
  set level(level: number) {
    const before = this.currentLevel;
    if (before === level) return;
    this.currentLevel = level;
    const announce = () => this.announceLevel(before, level);
    gameGlobal.manager.player.reqTableByLevelUp().then(announce, announce);
  }

  initLoginData(user: pb.UserLoginInfo): void {
    this.userId = user.userid;
    this.nickName = user.nickName;
    this.sex = user.sex;
    this.isNew = user.isNew;
    this.createTime = user.createTime;
    this.vipLevel = user.vipLevel;
    this.vipExp = user.vipScore;
    this.guildId = user.selfGuildId;
    this.guildName = user.nowGuildName;
    this.guildPosition = user.guildPosition;
    this.updateUserProps(user.userProps);
    this.newStoryStep = user.step;
    this.avatarUrl = gameGlobal.manager.player.sdkAvatar || user.avatar;
    eventBus.event(GameEvent.LOGIN_INFO_CHANGED);
  }

  /** Property ids to values; those that the client has no name for are not for it. */
  updateUserProps(props: ReadonlyMap<number, bigint>): void {
    for (const [id, value] of props) {
      const definition = propDefs[id];
      if (definition) Object.assign(this, { [definition.name]: Number(value) });
    }
    eventBus.event(GameEvent.USER_PROP_CHANGED);
  }

  /** Applies what a request or a notification has changed of the player's goods. */
  updateData(goods: pb.Goods | undefined): void {
    if (goods) this.updateUserProps(goods.userProps);
  }

  /** What the main role's properties have become; more than one hero is somebody else's team. */
  updateHeros(heroes: pb.Hero | pb.Hero[] | undefined): void {
    const [hero, ...others] = heroes ? [heroes].flat() : [];
    if (!hero || others.length) return;
    this.combat = Number(hero.props.get(combatId) ?? this.combat);
    eventBus.event(GameEvent.HERO_PROP_CHANGED);
    eventBus.event(GameEvent.COMBAT_CHANGED);
  }

  private announceLevel(before: number, level: number): void {
    gameGlobal.manager.player.reportLevel();
    eventBus.event(GameEvent.USER_LEVEL_UP, [before, level]);
  }
}
