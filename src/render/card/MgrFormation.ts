/**
 * The line-up editor: the player puts heroes in the places of a shape, drags them about, has all places filled, and
 * saves. This class opens it on a kind of line-up and saves; all else is done by the parts in `formation/`. Modes with
 * line-ups of their own extend it, see the README there.
 */

import { classOf } from '#classes';
import { type Handler, handler, type Node, type Point, type PointerInput } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { CardCampType, CardFormatDefine } from '#enmu/card';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { AttrDefine } from '#enmu/role';
import { SrvSaveDefine } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { dutiesOf } from '#logic/entity/heroDuties';
import { type Joiner, TAKES_NO_LENT } from '#logic/entity/joining';
import { lineUps } from '#logic/entity/LineUps';
import { powerOfLord } from '#logic/entity/lords';
import { standIns } from '#logic/entity/standIns';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { Bench } from './formation/Bench';
import { Board } from './formation/Board';
import { Draft, MOST_HEROES } from './formation/Draft';
import { Filler } from './formation/Filler';
import { offerToLeave } from './formation/leaving';
import { keepMainFigures } from './formation/mainFigures';

const SAVED = 0;
const SAVED_FOR_ALL = 19;

const LEADER_STAYS = 200742;
const ABOUT_ASSISTS = 200510;
const IS_SAVED = 210021;
const IS_FULL = 210022;
const SAVE = 201301;
const FIGHT = 201139;

export class MgrFormation extends MgrCmn<Views['yingxiongbuzhen']> {
  override leavesOthers = true;

  /** Each has a view of its own. */
  private static readonly editors = new WeakMap<Node, MgrFormation>();

  readonly draft = new Draft(this);
  readonly board = new Board(this);
  readonly bench = new Bench(this);
  readonly filler = new Filler(this);

  /** The kinds of line-ups behind the tabs. */
  m_IdxOfType: readonly number[] = [
    CardFormatDefine.CardFormatDefine_Normal,
    CardFormatDefine.CardFormatDefine_PVP_ATTACK,
    CardFormatDefine.CardFormatDefine_PVP_DEFENSE,
  ];
  /** Heroes to choose from, in place of all that the player has and is lent. */
  get m_CardCondVec(): readonly EntityCard[] | undefined {
    return undefined;
  }

  /** The kind that was asked for; -1 for none. */
  protected _openType = -1;
  /** Runs after saving, in place of all else. */
  protected m_CBFunc: Handler | undefined;
  protected m_IsFightOrSave = false;
  /** He has just ticked the box that lets a line-up hold for all others. */
  private hasTicked = false;

  constructor(uiClass = view('yingxiongbuzhen')) {
    super(uiClass, false);
  }

  /** The editor in which a cell lies. */
  static around(cell: Node): MgrFormation {
    let at: Node | null = cell;
    while (at && !MgrFormation.editors.has(at)) at = at.parent;
    return MgrFormation.editors.get(at!)!;
  }

  // ---- messages ------------------------------------------------------------------------------------

  protected override takes(): Takes {
    return {
      '2.60': this.outUpdateScore,
      '3.206': this.Refresh,
      '7.1': this.lineUpsCame,
      cardrefresh: this.heroesChanged,
      circleUpdate: this.outUpdateScore,
    };
  }
  protected override results(): Results {
    return { '2.166': this.beastsChanged };
  }

  /** One of all editors tells the screens that show who stands in a line-up. */
  private lineUpsCame() {
    if (this !== GlobalRef.s_FormationMgr) return;
    keepMainFigures();
    this.RpcTo('formatrefresh');
  }
  private heroesChanged() {
    this.Refresh();
    if (!this.isOpen) return;
    this.draft.keepAble();
    this.UpdateBox();
  }
  /** The beasts that go with heroes. */
  private beastsChanged({ dwRet }: OperResult) {
    if (!dwRet && this.isOpen) this.UpdateBox();
  }

  /** Whether there is a line-up that a hero could leave: then the player is asked. */
  offerToLeave(hero: EntityCard, freed?: () => void): boolean {
    return offerToLeave(hero, freed);
  }

  // ---- open and close ------------------------------------------------------------------------------

  /** Opens on a kind of line-up. `saved` runs when it is saved; with `thenFight` the campaign's next fight, if nothing else does. */
  Open(type: number, saved?: Handler | null, thenFight = false) {
    this._openType = type;
    this.m_CBFunc = saved ?? undefined;
    this.m_IsFightOrSave = thenFight;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    MgrFormation.editors.set(lay, this);
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true });
    this.board.build();
    this.bench.build();
    lay.tabType.selectHandler = handler(this, this.TypeSelHandler);
    lay.checkFmtAll.on('change', this, this.SetChangeHandle);
    this.SetFriends();
  }

  /** For modes whose other panels may stay open beside the editor. */
  protected SetFriends() {}

  protected override *workAhead() {
    this.draft.load(this._openType < 0 ? this.m_IdxOfType[0]! : this._openType);
    yield* this.board.prepare();
    yield* this.bench.prepare();
  }

  override BeforeTurnOn() {
    const { checkFmtAll } = this.uiView!;
    checkFmtAll.visible = !this.isAlone;
    // Another editor may have changed it.
    checkFmtAll.selected = !this.isAlone && this.isSavedForAll;
  }

  override Opened() {
    const { campSelectBox, tabType, pTab, labTitle, btnSave } = this.uiView!;
    campSelectBox.onOpen();
    this.DrawBag();
    const tab = this._openType < 0 ? 0 : this.m_IdxOfType.indexOf(this._openType);
    this.SetTabVis(tab >= 0);
    btnSave.label = LT(this.m_IsFightOrSave && this.saveText === SAVE ? FIGHT : this.saveText);
    labTitle.text = pTab.visible ? '' : CardFormatDefine.getFmtName(this._openType);
    if (tab < 0) this.ChangeFormationType(this._openType);
    else if (tab === tabType.selectedIndex) this.TypeSelHandler(tab);
    else tabType.selectedIndex = tab;
    this.board.drawBeasts();
    this.board.showShapes(false);
    this.uiView!.ani1.play();
  }

  /** Where the only button also fights, whoever just goes has arranged his heroes for later. */
  override click2Close() {
    const { ids, isTouched } = this.draft;
    if (this.m_IsFightOrSave && isTouched && ids.length) this.keep();
    super.click2Close();
  }
  protected keep() {
    this.draft.save(this.isForAll);
  }
  override Closed() {
    lineUps.chosen = [];
    this._openType = -1;
    this.m_CBFunc = undefined;
    this.m_IsFightOrSave = this.hasTicked = false;
    this.uiView!.campSelectBox.onClose();
  }

  protected override taps(): Taps<'yingxiongbuzhen'> {
    return {
      btnAuto: () => this.AutoSet(),
      btnSave: this.Op_Save,
      btnShape: () => this.board.showShapes(!this.uiView!.fmtbg.visible),
      btnLord: this.chooseLord,
      btnContact: () => GlobalRef.s_GrilContact.TurnOn(),
      btnMyFmt: this.openCampBonus,
      AssistDesc: () => PanelIntro.getMe().showDesc(ABOUT_ASSISTS),
    };
  }
  override MClick(input: PointerInput) {
    super.MClick(input);
    if (input.target !== this.uiView!.btnShape) this.board.tappedBeside(input.target);
  }
  private chooseLord() {
    const { kind: fmtType, lord: index } = this.draft;
    classOf('LordChooser').getMe().open({ man: this, fmtType, index });
  }

  private openCampBonus() {
    const { onCamps, haveSpecialCamp } = this.uiView!.boxMyFmt;
    classOf('LayCampAbi').getMe().OpenLay(onCamps, haveSpecialCamp);
  }

  /** Some shapes open with the player's level, and so do the places of those who assist. */
  override drawLocks() {
    super.drawLocks();
    this.uiView!.listFmt.refresh();
    this.board.drawAssists();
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
    this.draft.load(type);
    this.DrawUI();
  }

  /** Draws what the player begins with. A line-up without anybody gets the hero who stands for him. */
  DrawUI() {
    const leader = this.getCard(GlobalData.data.LeaderID);
    if (leader && !this.draft.ids.length && this.draft.add(leader)) this.draft.begin();
    this.UpdateBox();
  }

  /** Draws the editor anew after a change of the draft. */
  UpdateBox() {
    if (!this.uiView) return;
    if (this.isOpen) lineUps.chosen = [...this.draft.ids, ...this.draft.assistIds];
    this.board.draw();
    this.bench.drawMarks();
  }

  // ---- who comes -----------------------------------------------------------------------------------

  /** Puts a hero into the line-up; false when there is no room for him, or for one more of his family. */
  Add(hero: EntityCard, place?: number): boolean {
    const isPut = this.draft.add(hero, place);
    if (isPut) this.UpdateBox();
    return isPut;
  }
  Del(hero: EntityCard) {
    if (this.draft.remove(hero)) this.UpdateBox();
  }
  /** The player takes a hero out by a tap. */
  takeOut(hero: EntityCard) {
    if (this.mayLeave(hero)) this.Del(hero);
    else TipMsg.messageLocal(LEADER_STAYS);
  }

  /** Takes a hero over from another line-up, in editors that show several; these take him out there. */
  replaceCard(id: number, _otherType: number) {
    const hero = this.getCard(id);
    if (hero) this.Add(hero);
  }

  /** A dragged hero is let go over a point of the stage. */
  checkPos(point: Point, from: number) {
    const place = this.board.placeAt(point, from);
    if (place === undefined) return;
    this.draft.swap(from, place);
    this.UpdateBox();
  }

  /** Fills all places anew, the slots of assists, and that of the lord; some modes keep somebody. */
  AutoSet(kept: readonly number[] = []) {
    const { draft, filler } = this;
    draft.fill([...this.GetSorted(), ...filler.assists()], kept);
    if (this.uiView!.zhugongcao.visible && !draft.lord)
      draft.lord = EntityLeadroleMgr.getMe().awake[0] ?? 0;
    this.UpdateBox();
  }

  /** The chooser of lords has another one. */
  SetLord(_type: number, lord: number) {
    this.draft.lord = lord;
    this.UpdateBox();
  }
  /** The shape in which they stand. */
  get saveFmtShape(): number {
    return this.draft.shape;
  }
  set saveFmtShape(shape: number) {
    this.draft.arrange(shape);
    this.UpdateBox();
  }
  /** What strengthens them has changed. */
  outUpdateScore() {
    if (!this.uiView) return;
    this.board.drawLord();
    this.board.drawScore();
  }

  // ---- what modes may say of it --------------------------------------------------------------------

  /** Modes with heroes of their own look there first. */
  getCard(id: number, _type = -1): EntityCard | undefined {
    return CardUtils.getCard(id);
  }
  /** What counts for whether a hero may join; modes add what they have against him. */
  joinerOf(hero: EntityCard): Joiner {
    const { OId: id, Sign: family, Star: stars, link } = hero;
    const standsFor = standIns.ownOf[id] ?? 0;
    const lent = hero.isTryUse ? { standsFor, isActive: !!standIns.isActive[id] } : undefined;
    const against = lent && !this.takesLent ? TAKES_NO_LENT : undefined;
    return { id, family, stars, link, lent, against, duties: dutiesOf(hero) };
  }
  readonly takesLent: boolean = true;
  /** The label of the button that saves. */
  readonly saveText: number = SAVE;
  /** What is saved never holds for other line-ups. */
  readonly isAlone: boolean = false;
  /** How many may fight, and what is said to one more. */
  most: number = MOST_HEROES;
  readonly isFull: number = IS_FULL;
  /** They may stand on all places, whatever the shape. */
  readonly onAll: boolean = false;
  /** Whether there are places for those who assist. */
  readonly showsAssists: boolean = true;
  protected mayLeave(hero: EntityCard): boolean {
    return !hero.isLeader();
  }
  /** Who takes the places when they are filled: as many as there is room for, the first of them first. */
  GetSorted(): EntityCard[] {
    return this.filler.fighters();
  }
  /** Orders heroes by what they would be worth here, the best first. */
  sortByCon(one: EntityCard, other: EntityCard): number {
    return this.filler.prospectOf(other).score - this.filler.prospectOf(one).score;
  }
  /** The fight score of a hero in a line-up. */
  GetZFScore(hero: EntityCard, fmt = this.draft.kind): number {
    if (hero.OId <= 0) return hero.Cp;
    const attrs = AttrUtils.getFinalAttr(AttrDefine.CARD, hero.OId, true, { fmt });
    return Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
  }
  get lordScore(): number {
    const { lord } = this.draft;
    return lord ? powerOfLord(EntityLeadroleMgr.getMe().getData(lord)) : 0;
  }

  // ---- the heroes to choose from -------------------------------------------------------------------

  Refresh() {
    if (this.isOpen) this.DrawBag();
  }
  DrawBag() {
    this.bench.draw();
  }
  /** Shows those who can assist. */
  tab2HunDun() {
    if (this.isOpen) this.uiView!.campSelectBox.camp = CardCampType.CardCampType_HUNDUN;
  }

  // ---- saving --------------------------------------------------------------------------------------

  /** A ticked box changes all kinds at once. */
  private get isForAll(): boolean {
    return this.uiView!.checkFmtAll.selected;
  }
  private get isSavedForAll(): boolean {
    return !GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.FMT_ALL);
  }
  /** The player has ticked it or not; an editor that opens only shows what he did. */
  private SetChangeHandle() {
    if (this.isForAll === this.isSavedForAll) return;
    this.hasTicked = this.isForAll;
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.FMT_ALL, this.isForAll ? 0 : 1);
  }

  /**
   * What is saved already counts as saved at once, unless it shall now hold for all others. Who only goes on to a fight keeps
   * what he has arranged elsewhere.
   */
  Op_Save() {
    const { isChanged, kind } = this.draft;
    const isForOthers = this.isForAll && (this.hasTicked || !this.m_IsFightOrSave);
    if (isChanged || isForOthers) this.draft.save(this.isForAll, this.inThisOpening(this.answered));
    else this.OnSetFormationRet('7.3', SAVED, { nParam1: kind });
  }
  /** Returns a callback for a save that starts nothing, such as a fight, if the editor has been reopened in the meantime. */
  protected inThisOpening(saved: (answer: OperResult) => unknown) {
    const { turn } = this;
    return (answer: OperResult) => {
      if (turn === this.turn) saved.call(this, answer);
      else this.savedBefore(answer);
    };
  }
  private answered(answer: OperResult) {
    this.OnSetFormationRet(answer.szCmdID, answer.dwRet, answer);
  }

  /** The line-up for which he has tapped was saved, or not; refusals are told by themselves. */
  OnSetFormationRet(_code: string, result: number, _body: Pick<OperResult, 'nParam1'>) {
    if (!this.isOpen || !isSaved(result)) return;
    if (this.m_CBFunc) this.m_CBFunc.run();
    else if (!this.draft.kind && this.m_IsFightOrSave) {
      this.send2svr('7.14', { opttype: CampaignAct.CHALLENGE });
    } else if (result === SAVED) TipMsg.messageLocal(IS_SAVED);
  }
  /** One was saved as the editor closed, or before it opened. */
  savedBefore({ dwRet, nParam1 }: OperResult) {
    const { kind } = this.draft;
    if (this.isOpen && isSaved(dwRet) && Number(nParam1) === kind) this.ChangeFormationType(kind);
  }
}

export const isSaved = (result: number) => result === SAVED || result === SAVED_FOR_ALL;
