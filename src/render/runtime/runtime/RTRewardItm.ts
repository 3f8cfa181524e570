/*
 * Shows an item's icon and name exactly as its base class does.
 */
import { RTIconGridWithName1 } from './RTIconGridWithName1';

export class RTRewardItm extends RTIconGridWithName1 {}
