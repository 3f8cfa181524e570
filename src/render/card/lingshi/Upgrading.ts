/** Upgrades an ornament to the next one of its series. */

import type { Box } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { makeItem } from '#logic/entity/ItemTool';
import { Kind, OrnamentWork, ornamentRow, topOf } from '#logic/entity/ornaments';
import type { Row } from '#logic/tables/CmnTable';
import { IdCount } from '#logic/tables/IdCount';
import type { pbLSOpRet, stBaseAttrInfo } from '#netData';
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { setButtonCD } from '../../../customUI/setButtonCD';
import { EffUtils } from '../../eff/EffUtils';
import { nameIn } from '../../tips/itemName';
import { TipMsg } from '../../tips/TipMsg';
import { OrnamentPage } from './OrnamentPage';
import { worthOf } from './ornamentLine';
import { canUpgrade } from './readiness';

const TOO_FEW_STARS = 200388;
const HIGHEST = 100528;
const COOLDOWN_MS = 2000;
const RISING = 11142;

export class Upgrading extends OrnamentPage {
  /**
   * Undefined for the last ornament of a series. The drawing code and `raise` both use this to
   * detect that no upgrade is left.
   */
  private get next(): Row<'lingshi_cp'> | undefined {
    return ornamentRow(ornamentRow(this.pool.ornament.baseid)!.newid);
  }

  draw() {
    const { ornament } = this.pool;
    const { OldEquip, NewEquip, imgWay, listJC, listSJ, QHlev, upTip, lsmaxTip, BtnUp } = this.view;
    const row = ornamentRow(ornament.baseid)!;
    const { next } = this;
    // Both sides show the highest level ever reached, not the current one.
    show(OldEquip, row.id, ornament.MaxIntenLv);
    NewEquip.visible = imgWay.visible = !!next;
    if (next) show(NewEquip, next.id, ornament.MaxIntenLv);

    const { baseattr, exattrs } = ornament.attr!;
    const { attrtype: type, attrvalue: now } = baseattr!;
    const top = (stars: number) => topOf(stars, Kind.base, type);
    // The base attribute keeps its share of the maximum. With a value of 300, a maximum of 400 now
    // and 600 for the next ornament, the preview is 300 / 400 * 600 = 450. Without a next ornament
    // it stays undefined, and `change` hides the arrow.
    const then = next && Math.round((now / top(row.star)) * top(next.star));
    listJC.array = [change(baseattr!, Kind.base, now, then)];
    // Unlike the base attribute, these rows compare maximums: what the attribute can reach with
    // the present stars and with those of the next ornament. The ornament's own values aren't
    // shown here.
    listSJ.array = exattrs.map((attr) => {
      const topAt = (stars: number) => topOf(stars, Kind.further, attr.attrtype);
      return change(attr, Kind.further, topAt(row.star), next && topAt(next.star));
    });
    QHlev.text = `保留+${ornament.MaxIntenLv}，最高可到+${(next ?? row).inten}`;
    lsmaxTip.text = next ? '' : LT(HIGHEST);
    upTip.visible = canUpgrade(ornament, this.pool.hero);
    // Only the look changes; `raise` itself ignores taps when there is no next ornament.
    BtnUp.gray = !next;
    this.drawCosts(next ? IdCount.parseToArray(row.upgrade) : []);
  }

  private drawCosts(costs: readonly IdCount[]) {
    // There is room for two costs. A missing one passes undefined to its box, as both do at the
    // end of the series, where the list is empty.
    const { boxCost3, boxCost4 } = this.view;
    boxCost3.showPrice(costs[0]?.id, costs[0]?.cnt);
    boxCost4.showPrice(costs[1]?.id, costs[1]?.cnt);
  }

  taps(): Taps<'lingshiduanza'> {
    return { BtnUp: this.raise };
  }
  private raise() {
    const { next } = this;
    const { hero } = this.pool;
    if (!next) return;
    // Starts before the star check, so a refused tap also has to wait two seconds.
    setButtonCD(this.view.BtnUp, COOLDOWN_MS);
    // The star requirement applies only to an ornament that a hero wears; one from the bag has no
    // `hero` and goes straight to payment.
    if (hero && hero.Star < next.drawstar) TipMsg.messageLocal(TOO_FEW_STARS);
    else this.pool.pay(OrnamentWork.upgrade);
  }

  override answered(work: OrnamentWork, { thecode }: pbLSOpRet) {
    if (thecode || work !== OrnamentWork.upgrade) return;
    EffUtils.playSkEffect(this.view.upAni, RISING, 'texiao');
  }
}

function show(box: Box, id: number, level: number) {
  const item = makeItem(id);
  box.getChildByName<Box>('thing')!.dataSource = item;
  nameIn(box.getChildByName('name')!, item.baseInfo, level);
}

/**
 * `then` is compared with undefined rather than tested for truth, so a preview of 0 would still be
 * shown.
 */
function change({ attrtype }: stBaseAttrInfo, kind: Kind, now: number, then?: number) {
  return {
    worth: worthOf(attrtype, kind),
    name: AttrKind.GetAttrName(attrtype),
    now: AttrKind.GetAttrShowStr(attrtype, now),
    arrow: { visible: then !== undefined },
    next: then === undefined ? '' : AttrKind.GetAttrShowStr(attrtype, then),
  };
}
