/**
 * Map of an area with its ten towns, the player's tries, and the protection of the player's towns.
 */

import { mainTimer } from '#engine';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { makeItem } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbSFAreaData, pbSFSingleCity } from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { AvoidPanel } from './AvoidPanel';
import { JieDouGift } from './JieDouGift';
import { JieDouTypePanel } from './JieDouTypePanel';
import { MyJieDouPanel } from './MyJieDouPanel';
import { type Town, townWith } from './towns';

const [RULES, RESTED, THEN, TIMES] = [200804, 200796, 100593, 100354];
const [UNPROTECTED, ANYBODY_COMES, PROTECT, PROTECTED, LEFT] = [
  200793, 200794, 200795, 200798, 101407,
];
const NO_CHARM_TODAY = 200797;
const [RED, GREEN] = ['#ff9a7c', '#b7f718'];
const CLOCK = '[hour]:[mm]:[ss]';

/**
 * Takes seconds, as the server's times do, and converts them to the milliseconds that the
 * formatter expects.
 */
const clock = (seconds: number) => TimerOfSvr.FmtDateMs(CLOCK, seconds * SECOND, true);

/**
 * Keeps the area's data from the server and pairs it with the table of towns on each render.
 * `renderPanel` fills the whole page when data or the bag changes, while `drawClocks` runs every
 * second and updates just the times and the protection.
 */
export class JieDouListPanel extends MgrCmn<Views['xunBao/xunbao5']> {
  /** The last town that was tapped. */
  data: Town | undefined;
  private area: pbSFAreaData | undefined;
  private wasProtected = false;

  constructor() {
    super(view('xunBao/xunbao5'));
  }
  protected override takes(): Takes {
    // Changes in the bag matter as well, because the page shows how many charms and letters the
    // player has.
    return { '31.221': this.renderPanel, itemCmdUpdateBagItem: this.renderPanel };
  }

  // ---- data from the server ---------------------------------------------------------------------

  showMe(area: pbSFAreaData, onlyRefresh = false) {
    this.area = area;
    // A mere refresh never opens the page: `renderPanel` returns at once if it is closed, and the
    // stored data is drawn at the next opening.
    if (onlyRefresh || this.isOpen) this.renderPanel();
    else this.TurnOn();
  }
  updateCity(city: pbSFSingleCity | null | undefined) {
    // A fight can end without data on a city, or before an area was ever shown.
    if (!city || !this.area) return;
    // Towns without an owner may be missing in the list.
    this.area.citys = [...this.area.citys.filter((one) => one.city !== city.city), city];
    this.renderPanel();
  }

  /**
   * Starts from the table and not from the server's list, so a town that the server leaves out
   * still appears, without a city. With no area yet, `areaid` is 0.
   */
  private get towns(): Town[] {
    const { areaid = 0, citys = [] } = this.area ?? {};
    return GetLB('SeizeTerritory_cp')
      .where({ type: areaid })
      .map(({ index }) =>
        townWith(
          index,
          citys.find(({ city }) => city === index),
        ),
      );
  }

  /** Whether the player's towns are protected from attacks. */
  get isProtect(): boolean {
    return GlobalRef.jieDouManager.safeUntil > serverSeconds();
  }

  // ---- page -------------------------------------------------------------------------------------

  private get cells() {
    const { box0, box1, box2, box3, box4, box5, box6, box7, box8, box9 } = this.uiView!;
    // The order counts: a town at position 1 goes to `box0`, one at position 10 to `box9`.
    return [box0, box1, box2, box3, box4, box5, box6, box7, box8, box9];
  }

  override InitLay() {
    const { boxMap, imgtip, imgIcon, imgCostItem, imgTipRecord, imgtiprwd } = this.uiView!;
    BindLSTip(boxMap, imgtip);
    imgIcon.dataSource = makeItem(GlobalID.getVal(GameValue.townCharm));
    imgCostItem.dataSource = makeItem(GlobalID.getVal(GameValue.townLetter));
    RedDotBinder.DBind(imgTipRecord, RedEm.RedEm_DOMAIN_REC_2);
    RedDotBinder.DBind(imgtiprwd, RedEm.RedEm_DOMAIN_RWD_3);
  }
  override Opened() {
    this.renderPanel();
    // Stopped in `Closed`, since `drawClocks` reads the view without checking whether the page is
    // open.
    mainTimer.loop(SECOND, this, this.drawClocks);
  }
  override Closed() {
    mainTimer.clear(this, this.drawClocks);
  }
  override resendRequests() {
    GlobalRef.jieDouManager.refUIMsg();
  }

  renderPanel() {
    if (!this.isOpen || !this.area) return;
    const { labName, labFree, labCnt, labCostItem } = this.uiView!;
    const bag = GlobalData.data.GetBag;
    labName.text = GetLB('Territory_cp').getDetail(this.area.areaid)?.name ?? '';
    labFree.text = `${GlobalRef.jieDouManager.tries}`;
    labCnt.text = `${bag.GetItemCnt(GlobalID.getVal(GameValue.townCharm))}`;
    labCostItem.text = `${bag.GetItemCnt(GlobalID.getVal(GameValue.townLetter))}`;
    // Positions in the table must lie between 1 and 10, as there is no cell for others.
    for (const town of this.towns) this.cells[town.row.pos - 1]!.dataSource = town;
    this.drawClocks();
  }

  private drawClocks() {
    const { htmlTime, htmlProtect, labState } = this.uiView!;
    const { tries, restsSince, safeUntil } = GlobalRef.jieDouManager;
    const restedAt = restsSince + GlobalID.getVal(GameValue.townAttackBack);
    // If the rest began at 1000 and lasts 7200 seconds, a try returns at 8200, so 200 seconds are
    // left at 8000. The clock stays at 0 when the time has passed but the server hasn't yet
    // reported the new try.
    const next = Math.max(0, restedAt - serverSeconds());
    htmlTime.innerHTML =
      restsSince && tries < GlobalID.getVal(GameValue.townAttacks)
        ? `${clock(next)}${LT(THEN)}恢复1${LT(TIMES)}`
        : LT(RESTED);
    const { isProtect } = this;
    labState.text = LT(isProtect ? PROTECTED : PROTECT);
    htmlProtect.innerHTML = isProtect
      ? `${LT(LEFT)} ${cStr(clock(safeUntil - serverSeconds()), GREEN)}`
      : `${LT(UNPROTECTED)} ${cStr(LT(ANYBODY_COMES), RED)}`;
    // Removes the protective domes from the player's towns.
    if (this.wasProtected && !isProtect) GlobalRef.jieDouManager.refUIMsg();
    // Remembered for the next tick, so that the end of the protection causes one request and not
    // one per second. Closing the page keeps the value, so an end in the meantime is noticed at
    // the next drawing.
    this.wasProtected = isProtect;
    for (const cell of this.cells) cell.drawTime();
  }

  protected override taps(): Taps<'xunBao/xunbao5'> {
    return {
      btnEarn: () => MyJieDouPanel.getMe().showMe(),
      btnFloor: () => JieDouTypePanel.getMe().TurnOn(),
      btnIntrp: () => PanelIntro.getMe().showDesc(RULES),
      btnReport: () => JieDouGift.getMe().showPanel(),
      boxClick: this.fold,
      boxTip: this.protect,
    };
  }
  private fold() {
    const { boxTipItem, imgArrow1 } = this.uiView!;
    boxTipItem.visible = !boxTipItem.visible;
    imgArrow1.rotation = boxTipItem.visible ? 0 : 180;
  }
  private protect() {
    // Once the limit is reached the player gets a message and isn't asked about a charm at all.
    if (GlobalRef.jieDouManager.isMaxProtect) TipMsg.messageLocal(NO_CHARM_TODAY);
    else AvoidPanel.getMe().ask();
  }
}
