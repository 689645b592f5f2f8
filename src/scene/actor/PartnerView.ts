/*
 * Provides the pooled figure of a partner, which can carry a gift bubble. The bubble lies in the
 * top layer of the map and is placed anew with every translateTo(). A tap inside it opens the gift
 * screen and ends the bubble, as does leaving the scene.
 */
import { openScreen } from '../../core/link/openScreen';
import { gameGlobal } from '../../shell/gameGlobal';
import { ObjectPool } from '../../shell/ObjectPool';
import { SceneMap } from '../map/SceneMap';
import { SceneLayer } from '../types';
import { ActorPartType } from './ActorPartType';
import { ActorType } from './ActorType';
import { ActorView, takeFigure } from './ActorView';
import { PartnerGiftPopView } from './PartnerGiftPopView';

export class PartnerView extends ActorView {
  static create(): PartnerView {
    return takeFigure(PartnerView);
  }

  partnerGiftPopView: PartnerGiftPopView | null = null;

  constructor() {
    super(ActorType.PARTNER);
    this.addParts(ActorPartType.BODY);
  }

  addPartnerGiftPop(): void {
    this.isClick = true;
    if (!this.visible || gameGlobal.manager.partnerGift.isAllBuyOver()) return;
    // A second call keeps the bubble that is there, and with it the gift tab it has drawn.
    this.partnerGiftPopView ??= new PartnerGiftPopView();
    SceneMap.shared?.getLayer(SceneLayer.TOP)?.addChild(this.partnerGiftPopView);
    this.placeBubble();
  }

  removePartnerGiftPop(): void {
    this.isClick = false;
    this.partnerGiftPopView?.destroy();
    this.partnerGiftPopView = null;
  }

  override translateTo(x: number, y: number): void {
    super.translateTo(x, y);
    this.placeBubble();
  }

  /** A tap on the bubble goes on to the actors behind it. */
  override checkClick(x: number, y: number): boolean | 'shared' {
    const bubble = this.partnerGiftPopView;
    if (!bubble) return false;
    // The bubble's position is its upper left corner, and its edges still count as hits.
    const [left, top] = [x - bubble.x, y - bubble.y];
    if (left < 0 || top < 0 || left > bubble.width || top > bubble.height) return false;
    // Reads randIdx before the bubble is destroyed, so the screen opens on the gift the partner
    // spoke of.
    void openScreen('PartnerGiftDlg', 'showMain', { params: [bubble.randIdx] });
    this.removePartnerGiftPop();
    return 'shared';
  }

  override onRemoveFromScene(): void {
    super.onRemoveFromScene();
    this.removePartnerGiftPop();
    ObjectPool.put(this);
  }

  private placeBubble(): void {
    const bubble = this.partnerGiftPopView;
    if (!bubble) return;
    // Centred over the figure with a gap of 24. For a figure at 300, 400 with model height 100, a
    // bubble of 200 by 128 lands at 200, 148.
    bubble.x = this.x - Math.floor(bubble.width / 2);
    bubble.y = this.y - this.modelHeight - bubble.height - 24;
  }
}
