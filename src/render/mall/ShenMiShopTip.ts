/** Probabilities of the fox's goods for a single slot. */

import { GlobalData } from '#logic/data/GlobalData';
import { makeItem } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Draws a list of goods with their chances for the current server day. `Draw` gets the rows from
 * `oddsOn`, turns each into an item, its name and a percentage, and then returns the list to its
 * top, so that an earlier scroll position doesn't remain.
 */
const OF_FOX = 99;

export class ShenMiShopTip extends TipsCmn<Views['SuiJiShopProb']> {
  constructor() {
    super(view('SuiJiShopProb'));
  }

  override InitLay() {
    BindLSTip(this.uiView!.listDesc, this.uiView!.imgArrow);
  }
  override Draw() {
    const { listDesc } = this.uiView!;
    listDesc.array = oddsOn(GlobalData.data.SvrOpenDay).map(({ dwBaseId, probability }) => {
      const thing = makeItem(dwBaseId, 1);
      // Probabilities are stored in hundredths of a percent: 250 becomes "2.50%", and 10000 is
      // certainty.
      const oppo = `${(probability / 100).toFixed(2)}%`;
      return { thing, name: thing.baseInfo!.name, oppo };
    });
    listDesc.scrollTo(0);
  }
}

/** Rows of this server day, or of the last day in the table. */
function oddsOn(day: number) {
  const rows = GetLB('zhuanpanyulan_cp').where({ type: OF_FOX });
  const days = rows.map(({ kfdaynum }) => kfdaynum).filter((one) => one >= day);
  const shown = days.includes(day) ? day : Math.max(...days);
  return rows.filter(({ kfdaynum }) => kfdaynum === shown);
}
