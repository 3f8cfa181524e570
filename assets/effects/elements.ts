/**
 * The powers that fighters strike with, each drawn in five phases: it gathers, leaves, hits, rings
 * on and fades. 0, 0 lies between the feet of who is struck; the blow comes from the left.
 */

import { chance } from '../../tools/art/land';
import { across, down, glow } from '../../tools/art/paint';
import { crown, impact, layered, type Point, paint, polar, put, shine, sparks, stroke, times } from './strokes';

/** 0 gathers, 1 leaves, 2 hits, 3 rings on, 4 fades. */
type Phase = 0 | 1 | 2 | 3 | 4;
/** Behind the figure and in front of it. */
interface Drawn {
  /**
   * Left out when a phase has nothing behind the figure, so whoever puts the picture together has
   * to take a missing `back` as an empty drawing.
   */
  back?: string;
  /**
   * Required in every phase. Like `back`, it is a piece of SVG markup without a root element, so
   * pieces can be joined by adding strings, and what is added later is painted on top.
   */
  front: string;
}
/**
 * Always four colours from dark to bright. Passing a slice of one gives a plain array of strings,
 * which is why helpers that draw with fewer layers take `readonly string[]` instead. The colours
 * need six hex digits, because `blaze` appends two more for the opacity.
 */
type Ramp = readonly [deep: string, strong: string, light: string, core: string];

/**
 * `satisfies` checks that each ramp has its four colours yet keeps the names known, so `ramps.ice`
 * is certain to exist and a misspelt name fails to compile. Several powers share a ramp: `shield`
 * takes `ice`, `slash` and `thrust` take `steel`, `arrow` and `stun` take `light`.
 */
export const ramps = {
  fire: ['#c8281e', '#f4622a', '#ffae3c', '#fff0b4'],
  ice: ['#2458b0', '#4fa4ec', '#a9e6ff', '#ffffff'],
  bolt: ['#4a35c8', '#8d7dff', '#cfd8ff', '#ffffff'],
  wind: ['#17705f', '#43bd92', '#b2f5d0', '#ffffff'],
  light: ['#b56a16', '#f2b23a', '#ffe793', '#fffdf0'],
  shadow: ['#1a0d38', '#54249a', '#a55cec', '#f3cfff'],
  steel: ['#4a5f9a', '#9db4e6', '#e6eeff', '#ffffff'],
  life: ['#16704a', '#3fc472', '#b6f59a', '#fbffe8'],
  rose: ['#a83c74', '#f06aa4', '#ffc4dc', '#ffffff'],
  venom: ['#2c4a14', '#6ea61e', '#cdec4a', '#f8ffc8'],
} satisfies Record<string, Ramp>;

/**
 * The opacity is put on the group and not on its shapes, so the drawing is first painted whole and
 * then thinned out. Overlapping parts therefore don't show through one another.
 */
const faded = (opacity: number, drawing: string) => `<g opacity="${opacity}">${drawing}</g>`;
/**
 * The blur is only referred to by its id, so the document that takes in this markup must define a
 * filter called `blur6`; the same goes for `blur3` further down. `more` is pasted in as raw
 * attributes.
 */
const soft = (drawing: string, more = '') => `<g filter="url(#blur6)" ${more}>${drawing}</g>`;
/**
 * The same as `put` but with a point for the place, so a drawing made around 0, 0 can be moved in
 * one go. Scale comes before turn, so a drawing that is only turned still needs the 1 written out.
 */
const at = ([x, y]: Point, drawing: string, scale = 1, turn = 0) => put(x, y, drawing, scale, turn);

/** Part of a flat circle around the figure, `y` above the ground. */
const around = (y: number, reach: number, from: number, to: number, width: number, ramp: readonly string[], heavy = 0.6, rise = 0) =>
  layered(
    times(9, (step): Point => {
      // Nine points spread evenly from one angle to the other, both ends included, in degrees with
      // 90 at the front. Going from 180 to 360 passes behind the figure; going from 190 to -20
      // runs backwards through 85 and so passes in front. Here `down` is a number and hides the
      // imported gradient helper.
      const [x, down] = polar(from + ((to - from) * step) / 8, reach);
      // The factor 0.27 presses the circle flat, so with a reach of 100 it dips 27 below `y` in
      // front and rises 27 above it behind. `rise` lifts the line evenly along its way: with 34
      // the last point is lifted by the full 34 and the first not at all, which turns a circle
      // into a coil.
      return [x, y + down * 0.27 - (rise * step) / 8];
    }),
    width,
    ramp,
    heavy,
  );

/** A whole circle of light on the ground, brighter in front. */
const ring = (y: number, reach: number, width: number, [, strong, light]: Ramp) => {
  // The ellipse uses the same 0.27 as `around`, so rings and arcs look as if they were seen from
  // the same height. It has no `cx` and so always lies around x = 0, and it is not filled, so
  // whatever is behind shows through the middle.
  const oval = (color: string, wide: number, more = '') =>
    `<ellipse cy="${y}" rx="${reach}" ry="${reach * 0.27}" fill="none" stroke="${color}" stroke-width="${wide}" ${more}/>`;
  // Painted from wide and blurred to narrow and bright, since later strokes cover earlier ones. A
  // width of 10 gives strokes of 17, 7 and 3.4.
  return oval(strong, width * 1.7, 'filter="url(#blur3)" opacity=".8"') + oval(strong, width * 0.7) + oval(light, width * 0.34);
};

/** Tongues of fire side by side, the tallest in the middle. */
export const blaze = (wide: number, tall: number, many: number, ramp: Ramp, seed: number) => {
  // The seed stands in for real chance, so a phase comes out the same each time it is drawn. Each
  // tongue takes two numbers, first for its height and then for its lean; one more call in between
  // would reshape all the tongues after it.
  const next = chance(seed);
  // The tongues are worked out once, before the colours, so that all three colours follow the same
  // shapes. Drawing new numbers for each colour would tear the fire apart.
  const tongues = times(many, (step) => {
    // Runs from -1 at the left edge to 1 at the right. There must be at least two tongues, because
    // one alone would divide 0 by 0 and put NaN into the path. The name hides the imported
    // gradient helper `across`.
    const across = (step / (many - 1) - 0.5) * 2;
    // The height falls to half at the edges, tongues with an odd index are cut to 0.62, and chance
    // adds or takes up to 15 percent. For a fire 142 tall with 5 tongues this gives, before
    // chance, about 71, 77, 142, 77 and 71.
    const up = tall * (1 - across * across * 0.5) * (step % 2 ? 0.62 : 1) * (0.85 + next() * 0.3);
    // Chance gives up to 10 either way, and the second part pushes the tips outwards. At the right
    // edge `lean` lies between -18 and 2; as the tip is set at `from - lean * 0.4`, it moves
    // between 0.8 inwards and 7.2 outwards.
    return { x: (across * wide) / 2, up, lean: (next() - 0.5) * 20 - across * 8 };
  });
  // Colour after colour over all tongues, so that they melt into one fire.
  const fire = ramp.slice(0, 3).map((fill, index) => {
    // Share of the full height for each of the three colours, so the darker ones stay visible
    // above the brighter ones. It needs one number for each colour that the slice lets through; a
    // fourth colour without one would make the heights NaN.
    const part = [1, 0.78, 0.5][index]!;
    const body = tongues.map(({ x, up, lean }) => {
      // Brighter colours move towards the middle by 9 percent per step, so a tongue at 60 has its
      // inner flames at 54.6 and 49.2 and keeps a dark rim on the outside.
      const from = x * (1 - index * 0.09);
      // The spine starts a little below the ground and sways to one side, the other and back on
      // its way up. At 112 wide with 5 tongues the outer colour is about 51 thick while the feet
      // are 28 apart, so the tongues overlap and leave no gaps at the bottom.
      return paint(
        stroke(
          [
            [from, 7 - index * 2],
            [from - lean * 0.6, -up * part * 0.34],
            [from + lean * 0.5, -up * part * 0.66],
            [from - lean * 0.4, -up * part],
          ],
          (wide / many) * 2.3 * (1 - index * 0.2),
          0.2,
        ),
        fill,
      );
    });
    // The flat ellipse closes the feet of the tongues into one bed of the same colour. It shrinks
    // with each brighter colour, its half height going 10, 7.6, 5.2, so the darker beds still show
    // around it.
    return `${body.join('')}<ellipse cy="${3 - index}" rx="${(wide / 2) * (1 - index * 0.16)}" ry="${10 - index * 2.4}" fill="${fill}"/>`;
  });
  // The bright heart comes last, over all the colours. The gradient ends in the same colour at no
  // opacity, so it fades without turning grey. Its half height is 0.3 of the fire but at most 20:
  // a fire of 62 gets 18.6, one of 168 gets 20 instead of 50.
  return (
    fire.join('') +
    `<ellipse cy="-6" rx="${wide * 0.42}" ry="${Math.min(20, tall * 0.3)}" fill="${glow(`${ramp[3]}`, `${ramp[3]}a0 40%`, `${ramp[3]}00`)}"/>`
  );
};

/** A crystal with a light and a dark side. */
const crystal = (x: number, y: number, tall: number, turn: number, opacity = 0.92) => {
  // All widths follow from the height, so crystals of any size keep their proportions. One that is
  // 150 tall has a foot 45 wide and is 54 across at its broadest. The foot is at 0 and the tip
  // points up.
  const half = tall * 0.15;
  const [deep, strong, light] = ramps.ice;
  // Three shapes on top of each other: the whole body in the middle colour with its dark outline,
  // then the lit left side over it, then a white sliver. The light side has no outline of its own
  // and covers part of the first one, so the order matters.
  return put(
    x,
    y,
    `<g opacity="${opacity}">${paint(`M${-half},0 L${-half * 1.2},${-tall * 0.66} L0,${-tall} L${half * 1.2},${-tall * 0.6} L${half},0Z`, strong, `stroke="${deep}" stroke-width="1.6" stroke-linejoin="round"`)}${paint(`M${-half},0 L${-half * 1.2},${-tall * 0.66} L0,${-tall} L${-half * 0.15},${-tall * 0.56} L${-half * 0.2},0Z`, light)}${paint(`M${-half * 0.9},${-tall * 0.2} L${-half},${-tall * 0.62} L${-half * 0.2},${-tall * 0.84}Z`, '#fff', 'opacity=".8"')}</g>`,
    1,
    turn,
  );
};

/** Lightning: every step halves the pieces and pushes the new corners aside. */
function bolt(from: Point, to: Point, width: number, seed: number, rough = 0.2, ramp: Ramp = ramps.bolt): string {
  // One number is used for each gap between two points, which makes 1 + 2 + 4 + 8 = 15 over the
  // four rounds. The same seed gives the same bolt, and another `rough` keeps the pattern of its
  // bends but makes them deeper or flatter.
  const next = chance(seed);
  let line = [from, to];
  // The line grows from 2 points to 3, 5, 9 and at last 17. Each further round would double the
  // pieces and the length of the path, for kinks that get ever smaller.
  for (let round = 0; round < 4; round++) {
    // The callback reads its neighbours from `line` while the new array is being built. That works
    // because `line` is replaced only after `flatMap` has finished, so a round never sees its own
    // new corners.
    line = line.flatMap((point, index): Point[] => {
      const after = line[index + 1];
      // The last point has no successor and is kept as it is. Since the old points are never
      // moved, the bolt begins exactly at `from` and ends exactly at `to`.
      if (!after) return [point];
      // Lies between -`rough` and `rough`, as a share of the length of the piece. Because the
      // pieces get shorter with each round, the first bend is the largest and the later ones are
      // only jitter.
      const push = (next() - 0.5) * rough * 2;
      // The middle of the piece, moved at a right angle to it. For a piece from 0, -100 down to 0,
      // 0 and a push of 0.1, the new corner is at 10, -50: halfway down and a tenth of the length
      // to the side.
      return [point, [(point[0] + after[0]) / 2 + (after[1] - point[1]) * push, (point[1] + after[1]) / 2 - (after[0] - point[0]) * push]];
    });
  }
  // One decimal is fine enough for the picture and keeps the markup short, as the path is written
  // out again in every pass below.
  const path = `M${line.map(([x, y]) => `${x.toFixed(1)},${y.toFixed(1)}`).join('L')}`;
  const pass = (color: string, wide: number, more = '') =>
    `<path d="${path}" fill="none" stroke="${color}" stroke-width="${wide}" stroke-linejoin="miter" stroke-linecap="round" ${more}/>`;
  // Four passes over one path, from a wide blurred halo to a thin white core. A width of 9 gives
  // strokes of 27, 15.3, 9 and 4.5, so the light reaches well beyond the width that is passed in.
  return (
    pass(ramp[1], width * 3, 'filter="url(#blur6)" opacity=".9"') +
    pass(ramp[1], width * 1.7) +
    pass(ramp[2], width) +
    pass('#fff', width * 0.5)
  );
}

/**
 * The stalk is at 0, 0 and the tip at 18, 0, so x and y place the stalk and the leaf points to the
 * right until it is turned. The fixed scale makes it 14.4 long.
 */
const leaf = (x: number, y: number, turn: number, fill: string) =>
  put(
    x,
    y,
    paint('M0,0 C5,-5 13,-5 18,0 C13,5 5,5 0,0Z', fill) + paint('M1,0 H16', 'none', 'stroke="#fff" stroke-opacity=".5" stroke-width="1"'),
    0.8,
    turn,
  );
/**
 * Drawn with arms 16 long and scaled by `size / 16`, so `size` is the length of an arm: 24 reaches
 * 24 to each side.
 */
const glint = (x: number, y: number, size: number, fill = '#fff') =>
  put(x, y, paint('M0,-16 C1.4,-3 3,-1.4 16,0 C3,1.4 1.4,3 0,16 C-1.4,3 -3,1.4 -16,0 C-3,-1.4 -1.4,-3 0,-16Z', fill), size / 16);
/**
 * `low` and `high` are heights above the ground, given as positive numbers and turned into
 * negative y below, while x spreads over half of `wide` to either side. With 60 and 150 the dots
 * lie between y = -60 and y = -150.
 */
const motes = (wide: number, low: number, high: number, many: number, fills: readonly string[], seed: number, size = 3) => {
  const next = chance(seed);
  // Each dot takes four numbers in the order place, height, radius, colour, so swapping the
  // attributes would change the picture for a given seed. A size of 3 gives radii from 1.2 to 3.3.
  // `fills` must not be empty, or there is no colour to pick.
  return times(
    many,
    () =>
      `<circle cx="${((next() - 0.5) * wide).toFixed(1)}" cy="${(-low - next() * (high - low)).toFixed(1)}" r="${(size * (0.4 + next() * 0.7)).toFixed(1)}" fill="${fills[Math.floor(next() * fills.length)]}"/>`,
  ).join('');
};
/**
 * Blur and opacity are set on the whole group, so the circles melt into one cloud and no darker
 * spots appear where they overlap.
 */
const cloud = (puffs: readonly (readonly [number, number, number])[], fill: string, opacity: number) =>
  `<g filter="url(#blur3)" opacity="${opacity}">${puffs.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`).join('')}</g>`;
/** Light from above, soft at its sides, that stands on the ground and is lost in the air. */
const pillar = (half: number) =>
  `<mask id="lost"><rect x="-100" y="-210" width="200" height="250" fill="${down('#ffffff00', '#ffffff 38%')}"/></mask><g mask="url(#lost)">${paint(
    `M-${half},-210 H${half} V0 C${half},${half * 0.3} -${half},${half * 0.3} -${half},0Z`,
    across('#ffcf5a00', '#ffe793b0 30%', '#fffdf0 50%', '#ffe793b0 70%', '#ffcf5a00'),
  )}</g>`;
/**
 * `put` scales the outline along with the shape, so its width is divided by `size` first: at 0.8
 * it is drawn 2 wide and comes out as 1.6 again. Large and small shards thus keep the same line; a
 * size of 0 is not allowed.
 */
const shard = (x: number, y: number, size: number, turn: number, fill = '#e08c3e') =>
  put(
    x,
    y,
    `<g stroke="#2b1f38" stroke-width="${1.6 / size}" stroke-linejoin="round">${paint('M-11,-3 C-5,-9 4,-9 10,-5 L6,1 L9,6 C3,3 -4,3 -8,6Z', fill)}</g>` +
      paint('M-8,-3 C-3,-7 3,-7 7,-5 L3,-3Z', '#fff', 'opacity=".5"'),
    size,
    turn,
  );
/** Smoke and dust in lumps, lit from above like the crowns of trees. */
const puff = (x: number, y: number, wide: number, tall: number, tones: readonly [string, string, string], opacity: number, seed: number) =>
  `<g opacity="${opacity}" filter="url(#${wide > 90 ? 'blur6' : 'blur3'})">${put(x, y, crown(wide, tall, tones, seed))}</g>`;
/**
 * Three tones from dark to light, in the order that `puff` hands on to `crown`. `as const` keeps
 * this a tuple of three, which the type of `tones` asks for; the same goes for the two sets below.
 */
const SMOKE = ['#3d3654', '#5f5678', '#8a80a0'] as const;
const GAS = ['#35611a', '#6fa526', '#b6dc48'] as const;
const DUST = ['#8a97a8', '#b4c0c8', '#e2e8e4'] as const;
/** A blade's cut: a crescent, thick where the blade was fastest. */
const cut = (size: number, width: number, ramp: readonly string[], heavy = 0.62) =>
  layered(
    times(9, (step): Point => {
      // Nine points from -152 to -152 + 8 * 15.5 = -28 degrees. That is an arc over the top, even
      // on both sides of -90, so a cut without a turn is a bow that opens downwards.
      const [x, y] = polar(-152 + step * 15.5, size);
      // Flattens the arc and moves it down so that it lies around 0, 0. At a size of 100 its top
      // is at about -26 and its ends at about 7, so turning it through `at` keeps it in place
      // instead of swinging it around a distant centre.
      return [x, y * 0.62 + size * 0.36];
    }),
    width,
    ramp,
    heavy,
  );
/**
 * With `paint-order` the outline goes under the fill, so just its outer half shows and the arms
 * keep their full width. At a size of 1 the sign is 20 across, and its outline grows with it.
 */
const plus = (x: number, y: number, size: number, opacity = 1) =>
  faded(
    opacity,
    put(
      x,
      y,
      paint(
        'M-3,-10 H3 V-3 H10 V3 H3 V10 H-3 V3 H-10 V-3 H-3Z',
        '#d9ffb8',
        'stroke="#1a7a4c" stroke-width="2.4" stroke-linejoin="round" paint-order="stroke"',
      ),
      size,
    ),
  );
/**
 * Centred on 0, 0 and 24 across at a size of 1. Unlike in `shard`, the outline is scaled too, so
 * the small stars at the back of the circle in `stun` also get finer lines.
 */
const star = (x: number, y: number, size: number) =>
  put(
    x,
    y,
    paint(
      'M0,-12 L3.6,-4 L12,-3.4 L5.6,2.4 L7.6,11 L0,6.4 L-7.6,11 L-5.6,2.4 L-12,-3.4 L-3.6,-4Z',
      '#ffe27a',
      'stroke="#8a4a14" stroke-width="2.4" stroke-linejoin="round" paint-order="stroke"',
    ) + paint('M0,-10 L2.6,-3.2 L-3,-3.2Z', '#fff'),
    size,
  );
/**
 * Points to the right along y = 0, with its tip at 22 and the end of its feathers at -62. The
 * place given to `put` is therefore not where it hits: at a scale of 0.9 the tip lies 19.8 further
 * along.
 */
const arrow = () =>
  `<g stroke="#2b1f38" stroke-width="1.8" stroke-linejoin="round">${paint('M-58,-2 H4 V2 H-58Z', '#c08a50')}${paint('M4,-6 L22,0 L4,6 L8,0Z', '#eef3ff')}${paint('M-62,-9 H-46 L-40,0 L-46,9 H-62 L-56,0Z', '#e8604a')}</g>`;
/**
 * The origin lies at the waist between the two bulbs, so a turn makes it tumble around its middle,
 * as the different angles in `thrown` need.
 */
const gourd = (x: number, y: number, turn: number) =>
  put(
    x,
    y,
    `<g stroke="#2b1f38" stroke-width="1.8" stroke-linejoin="round"><circle cy="8" r="14" fill="#d88438"/><circle cy="-10" r="8.5" fill="#eaa05a"/>${paint('M-3,-24 h6 v7 h-6Z', '#6a3c2c')}</g>${paint('M-9,4 C-8,-2 -4,-4 -1,-4 C-5,0 -6,4 -6,9Z', '#fff', 'opacity=".55"')}<path d="M-8,-3 q8,5 16,0" fill="none" stroke="#b93434" stroke-width="3.4"/>`,
    1,
    turn,
  );

/**
 * `height` doesn't squash the dome but says how much of it is uncovered from the ground up: 0.5
 * shows the lower half and 1 all of it.
 */
const dome = (opacity: number, height = 1) => {
  // One outline for four uses: the clip for the cells, the filling and the two strokes. The dome
  // is 150 high and stands on y = 2.
  const shell = 'M-66,2 C-74,-96 -40,-150 0,-150 C40,-150 74,-96 66,2 C40,16 -40,16 -66,2Z';
  const cells = times(15, (index) => {
    const [row, column] = [Math.floor(index / 5), index % 5];
    // Three rows of five, 42 apart from -28 upwards, with the middle row shifted by about half a
    // cell like a honeycomb. Index 7 is row 1, column 2, and lands at 15, -70. The outer cells
    // reach past the shell, and the clip `shell` cuts them off.
    return put(
      (column - 2) * 31 + (row % 2) * 15,
      -28 - row * 42,
      paint('M0,-17 L15,-8.5 V8.5 L0,17 L-15,8.5 V-8.5Z', 'none', 'stroke="#c8f2ff" stroke-width="1.6" opacity=".55"'),
    );
  }).join('');
  // The rectangle starts 4 above the wanted height to leave room for the outline. Its id contains
  // `height`, because ids count for the whole document and two domes of different height would
  // otherwise share one clip. The heights 1, 1.01 and 1.02 in `shield` look alike but give
  // separate ids. `shell` can be repeated, as it is the same shape each time.
  return `<g opacity="${opacity}"><clipPath id="dome${height}"><rect x="-90" y="${-150 * height - 4}" width="180" height="220"/></clipPath><clipPath id="shell">${paint(shell, '#000')}</clipPath><g clip-path="url(#dome${height})">${paint(shell, glow('#6ac8ff00 45%', '#6ac8ff50 78%', '#b8f0ffc0'))}<g clip-path="url(#shell)">${cells}</g>${paint(shell, 'none', 'stroke="#5ab4f4" stroke-width="5" opacity=".6"')}${paint(shell, 'none', 'stroke="#ecfbff" stroke-width="2"')}${paint(
    stroke(
      [
        [-50, -60],
        [-42, -104],
        [-16, -136],
      ],
      9,
      0.5,
    ),
    '#fff',
    'opacity=".85"',
  )}</g></g>`;
};

/**
 * Each power lists five functions in the order of the phases, picks one by its index and calls
 * only that one, so the other four cost nothing. The order is the meaning: a function added in the
 * middle would shift all the later phases. `satisfies` gives `phase` its type and keeps the names
 * of the powers known.
 */
export const elements = {
  // The flame starts at -128, -74, flies in from the left and then stands around the figure. A
  // tall blaze goes behind and a low one in front, 168 against 62 at the hit, so that the figure
  // can still be seen inside the fire.
  fire: (phase) =>
    [
      () => ({
        front:
          shine(-128, -74, 46, 46, '#ff7a2a') +
          at([-128, -74], sparks(40, 9, ramps.fire.slice(1), 4)) +
          at(
            [-128, -74],
            layered(
              [
                [-8, 8],
                [2, 0],
                [8, -12],
              ],
              22,
              ramps.fire,
              0.4,
            ),
          ),
      }),
      () => ({
        front:
          shine(-52, -62, 80, 50, '#ff7a2a') +
          layered(
            [
              [-168, -92],
              [-120, -72],
              [-76, -68],
              [-36, -58],
            ],
            44,
            ramps.fire,
            0.86,
          ) +
          layered(
            [
              [-150, -58],
              [-100, -52],
              [-50, -54],
            ],
            20,
            ramps.fire.slice(0, 3),
            0.8,
          ) +
          layered(
            [
              [-140, -104],
              [-96, -86],
              [-48, -70],
            ],
            18,
            ramps.fire.slice(0, 3),
            0.8,
          ),
      }),
      () => ({
        back: blaze(150, 168, 7, ramps.fire, 3),
        front: at([-6, -58], impact(42, ramps.fire, 2)) + blaze(136, 62, 8, ramps.fire, 8),
      }),
      () => ({
        back: puff(-20, -138, 56, 34, SMOKE, 0.75, 4) + puff(34, -148, 40, 26, SMOKE, 0.6, 7) + blaze(112, 142, 5, ramps.fire, 5),
        front: shine(0, -30, 90, 70, '#ff7a2a', '90') + blaze(108, 62, 7, ramps.fire, 12) + motes(120, 60, 150, 10, ramps.fire.slice(2), 4),
      }),
      () => ({
        front:
          puff(-30, -136, 40, 26, SMOKE, 0.55, 4) +
          puff(30, -150, 30, 20, SMOKE, 0.42, 7) +
          blaze(74, 30, 5, ramps.fire, 7) +
          motes(110, 20, 140, 14, ramps.fire.slice(1, 3), 9, 2.6),
      }),
    ][phase]!(),
  // Here the blow runs along the ground: three crystals of 44, 60 and 78 come closer from the
  // left. At the hit the tallest stand behind and the shorter ones in front; then one block closes
  // around the figure, and at last it breaks.
  ice: (phase) =>
    [
      () => ({
        back: ring(0, 64, 7, ramps.ice),
        front: motes(150, 4, 120, 15, ramps.ice.slice(2), 6, 2.6) + crystal(-42, 2, 20, -14) + crystal(40, 4, 16, 12),
      }),
      () => ({
        front: crystal(-142, 6, 44, 12) + crystal(-112, 6, 60, 16) + crystal(-78, 6, 78, 20) + puff(-92, 6, 110, 22, DUST, 0.6, 3),
      }),
      () => ({
        back: crystal(-30, 0, 150, -14) + crystal(34, 0, 138, 16) + crystal(4, -4, 160, 2),
        front:
          shine(0, -50, 120, 100, '#6ac0ff', '90') +
          crystal(-56, 8, 96, -26) +
          crystal(54, 8, 88, 27) +
          crystal(-22, 12, 60, -9) +
          crystal(20, 12, 66, 11) +
          glint(-40, -84, 20) +
          glint(46, -70, 14),
      }),
      () => ({
        front:
          put(
            8,
            0,
            faded(0.5, paint('M-58,6 L-66,-74 L-44,-146 L10,-166 L56,-140 L68,-62 L54,8 L0,16Z', '#5cb8f4')) +
              faded(0.5, paint('M-58,6 L-66,-74 L-44,-146 L-30,-84 L-34,12Z M10,-166 L56,-140 L30,-98 L-30,-84 L-44,-146Z', '#e2f8ff')) +
              paint(
                'M-58,6 L-66,-74 L-44,-146 L10,-166 L56,-140 L68,-62 L54,8 L0,16Z',
                'none',
                'stroke="#d8f6ff" stroke-width="2.4" stroke-linejoin="round"',
              ) +
              paint(
                'M-34,12 L-30,-84 L30,-98 L40,11 M30,-98 L56,-140 M-30,-84 L-44,-146',
                'none',
                'stroke="#fff" stroke-width="1.6" opacity=".75"',
              ) +
              crystal(-62, 12, 44, -24) +
              crystal(60, 12, 52, 22) +
              crystal(38, 15, 30, 8),
          ) + glint(-28, -124, 22),
      }),
      () => ({
        front:
          times(11, (index) => {
            // Eleven pieces at steps of 33 degrees go once around. The distance cycles through 58,
            // 75 and 92, so they look scattered without any use of chance.
            const [x, y] = polar(index * 33 + 10, 58 + (index % 3) * 17);
            // The middle of the ring is raised by 62 to the height of the body. A crystal points
            // up by itself, so its angle plus 90 makes it point outwards: index 1 sits at 43
            // degrees, at about 55, -11, is 23 tall and turned by 133.
            return crystal(x, y - 62, 16 + (index % 4) * 7, index * 33 + 100, 0.85);
          }).join('') +
          puff(4, 6, 120, 22, DUST, 0.5, 3) +
          motes(150, 10, 140, 12, ['#fff', '#a9e6ff'], 3, 2.2),
      }),
    ][phase]!(),
  // Inside these functions `bolt(...)` is the drawing function above, since the name of a property
  // makes no variable. The strike comes down from a cloud, and at the hit the side branches start
  // close to the main bolt, with other seeds so that they don't bend alike.
  bolt: (phase) =>
    [
      () => ({
        front:
          cloud(
            [
              [-30, -158, 20],
              [0, -164, 24],
              [32, -158, 18],
            ],
            '#3a3480',
            0.85,
          ) +
          bolt([-26, -150], [20, -146], 2, 4, 0.3) +
          ring(0, 46, 5, ramps.bolt),
      }),
      () => ({
        front:
          cloud(
            [
              [-34, -160, 22],
              [0, -166, 26],
              [36, -160, 20],
            ],
            '#4a42a0',
            0.85,
          ) +
          bolt([8, -166], [-2, -70], 2.4, 9) +
          bolt([2, -118], [34, -84], 1.6, 3),
      }),
      () => ({
        back: shine(0, -60, 150, 130, '#8d7dff'),
        front:
          bolt([18, -176], [0, -2], 9, 12, 0.17) +
          bolt([8, -108], [-58, -40], 3.6, 5) +
          bolt([6, -84], [56, -22], 3.4, 8) +
          shine(0, 0, 110, 30, '#cfd8ff', 'ff') +
          at([0, 0], sparks(74, 11, ramps.bolt.slice(1), 5, 190, 350)),
      }),
      () => ({
        front:
          shine(0, -56, 90, 90, '#8d7dff', '88') +
          bolt([-44, -96], [-22, -20], 2.6, 3, 0.32) +
          bolt([38, -112], [34, -34], 2.6, 6, 0.32) +
          bolt([-36, -18], [38, -8], 2.2, 11, 0.24),
      }),
      () => ({
        front:
          faded(0.8, bolt([-34, -50], [-18, -22], 1.6, 5, 0.3) + bolt([26, -88], [36, -58], 1.5, 2, 0.3)) +
          around(2, 54, 20, 330, 4, ramps.bolt.slice(0, 2), 0.5) +
          motes(110, 6, 110, 9, ramps.bolt.slice(2), 8, 2.4),
      }),
    ][phase]!(),
  // The whirl in the fourth phase needs both layers: its far halves run from 180 to 360 in `back`,
  // the near ones from 190 down to -20 in `front`, overlapping a little at the sides. Each of the
  // four coils is 34 higher and 9 wider than the one below, so the two lists must be changed
  // together.
  wind: (phase) =>
    [
      () => ({
        front:
          at(
            [-126, -62],
            around(0, 30, 0, 300, 6, ramps.wind.slice(1)) +
              around(-14, 20, 90, 380, 5, ramps.wind.slice(1)) +
              around(14, 20, 190, 470, 5, ramps.wind.slice(1)),
          ) +
          leaf(-150, -20, -30, '#7fd98a') +
          leaf(-96, -104, 20, '#5fbf80'),
      }),
      () => ({
        front:
          at([-74, -64], cut(52, 20, ramps.wind), 1, 68) +
          at([-112, -50], faded(0.7, cut(38, 13, ramps.wind)), 1, 68) +
          layered(
            [
              [-170, -34],
              [-120, -30],
              [-60, -34],
            ],
            5,
            ramps.wind.slice(1),
            0.8,
          ) +
          leaf(-130, -96, 14, '#7fd98a'),
      }),
      () => ({
        front:
          shine(0, -60, 100, 80, '#43bd92', '80') +
          at([6, -64], cut(78, 24, ramps.wind), 1, 62) +
          at([-4, -56], cut(70, 17, ramps.wind), 1, -58) +
          at([0, -60], sparks(86, 10, ramps.wind.slice(1), 3, -60, 60)) +
          leaf(50, -110, 40, '#7fd98a'),
      }),
      () => ({
        back: times(4, (index) => around(-16 - index * 34, 46 + index * 9, 180, 360, 9, ramps.wind.slice(0, 3), 0.5, 8)).join(''),
        front:
          times(4, (index) => around(-8 - index * 34, 48 + index * 9, 190, -20, 13, ramps.wind, 0.45, 9)).join('') +
          leaf(-66, -76, 24, '#7fd98a') +
          leaf(52, -40, -24, '#5fbf80') +
          leaf(34, -138, 60, '#a9e68a'),
      }),
      () => ({
        front:
          faded(
            0.6,
            around(-62, 66, 170, 20, 6, ramps.wind.slice(1), 0.5, 12) + around(-116, 54, 160, 40, 5, ramps.wind.slice(1), 0.5, 12),
          ) +
          leaf(-48, -128, 30, '#7fd98a') +
          leaf(40, -100, -40, '#5fbf80') +
          leaf(-20, -10, 10, '#5fbf80'),
      }),
    ][phase]!(),
  // The hit lays two pillars over each other, 78 and 34 to each side, for a broad faint light with
  // a bright middle. Both bring a mask with the same id, which works because the mask doesn't
  // depend on the width; it covers 100 to each side, so a wider pillar would be cut off.
  light: (phase) =>
    [
      () => ({
        back: faded(0.8, ring(2, 62, 6, ramps.light)),
        front: motes(120, 6, 110, 10, ramps.light.slice(2), 2) + glint(0, -156, 12, '#fff3b0'),
      }),
      () => ({
        back: ring(2, 68, 8, ramps.light) + ring(2, 46, 5, ramps.light),
        front: pillar(18) + shine(0, -80, 40, 130, '#ffd76a', 'b0') + glint(0, -150, 26),
      }),
      () => ({
        back: shine(0, -70, 150, 150, '#ffcf5a') + ring(2, 80, 10, ramps.light),
        front: faded(0.5, pillar(78)) + faded(0.8, pillar(34)) + glint(-44, -96, 24) + glint(46, -48, 18) + glint(26, -138, 15),
      }),
      () => ({
        back: ring(2, 84, 5, ramps.light),
        front:
          faded(0.6, pillar(30)) +
          shine(0, -60, 90, 100, '#ffcf5a', '78') +
          glint(-38, -108, 22) +
          glint(40, -66, 16) +
          motes(120, 10, 160, 14, ramps.light.slice(2), 7),
      }),
      () => ({ front: motes(130, 20, 170, 15, ramps.light.slice(1), 11, 2.8) + glint(-28, -132, 13) + glint(34, -96, 9) }),
    ][phase]!(),
  // The arms are given by the x of their foot, and the other points are multiples of it, so left
  // and right mirror each other. A foot at -70 goes out to -94.5 and then back in to -63 and -21,
  // closing over the figure.
  shadow: (phase) =>
    [
      () => ({
        back: soft('<ellipse cy="2" rx="58" ry="14" fill="#1a0d38"/>') + ring(2, 50, 6, ramps.shadow),
        front: motes(100, 4, 60, 8, ramps.shadow.slice(1, 3), 5),
      }),
      () => ({
        back:
          '<ellipse cy="2" rx="78" ry="18" fill="#1a0d38" opacity=".9"/>' +
          ring(2, 78, 7, ramps.shadow) +
          [-52, 50]
            .map((x) =>
              layered(
                [
                  [x, 6],
                  [x * 1.2, -40],
                  [x * 0.7, -80],
                ],
                20,
                ramps.shadow,
                0.1,
              ),
            )
            .join(''),
        front: [-30, 28]
          .map((x) =>
            layered(
              [
                [x, 12],
                [x * 1.6, -18],
                [x * 1.1, -48],
              ],
              16,
              ramps.shadow,
              0.1,
            ),
          )
          .join(''),
      }),
      () => ({
        back:
          shine(0, -60, 130, 110, '#7a34d8') +
          '<ellipse cy="2" rx="88" ry="21" fill="#1a0d38"/>' +
          [-70, -36, 38, 72]
            .map((x, index) =>
              layered(
                [
                  [x, 6],
                  [x * 1.35, -60],
                  [x * 0.9, -120],
                  [x * 0.3, -154 + index * 3],
                ],
                25,
                ramps.shadow,
                0.12,
              ),
            )
            .join(''),
        front:
          [-58, 56]
            .map((x) =>
              layered(
                [
                  [x, 12],
                  [x * 1.2, -34],
                  [x * 0.5, -66],
                  [-x * 0.25, -74],
                ],
                23,
                ramps.shadow,
                0.12,
              ),
            )
            .join('') +
          layered(
            [
              [-12, 16],
              [-30, -12],
              [8, -34],
              [26, -30],
            ],
            15,
            ramps.shadow,
            0.12,
          ),
      }),
      () => ({
        back: shine(0, -62, 110, 110, '#8a3ff0'),
        front:
          `<circle cy="-62" r="52" fill="${glow('#0c0620e8 40%', '#2a1060d0 78%', '#a55cec')}"/>` +
          at([0, -62], around(0, 78, 200, 20, 11, ramps.shadow.slice(1), 0.6) + sparks(92, 11, ramps.shadow.slice(1), 9)),
      }),
      () => ({
        back: soft('<ellipse cy="2" rx="46" ry="10" fill="#1a0d38"/>'),
        front:
          faded(
            0.75,
            [-36, 4, 34]
              .map((x, index) =>
                layered(
                  [
                    [x, -20 - index * 12],
                    [x + 10, -62 - index * 8],
                    [x - 6, -108 - index * 6],
                  ],
                  10,
                  ramps.shadow.slice(0, 3),
                  0.2,
                ),
              )
              .join(''),
          ) + motes(110, 20, 150, 9, ramps.shadow.slice(1, 3), 4),
      }),
    ][phase]!(),
  // One cut seen through time: it grows from 112 to 122 and 128 while its width falls from 40 to
  // 15 and 4, and it turns a degree or so further each time. Before the hit it is steel, from the
  // hit on red.
  slash: (phase) =>
    [
      () => ({
        front:
          glint(-74, -132, 26) +
          layered(
            [
              [-120, -150],
              [-74, -132],
              [-36, -112],
            ],
            3,
            ramps.steel.slice(1),
            0.5,
          ),
      }),
      () => ({ front: at([-34, -78], cut(74, 20, ramps.steel, 0.85), 1, 2) + glint(36, -76, 12) }),
      () => ({
        front:
          shine(0, -56, 120, 80, '#ff5a4a', '70') +
          at([0, -56], cut(112, 40, ['#c8283a', '#ff7a5a', '#ffe0c0', '#ffffff'], 0.6), 1, 16) +
          at([20, -50], sparks(96, 13, ['#ff7a5a', '#ffe0c0', '#fff'], 6, -40, 60)),
      }),
      () => ({
        front:
          at([4, -54], cut(122, 15, ['#c8283a', '#ff9a7a', '#fff'], 0.6), 1, 18) +
          at([20, -46], sparks(104, 8, ['#ff9a7a', '#fff'], 9, -30, 70)),
      }),
      () => ({
        front: faded(0.7, at([8, -52], cut(128, 4, ['#ffb49a', '#fff'], 0.6), 1, 19)) + motes(120, 10, 90, 7, ['#ffd0b0', '#fff'], 4, 2),
      }),
    ][phase]!(),
  // Everything runs along y = -56. The two narrow ellipses are rings seen almost from the side,
  // pierced by the thrust; the ring moves on from 20 to 40 and widens from 44 to 58 in half height
  // as it rings on. In the first phase three short lines close in on that height.
  thrust: (phase) =>
    [
      () => ({
        front:
          glint(-132, -56, 24) +
          [-26, 0, 26]
            .map((y) =>
              layered(
                [
                  [-172, -56 + y * 1.3],
                  [-146, -56 + y * 0.6],
                ],
                4,
                ramps.steel.slice(1),
                0.8,
              ),
            )
            .join(''),
      }),
      () => ({
        front:
          layered(
            [
              [-178, -56],
              [-90, -57],
              [-8, -56],
            ],
            17,
            ramps.steel,
            0.86,
          ) +
          layered(
            [
              [-150, -72],
              [-70, -67],
            ],
            4,
            ramps.steel.slice(1),
            0.7,
          ) +
          layered(
            [
              [-160, -40],
              [-84, -45],
            ],
            4,
            ramps.steel.slice(1),
            0.7,
          ),
      }),
      () => ({
        front:
          shine(10, -56, 100, 70, '#7a9cff', 'a0') +
          put(
            20,
            -56,
            `<ellipse rx="13" ry="44" fill="none" stroke="#9db4e6" stroke-width="6"/><ellipse rx="13" ry="44" fill="none" stroke="#fff" stroke-width="2.4"/>`,
          ) +
          layered(
            [
              [-178, -56],
              [-40, -57],
              [102, -56],
            ],
            25,
            ramps.steel,
            0.72,
          ) +
          at([26, -56], sparks(78, 12, ramps.steel.slice(1), 5, -36, 36)),
      }),
      () => ({
        front:
          put(40, -56, '<ellipse rx="17" ry="58" fill="none" stroke="#9db4e6" stroke-width="3" opacity=".8"/>') +
          layered(
            [
              [-130, -56],
              [0, -57],
              [104, -56],
            ],
            9,
            ramps.steel,
            0.8,
          ) +
          at([40, -56], sparks(66, 7, ramps.steel.slice(1), 8, -40, 40)),
      }),
      () => ({
        front:
          faded(
            0.6,
            layered(
              [
                [-60, -56],
                [100, -56],
              ],
              3,
              ramps.steel.slice(2),
              0.8,
            ),
          ) + puff(52, 2, 56, 20, DUST, 0.5, 5),
      }),
    ][phase]!(),
  // `arrow()` in here is the drawing above and not this entry. Once it has hit, the arrow stays at
  // -14, -58 and only its angle changes, 14 and then 10 degrees, so it seems to quiver where it
  // stuck.
  arrow: (phase) =>
    [
      () => ({
        front:
          put(
            -134,
            -70,
            '<path d="M-14,-44 C14,-30 14,30 -14,44" fill="none" stroke="#2b1f38" stroke-width="7" stroke-linecap="round"/><path d="M-14,-44 C14,-30 14,30 -14,44" fill="none" stroke="#d39a3a" stroke-width="3.6" stroke-linecap="round"/><path d="M-14,-44 L-32,0 L-14,44" fill="none" stroke="#fff" stroke-width="1.4"/>',
          ) +
          put(-118, -70, arrow(), 0.8) +
          glint(-100, -70, 14, '#fff3b0'),
      }),
      () => ({
        front:
          layered(
            [
              [-178, -78],
              [-120, -72],
              [-62, -66],
            ],
            15,
            ramps.light,
            0.9,
          ) +
          layered(
            [
              [-170, -62],
              [-100, -62],
            ],
            3,
            ramps.light.slice(2),
            0.8,
          ) +
          put(-52, -65, arrow(), 0.9, 5),
      }),
      () => ({
        front:
          layered(
            [
              [-178, -82],
              [-110, -74],
              [-40, -60],
            ],
            11,
            ramps.light.slice(1),
            0.9,
          ) +
          at([-6, -56], impact(27, ramps.light, 4)) +
          put(-16, -58, arrow(), 0.9, 8),
      }),
      () => ({
        front:
          faded(
            0.6,
            layered(
              [
                [-150, -78],
                [-90, -70],
                [-60, -66],
              ],
              5,
              ramps.light.slice(2),
              0.8,
            ),
          ) +
          put(-14, -58, arrow(), 0.9, 14) +
          at([-8, -56], sparks(52, 7, ramps.light.slice(1), 3, 120, 260)),
      }),
      () => ({ front: faded(0.5, put(-14, -58, arrow(), 0.9, 10)) + motes(90, 10, 80, 7, ramps.light.slice(2), 5, 2.2) }),
    ][phase]!(),
  // The gourd rises on the left, tumbles over at a height of 130 and breaks at -8, -92. From then
  // on `gourd` is no longer drawn, only its shards, which end up lying near the ground in the last
  // phase.
  thrown: (phase) =>
    [
      () => ({
        front:
          layered(
            [
              [-172, -22],
              [-160, -46],
              [-142, -68],
            ],
            9,
            ['#c98a4a', '#ffe0b0'],
            0.8,
          ) + gourd(-136, -78, -30),
      }),
      () => ({
        front:
          layered(
            [
              [-170, -30],
              [-132, -96],
              [-84, -128],
              [-58, -130],
            ],
            15,
            ['#c98a4a', '#ffe0b0', '#fff'],
            0.85,
          ) + gourd(-48, -130, 130),
      }),
      () => ({
        front:
          at([-8, -92], impact(36, ramps.light, 7)) +
          times(7, (index) => {
            // Seven pieces at steps of 51 degrees fill the circle almost exactly, 7 * 51 being
            // 357, at distances of 52 and 66 in turn.
            const [x, y] = polar(index * 51, 52 + (index % 2) * 14);
            // The offsets -8 and -92 are the point where the impact is drawn, so both must move
            // together. The two fills are those of the gourd's bulbs, which makes the shards look
            // like parts of it. Index 1 lands at about 34, -41, turned by 70.
            return shard(x - 8, y - 92, 1, index * 70, index % 2 ? '#d88438' : '#eaa05a');
          }).join(''),
      }),
      () => ({
        back: puff(-10, -104, 96, 52, ['#a8742c', '#e0ac4a', '#ffe6a0'], 0.7, 8),
        front:
          [
            [-62, -66, 14],
            [-44, -30, 9],
            [46, -52, 12],
            [64, -84, 9],
            [22, -16, 8],
            [-14, -130, 8],
            [56, -20, 7],
          ]
            .map(([x, y, long]) =>
              layered(
                [
                  [x! * 0.92, y! - long! * 1.5],
                  [x!, y! + long! * 0.6],
                ],
                long! * 0.8,
                ['#b5741c', '#f2b23a', '#fff0b8'],
                0.78,
              ),
            )
            .join('') +
          shard(-74, -40, 0.9, 40) +
          shard(72, -46, 0.9, 150) +
          shard(40, -120, 0.8, 250),
      }),
      () => ({
        back: '<ellipse cx="4" cy="4" rx="52" ry="9" fill="#e0a63e" opacity=".55"/>',
        front: shard(-52, 4, 0.9, 20) + shard(-16, 11, 0.8, 80) + shard(38, 8, 0.9, 150) + shard(64, 1, 0.8, 10),
      }),
    ][phase]!(),
  // The coils climb because of their `rise`: the first in front at the hit begins near -13 and
  // ends near -47. Their far halves are in `back` without the brightest colour, so they look
  // dimmer behind the figure. The plus signs sit higher from phase to phase, as if they floated
  // up.
  heal: (phase) =>
    [
      () => ({ back: ring(2, 44, 6, ramps.life), front: motes(80, 0, 50, 8, ramps.life.slice(2), 3) }),
      () => ({
        back: shine(0, 0, 110, 34, '#3fc472', 'd0') + ring(2, 66, 8, ramps.life),
        front: around(-18, 58, 170, -10, 9, ramps.life.slice(1), 0.5, 26) + plus(-40, -50, 0.8) + leaf(36, -36, -50, '#b6f59a'),
      }),
      () => ({
        back:
          shine(0, -60, 110, 120, '#3fc472', 'c0') +
          around(-96, 58, 180, 360, 9, ramps.life.slice(0, 3), 0.5, 26) +
          around(-36, 62, 180, 360, 8, ramps.life.slice(0, 3), 0.5, 26),
        front:
          around(-10, 62, 190, -10, 13, ramps.life, 0.5, 34) +
          around(-44, 56, 190, -10, 10, ramps.life, 0.5, 30) +
          plus(-54, -88, 1.15) +
          plus(52, -110, 0.9) +
          plus(46, -40, 0.75) +
          glint(-20, -140, 17),
      }),
      () => ({
        back: shine(0, -50, 90, 90, '#3fc472', '80'),
        front:
          around(-36, 56, 180, 10, 7, ramps.life.slice(1), 0.5, 30) +
          plus(-46, -124, 1.1) +
          plus(48, -142, 0.85) +
          plus(34, -84, 0.65) +
          motes(110, 10, 150, 11, ramps.life.slice(2), 6),
      }),
      () => ({ front: plus(-36, -152, 0.8, 0.6) + motes(100, 40, 160, 11, ramps.life.slice(2), 9, 2.4) + glint(30, -120, 10, '#e8ffd0') }),
    ][phase]!(),
  // The dome goes up to half its height, then stands whole, takes a blow on its left side at -60,
  // -66 and fades. Only `front` holds the dome, so the figure is seen through its clear middle.
  shield: (phase) =>
    [
      () => ({ back: ring(4, 66, 6, ramps.ice), front: motes(140, 0, 40, 10, ramps.ice.slice(2), 4) }),
      () => ({
        front:
          dome(0.9, 0.5) +
          layered(
            [
              [-70, -74],
              [0, -62],
              [70, -74],
            ],
            7,
            ramps.ice.slice(1),
            0.5,
          ),
      }),
      () => ({ back: shine(0, -70, 130, 120, '#5ab4f4', 'a0'), front: dome(1, 1) + glint(-38, -118, 30) + ring(6, 82, 7, ramps.ice) }),
      () => ({
        front:
          dome(0.72, 1.01) +
          at(
            [-60, -66],
            `<ellipse rx="12" ry="24" fill="none" stroke="#fff" stroke-width="3"/><ellipse rx="20" ry="38" fill="none" stroke="#b8f0ff" stroke-width="2" opacity=".7"/>` +
              sparks(48, 8, ramps.ice.slice(1), 4, 110, 250),
          ),
      }),
      () => ({
        front:
          dome(0.25, 1.02) +
          times(8, (index) => {
            // Eight cells of the broken dome at steps of 45 degrees, all 70 away from the middle.
            const [x, y] = polar(index * 45, 70);
            // Centred at -74, about half the height of the dome, so the cells seem to come off its
            // shell. The scale cycles through 0.6, 0.85 and 1.1: index 2 is at 90 degrees and
            // lands close to the ground at 0, -0.5 with 1.1 and a turn of 40.
            return put(
              x,
              y * 1.05 - 74,
              paint('M0,-10 L9,-5 V5 L0,10 L-9,5 V-5Z', '#a9e6ff', 'opacity=".55" stroke="#fff" stroke-width="1.4"'),
              0.6 + (index % 3) * 0.25,
              index * 20,
            );
          }).join(''),
      }),
    ][phase]!(),
  // The rows of three numbers are plain arrays to the type checker, hence the `!` on x, y and r;
  // each row must have all three, or `bubble` writes NaN or undefined into the markup. The bubbles
  // are placed higher and become fewer as the gas thins out.
  poison: (phase) =>
    [
      () => ({
        front: at(
          [-126, -76],
          paint('M0,-20 C10,-6 13,0 13,6 A13,13 0 0 1 -13,6 C-13,0 -10,-6 0,-20Z', '#8ac42a', 'stroke="#2c4a14" stroke-width="2"') +
            paint('M-7,4 C-7,-2 -4,-6 -2,-9 C-2,-4 -4,0 -3,6Z', '#f8ffc8'),
        ),
      }),
      () => ({
        front:
          layered(
            [
              [-160, -96],
              [-110, -88],
              [-60, -70],
              [-24, -60],
            ],
            24,
            ramps.venom,
            0.85,
          ) +
          [
            [-120, -60, 6],
            [-84, -100, 5],
            [-66, -44, 4],
          ]
            .map(([x, y, r]) => bubble(x!, y!, r!))
            .join(''),
      }),
      () => ({
        back: puff(4, -74, 180, 160, GAS, 0.9, 5),
        front:
          puff(-34, -12, 84, 44, GAS, 0.9, 9) +
          puff(44, -10, 86, 40, GAS, 0.85, 4) +
          [
            [-42, -62, 11],
            [40, -48, 9],
            [16, -120, 8],
            [-24, -110, 6],
            [56, -96, 6],
            [-8, -22, 8],
          ]
            .map(([x, y, r]) => bubble(x!, y!, r!))
            .join(''),
      }),
      () => ({
        back: puff(-46, -30, 60, 40, GAS, 0.6, 3) + puff(52, -60, 50, 36, GAS, 0.5, 6),
        front:
          '<ellipse cy="4" rx="58" ry="11" fill="#6ea61e" opacity=".75"/><ellipse cx="-12" cy="2" rx="30" ry="5" fill="#cdec4a" opacity=".8"/>' +
          [
            [-34, -34, 7],
            [30, -70, 8],
            [-26, -112, 6],
            [20, -140, 7],
            [46, -26, 5],
          ]
            .map(([x, y, r]) => bubble(x!, y!, r!))
            .join(''),
      }),
      () => ({
        front:
          '<ellipse cy="4" rx="36" ry="7" fill="#6ea61e" opacity=".45"/>' +
          [
            [-20, -122, 5],
            [18, -146, 6],
            [32, -90, 4],
          ]
            .map(([x, y, r]) => bubble(x!, y!, r!))
            .join('') +
          puff(-44, -60, 34, 22, GAS, 0.4, 3),
      }),
    ][phase]!(),
  // The stars circle above the head at -136. Those in `back` are drawn smaller and higher, those
  // in `front` larger and lower, so the flat circle gains depth. The two circling phases put the
  // stars in different places, and that alone makes them seem to go round.
  stun: (phase) =>
    [
      () => ({ front: glint(-24, -122, 20, '#fff3b0') }),
      () => ({ front: at([-18, -116], impact(27, ramps.light, 3)) }),
      () => ({
        back: around(-136, 46, 180, 360, 5, ramps.light.slice(1), 0.7) + star(12, -149, 0.7),
        front: around(-136, 46, 180, 0, 7, ramps.light.slice(1), 0.7) + star(-44, -134, 1) + star(36, -128, 1.1),
      }),
      () => ({
        back: around(-136, 46, 180, 360, 4, ramps.light.slice(1), 0.3) + star(-22, -148, 0.75),
        front: around(-136, 46, 180, 0, 6, ramps.light.slice(1), 0.3) + star(-14, -122, 1.15) + star(46, -138, 0.9),
      }),
      () => ({
        front: faded(0.6, star(28, -140, 0.9)) + glint(-30, -134, 10, '#ffe793') + motes(80, 116, 160, 5, ramps.light.slice(2), 4, 2),
      }),
    ][phase]!(),
} satisfies Record<string, (phase: Phase) => Drawn>;

/**
 * x and y are the centre and `r` the radius without the outline, which stays 1.8 wide whatever the
 * size.
 */
function bubble(x: number, y: number, r: number): string {
  // The highlight sits up and to the left and follows the radius: with r = 10 it is 3.5 off in
  // both directions and 2.6 in radius, well inside the rim.
  return `<circle cx="${x}" cy="${y}" r="${r}" fill="#a8d83a" fill-opacity=".55" stroke="#e4f98a" stroke-width="1.8"/><circle cx="${x - r * 0.35}" cy="${y - r * 0.35}" r="${r * 0.26}" fill="#fff"/>`;
}

/** Power that gathers around who casts. */
export const gathering = (ramp: Ramp) =>
  ring(2, 62, 7, ramp) + shine(0, 0, 96, 30, ramp[1], 'a0') + motes(130, 4, 130, 14, ramp.slice(2), 6, 3);

/** What flies to the right and hits with its head, at 0, 0. */
export const missiles = {
  // The one missile that takes its colours from outside. The head ends at 6, just past the point
  // of the hit, and the two thinner trails, without the darkest colour, start further apart and
  // close in on it.
  comet: (ramp: Ramp) =>
    layered(
      [
        [-150, -6],
        [-80, 3],
        [6, 0],
      ],
      34,
      ramp,
      0.9,
    ) +
    layered(
      [
        [-120, 16],
        [-70, 14],
        [-20, 6],
      ],
      9,
      ramp.slice(1),
      0.8,
    ) +
    layered(
      [
        [-110, -20],
        [-64, -14],
        [-18, -6],
      ],
      8,
      ramp.slice(1),
      0.8,
    ),
  // Shifted by -22 because the tip of the drawn arrow is at 22, so it touches 0, 0 exactly.
  // Changing the length of the arrow's head means changing this number as well.
  arrow: () =>
    layered(
      [
        [-170, 0],
        [-90, 0],
        [-30, 0],
      ],
      12,
      ramps.light.slice(1),
      0.9,
    ) + put(-22, 0, arrow()),
  // The gourd has no tip, so its waist lies on 0, 0 and half of it reaches past the point of the
  // hit.
  thrown: () => gourd(0, 0, 40),
};
