/*
 * Holds back every file the loader opens, and checks that the waiting sign comes only after a
 * delay and goes once the page is there.
 */
import { expect, test, vi } from 'vitest';
import { loader } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { play } from '../../tests/play';
import { find, placeOf, tapAt, until, wait } from '../../tests/player';

test('a tap shows the sign while the files of its page are slow to load', async () => {
  await play({ level: 60 });
  const { open } = loader;
  let release = () => {};
  const arrival = new Promise<void>((resolve) => {
    release = resolve;
  });
  // A `function`, not an arrow, because the real `open` needs the loader as `this`.
  vi.spyOn(loader, 'open').mockImplementation(async function (this: typeof loader, ...file) {
    await arrival;
    return open.apply(this, file);
  });
  tapAt(await placeOf('btnBag'));
  wait(600);
  // No sign after 600 ms, but one after 600 + 400 = 1000.
  expect(find('waitingSign')).toBeUndefined();
  wait(400);
  expect(find('waitingSign')).toBeDefined();
  release();
  await until(() => GlobalRef.s_Bag.isOpen);
  wait(100);
  expect(find('waitingSign')).toBeUndefined();
});
