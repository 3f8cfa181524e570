/**
 * What is kept of a player or of the world: a record of plain data for each feature, all in one file. What was done to
 * them since they were last kept can be undone.
 */

import type { Store } from './store';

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

export class Records<Owner> {
  /** The JSON of each record, by its name. */
  private texts: Record<string, string>;
  private readonly open = new Map<string, Open>();
  /** Those that somebody has looked at since they were last kept; no other can have changed. */
  private readonly used = new Set<Open>();

  constructor(
    private readonly owner: Owner,
    private readonly store: Store,
    private readonly name: string,
    /** Does what follows from a change of any record. */
    private readonly follow?: () => void,
  ) {
    const saved = Object.entries(store.read(name) ?? {});
    this.texts = Object.fromEntries(saved.map(([name, state]) => [name, JSON.stringify(state)]));
  }

  get isEmpty(): boolean {
    return !Object.keys(this.texts).length && !this.open.size;
  }

  get<State extends object>(kind: Kind<Owner, State>): State {
    const open = this.open.get(kind.name) ?? this.read(kind);
    this.used.add(open);
    return open.state as State;
  }

  private read(kind: Kind<Owner, object>): Open {
    const start = JSON.parse(JSON.stringify(kind.start));
    // Fields that are newer than the file have their first values.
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
      const before = JSON.parse(open.settled);
      open.settled = JSON.stringify(open.state);
      open.kind.follow?.(this.owner, open.state, before);
    }
    if (changed.length) this.follow?.();
    return changed.length > 0;
  }

  /** The owner is about to hear everything: nothing need be told of what has changed so far. */
  skipTelling() {
    for (const open of this.used) open.told = JSON.stringify(open.state);
  }

  /** Writes what has changed. It stands, and can be told, when the returned function has run. */
  prepare(): (() => Change[]) | undefined {
    const changed = [...this.used]
      .map((open) => ({ open, text: JSON.stringify(open.state) }))
      .filter(({ open, text }) => text !== open.kept);
    if (!changed.length) {
      this.used.clear();
      return undefined;
    }
    const texts = { ...this.texts };
    for (const { open, text } of changed) texts[open.kind.name] = text;
    const lines = Object.entries(texts).map(([name, text]) => `"${name}": ${text}`);
    const replace = this.store.prepare(this.name, `{\n${lines.join(',\n')}\n}\n`);
    return () => {
      replace();
      this.texts = texts;
      this.used.clear();
      return changed.flatMap(({ open, text }) => this.keep(open, text));
    };
  }

  undo() {
    for (const { kind } of this.used) this.open.delete(kind.name);
    this.used.clear();
  }

  private keep(open: Open, text: string): Change[] {
    const { kind, state, told } = open;
    open.kept = text;
    open.told = text;
    return told === text ? [] : [() => kind.tell?.(this.owner, state, JSON.parse(told))];
  }
}
