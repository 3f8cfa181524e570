/**
 * Base page for bosses that many players fight together. The server sends updates of their life and
 * the damage ranking.
 */

import { handler, mainTimer } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { Entries } from '#logic/data/Entries';
import { attacksOn, BossAsk, BossCode } from '#logic/entity/bosses';
import { thingsOf } from '#logic/entity/ItemTool';
import { triesLeft } from '#logic/entity/tries';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type {
  pbBossData,
  pbReturnBossDamageRank,
  pbSyncBossInfo,
  pbSyncBossPlayerInfo,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow, serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import type { FProcMgr } from '../battle/FProcMgr';
import { offerToSkip } from '../battle/skipTick';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { showInMiddle } from '../runtime/showInMiddle';
import { topDamage } from '../runtime/topDamage';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { BossMultiPlayerRank } from './BossMultiPlayerRank';
import { largePortraitOf } from './portraitOf';

const FIGHT = 100266;
/** Widths of a portrait, and of the place for all of them, in px. */
const [HEAD_WIDTH, HEADS_WIDTH] = [126, 636];
/** Polling interval for the bosses' state, in ms. */
const POLL_INTERVAL_MS = 10 * SECOND;

export abstract class BossAgainstAll extends MgrCmn<Views['shijieboss']> {
  abstract readonly bossType: number;
  abstract override readonly opensWith: number;
  protected abstract readonly rules: number;
  /** This page's red dot. */
  protected abstract readonly dot: number;
  protected abstract get field(): FProcMgr;

  private readonly state = new Entries<pbBossData>('bossindex');
  private own = { used: 0, bought: 0 };
  /** Time of the player's next possible attack, in seconds. */
  private cooldownEnd = 0;
  private chosen = 0;
  private readonly requestLock = new RequestLock();
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');
  private readonly rest = new TimerOfSvr(TimerCountType.CTT_Down, true, '[mm]:[ss]');

  constructor() {
    super(view('shijieboss'), false);
  }

  override MgrInit() {
    this.timer.ListenFun = handler(this, this.loopTimer);
    this.rest.ListenFun = handler(this, this.resting);
  }
  protected override takes(): Takes {
    return {
      '28.31': this.sync,
      '28.32': this.showRanking,
      '28.33': this.SyncPlayerData,
      UIE_ConInited: this.ChkRD,
      UIE_MainPLev: this.ChkRD,
    };
  }
  /** Others may just have beaten the boss, and another one may have taken its place. */
  private acted({ dwRet }: OperResult) {
    const isGone = dwRet === BossCode.dead || dwRet === BossCode.unknown;
    if (isGone && this.isOpen) this.requestState();
  }

  private sync({ bossInfos }: pbSyncBossInfo) {
    const own = bossInfos.filter(({ bosstype }) => bosstype === this.bossType);
    if (!own.length) return;
    const before = this.bosses;
    this.state.replace(own);
    this.followChosen(before);
    if (!this.isOpen) return;
    if (standing(before) === standing(this.bosses)) this.draw();
    else this.showBosses();
  }
  /** A fallen boss may return as another one, which then stays selected in its place. */
  private followChosen(before: readonly pbBossData[]) {
    const has = (all: readonly pbBossData[], index: number) =>
      all.some(({ bossindex }) => bossindex === index);
    if (!this.chosen || has(this.bosses, this.chosen)) return;
    this.chosen = this.bosses.find(({ bossindex }) => !has(before, bossindex))?.bossindex ?? 0;
  }
  private get bosses(): pbBossData[] {
    return [...this.state.all].sort((a, b) => a.bossindex - b.bossindex);
  }
  private SyncPlayerData({ infos }: pbSyncBossPlayerInfo) {
    const own = infos.find(({ bosstype }) => bosstype === this.bossType);
    if (!own) return;
    this.own = { used: own.dailychallengecount, bought: own.dailybuycount };
    this.cooldownEnd = own.dwlastfighttick && own.dwlastfighttick + this.cooldown;
    const left = this.cooldownEnd * SECOND - serverNow();
    if (left > 0) this.rest.StartRun(left);
    else this.rest.EndRun();
    this.ChkRD();
    if (this.isOpen) this.draw();
  }
  /** Cooldown between two attacks, in seconds. */
  protected get cooldown(): number {
    return 0;
  }
  private get isCoolingDown(): boolean {
    return this.cooldownEnd > serverSeconds();
  }
  private resting(left: number, text: string) {
    if (left > 0) {
      if (this.isOpen && this.isCoolingDown) this.uiView!.btnChlg.label = text;
      return;
    }
    this.rest.EndRun();
    this.cooldownEnd = 0;
    this.ChkRD();
    if (this.isOpen) this.draw();
  }
  private showRanking(ranking: pbReturnBossDamageRank) {
    if (ranking.bosstype !== this.bossType) return;
    if (this.isOpen) BossMultiPlayerRank.getMe().open(ranking);
  }

  private get _LeftTimes(): number {
    return triesLeft(this.own, attacksOn(this.bossType));
  }
  /** Whether this player meets the boss's requirements. */
  protected abstract canFight(boss: Row<'bossinfo_cp_utf8'>): boolean;

  private ChkRD() {
    const rows = GetLB('bossinfo_cp_utf8').where({ type: this.bossType });
    const waits =
      !this.isCoolingDown && this._LeftTimes > 0 && rows.some((boss) => this.canFight(boss));
    for (const dot of [this.dot, RedEm.RedEm_GerenBoss]) RedDotBinder.STip(this, dot, waits);
  }

  // ---- display ----------------------------------------------------------------------------------

  override InitLay() {
    const { listBoss, imgNext, imgPrev } = this.uiView!;
    BindLSTip(listBoss, imgNext, imgPrev);
    listBoss.selectHandler = handler(this, this.choose);
  }
  override Opened() {
    // After a fight, keep the same boss selected unless it has fallen.
    const last = this.bosses.find(({ bossindex }) => bossindex === this.chosen);
    if (last?.relievetick) this.chosen = 0;
    offerToSkip(this.uiView!.checkSkip, this.field, `boss${this.bossType}`);
    this.showBosses();
    this.requestState();
    mainTimer.loop(POLL_INTERVAL_MS, this, this.requestState);
  }
  override Closed() {
    mainTimer.clear(this, this.requestState);
    this.timer.EndRun();
  }
  private requestState() {
    this.send2svr('28.30', { opttype: BossAsk.state, bosstype: this.bossType });
  }

  private rowOf({ bossindex }: pbBossData): Row<'bossinfo_cp_utf8'> {
    return GetLB('bossinfo_cp_utf8').where({ type: this.bossType, index: bossindex })[0]!;
  }
  private showBosses() {
    const { listBoss } = this.uiView!;
    const { bosses } = this;
    // Select the last selected boss, or the first one alive.
    const known = bosses.findIndex(({ bossindex }) => bossindex === this.chosen);
    const first = bosses.findIndex(({ relievetick }) => !relievetick);
    const heads = bosses.map((boss) => ({
      head: { dataSource: { headId: this.rowOf(boss).headId }, gray: !!boss.relievetick },
      beaten: { visible: !!boss.relievetick },
      name: this.rowOf(boss).name.slice(-2),
    }));
    showInMiddle(listBoss, heads, HEAD_WIDTH, HEADS_WIDTH);
    listBoss.selectedIndex = -1;
    listBoss.selectedIndex = Math.max(0, known < 0 ? first : known);
    this.draw();
  }
  private choose(at: number) {
    const boss = this.bosses[at];
    if (!boss) return;
    this.chosen = boss.bossindex;
    this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    const boss = this.bosses.find(({ bossindex }) => bossindex === this.chosen);
    const isDead = !!boss?.relievetick;
    const isThere = this.bosses.some(({ relievetick }) => !relievetick);
    const buy = isThere ? handler(this, this.act, [BossAsk.buy]) : undefined;
    lay.boxTries.setTries(this.own, attacksOn(this.bossType), buy);
    lay.btnChlg.disabled = !boss || isDead || !this._LeftTimes || this.isCoolingDown;
    if (!this.isCoolingDown) lay.btnChlg.label = LT(FIGHT);
    lay.imgTip.visible = !lay.btnChlg.disabled;
    lay.boxBack.visible = isDead;
    // Unknown until the first answer.
    lay.boxPlate.visible = lay.boxBoss.visible = !!boss;
    if (!boss) return;
    const row = this.rowOf(boss);
    lay.boxModel.skin = largePortraitOf(row.modelId);
    lay.boxModel.gray = isDead;
    lay.labName.text = row.name;
    lay.labChapter.text = StrUtils.ToLev(row.needLevel);
    lay.barHP.value = boss.nowHP / row.hpMax;
    lay.labHP.text = `${Math.ceil((100 * boss.nowHP) / row.hpMax)}%`;
    const best = boss.toprank.map(({ playername: name, damageval: damage }) => ({ name, damage }));
    lay.listDmg.array = topDamage(best);
    lay.listChlg.array = thingsOf(row.fightAwards ?? []);
    lay.listKill.array = thingsOf(row.killAwards ?? []);
    if (isDead) this.timer.StartRun(boss.relievetick * SECOND - serverNow());
    else this.timer.EndRun();
  }
  /** Counts down to the boss's return, then requests the new state. */
  private loopTimer(remaining: number, text: string) {
    if (this.uiView) this.uiView.labBack.text = text;
    if (remaining > 0) return;
    this.timer.EndRun();
    if (this.isOpen) this.requestState();
  }

  protected override taps(): Taps<'shijieboss'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(this.rules),
      btnDetail: this.askForRanking,
      btnMany: () => GlobalRef.s_MBoss.TurnOn(),
      btnChlg: () => {
        if (!this.field.OpenByFighting()) this.act(BossAsk.fight);
      },
    };
  }
  private askForRanking() {
    const { bossType: bosstype, chosen: bossindex } = this;
    this.send2svr('28.30', { opttype: BossAsk.ranking, bosstype, bossindex });
  }
  private act(opttype: typeof BossAsk.fight | typeof BossAsk.buy) {
    if (!this.requestLock.acquire()) return;
    const { bossType: bosstype, chosen: bossindex } = this;
    this.send2svr('28.30', { opttype, bosstype, bossindex }, this.acted);
  }
}

/** Fingerprint of the bosses that are alive or fallen, to detect changes. */
const standing = (bosses: readonly pbBossData[]) =>
  bosses.map(({ bossindex, relievetick }) => `${bossindex}:${relievetick}`).join();
