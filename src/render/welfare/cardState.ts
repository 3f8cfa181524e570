/** What the server says of a card that pays day by day. */

import { getBit } from '#utils/bits';

type Card = { readonly cardflag: number } | undefined;

const TODAY_TAKEN = 0;
const ENDED = 1;

export const isActive = (card: Card) => !!card && !getBit(card.cardflag, ENDED);
/** An ended card can be bought again, whatever was taken on its last day. */
export const isTaken = (card: Card) => isActive(card) && getBit(card!.cardflag, TODAY_TAKEN);
export const canTake = (card: Card) => isActive(card) && !isTaken(card);
