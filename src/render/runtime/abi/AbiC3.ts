/** Plain attribute row for panels. */

import { AbiRow } from './AbiRow';

export class AbiC3 extends AbiRow {}
