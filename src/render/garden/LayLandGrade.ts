/** Upgrade of a plot's soil. */

import { CaiYuanOpDef as Act } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TOP_SOIL } from '#logic/entity/garden';
import { GetLB } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * The reasons use the numbering of answer '2.79', whose texts MgrCaiYuan also shows when a request
 * fails.
 */
const [RESULT, HARVEST_FIRST, IS_BEST] = ['2.79', 15, 17] as const;

/** The data is the plot's index. */
export class LayLandGrade extends TipsCmn<Views['gardenSoil'], number> {
  constructor() {
    super(view('gardenSoil'));
  }

  /**
   * The plot has to be unlocked, as bedOf finds nothing otherwise. The best soil is checked first,
   * so a ripe plot with it reports IS_BEST rather than HARVEST_FIRST.
   */
  override CanOpen(): boolean {
    const bed = GlobalRef.s_Garden.bedOf(this.m_Data!)!;
    const reason =
      (bed.fieldlandindex >= TOP_SOIL && IS_BEST) || (bed.growupseed > 0 && HARVEST_FIRST);
    if (reason) TipMsg.StrErr(RESULT, reason);
    return !reason;
  }

  override Draw() {
    const lay = this.uiView!;
    const soil = GlobalRef.s_Garden.bedOf(this.m_Data!)!.fieldlandindex;
    // Soil 2 loads rows 2 and 3. The following row exists because CanOpen turns away plots that
    // have reached TOP_SOIL.
    const [now, next] = [soil, soil + 1].map((id) => GetLB('farm_tudi_cp').getDetail(id)!);
    lay.imgSoil0.skin = `ui/farm/${now!.icon}`;
    lay.imgSoil1.skin = `ui/farm/${next!.icon}`;
    lay.labSoil0.text = now!.name;
    lay.labSoil1.text = next!.name;
    lay.labNow.text = `${now!.rate}%`;
    lay.labNext.text = `${next!.rate}%`;
    lay.labGrows.text = next!.type ? `可种${next!.type.join('、')}` : '';
    // The price of an upgrade is stored with the soil being replaced. Without a cost, coin and
    // price fall back to 0.
    const [[coin, price] = [0, 0]] = pairsOf(now!.cost ?? []);
    lay.boxCost.showPrice(coin, price);
  }

  protected override taps(): Taps<'gardenSoil'> {
    return { btnUp: this.raise };
  }
  private raise() {
    // The window stays open until MgrCaiYuan receives a successful answer and closes it.
    GlobalRef.s_Garden.ask({ querytype: Act.COP_GradeLands, parm1: this.m_Data! });
  }
}
