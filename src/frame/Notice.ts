/** What travels between leaders and managers: a server message or a local event, with its body. */

export class Notice<Name extends string = string, Body = any> {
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

export type AnyNotice = Notice;
export type RequestCode = string;
export type BodyOf<_Code extends RequestCode> = any;
