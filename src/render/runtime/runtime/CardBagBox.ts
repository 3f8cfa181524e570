/** A hero, or a substitute item, that can be consumed to raise another hero. */

import { ifThere } from '#classes';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import { LHelp } from '#utils/LHelp';
import type { Material, StandInItem } from '../../card/IStarUp';
import { CardGrid, type ShownHero } from './CardGrid';

/** Colours of levels that come from the crystal, and of others. */
const FROM_CRYSTAL = '#ffe59e';
const OWN = '#fff5e3';

export class CardBagBox extends CardGrid {
  /** Set by the list that contains the cell. */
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
      // The stars are shown separately, and the name would be too long with them.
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

  /** Heroes who can't be given up are grey. */
  protected override isGray(hero: ShownHero): boolean {
    return !!hero.DisMiss();
  }
}
