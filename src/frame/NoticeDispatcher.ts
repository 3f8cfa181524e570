/** Hands notices to the methods of an owner that his tables name. */

import type { AnyNotice, Results, Takes } from './Notice';

const RESULT = '2.6';

/** Whoever has such tables. */
export interface Listener {
  takes?(): Takes;
  results?(): Results;
}

type Method = ((body: unknown) => void) | undefined;

export class NoticeDispatcher {
  /** The names of all notices that the owner takes. */
  readonly names: readonly string[];

  constructor(
    private readonly owner: object,
    private readonly takes: Takes = {},
    private readonly results: Results = {},
  ) {
    const names = Object.keys(takes);
    this.names = Object.keys(results).length ? [...new Set([...names, RESULT])] : names;
  }

  take({ name, body }: AnyNotice) {
    (this.takes[name] as Method)?.call(this.owner, body);
    if (name === RESULT) this.results[body.szCmdID as keyof Results]?.call(this.owner, body);
  }
}
