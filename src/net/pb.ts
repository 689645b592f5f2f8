import { schemas } from './generated';
import { type MessageClass as ClassOf, createMessageRegistry, encodeMessage, nameOf } from './messageClasses';

export type MessageClass<Type> = ClassOf<Type>;

declare const answer: unique symbol;

/** The types of all messages: `pb.LoginReq`. The generated modules add one for each message in `proto/`. */
export declare namespace pb {
  // biome-ignore lint/suspicious/noEmptyInterface: messages without fields are sent too
  interface Message {}
  /** A request knows the type of its answer, so that `sendAndWait` can tell it. */
  interface Request<Answer> extends Message {
    readonly [answer]?: Answer;
  }
}

/** The classes of all messages: `new pb.LoginReq({ openId })`. */
export interface MessageClasses {
  /** Message id to name; nothing for an unknown id. */
  readonly idMap: Readonly<Record<number, string | undefined>>;
  /** Message name to id; nothing for records that only stand inside other messages. */
  readonly nameMap: Readonly<Record<string, number | undefined>>;
  encode(message: pb.Message): Uint8Array;
  /** Nothing when no message has that name. Throws when the bytes are damaged. */
  decode(name: string, bytes: Uint8Array): pb.Message | undefined;
  /** The name of a message's class, or nothing for anything else. */
  nameOf(message: object): string | undefined;
}

const registry = createMessageRegistry(schemas);

/**
 * Classes are made at their first use: the prototype catches the first read of a name and leaves the class
 * as a plain property behind.
 */
export const pb: MessageClasses = Object.create(
  new Proxy(
    {
      idMap: registry.idMap,
      nameMap: registry.nameMap,
      encode: encodeMessage,
      decode: (name: string, bytes: Uint8Array) => registry.find(name)?.decode(bytes),
      nameOf,
    },
    {
      get(common, name) {
        if (name in common || typeof name === 'symbol') return Reflect.get(common, name);
        const messageClass = registry.find(name);
        if (messageClass) Object.defineProperty(pb, name, { value: messageClass });
        return messageClass;
      },
    },
  ),
);
