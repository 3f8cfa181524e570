/** Plain attribute row for summaries. */

import { AbiRow } from './AbiRow';

export class AbiC4 extends AbiRow {}
