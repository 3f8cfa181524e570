/** Selects a unique skill for the slot that was tapped on the hero's page. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { JueXueUse } from './JueXueUse';
import { pictureOf, type UniqueSkill } from './skills';

/**
 * Indexed by the skill's type, which starts at 1: type 2 loads the picture for defence. The empty
 * first entry just fills index 0.
 */
const SIGNS = ['', 'attack', 'defence', 'support'];
const UNLEARNED_ALPHA = 0.8;

/**
 * Weights for the order in drawSkillList. A worn skill of level 1 ranks 1010, an unworn one of
 * level 6 ranks 60, and a recommended one of level 5 ranks 51. RECOMMENDED must stay below LEVEL
 * so that it decides within one level. Worn skills stay in front as long as levels are below 100.
 */
const WORN = 1000;
const RECOMMENDED = 1;
const LEVEL = 10;

export class JueXueSelect extends MgrCmn<Views['JueXueSelect']> {
  override readonly opensWith = FunctionID.FuncID_JJ;
  override leavesOthers = true;

  private _skillDic: UniqueSkill[][] = [];
  private _changeSkillId = 0;

  constructor() {
    super(view('JueXueSelect'));
  }

  /** Id of the skill to replace, 0 for none. */
  get changeSkill(): number {
    return this._changeSkillId;
  }
  set changeSkill(id: number) {
    this._changeSkillId = id;
  }
  private get hero() {
    return classOf('MgrHeroLay').getMe().card;
  }

  /**
   * Moves the hero page's slot to that of the skill being replaced, because JueXueUse later equips
   * into this slot. Without such a skill the slot stays as the page has set it.
   */
  open(skillToChange = 0) {
    this._changeSkillId = skillToChange;
    const worn = this.hero?.getSkillById(skillToChange);
    if (worn) classOf('LayHeroSkill').getMe().pos = worn.pos;
    this.TurnOn();
  }
  override InitLay() {
    const { tabSkill, listSkill, imgArrow } = this.uiView!;
    tabSkill.selectHandler = handler(this, this.drawSkillList);
    BindLSTip(listSkill, imgArrow);
    listSkill.selectHandler = handler(this, this.choose);
  }
  /**
   * The tab is reset first since drawSkillList reads its index, and scrolling comes last, when the
   * new rows are in place.
   */
  override BeforeTurnOn() {
    this.uiView!.tabSkill.selectedIndex = 0;
    this.refresh();
    this.uiView!.listSkill.scrollTo(0);
  }
  /**
   * JueXueUse hides its change box while this id is set, so it mustn't outlast the window.
   */
  override Closed() {
    this._changeSkillId = 0;
  }

  refresh() {
    this._skillDic = classOf('TuShuGuan').getMe().getGotSkills();
    this.drawSkillList();
  }

  /** Sorts worn skills first, then by level, and within a level those recommended for the hero. */
  drawSkillList() {
    const { hero, uiView } = this;
    if (!uiView || !hero) return;
    const rank = ({ dwBaseId: id, qhLev }: UniqueSkill) =>
      (hero.getSkillById(id) ? WORN : 0) +
      (hero.isCommendLearn(id) ? RECOMMENDED : 0) +
      LEVEL * qhLev;
    // Works on a copy, so the sort doesn't reorder the stored skills. An index of -1 counts as the
    // first tab, and a tab without skills gives an empty list.
    const skills = [...(this._skillDic[Math.max(0, uiView.tabSkill.selectedIndex)] ?? [])];
    // Equal ranks are ordered by id, which keeps the rows in a fixed order between draws.
    skills.sort((a, b) => rank(b) - rank(a) || a.dwBaseId - b.dwBaseId);
    uiView.listSkill.array = skills.map((skill) => {
      const { dwBaseId: id, qhLev, type, baseInfo } = skill;
      const isWorn = !!hero.getSkillById(id);
      return {
        skill,
        icon: { skin: pictureOf(skill), gray: !qhLev },
        type: { skin: `ui/signs/${SIGNS[type]}.png`, alpha: qhLev ? 1 : UNLEARNED_ALPHA },
        used: { visible: isWorn },
        recommended: { visible: !isWorn && hero.isCommendLearn(id) },
        name: baseInfo?.name ?? '',
      };
    });
  }

  /**
   * Clears the selection at the end, so the same row can be chosen again. The skill is read before
   * that, and a negative index, which stands for no selection, is ignored.
   */
  private choose(at: number) {
    if (at < 0) return;
    const { listSkill } = this.uiView!;
    JueXueUse.getMe().open(listSkill.selectedItem.skill);
    listSkill.selectedIndex = -1;
  }
}
