/** Asks whether to remove a hero from the crystal, which restores his own level, except in line-ups. */

import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps, OF_MODES } from '#logic/entity/LineUps';
import { LHelp } from '#utils/LHelp';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { CrystalSlot } from '../runtime/shuijing/RTSJSlot';
import { TipsCmn } from '../tips/TipsCmn';

const WHAT_FOLLOWS = 100736;
const STAYS = '他在阵容里，离开后等级不变，共鸣位要休息一会儿。';

/** Line-ups give heroes the player's level, but those of modes with wounds only in fights. */
const keepsLevel = ({ OId }: EntityCard) => lineUps.kindsWith(OId).some((kind) => kind < OF_MODES);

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
    const stays = keepsLevel(card!);
    const level = stays ? card!.Lev : ins!.nOldLev;
    boxNow.dataSource = card!;
    boxOld.dataSource = CardUtils.genCard(card!.CardID, level);
    labNowLev.text = LHelp.s_Lv + card!.Lev;
    labOldLev.text = LHelp.s_Lv + level;
    labDesc.innerHTML = cStr(stays ? STAYS : LT(WHAT_FOLLOWS), '#151515', 22);
  }

  private confirm() {
    this.send2svr('3.115', { cellIndex: this.m_Data!.index });
    this.TurnOff();
  }
}
