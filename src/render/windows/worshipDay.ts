/**
 * Reminder to worship the best players of a mode, hidden on this device for the rest of the day
 * once the player has looked at them: call `noteLook('jjcmobai')` when their window opens, and
 * `wasSeenToday('jjcmobai')` for the dot.
 */

import { storage } from '#engine';
import { dayOf } from '#utils/calendar';
import { serverSeconds } from '#utils/player';

const today = () => String(dayOf(serverSeconds()));

export const noteLook = (mode: string) => storage.setItem(mode, today());
export const wasSeenToday = (mode: string): boolean => storage.getItem(mode) === today();
