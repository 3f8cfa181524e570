/** Tells which features are still to be built, and which of them this game has already asked for something. */

import { built, standIns } from '#classes';
import { browser } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { managers } from '#logic/cmn/managers';

/** What was called, by whose it would be. */
const calls = new Map<string, Set<string>>();

standIns.on('call', calls, note);

function note(name: string, member: string) {
  calls.set(name, (calls.get(name) ?? new Set()).add(member));
}

export function tellUnbuilt() {
  const missing = Object.entries(managers)
    .filter(([field]) => !built(GlobalRef[field as keyof typeof managers]))
    .map(([field, name]) => name || field);
  const asked = [...calls].map(([name, members]) => `${name}: ${[...members].join(', ')}`);
  const lists = [
    '用到过的：',
    ...asked,
    '',
    `尚未完成的管理器（${missing.length}）：`,
    missing.join(', '),
  ];
  browser.alert(lists.join('\n'));
}
