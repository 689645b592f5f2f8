/*
 * Turns a message key into its number and queues that message.
 */
import { msgCodeKey } from '#data';
import { queueMessage } from '../../../shell/messages';

export function tell(key: keyof typeof msgCodeKey, ...args: string[]): void {
  queueMessage(Number(msgCodeKey[key]), args);
}
