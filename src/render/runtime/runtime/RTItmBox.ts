/** A box that contains an item and further children. */

import { RTIconGridWithName1 } from './RTIconGridWithName1';

export class RTItmBox extends RTIconGridWithName1 {}
