/** The seven stars of a hero's fates, and the way from one to the next. */

import {
  around,
  cell,
  disc,
  down,
  glow,
  line,
  lit,
  many,
  moved,
  paints,
  picture,
  type Recipes,
  range,
  rays,
  rect,
  roundPath,
  shape,
  shine,
  within,
} from '#art';
import { glyph } from '#art/glyph';
import { places, ways } from '../scenes/fate/dipper';

const at = (place: number) => places[place]!.join(',');
const wayOf = (way: number) => `M${at(ways[way]![0])} L${at(ways[way]![1])}`;
const crown = (color: string) => around(8, shape('M-7,-53 L0,-70 L7,-53Z', color, 'stroke="#1c1238" stroke-width="2.5"'));

export default {
  /** Around those that are only food. */
  plain: cell('grey'),
  // Empty places: open, locked, and for fairy arts.
  open: picture(
    140,
    140,
    moved(
      70,
      70,
      disc(0, 0, 52, '#7aa0e0', 'stroke="#151230" stroke-width="3"') +
        disc(0, 0, 46, glow('#34488c', '#1c2458')) +
        glyph('plus', 40, '#dcecff'),
    ),
  ),
  locked: picture(140, 140, moved(70, 70, disc(0, 0, 52, '#3a4478', 'stroke="#151230" stroke-width="3"') + disc(0, 0, 46, '#191c44'))),
  fairy: picture(140, 140, moved(70, 70, crown('#7aa0e0'))),
  fairy_worn: picture(140, 140, moved(70, 70, crown('#ffd870'))),
  light: picture(170, 170, shine(85, 85, 85, '#ffe9a8', 'd0')),
  road: picture(750, 660, ways.map((_, way) => line(wayOf(way), '#a8b8f0', 3, 'stroke-dasharray="2 12" opacity=".8"')).join('')),
  ...many('road', range(0, ways.length - 1), (way) =>
    picture(750, 660, line(wayOf(way), '#ffb84a', 12, 'opacity=".3"') + line(wayOf(way), '#ffeeb0', 4)),
  ),
  /** Behind a single fate, in the colour of its quality. */
  silk: picture(
    214,
    420,
    rect(0, 0, 214, 420, 14, '#2a2230') +
      rect(3, 3, 208, 414, 12, down('#ffffff', '#c8c8c8 45%', '#606060')) +
      within('M3,3 H211 V417 H3Z', rays(107, 140, 330, '#ffffff', 14, 0.35)),
    { grid: '200,20,100,20' },
  ),
  // Where two become one, and the light that runs there.
  streams: picture(
    406,
    140,
    ['M0,0 C10,90 60,130 150,120', 'M406,0 C396,90 346,130 256,120']
      .map(
        (way, at) =>
          line(way, at ? '#f4a83c' : '#9a62e0', 22, 'opacity=".45"') + line(way, at ? '#ffe0a0' : '#e4c8ff', 8) + line(way, '#ffffff', 3),
      )
      .join(''),
  ),
  socket: picture(
    160,
    160,
    moved(
      80,
      80,
      shine(0, 0, 80, '#a080e0', '80') + lit(roundPath(0, 0, 66), paints.gold, { depth: 5 }) + disc(0, 0, 57, glow('#3a2a78', '#1a1444')),
    ),
  ),
} satisfies Recipes;
