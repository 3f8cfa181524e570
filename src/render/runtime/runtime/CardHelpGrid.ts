/** The cell of a hero who is lent to the player for a line-up. */

import { CardGrid } from './CardGrid';

export class CardHelpGrid extends CardGrid {}
