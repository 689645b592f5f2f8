/*
 * Tests that messages survive encoding and decoding, how the decoder treats bytes that do not fit
 * the schema, and that ids and names match. Some tests send an object both ways, others feed raw
 * bytes to `decode`. In those bytes a tag is the field number times 8 plus the wire type: 8 opens
 * field 1 as a varint, 10 opens it as length-delimited.
 */
import { describe, expect, it } from 'vitest';
import { pb } from '#pb';

const decode = <Message extends pb.Message>(message: Message): Message =>
  pb.decode(pb.nameOf(message)!, pb.encode(message)) as Message;

describe('messages', () => {
  it('come back as they went, nested records, lists and maps included', () => {
    const user = new pb.UserLoginInfo({
      nickName: '张三',
      userProps: { 1: 5, 16: 2 ** 40 },
      heroes: [{ name: '侠', props: { 100010: -7 } }],
      newbieAward: [1, 300, -1],
      lastSceneCopy: { sceneId: 4 },
      isNew: true,
    });
    const copy = decode(user);
    expect(copy).toEqual(user);
    // The value went in as a plain number; the constructor had already made it a bigint.
    expect(copy.userProps.get(16)).toBe(1_099_511_627_776n);
    expect(copy.heroes[0]).toBeInstanceOf(pb.Hero);
  });

  it('read as zero, empty or nothing where a field is missing', () => {
    const user = new pb.UserLoginInfo();
    expect(pb.encode(user)).toHaveLength(0);
    expect(decode(user)).toMatchObject({
      userid: 0,
      nickName: '',
      isNew: false,
      items: [],
      openTime: new Map(),
    });
    expect(user.lastSceneCopy).toBeUndefined();
    // Two messages must not share one empty list, or a push to one would show in the other.
    expect(user.items).not.toBe(new pb.UserLoginInfo().items);
  });

  it('pack lists of numbers and take them unpacked as well', () => {
    expect([...pb.encode(new pb.IdList({ IdList: [1, 2, 3] }))]).toEqual([10, 3, 1, 2, 3]);
    expect(pb.IdList.decode(Uint8Array.of(8, 1, 8, 2)).IdList).toEqual([1, 2]);
  });

  it('skip fields that they do not know', () => {
    // 122 is field 15, length-delimited, so its length 2 and both nines are passed over.
    expect(pb.PingAck.decode(Uint8Array.of(8, 5, 122, 2, 9, 9)).ts).toBe(5);
    const asText = Uint8Array.of(10, 1, 65);
    // Field 1 arrives as a one-byte text instead of a varint, so it is skipped and `ts` keeps its
    // zero.
    expect(pb.PingAck.decode(asText).ts).toBe(0);
  });

  it('take a map entry without a value for an empty record', () => {
    // The entry is two bytes long and holds just the key 7.
    const { equipIncs } = pb.EquipIncLoadAck.decode(Uint8Array.of(10, 2, 8, 7));
    expect(equipIncs.get(7)).toBeInstanceOf(pb.EquipInc);
  });

  it.each([
    { harm: 'a number that breaks off', bytes: [8, 128] },
    { harm: 'a record that is longer than its message', bytes: [42, 9, 8, 1] },
  ])('do not decode $harm', ({ bytes }) => {
    expect(() => pb.EnterGameAck.decode(Uint8Array.from(bytes))).toThrow();
  });
});

it('pairs the ids of messages with their names', () => {
  expect([8, 1435, 9523, 7000].map((id) => pb.idMap[id])).toEqual([
    'ErrorAck',
    'PingReq',
    'ChangeControlNtf',
    undefined,
  ]);
  const entries = Object.entries(pb.idMap);
  expect(entries.length).toBeGreaterThanOrEqual(2191); // none that the real servers know is lost
  // Collects ids whose name leads back to another id, as happens when two ids share a name.
  expect(entries.filter(([id, name]) => pb.nameMap[name!] !== Number(id))).toEqual([]);
  expect(pb.decode('NoSuchMessage', new Uint8Array())).toBeUndefined();
});
