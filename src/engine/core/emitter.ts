/** Event emitter whose listeners are identified by owner and method. */

import { callSafely, type Method } from './errors';

interface Listener {
  owner: unknown;
  method: Method;
  args: readonly unknown[] | undefined;
  once: boolean;
}

/**
 * `Events` maps event names to the listeners' arguments:
 * `class Door extends Emitter<{ open: [by: string]; shut: [] }>`.
 */
export class Emitter<Events extends { [E in keyof Events]: unknown[] }> {
  // Copy-on-write: an event being emitted keeps the list that it started with.
  private listeners: Map<keyof Events, readonly Listener[]> | undefined = undefined;

  /** `args` are passed before the event's own arguments. */
  on<E extends keyof Events, Owner>(
    event: E,
    owner: Owner,
    method: (this: Owner, ...args: Events[E]) => unknown,
  ): this;
  on(event: keyof Events, owner: unknown, method: Method, args: readonly unknown[]): this;
  on(event: keyof Events, owner: unknown, method: Method, args?: readonly unknown[]): this {
    return this.listen(event, { owner, method, args, once: false });
  }

  /** Like `on`, for the next event only. */
  once<E extends keyof Events, Owner>(
    event: E,
    owner: Owner,
    method: (this: Owner, ...args: Events[E]) => unknown,
  ): this;
  once(event: keyof Events, owner: unknown, method: Method, args: readonly unknown[]): this;
  once(event: keyof Events, owner: unknown, method: Method, args?: readonly unknown[]): this {
    return this.listen(event, { owner, method, args, once: true });
  }

  /** Without a method, removes all listeners of this owner for the event. */
  off(event: keyof Events, owner: unknown, method?: Method): this {
    return this.keep(event, (one) => one.owner !== owner || (!!method && one.method !== method));
  }

  /** Removes all listeners of an owner, of an event, or all. */
  offAll(which?: keyof Events | object): this {
    if (which === undefined) this.listeners = undefined;
    else if (typeof which !== 'object') this.listeners?.delete(which);
    else for (const event of this.listeners?.keys() ?? []) this.off(event, which);
    return this;
  }

  has(event: keyof Events): boolean {
    return !!this.listeners?.has(event);
  }

  /** Calls the listeners in the order in which they were added. Returns false if there are none. */
  emit<E extends keyof Events>(event: E, ...args: Events[E]): boolean {
    const listeners = this.listeners?.get(event);
    if (!listeners) return false;
    for (const one of listeners) {
      if (one.once) this.keep(event, (other) => other !== one);
      callSafely(one.owner, one.method, one.args ? [...one.args, ...args] : args);
    }
    return true;
  }

  private listen(event: keyof Events, added: Listener): this {
    this.listeners ??= new Map();
    const all = [...(this.listeners.get(event) ?? [])];
    const same = all.findIndex((l) => l.owner === added.owner && l.method === added.method);
    all[same < 0 ? all.length : same] = added;
    this.listeners.set(event, all);
    return this;
  }

  private keep(event: keyof Events, wanted: (one: Listener) => boolean): this {
    const left = this.listeners?.get(event)?.filter(wanted);
    if (left?.length) this.listeners!.set(event, left);
    else this.listeners?.delete(event);
    return this;
  }
}
