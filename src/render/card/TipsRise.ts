/** Details of a task for a star beyond ten. */

import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { gainsOf } from './rise/gains';
import type { Lantern } from './rt/RiseEffBox';

/**
 * Draws one task from the lantern that the window is opened with, from top to bottom: attributes,
 * skills, then the condition. The heights of the boxes depend on their contents, so each is
 * calculated after its content is set.
 */
const COLUMNS = 2;
const LINE_HEIGHT = 34;
const SKILL_HEIGHT = 108;

export class TipsRise extends TipsCmn<Views['jinengtips2'], Lantern> {
  constructor() {
    super(view('jinengtips2'));
  }

  override Draw() {
    const { taskTpl, index, cur, art } = this.m_Data!;
    const { name, desc, term, optBuff } = taskTpl!;
    const { imgCtn, labName, labStep, listAttrs, boxDesc, listBuff, boxBuff } = this.uiView!;
    const { htmlCondi, boxCondi } = this.uiView!;
    // Both count from 0 while the label counts from 1: with cur 3, the task of index 2 is done and
    // is labelled 3, and the task of index 3 isn't done.
    const isDone = cur > index;
    labName.text = name;
    labStep.text = isDone ? `第${index + 1}盏灯已点亮` : `渡劫第${index + 1}步`;

    listAttrs.array = gainsOf(desc);
    // Five attributes in two columns need 3 lines. With a spacing of 6 the list is 3 * (34 + 6) =
    // 120 high, and the box around it 130.
    const lines = Math.ceil(listAttrs.array.length / COLUMNS);
    listAttrs.height = lines * (LINE_HEIGHT + listAttrs.spaceY);
    boxDesc.height = listAttrs.height + 10;

    const taught = StrUtils.isEmpty(optBuff) ? [] : StrUtils.GetNumArrParm2(optBuff);
    // The lantern's own skill comes before those that the task offers.
    const skills = art ? [art, ...taught] : taught;
    imgCtn.skin = `ui/hero/${skills.length ? 'lamp_jade' : 'lamp'}.png`;
    imgCtn.gray = !isDone;
    boxBuff.visible = skills.length > 0;
    listBuff.array = skills.map(([id = 0, level = 1]) => skillCell(id, level));
    // Two skills add 216 to the top of the list. With none the box is hidden.
    boxBuff.height = listBuff.y + skills.length * SKILL_HEIGHT;

    htmlCondi.innerHTML = StrUtils.FmtHtm(term, CommonColor.CC_Liangbai, 24);
    // The height is read after the text is set, because it follows from the text.
    boxCondi.height = htmlCondi.y + htmlCondi.height + 10;
  }
}

function skillCell(id: number, level: number) {
  const row = GetLB('jineng_cp').getDetail(id)?.[level];
  // An unknown skill or level gives an empty cell, which still takes its place in the list.
  if (!row) return {};
  const desc = StrUtils.FmtHtm(row.effSum, CommonColor.CC_Liangbai, 22);
  return { icon: resPath('icon', row.resID), name: `${row.name} ${StrUtils.ToLev(level)}`, desc };
}
