/** Explains the handicaps of a floor in the purgatory tower. */

import type { Handicap } from '#logic/entity/handicaps';
import { type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { describe } from './handicapWords';

/**
 * Puts the handicaps passed to `OpenByMe` into words and shows them side by side, each with name,
 * description and icon.
 */
export class LYbuffTip extends TipsCmn<Views['lianyuzhita3'], readonly Handicap[]> {
  constructor() {
    super(view('lianyuzhita3'));
  }

  OpenByMe(handicaps: readonly Handicap[]) {
    this.open(handicaps);
  }
  override Draw() {
    const lay = this.uiView!;
    // The layout has exactly two places, so the list needs at least two entries; `Draw` throws
    // with fewer and ignores a third.
    const [first, second] = this.m_Data!.map((one) => describe(one, true));
    lay.BuffName0.text = first!.name;
    lay.BuffName1.text = second!.name;
    lay.BuffDesc0.innerHTML = first!.desc;
    lay.BuffDesc1.innerHTML = second!.desc;
    lay.Icon0.skin = first!.icon;
    lay.Icon1.skin = second!.icon;
  }
}
