/** Dispatches notices to the handlers listed in an owner's `takes` and `results`. */

import type { AnyNotice, Results, Takes } from './Notice';

const RESULT = '2.6';

export interface Listener {
  takes?(): Takes;
  results?(): Results;
}

type Method = ((body: unknown) => void) | undefined;

export class NoticeDispatcher {
  /** Names of all notices for which there are handlers. */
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
