/**
 * Ten results of identifying an ornament. The player can keep several of them, and their changes
 * add up.
 */

import { Kind, OrnamentWork } from '#logic/entity/ornaments';
import type { pbLSAttr, stBaseAttrInfo } from '#netData';
import { view } from '#views';
import { fourLines, ornamentLine } from './ornamentLine';
import { TenChoice } from './TenChoice';

/**
 * Works on indices into `ten.results`: `chosenWith` toggles one, `drawSum` shows the totals of the
 * chosen ones, and `keep` sends their indices to the server. `baseWith` and `furtherWith` take a
 * list of results, so they serve both the totals and, with a list of one, the lines of a single
 * choice.
 */
export class LayLingshiJD extends TenChoice<'LingshiJD'> {
  constructor() {
    super(view('LingshiJD'));
  }

  protected drawSum() {
    const { results, ornament } = this.ten;
    const chosen = this.chosen.map((at) => results[at]!);
    const { listBaseAttr, listRandomAttr } = this.uiView!;
    listBaseAttr.array = [{ ...this.baseWith(chosen), top: '' }];
    listRandomAttr.array = fourLines(ornament.attr!.exattrs, (attr, at) => ({
      ...this.furtherWith(chosen, attr, at),
      top: '',
    }));
  }

  protected choices() {
    const { exattrs } = this.ten.ornament.attr!;
    return this.ten.results.map((result, i) => ({
      at: i,
      lines: [
        this.baseWith([result]),
        ...exattrs.map((attr, at) => this.furtherWith([result], attr, at)),
      ],
    }));
  }

  /** The base attribute with the total change of these results. */
  private baseWith(results: readonly pbLSAttr[]) {
    const attr = this.ten.ornament.attr!.baseattr!;
    const changes = results.map(({ baseattr }) => baseattr);
    return ornamentLine(attr, this.stars, Kind.base, sumOf(changes, attr));
  }
  private furtherWith(results: readonly pbLSAttr[], attr: stBaseAttrInfo, at: number) {
    // The position in `exattrs` pairs an attribute of the ornament with its change. A result with
    // fewer entries gives undefined here, which `sumOf` leaves out.
    const changes = results.map(({ exattrs }) => exattrs[at]);
    return ornamentLine(attr, this.stars, Kind.further, sumOf(changes, attr));
  }

  protected chosenWith(index: number) {
    const { chosen } = this;
    // Returns a new list and leaves `chosen` as it is: with [0, 3], index 3 gives [0] and index 5
    // gives [0, 3, 5].
    return chosen.includes(index) ? chosen.filter((one) => one !== index) : [...chosen, index];
  }
  protected keep(chosen: readonly number[]) {
    this.ask(OrnamentWork.keepSomeIdentified, { tenjdsaveselect: [...chosen] });
  }
}

/** Sums only changes that are meant for this type of attribute. */
function sumOf(
  changes: readonly (stBaseAttrInfo | null | undefined)[],
  { attrtype }: stBaseAttrInfo,
): number {
  // For an attribute of type 5, the changes +3 and -1 of type 5 and +4 of type 7 add up to 2. If
  // none fits, the sum is 0.
  const fitting = changes.filter((one) => one?.attrtype === attrtype);
  return fitting.reduce((sum, one) => sum + one!.attrvalue, 0);
}
