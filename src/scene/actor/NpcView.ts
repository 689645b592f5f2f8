/*
 * Provides the pooled figure of an NPC, with a title picture and a mark over its head. Both lie in
 * the titles layer of the map, so updateHeadPos() has to place them and onRemoveFromScene() has to
 * take them away before the view goes back to the pool. The title counts as part of the figure for
 * taps.
 */
import { gameConf } from '#data';
import { ImageView } from '../../base/component/ImageView';
import { ObjectPool } from '../../shell/ObjectPool';
import { SceneMap } from '../map/SceneMap';
import { SceneLayer } from '../types';
import { ActorPartType } from './ActorPartType';
import { ActorType } from './ActorType';
import { takeFigure } from './ActorView';
import { MarkedView } from './MarkedView';
import { NpcMarkState } from './NpcFunctionRegistry';

/** Room for the title under a mark. */
const titleHeight = 50;

/**
 * NONE has no entry, and the undefined it yields makes showMark() remove the mark.
 */
const markSkins: Readonly<Record<number, string | undefined>> = {
  [NpcMarkState.ACCEPT]: 'ani.d/biaozhu/tanhao.json',
  [NpcMarkState.FINISH]: 'ani.d/biaozhu/wenhao.json',
  [NpcMarkState.LOCK]: 'ani.d/biaozhu/wenhao.json',
};

export class NpcView extends MarkedView {
  static create(): NpcView {
    return takeFigure(NpcView);
  }

  private readonly title = Object.assign(new ImageView(), { anchorX: 0.5, anchorY: 1 });

  constructor() {
    super(ActorType.NPC);
    this.isClick = true;
    this.addParts(ActorPartType.BODY);
  }

  /** A picture with the NPC's office; 0 is none. */
  setTitle(title: number): void {
    this.title.skin = title > 0 ? `npctitle.d/${title}.png` : '';
    // A title set after the figure came onto the map missed onAddToScene(), which adds only titles
    // that have a skin.
    if (this.parent) this.onAddToScene();
  }

  setMark(state: number): void {
    this.showMark(markSkins[state]);
  }

  override isClickHit(x: number, y: number): boolean {
    if (super.isClickHit(x, y)) return true;
    const { title } = this;
    if (!title.skin) return false;
    // The title hangs from the middle of its lower edge, so it reaches half its width to both
    // sides and its full height upwards. With x 200 and width 101, taps from 150 to 250 count.
    return (
      Math.abs(x - title.x) <= Math.floor(title.width / 2) && y <= title.y && y >= title.y - title.height
    );
  }

  override updateHeadPos(): void {
    super.updateHeadPos();
    const y = this.overHead(gameConf.npcTitlePointPx);
    this.title.x = this.standX;
    this.title.y = y;
    // With a title the mark moves up by 50, otherwise it takes the title's place.
    this.placeMark(this.title.skin ? y - titleHeight : y);
  }

  override onAddToScene(): void {
    if (this.title.skin) SceneMap.shared?.getLayer(SceneLayer.TITLES)?.addChildAt(this.title, 0);
  }

  override onRemoveFromScene(): void {
    super.onRemoveFromScene();
    this.title.removeSelf();
    this.title.skin = '';
    this.showMark(undefined);
    ObjectPool.put(this);
  }
}
