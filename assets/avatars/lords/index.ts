/** The four lords as half figures: they stand behind an edge, from which their hands come up. */

import type { Cutout } from '../../../tools/motion/cutout';
import { carp } from './carp';
import { firebird } from './firebird';
import { lion } from './lion';
import { stag } from './stag';

export const GRADES = 6;

/** By their ids. In fights their heads are as large as those of heroes. */
export const lords: Record<number, { draw: (grade: number) => Cutout; sizeInFight: number }> = {
  10001: { draw: stag, sizeInFight: 0.32 },
  20001: { draw: firebird, sizeInFight: 0.34 },
  30001: { draw: carp, sizeInFight: 0.35 },
  40001: { draw: lion, sizeInFight: 0.38 },
};
