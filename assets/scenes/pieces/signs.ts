/** The plain signs of bars and medals; `assets/art/signs.ts` has their names. */

import type { Sign } from '../../art/signs';

export type { Sign };

export interface Signed {
  /** One of the shelf's signs, such as "rules". */
  sign?: Sign | undefined;
  /** Another picture in its place. */
  skin?: string | undefined;
}

export const pictureOf = ({ sign, skin }: Signed): string => skin ?? `ui/signs/${sign}.png`;
