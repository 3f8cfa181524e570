/** The beast island: beasts spend stamina and copper on fights there and bring back rewards. */

import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { IslandAct } from '#logic/entity/beasts';
import type { EntityCard } from '#logic/entity/EntityCard';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { Messages } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { whyShut } from '../runtime/runtime/BeastFightCell';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { nameOfForm } from './beastWork';

/**
 * `count` is the number of fights that opens a place, and `items` fills the reward list when the
 * place is selected.
 */
type Place = Row<'douwu_cp'>;

/**
 * Sent as the count of a single request, so ten fights are one message and not ten.
 */
const MANY = 10;
/** Result code if the beauties, who bring the beasts, haven't been freed yet. */
const NOT_FREED = 18;
const COST = { enough: '#5c3b38', short: '#cb192b' };
const RULES = 220204;

/**
 * The last place unlocked by this number of fights. Permanently closed places count as unlocked and
 * say that they are closed.
 */
export function placeFor(fights: number, needs: readonly number[]): number {
  // The first place that needs more fights ends the search, so 7 fights against [0, 5, 10] stop at
  // index 2 and give 1. A need of -1 can't exceed any number of fights, which is why closed places
  // count as unlocked: 12 against [0, 5, -1] finds nothing and gives the last index, 2. If even
  // the first place is shut, the result stays 0; an empty list gives -1.
  const shut = needs.findIndex((needed) => fights < needed);
  return shut < 0 ? needs.length - 1 : Math.max(0, shut - 1);
}

export class MgrBeastFight extends MgrCmn<Views['BeastFight']> {
  override readonly opensWith = FunctionID.FID_beastfight;
  override leavesOthers = true;

  /**
   * Empty until the first '2.167' arrives, so the getters below fall back to 0 fights and
   * unclaimed stamina.
   */
  private info: Partial<Messages['2.167']> = {};
  /**
   * Set by OpenLay and kept after closing. Without a hero, the first form's name is shown and
   * fights are sent with card id 0.
   */
  private hero: EntityCard | undefined;

  constructor() {
    super(view('BeastFight'));
  }

  protected override takes(): Takes {
    return {
      '2.167': this.sync,
      '2.170': this.newsCame,
      UIE_URes: this.refresh,
      UIE_ConInited: this.refresh,
      UIE_MainPLev: this.refresh,
    };
  }
  private sync(info: Messages['2.167']) {
    this.info = info;
    this.refresh();
  }
  /**
   * The red dot is updated even while the window is closed, as it is seen elsewhere; drawing needs
   * an open window.
   */
  private refresh() {
    RedDotBinder.STip(this, RedEm.RedEm_BeastFight, this.HasRed());
    if (this.isOpen) this.draw();
  }

  // ---- used by other screens --------------------------------------------------------------------

  get FightCount(): number {
    return this.info.fightcount ?? 0;
  }
  get HasGet(): boolean {
    return !!this.info.gotstamina;
  }
  /**
   * Needs the function to be open and a beast to exist. After that, either unclaimed stamina or
   * enough goods for the first place's cost is sufficient; later places aren't checked.
   */
  HasRed(): boolean {
    if (!GlobalRef.s_FOpen.FunOK(FunctionID.FID_beastfight) || !this.hasBeast) return false;
    return !this.HasGet || ownsAll(this.places[0]?.cost ?? []);
  }
  /**
   * Level 0 stands for having no beasts yet.
   */
  get hasBeast(): boolean {
    return GlobalRef.s_Beast.Beauty.level > 0;
  }
  /** Name of the form that takes part. */
  GetBeast(): string {
    return nameOfForm(this.hero?.selgm ?? 0);
  }
  private get places(): Place[] {
    return CmnTable.GetLBList('douwu_cp');
  }

  // ---- the window -------------------------------------------------------------------------------

  OpenLay(hero: EntityCard) {
    // The hero must be stored before TurnOn, because Opened draws the name of his form.
    this.hero = hero;
    this.TurnOn();
  }
  override CanOpen(): boolean {
    if (!super.CanOpen()) return false;
    // Uses the text of a '2.166' result code, so the player reads why the window stays shut
    // although nothing was sent.
    if (!this.hasBeast) TipMsg.StrErr('2.166', NOT_FREED);
    return this.hasBeast;
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listLog, lay.imgArrow);
    lay.listMap.on('change', this, this.drawPlace);
  }
  override Opened() {
    const { listMap } = this.uiView!;
    // The list gets its rows before a place is selected. drawPlace is then called directly, so
    // that rewards and prices don't depend on the selection having changed.
    this.draw();
    listMap.selectedIndex = placeFor(
      this.FightCount,
      this.places.map(({ count }) => count),
    );
    this.drawPlace();
    this.send2svr('2.168', { optype: IslandAct.log });
  }

  private draw() {
    const lay = this.uiView!;
    // Remembered before the rows are replaced and put back afterwards, so that a refresh during
    // play doesn't move the player to another place.
    const { selectedIndex } = lay.listMap;
    lay.labBeast.text = this.GetBeast();
    lay.labCount.text = `共出战${this.FightCount}次`;
    lay.listMap.array = this.places;
    lay.listMap.selectedIndex = selectedIndex;
    lay.btnPower.disabled = this.HasGet;
    lay.imgTipPower.visible = !this.HasGet;
    this.upCost();
  }
  private get place(): Place {
    // An index of -1, meaning no selection, is read as the first place. The table must have at
    // least one row.
    return this.places[Math.max(0, this.uiView!.listMap.selectedIndex)]!;
  }
  private drawPlace() {
    this.uiView!.listRwd.array = this.place.items;
    this.upCost();
  }
  private upCost() {
    const { boxCost1, boxCost2 } = this.uiView!;
    for (const [at, line] of [boxCost1, boxCost2].entries()) {
      // A place with a single price leaves the second entry undefined, and the label gets
      // undefined for both item and count.
      const cost = this.place.cost[at];
      line.showPrice(cost?.first, cost?.second, COST.enough, COST.short);
    }
  }
  /**
   * Lines that come while the window is closed are dropped; Opened asks for the log again.
   */
  private newsCame({ lines }: Messages['2.170']) {
    if (this.isOpen) this.uiView!.listLog.array = lines;
  }

  protected override taps(): Taps<'BeastFight'> {
    return {
      btnOne: () => this.fight(1),
      btnTen: () => this.fight(MANY),
      btnPower: () => this.send2svr('2.168', { optype: IslandAct.claim }),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  /**
   * The unlock check runs before sending, and a reason from whyShut is shown in place of a
   * request. The cost isn't checked here.
   */
  private fight(count: number) {
    const { mapid, count: needed } = this.place;
    const why = whyShut(needed, this.FightCount);
    if (why) return TipMsg.message(why);
    this.send2svr('2.168', { optype: IslandAct.fight, mapid, count, cardoid: this.hero?.OId ?? 0 });
  }
}
