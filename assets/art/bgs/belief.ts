/**
 * Five night skies with figures of glass, one for each kind of belief, and the wheel that six stars
 * turn.
 */

import {
  blurred,
  corners,
  disc,
  down,
  glow,
  line,
  moved,
  type Picture,
  paperLamp,
  picture,
  type Recipes,
  RISE,
  rays,
  rect,
  risen,
  roofs,
  shape,
  shine,
  specks,
  stage,
  times,
} from '#art';

/**
 * Shared by the skies and the glass figures, so that a figure laid over its sky has the same size.
 */
const HIGH = 570;

/**
 * The first colour serves three times: as ground of the stage, as top of the gradient and for the
 * part added above, so the sky runs on without a seam. The seed also decides the lamps: with 1
 * they hang at 452, 430, 372, 392. Seeds that differ by 4, such as 1 and 5, give the same heights.
 */
const sky = (colours: [string, string, string], far: string, near: string, seed: number): Picture =>
  risen(
    stage(
      HIGH,
      colours[0],
      rect(0, 0, 750, HIGH, 0, down(...colours)) + specks(0, 360, 60, seed) + shine(470, 230, 330, '#ffffff', '18'),
      roofs(HIGH - 26, 90, far, seed) + roofs(HIGH, 70, near, seed + 3),
      [50, 250, 470, 700].map((x, at) => moved(x, [392, 452, 430, 372][(at + seed) % 4]!, paperLamp(13))).join(''),
    ),
    colours[0],
    specks(0, RISE, 60, seed),
  );

/** Thin glass with a bright edge; further lines are drawn on it. */
const glass = (colour: string, outline: string, lines: string): Picture => {
  // The edge takes the colour as it is, while the fillings append two digits for opacity. The
  // colour must therefore be written with six digits: #ff9a6a becomes #ff9a6a50, but a short form
  // would turn into something that is no colour.
  const edge = `stroke="${colour}" stroke-width="2.8" stroke-linejoin="round"`;
  return picture(
    750,
    HIGH,
    moved(
      0,
      -98,
      blurred(16, shape(outline, `${colour}50`)) +
        shape(outline, down(`${colour}80`, `${colour}38`), edge) +
        line(lines, `${colour}a0`, 2.4),
    ),
  );
};

/**
 * Like its sisters it is drawn 98 too low, and glass lifts it: the foot at 606 comes to 508,
 * inside the height of 570. The first path is closed and gets filled, the second gives only
 * strokes.
 */
const flame = glass(
  '#ff9a6a',
  'M388,606 C250,606 206,500 252,420 C272,384 300,360 300,296 C332,316 346,348 346,384 C382,330 352,250 396,172 C414,262 470,290 502,352 C560,460 534,606 388,606Z',
  'M388,592 C320,592 296,536 330,490 C350,462 384,450 386,396 C430,436 470,470 466,520 C462,566 430,592 388,592 M262,520 C250,480 276,440 296,420 M520,520 C530,470 508,420 490,396',
);
/**
 * Fourteen points around 0, 0, shifted to the middle of the lion at 412, 396 and already written
 * as path text.
 */
const tufts = corners(14, 176, 172, 90).map(([x, y]) => `${412 + x},${396 + y}`);
/**
 * It starts at the last point, so the first arc leads to the first point and the fourteenth
 * returns to the start. Starting at the first point would leave one tuft out and close the mane
 * with a straight line. Neighbours must be less than 92 apart, or SVG enlarges the arcs beyond 46.
 */
const mane = `M${tufts.at(-1)} ${tufts.map((tuft) => `A46,46 0 0 1 ${tuft}`).join(' ')}`;
/**
 * Each eye needs two half arcs, 36 to the right and 36 back, because a single arc that ends where
 * it starts is not drawn.
 */
const lion = glass(
  '#7ee0ac',
  `${mane}Z`,
  'M300,392 C300,300 360,276 412,276 C464,276 524,300 524,392 C524,470 470,508 412,508 C354,508 300,470 300,392 M348,372 a18,18 0 1 0 36,0 a18,18 0 1 0 -36,0 M440,372 a18,18 0 1 0 36,0 a18,18 0 1 0 -36,0 M390,426 H434 L412,448Z M412,448 V466 M412,466 Q384,486 366,462 M412,466 Q440,486 458,462 M320,300 Q300,270 330,262 M504,300 Q524,270 494,262',
);
/**
 * Two closed parts in one path, the weapon and the wavy strip beside it, so both share one filling
 * and one edge.
 */
const spear = glass(
  '#ffcf6a',
  'M184,602 L448,258 C440,232 470,190 548,166 C540,236 510,280 470,282 L206,616Z M452,300 C500,340 560,290 640,330 C620,370 632,400 610,440 C540,396 480,450 410,400Z',
  'M462,270 L536,180 M446,330 C500,372 560,320 626,360 M430,362 C490,410 550,360 614,402 M262,520 L282,536 M300,470 L320,486',
);
const bird = glass(
  '#7ac4ff',
  'M150,600 C220,570 250,520 300,470 C230,430 190,330 206,190 C280,220 350,260 410,330 C460,300 520,250 596,196 C600,216 590,236 570,256 C600,262 620,258 640,256 C590,300 520,360 470,400 C520,420 590,460 650,506 C560,520 460,500 390,460 C320,500 240,570 150,600Z',
  'M226,246 C270,290 330,330 400,352 M222,300 C270,340 330,372 390,384 M236,360 C280,390 330,410 372,416 M446,344 C500,300 540,262 574,226 M440,440 C500,460 560,486 616,500',
);
/**
 * The first four lines rise from 396,592 to the four notches between the petals, such as 350,362.
 * The same points stand in the outline, so a notch and its line have to be moved together.
 */
const lotus = glass(
  '#ff9ad0',
  'M396,600 C300,600 210,540 196,436 C230,430 262,440 284,458 C250,400 250,330 272,282 C310,300 336,330 350,362 C350,290 370,230 398,180 C428,230 448,290 448,362 C462,330 490,300 530,282 C552,330 550,400 516,458 C540,440 572,430 606,436 C590,540 500,600 396,600Z',
  'M396,592 C340,520 336,430 350,362 M396,592 C456,520 462,430 448,362 M396,592 C330,570 296,510 284,458 M396,592 C470,570 506,510 516,458 M398,210 V560',
);

/**
 * Half the side of the wheel's picture. The outermost disc stays 4 smaller, so that its stroke,
 * 2.5 of which lies outside, is not cut off.
 */
const RADIUS = 284;
/**
 * It belongs to the step of a third of pi in the function below, which is a sixth of a circle.
 * Changing one without the other leaves a gap or an overlap.
 */
const SLICES = 6;
const at = (slice: number, radius: number) => {
  // Slice 1 begins straight up, since y grows downwards: at radius 244 it gives 0,-244. Slice 0
  // begins a sixth earlier, at -211,-122, and ends at the top.
  const turn = ((slice - 1) * Math.PI) / 3 - Math.PI / 2;
  return `${Math.round(radius * Math.cos(turn))},${Math.round(radius * Math.sin(turn))}`;
};
/**
 * Slices end at 244, inside the dark disc of 250, which leaves a thin dark rim. The lamps sit at
 * 265, on the gold between 250 and 280. Both slices and lamps are even in number, so their two
 * colours alternate all the way round.
 */
const wheel =
  disc(0, 0, RADIUS - 4, down('#ffe9b0', '#e5b04f', '#9a6a24'), 'stroke="#2a1840" stroke-width="5"') +
  disc(0, 0, RADIUS - 34, '#2a1840') +
  times(SLICES, (slice) =>
    shape(
      `M0,0 L${at(slice, 244)} A244,244 0 0 1 ${at(slice + 1, 244)}Z`,
      slice % 2 ? glow('#fffaf0 40%', '#f0dcb8') : glow('#f8c8b8 30%', '#d89a90'),
      'stroke="#3a1c34" stroke-width="3"',
    ),
  ) +
  corners(18, 265, 265, 90)
    .map(([x, y], lamp) => disc(x, y, 7, lamp % 2 ? '#fff8dc' : '#e0453a', 'stroke="#5a2a14" stroke-width="2"'))
    .join('');

/**
 * The number in a name ties a sky to its figure, so both lists keep the same order. The wheel is
 * drawn around 0, 0 and has to be moved by RADIUS to fit its picture. The rays are drawn at double
 * size and halved: their middle falls on 325, 325, and their length of 450 passes the sides.
 */
export default {
  'beliefSky0.jpg': sky(['#2c0e34', '#6a1c3c', '#b8443c'], '#5a1c34', '#2e1024', 1),
  'beliefSky1.jpg': sky(['#0c2a3a', '#16484a', '#3c7a62'], '#1c4a48', '#0e2a30', 2),
  'beliefSky2.jpg': sky(['#1c1446', '#4a2c6a', '#b87a4c'], '#4a2c54', '#241634', 3),
  'beliefSky3.jpg': sky(['#141848', '#2c3c86', '#6a4c94'], '#34306e', '#1a1a44', 4),
  'beliefSky4.jpg': sky(['#1c0e44', '#4c1c6c', '#a04488'], '#4c2064', '#26103a', 5),
  'belief0.webp': flame,
  'belief1.webp': lion,
  'belief2.webp': spear,
  'belief3.webp': bird,
  'belief4.webp': lotus,
  'beliefWheel.webp': picture(2 * RADIUS, 2 * RADIUS, moved(RADIUS, RADIUS, wheel)),
  'beliefRays.webp': picture(650, 650, moved(0, 0, rays(650, 650, 900, '#8a9cff', 18, 0.22) + shine(650, 650, 400, '#c8b8ff', '50'), 0.5)),
} satisfies Recipes;
