/** Learns or strengthens a unique skill. Shows the gains and cost of its next level. */

import { classOf } from '#classes';
import { mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { QueryType } from '#enmu/cmn/QueryType';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { type SkillStep, stepOf } from '#logic/entity/uniqueSkills';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { TipsCmn } from '../tips/TipsCmn';
import { drawHead } from './skillHead';
import { canGrow, skillAt, type UniqueSkill } from './skills';

const NEEDS_LEVEL = 200891;
const IS_HIGHEST = 200899;
const COLUMNS = 2;
const ROW_HEIGHT = 44;

export class JueXueTips extends TipsCmn<Views['jueXueTips'], UniqueSkill> {
  constructor() {
    super(view('jueXueTips'));
  }

  /**
   * The cost depends on what is in the bag, so a change there calls for a new drawing.
   */
  protected override takes(): Takes {
    return { itemCmdUpdateBagItem: this.drawSoon };
  }
  /**
   * Postpones the drawing, so several bag updates in a row lead to one. The window may close in
   * the meantime, which is why redraw checks isOpen again.
   */
  private drawSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.redraw);
  }
  /**
   * Draw changes the heights of the attribute boxes, so Resize has to follow it.
   */
  private redraw() {
    if (!this.isOpen) return;
    this.Draw();
    this.Resize();
  }

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.tipUp, RedEm.RedEm_TuShuGuanUp);
    RedDotBinder.DBind(lay.tipQH, RedEm.RedEm_TuShuGuanUp);
  }

  canUpOrQH(skill: number, level: number): boolean {
    return canGrow(skill, level);
  }
  /** Updates the window after its skill was learned. */
  learnedCB() {
    const { dwBaseId, qhLev } = this.m_Data!;
    // The data describes one level of the skill, so it is swapped for that of the next: from 0 to
    // 1 after learning. If skillAt finds none, the old data stays.
    this.m_Data = skillAt(dwBaseId, qhLev + 1) ?? this.m_Data;
    this.redraw();
  }

  override Draw() {
    const lay = this.uiView!;
    const skill = this.m_Data!;
    const { dwBaseId: id, qhLev: level } = skill;
    const step = stepOf(id, level)!;
    // Undefined at the highest level. Everything about the next level below depends on it.
    const next = stepOf(id, level + 1);
    drawHead(lay, skill);

    // Shut for one of two reasons, and the text tells which: no further level exists, or the
    // player's level is too low. If the next step needs 40, a player of level 39 sees that number,
    // and the cost stays visible because it depends on next alone.
    const isShut = !next || next.needLeaderLv > GlobalData.MyLev();
    const why = next ? LT(NEEDS_LEVEL, [next.needLeaderLv]) : LT(IS_HIGHEST);
    lay.boxFull.visible = isShut;
    lay.labFull.innerHTML = cStr(why, '#f83839', 24);
    // Exactly one of three boxes is visible: boxFull when shut, otherwise boxOper at level 0 and
    // boxQianHua from level 1.
    lay.boxOper.visible = !level && !isShut;
    lay.boxQianHua.visible = !!level && !isShut;
    lay.boxCost.visible = !!next;
    // The price of a step is kept in the row being left: going from level 3 to 4 costs the items
    // of row 3.
    lay.listCost.array = next ? step.itemCost : [];
    lay.now.text = `${level}`;
    lay.next.text = `${level + 1}`;
    lay.next.visible = lay.arrow.visible = !!next;
    this.compare(step, next);

    lay.htmlDesc1.innerHTML = StrUtils.FmtHtm((next ?? step).qhText, '#5c3b38', 24);
    lay.panel.scrollBar.value = 0;
    RedDotBinder.STip(this, RedEm.RedEm_TuShuGuanUp, canGrow(id, level));
  }

  /** Compares the attributes that all heroes gain from the skill, now and at the next level. */
  private compare(step: SkillStep, next: SkillStep | undefined) {
    const { listAttr2, boxAttr2 } = this.uiView!;
    // The rows follow the next level, so an attribute that first appears there is compared with 0.
    // At the highest level the current step takes its place, and rowOf hides the arrow and the
    // next value.
    const target = next ?? step;
    const valueNow = (kind: number) => step.attr.find(({ type }) => type === kind)?.value ?? 0;
    const rows = AttrKind.GetRoundAttrNotSort(target.attr).filter(({ value }) => value);
    listAttr2.array = rows.map((attr) => rowOf(attr, valueNow(attr.type), !!next));
    // Three attributes fill two rows, 88 px. At least one row is kept, so an empty list still
    // takes 44 px.
    listAttr2.height = Math.max(1, Math.ceil(rows.length / COLUMNS)) * ROW_HEIGHT;
    // The list's offset counts twice, as margin above and below.
    boxAttr2.height = listAttr2.height + 2 * listAttr2.y;
  }

  protected override taps(): Taps<'jueXueTips'> {
    return {
      btnUp: this.learn,
      btnQianHua: this.strengthen,
    };
  }
  private learn() {
    this.send2svr('2.7', { thequerytype: QueryType.QT_ACJJ, parm1: this.m_Data!.dwBaseId });
  }
  private strengthen() {
    // Id and level are taken before sending, so the answer refers to the skill that was asked for
    // even if the window shows another by then.
    const { dwBaseId: parm1, qhLev } = this.m_Data!;
    this.send2svr('2.7', { thequerytype: QueryType.QT_GRADEJJ, parm1 }, ({ dwRet }) => {
      // A dwRet of 0 means success. TuShuGuan is then told the new level, and a failure changes
      // nothing here.
      if (!dwRet)
        classOf('TuShuGuan')
          .getMe()
          .strengthened(parm1, qhLev + 1);
    });
  }
}

/**
 * Amounts are rounded before they are formatted, both for now and next, so the two columns use the
 * same precision.
 */
function rowOf({ type, value }: Attr, now: number, grows: boolean) {
  const write = (amount: number) => AttrKind.GetAttrShowStr(type, Math.round(amount));
  return {
    icon: AttrKind.GetAttrLabelIcon(type),
    name: `${AttrKind.GetAttrName(type)}:`,
    now: write(now),
    arrow: { visible: grows },
    next: { text: write(value), visible: grows },
  };
}
