/** The guild's skills: lamps of a wheel, and the roots and ways that lead to blossoms. */

import { disc, down, type Glyph, line, moved, picture, type Recipes } from '#art';
import { glyph } from '#art/glyph';

/**
 * The discs of a lamp have their middle, 66, written out as half of this, so both must change
 * together.
 */
const SIZE = 132;

/**
 * Four discs of falling size leave rings: a dark outline of 3, the rim of 9, a dark line of 2, and
 * the ground with a radius of 50.
 */
const lamp = (rim: [string, string], ground: [string, string]) =>
  picture(
    SIZE,
    SIZE,
    disc(66, 66, 64, '#1d1430') + disc(66, 66, 61, down(...rim)) + disc(66, 66, 52, '#1d1430') + disc(66, 66, 50, down(...ground)),
  );
/**
 * Not the `lit` that other drawings take from `#art`: this one returns a whole lamp with a golden
 * rim.
 */
const lit = (light: string, deep: string) => lamp(['#ffe9a0', '#c0843a'], [light, deep]);

/**
 * The keys become the names of pictures, as in `sign_life`; `satisfies` makes the compiler check
 * that each value is a known glyph.
 */
const signs = {
  life: 'hearts',
  attack: 'gladius',
  defence: 'shield',
  speed: 'run',
  claws: 'flaming-claw',
  crit: 'bullseye',
  aim: 'eye-shield',
  heal: 'health-normal',
  calm: 'brain',
} satisfies Record<string, Glyph>;

/** From a root up to its blossom, on the left side. */
const way = (path: string, color: string, wide: number) => picture(150, 230, line(path, '#1d1430', wide + 7) + line(path, color, wide));
const outer = 'M16,220 Q20,110 136,12';
const inner = 'M128,220 Q112,120 60,12';

/** The wheel's ring, in which its lamps hang. */
const wheel = picture(
  368,
  368,
  disc(184, 184, 168, 'none', 'stroke="#1d1430" stroke-width="15"') +
    disc(184, 184, 168, 'none', 'stroke="#c9a35a" stroke-width="8"') +
    line('M184,16 V352 M38,100 L330,268 M38,268 L330,100', '#c9a35a', 3, 'opacity=".55"'),
);

/**
 * An open way and its shut twin share path and width, so one can replace the other in the same
 * place without a shift.
 */
export default {
  wheel,
  lamp_life: lit('#5cc48c', '#1f7a58'),
  lamp_attack: lit('#ee7058', '#a82c34'),
  lamp_defence: lit('#78a8ec', '#3058a8'),
  lamp_other: lit('#ffc068', '#c0662c'),
  lamp_next: lamp(['#fff3d6', '#e0c8a0'], ['#44549c', '#262c64']),
  lamp_shut: lamp(['#56649c', '#34406c'], ['#303c7c', '#1c2250']),
  ...Object.fromEntries(
    Object.entries(signs).map(([name, silhouette]) => [`sign_${name}`, picture(64, 64, moved(32, 32, glyph(silhouette, 60, '#ffffff')))]),
  ),
  way_outer: way(outer, '#ffc860', 11),
  way_outer_shut: way(outer, '#4a4482', 11),
  way_inner: way(inner, '#ffc860', 11),
  way_inner_shut: way(inner, '#4a4482', 11),
} satisfies Recipes;
