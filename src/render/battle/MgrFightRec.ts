/** Brings every fight to the field that plays it, claims its result, and hands that to whoever shows it. */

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
import { TipMsg } from '../tips/TipMsg';
import { CurrentMap } from './CurrentMap';
import type { FProcMgr } from './FProcMgr';
import { type FightRecord, playable } from './fightRecord';

export type Instance = Row<'fightfuben_cp'>;
type ShowResult = (result: pbQueryFightResultRet, instance: Instance) => void;
const ARENA = 3;
const TOWER = 4;
const ENDLESS = 9;
/** Results that the endless trial goes on with; after all others but 0 there is nothing to show. */
const GOES_ON = [5, 6];

/** After so long without a result it is asked for again, in ms. */
const PATIENCE_MS = 15_000;

export class MgrFightRec extends MgrCmn {
  private readonly m_FRFieldHandler = new Map<number, FProcMgr>();
  private readonly m_FRHandle = new Map<number, ShowResult[]>();
  /** A result that was asked for and hasn't come. */
  private claimed: Partial<pbQueryFightResult> | undefined;
  /** He has been told all that he has since he opened the game. */
  private isIn = false;
  /** Of a fight that he left when he closed the game. */
  private left: pbFightResult | undefined;
  private isLeftTold = false;

  protected override takes() {
    return {
      '7.11': this.recordCame,
      '7.13': this.FightRet,
      '2.47': this.cameIn,
      ChangeState: this.stateChanged,
      GoResetLogin: this.playerLeaves,
    };
  }

  // ---- who plays, who listens ------------------------------------------------------------------------

  /** The field that plays the fights of a kind of map. */
  RegFRLay(type: number, field: FProcMgr) {
    if (this.m_FRFieldHandler.has(type)) throw new Error(`${LT(101290)}${type}${LT(100548)}`);
    this.m_FRFieldHandler.set(type, field);
  }

  /** Who shows the results of a kind of map. */
  RegHandler(type: number, owner: unknown, method: ShowResult) {
    const others = this.m_FRHandle.get(type) ?? [];
    this.m_FRHandle.set(type, [...others, method.bind(owner)]);
  }

  getFieldByType(type: number): FProcMgr | undefined {
    return this.m_FRFieldHandler.get(type);
  }
  /** The field that the player sees. */
  get CurFightLay(): FProcMgr | undefined {
    return this.getFieldByType(CurrentMap.me.mapActID);
  }
  isCurrentLay(field: FProcMgr): boolean {
    return this.CurFightLay === field;
  }

  /** A fight is decided and not played to its end yet. */
  get isPlaying(): boolean {
    return [...this.m_FRFieldHandler.values()].some(({ FInfo }) => !!FInfo);
  }

  // ---- a fight ---------------------------------------------------------------------------------------

  /**
   * At each login the server sends once more what nobody has asked the result of: the line may have been lost before it
   * came. Who opens the game anew isn't led into a fight.
   */
  private recordCame(record: pbFightResult) {
    if (!this.isIn) this.left = record;
    else if (!this.isKnown(record)) this.ParseFightMsg(record);
  }
  /** It is being played, its result is still to come, or he has left it. */
  private isKnown(record: pbFightResult): boolean {
    if (isSame(record, this.left)) return true;
    const field = this.getFieldByType(GetLB('fightfuben_cp').find(record.insid)?.mapActType ?? 0);
    return isSame(record, field?.m_LastFightRet) && (!!field?.FInfo || this.isClaiming);
  }

  /**
   * Plays a fight that came in a message of its mode, with what it has brought. Nobody asks the server for its result: it
   * is shown at the end like all others.
   */
  PlayOwn(record: pbFightResult, items: readonly stBaseItemInfo[] = []) {
    this.ParseFightMsg(record, false, 0, items);
  }

  /** Plays a fight. A replay brings no reward; `opType` says from which list of the replay hall it comes. */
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
    // The server lets nobody fight again before it has told the last result.
    if (!isOld && !brought) this.forgetClaim();
    const type = instance.mapActType;
    const field = this.getFieldByType(type);
    if (!field) {
      const error = `no field plays fight ${fight.insid} on maps of type ${type}: is it in managers.ts?`;
      return Logger.getMe().error(error, this);
    }
    field.CheckPlayEnd();
    field.SetFight(fight, instance, isReplay, type === ARENA, opType);
    field.m_Brought = brought;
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
    // The city stays until there is something to see.
    else field.prepare(handler(this, this.enter, [field, bCheckSkip]));
  }

  private enter(field: FProcMgr, canSkip: boolean) {
    if (field.FInfo) GlobalRef.s_FunEntry.Turn2Combat(field, canSkip);
  }

  // ---- its result ------------------------------------------------------------------------------------

  /** A result is still to come. */
  get isClaiming(): boolean {
    return !!this.claimed;
  }
  /** Asks for the result of a fight that has been played. */
  claim(body: Partial<pbQueryFightResult>) {
    this.claimed = body;
    this.askForResult();
  }

  private cameIn() {
    this.isIn = true;
    this.askForResult();
  }

  private stateChanged(state: string) {
    if (state === 'normal') this.askForLeft();
  }
  /**
   * He sees the city, and how the fight has ended that he had left. An endless trial goes on where he enters it, and who is
   * still taken by the hand is led on along the road.
   */
  private askForLeft() {
    const { left } = this;
    if (!left || this.isLeftTold || !GlobalRef.s_FunEntry.HomeMode) return;
    this.isLeftTold = true;
    const { mapActType, combatType: fighttype } = GetLB('fightfuben_cp').getDetail(left.insid)!;
    const field = this.getFieldByType(mapActType);
    if (!field || mapActType === ENDLESS) return;
    field.m_LastFightRet = playable(left);
    this.claim({ fighttype });
  }

  /** Again, too, when the line was lost or the server is silent: without a result the field stays empty. */
  private askForResult() {
    if (!this.claimed) return;
    this.send2svr('7.12', this.claimed);
    mainTimer.once(PATIENCE_MS, this, this.askForResult);
  }

  /** Whoever logs in next has no part in his fights. */
  private playerLeaves() {
    this.isIn = this.isLeftTold = false;
    this.left = undefined;
    this.forgetClaim();
    for (const field of this.m_FRFieldHandler.values()) field.abandon();
  }

  private forgetClaim() {
    this.claimed = undefined;
    mainTimer.clear(this, this.askForResult);
  }

  FightRet(result: pbQueryFightResultRet) {
    const { thecode, insid } = result;
    // The result was asked for twice, and told already.
    if (!this.claimed) return;
    this.forgetClaim();
    TipMsg.StrErr('7.13', thecode);
    // Without a result nobody opens a screen: the player must not be left on an empty field.
    const field = this.CurFightLay;
    if (thecode && !GOES_ON.includes(thecode) && !field?.combating) field?.CloseRelativeLay();
    const instance = GetLB('fightfuben_cp').find(insid);
    if (!instance) {
      // A failure names none.
      if (!thecode) Logger.getMe().error(`FightRet cant find FuBen insid:${insid}`);
      return;
    }
    this.tellResult(result, instance);
  }

  /** Tells all who show results of that kind of map. */
  tellResult(result: pbQueryFightResultRet, instance: Instance) {
    const { mapActType } = instance;
    if (!result.thecode) this.saveFightFailType(result, mapActType);
    for (const show of this.m_FRHandle.get(mapActType) ?? []) show(result, instance);
  }

  // ---- lost today ------------------------------------------------------------------------------------

  /** Remembers a defeat, where that forbids to skip such fights for the day. */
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
