/** A notice is either a server message or a local event, with its body. */

import type { CSMsg } from '#enmu/cmn/CSMsg';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import type { ReplyTo } from '#enmu/cmn/messages';
import type { Given, Messages, Requests } from '#netData';

export class Notice<Name extends string = string, Body = unknown> {
  constructor(
    readonly name: Name,
    readonly body: Body,
    /** Additional information for some notices: the message code of "Spe_Send2Svr". */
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

/** Any notice; `switch (notice.name)` narrows the type of its body. */
export type AnyNotice = { [Name in keyof Bodies]: Notice<Name, Bodies[Name]> }[keyof Bodies];

/** Arguments for publishing a local event: its body, if it has one. */
export type Sent<Event extends keyof LocalEvents> = undefined extends LocalEvents[Event]
  ? [body?: LocalEvents[Event]]
  : [body: LocalEvents[Event]];

export type RequestCode = keyof Requests;
export type BodyOf<Code extends RequestCode> = Given<Requests[Code]>;
/**
 * Like `BodyOf`, but keeps the literal type, from which the type of the reply is derived, and
 * rejects unknown fields.
 */
export type ExactBody<Code extends RequestCode, Body> = Body &
  (Body extends object
    ? { readonly [Field in Exclude<keyof Body, keyof BodyOf<Code>>]: never }
    : unknown);
/** The reply to a request. */
export type Reply<Code extends RequestCode, Body> = Messages[ReplyTo<Code, Body>];

/** Handlers by the names of messages and local events. */
export type Takes = { readonly [Name in keyof Bodies]?: (body: Bodies[Name]) => void };

/** Handlers for replies "2.6", by the code of the request or the code in the reply. */
export type Results = {
  readonly [Code in RequestCode | (typeof CSMsg)[keyof typeof CSMsg]]?: (
    result: Messages['2.6'],
  ) => void;
};
