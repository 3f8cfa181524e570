/**
 * The guild war's battlefield, and the one place through which all its screens ask and hear of the war: `War` knows how
 * it stands, `WarScreen` shows it.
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
import { War, type Warrior } from './War';
import { WarScreen } from './WarScreen';

const Text = {
  over: 200994,
  lineUpSet: 200988,
  arrived: 201004,
  guardAttacked: 201005,
  hurried: 201007,
  attacked: 251002,
  defeated: 251003,
  resisted: 251004,
} as const;

/** What else "31.50" says of a refusal: the seconds until it may be tried again. */
const TOO_SOON = 45;
const WEEK = 7;
const FULL_ENERGY = 100;

export class MgrClanFight extends MgrCmn<Views['clanFight/clanFightMain']> {
  override readonly opensWith = FunctionID.FID_CBattle;
  readonly war = new War();
  readonly screen = new WarScreen(this);
  /** Who has attacked the player, as long as they fight. */
  private attacker = '';

  constructor() {
    super(view('clanFight/clanFightMain'));
  }

  protected override listeners() {
    return [this.screen, this.screen.island, this.screen.chart];
  }
  protected override takes(): Takes {
    return {
      '2.47': this.comeBack,
      '31.50': this.answered,
      '31.51': this.syncMainUIData,
      '31.53': this.syncFightNotice,
      '31.54': this.sysFightInfos,
      '31.55': this.fieldInfoChange,
      '31.57': this.showPlayer,
      '31.60': this.sysPlayersInfos,
      '31.69': this.showEnd,
    };
  }

  // ---- questions of the war's other screens ----------------------------------------------------------

  /** The weekday of the war that runs or comes next, 1 Monday to 7 Sunday; beyond 7 it is in the next week. */
  getWhichDay(): number {
    const days = [GameValue.warDay, GameValue.secondWarDay]
      .map(GlobalID.getVal)
      .sort((a, b) => a - b);
    const today = TimerOfSvr.getWeekDay();
    return days.find((day) => day >= today) ?? WEEK + days[0]!;
  }
  /** What is left of one who stands at the open tile, between 0 and 1. */
  getPlayerCardHp(id: OnlyId | undefined, position: number): number {
    return this.war.lifeAt(this.screen.openTile, id, position);
  }
  canAttack(other: Warrior | undefined): boolean {
    return this.war.canAttack(other, this.screen.openTile);
  }

  // ---- what the map and the cells ask of the screen --------------------------------------------------

  /** All who come to take a tile of the guild. */
  showEnemyPanel() {
    ClanCommingEnemy.getMe().open([...this.war.enemies.values()]);
  }
  removeComingEnemy() {
    if (this.screen.endWarning()) this.war.enemies.clear();
  }

  // ---- requests --------------------------------------------------------------------------------------

  /** Asks how the war stands, unless the player is too new for wars. */
  refresh(always = true) {
    if (!GlobalRef.s_FOpen.FunOK(this.opensWith)) return;
    if (this.isOpen || always) this.send2svr('31.49', { querytype: WarAsk.main });
  }
  /** Tells the player when it isn't the time to do anything. */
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
  /** What has changed while it was closed, it hasn't heard. */
  override Opened() {
    this.screen.opened();
    this.refresh();
  }
  override Closed() {
    this.screen.closed();
  }

  // ---- what the server tells -------------------------------------------------------------------------

  private comeBack() {
    if (!this.isOpen) return;
    this.screen.closeTile();
    this.refresh();
  }

  private answered({ retcode, querytype, parm1 }: pbClanBattleRet) {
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
    if (querytype === WarAsk.lineUp) this.refresh();
  }

  private syncMainUIData(main: pbCLanBattleMainUI) {
    this.war.takeMain(main);
    if (!this.isOpen) return;
    if (this.war.hasBegun) this.send2svr('31.49', { querytype: WarAsk.battlefield });
    this.screen.drawUI();
  }

  private sysFightInfos(fight: pbClanBattleFightUI) {
    const isKnown = this.war.takeFight(fight);
    if (!isKnown || !this.isOpen) return;
    this.screen.drawBattlefield(fight);
    this.screen.island.ask();
    this.march(fight.movingplayers);
    if (!fight.playerinfo) return;
    this.screen.drawMe(fight.playerinfo);
    // He may have arrived while the line was lost, or he was in the city.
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
    for (const one of players) {
      this.war.takePlayer(one, this.screen.openTile);
      if (changeType === WarChange.hurry) this.screen.hurryMarch(one);
      if (one.onlyid === this.war.me?.onlyid) this.takeMe(one, changeType);
    }
    if (changeType === WarChange.march) this.march(players);
    if (changeType === WarChange.hurry) this.warn(players);
    this.screen.drawQueues();
  }
  /** Who is attacked hears by whom, and how it ends, wherever he is. */
  private tellOfAttack([one, other]: readonly Warrior[], change: number) {
    const me = LoginDefine.s_LoginOnlyID;
    if (change === WarChange.fight && other?.onlyid === me) {
      this.attacker = playerName(one!.name);
      TipMsg.messageLocal(Text.attacked, [this.attacker]);
    }
    const isOver = change === WarChange.fightEnd || change === WarChange.death;
    if (!isOver || one?.onlyid !== me || !this.attacker) return;
    const text = change === WarChange.death ? Text.defeated : Text.resisted;
    TipMsg.messageLocal(text, [this.attacker]);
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
  private showEnd(end: pbClanBattleEndMsg) {
    if (this.isOpen && this.war.main?.claninfo) ClanFightEnd.getMe().open(end);
  }
}
