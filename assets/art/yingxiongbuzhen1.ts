/** Line-ups: the stones on which heroes stand, and the shapes. Also the statistics of a fight. */

import {
  arrow,
  bar,
  disc,
  down,
  entry,
  faded,
  glow,
  ink,
  label,
  line,
  many,
  moved,
  oval,
  picture,
  type Recipes,
  rect,
  seal,
  sign,
  surface,
  type Tone,
  tag,
} from '#art';

/** A round stone with a gold rim, as one sees it who stands before it. */
function stone(top: string, rim: string, inside = ''): string {
  return (
    oval(80, 42, 78, 30, ink, 'opacity=".35"') +
    oval(80, 38, 78, 30, '#2a2238') +
    oval(80, 33, 78, 30, '#3b2412') +
    oval(80, 33, 76, 28.5, rim) +
    oval(80, 33, 70, 25, '#3b2412') +
    oval(80, 33, 68.5, 24, top) +
    inside
  );
}

/**
 * Where the places of a shape lie: the front is on the right, and the lanes are 1, 0 and 2 from
 * above.
 */
const places = Array.from({ length: 9 }, (_, place) => ({
  x: 50 - Math.floor(place / 3) * 18,
  y: [32, 14, 50][place % 3]!,
}));

/** A shape by its places, as the table has them. */
const board = (taken: number[]) =>
  picture(
    64,
    64,
    places
      .map(({ x, y }, place) =>
        taken.includes(place)
          ? disc(x, y, 8.5, ink) + disc(x, y, 7, surface('gold')) + disc(x - 1.5, y - 2.5, 2.2, '#fffdf0')
          : disc(x, y, 4, ink, 'opacity=".45"'),
      )
      .join(''),
  );

const shapes = [
  [3, 0, 4, 5, 6],
  [4, 0, 5, 7, 8],
  [6, 1, 2, 4, 5],
  [7, 0, 1, 2, 8],
  [3, 1, 2, 7, 8],
  [3, 0, 1, 6, 8],
];

/** The picture of a shape, by its number. */
export const shapeOf = (shape: number) => board(shapes[shape - 1]!);

const kinds: Tone[] = ['red', 'green', 'blue', 'gold'];

const step = (fill: string, edge: string) =>
  picture(96, 99, rect(1.5, 1.5, 93, 96, 16, fill, `stroke="${edge}" stroke-width="3"`), { grid: '24,24,24,24' });

export default {
  // The page with the camp bonus: its ground, and a step that isn't reached or is.
  night: picture(64, 64, rect(0, 0, 64, 64, 0, '#241c48'), { grid: '4,4,4,4' }),
  now: tag('当前', 'green', 64, 32),
  step: step('#2b2350', '#4a4478'),
  stepOn: step('#3c2a5c', '#e5b04f'),

  // ---- places ----
  stone: picture(160, 76, stone(down('#7d86b4', '#525a8c', '#3a3f6c'), surface('gold'))),
  // Who stands on a stone lights it.
  stone_lit: picture(
    160,
    76,
    stone(
      down('#ffe6a0', '#dc9c48', '#a4662c'),
      surface('gold'),
      oval(80, 32, 52, 17, 'none', 'stroke="#fff3c8" stroke-width="2.5" opacity=".7"'),
    ),
  ),
  // Laid over the stone while a hero can be put down there.
  light: picture(
    180,
    90,
    oval(90, 45, 88, 43, glow('#ffe59e00 40%', '#ffe59ea0 72%', '#ffe59e00')) +
      oval(90, 41, 70, 25, glow('#fffbe2b0', '#ffd76a70 70%', '#ffd76a50')),
  ),
  ban: picture(160, 76, faded(0.55, stone(down('#4a4858', '#34323f'), '#6f6a70')) + moved(65, 16, sign('padlock', 30, 'grey').drawing)),
  call: arrow(90, 44),
  lev: picture(112, 30, rect(0, 0, 112, 30, 15, '#15131a', 'opacity=".66"'), { grid: '0,15,0,15' }),

  // ---- marks on heroes who wait ----
  tick: picture(
    72,
    72,
    disc(36, 36, 34, ink) +
      disc(36, 36, 32, surface('gold')) +
      disc(36, 36, 28, '#18482f') +
      disc(36, 36, 26, down('#6cc79a', '#2d8858')) +
      line('M23,37 l9,10 l18,-20', '#fffdf4', 7),
  ),

  beast: entry('griffin-symbol', 'pink', 88),
  hired: tag('雇佣', 'blue', 60, 28),
  dead: seal('倒下', 'grey', 84),
  lent: sign('shaking-hands', 30, 'gold'),
  crystal: sign('crystal-growth', 30, 'blue'),

  ...many('zx', [1, 2, 3, 4, 5, 6], shapeOf),

  // ---- statistics of a fight: the best of each side, and bars for damage, healing and what was taken ----
  MVP: label('MVP', 36, { block: true }),
  svp: label('SVP', 36, { block: true, fill: '#d5dae6' }),
  ...many('progress_xuetiao', [1, 2, 3, 4], (kind) => bar(kinds[kind - 1], 240, 20)),
} satisfies Recipes;
