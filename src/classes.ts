/**
 * Reaches classes by name: those that lie beside or above, where an import would lead in a circle, and those that come with
 * the second script. `classOf('TipBox').STip(text)`; of classes with the same name, each has its full one:
 * `classOf('render.runtime.task.TaskBox')`.
 */

import { type AnyClass, callSafely, classes, create, Emitter } from '#engine';
import type { Classes } from '../build/types/classes';
import { viewNamed } from './views';

export type ClassNamed<Name extends string> = Name extends keyof Classes ? Classes[Name] : any;

export type ClassName = keyof Classes | `render.gen.${string}UI`;

/** What the class of a name makes. */
export type InstanceOf<Name extends string> =
  ClassNamed<Name> extends abstract new (...args: any) => infer Instance ? Instance : any;

/** Brings the classes that the game can begin without; nothing when all are there. */
export const rest: {
  /** Has their script at hand. */
  fetch?: () => Promise<unknown>;
  load?: (() => Promise<unknown>) | undefined;
} = {};

/** Tells of each call to a class that isn't there yet: of which, and what was called. */
export const standIns = new Emitter<{ call: [name: string, member: string, args: unknown[]] }>();

/** Takes in modules by their paths: from each, what has the file's name. */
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

/** The class of a name, or its stand-in. */
export function classOf<Name extends ClassName>(name: Name): ClassNamed<Name> {
  return classes.get(name) ?? viewNamed(name) ?? standInFor(name);
}

/** Makes a manager; a stand-in takes the place of one that comes later, or fails while it is made. */
export function makeManager(className: string): unknown {
  const type = classes.get(className);
  const manager = type && callSafely(null, oneOf, [type]);
  return manager ?? standInFor(className);
}

/** Somebody may have asked a class for its instance before it was its turn. */
const oneOf = (type: AnyClass): unknown => ('getMe' in type ? (type as any).getMe() : create(type));

/** Nothing for one that isn't there yet: for questions that the start of the game asks, and whose answer must be true. */
export function ifThere<T>(one: T): T | undefined {
  return madeUp.has(one) ? undefined : one;
}

// ---- stand-ins -----------------------------------------------------------------------------------

const madeUp = new Set<unknown>();
const known = new Map<string, any>();

/** Calls that give the one instance of a class. */
const INSTANCE = /^(get(Me|Ins)|me)$/i;
/** What managers have that isn't called. */
const plain: Record<string, unknown> = { isOpen: false, uiView: undefined, master: undefined };

/** Takes every call and does nothing; what is read of it counts as 0 and as empty. Its instance is one like it. */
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
