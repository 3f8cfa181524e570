/**
 * Packs a skeleton into the two files that the client loads: the binary skeleton and its texture.
 */

import { Resvg } from '@resvg/resvg-js';
import { deflateSync, strToU8 } from 'fflate';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import { definitions } from '../art/paint';
import { draw, encode, optionsFor } from '../art/press';
import { type Mesh, meshOf } from './mesh';
import { gradients, INK } from './palette';
import type { Glide, Key, Motion, Skeleton, Slot } from './skeleton';

/** Keyframes per second. The player interpolates between them. */
const FRAME_RATE = 30;
/** Padding around each picture in the texture, in pixels. */
const GAP = 2;
/**
 * Width of the default outline, in design pixels. `measure` must allow for it, since half of it
 * lies outside the shape.
 */
const OUTLINE = 3;
/** Blur filters that drawings can refer to: "blur6" is 6 pixels wide. */
const BLURS = [3, 6, 14]
  .map(
    (width) =>
      `<filter id="blur${width}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${width}"/></filter>`,
  )
  .join('');

/**
 * Created by `measure` without a mesh, which `pack` adds once the texture is drawn.
 */
interface Picture {
  name: string;
  drawing: string;
  /** Bounds around the bone's origin, in design pixels. */
  left: number;
  top: number;
  right: number;
  bottom: number;
  /** The visible parts; undefined if the whole picture is drawn. */
  mesh?: Mesh;
}

/**
 * `file` is JSON compressed as raw DEFLATE, without a zlib or gzip header; `texture` is a WebP
 * image.
 */
interface Files {
  file: Uint8Array;
  texture: Uint8Array;
}

/**
 * `density` is the number of texture pixels per design pixel, `quality` that of the texture's image
 * format.
 */
export async function pack(skeleton: Skeleton, density: number, quality = 88): Promise<Files> {
  // Keyed by the drawing itself, so looks with identical SVG share one place in the texture. The
  // name is the number of pictures known before, thus unique.
  const pictures = new Map<string, Picture>();
  for (const { looks } of skeleton.slots) {
    for (const drawing of Object.values(looks)) {
      if (!pictures.has(drawing)) pictures.set(drawing, measure(drawing, `${pictures.size}`));
    }
  }
  const { atlas, places, body } = arrange([...pictures.values()], density);
  const sheet = await draw(svg(atlas.width, atlas.height, body));
  // Needs the drawn sheet, as meshes follow from visible pixels, and must precede `describe`,
  // which reads them. `place.picture` is the same object as in `pictures`, so setting it here is
  // enough.
  for (const place of places) place.picture.mesh = meshOf(sheet, place);
  const data = {
    ...describe(skeleton, pictures, density),
    textureAtlas: [{ name: 'texture', scale: density, ...atlas }],
  };
  return {
    file: deflateSync(strToU8(JSON.stringify(data)), { level: 9 }),
    texture: await encode(sheet, 'webp', quality),
  };
}

/**
 * Used for measuring as well as for the texture, so that both see the same outline, gradients and
 * filters. Drawings inherit the outline unless they set a stroke themselves.
 */
const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><defs>${gradients}${BLURS}${definitions(body)}</defs><g stroke="${INK}" stroke-width="${OUTLINE}" stroke-linejoin="round" stroke-linecap="round">${body}</g></svg>`;

/**
 * Finds the area that a drawing needs in the texture. Throws if nothing in it has bounds, since
 * there would be nothing to pack.
 */
function measure(drawing: string, name: string): Picture {
  // Clipped drawings specify their own bounds.
  const [, known] = /^<g data-box="([^"]*)"/.exec(drawing) ?? [];
  if (known) {
    const [left, top, right, bottom] = known.split(' ').map(Number) as [
      number,
      number,
      number,
      number,
    ];
    // No margin is added: the clip cuts off whatever lies outside these bounds.
    return { name, drawing, left, top, right, bottom };
  }
  const alone = svg(9, 9, drawing);
  const box = new Resvg(alone, optionsFor(alone)).getBBox();
  if (!box) throw new Error(`an empty drawing: ${drawing}`);
  // The 0 covers drawings without blur, for which `Math.max` would return -Infinity.
  const softest = Math.max(
    0,
    ...[...drawing.matchAll(/#blur(\d+)/g)].map(([, width]) => Number(width)),
  );
  // Half the outline, half a pixel of reserve and twice the blur's deviation, over which it fades
  // out. Without blur that is 2 pixels; with "blur6" it is 1.5 + 0.5 + 12 = 14.
  const edge = OUTLINE / 2 + 0.5 + softest * 2;
  return {
    name,
    drawing,
    left: Math.floor(box.x - edge),
    top: Math.floor(box.y - edge),
    right: Math.ceil(box.x + box.width + edge),
    bottom: Math.ceil(box.y + box.height + edge),
  };
}

/**
 * Places the pictures on one sheet and returns the atlas, the places and the SVG that draws them
 * there. In that SVG, a picture's upper left corner is first moved to 0, 0, then scaled, then
 * moved to its place.
 */
function arrange(pictures: Picture[], density: number) {
  const packer = new MaxRectsPacker(2048, 2048, GAP, { pot: false, square: false, smart: true });
  // Sizes are rounded up so that no edge is cut off: 33 design pixels at a density of 1.5 take 50.
  packer.addArray(
    pictures.map((picture) => ({
      x: 0,
      y: 0,
      width: Math.ceil((picture.right - picture.left) * density),
      height: Math.ceil((picture.bottom - picture.top) * density),
      picture,
    })) as never[],
  );
  const [bin, ...more] = packer.bins;
  // The file refers to a single texture, so a second bin is an error. A skeleton without pictures
  // fails here too.
  if (!bin || more.length) throw new Error('the pictures do not fit into one texture');
  const places = bin.rects as unknown as {
    x: number;
    y: number;
    width: number;
    height: number;
    picture: Picture;
  }[];
  return {
    atlas: {
      width: bin.width,
      height: bin.height,
      SubTexture: places.map(({ x, y, width, height, picture }) => ({
        name: picture.name,
        x,
        y,
        width,
        height,
      })),
    },
    places,
    body: places
      .map(
        ({ x, y, picture }) =>
          `<g transform="translate(${x} ${y}) scale(${density}) translate(${-picture.left} ${-picture.top})">${picture.drawing}</g>`,
      )
      .join(''),
  };
}

// ---- the skeleton in the terms of its file format -----------------------------------------------

/** Codes of the easing towards the next key. */
const easings: Record<Glide, number | undefined> = {
  glide: 2,
  speedUp: -1,
  slowDown: 1,
  even: 0,
  jump: undefined,
};

/**
 * Timeline type per kind of change. Exchanged looks use type 20 in `describeMotion`.
 */
const kinds = { move: 11, turn: 12, scale: 13, light: 21 };

/**
 * Hundredths suit positions and scales. Texture coordinates run from 0 to 1 and need finer
 * `parts`: on a picture 300 pixels wide, half a hundredth would already be 1.5 pixels.
 */
const round = (value: number, parts = 100) => Math.round(value * parts) / parts;

/**
 * `displayIndex` counts the keys of `looks`, while `display` lists their values, so both rely on
 * the same order. A slot without `rest` gets -1 and shows nothing until a motion selects a look.
 */
function describe(skeleton: Skeleton, pictures: Map<string, Picture>, density: number) {
  return {
    name: 'skeleton',
    version: '5.6',
    frameRate: FRAME_RATE,
    armature: [
      {
        name: 'body',
        bone: skeleton.bones.map(({ name, parent, x, y, turn = 0, size }) => ({
          name,
          parent,
          transform: {
            ...{ x: round(x), y: round(y), skX: turn, skY: turn },
            ...(size && { scX: size[0], scY: size[1] }),
          },
        })),
        slot: skeleton.slots.map(({ name, bone, looks, rest, glow }) => ({
          name,
          parent: bone,
          displayIndex: rest ? Object.keys(looks).indexOf(rest) : -1,
          blendMode: glow ? 'add' : undefined,
        })),
        skin: [
          {
            slot: skeleton.slots.map(({ name, looks }) => ({
              name,
              display: Object.values(looks).map((drawing) =>
                placed(pictures.get(drawing)!, density),
              ),
            })),
          },
        ],
        animation: skeleton.motions.map((motion) => describeMotion(motion, skeleton.slots)),
      },
    ],
  };
}

function placed({ name, left, top, right, bottom, mesh }: Picture, density: number) {
  // Whole pictures are positioned by their centre, whereas the vertices of a mesh are given
  // relative to the bone.
  if (!mesh) return { name, transform: { x: (left + right) / 2, y: (top + bottom) / 2 } };
  // Must round as `arrange` does, or the texture coordinates would be slightly off. Vertices
  // convert back to design pixels: with `left` -20 and a density of 1.5, x = 30 becomes -20 + 20 =
  // 0.
  const [width, height] = [right - left, bottom - top].map((side) => Math.ceil(side * density));
  return {
    name,
    type: 'mesh',
    vertices: mesh.corners.flatMap(([x, y]) => [
      round(left + x / density),
      round(top + y / density),
    ]),
    uvs: mesh.corners.flatMap(([x, y]) => [round(x / width!, 1e4), round(y / height!, 1e4)]),
    triangles: mesh.triangles,
  };
}

/**
 * A key's `glide` describes the way towards it, but the format stores easing on the frame before,
 * hence `next.glide`. For `jump` and the last key it is undefined, so JSON omits it. A look that
 * the slot lacks, such as `open` for lids, yields -1 and hides the slot.
 */
function describeMotion({ name, ms, tracks, looks }: Motion, slots: Slot[]) {
  const frames = frameAt(ms);
  return {
    name,
    duration: frames,
    timeline: [
      ...tracks.map(({ of, change, keys }) => ({
        name: of,
        type: kinds[change],
        frame: spans(keys, frames).map(({ key, duration, next }) => ({
          duration,
          tweenEasing: next && easings[next.glide ?? 'glide'],
          ...(change === 'light'
            ? { value: light(key) }
            : { x: round(key.values[0]!), y: round(key.values[1] ?? 0) }),
        })),
      })),
      ...looks.map(({ of, keys }) => ({
        name: of,
        type: 20,
        frame: spans(keys, frames).map(({ key, duration }) => ({
          duration,
          value: Object.keys(slots.find((slot) => slot.name === of)!.looks).indexOf(key.look),
        })),
      })),
    ],
  };
}

/** Opacity in percent, followed by the tint's red, green and blue. */
function light({ values: [opacity = 100, red = 100, green = 100, blue = 100] }: Key) {
  // Missing values count as 100, so a key with just an opacity leaves the colours unchanged.
  return { aM: round(opacity), rM: round(red), gM: round(green), bM: round(blue) };
}

/**
 * Rounds to the nearest frame: 1200 ms is frame 36, 140 ms is frame 4 (4.2).
 */
const frameAt = (ms: number) => Math.round((ms * FRAME_RATE) / 1000);

/** Adds each key's length in frames. If several keys fall into one frame, only the last is kept. */
function spans<T extends { ms: number }>(keys: readonly T[], frames: number) {
  // Expects keys in ascending order. Of keys at 100 and 110 ms, both in frame 3, the first is
  // dropped.
  const kept = keys.filter((key, at) => {
    const next = keys[at + 1];
    return !next || frameAt(next.ms) > frameAt(key.ms);
  });
  return kept.map((key, at) => {
    const next = kept[at + 1];
    // The last key lasts until the motion ends; the maximum prevents a negative length if it lies
    // beyond. Keys at 0, 1200 and 4800 ms in a motion of 4800 ms last 36, 108 and 0 frames. Start
    // times aren't stored, so the first key should be at 0.
    const until = next ? frameAt(next.ms) : Math.max(frames, frameAt(key.ms));
    return { key, next, duration: until - frameAt(key.ms) };
  });
}
