import { IntPair } from './IntPair';

/** An item's id and how many of it. */
export class ItemPair extends IntPair {}
