/** Preview and upgrade of the beasts' next grade. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CompanionAct } from '#enmu/cmn/CompanionAct';
import type { Results, Takes } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { type Beast, gradeOf, priceOfGrade, skillsAt } from '#logic/entity/beasts';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { GetLB } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { showPrice, tellMissing } from './beastWork';

/**
 * The one result code that is explained with the name of the missing item.
 */
const TOO_EXPENSIVE = 3;
const MOST_LEVEL = 101787;
/** Window height with and without a skill. */
const HEIGHT = { tall: 640, short: 510 };
const COST = { enough: '#151515', short: '#cb192b' };

export class MgrBeastGrade extends MgrCmn<Views['beastGrade']> {
  override leavesOthers = true;

  /**
   * Replaced by Open before anything is drawn; this value just spares the other methods a check
   * for undefined.
   */
  private beast: Beast = { level: 0, grade: 0 };
  private ChooseIdx = 1;

  constructor() {
    super(view('beastGrade'));
  }

  /**
   * Both values must be set before TurnOn, since BeforeTurnOn already draws from them.
   */
  Open(beast: Beast, form: number) {
    this.beast = beast;
    this.ChooseIdx = form;
    this.TurnOn();
  }
  protected override takes(): Takes {
    return { '3.2': this.refresh };
  }
  protected override results(): Results {
    return { '2.166': this.answered };
  }
  /**
   * Code 3 names what is missing and leaves the window open, 0 means success and closes it. Other
   * codes change nothing here.
   */
  private answered({ dwRet }: OperResult) {
    if (dwRet === TOO_EXPENSIVE) tellMissing(priceOfGrade(this.beast));
    else if (!dwRet) this.TurnOff();
  }
  private refresh() {
    if (this.isOpen) this.draw();
  }

  protected override taps(): Taps<'beastGrade'> {
    return { btnUp: this.raise };
  }
  override BeforeTurnOn() {
    this.draw();
    this.uiView!.panel.scrollTo();
  }
  /**
   * Sends without checking the price; the answer decides between the message and closing.
   */
  private raise() {
    this.send2svr('2.165', { optype: CompanionAct.RAISE_GRADE });
  }

  private draw() {
    const lay = this.uiView!;
    const { level, grade } = this.beast;
    // A beast at grade 1 is compared with the row of grade 2. If there is no next row, `next` is
    // undefined: the level limit falls back to the current level and the attribute list is empty.
    const now = gradeOf(this.ChooseIdx, grade);
    const next = gradeOf(this.ChooseIdx, grade + 1);
    lay.labNow.text = StrUtils.ToGrade(grade);
    lay.labNext.text = StrUtils.ToGrade(grade + 1);
    lay.listAttr1.array = [
      { labName: `${LT(MOST_LEVEL)}:`, now: `${level}`, next: `${next?.maxlev ?? level}` },
    ];
    lay.listAttr2.array = changes(now?.attr ?? [], next?.attr ?? []);
    showPrice([lay.boxCost1, lay.boxCost2], priceOfGrade(this.beast), COST.enough, COST.short);
    this.drawSkill(grade + 1);
  }

  private drawSkill(grade: number) {
    const lay = this.uiView!;
    // Takes the skill whose starting grade equals the next grade exactly. Going from grade 1 to 2,
    // a skill from grade 2 is shown, but one from grade 1 or 3 isn't.
    const brought = skillsAt(this.ChooseIdx, grade).find(({ from }) => from === grade);
    const row = brought && GetLB('jineng_cp').getDetail(brought.id)?.[brought.level];
    lay.boxSkill.visible = !!row;
    // The window shrinks when there is no skill box to make room for. This has to happen before
    // the early return.
    lay.height = row ? HEIGHT.tall : HEIGHT.short;
    if (!row) return;
    const skill = new EntitySkill(brought.id, brought.level).readTbl();
    // `act` is set so that the cell shows the skill as active, although the present grade doesn't
    // grant it yet.
    lay.cellSkill.dataSource = Object.assign(skill, { act: true });
    lay.labName.text = `【${row.name}】`;
    lay.htmlDesc.innerHTML = StrUtils.FmtHtm(row.effDesc, '#5c3b38', 24);
  }
}

/** Attributes that grow, except hidden ones. */
function changes(now: readonly Attr[], next: readonly Attr[]) {
  // The next grade decides which attributes are listed; one that occurs only in the present grade
  // doesn't appear.
  const shown = next.filter(({ type }) => GetLB('shuxingleixing_cp').getDetail(type)?.display);
  return shown.flatMap(({ type, value }) => {
    const before = now.find((attr) => attr.type === type)?.value ?? 0;
    // An attribute missing from the present grade counts as 0. Rows that are 0 on both sides are
    // left out, while an unchanged value above 0 stays.
    if (!before && !value) return [];
    return {
      icon: AttrKind.GetAttrLabelIcon(type),
      labName: `${AttrKind.GetAttrName(type)}:`,
      now: AttrKind.GetAttrShowStr(type, Math.round(before)),
      next: AttrKind.GetAttrShowStr(type, Math.round(value)),
    };
  });
}
