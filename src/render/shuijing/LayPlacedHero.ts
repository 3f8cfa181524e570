/** Result of placing a hero at the crystal, with his old and new level. */

import { ESoundNames } from '#enmu/ESoundNames';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LHelp } from '#utils/LHelp';
import { type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

interface Placed {
  hero: EntityCard;
  /** The previous level. */
  before: number;
}

export class LayPlacedHero extends TipsCmn<Views['yuanlishuijing6'], Placed> {
  constructor() {
    super(view('yuanlishuijing6'));
  }
  /** The hero may receive the level only after the result. */
  protected override takes(): Takes {
    return { cardrefresh: this.drawLevel };
  }

  override InitLay() {
    this.uiView!.imgClose.on('click', this, this.click2Close);
  }

  override Draw() {
    const { boxCard, labDesc, labOrigLev } = this.uiView!;
    const { hero, before } = this.m_Data!;
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPSTAR);
    boxCard.dataSource = hero;
    labDesc.text = `${hero.Name}听见了水晶的声音`;
    labOrigLev.text = LHelp.s_Lv + before;
    this.drawLevel();
  }
  private drawLevel() {
    if (this.isOpen) this.uiView!.labCurLev.text = LHelp.s_Lv + this.m_Data!.hero.Lev;
  }
}
