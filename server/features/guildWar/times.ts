/** When the war's days and hours are. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { HOUR } from '#utils/seconds';

/** An hour of the war's day, by the value that has its seconds. */
export const at = (value: number) => GlobalID.getVal(value) / HOUR;
export const days = () => [GameValue.warDay, GameValue.secondWarDay].map(GlobalID.getVal);
