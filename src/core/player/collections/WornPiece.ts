import { mainRoleOwner } from './EquipItem';
import { ItemBase } from './ItemBase';

/** A piece with a score of its own that is worn in the place of its part. */
export abstract class WornPiece extends ItemBase {
  static getIndexName(): 'id' {
    return 'id';
  }
  static getDataKey(): 'id' {
    return 'id';
  }

  readonly count = 1;
  index = 0;
  /** 0 in the bag. */
  owner = 0;
  /** The piece's score. */
  grade = 0;

  /** All pieces of this kind that the player has. */
  protected abstract get pieces(): { find(test: (piece: WornPiece) => boolean): WornPiece | undefined };

  /** Better than the worn piece of its part. */
  get isPromotion(): boolean {
    const worn = this.pieces.find((piece) => piece.owner === mainRoleOwner && piece.type === this.type);
    return this.grade > (worn?.grade ?? 0);
  }
}
