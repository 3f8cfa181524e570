/**
 * The battlefield as the player sees it: the sea, the war's phase, and what he and his enemies do. The manager tells it what
 * has changed, and only while it is open.
 */

import { handler, type Node } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { ClanBattleStat as Phase, ClanBattlePlayerStat as State, WarAsk } from '#enmu/clan';
import { ESoundNames } from '#enmu/ESoundNames';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { pbClanBattleFightUI } from '#netData';
import { LHelp } from '#utils/LHelp';
import { serverNow } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { Taps, Views } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import type { Part } from '../../MgrCmn';
import { TipBox } from '../../msgBox/TipBox';
import { PanelIntro } from '../../tips/PanelIntro';
import { ChosenIsland } from './ChosenIsland';
import { ClanFightFormat } from './ClanFightFormat';
import { ClanFightRebirth } from './ClanFightRebirth';
import type { MgrClanFight } from './MgrClanFight';
import { MgrClanFightPlayers } from './MgrClanFightPlayers';
import { SmallMap } from './SmallMap';
import type { Tile, Warrior } from './War';

type Lay = Views['clanFight/clanFightMain'];

const Text = {
  ...{ rules: 200964, isProtected: 200976, fight: 200977, over: 200994 },
  ...{ notThere: 200995, drawn: 200996, out: 200997, beatenBy: 200998, giveUp: 201003 },
} as const;

const INGOTS = 5;
const STATE_HEIGHT = 70;
const BANNER = 11139;
const HOUR = 3600;
const SECOND = 1000;
/** The pin's own place, from the upper middle of an island. */
const PIN = { x: -25, y: -34 };

/** A line among the states: the player himself, or somebody who comes to take an island of the guild. */
export interface StateRow {
  player: Warrior;
  isEnemy?: boolean;
}

export class WarScreen implements Part<Lay> {
  /** The time in which nobody may be attacked runs. */
  inSaveTime = false;
  readonly island: ChosenIsland;
  readonly chart: SmallMap;

  private readonly untilStart = countdown(LHelp.s_TFmt1);
  private readonly untilEnd = countdown(LHelp.s_TFmt1);
  private readonly untilRevival = countdown('[ss]秒');
  private enemy: Warrior | undefined;

  constructor(protected readonly battle: MgrClanFight) {
    this.island = new ChosenIsland(battle);
    this.chart = new SmallMap(battle);
    this.untilStart.ListenFun = handler(this, this.showStart);
    this.untilEnd.ListenFun = handler(this, this.showEnd);
    this.untilRevival.ListenFun = handler(this, this.showRevival);
  }

  takes(): Takes {
    return { UIE_URes: this.drawMoney, UIE_UpdateChatList: this.drawChat };
  }
  taps(): Taps<'clanFight/clanFightMain'> {
    return {
      btnRankList: () => this.askOfArea(WarAsk.ranks),
      btnRplys: () => this.askOfArea(WarAsk.fights),
      btnFmt: () => ClanFightFormat.getMe().Open(CardFormatDefine.CardFormatDefine_ClanFight),
      btnKill: this.askToGiveUp,
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
      btnScrollTo: this.scrollToMe,
      btnRebirth: this.revive,
    };
  }

  private get lay(): Lay | undefined {
    return this.battle.isOpen ? this.battle.uiView : undefined;
  }
  private get war() {
    return this.battle.war;
  }

  // ---- open and close ------------------------------------------------------------------------------

  bind() {
    const { boxMap, boxChat, listPlayers } = this.battle.uiView!;
    boxMap.chosen = handler(this.island, this.island.choose);
    boxMap.moved = handler(this.chart, this.chart.drawFrame);
    boxChat.on('click', this, this.openChat);
    listPlayers.array = [];
    this.island.bind();
    this.chart.bind();
  }
  opened() {
    this.chart.unfold();
    this.drawChat();
    this.drawUI();
    GlobalRef.s_Sound.ChkPlayVoic(undefined, ESoundNames.ESoundNames_ClanFight);
  }
  closed() {
    for (const timer of [this.untilStart, this.untilEnd, this.untilRevival]) timer.EndRun();
    this.island.closed();
    this.battle.uiView!.boxMap.onCloseClear();
    GlobalRef.s_Sound.ChkPlayVoic();
  }

  // ---- the tapped island ---------------------------------------------------------------------------

  /** The tile that was tapped; 0 as long as there is none. */
  get openTile(): number {
    return this.island.id;
  }
  /** Nothing is tapped any more. */
  closeTile() {
    this.lay?.boxMap.clearTileClick();
  }

  // ---- the phase -----------------------------------------------------------------------------------

  /** The fight hasn't begun, and is announced. */
  private get isBefore(): boolean {
    const { phase } = this.war;
    return phase >= Phase.ClanBattleStat_SignBegin && phase <= Phase.ClanBattleStat_Formation;
  }
  private get isOut(): boolean {
    return this.war.me?.thestat === State.KnockOut;
  }

  /** Everything: phase, countdowns, banners, and the map with the war's main record. */
  drawUI() {
    const { lay, war } = this;
    if (!lay || !war.main) return;
    const { claninfo, playerinfo } = war.main;
    const isIn = !!claninfo && !!playerinfo;
    lay.boxMap.draw();
    this.drawPlace();
    this.scrollToMe();
    this.drawBanners();
    lay.boxFighting.visible = isIn && !this.isBefore && !this.isOut;
    lay.btnScrollTo.visible = isIn && playerinfo.onmapindex > 0;
    const isOpen = this.isBefore || (war.hasBegun && !war.isOver && !playerinfo?.setedformation);
    lay.btnFmt.visible = isOpen && !!claninfo && !claninfo.occupyclanname;
    lay.labEnergy.text = `${playerinfo?.spvalue ?? 0}`;
    this.drawMoney();
    this.drawVeil();
    this.drawTimes();
  }

  private drawBanners() {
    const { claninfo, playerinfo } = this.war.main!;
    const lay = this.lay!;
    const { isBefore, isOut } = this;
    const beatenBy = claninfo?.occupyclanname ?? '';
    lay.imgFightState.visible = isBefore || !claninfo || !playerinfo || isOut;
    const isDrawn = isBefore && !!claninfo?.area;
    lay.labFightState.text = LT(isOut ? Text.out : isDrawn ? Text.drawn : Text.notThere);
    showBanner(lay.startTimeBox, lay.startBg, isBefore);
    showBanner(lay.boxFail, lay.failBg, isOut && !!beatenBy);
    lay.labFailBy.text = LT(Text.beatenBy, [beatenBy]);
  }

  private drawTimes() {
    const lay = this.lay!;
    this.protect(false);
    this.untilStart.EndRun();
    this.untilEnd.EndRun();
    lay.endTimeLeft.visible = lay.labEndTime.visible = !this.isBefore;
    if (this.isBefore) this.countTo(GameValue.warBegins, this.untilStart);
    else this.countToEnd();
  }
  /** To an hour of the war's day. */
  private countTo(hour: number, timer: TimerOfSvr): boolean {
    const left = TimerOfSvr.CalLeftSecs(this.battle.getWhichDay(), GlobalID.getVal(hour) / HOUR);
    if (left > 0) timer.StartRun(left);
    return left > 0;
  }
  private countToEnd() {
    const { endTimeLeft, labEndTime } = this.lay!;
    const { war } = this;
    const safe = (war.main?.baseinfo?.protectendtime ?? 0) * SECOND - serverNow();
    const isSafe = !war.isOver && safe > 0;
    this.protect(isSafe);
    endTimeLeft.text = LT(war.isOver ? Text.over : isSafe ? Text.isProtected : Text.fight);
    if (isSafe) this.untilEnd.StartRun(safe);
    labEndTime.visible = isSafe || (!war.isOver && this.countTo(GameValue.warEnds, this.untilEnd));
  }
  private protect(isProtected: boolean) {
    if (isProtected !== this.inSaveTime) this.lay?.boxMap.showSavedAni(isProtected);
    this.inSaveTime = isProtected;
  }
  private showStart(ms: number, text: string) {
    if (!this.lay) return;
    this.lay.startTime.text = text;
    // The server says when it begins.
    if (ms <= 0) this.lay.startTimeBox.visible = false;
  }
  private showEnd(ms: number, text: string) {
    if (!this.lay) return;
    this.lay.labEndTime.text = text;
    if (ms <= 0 && this.inSaveTime) this.countToEnd();
  }

  // ---- the sea -------------------------------------------------------------------------------------

  /** A whole battlefield has come. */
  drawBattlefield({ simplefields }: pbClanBattleFightUI) {
    const { boxMap } = this.lay!;
    boxMap.draw();
    const fight = GlobalID.getVal(GameValue.warFight) * SECOND;
    for (const { fieldidx, fightingheads } of simplefields) {
      boxMap.showHeads(fieldidx, fightingheads, fight);
    }
    this.chart.drawSpots();
    this.drawPlace();
    this.island.draw();
  }
  /** Owner or guards of a tile have changed, on the map and in the queue box. */
  drawTile({ fieldidx }: Tile) {
    const { boxMap } = this.lay!;
    boxMap.drawIsland(fieldidx);
    boxMap.dress();
    this.chart.drawSpots();
    this.island.draw();
  }
  /** Who is at the open tile. */
  drawQueues() {
    this.island.draw();
    MgrClanFightPlayers.getMe().refresh();
  }

  /** Pins on both maps, where the player is. */
  private drawPlace() {
    const { boxMap, imgCurrentPos, imgOwnHead } = this.lay!;
    const { me } = this.war;
    const picture = this.isOut ? undefined : boxMap.pictureOf(me?.onmapindex ?? 0);
    imgCurrentPos.visible = !!picture;
    this.chart.drawPlace(picture);
    if (!picture) return;
    FeatureUtils.setHeadIcon(imgOwnHead, me!.headid);
    imgCurrentPos.pos(picture.x + picture.width / 2 + PIN.x, picture.y + PIN.y);
  }
  scrollToMe() {
    this.lay?.boxMap.scrollToMyPos();
  }

  /** Ships of those who march. */
  drawMarch(one: Warrior) {
    this.lay?.boxMap.drawFlyShip(one);
  }
  hurryMarch(one: Warrior) {
    this.lay?.boxMap.shipSpeedUp(one);
  }

  // ---- the player and his enemies ------------------------------------------------------------------

  /** What the player himself does now: his entry among the states, and the cover while he waits to revive. */
  drawMe(me: Warrior) {
    const lay = this.lay!;
    this.drawStates();
    this.drawPlace();
    lay.boxMap.drawHomes();
    lay.boxMap.followPlayer();
    lay.labEnergy.text = `${me.spvalue}`;
    this.drawVeil();
  }
  private drawVeil() {
    const { me, isOver } = this.war;
    const isDown = me?.thestat === State.Relive && !isOver;
    if (isDown) {
      this.closeTile();
      this.untilRevival.StartRun(this.war.timesOf(me).leftTime);
    } else this.untilRevival.EndRun();
    this.lay!.rebirthBox.visible = isDown;
  }
  /** He is back: no cover any more, and the map shows where he stands. */
  revived() {
    this.scrollToMe();
    ClanFightRebirth.getMe().TurnOff();
  }
  private showRevival(_ms: number, text: string) {
    if (this.lay) this.lay.rebirthTime.text = text;
  }
  private revive() {
    const { fighter } = this.war;
    if (fighter && this.battle.mayAct()) ClanFightRebirth.getMe().open(fighter);
  }

  drawEnergy(energy: number) {
    if (this.lay) this.lay.labEnergy.text = `${energy}`;
  }
  private drawMoney() {
    const ingots = GlobalData.data.CoinRes.GetValue(INGOTS);
    if (this.lay) this.lay.labDiamond.text = StrUtils.ShowCoinStr(ingots);
  }

  /** Somebody comes to take a tile of the guild. */
  warnOf(enemy: Warrior) {
    this.enemy = enemy;
    this.drawStates();
  }
  /** The warning's time is over. False when there is none to take away. */
  endWarning(): boolean {
    const hadAny = !!this.enemy;
    this.enemy = undefined;
    this.drawStates();
    return hadAny;
  }
  private drawStates() {
    const { enemy, lay } = this;
    const { fighter } = this.war;
    const rows: StateRow[] = [];
    if (enemy) rows.push({ player: enemy, isEnemy: true });
    if (fighter) rows.push({ player: fighter });
    if (!lay) return;
    lay.listPlayers.array = rows;
    lay.btnRunning.y = lay.listPlayers.y + rows.length * STATE_HEIGHT;
  }

  // ---- buttons -------------------------------------------------------------------------------------

  private askOfArea(querytype: number) {
    const guild = this.war.main?.claninfo;
    if (!guild) return;
    this.battle.send2svr('31.49', { querytype, parm1: guild.area, parm2: guild.clanid });
  }
  private askToGiveUp() {
    if (!this.battle.mayAct() || !this.war.me) return;
    TipBox.STip(LT(Text.giveUp), handler(this, this.giveUp));
  }
  private giveUp() {
    this.battle.send2svr('31.49', { querytype: WarAsk.giveUp });
  }

  private openChat() {
    GlobalRef.s_ClanChat.TurnOn();
  }
  private drawChat() {
    this.lay?.chatListBox.updateChatList(1, 2);
  }
}

const countdown = (format: string) => new TimerOfSvr(TimerCountType.CTT_Down, true, format);

/** Its ink comes with a blow, and then glimmers. */
function showBanner(box: Node, ground: Node, isShown: boolean) {
  if (isShown === box.visible) return;
  box.visible = isShown;
  ground.removeChildren();
  if (!isShown) return;
  const ink = EffUtils.playSkEffect(ground, BANNER, 'texiao');
  ink._stopDestroy = false;
  ink.once('stopped', ink, ink.Change, ['texiao2', true]);
}
