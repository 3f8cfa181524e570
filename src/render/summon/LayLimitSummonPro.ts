/** Rates of the season's recruiting: `LayLimitSummonPro.getMe().OpenLay(pool)`. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { makeEach } from '#logic/entity/makeEach';
import { recruitChances } from '#logic/entity/recruits';
import { GetLB } from '#logic/tables/CmnTable';
import type { stBaseItemInfo } from '#netData';
import { type Taps, type Views, view } from '#views';
import { free } from '../free';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import type { ChanceOf } from './odds';

/** Rates are in 1/10,000. */
const WHOLE = 10_000;
const HEROES = 1;
const THINGS = 2;

/**
 * Three sections: the featured pool passed by the caller, then the heroes and the things of the
 * regular table. The pool keeps its own rates, and the regular rows share what is left.
 */
export class LayLimitSummonPro extends MgrCmn<Views['zhaohuan7']> {
  override leavesOthers = true;

  private pool: readonly stBaseItemInfo[] = [];

  constructor() {
    super(view('zhaohuan7'));
  }

  OpenLay(pool: readonly stBaseItemInfo[]) {
    this.pool = pool;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.pShow, lay.imgNext);
  }

  override BeforeTurnOn() {
    this.Draw();
  }

  Draw() {
    const lay = this.uiView!;
    // In the pool, `itemcount` carries a rate in 1/10,000, not an amount. Counts of 150 and 50 add
    // up to 200, shown as 2%.
    const added = this.pool.reduce((sum, { itemcount }) => sum + itemcount, 0);
    // Share left for the regular rows: with 200 added, 1 - 200 / 10,000 = 0.98. A regular rate of
    // 500 thus becomes 490, or 4.90%.
    const left = 1 - added / WHOLE;
    const rows = recruitChances(GlobalData.data.SvrOpenDay);
    const groups = [HEROES, THINGS].map((type) => rows.filter((row) => row.type === type));
    lay.labpro0.text = `${added / 100}%`;
    lay.box0.dataSource = makeEach(this.pool, ({ itemid, itemcount }) => ({
      ...heroChance(itemid, itemcount),
      isFeatured: itemid === GlobalRef.s_SummonLimit.CardID,
    }));
    // Sums the unrounded rates, while `chance` rounds each row. A heading can therefore differ
    // slightly from the sum of its rows.
    [lay.labpro1, lay.labpro2].forEach((label, at) => {
      const sum = groups[at]!.reduce((all, { prob }) => all + prob * left, 0);
      label.text = `${(sum / 100).toFixed(2)}%`;
    });
    // `box1` takes the heroes and `box2` the things, in the order of `groups`.
    [lay.box1, lay.box2].forEach((box, at) => {
      box.dataSource = groups[at]!.map(({ rwd, prob }) => ({
        ...chance(rwd[0]!.dwBaseId, prob * left),
        decimals: 2,
      }));
    });
    // New rows change the height of the content, so the panel is measured again before it scrolls
    // to the top.
    lay.pShow.refresh();
    lay.pShow.scrollTo(0, 0);
  }

  /** Expands or collapses a section. */
  UpdateLists(group: number) {
    const lay = this.uiView!;
    [lay.box0, lay.box1, lay.box2][group]!.toggle();
    lay.pShow.refresh();
  }

  protected override taps(): Taps<'zhaohuan7'> {
    return free({
      btnopen0: () => this.UpdateLists(0),
      btnopen1: () => this.UpdateLists(1),
      btnopen2: () => this.UpdateLists(2),
    });
  }
}

function heroChance(hero: number, share: number): ChanceOf {
  // The pool names heroes by card id, but `chance` needs an item id, which the card's row holds as
  // `actID`.
  return chance(Number(GetLB('cards_cp').getDetail(hero)!.actID), share);
}

function chance(dwBaseId: number, share: number): ChanceOf {
  // Imitates a table row, with the rate as a whole number: 326.34 becomes 326.
  const tpl = { id: dwBaseId, count: 1, oppo: Math.round(share) };
  return { dwBaseId, tpl: tpl as ChanceOf['tpl'] };
}
