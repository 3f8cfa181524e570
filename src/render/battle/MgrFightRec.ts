/**
 * Dispatches fight records to the fields that play them, claims the results, and passes these to
 * their handlers.
 */

import { handler, mainTimer, storage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { standings } from '#logic/entity/standings';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type {
  pbFightResult,
  pbQueryFightResult,
  pbQueryFightResultRet,
  stBaseItemInfo,
} from '#netData';
import { LHelp } from '#utils/LHelp';
import { Logger } from '#utils/log/Logger';
import { LT } from '#utils/StrUtils';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { CurrentMap } from './CurrentMap';
import type { FProcMgr } from './FProcMgr';
import { type FightRecord, playable } from './fightRecord';

export type Instance = Row<'fightfuben_cp'>;
type ShowResult = (result: pbQueryFightResultRet, instance: Instance) => void;
const ARENA = 3;
const TOWER = 4;
const ENDLESS = 9;
/**
 * Result codes of fights that were settled, but without a result screen, as between the waves of
 * the endless trial.
 */
export const SETTLED_SILENTLY: readonly number[] = [4, 5];

/** Time before a missing result is requested again. */
const RESULT_TIMEOUT_MS = 15_000;
/** Maximum time for which taps are blocked while a field loads. */
const LOADING_TIMEOUT_MS = 30_000;

export class MgrFightRec extends MgrCmn {
  private readonly m_FRFieldHandler = new Map<number, FProcMgr>();
  private readonly m_FRHandle = new Map<number, ShowResult[]>();
  /** Whether a fight has arrived whose field is still loading. */
  isLoading = false;
  /** The pending request for a result. */
  private claimed: Partial<pbQueryFightResult> | undefined;
  /** Whether the initial state has been received since the game was opened. */
  private isInitialized = false;
  /** Whether the server is sending the player's state, after a login or a reconnect. */
  private isSyncing = false;
  /** A fight that was interrupted by closing the game. */
  private interrupted: pbFightResult | undefined;
  private isInterruptedClaimed = false;

  protected override takes() {
    return {
      '7.11': this.onRecord,
      '7.13': this.FightRet,
      '1.5': () => {
        this.isSyncing = true;
      },
      '2.47': this.onLogin,
      ChangeState: this.stateChanged,
      GoResetLogin: this.reset,
    };
  }

  // ---- registration -----------------------------------------------------------------------------

  /** Registers the field that plays fights of a map type. */
  RegFRLay(type: number, field: FProcMgr) {
    if (this.m_FRFieldHandler.has(type)) throw new Error(`${LT(101290)}${type}${LT(100548)}`);
    this.m_FRFieldHandler.set(type, field);
  }

  /** Registers a handler for results of a map type. */
  RegHandler(type: number, owner: unknown, method: ShowResult) {
    const others = this.m_FRHandle.get(type) ?? [];
    this.m_FRHandle.set(type, [...others, method.bind(owner)]);
  }

  getFieldByType(type: number): FProcMgr | undefined {
    return this.m_FRFieldHandler.get(type);
  }
  /** The field on the current map. */
  get CurFightLay(): FProcMgr | undefined {
    return this.getFieldByType(CurrentMap.me.mapActID);
  }
  isCurrentLay(field: FProcMgr): boolean {
    return this.CurFightLay === field;
  }

  /** Whether a fight that the server has decided is still being played. */
  get isPlaying(): boolean {
    return [...this.m_FRFieldHandler.values()].some(({ FInfo }) => !!FInfo);
  }

  // ---- playback ---------------------------------------------------------------------------------

  /**
   * At each login the server resends the record whose result wasn't claimed, as the connection may
   * have been lost before it arrived. After a restart of the game, the player isn't put back into
   * the fight.
   */
  private onRecord(record: pbFightResult) {
    if (!this.isInitialized) this.interrupted = record;
    else if (!this.isSyncing || !this.isKnown(record)) this.ParseFightMsg(record);
  }
  /**
   * Whether a resent record is being played, its result is pending, or the player has left the
   * fight. Some servers don't say when a fight took place, so new fights may look the same.
   */
  private isKnown(record: pbFightResult): boolean {
    if (isSame(record, this.interrupted)) return true;
    const field = this.getFieldByType(GetLB('fightfuben_cp').find(record.insid)?.mapActType ?? 0);
    return isSame(record, field?.m_LastFight) && (!!field?.FInfo || this.isClaiming);
  }

  /**
   * Plays a fight that arrived in a message of its mode, along with its rewards. No result is
   * requested; it is shown at the end as usual.
   */
  PlayOwn(record: pbFightResult, items: readonly stBaseItemInfo[] = []) {
    this.ParseFightMsg(record, false, 0, items);
  }

  /** Plays a fight. Replays give no rewards; `opType` is the replay list they come from. */
  ParseFightMsg(
    record: pbFightResult,
    isReplay = false,
    opType = 0,
    brought?: readonly stBaseItemInfo[],
  ) {
    const fight = playable(record);
    if (!fight.rounds.length) {
      TipBox.STip(LT(101291));
      return;
    }
    const instance = GetLB('fightfuben_cp').getDetail(fight.insid);
    if (!instance) return;
    const isOld = isReplay || opType > 0;
    // The server starts no new fight before it has sent the last result.
    if (!isOld && !brought) this.clearClaim();
    const type = instance.mapActType;
    const field = this.getFieldByType(type);
    if (!field) {
      const error = `no field plays fight ${fight.insid} on maps of type ${type}: is it in managers.ts?`;
      return Logger.getMe().error(error, this);
    }
    field.CheckPlayEnd();
    field.SetFight(fight, instance, isReplay, type === ARENA, opType, brought);
    this.begin(field, fight, type, isOld);
    if (type === TOWER || type === ENDLESS) {
      RenderMgr._this.HandlerCmdLogic('UIE_MapChanged', instance);
    }
  }

  private begin(field: FProcMgr, { bCheckSkip }: FightRecord, type: number, isOld: boolean) {
    const skipsArena = type === ARENA && !isOld && standings.arena.skips;
    const staysClosed = !field.OpenWhenGetMsg && !!field.uiView;
    if (skipsArena || field.SkipFight) field.CheckPlayEnd(true);
    else if (staysClosed || field.isOpen || this.CurFightLay) field.Play();
    else {
      // Stay in the city until the field can be shown. Another tap would request another fight.
      this.isLoading = true;
      StageMgr.GetMe().setClickDisable(LOADING_TIMEOUT_MS);
      field.prepare(handler(this, this.enter, [field, bCheckSkip]));
    }
  }

  private enter(field: FProcMgr, canSkip: boolean) {
    this.loadingEnds();
    if (field.FInfo) GlobalRef.s_FunEntry.Turn2Combat(field, canSkip);
  }
  private loadingEnds() {
    this.isLoading = false;
    StageMgr.GetMe().setClickEnable();
  }

  // ---- result -----------------------------------------------------------------------------------

  /** Whether a result is pending. */
  get isClaiming(): boolean {
    return !!this.claimed;
  }
  /** Requests the result of a fight that has been played. */
  claim(body: Partial<pbQueryFightResult>) {
    this.claimed = body;
    this.requestResult();
  }

  private onLogin() {
    this.isInitialized = true;
    this.isSyncing = false;
    this.requestResult();
  }

  private stateChanged(state: string) {
    if (state === 'normal') this.claimInterrupted();
  }
  /**
   * Shows the result of a fight that was interrupted by closing the game, once the player is in the
   * city. Endless trials continue when they are entered, and the tutorial leads new players back to
   * the road.
   */
  private claimInterrupted() {
    const { interrupted } = this;
    if (!interrupted || this.isInterruptedClaimed || !GlobalRef.s_FunEntry.HomeMode) return;
    this.isInterruptedClaimed = true;
    const { mapActType, combatType: fighttype } = GetLB('fightfuben_cp').getDetail(
      interrupted.insid,
    )!;
    const field = this.getFieldByType(mapActType);
    if (!field || mapActType === ENDLESS) return;
    field.recall(playable(interrupted));
    this.claim({ fighttype });
  }

  /**
   * Requests the result. Repeated after a reconnect or a timeout, because the field stays empty
   * until it arrives.
   */
  private requestResult() {
    if (!this.claimed) return;
    this.send2svr('7.12', this.claimed);
    mainTimer.once(RESULT_TIMEOUT_MS, this, this.requestResult);
  }

  /** Resets everything, because the next login may be another player's. */
  private reset() {
    this.isInitialized = this.isInterruptedClaimed = false;
    this.loadingEnds();
    this.clearClaim();
    for (const field of this.m_FRFieldHandler.values()) field.abandon();
  }

  private clearClaim() {
    this.claimed = this.interrupted = undefined;
    mainTimer.clear(this, this.requestResult);
  }

  FightRet(result: pbQueryFightResultRet) {
    const { thecode, insid } = result;
    // A duplicate answer: the result has been handled.
    if (!this.claimed) return;
    this.clearClaim();
    TipMsg.StrErr('7.13', thecode);
    const instance = GetLB('fightfuben_cp').find(insid);
    const hasNextWave =
      instance?.mapActType === ENDLESS && SETTLED_SILENTLY.includes(thecode) && result.win;
    // No result screen will open, so close the field.
    const field = this.CurFightLay;
    if (thecode && !hasNextWave && !field?.combating) field?.CloseRelativeLay();
    if (!instance) {
      // Failures contain no fight id.
      if (!thecode) Logger.getMe().error(`FightRet cant find FuBen insid:${insid}`);
      return;
    }
    this.dispatchResult(result, instance);
  }

  /** Passes a result to the handlers of its map type. */
  dispatchResult(result: pbQueryFightResultRet, instance: Instance) {
    const { mapActType } = instance;
    if (!result.thecode) this.saveFightFailType(result, mapActType);
    for (const show of this.m_FRHandle.get(mapActType) ?? []) show(result, instance);
  }

  // ---- defeats of the day -----------------------------------------------------------------------

  /**
   * Stores a defeat if it prevents the player from skipping such fights for the rest of the day.
   */
  saveFightFailType({ win }: pbQueryFightResultRet, type: number) {
    const rule = GetLB('skipfight_cp').find(type);
    if (win || !rule?.cantSkipFail || this.todayFailed(type)) return;
    const lost = this.lostToday;
    LHelp.saveTodayDoneFlag(keyOf('savedFightDate'));
    storage.setItem(keyOf('savedFightRet'), JSON.stringify([...lost, type]));
  }

  todayFailed(type: number): boolean {
    return this.lostToday.includes(type);
  }

  private get lostToday(): number[] {
    if (!LHelp.getTodayDoneFlag(keyOf('savedFightDate'))) return [];
    return JSON.parse(storage.getItem(keyOf('savedFightRet')) ?? '[]');
  }
}

const isSame = (one: pbFightResult, other: pbFightResult | undefined): boolean =>
  one.insid === other?.insid && one.fighttime === other.fighttime;

function keyOf(name: string): string {
  return `${LoginDefine.sid}${LoginDefine.s_Qid}${GlobalData.data.Only64ID}.${name}`;
}
