/**
 * Class registry. Use it for classes of the same or a higher layer, where an import would be
 * circular, and for lazily loaded ones: `classOf('TipBox').STip(text)`. Classes that share a short
 * name are registered by their full names: `classOf('render.runtime.task.TaskBox')`.
 */

import { type AnyClass, callSafely, classes, create, Emitter } from '#engine';
import type { Classes } from '../build/types/classes';
import { viewNamed } from './views';

export type ClassNamed<Name extends string> = Name extends keyof Classes ? Classes[Name] : any;

export type ClassName = keyof Classes | `render.gen.${string}UI`;

/** The instance type of a class. */
export type InstanceOf<Name extends string> =
  ClassNamed<Name> extends abstract new (...args: any) => infer Instance ? Instance : any;

/** Loads the classes that the game can start without; undefined once they are loaded. */
export const rest: {
  /** Downloads their script without running it. */
  fetch?: () => Promise<unknown>;
  load?: (() => Promise<unknown>) | undefined;
} = {};

/** Emits every call to a class that isn't loaded yet. */
export const standIns = new Emitter<{ call: [name: string, member: string, args: unknown[]] }>();

/** Registers modules by their paths: from each, the export with the file's name. */
export function addClasses(modules: Record<string, unknown>) {
  const added = Object.entries(modules).flatMap(([path, module]) => {
    const name = path.replace(/^\.\/|\.ts$/g, '').replaceAll('/', '.');
    const short = name.slice(name.lastIndexOf('.') + 1);
    const type = (module as Record<string, AnyClass>)[short];
    return typeof type === 'function' ? [{ name, short, type }] : [];
  });
  const shared = new Set<string>();
  const met = new Set<string>();
  for (const { short } of added) (met.has(short) ? shared : met).add(short);
  for (const { name, short, type } of added) {
    classes.set(name, type);
    if (!shared.has(short)) classes.set(short, type);
  }
}

/** Returns a class, or a stand-in until it is loaded. */
export function classOf<Name extends ClassName>(name: Name): ClassNamed<Name> {
  return classes.get(name) ?? viewNamed(name) ?? standInFor(name);
}

/**
 * Creates a manager. Returns a stand-in if its class isn't loaded yet, or if the constructor
 * throws.
 */
export function makeManager(className: string): unknown {
  const type = classes.get(className);
  const manager = type && callSafely(null, oneOf, [type]);
  return manager ?? standInFor(className);
}

/** The instance may already exist, because other code has requested it. */
const oneOf = (type: AnyClass): unknown => ('getMe' in type ? (type as any).getMe() : create(type));

/** Returns undefined for stand-ins, where the caller needs the real answer. */
export function ifThere<T>(one: T): T | undefined {
  return madeUp.has(one) ? undefined : one;
}

// ---- stand-ins ----------------------------------------------------------------------------------

const madeUp = new Set<unknown>();
const known = new Map<string, any>();

/** Static members that return the instance of a class. */
const INSTANCE = /^(get(Me|Ins)|me)$/i;
/** Properties of managers that aren't methods. */
const plain: Record<string, unknown> = { isOpen: false, uiView: undefined, master: undefined };

/**
 * Returns a stand-in that accepts every call without effect. Its properties count as 0 and as
 * empty, and its instance is another stand-in.
 */
function standInFor(name: string, member = ''): any {
  const key = `${name}.${member}`;
  if (!known.has(key)) {
    const standIn = new Proxy(function standIn() {}, {
      get: (_, read) => answer(name, read),
      set: () => true,
      has: () => false,
      apply: (_, __, args) => (INSTANCE.test(member) ? standInFor(name) : tell(name, member, args)),
      construct: () => standInFor(name),
    });
    madeUp.add(standIn);
    known.set(key, standIn);
  }
  return known.get(key);
}

function answer(name: string, read: string | symbol): unknown {
  if (read === Symbol.toPrimitive) return () => 0;
  if (read === Symbol.iterator) return () => [].values();
  if (typeof read === 'symbol' || read === 'then') return undefined;
  if (read in plain) return plain[read];
  return standInFor(name, read);
}

function tell(name: string, member: string, args: unknown[]): void {
  standIns.emit('call', name, member, args);
}
