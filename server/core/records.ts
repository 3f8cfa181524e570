/**
 * The stored state of a player or of the world: one record of plain data per feature. Changes can
 * be rolled back until they are committed.
 */

import type { Store, Written } from './store';

/** Defines a feature's record. */
export interface Kind<Owner, State extends object> {
  name: string;
  /** The initial state. */
  start: State;
  /**
   * Sends the record to its clients: completely without `before`, otherwise what has changed since.
   */
  tell?(owner: Owner, now: State, before?: State): void;
  /** Applies consequences of a change within the same transaction. */
  follow?(owner: Owner, now: State, before: State): void;
}

interface Open {
  kind: Kind<any, any>;
  state: object;
  /** The state as JSON: when last committed, */
  committed: string;
  /** when last sent to the owner, */
  told: string;
  /** and when its consequences were last applied. */
  settled: string;
}

/** Sends a committed change to its owner. */
export type Change = () => void;

/** A changed record, ready to be written. */
export interface Draft extends Written {
  /** Marks the record as committed and returns the messages to send. */
  keep(): Change[];
}

/** The record sets accessed in the current transaction. No others can have changed. */
export class Touched extends Set<Records<any>> {
  /** Read-only mode: access isn't tracked, so changes would be lost. */
  isReadOnly = false;
}

export class Records<Owner> {
  /** The stored JSON of each record, by name. */
  private readonly texts: Record<string, string>;
  private readonly open = new Map<string, Open>();
  /** Records accessed in the current transaction. No others can have changed. */
  private readonly accessed = new Set<Open>();
  /** Names of accessed records, while `seenBy` collects them. */
  private seen: Set<string> | undefined;

  constructor(
    private readonly owner: Owner,
    private readonly store: Store,
    private readonly name: string,
    /** Shared by all owners; these records join it when accessed. */
    private readonly touched: Touched,
    /** Applies consequences of changes to the records with these names. */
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
    if (!this.touched.isReadOnly) {
      this.accessed.add(open);
      this.touched.add(this);
    }
    return open.state as State;
  }

  /** The names of all records that an action reads, that is, its dependencies. */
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
    // Fields added since the record was stored get their initial values.
    const state = { ...start, ...JSON.parse(this.texts[kind.name] ?? '{}') };
    const text = JSON.stringify(state);
    const open = { kind, state, committed: text, told: text, settled: text };
    this.open.set(kind.name, open);
    return open;
  }

  /** Applies the consequences of all changes so far. Returns false if there were none. */
  settle(): boolean {
    const changed = [...this.accessed].filter(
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

  /** Whether the transaction has changed anything, as of the last `settle`. */
  get isChanged(): boolean {
    return [...this.accessed].some(({ settled, committed }) => settled !== committed);
  }

  /** Treats all changes so far as sent, because the owner is about to receive the whole state. */
  skipTelling() {
    for (const open of this.accessed) open.told = JSON.stringify(open.state);
  }

  /** All uncommitted changes. Call `settle` until it returns false first. */
  drafts(): Draft[] {
    return [...this.accessed].flatMap((open) => {
      const { settled: text } = open;
      const { name } = open.kind;
      const keep = () => this.keep(open, text);
      const reload = () => this.reload(name);
      return text === open.committed ? [] : { owner: this.name, name, text, keep, reload };
    });
  }

  /** Ends the transaction after a commit. */
  endTransaction() {
    this.accessed.clear();
  }

  rollBack() {
    for (const open of this.accessed) {
      const { kind, state, committed } = open;
      // Most records were only read: comparing them is much cheaper than parsing them again.
      if (isStill(state, committed)) open.told = open.settled = committed;
      else this.open.delete(kind.name);
    }
    this.accessed.clear();
  }

  /** Reloads a record from the store after a failed write. */
  private reload(name: string) {
    const text = this.store.read(this.name)[name];
    if (text === undefined) delete this.texts[name];
    else this.texts[name] = text;
    this.open.delete(name);
  }

  private keep(open: Open, text: string): Change[] {
    const { kind, state, told } = open;
    this.texts[kind.name] = text;
    open.committed = text;
    open.told = text;
    return told === text ? [] : [() => kind.tell?.(this.owner, state, JSON.parse(told))];
  }
}

/** Returns false for a state that can't be stored: the error may be the reason for the rollback. */
function isStill(state: object, committed: string): boolean {
  try {
    return JSON.stringify(state) === committed;
  } catch {
    return false;
  }
}
