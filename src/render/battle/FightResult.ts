/**
 * The base of the screens that end a fight. One shows at a time. It closes by itself after ten seconds, unless the player
 * touches it, and closing it gives him back to the field that played the fight.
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

/** Views of the piece `FightResultView`. */
type ResultView = View & { imgEff: Node; btnStatistics: Node; ani1: Timeline };

/** The buttons below a lost fight. */
interface WaysOut {
  btnConfirm: Button;
  btnBack2Sys: Button;
}

const CLOSES_MS = 10_000;
const CLOSES_TEXT = 101287;
const EFFECT_DELAY = 150;
const STAY = 210090;
const BACK = 100688;
/** Where the way back stands: beside the other button, or alone. */
const BESIDE = 335;
const ALONE = 200;

export abstract class FightResult<V extends ResultView, Data = unknown> extends TipsCmn<V, Data> {
  /** Kind of map of the fight; 0 when closed. */
  m_MapAcType = 0;
  m_InsID = 0;
  /** The player wants to go where the fight began. */
  m_BackHome = false;

  protected abstract readonly effect: string;
  protected abstract readonly sound: string;
  protected abstract readonly timeLabel: Label;
  protected readonly isVictory: boolean = true;
  /** Which of its effect's words it shows, where there are several. */
  protected outcome: '' | 'Close' = '';

  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down, true);
  private m_Sk: AniSK | undefined;

  override MgrInit() {
    StageMgr.GetMe().RegFRLay(this);
    this.m_Timer.ListenFun = handler(this, this.countDown);
  }

  /** Nothing for a fight that no table knows. */
  protected get instance(): Row<'fightfuben_cp'> | undefined {
    return GetLB('fightfuben_cp').find(this.m_InsID);
  }
  /** The field that played the fight. */
  protected get field(): FProcMgr | undefined {
    return GlobalRef.s_HandleFight.getFieldByType(this.m_MapAcType);
  }

  protected openFor(mapType: number, insId: number) {
    this.m_MapAcType = mapType;
    this.m_InsID = insId;
    this.TurnOn();
  }

  /** The outcome's light is there at once. */
  override prepare(done?: Handler) {
    super.prepare(done);
    EffUtils.fetch(this.effect);
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { strict4Close: true, isMoment: true });
    // Who touches it still looks at something.
    this.uiView!.on('press', this, this.stopCountdown);
  }

  override Opened() {
    StageMgr.GetMe().OffOtherFLay(this);
    // A fight that was paused when it ended would leave the time of everything else standing.
    if (!combatTimer.scale) GlobalRef.s_Combat.CheckBackSpeed();
    this.m_BackHome = false;
    this.startCountdown();
    GlobalRef.s_Sound.PlayEffVoice(this.sound, false, true, this.uiView);
    mainTimer.once(EFFECT_DELAY, this, this.playOutcome);
    this.uiView!.ani1.play(0, false);
    this.Draw();
  }

  override Closed() {
    // What comes next is there at once, and its controls would lie over a screen that only fades away.
    this.uiView!.visible = false;
    this.m_Timer.EndRun();
    mainTimer.clear(this, this.playOutcome);
    this.m_Sk?.dispose();
    this.m_Sk = undefined;
  }

  private playOutcome() {
    this.m_Sk = EffUtils.playSkRtEff(this.uiView!.imgEff, this.effect, `show${this.outcome}`);
    this.m_Sk.clock = mainTimer;
    this.m_Sk.once('stopped', this, this.goOn);
  }
  private goOn() {
    this.m_Sk?.play(`loop${this.outcome}`, true);
  }

  /** Who has watched the fight can only go back; who was elsewhere may as well stay there. */
  protected nameWaysOut({ btnConfirm, btnBack2Sys }: WaysOut, back = BACK) {
    const hasWatched = !!this.field?.isOpen;
    btnConfirm.visible = !hasWatched;
    btnConfirm.label = LT(STAY);
    btnBack2Sys.label = LT(back);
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

  // ---- time ------------------------------------------------------------------------------------------

  protected startCountdown(text = CLOSES_TEXT) {
    this.m_Timer.showmod = LT(text);
    this.m_Timer.StartRun(CLOSES_MS);
  }
  /** From now on only the player closes it. */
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

  /** The statistics name the winner that this screen names: who wounds a boss has won, though it lives on. */
  protected OpenStatistics() {
    const record = this.field?.m_LastFight;
    if (!record) return;
    const win = record.win || this.isVictory;
    classOf('MgrFightStatic')
      .getMe()
      .OpenStatic({ ...record, win });
  }
}
