/** A grand prize has a light of its own, before it is shown among what was won. */

import type { Box } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EffUtils } from '../eff/EffUtils';

const LIGHT = '11017';
/** For so long nothing else should happen. */
export const GRAND_MS = 1100;

export function fetchGrandLight() {
  EffUtils.fetch(LIGHT);
  GlobalRef.s_Sound.preload(ESoundNames.ESoundNames_WishEff);
}
/** Shines from the middle of the place where the prize lies. */
export function shineOn(place: Box) {
  GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_WishEff);
  EffUtils.playSkEffect(place, LIGHT, 'show').pos(place.width / 2, place.height / 2);
}
