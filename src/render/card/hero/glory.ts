/** A small celebration within the panel. */

import { EffUtils } from '../../eff/EffUtils';
import type { HeroView } from './HeroPart';

const LIGHT_AND_STARS = '11098';

/** Plays light and stars around the hero. */
export function glorify({ boxModel }: HeroView) {
  EffUtils.playSkEffect(boxModel, LIGHT_AND_STARS);
}
