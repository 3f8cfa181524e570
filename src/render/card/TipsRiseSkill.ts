/** Lets the player choose one of the skills that a hero has learned beyond ten stars. */

import { handler } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import { type RiseSkill, riseSkills } from '#logic/entity/rise';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Builds the skills from the card's record and shows them in a list whose cells have the same
 * order, so a selected index leads straight to its skill. Skills that aren't open are listed but
 * can't stay selected. Confirming sends the selected skill to the server; the card isn't changed
 * here.
 */
const NONE = -1;

export class TipsRiseSkill extends TipsCmn<Views['feishengjineng'], { card: EntityCard }> {
  private skills: RiseSkill[] = [];

  constructor() {
    super(view('feishengjineng'));
  }

  override InitLay() {
    this.uiView!.listSkill.selectHandler = handler(this, this.choose);
  }

  override Draw() {
    // Comes before the list is touched, because the select handler looks up skills by index.
    this.skills = riseSkills(this.m_Data!.card.Data.record);
    // With no open skill there is nothing to confirm, so the button is hidden.
    this.uiView!.btnDone.visible = this.skills.some(({ isOpen }) => isOpen);
    const { listSkill } = this.uiView!;
    // Drops the selection left from an earlier drawing, which could belong to another hero.
    listSkill.selectedIndex = NONE;
    listSkill.array = this.skills.map((skill) => this.cellOf(skill));
    listSkill.scrollTo(0);
  }

  private cellOf({ id, level, task, isOpen }: RiseSkill) {
    // A skill without a table row gets empty texts instead of failing.
    const { name = '', resID = '', effDesc = '' } = GetLB('jineng_cp').getDetail(id)?.[level] ?? {};
    const { dwBaseId, dwLevel } = this.m_Data!.card.FlySkill;
    // Both id and level must match: if the hero uses level 2 of a skill, its level 3 isn't marked
    // as in use.
    const isWorn = dwBaseId === id && dwLevel === level;
    return {
      icon: { skin: resPath('icon', resID), gray: !isOpen },
      name: `${name} ${StrUtils.ToLev(level)}`,
      desc: StrUtils.FmtHtm(effDesc, CommonColor.CC_Brown_L1, 22),
      state: isWorn ? '使用中' : isOpen ? '' : `${task.name}后领悟`,
    };
  }

  /** Deselects skills that the hero hasn't learned yet. */
  private choose(index: number) {
    // Index -1 finds no skill and so counts as not open; setting the same index again then changes
    // nothing.
    if (!this.skills[index]?.isOpen) this.uiView!.listSkill.selectedIndex = NONE;
  }

  protected override taps(): Taps<'feishengjineng'> {
    return this.closingAfter({
      btnDone: () => {
        const skill = this.skills[this.uiView!.listSkill.selectedIndex];
        // With nothing selected, no request is sent.
        if (skill) this.keep(skill);
      },
    });
  }

  private keep({ id: immortskillid, level: immortskilllev, task, isOld }: RiseSkill) {
    const { OId: cardonlyid } = this.m_Data!.card;
    // A skill marked isOld is sent with task id 0, others with the id of the task that they belong
    // to.
    const taskid = isOld ? 0 : task.id;
    this.send2svr('3.181', { cardonlyid, taskid, immortskillid, immortskilllev });
  }
}
