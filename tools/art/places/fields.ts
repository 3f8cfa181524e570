/**
 * Battlefields. Two sides stand on three ranks and three lanes below a high horizon: the middle is
 * lit and calm, a path leads into it, what tells the kind of place stands behind and at the edges.
 */

import {
  blurred,
  bookshelf,
  boulder,
  brazier,
  candle,
  cloudSea,
  crown,
  crystals,
  fir,
  fire,
  floatingRock,
  forest,
  hanging,
  lattice,
  lilyPad,
  lotus,
  MID,
  mix,
  moon,
  type Paint,
  paints,
  paperLamp,
  pillar,
  roofs,
  rounded,
  roundWindow,
  shine,
  specks,
  stoneLamp,
  sun,
  times,
  tree,
  trunks,
  tuft,
  WIDE,
  warFlag,
  wisp,
} from '../brushes';
import { hall, roof } from '../buildings';
import { chance, peaks, stars } from '../land';
import { across, down, glow } from '../paint';
import { disc, line, moved, oval, type Picture, rect, shape } from '../picture';
import { air, FOOT, scenery, sides, TOP } from './scenery';
import { junk } from './town';

/**
 * Fighting places are built here in layers: the function of each place makes strings for what
 * stands far and near, and field() lays them between sky, ground, hills, path and fading edges in
 * a fixed order. Paving and grass both ask pathAt() for the path, so they follow the same bend.
 * What is scattered takes its numbers from chance() with a fixed seed, so the order and number of
 * calls to next() decide where things lie. byNight() takes a finished place and lays darkness,
 * lamplight and stars over it.
 */
export const HORIZON = 325;

/**
 * Where sun or moon stand, by day and by night: farther out the numbers of a fight would lie over
 * them.
 */
const discs = {
  meadow: [510, 228],
  street: [250, 180],
  garden: [240, 172],
  lake: [470, 230],
  snow: [510, 226],
  fog: [505, 205],
  desert: [240, 212],
} as const;

/**
 * What a place hands to field(). light and edge must be plain colours of the form #rrggbb, because
 * field() appends two digits of opacity to them. Leaving out hills, path or grass skips that layer
 * altogether.
 */
interface Field {
  /**
   * Stops from the top down, each a colour with an optional position such as 12%; they are spread
   * into air() one by one.
   */
  sky: string[];
  /** Behind the ground, without ink. */
  far: string;
  /**
   * Stops from the horizon down. With hills there must be at least three, each beginning with
   * seven characters of colour, since rolling() cuts the positions off and works with the first
   * three.
   */
  ground: string[];
  /** What lies on the middle of the ground. */
  light: string;
  /**
   * What grows on the hills between the horizon and the places of the figures; without it the
   * ground is flat.
   */
  hills?: (size: number, i: number) => string;
  /** Stones of the path, from light to dark; the last is the gap between them. */
  path?: readonly [string, string, string, gap: string];
  /** On the ground: at its far end, at the sides, along the path. */
  near: string;
  /** Tufts along the path. */
  grass?: string;
  /** Into what the edges fade. */
  edge: string;
}

/** The middle and half the width of the path at a height. */
function pathAt(y: number) {
  // 0 at the horizon and 1 at FOOT. A height above the horizon would be negative, and the broken
  // powers in the next line would then give NaN, so callers start below it: paving() at HORIZON +
  // 8, growth() at HORIZON + 30.
  const near = (y - HORIZON) / (FOOT - HORIZON);
  // At the horizon the path is 15 to each side of MID; at FOOT it is 220 to each side and has
  // swung about 30 to the left, as sin(5.2) is near -0.88. The root lets the bend begin early,
  // while the power of 1.25 keeps the path narrow for longer.
  return { x: MID + Math.sin(near * 5.2) * 34 * near ** 0.5, half: 15 + 205 * near ** 1.25 };
}

/** Worn stones in rows, some of them missing; all of one tone are one shape. */
function paving([light, middle, deep, gap]: NonNullable<Field['path']>): string {
  // One generator serves all rows. An additional call anywhere in the loops changes every stone
  // after it.
  const next = chance(41);
  // One string of outlines for each tone, so that the many stones end up in only three coloured
  // paths.
  const stones: [string, string, string] = ['', '', ''];
  // The step stands at the end of the body, since each row is taller than the last. A row is at
  // least 5 high, so the loop ends.
  for (let y = HORIZON + 8, row = 0; y < 1330; row++) {
    // Rows grow towards the viewer: the first, at y 333, is about 5.5 high, and one at y 1000
    // would be about 47.
    const tall = 5 + (y - HORIZON) * 0.062;
    // Upper and lower edge each get their own middle and width, so stones lean with the bend and
    // widen downwards. The lower edge stops at 86% of the row; the rest is the gap to the next
    // one.
    const [top, low] = [pathAt(y), pathAt(y + tall * 0.86)];
    // Four and five stones by turns keep the joints of neighbouring rows from lining up.
    const many = 4 + (row % 2);
    // Bounds of the stones as shares of half the path, from -1 to 1. The outer two stay exact,
    // because at % many is 0 for both; the inner ones shift by up to 0.15 of a stone. With four
    // stones the first inner bound lies between -0.575 and -0.425, so bounds can't change their
    // order.
    const cuts = Array.from({ length: many + 1 }, (_, at) => ((at + (at % many ? (next() - 0.5) * 0.3 : 0)) / many) * 2 - 1);
    for (let at = 0; at < many; at++) {
      // Each side gives up 0.03 of half the path. Where that half is 100 wide, 6 units lie between
      // two stones, of which the outlines drawn later take back 3.
      const [a, b] = [cuts[at]! + 0.03, cuts[at + 1]! - 0.03];
      // Up to 12% of the row's height. It lowers one upper corner and raises the other, which
      // tilts the stone.
      const rough = (next() - 0.5) * tall * 0.24;
      // An index into the three tones; it relies on next() staying below 1.
      const tone = Math.floor(next() * 3);
      // About one stone in eight is missing. The test comes after the other two draws, so every
      // stone uses up three numbers, and another share of gaps leaves the rest of the paving as it
      // was.
      if (next() < 0.13) continue;
      // Turns a share of half the path into a point. Its y is its own and hides that of the loop,
      // because a stone's corners differ from the height of the row.
      const point = ({ x, half }: typeof top, share: number, y: number) => `${rounded(x + half * share)},${rounded(y)}`;
      stones[tone] +=
        `M${point(top, a, y + rough)}L${point(top, b, y - rough)}L${point(low, b, y + tall * 0.86)}L${point(low, a, y + tall * 0.86 + rough * 0.5)}Z`;
    }
    y += tall;
  }
  // All stones once more as a single outline: in the colour of the gap and 3 lower, it shows
  // beneath each stone as its dark lower edge.
  const all = stones.join('');
  // The gap's path must come first, or it would cover the stones. Outlines in the colour of the
  // fill, with round joins, soften the corners.
  return (
    `<g opacity=".55" stroke-linejoin="round" stroke-width="3"><path d="${all}" transform="translate(0 3)" fill="${gap}" stroke="${gap}"/>` +
    [light, middle, deep].map((tone, at) => `<path d="${stones[at]}" fill="${tone}" stroke="${tone}"/>`).join('') +
    '</g>'
  );
}

/** Grass gathers along the path and leaves the places of the figures calm. */
function growth(color: string): string {
  // A generator of its own, so changes to the paving don't move the grass.
  const next = chance(17);
  const tones = [color, mix(color, '#ffffff', 0.16), mix(color, '#0c1430', 0.2)];
  return times(44, (i) => {
    // The power of 1.2 sets tufts closer together at the far end: they begin at y 355, the one
    // halfway stands at about 703 and the last at about 1133. As y only grows, nearer tufts are
    // painted over farther ones.
    const y = HORIZON + 30 + (i / 44) ** 1.2 * 800;
    const { x, half } = pathAt(y);
    // Measured from the edge of the path, so no tuft is planted on the stones. Squaring crowds
    // them near it: of the 70 units allowed, half of the tufts should use less than 18.
    const away = half + 4 + next() ** 2 * 70;
    // Odd tufts stand to the right and even ones to the left. They grow from about 10 at the far
    // end to about 32 at the near one.
    return moved(rounded(x + (i % 2 ? away : -away)), rounded(y), tuft(9 + (y - HORIZON) * 0.028, tones[i % 3]!, i + 3));
  });
}

/** A low hedge, as round as a cushion. */
const bush = (size: number, [light, middle, deep]: Paint) =>
  [-46, -16, 14, 44].map((x, at) => oval(x * size, -9 * size, 26 * size, (17 + (at % 2) * 5) * size, down(light, middle, deep))).join('');

/**
 * Where each of the hills begins, the farthest first, how far it swings, and how large what grows
 * there is: nothing where figures stand.
 */
const hills = [
  { y: 384, swing: 16, size: 0.42 },
  { y: 446, swing: -22, size: 0.62 },
  { y: 530, swing: 28, size: 0.86 },
  { y: 640, swing: -34, size: 0 },
];

/**
 * Each has an edge of light and darkens towards the next one; the last loses itself in the ground.
 * Nothing grows before the middle.
 */
function rolling({ ground, light, hills: grow }: Pick<Field, 'ground' | 'light'> & { hills: NonNullable<Field['hills']> }): string {
  // Shared by all hills, from the farthest to the nearest; another number of plants on one of them
  // changes those on the hills after it.
  const next = chance(53);
  // Cuts a stop such as '#4c8c80 16%' down to its colour, because mix() and the appended opacity
  // further down need a colour without a position.
  const [far, middle, deep] = ground.map((stop) => stop.slice(0, 7)) as [string, string, string];
  // The colour of light on the crests, halfway between the far ground and the light of the place.
  const glint = mix(far, light, 0.5);
  return hills
    .map(({ y, swing, size }, i) => {
      // The crest starts at y + swing on the left, passes MID at y and ends at y - swing on the
      // right. As the signs of swing alternate in the table, neighbouring hills tilt against each
      // other.
      const crest = `M0,${y + swing} C150,${y - swing * 1.5} 270,${y - swing} ${MID},${y} S600,${y + swing * 1.5} ${WIDE},${y - swing}`;
      // A cosine stands in for the curve, which gives no height for a single x: y + 0.8 swing at
      // the left edge, y in the middle, y - 0.8 swing at the right. A change to the crest has to
      // be repeated here.
      const heightAt = (x: number) => y + swing * Math.cos((x / WIDE) * Math.PI) * 0.8;
      // A size of 0 means no plants, and no numbers are drawn for that hill either.
      const plants = times(size ? 6 : 0, (plant) => {
        // Odd plants go to the right and even ones to the left, each within 210 of its edge, which
        // leaves the middle to the figures.
        const x = rounded(plant % 2 ? WIDE - next() * 210 : next() * 210);
        // Feet lie 8 to 24 below the reckoned height. The number handed on runs from 0 to 17 over
        // the three planted hills, six to a hill, so grow() can choose by its remainder.
        return moved(x, rounded(heightAt(x) + 8 + next() * 16), grow(size * (0.8 + next() * 0.4), i * 6 + plant));
      });
      // From a quarter of the way to the middle tone on the first hill to the whole way on the
      // last.
      const tone = mix(far, middle, (i + 1) / hills.length);
      // The first three darken to a firm colour at 54%, against which the next crest stands out.
      // The last runs out into the middle tone at no opacity, so no lower edge shows on the
      // ground.
      const foot = i < hills.length - 1 ? `${mix(tone, deep, 0.85)} 54%` : `${middle}00`;
      const slope = down(mix(tone, glint, 0.3), foot);
      // Each hill is painted whole, plants included, before the next, nearer one covers its foot.
      // The glint along the crest gains strength from 0.4 to 0.64.
      return (
        shape(`${crest} v${i < hills.length - 1 ? 180 : 240} H0Z`, slope) +
        line(crest, glint, 2.4, `opacity="${0.4 + i * 0.08}"`) +
        `<g opacity=".8">${plants}</g>`
      );
    })
    .join('');
}

/**
 * The order of the layers matters. The ground hides the feet of what stands far: a gate's foot at
 * 334 lies below the ground's edge, which is at 329 for x 375. The light falls over hills and
 * stones but under grass and near things, which keep their own colours. The fading at the foot,
 * the top and all around comes last and covers everything, near things too.
 */
export function field({ sky, far, ground, light, hills, path, near, grass, edge }: Field): Picture {
  return scenery(
    air(...sky),
    far,
    shape(
      `M0,${HORIZON + 4} C160,${HORIZON - 10} 280,${HORIZON + 6} 375,${HORIZON + 4} C500,${HORIZON + 2} 620,${HORIZON - 12} 750,${HORIZON + 4} V${FOOT} H0Z`,
      down(...ground),
    ),
    hills ? rolling({ ground, light, hills }) : '',
    path ? paving(path) : '',
    oval(MID, 800, 520, 560, glow(`${light}a0`, `${light}48 48%`, `${light}00`)),
    grass ? growth(grass) : '',
    near,
    rect(0, 1200, WIDE, FOOT - 1200, 0, down(`${edge}00`, `${edge}d0 60%`, edge)),
    rect(0, TOP, WIDE, 380, 0, down(`${edge}b0`, `${edge}00`)),
    rect(-150, TOP - 100, WIDE + 300, FOOT - TOP + 200, 0, glow(`${edge}00 60%`, `${edge}90`)),
  );
}

/** Trees of one kind along the horizon, none before its middle. */
function grove(many: number, foot: number, size: number, seed: number, draw: (size: number, i: number) => string): string {
  // The seed comes from the caller, so two groves with the same seed and number of trees stand
  // alike.
  const next = chance(seed);
  return times(many, (at) => {
    // Each tree keeps to the inner 80% of its own share of the width, so trees are uneven but
    // never change places.
    const x = ((at + 0.1 + next() * 0.8) / many) * WIDE;
    const grown = size * (0.7 + next() * 0.5);
    // A tree within 96 of MID is dropped, to leave room for a gate. It has used two numbers by
    // then, while a planted one takes a third for its foot, so another limit here also moves the
    // trees after it.
    return Math.abs(x - MID) < 96 ? '' : moved(rounded(x), rounded(foot + next() * 8), draw(grown, at));
  });
}

/** A roofed gate at the end of the path. */
const farGate = (paint: Paint, lamp = '#ffd27a') => {
  // A roof about x 0: the eaves reach half to each side at y, the ridge lies tall above them and
  // is 0.42 as wide, and the underside sags a little.
  const lid = (y: number, half: number, tall: number) =>
    shape(
      `M${-half},${y} C${-half * 0.72},${y - 1} ${-half * 0.5},${y - tall * 0.7} ${-half * 0.42},${y - tall} H${half * 0.42} C${half * 0.5},${y - tall * 0.7} ${half * 0.72},${y - 1} ${half},${y} C${half * 0.7},${y + 7} ${-half * 0.7},${y + 7} ${-half},${y}Z`,
      down(paint[1], paint[2]),
    );
  // The gate stands on y 0, so moved() is given the height of the ground. The upper roof is
  // painted after the lower one. The lamps at 34 to each side hang between the posts at 22 and 46.
  return (
    [-46, -22, 22, 46].map((x) => rect(x - 5, -92, 10, 92, 0, down(paint[2], paint[1]))).join('') +
    rect(-52, -84, 104, 8, 0, paint[2]) +
    rect(-27, -106, 54, 8, 0, paint[2]) +
    lid(-84, 70, 15) +
    lid(-106, 44, 19) +
    [-34, 34].map((x) => shine(x, -66, 20, lamp) + oval(x, -66, 4, 5.5, '#fff0c0')).join('')
  );
};

/**
 * Two at middle height and two near the foot, all close to the left or right edge, so the places
 * of the figures stay free. Only the paint differs from place to place.
 */
const rocks = (paint: Paint) =>
  moved(16, 868, boulder(paint, 1.1)) +
  moved(738, 852, boulder(paint, 0.95)) +
  moved(706, 1150, boulder(paint, 0.8)) +
  moved(40, 1160, boulder(paint, 0.6));

const { red, navy, gold, purple, cyan, pink } = paints;

/** A green by dusk, with the gate of the city behind. */
const meadowField = () =>
  field({
    sky: ['#0e1536', '#1d2f62 12%', '#40699a 20%', '#e9e2bd 31%'],
    far:
      moved(0, TOP, stars(WIDE, 330, 5, 60)) +
      moon(...discs.meadow, 34, '#cfe0d0') +
      peaks(WIDE, 345, 230, '#5a83a8', '#c3d6c4', 12, 6) +
      peaks(WIDE, 365, 130, '#3f6c8c', '#a9c8bb', 31, 8) +
      grove(9, 332, 84, 7, (size, at) => tree(size, ['#a6c8ba', '#7fabae', '#5d8ca0'], '#4a6a86', at + 1)) +
      moved(MID, 334, farGate(['#7a9cb0', '#4a6f8c', '#31506f'])),
    ground: ['#8fbc9c', '#4c8c80 16%', '#2f6a72 42%', '#1a4058 70%', '#0a1730'],
    light: '#ffeeb4',
    // With six plants to a hill, the remainder is 0 for plants 0 and 3: one tree on the left, one
    // on the right, and bushes for the other four.
    hills: (size, at) =>
      at % 3 ? bush(size, ['#6ca890', '#3f7f7c', '#2a5c6c']) : tree(96 * size, ['#7fb89c', '#3d7c7c', '#28566c'], '#2c3c58', at + 2),
    path: ['#a9c2aa', '#9dbaa6', '#84a39c', '#24485c'],
    grass: '#4c9080',
    near:
      moved(56, 376, tree(196, ['#7fb89c', '#3d7c7c', '#28566c'], '#2c3c58', 3)) +
      moved(700, 370, tree(206, ['#7fb89c', '#3d7c7c', '#28566c'], '#2c3c58', 9)) +
      sides(moved(262, 384, stoneLamp(), 0.74)) +
      rocks(['#a5c0b0', '#6f8f95', '#2b4660']),
    edge: '#0a1434',
  });

/** Stalks as thick as arms, and light that falls between them. */
const bambooField = () => {
  // Used three times, with thicker stalks and another seed each time, from the far background to
  // the foreground. from is the inner bound, measured from either edge.
  const stalks = (many: number, from: number, wide: number, color: string, edge: string, seed: number) => {
    const next = chance(seed);
    return times(many, () => {
      // The first number chooses the side and the second the distance outwards. With from at 250,
      // stalks on the left stand between 70 and 250, and those on the right just as far from their
      // edge; with 90 some fall outside the picture.
      const x = rounded(next() < 0.5 ? from - next() * 180 : WIDE - from + next() * 180);
      // Eight short strokes across the stalk, 58 apart and up to 12 lower by chance, so the joints
      // of neighbours don't form rows.
      const joints = times(8, (at) => `M${x - wide / 2},${rounded(-80 + at * 58 + next() * 12)}h${wide}`);
      return rect(x - wide / 2, TOP, wide, 500, 0, across(edge, color)) + line(joints, mix(color, '#0c2c30', 0.5), 3);
    });
  };
  // Two groups of stalks belong to far, so the ground covers their feet; the thickest group is in
  // near and is painted over light and grass. The twelve big tufts alternate between left and
  // right and move inwards as they come closer.
  return field({
    sky: ['#0c3c40', '#2c7c68 14%', '#a8d89c 26%', '#f4f4c0 32%'],
    far:
      shine(MID, 250, 300, '#fff8c8', 'f0') +
      trunks(360, '#7cc09060', 4, 26, 12) +
      forest(340, 60, '#6cb48c', 4) +
      stalks(16, 250, 13, '#5cac7c', '#a8dc9c', 3) +
      stalks(12, 190, 19, '#3c8c68', '#84c88c', 8),
    ground: ['#a8d08c', '#5c9c74 16%', '#34706a 44%', '#1a444c 72%', '#0a2028'],
    light: '#f8ffb8',
    path: ['#c8c8a4', '#b4b894', '#98a488', '#2c5450'],
    grass: '#5ca468',
    near:
      moved(0, 70, stalks(8, 90, 26, '#2c7458', '#6cb87c', 21)) +
      sides(moved(250, 386, stoneLamp(['#c8d8b8', '#84a48c', '#3c6060']), 0.8)) +
      times(12, (at) => moved(at % 2 ? 8 + at * 8 : 742 - at * 9, 470 + at * 62, tuft(44, at % 3 ? '#2c7458' : '#4c9868', at + 4, 7))) +
      rocks(['#b8d0a8', '#7c9c84', '#2c5450']),
    edge: '#062024',
  });
};

/** The fair fight behind the stalls; supper follows. */
const streetField = () => {
  // All houses share the foot at 356, below the horizon, so the ground hides where they end; size
  // alone makes them seem nearer or farther.
  const houses = (x: number, kind: 'purple' | 'red' | 'jade', size: number) =>
    moved(x, 356, hall({ width: 190, floors: 2, tall: 46, roof: kind }), size);
  // The curve's control point lies at twice the sag, because such a curve goes only halfway
  // towards it. The lamps follow the same parabola: for a rope at 196 with a sag of 60, the middle
  // lamp hangs at 256 and the first at about 209. Odd lamps pass undefined and leave the colours
  // to paperLamp().
  const rope = (y: number, sag: number, size: number) =>
    line(`M0,${y} Q${MID},${y + sag * 2} ${WIDE},${y}`, '#2a1838', 3) +
    times(9, (i) =>
      moved(
        40 + i * 84,
        rounded(y + sag * (1 - ((i - 4) / 4.5) ** 2)),
        paperLamp(size, i % 2 ? undefined : ['#fff4c8', '#ffc04c', '#c8702c']),
      ),
    );
  // The higher rope is painted second and has the larger lamps, so it seems to hang closer to the
  // viewer.
  return field({
    sky: ['#14143c', '#3c2c6c 12%', '#a85484 22%', '#ffa070 31%'],
    far:
      moved(0, TOP, stars(WIDE, 300, 9, 50)) +
      moon(...discs.street, 36, '#e8b0c0') +
      roofs(350, 120, '#6c3c78', 5, 8) +
      houses(110, 'purple', 0.9) +
      houses(640, 'red', 0.9) +
      houses(290, 'jade', 0.62) +
      houses(468, 'purple', 0.62),
    ground: ['#c87c74', '#84507c 16%', '#503c70 44%', '#2a2450 72%', '#100f26'],
    light: '#ffb880',
    path: ['#e0a890', '#c89088', '#a87484', '#3c2450'],
    near: rope(196, 60, 15) + rope(120, 90, 22) + sides(moved(60, 420, brazier(), 0.9)) + rocks(['#d8a8a0', '#94688c', '#3c2850']),
    edge: '#100c28',
  });
};

/**
 * There is no grass here, so growth() is left out and the path lies bare in the snow. Of the three
 * great firs, the one at x 8 stands lower and is painted after the one behind it.
 */
const snowField = () =>
  field({
    sky: ['#1c2c6c', '#5478b8 14%', '#b0cce8 24%', '#fff0e8 32%'],
    far:
      sun(...discs.snow, 30, '#ffffff') +
      peaks(WIDE, 350, 260, '#8cacd8', '#e8f0f8', 4, 5) +
      peaks(WIDE, 372, 140, '#6c8cc0', '#d4e0f0', 15, 8) +
      grove(11, 334, 84, 7, (size) => fir(size, ['#a8c4dc', '#6c94bc', '#4c7098'], '#ffffff')) +
      moved(MID, 334, farGate(['#b0c4e4', '#7088b8', '#4c6498'])),
    ground: ['#f0f6ff', '#c4d6f0 14%', '#94b0dc 46%', '#5472ac 74%', '#1c2c64'],
    light: '#f0ecf0',
    // The kind is the same for every plant; only the size changes, from about 37 on the farthest
    // hill to about 114 on the third.
    hills: (size) => fir(110 * size, ['#a0c0d8', '#5c88b4', '#3c608c'], '#ffffff'),
    path: ['#c8d8f0', '#b4c8e8', '#a0b8e0', '#5c78b0'],
    near:
      moved(60, 388, fir(200, ['#8ab0c8', '#3c6a94', '#24406c'], '#ffffff')) +
      moved(8, 440, fir(250, ['#8ab0c8', '#3c6a94', '#24406c'], '#ffffff')) +
      moved(706, 396, fir(220, ['#8ab0c8', '#3c6a94', '#24406c'], '#ffffff')) +
      sides(moved(262, 386, stoneLamp(['#ffffff', '#a8b8dc', '#5c70a8']), 0.74)) +
      rocks(['#ffffff', '#b8c8e8', '#5a70a8']) +
      specks(-100, 1300, 110, 3, ['#ffffff'], 4),
    edge: '#101c50',
  });

/** Black rock with fire in its cracks. */
const lavaField = () => {
  // The cracks are worked out once, before field() is called, because near uses the same string
  // twice: wide and dim for the glow, then narrow and bright on top.
  const next = chance(12);
  const cracks = times(9, () => {
    // Heights from 420 to 1320, so cracks begin clear of the horizon.
    const [x, y] = [next() * WIDE, 420 + next() * 900];
    // Grows with the distance from the horizon, from about 12 at y 420 to about 129 at y 1320.
    const size = (y - HORIZON) * 0.13;
    // Three strokes, all to the right: up, down, up. Only two of them vary in length, so each
    // crack keeps the same jagged character.
    return `M${rounded(x)},${rounded(y)} l${rounded(size * (0.6 + next()))},${rounded(-size * 0.3)} l${rounded(size * 0.7)},${rounded(size * 0.36)} l${rounded(size * (0.5 + next()))},${rounded(-size * 0.24)}`;
  });
  // The last colour of the path is as bright as fire, where other places have a dark one: paving()
  // lays it under the stones, so the gaps seem to glow.
  return field({
    sky: ['#1c0a1c', '#5c1828 12%', '#c8442c 22%', '#ffb050 31%'],
    far:
      shine(MID, 300, 340, '#ffa040', 'd0') +
      peaks(WIDE, 360, 210, '#7c2c38', '#e87040', 8, 7) +
      shape('M250,345 L340,150 Q375,138 412,152 L510,345Z', down('#4c1c2c', '#a83c34')) +
      shape('M342,152 Q376,140 410,152 L398,176 L404,250 L384,214 L378,300 L366,210 L354,186Z', down('#fff0b0', '#ff8a30')) +
      wisp(390, 110, 1.2, '#5c2c3c') +
      wisp(300, 70, 1.5, '#4c2434') +
      peaks(WIDE, 372, 90, '#4c1c28', '#a83c30', 21, 10),
    ground: ['#c85c3c', '#6c2c34 14%', '#44202c 42%', '#281420 72%', '#10080e'],
    light: '#ff9a50',
    // Half the size of the hill is enough: from about 0.17 on the farthest to about 0.52 on the
    // third.
    hills: (size) => boulder(['#8c5050', '#50303c', '#281420'], 0.5 * size),
    path: ['#8c4c48', '#7a4044', '#683640', '#ff7a2c'],
    near:
      line(cracks, '#ff6a24', 7, 'opacity=".45"') +
      line(cracks, '#ffd070', 2.6) +
      sides(
        fire(34, 420, 30, 90, 5) +
          moved(30, 424, boulder(['#8c5c5c', '#4c2c38', '#200f1a'], 0.8)) +
          moved(236, 392, brazier(['#c88c84', '#6c3c48', '#30182a']), 0.66),
      ) +
      rocks(['#94605c', '#50303c', '#200f1a']) +
      specks(0, 1200, 90, 14, ['#ffd478', '#ff8a3c'], 3.4),
    edge: '#14060e',
  });
};

/** A gate whose people forgot who built it. */
const desertField = () =>
  field({
    sky: ['#2c6c9c', '#6cb4c0 12%', '#f0e0a8 22%', '#ffd088 31%'],
    far:
      sun(...discs.desert, 38) +
      peaks(WIDE, 350, 130, '#d8a080', '#ffd8a0', 14, 5) +
      shape('M0,350 C90,300 170,290 260,330 C360,290 470,270 560,320 C640,290 700,300 750,310 V370 H0Z', '#e8b070') +
      moved(
        MID,
        336,
        shape('M-92,0 V-150 H-58 V0Z M58,0 V-130 H92 V0Z', across('#f0c898', '#a86c58')) +
          shape('M-108,-150 H104 L92,-176 H30 L20,-168 L-14,-178 H-96Z', across('#fff0c8', '#b87c60')) +
          shape('M-104,-146 H100 V-138 H-104Z', '#8c5448'),
      ),
    ground: ['#ffe0a0', '#e0a868 18%', '#b87c58 46%', '#744c50 74%', '#2c1c34'],
    light: '#fff4c8',
    // Boulders take the numbers that divide by three, which is one to each side of every hill; dry
    // tufts take the rest.
    hills: (size, at) => (at % 3 ? tuft(34 * size, '#a89c5c', at) : boulder(['#f0c898', '#b88468', '#7c5050'], 0.5 * size)),
    path: ['#f0d0a0', '#e4c090', '#d4ac84', '#8c5c50'],
    grass: '#a89c5c',
    near:
      moved(
        70,
        404,
        shape('M-26,0 V-120 H26 V0Z', across('#f0c898', '#945c50')) +
          shape('M-34,-112 H34 L28,-132 L4,-126 L-20,-138Z', '#ffe4b8') +
          rect(-36, -12, 72, 16, 2, '#a86c58'),
      ) +
      moved(690, 396, shape('M-22,0 V-66 L0,-80 L22,-58 V0Z', across('#f0c898', '#945c50')) + rect(-32, -12, 64, 16, 2, '#a86c58')) +
      moved(600, 420, boulder(['#ffe0b0', '#c08c68', '#74484c'], 0.5)) +
      rocks(['#ffe0b0', '#c08c68', '#74484c']) +
      specks(300, 1200, 40, 6, ['#fff0c8'], 3),
    edge: '#2a1830',
  });

/** Boards above the water of the lake. */
const lakeField = () =>
  field({
    sky: ['#142c5c', '#2c6c94 14%', '#8cc8c0 24%', '#fbf0c4 31%'],
    far:
      sun(...discs.lake, 34) +
      peaks(WIDE, 340, 180, '#4c8ca4', '#c8dcc8', 12, 6) +
      moved(150, 332, hall({ width: 110, floors: 2, tall: 38, roof: 'jade' }), 0.9) +
      rect(0, 322, WIDE, 120, 0, down('#b0dcd0', '#4c9ca8')) +
      moved(590, 332, junk(), 0.62),
    ground: ['#6cb8b8', '#3c8ca0 14%', '#286c8c 40%', '#184468 70%', '#0a1c3c'],
    light: '#e8ffd8',
    near:
      times(20, (at) =>
        rect(rounded(380 + Math.sin(at * 2.4) * 210), 340 + at * 11, 70 - at, 3, 2, '#fff8d0', `opacity="${rounded(0.7 - at * 0.03)}"`),
      ) +
      shape(
        `M300,336 H450 L700,${FOOT} H50Z`,
        down('#e8b888', '#a87058 30%', '#6c4850 64%', '#241c34'),
        'stroke="#2c2034" stroke-width="3"',
      ) +
      line(
        times(26, (at) => {
          // The square makes the boards wider towards the viewer: the first joints lie at 344 and
          // about 354, the last at about 1457.
          const y = 344 + at * 9 + at * at * 1.42;
          // Repeats the slanting sides of the jetty drawn just before: 75 to each side at 336 and
          // 325 at FOOT. If that shape changes, this must change with it, or the joints stick out
          // over the water or end short of the edge.
          const half = 75 + (250 * (y - 336)) / (FOOT - 336);
          return `M${rounded(MID - half)},${rounded(y)}h${rounded(half * 2)}`;
        }),
        '#3c2434',
        2.6,
        'opacity=".5"',
      ) +
      sides(
        lilyPad(70, 480, 0.8) +
          lotus(110, 520, 0.7) +
          lilyPad(40, 760, 1.1) +
          lotus(44, 890, 0.9) +
          lilyPad(60, 1110, 1.2) +
          moved(290, 352, stoneLamp(['#ffe0b8', '#b07c64', '#5c3c44']), 0.6),
      ),
    edge: '#0a1a3c',
  });

/**
 * The wedges that hang from the roof need no generator: the remainder of at * 37 by 90 gives
 * uneven lengths, so the first three tips lie at 120, 157 and 194. At the top each is 68 wide at
 * steps of 54, so they overlap and leave no gap there.
 */
const caveField = () =>
  field({
    sky: ['#0a0824', '#1c2468 16%', '#3c8cc8 27%', '#8cecf4 33%'],
    far:
      shine(MID, 280, 330, '#7cecf8', 'd0') +
      times(15, (at) => shape(`M${at * 54 - 34},${TOP} h68 L${at * 54},${120 + ((at * 37) % 90)}Z`, at % 2 ? '#24307c' : '#1c2464')) +
      moved(MID, 338, crystals(1.5)) +
      moved(190, 340, crystals(0.8, purple, cyan)) +
      moved(570, 340, crystals(0.9, paints.violet, cyan)),
    ground: ['#5cb0d8', '#34609c 14%', '#283c84 42%', '#1a1c58 72%', '#0a0828'],
    light: '#a8f0ff',
    // Odd plants stand on the right, so that side gets purple crystals and the left side cyan
    // ones.
    hills: (size, at) => crystals(0.5 * size, at % 2 ? purple : cyan, cyan),
    path: ['#7cb0e0', '#6c9cd4', '#5c88c8', '#1c2060'],
    near:
      sides(
        moved(46, 430, crystals(1.2, paints.violet, cyan)) +
          moved(4, 876, crystals(0.9, cyan, purple)) +
          moved(20, 1156, crystals(0.8, purple, paints.violet)),
      ) + specks(0, 1200, 70, 9, ['#d8f8ff', '#e0c8ff'], 3),
    edge: '#080620',
  });

/** Where the fog has been: cold lamps, bare trees. */
const fogField = () => {
  // A way of -1 makes only the horizontal scale negative, which mirrors the tree, so one drawing
  // serves both edges. The roots are at 0,0.
  const bare = (size: number, way: 1 | -1) =>
    moved(
      0,
      0,
      line(
        'M0,0 C8,-60 -14,-90 4,-150 M0,-70 C20,-90 34,-100 50,-132 M2,-104 C-16,-120 -30,-124 -44,-150 M36,-108 q16,0 30,-14 M-20,-128 q-12,2 -24,-4',
        '#241c40',
        9,
      ) + line('M4,-150 q4,-24 18,-40 M4,-150 q-10,-14 -8,-36', '#241c40', 5),
      [size * way, size],
    );
  // The blurred bank comes after the gate in far, so its foot sinks into the fog. The three later
  // banks lie in near, over path and grass.
  return field({
    sky: ['#100e28', '#2c2c58 14%', '#5c6c94 24%', '#b0c4c8 32%'],
    far:
      moon(...discs.fog, 52, '#a8c8d8') +
      peaks(WIDE, 360, 220, '#4c5484', '#94a4b8', 8, 6) +
      trunks(350, '#3c406c70', 6, 14, 14) +
      moved(MID, 338, farGate(['#7880a0', '#4c5480', '#30345c'], '#7cf0d8')) +
      blurred(8, rect(0, 300, WIDE, 44, 20, '#c8dce088')),
    ground: ['#8ca4a8', '#54688c 14%', '#3c4870 42%', '#24284c 72%', '#0e0e24'],
    light: '#b8f0e0',
    hills: (size) => boulder(['#8c9cb0', '#5c6c8c', '#30385c'], 0.5 * size),
    path: ['#8c9cb0', '#7c8ca4', '#6c7c98', '#242850'],
    grass: '#4c6484',
    near:
      moved(70, 420, bare(1.3, 1)) +
      moved(684, 410, bare(1.2, -1)) +
      sides(moved(252, 390, stoneLamp(['#a8b4c8', '#64708c', '#2c3458']), 0.74)) +
      [300, 560].map((x) => moved(x, 420, shine(0, 0, 70, '#7cf0d8', '90') + oval(0, 0, 6, 9, '#e0fff4'))).join('') +
      blurred(12, oval(120, 560, 220, 30, '#c8dce050') + oval(640, 790, 240, 34, '#c8dce044') + oval(150, 1030, 260, 36, '#c8dce038')) +
      rocks(['#a4b0c0', '#606c8c', '#282c50']),
    edge: '#0c0a20',
  });
};

/** Sand, stands, and everybody's eyes. */
const arenaField = () => {
  // One generator for all stands; each head takes two numbers, first for its place and then for
  // its colour.
  const next = chance(6);
  const stands = times(6, (row) => {
    // Rows are 40 apart but 44 high, so each covers the lower edge of the one before and no sky
    // shows between them.
    const y = 60 + row * 40;
    // A head may move by a whole step of 26, so some overlap and others leave gaps, as in a real
    // crowd.
    const heads = times(30, (at) =>
      disc(rounded((at + next()) * 26), y + 16, 9, ['#e0a878', '#b86a5c', '#7a4a70', '#f0cc98', '#5c4474'][Math.floor(next() * 5)]!),
    );
    return rect(0, y, WIDE, 44, 0, row % 2 ? '#7c5478' : '#6a466c') + heads;
  });
  // The wall starts at 292 and is painted after the stands, whose last row ends at 304, so it cuts
  // that row off cleanly. The gate and its roof come after the wall.
  return field({
    sky: ['#2c2c64', '#7c5084 10%', '#f0a07c 20%'],
    far:
      times(7, (at) => moved(30 + at * 110, 76, warFlag(at % 2 ? red : gold), 0.5)) +
      stands +
      rect(0, 292, WIDE, 50, 0, down('#e8b898', '#8a5c6c')) +
      rect(0, 288, WIDE, 8, 0, '#ffe0b0') +
      moved(
        MID,
        342,
        rect(-70, -120, 140, 120, 3, across('#e8b898', '#7a5068')) +
          shape('M-40,0 V-62 A40,40 0 0 1 40,-62 V0Z', '#2a1834', 'stroke="#ffe0a8" stroke-width="4"') +
          moved(0, -112, roof(180, 44, 0, 'red')),
      ),
    ground: ['#f8d4a0', '#d8a07c 16%', '#a87468 44%', '#644858 72%', '#241a34'],
    light: '#fff0c0',
    near:
      [1, 0.92, 0.5]
        .map((size) =>
          oval(MID, 740, 410 * size, 360 * size, 'none', `stroke="#fff0d0" stroke-width="${size === 1 ? 8 : 3}" opacity=".34"`),
        )
        .join('') +
      sides(moved(64, 300, hanging(red), 0.7) + moved(190, 300, hanging(navy), 0.7) + moved(40, 430, brazier(), 1)) +
      specks(300, 1200, 40, 18, ['#ffe8b0'], 3),
    edge: '#1c1230',
  });
};

/** Marble above the clouds. */
const palaceField = () =>
  field({
    sky: ['#3c74bc', '#8cc4e0 12%', '#fff0c8 24%', '#ffd8a0 32%'],
    far:
      shine(MID, 210, 360, '#fff4c8', 'f0') +
      disc(MID, 196, 74, '#fffae0') +
      floatingRock(120, 180, 60, ['#f8d8b8', '#d8a08c', '#9c6478'], ['#d8ecb0', '#8ac08c', '#4c8c84']) +
      floatingRock(650, 150, 46, ['#f8d8b8', '#d8a08c', '#9c6478'], ['#d8ecb0', '#8ac08c', '#4c8c84']) +
      cloudSea(290, '#fff4e4', 4, 0.9) +
      moved(MID, 340, hall({ width: 220, floors: 2, tall: 50, roof: 'orange', sign: 'sun' }), 0.86),
    ground: ['#fff4e0', '#e8c8b0 16%', '#b8949c 46%', '#7c6488 74%', '#2c2450'],
    light: '#fff8d8',
    path: ['#fff4dc', '#f8e4c4', '#ecd0b0', '#b8848c'],
    near:
      sides(pillar(40, TOP, 470, ['#ffffff', '#f4e0cc', '#b89098']) + moved(250, 380, brazier(gold), 0.62)) +
      blurred(6, wisp(60, 700, 1.6, '#ffffff90') + wisp(700, 860, 1.7, '#ffffff80') + wisp(40, 1100, 1.9, '#ffffff70')) +
      specks(0, 1200, 50, 15, ['#fffbe0'], 3),
    edge: '#2a2050',
  });

/** A hall inside a tower. */
const towerField = () =>
  field({
    sky: ['#1c1030', '#4c2444 14%', '#8c4844 31%'],
    far:
      shine(MID, 240, 330, '#ffb468', 'c0') +
      lattice(110, 200, '#3c1c34', 0.8) +
      rect(0, 60, WIDE, 40, 0, down('#8c2c3c', '#5c1c30')) +
      rect(0, 98, WIDE, 6, 0, '#f0b850') +
      disc(MID, 206, 92, '#3c1c34') +
      disc(MID, 206, 84, down('#2c3c74', '#e88c7c', '#ffd8a0')) +
      line('M291,206 H459 M375,122 V290', '#3c1c34', 6) +
      disc(MID, 206, 88, 'none', 'stroke="#f0b850" stroke-width="5"'),
    ground: ['#d08c64', '#8c5050 16%', '#5c3448 44%', '#34203c 72%', '#140e1e'],
    light: '#ffcc88',
    near:
      shape(`M316,330 H434 L620,${FOOT} H130Z`, down('#c84c48', '#8c2c44 34%', '#4c1c38 70%'), 'opacity=".9"') +
      line(`M324,330 L150,${FOOT} M426,330 L600,${FOOT}`, '#f0c060', 5, 'opacity=".6"') +
      sides(
        pillar(36, TOP, 450) +
          moved(180, TOP, paperLamp(26)) +
          line(`M180,${TOP} v150`, '#2a1424', 3) +
          moved(180, TOP + 150, paperLamp(26)) +
          moved(150, 402, brazier(), 0.8),
      ) +
      specks(200, 1200, 40, 5, ['#ffd08a'], 3),
    edge: '#140a1c',
  });

/** Behind the wall lies the pond; the path leads through the round gate. */
const gardenField = () =>
  field({
    sky: ['#1c5a74', '#5cb0a8 14%', '#c8e8c4 24%', '#fff4cc 31%'],
    far:
      sun(...discs.garden, 34, '#fff4c0') +
      moved(600, 250, hall({ width: 120, floors: 2, tall: 40, roof: 'orange' }), 0.9) +
      moved(110, 250, crown(280, 130, ['#a8dcb0', '#5aa88c', '#2c6c6c'], 4)) +
      rect(0, 226, WIDE, 112, 0, across('#fff4dc', '#f0dcc0 50%', '#c8b0a8')) +
      times(27, (at) => shape(`M${at * 28 - 6},214 q14,-28 28,0 v18 h-28Z`, at % 2 ? '#2c6a6c' : '#3c8480')) +
      disc(MID, 282, 66, '#f8ecd8', 'stroke="#8c7c84" stroke-width="6"') +
      disc(MID, 282, 54, down('#7ac0b8', '#e8f4d0 60%', '#6cb0a8')) +
      moved(MID, 316, hall({ width: 90, roof: 'jade' }), 0.5),
    ground: ['#b0dc94', '#68ac7c 16%', '#3c8074 44%', '#1c4c54 72%', '#0c2230'],
    light: '#fff8c0',
    // Plants 0 and 3 of each hill are blossoming trees, so they flank the path in pairs; the
    // others are bushes.
    hills: (size, at) => (at % 3 ? bush(size, ['#94d094', '#4c9c7c', '#2c6c64']) : tree(100 * size, pink, '#5a3040', at + 2)),
    path: ['#f4e8cc', '#e4d8bc', '#d0c8b0', '#3c6c60'],
    grass: '#5ca878',
    near:
      moved(66, 404, tree(230, pink, '#5a3040', 3)) +
      moved(694, 398, tree(210, pink, '#5a3040', 9)) +
      sides(moved(256, 388, stoneLamp(), 0.76)) +
      rocks(['#d8e0cc', '#8ca49c', '#3c6060']) +
      specks(200, 1200, 40, 21, ['#ffc8d4', '#fff4d0'], 4),
    edge: '#0a2230',
  });

/** Between the shelves, where the oldest names are kept. */
const libraryField = () =>
  field({
    sky: ['#241630', '#5c3c44 14%', '#a87858 31%'],
    far:
      shine(MID, 220, 330, '#ffd890', 'd0') +
      roundWindow(MID, 200, 84, rect(270, 100, 210, 210, 0, down('#a8dcd8', '#ffe0a0'))) +
      sides(moved(280, 336, bookshelf(270, 6, 5), 0.62)),
    ground: ['#e0a870', '#a0684c 16%', '#6c4044 44%', '#3c2438 72%', '#160f1e'],
    light: '#ffdc98',
    near:
      shape(`M316,330 H434 L620,${FOOT} H130Z`, down('#4c7c8c', '#345470 34%', '#24304c 70%'), 'opacity=".9"') +
      line(`M324,330 L150,${FOOT} M426,330 L600,${FOOT}`, '#f0c060', 5, 'opacity=".6"') +
      sides(moved(116, 470, bookshelf(270, 8, 9), 0.9) + moved(160, 420, candle(40))) +
      specks(100, 1200, 50, 12, ['#fff0c0'], 3),
    edge: '#140e1c',
  });

/** By the kind of place; the tables' map numbers choose one of them. */
export const fields = {
  meadow: meadowField,
  bamboo: bambooField,
  street: streetField,
  garden: gardenField,
  library: libraryField,
  snow: snowField,
  lava: lavaField,
  desert: desertField,
  lake: lakeField,
  cave: caveField,
  fog: fogField,
  arena: arenaField,
  palace: palaceField,
  tower: towerField,
};

/**
 * Taken from the table itself, so a new place there can be named at once.
 */
export type FieldName = keyof typeof fields;

/** In the whole picture, not in the part that the shortest screen shows. */
const LAMPS = { xs: [262, 488], y: 478 };
/**
 * Height of the plain strip at the top; the glow begins where it ends.
 */
const LAMPLIGHT = 40;
/**
 * Used for the strip and for the outermost stop of the glow, so that no seam shows between them.
 */
const DARK = '#343c8c';

/**
 * The same place hours later, under the light of its lamps: it warms the middle, and what it
 * doesn't reach keeps little of its colours. Under the open sky there are stars, too.
 */
export const byNight = (name: FieldName, isOpen = true): Picture => {
  // Draws the place anew and parts the drawing from the rest of the picture, which is passed on
  // unchanged. Within this function, field means that rest.
  const { drawing, ...field } = fields[name]();
  // Only an open place with an entry in discs gets a moon. The bamboo has no entry, so by night it
  // shows stars alone, and a closed place shows neither.
  const disc: readonly [number, number] | false = isOpen && name in discs && discs[name as keyof typeof discs];
  // The glow is 1440 wide from -345 and 1800 high from 40, which puts its centre at 375, 940. It
  // reaches beyond both sides, so its corners don't show.
  const lamplight =
    rect(0, 0, WIDE, LAMPLIGHT, 0, DARK) +
    rect(-345, LAMPLIGHT, 1440, 1800, 0, glow('#ffe2b4', '#f0c8b0 22%', '#a8a0cc 48%', '#6870c0 70%', DARK));
  // Multiplying can only darken, so it comes straight after the drawing. The shine of the lamps,
  // the stars and the moon follow it and keep their brightness. Heights in discs are those of the
  // field, hence the shift by -TOP for the whole picture.
  return {
    ...field,
    drawing:
      drawing +
      `<g style="mix-blend-mode:multiply">${lamplight}</g>` +
      LAMPS.xs.map((x) => shine(x, LAMPS.y, 90, '#ffc46a')).join('') +
      (isOpen ? stars(WIDE, 360, 23, 90) : '') +
      (disc ? moved(0, -TOP, moon(...disc, 36, '#ffe9b8')) : ''),
  };
};
