/** Celebrates a new link, with the attributes that the hero has gained. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { getBaseAttr } from '#logic/entity/heroAttrs';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { Celebration } from '../Celebration';
import { drawBase, drawPair, gradeOf, type Pair, writeNames } from './pair';

/**
 * Sets the hero as it was with five stars and no grade beside its attributes now. The first list
 * is calculated from the table row for five stars, the second comes from the card manager. The
 * pair holds ids, so drawPair has to look up the cards before the labels and lists can be filled.
 */
const STARS_AT_BIRTH = 5;
const SHARES = 201189;

export class LayLinkSucceed extends Celebration<Views['herolianjie5'], Pair> {
  protected readonly light = ['11379', 'texiao1', 'texiao2'] as const;

  constructor() {
    super(view('herolianjie5'));
  }

  OpenLay(hero: number, partner: number) {
    this.open([hero, partner]);
  }

  protected override PlayEffect() {
    super.PlayEffect();
    this.shineIn(this.uiView!.linglink, ['11380', 'texiao1', 'texiao2']);
  }

  override Draw() {
    super.Draw();
    const lay = this.uiView!;
    const [hero, partner] = drawPair(lay, this.m_Data!);
    lay.labstar1.text = CardUtils.getStarStr(hero.Star);
    lay.labgrade1.text = gradeOf(hero.GLev);
    const { Sign: sign, Lev: lev, OId } = hero;
    // The row is found by the hero's sign and star. The hero's present level is kept, so this list
    // sets back stars and grade but not the level. Without such a row the list is empty.
    const atBirth = GetLB('cards_cp').where({ sign, star: STARS_AT_BIRTH })[0];
    drawBase(lay.listattr, atBirth ? getBaseAttr({ lev, insqua: 0 }, atBirth) : []);
    drawBase(lay.listattr1, GlobalRef.s_CardFMgr.GetCardBaseAttr(OId));
    writeNames(lay.htmldesc, SHARES, hero, partner);
  }
}
