/** Details of a unique skill. The shown hero can equip, remove or replace it. */

import { classOf } from '#classes';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import { stepOf } from '#logic/entity/uniqueSkills';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { JueXueTips } from './JueXueTips';
import { drawHead } from './skillHead';
import { skillAt, type UniqueSkill } from './skills';

const COLUMNS = 3;
const ROW_HEIGHT = 40;
/** Position of the remove button when both buttons are visible, from the centre in px. */
const LEFT_OF_CENTRE = -135;

export class JueXueUse extends TipsCmn<Views['jueXueUse'], UniqueSkill> {
  protected override readonly opensAbove = true;

  constructor() {
    super(view('jueXueUse'));
  }

  private get hero() {
    // Asks the hero page each time, so the window follows the hero shown there. It can be missing,
    // and the callers allow for that.
    return classOf('MgrHeroLay').getMe().card;
  }
  private get picker() {
    return classOf('JueXueSelect').getMe();
  }
  getMData(): UniqueSkill | null {
    return this.m_Data;
  }
  /** Updates the window after its skill was learned or strengthened. */
  qiangHuaCB() {
    // May be called while the window is closed or was never given a skill.
    if (!this.m_Data || !this.isOpen) return;
    // Steps on by one level from the data shown. Without data for that level the present one
    // stays.
    this.m_Data = skillAt(this.m_Data.dwBaseId, this.m_Data.qhLev + 1) ?? this.m_Data;
    this.Draw();
    this.Resize();
  }

  override Draw() {
    const lay = this.uiView!;
    const { dwBaseId: id, qhLev: level } = this.m_Data!;
    const { picker } = this;
    drawHead(lay, this.m_Data!);
    const isWorn = !!this.hero?.getSkillById(id);
    lay.boxUse.visible = !isWorn;
    lay.btnUse.disabled = !level;
    lay.labUse.text = level ? '还没有装配' : '还没有学会';
    // Offers changes for a worn skill unless the picker is already replacing one.
    lay.boxChange.visible = isWorn && !picker.changeSkill;
    lay.btnChange.visible = !picker.isOpen;
    // While the picker is open btnChange is hidden, so the remove button moves to the centre.
    lay.btnUnUse.centerX = picker.isOpen ? 0 : LEFT_OF_CENTRE;

    // An unlearned skill has no gains to show, so its step isn't looked up and the box is hidden.
    const attrs = level ? stepOf(id, level)!.attr : [];
    lay.boxQhAttr.visible = !!level;
    lay.listQiangHua.array = attrs;
    // Four attributes need two rows of three columns, 80 px. The box adds the list's offset and 8
    // px below.
    lay.listQiangHua.height = Math.ceil(attrs.length / COLUMNS) * ROW_HEIGHT;
    lay.boxQhAttr.height = lay.listQiangHua.y + lay.listQiangHua.height + 8;
  }

  // ---- equipping --------------------------------------------------------------------------------

  protected override taps(): Taps<'jueXueUse'> {
    const { dwBaseId: id } = this.m_Data!;
    // Read when the map is built, so the remove button empties the slot found then. btnQianHua
    // reads m_Data at the tap instead and passes on the level reached by that time.
    const worn = this.hero?.getSkillById(id);
    if (!this.hero) return {};
    return {
      btnUse: () => this.ask(id, classOf('LayHeroSkill').getMe().pos),
      btnUnUse: () => worn && this.ask(0, worn.pos),
      btnQianHua: () => JueXueTips.getMe().open(this.m_Data!),
      ...this.closingAfter({ btnChange: () => this.picker.open(id) }),
    };
  }
  /** Puts a skill into one of the hero's slots; 0 empties it. */
  private ask(skill: number, pos: number) {
    const thequerytype = QueryType.AT_WEARJJ;
    const request = { thequerytype, parm1: this.hero!.OId, parm2: skill, parm3: pos };
    // The slot travels in the callback, because worn needs it to update the right one.
    this.send2svr('2.7', request, (result) => this.worn(result, pos));
  }

  /** The answer doesn't say which slot it is about. Another hero may be shown by now. */
  private worn({ dwRet, nParam1, nParam2: skillid }: OperResult, pos: number) {
    if (dwRet) return;
    const id = Number(nParam1);
    // The hero is found by the id in the answer, not by the page. An unknown card counts as having
    // no skills.
    const all = CardUtils.getCard(id)?.Data.record.juexue ?? [];
    const others = all.filter((worn) => worn.pos !== pos);
    // Replaces the content of one slot in a new list. With skill 11 in slot 1 and 12 in slot 2, an
    // answer of 13 for slot 2 gives 11 and 13. An answer of 0 leaves just 11.
    const juexue = skillid ? [...others, { skillid, pos }] : others;
    GlobalRef.s_CardBagMgr.changeHero(id, { juexue });
    const page = classOf('LayHeroSkill').getMe();
    // Follows changeHero, so the pages are redrawn with the new skills. Closing the picker also
    // clears its skill to replace.
    this.picker.TurnOff();
    if (page.isOpen) page.draw();
    this.TurnOff();
    classOf('MgrHeroLay').getMe().refresh();
  }
}
