/**
 * Sets properties by names that are only known at run time, as scenes and data have them. Where the class has a setter, the
 * language itself would look for it through all base classes every time.
 */

import { getOrMake } from './maps';

type Setter = (this: object, value: unknown) => void;

/** By the prototype, then by name; null for a plain field. */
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
