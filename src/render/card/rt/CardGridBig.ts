/** A large card of one of the player's heroes. A tap opens the hero's panel. */

import { classOf } from '#classes';
import type { PointerInput } from '#engine';
import { CardJobDefine } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { CretKind } from '#enmu/role/CretKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { resPath } from '#logic/loader/resTypes';
import { glow } from '../../icon/aptitudeGlow';
import { offerSacrifice } from '../../palace/offerSacrifice';
import { CardGrid, heroPanel, type ShownHero } from '../../runtime/runtime/CardGrid';
import { isDeputy, isMaterial } from '../store/heroOrder';
import { isFramed, shine } from './starLights';

const BAG_IS_FULL = 200835;
/** Index of the deputies tab in that panel. */
const DEPUTIES = 8;

export class CardGridBig extends CardGrid {
  /** Lets the list handle taps. */
  passClick = false;

  protected override showData(hero: ShownHero | null) {
    super.showData(hero);
    if (!hero?.Tpl) return;
    shine(this, hero.XingLev);
    this.glow(hero);
  }

  protected override parts(hero: ShownHero) {
    const { OId: id, Tpl: template, XingLev: stars } = hero;
    return {
      ...super.parts(hero),
      ctn: resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardBG(hero.Quality)),
      icon: resPath('icon', template.bigIcon),
      job: CardJobDefine.pictureOf(hero.job),
      lock: { visible: hero.locked },
      // Other cells have no red dot, because tapping them doesn't open the hero's panel.
      tip: { visible: !!id && CardUtils.getTip(id) },
      imgNew: { visible: !!hero.objData.isNew },
      colorImg: { visible: isFramed(stars) },
      _sis: { visible: isDeputy(hero) },
    };
  }

  /** The hero's quality only glows during a summon. */
  private glow({ strength }: ShownHero) {
    const letters = this.getChildByName('ziZhiEff');
    const isSummoned = classOf('SumAniPanel').getMe().isOpen;
    if (letters) glow(letters, isSummoned ? strength : 0);
  }

  override onMouseClick(_input: PointerInput) {
    const hero = this._card;
    if (this.passClick || !hero?.Tpl) return;
    if (isMaterial(hero) && !hero.isLeader()) {
      offerSacrifice(BAG_IS_FULL);
      return;
    }
    hero.objData.isNew = false;
    const panel = heroPanel()!;
    if (!isDeputy(hero) || CretKind.IsMonsterCard(hero.ECardID)) panel.ShowCardLay(hero);
    else panel.OpenCardTabByOid(GlobalRef.s_FJGrid.RET_src(hero.OId), DEPUTIES);
  }
}
