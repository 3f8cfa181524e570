/** Shared window: the best three, each on his stone, whom one may worship. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { type Taps, type Views, view } from '#views';
import type { Seen } from '../runtime/runtime/PlayerHead';
import type { Honoured } from '../runtime/runtime/PodiumPlace';
import { SharedWindow } from './SharedWindow';

export interface Worshipped extends Honoured {
  person: Seen;
  /** How often he was worshipped. */
  times: number;
  /** The player has done so today. */
  isDone: boolean;
}

export interface BestThree {
  title: string;
  /** From the first on; nobody for a free place. */
  places: readonly (Worshipped | null | undefined)[];
  /** How often the player may still do it today. */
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
  /** The places of those whom he can still worship today. */
  private waiting: readonly number[] = [];

  constructor() {
    super(view('bestThreeWindow'));
  }

  /** Whether each has a button of his own, as the player can't worship all of them. */
  protected readonly isChoice: boolean = false;

  /** Asks the server for it; `place` counts from 0. */
  protected abstract worship(place: number): void;

  protected fill({ title, places, left }: BestThree) {
    const lay = this.uiView!;
    lay.labTitle.text = title;
    lay.labLeft.text = `今天还可膜拜${left}次`;
    this.waiting = PLACES.filter((at) => left > 0 && canBeWorshipped(places[at]));
    const isAnyWaiting = this.waiting.length > 0;
    lay.btnWorship.visible = !this.isChoice;
    lay.btnWorship.label = isAnyWaiting || !places.some((one) => one?.isDone) ? ALL : DONE;
    lay.btnWorship.disabled = !isAnyWaiting;
    lay.imgTip.visible = !this.isChoice && isAnyWaiting;
    for (const at of PLACES) {
      const one = places[at];
      const canWorship = this.waiting.includes(at);
      lay[`place${at}`].dataSource = one ?? null;
      lay[`head${at}`].visible = !!one;
      lay[`head${at}`].dataSource = one?.person ?? null;
      lay[`labTimes${at}`].text = one ? String(one.times) : '';
      lay[`imgTimes${at}`].visible = !!one;
      lay[`btnWorship${at}`].visible = this.isChoice;
      lay[`btnWorship${at}`].label = one?.isDone ? DONE : TODO;
      lay[`btnWorship${at}`].disabled = !canWorship;
      lay[`imgTip${at}`].visible = this.isChoice && canWorship;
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
