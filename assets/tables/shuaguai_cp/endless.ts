/*
 * Passes on the line-ups that belong to the endless waves' fights.
 */
import { waves } from '../fightfuben_cp/endless';

export default waves.lineUps;
