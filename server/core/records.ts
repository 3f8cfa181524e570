/**
 * What is kept of a player or of the world: a record of plain data for each feature. What was done to them since they were
 * last kept can be undone.
 */

import type { Store, Written } from './store';

/** A feature's record. */
export interface Kind<Owner, State extends object> {
  name: string;
  /** What it holds before anything has happened. */
  start: State;
  /** Tells those concerned of it: of all without `before`, else of what has changed since. */
  tell?(owner: Owner, now: State, before?: State): void;
  /** Does what follows from a change, as a part of it. */
  follow?(owner: Owner, now: State, before: State): void;
}

interface Open {
  kind: Kind<any, any>;
  state: object;
  /** The state as JSON: when it was last kept, */
  kept: string;
  /** when its owner last heard of it, */
  told: string;
  /** and when all had followed from it that had to. */
  settled: string;
}

/** Tells of a record that has changed. */
export type Change = () => void;

/** A record that has changed, as it is to be written. */
export interface Draft extends Written {
  /** To be called when it is written; returns what its owner is to be told of it. */
  keep(): Change[];
}

/** The records at which somebody has looked since all was last kept: no others can have changed. */
export class Touched extends Set<Records<any>> {
  /** Nobody changes what he looks at now. */
  onlyLooks = false;
}

export class Records<Owner> {
  /** The JSON of each record, by its name. */
  private readonly texts: Record<string, string>;
  private readonly open = new Map<string, Open>();
  /** Those that somebody has looked at since they were last kept; no other can have changed. */
  private readonly used = new Set<Open>();
  /** Their names, while somebody wants to know at which an action looks. */
  private seen: Set<string> | undefined;

  constructor(
    private readonly owner: Owner,
    private readonly store: Store,
    private readonly name: string,
    /** Those of all owners: these join them. */
    private readonly touched: Touched,
    /** Does what follows from changes of the records with these names. */
    private readonly follow?: (names: readonly string[]) => void,
  ) {
    this.texts = store.read(name);
  }

  get isEmpty(): boolean {
    return !this.open.size && !Object.keys(this.texts).length;
  }

  get<State extends object>(kind: Kind<Owner, State>): State {
    const open = this.open.get(kind.name) ?? this.read(kind);
    this.seen?.add(kind.name);
    if (!this.touched.onlyLooks) {
      this.used.add(open);
      this.touched.add(this);
    }
    return open.state as State;
  }

  /** The names of the records on which an action depends: all at which it looks. */
  seenBy(action: () => void): ReadonlySet<string> {
    const seen = new Set<string>();
    this.seen = seen;
    try {
      action();
    } finally {
      this.seen = undefined;
    }
    return seen;
  }

  private read(kind: Kind<Owner, object>): Open {
    const start = JSON.parse(JSON.stringify(kind.start));
    // Fields that are newer than the record have their first values.
    const state = { ...start, ...JSON.parse(this.texts[kind.name] ?? '{}') };
    const text = JSON.stringify(state);
    const open = { kind, state, kept: text, told: text, settled: text };
    this.open.set(kind.name, open);
    return open;
  }

  /** Does what follows from the changes so far; false when there were none. */
  settle(): boolean {
    const changed = [...this.used].filter(
      ({ state, settled }) => JSON.stringify(state) !== settled,
    );
    for (const open of changed) {
      const before = open.settled;
      open.settled = JSON.stringify(open.state);
      open.kind.follow?.(this.owner, open.state, JSON.parse(before));
    }
    if (changed.length) this.follow?.(changed.map(({ kind }) => kind.name));
    return changed.length > 0;
  }

  /** The owner is about to hear everything: nothing need be told of what has changed so far. */
  skipTelling() {
    for (const open of this.used) open.told = JSON.stringify(open.state);
  }

  /** All that has changed since it was last kept; everything has settled by now. */
  drafts(): Draft[] {
    return [...this.used].flatMap((open) => {
      const { settled: text } = open;
      const { name } = open.kind;
      const keep = () => this.keep(open, text);
      const lose = () => this.lose(name);
      return text === open.kept ? [] : { owner: this.name, name, text, keep, lose };
    });
  }

  /** What was looked at is kept. */
  rest() {
    this.used.clear();
  }

  undo() {
    for (const open of this.used) {
      const { kind, state, kept } = open;
      // Most were only looked at: reading them anew would take longer than all else.
      if (JSON.stringify(state) === kept) open.told = open.settled = kept;
      else this.open.delete(kind.name);
    }
    this.used.clear();
  }

  /** It is again as it stands in the store. */
  private lose(name: string) {
    const text = this.store.read(this.name)[name];
    if (text === undefined) delete this.texts[name];
    else this.texts[name] = text;
    this.open.delete(name);
  }

  private keep(open: Open, text: string): Change[] {
    const { kind, state, told } = open;
    this.texts[kind.name] = text;
    open.kept = text;
    open.told = text;
    return told === text ? [] : [() => kind.tell?.(this.owner, state, JSON.parse(told))];
  }
}
