/** Reads in the program what its classes may ask of the server: whoever looks for a request knows where to look. */

import { built, classOf } from '#classes';
import { type AnyClass, classes, type Node, View } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';

const REQUEST = /"(\d+\.\d+)"|QueryType\.(\w+)/g;
const CLASS = /\b[A-Z]\w+/g;

const known = new Map<unknown, ReadonlySet<string>>();

/** Who shows a screen, by its name in the album: a popup's begins with its class, else it is a field. */
export function managerOf(name: string): MgrCmn | undefined {
  const field = (GlobalRef as unknown as Record<string, unknown>)[name];
  const type = built<{ getMe?(): unknown }>(classOf(name.split(' ')[0] as never));
  const manager = field ?? type?.getMe?.();
  return manager instanceof MgrCmn ? manager : undefined;
}

/** What a screen may ask for. */
export const requestsOfScreen = (name: string) => requestsOf(managerOf(name)?.constructor);

/** What a tap on a node may ask for: the controls and panels around it decide. */
export function* requestsAround(node: Node): Iterable<string> {
  for (let at: Node | null = node; at; at = at.parent) {
    const panel = at instanceof View ? StageMgr.GetMe().GetLayCfg(at)?.cmder : undefined;
    yield* requestsOf((panel ?? at).constructor);
  }
}

function requestsOf(type: unknown): ReadonlySet<string> {
  const requests = known.get(type) ?? read(type);
  known.set(type, requests);
  return requests;
}

function read(type: unknown): Set<string> {
  const parts = new Set([type]);
  // What is found is looked through as well; other panels answer for themselves.
  for (const part of parts) {
    for (const [name] of String(part).matchAll(CLASS)) {
      const found: AnyClass | undefined = classes.get(name);
      if (found && !(found.prototype instanceof MgrCmn)) parts.add(found);
    }
  }
  const found = [...parts].flatMap((part) => [...String(part).matchAll(REQUEST)]);
  const types: Record<string, number> = QueryType;
  return new Set(found.map(([, code, query]) => code ?? `2.7/${types[query]}`));
}
