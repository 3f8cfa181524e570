/** A lord, who fights alongside the heroes. */

import type {
  pbLordSingleSkillInfo,
  pbLordStudySkillData,
  pbSingleGodWeapon,
  stBaseItemInfoWithRate,
} from '#netData';
import type { Row } from '../tables/CmnTable';
import { lordAt } from './lords';

/**
 * Holds one lord's state and keeps `tblChar` matched to its id and grade. Server data arrives
 * through `fromMsg` and `SkillMsg`, whereas a lord made by `EntityLeadroleMgr.getData` gets its
 * values through the setters. Both ways end in `readTbl`, the one place where the row is looked
 * up.
 */
export class EntityLeadrole {
  onlyid = 0;
  lev = 0;
  exp = 0;
  /** Bit mask of completed activation tasks. */
  task = 0;
  SelSkill = 0;
  /** Skills in casting order. */
  m_SkillOrder: stBaseItemInfoWithRate[] = [];
  AllSkill: pbLordSingleSkillInfo[] = [];
  /** Row of the lord at its grade. */
  tblChar: Row<'chaowu_base_cp'> | undefined;

  /** Type of the formation array, 0 for none. */
  m_ZhenFa = 0;
  m_ChoseSkillArr: number[] = [];
  maidlovevalue = 0;
  cooldowntime = 0;
  CDClearTime = 0;

  private m_Id = 0;
  private m_GLev = 0;

  get id(): number {
    return this.m_Id;
  }
  set id(id: number) {
    if (id === this.m_Id) return;
    this.m_Id = id;
    this.readTbl();
  }
  get index(): number {
    return this.m_Id;
  }
  set index(id: number) {
    this.id = id;
  }
  get gradelev(): number {
    return this.m_GLev;
  }
  /**
   * Assigning id 3 and then grade 1 to a new lord looks up (3, 0) first and (3, 1) second; the
   * last lookup counts.
   */
  set gradelev(grade: number) {
    if (grade === this.m_GLev) return;
    this.m_GLev = grade;
    this.readTbl();
  }

  fromMsg(lord: pbSingleGodWeapon) {
    // Bypasses the setters, so the row is read once, after both keys are in place.
    this.m_Id = lord.index;
    this.m_GLev = lord.gradelev;
    this.onlyid = lord.onlyid;
    this.lev = lord.lev;
    this.exp = lord.exp;
    this.task = lord.task;
    this.SelSkill = lord.SelectSkillByIndex;
    this.m_SkillOrder = lord.castorder;
    this.m_ZhenFa = lord.zhenfatype;
    this.m_ChoseSkillArr = lord.chosenskills;
    this.maidlovevalue = lord.maidlovevalue;
    this.cooldowntime = lord.cooldowntime;
    this.CDClearTime = lord.CDClearTime;
    this.readTbl();
  }
  SkillMsg(skills: pbLordStudySkillData) {
    this.AllSkill = skills.singledata;
  }

  readTbl() {
    this.tblChar = lordAt(this.m_Id, this.m_GLev);
  }
}
