/**
 * What is kept of a player or of the world: a record of plain data for each feature, all in one file. What was done to
 * them since the last `keep` can be undone.
 */

import type { Store } from './store';

/** A feature's record. */
export interface Kind<Owner, State extends object> {
  name: string;
  /** What it holds before anything has happened. */
  start: State;
  /** Tells those concerned of it: of all without `before`, else of what has changed since. */
  tell?(owner: Owner, now: State, before?: State): void;
}

interface Open {
  kind: Kind<any, any>;
  state: object;
  /** The state when it was last kept, as JSON. */
  text: string;
}

/** Tells of a record that has changed. */
export type Change = () => void;

export class Records<Owner> {
  /** The JSON of each record, by its name. */
  private readonly texts: Record<string, string>;
  private readonly open = new Map<string, Open>();
  /** Those that somebody has looked at since they were last kept; no other can have changed. */
  private readonly used = new Set<Open>();

  constructor(
    private readonly owner: Owner,
    private readonly store: Store,
    private readonly name: string,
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
    const open = { kind, state, text: JSON.stringify(state) };
    this.open.set(kind.name, open);
    return open;
  }

  keep(): Change[] {
    const changes = [...this.used].flatMap((open) => this.changeOf(open) ?? []);
    this.used.clear();
    if (changes.length) this.write();
    return changes;
  }

  undo() {
    for (const { kind } of this.used) this.open.delete(kind.name);
    this.used.clear();
  }

  private changeOf(open: Open): Change | undefined {
    const { kind, state, text: before } = open;
    open.text = JSON.stringify(state);
    if (open.text === before) return undefined;
    this.texts[kind.name] = open.text;
    return () => kind.tell?.(this.owner, state, JSON.parse(before));
  }

  private write() {
    const lines = Object.entries(this.texts).map(([name, text]) => `"${name}": ${text}`);
    this.store.write(this.name, `{\n${lines.join(',\n')}\n}\n`);
  }
}
