/**
 * The four lords, as far as their shoulders. With every grade something grows: a star on
 * the stag's antlers, a feather of the firebird, a barbel of the carp, a golden curl of the lion's mane.
 */

import {
  along,
  both,
  corners,
  cutStone,
  disc,
  down,
  gleam,
  LINE,
  line,
  lit,
  moved,
  oval,
  type Paint,
  paints,
  picture,
  type Recipes,
  range,
  rect,
  roundPath,
  shape,
  shine,
  solid,
  spark,
  times,
} from '#art';

const { gold, white, red, orange, yellow, jade, blue, cyan, navy, purple, stone, paper, bone } = paints;
const hide: Paint = ['#e8bd84', '#b98550', '#6d4530'];

const SIZE = { width: 640, height: 700 };
const GRADES = range(1, 6);

/** Where something has grown, it shines. */
const star = (x: number, y: number) => shine(x, y, 44, '#ffe9a0', 'b0') + spark(x, y, 20, '#fff6c8');

const eye = (x: number, y: number, iris: string) =>
  oval(x, y, 13, 10, '#fffaf0', `stroke="${LINE}" stroke-width="3"`) +
  disc(x - 1, y, 7.5, iris) +
  disc(x - 1, y, 4, LINE) +
  disc(x - 4, y - 3, 2.4, '#fff') +
  line(`M${x - 16},${y - 3} Q${x},${y - 17} ${x + 16},${y - 1}`, LINE, 4.5);

const robe = (cloth: Paint, cape: Paint, trim: Paint) =>
  solid('M0,560 C90,560 190,590 250,700 L0,700', cloth, { depth: 12 }) +
  solid('M0,540 C80,540 160,570 204,628 Q176,654 150,636 Q128,668 98,646 Q74,680 46,654 Q24,680 0,664', cape, { depth: 10 }) +
  line(
    'M-196,630 Q-174,646 -150,627 Q-128,656 -98,636 Q-74,668 -46,643 Q-24,668 0,653 Q24,668 46,643 Q74,668 98,636 Q128,656 150,627 Q174,646 196,630',
    trim[1],
    5,
  );

// ---- 苍角 ----------------------------------------------------------------------------------------------

/** The ends of an antler, the lowest first, and where each grows out of it. */
const tines = [
  '176,300 214,268 236,214',
  '112,318 116,262 96,214',
  '196,236 232,190 244,136',
  '186,206 152,160 150,110',
  '206,170 206,122 184,74',
  '196,150 236,98 226,44',
];

function antler(grade: number): string {
  const beam = along('34,372 92,328 160,308 196,236 206,160', '30 27 24 20 12');
  const grown = tines.slice(0, grade);
  return (
    lit([beam, ...grown.map((tine) => along(tine, '18 14 3'))], bone, { depth: 6 }) +
    lit(along('38,368 60,350', '36 34'), gold, { depth: 4 }) +
    grown.map((tine) => star(...(tine.split(' ').at(-1)!.split(',').map(Number) as [number, number]))).join('')
  );
}

const stag = (grade: number) =>
  both(antler(grade)) +
  robe(jade, white, gold) +
  solid('M0,430 C70,424 122,470 132,540 L112,532 L114,574 L86,560 L82,606 L54,584 L42,640 L20,612 L0,660', white, {
    depth: 14,
    inside: both(times(4, (at) => line(`M${14 + at * 24},490 Q${20 + at * 26},540 ${10 + at * 22},${626 - at * 20}`, '#c8c0dc', 7))),
  }) +
  both(
    lit('M52,396 C84,350 140,346 178,362 C160,410 104,430 60,420Z', hide, { depth: 6 }) +
      shape('M74,396 C98,368 132,362 158,370 C140,400 104,412 74,408Z', '#8a5a48'),
  ) +
  solid('M0,346 C46,344 74,370 70,412 C68,450 44,472 38,498 C30,518 14,524 0,524', hide, {
    depth: 10,
    inside:
      shape('M-16,372 L16,372 L26,470 Q0,500 -26,470Z', '#f6ddb0') +
      both(shape('M70,404 C66,448 46,466 40,496 L56,500 L84,430Z', '#f6ead0')),
  }) +
  both(eye(40, 418, '#e08a2c') + lit(along('20,396 44,384 70,392', '6 14 4'), white, { depth: 2, line: 2.4 })) +
  solid('M0,482 L20,484 Q22,500 0,506', ['#6a5464', '#3a2a38', '#1d1520'], { depth: 3 }) +
  line('M0,506 V512 M-16,512 Q-6,520 0,512 Q6,520 16,512', LINE, 3.4) +
  solid('M0,352 C34,352 56,362 66,380 L62,390 Q34,368 0,368', gold, { depth: 3 }) +
  moved(0, 366, cutStone(corners(6, 14, 18), jade));

// ---- 赤翎 ----------------------------------------------------------------------------------------------

const plume = (paint: Paint) =>
  lit('M0,0 C34,-70 44,-190 0,-290 C-44,-190 -34,-70 0,0Z', paint, { depth: 9 }) +
  line('M0,-10 V-236', paint[2], 4, 'opacity=".5"') +
  lit(roundPath(0, -232, 21, 28), gold, { depth: 4 }) +
  lit(roundPath(0, -230, 11, 16), cyan, { depth: 3, line: 2 });

export function firebird(grade: number): string {
  const feathers = 1 + 2 * grade;
  const fan = times(feathers, (at) => {
    const turn = feathers > 1 ? -78 + (156 * at) / (feathers - 1) : 0;
    return moved(0, 440, plume(at % 2 ? orange : red), 1.12, turn);
  });
  return (
    shine(0, 300, 310, '#ffb050', '90') +
    fan +
    both(
      times(5, (at) =>
        moved(
          96 + at * 12,
          570 + at * 16,
          lit('M0,0 C70,-50 150,-30 178,60 C110,90 40,70 0,30Z', at % 2 ? red : orange, { depth: 8 }),
          1,
          at * 12 - 20,
        ),
      ),
    ) +
    solid('M0,420 C64,420 96,480 128,560 C150,620 150,670 160,700 L0,700', red, {
      depth: 14,
      inside: times(5, (row) => times(9, (at) => line(`M${-150 + at * 36 + (row % 2) * 18},${530 + row * 34} q17,24 34,0`, '#ffb070', 5))),
    }) +
    times(3, (at) =>
      moved(0, 344, lit('M0,0 C18,-26 20,-62 0,-92 C-20,-62 -18,-26 0,0Z', at === 1 ? yellow : orange, { depth: 4 }), 1, [-32, 0, 32][at]),
    ) +
    solid('M0,330 C56,330 84,372 80,420 C78,470 40,500 0,500', red, {
      depth: 10,
      inside: both(shape('M14,392 C36,372 66,380 76,404 C70,440 44,452 22,442Z', '#fff0cc')),
    }) +
    both(eye(42, 412, '#3c9ad8') + line('M18,388 L72,378', LINE, 7)) +
    solid('M0,420 L24,436 C22,462 10,482 0,492', yellow, { depth: 5 }) +
    line('M-22,444 Q0,456 22,444', LINE, 3) +
    solid('M0,514 C40,514 74,506 92,490 L100,512 C76,536 40,542 0,542', gold, { depth: 5 }) +
    moved(0, 530, cutStone(corners(8, 20), cyan))
  );
}

// ---- 玄鳞 ----------------------------------------------------------------------------------------------

/** Each grade brings a pair of barbels or fins, longer and longer. */
const barbels = ['58,470 120,500 170,470 190,420', '64,450 150,450 214,400 232,330', '50,486 110,560 200,560 254,500'];
const fins = [
  'M60,372 C110,320 150,300 190,296 C176,350 130,396 76,412Z',
  'M52,350 C80,280 120,230 160,200 C166,270 130,330 80,372Z',
  'M24,340 C36,260 60,190 96,140 C116,210 96,290 60,352Z',
];

export function carp(grade: number): string {
  const [many, few] = [Math.ceil(grade / 2), Math.floor(grade / 2)];
  return (
    both(
      fins
        .slice(0, many)
        .reverse()
        .map((fin) => lit(fin, cyan, { depth: 8 }))
        .join(''),
    ) +
    solid('M0,470 C90,470 150,520 190,600 L226,700 L0,700', blue, {
      depth: 14,
      inside: times(6, (row) =>
        times(12, (at) =>
          disc(-210 + at * 38 + (row % 2) * 19, 520 + row * 32, 22, row % 3 ? '#4a92e6' : '#6cb8f0', 'stroke="#234894" stroke-width="4"'),
        ),
      ),
    }) +
    solid('M0,520 C40,520 70,560 84,700 L0,700', paper, {
      depth: 8,
      inside: times(6, (at) => line(`M-90,${560 + at * 26} H90`, '#c79a62', 4)),
    }) +
    both(lit(along('30,352 46,300 80,276 76,236', '24 20 15 4'), gold, { depth: 5 })) +
    solid('M0,336 C60,332 96,372 96,424 C96,460 76,478 74,502 C60,538 30,546 0,546', blue, { depth: 12 }) +
    solid('M0,442 C40,436 78,456 76,490 C66,530 30,540 0,540', ['#fffbee', '#f2dcc0', '#b07a72'], { depth: 7 }) +
    both(
      eye(50, 412, '#f0b030') +
        lit(along('24,390 54,376 90,388', '10 16 6'), white, { depth: 2, line: 2.4 }) +
        oval(18, 464, 6, 4, LINE) +
        barbels
          .slice(0, few)
          .map((barbel) => lit(along(barbel, '13 11 8 2'), gold, { depth: 3 }))
          .join(''),
    ) +
    line('M-50,500 Q-24,520 0,508 Q24,520 50,500', LINE, 4.4) +
    moved(0, 366, shine(0, 0, 60, '#c8f4ff', 'a0') + lit(roundPath(0, 0, 19), white, { depth: 5 }) + gleam(-6, -7, 6, 4))
  );
}

// ---- 金鬃 ----------------------------------------------------------------------------------------------

const curl = (paint: Paint) =>
  lit(roundPath(0, 0, 42), paint, { depth: 8 }) +
  line('M-4,6 C-14,-2 -6,-18 8,-14 C26,-8 22,18 2,22 C-24,24 -34,-6 -18,-24', paint[2], 5.4);

/** Curls around his face; the golden ones have come with his grades. */
function lion(grade: number): string {
  const ring = (many: number, radius: number, gilt: number) =>
    times(many, (at) => {
      const turn = ((-200 + (220 * at) / (many - 1)) * Math.PI) / 180;
      const fromMiddle = Math.abs(at - (many - 1) / 2);
      return moved(Math.cos(turn) * radius, 420 + Math.sin(turn) * radius, curl(fromMiddle < gilt ? gold : stone));
    });
  return (
    shine(0, 390, 280, '#ffd878', '70') +
    robe(red, gold, red) +
    ring(13, 196, grade * 1.2) +
    ring(10, 134, grade) +
    both(lit(roundPath(92, 330, 30, 34), stone, { depth: 6 }) + oval(92, 334, 15, 18, '#c88a80')) +
    solid('M0,318 C70,316 110,360 108,420 C108,476 70,530 0,530', stone, { depth: 13 }) +
    both(
      eye(46, 400, '#3cb090') +
        lit(along('18,386 50,362 92,372', '12 24 8'), gold, { depth: 4 }) +
        lit(roundPath(32, 476, 38, 32), ['#e8ecf8', '#b9bed2', '#7c82a0'], { depth: 6 }),
    ) +
    solid('M0,428 C22,426 34,434 32,446 C26,462 12,468 0,468', ['#e88a80', '#b84a48', '#6a2430'], { depth: 4 }) +
    line('M0,466 V482 M-44,492 Q-20,506 0,484 Q20,506 44,492', LINE, 4.4) +
    both(shape('M20,497 L28,514 L36,494Z', '#fffaf0', `stroke="${LINE}" stroke-width="2.6"`)) +
    solid('M0,548 C44,548 78,534 96,514 L108,534 C84,564 44,576 0,576', red, { depth: 5 }) +
    lit(roundPath(0, 578, 28), gold, { depth: 6 }) +
    line('M-12,584 H12 M0,584 V596', LINE, 4)
  );
}

const lords = { 10001: stag, 20001: firebird, 30001: carp, 40001: lion };

const bust = (draw: (grade: number) => string, grade: number) => picture(SIZE.width, SIZE.height, moved(SIZE.width / 2, 0, draw(grade)));

/** All of him at once, for small places. */
const ICON = 120;
const face = (draw: (grade: number) => string, paint: Paint) =>
  picture(
    ICON,
    ICON,
    `${disc(60, 60, 57, paint[2])}<clipPath id="lordFace"><circle cx="60" cy="60" r="55"/></clipPath><g clip-path="url(#lordFace)">${shine(60, 50, 60, paint[0], '90')}${moved(60, 1, draw(3), 0.17)}</g>` +
      disc(60, 60, 56, 'none', `stroke="${gold[1]}" stroke-width="5"`),
  );

/** By the name that the tables give them. */
export const lordIcons: Recipes = {
  'lord_10001.png': face(stag, navy),
  'lord_20001.png': face(firebird, orange),
  'lord_30001.png': face(carp, cyan),
  'lord_40001.png': face(lion, purple),
};

export default {
  ...Object.assign(
    {},
    ...Object.entries(lords).map(([id, draw]) =>
      Object.fromEntries(GRADES.map((grade) => [`lord_${id}_${grade}.webp`, bust(draw, grade)])),
    ),
  ),
  /** Becomes opaque within 210 pixels. */
  lord_ink: picture(8, 220, rect(0, 0, 8, 214, 0, down('#130f2600', '#130f26')) + rect(0, 210, 8, 10, 0, '#130f26')),
  lord_glow: picture(200, 200, shine(100, 100, 100, '#ffd870', 'f0')),
  /** Around a skill; it is dyed by how far he is. */
  lord_ring: picture(
    120,
    120,
    disc(60, 60, 55, 'none', 'stroke="#1d1730" stroke-width="9"') +
      disc(60, 60, 55, 'none', `stroke="${down('#ffffff', '#d8d0c4')}" stroke-width="5.5"`),
  ),
} satisfies Recipes;
