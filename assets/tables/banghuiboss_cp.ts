/** The guilds' bosses, one after the other. */

import { rows } from './fightfuben_cp/guildBoss';

export default rows;
