/** Who stands for each window of events, with a sky and one thing of his own. */

import {
  cloudSea,
  disc,
  feast,
  floatingRock,
  line,
  moon,
  moved,
  paperLamp,
  type Recipes,
  rays,
  roundWindow,
  sun,
  times,
  water,
} from '#art';
import { heroOnStage } from '#art/heroes/index';
import { heroes } from '../../avatars/heroes/index';

const EDGE = 370;
const lamps = [22, 26, 22, 26].map((size) => paperLamp(size));

/** His feet lie below the edge. */
const host = (id: number, size = 0.92, below = 74) => moved(0, below, heroOnStage(heroes[id]!()), size);

/** With a lamp at the end of each spoke. */
const wheel =
  disc(0, 0, 150, 'none', 'stroke="#ffe0a0" stroke-width="5"') +
  times(12, (at) => {
    const [x, y] = [Math.cos, Math.sin].map((way) => Math.round(150 * way((at * Math.PI) / 6)));
    return line(`M0,0 L${x},${y}`, '#ffe0a080', 3) + moved(x!, y!, paperLamp(13));
  });

/** The sky's twelve houses. */
const starDial =
  disc(0, 0, 150, '#f0d89030', 'stroke="#ffe0a0" stroke-width="4"') +
  disc(0, 0, 104, 'none', 'stroke="#ffe0a0" stroke-width="2"') +
  times(12, (at) => {
    const [x, y] = [Math.cos, Math.sin].map((way) => way((at * Math.PI) / 6));
    return (
      line(`M${Math.round(104 * x!)},${Math.round(104 * y!)} L${Math.round(150 * x!)},${Math.round(150 * y!)}`, '#ffe0a0', 3) +
      disc(Math.round(127 * x!), Math.round(127 * y!), 7, '#fff0c0')
    );
  });

/** Each higher than the one before. */
const steps = times(
  4,
  (at) => floatingRock(60 + at * 104, 344 - at * 22, 44 - at * 5) + moved(60 + at * 104, 290 - at * 22, paperLamp(15)),
);

export default {
  'event_welfare.jpg': feast({
    sky: ['#4a2030', '#8c4440', '#d89870'],
    behind: roundWindow(0, 0, 150, disc(0, 0, 150, '#a8d8d0') + moon(30, -30, 50)),
    hung: lamps,
    host: host(50001),
  }),
  'event_climb.jpg': feast({
    sky: ['#5c9cdc', '#a8d4e8', '#ffe4b8'],
    behind: sun(0, 0, 110),
    land: cloudSea(EDGE - 20, '#fff6e8', 4) + steps,
    host: host(1036, 1, 72),
  }),
  'event_harbour.jpg': feast({
    sky: ['#2c80cc', '#84c8ec', '#fff0cc'],
    behind: sun(0, 0, 110),
    land: water(566, EDGE - 90, EDGE, 5, { rings: 0 }),
    hung: lamps,
    host: host(1034),
  }),
  'event_week.jpg': feast({
    sky: ['#20507c', '#6c8cc0', '#ffb8b0'],
    behind: moon(0, 0, 140),
    hung: Array.from({ length: 7 }, () => paperLamp(17)),
    host: host(1904, 0.9, 96),
  }),
  'event_cities.jpg': feast({
    sky: ['#1c84a0', '#6cc8c4', '#e8f6d0'],
    behind: sun(0, 0, 110),
    land: cloudSea(EDGE - 40, '#d8f0e8', 8) + floatingRock(110, 300, 90) + floatingRock(330, 320, 70),
    host: host(50002),
  }),
  'event_carnival.jpg': feast({
    sky: ['#7c1484', '#dc3c8c', '#ffb464'],
    behind: wheel,
    hung: lamps,
    host: host(1022, 0.88, 74),
  }),
  'event_divination.jpg': feast({
    sky: ['#1c1c54', '#4c4c9c', '#b494d0'],
    behind: starDial,
    hung: lamps,
    host: host(1002),
  }),
  'event_newHero.jpg': feast({
    sky: ['#0f2c44', '#1c5c74', '#3c8c94'],
    behind: rays(0, 0, 260, '#d8f4ff', 16, 0.5),
    hung: lamps,
    host: host(1013, 0.88, 96),
  }),
  'event_hundred.jpg': feast({
    low: true,
    sky: ['#12483c', '#3c8c64', '#ecd890'],
    behind: moon(0, 0, 140),
    land: water(566, EDGE - 90, EDGE, 5, { rings: 3 }),
    hung: lamps,
    host: host(1041, 0.9, 80),
  }),
  // Their host stands there himself.
  'event_gathering.jpg': feast({
    sky: ['#241440', '#54407c', '#9c88b4'],
    behind: rays(0, 0, 240, '#d8c8ff', 12, 0.35) + moon(0, 0, 120),
    hung: lamps,
    host: '',
  }),
  'event_errands.jpg': feast({
    sky: ['#2c5c34', '#7cac58', '#f8e4a0'],
    behind: sun(0, 0, 110),
    hung: lamps,
    host: host(1023),
  }),
} satisfies Recipes;
