/** A hero who is lent to the player for a line-up. */

import { CardFormatBox } from './CardFormatBox';

export class CardHelpGrid extends CardFormatBox {}
