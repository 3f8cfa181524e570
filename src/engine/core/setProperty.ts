/**
 * Sets properties whose names are known only at run time, such as those of scenes. Caches setters,
 * as the language would search all base classes for them each time.
 */

import { getOrMake } from './maps';

type Setter = (this: object, value: unknown) => void;

/** Setters by prototype and name; null for a plain field. */
const known = new Map<object, Map<string, Setter | null>>();

export function setProperty(object: object, name: string, value: unknown) {
  const type: object = Object.getPrototypeOf(object);
  const setters = getOrMake(known, type, () => new Map());
  const setter = getOrMake(setters, name, () => findSetter(type, name));
  if (setter) setter.call(object, value);
  else (object as Record<string, unknown>)[name] = value;
}

function findSetter(type: object, name: string): Setter | null {
  for (let at: object | null = type; at; at = Object.getPrototypeOf(at)) {
    const property = Object.getOwnPropertyDescriptor(at, name);
    if (property) return property.set ?? null;
  }
  return null;
}
