/** Days and hours of the war. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { HOUR } from '#utils/seconds';

/** An hour of the day, from a global value in seconds. */
export const at = (value: number) => GlobalID.getVal(value) / HOUR;
export const days = () => [GameValue.warDay, GameValue.secondWarDay].map(GlobalID.getVal);
