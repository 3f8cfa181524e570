/**
 * The hall of glory. Each camp has seats for heroes that don't fight, but strengthen all others.
 */

import { handler, type Node } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { GlobalData } from '#logic/data/GlobalData';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import { Purpose } from '#logic/entity/duties';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { gloryAttrs, HALL_CAMPS, isWorthy } from '#logic/entity/gloryHall';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Messages, pbGloryHallCampDb, stDisplayInfo } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { AttrDetailtip } from '../AttrDetailtip';
import { LayHonourCards } from './LayHonourCards';

const RULES = 201110;
const SEATS = 6;

/**
 * The server's message with the seats is the only source of `halls`. `AttrArr` is derived from it
 * and cached, and is offered to the calculation of hero attributes through the functions bound in
 * `MgrInit`. Seating and removing happen in `LayHonourCards`, whose answers arrive here.
 */
export class MgrApotheosize extends MgrCmn<Views['fengshentai']> {
  override readonly opensWith = FunctionID.FID_FengShen;
  override leavesOthers = true;

  /** The seats of each camp, with the ids of their heroes. */
  private readonly halls = new Entries<pbGloryHallCampDb>('camptype');
  /** Attributes that the seated heroes give. */
  private AttrArr: readonly Attr[] = [];

  constructor() {
    super(view('fengshentai'));
  }

  override MgrInit() {
    // Bound at the start rather than on opening, so that the attributes count even if the player
    // never visits the hall.
    CardUtils.bindBounsAttrByID(this.getAbiAttr, this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, this.GetAbiFromDis, this);
  }
  /**
   * Of these messages only 3.204 changes the seats. The answers to 3.205 and 3.206 carry just a
   * code here, so the window is redrawn when the seats themselves arrive.
   */
  protected override takes(): Takes {
    return {
      '3.204': this.sync,
      '3.205': (answer) => this.answered('3.205', answer.code),
      '3.206': (answer) => this.answered('3.206', answer.code),
      '3.46': this.updateAttrs,
      // Heroes have come, gone, risen, or been lent out or replaced.
      cardrefresh: this.ChkRD,
      '28.29': this.ChkRD,
      formatrefresh: this.ChkRD,
      UIE_MainPLev: this.ChkRD,
      UIE_ConInited: this.ChkRD,
    };
  }

  private sync({ data }: Messages['3.204']) {
    // The order matters: attributes are calculated from the new seats, the window shows these
    // attributes, and the line-ups are refreshed last, when `getAbiAttr` already returns the new
    // values.
    this.halls.update(data);
    this.updateAttrs();
    this.DrawUI();
    this.ChkRD();
    GlobalRef.s_FormationMgr.Refresh();
  }
  /** Recalculates the attributes, which depend on the heroes' stars. */
  private updateAttrs() {
    // Seated heroes are looked up anew, because a hero that gains a star gets another `CardID`
    // under the same id.
    this.AttrArr = gloryAttrs(this.seatedHeroes().map(({ CardID }) => CardID));
  }
  private answered(code: string, result: number) {
    // Code 0 means success. After a failure the window stays open for another choice.
    if (!result) LayHonourCards.getMe().TurnOff();
    TipMsg.StrErr(code, result);
  }

  // ---- seats ------------------------------------------------------------------------------------

  getIDs(camp: number): number[] | undefined {
    // In these entries `itemid` is the seat and `itemcount` the id of the hero. Undefined means
    // that nothing is known about the camp yet, unlike an empty list.
    return this.halls.get(camp)?.info.map(({ itemcount }) => itemcount);
  }
  /** The id of the hero on a seat, 0 for none. */
  private heroOn(camp: number, seat: number): number {
    return this.halls.get(camp)?.info.find(({ itemid }) => itemid === seat)?.itemcount ?? 0;
  }
  private seatedHeroes(): EntityCard[] {
    const ids = HALL_CAMPS.flatMap((camp) => this.getIDs(camp) ?? []);
    // Ids for which the player has no hero are skipped and give no attributes.
    return ids.flatMap((id) => CardUtils.getCard(id) ?? []);
  }

  /** Heroes of a camp that meet the requirements and have no seat yet. */
  candidates(camp: number): EntityCard[] {
    const seated = this.getIDs(camp);
    // Before the seats are known nobody is offered, which also keeps the red dots off.
    if (!seated) return [];
    return EntityCardMgr.getMe().Cards.filter(
      (hero) =>
        hero.FakeCamp === camp &&
        !hero.isLeader() &&
        !seated.includes(hero.OId) &&
        isWorthy(hero.Tpl),
    );
  }

  /** Whether a camp has a free seat, and an available hero for it. */
  CheckTip(camp: number): boolean {
    const level = GlobalData.MyLev();
    // A seat opens at exactly its `limit`: at level 60, one with limit 60 is free to use and one
    // with 61 isn't.
    const isFree = this.seats.some(({ id, limit }) => level >= limit && !this.heroOn(camp, id));
    return isFree && this.candidates(camp).some((hero) => !hero.DisMiss(false, Purpose.ENSHRINE));
  }
  ChkRD() {
    const isWaiting = HALL_CAMPS.some((camp) => this.CheckTip(camp));
    RedDotBinder.STip(this, RedEm.RedEm_Fengshen, isWaiting);
    RedDotBinder.STip(this, RedEm.RedEm_Kapai, isWaiting);
  }

  // ---- attributes -------------------------------------------------------------------------------

  getAbiAttr(): readonly Attr[] {
    // Seated heroes give nothing while the function is closed, although `AttrArr` may be filled.
    return GlobalRef.s_FOpen.FunOK(this.opensWith) ? this.AttrArr : [];
  }
  /**
   * Serves heroes shown from `displayInfo`, so it uses the hall listed there instead of the
   * player's own. The hero is ignored, since the hall gives the same attributes to all. Without
   * such information the list is empty.
   */
  GetAbiFromDis(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }): readonly Attr[] {
    return gloryAttrs(viewed?.displayInfo?.GloryHallCardList ?? []);
  }

  // ---- window -----------------------------------------------------------------------------------

  private get seats() {
    // `DrawUI` finds the boxes by index, from `box0` to `box5`, so further rows of the table must
    // be left out.
    return CmnTable.GetLBList('gloryhall_cp').slice(0, SEATS);
  }
  private get camp(): number {
    // `Closed` sets the tab to -1, which counts as the first camp here.
    return HALL_CAMPS[Math.max(0, this.uiView!.tabBelong.selectedIndex)]!;
  }

  override InitLay() {
    this.uiView!.tabBelong.selectHandler = handler(this, this.DrawUI);
  }
  override Opened() {
    this.uiView!.tabBelong.selectedIndex = 0;
    this.DrawUI();
  }
  override Closed() {
    this.uiView!.tabBelong.selectedIndex = -1;
  }

  DrawUI() {
    const lay = this.uiView;
    // `sync` also calls this when the window is closed or was never built.
    if (!lay || !this.isOpen) return;
    const { camp } = this;
    for (const [i, seat] of this.seats.entries()) {
      const isLocked = GlobalData.MyLev() < seat.limit;
      // The name is put together at run time, so the type of `box0` stands for all of the boxes.
      lay[`box${i}` as 'box0'].dataSource = {
        isLocked,
        seat,
        camp,
        hero: this.heroOn(camp, seat.id),
      };
    }
    const tips: Node[] = [lay.tip0, lay.tip1, lay.tip2, lay.tip3];
    // The dots follow the order of `HALL_CAMPS`, which must have an entry for each of them. They
    // cover all camps, not just the one on display.
    for (const [at, tip] of tips.entries()) tip.visible = this.CheckTip(HALL_CAMPS[at]!);
    lay.imgcamp.skin = `ui/bgs/gloryHall${camp}.jpg`;
    this.DrawAttr();
  }

  private DrawAttr() {
    const { listAttrs, labnull } = this.uiView!;
    labnull.visible = !this.AttrArr.length;
    listAttrs.array = AttrKind.rowsOf(this.AttrArr);
  }

  protected override taps(): Taps<'fengshentai'> {
    return {
      // Read at the time of the tap, because `updateAttrs` replaces the array instead of changing
      // it.
      btnattr: () => AttrDetailtip.getMe().showMe(this.AttrArr),
      btntip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}
