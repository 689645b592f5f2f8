import { pb } from '#pb';

/** The changes of the player's goods in a message, whatever their fields are called. */
export function goodsOf(message: pb.Message): pb.Goods[] {
  return Object.values(message)
    .flat()
    .filter((value) => value instanceof pb.Goods);
}
