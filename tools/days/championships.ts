/** The championships: he takes part by himself, and finds the prizes in his letters; here he bows to the best. */

import type { Regular } from './Regular';

const PLACES = [0, 1, 2];

export function championships(regular: Regular) {
  for (const place of PLACES) {
    regular.ask('16.47', { nindex: place });
    regular.ask('31.97', { tarIndex: place });
  }
}
