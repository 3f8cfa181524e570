/** Lists the unique skills that the player hasn't learned yet, and learns them. */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { stepOf } from '#logic/entity/uniqueSkills';
import { CommonColor } from '#utils/CommonColor';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { canGrow, pictureOf } from '../jueXue/skills';
import { MgrCmn } from '../MgrCmn';
import type { Lesson } from '../runtime/runtime/SkillLearnBox';
import { BindLSTip } from '../scrollHints';

const NEEDS_LEVEL = 200891;
const LEARN = '学会';

/**
 * Init fills the list and DrawSkill shows the selected entry, so Init has to run first. Learning
 * only sends a request; the list changes when a notice leads to redraw.
 */
export class MgrWuXue extends MgrCmn<Views['wuxue']> {
  override readonly opensWith = FunctionID.FuncID_JJ;
  override leavesOthers = true;

  constructor() {
    super(view('wuxue'));
  }
  protected override takes(): Takes {
    return { cardrefresh: this.drawSoon, itemCmdUpdateBagItem: this.drawSoon };
  }
  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listSkill, lay.imgArrow);
    lay.listSkill.selectHandler = handler(this, this.DrawSkill);
  }
  override BeforeTurnOn() {
    this.Init();
    this.uiView!.listSkill.selectedIndex = 0;
    this.DrawSkill();
  }
  private drawSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.redraw);
  }
  /** Keeps the selected position after a skill was learned and has left the list. */
  private redraw() {
    // Checked again because the page may have been closed between the notice and this delayed
    // call.
    if (!this.isOpen) return;
    this.Init();
    const { listSkill } = this.uiView!;
    // If the last of five skills was selected and one has left, Math.min(4, 3) selects the new
    // last one. An empty list gives -1.
    listSkill.selectedIndex = Math.min(listSkill.selectedIndex, listSkill.array.length - 1);
    this.DrawSkill();
  }

  /**
   * Sorts skills that can be learned now first, then those recommended for the hero in the open
   * panel.
   */
  private get lessons(): Lesson[] {
    const [skills = []] = classOf('TuShuGuan').getMe().getGotSkills();
    const hero = classOf('MgrHeroLay').getMe().card;
    // Lower ranks come first. The weights 4, 2 and 1 keep the criteria from outweighing each
    // other: learnable and recommended is -3, learnable -2, recommended -1, neither 0. Gray skills
    // range from 1 to 4, so they follow all the others.
    const rank = ({ gray, learn, rec }: Lesson) =>
      4 * Number(gray) - 2 * Number(learn) - Number(rec);
    // A skill stays listed only while its qhLev is zero or unset. Gray means that step 1 needs a
    // higher level than the player has.
    return skills
      .filter(({ qhLev }) => !qhLev)
      .map((skill) => ({
        skill,
        gray: stepOf(skill.dwBaseId, 1)!.needLeaderLv > GlobalData.MyLev(),
        learn: canGrow(skill.dwBaseId, 0),
        rec: !!hero?.isCommendLearn(skill.dwBaseId),
      }))
      .sort((one, other) => rank(one) - rank(other));
  }

  Init() {
    const { listSkill, boxSkill, imgNil } = this.uiView!;
    listSkill.array = this.lessons;
    boxSkill.visible = listSkill.array.length > 0;
    imgNil.visible = !boxSkill.visible;
  }

  DrawSkill() {
    const { listSkill, imgIcon, labName, htmlDesc, htmlbox, listCost, btnLearn } = this.uiView!;
    const lesson: Lesson | undefined = listSkill.selectedItem;
    // Nothing is selected when the list is empty; Init has then hidden boxSkill and shown imgNil
    // instead.
    if (!lesson) return;
    const { skill, gray } = lesson;
    imgIcon.skin = pictureOf(skill);
    labName.text = skill.baseInfo?.name ?? '';
    htmlDesc.innerHTML = StrUtils.FmtHtm(skill.baseInfo?.effDesc ?? '', CommonColor.CC_Brown_L, 24);
    // Has to follow the assignment of the text, so that the box takes the height of this
    // description and not of the previous one.
    htmlbox.height = htmlDesc.height;
    // The cost is read from step 0, the one being left, but the required level from step 1, the
    // one being reached.
    listCost.array = stepOf(skill.dwBaseId, 0)!.itemCost;
    btnLearn.gray = gray;
    btnLearn.label = gray ? LT(NEEDS_LEVEL, [stepOf(skill.dwBaseId, 1)!.needLeaderLv]) : LEARN;
  }

  protected override taps(): Taps<'wuxue'> {
    return {
      btnLearn: () => {
        const { skill } = this.uiView!.listSkill.selectedItem!;
        this.send2svr('2.7', { thequerytype: QueryType.QT_ACJJ, parm1: skill.dwBaseId });
      },
    };
  }
}
