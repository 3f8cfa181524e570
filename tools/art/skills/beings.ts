/**
 * Animals, ghosts and people as skills show them: mostly heads that look at us, 100 x 100 around
 * the point 0, 0.
 */

import { along, around, ball, both, even, LINE, lit, type Paint, paints, rod, roundPath, shine, solid, spark, times } from '../brushes';
import { disc, line, moved, oval, shape } from '../picture';

/**
 * These serve mainly as defaults for the parameters below. skillPictures calls a motif without
 * arguments, so where one of these functions is used there directly, its defaults decide the
 * colours of the finished picture.
 */
const { gold, red, white, ink, orange, green, jade, pink, blue, purple, wood, stone, yellow } = paints;
/**
 * The three colours run from light to dark, and the drawings rely on that order: they pick
 * paint[0] for highlights, paint[1] for flat patches and paint[2] for creases and shadows.
 */
const fur: Paint = ['#f4f6ff', '#a8b4d0', '#4c5a84'];
const hide: Paint = ['#e8b078', '#a4683c', '#4a2820'];

/** Eyes that glow, slanted towards the nose. */
const glare = (x: number, y: number, size: number, color = '#ffe25a') =>
  both(
    moved(
      x,
      y,
      shine(0, 0, 11, color, 'a0') +
        shape('M-9,-2 C-4,6 6,7 10,-5 C2,-5 -4,-5 -9,-2Z', color, `stroke="${LINE}" stroke-width="2.4"`) +
        shape('M1,-4.6 C4,-2 4,2 2,5 C-1,2 -1,-2 1,-4.6Z', LINE),
      size,
    ),
  );
/** Friendly ones. */
const dots = (x: number, y: number, size = 4.4) => both(oval(x, y, size, size * 1.3, LINE) + disc(x - 1.4, y - 2.2, size * 0.4, '#fff'));

/**
 * SVG paints in the order of the text, so the ears come first, then the head over their roots,
 * then muzzle, eyes and nose. The paths given to solid and even describe the right half only, from
 * x = 0 down the side and back to x = 0; moving an end off that axis would spoil the seam in the
 * middle.
 */
export const wolf = (paint: Paint = fur, eyes = '#ffe25a') =>
  both(lit('M12,-26 L36,-52 C42,-34 42,-18 38,-4Z', paint, { depth: 5 }) + shape('M22,-26 L34,-42 C37,-30 36,-20 34,-14Z', '#c87c94')) +
  solid('M0,-30 C14,-32 30,-26 36,-8 L46,8 L36,10 L42,24 L26,24 L18,40 C12,48 6,50 0,50', paint, { depth: 7 }) +
  solid('M0,2 C8,4 16,12 18,26 C16,40 8,46 0,46', white, { depth: 4, line: 2.4 }) +
  glare(17, -4, 1, eyes) +
  shape(even('M0,20 L9,20 C8,28 4,30 0,31'), LINE) +
  line('M0,30 V38 M-9,40 Q0,34 9,40', LINE, 2.6);

/** One that howls at the moon. */
export const howl = (paint: Paint = blue) =>
  disc(0, -4, 44, '#fff2cc') +
  disc(14, -18, 6, '#f0d498') +
  disc(-20, 10, 8, '#f0d498') +
  lit(
    'M-6,50 C-14,20 -12,2 -4,-10 C-6,-18 -10,-24 -16,-28 C-8,-32 0,-34 6,-44 L12,-34 L22,-40 C22,-26 22,-14 18,-4 C26,14 34,30 34,50Z',
    paint,
    { depth: 8 },
  );

/**
 * An empty eyes string is falsy and gives two closed lids, drawn as curved lines; a colour opens
 * them through glare. The lids are written out for both sides because they stand outside both.
 * nineTails leaves eyes at its default, so its small fox sleeps.
 */
export const fox = (paint: Paint = orange, chin: Paint = white, eyes = '') =>
  both(lit('M8,-24 L34,-52 C42,-32 40,-14 34,0Z', paint, { depth: 5 }) + shape('M20,-24 L32,-42 C35,-30 34,-20 30,-12Z', LINE)) +
  solid('M0,-26 C16,-30 34,-16 40,4 L48,14 C34,16 16,30 0,48', paint, { depth: 7 }) +
  solid('M0,14 C10,12 28,6 44,12 C30,18 14,32 0,46', chin, { depth: 4, line: 2.4 }) +
  (eyes ? glare(17, -2, 0.94, eyes) : line('M-26,-4 Q-18,4 -10,2 M26,-4 Q18,4 10,2', LINE, 4)) +
  disc(0, 40, 5.4, LINE);

/** Nine tails with a light on each. */
export const nineTails = (paint: Paint = white, tip: Paint = orange) =>
  times(9, (i) =>
    moved(
      0,
      34,
      solid('M0,-80 C18,-62 16,-28 0,0', paint, { depth: 5, over: shape('M-20,-84 H20 V-58 Q0,-66 -20,-58Z', tip[1]) }),
      0.94,
      [-76, 76, -57, 57, -38, 38, -19, 19, 0][i],
    ),
  ) + moved(0, 26, fox(paint, white), 0.52);

/**
 * Without a colour for the eyes this one gets friendly dots, not closed lids as the fox does; roar
 * passes a colour to make it glare. The stripes share one path in which each mark off the middle
 * has a twin with the opposite x, such as -12 and 12, so change them in pairs.
 */
export const tiger = (paint: Paint = orange, eyes = '') =>
  both(ball(32, -30, 14, paint) + disc(32, -30, 6, LINE)) +
  solid('M0,-40 C30,-42 46,-20 46,4 C46,32 24,46 0,48', paint, { depth: 8 }) +
  solid('M0,8 C12,4 26,10 26,24 C24,38 12,44 0,44', white, { depth: 4, line: 2.4 }) +
  line('M0,-38 V-22 M-12,-36 L-9,-22 M12,-36 L9,-22 M-45,-2 H-32 M45,-2 H32 M-44,12 L-32,10 M44,12 L32,10', LINE, 5) +
  (eyes ? glare(18, -6, 1, eyes) : dots(17, -4, 5)) +
  shape(even('M0,10 L10,10 C8,18 4,20 0,21'), '#e0607c', `stroke="${LINE}" stroke-width="2.4"`) +
  line('M0,21 V28 M-12,30 Q-5,36 0,28 Q5,36 12,30', LINE, 3);

/**
 * Reuses the whole tiger, lifted by 4, and lays an open mouth over its closed one. The nose ends
 * at 21 - 4 = 17 and the top of the red mouth passes the middle at 17.5, so the nose stays visible
 * while the lines beneath it vanish. The teeth come last or the mouth would hide them.
 */
export const roar = (paint: Paint = orange) =>
  moved(0, -4, tiger(paint, '#fff07a')) +
  lit('M-20,22 C-10,16 10,16 20,22 C22,42 12,50 0,50 C-12,50 -22,42 -20,22Z', red, { depth: 4 }) +
  both(shape('M16,21 L9,20 L11,32Z M15,42 L9,46 L10,36Z', '#fff', `stroke="${LINE}" stroke-width="2"`));

/**
 * The four toe centres stand here twice, first for the toes and again for the small ovals on them.
 * Move both together: an oval of 6 by 8 sits in the middle of a toe of 13 by 16 or 17 only while
 * the points agree.
 */
export const paw = (paint: Paint = hide, pad: Paint = pink) =>
  lit(
    [
      roundPath(0, 16, 31, 28),
      roundPath(-30, -12, 13, 16),
      roundPath(-11, -30, 13, 17),
      roundPath(11, -30, 13, 17),
      roundPath(30, -12, 13, 16),
    ],
    paint,
    { depth: 5 },
  ) +
  solid('M0,2 C12,2 20,16 18,26 C12,32 6,28 0,28', pad, { depth: 3, line: 2.6 }) +
  [
    [-30, -12],
    [-11, -30],
    [11, -30],
    [30, -12],
  ]
    .map(([x, y]) => oval(x, y, 6, 8, pad[1]))
    .join('');

/**
 * The nose ring is one path stroked twice, dark at 7 and gold at 3.6, which leaves a dark rim of
 * (7 - 3.6) / 2 = 1.7 on either side. Horns and ears come before the head so that it covers their
 * roots.
 */
export const bull = (paint: Paint = hide, horn: Paint = paints.paper) =>
  both(
    lit('M22,-24 C40,-26 50,-38 48,-54 C60,-34 54,-8 28,-8Z', horn, { depth: 4 }) +
      lit('M28,-10 C40,-14 50,-8 52,0 C44,8 34,6 28,0Z', paint, { depth: 3 }),
  ) +
  solid('M0,-34 C20,-36 32,-24 32,-6 C32,10 26,22 24,34 C18,46 8,48 0,48', paint, { depth: 8 }) +
  solid('M0,16 C16,14 28,22 26,36 C20,48 10,50 0,50', pink, { depth: 4 }) +
  glare(16, -8, 1) +
  both(oval(10, 30, 4.4, 6, LINE)) +
  line('M-10,40 A10,9 0 0 0 10,40', LINE, 7) +
  line('M-10,40 A10,9 0 0 0 10,40', gold[1], 3.6);

/**
 * The snout takes the head's darkest colour for its middle and dark tones; in the head's own paint
 * it would hardly stand out from the face behind it.
 */
export const pig = (paint: Paint = pink) =>
  both(lit('M14,-30 C22,-48 40,-48 44,-40 C44,-24 36,-14 28,-12Z', paint, { depth: 4 })) +
  lit(roundPath(0, 2, 43, 40), paint, { depth: 8 }) +
  dots(19, -8, 4.4) +
  lit(roundPath(0, 14, 19, 14), [paint[0], paint[2], paint[2]], { depth: 3 }) +
  both(oval(7, 14, 3.4, 5.4, LINE)) +
  line('M-9,32 Q0,38 9,32', LINE, 3);

/**
 * The eyes come before the head, which then overlaps the lower part of their balls: a ball reaches
 * down to -28 + 16 = -12, while the head's edge there lies at about -22. Drawn afterwards, they
 * would sit on the face instead of rising from behind it.
 */
export const frog = (paint: Paint = green) =>
  both(ball(22, -28, 16, paint) + disc(22, -28, 9, '#fff', `stroke="${LINE}" stroke-width="2.4"`) + disc(22, -27, 5, LINE)) +
  solid('M0,-26 C30,-26 50,-6 48,16 C42,38 20,44 0,44', paint, { depth: 8 }) +
  solid('M0,18 C20,18 30,22 32,28 C24,40 12,43 0,43', paints.bamboo, { depth: 4, line: 2.4 }) +
  line('M-38,10 Q0,28 38,10', LINE, 3.4) +
  both(disc(6, -2, 1.8, LINE));

/**
 * Each dark patch is an oval around its own 0, 0, so the turn of 24 degrees tilts it in place
 * before moved carries it to 18, -2. both wraps the finished eye, so the other patch leans the
 * opposite way. The leaf stands outside both, as there is one, and lies in front.
 */
export const panda = () =>
  both(ball(30, -30, 13, ink)) +
  lit(roundPath(0, 2, 44, 40), white, { depth: 8 }) +
  both(moved(18, -2, oval(0, 0, 10, 12, ink[2]), 1, 24) + disc(17, -4, 3.4, '#fff')) +
  oval(0, 14, 6, 4.4, LINE) +
  line('M0,18 V24 M-9,26 Q0,32 9,26', LINE, 3) +
  lit('M18,44 C24,30 40,26 50,30 C46,44 34,50 18,44Z', green, { depth: 3, line: 2.4 });

/**
 * The paint changes the fur and eye the iris, which is one flat colour and not a set of three.
 * Inner ears, cheeks and nose stay pink whatever is passed.
 */
export const rabbit = (paint: Paint = white, eye = '#d83c4c') =>
  both(
    lit('M6,-24 C0,-48 10,-58 18,-54 C28,-46 26,-26 20,-16Z', paint, { depth: 4 }) +
      shape('M12,-26 C10,-42 14,-48 17,-46 C21,-40 20,-30 17,-22Z', pink[1]),
  ) +
  lit(roundPath(0, 12, 37, 34), paint, { depth: 8 }) +
  both(oval(15, 6, 4.4, 6, eye) + disc(14, 3.6, 1.8, '#fff') + oval(25, 18, 6, 4, pink[1])) +
  shape(even('M0,14 L5,14 L0,20'), pink[2]) +
  line('M0,20 V25 M-7,27 Q-3,31 0,25 Q3,31 7,27', LINE, 2.6);

/**
 * The antlers are the same path twice, 10 wide in dark and then 5 wide in the horn's colour,
 * leaving a rim of 2.5 on each side. Edit both copies alike, or the rim slips away from the
 * antler.
 */
export const deer = (paint: Paint = hide, horn: Paint = paints.paper) =>
  both(
    line('M10,-24 C18,-34 26,-38 28,-54 M18,-33 C28,-32 38,-34 44,-46 M26,-42 L18,-54', LINE, 10) +
      line('M10,-24 C18,-34 26,-38 28,-54 M18,-33 C28,-32 38,-34 44,-46 M26,-42 L18,-54', horn[1], 5) +
      lit('M16,-16 C30,-24 42,-20 46,-12 C38,-4 26,-4 18,-6Z', paint, { depth: 3 }),
  ) +
  solid('M0,-28 C18,-28 24,-14 22,2 C18,20 14,38 10,46 C6,50 3,50 0,50', paint, { depth: 7 }) +
  dots(14, -4, 4.6) +
  shape(even('M0,34 L8,36 C8,44 4,46 0,46'), LINE) +
  shape(even('M0,-18 L4,-10 L0,0'), white[0]);

/**
 * A side view facing left, so nothing is mirrored and there is a single eye and nostril. The mane
 * comes first and shows only where head and neck don't cover it; the bridle goes over both.
 */
export const horse = (paint: Paint = blue, mane: Paint = ink) =>
  lit('M-8,-50 C16,-58 34,-34 30,-4 C34,18 40,36 44,52 H4Z', mane, { depth: 6 }) +
  lit(
    'M-2,-38 L2,-54 L12,-38 C28,-24 28,6 34,52 H-6 C-4,38 -2,26 2,14 C-6,20 -14,24 -22,30 C-30,34 -42,26 -40,16 C-34,4 -26,-6 -22,-16 C-18,-28 -10,-36 -2,-38Z',
    paint,
    { depth: 8 },
  ) +
  oval(-8, -16, 4, 5.4, LINE) +
  disc(-9.4, -18, 1.6, '#fff') +
  disc(-34, 18, 2.6, LINE) +
  rod('M-26,-4 C-16,4 -8,8 2,10 M-14,-28 L2,12', red, 4, 3.4);

/**
 * Nine spikes of the mane stand 360 / 9 = 40 degrees apart, and the 20 is half such a step. They
 * are drawn first, so the head hides their inner ends. The jaw's paint repeats the lightest colour
 * and ends on the middle one, which keeps it brighter than the face around it.
 */
export const dragon = (paint: Paint = jade, mane: Paint = blue, horn: Paint = gold) =>
  around(9, solid('M0,-52 L11,-30 L0,-26', mane, { depth: 3, line: 2.6 }), 20) +
  both(lit('M10,-26 C18,-34 22,-44 20,-56 C34,-46 36,-28 24,-16Z', horn, { depth: 4 })) +
  solid('M0,-30 C18,-32 32,-20 34,-2 C34,12 26,16 24,26 C22,42 10,46 0,46', paint, { depth: 8 }) +
  solid('M0,12 C12,10 26,16 25,28 C20,42 10,45 0,45', [paint[0], paint[0], paint[1]], { depth: 4, line: 2.6 }) +
  glare(16, -8, 1.04) +
  both(oval(10, 21, 4, 3, LINE) + line('M22,24 C36,20 42,30 50,24', LINE, 5) + line('M22,24 C36,20 42,30 50,24', horn[1], 2.6)) +
  line('M-16,34 Q0,40 16,34', LINE, 3);

/** It winds; also as a snake. */
export const serpent = (paint: Paint = green, eye = '#ff5a4c') =>
  lit(along('-30,44 20,44 34,26 4,12 -28,2 -20,-24 14,-26 30,-38', '4 12 16 17 17 17 16 18'), paint, { depth: 6 }) +
  line('M-20,40 H10 M26,30 L16,20 M-6,12 L-20,6 M-22,-8 L-14,-20', paint[0], 4, 'stroke-dasharray="2 8"') +
  moved(
    30,
    -38,
    lit('M-14,-6 C-10,-16 8,-18 18,-8 C24,-2 20,8 10,10 C0,12 -14,8 -14,-6Z', paint, { depth: 4 }) +
      disc(6, -5, 3.4, eye, `stroke="${LINE}" stroke-width="1.8"`) +
      line('M19,2 L30,4 M30,4 l6,-4 M30,4 l5,4', red[1], 3),
  );

/**
 * Legs and shell are both moved down by 4, so a leg's centre lies 30 across and 27 along from the
 * shell's, about 40 away. The shell's radius is 38 and it is drawn later, so roughly the outer
 * half of each leg shows. The spokes start at the corners of the hexagon that ends the path: those
 * six points are written twice and must agree.
 */
export const turtle = (paint: Paint = jade, shell: Paint = green) =>
  [-1, 1]
    .map((way) => [-1, 1].map((down) => moved(0, 4, lit(roundPath(way * 30, down * 27, 12, 14), paint, { depth: 4 }))).join(''))
    .join('') +
  lit(roundPath(0, -40, 13, 14), paint, { depth: 4 }) +
  both(disc(5, -44, 2.2, LINE)) +
  lit(roundPath(0, 4, 38, 38), shell, { depth: 8 }) +
  line(
    `${times(6, (at) => `M${[0, 12, 12, 0, -12, -12][at]},${[-10, -4, 12, 18, 12, -4][at]} L${[0, 33, 33, 0, -33, -33][at]},${[-34, -16, 24, 42, 24, -16][at]}`)}M0,-10 L12,-4 V12 L0,18 L-12,12 V-4Z`,
    LINE,
    2.8,
  );

/** Wings spread, tail below. */
export const phoenix = (paint: Paint = orange, tip: Paint = red) =>
  shine(0, -4, 54, '#ffd070', 'c0') +
  both(
    times(6, (i) =>
      moved(
        6,
        -4 + i * 2,
        lit('M0,0 C12,-16 34,-26 52,-24 C44,-8 22,6 0,6Z', i % 2 ? paint : tip, { depth: 4, line: 2.6 }),
        1 - i * 0.1,
        -56 + i * 21,
      ),
    ),
  ) +
  times(3, (at) => moved(0, 14, solid('M0,0 C10,14 9,28 0,40', at === 2 ? paint : tip, { depth: 4, line: 2.6 }), 1, [26, -26, 0][at])) +
  solid('M0,-34 C11,-32 14,-14 12,4 C10,18 4,24 0,26', paint, { depth: 5 }) +
  solid('M0,-54 L6,-44 L11,-48 L10,-34 C8,-26 4,-24 0,-24', paint, { depth: 3 }) +
  both(disc(4, -36, 2, LINE)) +
  shape('M-3,-31 H3 L0,-24Z', yellow[1], `stroke="${LINE}" stroke-width="1.8"`);

/**
 * Painted from back to front: far wing, body, neck, then the head. Head, crown and beak are placed
 * by hand around the neck's last point, -32, 44, so they have to follow when the neck is bent
 * otherwise. The concat closes the neck's path.
 */
export const crane = () =>
  lit('M-4,10 C-24,-2 -44,-8 -54,-26 C-30,-26 -6,-20 8,-6Z', white, { depth: 6 }) +
  shape('M-54,-26 C-46,-10 -34,-2 -20,2 L-30,-20Z', ink[1]) +
  lit('M-10,14 C4,-6 24,-10 40,-4 C50,6 46,16 34,22 C16,30 -2,26 -10,14Z', white, { depth: 6 }) +
  lit(along('-2,10 -22,18 -20,36 -32,44', '13 9 8 9', true).concat('Z'), white, { depth: 3 }) +
  disc(-33, 42, 6, white[0], `stroke="${LINE}" stroke-width="2.4"`) +
  disc(-34, 38, 3.6, red[1]) +
  shape('M-38,42 L-54,50 L-36,47Z', ink[1]) +
  lit('M34,2 C46,0 54,8 56,18 C46,22 38,20 32,16Z', ink, { depth: 3 }) +
  line('M16,24 L24,52 M26,22 L38,48', LINE, 3.4);

/**
 * The ragged edge of the feathers is passed as inside and not appended, because its corners at x =
 * -40 and y = 52 lie beyond the body, whose outline starts at -30, 50. As a separate shape on top
 * it would stick out there.
 */
export const eagle = () =>
  lit('M-30,50 C-38,10 -26,-40 14,-42 C38,-42 46,-22 44,-8 C40,-2 34,-2 28,0 C26,18 34,34 40,50Z', white, {
    depth: 8,
    inside: shape('M-40,52 L-34,22 L-22,34 L-14,20 L-2,34 L8,20 L20,34 L30,22 L44,52Z', hide[1]),
  }) +
  lit('M24,-18 C44,-22 54,-8 48,12 C42,4 34,2 26,2Z', yellow, { depth: 4 }) +
  oval(14, -18, 6, 5, yellow[1], `stroke="${LINE}" stroke-width="2.4"`) +
  disc(15, -18, 2.6, LINE) +
  line('M2,-28 L24,-24', LINE, 5);

/** A bird that flies; black it is a raven, violet a nightingale. */
export const bird = (paint: Paint = ink, wing: Paint = purple) =>
  lit('M-52,20 C-34,14 -26,8 -18,0 C-6,-16 16,-20 30,-14 L48,-8 L34,-2 C28,18 4,26 -16,20 C-28,28 -40,30 -52,20Z', paint, { depth: 7 }) +
  lit('M-10,2 C-24,-20 -22,-42 -12,-54 C4,-44 18,-22 16,-2Z', wing, { depth: 6 }) +
  line('M-8,-40 C-2,-28 2,-18 4,-6 M-15,-28 C-10,-18 -6,-10 -4,-2', wing[2], 2.6) +
  disc(26, -8, 3, '#fff') +
  disc(26.6, -8, 1.6, LINE) +
  shape('M34,-12 L50,-8 L35,-3Z', gold[1], `stroke="${LINE}" stroke-width="2"`);

/**
 * The body's paint starts at the wings' middle colour and ends in ink, one step darker, so that it
 * stands out before them. The eyes need the size 0.5: glare draws from -9 to 10, which here
 * becomes 1.5 to 11, whereas at full size each eye would cross the middle by 3.
 */
export const bat = (paint: Paint = purple) =>
  both(lit('M6,-4 C16,-28 34,-34 54,-28 C46,-16 48,-4 50,8 C40,2 34,6 30,16 C24,8 16,8 10,18Z', paint, { depth: 6 })) +
  solid('M0,-18 L8,-30 L12,-12 C16,6 10,24 0,30', [paint[1], paint[2], ink[2]], { depth: 4 }) +
  glare(6, -4, 0.5);

/**
 * With the empty default the sockets stay dark; a colour puts a disc of radius 4 into each, well
 * inside the socket of 11 by 12.
 */
export const skull = (paint: Paint = paints.bone, eye = '') =>
  solid('M0,-44 C30,-44 44,-24 42,-2 C40,12 32,16 28,22 L26,42 C18,48 8,48 0,48', paint, { depth: 8 }) +
  both(oval(17, 0, 11, 12, LINE) + (eye ? disc(17, 1, 4, eye) : '')) +
  shape(even('M0,12 L6,24 L0,22'), LINE) +
  line('M-14,34 V46 M0,32 V48 M14,34 V46', LINE, 3);

/**
 * The hem waves differently on the left and the right, so the outline is written whole and given
 * to lit; just the eyes are mirrored.
 */
export const ghost = (paint: Paint = white) =>
  shine(0, 0, 54, '#c8e0ff', 'c0') +
  lit('M-34,44 C-40,0 -34,-46 0,-46 C34,-46 40,0 36,40 C28,50 24,34 16,40 C8,52 2,38 -4,42 C-12,52 -20,36 -34,44Z', paint, { depth: 8 }) +
  both(oval(13, -12, 5.4, 8, LINE)) +
  oval(0, 8, 6, 8, LINE);

/** Small lights with faces. */
export const spirits = (paint: Paint = yellow) =>
  shine(0, 0, 50, '#fff8d0', 'ff') +
  spark(0, 0, 22) +
  times(7, (at) =>
    moved(Math.round(Math.cos(at * 0.9) * 37), Math.round(Math.sin(at * 0.9) * 37), ball(0, 0, 9, paint) + both(disc(3, 0, 1.5, LINE))),
  );

/** Somebody under a straw hat, from behind. */
export const wanderer = (coat: Paint = blue) =>
  solid('M0,-20 C18,-18 28,10 34,48 C20,54 8,50 0,50', coat, {
    depth: 8,
    inside: line('M-10,0 L-16,50 M8,0 L14,50', coat[2], 3, 'opacity=".6"'),
  }) +
  rod('M-30,-14 L34,40', wood, 5) +
  solid('M0,-50 C14,-40 34,-24 48,-14 C30,-6 14,-6 0,-6', yellow, {
    depth: 5,
    inside: line('M0,-50 L-24,-8 M0,-50 L24,-8 M0,-50 V-6', yellow[2], 2.4),
  });

/**
 * Hair and topknot follow the head's ball: the hair's lower corners at x = -17 and 17 match its
 * radius of 17. The last ball is skin again, the joined hands, and must stay after the coat to be
 * seen.
 */
export const sage = (coat: Paint = jade) =>
  shine(0, -4, 54, '#f4ffd8', 'd0') +
  solid('M0,-8 C18,-8 24,6 26,18 C42,22 50,32 48,42 C30,50 14,48 0,48', coat, { depth: 7 }) +
  ball(0, -24, 17, paints.skin) +
  shape('M-17,-26 C-16,-46 16,-46 17,-26 C8,-34 -8,-34 -17,-26Z', LINE) +
  disc(0, -45, 6, LINE) +
  line('M-8,-22 Q-5,-19 -2,-22 M8,-22 Q5,-19 2,-22 M-3,-14 Q0,-12 3,-14', LINE, 2) +
  ball(0, 24, 8, paints.skin);

/**
 * The heavy brows come before the eyes, so that the glow spreads over them. Fangs and teeth follow
 * the dark mouth, since it would cover them; the fangs rise from its corners at y = 22 up to 8,
 * beside the nose.
 */
export const demon = (paint: Paint = red) =>
  both(lit('M14,-28 C30,-32 36,-44 34,-56 C48,-40 44,-16 26,-12Z', gold, { depth: 4 })) +
  solid('M0,-38 C26,-38 42,-20 40,4 C38,30 20,46 0,50', paint, { depth: 8 }) +
  line('M-32,-22 L-8,-10 M32,-22 L8,-10', LINE, 9) +
  glare(17, -2, 1.05) +
  ball(0, 12, 7, paint) +
  lit('M-22,22 C-10,18 10,18 22,22 C18,38 -18,38 -22,22Z', ink, { depth: 2 }) +
  both(shape('M15,22 L9,21 L11,8Z', '#fff', `stroke="${LINE}" stroke-width="2"`)) +
  line('M-10,24 V32 M0,24 V34 M10,24 V32', '#fff', 4);

// ---- hands --------------------------------------------------------------------------------------

export const fist = (paint: Paint = paints.skin, sleeve: Paint = red) =>
  lit('M-20,26 H20 L24,52 H-24Z', sleeve, { depth: 4 }) +
  lit('M-32,-14 C-34,-34 -16,-38 -8,-34 C-2,-42 12,-40 16,-34 C28,-38 36,-28 34,-14 C36,6 30,24 18,32 H-18 C-30,24 -34,6 -32,-14Z', paint, {
    depth: 7,
  }) +
  line('M-9,-32 V-8 M6,-34 V-8 M20,-30 V-8', paint[2], 3) +
  lit('M-33,-4 C-22,-12 6,-10 14,-4 C20,4 14,14 4,12 C-8,10 -20,12 -30,10Z', paint, { depth: 3, line: 2.8 });

/**
 * Fingers and palm form one list for lit. Each finger starts at y = 0 or lower, at or below the
 * palm's top edge, and tapers towards its tip, so no gap opens at the knuckles. The hand is drawn
 * after the sleeve and covers its edge, reaching down to 36 where the sleeve begins at 30.
 */
export const palm = (paint: Paint = paints.skin, sleeve: Paint = blue) =>
  lit('M-18,30 H20 L24,52 H-22Z', sleeve, { depth: 4 }) +
  lit(
    [
      along('-16,4 -24,-36', '15 12'),
      along('-5,0 -7,-46', '15 12'),
      along('7,0 10,-44', '15 12'),
      along('17,4 26,-32', '14 11'),
      along('-14,20 -40,0', '18 12'),
      'M-24,0 H24 C28,20 22,32 16,36 H-14 C-24,30 -26,16 -24,0Z',
    ],
    paint,
    { depth: 5 },
  ) +
  line('M-12,14 Q4,6 18,16 M-8,26 Q4,18 14,26', paint[2], 2.6);

/** Two fingers that lead a sword from afar. */
export const spellHand = (paint: Paint = paints.skin, sleeve: Paint = white) =>
  shine(4, -40, 24, '#fff4a0', 'f0') +
  spark(4, -46, 12) +
  lit('M-18,30 H18 L24,52 H-24Z', sleeve, { depth: 4 }) +
  lit(
    [
      along('-2,4 -1,-42', '14 11'),
      along('10,4 12,-40', '14 11'),
      'M-22,-4 C-12,-12 20,-10 24,0 C28,18 22,30 16,34 H-14 C-24,26 -26,10 -22,-4Z',
    ],
    paint,
    { depth: 5 },
  ) +
  line('M-20,8 H0 M-18,18 H0', paint[2], 3);

/**
 * The sleeve is passed too, in the darker tones of stone, because fist would otherwise give it red
 * cloth. The cracks use relative steps: the first goes from -20, -20 to -12, -10 and then to -16,
 * -2.
 */
export const stoneFist = () => fist(stone, [stone[1], stone[2], stone[2]]) + line('M-20,-20 l8,10 l-4,8 M14,14 l8,-8', stone[2], 2.6);

/**
 * Each tear leans from upper right to lower left and is thickest in the middle, by the widths 2,
 * 15 and 1. For x = -26 it passes -10, -46, then -24, 0, then -44, 46.
 */
export const claws = (paint: Paint = red) =>
  [-26, 0, 26]
    .map((x) => lit(along(`${x + 16},-46 ${x + 2},0 ${x - 18},46`, '2 15 1'), [white[0], paint[0], paint[1]], { depth: 4, line: 3 }))
    .join('');

/**
 * Each row holds a print's place and its turn. The index shifts the light part of the sole to one
 * side or the other, so left and right feet alternate. The toes form an arc by their index: their
 * y is -13, -15, -13 and -11, highest at the second.
 */
export const feet = (paint: Paint = white) =>
  [
    [-18, 26, -8],
    [16, 4, 10],
    [-8, -26, -4],
  ]
    .map(([x, y, turn], i) =>
      moved(
        x,
        y,
        oval(0, 4, 11, 15, paint[1], `stroke="${LINE}" stroke-width="2.6"`) +
          oval(i % 2 ? 2 : -2, 3, 6, 10, paint[0]) +
          [-8, -2, 4, 9]
            .map((dx, toe) => disc(dx, -15 + Math.abs(toe - 1) * 2, 3.6, paint[0], `stroke="${LINE}" stroke-width="2"`))
            .join(''),
        1,
        turn,
      ),
    )
    .join('');

/** One eye that sees all. */
export const eye = (iris: Paint = purple, lid: Paint = gold) =>
  shine(0, 0, 54, iris[0], 'b0') +
  lit('M-52,2 C-30,-34 30,-34 52,2 C30,34 -30,34 -52,2Z', lid, { depth: 5 }) +
  lit('M-40,2 C-24,-22 24,-22 40,2 C24,24 -24,24 -40,2Z', white, { depth: 4 }) +
  lit(roundPath(0, 1, 17), iris, { depth: 5 }) +
  oval(0, 1, 6, 10, LINE) +
  disc(-6, -6, 4, '#fff') +
  line('M-30,-32 L-36,-44 M0,-38 V-52 M30,-32 L36,-44', lid[1], 5);

/**
 * The colour is a single one, so it is set into a paint between the lightest white and the darkest
 * red. The brows stand outside both, with each side written out, and come last so that they cut
 * across the upper edge of the eyes.
 */
export const angryEyes = (color = '#ff7a3c') =>
  both(
    moved(
      24,
      0,
      shine(0, 0, 26, color, 'c0') +
        lit('M-20,-8 C-8,14 14,16 24,-14 C10,-12 -8,-12 -20,-8Z', [white[0], color, red[2]], { depth: 4 }) +
        oval(4, -1, 4, 9, LINE),
    ),
  ) + line('M-50,-26 L-8,-10 M50,-26 L8,-10', LINE, 11);
