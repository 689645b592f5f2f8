import type { MessageClasses } from '#pb';

/** Handlers of pushed messages by "on" and the message's name; each gets the message that its name promises. */
export type Handlers = {
  readonly [Name in keyof MessageClasses as `on${Name}`]?: MessageClasses[Name] extends new () => infer Message
    ? (message: Message) => void
    : never;
};
