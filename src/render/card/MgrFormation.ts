/**
 * The line-up editor: the player puts heroes in the places of a shape, drags them about, has all places filled, and
 * saves. This class is the screen; what it knows and does lies in `formation/`. Modes with line-ups of their own extend
 * it, see the README there.
 */

import { built, classOf } from '#classes';
import { type Handler, handler, type PointerInput } from '#engine';
import { CardFormatDefine, CardJobDefine } from '#enmu/card';
import { GlobalID } from '#enmu/GlobalID';
import { SrvSaveDefine } from '#enmu/type';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { view } from '#views';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { LineUpFiller } from './formation/LineUpFiller';
import { LineUps } from './formation/LineUps';

const SAVED = [0, 19];
/** The purgatory tower waits for its own line-up by itself. */
const PURGATORY = CardFormatDefine.CardFormatDefine_LianYuTa;
const ELITE_FIGHT = 2;

/** Heroes of fewer stars don't fight. */
const LEAST_STAR = 4;
/** The camp of those who assist. */
const ASSISTS = 5;
const HIGHEST_STAR = 992;

const LEADER_STAYS = 200742;
const ABOUT_ASSISTS = 200510;
const IS_SAVED = 210021;

export class MgrFormation extends LineUpFiller {
  /** The editor that was opened last. Its cells turn to it. */
  static current: MgrFormation | undefined;

  /** The kinds of line-ups behind the tabs. */
  m_IdxOfType: readonly number[] = [
    CardFormatDefine.CardFormatDefine_Normal,
    CardFormatDefine.CardFormatDefine_PVP_ATTACK,
    CardFormatDefine.CardFormatDefine_PVP_DEFENSE,
  ];
  /** Heroes to choose from, in place of all that the player has. */
  m_CardCondVec: readonly EntityCard[] | undefined;
  /** The highest star that counts. */
  tmmaxcount = 0;

  /** The kind that was asked for; -1 for none. */
  protected _openType = -1;
  /** Runs after saving, in place of all else. */
  protected m_CBFunc: Handler | undefined;
  protected m_IsFightOrSave = false;

  constructor(uiClass = view('yingxiongbuzhen'), atlas = 'yingxiongbuzhen1.json') {
    super(uiClass, 'yingxiongbuzhen', atlas, false);
  }

  get openType(): number {
    return this._openType;
  }

  // ---- messages ------------------------------------------------------------------------------------

  override MgrInit() {
    TipMsg.AddMsgExec('7.3', handler(this, this.OnSetFormationRet));
  }

  override MsgList(): string[] {
    return ['7.1', '2.60', '7.5', '2.6', '3.206'];
  }
  override RpcList(): string[] {
    return ['cardrefresh', 'circleUpdate'];
  }

  override DoMsg(notice: AnyNotice) {
    this.commonMsg(notice);
    switch (notice.name) {
      case '7.1':
        this.updateData(notice.body);
        if (this.isMain) this.tellOthers();
        break;
      case '7.5':
        this.updateCardsDisplay(notice.body);
        break;
      case '3.206':
        this.Refresh();
        break;
    }
  }

  /** What every editor does, whatever it takes besides. */
  protected commonMsg({ name, body }: AnyNotice) {
    switch (name) {
      case '2.60':
        this.SyncAbi(body);
        this.UpdateScore();
        break;
      case 'cardrefresh':
        this.Refresh();
        if (this.isOpen) this.UpdateBox();
        break;
      case 'circleUpdate':
        this.RefZF();
        break;
      case '2.6':
        // The beasts that go with heroes have changed.
        if (body.szCmdID === '2.166' && !body.dwRet && this.uiView) this.RefreshZhenXing();
        break;
    }
  }

  /** Screens that show the main line-up, or that of a rising hero. */
  private tellOthers() {
    GlobalRef.s_Guaji.DrawModel();
    const riseFight = built(classOf('LayFlyFight'))?.getMe();
    if (riseFight?.isOpen) riseFight.refresh();
  }

  // ---- open and close ------------------------------------------------------------------------------

  /** Opens on a kind of line-up. `saved` runs when it is saved; `thenFight` begins the campaign's elite fight. */
  Open(type: number, saved?: Handler | null, _unused?: unknown, thenFight = false) {
    this._openType = type;
    this.m_CBFunc = saved ?? undefined;
    this.m_IsFightOrSave = thenFight;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SFree(this);
    lay.on('click', this, this.MClick);
    lay.campSelectBox.setCallBack(lay.listCard, handler(this, this.DrawBag));
    this.buildBoard();
    lay.tabType.selectHandler = handler(this, this.TypeSelHandler);
    lay.checkFmtAll.selected = !GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.FMT_ALL);
    lay.checkFmtAll.on('change', this, this.SetChangeHandle);
    this.tmmaxcount = GlobalID.getVal(HIGHEST_STAR);
    this.SetFriends();
  }

  /** For modes whose other panels may stay open beside the editor. */
  protected SetFriends() {}

  override BeforeTurnOn() {
    MgrFormation.current = this;
  }

  override Opened() {
    super.Opened();
    const { campSelectBox, tabType, pTab, labTitle } = this.uiView!;
    campSelectBox.onOpen();
    this.DrawBag();
    const tab = this._openType < 0 ? 0 : this.m_IdxOfType.indexOf(this._openType);
    this.SetTabVis(tab >= 0);
    labTitle.text = pTab.visible ? '' : CardFormatDefine.getFmtName(this._openType);
    if (tab < 0) this.ChangeFormationType(this._openType);
    else if (tab === tabType.selectedIndex) this.TypeSelHandler(tab);
    else tabType.selectedIndex = tab;
    this.showGirlBtn();
    this.showShapes(false);
    this.showChat(false);
    this.uiView!.ani1.play();
  }

  override Closed() {
    LineUps.m_selectedCardsId = [];
    this._openType = -1;
    this.m_CBFunc = undefined;
    this.m_IsFightOrSave = false;
    this.m_LordTemp = 0;
    this.uiView!.campSelectBox.onClose();
    this.showChat(true);
  }

  /** The button for the chat would lie over the heroes. */
  private showChat(visible: boolean) {
    const button = GlobalRef.s_FunEntry.uiView?.btnChat;
    if (button) button.visible = visible;
  }

  override MClick({ target }: PointerInput) {
    const { fmtbg } = this.uiView!;
    switch (target.name) {
      case 'btnAuto':
        this.AutoSet();
        break;
      case 'btnSave':
        this.Op_Save();
        break;
      case 'btnShape':
        this.showShapes(!fmtbg.visible);
        break;
      case 'btnLord':
        classOf('LordChooser').getMe().open({
          man: this,
          fmtType: this._type,
          index: this.Relic1,
        });
        break;
      case 'btnContact':
        GlobalRef.s_GrilContact.TurnOn();
        break;
      case 'btnMyFmt':
        this.openCampBonus();
        break;
      case 'AssistDesc':
        PanelIntro.getMe().showDesc(ABOUT_ASSISTS);
        break;
      case 'btnClose':
        this.TurnOff();
        break;
    }
    if (target.name !== 'btnShape') this.CheckPos(target);
  }

  private openCampBonus() {
    const { onCamps, haveSpecialCamp } = this.uiView!.boxMyFmt;
    classOf('LayCampAbi').getMe().OpenLay(onCamps, haveSpecialCamp);
  }

  // ---- kinds of line-ups ---------------------------------------------------------------------------

  SetTabVis(visible: boolean) {
    this.uiView!.pTab.visible = visible;
  }

  TypeSelHandler(tab: number) {
    if (tab >= 0) this.ChangeFormationType(this.m_IdxOfType[tab] ?? tab);
  }

  /** Shows another line-up as it is saved; what was changed in the one before is lost. */
  ChangeFormationType(type: number) {
    this._type = type;
    this.m_LordTemp = this.GetLord(type);
    this.m_ZhenfaV = this.getZhenfa(type);
    this.m_ZhenXing = this.m_ZXIdx[type] || 0;
    this.DrawUI();
  }

  DrawUI() {
    if (!this.uiView) return;
    this.load();
    this.uiView.boxZhuzhan.visible = this.hasAssists;
    this.RefreshZhenXing();
    this.RefreshLord();
    this.refreshMarks();
    this.addLeader();
  }

  /** A ticked box changes all kinds at once. */
  protected override get isForAll(): boolean {
    return this.uiView!.checkFmtAll.selected;
  }
  private SetChangeHandle() {
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.FMT_ALL, this.isForAll ? 0 : 1);
  }

  // ---- the heroes to choose from -------------------------------------------------------------------

  Refresh() {
    if (this.isOpen) this.DrawBag();
  }

  DrawBag() {
    const heroes = this.m_CardCondVec ?? EntityCardMgr.getMe().Cards;
    const lent: readonly EntityCard[] = built(GlobalRef.s_CardBagMgr)?.FreeCards ?? [];
    const shown = [...new Set([...heroes, ...lent])].filter((hero) => this.FilterByCamp(hero));
    this.uiView!.listCard.array = shown.sort(byRank);
  }

  FilterByCamp(hero: EntityCard): boolean {
    const { camp, job } = this.uiView!.campSelectBox;
    return (
      (hero.Star >= LEAST_STAR || hero.isLeader()) &&
      (camp <= 0 || hero.FakeCamp === camp) &&
      (job <= 0 || hero.job === CardJobDefine.cardListOrder[job])
    );
  }

  protected override get candidates(): readonly EntityCard[] {
    return this.uiView!.listCard.array;
  }
  protected override refreshMarks() {
    this.uiView!.listCard.refresh();
  }

  /** Shows those who can assist. */
  tab2HunDun() {
    if (this.isOpen) this.uiView!.campSelectBox.camp = ASSISTS;
  }

  /** Why a hero who has room can't join for all that; nothing when he can. */
  refusal(_hero: EntityCard): string | undefined {
    return undefined;
  }

  /** The player takes a hero out by a tap. */
  takeOut(hero: EntityCard) {
    if (this.mayLeave(hero)) this.Del(hero);
    else TipMsg.messageLocal(LEADER_STAYS);
  }
  protected mayLeave(hero: EntityCard): boolean {
    return !hero.isLeader();
  }

  // ---- saving --------------------------------------------------------------------------------------

  /** A line-up was saved, or not; refusals are told by themselves. */
  OnSetFormationRet(_code: string, result: number, { nParam1: type }: { nParam1: number }) {
    if (!this.isOpen || !SAVED.includes(result) || type === PURGATORY) return;
    if (this.m_CBFunc) this.m_CBFunc.run();
    else if (!this._type && this.m_IsFightOrSave) this.send2svr('7.14', { opttype: ELITE_FIGHT });
    else if (result === 0) TipMsg.messageLocal(IS_SAVED);
  }
}

/** The leader first; those who sit in the glory hall last; the others by stars, level and score. */
function byRank(one: EntityCard, other: EntityCard): number {
  return (
    Number(other.isLeader()) - Number(one.isLeader()) ||
    Number(!!one.glory?.itemid) - Number(!!other.glory?.itemid) ||
    other.Star - one.Star ||
    other.Lev - one.Lev ||
    other.CP2 - one.CP2
  );
}
