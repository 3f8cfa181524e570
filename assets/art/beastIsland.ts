/** Places on the beasts' island, as small pictures. */

import {
  boxPath,
  cloudSea,
  disc,
  fir,
  hill,
  line,
  meadow,
  moon,
  moved,
  type Picture,
  picture,
  type Recipes,
  rect,
  shine,
  sky,
  water,
  wisp,
  within,
} from '#art';

const [WIDE, HIGH] = [198, 132];
/** They are painted at the size of a page. */
const SCALE = WIDE / 750;

const place = (...layers: string[]): Picture => {
  const frame = boxPath(2, 2, WIDE - 4, HIGH - 4, 14);
  return picture(WIDE, HIGH, within(frame, moved(0, 0, layers.join(''), SCALE)) + line(frame, '#2b1a26', 7) + line(frame, '#e5b04f', 4));
};

export default {
  /** Pastures above the clouds. */
  arcadia: place(
    sky(500, '#7ac4e8', '#f4e8c0'),
    disc(560, 130, 60, '#fff6d0') + wisp(180, 130, 1.6),
    cloudSea(300, '#ffffff', 3, 0.9),
    hill(240, 250, 330, 500, '#8ccc78') + hill(620, 290, 280, 500, '#6cb468') + meadow(400, 500, ['#a8dc7c', '#5ca45c']),
  ),
  /** Rocks in the eastern sea. */
  luoyang: place(
    sky(260, '#3c5ca8', '#f0a888'),
    shine(375, 240, 240, '#ffd8a0', 'c0') + disc(375, 230, 66, '#fff0c8'),
    water(375, 250, 500, 4),
    hill(120, 200, 150, 420, '#4c4a7c') + hill(660, 240, 150, 440, '#3f3e70'),
  ),
  /** A wood in which no lantern burns. */
  luoyangcity: place(
    sky(500, '#0e1436', '#2c3a6c'),
    moon(560, 110, 56),
    ...[60, 200, 340, 480, 620, 730].map((x, at) => moved(x, 470 + (at % 2) * 30, fir(330, ['#3c5c80', '#20385c', '#101c3c']))),
    rect(0, 440, 750, 60, 0, '#0c1430'),
  ),
} satisfies Recipes;
