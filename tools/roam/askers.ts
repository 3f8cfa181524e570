/** Reads in the program which screens ask for what: whoever looks for a request knows where to look. */

import { classOf } from '#classes';
import { classes } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalRef } from '#logic/cmn/GlobalRef';

const REQUEST = /"(\d+\.\d+)"|QueryType\.(\w+)/g;
const CLASS = /\b[A-Z]\w+/g;

/** Of each of these screens, what its own code and that of its parts may ask for. */
export function askersAmong(screens: readonly string[]): Map<string, ReadonlySet<string>> {
  const types = new Map(screens.map((name) => [name, typeOf(name)]));
  const isScreen = new Set(types.values());
  return new Map([...types].map(([name, type]) => [name, requestsIn(type, isScreen)]));
}

/** A popup's sample begins with its class, all else is a field of the registry. */
function typeOf(name: string): unknown {
  const manager = (GlobalRef as unknown as Record<string, object | undefined>)[name];
  return manager?.constructor ?? classOf(name.split(' ')[0] as never);
}

function requestsIn(type: unknown, isScreen: ReadonlySet<unknown>): Set<string> {
  const parts = new Set([type]);
  // What is found is looked through as well; other screens answer for themselves.
  for (const part of parts) {
    for (const [name] of String(part).matchAll(CLASS)) {
      const found = classes.get(name);
      if (found && !isScreen.has(found)) parts.add(found);
    }
  }
  const found = [...parts].flatMap((part) => [...String(part).matchAll(REQUEST)]);
  const types: Record<string, number> = QueryType;
  return new Set(found.map(([, code, query]) => code ?? `2.7/${types[query!]}`));
}
