/** Where bosses are met: the street with their posters, and the sea at night. */

import { hill, lantern, line, moon, moved, paperLamp, type Recipes, rays, rect, risen, shine, sky, specks, stage, starrySky } from '#art';

/**
 * STREET is the height of the street alone, EDGE that of the sea and of the three rooms of light
 * after it.
 */
const [STREET, EDGE] = [306, 502];

/** Where those who lost their way sit about. */
const street = stage(
  STREET,
  '#1a1038',
  sky(STREET, '#2a1c58', '#6c3c78 70%', '#a85c70'),
  moon(620, 70, 34),
  hill(90, 150, 160, STREET, '#3a2458') + hill(320, 170, 190, STREET, '#33204e') + hill(640, 150, 200, STREET, '#3a2458'),
  shine(540, 200, 200, '#ffc890', '70'),
  line('M330,0 V60 M700,0 V90', '#1d1430', 3) + moved(330, 80, lantern()) + moved(700, 110, lantern()),
);

/**
 * The tall street reuses the low one. Its added part has the same colour as the top of the
 * street's sky, and its two cords hang at 330 and 700 like those of the lanterns, so they seem to
 * run on upwards. At sea the water starts at 380 and its 122 reach exactly to EDGE. In the feast
 * each lantern is painted after its own glow; the zeros are only defaults for the type, as all
 * four pairs are complete.
 */
export default {
  'bossStreet.jpg': street,
  'bossStreetHigh.jpg': risen(street, '#2a1c58', starrySky + line('M330,0 V424 M700,0 V424', '#1d1430', 3)),
  'bossSea.jpg': stage(
    EDGE,
    '#121038',
    sky(EDGE, '#1a1a54', '#33509c 70%', '#5c80b8'),
    moon(170, 130, 62),
    specks(20, 260, 30, 4),
    rect(0, 380, 750, 122, 0, '#24408c') + line('M30,410 H210 M520,430 H720 M80,460 H260 M420,482 H600', '#7ca0d8', 4, 'opacity=".6"'),
    shine(375, 260, 330, '#a8c8ff', '60'),
  ),
  'bossDinner.jpg': stage(
    EDGE,
    '#4a1020',
    sky(EDGE, '#641824', '#b04038 65%', '#f0a060'),
    moved(375, 300, rays(0, 0, 420, '#ffe0a0', 20, 0.4)),
    moved(70, 90, paperLamp(34)) + moved(680, 90, paperLamp(34)),
  ),
  'bossGong.jpg': stage(
    EDGE,
    '#2c1230',
    sky(EDGE, '#3a1840', '#a04048 65%', '#f0a868'),
    moved(375, 290, rays(0, 0, 430, '#ffd890', 22, 0.4)),
    shine(375, 270, 330, '#ffd8a0', '70'),
    moved(60, 110, paperLamp(38)) + moved(130, 60, paperLamp(24)) + moved(690, 330, paperLamp(34)),
  ),
  'bossFeast.jpg': stage(
    EDGE,
    '#1c1038',
    sky(EDGE, '#241448', '#5c2c68 65%', '#a0486c'),
    specks(20, 300, 30, 5),
    [
      [90, 130],
      [660, 110],
      [60, 300],
      [690, 290],
    ]
      .map(([x = 0, y = 0]) => shine(x, y, 60, '#ff9a5c', '70') + moved(x, y, lantern()))
      .join(''),
    shine(375, 260, 330, '#ffb0a0', '60'),
  ),
} satisfies Recipes;
