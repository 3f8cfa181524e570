/**
 * Base of the result screens. Only one is open at a time. It closes after ten seconds unless the
 * player touches it, and then returns to the field that played the fight.
 */

import { classOf } from '#classes';
import {
  type Button,
  combatTimer,
  type Handler,
  handler,
  type Label,
  mainTimer,
  type Node,
  type Timeline,
  type View,
} from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';
import type { FProcMgr } from './FProcMgr';

/** Views based on the scene piece `FightResultView`. */
type ResultView = View & { imgEff: Node; btnStatistics: Node; ani1: Timeline };

/** Buttons of the defeat screen. */
interface WaysOut {
  btnConfirm: Button;
  btnBack2Sys: Button;
}

const CLOSES_MS = 10_000;
const CLOSES_TEXT = 101287;
const EFFECT_DELAY = 150;
const BACK = 100688;
/** Position of the back button: beside the other one, or alone. */
const BESIDE = 335;
const ALONE = 200;

export abstract class FightResult<V extends ResultView, Data = unknown> extends TipsCmn<V, Data> {
  override readonly goesFirst = true;

  /** Map type of the fight; 0 while closed. */
  m_MapAcType = 0;
  m_InsID = 0;
  /** Whether the player wants to return to where the fight started. */
  m_BackHome = false;

  protected abstract readonly effect: string;
  protected abstract readonly sound: string;
  protected abstract readonly timeLabel: Label;
  protected readonly isVictory: boolean = true;
  /** Variant of the effect's text. */
  protected outcome: '' | 'Close' = '';

  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down, true);
  private m_Sk: AniSK | undefined;

  override MgrInit() {
    StageMgr.GetMe().RegFRLay(this);
    this.m_Timer.ListenFun = handler(this, this.countDown);
  }

  /** Undefined for fights without a table row. */
  protected get instance(): Row<'fightfuben_cp'> | undefined {
    return GetLB('fightfuben_cp').find(this.m_InsID);
  }
  /** The field that played the fight. */
  protected get field(): FProcMgr | undefined {
    return GlobalRef.s_HandleFight.getFieldByType(this.m_MapAcType);
  }

  protected openFor(mapType: number, insId: number) {
    const wasOpen = this.isOpen;
    this.m_MapAcType = mapType;
    this.m_InsID = insId;
    this.openAsIs();
    // The last result stays open below the pages to which its goods lead.
    if (wasOpen) this.Opened();
  }

  /** Also preloads the outcome's effect. */
  override prepare(done?: Handler) {
    super.prepare(done);
    EffUtils.preload(this.effect);
  }

  /** All of its buttons lead on. */
  override isWayOut() {
    return true;
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, isMoment: true });
    // A touch means that the player is still reading.
    this.uiView!.on('press', this, this.stopCountdown);
  }

  override Opened() {
    StageMgr.GetMe().OffOtherFLay(this);
    // A fight that ended while paused would leave everything else on this clock paused.
    if (!combatTimer.scale) GlobalRef.s_Combat.CheckBackSpeed();
    this.m_BackHome = false;
    this.startCountdown();
    GlobalRef.s_Sound.PlayEffVoice(this.sound, false, true, this.uiView);
    mainTimer.once(EFFECT_DELAY, this, this.playOutcome);
    this.uiView!.ani1.play(0, false);
    this.Draw();
  }

  override Closed() {
    // Hide immediately instead of fading: the next screen opens at once, and its controls would lie
    // on top.
    this.uiView!.visible = false;
    this.m_Timer.EndRun();
    mainTimer.clear(this, this.playOutcome);
    this.m_Sk?.dispose();
    this.m_Sk = undefined;
  }

  private playOutcome() {
    this.m_Sk?.dispose();
    this.m_Sk = EffUtils.playSkRtEff(this.uiView!.imgEff, this.effect, `show${this.outcome}`);
    this.m_Sk.clock = mainTimer;
    this.m_Sk.once('stopped', this, this.goOn);
  }
  private goOn() {
    this.m_Sk?.play(`loop${this.outcome}`, true);
  }

  /**
   * Labels the buttons. After watching the fight, the player can only go back; otherwise also stay
   * on the current screen.
   */
  protected nameWaysOut({ btnConfirm, btnBack2Sys }: WaysOut, back?: string) {
    const hasWatched = !!this.field?.isOpen;
    btnConfirm.visible = !hasWatched;
    btnConfirm.label = '留在这里';
    btnBack2Sys.label = back ?? LT(BACK);
    btnBack2Sys.x = hasWatched ? ALONE : BESIDE;
  }

  protected waysOut() {
    return {
      btnStatistics: this.OpenStatistics,
      btnConfirm: () => this.leave(false),
      btnBack2Sys: () => this.leave(true),
    };
  }
  protected leave(goesBack: boolean) {
    this.m_BackHome = goesBack;
    this.TurnOff();
  }

  // ---- countdown --------------------------------------------------------------------------------

  protected startCountdown(text = CLOSES_TEXT) {
    this.m_Timer.showmod = LT(text);
    this.m_Timer.StartRun(CLOSES_MS);
  }
  /** Stops the countdown, so that only the player can close the screen. */
  protected stopCountdown() {
    this.m_Timer.EndRun();
    this.timeLabel.text = '';
  }
  private countDown(ms: number, text: string) {
    this.timeLabel.text = text;
    if (!ms) this.timeIsUp();
  }
  protected timeIsUp() {
    this.TurnOff();
  }

  /**
   * Opens the statistics with the same winner as this screen: wounding a boss counts as a victory
   * even if it survives.
   */
  protected OpenStatistics() {
    const record = this.field?.m_LastFight;
    if (!record) return;
    const win = record.win || this.isVictory;
    classOf('MgrFightStatic')
      .getMe()
      .OpenStatic({ ...record, win });
  }
}
