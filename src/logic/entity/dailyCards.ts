/** Cards that pay on each day: two for a month, and one for life. The server says how the player stands with each. */

import type { Takes } from '#frame/Notice';
import type { stCardSingle, stCardSync } from '#netData';
import { getBit } from '#utils/bits';

type Card = Pick<stCardSingle, 'cardflag'> | undefined;

/** Bits of `cardflag`. */
const TODAY_TAKEN = 0;
const ENDED = 1;

export const isActive = (card: Card) => !!card && !getBit(card.cardflag, ENDED);
/** An ended card can be bought again, whatever was taken on its last day. */
export const isTaken = (card: Card) => isActive(card) && getBit(card!.cardflag, TODAY_TAKEN);
export const canTake = (card: Card) => isActive(card) && !isTaken(card);

export const MONTH_CARDS = [1, 2];
export const LIFELONG_CARD = 3;

class DailyCards {
  private all: readonly stCardSingle[] = [];

  takes(): Takes {
    return { '13.55': this.came };
  }
  private came({ infos }: stCardSync) {
    this.all = infos;
  }

  of(type: number): stCardSingle | undefined {
    return this.all.find(({ cardtype }) => cardtype === type);
  }
  /** Whether a month card pays now: some funds are only for those who hold one. */
  get hasMonthCard(): boolean {
    return MONTH_CARDS.some((type) => isActive(this.of(type)));
  }
}

export const dailyCards = new DailyCards();
