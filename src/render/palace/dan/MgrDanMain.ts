/** Placeholder for elixirs, which have no window yet. */

import { MgrCmn } from '../../MgrCmn';

export class MgrDanMain extends MgrCmn {}
