/**
 * The main city, where players arrive and where every feature returns. This class handles messages
 * and visibility; the parts of the city are modules in `city/`.
 */

import { Button, create, handler, mainTimer, type Node, type PointerInput } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { SrvSaveDefine } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { LAPS } from '#logic/entity/adventure';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { pbTLChouKaDataSync } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn, NEW_DAY } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { BeautyHouse } from './city/BeautyHouse';
import { CityChests } from './city/CityChests';
import { CityHouses } from './city/CityHouses';
import { CityMap } from './city/CityMap';
import { bindDots } from './city/dots';
import { EventIcons, type Preview } from './city/EventIcons';
import { Hints } from './city/Hints';
import { LimitedHero } from './city/LimitedHero';
import { OwnWalk } from './city/OwnWalk';
import { RecordButton } from './city/RecordButton';
import { SmallButtons } from './city/SmallButtons';
import { Townspeople } from './city/Townspeople';
import { LayACPreview } from './LayACPreview';
import { RedDotBinder } from './RedDotBinder';
import type { CityIcon } from './WantedIcons';

/** Below all panels. */
const BOTTOM = -1000;
/** Ten of these buy ten summons. */
const TOKEN = 207012;
const VIEW_VIDEOS = 0;
const MY_CITIES = 5;

export class MgrActEntry extends MgrCmn<Views['zhujiemian1']> {
  isAfterFight = false;
  /** Whether the player is in the game. */
  private hasEntered = false;
  private season: pbTLChouKaDataSync | undefined;
  private readonly icons = new EventIcons();
  /** Messages to apply once the view exists. */
  private readonly early: (() => void)[] = [];

  // Created with the view.
  private map: CityMap | undefined;
  private houses: CityHouses | undefined;
  private beauties: BeautyHouse | undefined;
  private limitedHero: LimitedHero | undefined;
  private chests: CityChests | undefined;
  private townspeople: Townspeople | undefined;
  private ownWalk: OwnWalk | undefined;
  private recording: RecordButton | undefined;

  constructor() {
    super(view('zhujiemian1'));
  }

  get view() {
    return this.uiView;
  }

  protected override takes(): Takes {
    return {
      OpenCity: () => this.TurnOn(),
      '2.47': this.enter,
      UIE_ConInited: this.featuresKnown,
      UIE_UName: this.drawOwnWalk,
      UIE_Feature: this.drawOwnWalk,
      // The title, which may change after the other looks.
      '13.2': () => mainTimer.callLater(this, this.drawOwnWalk),
      // The player's title is known from here on, because its manager is created after the city.
      ChangeState: this.drawOwnWalk,
      UIE_UpdateCanPay: this.showPayment,
      itemCmdUpdateBagItem: this.showTokens,
      '2.178': (people) => this.inCity(() => this.townspeople!.show(people)),
      '3.188': (chests) => this.inCity(() => this.chests!.lay(chests)),
      '3.208': this.seasonCame,
      '28.29': this.dayBegins,
      '28.86': ({ laps }) => this.inCity(() => this.houses!.hangLantern(laps >= LAPS)),
    };
  }
  protected override results(): Results {
    return { '3.141': this.chestTaken, '3.209': this.dataChanged };
  }

  /** With a slow connection, messages arrive before the city's pictures. Queue them until then. */
  private inCity(show: () => void) {
    if (this.houses) show();
    else this.early.push(show);
  }
  private drawOwnWalk() {
    if (this.isOpen) this.ownWalk?.draw();
  }
  private seasonCame(season: pbTLChouKaDataSync) {
    this.season = season;
    this.limitedHero?.draw(season);
  }
  /**
   * Closes yesterday's questions, whichever page has asked them: today, the same answer may cost
   * more or bring something else.
   */
  private dayBegins() {
    if (StageMgr.GetMe().closeQuestions()) TipMsg.message(NEW_DAY);
    this.chkGXMJDot();
  }
  private chestTaken({ dwRet, items }: OperResult) {
    if (!dwRet) this.chests?.taken(items);
  }
  /** The game's data has been updated since it was loaded. */
  private dataChanged() {
    const platform = PlatformInterface.getMe();
    const reload = handler(platform, platform.ReloadGame, [false]);
    TipBox.STip(LT(201156), reload);
  }

  // ---- opening and closing ----------------------------------------------------------------------

  override InitLay() {
    const view = this.uiView!;
    view.zOrder = BOTTOM;
    view.cacheImg = true;
    // Not a panel: only this manager may close it.
    StageMgr.GetMe().SetLayCfg(view, { isIgnore: true, fixUI: true, type: 2 });
    this.map = create(CityMap, view);
    this.houses = create(CityHouses, view);
    this.beauties = create(BeautyHouse, view);
    this.limitedHero = create(LimitedHero, view);
    this.chests = create(CityChests, view);
    this.townspeople = new Townspeople(view);
    this.ownWalk = create(OwnWalk, view, this.map, this.chests);
    this.recording = create(RecordButton, view);
    create(SmallButtons, view);
    create(Hints, view);
    this.icons.build(view);
    bindDots(view);

    view.boxTask.visible = this.hasEntered;
    if (!GlobalRef.s_MainTask.TaskDone) GlobalRef.s_MainTask.TurnOn();
    LayACPreview.getMe().speOpen();
    this.showPayment();
    this.showTokens();
    for (const show of this.early.splice(0)) show();
  }

  override Opened() {
    const { ani1, ani2, ani3 } = this.uiView!;
    ani1.play(0, false);
    ani2.play();
    ani3.play();
    GlobalRef.s_FunEntry.ShowByOrder(this, true);
    GlobalRef.s_taskMap.homePush();
    this.ownWalk!.draw();
    this.limitedHero!.draw(this.season);
    GlobalRef.s_helper.cityOpened();
  }

  override Closed() {
    GlobalRef.s_FunEntry.ShowByOrder(this, false);
  }

  protected override taps(): Taps<'zhujiemian1'> {
    return {
      ...this.icons.taps,
      btnMail: () => GlobalRef.s_MainMgr.TurnOn(),
      btnFriend: () => GlobalRef.s_FriendMgr.TurnOn(),
      btnRank: () => GlobalRef.s_RankEntry.TurnOn(),
      btnDailyTask: () => GlobalRef.s_DayTask.TurnOn(),
      btnService: () => PlatformInterface.getMe().normalService(),
    };
  }
  override MClick(input: PointerInput) {
    super.MClick(input);
    const isOnGround = !(input.target instanceof Button) && !this.houses!.enter(input);
    if (isOnGround) this.ownWalk!.tapped(input);
  }

  // ---- what the city knows of the player --------------------------------------------------------

  private enter() {
    // New players continue to the hunt, which has its own music.
    if (!this.hasEntered && !LoginDefine.s_NewPlayer) GlobalRef.s_Sound.ChkPlayVoic();
    this.hasEntered = true;
    if (!this.uiView) return;
    this.uiView.boxTask.visible = true;
    this.ownWalk?.draw();
  }

  /** Requests data of unlocked features. */
  private featuresKnown() {
    this.send2svr('28.195', { opttype: VIEW_VIDEOS });
    if (GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_JieDou, false)) {
      this.send2svr('31.214', { querytype: MY_CITIES });
    }
    this.chkGXMJDot();
    this.beauties?.begin();
  }

  override drawLocks() {
    this.houses?.refresh();
    this.icons.draw();
    this.beauties?.checkVis();
    this.limitedHero?.draw(this.season);
  }

  private showPayment() {
    if (!this.uiView) return;
    const platform = PlatformInterface.getMe();
    const { boxExchange, boxIcon, BoxBeauty, btnService } = this.uiView;
    boxExchange.visible = boxIcon.visible = platform.canPay();
    BoxBeauty.visible = !platform.inReview();
    btnService.visible = !platform.inReview() && platform.showNormalService();
  }

  private showTokens() {
    if (this.uiView) this.uiView.summontip.visible = GlobalData.data.GetBag.GetItemCnt(TOKEN) >= 10;
  }

  // ---- for other features -----------------------------------------------------------------------

  setIconState(id: CityIcon, show: boolean, sender: unknown, dot = 0) {
    this.icons.setIconState(id, show, sender, dot);
  }
  SetTimeEnd(event: number, text = '') {
    this.icons.SetTimeEnd(event, text);
  }
  /** Collapses the icons to the first row, to reveal something below them. */
  foldIcons() {
    this.icons.foldAway();
  }
  updatePreviews(previews?: readonly Preview[]) {
    this.icons.updatePreviews(previews);
  }

  /** Called when the maids have changed. */
  checkVis() {
    this.beauties?.checkVis();
  }

  /** Scrolls a house to the centre. */
  ChkTween2(node: Node) {
    this.map?.ChkTween2(node);
  }

  /** Reminds the player once a day to visit the mystery house. */
  chkGXMJDot(clear = false) {
    const seen = GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.GXMH_DOT);
    const isNew = seen !== GlobalData.data.SvrOpenDay;
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_SMTX);
    RedDotBinder.STip(this, RedEm.RedEm_GXMJ, !clear && isNew && isOpen);
  }

  UpdateTipMail(count: number, on = false) {
    RedDotBinder.STip(GlobalRef.s_MainMgr, RedEm.RedEm_Youjian5, on, count || ' ');
  }

  /** Set by fights that return to the city. */
  checkFg(flag: boolean) {
    this.isAfterFight = flag;
  }

  SetBtnRecordState(state: number) {
    this.recording?.show(state);
  }
  get RecordState(): number {
    return this.recording?.state ?? 0;
  }
}
