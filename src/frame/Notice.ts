/** What travels between leaders and managers: a server message or a local event, with its body. */

import type { CSMsg } from '#enmu/cmn/CSMsg';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import type { ReplyTo } from '#enmu/cmn/messages';
import type { Given, Messages, Requests } from '#netData';

export class Notice<Name extends string = string, Body = unknown> {
  constructor(
    readonly name: Name,
    readonly body: Body,
    /** Set when a notice needs more than its name: the message code of "Spe_Send2Svr". */
    readonly type = '',
  ) {}

  getName(): Name {
    return this.name;
  }
  getBody(): Body {
    return this.body;
  }
}

interface Bodies extends Messages, LocalEvents {}

/** Any notice; `switch (notice.name)` tells the type of its body. */
export type AnyNotice = { [Name in keyof Bodies]: Notice<Name, Bodies[Name]> }[keyof Bodies];

/** What goes out with a local event: its body, where it has one. */
export type Sent<Event extends keyof LocalEvents> = undefined extends LocalEvents[Event]
  ? [body?: LocalEvents[Event]]
  : [body: LocalEvents[Event]];

export type RequestCode = keyof Requests;
export type BodyOf<Code extends RequestCode> = Given<Requests[Code]>;
/** The same as it stands there, for requests whose kind says what answers them; fields that they lack are refused. */
export type ExactBody<Code extends RequestCode, Body> = Body &
  (Body extends object
    ? { readonly [Field in Exclude<keyof Body, keyof BodyOf<Code>>]: never }
    : unknown);
/** What comes back to whoever asks. */
export type Reply<Code extends RequestCode, Body> = Messages[ReplyTo<Code, Body>];

/** Messages and local events by name, each with the method that takes its body. */
export type Takes = { readonly [Name in keyof Bodies]?: (body: Bodies[Name]) => void };

/** The same for answers "2.6", by the request that they answer or the code that it has for them. */
export type Results = {
  readonly [Code in RequestCode | (typeof CSMsg)[keyof typeof CSMsg]]?: (
    result: Messages['2.6'],
  ) => void;
};
