/** Asks whether to light the lucky lamp for ingots, once or every time. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { Row } from '#logic/tables/CmnTable';
import type { pbDivineOptRet } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Filled in by MgrMingGe.offerLuck, which takes the price from the costFate of the lamp.
 */
interface Luck {
  lamp: Row<'zhanbu_cp'>;
  price: number;
  /** Remaining purchases today. */
  left: number;
}

/**
 * Request type and result code, equal to Divine.LUCK and LUCKY in MgrMingGe, which itself imports
 * this module. They must stay the same on both sides.
 */
const LUCK = 1;
const LUCKY = 2;
const INGOTS = 100307;
const NO_MORE = 200533;
const TOO_FEW_INGOTS = 101273;
const HEIGHT = { plain: 480, withChoice: 540 };

export class LayTipDiv extends TipsCmn<Views['tishi3'], Luck> {
  constructor() {
    super(view('tishi3'));
  }

  protected override takes(): Takes {
    return { '3.66': this.answered, '3.67': this.refresh };
  }
  /**
   * Only a lamp that was really lit closes the window. After other answers it stays open and is
   * drawn again.
   */
  private answered({ errcode }: pbDivineOptRet) {
    if (errcode === LUCKY) this.TurnOff();
    else this.refresh();
  }
  /**
   * Also called by MgrMingGe.setAutoDiv once the switch is confirmed. Messages can arrive while
   * the window is closed, hence the check.
   */
  refresh() {
    if (this.isOpen) this.Draw();
  }

  override Draw() {
    const lay = this.uiView!;
    const { lamp, price, left } = this.m_Data!;
    lay.imgLamp.skin = `ui/divine/${lamp.res}.png`;
    lay.labDesc.text = `直接点亮${lamp.name}？`;
    lay.labPrice.text = price + LT(INGOTS);
    lay.labCnt.text = `${left}`;
    lay.labCnt.color = left ? '#2d8858' : '#b93434';
    lay.boxAuto.visible = GlobalData.VipLev >= GlobalID.getVal(GameValue.vipForLuck);
    // The window is taller only when the checkbox for automatic luck is shown, which depends on
    // the VIP level.
    lay.height = lay.boxAuto.visible ? HEIGHT.withChoice : HEIGHT.plain;
    lay.checkAuto.selected = GlobalRef.s_LieMing.autoDiv;
  }

  /** Text id of the reason why it isn't possible today. */
  private get obstacle(): number | undefined {
    const { price, left } = this.m_Data!;
    // The daily limit goes first, so a player who lacks both purchases and ingots is told about
    // the limit.
    if (!left) return NO_MORE;
    // Owning exactly the price is enough: 50 ingots pay for a price of 50.
    return ResTypeEm.GetOwnResNum(ResTypeEm.RTE_YB) < price ? TOO_FEW_INGOTS : undefined;
  }

  protected override taps(): Taps<'tishi3'> {
    return {
      btnCancel: this.TurnOff,
      btnConfirm: this.light,
      boxAuto: this.switchAuto,
    };
  }
  private light() {
    if (this.obstacle) return TipMsg.messageLocal(this.obstacle);
    // The window isn't closed here but in answered, when the server reports success.
    this.send2svr('3.65', { opttype: LUCK, param: this.m_Data!.lamp.id });
  }
  /** Can always be turned off. The checkbox changes when the server confirms. */
  private switchAuto() {
    const isOn = !GlobalRef.s_LieMing.autoDiv;
    if (isOn && this.obstacle) return TipMsg.messageLocal(this.obstacle);
    GlobalRef.s_LieMing.setAutoDiv(isOn);
  }
}
