import { Data } from '#data';
import { now } from '#engine';
import { gameGlobal } from '../../../shell/gameGlobal';
import { ui } from '../../../shell/ui';

/** A longer pause means that the page was hidden. */
const longestGapMs = 500;

/** Sends a role that stands about in the main city to the highest field that is open to it. */
export class IdleCityJumpTimer {
  readonly checkValue = 30_000;
  private isValid = false;
  private idleMs = 0;
  private lastTick = 0;

  /** The time counts. */
  get vaild(): boolean {
    return this.isValid;
  }
  set vaild(isValid: boolean) {
    if (isValid && !this.isValid) {
      this.idleMs = 0;
      this.lastTick = now();
    }
    this.isValid = isValid;
  }

  /** Once for every idle frame; true when the role is on its way. */
  checkJump(): boolean {
    const time = now();
    const gap = time - this.lastTick;
    this.lastTick = time;
    this.idleMs = gap > longestGapMs ? 0 : this.idleMs + gap;
    const { checkValue } = this;
    if (this.idleMs < checkValue || time - ui.manager.touchTime < checkValue) return false;
    // Nobody has followed the reminder of his task: it must not keep the role here.
    if (!ui.manager.empty) gameGlobal.manager.guide.closeWeakGuide();
    if (!ui.manager.empty) return false;
    this.idleMs = 0;
    this.go().catch(() => {}); // asked again after the next pause
    return true;
  }

  async go(): Promise<void> {
    const { condition, fight } = gameGlobal.manager;
    let transferId = 0;
    for (const id of Object.keys(Data.worldMap)
      .map(Number)
      .sort((a, b) => a - b)) {
      const place = Data.getWorldMap(id);
      const isOpen = place?.type && (!place.condition?.key || condition.checkIsEnough(place.condition));
      if (isOpen) transferId = place.transferId;
    }
    const transfer = transferId ? await Data.getTransferAsync(transferId) : null;
    if (!transfer || !ui.manager.empty) return;
    fight.tryEnterWildCrowdsBattle(transfer.targetSceneId, true, 0, (battle) => {
      if (battle) ui.toast(`在城中久留，已自动前往${battle.sceneCfg?.mapName ?? '野外'}`);
    });
    fight.isUnasked = true;
  }
}
