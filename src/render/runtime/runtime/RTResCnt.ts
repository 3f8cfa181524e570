/** An icon with an amount, which stay together whatever the amount is. */

import { HBox } from '#engine';

export class RTResCnt extends HBox {}
