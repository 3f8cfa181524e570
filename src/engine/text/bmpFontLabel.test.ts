/*
 * Writes a small bitmap font to a temporary folder and follows a label from unloaded to measured.
 * Setting the font alone loads nothing; entering the stage does, and the size is known once
 * "loaded" is emitted.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { createCanvas } from '@napi-rs/canvas';
import { expect, test, vi } from 'vitest';
import { runResultQueue } from '../core/resultQueue';
import { loader } from '../load/loader';
import { stage } from '../node/stage';
import { BmpFontLabel } from './bmpFontLabel';

const description = `info face="gold" size=40
common lineHeight=50 base=40 scaleW=64 scaleH=64 pages=1
page id=0 file="gold.png"
chars count=2
char id=49 x=0 y=0 width=18 height=30 xoffset=1 yoffset=8 xadvance=20 page=0 chnl=15
char id=50 x=20 y=0 width=28 height=30 xoffset=1 yoffset=8 xadvance=30 page=0 chnl=15
`;

test('the font is loaded by name when the label enters the stage, and then determines its size', async () => {
  loader.basePath = `${mkdtempSync(`${tmpdir()}/font-`)}/`;
  mkdirSync(`${loader.basePath}bitmapFont`);
  writeFileSync(`${loader.basePath}bitmapFont/gold.fnt`, description);
  writeFileSync(
    `${loader.basePath}bitmapFont/gold.png`,
    createCanvas(64, 64).toBuffer('image/png'),
  );
  const label = new BmpFontLabel('12');
  const loaded = vi.fn();
  label.on('loaded', label, loaded);
  label.font = 'gold';
  expect(label.width).toBe(0);
  stage.addChild(label);
  // Loading is asynchronous, so the result queue is run again on each try.
  await vi.waitFor(() => {
    runResultQueue();
    expect(loaded).toHaveBeenCalledTimes(1);
  });
  // Advances of 20 + 30, and the line height, at the font's own size of 40.
  expect([label.width, label.height]).toEqual([50, 50]);
  label.fontSize = 20;
  label.letterSpacing = 3;
  // Half the size gives 10 + 15, plus one spacing of 3 between the two characters.
  expect([label.width, label.height]).toEqual([28, 25]);

  // Never enters the stage: a font already loaded is taken at once.
  const next = new BmpFontLabel('2');
  next.font = 'gold';
  expect(next.width).toBe(30);
});
