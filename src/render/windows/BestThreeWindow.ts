/** Shared window: the top three on a podium, whom the player can worship. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { type Taps, type Views, view } from '#views';
import { nowActsOn } from '../runtime/nowActsOn';
import type { Seen } from '../runtime/runtime/PlayerHead';
import type { Honoured } from '../runtime/runtime/PodiumPlace';
import { SharedWindow } from './SharedWindow';

export interface Worshipped extends Honoured {
  person: Seen;
  /** Number of times worshipped. */
  times: number;
  /** The player has worshipped them today. */
  isDone: boolean;
}

export interface BestThree {
  title: string;
  /** Starting with the first place; null or undefined for a free one. */
  places: readonly (Worshipped | null | undefined)[];
  /** Remaining times for today. */
  left: number;
}

const PLACES = [0, 1, 2] as const;
const TODO = '膜拜';
const ALL = '膜拜三甲';
const DONE = '已膜拜';

export abstract class BestThreeWindow<Data = unknown> extends SharedWindow<
  Views['bestThreeWindow'],
  BestThree,
  Data
> {
  /** Indices of the players who can still be worshipped today. */
  private waiting: readonly number[] = [];

  constructor() {
    super(view('bestThreeWindow'));
  }

  /** Gives each place its own button, for modes in which the player can't worship all three. */
  protected readonly isChoice: boolean = false;

  /** Sends the request; `place` starts at 0. */
  protected abstract worship(place: number): void;

  protected fill({ title, places, left }: BestThree) {
    const lay = this.uiView!;
    lay.labTitle.text = title;
    this.waiting = PLACES.filter((at) => left > 0 && canBeWorshipped(places[at]));
    // Players can't worship themselves. With a choice, they can worship one player repeatedly.
    const times = this.isChoice ? left : Math.min(left, this.waiting.length);
    lay.labLeft.text = `今天还可膜拜${times}次`;
    const isAnyWaiting = this.waiting.length > 0;
    lay.btnWorship.visible = !this.isChoice;
    lay.btnWorship.label = isAnyWaiting || !places.some((one) => one?.isDone) ? ALL : DONE;
    lay.btnWorship.disabled = !isAnyWaiting;
    lay.imgTip.visible = !this.isChoice && isAnyWaiting;
    for (const place of PLACES) {
      const worshipped = places[place];
      const canWorship = this.waiting.includes(place);
      lay[`place${place}`].dataSource = worshipped ?? null;
      lay[`head${place}`].visible = !!worshipped;
      lay[`head${place}`].dataSource = worshipped?.person ?? null;
      lay[`labTimes${place}`].text = worshipped ? String(worshipped.times) : '';
      lay[`imgTimes${place}`].visible = !!worshipped;
      nowActsOn(lay[`btnWorship${place}`], worshipped?.name);
      lay[`btnWorship${place}`].visible = this.isChoice;
      lay[`btnWorship${place}`].label = worshipped?.isDone ? DONE : TODO;
      lay[`btnWorship${place}`].disabled = !canWorship;
      lay[`imgTip${place}`].visible = this.isChoice && canWorship;
    }
  }

  private worshipAll() {
    for (const at of this.waiting) this.worship(at);
  }

  protected override taps(): Taps<'bestThreeWindow'> {
    return {
      btnWorship: this.worshipAll,
      btnWorship0: () => this.worship(0),
      btnWorship1: () => this.worship(1),
      btnWorship2: () => this.worship(2),
    };
  }
}

const canBeWorshipped = (one: Worshipped | null | undefined): boolean =>
  !!one && !one.isDone && one.person.id !== LoginDefine.s_LoginOnlyID;
