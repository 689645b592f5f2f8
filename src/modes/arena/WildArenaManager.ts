/*
 * Keeps track of kills in the field and of the rewards claimed for them. reqData puts the kill
 * values on the player and the claims here; the canGet methods compare the two, and both kinds of
 * claim go through claimReward, whose callback records the success. WildFightView redraws on the
 * badge event.
 */
import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

export const rewardBadge = 139;
/**
 * Both kinds of reward share one request, in which this id means the daily box and other ids an
 * entry of the kill table.
 */
const dailyBox = 0;

/** How the names of those who kill others are coloured. */
export const PkState = { NORMAL: 0, YELLOW: 1, RED: 2 } as const;

/** Rewards for killing other players in the field. */
export class WildArenaManager extends BaseManager {
  override dateRefreshType = DateRefreshType.FIVE;
  gotIds: number[] = [];
  /** Daily boxes that were opened today. */
  pkReward = 0;

  getOpenId = () => openTypeKey.yewaijj;

  async reqData(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.OutskirtsPkLoadReq());
    const { me } = gameGlobal.manager.player;
    me.dailyPkValue = answer.dailyPkValue;
    me.killPlayerCount = answer.totalKillPlayerCount;
    this.gotIds = answer.hasGotId;
    this.pkReward = answer.hasGotPk;
    // Raised last, so that listeners already read the new values.
    eventBus.event(GameEvent.BADGE_UPDATE, [rewardBadge]);
  }

  calPKState(value: number): number {
    // Red is tested first because its values also pass the yellow test. With limits 100 and 200,
    // 99 is normal, 100 yellow and 200 red.
    if (value >= Data.pk_red) return PkState.RED;
    return value >= Data.pk_yellow ? PkState.YELLOW : PkState.NORMAL;
  }

  canGetDialyReward(): boolean {
    // pkReward serves as index: 0 looks at the yellow limit, 1 at the red one, and 2 finds
    // undefined, as both boxes are taken.
    const next = [Data.pk_yellow, Data.pk_red][this.pkReward];
    return next !== undefined && gameGlobal.manager.player.me.dailyPkValue >= next;
  }

  canGetWildRewards(): boolean {
    if (this.gotIds.length >= Data.maxOutskirtsPK) return false;
    const { killPlayerCount } = gameGlobal.manager.player.me;
    return rewardIds().some(
      (id) => !this.gotIds.includes(id) && Data.getOutskirtsPK(id)!.condition.value <= killPlayerCount,
    );
  }

  async openDailyBox(): Promise<void> {
    if (!this.canGetDialyReward()) return;
    await this.claimReward(dailyBox, () => {
      this.pkReward++;
    });
  }
  async claimKills(id: number): Promise<void> {
    await this.claimReward(id, () => {
      this.gotIds = [...this.gotIds, id];
    });
  }

  private claimReward(id: number, take: () => void) {
    const options = { take, show: 'lines', badges: [rewardBadge] } as const;
    return claim(new pb.OutskirtsPkAwardReq({ id }), options);
  }
}

/**
 * Object.keys yields strings; they must become numbers, or the strict comparison with gotIds would
 * never match.
 */
export const rewardIds = (): number[] => Object.keys(Data.outskirtsPks).map(Number);
