/**
 * Cost of entering the city, compared with creating the same picture directly with the rendering
 * library.
 */

import '../../tests/headless';
import { create } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { MgrCmn } from '#render/MgrCmn';
import { enterGame, median, open, time, timeBare } from './parts/screens';

const ROUNDS = 60;

const record = await enterGame();
record.OpCret.sv('feature', { BodyId: 1901 } as never);
const noBar = { ShowByOrder: () => {}, hideChat: () => {} };
Object.assign(GlobalRef, { s_ChatMgr: { GetTypeMsg: () => [] }, s_FunEntry: noBar });
const { MgrActEntry } = await import('#render/base/MgrActEntry');
const { MgrDiLan } = await import('#render/base/MgrDiLan');
const login = (): MgrCmn[] => [create(MgrActEntry), create(MgrDiLan)];
let screens = login();
await open(...screens);

const ratios: number[] = [];
for (let round = 0; round < ROUNDS; round++) {
  // Must come before the screens are destroyed, as it reads their views. Measuring both sides in
  // each round lets a slow spell of the machine weigh on both.
  const plain = await timeBare(...screens.map(({ uiView }) => uiView!));
  for (const screen of screens) screen.destroy();
  // New screens are created outside the timed call, so only opening them counts.
  screens = login();
  ratios.push((await time(() => open(...screens))) / plain);
}
console.log(`from the login to the city: ${median(ratios).toFixed(2)} x the library's own objects`);
