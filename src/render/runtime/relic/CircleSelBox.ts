/** A battle array that the lord of a line-up can use. */

import { Box, type PointerInput } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbZhenFaInfo } from '#netData';
import { CommonColor } from '#utils/CommonColor';
import { LT, StrUtils } from '#utils/StrUtils';

interface Shown {
  tpl: Row<'leadrolezhenfazhu_cp'>;
  info: Partial<pbZhenFaInfo>;
  /** Undefined if the line-up has no lord, who is needed for an array. */
  relic?: EntityLeadrole;
}

const USE = 2;
const [CHANGE, TAKE] = [100653, 100721];

export class CircleSelBox extends Box {
  private shown: Shown | null = null;

  created() {
    this.on('click', this, this.clicked);
  }

  protected override showData(shown: Shown | null) {
    this.shown = shown;
    if (!shown) return;
    const { tpl, info, relic } = shown;
    // An array is locked until the server's list of active types includes it, also while that list
    // is undefined.
    const isOpen = !!info.actzhenfatype?.includes(tpl.id);
    // An array without a level is described with the row of level 1, so that locked ones have a
    // text too.
    const row = GetLB('leadrolezhenfa_cp').getDetail(tpl.id)?.[info.lev ?? 1];
    // A skillCard of '0' means that the row names its skill in skillLord instead.
    const skill = row?.skillCard === '0' ? row.skillLord : (row?.skillCard ?? '');
    // The grade is the part after the first underscore: a skill '12_3' gives 3. It is shown only
    // in the name of an open array.
    const grade = Number(skill.split('_')[1]);
    // Without a lord there is nothing to compare with, so no array is marked as used, and the
    // button to take one is disabled.
    const isUsed = isOpen && relic?.m_ZhenFa === tpl.id;
    const skin = resPath('icon', `s${tpl.icon}`);
    this.fillChildren({
      ctn: { skin, gray: !isOpen, visible: !isUsed },
      chosen: { skin, visible: isUsed },
      name: isOpen ? `${tpl.name}·${StrUtils.ToGrade(grade)}` : tpl.name,
      htmlDesc: { innerHTML: StrUtils.FmtHtm(row?.desc ?? '', CommonColor.CC_Brown_L1, 25) },
      locked: { visible: !isOpen },
      unAct: { visible: !isOpen },
      act: {
        visible: isOpen && !isUsed,
        disabled: !relic,
        label: LT(relic?.m_ZhenFa ? CHANGE : TAKE),
      },
      drop: { visible: isUsed },
    });
  }

  /**
   * One listener serves the whole box and tells the buttons apart by name; taps elsewhere do
   * nothing.
   */
  private clicked({ target }: PointerInput) {
    if (target.name === 'act') this.use(this.shown!.tpl.id);
    else if (target.name === 'drop') this.use(0);
  }
  /**
   * Array 0 takes off the current one. Nothing is changed locally, only the request is sent, and
   * not even that if there is no lord or the index is 0.
   */
  private use(array: number) {
    const parm2 = this.shown?.relic?.index;
    if (parm2) GlobalRef.send2svr('2.81', { querytype: USE, parm1: array, parm2 });
  }
}
