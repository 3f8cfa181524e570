/** What a lord has chosen at his grades, and what he will yet choose from. */

import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

const [REACH, TO_CHOOSE] = [100797, 100798];
const REACHED = '#5c3b38';
const NOT_YET = '#7e8189';
const ROW = 62;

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
    const gifts = GetLB('chooseskill_cp').where({ relicID: lord.index });
    listSpAttr.array = gifts
      .filter(({ charGrade }) => charGrade)
      .map((gift) =>
        this.line(gift.name, gift.charGrade, gift.desc, lord.m_ChoseSkillArr.includes(gift.id)),
      );
    listSpAttr.height = listSpAttr.array.length * ROW;
    boxSpAttr.height = listSpAttr.y + listSpAttr.height;
  }

  private line(name: string, grade: number, desc: string, isChosen: boolean) {
    const color = isChosen ? REACHED : NOT_YET;
    const plain = desc.replace(/\{c:\w+ ([^}]*)\}/g, '$1');
    const caption = isChosen ? name : `${LT(REACH)}${grade}${LT(TO_CHOOSE)}`;
    return {
      img: { skin: resPath('uiBaseImg', `img_shuxingtiao${isChosen ? 2 : 1}.png`) },
      caption: { text: caption, color },
      desc: { innerHTML: StrUtils.FmtHtm(isChosen ? desc : `${name}：${plain}`, color, 24) },
    };
  }
}
