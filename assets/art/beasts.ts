/** The beasts, each before a fan of ten: ears of grain, feathers with burning eyes, wing feathers. As many shine as levels are reached. */

import {
  along,
  both,
  disc,
  flame,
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
  rect,
  rod,
  roundPath,
  shape,
  shine,
  solid,
  times,
} from '#art';

const { gold, white, red, orange, blue, yellow, green, cyan, bone } = paints;
const asleep: Paint = ['#4a5a94', '#2c3668', '#181c40'];

const SIZE = 440;
const PLUME = { width: 92, height: 236 };

const eye = (x: number, y: number, iris: string, r = 17) =>
  disc(x, y, r, '#fffdf6', `stroke="${LINE}" stroke-width="3.4"`) +
  disc(x + 1, y + 2, r * 0.68, iris) +
  disc(x + 1, y + 2, r * 0.4, LINE) +
  disc(x - r * 0.26, y - r * 0.32, r * 0.24, '#fff');

const collar = (y: number, half: number) =>
  solid(`M0,${y} Q${half * 0.7},${y} ${half},${y - 16} L${half + 6},${y + 6} Q${half * 0.7},${y + 24} 0,${y + 24}`, gold, { depth: 4 }) +
  lit(roundPath(0, y + 26, 19), red, { depth: 5 }) +
  disc(0, y + 25, 8, '#fff0a0') +
  rod(`M-9,${y + 8} H9`, gold, 4);

// ---- 当康: a piglet whom a good harvest follows -------------------------------------------------------

const hide: Paint = ['#ffd9c0', '#f0a48a', '#b05e58'];

const piglet =
  both(
    lit('M26,372 H84 L80,416 H30Z', hide, { depth: 5 }) + lit('M30,404 H81 L80,420 H31Z', ['#a86e6a', '#6e3c40', '#3a1c24'], { depth: 3 }),
  ) +
  solid('M0,196 C84,196 124,256 118,320 C112,376 64,402 0,402', hide, {
    depth: 14,
    inside: oval(0, 336, 66, 62, '#ffeede', 'opacity=".8"'),
  }) +
  both(
    lit('M86,268 C116,276 126,318 108,342 C90,350 74,330 74,306Z', hide, { depth: 6 }) +
      lit('M44,84 C70,44 118,40 128,52 C134,88 116,128 88,138Z', hide, { depth: 6 }) +
      shape('M64,92 C82,66 108,58 118,62 C118,88 104,114 90,122Z', '#d8746e'),
  ) +
  solid('M0,64 C80,62 116,108 112,162 C108,214 62,236 0,236', hide, { depth: 12 }) +
  both(eye(48, 136, '#7a4a20') + line('M30,106 Q48,94 68,104', LINE, 6) + oval(78, 176, 16, 9, '#f0787a', 'opacity=".55"')) +
  solid('M0,158 C34,158 44,174 42,190 C40,210 20,216 0,216', ['#ffc0aa', '#e2887c', '#a84e52'], { depth: 6 }) +
  both(oval(14, 186, 6, 9, '#6e2e3a') + lit('M34,208 C50,206 58,190 54,172 C68,190 62,220 40,226Z', bone, { depth: 3 })) +
  line('M-18,222 Q0,232 18,222', LINE, 4) +
  moved(
    0,
    70,
    lit('M0,0 C-10,-26 -30,-32 -44,-26 C-36,-6 -18,2 0,0Z', green, { depth: 4 }) +
      lit('M0,0 C6,-30 26,-40 42,-36 C38,-12 20,2 0,0Z', green, { depth: 4 }),
  ) +
  collar(236, 78);

const grain = (stalk: Paint, corn: Paint) =>
  rod('M0,0 V-120', stalk, 6) +
  times(5, (row) =>
    both(
      lit(
        `M4,${-84 - row * 24} C26,${-92 - row * 24} 34,${-116 - row * 24} 26,${-126 - row * 24} C8,${-122 - row * 24} 2,${-104 - row * 24} 4,${-84 - row * 24}Z`,
        corn,
        { depth: 4 },
      ),
    ),
  ) +
  lit('M0,-186 C14,-200 12,-222 0,-232 C-12,-222 -14,-200 0,-186Z', corn, { depth: 4 });

// ---- 毕方: one leg, and a lantern round his neck ------------------------------------------------------

const drop = (x: number, y: number) => shape(`M${x - 9},${y} Q${x},${y + 16} ${x + 9},${y} Q${x},${y + 5} ${x - 9},${y}Z`, '#c83c3c');

const bird =
  rod('M0,350 V404', gold, 12) +
  lit(['M0,398 L-38,414 L-2,410Z', 'M0,398 L38,414 L2,410Z', 'M-7,400 H7 L0,420Z'], gold, { depth: 3 }) +
  solid('M0,190 C74,190 104,246 96,300 C88,346 50,366 0,366', blue, {
    depth: 12,
    inside:
      oval(0, 296, 54, 66, '#ffffff') +
      [
        [-24, 262],
        [24, 262],
        [0, 286],
        [-26, 312],
        [26, 312],
        [0, 338],
      ]
        .map(([x, y]) => drop(x!, y!))
        .join(''),
  }) +
  both(
    lit('M74,222 C116,232 138,288 130,352 L112,340 L104,364 L90,340 L78,356 C62,320 60,262 74,222Z', blue, {
      depth: 8,
      inside: shape('M60,330 L140,320 V380 H60Z', '#f0884a') + line('M92,262 Q104,300 98,336 M112,270 Q122,300 116,336', '#2a5ea8', 4),
    }),
  ) +
  times(3, (at) =>
    moved(0, 74, lit('M0,0 C16,-26 14,-50 0,-70 C-14,-50 -16,-26 0,0Z', at === 1 ? red : orange, { depth: 4 }), 1, [-34, 34, 0][at]),
  ) +
  solid('M0,58 C66,58 88,104 84,146 C80,192 42,208 0,208', blue, {
    depth: 10,
    inside: both(shape('M0,110 C30,96 66,104 78,124 C76,164 46,186 0,188Z', '#f4fbff')) + shape('M-9,58 H9 L0,96Z', '#d83c3c'),
  }) +
  both(eye(38, 136, '#e08a1c', 19) + line('M18,112 Q38,98 62,108', LINE, 6) + oval(62, 166, 13, 7, '#f0907a', 'opacity=".5"')) +
  solid('M0,146 C12,146 20,154 18,164 C14,182 6,190 0,196', yellow, { depth: 4 }) +
  line('M-13,166 Q0,172 13,166', LINE, 3) +
  collar(206, 60);

const feather = (vane: Paint, heart: string) =>
  lit('M0,0 C32,-50 44,-130 30,-186 C22,-226 -22,-226 -30,-186 C-44,-130 -32,-50 0,0Z', vane, { depth: 8 }) +
  line('M0,-8 V-140 M0,-60 L20,-92 M0,-60 L-20,-92 M0,-96 L24,-126 M0,-96 L-24,-126', vane[2], 3, 'opacity=".5"') +
  disc(0, -176, 24, heart, `stroke="${LINE}" stroke-width="3"`);

// ---- 英招: a horse with a tiger's stripes, who flies around the world ----------------------------------

const coat: Paint = ['#ffffff', '#f2ead8', '#b09a8c'];
const stripe = (path: string) => shape(path, '#d8742c');

const horse =
  both(
    lit('M30,310 L66,310 L62,396 H34Z', coat, { depth: 6, inside: stripe('M30,336 L54,342 L30,350Z M30,360 L52,366 L30,374Z') }) +
      lit('M30,390 H66 L70,414 H26Z', gold, { depth: 4 }),
  ) +
  solid('M0,206 C70,206 98,248 92,296 C86,336 46,348 0,348', coat, {
    depth: 12,
    inside: both(stripe('M96,248 L54,262 L98,272Z M98,286 L58,296 L94,308Z M84,320 L52,324 L74,338Z')),
  }) +
  both(
    lit('M30,52 C34,16 52,0 62,2 C74,24 66,58 52,74Z', coat, { depth: 5 }) +
      shape('M42,52 C46,28 56,16 60,18 C64,36 58,54 50,64Z', '#f0a890'),
  ) +
  solid('M0,40 C54,40 74,78 68,122 C64,160 56,176 50,200 C44,224 22,232 0,232', coat, {
    depth: 10,
    inside: both(stripe('M76,92 L48,100 L76,112Z M74,126 L50,132 L70,144Z')) + oval(0, 212, 50, 30, '#f8cdb8'),
  }) +
  both(eye(34, 120, '#2c8a70') + line('M16,94 Q34,82 54,92', LINE, 6) + oval(16, 206, 5, 7, '#7a4a4a')) +
  line('M-20,222 Q0,230 20,222', LINE, 4) +
  lit(
    [
      along('-4,30 -52,50 -82,110 -90,196', '30 34 26 4'),
      along('4,30 30,44 30,76 20,96', '26 28 18 3'),
      along('0,26 -16,52 -14,86', '24 24 4'),
    ],
    orange,
    { depth: 6 },
  ) +
  moved(0, 66, lit(roundPath(0, 0, 13), cyan, { depth: 4 }) + gleam(-4, -5, 4, 3)) +
  collar(238, 62);

const quill = (vane: Paint, tip: string) =>
  lit('M0,0 C26,-40 46,-120 34,-190 C24,-232 0,-236 -8,-232 C-34,-180 -34,-60 0,0Z', vane, {
    depth: 8,
    inside: shape('M-40,-176 H50 V-240 H-40Z', tip),
  }) + line('M0,-8 Q12,-110 2,-206', vane[2], 3.4, 'opacity=".6"');

// ---- pictures ------------------------------------------------------------------------------------------

const beast = (drawing: string) => picture(SIZE, SIZE, moved(SIZE / 2, 10, drawing));
/** It stands on the middle of its lower edge. */
const plume = (drawing: string, light = '') => picture(PLUME.width, PLUME.height, moved(PLUME.width / 2, PLUME.height, light + drawing));
const burning = moved(0, -164, flame(), 0.42);

export default {
  beast1: beast(piglet),
  beast2: beast(bird),
  beast3: beast(horse),
  plume1: plume(grain(green, gold), shine(0, -180, 46, '#ffe08a', '90')),
  plume2: plume(feather(['#9fe6ee', '#3a9cc8', '#17406f'], '#d8402c') + burning),
  plume3: plume(quill(white, '#f4983a'), shine(0, -180, 46, '#ffffff', '70')),
  plume1_off: plume(grain(asleep, asleep)),
  plume2_off: plume(feather(asleep, '#10143a')),
  plume3_off: plume(quill(asleep, '#222a5c')),
  /** A place for a hero. */
  free: picture(
    112,
    112,
    rect(2, 2, 108, 108, 16, '#dcc49c', 'stroke="#c8a877" stroke-width="3"') + line('M56,38 V74 M38,56 H74', '#b8884c', 8),
  ),
} satisfies Recipes;
