/**
 * The forge: a furnace for steel, one with cold fire for the spirits in it, and the pot in which
 * old things melt.
 */

import {
  arch,
  ball,
  both,
  disc,
  dusk,
  fire,
  glow,
  line,
  lit,
  moved,
  oval,
  type Paint,
  paperLamp,
  picture,
  type Recipes,
  RISE,
  rays,
  rect,
  shine,
  sparks,
  specks,
  times,
  wall,
} from '#art';

/**
 * Paints two kinds of fireplaces: an arched furnace, whose colours come from a `Heat`, and an open
 * pot. Both start from the same bricks, lay coals at the foot of the fire and end with dusk over
 * everything. Heights are counted from the bottom edge, so a picture can grow upwards without
 * moving its fire.
 */
const [WIDE, MID] = [750, 375];
const stone: Paint = ['#6e5090', '#4a3466', '#2a1a44'];

/**
 * Without `tongues`, `fire` gets undefined there, just as when `pot` leaves that argument out.
 */
interface Heat {
  dark: string;
  middle: string;
  light: string;
  tongues?: string[];
  embers: string[];
}
const warm: Heat = { dark: '#5c1c2c', middle: '#f07a38', light: '#ffc060', embers: ['#ff8a3c', '#ffd478'] };
const cold: Heat = {
  dark: '#142c5c',
  middle: '#3c8ad0',
  light: '#a8ecff',
  tongues: ['#2c64c0', '#3fa0e4', '#8ce0fa', '#eaffff'],
  embers: ['#7cd4ff', '#e8ffff'],
};

/** Glowing lumps along the foot of a fire. */
const coals = (x: number, y: number, half: number, { dark, middle }: Heat) =>
  times(Math.round(half / 14), (at) => {
    // The first lump and every third after it are burnt out.
    const paint: Paint = at % 3 ? [middle, dark, '#20101c'] : ['#8a5a4c', '#4a2a34', '#20101c'];
    // Lumps are 28 apart, and odd ones lie 9 lower. A `half` of 222 gives 16 of them, from x 165
    // to 585 around 375.
    return moved(
      x - half + at * 28 + 12,
      y + (at % 2) * 9,
      lit('M-19,8 L-12,-11 L5,-15 L19,-3 L15,13 L-8,16Z', paint, { line: 2.4, depth: 4 }),
    );
  });

const bricks = (high: number) => wall(high, ['#352a5a', '#4a2854 45%', '#58264a'], '#1c1230');

/** They hang from the ceiling, which only long screens show. */
const lamps = (low: number) =>
  [
    [120, low - 60],
    [630, low],
  ]
    .map(([x = 0, y = 0]) => line(`M${x},0 V${y}`, '#1c1230', 4) + moved(x, y, paperLamp(44)))
    .join('');

/**
 * `spring` is the height at which the arch is set. The rays follow it, while the fire and coals
 * follow `high`.
 */
function furnace(high: number, spring: number, heat: Heat) {
  const { dark, middle, light, tongues, embers } = heat;
  const inside =
    rect(0, 0, WIDE, high, 0, dark) +
    disc(MID, high - 110, 420, glow(light, `${middle} 50%`, `${dark} 90%`)) +
    rays(MID, spring - 82, 260, light, 18) +
    fire(MID, high - 30, 222, 250, 4, tongues) +
    coals(MID, high - 22, 222, heat);
  // The lamps come before the arch, at RISE - 90 and RISE - 30.
  return picture(
    WIDE,
    high,
    bricks(high) +
      shine(MID, spring + 30, 420, middle, '70') +
      lamps(RISE - 30) +
      arch(MID, spring, 222, high, inside, stone, light) +
      specks(20, high - 70, 40, 8, embers, 4) +
      dusk(high, '#2a1030'),
  );
}

/** Wide and black, over a low fire; what swims in it nobody knows any more. */
function pot(high: number) {
  const iron: Paint = ['#7a6aa8', '#463a74', '#241a44'];
  const body = lit('M-178,0 C-190,96 -120,160 0,160 C120,160 190,96 178,0Z', iron, { depth: 12 });
  // Both ends lie within the body, which is painted later and hides them.
  const handle = 'M172,26 q52,-14 40,34 q-10,24 -52,14';
  const melt =
    oval(0, 0, 178, 44, '#2b1c2c') + oval(0, 0, 168, 37, iron[0]) + oval(0, 4, 154, 29, glow('#fff4c0', '#ffb84c 50%', '#e8642c'));
  const bubbles = [
    [-84, 2, 9],
    [-30, 12, 6],
    [58, 8, 8],
    [104, -2, 5],
  ].map(([x, y, r]) => ball(x!, y!, r!, ['#fff4c0', '#ffc45a', '#e8843c'], { line: 1.6, depth: 2 }));
  // The fire burns behind the pot and the coals lie in front of it. The handle is drawn twice, 20
  // wide in dark and 10 in light, which leaves an outline of 5.
  return picture(
    WIDE,
    high,
    bricks(high) +
      shine(MID, 200, 360, '#ff9a4c', '90') +
      rays(MID, 150, 300, '#ffd890', 16, 0.25) +
      fire(MID, high - 26, 250, 130, 6) +
      moved(MID, 172, both(line(handle, '#2b1c2c', 20) + line(handle, iron[0], 10)) + body + melt + bubbles.join('')) +
      coals(MID, high - 16, 330, warm) +
      specks(10, high - 60, 34, 5, warm.embers, 4) +
      sparks('210,80,8 548,66,9 300,40,6') +
      dusk(high, '#2a1030'),
  );
}

/**
 * Steel and spirits share one shape and differ in heat alone. The pot has no part above, so RISE
 * isn't added.
 */
export default {
  'forge.jpg': furnace(RISE + 550, RISE + 310, warm),
  'soulForge.jpg': furnace(RISE + 550, RISE + 310, cold),
  'composing.jpg': furnace(RISE + 470, RISE + 250, warm),
  'melting.jpg': pot(374),
} satisfies Recipes;
