/*
 * Exercises rich text on the real stage: its measured size, its links and its inline pictures. A
 * fresh node with 20 pixel text is added before each test, so Chinese characters are 20 pixels
 * wide and a line is 25 high. Taps are sent in stage coordinates, and sizes are read straight
 * after a change without waiting for a frame.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { createCanvas } from '@napi-rs/canvas';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { runResultQueue } from '../core/resultQueue';
import { PointerInput, send } from '../input/pointerInput';
import { loader } from '../load/loader';
import { Node } from '../node/node';
import { stage } from '../node/stage';
import { HTMLDivElement } from './htmlDivElement';

let text: HTMLDivElement;

beforeEach(() => {
  stage.removeChildren();
  text = stage.addChild(new HTMLDivElement());
  text.fontSize = 20;
});

test('the size immediately follows the markup: the highest character of a line counts', () => {
  // The first line is as high as its 40 pixel character, 50, and the second adds 25. At a width of
  // 50, 20 + 40 no longer fits, which gives 25 + 50 + 25 = 100.
  text.innerHTML = "一<span style='font-size:40px'>二</span><br/>三";
  expect([text.width, text.height]).toEqual([60, 75]);
  text.width = 50;
  expect(text.height).toBe(100);
  text.wordWrap = false;
  expect([text.textWidth, text.height]).toEqual([60, 75]);
});

test('returns its plain texts in order', () => {
  text.innerHTML = "<span style='color:#111111'>一&lt;</span>二<br/><a href='x'>三</a>";
  expect(text.texts).toEqual(['一<', '二', '三']);
});

describe('links', () => {
  const heard: string[] = [];
  const tap = (x: number, y: number) => send('click', new PointerInput(text, x, y));

  beforeEach(() => {
    heard.length = 0;
    text.innerHTML = "一<a href='1?5_&quot;'>二三四</a>五";
    text.pos(100, 100);
    text.on('link', heard, (target) => heard.push(target));
    stage.on('click', heard, () => heard.push('stage'));
  });
  afterEach(() => stage.offAll(heard));

  test('report their target wherever they are tapped, and stop the event', () => {
    tap(130, 110);
    text.width = 40;
    // Two characters now fit in a line, so the link runs over two of them; this tap hits "三" at
    // the start of the second.
    tap(110, 130);
    expect(heard).toEqual(['1?5_"', '1?5_"']);
  });

  test('leave taps beside them to the surrounding controls', () => {
    tap(110, 110);
    tap(190, 110);
    expect(heard).toEqual(['stage', 'stage']);
  });
});

test('a picture takes its space in the line after it has loaded', async () => {
  loader.basePath = `${mkdtempSync(`${tmpdir()}/html-`)}/`;
  writeFileSync(`${loader.basePath}a.png`, createCanvas(30, 50).toBuffer('image/png'));
  const row = stage.addChild(new Node());
  row.addChild(text);
  text.innerHTML = "一<img src='a.png'></img>二";
  // Until it has loaded, the picture has no width, so just the two characters count: 2 × 20.
  expect(row.width).toBe(40);
  await vi.waitFor(() => {
    runResultQueue();
    expect([row.width, row.height]).toEqual([70, 50]);
  });
  expect([text.children[0]!.x, text.children[0]!.y]).toEqual([20, 0]);
  text.innerHTML = '一';
  expect([text.children.length, row.width]).toEqual([0, 20]);
  loader.clear('a.png');
  loader.basePath = '';
});
