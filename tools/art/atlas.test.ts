/*
 * Packs small drawn pictures with `packAtlas` and checks the result from both sides: the JSON that
 * says where each picture lies, and the pixels of the encoded page at that place. The first test
 * covers trimming, the second covers the split into several pages.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { packAtlas } from './atlas';
import { type Picture, picture, rect } from './picture';

/**
 * The coloured square covers the middle half, so a size of 40 gives 20 x 20 pixels at 10, 10 with
 * an empty margin of 10 around them.
 */
const square = (size: number, color: string, more?: Partial<Picture>) =>
  picture(size, size, rect(size / 4, size / 4, size / 2, size / 2, 0, color), more);

async function pack(pictures: Record<string, Picture>) {
  const files = await packAtlas('ui/some', new Map(Object.entries(pictures)));
  const read = (name: string) => JSON.parse(files.get(name) as string);
  return { files, read };
}

/**
 * Draws the page shifted by -x, -y, so that the wanted pixel lands on the only one of the canvas.
 * Returns red, green, blue and alpha from 0 to 255.
 */
async function colorAt(page: Uint8Array, x: number, y: number) {
  const canvas = createCanvas(1, 1).getContext('2d');
  canvas.drawImage(await loadImage(page), -x, -y);
  return [...canvas.getImageData(0, 0, 1, 1).data];
}

test('empty edges are cut off, except around what is stretched or holds several states', async () => {
  const { files, read } = await pack({
    'ui/some/mark.png': square(40, '#ff0000'),
    'ui/some/frame.png': square(40, '#00ff00', { grid: '9,9,9,9' }),
    'ui/some/states.png': square(40, '#0000ff', { parts: 2 }),
    'ui/some/nothing.png': picture(40, 40, ''),
  });
  const { frames, meta } = read('ui/some.json');
  expect(meta.image).toBe('some.webp');
  expect(frames['ui/some/mark.png']).toMatchObject({
    frame: { w: 20, h: 20 },
    trimmed: true,
    spriteSourceSize: { x: 10, y: 10, w: 20, h: 20 },
    sourceSize: { w: 40, h: 40 },
  });
  // Even a picture without any drawing keeps a frame of one pixel, not of zero size.
  expect(frames['ui/some/nothing.png']).toMatchObject({ frame: { w: 1, h: 1 } });
  for (const name of ['frame', 'states']) {
    expect(frames[`ui/some/${name}.png`]).toMatchObject({ frame: { w: 40 }, trimmed: false });
  }
  const { x, y } = frames['ui/some/mark.png'].frame;
  const page = files.get('ui/some.webp') as Uint8Array;
  expect(await colorAt(page, x, y)).toEqual([255, 0, 0, 255]);
  // The mark's frame is 20 wide, so this is the first pixel to its right.
  expect(await colorAt(page, x + 20, y)).toEqual([0, 0, 0, 0]);
});

test('what does not fit goes to further pages, which the first one names', async () => {
  // A grid prevents trimming, so each picture takes up its full 1500 pixels and not just the 750
  // of its square.
  const large = { grid: '1,1,1,1' };
  const { read } = await pack({
    'ui/some/a.png': square(1500, '#ff0000', large),
    'ui/some/b.png': square(1500, '#00ff00', large),
  });
  expect(read('ui/some.json').meta.related_multi_packs).toEqual(['some-1.json']);
  expect(read('ui/some-1.json').meta.image).toBe('some-1.webp');
  const frames = ['ui/some.json', 'ui/some-1.json'].flatMap((name) =>
    Object.keys(read(name).frames),
  );
  expect(frames.sort()).toEqual(['ui/some/a.png', 'ui/some/b.png']);
});
