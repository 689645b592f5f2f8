import { Data } from '#data';
import type { pb } from '#pb';
import { View } from '../../../base/View';
import { GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { succeeds } from '../../../shell/succeeds';
import { serverTime } from '../../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../../shell/time/units';

/** The server needs a moment to begin the next season. */
const seasonGapMs = 3000;

/** A page with the scores of the region in use. It begins anew with the season. */
export abstract class ScoreView extends View {
  override _modelEvents = [GameEvent.NET_RECONNECTED];

  protected override onCreate(): void {
    void this.load();
  }

  onNetReconnected(): void {
    void this.load();
  }

  protected async load(): Promise<void> {
    const { cityWar } = gameGlobal.manager;
    const { regionType } = cityWar;
    const isLoaded = await succeeds(cityWar.sendMineGetAwardsListReq(regionType));
    const scores = cityWar.targetAwards;
    const row = Data.getMineScoreAward(regionType);
    if (!isLoaded || this.destroyed || !scores || !row) return;
    this.showScores(scores, row);
    const endsAt = scores.endTime * MS_PER_SECOND;
    if (endsAt > serverTime()) this.startCountdown(null, endsAt + seasonGapMs, { end: this.load });
  }

  protected abstract showScores(scores: pb.MineGetAwardsListAck, row: Data.MineScoreAward): void;
}
