/**
 * Faces at large size: the chin is at 0, 0, the eyes at -60, the crown at -178. Brows make the
 * temper.
 */

import { along, blurred, cutting, LINE, lit, type Paint, type Point, paints, part, rounded, roundPath, solid, within } from '../brushes';
import { down } from '../paint';
import { disc, line, moved, oval, shape } from '../picture';

const { skin, hair, gold, red } = paints;

/** Height of a brow above the eye: inner end, arch, outer end; and how thick it is. */
export type Brow = readonly [inner: number, arch: number, outer: number, thick: number];

const AMBER = ['#3a1420', '#8a4420 52%', '#ffc25c'];

export interface Look {
  /**
   * Where he looks, from -1 to 1 each way: the features move there, nose and mouth further than the
   * eyes.
   */
  to?: Point;
  left: Brow;
  right: Brow;
  mouth: string;
  /** Half the width and height of an eye: a low one is calm, sly or tired. */
  eyes?: Point;
  iris?: string[];
  lashes?: boolean;
  tone?: Paint;
  /** The colour of the brows, where the hair is not dark. */
  brows?: string;
  /** The eye on the viewer's right is shut. */
  winks?: boolean;
  /** Both eyes are shut. */
  dreams?: boolean;
  /** Open eyes of a kind that only this one has. */
  own?: string;
}

/** All of a look that is not the mouth's. */
export type Gaze = Omit<Look, 'mouth'>;

/** Where he looks; who fights looks at his foe. */
export const seen = ({ to = [0, 0] }: { to?: Point }): Point => {
  const fight = cutting();
  return fight ? [fight.side * 0.55, 0] : to;
};

/** One eye with its brow; beasts take it too. */
export function eye(side: 1 | -1, brow: Brow, gaze: Omit<Gaze, 'left' | 'right'>) {
  const { eyes: [wide, high] = [14, 14], iris = AMBER, lashes, brows = hair[2] } = gaze;
  const [lx, ly] = seen(gaze);
  const white = `M${-wide},${high * 0.25} C${-wide * 0.85},${-high * 1.05} ${wide * 0.75},${-high * 1.25} ${wide},${-high * 0.1} C${wide * 0.85},${high} ${-wide * 0.7},${high * 1.1} ${-wide},${high * 0.25}Z`;
  const [x, y, r] = [lx * 3.6 * side, ly * 3.4, wide * 0.66];
  const pupil = oval(x, y, r, r * 1.3, down(...iris)) + oval(x, y - 1, r * 0.46, r * 0.66, '#1c0c14');
  const lights = disc(x + 3.4 * side, y - r * 0.5, r * 0.34, '#fff') + disc(x - 3.4 * side, y + r * 0.5, r * 0.18, '#fff');
  const lid = `M${-wide - 2},${high * 0.34} C${-wide * 0.9},${-high * 1.24} ${wide * 0.75},${-high * 1.5} ${wide + 3},${-high * 0.12} C${wide * 0.75},${-high * 1.08} ${-wide * 0.8},${-high * 0.86} ${-wide},${high * 0.28}Z`;
  const lash = lashes ? line(`M${wide},${-high * 0.2} l6,-5 M${wide - 3},${-high * 0.6} l5,-6`, '#2a1018', 2.6) : '';
  return moved(
    0,
    0,
    shape(white, '#fffaf4') + within(white, pupil) + lights + shape(lid, '#2a1018') + lash + shape(browPath(brow), brows),
    [side, 1],
  );
}

/** Both eyes with their brows; those of beasts are the same. The far one grows narrower. */
export function eyes(gaze: Gaze, y = -60, apart = 29): string {
  const { left, right, winks, dreams, own, brows = hair[2], eyes: [wide] = [14, 14] } = gaze;
  const [lx] = seen(gaze);
  const lids = cutting()?.lids ?? 'open';
  const oneEye = (side: 1 | -1, brow: Brow) => moved(side * apart, y, eye(side, brow, gaze), [1 - 0.16 * Math.max(0, lx * side), 1]);
  const shut = moved(apart, y, line('M-14,3 Q0,-11 14,3', '#2a1018', 5) + shape(along('-15,-16 -1,-22 17,-16', '6 6 1.4'), brows));
  const lowered = (side: 1 | -1, brow: Brow) =>
    moved(side * apart, y + 2, line('M-14,-2 Q0,9 14,-2 M10,3 l5,5 M3,6 l3,6', '#2a1018', 4) + shape(browPath(brow), brows), [side, 1]);
  const squeezed = (side: 1 | -1, brow: Brow) =>
    moved(side * apart, y, line('M13,-10 L-11,1 L13,12', '#2a1018', 5.4) + shape(browPath(brow), brows), [side, 1]);
  const drawn =
    lids === 'hurt'
      ? squeezed(-1, left) + squeezed(1, right)
      : dreams || lids === 'shut'
        ? lowered(-1, left) + lowered(1, right)
        : (own ?? oneEye(-1, left) + (winks ? shut : oneEye(1, right)));
  const far = apart + wide + 9;
  return part('eyes', drawn, [-far, y - 32], [far, y + 20]);
}

const browPath = ([inner, arch, outer, thick]: Brow) => along(`-15,${-inner} -1,${-arch} 17,${-outer}`, `${thick} ${thick} 1.4`);

const jaws = {
  youth: 'M-59,-84 C-61,-44 -42,-12 -13,-1 C-4,2 4,2 13,-1 C42,-12 61,-44 59,-84 C60,-150 -60,-150 -59,-84Z',
  maiden: 'M-60,-84 C-64,-34 -32,-5 0,0 C32,-5 64,-34 60,-84 C60,-150 -60,-150 -60,-84Z',
  child: 'M-64,-72 C-68,-24 -34,0 0,0 C34,0 68,-24 64,-72 C64,-146 -64,-146 -64,-72Z',
  veteran: 'M-60,-88 L-58,-42 C-54,-18 -34,-2 -15,0 H15 C34,-2 54,-18 58,-42 L60,-88 C60,-150 -60,-150 -60,-88Z',
};

export function face(jaw: keyof typeof jaws, look: Look): string {
  const { mouth, tone = skin } = look;
  const [lx, ly] = seen(look);
  const ear = (side: number) =>
    moved(
      side * 61 - lx * 5,
      -58,
      lit(roundPath(0, 0, 11, 16), tone, { depth: 3, line: 2.6 }) + line(`M${-3 * side},-7 q${7 * side},2 ${3 * side},11`, tone[2], 2.2),
    );
  const cheeks = blurred(3.4, oval(-38, -37, 13, 8, '#f4604c5c') + oval(38, -37, 12, 8, '#f4604c5c'));
  // Who fights has turned his far ear away.
  const ears = ([-1, 1] as const).filter((side) => side !== cutting()?.side);
  return (
    ears.map(ear).join('') +
    lit(jaws[jaw], tone, { depth: 6, inside: shape('M-80,-160 H80 V-88 C50,-126 -50,-126 -80,-74Z', tone[2], 'opacity=".32"') }) +
    moved(
      lx * 8,
      ly * 6,
      cheeks + eyes(look) + moved(lx * 4, -37, line('M3,-14 q5,9 2,12 q-4,2 -7,0', tone[2], 2.4)) + moved(lx * 3, -20, mouth),
    )
  );
}

export const mouths = {
  smile: line('M-12,-2 Q1,8 14,-4', '#7a2430', 3),
  proud: line('M-11,0 Q2,4 13,-5', '#7a2430', 3),
  flat: line('M-11,1 Q0,-2 11,1', '#7a2430', 3.4),
  lips: shape('M-10,-2 Q-4,-7 0,-4 Q4,-7 10,-2 Q0,8 -10,-2Z', '#c83c4c', 'stroke="#7a2430" stroke-width="1.6"'),
  laugh:
    shape('M-14,-5 Q0,0 14,-5 Q12,12 0,12 Q-12,12 -14,-5Z', '#8a2434', 'stroke="#5a1424" stroke-width="2"') +
    shape('M-10,-3 Q0,1 10,-3 L8,2 Q0,4 -8,2Z', '#fff') +
    oval(0, 8, 6, 3, '#f08a86'),
};

/** Points are written as text: "36,-236 74,-206". */
const read = (text: string) => text.split(' ').map((point) => point.split(',').map(Number) as [number, number]);

/** The hair behind a fringe, down to forehead and temples: else one sees the room through a gap. */
export const underHair = (outline: string, tone: Paint) =>
  within(outline, shape('M-100,-68 V-190 H100 V-68 H69 L60,-92 C54,-140 -54,-140 -60,-92 L-69,-68Z', tone[2]));

/**
 * Hair over the crown, from temple to temple; `tips` are tips and gaps of the fringe, from the
 * viewer's right to the left.
 */
export function cap(right: Point, left: Point, tips: string, tone: Paint = hair): string {
  const fringe = read(tips);
  const edge = [...fringe, left].map((to, i, all) => {
    const from = i ? all[i - 1]! : right;
    return `Q${(from[0] + to[0]) / 2 + (i % 2 ? 4 : -4)},${(from[1] + to[1]) / 2 - 4} ${to}`;
  });
  const gleam = 'M-67,-125 C-50,-150 -30,-158 -15,-161 M23,-158 C38,-151 53,-139 65,-117';
  const strands = fringe
    .filter((_, i) => i % 2 === 0)
    .map(([x, y]) => line(`M${x * 0.4},-167 Q${x * 0.95},-150 ${x},${y - 8}`, tone[2], 2, 'opacity=".5"'));
  const crown = `M${left} C-92,-110 -47,-178 0,-178 C47,-178 92,-110 ${right}`;
  return (
    underHair(`${crown}Z`, tone) +
    lit(`${crown}${edge.join('')}Z`, tone, {
      depth: 7,
      inside: line(gleam, tone[0], 9) + line(gleam, '#fff0e0', 4.4, 'opacity=".38"') + strands.join(''),
    })
  );
}

/** It is wide and turned up at its ends. */
export const moustache = (tone: Paint = hair) =>
  lit('M0,-27 C-14,-36 -34,-30 -52,-40 C-46,-18 -20,-8 0,-17 C20,-8 46,-18 52,-40 C34,-30 14,-36 0,-27Z', tone, { depth: 4 });

/** A beard in tufts, from ear to ear, that ends at `tip`; with its moustache. */
export const wildBeard = (tip: number, tone: Paint = hair) =>
  solid(
    `M0,-34 C30,-32 52,-40 64,-72 C72,-50 78,-34 80,-18 L64,-20 C68,-2 66,8 62,18 L46,10 C46,24 42,34 34,44 L22,28 C18,42 10,${tip - 12} 0,${tip}`,
    tone,
    {
      depth: 8,
      inside: [-40, -18, 18, 40].map((x) => line(`M${x},-28 Q${x},4 ${x * 0.7},${tip * 0.5}`, tone[2], 2.4, 'opacity=".6"')).join(''),
    },
  ) + moustache(tone);

/** Locks that hang or fly, narrow at their tips, with one outline. */
export const locks = (list: readonly string[], wide: number, tone: Paint = hair) =>
  part(
    'head',
    lit(
      list.map((points) => along(points, `${wide * 0.8} ${wide} ${wide} 1`)),
      tone,
      { depth: 4 },
    ),
  );

/** Wild hair or a mane: it stands off all around the head, and lies behind the face. */
export function spikes(tone: Paint = hair, many = 9, reach = 124, half = 115): string {
  const strand = (turn: number, far: number) => {
    const angle = ((turn - 90) * Math.PI) / 180;
    return `${rounded(Math.cos(angle) * far)},${rounded(-88 + Math.sin(angle) * far)}`;
  };
  const spike = (_: unknown, i: number) => {
    const turn = -half + (i * half * 2) / (many - 1);
    return along(`${strand(turn, 30)} ${strand(turn, 74)} ${strand(turn + (turn < 0 ? -7 : 7), reach - (i % 2) * 16)}`, '60 46 1');
  };
  return lit(Array.from({ length: many }, spike), tone, { depth: 6 });
}

/** A beard from ear to ear that ends at `tip`, with its moustache. */
export const beard = (tip: number, tone: Paint = hair) =>
  lit(`M-62,-66 C-52,-34 -30,-30 0,-32 C30,-30 52,-34 62,-66 C66,-20 50,${tip * 0.5} 0,${tip} C-50,${tip * 0.5} -66,-20 -62,-66Z`, tone, {
    depth: 7,
    inside: [-36, -18, 0, 18, 36]
      .map((x) => line(`M${x},-30 Q${x * 0.9},${tip * 0.4} ${x * 0.3},${tip - 8}`, tone[2], 2.4, 'opacity=".6"'))
      .join(''),
  }) +
  shape('M-9,-13 Q0,-8 9,-13 Q4,-5 0,-5 Q-4,-5 -9,-13Z', '#c83c4c') +
  lit('M0,-27 C-14,-34 -34,-28 -44,-12 C-28,-14 -12,-12 0,-18 C12,-12 28,-14 44,-12 C34,-28 14,-34 0,-27Z', tone, { depth: 4 });

// ---- what sits on heads -------------------------------------------------------------------------

export const bun = (x: number, y: number, r: number, tone: Paint = hair) =>
  lit(roundPath(x, y, r, r * 0.94), tone, { depth: 6 }) +
  line(`M${x - r * 0.5},${y + r * 0.1} q${r * 0.5},${-r * 0.7} ${r},${-r * 0.1}`, tone[2], 2.4);

export const crown = (tone: Paint = gold, stone: Paint = red) =>
  lit('M-72,-128 L-86,-196 L-50,-168 L-30,-214 L0,-176 L30,-214 L50,-168 L86,-196 L72,-128 Q0,-108 -72,-128Z', tone, { depth: 8 }) +
  line('M-74,-138 Q0,-117 74,-138', tone[2], 3) +
  [-84, -30, 30, 84].map((x, i) => lit(roundPath(x, i % 3 ? -216 : -198, 7), tone, { depth: 2, line: 2.6 })).join('') +
  lit(roundPath(0, -144, 10), stone, { depth: 3, line: 2.6 }) +
  [-42, 42].map((x) => lit(roundPath(x, -146, 6), paints.jade, { depth: 2, line: 2.4 })).join('');

/** It leans back over one ear. */
export const pointedHat = (tone: Paint, trim: Paint = gold) =>
  lit('M-70,-128 C-62,-190 -50,-240 6,-264 C50,-280 84,-262 86,-238 C66,-246 56,-230 66,-200 C72,-176 74,-150 74,-128Z', tone, {
    depth: 10,
    inside: shape(along('-30,-130 -10,-200 36,-256', '22 16 4'), tone[2], 'opacity=".35"'),
  }) +
  lit(roundPath(86, -234, 8), trim, { depth: 2, line: 2.6 }) +
  lit('M-71,-136 Q0,-164 75,-136 L78,-112 Q0,-140 -76,-112Z', trim, { depth: 4 }) +
  lit('M-124,-96 C-90,-132 -40,-140 0,-140 C40,-140 90,-132 124,-96 C80,-114 40,-116 0,-116 C-40,-116 -80,-114 -124,-96Z', tone, {
    depth: 6,
  });

export const circlet = (tone: Paint = gold, stone: Paint = red) =>
  lit('M-70,-112 Q0,-150 70,-112 L68,-98 Q0,-134 -68,-98Z', tone, { depth: 4 }) +
  lit('M-20,-134 L0,-162 L20,-134 L0,-112Z', tone, { depth: 4 }) +
  lit(roundPath(0, -136, 9), stone, { depth: 3, line: 2.6 });

export const flameCrown = () =>
  circlet() +
  lit(
    'M-34,-138 C-46,-160 -34,-176 -36,-196 C-22,-188 -16,-180 -14,-170 C-12,-194 0,-210 6,-226 C12,-206 22,-194 20,-172 C28,-180 32,-188 36,-196 C46,-174 44,-154 34,-138 Q0,-160 -34,-138Z',
    paints.orange,
    { depth: 6 },
  ) +
  shape('M-14,-150 C-18,-164 -6,-172 2,-192 C8,-176 18,-164 14,-150 Q0,-158 -14,-150Z', '#fff0b0') +
  lit(roundPath(0, -136, 9), red, { depth: 3, line: 2.6 });

/** With a crest from front to back. */
export const crestedHelmet = (tone: Paint = paints.silver, plume: Paint = red) =>
  lit('M30,-196 C-10,-244 -104,-226 -112,-120 C-110,-92 -104,-74 -92,-60 C-92,-120 -50,-176 30,-186Z', plume, {
    depth: 8,
    inside: [0, 1, 2, 3]
      .map((at) => shape(along(`${10 - at * 26},-196 ${-20 - at * 22},-176 ${-40 - at * 16},-140`, '3 7 2'), plume[2], 'opacity=".4"'))
      .join(''),
  }) +
  lit(
    'M-76,-34 C-98,-130 -50,-194 0,-194 C50,-194 98,-130 76,-34 L50,-20 C58,-50 58,-80 50,-96 C20,-108 -20,-108 -50,-96 C-58,-80 -58,-50 -50,-20Z',
    tone,
    { depth: 9 },
  ) +
  lit('M-78,-112 Q0,-150 78,-112 L78,-94 Q0,-130 -78,-94Z', gold, { depth: 4 }) +
  line('M0,-194 V-132', LINE, 3);
