/*
 * Packs a small configuration, reads it and checks the paths derived from it. The rows of the
 * table share this configuration, and each adds its own `gameArgs` to select a variant. The atlas
 * test replaces the configuration, so it must come after the table.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { classes, device } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { entry, pack } from '../../../tests/resConfig';
import { PlatformInterTest } from '../plat/PlatformInterTest';
import { atlasOf, formatPath, readResConfig } from './resConfig';

/**
 * The order matters because flags carry over: explicit zeros keep `existLow` and `isHX` from
 * spreading further, while ui/b.ktx inherits `isKTX`.
 */
const folders = [
  entry('avatar/1', 7, '<existLow>1</existLow>'),
  // Without the flag, so it inherits that of the previous entry.
  entry('avatar/2', 8),
  entry('avatar_low/1', 9, '<existLow>0</existLow>'),
  entry('ui/a.png', 3, '<isHX>1</isHX>'),
  entry('ui_hx/a.png', 4, '<isHX>0</isHX>'),
  entry('effect/5', 0),
  entry('ui/b.png', 5, '<isKTX>1</isKTX>'),
  entry('ui/b.ktx', 6),
].join('');

beforeAll(() => {
  BootStartorDefine.s_ClientVerStr = BootStartorDefine.BoostOption_Google;
  classes.set('PlatformInterTest', PlatformInterTest);
  readResConfig(pack(folders));
});
beforeEach(() => {
  vi.unstubAllGlobals();
  device.isMobile = true;
});

// For example, avatar/1/1.sk belongs to the entry avatar/1 with version 7. With `useLow` it moves
// to avatar_low/1 and takes version 9 from there. No entry avatar_low/2 exists, so that path gets
// no version.
test.each([
  ['files of a folder have its version', {}, 'avatar/1/1.sk', 'avatar/1/1.sk?v=7'],
  ['small pictures', { useLow: '1' }, 'avatar/1/1.sk', 'avatar_low/1/1.sk?v=9'],
  ['a flag holds on to the next entry', { useLow: '1' }, 'avatar/2/2.sk', 'avatar_low/2/2.sk'],
  ['small ones already', { useLow: '1' }, 'avatar_low/1/1.sk', 'avatar_low/1/1.sk'],
  ['a version of its own', {}, 'avatar/1/1.sk?v=2', 'avatar/1/1.sk?v=2'],
  ['version 0', {}, 'effect/5/5.sk', 'effect/5/5.sk'],
  ['unknown files', {}, 'ui/none.png', 'ui/none.png'],
  ['nothing to sell', { recharge: 'false' }, 'ui/a.png', 'ui_hx/a.png?v=4'],
  ['something to sell', {}, 'ui/a.png', 'ui/a.png?v=3'],
  ['the other variant by order', { hx: '1' }, 'ui/a.png', 'ui_hx/a.png?v=4'],
  ['compressed textures', { astc: '1' }, 'ui/b.png', 'ui/b.ktx?v=6'],
])('%s', (_, args, path, expected) => {
  vi.stubGlobal('gameArgs', { recharge: 'true', ...args });
  expect(formatPath(path)).toBe(expected);
});

test('pictures that are files of their own, in whichever format, are in no atlas', () => {
  readResConfig(pack(entry('ui/shop/own.png', 1) + entry('ui/shop/small.webp', 1)));
  // own.png is listed itself and small.png as small.webp; packed.png is listed in neither form, so
  // it belongs to the atlas of its folder.
  expect(['own', 'small', 'packed'].map((name) => atlasOf(`ui/shop/${name}.png`))).toEqual([
    undefined,
    undefined,
    'res/atlas/ui/shop.json',
  ]);
});
