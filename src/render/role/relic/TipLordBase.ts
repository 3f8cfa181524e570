/** Lists the gifts that a lord has chosen, and those of future grades. */

import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Sorts the lord's rows of `chooseskill_cp` into chosen, lost and still to come, and has `line`
 * turn each into a list cell. The list and its box then grow with the number of rows.
 */
const [REACH, TO_CHOOSE] = [100797, 100798];
/** Shown for gifts that lost against another one. */
const NOT_CHOSEN = '没有选它';
const REACHED = '#5c3b38';
const NOT_YET = '#7e8189';
const ROW_HEIGHT = 62;

export class TipLordBase extends TipsCmn<Views['shenqitips'], EntityLeadrole> {
  constructor() {
    super(view('shenqitips'));
  }

  override Draw() {
    const { imgIcon, labName, labLev, listSpAttr, boxSpAttr } = this.uiView!;
    const lord = this.m_Data!;
    const { name = '', icon = '' } = lord.tblChar ?? {};
    imgIcon.skin = resPath('icon', icon);
    labName.text = name;
    labLev.text = `${StrUtils.ToLev(lord.lev)}  ${StrUtils.ToGrade(lord.gradelev)}`;
    const gifts = GetLB('chooseskill_cp')
      .where({ relicID: lord.index })
      .filter(({ charGrade }) => charGrade);
    // Some servers don't say what was chosen.
    const { m_ChoseSkillArr: ids, gradelev } = lord;
    // Without ids, the grade decides: at grade 3, gifts of grades 1 and 3 count as chosen, one of
    // grade 5 doesn't.
    const chosen = gifts.filter(({ id, charGrade }) =>
      ids.length ? ids.includes(id) : charGrade <= gradelev,
    );
    listSpAttr.array = gifts.map((gift) => {
      const { name, charGrade } = gift;
      if (chosen.includes(gift)) return line(name, gift, true);
      // If one of two gifts for grade 2 was chosen, the other counts as lost. With none chosen for
      // a grade, its gifts show the grade to reach.
      const isGone = chosen.some((other) => other.charGrade === charGrade);
      return line(isGone ? NOT_CHOSEN : `${LT(REACH)}${charGrade}${LT(TO_CHOOSE)}`, gift, false);
    });
    listSpAttr.height = listSpAttr.array.length * ROW_HEIGHT;
    boxSpAttr.height = listSpAttr.y + listSpAttr.height;
  }
}

function line(text: string, { name, desc }: Row<'chooseskill_cp'>, isChosen: boolean) {
  const color = isChosen ? REACHED : NOT_YET;
  // Keeps only the inner text of a mark, so `{c:red 10%} more` becomes `10% more` and the whole
  // line can have the grey colour.
  const plain = desc.replace(/\{c:\w+ ([^}]*)\}/g, '$1');
  return {
    img: { skin: resPath('uiBaseImg', `img_shuxingtiao${isChosen ? 2 : 1}.png`) },
    caption: { text, color },
    desc: { innerHTML: StrUtils.FmtHtm(isChosen ? desc : `${name}：${plain}`, color, 24) },
  };
}
