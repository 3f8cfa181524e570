/**
 * Stores the player's assist skills. The window lets the player learn more of them and assign them
 * to the shown hero.
 */

import { classOf } from '#classes';
import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import type { Results, Takes } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { lentSkills, lessonFor } from '#logic/entity/assists';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import type { Messages } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { RequestLock } from '../../RequestLock';
import { TipMsg } from '../../tips/TipMsg';
import { AssistJob, showSourceOfMissing } from './assistWork';

/**
 * Message 3.173 fills two dictionaries, one with levels and one with owners, even while the window
 * is closed. When it opens, the order of the skills is fixed, and initData then joins order,
 * dictionaries and table into the rows of the list. Selecting a row redraws the details below.
 * Taps send requests, and their results come back through 3.170 for levels and 3.173 for levels
 * and owners.
 */
const IS_LEARNED = 200507;

export interface AssistSkill {
  baseInfo: Row<'jineng_cp'>;
  locked: boolean;
  /** Id of the hero that has the skill, 0 for none. */
  oid: number;
}

export class LayAssistStageSK extends MgrCmn<Views['AssistSkSelTip']> {
  override readonly opensWith = FunctionID.FID_ZhuZhan;
  override leavesOthers = true;

  /** Levels of learned skills, and the heroes that have them, by skill id. */
  SkDic: Record<number, number> = {};
  SetDic: Record<number, number> = {};
  /**
   * Made anew by initData, so it is empty until the window has first been opened.
   */
  asSkill: AssistSkill[] = [];
  /** Ids of the skills as they are listed while the window is open. */
  private order: number[] = [];

  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('AssistSkSelTip'));
  }

  protected override takes(): Takes {
    return {
      '3.173': this.sync,
      bagRefresh: this.bagChanged,
      itemCmdUpdateBagItem: this.bagChanged,
    };
  }
  protected override results(): Results {
    return { '3.170': this.answered };
  }

  private sync({ skillinfos }: Messages['3.173']) {
    // Both dictionaries are replaced as a whole: a skill absent from the message counts as not
    // learned and has no owner.
    this.SkDic = Object.fromEntries(skillinfos.map((one) => [one.skillid, one.skilllev]));
    this.SetDic = Object.fromEntries(skillinfos.map((one) => [one.skillid, one.cardonlyid]));
    if (this.isOpen) this.initData();
  }
  private answered({ dwRet, nParam1, nParam2, nParam3 }: OperResult) {
    if (dwRet) {
      // The cost belongs to the selected row, which is why it is read only while the window is
      // open.
      if (this.isOpen) showSourceOfMissing(dwRet, this.cost);
      return;
    }
    if (Number(nParam3) !== AssistJob.learn) return;
    // The new level is stored even if the window has closed meanwhile. Owners aren't touched here;
    // they change with 3.173.
    this.SkDic[Number(nParam1)] = Number(nParam2);
    // Level 1 means newly learned; higher levels come from raising and get no message here.
    if (Number(nParam2) === 1) TipMsg.messageLocal(IS_LEARNED);
    if (this.isOpen) this.initData();
  }
  private bagChanged() {
    // The rows don't depend on the bag, so redrawing the details with the cost is enough.
    if (this.isOpen) this.choose();
  }

  override InitLay() {
    const { listSkill } = this.uiView!;
    listSkill.selectHandler = handler(this, this.choose);
  }
  protected override taps(): Taps<'AssistSkSelTip'> {
    return {
      btnUnlock: () => this.ask(AssistJob.learn),
      // Assigning and removing are the same job; ask tells them apart by the skill's owner.
      btnSet: () => this.ask(AssistJob.lend),
      btnRemove: () => this.ask(AssistJob.lend),
    };
  }
  /** Skills that no hero has come first, so that 配置 takes none from another unasked. */
  override BeforeTurnOn() {
    const isLent = (id: number) => Number(!!this.SetDic[id]);
    // The sort is stable, so each group keeps its order: with skills 1, 2 and 3, of which a hero
    // has 2, the order is 1, 3, 2.
    this.order = lentSkills().sort((one, other) => isLent(one) - isLent(other));
    // Forgets the selection of an earlier opening, so that initData falls back to the first row.
    this.uiView!.listSkill.selectedIndex = -1;
    this.initData();
  }

  // ---- skills -----------------------------------------------------------------------------------

  /** Rebuilds the list and keeps the selection. */
  initData() {
    const { listSkill } = this.uiView!;
    // The id has to be read before the list gets its new rows, because the selected item is looked
    // up in the list. Ids are compared since the row objects are replaced.
    const chosen = this.chosen?.baseInfo.id;
    // A skill that isn't learned is described by its first level, and one without an owner gets 0.
    this.asSkill = this.order.map((id) => ({
      baseInfo: GetLB('jineng_cp').getDetail(id)![this.SkDic[id] ?? 1]!,
      locked: !this.SkDic[id],
      oid: this.SetDic[id] ?? 0,
    }));
    listSkill.array = this.asSkill;
    // If the selected skill isn't found, findIndex gives -1, which becomes 0 and selects the first
    // row.
    listSkill.selectedIndex = Math.max(
      0,
      this.asSkill.findIndex(({ baseInfo }) => baseInfo.id === chosen),
    );
    // Needed even after selecting: an unchanged index doesn't run the select handler, yet the data
    // of the row may be new.
    this.choose();
  }

  private get chosen(): AssistSkill | undefined {
    return this.uiView!.listSkill.selectedItem;
  }
  private get hero(): number {
    return classOf('MgrHeroLay').getMe().card?.OId ?? 0;
  }
  /** Cost of learning the selected skill. */
  private get cost(): IntPair[] {
    const { baseInfo, locked } = this.chosen!;
    // A learned skill costs nothing here, so its list is empty.
    return locked ? IntPair.parseToArray(lessonFor(baseInfo.id, 1)!.unLockItm) : [];
  }

  private choose() {
    const { chosen } = this;
    // Clearing the selection can also lead here, and then there is no row to describe.
    if (!chosen) return;
    const { htmlDesc, listCost, btnUnlock, btnRemove, btnSet } = this.uiView!;
    const { baseInfo, locked, oid } = chosen;
    const { name, level, effDesc } = baseInfo;
    const title = `{c:8a1f2c 【${name}】${StrUtils.ToLev(level)}}`;
    htmlDesc.innerHTML = StrUtils.FmtHtm(`${title}/n${effDesc}`, '#5c3b38', 24);
    listCost.array = this.cost;
    // For hero 7, a learned skill of hero 7 can be removed but not assigned again; one of hero 9
    // can be assigned but not removed here. A locked skill shows neither button.
    const isOwnSkill = !locked && oid === this.hero;
    btnUnlock.visible = locked;
    btnRemove.visible = btnSet.visible = !locked;
    btnRemove.disabled = !isOwnSkill;
    btnSet.disabled = isOwnSkill;
  }

  /** Assigning a skill to no hero removes it. */
  private ask(opttype: number) {
    // A tap is dropped if the lock can't be acquired, so that quick taps don't send the request
    // twice.
    if (!this.requestLock.acquire()) return;
    const { baseInfo, oid } = this.chosen!;
    // For hero 7, learning sends 0, a skill that hero 7 has sends 0 to remove it, and a skill of
    // no hero or of hero 9 sends 7.
    const cardonlyid = opttype === AssistJob.learn || oid === this.hero ? 0 : this.hero;
    this.send2svr('3.170', { opttype, skillid: baseInfo.id, cardonlyid });
  }
}
