/** Elixirs. The player has nothing to do with them yet. */

import { MgrCmn } from '../../MgrCmn';

export class MgrDanMain extends MgrCmn {}
