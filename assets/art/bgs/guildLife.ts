/**
 * Where a guild spends its days: among its books, at its teapot, and around the jar that wants to
 * open.
 */

import {
  ball,
  bookshelf,
  down,
  gleam,
  heroAt,
  hill,
  line,
  lit,
  moon,
  moved,
  oval,
  paints,
  peaks,
  pillar,
  type Recipes,
  rect,
  rod,
  roundWindow,
  shine,
  sky,
  solid,
  sparks,
  specks,
  stage,
  steam,
  sun,
  things,
  wall,
} from '#art';

/**
 * Composes four separate stages, each a list of layers from the far sky or wall to the lights in
 * front. The constants in capitals fix a picture's height and the line on which its things stand;
 * shelves and pot are drawn once and placed in one picture each.
 */
const LIBRARY = 578;
/**
 * Both stand on the picture's lower edge. They come before the rect of opacity .3, which dims
 * them, while the pillars after it keep their full colour.
 */
const shelves = moved(142, LIBRARY, bookshelf(170, 7, 4)) + moved(770, LIBRARY, bookshelf(170, 7, 9));

/**
 * The table starts at TABLE and is 60 high, so it reaches 4 past the room's lower edge. The hero
 * is placed 30 below TABLE but drawn before it, so the table covers his lowest part.
 */
const [ROOM, TABLE] = [356, 300];

/** What the members have done fills it. */
const pot =
  rod('M118,-150 C226,-180 226,-30 104,-24', paints.red, 26) +
  lit('M-122,-70 C-176,-92 -176,-186 -214,-206 L-186,-232 C-136,-214 -150,-140 -98,-128Z', paints.red, { depth: 8 }) +
  solid('M0,-184 C104,-184 156,-112 132,-42 C120,-8 70,0 0,0', paints.red, { depth: 14 }) +
  solid('M0,-214 C52,-214 74,-196 78,-176 L0,-166', paints.red, { depth: 6 }) +
  rod('M-80,-177 H80', paints.gold, 7) +
  ball(0, -226, 15, paints.gold) +
  gleam(-88, -124, 12, 34, 24) +
  ball(0, -92, 64, paints.gold) +
  oval(0, -92, 52, 52, down('#fff3c4', '#e8b860'), 'stroke="#a8662c" stroke-width="3"');

const [CAVE, FLOOR] = [654, 330];
/**
 * Peaks rise from a base at 0, and the scale of -1 in y turns them over, so that they hang from
 * the upper edge. The same tone is given twice to keep them one flat dark colour.
 */
const stalactites = (seed: number, tone: string, high: number) => moved(0, 0, peaks(750, 0, high, tone, tone, seed, 9), [1, -1]);

/**
 * The steam at 104,74 belongs to the spout. The pot stands at 330,316 with scale 1.06, which puts
 * the mouth of the spout between about 103,98 and 133,70, right above the left cup. Whoever moves
 * or scales the pot must move steam and cup as well.
 */
export default {
  'guildLibrary.jpg': stage(
    LIBRARY,
    '#1c1230',
    sky(LIBRARY, '#241a44', '#4a2e58 60%', '#6a3c54'),
    shelves,
    rect(0, 0, 750, LIBRARY, 0, '#1c1230', 'opacity=".3"'),
    pillar(152, 0, LIBRARY, paints.wood) + pillar(598, 0, LIBRARY, paints.wood),
    shine(375, 250, 330, '#ffb870', '80') + specks(20, 540, 46, 4),
    sparks('210,90,8 240,470,8 522,484,9'),
  ),
  'guildTea.jpg': stage(
    ROOM,
    '#2a1220',
    wall(ROOM, ['#6a3038', '#8a4444'], '#4a2028'),
    roundWindow(600, 120, 96, sky(300, '#2c2458', '#8a5488') + moon(640, 90, 22)),
    shine(330, 180, 260, '#ffb070', '70'),
    heroAt(646, TABLE + 30, 1002, [-0.6, 0.6]),
    rect(0, TABLE, 750, 60, 0, down('#b8683c', '#6a3428')) + line(`M0,${TABLE} H750`, '#f0b070', 5),
    moved(330, TABLE + 16, pot, 1.06) + moved(104, 74, steam(0.9)),
    moved(104, TABLE + 2, things.teaCup(paints.white), 0.6) + moved(500, TABLE + 2, things.teaCup(paints.white), 0.6),
  ),
  'bossDusk.jpg': stage(
    502,
    '#2a1430',
    sky(502, '#3c2c6c', '#a85c84 55%', '#f0a070'),
    sun(520, 250, 46),
    hill(110, 240, 260, 440, '#6a4478') + hill(640, 210, 280, 440, '#5c3c70') + hill(375, 330, 520, 502, '#4a2c4c'),
    shine(375, 260, 330, '#ffd0a0', '70'),
  ),
  'sealingCave.jpg': stage(
    CAVE,
    '#140a24',
    sky(CAVE, '#1c1038', '#3c1c68 50%', '#241040'),
    shine(375, 300, 360, '#a860ff', '80'),
    stalactites(5, '#140c2c', 150),
    oval(375, FLOOR + 60, 330, 190, 'none', 'stroke="#c89cff" stroke-width="4" stroke-dasharray="26 16" opacity=".6"') +
      oval(375, FLOOR + 60, 250, 130, 'none', 'stroke="#c89cff" stroke-width="3" opacity=".35"'),
    specks(40, 600, 50, 8, ['#f0dcff']),
  ),
} satisfies Recipes;
