/**
 * The battlefield's user interface: map, phase, and the activities of the player and his enemies.
 * The manager calls it when something has changed, and only while it is open.
 */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { ClanBattlePlayerStat as State, WarAsk } from '#enmu/clan';
import { ESoundNames } from '#enmu/ESoundNames';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { pbClanBattleFightUI } from '#netData';
import { SECOND } from '#utils/ms';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { Taps, Views } from '#views';
import type { Part } from '../../MgrCmn';
import { TipBox } from '../../msgBox/TipBox';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { ChosenIsland } from './ChosenIsland';
import { ClanFightFormat } from './ClanFightFormat';
import { ClanFightRebirth } from './ClanFightRebirth';
import type { MgrClanFight } from './MgrClanFight';
import { MgrClanFightPlayers } from './MgrClanFightPlayers';
import { SmallMap } from './SmallMap';
import type { Tile, Warrior } from './War';
import { WarPhase } from './WarPhase';

type Lay = Views['clanFight/clanFightMain'];

const Text = { rules: 200964, giveUp: 201003 };

/** Refusal codes of "31.50" for a retreat, checked before asking for confirmation. */
const ResultCode = { notNow: 5, notIn: 26, isOut: 41, cantRetreat: 47 };

/**
 * Height of a row in the activity list, by which the button below it is moved.
 */
const STATE_HEIGHT = 70;
/** Offset of the marker from the top centre of an island. */
const PIN = { x: -25, y: -34 };

/** A row of the activity list: the player or an approaching enemy. */
export interface StateRow {
  player: Warrior;
  isEnemy?: boolean;
}

export class WarScreen implements Part<Lay> {
  readonly phase: WarPhase;
  readonly island: ChosenIsland;
  readonly chart: SmallMap;

  /**
   * Counts down to the player's revival and shows only seconds.
   */
  private readonly untilRevival = new TimerOfSvr(TimerCountType.CTT_Down, true, '[ss]秒');
  /**
   * The enemy last warned of, kept until `endWarning`. It is stored even while the view is closed,
   * so the next drawing of the list includes it.
   */
  private enemy: Warrior | undefined;

  /**
   * The parts get the same manager and read the war's state through it, so they need no copies to
   * be kept in step.
   */
  constructor(protected readonly battle: MgrClanFight) {
    this.phase = new WarPhase(battle);
    this.island = new ChosenIsland(battle);
    this.chart = new SmallMap(battle);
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

  /**
   * Undefined while closed. Methods that can be reached at any time check it; those with
   * `this.lay!` may only be called while the battlefield is open.
   */
  private get lay(): Lay | undefined {
    return this.battle.isOpen ? this.battle.uiView : undefined;
  }
  private get war() {
    return this.battle.war;
  }

  // ---- opening and closing ----------------------------------------------------------------------

  bind() {
    // The view is taken from the manager directly, as `lay` gives nothing unless the battlefield
    // is open.
    const { boxMap, boxChat, listPlayers } = this.battle.uiView!;
    // The map reports taps and movements through these handlers: a chosen island goes to `island`,
    // and a movement redraws the minimap's frame.
    boxMap.chosen = handler(this.island, this.island.choose);
    boxMap.moved = handler(this.chart, this.chart.drawFrame);
    boxChat.on('click', this, this.openChat);
    listPlayers.array = [];
    this.island.bind();
    this.chart.bind();
  }
  /**
   * Can run before the server has answered. Then `drawUI` returns at once, and only the minimap
   * and the chat are prepared.
   */
  opened() {
    this.chart.unfold();
    this.drawChat();
    this.drawUI();
    GlobalRef.s_Sound.ChkPlayVoic(undefined, ESoundNames.ESoundNames_ClanFight);
  }
  /**
   * Stops the timers of this screen and its parts, which would otherwise go on calling back. The
   * view comes from the manager, so this doesn't depend on `isOpen`.
   */
  closed() {
    this.untilRevival.EndRun();
    this.phase.closed();
    this.island.closed();
    this.battle.uiView!.boxMap.fleet.close();
    GlobalRef.s_Sound.ChkPlayVoic();
  }

  // ---- selected island --------------------------------------------------------------------------

  /** The selected tile, 0 for none. */
  get openTile(): number {
    return this.island.id;
  }
  /** Clears the selection. */
  closeTile() {
    // Asks the map to drop its selection instead of changing `island` directly.
    this.lay?.boxMap.clearTileClick();
  }

  // ---- map --------------------------------------------------------------------------------------

  /** Redraws phase, countdowns, banners and map. */
  drawUI() {
    const { lay, war } = this;
    // Without the main message neither phase nor enrolment is known, so nothing is drawn.
    if (!lay || !war.main) return;
    const { claninfo, playerinfo } = war.main;
    const isIn = !!claninfo && !!playerinfo;
    // The map goes first, because `drawPlace` takes the picture of the player's island from it.
    lay.boxMap.draw();
    this.drawPlace();
    this.scrollToMe();
    lay.boxFighting.visible = isIn && !this.phase.isBefore && !this.phase.isOut;
    lay.btnScrollTo.visible = isIn && playerinfo.onmapindex > 0;
    // Before the fight the line-up can be changed freely. Once it has begun, the button only
    // remains for a player who hasn't set one yet, and a guild defeated by another loses it in
    // either case.
    const isOpen =
      this.phase.isBefore || (war.hasBegun && !war.isOver && !playerinfo?.setedformation);
    lay.btnFmt.visible = isOpen && !!claninfo && !claninfo.occupyclanname;
    // Remind the player to set a line-up, which enrols him.
    lay.imgTipFmt.visible = !playerinfo?.setedformation;
    lay.labEnergy.text = `${playerinfo?.spvalue ?? 0}`;
    this.drawMoney();
    // The veil can clear the selected island, so it is drawn before `island`.
    this.drawVeil();
    this.phase.draw();
    this.island.draw();
  }

  /** Draws the battlefield's full state. */
  drawBattlefield({ simplefields }: pbClanBattleFightUI) {
    const { boxMap } = this.lay!;
    boxMap.draw();
    // The setting is in seconds and the heads take milliseconds: 30 would become 30000.
    const fight = GlobalID.getVal(GameValue.warFight) * SECOND;
    for (const { fieldidx, fightingheads } of simplefields) {
      boxMap.showHeads(fieldidx, fightingheads, fight);
    }
    this.chart.drawSpots();
    this.drawPlace();
    // The harbour's position is only known now.
    if (!this.war.me) this.scrollToMe();
    // The selected island shows data of the tiles, which the full state has just replaced.
    this.island.draw();
  }
  /** Updates a tile on the map and in the queue box. */
  drawTile({ fieldidx }: Tile) {
    const { boxMap } = this.lay!;
    boxMap.drawIsland(fieldidx);
    boxMap.dress();
    // The owner may have changed, and with it the colour of the spot.
    this.chart.drawSpots();
    this.island.draw();
  }
  /** Updates the players at the selected tile. */
  drawQueues() {
    // The same players appear in the island's box and in the separate list, so both are refreshed
    // together.
    this.island.draw();
    MgrClanFightPlayers.getMe().refresh();
  }

  /** Moves the player's markers on both maps. */
  private drawPlace() {
    const { boxMap, imgCurrentPos, imgOwnHead } = this.lay!;
    const { me } = this.war;
    // A defeated player has no marker, even if his last tile is still known.
    const picture = this.phase.isOut ? undefined : boxMap.pictureOf(me?.onmapindex ?? 0);
    imgCurrentPos.visible = !!picture;
    // Called before the early return, so that the minimap's marker disappears as well when there
    // is no island.
    this.chart.drawPlace(picture);
    if (!picture) return;
    FeatureUtils.setHeadIcon(imgOwnHead, me!.headid);
    // For an island at (400, 300) and 200 wide, the marker goes to 400 + 100 - 25 = 475 and 300 -
    // 34 = 266.
    imgCurrentPos.pos(picture.x + picture.width / 2 + PIN.x, picture.y + PIN.y);
  }
  scrollToMe() {
    this.lay?.boxMap.scrollToMyPos();
  }

  /** Updates the ship of a marching player. */
  drawMarch(warrior: Warrior) {
    this.lay?.boxMap.fleet.draw(warrior);
  }
  hurryMarch(warrior: Warrior) {
    this.lay?.boxMap.fleet.hurry(warrior);
  }

  // ---- activities -------------------------------------------------------------------------------

  /** Updates the player's activity, and the overlay while he waits to be revived. */
  drawMe(me: Warrior) {
    // Expects that the war's state already holds `me`: except for the energy, the parts drawn here
    // read it from there.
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
    // The rest is computed from the server's time at each call, so a redraw corrects the countdown
    // instead of prolonging it. With a revival of 60 seconds of which 48 have passed, 12000 ms are
    // left. The selection is cleared, since a player who is down can't act on an island.
    if (isDown) {
      this.closeTile();
      this.untilRevival.StartRun(this.war.timesOf(me).leftTime);
    } else this.untilRevival.EndRun();
    this.lay!.rebirthBox.visible = isDown;
  }
  /** Removes the overlay and scrolls to the player. */
  revived() {
    this.scrollToMe();
    ClanFightRebirth.getMe().TurnOff();
  }
  private showRevival(_ms: number, text: string) {
    // The timer may still call back when the view is closed.
    if (this.lay) this.lay.rebirthTime.text = text;
  }
  private revive() {
    // Uses `fighter` rather than `me`, because the main message alone doesn't put the player on
    // the battlefield.
    const { fighter } = this.war;
    if (fighter && this.battle.mayAct()) ClanFightRebirth.getMe().open(fighter);
  }

  drawEnergy(energy: number) {
    if (this.lay) this.lay.labEnergy.text = `${energy}`;
  }
  private drawMoney() {
    // The notice about changed resources can come while the battlefield is closed.
    if (this.lay) this.lay.labDiamond.text = StrUtils.ShowCoinStr(owned(Resource.INGOTS));
  }

  /** Shows a warning about an approaching enemy. */
  warnOf(enemy: Warrior) {
    // Only one enemy is shown at a time; a newer one replaces the last.
    this.enemy = enemy;
    this.drawStates();
  }
  /** Removes the warning. Returns false if there was none. */
  endWarning(): boolean {
    // Must be noted before the field is cleared, as it is the return value.
    const hadAny = !!this.enemy;
    this.enemy = undefined;
    this.drawStates();
    return hadAny;
  }
  private drawStates() {
    const { enemy, lay } = this;
    const { fighter } = this.war;
    const rows: StateRow[] = [];
    // The enemy comes first, so the warning stands above the player's own activity.
    if (enemy) rows.push({ player: enemy, isEnemy: true });
    if (fighter) rows.push({ player: fighter });
    if (!lay) return;
    lay.listPlayers.array = rows;
    // Keeps the button right below the rows: with a list at y = 100 and two rows it stands at 240,
    // without rows at 100.
    lay.btnRunning.y = lay.listPlayers.y + rows.length * STATE_HEIGHT;
  }

  // ---- buttons ----------------------------------------------------------------------------------

  private askOfArea(querytype: number) {
    const guild = this.war.main?.claninfo;
    // The request names the guild's area and id, so without a guild nothing is sent.
    if (!guild) return;
    this.battle.send2svr('31.49', { querytype, parm1: guild.area, parm2: guild.clanid });
  }
  private askToGiveUp() {
    if (!this.battle.mayAct()) return;
    // A retreat that is bound to be refused is answered here with the same code as the server's,
    // without asking for confirmation. The request itself is only sent from the confirmation's
    // handler.
    const why = this.whyStay();
    if (why) TipMsg.StrErr('31.50', why);
    else TipBox.STip(LT(Text.giveUp), handler(this, this.giveUp));
  }
  /**
   * Returns 0 if a retreat is possible. The first reason that applies wins, so before the fight
   * even someone who isn't enrolled is told that it is too early.
   */
  private whyStay(): number {
    if (this.phase.isBefore) return ResultCode.notNow;
    if (!this.war.me) return ResultCode.notIn;
    if (this.phase.isOut) return ResultCode.isOut;
    return this.war.canRetreat ? 0 : ResultCode.cantRetreat;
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
