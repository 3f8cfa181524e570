/**
 * The guild war's battlefield. All screens of the war send and receive through this manager; `War`
 * stores the state, and `WarScreen` displays it.
 */

import { WarAsk, WarChange, WarNotice } from '#enmu/clan';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OnlyId } from '#logic/net/onlyId';
import type {
  pbCLanBattleMainUI,
  pbClanBattleDetailOnTarget,
  pbClanBattleEndMsg,
  pbClanBattleFieldInfoChange,
  pbClanBattleFightUI,
  pbClanBattlePlayerInfoChange,
  pbClanBattleRet,
  pbPublicClanBattleNotice,
} from '#netData';
import { SECOND } from '#utils/ms';
import { playerName } from '#utils/playerName';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';
import { TipMsg } from '../../tips/TipMsg';
import { ClanCommingEnemy } from './ClanCommingEnemy';
import { ClanFightEnd } from './ClanFightEnd';
import { MgrPlayerDetail } from './MgrPlayerDetail';
import { stateIcon } from './states';
import { War, type Warrior } from './War';
import { WarScreen } from './WarScreen';

const Text = {
  over: 200994,
  lineUpSet: 200988,
  arrived: 201004,
  guardAttacked: 201005,
  hurried: 201007,
} as const;

/** Refusal codes of "31.50" with seconds to wait. */
const TOO_SOON = 45;
/** Refusal code for a defeat by a guard. */
const LOST = 60;
const WEEK = 7;
const FULL_ENERGY = 100;

export class MgrClanFight extends MgrCmn<Views['clanFight/clanFightMain']> {
  override readonly opensWith = FunctionID.FID_CBattle;
  readonly war = new War();
  readonly screen = new WarScreen(this);
  /** Name of the player's attacker during the fight. */
  private attacker = '';

  constructor() {
    super(view('clanFight/clanFightMain'));
  }

  protected override listeners() {
    return [this.screen, this.screen.island, this.screen.chart];
  }
  protected override takes(): Takes {
    return {
      '31.50': this.answered,
      '31.51': this.syncMainUIData,
      '31.53': this.syncFightNotice,
      '31.54': this.sysFightInfos,
      '31.55': this.fieldInfoChange,
      '31.57': this.showPlayer,
      '31.60': this.sysPlayersInfos,
      '31.69': this.takeResult,
      GoResetLogin: () => this.war.forgetBattlefield(),
    };
  }

  // ---- queries from the war's other screens -----------------------------------------------------

  /** Weekday of the current or next war, from 1 for Monday; above 7 it is next week. */
  getWhichDay(): number {
    const days = [GameValue.warDay, GameValue.secondWarDay]
      .map(GlobalID.getVal)
      .sort((a, b) => a - b);
    const today = TimerOfSvr.getWeekDay();
    return days.find((day) => day >= today) ?? WEEK + days[0]!;
  }
  /** Remaining life of a hero in the line-up of someone at the selected island, from 0 to 1. */
  getPlayerCardHp(id: OnlyId | undefined, position: number): number {
    return this.war.lifeAt(this.screen.openTile, id, position);
  }
  /** Whether both guild and player take part. */
  get isEnrolled(): boolean {
    return this.war.isEnrolled;
  }
  /** Progress of someone's march, fight or revival: `leftTime` in ms, the others in seconds. */
  getPlayerLeftTime(warrior: Warrior) {
    return this.war.timesOf(warrior);
  }
  /** The picture of a state, a value of `ClanBattlePlayerStat`. */
  getStateIcon(state: number): string {
    return stateIcon({ thestat: state });
  }
  /** Whether guards are attacked automatically. */
  get attacksGuards(): boolean {
    return !!this.uiView?.checkAutoFight.selected;
  }
  canAttack(foe: Warrior | undefined): boolean {
    return this.war.canAttack(foe, this.screen.openTile);
  }

  // ---- used by map and list cells ---------------------------------------------------------------

  /** Shows everyone on the way to islands of the guild. */
  showEnemyPanel() {
    ClanCommingEnemy.getMe().open([...this.war.enemies.values()]);
  }
  removeComingEnemy() {
    if (this.screen.endWarning()) this.war.enemies.clear();
  }

  // ---- requests ---------------------------------------------------------------------------------

  /** Requests the war's state, unless the player hasn't unlocked wars. */
  refresh(always = true) {
    if (this.isUnlocked && (this.isOpen || always))
      this.send2svr('31.49', { querytype: WarAsk.main });
  }
  /** Returns whether actions are possible now, and informs the player if not. */
  mayAct(): boolean {
    if (this.war.isOver) TipMsg.messageLocal(Text.over);
    return !this.war.isOver;
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, {
      noShield: true,
      hideSheildTip: true,
      hidesChat: true,
    });
    this.screen.bind();
  }
  /** Changes aren't received while the page is closed. */
  override Opened() {
    this.screen.opened();
    this.refresh();
  }
  override Closed() {
    this.screen.closed();
  }
  /** The state of the chosen island is outdated. */
  override resendRequests() {
    this.screen.closeTile();
    super.resendRequests();
  }

  // ---- server messages --------------------------------------------------------------------------

  private answered({ retcode, querytype, parm1 }: pbClanBattleRet) {
    const hasFought = querytype === WarAsk.attackGuard && (!retcode || retcode === LOST);
    // The player is about to see who wins.
    if (hasFought && GlobalRef.s_ClanBattleField.FInfo) return;
    if (retcode) {
      const wait = retcode === TOO_SOON && parm1 ? (parm1 / SECOND).toFixed(2) : undefined;
      TipMsg.StrErr('31.50', retcode, wait ? { nParam1: wait, nParam2: 0 } : undefined);
      return;
    }
    const told: Record<number, number> = {
      [WarAsk.lineUp]: Text.lineUpSet,
      [WarAsk.attackGuard]: Text.guardAttacked,
      [WarAsk.hurry]: Text.hurried,
    };
    if (told[querytype]) TipMsg.messageLocal(told[querytype]);
    // The answer doesn't contain the new state.
    if (querytype === WarAsk.signUp || querytype === WarAsk.lineUp) this.refresh();
  }

  private syncMainUIData(main: pbCLanBattleMainUI) {
    this.war.takeMain(main);
    if (!this.isOpen) return;
    if (this.war.hasBegun) this.send2svr('31.49', { querytype: WarAsk.battlefield });
    this.screen.drawUI();
    this.showResult();
  }

  private sysFightInfos(fight: pbClanBattleFightUI) {
    const isKnown = this.war.takeFight(fight);
    if (!isKnown || !this.isOpen) return;
    this.screen.drawBattlefield(fight);
    this.screen.island.ask();
    this.march(fight.movingplayers);
    if (!fight.playerinfo) return;
    this.screen.drawMe(fight.playerinfo);
    // The arrival may have been missed while disconnected or in the city.
    this.screen.island.landed(fight.playerinfo.onmapindex);
  }

  private fieldInfoChange({ fieldinfo }: pbClanBattleFieldInfoChange) {
    if (!this.isOpen || !fieldinfo || !this.war.fight) return;
    this.war.takeTile(fieldinfo);
    this.screen.drawTile(this.war.tiles[fieldinfo.fieldidx]!);
  }

  private sysPlayersInfos({ players, changeType }: pbClanBattlePlayerInfoChange) {
    this.tellOfAttack(players, changeType);
    if (!this.isOpen || !this.war.fight) return;
    for (const warrior of players) {
      this.war.takePlayer(warrior, this.screen.openTile);
      if (changeType === WarChange.hurry) this.screen.hurryMarch(warrior);
      if (warrior.onlyid === this.war.me?.onlyid) this.takeMe(warrior, changeType);
    }
    if (changeType === WarChange.march) this.march(players);
    if (changeType === WarChange.hurry) this.warn(players);
    this.screen.drawQueues();
  }
  /** Informs the attacked player about the attacker and the result, on any screen. */
  private tellOfAttack([warrior, foe]: readonly Warrior[], change: number) {
    const me = LoginDefine.s_LoginOnlyID;
    if (change === WarChange.fight && foe?.onlyid === me) {
      this.attacker = playerName(warrior!.name);
      TipMsg.message(`${this.attacker}向你出手了`);
    }
    const isOver = change === WarChange.fightEnd || change === WarChange.death;
    if (!isOver || warrior?.onlyid !== me || !this.attacker) return;
    const hasLost = change === WarChange.death;
    TipMsg.message(hasLost ? `${this.attacker}赢了你，歇一会儿再来` : `你挡住了${this.attacker}`);
    this.attacker = '';
  }
  private takeMe(me: Warrior, change: number) {
    this.war.takeMe(me);
    this.screen.drawMe(me);
    if (change === WarChange.arrival) {
      TipMsg.messageLocal(Text.arrived);
      this.screen.island.landed(me.onmapindex);
    }
    if (change !== WarChange.revival) return;
    this.screen.revived();
    this.takeEnergy(FULL_ENERGY);
  }
  private march(marching: readonly Warrior[]) {
    for (const one of marching) this.screen.drawMarch(one);
    this.warn(marching);
  }
  private warn(marching: readonly Warrior[]) {
    const enemy = this.war.takeMarching(marching);
    if (enemy) this.screen.warnOf(enemy);
  }
  private takeEnergy(energy: number) {
    this.war.takeEnergy(energy);
    this.screen.drawEnergy(energy);
  }

  private syncFightNotice({ noticetype, parm1, parm2, parmstr_1 }: pbPublicClanBattleNotice) {
    if (noticetype === WarNotice.begins) this.refresh();
    if (!this.isOpen) return;
    if (noticetype === WarNotice.energy) this.takeEnergy(parm1);
    if (noticetype === WarNotice.guards && parm1 && this.war.tiles[parm2]) {
      this.war.takeGuards(parm2, parm1);
      this.screen.drawTile(this.war.tiles[parm2]);
    }
    if (noticetype === WarNotice.knockedOut) {
      this.war.knockOut(parmstr_1);
      this.screen.drawUI();
    }
  }

  private showPlayer(detail: pbClanBattleDetailOnTarget) {
    if (detail.tardis) MgrPlayerDetail.getMe().open(detail);
  }
  private takeResult(result: pbClanBattleEndMsg) {
    this.war.result = result;
    this.showResult();
  }
  /** If the player is still watching a fight, the result waits until the page is open again. */
  private showResult() {
    const { result, main } = this.war;
    if (!result || !this.isOpen || !main?.claninfo) return;
    this.war.result = undefined;
    ClanFightEnd.getMe().open(result);
  }
}
