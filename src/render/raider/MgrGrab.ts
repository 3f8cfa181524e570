/** Raids: shows a cube with its pieces, and finds missing ones at other players. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { contestDot, RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { owned } from '#logic/data/owned';
import { raidRecord } from '#logic/entity/bots';
import { entryOf } from '#logic/entity/cubeBag';
import { orderOf } from '#logic/entity/cubes';
import { thingsOf } from '#logic/entity/ItemTool';
import { isNight, piecesOf, RaidAsk, RaidOutcome } from '#logic/entity/raids';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type {
  pbRTBaseInfo,
  pbRTMatchResult,
  pbRTPiece,
  pbRTQueryOpt,
  pbRTReturnRobResult,
  pbRTSyncMyLog,
  pbRTSyncPiecesInfo,
  pbRTSyncTaskInfo,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { largeOf } from '../card/Cube/entry';
import { CubeWindow, LayCubeTips } from '../card/Cube/LayCubeTips';
import { MgrCmn } from '../MgrCmn';
import { CostMessageBox } from '../msgBox/CostMessageBox';
import { CONFIRM, LayTipCost } from '../msgBox/LayTipCost';
import { TipBox } from '../msgBox/TipBox';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { StageMgr } from '../StageMgr';
import { nameIn, nameLook } from '../tips/itemName';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { FLayDuoBao } from './FLayDuoBao';
import { LayRaiderBuy, sellsStamina } from './LayRaiderBuy';
import { RaiderTaskManager } from './RaiderTaskManager';
import { RobRecTip } from './RobRecTip';
import { RobResPanel } from './RobResPanel';
import { RobRwdTip } from './RobRwdTip';

/**
 * Keeps the player's raid state from server messages and turns taps into requests. Pieces, base
 * values and tasks arrive in separate messages, are stored here and then refresh the page and the
 * red dots; the task window and the list of owners read from here too. What this class asks of the
 * server goes through request(), guarded by one lock. A raid leads from Op_Match over the list of
 * owners to Op_DoGrab and payFor, and OnGrabRet takes in the outcome. The drawing methods return
 * early while the page is closed, so data can arrive before it opens.
 */
const Text = {
  notEnough: 100830,
  useTokens: 100240,
  truceEnds: 100241,
  untilGone: 100243,
  auto: 102083,
  piecesOf: 102084,
  soldOut: 101567,
  tooExpensive: 101273,
  rules: 260680,
  none: 100485,
} as const;

const POINTS_SHOP = 14;
const ENTRY = contestDot(FunctionID.FID_Grab2);
const SIZE = 22;
const PLAIN = '#151515';
const SLOTS = [0, 1, 2, 3] as const;

const itemName = (id: number) => GetLB('wuping_cp_utf8').find(id)?.name ?? '';

export class MgrGrab extends MgrCmn<Views['duobao']> {
  override readonly opensWith = FunctionID.FID_Grab2;
  private base: pbRTBaseInfo | undefined;
  private readonly pieces = new Entries<pbRTPiece>('pieceid');
  private tasks: pbRTSyncTaskInfo | undefined;
  /**
   * The chosen cube. It has to be a row out of GetLBList itself, because DrawUI marks the choice
   * by comparing references.
   */
  private cube: Row<'grabmain_cp'> | undefined;
  /** A piece was stolen, and the player hasn't read the report yet. */
  private isRobbed = false;
  private readonly requestLock = new RequestLock();
  private readonly rest = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');
  private readonly truce = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('duobao'));
  }

  override MgrInit() {
    this.rest.ListenFun = handler(this, this.drawRest);
    this.truce.ListenFun = handler(this, this.drawTruce);
  }
  /**
   * These run whether or not the page is open, so the handlers store their data first and leave
   * the check of isOpen to the methods that draw.
   */
  protected override takes(): Takes {
    return {
      '1.5': this.reset,
      '31.42': this.onAnswer,
      '31.43': this.SyncFragData,
      '31.44': this.showLog,
      '31.45': this.OnGrabRet,
      '31.46': this.SyncBaseData,
      '31.47': this.OnMatch,
      '31.48': this.SyncTask,
      '2.47': this.RedDot,
      // The night without raids begins and ends.
      UIE_Hour: this.DrawBase,
      UIE_MainPLev: this.RedDot,
    };
  }
  /**
   * Reads 0 until the first base message, so payFor would then ask for the full price in tokens.
   */
  get stamina(): number {
    return this.base?.curtili ?? 0;
  }
  get taskInfo(): pbRTSyncTaskInfo | undefined {
    return this.tasks;
  }
  /**
   * An unknown piece counts as 0, the same as a missing one. The first sync after a reset
   * therefore can't look like a theft, as no number is below 0.
   */
  private countOf(piece: number): number {
    return this.pieces.get(piece)?.finalnum ?? 0;
  }
  private isWhole(cube: Row<'grabmain_cp'>): boolean {
    return piecesOf(cube).every((piece) => this.countOf(piece));
  }

  /**
   * While the lock is held, a request is dropped without a message and isn't queued, so callers
   * can't rely on it having been sent.
   */
  private request(opttype: number, more: Partial<pbRTQueryOpt> = {}) {
    if (this.requestLock.acquire()) this.send2svr('31.42', { opttype, ...more });
  }

  // ---- server messages --------------------------------------------------------------------------

  /** The next login may be another player's. */
  private reset() {
    // Without this, the next sync would be compared with the old counts, and lower ones would be
    // reported as stolen.
    this.pieces.clear();
    this.isRobbed = false;
  }
  private onAnswer({ errorcode }: pbRTQueryOpt) {
    if (errorcode) TipMsg.StrErr('31.42', errorcode);
  }
  private SyncFragData({ infos }: pbRTSyncPiecesInfo) {
    // While an own request is pending, a lower number isn't a theft.
    const isRobbed = infos.some(({ pieceid, finalnum }) => finalnum < this.countOf(pieceid));
    // Has to be decided before update() takes in the new counts, since the comparison needs the
    // old ones. The flag is only ever set here; showLog and reset clear it.
    if (isRobbed && !this.requestLock.isLocked) this.isRobbed = true;
    this.pieces.update(infos);
    this.RedDot();
    this.DrawUI();
  }
  private SyncBaseData(base: pbRTBaseInfo) {
    this.base = base;
    this.RedDot();
    this.DrawBase();
  }
  private SyncTask(tasks: pbRTSyncTaskInfo) {
    this.tasks = tasks;
    RaiderTaskManager.getMe().redraw();
    this.RedDot();
  }
  /** The log only arrives after a tap on this page. */
  private showLog(log: pbRTSyncMyLog) {
    // Returning before the flag is cleared keeps the dot lit until the report is really shown.
    if (!this.isOpen) return;
    this.isRobbed = false;
    this.RedDot();
    RobRecTip.getMe().open(log);
  }
  private OnMatch(match: pbRTMatchResult) {
    if (this.isOpen) GlobalRef.s_Duobaotip.open(match);
  }

  /**
   * Stores counts and truce before any window opens, then shows the outcome, and touches the list
   * of owners last.
   */
  private OnGrabRet({ results, fightresult, avoidfightendtick }: pbRTReturnRobResult) {
    const [first] = results;
    const found = results.filter(({ resulttype }) => resulttype === RaidOutcome.found);
    // Only missing pieces are raided for, and the new counts may have arrived already.
    this.pieces.update(
      found.map(({ pieceid }) => {
        // A count still at 0 becomes 1, while one that is already 1 stays 1 and isn't counted
        // twice.
        return { pieceid, finalnum: Math.max(1, this.countOf(pieceid)), changenum: 1 };
      }),
    );
    // Only the end of the truce is new, so the other base values are copied over. Without a base
    // there is nothing to complete, and the value is left to the next base message.
    if (this.base) this.SyncBaseData({ ...this.base, avoidfightendtick });
    // Needed because the pieces were changed above without going through SyncFragData.
    this.DrawUI();
    // Only an outcome with a fight record can be played or shown as a duel; without one, the
    // results go to the reward list.
    if (fightresult && first) {
      const raid = { record: raidRecord(fightresult), result: first };
      if (GlobalRef.s_Duobaotip.skipBattle) FLayDuoBao.getMe().showResult(raid);
      else FLayDuoBao.getMe().fight(raid);
    } else RobRwdTip.getMe().open(results);
    // After finding the piece, the player doesn't need the list any more.
    if (found.length) GlobalRef.s_Duobaotip.TurnOff();
    else GlobalRef.s_Duobaotip.DrawBase();
  }

  // ---- raids ------------------------------------------------------------------------------------

  Op_Match(param1: number) {
    this.request(RaidAsk.find, { param1 });
  }
  Op_DoGrab(param1: number, param2: number, target: OnlyId | number, isBot: boolean) {
    if (FLayDuoBao.getMe().OpenByFighting()) return;
    // The result of the last raid is about to cover the list.
    if (RobResPanel.getMe().isComing || RobRwdTip.getMe().isComing) return;
    // Bots are named by number and players by their OnlyId, in different fields. The casts trust
    // isBot, so the caller must pass the kind of target that matches it.
    const who = isBot ? { targetrobotid: Number(target) } : { targetonlyid: target as OnlyId };
    const go = handler(null, () => this.payFor({ param1, param2, ...who }));
    // Both sides are server seconds, and a missing base counts as no truce. Raids on bots skip the
    // question.
    const inTruce = (this.base?.avoidfightendtick ?? 0) > serverSeconds();
    if (!isBot && inTruce) TipBox.STip(LT(Text.truceEnds), go);
    else go.run();
  }
  /** Uses tokens for missing stamina, after naming how many. */
  private payFor(query: Partial<pbRTQueryOpt>) {
    const rob = () => this.request(RaidAsk.rob, query);
    const token = GlobalID.getVal(GlobalID.EGF_RT_ROB_ITEMID);
    // One token replaces one missing stamina: five raids with 2 stamina cost 3 tokens. With 7
    // stamina the price is -2, and the raid is sent without asking.
    const price = (query.param2 ?? 1) - this.stamina;
    if (price <= 0) return rob();
    // Tokens are counted when this runs, not when the box opens, so a change in between is
    // noticed.
    const fun = handler(null, () => {
      if (owned(token) < price) TipMsg.message(itemName(token) + LT(Text.notEnough));
      else rob();
    });
    CostMessageBox.getMe().open({ desc: LT(Text.useTokens, [price]), fun, deed: 'raid', price });
  }

  /** Raids repeatedly until the cube is complete. */
  private findAll(cube: number) {
    const { name = '', quality = 0 } = GetLB('wuping_cp_utf8').find(cube) ?? {};
    const token = GlobalID.getVal(GlobalID.EGF_RT_ROB_ITEMID);
    // One stamina or one token is enough to start. The tick travels as 1 or 0 in param2.
    const agreed = (isTicked: boolean) => {
      if (!this.stamina && !owned(token)) TipMsg.message(itemName(token) + LT(Text.notEnough));
      else this.request(RaidAsk.robAll, { param1: cube, param2: Number(isTicked) });
    };
    const plain = (text: number) => cStr(LT(text), PLAIN, SIZE);
    LayTipCost.getMe().open({
      desc: plain(Text.auto) + cStr(name, nameLook(quality).color, SIZE) + plain(Text.piecesOf),
      confirm: LT(CONFIRM),
      tipDesc: LT(Text.untilGone),
      fun: handler(this, agreed),
    });
  }

  /**
   * Also called from the list of owners. Without base data, nothing counts as bought today; with a
   * limit of 10 and 3 bought, 7 are left.
   */
  buytili() {
    const left =
      GlobalID.getVal(GlobalID.EGF_RT_DAILYBUYTILI_TIMES) - (this.base?.dailybuytili ?? 0);
    const price = GlobalID.getVal(GlobalID.EGF_RT_BUYTILI_COSTYB);
    // The dialog opens only with something left and ingots for at least one, so its maximum starts
    // at 1 or more.
    if (left <= 0) TipMsg.messageLocal(Text.soldOut);
    else if (owned(Resource.INGOTS) < price) TipMsg.messageLocal(Text.tooExpensive);
    else LayRaiderBuy.getMe().open({ left, price });
  }
  buyStamina(param1: number) {
    this.request(RaidAsk.stamina, { param1 });
  }
  finishTask(param1: number) {
    this.request(RaidAsk.task, { param1 });
  }
  private confirmTruce() {
    if (!owned(GlobalID.getVal(GlobalID.EGF_RT_AVOIDFIGHT_ITEMID))) {
      return void TipMsg.message('没有免战令了');
    }
    const agreed = () => this.request(RaidAsk.truce, { param1: 1 });
    TipBox.STip('用1张免战令，4小时没人能来？', handler(null, agreed));
  }

  // ---- red dots ---------------------------------------------------------------------------------

  private get hasTask(): boolean {
    // Before the first task message this map is empty, so each task stands at 0 and none with a
    // positive goal lights the dot.
    const reached = new Map(
      this.tasks?.typeval.map(({ itemid, itemcount }) => [itemid, itemcount]),
    );
    // Reaching the goal exactly is enough: with a time of 5, a count of 5 lights up and 4 doesn't.
    // Tasks already in donetask are left out.
    return CmnTable.GetLBList('grabtask_cp').some(
      ({ index, type, time }) =>
        !this.tasks?.donetask.includes(index) && (reached.get(type) ?? 0) >= time,
    );
  }
  /** Lights up also when stamina is full and no longer recovers. */
  private RedDot() {
    const isFull = this.stamina >= GlobalID.getVal(GlobalID.EGF_RT_TILI_RECOVERMAX);
    const isReady = CmnTable.GetLBList('grabmain_cp').some((cube) => this.isWhole(cube));
    // Stays dark until base data is there, even with a complete cube. The report dot below depends
    // on the theft alone.
    const isLit = !!this.base && (isFull || isReady || this.hasTask || this.isRobbed);
    RedDotBinder.STip(this, ENTRY, isLit);
    RedDotBinder.STip(this, RedEm.RaidReport, this.isRobbed);
    // Messages can arrive before the view exists, hence the check.
    if (this.uiView) this.uiView.imgTipTask.visible = this.hasTask;
  }

  // ---- display ----------------------------------------------------------------------------------

  override InitLay() {
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_CardBagMgr);
    onPick(this.uiView!.listEquip, handler(this, this.choose));
    RedDotBinder.DBind(this.uiView!.imgTipRec, RedEm.RaidReport);
    this.uiView!.btnBuyTime.visible = sellsStamina();
  }
  override Opened() {
    // Keeps the earlier choice when the page is opened again. It must come before DrawUI, which
    // draws nothing without a cube.
    this.cube ??= CmnTable.GetLBList('grabmain_cp')[0];
    this.uiView!.ani1.play(0, false);
    this.DrawUI();
    this.DrawBase();
    this.RedDot();
  }

  private DrawUI() {
    if (!this.isOpen || !this.cube) return;
    const lay = this.uiView!;
    const { item } = this.cube;
    const row = GetLB('wuping_cp_utf8').getDetail(item)!;
    lay.imgCube.skin = largeOf(entryOf({ cubeidx: item, orderlv: 1 }));
    nameIn(lay.iconname, row);
    // In the order of the boxes: pos1 belongs to box1, which is slot 0.
    const needed = [this.cube.pos1, this.cube.pos2, this.cube.pos3, this.cube.pos4];
    for (const slot of SLOTS) {
      const piece = needed[slot]!;
      const count = this.countOf(piece);
      // A position of 0 passes null, which the box draws as locked, unlike a missing piece, which
      // it offers to search for. The cast to 1 only satisfies the type checker; the number is
      // really 1 to 4.
      lay[`box${(slot + 1) as 1}`].dataSource = piece ? { piece, count } : null;
      lay[`EffBox${(slot + 1) as 1}`].visible = count > 0;
    }
    const isWhole = this.isWhole(this.cube);
    // Merging and searching exclude each other: a complete cube can be merged, an incomplete one
    // searched for.
    lay.btnMerge.disabled = !isWhole;
    lay.imgTipMerge.visible = isWhole;
    lay.btnAuto.disabled = isWhole;
    lay.listEquip.array = CmnTable.GetLBList('grabmain_cp').map((cube) => ({
      cube: thingsOf([[cube.item, 1]])[0],
      mark: { visible: cube === this.cube },
      name: itemName(cube.item).slice(0, 2),
      tip: { visible: this.isWhole(cube) },
    }));
  }
  /**
   * The index is used on the unfiltered table, so DrawUI must fill listEquip in the same order and
   * without gaps.
   */
  private choose(index: number) {
    this.cube = CmnTable.GetLBList('grabmain_cp')[index];
    this.DrawUI();
  }

  private DrawBase() {
    if (!this.isOpen || !this.base) return;
    const { labFightTime, labRecTime, labDescAvoid, labAvoidTime } = this.uiView!;
    const max = GlobalID.getVal(GlobalID.EGF_RT_TILI_RECOVERMAX);
    labFightTime.text = `${this.stamina}/${max}`;
    labDescAvoid.text = isNight(serverSeconds()) ? '夜里0点到9点，大家都睡了' : '';
    const { lastrecovertilitick: since, avoidfightendtick: ends } = this.base;
    // Seconds until the next point: last recovery at 1000, an interval of 600 and a clock at 1200
    // leave 400. The timer takes milliseconds, hence the factor SECOND.
    const next = since + GlobalID.getVal(GlobalID.EGF_RT_TILIRECOVER_SECS) - serverSeconds();
    if (this.stamina < max && next > 0) this.rest.StartRun(next * SECOND);
    else {
      // Ended before the label is written, so that the fixed text is what remains.
      this.rest.EndRun();
      labRecTime.text = '体力已满';
    }
    const left = ends - serverSeconds();
    // A missing or expired truce gives 0 or less and shows the text for none.
    if (left > 0) this.truce.StartRun(left * SECOND);
    else {
      this.truce.EndRun();
      labAvoidTime.text = LT(Text.none);
    }
  }
  /**
   * The timers aren't stopped when the page closes, so a tick can come while nothing is shown.
   */
  private drawRest(_left: number, text: string) {
    if (this.isOpen) this.uiView!.labRecTime.text = `${text}后+1`;
  }
  /**
   * At 0 the text for none replaces the clock, without waiting for a base message.
   */
  private drawTruce(left: number, text: string) {
    if (this.isOpen) this.uiView!.labAvoidTime.text = left ? text : LT(Text.none);
  }

  protected override taps(): Taps<'duobao'> {
    return {
      // Relies on Opened having chosen a cube; the same holds for merging and for showHighest.
      btnAuto: () => this.findAll(this.cube!.item),
      btnMerge: () => this.request(RaidAsk.merge, { param1: this.cube!.item, param2: 1 }),
      btnBuyTime: this.buytili,
      btnFree: this.confirmTruce,
      btnmanji: this.showHighest,
      btnTask: () => RaiderTaskManager.getMe().TurnOn(),
      // Only asks for the log. The window opens in showLog once the answer is there.
      btnRec: () => this.request(RaidAsk.reports),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(1, POINTS_SHOP),
      btnGem: () => GlobalRef.s_CardBagMgr.TurnOn(),
      btnTip: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
  /** Shows the cube at its highest order. */
  private showHighest() {
    const cubeidx = this.cube!.item;
    // Orders start at 1.
    let orderlv = 1;
    // Climbs until the next order doesn't exist: with orders 1 to 5 it stops at 5. A gap in the
    // orders would end the search early.
    while (orderOf({ cubeidx, orderlv: orderlv + 1 })) orderlv++;
    LayCubeTips.getMe().OpenLay(CubeWindow.view, entryOf({ cubeidx, orderlv, lev: 0 }));
  }
}
