import { Data } from '#data';
import { getOwnedCount } from '../../../shell/costs';
import { gameGlobal } from '../../../shell/gameGlobal';
import { ConditionValue, type SubConditions } from '../ConditionValue';

export class VipLevelCondition extends ConditionValue {
  override getValue(): number {
    return gameGlobal.manager.player.me.vipLevel;
  }

  override async getDesc(needed: number): Promise<string> {
    return `VIP达到${gameGlobal.manager.vip.getVipName(needed)}`;
  }
}

/** Guilds are joined and left without a report. */
export class GuildCondition extends ConditionValue {
  override getValue(): number {
    return Number(gameGlobal.manager.player.me.guildId > 0);
  }
}

export class MonthCardCondition extends ConditionValue {
  override check(cardType: number): boolean {
    return gameGlobal.manager.monthCard.checkMonthCardActive(cardType);
  }

  override async getDesc(cardType: number): Promise<string> {
    return `激活${gameGlobal.manager.monthCard.getMonthCardName(cardType)}`;
  }
}

/** How many the player owns of the items that are its sub-keys. */
export class ItemCountCondition extends ConditionValue {
  override getValue(subs: SubConditions = {}): number {
    return Object.keys(subs).reduce((sum, itemId) => sum + getOwnedCount(Number(itemId)), 0);
  }

  override getSubParam(itemId: number, count: number): string {
    return super.getSubParam(itemId, count) || `${Data.getItem(itemId)?.name ?? ''}x${count}`;
  }
}

/** Heroes can no longer be won, so nobody meets it any more. */
export class HeroCondition extends ConditionValue {
  override check(): boolean {
    return false;
  }

  override async getDescParams(heroId: number): Promise<string[]> {
    return [Data.getHero(heroId)?.name ?? ''];
  }
}

/** Monsters killed in scenes, which its sub-conditions name. */
export class SceneCondition extends ConditionValue {
  override async getDescParams(needed: number, subs: SubConditions = {}): Promise<string[]> {
    const maps = Object.values(subs).flatMap((sceneId) => Data.getScene(sceneId)?.mapName ?? []);
    return [...maps, String(needed)];
  }
}

/** Layer of the resource copy that its sub-condition names. */
export class ResCopyCondition extends ConditionValue {
  override async getDescParams(_needed: number, subs: SubConditions = {}): Promise<string[]> {
    const [[copyType, layer] = []] = Object.entries(subs);
    return [gameGlobal.manager.rescopy.getCopyName(Number(copyType)) ?? '', String(layer ?? '')];
  }
}
