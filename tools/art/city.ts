/** The city's ground in four layers that move past each other; all stand on the lower edge of the map. */

import { hall } from './buildings';
import { clouds, hills, mist, orb, peaks, pine, stars, strewn } from './land';
import { down } from './paint';
import { line, moved, oval, type Picture, picture, rect, shape } from './picture';

/** How high the whole view is. */
const HEIGHT = 1440;

export const citySky = (width = 900): Picture =>
  picture(
    width,
    HEIGHT,
    rect(
      0,
      0,
      width,
      HEIGHT,
      0,
      down('#2f3468', '#5d4f92 22%', '#b9728e 42%', '#f2a987 52%', '#f7cf9e 58%'),
    ) +
      stars(width, 420, 5, 70) +
      orb(width * 0.6, 470, 62, '#fff3d6', '#ffdba0') +
      clouds(width, 120, 430, '#f0a9a8', 8, 8) +
      peaks(width, 900, 430, '#a07aa4', '#f2bd98', 21, 6) +
      mist(width, 640, 260, '#f8d2a6'),
  );

/** Peaks and the roofs of far houses. */
export function cityFar(width = 1200, height = 1040): Picture {
  const foot = 440;
  const houses = [0.1, 0.34, 0.58, 0.82].map((at, index) =>
    moved(
      width * at,
      foot + 6 + (index % 2) * 16,
      hall({ width: 84, floors: 2 + (index % 3), tall: 26, roof: 'purple', taper: 0.84 }),
      0.82,
    ),
  );
  return picture(
    width,
    height,
    peaks(width, foot + 60, 420, '#6a5a92', '#d99a9c', 33, 8) +
      mist(width, foot - 190, 260, '#eab09c') +
      hills(width, height, foot, 14, down('#6a6a9a', '#4f5a88'), 34) +
      houses.join('') +
      rect(0, foot - 40, width, 120, 0, down('#d99a9c00', '#c58d9a70', '#d99a9c00')),
  );
}

/** Wooded hills behind the houses. */
export function cityMiddle(width = 1600, height = 860): Picture {
  const top = 150;
  const trees = Array.from({ length: 15 }, (_, at) =>
    moved(
      ((at + 0.5) / 15) * width,
      top + 24 + (at % 3) * 14,
      pine(112 + (at % 4) * 16, '#55838a', '#2c4d60', at + 4),
    ),
  );
  return picture(
    width,
    height,
    hills(width, height, top, 22, down('#4c6588', '#33496c'), 41) + trees.join(''),
  );
}

/** The ground on which the houses stand, and the road along its lower edge. */
export function cityNear(width = 2000, height = 700): Picture {
  const top = 60;
  const road = 370;
  const stones = Array.from({ length: 62 }, (_, at) => {
    const x = (at % 31) * 66 + (at > 30 ? 33 : 0);
    return oval(x, road + 60 + (at > 30 ? 54 : 0), 24, 8, '#cbb594', 'opacity=".5"');
  });
  return picture(
    width,
    height,
    hills(width, height, top, 26, down('#5b8a7a', '#33615f'), 51) +
      strewn(width, top + 60, road - 20, '#9cc49a', '#2a4c4c', 52, 130) +
      shape(
        `M0,${road} Q${width * 0.25},${road - 26} ${width / 2},${road} T${width},${road} V${road + 170} Q${width * 0.75},${road + 200} ${width / 2},${road + 170} T0,${road + 170}Z`,
        down('#d9c29a', '#b3966c'),
      ) +
      line(
        `M0,${road} Q${width * 0.25},${road - 26} ${width / 2},${road} T${width},${road}`,
        '#7a6248',
        5,
        'opacity=".6"',
      ) +
      line(
        `M0,${road + 170} Q${width * 0.25},${road + 140} ${width / 2},${road + 170} T${width},${road + 170}`,
        '#7a6248',
        5,
        'opacity=".6"',
      ) +
      stones.join('') +
      hills(width, height, road + 205, 12, down('#3f7468', '#173234'), 53) +
      strewn(width, road + 240, height, '#7fb294', '#173234', 54, 80),
  );
}
