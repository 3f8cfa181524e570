/*
 * Reads the built version list back with the engine's own reader and compares it with the files on
 * disk. It needs a finished build in `build/world`.
 */
import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { ByteBuffer, inflate, readXml } from '#engine';

test('the client can read a version for each file, or for a figure as a whole', () => {
  const file = new ByteBuffer(inflate(readFileSync('build/world/resCfg/resCfg')));
  file.readString();
  const list = readXml(file.readText(file.readInt32()));
  const versions = new Map(
    list.children.map((entry) => [entry.find('resPath')!.text, entry.find('resVer')!.text]),
  );
  for (const path of [
    'template/sgTabs',
    'res/atlas/ui/baseImg.json',
    'ui/bgs/dl_di3.jpg',
    'avatar/1001',
  ]) {
    // A missing entry fails too, as `Number(undefined)` is NaN, which isn't greater than 0.
    expect(Number(versions.get(path)), path).toBeGreaterThan(0);
  }
  expect([...versions.keys()].filter((path) => !existsSync(`build/world/${path}`))).toEqual([]);
});
