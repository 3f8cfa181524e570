/** Description of a skill, with the bonus of a strengthened unique skill. */

import { QualityDefine } from '#enmu/item/QualityDefine';
import type { EntitySkill } from '#logic/entity/EntitySkill';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { nameIn } from './itemName';
import { TipsCmn } from './TipsCmn';

/** `qhLev` is the strengthening level of a unique skill. */
type Skill = Pick<EntitySkill, 'dwBaseId' | 'baseInfo'> & { act?: boolean; qhLev?: number };

const COLUMNS = 2;

export class SkillTips extends TipsCmn<Views['jinengtips1'], Skill> {
  constructor() {
    super(view('jinengtips1'));
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }

  override Draw() {
    // `act` defaults to true, so the icon is grey only if the caller explicitly passes a false
    // value.
    const { baseInfo, act = true, qhLev } = this.m_Data!;
    const { name, quality, typeName, effSum, resID } = baseInfo!;
    const { imgQuality, imgCtn, labName, labType, labLev, boxDesc, htmlDesc } = this.uiView!;
    imgQuality.skin = resPath('uiBaseImg', QualityDefine.getTitleImgRes(quality));
    imgCtn.skin = resPath('icon', resID);
    imgCtn.gray = !act;
    nameIn(labName, { name, quality });
    labType.text = typeName;
    // Level 0 and a missing level both leave the label blank.
    labLev.text = qhLev ? `+${qhLev}` : '';
    htmlDesc.innerHTML = StrUtils.FmtHtm(effSum, CommonColor.CC_Liangbai, 24);
    // Has to follow the assignment of the text, whose height it uses.
    boxDesc.height = htmlDesc.y + htmlDesc.height;
    this.drawStrengthening();
  }

  private drawStrengthening() {
    const { dwBaseId, qhLev } = this.m_Data!;
    const { boxQhAttr, listQiangHua: list } = this.uiView!;
    boxQhAttr.visible = !!qhLev;
    // The rows of a skill are indexed by level, so a skill at +3 uses element 3.
    const row = qhLev ? GetLB('juexue_cp').find(dwBaseId)?.[qhLev] : undefined;
    if (!row) return;
    const rows = Math.ceil(row.attr.length / COLUMNS);
    // There is a gap between rows but none after the last, so one is subtracted. Five attributes
    // take 3 rows; with a spaceY of 6 that is 3 * 40 - 6 = 114.
    list.height = rows * (34 + list.spaceY) - list.spaceY;
    list.array = row.attr;
    // Uses the list height computed above, plus a margin of 10.
    boxQhAttr.height = list.y + list.height + 10;
  }
}
