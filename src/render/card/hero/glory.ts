/** A small celebration, on the panel itself. */

import { EffUtils } from '../../eff/EffUtils';
import type { HeroView } from './HeroPart';

const LIGHT_AND_STARS = '11098';

/** Lets light and stars rise around the hero. */
export function glorify({ boxModel }: HeroView) {
  EffUtils.playSkEffect(boxModel, LIGHT_AND_STARS);
}
