/** The monsters that all modes share: a tank, a fighter, a mage and a support of each level. */

import { common } from '#balance';

export default common();
