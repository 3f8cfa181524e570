/** Shows the gains and cost of a hero's next grade, and requests it. */

import { AttrKind } from '#enmu/AttrKind';
import type { Takes } from '#frame/Notice';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntitySkill } from '#logic/entity/EntitySkill';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { goodsCells } from './hero/goods';
import { costsOf, gainTexts, gradeAfter, requestGrade, riseLabel } from './hero/grades';
import { skillOfGrade } from './hero/growth';

const GOLD = 3;

/**
 * Everything drawn derives from the hero in `m_Data`. The window redraws when the amount of gold
 * changes or when that hero is refreshed.
 */
export class LayHeroGrade extends TipsCmn<Views['yingxiongjinjie'], EntityCard> {
  constructor() {
    super(view('yingxiongjinjie'));
  }

  override CanOpen(): boolean {
    // There is no next grade after the highest one. `redraw` uses the same test to close the
    // window.
    return !!this.m_Data && !!gradeAfter(this.m_Data);
  }

  protected override takes(): Takes {
    return { UIE_URes: this.amountChanged, UIE_CARD_REFRESH: this.heroDrawn };
  }
  private amountChanged({ type }: { type: number }) {
    if (this.isOpen && type === GOLD) this.redraw();
  }
  private heroDrawn(hero: EntityCard) {
    // Compares ids rather than objects, because the refreshed hero may be a different object. It
    // then replaces the old one, so that later drawing and the upgrade request use current values.
    if (!this.isOpen || hero.OId !== this.m_Data!.OId) return;
    this.m_Data = hero;
    this.redraw();
  }

  /** Closes the window at the highest grade. */
  private redraw() {
    // Must come before `Draw`, which relies on a next grade. After the upgrade to the highest
    // grade, the window closes here.
    if (!this.CanOpen()) return this.TurnOff();
    this.Draw();
    this.Resize();
  }

  override Draw() {
    const hero = this.m_Data!;
    const next = gradeAfter(hero)!;
    const { btnUp, now, next: after, listAttr2, listCost } = this.uiView!;
    // Grey while the hero has fewer stars than the next grade demands, for instance 4 where 5 are
    // needed.
    btnUp.gray = hero.Star < next.star;
    btnUp.label = riseLabel(hero, next);
    now.text = `${hero.GLev}`;
    after.text = `${hero.GLev + 1}`;
    // Must be filled before `drawSkill`, which reads this list to avoid showing an attribute
    // twice.
    listAttr2.array = attrsOf(hero.GLev, next);
    listCost.array = goodsCells(costsOf(next));
    this.drawSkill(this.Check());
  }

  /** The skill that the next grade unlocks. */
  private Check() {
    const { Tpl, GLev } = this.m_Data!;
    return skillOfGrade(Tpl, GLev + 1);
  }

  private drawSkill(skill: EntitySkill | undefined) {
    const { boxSkill, boxattr, skillCell, labName, htmlDesc, listAttrs, listAttr2 } = this.uiView!;
    boxSkill.visible = !!skill;
    if (skill) {
      const { name, effDesc } = skill.baseInfo!;
      skillCell.dataSource = skill;
      labName.text = `【${name}】`;
      htmlDesc.innerHTML = StrUtils.FmtHtm(effDesc, CommonColor.CC_Brown_L1, 22);
      // The box reaches down to the lower of the two bottom edges. With the cell ending at 90 and
      // the description at 110, it is 110 high. The description must be set first, as its height
      // depends on the text.
      boxSkill.height = Math.max(skillCell.y + skillCell.height, htmlDesc.y + htmlDesc.height);
    }
    // Skip attributes that the list above already shows.
    const names: string[] = listAttr2.array.map(({ labName }) => labName);
    // The other gains are listed only if the grade unlocks no skill, so the skill box and this
    // list never show together.
    const told = skill ? [] : gainTexts(this.m_Data!);
    // The labels in the list above end in a colon and these names don't, so it is added for the
    // comparison.
    const others = told.filter(({ name }) => !names.includes(`${name}:`));
    boxattr.visible = others.length > 0;
    listAttrs.array = others;
  }

  protected override taps(): Taps<'yingxiongjinjie'> {
    // Reads `m_Data` at the tap, so a hero replaced in the meantime is the one upgraded.
    return { btnUp: () => requestGrade(this.m_Data!) };
  }
}

/** Attributes of a grade and the next one, without those that are hidden from players. */
function attrsOf(grade: number, next: Row<'herograde_cp'>) {
  const current = GetLB('herograde_cp').find(grade)?.attr ?? '';
  const before = AttrKind.GetAttrStrToObj(current);
  // The next grade decides which attributes appear and in what order. One that only the current
  // grade has is not listed.
  return AttrKind.GetStrToPair(next.attr).flatMap(({ type, value }) => {
    // An attribute that the current grade lacks counts as 0.
    const now = Math.round(before[type] ?? 0);
    const nextValue = Math.round(value);
    // Tested after rounding: a change from 0.2 to 0.4 is left out as 0 and 0, while one from 0.4
    // to 0.6 is shown as 0 and 1.
    const isShown = GetLB('shuxingleixing_cp').getDetail(type)?.display && (now || nextValue);
    if (!isShown) return [];
    return {
      icon: AttrKind.GetAttrLabelIcon(type),
      labName: `${AttrKind.GetAttrName(type)}:`,
      now: AttrKind.GetAttrShowStr(type, now),
      next: AttrKind.GetAttrShowStr(type, nextValue),
    };
  });
}
