/** Creating a role: who one can be, and where they stand. */

import { disc, down, face, glow, many, moved, oval, picture, type Recipes, round, surface } from '#art';
import { capsule } from './denglu';

/** A face to choose, in a ring: free, pointed at, chosen. */
function choice(model: string, size = 132) {
  const middle = size / 2;
  const inside = face(model, size - 20, true).drawing;
  const one = (isChosen: boolean) =>
    disc(middle, middle + 2, middle - 2, '#15131a', 'opacity=".4"') +
    disc(middle, middle, middle - 3, '#3b2412') +
    disc(middle, middle, middle - 5, surface(isChosen ? 'gold' : 'grey')) +
    disc(middle, middle, middle - 9, '#3b2412') +
    moved(10, 10, inside) +
    (isChosen ? '' : disc(middle, middle, middle - 10, '#15131a', 'opacity=".45"'));
  return picture(size, size * 3, [false, false, true].map((chosen, at) => moved(0, at * size, one(chosen))).join(''), { parts: 3 });
}

/** A round place of light and stone on which a figure stands. */
const stand = picture(
  440,
  150,
  oval(220, 82, 216, 62, glow('#ffe59e90', '#ffe59e00')) +
    oval(220, 86, 168, 44, '#15131a', 'opacity=".5"') +
    oval(220, 82, 164, 42, down('#5a6090', '#23253f')) +
    oval(220, 76, 164, 42, surface('gold')) +
    oval(220, 76, 158, 38, down('#6d74a8', '#3a3f68')) +
    oval(220, 76, 118, 27, 'none', 'stroke="#ffe9b0" stroke-opacity=".55" stroke-width="2.5"') +
    oval(220, 76, 112, 25, glow('#ffe59e66', '#ffe59e00')),
);

export default {
  ...many('btn_role', [0, 1], (sex) => choice(sex ? '1901' : '1902')),
  btn_dice: round('rolling-dices', 'jade', 76),
  img_stand: stand,
  img_name: capsule(84),
} satisfies Recipes;
