/** The guild boss: his remaining life, the damage ranking, and attacks. */

import { handler, type Label, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import {
  bossTries,
  cheerLevel,
  cheerPrice,
  cheerRow,
  forAttack,
  forKill,
} from '#logic/entity/guildBoss';
import { thingsOf } from '#logic/entity/ItemTool';
import { triesLeft } from '#logic/entity/tries';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { stReturnClanBossDamageRank, stSyncClanBossInfo } from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow, serverSeconds } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { largePortrait } from '../boss/portraitOf';
import { MgrCmn } from '../MgrCmn';
import { ifSamePrice } from '../msgBox/ifSamePrice';
import { LayTipCost } from '../msgBox/LayTipCost';
import { nowActsOn } from '../runtime/nowActsOn';
import { topDamage } from '../runtime/topDamage';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { isMember } from './membership';
import { TipsClanBossRank } from './TipsClanBossRank';
import { TipsClanBossRwd } from './TipsClanBossRwd';

/** Interval in ms at which the boss's state is reloaded. */
const REFRESH_INTERVAL = 10 * SECOND;
/**
 * A text id, like the next constants. This one goes to PanelIntro, NOBODY_YET goes to TipMsg, and
 * the group after them is turned into words by LT.
 */
const RULES = 100082;
const NOBODY_YET = 101238;
const [SPEND, INGOTS, RAISE, BEGIN, ITS_EFFECT] = [100853, 100307, 100488, 100489, 100490];
/**
 * Keeps its leading '#' because cStr and FmtHtm take it that way; cheer() cuts the '#' off where
 * it rewrites colours inside a description.
 */
const STRONG = '#d0620b';
/** How many bosses before and after the current one are shown. */
const [BEFORE, AFTER] = [4, 3];

/**
 * A row carries two numbers that must not be mixed up. `id` is the place in the sequence and is
 * compared with `index`, while `bossID` is what requests carry and what m_Rank is keyed by.
 */
type Boss = Row<'banghuiboss_cp'>;

/**
 * Two server messages feed the page: '6.45' brings the player's own state with the current index,
 * and '6.84' brings the ranking of one boss. Selecting a boss asks for its ranking, and DrawInfo
 * then shows whatever is stored for the chosen one, so a redraw is possible before the answer has
 * come.
 */
export class MgrClanBoss extends MgrCmn<Views['guildboss']> {
  override readonly opensWith = FunctionID.FID_CBoss;
  /**
   * Undefined until the first '6.45'. The getters below then fall back to boss 1, no cheering and
   * no used or bought tries.
   */
  private m_Data: stSyncClanBossInfo | undefined;
  /** The latest ranking of each boss. */
  private readonly m_Rank = new Map<number, stReturnClanBossDamageRank>();
  /**
   * The selected table row itself, not a copy: DrawInfo recognises the last boss by comparing
   * references. Undefined until the list first reports a selection.
   */
  private chosen: Boss | undefined;
  /**
   * Counts down the time left of the cheering. drawCheer starts and stops it, and RunTime receives
   * its ticks.
   */
  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[mm]:[ss]');

  constructor() {
    super(view('guildboss'));
  }

  override MgrInit() {
    this.m_Timer.ListenFun = handler(this, this.RunTime);
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_ClanMgr);
  }
  protected override takes(): Takes {
    return {
      '6.45': this.SyncData,
      '6.84': this.SyncRank,
      gradedClan: this.ChkRD,
      UIE_ConInited: this.ChkRD,
    };
  }

  private SyncData(data: stSyncClanBossInfo) {
    // Has to be worked out before m_Data is overwritten, as both sides would otherwise be equal. A
    // changed index moves the window of bosses, so the list must be rebuilt; with the same index a
    // redraw keeps the player's selection.
    const isNext = data.index !== this.m_Data?.index;
    this.m_Data = data;
    this.ChkRD();
    // The red dots above are updated even while the page is closed; what follows needs the view.
    if (!this.isOpen) return;
    if (isNext) this.AutoSel();
    else this.DrawInfo();
  }
  private SyncRank(ranking: stReturnClanBossDamageRank) {
    // Stored even while the page is closed, and for whichever boss the message names. A later
    // ranking of the same boss replaces the earlier one.
    this.m_Rank.set(ranking.bossId, ranking);
    if (this.isOpen) this.DrawInfo();
  }

  // ---- opening and selection --------------------------------------------------------------------

  override CanOpen(): boolean {
    return super.CanOpen() && isMember();
  }
  override InitLay() {
    const { listBoss, imgNext, imgPrev } = this.uiView!;
    BindLSTip(listBoss, imgNext, imgPrev);
    listBoss.selectHandler = handler(this, this.OnSel);
  }
  override BeforeTurnOn() {
    this.AutoSel();
  }
  override Opened() {
    // Closed() clears the loop with the same pair of `this` and `look`; the two calls must stay in
    // step, or the requests would go on after closing.
    mainTimer.loop(REFRESH_INTERVAL, this, this.look);
  }
  override Closed() {
    mainTimer.clear(this, this.look);
  }
  /** Reloads the boss, who is attacked by others too. */
  private look() {
    // Sends only the request. The answer arrives as '6.84' and is drawn by SyncRank.
    if (this.chosen) this.send2svr('6.80', { bossId: this.chosen.bossID });
  }

  /** Selects the current boss. */
  private AutoSel() {
    const { listBoss } = this.uiView!;
    const around = this.bosses;
    // The position within the shown window, not the boss number. If ids run from 1 without gaps,
    // index 10 gives the bosses 6 to 13 and position 4, and index 2 gives 1 to 5 and position 1.
    const index = around.findIndex(({ id }) => id === this.index);
    listBoss.array = around.map((boss) => this.headOf(boss));
    // From boss 5 on, the current boss stays at position 4, so the new position often equals the
    // old one. Going through -1 makes the next assignment a real change, so that OnSel can pick up
    // the new boss.
    listBoss.selectedIndex = -1;
    listBoss.selectedIndex = index;
    // Leaves one defeated boss in sight before the current one; the maximum keeps the first boss
    // from giving -1.
    listBoss.scrollTo(Math.max(0, index - 1));
  }
  private OnSel(at: number) {
    // Ignores the -1 that AutoSel sets in passing, which would otherwise look up a row that does
    // not exist.
    if (at < 0) return;
    // `bosses` is computed again here, so the position is only right while the list was filled for
    // the same index. SyncData ensures that by calling AutoSel when the index changes on an open
    // page.
    this.chosen = this.bosses[at]!;
    this.look();
    this.DrawInfo();
  }

  private get index(): number {
    return this.m_Data?.index ?? 1;
  }
  /** The last defeated bosses, the current one, and the next ones. */
  private get bosses(): Boss[] {
    // Both ends are included, which gives at most eight rows. Near either end of the table the
    // filter simply finds fewer.
    const [from, to] = [this.index - BEFORE, this.index + AFTER];
    return CmnTable.GetLBList('banghuiboss_cp').filter(({ id }) => id >= from && id <= to);
  }

  protected override taps(): Taps<'guildboss'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnChlg: () => this.attack(true),
      btnAuto: () => this.attack(false),
      btnBuff: this.cheer,
      btnDetail: this.openRanking,
      btnRwd: this.openRewards,
    };
  }

  /** `battle` plays the fight instead of only showing the result. */
  private attack(battle: boolean) {
    // When OpenByFighting returns true, no request is sent. The automatic attack skips this check.
    if (battle && GlobalRef.s_ClanBossField.OpenByFighting()) return;
    this.send2svr('6.46', { battle });
  }
  private buyTry() {
    this.send2svr('6.85');
  }

  private openRanking() {
    const { chosen: boss } = this;
    const infos = boss && this.m_Rank.get(boss.bossID)?.infos;
    // An absent ranking and an empty one both lead to the message. openRewards differs: it opens
    // in either case, with an empty list.
    if (boss && infos?.length) TipsClanBossRank.getMe().open({ boss, infos });
    else TipMsg.messageLocal(NOBODY_YET);
  }
  private openRewards() {
    const { chosen: boss } = this;
    const infos = boss && this.m_Rank.get(boss.bossID)?.infos;
    if (boss) TipsClanBossRwd.getMe().open({ boss, infos: infos ?? [] });
  }

  // ---- cheering ---------------------------------------------------------------------------------

  private get cheered(): number {
    // Computed from the server's clock at each read, so the level can fall back without a new
    // message.
    return this.m_Data ? cheerLevel(this.m_Data, serverSeconds()) : 0;
  }

  /** At the highest level there is nothing to ask: the server refuses it. */
  private cheer() {
    const level = this.cheered;
    const next = cheerRow(level + 1);
    // Without a further row there is no price or effect to show, so the request goes out without a
    // dialog.
    if (!next) return this.buyCheer();
    const word = LT(level ? RAISE : BEGIN);
    // A function rather than a number, so that the level is read again at each call. ifSamePrice
    // gets it together with the purchase and a way to ask anew through cheer().
    const price = () => cheerPrice(this.cheered);
    const buy = () => this.buyCheer();
    // The description brings its own colours for the page; these are replaced to suit the dialog.
    // For example, `c:ffffff` becomes `c:d0620b`.
    const effect = next.desc.replace(/c:\w{6}/g, `c:${STRONG.slice(1)}`);
    LayTipCost.getMe().open({
      desc:
        LT(SPEND) +
        cStr(`${price()}${LT(INGOTS)}`, STRONG) +
        `${word}鼓舞？<br/>${word}${LT(ITS_EFFECT)}` +
        StrUtils.FmtHtm(effect, STRONG, 24),
      confirm: word,
      fun: ifSamePrice(price, buy, () => this.cheer()),
    });
  }
  private buyCheer() {
    this.send2svr('6.58');
  }

  // ---- drawing ----------------------------------------------------------------------------------

  private headOf({ id, desc }: Boss) {
    return {
      head: { dataSource: { headId: `head_${figureOf(id)}` }, gray: id < this.index },
      beaten: { visible: id < this.index },
      name: desc,
    };
  }

  private DrawInfo() {
    const lay = this.uiView!;
    const boss = this.chosen;
    // Nothing is chosen before the list has reported its first selection, although messages may
    // already ask for a redraw.
    if (!boss) return;
    const isNow = boss.id === this.index;
    lay.boxModel.skin = largePortrait(figureOf(boss.id));
    lay.boxModel.gray = boss.id < this.index;
    lay.labName.text = boss.desc;
    // The last boss returns after each defeat.
    const isLast = boss === CmnTable.GetLBList('banghuiboss_cp').at(-1);
    lay.labChapter.text = isLast ? '最后一位' : `第${boss.id}位`;
    this.DrawPercent(boss);
    lay.listChlg.array = thingsOf(forAttack);
    lay.listKill.array = thingsOf(forKill);
    const { daily: used = 0, buy: bought = 0 } = this.m_Data ?? {};
    lay.boxTries.setTries({ used, bought }, bossTries(), handler(this, this.buyTry));
    // Attacks always go to the current boss, as the request names none. Both buttons are therefore
    // off while another boss is being viewed, and also when no tries are left.
    lay.btnChlg.disabled = lay.btnAuto.disabled = !isNow || !this.left;
    nowActsOn(lay.btnChlg, this.index);
    lay.imgTip.visible = isNow && this.left > 0;
    this.drawCheer();
  }

  private get left(): number {
    const { daily: used = 0, buy: bought = 0 } = this.m_Data ?? {};
    return triesLeft({ used, bought }, bossTries());
  }

  /** Remaining life and top three of a boss. */
  private DrawPercent(boss: Boss) {
    const { barHP, labHP, listDmg } = this.uiView!;
    const ranking = this.m_Rank.get(boss.bossID);
    const isBeaten = boss.id < this.index;
    // A defeated boss counts as empty whatever its stored ranking says. Otherwise the life is only
    // calculated while `Ing` is set; without a ranking or without `Ing` the bar is full.
    const life = isBeaten ? 0 : ranking?.Ing ? ranking.bosshp / boss.maxhp : 1;
    barHP.value = life;
    // Rounded up so that a living boss does not show 0%: 1 of 1000 life points gives 0.1, shown as
    // 1%.
    labHP.text = `${Math.ceil(life * 100)}%`;
    const best = ranking?.infos.map(({ szname: name, damage }) => ({ name, damage }));
    listDmg.array = topDamage(best ?? []);
  }

  private drawCheer() {
    const { htmlBuff, labTime, btnBuff } = this.uiView!;
    const level = this.cheered;
    // Without any cheering the first level's effect is shown, as a preview of what can be bought.
    const row = cheerRow(Math.max(1, level))!;
    htmlBuff.innerHTML = StrUtils.FmtHtm(row.desc, '#fff5e3', 22);
    labTime.visible = level > 0;
    btnBuff.label = level ? LT(RAISE) : '鼓舞';
    // `buffSec` is a moment in seconds, while the timer takes a remaining span in ms, hence the
    // factor before the server time is subtracted.
    if (level) this.m_Timer.StartRun(this.m_Data!.buffSec * SECOND - serverNow());
    else this.m_Timer.EndRun();
  }
  private RunTime(ms: number, text: string) {
    const time: Label | undefined = this.uiView?.labTime;
    if (time) time.text = text;
    // At zero the level is read again instead of being assumed to be 0; drawCheer then hides the
    // time and ends the timer if the cheering is over.
    if (ms <= 0 && this.isOpen) this.drawCheer();
  }

  private ChkRD() {
    // Reads the raw index, not the getter, whose fallback of 1 would light the dot before any data
    // has arrived.
    const can = !!ClanDataMgr.ClanName && !!this.m_Data?.index && this.left > 0;
    RedDotBinder.STip(this, RedEm.RedEm_Clan4, can);
    // MgrClanRenwu and MgrClanSkill set this dot as well, each passing itself as the first
    // argument.
    RedDotBinder.STip(this, RedEm.RedEm_Clan1, can);
  }
}

const FIRST_FIGURE = 2011;
const FIGURES = 4;
/**
 * The pictures repeat after four bosses: boss 1 gives 2011, boss 4 gives 2014 and boss 5 gives
 * 2011 again. The subtraction is needed because bosses count from 1.
 */
const figureOf = (boss: number) => FIRST_FIGURE + ((boss - 1) % FIGURES);
