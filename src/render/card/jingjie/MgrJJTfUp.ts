/** Spends points of the realm on a talent, or refunds them. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Talent } from '#logic/entity/realm';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';

/** Position of the refund button when both buttons are visible, from the centre in px. */
const LEFT_OF_CENTRE = -130;

/**
 * Learning and refunding both go through MgrJingJie, which applies them to its shown page. The
 * window then redraws from the new data.
 */
export class MgrJJTfUp extends MgrCmn<Views['jingjieTfUp']> {
  override leavesOthers = true;

  /**
   * Only the id is kept, because the talent's level changes while the window is open. Each drawing
   * looks the talent up again.
   */
  private talent = 0;

  constructor() {
    super(view('jingjieTfUp'));
  }

  openLay({ id }: Talent) {
    this.talent = id;
    this.TurnOn();
  }
  protected override takes(): Takes {
    return { cardrefresh: this.refresh };
  }
  protected override taps(): Taps<'jingjieTfUp'> {
    return {
      btnUp: this.raise,
      btnDown: this.lower,
    };
  }
  override BeforeTurnOn() {
    this.draw();
  }
  /**
   * Changes nothing here: the numbers follow with cardrefresh after the server has answered.
   */
  private raise() {
    GlobalRef.m_jingJie.tfLvUp(this.talent);
  }
  private lower() {
    GlobalRef.m_jingJie.tfLvDown(this.talent);
  }
  private refresh() {
    if (this.isOpen) this.draw();
  }

  /**
   * The entry at position n of lvs describes level n + 1, so lvs[level] is the next level. At 2 of
   * 5, now is lvs[1] and next is lvs[2]; at 5 of 5, next is undefined.
   */
  private draw() {
    const lay = this.uiView!;
    const realm = GlobalRef.m_jingJie;
    const { level, lvs } = realm.talentOf(this.talent)!;
    // An unlearned talent has no entry of its own, so the first level supplies its icon and kind
    // of attribute.
    const now = lvs[Math.max(0, level - 1)]!;
    const next = lvs[level];
    const { attrtype: type, attrvalue: value } = now.attrP[0]!;
    lay.tfIcon.skin = `ui/jingjie/${now.icon}.png`;
    lay.sxIcon.skin = AttrKind.GetAttrLabelIcon(type);
    lay.attrName.text = AttrKind.GetAttrName(type);
    // At level 0 the entry in now is that of level 1, so its value must not be shown as already
    // gained.
    lay.fromNum.text = level ? shown({ type, value }) : '0';
    lay.lvText.text = `(${level}/${lvs.length})`;
    lay.toIcon.visible = lay.toNum.visible = lay.btnUp.visible = !!next;
    lay.labelJJD.visible = lay.labelCount.visible = !!next;
    if (next) {
      lay.toNum.text = shown({ type, value: next.attrP[0]!.attrvalue });
      // Points left on the shown page, against the price of the next level.
      lay.labelCount.text = `${realm.getLeftPoint()}/${next.xh}`;
    }
    // At the highest level btnUp is hidden, and the refund button moves to the centre.
    lay.btnDown.centerX = next ? LEFT_OF_CENTRE : 0;
    // Without a learned level there is nothing to refund.
    lay.btnDown.disabled = !level;
  }
}

const shown = ({ type, value }: Attr) => AttrKind.GetAttrShowStr(type, value);
