import type { MessageClass, MessageClasses, pb } from '#pb';
import type { Player } from './player';
import type { Session } from './session';

type MessageOf<Name extends keyof MessageClasses> =
  MessageClasses[Name] extends MessageClass<infer Message> ? Message : never;
type RequestName = Extract<keyof MessageClasses, `${string}Req` | `${string}Rpt`>;
// biome-ignore lint/suspicious/noConfusingVoidType: a handler without a return statement answers emptily
type Answer = pb.Message | void;

/**
 * What a feature answers, by message name. No result stands for the request's empty acknowledgement; a
 * `Refusal` that is thrown becomes the error answer.
 */
export type Handlers<Caller = Player> = {
  [Name in RequestName]?: (request: MessageOf<Name>, caller: Caller) => Answer | Promise<Answer>;
};
/** Handlers of the login server, where nobody has entered the game yet. */
export type LoginHandlers = Handlers<Session>;

/** An answer of no: the client shows the message; a negative code makes it connect anew. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message = '',
  ) {
    super(message);
  }
}
