/** Cards that are turned over, and the tables on which they lie. */

import {
  boxPath,
  disc,
  down,
  gleam,
  line,
  lit,
  moved,
  type Paint,
  paints,
  paperLamp,
  picture,
  polygon,
  type Recipes,
  rays,
  rect,
  shine,
  words,
} from '#art';

const { red, gold, cream } = paints;
const BLUE: Paint = ['#5a78d8', '#3448a8', '#202c74'];
const GILT = '#f0c060';

/** How large a common card is, and the great one of each event. */
const CARD = [124, 128] as const;
const GREAT = { high: [130, 270], wide: [396, 104] } as const;
type Size = readonly [width: number, height: number];

const card = ([width, height]: Size, paint: Paint, edge: string, inside: string) =>
  picture(
    width,
    height,
    lit(boxPath(3, 3, width - 6, height - 6, 14), paint, { depth: 6 }) +
      rect(11, 11, width - 22, height - 22, 9, 'none', `stroke="${edge}" stroke-width="2.4"`) +
      inside,
  );

/** A rhomb reaches from edge to edge, with the sign of the event in its middle. */
const back = (size: Size, paint: Paint, sign: string) => {
  const [x, y] = [size[0] / 2, size[1] / 2];
  const rhomb = polygon([
    [x, 16],
    [size[0] - 16, y],
    [x, size[1] - 16],
    [16, y],
  ]);
  return card(size, paint, GILT, line(rhomb, GILT, 2, 'opacity=".55"') + moved(x, y, sign));
};
const lamp = (size: number) => moved(0, -size * 1.5, paperLamp(size, gold));
const luck = (size: number) =>
  disc(0, 0, size * 0.82, '#ffd98a', 'opacity=".22"') + words('福', size, { fill: '#ffe08c', edge: '#8c1a24', width: 2 });

const face = (size: Size) => card(size, cream, '#d8a860', '');
/** Of the great prize: gold, with light behind whatever lies there. */
const grandFace = (size: Size) =>
  card(size, ['#fff2b0', '#ffd25c', '#d88c2c'], '#fff8d8', shine(size[0] / 2, size[1] / 2, 74, '#ffffff', 'c0'));

const table = (width: number, height: number, [light, middle, deep]: Paint) =>
  picture(
    width,
    height,
    rect(3, 3, width - 6, height - 6, 26, down('#ffe08a', '#c8843c'), 'stroke="#3a1420" stroke-width="4"') +
      rect(13, 13, width - 26, height - 26, 18, down(middle, deep), 'stroke="#5c1420" stroke-width="3"') +
      rect(20, 20, width - 40, height - 40, 13, 'none', `stroke="${light}" stroke-width="2" opacity=".5"`) +
      gleam(90, 9, 60, 3),
  );

export default {
  flip_face: face(CARD),
  flip_back: back(CARD, BLUE, lamp(17)),
  flip_great: back(GREAT.high, red, lamp(30)),
  flip_great_face: grandFace(GREAT.high),
  flip_back_spring: back(CARD, red, luck(46)),
  flip_great_spring: back(GREAT.wide, red, luck(56)),
  flip_great_face_spring: grandFace(GREAT.wide),
  flip_table: table(160, 160, ['#ffb080', '#b03038', '#741c30']),
  /** Where the prize lies that the player has chosen. */
  flip_prize: picture(
    150,
    150,
    rays(75, 75, 74, '#ffe9a0', 12, 0.7) +
      lit(boxPath(13, 13, 124, 124, 18), gold, { depth: 5 }) +
      rect(21, 21, 108, 108, 12, down('#7a2438', '#4a1428')),
  ),
} satisfies Recipes;
