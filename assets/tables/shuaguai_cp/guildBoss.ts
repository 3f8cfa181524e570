/** Who stands in the fights against the guilds' bosses. */

import { bosses } from '../fightfuben_cp/guildBoss';

export default bosses.lineUps;
