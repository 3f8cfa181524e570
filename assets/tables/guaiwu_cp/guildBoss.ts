/** The guilds' bosses. */

import { bosses } from '../fightfuben_cp/guildBoss';

export default bosses.own;
