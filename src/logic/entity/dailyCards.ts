/** Cards that pay daily: two monthly ones and a lifetime one. Their state is sent by the server. */

import type { Takes } from '#frame/Notice';
import type { stCardSingle } from '#netData';
import { getBit } from '#utils/bits';
import { Entries } from '../data/Entries';

type Card = Pick<stCardSingle, 'cardflag'> | undefined;

/** Bits of `cardflag`. */
const TODAY_TAKEN = 0;
const ENDED = 1;

export const isActive = (card: Card) => !!card && !getBit(card.cardflag, ENDED);
/** Expired cards can be bought again, even if their last day was claimed. */
export const isTaken = (card: Card) => isActive(card) && getBit(card!.cardflag, TODAY_TAKEN);
export const canTake = (card: Card) => isActive(card) && !isTaken(card);

export const MONTH_CARDS = [1, 2];
export const LIFELONG_CARD = 3;

class DailyCards {
  private readonly all = new Entries<stCardSingle>('cardtype');

  takes(): Takes {
    return { '13.55': ({ infos }) => this.all.update(infos) };
  }

  of(type: number): stCardSingle | undefined {
    return this.all.get(type);
  }
  /** Whether a monthly card is active, which some funds require. */
  get hasMonthCard(): boolean {
    return MONTH_CARDS.some((type) => isActive(this.of(type)));
  }
}

export const dailyCards = new DailyCards();
