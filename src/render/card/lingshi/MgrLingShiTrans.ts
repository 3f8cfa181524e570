/** Transfers the level of an ornament to another one from the bag. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { OrnamentWork } from '#logic/entity/ornaments';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MessageBoxNext } from '../../msgBox/MessageBoxNext';
import { LingshiTips, type OrnamentEntry } from '../../tips/LingshiTips';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipsCmn } from '../../tips/TipsCmn';

const RULES = 200753;
const IS_REPLACED = 200750;
const ANY_PLACE = -1;

/**
 * `m_Data` is the ornament that gives its level and `target` the one that receives it. `open`
 * starts without a target, `setSelectItem` supplies one, and only then does `Draw` enable the
 * button that leads to `transfer`.
 */
export class MgrLingShiTrans extends TipsCmn<Views['lingShiZhuanYi'], OrnamentEntry> {
  private target: OrnamentEntry['info'] | undefined;

  constructor() {
    super(view('lingShiZhuanYi'));
  }

  protected override takes(): Takes {
    // Closes on success only. After a refusal, both ornaments stay selected.
    return { '3.169': ({ thecode }) => !thecode && this.TurnOff() };
  }

  override open(source: OrnamentEntry) {
    // Cleared before the base class opens the window, so that a target from an earlier transfer
    // never appears beside a new source.
    this.target = undefined;
    super.open(source);
  }

  /** Sets the ornament that receives the level. */
  setSelectItem(target: OrnamentEntry['info']) {
    this.target = target;
    this.Draw();
  }

  override InitLay() {
    const { boxEquipSrc, boxEquipDst } = this.uiView!;
    boxEquipSrc.on('click', this, this.showSource);
    boxEquipDst.on('click', this, this.chooseTarget);
  }
  protected override taps(): Taps<'lingShiZhuanYi'> {
    return {
      btnTransfer: this.transfer,
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }

  override Draw() {
    const { boxEquipSrc, boxEquipDst, btnTransfer } = this.uiView!;
    boxEquipSrc.dataSource = this.m_Data!.info;
    // null makes the box show its empty state with the prompt to choose.
    boxEquipDst.dataSource = this.target ?? null;
    btnTransfer.disabled = !this.target;
  }

  private showSource() {
    LingshiTips.getMe().Open(this.m_Data, false, true);
  }
  private chooseTarget() {
    const { info: equip, cardid } = this.m_Data!;
    GlobalRef.s_Lingshichange.open({ index: ANY_PLACE, equip, cardid });
  }

  private transfer() {
    const send = handler(this, this.send);
    // A target with a level of its own would have it replaced, so the player has to confirm. At
    // level 0 nothing is lost, and the request goes out at once.
    if (this.target!.intenlv) MessageBoxNext.showMsg(LT(IS_REPLACED), null, send, null, 'center');
    else this.send();
  }
  private send() {
    const { info, cardonlyid: cardoid = 0 } = this.m_Data!;
    // `lsoid` names the source, while the receiving ornament goes into `parm`. Swapping them would
    // reverse the transfer.
    const what = { optype: OrnamentWork.transfer, cardoid, lsoid: info.onlyid };
    this.send2svr('3.168', { ...what, parm: this.target!.onlyid });
  }
}
