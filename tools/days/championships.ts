/** The championships: he takes part by himself, and finds the prizes in his letters; here he bets, and bows to the best. */

import { KFGuanJunOpType as Across } from '#enmu/type';
import { betMatchAcross } from '../../server/features/championship/across';
import type { Regular } from './Regular';

/** Whoever has the better place stands at the left. */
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
