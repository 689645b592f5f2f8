import { openScreen } from '../../core/link/openScreen';
import type { ZodiacItem } from '../../core/player/collections/ZodiacItem';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage, TEXT_NO_EQUIP_TO_CHANGE } from '../../shell/messages';

/** Owner 0 stands for the bag. */
export const findRune = (type: number, owner: number): ZodiacItem | undefined =>
  gameGlobal.manager.player.me.zodiacs.find((rune) => rune.zodiacType === type && rune.owner === owner);

/** Opens the runes of the bag for this animal. False when there are none, which the player is told. */
export async function openRuneChoice(type: number): Promise<boolean> {
  if (!findRune(type, 0)) {
    queueMessage(TEXT_NO_EQUIP_TO_CHANGE);
    return false;
  }
  await openScreen('ZodiacsSwitchDlg', 'popup', { params: [type] });
  return true;
}
