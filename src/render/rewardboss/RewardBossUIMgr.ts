/** Bounty hunt: on some evenings, all servers fight the same bosses together. */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType, VipAddTime } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { attacksOnBounties, BountyAsk, bountyDays, bountyHours } from '#logic/entity/bosses';
import { thingsOf } from '#logic/entity/ItemTool';
import { comeBack, nextTryAt, triesLeft } from '#logic/entity/tries';
import type { pbRewardBossBuyRet, pbRewardBossFightRet, pbRewardBossUI } from '#netData';
import { HOUR, SECOND } from '#utils/ms';
import { serverNow, serverSeconds } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { offerToSkip } from '../battle/skipTick';
import { largePortraitOf } from '../boss/portraitOf';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { nowActsOn } from '../runtime/nowActsOn';
import { topDamage } from '../runtime/topDamage';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { CombatFieldRBBoss } from './CombatFieldRBBoss';
import { hunt } from './hunt';
import { TipsRewardBossRank } from './TipsRewardBossRank';

/** Opens soon, open, over for today, not open today. */
const State = { soon: 0, open: 1, over: 2, closed: 3 } as const;
/**
 * The keys also define the type of `state`, so each state needs a text. The last text spells out
 * days and an hour that chkTime() takes from bountyDays() and bountyHours(), so a new schedule
 * concerns both.
 */
const WORDS = {
  [State.soon]: '快来了，先布好阵',
  [State.open]: '溜进城了，快抓住他',
  [State.over]: '今日已散场',
  [State.closed]: '周一、三、五、日19点开始抓人',
} as const;
const RULES = 260630;
/** Polling interval for the hunt's progress, in ms. */
const POLL_INTERVAL_MS = 10 * SECOND;

/**
 * Keeps the page, its red dots and its countdown in step with the schedule and the server.
 * Messages write to the shared `hunt`, then refresh() recomputes the state and the attacks and
 * draws if the page is open.
 */
export class RewardBossUIMgr extends MgrCmn<Views['xuanshangboss']> {
  override readonly opensWith = FunctionID.FID_RewardBoss;
  /** Whether the server has sent this evening's state. */
  private hasMsg = false;
  state: keyof typeof WORDS = State.closed;
  private readonly requestLock = new RequestLock();
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hour]:[mm]:[ss]');

  constructor() {
    super(view('xuanshangboss'));
  }
  override MgrInit() {
    this.timer.ListenFun = handler(this, this.tick);
    CombatFieldRBBoss.getMe().Lay2OpenOnEnd = this;
  }
  protected override takes(): Takes {
    return {
      '31.3': ({ jointimes: used, buytimes: bought, lastchangetime: since }) => {
        // Only the attempts change here. refresh() then works out which of them have come back
        // since.
        hunt.tried = { used, bought, since };
        this.refresh();
      },
      '31.4': (state) => {
        hunt.meet(state);
        this.refresh();
        // The hunt may have ended: prizes go by the last ranking.
        if (this.isOpen) this.SendQueryMsg();
      },
      '31.7': this.told,
      '31.11': this.fought,
      '31.13': ({ thecode }: pbRewardBossBuyRet) => this.answered('31.13', thecode),
      '28.29': this.refresh,
      UIE_Hour: this.refresh,
      UIE_ConInited: this.refresh,
      UIE_MainPLev: this.refresh,
    };
  }

  private answered(message: string, code: number) {
    if (code) TipMsg.StrErr(message, code);
  }
  private told({ thecode, svrinfo, damage, rank, rankdata }: pbRewardBossUI) {
    this.answered('31.7', thecode);
    if (thecode || !svrinfo) return;
    // Set only by a complete answer to the page's query, not by '31.4'. Until then draw() prefers
    // the next boss.
    this.hasMsg = true;
    hunt.meet(svrinfo);
    // A missing ranking becomes an empty list, so draw() can map it without a check. The ranking
    // window is redrawn below from the same data.
    Object.assign(hunt, { damage, rank, best: rankdata?.players ?? [] });
    this.refresh();
    TipsRewardBossRank.getMe().redraw();
  }
  private fought({ thecode, rec, infos }: pbRewardBossFightRet) {
    this.answered('31.11', thecode);
    // An attack is played only if it succeeded and brought a record.
    if (!thecode && rec) CombatFieldRBBoss.getMe().playCombat(rec, infos);
  }

  // ---- schedule ---------------------------------------------------------------------------------

  private hourOfDay(hour: number): number {
    return TimerOfSvr.ChinaDayStart(serverNow()) + hour * HOUR;
  }
  /** Updates the state by China time, like everything with fixed hours. */
  private chkTime() {
    const now = serverNow();
    const [opens = 0, closes = 0] = bountyHours().map((hour) => this.hourOfDay(hour));
    // Sunday is 0 for getWeekDay() but 7 in the list of days.
    if (!bountyDays().includes(TimerOfSvr.getWeekDay() || 7)) this.state = State.closed;
    else if (now < opens) this.state = opens - now < HOUR ? State.soon : State.closed;
    else this.state = now < closes ? State.open : State.over;
  }
  private get untilChange(): number {
    const [opens = 0, closes = 0] = bountyHours();
    // While the hunt is open, the countdown runs to its end. In all other states it runs to the
    // next opening.
    if (this.state === State.open) return this.hourOfDay(closes) - serverNow();
    // The results are handled as milliseconds. An opening that has passed this week moves on by
    // seven days: one from an hour ago is 167 hours away. The smallest value is the next evening.
    const next = bountyDays()
      .map((day) => TimerOfSvr.CalLeftSecs(day, opens))
      .map((left) => (left > 0 ? left : left + 7 * 24 * HOUR));
    return Math.min(...next);
  }
  private tick(ms: number, text: string) {
    if (this.isOpen) this.uiView!.labTime.text = text;
    if (ms > 0) return;
    // At zero the state has changed. The refresh recomputes it, and its draw starts the next
    // countdown.
    this.refresh();
  }

  // ---- display ----------------------------------------------------------------------------------

  SendQueryMsg() {
    this.send2svr('31.6', { querytype: BountyAsk.page });
  }
  override Opened() {
    offerToSkip(this.uiView!.checkSkip, CombatFieldRBBoss.getMe(), 'bounty');
    this.draw();
    this.SendQueryMsg();
    // The server is asked repeatedly because other players' attacks also lower the boss's life.
    // look() skips the request while no hunt is open.
    mainTimer.loop(POLL_INTERVAL_MS, this, this.look);
  }
  private look() {
    if (this.state === State.open) this.SendQueryMsg();
  }
  override Closed() {
    // Stops both the polling and the countdown, which Opened() starts again.
    mainTimer.clear(this, this.look);
    this.timer.EndRun();
  }

  private get rule() {
    // Read anew each time, because the number of purchases depends on a value that can change
    // during play.
    return attacksOnBounties(GlobalRef.s_SomeMgr.GetVCnt(VipAddTime.VAT_RBBossBuyTime));
  }
  private get canAttack(): boolean {
    return this.state === State.open && triesLeft(hunt.tried, this.rule) > 0;
  }
  private refresh() {
    // The order matters: canAttack depends on the state and on the restored attacks, and the dots
    // depend on canAttack.
    this.chkTime();
    this.restoreTries();
    for (const dot of [RedEm.RedEm_BOSS_OFFER, RedEm.RedEm_GerenBoss]) {
      RedDotBinder.STip(this, dot, this.canAttack);
    }
    if (this.isOpen) this.draw();
  }
  /** Attacks come back during the evening, and set the dot again. */
  private restoreTries() {
    const now = serverSeconds();
    hunt.tried = comeBack(hunt.tried, this.rule, now);
    const next = nextTryAt(hunt.tried, this.rule);
    // Both times are in seconds, so 90 seconds become a delay of 90,000 ms. When no attack is due
    // to return, a timer left from before is cleared.
    if (next) mainTimer.once((next - now) * SECOND, this, this.refresh);
    else mainTimer.clear(this, this.refresh);
  }

  private draw() {
    const lay = this.uiView!;
    // Opened() draws without refresh(), so the state is brought up to date here as well.
    this.chkTime();
    const isOpen = this.state === State.open;
    lay.labState.text = WORDS[this.state];
    this.timer.StartRun(this.untilChange);
    // Attacks can be bought only during the hunt, so at other times no handler is passed.
    const buy = isOpen ? handler(this, this.ask, [BountyAsk.buy]) : undefined;
    lay.boxTries.setTries(hunt.tried, this.rule, buy);
    lay.btnChlg.disabled = !this.canAttack;
    lay.imgTip.visible = this.canAttack;
    const best = hunt.best.map(({ simpleinfo, damage }) => ({ name: simpleinfo!.myname, damage }));
    lay.listDmg.array = topDamage(best);
    // Before the first complete answer the next boss is shown, and afterwards the current one. If
    // the preferred one is missing, the current one is used, and without any the rest of the page
    // stays as it is.
    const boss = (this.hasMsg ? hunt.boss : hunt.next) ?? hunt.boss;
    if (!boss) return;
    nowActsOn(lay.btnChlg, boss.id);
    lay.boxModel.skin = largePortraitOf(boss.model);
    lay.labName.text = boss.name;
    // Outside the hunt the bar is full. During it, 2,500 of 10,000 gives 0.25 and "25%". Rounding
    // up keeps at least 1% on show while any life is left.
    lay.barHP.value = isOpen ? hunt.life / boss.maxhp : 1;
    lay.labHP.text = `${Math.ceil(lay.barHP.value * 100)}%`;
    lay.listChlg.array = thingsOf(boss.fightprize);
    lay.listKill.array = thingsOf(boss.killprize);
  }

  private ask(querytype: number) {
    // Buying and attacking share this lock, so a quick second tap doesn't send another request.
    // The regular queries go through SendQueryMsg() without it.
    if (this.requestLock.acquire()) this.send2svr('31.6', { querytype });
  }
  protected override taps(): Taps<'xuanshangboss'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnDetail: () => TipsRewardBossRank.getMe().TurnOn(),
      btnChlg: () => {
        // A new attack is requested only if the field didn't open by itself.
        if (!CombatFieldRBBoss.getMe().OpenByFighting()) this.ask(BountyAsk.attack);
      },
    };
  }
}
