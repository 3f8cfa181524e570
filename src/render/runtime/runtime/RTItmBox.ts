/** A box with an item, beside what belongs to it. */

import { RTIconGridWithName1 } from './RTIconGridWithName1';

export class RTItmBox extends RTIconGridWithName1 {}
