import { IntPair } from './IntPair';

/** Id and count of an item. */
export class ItemPair extends IntPair {}
