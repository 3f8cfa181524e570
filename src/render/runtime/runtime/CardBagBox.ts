/** A hero who could be given up to raise another one, or an item that stands in for one. */

import { ifThere } from '#classes';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import { LHelp } from '#utils/LHelp';
import type { Material, StandInItem } from '../../card/IStarUp';
import { CardGrid, type ShownHero } from './CardGrid';

/** Of the level of heroes who have it from a crystal. */
const FROM_CRYSTAL = '#ffe59e';
const OWN = '#fff5e3';

export class CardBagBox extends CardGrid {
  /** Set by the list in which it lies. */
  set isChosen(isChosen: boolean) {
    this.fillChildren({ imgSelect: { visible: isChosen } });
  }

  protected override showData(material: Material | null) {
    if (material && 'starid' in material) this.showStandIn(material);
    else super.showData(material);
  }

  private showStandIn({ baseInfo, star }: StandInItem) {
    this.visible = true;
    this.gray = false;
    const hidden = { visible: false };
    this.fillChildren({
      ctn: resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardSmallBG(baseInfo.quality)),
      icon: resPath('icon', `${baseInfo.icon}.png`),
      camp: CardCampType.pictureOf(baseInfo.cardCamp),
      star: { Star: star },
      // His stars are there to be seen, and their number would make it too long.
      labName: baseInfo.name.replace(/^.星/, ''),
      level: '',
      lock: hidden,
      link: hidden,
      team: hidden,
      tip: hidden,
      fengshen: hidden,
      ziZhi: hidden,
      ziZhiDi: hidden,
      heXin: hidden,
    });
  }

  protected override parts(hero: ShownHero) {
    const isInCrystal = !!ifThere(GlobalRef.s_Crystal)?.isAdded(hero.OId);
    const parts = super.parts(hero);
    return {
      ...parts,
      ziZhi: { skin: parts.ziZhi, visible: true },
      ziZhiDi: { visible: true },
      level: { text: LHelp.s_Lv + hero.Lev, color: isInCrystal ? FROM_CRYSTAL : OWN },
      lock: { visible: hero.locked },
      tip: { visible: false },
    };
  }

  /** Grey are those who can't be given up. */
  protected override isGray(hero: ShownHero): boolean {
    return !!hero.DisMiss();
  }
}
