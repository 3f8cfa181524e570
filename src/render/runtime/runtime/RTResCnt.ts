/** An icon with an amount, which stay together whatever the amount's width. */

import { HBox } from '#engine';

export class RTResCnt extends HBox {}
