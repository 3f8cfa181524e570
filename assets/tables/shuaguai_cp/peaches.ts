/*
 * Passes on the line-ups that come with the peach fights.
 */
import { peaches } from '../fightfuben_cp/peaches';

export default peaches.lineUps;
