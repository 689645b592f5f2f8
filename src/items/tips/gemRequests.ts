import { pb } from '#pb';
import { claim } from '../../core/claim';
import { closeScreen } from '../../core/link/openScreen';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';

const badges = [3];

/** `slotId` is (position of the body << 16) + slot. False when nothing was inlaid. */
export async function inlayGem(id: number, slotId: number): Promise<boolean> {
  const answer = await claim(new pb.GemMosaicReq({ id, pos: slotId }));
  if (!answer) return false;
  gameGlobal.manager.player.me.gems.updateData(answer.gemList);
  eventBus.event(GameEvent.BADGE_UPDATE, badges);
  eventBus.event(GameEvent.ON_GEM_EQUIPED, [id, slotId]);
  closeScreen('SwitchGemDlg');
  return true;
}

/** A locked gem is neither smelted nor offered as a cost. */
export async function lockGem(id: number, isLock: boolean): Promise<boolean> {
  const answer = await claim(new pb.GemLockReq({ id, isLock }));
  if (answer?.gem) gameGlobal.manager.player.me.gems.updateData(answer.gem);
  return answer !== null;
}
