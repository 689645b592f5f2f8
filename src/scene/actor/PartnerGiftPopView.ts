import type { HtmlText } from '#engine';
import { View } from '../../base/View';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

const lifeMs = 10_000;

/** The partner speaks of a gift; a tap on the bubble shows it. */
export class PartnerGiftPopView extends View {
  declare divInfo: HtmlText;
  /** Tab of the gifts. */
  randIdx = 0;

  protected override onCreate(): void {
    const { partnerGift } = gameGlobal.manager;
    this.randIdx = Math.max(0, partnerGift.getRandomIndex() ?? 0);
    Object.assign(this.divInfo.style, { color: '#E7E6A7', fontSize: 16, leading: 16 });
    this.divInfo.innerHTML = partnerGift.getTabData()?.[this.randIdx]?.speak ?? '';
    this.timerOnce(lifeMs, () => eventBus.event(GameEvent.PARTNER_GIFT_POP_AUTO_CLOSE));
  }
}
