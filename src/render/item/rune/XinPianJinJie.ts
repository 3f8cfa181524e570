/** Advances an amulet by a grade, which raises its attributes and one of its skills. */

import type { Takes } from '#frame/Notice';
import { amuletAttrs, amuletRow, attrsAs, HIGHEST_GRADE, PLACES } from '#logic/entity/amulets';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { GetLB } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { untilAnswered } from '../../RequestLock';
import { nameIn } from '../../tips/itemName';
import { PanelIntro } from '../../tips/PanelIntro';
import { AmuletWindow } from './AmuletWindow';
import { risingAttrs } from './attrWords';

/** Id of the first text about grades. */
const GRADES = 200000;
const REACHED = 100015;
const NOT_REACHED = 200871;
const HIGHEST = 100017;
const ADVANCE = '进阶';
const RULES = 100092;
/**
 * The one nRetVal that plays the flash. With other values the open window is just redrawn.
 */
const RAISED = 5;
const FLASH = 11014;
const GREEN = '#6a9523';
const PALE = '#494949';

export class XinPianJinJie extends AmuletWindow<Views['fuwenqianghua1']> {
  constructor() {
    super(view('fuwenqianghua1'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '3.149': ({ nRetVal }) => {
        if (!this.isOpen) return;
        if (nRetVal === RAISED) EffUtils.playSkEffect(this.uiView!.boxEff, FLASH, 'texiao');
        this.draw();
      },
    };
  }

  protected draw() {
    const lay = this.uiView!;
    const { book, row } = this;
    // No row for upGradeId means there is nothing to advance to. The text, the skill list and the
    // attributes below all handle that case.
    const next = amuletRow(row.upGradeId);
    // Either sign is enough: the grade has reached its limit, or the table has no further row.
    // Then the costs are emptied and the button is disabled.
    const isHighest = row.star >= HIGHEST_GRADE || !next;
    lay.boxItem.dataSource = book.data;
    nameIn(lay.labName, book.data.baseInfo!, book.lev);
    lay.htmlDesc.text = next ? `下一阶需要护符达到${StrUtils.ToLev(next.lev)}` : '';
    // Red while the amulet's level is too low: with next.lev 5, level 4 is red and level 5 is
    // brown. The level changes just the colour, not the button.
    lay.htmlDesc.color = next && book.lev < next.lev ? '#cb192b' : '#7a5140';
    this.drawGrades(row.star);
    this.drawAttrs(next);
    lay.listSkillBefore.array = book.data.skills;
    lay.boxMax.visible = lay.listCost.visible = !isHighest;
    lay.boxFull.visible = isHighest;
    lay.listSkillAfter.array = next ? this.skillsAt(next) : [];
    const costs = isHighest ? [] : row.upGradeItemCost;
    lay.listCost.array = costs.map(({ dwBaseId, dwCount }) => ({ type: dwBaseId, value: dwCount }));
    lay.btnUpgrade.disabled = isHighest;
    lay.btnUpgrade.label = isHighest ? LT(HIGHEST) : ADVANCE;
  }

  /**
   * Lists the grades from 0 to HIGHEST_GRADE inclusive, hence the + 1. Each text id is GRADES plus
   * the step, so the texts must have consecutive ids. At grade 2, steps 0, 1 and 2 are marked as
   * reached and step 3 is pale.
   */
  private drawGrades(grade: number) {
    const grades = Array.from({ length: HIGHEST_GRADE + 1 }, (_, at) => at);
    this.uiView!.listGrade.array = grades.map((step) => {
      const isReached = grade >= step;
      return {
        desc: cStr(LT(GRADES + step), isReached ? '#5c3b38' : PALE, 23),
        state: { text: LT(isReached ? REACHED : NOT_REACHED), color: isReached ? GREEN : PALE },
      };
    });
  }

  /**
   * Previews the next grade by building a state from the amulet's first dattrs entry and the next
   * row, then letting amuletAttrs total it at the unchanged level. Without a next row the list
   * stays empty, and risingAttrs falls back to the current values, so no arrow appears.
   */
  private drawAttrs(next: ReturnType<typeof amuletRow>) {
    const { dattrs, lev, data } = this.book;
    const [used] = dattrs;
    const risen = next && {
      attrs: attrsAs(used.attrs, next),
      attrsPlus: attrsAs(used.attrsPlus, next, PLACES),
      skills: [],
    };
    const then = risen ? amuletAttrs([{ dattrs: [risen], lev }]) : [];
    this.uiView!.listAttr.array = risingAttrs(data.gives, then);
  }

  /** Marks skills that rise, up to their highest level. */
  private skillsAt({ upSkill1, upSkill2 }: NonNullable<ReturnType<typeof amuletRow>>) {
    return this.book.data.skills.map(({ dwBaseId, dwLevel }, at) => {
      // The first skill follows upSkill1, later ones upSkill2.
      const rises = !!(at ? upSkill2 : upSkill1);
      const isThere = !!GetLB('jineng_cp').getDetail(dwBaseId)?.[dwLevel + 1];
      // The table has the last word: a rising skill of level 3 is shown at 4 if that level exists,
      // otherwise it stays at 3. It is marked as new in both cases, because isNew looks at the
      // row's flag alone.
      const skill = new EntitySkill(dwBaseId, rises && isThere ? dwLevel + 1 : dwLevel).readTbl();
      return Object.assign(skill, { isNew: rises });
    });
  }

  protected override taps(): Taps<'fuwenqianghua1'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnUpgrade: () => {
        // Locks the button before the request goes out. draw, which is passed along, sets its
        // label and disabled state afresh.
        untilAnswered(this.uiView!.btnUpgrade, this, this.draw);
        this.send2svr('3.148', this.named);
      },
    };
  }
}
