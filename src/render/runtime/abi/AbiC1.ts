/** Plain attribute row for tips. */

import { AbiRow } from './AbiRow';

export class AbiC1 extends AbiRow {}
