/** The wrapped gifts in the lucky box; the golden one hides its main prize. */

import { grounded, moved, paints, picture, type Recipes, shine, things } from '#art';

const SIZE = 124;

const wrapped = (gift: string, light = '') => picture(SIZE, SIZE, light + grounded(62, 110, 52) + moved(62, 64, gift, 1.04));

export default {
  parcel_red: wrapped(things.gift(paints.red, paints.gold)),
  parcel_jade: wrapped(things.gift(paints.jade, paints.white)),
  parcel_gold: wrapped(things.gift(paints.gold, paints.red), shine(62, 62, 62, '#ffe9a0', 'c0')),
} satisfies Recipes;
