/*
 * Passes on the line-ups that come with the towns' fights.
 */
import { towns } from '../fightfuben_cp/territories';

export default towns.lineUps;
