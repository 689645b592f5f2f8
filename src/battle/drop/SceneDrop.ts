import { Data } from '#data';
import type { pb } from '#pb';
import type { ScatteringDropItem } from '../../hud/drops/ScatteringDropItem';
import { CELL_HEIGHT, CELL_WIDTH } from '../../scene/map/cells';
import { getOwnedCount } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';

/** `type` of an item's row. */
export const EQUIPMENT = 1;

/** An item on the ground. It belongs to whoever killed its owner, and after a while to anybody. */
export class SceneDrop {
  readonly id: number;
  readonly data: pb.SceneItemInfo;
  readonly config: Data.Item | null;
  /** The cell: x shifted left by 16 bits, plus y. */
  readonly pos: number;
  /** The player may take it now. */
  valid: boolean;
  view: ScatteringDropItem | null = null;

  constructor({ objId, x, y, item }: pb.SceneObjInfo, nowSeconds: number) {
    this.id = objId;
    this.data = item!;
    this.config = Data.getItem(this.itemId);
    this.pos = (Math.floor(x / CELL_WIDTH) << 16) + Math.floor(y / CELL_HEIGHT);
    this.valid = this.isFree(nowSeconds);
  }

  get itemId(): number {
    return this.data.item?.index ?? 0;
  }

  /** A better colour always weighs more; equipment comes after other things. */
  get weight(): number {
    return ((this.config?.color ?? 0) << 16) + (this.config?.type === EQUIPMENT ? 1 : 2);
  }

  get isMine(): boolean {
    return this.data.attackerId === gameGlobal.manager.player.me.userId;
  }

  isFree(nowSeconds: number): boolean {
    return this.isMine || nowSeconds >= this.data.controlExpireAt;
  }

  /** It needs no cell of the bag, or lies with its like. */
  canAddatFullBag(): boolean {
    const { config } = this;
    return !!config && (config.bagTag === 0 || (config.count > 0 && getOwnedCount(config.idx) > 0));
  }
}
