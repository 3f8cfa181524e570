/** Details of a gem in the bag or in equipment, with the possible actions. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityGem } from '#logic/entity/EntityGem';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type GemRow, gemRowOf, refineStep } from '#logic/entity/gems';
import { type Taps, type Views, view } from '#views';
import { nameIn } from '../../tips/itemName';
import { PanelIntro } from '../../tips/PanelIntro';
import { BELOW_CELLS, TipsCmn } from '../../tips/TipsCmn';
import { drawGemSuit } from './gemSuitPart';
import { MgrGemChange } from './MgrGemChange';
import { RecastPanel } from './RecastPanel';
import { canRaise, canRefine } from './readiness';
import { TipGemDiaoKe } from './TipGemDiaoKe';
import { TipGemTuPo } from './TipGemTuPo';

const RULES = 230001;

/** A gem, or an item of its kind. */
export type ShownGem = EntityItem & Partial<Pick<EntityGem, 'gemonlyid' | 'ExpandLev'>>;

/**
 * Shows either a real gem or a plain item of its kind. The plain item has no gemonlyid, so it gets
 * no set bonus, no holder and no buttons.
 */
export class LayGemTip extends TipsCmn<Views['baoshitips'], ShownGem> {
  constructor() {
    super(view('baoshitips'));
  }

  protected override get below() {
    // Reads what drawButtons has set, so the answer belongs to the gem drawn last.
    return this.uiView!.boxBtn.visible ? BELOW_CELLS : undefined;
  }

  override Draw() {
    const gem = this.m_Data!;
    const row = gemRowOf(gem.dwBaseId)!;
    // An item that is no real gem has no ExpandLev and counts as unrefined.
    const level = gem.ExpandLev ?? 0;
    const { boxItem, labName, labType, labCP, boxSpecialAttr } = this.uiView!;
    const { listBaseAttr, listSpecialAttr } = this.uiView!;
    boxItem.dataSource = gem;
    nameIn(labName, gem.baseInfo!, 0);
    labType.text = row.typeName;
    labCP.text = `${row.score}`;
    listBaseAttr.array = attrsOf(row);
    // A second set of copies, because getPercentTo puts its result into the list it is given.
    // Sharing the list with listBaseAttr would change the base values shown there too.
    const refined = attrsOf(row);
    AttrKind.getPercentTo(refined, refineStep(row, level)?.attr ?? []);
    listSpecialAttr.array = refined;
    boxSpecialAttr.visible = refined.length > 0;
    this.DrawTzAbi();
    this.drawButtons(row);
  }

  /**
   * Without a gemonlyid there is no suit to look up, and drawGemSuit hides its box when it gets
   * undefined.
   */
  DrawTzAbi() {
    const { gemonlyid } = this.m_Data!;
    const suit = gemonlyid ? GlobalRef.s_CEquipMgr.getGemTaoZhuang({ gemonlyid }) : undefined;
    drawGemSuit(this.uiView!, suit);
  }

  /**
   * A gem set in equipment can be taken off or changed, one in the bag can be dismantled instead.
   * Raising stays visible but disabled if the row has no next level, and its mark appears just for
   * a set gem that canRaise accepts.
   */
  private drawButtons(row: GemRow) {
    const { boxBtn, Btns, btnOff, btnChange, btnBreak, btnMark, btnUp } = this.uiView!;
    const { imgTipMark, imgTipUp } = this.uiView!;
    const gem = this.m_Data!;
    boxBtn.visible = this.m_CanOp && !this.m_Hide && !!gem.gemonlyid;
    const isSet = !!this.holder;
    btnOff.visible = btnChange.visible = isSet;
    btnBreak.visible = !isSet;
    btnMark.visible = !!row.canMark;
    imgTipMark.visible = canRefine(row, gem.ExpandLev ?? 0);
    btnUp.disabled = !row.canUp;
    imgTipUp.visible = isSet && canRaise(row);
    Btns.renderBtns();
  }

  /**
   * The piece that holds the gem, looked up anew on each read; undefined for a gem in the bag.
   */
  private get holder() {
    const { gemonlyid } = this.m_Data!;
    return gemonlyid ? GlobalRef.s_CEquipMgr.getGemEquipWore(gemonlyid) : undefined;
  }

  protected override taps(): Taps<'baoshitips'> {
    // The cast relies on drawButtons, which shows boxBtn only for data with a gemonlyid.
    const gem = this.m_Data as EntityGem;
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      ...this.closingAfter({
        btnOff: () => this.send2svr('3.96', GlobalRef.s_GemMgr.GetAttachGem(gem)),
        // The button is visible only if a holder was found when the tip was drawn, hence the
        // assertion.
        btnChange: () => MgrGemChange.getMe().open(this.holder!),
        btnBreak: () => RecastPanel.getMe().openWith(gem),
        btnMark: () => TipGemDiaoKe.getMe().open(gem),
        btnUp: () => TipGemTuPo.getMe().open(gem),
      }),
    };
  }
}

/**
 * Copies each attribute, so that a caller can change the values without touching the shared table
 * row. A row without attributes gives an empty list.
 */
const attrsOf = ({ attr = [] }: GemRow): Attr[] => attr.map(({ type, value }) => ({ type, value }));
