/**
 * Championships: participation is automatic and prizes are mailed, so he only bets and worships.
 */

import { KFGuanJunOpType as Across } from '#enmu/type';
import { betMatchAcross } from '../../server/features/championship/across';
import type { Regular } from './Regular';

/** The better-ranked player is on the left. */
const STRONGER = 0;
const STAKE = 50;
const PLACES = [0, 1, 2];

export function championships(regular: Regular) {
  regular.ask('16.55');
  regular.ask('16.56', { betside: STRONGER, betnum: STAKE });
  regular.ask('31.95', { nType: Across.RecGuess });
  const match = betMatchAcross(regular.world);
  if (match) regular.ask('31.103', { side: STRONGER, nval: STAKE, battleTmpId: match.id });
  for (const place of PLACES) {
    regular.ask('16.47', { nindex: place });
    regular.ask('31.97', { tarIndex: place });
  }
}
