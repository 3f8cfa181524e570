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
const DONE = '已膜拜';

export abstract class BestThreeWindow<Data = unknown> extends SharedWindow<
  Views['bestThreeWindow'],
  BestThree,
  Data
> {
  constructor() {
    super(view('bestThreeWindow'));
  }

  /** Asks the server for it; `place` counts from 0. */
  protected abstract worship(place: number): void;

  protected fill({ title, places, left }: BestThree) {
    const lay = this.uiView!;
    lay.labTitle.text = title;
    lay.labLeft.text = `今天还可膜拜${left}次`;
    for (const at of PLACES) {
      const one = places[at];
      const isMe = one?.person.id === LoginDefine.s_LoginOnlyID;
      const canWorship = !!one && !isMe && !one.isDone && left > 0;
      lay[`place${at}`].dataSource = one ?? null;
      lay[`head${at}`].visible = !!one;
      lay[`head${at}`].dataSource = one?.person ?? null;
      lay[`labTimes${at}`].text = one ? String(one.times) : '';
      lay[`imgTimes${at}`].visible = !!one;
      lay[`btnWorship${at}`].label = one?.isDone ? DONE : TODO;
      lay[`btnWorship${at}`].disabled = !canWorship;
      lay[`imgTip${at}`].visible = canWorship;
    }
  }

  protected override taps(): Taps<'bestThreeWindow'> {
    return {
      btnWorship0: () => this.worship(0),
      btnWorship1: () => this.worship(1),
      btnWorship2: () => this.worship(2),
    };
  }
}
