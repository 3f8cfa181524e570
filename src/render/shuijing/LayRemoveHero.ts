/** Asks whether to remove a hero from the crystal, which restores his own level. */

import { CardUtils } from '#logic/entity/CardUtils';
import { LHelp } from '#utils/LHelp';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { CrystalSlot } from '../runtime/shuijing/RTSJSlot';
import { TipsCmn } from '../tips/TipsCmn';

const WHAT_FOLLOWS = 100736;

export class LayRemoveHero extends TipsCmn<Views['yuanlishuijing1'], CrystalSlot> {
  constructor() {
    super(view('yuanlishuijing1'));
  }

  protected override taps(): Taps<'yuanlishuijing1'> {
    return {
      btnConfirm: this.confirm,
      btnCancel: this.TurnOff,
    };
  }

  override Draw() {
    const { boxNow, boxOld, labNowLev, labOldLev, labDesc } = this.uiView!;
    const { card, ins } = this.m_Data!;
    const level = ins!.nOldLev;
    boxNow.dataSource = card!;
    boxOld.dataSource = CardUtils.genCard(card!.CardID, level);
    labNowLev.text = LHelp.s_Lv + card!.Lev;
    labOldLev.text = LHelp.s_Lv + level;
    labDesc.innerHTML = cStr(LT(WHAT_FOLLOWS), '#151515', 22);
  }

  private confirm() {
    this.send2svr('3.115', { cellIndex: this.m_Data!.index });
    this.TurnOff();
  }
}
