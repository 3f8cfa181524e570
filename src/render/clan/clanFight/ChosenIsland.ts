/** The selected island: who is there, its guard, and possible actions. */

import { handler, mainTimer } from '#engine';
import { ClanBattlePlayerStat as State, WarAsk, WarEffort } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { SECOND } from '#utils/ms';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { Taps, Views } from '#views';
import type { Part } from '../../MgrCmn';
import { ClanFightSpeedUp } from './ClanFightSpeedUp';
import type { MgrClanFight } from './MgrClanFight';
import { MgrClanFightPlayers } from './MgrClanFightPlayers';
import type { Queues, Warrior } from './War';

type Lay = Views['clanFight/clanFightMain'];

const Text = {
  attackers: 200989,
  defenders: 200990,
  fights: 200985,
  nobody: 200978,
  minute: 100328,
};
const OURS = '#1c6b40';
const OTHERS = '#b01c28';
/** Font size and width of the guild's name, which shrinks to fit. */
const OWNER = { size: 25, room: 200 };
/** Safety margin added to the server's delay between two attacks on a guard. */
const MARGIN_MS = 600;
const PERIOD_MS = 490;

export class ChosenIsland implements Part<Lay> {
  /** 0 for none. */
  id = 0;
  /** Whether the player can march there. */
  private isWay = false;
  /** Whether the people there are loaded. */
  private isKnown = false;
  /** Island whose guard the player attacks automatically. */
  private attacked = 0;
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt1);

  constructor(private readonly battle: MgrClanFight) {
    this.timer.ListenFun = handler(this, this.drawTime);
  }

  taps(): Taps<'clanFight/clanFightMain'> {
    return { startMoveBtn: this.march, fightBotBtn: this.fightGuard, speedUpBtn: this.hurry };
  }
  private get lay(): Lay {
    return this.battle.uiView!;
  }
  private get war() {
    return this.battle.war;
  }

  bind() {
    const { fightList, defenseList, fightingList } = this.lay;
    for (const [page, list] of [fightList, defenseList, fightingList].entries()) {
      list.on('click', this, this.openQueues, [page]);
    }
  }
  /** After a fight, the player returns to the same island. */
  closed() {
    this.timer.EndRun();
    if (!GlobalRef.s_ClanBattleField.FInfo) this.lay.boxMap.clearTileClick();
  }

  /** Selects an island, or none with 0. */
  choose(id: number, isWay: boolean) {
    Object.assign(this, { id, isWay, isKnown: false });
    this.lay.queueBox.visible = id > 0;
    this.timer.EndRun();
    // The battlefield's state was requested when the page opened but never arrived.
    if (id && !this.war.fight && this.war.hasBegun) this.battle.refresh();
    this.ask();
    this.draw();
  }
  /** Requests the people there, which the battlefield's full state doesn't include. */
  ask() {
    const { id } = this;
    const area = this.war.fight?.areaid;
    if (!id || !area) return;
    this.battle.send2svr('31.49', { querytype: WarAsk.tile, parm1: id, parm2: area });
  }

  // ---- display ----------------------------------------------------------------------------------

  draw() {
    const { id, lay, war } = this;
    const row = GetLB('clan_war_field_cp').find(id);
    if (!row) return;
    this.isKnown ||= !!war.tiles[id]?.players;
    const { left, all } = war.guardsOf(id);
    lay.labQueueField.text = row.fieldName;
    const owner = war.tiles[id]?.ownerclanname || LT(Text.nobody);
    lay.labQueueOwner.text = owner;
    lay.labQueueOwner.fontSize = Math.min(OWNER.size, OWNER.room / owner.length);
    lay.labQueueOwner.color = war.own.includes(id) ? OURS : OTHERS;
    lay.progValue.value = left / all;
    lay.labQueueProg.text = `${left}/${all}`;
    lay.labAddScore.text = row.fieldScore + LT(Text.minute);
    this.drawQueues(war.queuesAt(id));
    this.drawButtons();
    this.drawTip();
  }

  private drawQueues({ attackers, defenders, duels }: Queues) {
    const { lay } = this;
    const heads = (all: readonly Warrior[], most: number) =>
      all.slice(0, most).map(({ headid }) => ({ head: { dataSource: { headId: headid } } }));
    lay.labQueueFight.text = `${LT(Text.attackers)} ${attackers.length}`;
    lay.labQueueDefense.text = `${LT(Text.defenders)} ${defenders.length}`;
    lay.labQueueFighting.text = `${LT(Text.fights)} ${duels.length}`;
    lay.fightList.array = heads(attackers, 2);
    lay.defenseList.array = heads(defenders, 3);
    lay.fightingList.array = duels.slice(0, 1);
    const fighting = duels.flatMap(({ fightPlayer, defense }) => [fightPlayer, defense]);
    lay.boxMap.showTileFightAni(this.id, fighting);
  }

  /** Shows one of three buttons, or none for spectators. */
  private drawButtons() {
    const { id, lay, war } = this;
    const { fighter } = war;
    const isThere = !!fighter && fighter.thestat !== State.KnockOut;
    const canFight = war.canFightGuard(id);
    const isComing = fighter?.thestat === State.Move && fighter.targetmapindex === id;
    lay.fightBotBtn.visible = isThere && canFight;
    lay.speedUpBtn.visible = isThere && isComing;
    lay.startMoveBtn.visible = isThere && !canFight && !isComing;
    lay.startMoveBtn.disabled = !this.isKnown || !this.isWay || !war.canMove(id);
    lay.fightBotBtn.disabled = war.isHeld(id) || this.attacked === id;
  }

  /** Shows the duration of the march, or how long the player is still busy. */
  private drawTip() {
    const { id, lay, war, isWay } = this;
    const { fighter } = war;
    const isHere = fighter?.onmapindex === id;
    const isBound = isHere || fighter?.targetmapindex === id;
    lay.imgTime.visible = lay.labQueueTime.visible = isHere || isWay;
    if (isWay && war.canMove(id)) {
      this.timer.EndRun();
      const steps = Math.max(0, lay.boxMap.selectTiles.length - 1);
      const ms = steps * GlobalID.getVal(GameValue.warStep) * SECOND;
      lay.labQueueTime.text = TimerOfSvr.FmtDateMs(LHelp.s_TFmt2, ms, true);
    } else if (fighter && isBound && this.attacked !== id) {
      this.timer.StartRun(war.timesOf(fighter).leftTime, PERIOD_MS);
    }
  }
  private drawTime(_ms: number, text: string) {
    this.lay.labQueueTime.text = text;
  }

  // ---- actions ----------------------------------------------------------------------------------

  private march() {
    const way = [...this.lay.boxMap.selectTiles];
    if (!way.length || !this.battle.mayAct()) return;
    this.battle.send2svr('31.49', { querytype: WarAsk.march, rep_parm32_1: way });
  }

  private fightGuard() {
    if (!this.battle.mayAct() || GlobalRef.s_ClanBattleField.OpenByFighting()) return;
    this.attackGuard(this.id);
  }
  private attackGuard(id: number) {
    this.battle.send2svr('31.49', { querytype: WarAsk.attackGuard });
    this.rest(id);
  }
  /** Starts automatic attacks on arrival. */
  landed(id: number) {
    if (!this.battle.isOpen || !this.lay.checkAutoFight.selected) return;
    // Already scheduled.
    if (mainTimer.has(this, this.goOn)) return;
    this.attacked = id;
    this.goOn();
  }
  private rest(id: number) {
    const pause = GlobalID.getVal(GameValue.warGuardPause) + MARGIN_MS;
    this.attacked = id;
    this.lay.fightBotBtn.disabled = true;
    this.timer.StartRun(pause, PERIOD_MS);
    mainTimer.once(pause, this, this.goOn);
  }
  /**
   * Repeats the attack while the option is on and nobody stands before the guard. Waits for energy
   * instead of letting the server refuse each attempt.
   */
  private goOn() {
    const { attacked, war } = this;
    this.attacked = 0;
    const canGoOn = this.lay.displayed && war.canFightGuard(attacked) && !war.isHeld(attacked);
    if (!canGoOn || !this.lay.checkAutoFight.selected || war.isOver) this.draw();
    else if (war.fighter!.spvalue < WarEffort.guard) this.rest(attacked);
    else this.attackGuard(attacked);
  }

  private hurry() {
    const { fighter } = this.war;
    if (fighter && this.battle.mayAct()) ClanFightSpeedUp.getMe().begin(fighter);
  }
  private openQueues(page: number) {
    const { attackers, defenders, duels } = this.war.queuesAt(this.id);
    if ([attackers, defenders, duels][page]!.length) MgrClanFightPlayers.getMe().open(page);
  }
}
