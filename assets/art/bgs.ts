/** Large pictures that are files of their own: backgrounds of screens, window frames, banners, the city's ground. */

import {
  banner,
  burst,
  cityFar,
  cityMiddle,
  cityNear,
  citySky,
  indoors,
  logo,
  many,
  moved,
  type Picture,
  paper,
  person,
  picture,
  place,
  type Recipes,
  shadow,
} from '#art';

/** Taller than most screens, so that long ones are filled. */
const height = 1624;

/** Heroes before the palace: what a player sees first. */
function welcome(heroes: number[]): Picture {
  const palace = { width: 430, floors: 3, tall: 78, roof: 'orange', sign: 'yin-yang' } as const;
  const view = place('dusk', { height, horizon: 0.54, seed: 3, houses: [[0.5, palace]] });
  const spots = [
    [350, 1230, 2.1],
    [172, 1155, 1.75],
    [585, 1150, 1.75],
    [62, 1070, 1.5],
    [700, 1070, 1.5],
  ] as const;
  const group = heroes.map((id, at) => {
    const [x, y, scale] = spots[at]!;
    const looks = x > 375 ? -1 : 1;
    return (
      moved(x - 55 * scale, y - 15 * scale, shadow(110, 30).drawing, scale) +
      moved(x, y, `<g transform="scale(${looks} 1)">${person(id, scale)}</g>`)
    );
  });
  return picture(750, height, view.drawing + group.reverse().join(''));
}

export default {
  // ---- the start ----
  logo: logo('仙城英雄'),
  'dl_di2.jpg': welcome([1006, 1001, 1005]),
  'dl_di3.jpg': welcome([1006, 1001, 1005, 1002, 1016]),
  'img_chuangjue.jpg': place('purple', { height, horizon: 0.5, seed: 12 }),

  // ---- the city, from the farthest layer to the nearest ----
  'city_sky.jpg': citySky(),
  city_far: cityFar(),
  city_middle: cityMiddle(),
  city_near: cityNear(),

  // ---- windows ----
  img_tankuang: paper(220, 260),
  // Behind the line-up: wide enough for tablets, below it comes the window.
  'img_buzhen.jpg': place('day', { width: 1200, height: 700, horizon: 0.27, seed: 6 }),
  'img_houjiebg.jpg': indoors(750, height),
  ...many('yxbg*.jpg', [0, 1, 2, 3, 4, 5, 6], (camp) =>
    place((['day', 'purple', 'jade', 'dusk', 'night', 'fire', 'snow'] as const)[camp]!, { height, seed: camp + 20 }),
  ),
  bg_sixiang: indoors(750, height, '#15131a', '#5a3f78', 'triple-yin'),
  'bg_baozi.jpg': place('day', { height, seed: 31, houses: [[0.5, { width: 300, roof: 'orange', sign: 'dumpling-bao' }]] }),
  img_dbsbg: burst('gold', 750, height),
  'img_jiesuanbg1.jpg': burst('gold', 750, height),
  'img_jiesuanbg2.jpg': burst('blue', 750, height),
  heroBg1: burst('red', 750, 900),
  heroBg2: burst('purple', 750, 900),

  // ---- banners of events ----
  'banner4.jpg': banner('day', [1016, 1023, 1017]),
  'banner5.jpg': banner('fire', [1006, 1009, 1029]),
  'banner6.jpg': banner('purple', [1008, 1013, 1035]),
  'img_hefudenglu.jpg': banner('dusk', [1001, 1031, 1003]),
  img_youxiquan1: banner('jade', [1024, 1018]),
  img_youxiquan2: banner('night', [1010, 1026]),
} satisfies Recipes;
