import { gameConf, openTypeKey } from '#data';
import { pb } from '#pb';
import { CopyType } from '../../battle/scenes/ResCopyBattle';
import { BaseManager, DateRefreshType, privilegeEvents } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { Privilege } from '../../shell/constants/Privilege';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { type ItemCount, parseItemPairs, parseKeyValuePairs } from '../../shell/text/parseLists';

/** What the player has had of one kind of copy today. */
export interface ResCopyInfo {
  /** The row that he enters; the server chooses it by his level. */
  copyId: number;
  usetimes: number;
  buyTimes: number;
}

interface CopyKind {
  name: string;
  /** Of members and cards: more entries a day. */
  privilege: number;
  /** Setting with the price of each further entry. */
  prices: 'expBuyTimes' | 'goldBuyTimes' | 'resourceBuyTimes';
}
const kinds: Readonly<Record<number, CopyKind | undefined>> = {
  [CopyType.EXPERIENCE]: { name: '经验', privilege: Privilege.experienceCopies, prices: 'expBuyTimes' },
  [CopyType.GOLD]: { name: '金币', privilege: Privilege.goldCopies, prices: 'goldBuyTimes' },
  [CopyType.WAVES]: { name: '资源', privilege: Privilege.materialCopies, prices: 'resourceBuyTimes' },
};

const badges = [188, 189, 190];
const badgeOf = (type: number): number => badges[type - 1]!;
const progressCondition = 378;

/** The daily entries into the copies for experience, gold and resources. */
export class ResCopyManager extends BaseManager {
  override dateRefreshType = DateRefreshType.FIVE;
  override reloadsAfter = [GameEvent.USER_LEVEL_UP, ...privilegeEvents];

  private copies = new Map<number, ResCopyInfo>();
  private dayTimes: Record<string, string | undefined> | null = null;

  getOpenId = (): number => openTypeKey.jingyanfuben;

  async reqData(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.ResourceCopyLoadReq());
    this.copies = new Map([...answer.copyInfos].map(([type, times]) => [Number(type), infoOf(times)]));
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
    gameGlobal.manager.condition.updateConditionByClient(progressCondition);
  }

  getCopyData(type: number): ResCopyInfo | undefined {
    return this.copies.get(type);
  }

  getCopyName(type: number): string | undefined {
    return kinds[type]?.name;
  }

  /** Without those that were bought. */
  getDialyBaseTimes(type: number): number {
    this.dayTimes ??= parseKeyValuePairs(gameConf.dayTimes);
    const privilege = gameGlobal.manager.vip.getMyPrivilege(kinds[type]?.privilege ?? 0);
    return Number(this.dayTimes[type] ?? 0) + (Number(privilege) || 0);
  }

  getLeftTimes(type: number): number {
    const copy = this.getCopyData(type);
    return copy ? this.getDialyBaseTimes(type) - copy.usetimes + copy.buyTimes : 0;
  }

  /** Of one more entry for whoever has bought so many today; none when no more are sold. */
  getBuyTimesCost(type: number, bought: number): ItemCount | undefined {
    const kind = kinds[type];
    const price = kind && parseItemPairs(gameConf[kind.prices])[bought];
    return price?.idx ? price : undefined;
  }

  async reqBuyTimes(type: number): Promise<void> {
    await claim(new pb.ResourceCopyBuyTimesReq({ resourceCopyType: type }), {
      take: ({ copyInfo }) => {
        if (copyInfo) this.copies.set(type, infoOf(copyInfo));
      },
      badges: [badgeOf(type)],
    });
  }

  /** The player has entered; the server counts the same way. */
  addUseTimes(type: number): void {
    const copy = this.getCopyData(type);
    if (!copy) return;
    copy.usetimes++;
    eventBus.event(GameEvent.BADGE_UPDATE, badgeOf(type));
  }
}

const infoOf = ({ resourceCopyId, challengeTimes, dayBuyTimes }: pb.ResourceCopyTimes): ResCopyInfo => ({
  copyId: resourceCopyId,
  usetimes: challengeTimes,
  buyTimes: dayBuyTimes,
});
