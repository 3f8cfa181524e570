/** Who brings what can be bought for a while. */

import {
  down,
  feast,
  floatingRock,
  heroAt,
  moon,
  moved,
  paints,
  paperLamp,
  picture,
  type Recipes,
  rays,
  rect,
  shine,
  starrySky,
  things,
} from '#art';

const visit = (sky: [string, string, string], host: string) =>
  picture(
    662,
    372,
    rect(0, 0, 662, 372, 0, down(sky[0], `${sky[1]} 60%`, sky[2])) +
      moved(170, 210, rays(0, 0, 420, '#ffe8c0', 20, 0.3)) +
      shine(170, 210, 190, '#ffd8a0') +
      host,
  );

export default {
  'gift_road.jpg': feast({
    high: 306,
    sky: ['#1c1440', '#4c3474', '#d88c78'],
    behind: moon(0, 0, 120),
    hung: [paperLamp(18), paperLamp(22), paperLamp(18)],
    above: starrySky,
    host: heroAt(0, 72, 1036, 0.78),
  }),
  // Who comes by with something stands at the left; what it is worth is said at the right.
  'offer_fox.jpg': visit(['#241454', '#6c3c84', '#f09c80'], heroAt(170, 420, 1046, 0.9)),
  'offer_help.jpg': visit(
    ['#14444c', '#3f8f7c', '#a8d498'],
    moved(170, 218, things.gourd(paints.red), 2.5) + moved(86, 320, things.teaCup(), 0.9) + moved(262, 322, things.herbs(), 1),
  ),
  'offer_hero.jpg': picture(
    662,
    400,
    rect(0, 0, 662, 400, 0, down('#2a1458', '#8c3c74 60%', '#f0a070')) +
      moved(331, 220, rays(0, 0, 420, '#ffe8a0', 20, 0.45)) +
      shine(331, 220, 190, '#ffe8a0') +
      floatingRock(331, 366, 170),
  ),
} satisfies Recipes;
