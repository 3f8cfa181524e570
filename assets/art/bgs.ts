/**
 * Large pictures that are files of their own: backgrounds of screens, window frames, banners, the
 * city's ground.
 */

import {
  banner,
  burst,
  cityFar,
  cityMiddle,
  cityNear,
  citySky,
  cloudPalace,
  crystalCave,
  garden,
  grounded,
  indoors,
  lanternPier,
  library,
  logo,
  moved,
  neonStreet,
  nightMarket,
  type Picture,
  paper,
  picture,
  type Recipes,
  stripOf,
} from '#art';
import { heroPicture } from '#art/heroes/index';
import { intoTheBag, vault } from '#art/places/bag';
import { heroes } from '../avatars/heroes/index';

/** Taller than most screens, so that long ones are filled. */
const height = 1624;

/** Heroes on the pier from which all ships leave, the nearest first: what a player sees first. */
function welcome(ids: number[]): Picture {
  const spots = [
    [375, 1066, 0.9],
    [146, 1016, 0.78],
    [608, 1016, 0.78],
    [262, 900, 0.68],
    [494, 900, 0.68],
  ] as const;
  const group = ids.map((id, at) => {
    const [x, y, scale] = spots[at]!;
    return grounded(x, y - 6, 110 * scale) + moved(x - 260 * scale, y - 500 * scale, heroPicture(heroes[id]!()).drawing, scale);
  });
  return picture(750, height, lanternPier().drawing + group.reverse().join(''));
}

export default {
  // ---- the start ----
  'logo.webp': logo('仙城英雄'),
  'dl_di2.jpg': welcome([1006, 1002, 1005]),
  'dl_di3.jpg': welcome([1006, 1002, 1005, 1003, 1004]),
  'img_chuangjue.jpg': cloudPalace(),

  // ---- the city, from the farthest layer to the nearest ----
  // Each without its empty upper edge, and without what the next one hides.
  'city_sky.jpg': stripOf(citySky(), 0, 734),
  'city_far.webp': stripOf(cityFar(), 50, 400),
  'city_middle.webp': stripOf(cityMiddle(), 26, 430),
  'city_near.webp': stripOf(cityNear(), 48, 904),

  'bag.jpg': intoTheBag(),
  // The pier without its lanterns and its ship: only those count that hang above the chests.
  'tasks.jpg': stripOf(lanternPier({ isBare: true }), 600, 1024),
  'vault.jpg': vault(),

  // ---- windows ----
  img_tankuang: paper(220, 260),
  'img_houjiebg.jpg': indoors(750, height),
  // Behind heroes, by their camps: newcomers, inventors, legends, the street, night and day; the
  // last for all others.
  'yxbg0.jpg': lanternPier(),
  'yxbg1.jpg': neonStreet(),
  'yxbg2.jpg': library(),
  'yxbg3.jpg': nightMarket(),
  'yxbg4.jpg': crystalCave(),
  'yxbg5.jpg': cloudPalace(),
  'yxbg6.jpg': garden(),
  bg_sixiang: indoors(750, height, '#15131a', '#5a3f78', 'triple-yin'),
  'bg_baozi.jpg': nightMarket(),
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
