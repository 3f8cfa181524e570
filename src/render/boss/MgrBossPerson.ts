/**
 * Personal bosses. Once beaten, a boss can be swept a few times a day without a fight. Subclasses
 * have their own type, field and red dot.
 */

import { handler, type ViewClass } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { GlobalData } from '#logic/data/GlobalData';
import { bossSweeps, OwnBoss, OwnBossAsk } from '#logic/entity/bosses';
import { thingsOf } from '#logic/entity/ItemTool';
import { triesLeft } from '#logic/entity/tries';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbPersonalBossInfo, pbPersonalBossLog } from '#netData';
import { pairsOf } from '#utils/pairs';
import { LT, recommendedPower, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import type { FProcMgr } from '../battle/FProcMgr';
import { MgrCmn } from '../MgrCmn';
import { CONFIRM, LayTipCost } from '../msgBox/LayTipCost';
import { RequestLock } from '../RequestLock';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { powerOf, teamOf } from '../windows/FightWindow';
import { largePortraitOf } from './portraitOf';

const RULES = 260600;
/** Full life in messages, which use ten-thousandths. */
const WHOLE = 10_000;

type Boss = Row<'vipboss_cp'>;

export class MgrBossPerson extends MgrCmn<Views['gerenboss']> {
  /**
   * Together with the table type and the log type, bossType selects this page's bosses everywhere:
   * in the table, in the log and in requests to the server. A subclass that overrides it gets its
   * own set of bosses from the same code.
   */
  override readonly opensWith = FunctionID.FID_Boss;
  readonly bossType: number = OwnBoss.PERSONAL;
  protected readonly dot: number = RedEm.RedEm_BOSS_PERSON;
  protected readonly rules: number = RULES;
  /**
   * Entries are looked up by boss type first and boss index second, the order in which logOf
   * passes them.
   */
  private readonly log = new Entries<pbPersonalBossInfo>('bosstype', 'bossindex');
  private swept = 0;
  /**
   * Set by choose when the list selects a boss. Drawing, fighting and asking rely on it, so
   * showBosses has to run before them.
   */
  private chosen: Boss | undefined;
  private readonly requestLock = new RequestLock();

  constructor(scene: ViewClass<Views['gerenboss']> = view('gerenboss')) {
    super(scene);
  }

  protected get field(): FProcMgr {
    return GlobalRef.s_PBossField;
  }
  /** Number of sweeps used today. */
  protected sweptOf(log: pbPersonalBossLog): number {
    return log.dailysweeptimes;
  }

  protected override takes(): Takes {
    return {
      '28.48': this.sync,
      UIE_ConInited: this.ChkRD,
      UIE_MainPLev: this.onLevelUp,
      UIE_VipLevChange: this.onLevelUp,
    };
  }
  /** A level-up may unlock more bosses. */
  private onLevelUp() {
    this.ChkRD();
    if (this.isOpen) this.showBosses();
  }
  /**
   * Moves on to the next boss only when the number of beaten bosses has changed. Any other message
   * redraws the chosen boss, so that the player's selection stays where it is.
   */
  private sync(log: pbPersonalBossLog) {
    // Has to be read before the update, because count is computed from the log. Read afterwards,
    // it would equal the new count and the page would never move on.
    const hadWon = this.count;
    this.log.update(log.log);
    this.swept = this.sweptOf(log);
    this.ChkRD();
    // The red dot is updated even while the page is closed. The rest needs no catching up, as
    // BeforeTurnOn fills the list from the log.
    if (!this.isOpen) return;
    if (this.count === hadWon) this.draw();
    else this.showBosses();
  }

  // ---- progress ---------------------------------------------------------------------------------

  private logOf({ id }: Boss) {
    return this.log.get(this.bossType, id);
  }
  /**
   * A boss without a log entry counts as not beaten.
   */
  private isBeaten(boss: Boss): boolean {
    return !!this.logOf(boss)?.isdone;
  }
  private get count(): number {
    return this.log.all.filter(({ isdone }) => isdone).length;
  }
  /**
   * Sweeps left today, shared by all bosses of this type. The total depends on the type, and no
   * bought tries are added.
   */
  private get m_TotTime(): number {
    return triesLeft({ used: this.swept, bought: 0 }, bossSweeps(this.bossType));
  }
  /** Whether the player's level is high enough. Otherwise the boss can't be fought. */
  protected canFight({ reqLev }: Boss): boolean {
    return GlobalData.MyLev() >= reqLev;
  }

  /** Text of the boss's requirement. */
  protected requirementOf({ reqLev }: Boss): string {
    return StrUtils.ToLev(reqLev);
  }

  /**
   * A boss out of reach shows its requirement in place of its name, such as 30级 for level 30.
   */
  protected nameInList(boss: Boss): string {
    return this.canFight(boss) ? boss.name : this.requirementOf(boss);
  }

  /**
   * Lights the red dot if a boss can be swept, or a new one isn't stronger than the player's team.
   */
  private ChkRD() {
    const power = powerOf(teamOf());
    const bosses = this.all.filter((boss) => this.canFight(boss));
    // For a new boss with a cp of 5000, a team of exactly 5000 is enough. For a beaten boss
    // strength doesn't matter, just whether a sweep is left.
    const waits = bosses.some((boss) => {
      return this.isBeaten(boss) ? this.m_TotTime > 0 : power >= boss.cp;
    });
    // Both dots get the same result: the one of this page, which subclasses replace, and one that
    // is the same for all of them.
    for (const dot of [this.dot, RedEm.RedEm_GerenBoss]) {
      RedDotBinder.STip(this, dot, waits);
    }
  }

  /**
   * The table's entries are grouped by boss type, and a group without this type adds nothing.
   * Positions in the result are also positions in the list, which is how choose finds the row.
   */
  private get all(): readonly Boss[] {
    const { bossType } = this;
    return CmnTable.GetLBList('vipboss_cp').flatMap((types) => types[bossType] ?? []);
  }

  // ---- display ----------------------------------------------------------------------------------

  override InitLay() {
    const { listBoss, imgNext, imgPrev } = this.uiView!;
    BindLSTip(listBoss, imgNext, imgPrev);
    listBoss.selectHandler = handler(this, this.choose);
  }
  override BeforeTurnOn() {
    this.showBosses();
  }

  /** Selects the next boss that can be fought, or else the last one beaten. */
  private showBosses() {
    const { listBoss } = this.uiView!;
    const { all } = this;
    const next = all.findIndex((boss) => this.canFight(boss) && !this.isBeaten(boss));
    const last = all.findLastIndex((boss) => this.isBeaten(boss));
    // If bosses 0 to 2 are beaten and 3 is within reach, this gives 3. If 3 is still locked, next
    // is -1 and the last beaten one, 2, is taken. With nothing beaten and nothing within reach,
    // both are -1 and the first boss is shown.
    const index = Math.max(0, next < 0 ? last : next);
    listBoss.array = all.map((boss) => ({
      head: {
        dataSource: { headId: boss.icon },
        gray: this.isBeaten(boss) || !this.canFight(boss),
      },
      beaten: { visible: this.isBeaten(boss) },
      name: this.nameInList(boss),
    }));
    // Clearing the selection first makes the next line count as a change even if the index is the
    // same as before, so that choose runs and draws the boss with its new state.
    listBoss.selectedIndex = -1;
    listBoss.selectedIndex = index;
    // Keeps up to two earlier bosses in view: index 5 scrolls to 3, while 0, 1 and 2 scroll to the
    // start.
    listBoss.scrollTo(Math.max(0, index - 2));
  }
  private choose(index: number) {
    // showBosses passes through -1 when it clears the selection.
    if (index < 0) return;
    this.chosen = this.all[index]!;
    this.draw();
  }

  private draw() {
    const boss = this.chosen!;
    const lay = this.uiView!;
    const isBeaten = this.isBeaten(boss);
    lay.boxModel.skin = largePortraitOf(boss.model);
    lay.labName.text = boss.name;
    lay.labChapter.text = this.requirementOf(boss);
    this.drawLife(boss);
    lay.Desc.text = boss.desc;
    lay.labCP.text = recommendedPower(boss.cp);
    lay.labRwds.text = isBeaten ? '扫荡奖励' : '首胜奖励';
    lay.listChlg.array = thingsOf(isBeaten ? boss.cleanrwd : boss.rwd);
    const canFight = this.canFight(boss);
    lay.btnChlg.label = canFight ? '挑战' : `${this.requirementOf(boss)}可挑战`;
    lay.btnChlg.disabled = isBeaten || !canFight;
    lay.btnQuick.label = isBeaten ? `扫荡 剩${this.m_TotTime}次` : '直接击败';
    // The button has two roles. For a beaten boss it sweeps, as long as sweeps are left. For a new
    // one it kills for ingots, which the table must allow and the player's level too.
    lay.btnQuick.disabled = isBeaten ? !this.m_TotTime : !boss.cleanabel || !canFight;
    lay.imgTipQuick.visible = isBeaten && this.m_TotTime > 0;
  }
  /** Shows the boss's remaining life after the player's best attempt. */
  private drawLife(boss: Boss) {
    const { barHP, labHP } = this.uiView!;
    // Without an entry there was no attempt yet, so life is full.
    const left = this.logOf(boss)?.hpper ?? WHOLE;
    barHP.value = left / WHOLE;
    // Rounded up, so that a boss with a sliver of life doesn't show 0%: 1 of 10,000 gives 1%. At
    // 9,950 the result is 100, and the plain text without a best attempt is shown.
    const percent = Math.ceil((100 * left) / WHOLE);
    if (this.isBeaten(boss)) labHP.text = '已击败';
    else labHP.text = percent < 100 ? `最好一次，他还剩${percent}%` : '100%';
  }

  protected override taps(): Taps<'gerenboss'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(this.rules),
      btnChlg: this.fight,
      btnQuick: () => {
        if (this.isBeaten(this.chosen!)) this.ask(OwnBossAsk.sweep);
        else this.askToKill();
      },
    };
  }

  private fight() {
    // The server is asked for a fight only if OpenByFighting returns a falsy value.
    if (!this.field.OpenByFighting()) this.ask(OwnBossAsk.fight);
  }
  private askToKill() {
    const boss = this.chosen!;
    const { cleanCost, name } = boss;
    // The price is the second number of the first pair: [2, 50] gives 50. Without any pair it is
    // 0.
    const [[, price = 0] = []] = pairsOf(cleanCost);
    // A late answer may have selected the next boss by the time the player agrees.
    const fun = handler(this, this.ask, [OwnBossAsk.kill, boss]);
    LayTipCost.getMe().open({
      desc: `花费${price}元宝，直接击败${name}？`,
      confirm: LT(CONFIRM),
      fun,
    });
  }
  /**
   * While the lock is held, further requests are dropped without a message. The default boss is
   * the one chosen at the time of the call, so a delayed call has to pass its own.
   */
  private ask(opttype: number, boss = this.chosen!) {
    if (!this.requestLock.acquire()) return;
    this.send2svr('28.47', { opttype, bossindex: boss.id, bosstype: this.bossType });
  }
}
