/*
 * Both faults, a missing id and a doubled one, have to end in an error that proposes the same id.
 */
import { expect, it } from 'vitest';
import { checkIds, type ProtoFile } from './messageModules';

const message = (name: string, id?: number) => ({ name, options: { '[pb.id]': id } });
const shop = (...messageType: ReturnType<typeof message>[]): ProtoFile[] => [
  { name: 'social.proto', messageType: [message('ChatReq', 22)] },
  { name: 'shop.proto', messageType: [message('BuyReq', 19), message('BuyAck', 20), ...messageType] },
];

it.each([
  { fault: 'WineReq has no id', messages: shop(message('WineReq')) },
  { fault: 'Message id 19 belongs to both BuyReq and WineReq', messages: shop(message('WineReq', 19)) },
])('names the next free id with room for an answer: $fault', ({ fault, messages }) => {
  // In shop.proto 20 is the highest. 21 fails because its answer would need 22, which social.proto
  // holds; 23 and 24 are free.
  expect(() => checkIds(messages)).toThrow(`${fault}; 23 is the next free one of shop.proto`);
});
