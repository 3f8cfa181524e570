/** Shows an assist's skill, and the effect and cost of its next level. */

import { FunctionID } from '#enmu/FunctionID';
import { QualityDefine } from '#enmu/item/QualityDefine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { lessonFor } from '#logic/entity/assists';
import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';
import { AssistJob, showSourceOfMissing } from './assistWork';

/**
 * Keeps its own copy of a skill's id and level and draws the present level beside the next one.
 * Raising only sends a request; the level changes when a matching answer arrives. Changes in the
 * bag redraw the window as long as it is open. Both the cost and the second column depend on level
 * + 1, so they follow the stored level.
 */
const HAS_RISEN = 200506;

export class LayAssistSKUp extends MgrCmn<Views['AssistSkUp']> {
  override readonly opensWith = FunctionID.FID_ZhuZhan;
  override leavesOthers = true;

  private skill = { skillid: 0, skilllev: 0 };

  constructor() {
    super(view('AssistSkUp'));
  }

  /** Shows the hero's first skill. */
  open([skill]: EntityCard['Assists']) {
    // Copied because an answer later writes the new level here, which must not alter the hero's
    // own data.
    this.skill = { ...skill };
    this.TurnOn();
  }

  protected override takes(): Takes {
    return { bagRefresh: this.refresh, itemCmdUpdateBagItem: this.refresh };
  }
  protected override results(): Results {
    return { '3.170': this.answered };
  }
  private answered({ dwRet, nParam1, nParam2, nParam3 }: OperResult) {
    if (!this.isOpen) return;
    // The cost is passed on so that the player can be shown where to get what is missing.
    if (dwRet) return showSourceOfMissing(dwRet, this.cost);
    const level = Number(nParam2);
    // Answers to 3.170 also arrive for other jobs and other skills. Without this check, their
    // numbers would be taken for the level of this skill.
    if (Number(nParam3) !== AssistJob.learn || Number(nParam1) !== this.skill.skillid) return;
    // Level 1 means that the skill was just learned and not raised, so this message would be
    // wrong.
    if (level > 1) TipMsg.messageLocal(HAS_RISEN);
    this.skill.skilllev = level;
    this.draw();
  }
  private refresh() {
    if (this.isOpen) this.draw();
  }

  protected override taps(): Taps<'AssistSkUp'> {
    return {
      btnUp: this.raise,
      btnReset: this.change,
    };
  }
  override BeforeTurnOn() {
    this.draw();
  }

  private raise() {
    this.send2svr('3.170', { opttype: AssistJob.learn, skillid: this.skill.skillid });
  }
  private change() {
    this.TurnOff();
    // Opens the window for choosing a skill once this one is closed.
    GlobalRef.as_sktip.TurnOn();
  }

  private get cost(): IntPair[] {
    const { skillid, skilllev } = this.skill;
    // At level 3 this is the price in the lesson for level 4. After the last level there is no
    // lesson, and the empty text gives an empty list.
    return IntPair.parseToArray(lessonFor(skillid, skilllev + 1)?.unLockItm ?? '');
  }

  private draw() {
    const { box2, boxCost, listCost, labMax, btnUp } = this.uiView!;
    const { skilllev } = this.skill;
    this.drawEffect(1, skilllev);
    // If the next level doesn't exist, the second column keeps its old contents, so its box has to
    // be hidden below.
    const hasNext = this.drawEffect(2, skilllev + 1);
    box2.visible = boxCost.visible = hasNext;
    labMax.visible = btnUp.disabled = !hasNext;
    listCost.array = this.cost;
  }

  /** Returns false if the level doesn't exist. */
  private drawEffect(column: 1 | 2, level: number): boolean {
    // The skill itself must be in the table; only the level may be absent, which is how the last
    // level is recognised.
    const row = GetLB('jineng_cp').getDetail(this.skill.skillid)![level];
    if (!row) return false;
    const lay = this.uiView!;
    lay[`imgIcon${column}`].skin = resPath('icon', row.resID);
    lay[`labName${column}`].text = `[${row.name}]`;
    lay[`labName${column}`].color = QualityDefine.GetColorBigIn(row.quality);
    lay[`htmlDesc${column}`].innerHTML = StrUtils.FmtHtm(row.effDesc, '#5c3b38', 24);
    return true;
  }
}
