import { callLater } from '#engine';
import type { BaseDialog } from '../../base/BaseDialog';
import { queueMessage, TEXT_ACTIVITY_ENDED } from '../../shell/messages';

/** What the dialog offers has ended while the player looked at it. */
export function closeAsOver(dialog: BaseDialog): void {
  queueMessage(TEXT_ACTIVITY_ENDED);
  callLater(dialog, dialog.close);
}
