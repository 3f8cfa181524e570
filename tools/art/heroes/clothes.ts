/** Clothes of heroes at large size, cut from four numbers; and their hands. */

import { along, curve, cutting, insideOf, LINE, lit, type Paint, type Point, paints, part, pleat, rounded, roundPath } from '../brushes';
import { line, moved, oval, shape } from '../picture';

/**
 * Of each paint, index 1 fills flat areas, 2 gives shades and the wider line beneath a trim, and 0
 * the narrower folds beside the shaded ones.
 */
const { skin, gold, paper, wood } = paints;

/**
 * Half widths at shoulders and waist, heights of neck and belt. A giant has 84 and 62, a child 34
 * and 33.
 */
export interface Frame {
  /**
   * Heights are y values that grow downwards, with the ground at 0, so the neck is the smaller
   * number, such as -240 against a belt of -170.
   */
  neck: number;
  shoulder: number;
  /**
   * `legs` starts at -176 whatever the frame is, so a belt higher than that leaves a gap unless
   * something else covers it.
   */
  belt: number;
  waist: number;
}

/**
 * The closed outline shared by all that covers the trunk. Both control points of the top edge lie
 * at `neck`, so its middle comes to neck + 4 while the shoulders lie at neck + 16.
 */
const chest = ({ neck, shoulder: s, belt, waist: w }: Frame) =>
  `M${-s},${neck + 16} C${-s * 0.7},${neck} ${s * 0.7},${neck} ${s},${neck + 16} C${s + 3},${neck + 38} ${w + 5},${belt - 26} ${w},${belt} H${-w} C${-w - 5},${belt - 26} ${-s - 3},${neck + 38} ${-s},${neck + 16}Z`;

/** What covers the trunk tells where neck and belt are. */
const onTrunk = ({ neck, belt }: Frame, drawing: string) => part('trunk', drawing, [0, neck], [0, belt]);

/** Its collar crosses over the chest; the head throws a shade on it. */
export function jacket(frame: Frame, tone: Paint, collar: Paint = paper, body: Paint = skin): string {
  const { neck, shoulder: s, belt, waist: w } = frame;
  const path = chest(frame);
  // A broad shaded fold on one side and a narrow one in the other tone on the other; both are
  // scaled from shoulder and waist, so they stay on the cloth of a child as of a giant.
  const folds =
    pleat(`${s * 0.5},${neck + 10} ${s * 0.62},${neck + 45} ${w * 0.4},${belt}`, 20, tone[2]) +
    pleat(`${-s * 0.66},${neck + 14} ${-s * 0.6},${neck + 45} ${-w * 0.6},${belt}`, 9, tone[0]);
  const band = (from: Point, to: Point) => line(`M${from} L${to}`, LINE, 14) + line(`M${from} L${to}`, collar[1], 9);
  // The throat and its shade come before the bands, so the collar lies over them. The bands start
  // at neck - 3, above the cloth's top edge, so the shape for `insideOf` adds a box around the
  // neck to the trunk; without it their upper ends would fall outside.
  return onTrunk(
    frame,
    lit(path, tone, { depth: 8, inside: folds + oval(7, neck + 6, s * 0.92, 25, tone[2], 'opacity=".4"') }) +
      shape(`M-13,${neck - 26} H13 L19,${neck + 8} L2,${neck + 36} L-19,${neck + 8}Z`, body[1]) +
      shape(`M-13,${neck - 26} H13 V${neck - 6} Q2,${neck + 12} -13,${neck - 6}Z`, body[2], 'opacity=".75"') +
      insideOf(
        shape(`${path} M-23,${neck - 10} H23 V${neck + 30} H-23Z`, '#000'),
        band([22, neck - 3], [-w * 0.72, belt + 6]) + band([-22, neck - 3], [w * 0.8, belt + 6]),
      ),
  );
}

/** Who fights without a shirt. */
export function bareChest(frame: Frame, tone: Paint = skin): string {
  const { neck, shoulder: s, belt } = frame;
  // The chest and the line down its middle follow the frame, but the two short strokes of the
  // belly sit a fixed 76 below the neck.
  const muscles = `M${-s * 0.66},${neck + 44} Q${-s * 0.4},${neck + 66} 0,${neck + 54} Q${s * 0.4},${neck + 66} ${s * 0.66},${neck + 44} M0,${neck + 34} V${belt - 12} M-20,${neck + 76} q10,5 16,0 M4,${neck + 76} q10,5 16,0`;
  return onTrunk(
    frame,
    lit(chest(frame), tone, {
      depth: 8,
      inside: line(muscles, tone[2], 2.8, 'opacity=".7"') + oval(7, neck + 6, s * 0.8, 24, tone[2], 'opacity=".45"'),
    }) + shape(`M-17,${neck - 26} H17 V${neck + 10} Q0,${neck + 18} -17,${neck + 10}Z`, tone[2], 'opacity=".6"'),
  );
}

/** An arm without a sleeve, round at its shoulder. */
export const bareArm = (points: string, widths: string, tone: Paint = skin) => limbPart(points, lit(along(points, widths), tone));

/** One that is bent at the elbow, in two pieces with their widths. */
export function bentArm(upper: [points: string, widths: string], lower: [points: string, widths: string], tone: Paint): string {
  // Only the shoulder and the hand go on to `limbPart`: the first point of the upper piece and the
  // last of the lower. Points must be parted by exactly one space, as an extra one at the end
  // would yield an empty point.
  const [from, to] = [upper[0].split(' ')[0]!, lower[0].split(' ').at(-1)!];
  return limbPart(`${from} ${to}`, lit([along(...upper), along(...lower)], tone, { depth: 5 }));
}

/** A breastplate of scales with plates on the shoulders. */
export function armour(frame: Frame, tone: Paint, trim: Paint = gold, stone: Paint = paints.jade): string {
  const { neck, shoulder: s, belt } = frame;
  // Enough rows to pass the belt although the first starts 20 below the neck: from -240 to -170
  // there are ceil(70 / 12) = 6, and the last lies at -160.
  const rows = Math.ceil((belt - neck) / 12);
  // A row is 13 arcs, each 13 wide, from -78 to 91; every second row is shifted by 6.5, half a
  // scale, so that the arcs interlock.
  const scales = Array.from({ length: rows }, (_, row) =>
    line(
      Array.from({ length: 13 }, (_, at) => `M${-78 + at * 13 + (row % 2) * 6.5},${neck + 20 + row * 12} q6.5,11 13,0`).join(''),
      tone[2],
      2,
      'opacity=".65"',
    ),
  );
  // The lowest and outermost of the three plates is drawn first, so that each one overlaps the one
  // below it. `side` mirrors both the place and the form.
  const plate = (side: number) =>
    [2, 1, 0]
      .map((at) =>
        moved(
          side * (s + 2 + at * 3),
          neck + 18 + at * 13,
          lit('M-24,10 C-24,-14 24,-14 26,12 C10,18 -10,18 -24,10Z', tone, {
            depth: 4,
            over: line('M-23,10 C-10,17 10,17 25,11', trim[1], 4),
          }),
          [side, 1],
        ),
      )
      .join('');
  // Order matters: collar, clasp and stone lie on the scales, and the shoulder plates come last to
  // cover the trunk's upper corners.
  return onTrunk(
    frame,
    lit(chest(frame), tone, { depth: 8, inside: scales.join('') + oval(7, neck + 6, s * 0.92, 22, tone[2], 'opacity=".4"') }) +
      lit(
        `M${-s * 0.7},${neck + 6} Q0,${neck + 34} ${s * 0.7},${neck + 6} L${s * 0.5},${neck - 8} Q0,${neck + 12} ${-s * 0.5},${neck - 8}Z`,
        trim,
        { depth: 4 },
      ) +
      lit(roundPath(0, neck + 32, 12), trim, { depth: 3 }) +
      lit(roundPath(0, neck + 32, 7), stone, { depth: 2, line: 2.4 }) +
      plate(-1) +
      plate(1),
  );
}

type Edge = readonly [left: number, right: number, y: number];

/**
 * Folds run from the belt to the waves of the hem; gold follows the hem. Long and wide it is a robe
 * or a gown.
 */
export function skirt([tl, tr, ty]: Edge, [hl, hr, hy]: Edge, tone: Paint, waves: number, trim: Paint = gold): string {
  // A point of the hem, with `t` from 0 at the left to 1 at the right. A sag of up to 8 and waves
  // of up to 7 are added to its height: from -60 to 60 at y -10 with 5 waves, t = 0.5 gives 0,5,
  // while t = 0 stays at -60,-10. `up` raises the point.
  const edge = (t: number, up = 0): Point => [
    rounded(hl + (hr - hl) * t),
    rounded(hy + Math.sin(Math.PI * t) * 8 + Math.abs(Math.sin(t * waves * Math.PI)) * 7 - up),
  ];
  // Six steps for each wave, and one point more so that the last lies at t = 1. The caller puts
  // the starting point before it. `waves` must be at least 1, as 0 would divide 0 by 0 and fill
  // the path with NaN.
  const hem = (up: number) => curve(Array.from({ length: waves * 6 + 1 }, (_, i) => edge(i / (waves * 6), up)));
  // Folds start within the middle 70% of the belt and spread towards the hem. They end 8 below it,
  // since `up` is -8, so none stops short of the edge. Their width is a share of one wave: a hem
  // 120 wide with 4 waves gives 30 * 0.4 = 12.
  const fold = (t: number, wide: number, color: string) => {
    const x = tl + (tr - tl) * (0.15 + 0.7 * t);
    return pleat(`${x},${ty} ${x * 0.55 + edge(t)[0] * 0.45},${(ty + hy) / 2} ${edge(t, -8)}`, ((hr - hl) / waves) * wide, color);
  };
  // Raised by 7, the trim keeps the shape of the hem but lies on the cloth rather than across its
  // edge.
  const border = `M${edge(0, 7)}${hem(7)}`;
  // Each wave has a shaded fold near its right end and a narrow one in the other tone about a
  // third of the way in; the first of 4 waves has them at t = 0.215 and 0.085.
  const folds = Array.from({ length: waves }, (_, i) => fold((i + 0.86) / waves, 0.4, tone[2]) + fold((i + 0.34) / waves, 0.17, tone[0]));
  return part(
    'skirt',
    lit(`M${tl},${ty} Q${tl},${(ty + hy) / 2} ${edge(0)}${hem(0)} Q${tr},${(ty + hy) / 2} ${tr},${ty}Z`, tone, {
      depth: 9,
      inside: folds.join(''),
      over: line(border, trim[2], 8, 'opacity=".5"') + line(border, trim[1], 5),
    }),
  );
}

/** Sleeve or trouser leg: no ink where it grows out of the body. */
export const limb = (points: string, widths: string, tone: Paint) => {
  // The outline stays open here and is closed only for the fill, so the end at the body is missing
  // from the edge that gets ink.
  const edge = along(points, widths, true);
  return limbPart(points, lit(`${edge}Z`, tone, { edge }));
};

/** Legs end near the ground. */
function limbPart(points: string, drawing: string) {
  // Expects points as "x,y x,y" with single spaces; only the first and the last are used, as the
  // two ends of the limb.
  const path = points.split(' ').map((point) => point.split(',').map(Number) as [number, number]);
  const [from, to] = [path[0]!, path.at(-1)!];
  // What ends lower than 76 above the ground counts as a leg: `legs` ends its limbs at -34, while
  // a hand at -150 makes an arm. An arm that hangs lower than that would be taken for a leg.
  return part(to[1] > -76 ? 'leg' : 'arm', drawing, from, to);
}

/** A wide sleeve from shoulder to wrist; it hangs below the hand. */
export function sleeve([sx, sy]: Point, [wx, wy]: Point, tone: Paint, trim: Paint = gold): string {
  // Shoulder and wrist must not coincide, as the normal below is divided by this length.
  const long = Math.hypot(wx - sx, wy - sy);
  const way = wx < sx ? -1 : 1;
  // The unit normal of the arm; `way` flips it so that it points down on either side. From 0,0 to
  // 30,40 it is -0.8,0.6, and to -30,40 it is 0.8,0.6.
  const [nx, ny] = [(-(wy - sy) / long) * way, ((wx - sx) / long) * way];
  const pointOn = (x: number, y: number): Point => [rounded(x), rounded(y)];
  // The opening reaches 15 above the wrist and 42 below it, which makes the sleeve hang. With the
  // wrist at 30,40 the corners are 42,31 and about -3.6,65.2.
  const [top, low] = [pointOn(wx - nx * 15, wy - ny * 15), pointOn(wx + nx * 42, wy + ny * 42)];
  // Runs from above the shoulder to the opening, around it and back along a sagging lower edge. It
  // isn't closed, so as `edge` it leaves out the side at the shoulder.
  const path = `M${pointOn(sx - nx * 14, sy - ny * 14)} L${top} Q${pointOn(wx + nx * 14 + way * 8, wy + ny * 14)} ${low} Q${pointOn((sx + wx) / 2 + nx * 34, (sy + wy) / 2 + ny * 34)} ${pointOn(sx + nx * 15, sy + ny * 15)}`;
  const fold = pleat(
    `${sx + nx * 6},${sy + ny * 6} ${(sx + wx) / 2 + nx * 14},${(sy + wy) / 2 + ny * 14} ${wx + nx * 24},${wy + ny * 24}`,
    15,
    tone[2],
  );
  // The same curve as the opening within `path`; change both together, or the trim leaves the edge
  // of the cloth.
  const hem = `M${top} Q${pointOn(wx + nx * 14 + way * 8, wy + ny * 14)} ${low}`;
  const drawing = lit(`${path}Z`, tone, { edge: path, depth: 7, inside: fold, over: line(hem, trim[2], 15) + line(hem, trim[1], 12) });
  // The ends given are the true shoulder and wrist, not the corners of the cloth.
  return part('arm', drawing, [sx, sy], [wx, wy]);
}

/**
 * Drawn around 0, 0 and turned there before it is moved, so x and y are the wrist itself and also
 * the point handed to `part`.
 */
export const cuff = (x: number, y: number, turn: number, tone: Paint = paper) =>
  part('cuff', moved(x, y, lit('M-15,-9 Q0,-4 15,-9 L17,9 Q0,15 -17,9Z', tone, { depth: 3, line: 2.6 }), 1, turn), [x, y]);

/**
 * Slightly wider than the waist, by 2 above and 4 below, so that it covers the sides of the trunk.
 * It counts as trunk too and has the same neck and belt points.
 */
export function sash(frame: Frame, tone: Paint): string {
  const { belt, waist: w } = frame;
  const path = `M${-w - 2},${belt - 13} Q0,${belt - 4} ${w + 2},${belt - 13} L${w + 4},${belt + 9} Q0,${belt + 18} ${-w - 4},${belt + 9}Z`;
  return onTrunk(frame, lit(path, tone));
}

/** Feet point outwards, those of fighters at their foe. */
export const boot = (x: number, y: number, side: 1 | -1, tone: Paint = wood) =>
  part(
    'boot',
    moved(
      x,
      y,
      lit('M-15,-44 H15 L16,-16 C24,-14 36,-8 37,0 Q37,5 32,5 H-16 Q-19,-4 -16,-14Z', tone) +
        lit('M-18,-51 Q0,-45 18,-51 L19,-39 Q0,-32 -19,-39Z', gold, { depth: 3, line: 2.6 }),
      [cutting()?.side ?? side, 1],
    ),
    [x, y - 34],
  );

/** The tip of a shoe below a long hem. */
export const shoe = (x: number, tone: Paint = paints.ink) =>
  part('skirt', oval(x, -6, 24, 9, tone[1], `stroke="${LINE}" stroke-width="3"`));

/** An upright shaft of a spear, a staff or a banner. */
export const pole = (x: number, from: number, to: number, turn = 0, tone: Paint = wood) =>
  moved(x, 0, lit(`M-5,${from} H5 V${to} H-5Z`, tone, { depth: 3, line: 2.8 }), 1, turn);

/** Two legs in boots; `apart` is how far the feet stand from the middle. */
export const legs = (trousers: Paint, boots: Paint, apart = 36, thick = 36) =>
  part('skirt', lit(`M${-apart},-176 H${apart} L${apart * 0.5 + thick * 0.5},-108 Q0,-92 ${-apart * 0.5 - thick * 0.5},-108Z`, trousers)) +
  ([1, -1] as const)
    .map(
      (side) =>
        limb(
          `${side * apart * 0.5},-120 ${side * apart * 0.78},-74 ${side * (apart - 2)},-34`,
          `${thick} ${thick - 4} ${thick - 8}`,
          trousers,
        ) + boot(side * apart, 0, side, boots),
    )
    .join('');

/** The lower half of a long coat that is open in front. */
export function coatTails({ belt, waist: w }: Frame, tone: Paint, trim: Paint, hem = -34): string {
  // One half, mirrored by `side`. The gap in front widens from 12 at the belt to 28 near the hem.
  const half = (side: number) => {
    // Only the front and the hem, because the trim follows this line; the outer side, up to the
    // waist, is added for the fill alone.
    const edge = `M${side * 6},${belt + 8} L${side * 14},${hem - 6} C${side * 40},${hem + 8} ${side * 68},${hem + 8} ${side * (w + 56)},${hem}`;
    return lit(`${edge} C${side * (w + 40)},${hem - 46} ${side * (w + 16)},${belt + 40} ${side * w},${belt - 4}Z`, tone, {
      depth: 8,
      inside:
        pleat(`${side * w * 0.5},${belt} ${side * 34},${(belt + hem) / 2} ${side * 46},${hem + 6}`, 20, tone[2]) +
        pleat(`${side * w * 0.8},${belt} ${side * 56},${(belt + hem) / 2} ${side * 76},${hem + 6}`, 14, tone[2]),
      over: line(edge, trim[2], 13) + line(edge, trim[1], 9),
    });
  };
  return part('skirt', half(-1) + half(1));
}

/** A cloak behind the shoulders, down to the ground. */
export const cape = (half: number, tone: Paint, trim: Paint = gold) => part('back', cloth(half, tone, trim));
/**
 * The shoulders are fixed at 34 to each side and -250, whatever the frame; `half` sets only the
 * spread at the ground. Folds fan out with it: for a half of 100 the outermost runs through x =
 * 28, 49 and 70.
 */
const cloth = (half: number, tone: Paint, trim: Paint) =>
  lit(
    `M-34,-250 C-70,-230 ${-half * 0.8},-140 ${-half},-16 Q${-half * 0.5},2 0,-6 Q${half * 0.5},2 ${half},-16 C${half * 0.8},-140 70,-230 34,-250Z`,
    tone,
    {
      depth: 10,
      inside: [-0.7, -0.35, 0.35, 0.7].map((at) => pleat(`${at * 40},-240 ${at * half * 0.7},-130 ${at * half},-8`, 24, tone[2])).join(''),
      over: line(`M${-half},-20 Q${-half * 0.5},-4 0,-12 Q${half * 0.5},-4 ${half},-20`, trim[1], 6),
    },
  );

// ---- hands: the grip or the wrist is at 0, 0 ----------------------------------------------------

const gestures = {
  /** Around an upright stick. */
  grip: (tone: Paint = skin) =>
    lit('M-16,-9 C-14,-19 10,-20 16,-12 C21,-2 19,12 10,16 C-6,19 -20,9 -16,-9Z', tone, { depth: 3, line: 2.6 }) +
    line('M-2,-8 Q7,-6 13,-8 M-3,0 Q7,2 15,0 M-3,8 Q5,10 12,8', tone[2], 2) +
    lit('M-15,-3 C-14,-12 -4,-16 3,-12 C6,-9 2,-4 -4,-4 C-8,-2 -12,1 -15,4Z', tone, { depth: 2, line: 2.4 }),
  /** Open, to the right; something floats above it. Palm, three fingers and the thumb. */
  open: (tone: Paint = skin) =>
    lit(
      [
        along('-4,2 14,5 26,2', '17 20 15'),
        ...[4, -3, -10].map((y, i) => along(`21,${y + 3 - i} 37,${y} ${46 - i * 4},${y - 9}`, '9 8 6')),
        along('6,-3 12,-14 19,-21', '10 9 6.4'),
      ],
      tone,
      { depth: 3, line: 2.6 },
    ),
  /** Raised, its palm towards us; with claws if they have a colour. */
  raised: (tone: Paint = skin, claws?: string) => {
    // Turn in degrees and length of each finger; the outer two are shorter.
    const fingers = [-24, -9, 6, 20].map((turn, at) => [turn, at === 0 || at === 3 ? 27 : 33] as const);
    // Fingers start at turn * 0.45 on the line y = -10, and the cosine is subtracted because y
    // grows downwards. A turn of 20 and a length of 27 end at about 18.2,-35.4. Palm, fingers and
    // claws share this base, so a change here moves fingers and claws together.
    const tip = (turn: number, long: number) => {
      const angle = (turn * Math.PI) / 180;
      return `${rounded(turn * 0.45 + Math.sin(angle) * long)},${rounded(-10 - Math.cos(angle) * long)}`;
    };
    // Starts 5 short of the fingertip and ends 20 beyond it. It may be called only when `claws` is
    // given.
    const nail = (turn: number, long: number) =>
      lit(along(`${tip(turn, long - 5)} ${tip(turn, long + 9)} ${tip(turn, long + 20)}`, '8 6 1'), [claws!, claws!, '#8c94b0'], {
        depth: 1,
        line: 2.4,
      });
    // Claws come first, so that the fingers cover their roots.
    return (
      (claws ? fingers.map((finger) => nail(...finger)).join('') : '') +
      lit(
        [
          'M-15,-14 C-10,-20 10,-20 15,-14 C18,0 14,12 8,18 H-8 C-14,12 -18,0 -15,-14Z',
          ...fingers.map(([turn, long]) => along(`${rounded(turn * 0.45)},-10 ${tip(turn, long)}`, '11 9')),
          along('12,4 24,-4 30,-16', '11 10 7'),
        ],
        tone,
        { depth: 3, line: 2.6 },
      ) +
      line('M-7,2 Q0,8 8,0', tone[2], 2.2)
    );
  },
  /** One finger up. */
  point: (tone: Paint = skin) =>
    lit([along('0,4 -1,-34', '10 8'), 'M-13,-4 C-12,-14 12,-14 14,-4 C16,8 10,18 0,18 C-10,18 -16,8 -13,-4Z'], tone, {
      depth: 3,
      line: 2.6,
    }) + line('M1,0 H12 M0,7 H11', tone[2], 2),
};

/**
 * Every gesture is drawn around its grip or wrist, so its single joint is 0, 0.
 */
const hand = (drawing: string) => part('hand', drawing, [0, 0]);

/**
 * A tone left out arrives as undefined, which lets the default of the gesture, skin, take effect.
 */
export const hands = {
  grip: (tone?: Paint) => hand(gestures.grip(tone)),
  open: (tone?: Paint) => hand(gestures.open(tone)),
  raised: (tone?: Paint, claws?: string) => hand(gestures.raised(tone, claws)),
  point: (tone?: Paint) => hand(gestures.point(tone)),
};
