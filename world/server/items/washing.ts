/*
 * Rolls new random properties for a worn piece and holds them back until the player decides. A
 * wash is paid for at once and stored by piece id; only a confirmation copies it onto the piece,
 * rescores it and updates the power. Until then the piece keeps its old properties.
 */
import { pb } from '#pb';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { heroChange, powerChanged } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { equipRow, maximaOf, rollProps, scoreOf } from './pieceValues';
import { wornAt } from './worn';

type Result = ReturnType<typeof rollProps>;
/** Results that wait for a decision, by piece. */
const waitingOf = () => new Map<number, Result>();

function washable(player: Player, pos: number): pb.Equip {
  const piece = wornAt(player, pos);
  // Growing pieces skip the minimum stage but not the minimum grade.
  const { stage = 0, grade = 0, specialType } = equipRow(piece);
  if ((!specialType && stage < gameConf.stageMin) || grade < gameConf.gardeMin)
    throw new Refusal(1, '该装备不可洗练');
  return piece;
}

/**
 * The row's quality counts here, not the score in `piece.grade`: stage 8 and grade 5 cost 13
 * stones.
 */
const priceOf = (piece: pb.Equip): Stack => [item.washStone, equipRow(piece).stage! + equipRow(piece).grade!];
const itemsOf = (piece: pb.Equip) => [priceOf(piece)].map(([index, count]) => ({ index, count }));

export const washing: Feature = {
  answers: {
    EquipWashInfoReq({ pos }, player) {
      const piece = washable(player, pos);
      // With nothing waiting, spreading undefined adds no fields.
      const result = player.part(waitingOf).get(piece.id);
      return new pb.EquipWashInfoAck({
        ...result,
        propsMax: maximaOf(piece, player.level),
        items: itemsOf(piece),
      });
    },

    EquipWashReq({ pos }, player) {
      const piece = washable(player, pos);
      const goodsChange = player.take(priceOf(piece));
      const result = rollProps(piece, player);
      // Replaces an earlier result that is still waiting.
      player.part(waitingOf).set(piece.id, result);
      return new pb.EquipWashAck({ ...result, items: itemsOf(piece), goodsChange });
    },

    EquipWashConfirmReq({ confirm, pos }, player) {
      const piece = wornAt(player, pos);
      const waiting = player.part(waitingOf);
      const result = waiting.get(piece.id);
      // Removed whatever the decision is, so a result can be applied once at most.
      waiting.delete(piece.id);
      if (confirm && result) {
        Object.assign(piece, result);
        // Needs the new `props` in place.
        piece.grade = scoreOf(piece, player.level);
        powerChanged(player);
      }
      const [hero] = heroChange(player).heroes;
      return new pb.EquipWashConfirmAck({ hero, combat: piece.grade });
    },
  },
};
