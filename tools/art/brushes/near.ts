/** What stands near, at the sides of a place: darker than its middle, drawn with ink. */

import { chance } from '../land';
import { across, down } from '../paint';
import { disc, line, moved, oval, rect, shape } from '../picture';
import { fire, flame, shine } from './light';
import { lit, rod, solid } from './lit';
import { along, both, boxPath, even, rounded, times, within } from './outline';
import { type Paint, paints } from './paints';

const { gold, pink, white, jade, red, bronze, stone, shadowStone } = paints;

// ---- plants -------------------------------------------------------------------------------------

/** A leaf from its stalk at a place. */
export const leaf = (x: number, y: number, turn: number, size = 1, paint: Paint = paints.green) =>
  moved(
    x,
    y,
    lit('M0,0 C6,-14 22,-16 32,-6 C24,4 10,6 0,0Z', paint, { depth: 3, line: 2.6 }) + line('M4,-1 Q14,-6 24,-6', paint[2], 1.6),
    size,
    turn,
  );

/** A lily pad, 150 wide, with its notch to the right. */
export const lilyPad = (x: number, y: number, size = 1) =>
  moved(
    x,
    y,
    lit(
      'M2,3 L54,-15 C30,-28 -40,-28 -66,-10 C-84,4 -66,20 -30,25 C14,30 70,20 74,2 C74,-5 71,-9 68,-9Z',
      ['#58b088', '#37805e', '#163e44'],
      {
        line: 2.6,
        gleam: 0.15,
        ink: '#142a3c',
      },
    ) + line('M2,3 L-50,8 M2,3 L-20,-12 M2,3 L28,18 M2,3 L-20,18', '#1d5a50', 2, 'opacity=".6"'),
    size,
  );

/** An open lotus, 100 wide; with other paints it is alight or asleep. */
export const lotus = (x: number, y: number, size = 1, leaf: Paint = pink, heart: Paint = white) => {
  const petal = (half: string, turn: number, paint = leaf) => moved(0, 16, solid(half, paint, { depth: 4, line: 2.7 }), 1, turn);
  return moved(
    x,
    y,
    solid('M0,14 L38,15 Q28,26 0,27', jade, { depth: 3, line: 2.4 }) +
      both(petal('M0,-52 C12,-36 13,-10 0,0', 66) + petal('M0,-57 C16,-40 15,-10 0,0', 38)) +
      petal('M0,-64 C19,-44 17,-12 0,0', 0) +
      petal('M0,-34 C10,-24 10,-6 0,0', 0, heart),
    size,
  );
};

/** Bamboo against the light; it leans, and leaves hang from four of its joints. */
export function bamboo(x: number, foot: number, tall: number, lean: number, dark = '#0c1c34', edge = '#2c5878'): string {
  const joint = (up: number) => [rounded(x + lean * up ** 1.4), rounded(foot - tall * up)] as const;
  const fan = times(4, (at) => moved(0, 0, shape('M0,0 C14,-9 40,-10 66,4 C42,8 18,8 0,0Z', dark), 1 - at * 0.06, 12 + at * 26));
  const stalk = times(7, (at) => {
    const [[ax, ay], [bx, by]] = [joint(at / 7), joint((at + 1) / 7)];
    return (
      line(`M${ax},${ay} L${bx},${by}`, dark, 8 - at * 0.45) + line(`M${ax - 2},${ay - 3} L${bx - 2},${by + 3}`, edge, 1.4, 'opacity=".7"')
    );
  });
  return stalk + [1, 0.94, 0.7, 0.47].map((up, at) => moved(...joint(up), fan, [at % 2 ? -0.9 : 0.9, 0.9])).join('');
}

/** Leaves or blossom as one mass in three tones, lit from the upper left. */
export function crown(wide: number, tall: number, [light, middle, deep]: Paint, seed: number): string {
  const next = chance(seed);
  const lobes = Array.from({ length: 24 }, (_, i) => {
    const far = Math.sqrt((i + 0.5) / 24);
    return {
      x: Math.cos(i * 2.4) * far * wide * 0.4,
      y: Math.sin(i * 2.4) * far * tall * 0.36,
      r: Math.min(wide, tall) * (0.13 + next() * 0.08),
    };
  });
  const layer = (fill: string, part: number, dx: number, dy: number, isShown: (x: number, y: number) => boolean) =>
    lobes
      .filter(({ x, y }) => isShown(x / wide, y / tall))
      .map(({ x, y, r }) => disc(rounded(x + dx * r), rounded(y + dy * r), rounded(r * part), fill))
      .join('');
  return (
    layer(deep, 1.12, 0, 0.12, () => true) +
    layer(middle, 0.92, -0.12, -0.16, (_, y) => y < 0.2) +
    layer(light, 0.6, -0.3, -0.4, (x, y) => y < 0.02 && x < 0.3)
  );
}

/** A tree with a round crown, rooted at the point 0, 0. */
export const tree = (size: number, leaf: Paint, trunk = '#4a2c3a', seed = 1) =>
  shape(along(`-2,6 3,${-size * 0.25} ${-size * 0.04},${-size * 0.62}`, `${size * 0.14} ${size * 0.09} ${size * 0.05}`), trunk) +
  shape(
    along(`1,${-size * 0.28} ${size * 0.12},${-size * 0.44} ${size * 0.2},${-size * 0.6}`, `${size * 0.05} ${size * 0.04} ${size * 0.03}`),
    trunk,
  ) +
  moved(size * 0.2, -size * 0.62, crown(size * 0.56, size * 0.34, leaf, seed + 1)) +
  moved(-size * 0.12, -size * 0.76, crown(size * 0.8, size * 0.5, leaf, seed));

/**
 * A blossoming bough that reaches in from a side at the point 0, 0, as long as 300 to the right.
 */
export function bough(leaf: Paint = pink, wood = '#4a2438', seed = 3): string {
  const next = chance(seed);
  const tufts = [
    [52, -34, 76],
    [120, -62, 92],
    [150, 8, 70],
    [204, -46, 96],
    [262, -18, 74],
    [300, 20, 50],
  ] as const;
  return (
    shape(along('-30,30 60,-2 140,-30 220,-32 290,4', '26 18 13 9 4'), wood) +
    shape(along('90,-12 130,4 156,24', '9 7 3'), wood) +
    tufts.map(([x, y, size]) => moved(x, y, crown(size, size * 0.76, leaf, Math.ceil(next() * 900)))).join('')
  );
}

/** A crooked pine with flat cushions of needles, rooted at the point 0, 0. */
export function oldPine(size: number, leaf: Paint = paints.moss, wood = '#3c2434', seed = 5): string {
  const next = chance(seed);
  const cushion = (x: number, y: number, wide: number) =>
    moved(x * size, y * size, crown(wide * size, wide * size * 0.42, leaf, Math.ceil(next() * 900)));
  const limb = (points: string, widths: string) =>
    shape(
      along(
        points
          .split(' ')
          .map((point) => point.split(',').map((value) => rounded(Number(value) * size)))
          .join(' '),
        widths
          .split(' ')
          .map((value) => rounded(Number(value) * size))
          .join(' '),
      ),
      wood,
    );
  return (
    limb('0,.02 .05,-.25 -.06,-.5 .04,-.78', '.11 .08 .06 .03') +
    limb('.02,-.36 .2,-.42 .34,-.5', '.045 .035 .02') +
    limb('-.04,-.52 -.2,-.56 -.32,-.62', '.04 .03 .02') +
    cushion(0.34, -0.53, 0.44) +
    cushion(-0.32, -0.66, 0.44) +
    cushion(0.22, -0.74, 0.34) +
    cushion(0.02, -0.87, 0.56)
  );
}

/** A fir, rooted at the point 0, 0; with snow its edges are white. */
export const fir = (size: number, [light, middle, deep]: Paint, snow = ''): string =>
  rect(-size * 0.035, -size * 0.14, size * 0.07, size * 0.16, 1, '#4a3040') +
  times(4, (at) => {
    const [y, half] = [-size * (0.1 + at * 0.2), size * (0.32 - at * 0.065)];
    const tall = size * 0.34;
    return (
      shape(
        `M0,${y - tall} L${half},${y} Q${half * 0.5},${y - 8} ${half * 0.3},${y + 5} Q0,${y - 7} ${-half * 0.35},${y + 5} Q${-half * 0.6},${y - 7} ${-half},${y}Z`,
        down(middle, deep),
      ) +
      shape(
        `M0,${y - tall} L${-half},${y} Q${-half * 0.6},${y - 7} ${-half * 0.35},${y + 5} L0,${y - tall * 0.5}Z`,
        snow || light,
        `opacity="${snow ? 0.9 : 0.45}"`,
      )
    );
  });

// ---- stone and wood -----------------------------------------------------------------------------

/** An arch of wedge stones around an opening that shows `view`. */
export function arch(
  x: number,
  spring: number,
  half: number,
  foot: number,
  view: string,
  paint: Paint = shadowStone,
  edge = '#ffb060',
): string {
  const hole = `M${x - half},${foot} V${spring} A${half},${half} 0 0 1 ${x + half},${spring} V${foot}Z`;
  const look = { line: 2.6, depth: 8, gleam: 0.15 };
  const wedge = lit(`M-35,-${half + 50} H35 L29,-${half + 2} H-29Z`, paint, look);
  const block = (side: number) =>
    times(Math.ceil((foot - spring) / 52), (at) => lit(boxPath(x + side * (half + 26) - 24, spring + at * 52 + 34, 50, 52), paint, look));
  return block(-1) + block(1) + times(13, (at) => moved(x, spring, wedge, 1, -90 + at * 15)) + within(hole, view) + line(hole, edge, 4);
}

/** A pillar with a golden band, from `top` to its stone foot; 56 wide. */
export const pillar = (x: number, top: number, foot: number, paint: Paint = red) =>
  moved(
    x,
    0,
    lit(boxPath(-24, top, 48, foot - top - 20), paint, {
      depth: 3,
      gleam: 0.2,
      inside: rect(-24, top, 48, foot - top, 0, across(paint[2], `${paint[1]} 32%`, `${paint[1]} 52%`, paint[2])),
    }) +
      lit(boxPath(-28, top + 46, 56, 18, 3), gold, { depth: 4 }) +
      lit(`M-26,${foot - 34} H26 Q38,${foot - 22} 34,${foot} H-34 Q-38,${foot - 22} -26,${foot - 34}Z`, stone, { depth: 8 }),
  );

/** A boulder, 96 wide, its foot at the point 0, 0. */
export const boulder = (paint: Paint = stone, size = 1) =>
  moved(
    0,
    0,
    lit('M-44,4 L-50,-18 L-32,-42 L-4,-52 L26,-40 L46,-14 L42,5 C14,12 -20,12 -44,4Z', paint, {
      depth: 8,
      gleam: 0.3,
      inside:
        shape('M-31,-40 L-4,-50 L25,-38 L8,-28 L-16,-26Z', paint[0], 'opacity=".6"') +
        shape('M8,-28 L25,-38 L45,-14 L40,4 L14,8Z', paint[2], 'opacity=".4"'),
    }),
    size,
  );

/** Crystals that grow from the point 0, 0, as tall as 120; the middle one is the tallest. */
export const crystals = (size = 1, paint: Paint = paints.cyan, side: Paint = paints.purple) => {
  const crystal = (x: number, tall: number, half: number, turn: number, [light, middle, deep]: Paint) =>
    moved(
      x,
      0,
      shape(
        `M0,${-tall} L${half},${-tall + half * 1.5} L${half * 0.8},4 H${-half * 0.8} L${-half},${-tall + half * 1.5}Z`,
        middle,
        'stroke="#1f1440" stroke-width="3" stroke-linejoin="round"',
      ) +
        shape(
          `M0,${-tall} L${-half},${-tall + half * 1.5} L${-half * 0.8},4 H${-half * 0.2} L${-half * 0.25},${-tall + half * 1.9}Z`,
          light,
        ) +
        shape(
          `M0,${-tall} L${half},${-tall + half * 1.5} L${half * 0.8},4 H${half * 0.35} L${half * 0.4},${-tall + half * 1.9}Z`,
          deep,
          'opacity=".75"',
        ),
      1,
      turn,
    );
  return moved(
    0,
    0,
    crystal(-34, 66, 12, -26, side) +
      crystal(34, 74, 12, 25, side) +
      crystal(-16, 96, 15, -11, paint) +
      crystal(20, 88, 13, 13, side) +
      crystal(2, 122, 18, 1, paint) +
      crystal(-30, 36, 9, -34, paint),
    size,
  );
};

// ---- cloth and light ----------------------------------------------------------------------------

/** A curtain gathered at its side: it falls from `x`, 0 and is held at a third of its height. */
export const curtain = (x: number, high: number, paint: Paint = red, way: 1 | -1 = 1) => {
  const [light, , deep] = paint;
  return moved(
    x,
    -6,
    lit(`M-6,0 H170 C150,${high * 0.22} 110,${high * 0.4} 46,${high * 0.56} C62,${high * 0.72} 66,${high * 0.86} 60,${high} H-6Z`, paint, {
      depth: 8,
      gleam: 0.3,
      inside:
        [20, 56, 92, 128]
          .map((top, at) =>
            shape(
              along(`${top},0 ${top * 0.7},${high * 0.34} ${20 + at * 5},${high * 0.56}`, '4 16 6'),
              at % 2 ? light : deep,
              'opacity=".4"',
            ),
          )
          .join('') + times(3, (at) => shape(along(`${14 + at * 14},${high * 0.58} ${12 + at * 17},${high}`, '4 9'), deep, 'opacity=".4"')),
    }) + rod(`M-10,${high * 0.57} Q22,${high * 0.6} 52,${high * 0.55}`, gold, 7),
    [way, 1],
  );
};

/** A war flag, rooted at the point 0, 0 and as tall as 164. */
export const warFlag = (paint: Paint = red) =>
  rod('M0,0 V-150', bronze, 4, 4) +
  lit('M3,-144 C20,-150 34,-138 54,-143 L50,-112 L57,-96 L47,-86 L52,-66 C34,-60 20,-74 3,-68Z', paint, { depth: 4, line: 2.4 }) +
  line('M12,-141 C22,-142 30,-134 42,-137 M12,-74 C22,-76 30,-68 42,-70', '#ffe9b0', 2.4) +
  solid('M0,-164 L5,-150 L0,-148', gold, { depth: 1, line: 2 });

/** A banner that hangs from the point 0, 0, as long as 120. */
export const hanging = (paint: Paint = red) =>
  lit('M-25,0 H25 V112 L0,92 L-25,112Z', paint, { depth: 5, over: line('M-19,0 V100 L0,84 L19,100 V0', '#f0c060', 2.6) }) +
  disc(0, 44, 13, 'none', 'stroke="#ffe0a0" stroke-width="4"') +
  rod('M-32,-2 H32', gold, 6, 4);

/** A bowl of fire on a stand, its foot at the point 0, 0. */
export const brazier = (paint: Paint = bronze) =>
  shine(0, -96, 120, '#ffb04a', '90') +
  lit('M-14,0 L-7,-60 H7 L14,0Z', paint, { depth: 4 }) +
  fire(0, -80, 26, 74, 7) +
  solid('M0,-86 L36,-86 Q28,-56 0,-54', paint, { depth: 6 });

/** A lamp of paper that hangs from the point 0, 0; `size` is half its width. */
export const paperLamp = (size: number, paint: Paint = ['#fff0b0', '#ff8a4c', '#b8322c']) =>
  line(`M0,0 V${size * 0.5}`, '#3a1c28', 2) +
  moved(
    0,
    size * 1.45,
    shine(0, 0, size * 3.2, paint[1], '70') +
      oval(0, 0, size, size * 0.86, down(paint[0], paint[1], paint[2]), 'stroke="#3a1c28" stroke-width="2"') +
      line(
        `M${-size * 0.4},${-size * 0.76} Q${-size * 0.7},0 ${-size * 0.4},${size * 0.76} M${size * 0.4},${-size * 0.76} Q${size * 0.7},0 ${size * 0.4},${size * 0.76}`,
        paint[2],
        1.6,
        'opacity=".7"',
      ) +
      rect(-size * 0.45, -size * 0.98, size * 0.9, size * 0.2, 1, '#e5b04f') +
      rect(-size * 0.45, size * 0.78, size * 0.9, size * 0.2, 1, '#e5b04f') +
      line(`M0,${size} v${size * 0.8}`, '#e5b04f', 2.6),
  );

/** A lamp of stone, its foot at the point 0, 0 and as tall as 98. */
export const stoneLamp = (paint: Paint = stone) =>
  shine(0, -64, 76, '#ffcf7a', '80') +
  lit(even('M0,-54 L13,-54 L17,-46 L6,-46 L8,-10 L17,-10 L22,0 L0,0'), paint, { depth: 4, line: 2.4 }) +
  rect(-12, -74, 24, 21, 0, '#3b4a60') +
  rect(-8, -72, 16, 16, 1, down('#fff6cf', '#ffc25e')) +
  lit(even('M0,-98 C7,-88 14,-78 28,-74 C12,-69 6,-69 0,-69'), paint, { depth: 4, line: 2.4 });

/** Three threads of smoke or steam from the point 0, 0. */
export const steam = (size = 1, color = '#ffffff') =>
  moved(
    0,
    0,
    [-14, 0, 14]
      .map((x, at) => shape(along(`${x},0 ${x - 8},-20 ${x + 6},-40 ${x - 2},${-62 - (at % 2) * 14}`, '2 6 5 1'), color, 'opacity=".45"'))
      .join(''),
    size,
  );

/** The light of a burning wick, for whoever holds it. */
export const torch = () => rod('M0,40 L0,0', paints.wood, 8) + shine(0, -26, 80, '#ffb04a', '90') + flame();

/** A gong in its red frame, 200 wide and 190 high, on the point 0, 0. */
export const gong = (): string =>
  oval(0, 2, 112, 12, '#1a1028', 'opacity=".4"') +
  moved(-92, 0, rect(-9, -180, 18, 180, 4, across('#e0604f', '#7a2030'), 'stroke="#2b1a26" stroke-width="3"')) +
  moved(92, 0, rect(-9, -180, 18, 180, 4, across('#e0604f', '#7a2030'), 'stroke="#2b1a26" stroke-width="3"')) +
  rect(-112, -190, 224, 20, 8, down('#f07a60', '#8a2434'), 'stroke="#2b1a26" stroke-width="3"') +
  line('M-34,-172 L-26,-146 M34,-172 L26,-146', '#ffe0a0', 4) +
  disc(0, -92, 66, '#2b1a26') +
  disc(0, -92, 63, down('#ffe9a8', '#e0a040 55%', '#8a5220')) +
  disc(0, -92, 50, 'none', 'stroke="#a86a24" stroke-width="3"') +
  disc(0, -92, 22, down('#fff6d0', '#e8b050'), 'stroke="#a86a24" stroke-width="3"');
