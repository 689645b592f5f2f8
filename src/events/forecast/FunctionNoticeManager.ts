import { Data, openTypeKey } from '#data';
import { pb } from '#pb';
import { SkinPath } from '../../base/SkinPath';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';

const badges = [157, 158];

/** Functions that open as the player grows, a reward for each, and chests that their keys open. */
export class FunctionNoticeManager extends BaseManager {
  /** In the order in which they are shown. */
  functions: pb.OpenForecast[] = [];
  /** The chest that comes next; 0 when none is left. */
  chestId = 0;
  /** The one that the player looks at. */
  curFuncId = 1;

  private loading: Promise<void> | null = null;

  getOpenId = () => openTypeKey.gongnengyugao;

  async reqData(): Promise<void> {
    await this.reqLoadOpenForecas();
    eventBus.event(GameEvent.BADGE_UPDATE, badges);
  }

  /** Several red points ask for it at once. */
  reqLoadOpenForecas(): Promise<void> {
    this.loading ??= this.load().finally(() => {
      this.loading = null;
    });
    return this.loading;
  }

  private async load(): Promise<void> {
    const request = new pb.LoadOpenForecastReq();
    const answer = await netService.sendAndWait(request);
    this.chestId = answer.openBox;
    const orderOf = ({ id }: pb.OpenForecast): number => Data.getOpenModuleCfg(id)?.showId ?? id;
    this.functions = answer.openForecastList.sort((one, other) => orderOf(one) - orderOf(other));
    eventBus.event(GameEvent.FUNCTION_FORCASET_CHANGED);
  }

  /** Of the function that the player looks at. */
  async reqGetOpenForecastReward(): Promise<void> {
    const answer = await claim(new pb.GetOpenForecastRewardReq({ id: this.curFuncId }), {
      show: 'lines',
      take: ({ openForecast }) => {
        const entry = this.functions.find(({ id }) => id === openForecast?.id);
        if (entry) entry.status = openForecast!.status;
      },
      badges,
    });
    if (answer) eventBus.event(GameEvent.FUNCTION_FORCASET_CHANGED);
  }

  async reqGetOpenForecastBox(): Promise<void> {
    if (this.chestId <= 0) return;
    await claim(new pb.GetOpenForecastBoxReq({ id: this.chestId }), {
      show: 'dialog',
      take: ({ openBox }) => {
        this.chestId = openBox;
      },
      badges,
    });
  }

  getNextOpenFunctionSkin(): string | null {
    const next = this.functions.find(({ status }) => status === AwardStatus.none);
    const row = next && Data.getOpenModuleCfg(next.id);
    return row ? SkinPath.getFunctionPreIcon(row.icon) : null;
  }
}
