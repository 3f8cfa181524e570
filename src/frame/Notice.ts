/** What travels between leaders and managers: a server message or a local event, with its body. */

import type { LocalEvents } from '#enmu/cmn/LocalEvents';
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

export type RequestCode = keyof Requests;
export type BodyOf<Code extends RequestCode> = Given<Requests[Code]>;
