/** The arena's page: the player's rank, the opponents, and chests for taking part in a season. */

import { classOf } from '#classes';
import { handler, mainTimer, type PointerInput } from '#engine';
import { ATTACK, DEFENCE } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { ArenaAsk, FREE_FIGHTS } from '#logic/entity/arena';
import { arenaBot, arenaTarget } from '#logic/entity/bots';
import { thingsOf } from '#logic/entity/ItemTool';
import { standings } from '#logic/entity/standings';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type {
  Messages,
  pbFightTarget,
  pbRaceFightResult2Game,
  pbRaceFightSave,
  stQueryRaceInfoRet,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { arenaRefusal } from '../battle/combat/Skipping';
import { MgrCmn } from '../MgrCmn';
import { TipBuyItm } from '../mall/TipBuyItm';
import { LayObserv, residentOf } from '../people/LayObserv';
import { RequestLock } from '../RequestLock';
import type { Challenged } from '../runtime/JJC/RTJJCRItm';
import { nowActsOn } from '../runtime/nowActsOn';
import type { Chest } from '../runtime/runtime/ChestBar';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { wasSeenToday } from '../windows/worshipDay';
import { LayFightRet } from './LayFightRet';
import { LayRaceRank } from './LayRaceRank';
import { LayRaceRec } from './LayRaceRec';
import { LayRaceTop3, WORSHIP } from './LayRaceTop3';
import { seasonDays } from './seasonDays';

const Text = { unlisted: 100398, over: 100400, rules: 100070 };
/** Texts for the server's error codes. */
const REFUSED: Record<number, number> = { 1: 101084, 2: 101085, 3: 101086, 20: 101087 };

const POINTS_SHOP = 6;
/**
 * How long the refresh button stays disabled after a tap, in ms.
 */
const REFRESH_MS = 5000;

/** Position of the chests, and layout of their previews. */
const BAR = { x: 140, width: 540 };
const CELL = 94;
const EDGE = 20;

/** An opponent with the figure to show. */
type Target = pbFightTarget & { body: number };

/**
 * Requests go out as '16.6' with an `ArenaAsk`, and their answers return through `takes` or a
 * callback. `SyncUI` stores the season in `info`, from which `draw` and `RedDot` derive everything
 * shown, together with `standings.arena`. A fight starts in `challenge` and ends in `showResult`,
 * which brings together the end of the fight and the server's result.
 */
export class MgrJingjichang extends MgrCmn<Views['PK']> {
  override readonly opensWith = FunctionID.FID_JingjiChang;
  /** The season and its opponents, as last received. `standings` has the player's own results. */
  info: Omit<stQueryRaceInfoRet, 'rankindex' | 'racepoint' | 'fighttime'> | undefined;

  /** End of the season, in seconds since 1970. */
  private endsAt = 0;
  /**
   * A result received but not shown yet. Showing it clears it, and so does a new challenge.
   */
  private result: pbRaceFightResult2Game | undefined;
  /** The fight has been played, but its result hasn't arrived yet. */
  private awaitsResult = false;
  /** The player has been attacked since last reading the reports. */
  private m_RecTip = false;
  /**
   * Shared by fights and chests: while one of these requests holds it, taps for either send
   * nothing.
   */
  private readonly requestLock = new RequestLock();
  private readonly m_TimeEnd = new TimerOfSvr(TimerCountType.CTT_Down, true);
  private readonly m_TimeRefresh = new TimerOfSvr(TimerCountType.CTT_Down, false);

  constructor() {
    super(view('PK'));
  }

  override MgrInit() {
    RTNav.AddNav('tabPvp', 0, this, 'boxContain', GlobalRef.s_PK1Mgr);
    GlobalRef.s_RaceField.Lay2OpenOnEnd = this;
    this.m_TimeEnd.ListenFun = handler(this, this.drawTime);
    this.m_TimeRefresh.ListenFun = handler(this, this.drawRefresh);
  }
  /**
   * Answers to rankings and chests are missing here, because they go to the callbacks given to
   * `send2svr`.
   */
  protected override takes(): Takes {
    return {
      '16.7': this.SyncUI,
      '16.9': this.SyncFightRet,
      '16.12': this.fightBegins,
      '16.18': this.reportsCame,
      '16.21': this.attacked,
      UIE_ConInited: this.RedDot,
      UIE_MainPLev: this.RedDot,
      itemCmdUpdateBagItem: this.draw,
      '28.29': this.onNewDay,
      GoResetLogin: this.reset,
    };
  }
  /** Resets everything, because the next login may be another player's. */
  private reset() {
    this.info = this.result = undefined;
    this.m_RecTip = this.awaitsResult = false;
  }

  /** Free fights and worships are available again, also in windows that stay open. */
  private onNewDay() {
    // Set here without waiting for the server, so that `free` is right at once. A closed page
    // needs no request, since opening it sends one.
    if (this.info) this.info.dayfreetime = 0;
    if (this.isOpen) this.requestRivals();
    this.RedDot();
    const best = LayRaceTop3.getMe();
    if (best.isOpen) this.requestRanking(best);
  }

  // ---- cost of a fight --------------------------------------------------------------------------

  private get free(): number {
    // Before the first `info` arrives, no free fight counts as used. The result never drops below
    // 0.
    return Math.max(0, FREE_FIGHTS - (this.info?.dayfreetime ?? 0));
  }
  private get ticket(): number {
    return GlobalID.getVal(GameValue.arenaTicket);
  }
  private get tickets(): number {
    return GlobalData.data.GetBag.GetItemCnt(this.ticket);
  }

  // ---- server messages --------------------------------------------------------------------------

  private SyncUI(data: stQueryRaceInfoRet) {
    // A refusal leaves the last known season in place, and only the codes in `REFUSED` get a text.
    if (data.thecode) {
      const text = REFUSED[data.thecode];
      if (text) TipMsg.messageLocal(text);
      return;
    }
    this.info = { ...data, targets: data.targets.map(arenaTarget) };
    // `lefttime` is a span, so it is fixed as a point in server time, and `draw` can work out the
    // rest at any moment. Received at 1000 with 600 left, the end is 1600; a draw 100 seconds
    // later finds 500.
    this.endsAt = serverSeconds() + data.lefttime;
    GlobalRef.s_GJSMgr.SetOpenTime(data.lefttime);
    this.draw();
    this.RedDot();
  }

  private attacked() {
    this.m_RecTip = true;
    this.RedDot();
    // Reports on display are fetched anew, and their arrival in `reportsCame` clears the mark that
    // was just set.
    if (LayRaceRec.getMe().isOpen) this.requestReports();
  }
  private requestReports() {
    this.send2svr('16.6', { querytype: ArenaAsk.reports });
  }

  /** The result may arrive before or after the end of the fight, and is shown after both. */
  private SyncFightRet(result: pbRaceFightResult2Game) {
    TipMsg.StrErr('16.9', result.thecode);
    if (result.thecode) return;
    this.result = result;
    this.requestRivals();
    if (this.awaitsResult) this.showResult();
  }
  /**
   * Called when the fight ends, and again by `SyncFightRet` if the result comes later. If the
   * fight ends first, `result` is empty and `awaitsResult` becomes true, so the arriving result
   * opens the window. If the result comes first, it is kept until the fight ends. Clearing it
   * afterwards keeps it from being shown twice.
   */
  showResult() {
    this.awaitsResult = !this.result;
    if (this.result) LayFightRet.getMe().open(this.result);
    this.result = undefined;
  }

  private fightBegins({ thecode }: Messages['16.12']) {
    TipMsg.StrErr('16.12', thecode);
  }
  private OnBoxRwdRet({ thecode, items }: Messages['16.17'], id: number) {
    TipMsg.StrErr('16.17', thecode);
    if (thecode || !this.info) return;
    // `id` is the chest that was requested. As the new index it turns this chest and those before
    // it to 'done', so the next tap asks for the following one.
    this.info.weekprizeindex = id;
    GlobalRef.s_SomeMgr.goods.showGoods(items);
    this.draw();
    this.RedDot();
  }

  private reportsCame(reports: pbRaceFightSave) {
    this.m_RecTip = false;
    this.RedDot();
    // If the player has left the page in the meantime, the reports don't open over another one.
    if (this.isOpen) LayRaceRec.getMe().open(reports);
  }

  // ---- red dots ---------------------------------------------------------------------------------

  RedDot() {
    if (!this.info) return;
    const hasChest = this.chests.some(({ state }) => state === 'ready');
    const mayWorship = !wasSeenToday(WORSHIP);
    RedDotBinder.STip(this, RedEm.RedEm_Jingji1, hasChest || mayWorship);
    RedDotBinder.STip(this, RedEm.RedEm_Jingji2, this.m_RecTip);
    // This dot marks the arena's tab in the hub. An attack alone doesn't light it, only the dot at
    // the reports.
    RedDotBinder.STip(this, RedEm.RedEm_Jingji3, hasChest || mayWorship);
    RedDotBinder.STip(this, RedEm.RedEm_Jingji4, mayWorship);
  }

  // ---- display ----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listChaPlayer, lay.imgMore);
    RedDotBinder.DBind(lay.imgTipRecord, RedEm.RedEm_Jingji2);
    RedDotBinder.DBind(lay.imgWorTip, RedEm.RedEm_Jingji4);
    this.m_TimeEnd.showmod = LT(101882);
  }
  override Opened() {
    // Shows what is already known at once; the answer to the request then draws the page again.
    this.draw();
    this.requestRivals();
  }
  override Closed() {
    this.m_TimeEnd.EndRun();
    this.showPreview(false);
  }
  override MClick(input: PointerInput) {
    // Must come before the tap is passed on, because that tap may ask for another preview.
    this.showPreview(false);
    super.MClick(input);
  }

  private requestRivals() {
    this.send2svr('16.6', { querytype: ArenaAsk.screen });
  }

  private draw() {
    // Messages, such as changes in the bag, call this at any time, also while the page is closed
    // or before a season is known.
    if (!this.isOpen || !this.info) return;
    const lay = this.uiView!;
    const left = this.endsAt - serverSeconds();
    const { place, points, fights } = standings.arena;
    // Switches skipping off as soon as there is a reason against it, before the box is drawn
    // below.
    if (arenaRefusal()) standings.arena.skips = false;
    lay.labMyRank.text = place ? `${place}` : LT(Text.unlisted);
    lay.labMyScore.text = `积分${points}`;
    lay.labDay.text = left > 0 ? `赛季 ${seasonDays(left)}` : LT(Text.over);
    if (left > 0) this.m_TimeEnd.StartRun(left * SECOND);
    lay.labItemCnt.text = StrUtils.ShowCoinStr(this.tickets);
    lay.checkSkip.selected = standings.arena.skips;
    lay.listRwd.dataSource = { points: fights, chests: this.chests };
    // Weakest first. `targetOf` has to run before the sort, because it replaces the power of real
    // players by which they are sorted.
    const rivals = this.info.targets.map(targetOf).sort((a, b) => a.fightscore - b.fightscore);
    lay.listChaPlayer.array = rivals.map((one, at) => this.stoneOf(one, at));
    nowActsOn(lay.listChaPlayer, ...rivals.map(({ onlyid, botid }) => onlyid || botid));
  }
  /** At the end of a season the next one begins. */
  private drawTime(left: number, text: string) {
    if (!this.isOpen) return;
    this.uiView!.labTime.text = text;
    // The answer passes through `SyncUI` and `draw`, which start the countdown again for the new
    // season.
    if (!left) this.requestRivals();
  }

  private stoneOf(rival: Target, index: number): Challenged {
    // The price follows the free fights: with two left it reads 免费2, with none it is one ticket.
    // `challenge` checks this again when tapped.
    return {
      name: playerName(rival.name),
      body: rival.body,
      points: `${rival.racepoint}分`,
      might: rival.fightscore,
      isFirst: !index,
      price: this.free ? `免费${this.free}` : '1张券',
      fight: handler(this, this.challenge, [rival]),
      look: handler(this, this.lookAt, [rival]),
    };
  }

  /** Completes a resident of the arena as `LayObserv` shows him. */
  GetBots(target: pbFightTarget) {
    return { ...target, ...residentOf(target) };
  }
  private lookAt({ onlyid, botid, fightscore }: Target) {
    // Real players are queried by `onlyid`. Residents have none, so their window opens directly
    // with `botid` and power.
    if (onlyid) GlobalRef.s_SomeMgr.QueryTarDetail(onlyid);
    else LayObserv.getMe().OpenLay({ botid, fightscore });
  }

  private challenge({ name, onlyid, botid }: Target) {
    // If this leads back into a running fight, no new one is requested.
    if (GlobalRef.s_RaceField.OpenByFighting()) return;
    // The result of the last fight is about to cover the page.
    if (GlobalRef.s_HandleFight.isClaiming || LayFightRet.getMe().isComing) return;
    // Comes before the lock is taken, so that a tap which only offers tickets doesn't block later
    // requests.
    if (!this.free && !this.tickets) return TipBuyItm.getMe().openByID(this.ticket);
    if (!this.requestLock.acquire()) return;
    // Forgets the last fight. A result left over would be shown at the end of the new one, in
    // place of its own.
    this.result = undefined;
    this.awaitsResult = false;
    this.send2svr('16.6', { querytype: ArenaAsk.fight, name, onlyid, parm1: botid });
  }

  // ---- chests -----------------------------------------------------------------------------------

  private get chests(): Chest[] {
    const last = this.info?.weekprizeindex ?? 0;
    // Chests up to the last opened id are done, the others are ready or waiting by the number of
    // fights. With chest 1 opened and 10 fights, a chest 2 that needs 8 is ready and a chest 3
    // that needs 15 waits.
    return CmnTable.GetLBList('raceweekprize_cp').map((row) => {
      const isReached = standings.arena.fights >= row.cnt ? 'ready' : 'wait';
      const state = row.id <= last ? 'done' : isReached;
      return { need: row.cnt, state, act: handler(this, this.openChest, [row, state]) };
    });
  }

  /** Chests open in order: tapping any that is ready opens the first one. */
  private openChest(row: Row<'raceweekprize_cp'>, state: Chest['state']) {
    if (state === 'wait') this.preview(row);
    // The lock is only tried for a ready chest; a tap for a preview leaves it alone.
    if (state !== 'ready' || !this.requestLock.acquire()) return;
    // With chest 1 opened and 2 and 3 ready, a tap on 3 asks for 2. This relies on ids that follow
    // each other without gaps.
    const id = this.info!.weekprizeindex + 1;
    this.send2svr('16.6', { querytype: ArenaAsk.chest, parm1: id }, (answer) =>
      this.OnBoxRwdRet(answer, id),
    );
  }
  private preview({ id, rwd }: Row<'raceweekprize_cp'>) {
    const { imgPreviewBG, listPrivew } = this.uiView!;
    const items = thingsOf(rwd);
    listPrivew.array = items;
    listPrivew.width = items.length * CELL;
    // Two items make the list 188 wide and the background 218.
    imgPreviewBG.width = items.length * CELL + 2 * EDGE - 10;
    // The id serves as the position along the bar, counted from 1. With four chests, the second
    // has its middle at 140 + 540 * 2 / 4 = 410, so a background 218 wide starts at 301.
    const middle = BAR.x + (BAR.width * id) / this.chests.length;
    imgPreviewBG.x = middle - imgPreviewBG.width / 2;
    // Put off until the current tap is over, because `MClick` hides the preview at each tap.
    mainTimer.callLater(this, this.showPreview, [true]);
  }
  /** Any tap hides the preview. */
  private showPreview(isShown: boolean) {
    this.uiView!.imgPreviewBG.visible = isShown;
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'PK'> {
    return {
      btnRefresh: this.refresh,
      imgIcon: () => classOf('TipItm').getMe().openId(this.ticket),
      btnGetItem: () => TipBuyItm.getMe().openByID(this.ticket),
      checkSkip: this.changeSkip,
      btnDef: () => GlobalRef.s_FormationMgr.Open(DEFENCE),
      btnRecord: this.requestReports,
      btnRank: () => this.requestRanking(LayRaceRank.getMe()),
      btnWorship: () => this.requestRanking(LayRaceTop3.getMe()),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(1, POINTS_SHOP),
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }

  private requestRanking(window: LayRaceRank | LayRaceTop3) {
    this.send2svr('16.6', { querytype: ArenaAsk.ranking }, (ranking) => {
      // An answer that comes after the page was closed is dropped, so no window opens over another
      // page.
      if (this.isOpen) window.open(ranking);
    });
  }

  private refresh() {
    this.requestRivals();
    this.m_TimeRefresh.StartRun(REFRESH_MS);
  }
  private drawRefresh(seconds: number) {
    const { btnRefresh } = this.uiView!;
    btnRefresh.disabled = seconds > 0;
    // Rounded up, so that 4.2 shows as 5秒 and the label doesn't reach 0 while the button is
    // disabled.
    btnRefresh.label = seconds > 0 ? `${Math.ceil(seconds)}秒` : '换一批';
  }

  private changeSkip() {
    const refusal = arenaRefusal();
    if (refusal) TipMsg.message(refusal);
    else standings.arena.skips = !standings.arena.skips;
    // Set from the stored choice in both cases, so the box shows no tick that a refusal has
    // prevented.
    this.uiView!.checkSkip.selected = standings.arena.skips;
  }
}

/** For real players, shows the power of their attacking line-up. */
function targetOf(target: pbFightTarget): Target {
  const { simpledisplayinfo: person, botid } = target;
  // Real players bring their own figure, residents get theirs from `arenaBot`, and 0 remains if
  // neither is known. The power falls back to the message's own `fightscore` if the attacking
  // line-up has none or 0.
  const body = person?.bodyId ?? arenaBot(botid)?.body ?? 0;
  return { ...target, body, fightscore: person?.fightscore[ATTACK] || target.fightscore };
}
