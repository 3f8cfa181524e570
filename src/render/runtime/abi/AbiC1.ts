/** The plain row of tips. */

import { AbiRow } from './AbiRow';

export class AbiC1 extends AbiRow {}
