/** Who stands in the chapters of the challenge book. */

import { chapters } from '../fightfuben_cp/challengeBook';

export default chapters.lineUps;
