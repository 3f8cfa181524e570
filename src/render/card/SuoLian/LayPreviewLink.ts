/** Shows an SSS hero's attributes before and after a link, and creates the link. */

import { GiftedAct } from '#enmu/cmn/GiftedAct';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { getBaseAttr } from '#logic/entity/heroAttrs';
import { GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { drawBase, drawPair, drawPrice, gradeOf, type Pair, writeNames } from './pair';

/**
 * Takes a pair of ids and shows the hero's present state beside a forecast. The forecast is
 * calculated here from the table and changes nothing on the card. Confirming sends both ids and
 * closes the window without waiting for an answer.
 */
const WILL_SHARE = 201188;

export class LayPreviewLink extends TipsCmn<Views['herolianjie4'], Pair> {
  constructor() {
    super(view('herolianjie4'));
  }

  OpenLay(hero: number, partner: number) {
    this.open([hero, partner]);
  }

  protected override taps(): Taps<'herolianjie4'> {
    return { btnSure: this.link };
  }

  override Draw() {
    const lay = this.uiView!;
    const [hero, partner] = drawPair(lay, this.m_Data!);
    lay.labstar.text = CardUtils.getStarStr(hero.Star);
    lay.labgrade.text = gradeOf(hero.GLev);
    lay.labstar1.text = CardUtils.getStarStr(partner.Star);
    lay.labgrade1.text = gradeOf(partner.GLev);
    drawBase(lay.listattr, GlobalRef.s_CardFMgr.GetCardBaseAttr(hero.OId));
    const { Sign: sign } = hero;
    // The row is the hero's own, at the partner's stars. A hero of level 100 with a partner of 9
    // stars and grade 3 gets its 9-star row, with level 100 and grade 3 as growth. If there is no
    // such row, the second list is empty.
    const then = GetLB('cards_cp').where({ sign, star: partner.Star })[0];
    const growth = { lev: hero.Lev, insqua: partner.GLev };
    drawBase(lay.listattr1, then ? getBaseAttr(growth, then) : []);
    writeNames(lay.htmldesc, WILL_SHARE, hero, partner);
    drawPrice(lay.boxCost);
  }

  private link() {
    const [parm1, parm2] = this.m_Data!;
    // The order matters: parm1 is the hero that gets the link, parm2 the partner.
    this.send2svr('3.211', { optype: GiftedAct.LINK, parm1, parm2 });
    this.TurnOff();
  }
}
