/*
 * Builds message classes at run time from schema text and turns their instances into protobuf
 * bytes and back. `createMessageRegistry` keeps the text of each message and makes a `Layout` for
 * a name when it is first asked for; the layout owns the class. A layout is also a `Codec`, so
 * nested records go through the same calls as scalars. Encoding runs from `encodeMessage` over the
 * class's static `layout` to `writeFields`. Decoding runs from `decode` to `readFields`, which
 * starts from an instance full of zero values and then replaces or extends them.
 */
import { BinaryReader, BinaryWriter, WireType } from '@bufbuild/protobuf/wire';

/** A message class as the schema text gives it; its type comes from the generated declarations. */
export interface MessageClass<Type> {
  new (init?: MessageInit<Type>): Type;
  readonly messageName: string;
  decode(bytes: Uint8Array): Type;
}

/** Nested records may be given as plain objects, maps as records, 64-bit integers as numbers. */
export type MessageInit<Type> = Type extends bigint
  ? bigint | number
  : Type extends Uint8Array
    ? Type
    : Type extends Map<number, infer Value>
      ? Map<number, MessageInit<Value>> | Record<number, MessageInit<Value>>
      : Type extends (infer Item)[]
        ? MessageInit<Item>[]
        : Type extends object
          ? { [Key in keyof Type]?: MessageInit<Type[Key]> }
          : Type;

export interface MessageRegistry {
  /** The class of that name, or nothing. */
  find(name: string): MessageClass<object> | undefined;
  /** Message id to name, and back. Records that only stand inside other messages have no id. */
  readonly idMap: Readonly<Record<number, string>>;
  readonly nameMap: Readonly<Record<string, number>>;
}

type Record_ = Record<string, unknown>;

interface Field {
  readonly name: string;
  readonly number: number;
  readonly kind: 'single' | 'list' | 'map';
  /**
   * For a list or a map this describes one item or one value. Map keys have no codec, as they are
   * int32 throughout.
   */
  readonly codec: Codec;
}

/** How one value stands on the wire. */
interface Codec {
  readonly wireType: WireType;
  /** What an absent value reads as. */
  readonly zero: unknown;
  read(reader: BinaryReader): unknown;
  /**
   * `never` lets codecs for different value types share one table; callers have to cast.
   */
  write(writer: BinaryWriter, value: never): void;
  /** Brings a value of an initial record into the form that decoded messages have. */
  convert?(value: never): unknown;
}

const { Varint, Bit32, Bit64, LengthDelimited } = WireType;

/** By the letters of the schema text. */
const scalarCodecs: Record<string, Codec> = {
  '': {
    wireType: Varint,
    zero: 0,
    read: (reader) => reader.int32(),
    write: (writer, value: number) => writer.int32(value),
  },
  u: {
    wireType: Varint,
    zero: 0,
    read: (reader) => reader.uint32(),
    write: (writer, value: number) => writer.uint32(value),
  },
  l: {
    wireType: Varint,
    zero: 0n,
    // `int64()` may return a string where the platform lacks 64-bit support, so the result is
    // brought to bigint in either case.
    read: (reader) => BigInt(reader.int64()),
    write: (writer, value: bigint) => writer.int64(value),
    // A number with a fraction makes `BigInt` throw a RangeError.
    convert: (value: bigint | number) => BigInt(value),
  },
  b: {
    wireType: Varint,
    zero: false,
    read: (reader) => reader.bool(),
    write: (writer, value: boolean) => writer.bool(value),
  },
  s: {
    wireType: LengthDelimited,
    zero: '',
    read: (reader) => reader.string(),
    write: (writer, value: string) => writer.string(value),
  },
  y: {
    wireType: LengthDelimited,
    zero: new Uint8Array(),
    // A copy: the socket message around it need not stay in memory.
    read: (reader) => reader.bytes().slice(),
    write: (writer, value: Uint8Array) => writer.bytes(value),
  },
  f: {
    wireType: Bit32,
    zero: 0,
    read: (reader) => reader.float(),
    write: (writer, value: number) => writer.float(value),
  },
  d: {
    wireType: Bit64,
    zero: 0,
    read: (reader) => reader.double(),
    write: (writer, value: number) => writer.double(value),
  },
};

/** All messages of the game have this base, so that they can be told from plain records. */
class Message {
  static readonly messageName: string;
  static readonly layout: Layout | undefined;
}

export function encodeMessage(message: object): Uint8Array {
  // A plain object's constructor is `Object`, which has no `layout`, so it is refused below.
  const { layout } = message.constructor as typeof Message;
  if (!layout) throw new TypeError('Only messages can be encoded');
  const writer = new BinaryWriter();
  layout.writeFields(writer, message as Record_);
  return writer.finish();
}

export function nameOf(message: object): string | undefined {
  return message instanceof Message ? (message.constructor as typeof Message).messageName : undefined;
}

/** Layouts are parsed when a class is first used: a session needs a fraction of the 2,000 messages. */
export function createMessageRegistry(schemas: readonly string[]): MessageRegistry {
  const fieldTexts = new Map<string, string>();
  const idMap: Record<number, string> = {};
  const nameMap: Record<string, number> = {};
  // `Foo=12 a b:s` gives the name `Foo`, the id 12 and the field text `a b:s`. Without a space the
  // message has no fields, and without `=` it gets no id.
  for (const line of schemas.join('\n').split('\n')) {
    const end = line.indexOf(' ');
    const head = end < 0 ? line : line.slice(0, end);
    const [name, id] = head.split('=') as [string, string?];
    fieldTexts.set(name, end < 0 ? '' : line.slice(end + 1));
    if (id === undefined) continue;
    idMap[Number(id)] = name;
    nameMap[name] = Number(id);
  }

  const layouts = new Map<string, Layout>();
  const layoutOf = (name: string): Layout | undefined => {
    const known = layouts.get(name);
    const fieldText = fieldTexts.get(name);
    // The comparison with `undefined` matters: an empty text belongs to a known message without
    // fields.
    if (known || fieldText === undefined) return known;
    // The lookup is handed over as a function and first called when fields are parsed. By then
    // this layout is in the map, so records that contain themselves or each other do not recurse
    // without end.
    const layout = new Layout(name, fieldText, (other) => layoutOf(other)!);
    layouts.set(name, layout);
    return layout;
  };
  return { find: (name) => layoutOf(name)?.messageClass, idMap, nameMap };
}

class Layout implements Codec {
  readonly messageClass: MessageClass<object>;
  readonly wireType = LengthDelimited;
  /**
   * An absent nested record stays `undefined`. Creating one instead would never end for a record
   * that contains its own kind.
   */
  readonly zero = undefined;
  private parsedFields: Field[] | undefined;
  /**
   * This stays empty until `fields` has been read for the first time.
   */
  private fieldsByNumber: (Field | undefined)[] = [];

  constructor(
    name: string,
    private readonly fieldText: string,
    private readonly layoutOf: (name: string) => Layout,
  ) {
    const layout = this;
    this.messageClass = class extends Message {
      static override readonly messageName = name;
      static override readonly layout = layout;

      static decode(bytes: Uint8Array): object {
        return layout.readFields(new BinaryReader(bytes), bytes.length);
      }

      constructor(init?: object) {
        super();
        layout.fill(this as unknown as Record_, init as Record_ | undefined);
      }
    };
    Object.defineProperty(this.messageClass, 'name', { value: name });
  }

  read(reader: BinaryReader): object {
    // The length has to be read before `reader.pos` is used, because reading it moves the position
    // to the start of the content.
    const length = reader.uint32();
    return this.readFields(reader, reader.pos + length);
  }

  write(writer: BinaryWriter, message: Record_): void {
    // The caller has written the tag. `fork` opens a block, and `join` puts its length in front of
    // it.
    writer.fork();
    this.writeFields(writer, message);
    writer.join();
  }

  convert(value: Record_): object {
    // An existing instance is taken over without a copy, so both owners then share it.
    return value instanceof this.messageClass ? value : new this.messageClass(value);
  }

  writeFields(writer: BinaryWriter, message: Record_): void {
    for (const { name, number, kind, codec } of this.fields) {
      const value = message[name];
      // Zero values are not sent, since the reader starts from them anyway. A nested record
      // without content is still written, with length 0, because its zero is `undefined`.
      if (value === undefined || value === null || value === codec.zero) continue;
      // An empty byte array need not be the very object in `codec.zero`, so its length is checked
      // too.
      if (value instanceof Uint8Array && !value.length) continue;
      if (kind === 'single') {
        codec.write(writer.tag(number, codec.wireType), value as never);
      } else if (kind === 'map') {
        for (const [key, item] of value as Map<number, never>) {
          // An entry is a small record with the key as field 1 and the value as field 2. Both are
          // written even when zero: 7 to 0 in an int32 map with number 1 becomes 10, 4, 8, 7, 16,
          // 0.
          writer.tag(number, LengthDelimited).fork().tag(1, Varint).int32(key);
          codec.write(writer.tag(2, codec.wireType), item);
          writer.join();
        }
      } else if (codec.wireType === LengthDelimited) {
        for (const item of value as never[]) codec.write(writer.tag(number, LengthDelimited), item);
      } else if ((value as never[]).length > 0) {
        // Numbers and booleans share one tag and one length: `[300]` in field 1 becomes 10, 2,
        // 172, 2. An empty list writes nothing.
        writer.tag(number, LengthDelimited).fork();
        for (const item of value as never[]) codec.write(writer, item);
        writer.join();
      }
    }
  }

  private get fields(): Field[] {
    return (this.parsedFields ??= this.parseFields());
  }

  private parseFields(): Field[] {
    let next = 1;
    const fields = this.fieldText
      .split(' ')
      .filter(Boolean)
      .map((text): Field => {
        // The form is name, mark, type, number, and all but the name may be missing. `a b:s c:*u
        // d:%Hero=9 e` gives an int32, a string, a list of uint32, a map of `Hero` and another
        // int32, numbered 1, 2, 3, 9 and 10.
        const [, name, mark, type, number] = /^(\w+):?([*%]?)(\w*)=?(\d*)$/.exec(text)!;
        const field: Field = {
          name: name!,
          number: number ? Number(number) : next,
          kind: mark === '*' ? 'list' : mark === '%' ? 'map' : 'single',
          codec: scalarCodecs[type!] ?? this.layoutOf(type!),
        };
        next = field.number + 1;
        return field;
      });
    for (const field of fields) this.fieldsByNumber[field.number] = field;
    return fields;
  }

  /**
   * Sets every field of the schema, whether given or not; null counts as missing, and unknown keys
   * in `init` are ignored.
   */
  private fill(message: Record_, init: Record_ | undefined): void {
    for (const field of this.fields) {
      const value = init?.[field.name];
      message[field.name] = value === undefined || value === null ? zeroOf(field) : convert(field, value);
    }
  }

  private readFields(reader: BinaryReader, end: number): object {
    if (end > reader.len) throw new RangeError(`${this.messageClass.messageName} is cut short`);
    // This must come before the loop: the constructor calls `fill`, which parses the fields and so
    // fills `fieldsByNumber`.
    const message = new this.messageClass() as Record_;
    while (reader.pos < end) {
      const tag = reader.uint32();
      // The low three bits are the wire type and the rest is the field number: 42 means field 5,
      // length-delimited.
      const wireType: WireType = tag & 7;
      const field = this.fieldsByNumber[tag >>> 3];
      if (field && fits(field, wireType)) readField(reader, field, wireType, message);
      else reader.skip(wireType, tag >>> 3);
    }
    // A value can reach past its record and still lie inside the buffer. The loop then stops
    // beyond `end`, which only this check notices.
    if (reader.pos !== end) throw new RangeError(`${this.messageClass.messageName} runs over its end`);
    return message;
  }
}

function zeroOf({ kind, codec }: Field): unknown {
  if (kind === 'single') return codec.zero;
  // The list or map is new on each call, because `readField` adds to it in place.
  return kind === 'list' ? [] : new Map();
}

function convert({ kind, codec }: Field, value: unknown): unknown {
  if (kind === 'single') return codec.convert ? codec.convert(value as never) : value;
  // Without a `convert` the caller's own array goes into the message, not a copy.
  if (kind === 'list') return codec.convert ? (value as never[]).map((item) => codec.convert!(item)) : value;
  const entries = value instanceof Map ? [...value] : Object.entries(value as object);
  return new Map(
    entries.map(([key, item]) => [Number(key), codec.convert ? codec.convert(item as never) : item]),
  );
}

/** Another version of the schema may have the number for something else: then it is as good as unknown. */
function fits({ kind, codec }: Field, wireType: WireType): boolean {
  if (kind === 'map') return wireType === LengthDelimited;
  // A list may arrive packed or item by item, whichever way this side would write it.
  return wireType === codec.wireType || (kind === 'list' && wireType === LengthDelimited);
}

function readField(reader: BinaryReader, field: Field, wireType: WireType, message: Record_): void {
  const { name, kind, codec } = field;
  if (kind === 'single') {
    // If the field occurs twice, the later value wins; nested records are replaced, not merged.
    message[name] = codec.read(reader);
  } else if (kind === 'map') {
    readMapEntry(reader, codec, message[name] as Map<number, unknown>);
  } else if (wireType === LengthDelimited && codec.wireType !== LengthDelimited) {
    // Packed items carry no tags, so the length alone tells where they end. Pushing lets several
    // stretches of one list add up.
    const length = reader.uint32();
    const end = reader.pos + length;
    while (reader.pos < end) (message[name] as unknown[]).push(codec.read(reader));
  } else {
    (message[name] as unknown[]).push(codec.read(reader));
  }
}

function readMapEntry(reader: BinaryReader, codec: Codec, map: Map<number, unknown>): void {
  const length = reader.uint32();
  const end = reader.pos + length;
  // A key that was left out counts as 0, and a repeated key replaces the earlier entry.
  let key = 0;
  let value = codec.zero;
  while (reader.pos < end) {
    const tag = reader.uint32();
    if (tag >>> 3 === 1) key = reader.int32();
    else if (tag >>> 3 === 2) value = codec.read(reader);
    else reader.skip(tag & 7, tag >>> 3);
  }
  map.set(key, value ?? codec.convert?.({} as never)); // an empty record is left out of its entry
}
