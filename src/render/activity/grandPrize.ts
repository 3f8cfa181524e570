/** Light effect for a grand prize, played before the prizes are shown. */

import type { Box } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EffUtils } from '../eff/EffUtils';

const LIGHT = '11017';
/** Duration of the effect in ms. Nothing else should happen meanwhile. */
export const GRAND_MS = 1100;

export function preloadGrandLight() {
  EffUtils.preload(LIGHT);
  GlobalRef.s_Sound.preload(ESoundNames.ESoundNames_WishEff);
}
/** Plays the effect in the centre of the prize's place. */
export function shineOn(place: Box) {
  GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_WishEff);
  EffUtils.playSkEffect(place, LIGHT, 'show').pos(place.width / 2, place.height / 2);
}
