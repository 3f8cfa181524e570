/**
 * Banners behind a throne: somebody serves, somebody is wanted, or the place is shut. And the cord
 * between lanterns.
 */

import { disc, picture, type Recipes, rect, shape } from '#art';

const banner = (fill: string, edge: string) =>
  picture(
    130,
    250,
    shape('M10,14 H120 V212 L65,244 L10,212 Z', fill, 'stroke="#1d1018" stroke-width="4"') +
      shape('M19,20 H111 V206 L65,232 L19,206 Z', 'none', `stroke="${edge}" stroke-width="2.5"`) +
      rect(2, 6, 126, 10, 5, edge, 'stroke="#1d1018" stroke-width="3"') +
      disc(5, 11, 6, edge, 'stroke="#1d1018" stroke-width="2.5"') +
      disc(125, 11, 6, edge, 'stroke="#1d1018" stroke-width="2.5"'),
  );

const cord = (colour: string) => picture(24, 8, rect(0, 1, 24, 6, 0, colour));

export default {
  cord: cord('#a08c74'),
  cord_lit: cord('#e5a04f'),
  serving: banner('#a8283c', '#e5b04f'),
  wanted: banner('#5a3a8a', '#b8a0e0'),
  shut: banner('#28305c', '#5a6494'),
} satisfies Recipes;
