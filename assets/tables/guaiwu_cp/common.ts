/** The monsters that all modes share: four of each level. */

import { common } from '#balance';

export default common();
