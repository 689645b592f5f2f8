import type { ImageView } from '../../base/component/ImageView';
import { HintBubble } from '../../hud/offers/HintBubble';
import { gameGlobal } from '../../shell/gameGlobal';

/** The pack of a tab that stands for it in hints. */
const shownPack = 3;

/** The bubble below the home screen's button speaks of one tab that still has something to offer. */
export class PartnerGiftButtonPopView extends HintBubble {
  declare imgGift: ImageView;
  declare imgHead: ImageView;
  declare imgWord: ImageView;
  override readonly randIdx = gameGlobal.manager.partnerGift.getRandomIndex();

  protected override onCreate(): void {
    const tab = gameGlobal.manager.partnerGift.getTabData()[this.randIdx];
    if (!tab) return;
    this.imgGift.skin = `partnerGift.d/gift_${tab.id + shownPack}.png`;
    this.imgHead.skin = `partnerGift.d/giftName_${tab.id}.png`;
    this.imgWord.skin = `partnerGift.d/word_${tab.id}.png`;
  }
}
