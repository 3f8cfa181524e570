/**
 * The line-up editor. The player puts heroes in the places of a shape, drags them around, has all
 * places filled, and saves. This class opens a kind of line-up and saves it; the parts in
 * `formation/` do everything else. Modes with their own line-ups extend it, see the README there.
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
import { type LineUp, lineUps } from '#logic/entity/LineUps';
import { powerOfLord } from '#logic/entity/lords';
import { standIns } from '#logic/entity/standIns';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { Bench } from './formation/Bench';
import { Board } from './formation/Board';
import { Draft, MAX_HEROES } from './formation/Draft';
import { Filler } from './formation/Filler';
import { offerToLeave } from './formation/leaving';
import { keepMainFigures } from './formation/mainFigures';

const SAVED = 0;
export const SAVED_FOR_ALL = 19;

const LEADER_STAYS = 200742;
const ABOUT_ASSISTS = 200510;
const SAVE = '保存';
const SAVE_CHANGES = '阵容改过了，要保存吗？';
const IS_SAVED = '阵容已保存';
const DROP = '不保存';
const FIGHT = 201139;

export class MgrFormation extends MgrCmn<Views['yingxiongbuzhen']> {
  override leavesOthers = true;

  /** Editors by view, for `around`. */
  private static readonly editors = new WeakMap<Node, MgrFormation>();

  readonly draft = new Draft(this);
  readonly board = new Board(this);
  readonly bench = new Bench(this);
  readonly filler = new Filler(this);

  /** The line-ups of the tabs. */
  m_IdxOfType: readonly number[] = [
    CardFormatDefine.CardFormatDefine_Normal,
    CardFormatDefine.CardFormatDefine_PVP_ATTACK,
    CardFormatDefine.CardFormatDefine_PVP_DEFENSE,
  ];
  /** Overrides the heroes to choose from. By default these are the player's own and lent heroes. */
  get m_CardCondVec(): readonly EntityCard[] | undefined {
    return undefined;
  }

  /** The requested kind of line-up, -1 for none. */
  protected _openType = -1;
  /** Callback after saving. Replaces the default behaviour. */
  protected m_CBFunc: Handler | undefined;
  protected m_IsFightOrSave = false;
  /** Whether the player has just ticked the box that applies the line-up to all others. */
  private hasTicked = false;
  /** Asks whether to save the changes. */
  private question: TipBox | undefined;

  constructor(uiClass = view('yingxiongbuzhen')) {
    super(uiClass, false);
  }

  /** Returns the editor that contains a cell. */
  static around(cell: Node): MgrFormation {
    let ancestor: Node | null = cell;
    while (ancestor && !MgrFormation.editors.has(ancestor)) ancestor = ancestor.parent;
    return MgrFormation.editors.get(ancestor!)!;
  }

  // ---- messages ---------------------------------------------------------------------------------

  protected override takes(): Takes {
    return {
      '2.60': this.outUpdateScore,
      '3.206': this.Refresh,
      '7.1': this.lineUpsReceived,
      cardrefresh: this.heroesChanged,
      circleUpdate: this.outUpdateScore,
    };
  }
  protected override results(): Results {
    return { '2.166': this.beastsChanged };
  }

  /** Only the main editor notifies other screens, so that they redraw once. */
  private lineUpsReceived() {
    this.showChanged();
    if (this !== GlobalRef.s_FormationMgr) return;
    keepMainFigures();
    this.RpcTo('formatrefresh');
  }
  private heroesChanged() {
    this.Refresh();
    if (!this.isOpen) return;
    this.draft.removeUnable();
    this.UpdateBox();
  }
  /** A beast that accompanies a hero has changed. */
  private beastsChanged({ dwRet }: OperResult) {
    if (!dwRet && this.isOpen) this.UpdateBox();
  }

  /** Asks the player to remove the hero from its line-ups. Returns false if it isn't in any. */
  offerToLeave(hero: EntityCard, freed?: () => void): boolean {
    return offerToLeave(hero, freed);
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /**
   * Opens a kind of line-up. `saved` is called after saving. Without it, `thenFight` starts the
   * campaign's next fight.
   */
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

  /** Override this if other panels may stay open beside the editor. */
  protected SetFriends() {}

  protected override *workAhead() {
    this.draft.load(this._openType < 0 ? this.m_IdxOfType[0]! : this._openType);
    yield* this.board.prepare();
    yield* this.bench.prepare();
  }

  override BeforeTurnOn() {
    const { checkFmtAll } = this.uiView!;
    checkFmtAll.visible = !this.isAlone;
    // The setting may have been changed in another editor.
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

  override Closed() {
    lineUps.chosen = [];
    this._openType = -1;
    this.m_CBFunc = undefined;
    this.m_IsFightOrSave = this.hasTicked = false;
    this.uiView!.campSelectBox.onClose();
  }

  /** Where the button that saves also begins a fight, players close the editor to save. */
  override click2Close() {
    const { isTouched, isChanged } = this.draft;
    if (!isTouched || !isChanged) return super.click2Close();
    const leave = handler(this, this.TurnOff);
    const save = handler(this, this.keep);
    this.question = TipBox.STip(SAVE_CHANGES, save, leave, '', SAVE, false, DROP);
    this.question.canBeIgnored = true;
  }
  /** Saves the line-up and closes the editor, without the fight for which it was opened. */
  protected keep() {
    this.draft.save(this.isForAll, this.inThisOpening(this.kept));
  }
  protected kept({ dwRet }: OperResult) {
    if (!isSaved(dwRet)) return;
    if (dwRet === SAVED) TipMsg.message(IS_SAVED);
    this.TurnOff();
  }

  /** Nothing here costs anything, and saving leads on, mostly to a fight. */
  override isWayOut(): boolean {
    return true;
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
    if (input.target !== this.uiView!.btnShape) this.board.tappedOutside(input.target);
  }
  private chooseLord() {
    const { kind: fmtType, lord: index } = this.draft;
    classOf('LordChooser').getMe().open({ man: this, fmtType, index });
  }

  private openCampBonus() {
    const { onCamps, haveSpecialCamp } = this.uiView!.boxMyFmt;
    classOf('LayCampAbi').getMe().OpenLay(onCamps, haveSpecialCamp);
  }

  /** The player's level unlocks shapes and assist slots. */
  override drawLocks() {
    super.drawLocks();
    this.uiView!.listFmt.refresh();
    this.board.drawAssists();
  }

  // ---- kinds of line-ups ------------------------------------------------------------------------

  SetTabVis(visible: boolean) {
    this.uiView!.pTab.visible = visible;
  }

  TypeSelHandler(tab: number) {
    if (tab >= 0) this.ChangeFormationType(this.m_IdxOfType[tab] ?? tab);
  }

  /** Shows another saved line-up. Discards unsaved changes. */
  ChangeFormationType(type: number) {
    this.draft.load(type);
    this.DrawUI();
  }

  /** Draws the loaded line-up. If it is empty, adds the leader. */
  DrawUI() {
    const leader = this.getCard(GlobalData.data.LeaderID);
    if (leader && !this.draft.ids.length && this.draft.add(leader)) this.draft.begin();
    this.UpdateBox();
  }

  /** Redraws the editor after a change of the draft. */
  UpdateBox() {
    if (!this.uiView) return;
    if (this.isOpen) lineUps.chosen = [...this.draft.ids, ...this.draft.assistIds];
    this.board.draw();
    this.bench.drawMarks();
  }

  // ---- members ----------------------------------------------------------------------------------

  /** Adds a hero. Returns false if there is no free place, or the hero can't join. */
  Add(hero: EntityCard, place?: number): boolean {
    const isPut = this.draft.add(hero, place);
    if (isPut) this.UpdateBox();
    return isPut;
  }
  Del(hero: EntityCard) {
    if (this.draft.remove(hero)) this.UpdateBox();
  }
  /** Removes a hero that the player has tapped. */
  takeOut(hero: EntityCard) {
    if (this.mayLeave(hero)) this.Del(hero);
    else TipMsg.messageLocal(LEADER_STAYS);
  }

  /**
   * Moves a hero here from another line-up. Overridden by editors that show several, which also
   * remove it there.
   */
  replaceCard(id: number, _otherType: number) {
    const hero = this.getCard(id);
    if (hero) this.Add(hero);
  }

  /** Drops a dragged hero at a point of the stage. */
  checkPos(point: Point, from: number) {
    const place = this.board.placeAt(point, from);
    if (place === undefined) return;
    this.draft.swap(from, place);
    this.UpdateBox();
  }

  /**
   * Fills all places, assist slots and the lord's slot. Heroes in `kept` stay, and those who may not
   * leave even if the filter hides them.
   */
  AutoSet(kept: readonly number[] = []) {
    const { draft, filler, bench } = this;
    const hidden = draft.everybody.filter((hero) => !this.mayLeave(hero) && !bench.lists(hero));
    const staying = [...kept, ...hidden.map(({ OId }) => OId)];
    draft.fill([...this.GetSorted(), ...filler.assists()], staying);
    if (this.takesLord && this.uiView!.zhugongcao.visible && !draft.lord)
      draft.lord = EntityLeadroleMgr.getMe().awake[0] ?? 0;
    this.UpdateBox();
  }

  /** Called by `LordChooser` with the selected lord. */
  SetLord(_type: number, lord: number) {
    this.draft.lord = lord;
    this.UpdateBox();
  }
  /** Id of the team's shape. */
  get saveFmtShape(): number {
    return this.draft.shape;
  }
  set saveFmtShape(shape: number) {
    this.draft.arrange(shape);
    this.UpdateBox();
  }
  /** Updates the score after a change of the team's bonuses. */
  outUpdateScore() {
    if (!this.uiView) return;
    this.board.drawLord();
    this.board.drawScore();
  }

  // ---- questions from other features ------------------------------------------------------------

  /** Object ids of the heroes in the open editor, saved or not. */
  get selectedCardsId(): readonly number[] {
    return lineUps.chosen;
  }
  /** Whether a hero is in any line-up, or in the open editor. */
  IsInFormation(id: number): boolean {
    return lineUps.has(id);
  }
  IsInFormationType(id: number, type: number): boolean {
    return lineUps.has(id, type);
  }
  /** The types of line-ups that contain a hero. */
  GetHeroInFmt(id: number): number[] {
    return lineUps.kindsWith(id);
  }
  isAssistCard(id: number): boolean {
    return lineUps.isAssist(id);
  }
  protected savedOf(type: number): LineUp {
    return lineUps.of(type);
  }
  /** A line-up's heroes in order; with `byPosition`, each is at the index of his position. */
  GetHerosInType(type: number, byPosition = false): EntityCard[] {
    const heroes: EntityCard[] = [];
    for (const { cardonlyid, postype } of Object.values(this.savedOf(type).heroes)) {
      const hero = this.getCard(cardonlyid, type);
      if (hero) heroes[postype] = hero;
    }
    return byPosition ? heroes : Object.values(heroes);
  }
  GetScore(type: number): number {
    return lineUps.scoreOf(type);
  }
  /** The highest power that a line-up ever had. */
  GetOldScore(type: number): number {
    return lineUps.topScoreOf(type);
  }
  /** The highest power that any line-up ever had. */
  getMaxHisScore(): number {
    return lineUps.topScore;
  }
  /** Id of a line-up's lord, 0 for none. */
  GetLord(type: number): number {
    return lineUps.of(type).lord;
  }
  getZhenfa(type: number): number {
    return lineUps.of(type).array;
  }
  /** Whether the list of candidates contains a hero under its present filter. */
  FilterByCamp(hero: EntityCard): boolean {
    return this.bench.lists(hero);
  }

  // ---- overridden by modes ----------------------------------------------------------------------

  /** Modes with special heroes look them up first. */
  getCard(id: number, _type = -1): EntityCard | undefined {
    return CardUtils.getCard(id);
  }
  /** Describes a hero for the rules about who may join. Modes can add a reason `against` it. */
  joinerOf(hero: EntityCard): Joiner {
    const { OId: id, Sign: family, Star: stars, link } = hero;
    const standsFor = standIns.ownOf[id] ?? 0;
    const lent = hero.isTryUse ? { standsFor, isActive: !!standIns.isActive[id] } : undefined;
    const against = lent && !this.takesLent ? TAKES_NO_LENT : undefined;
    return { id, family, stars, link, lent, against, duties: dutiesOf(hero) };
  }
  readonly takesLent: boolean = true;
  /** The save button's label, or its number. */
  readonly saveText: number | string = SAVE;
  /** Whether the line-up can't be applied to all others. */
  readonly isAlone: boolean = false;
  /** Maximum number of fighters, and the message if there are more. */
  most: number = MAX_HEROES;
  get isFull(): string {
    return `最多只能上阵${this.most}名伙伴`;
  }
  /** Whether all places are available, whatever the shape. */
  readonly onAll: boolean = false;
  /** Whether there are assist slots. */
  readonly showsAssists: boolean = true;
  /** Whether a lord may help. */
  get takesLord(): boolean {
    return true;
  }
  protected mayLeave(hero: EntityCard): boolean {
    return !hero.isLeader();
  }
  /** Candidates for filling all places, by priority. */
  GetSorted(): EntityCard[] {
    return this.filler.fighters();
  }
  /** Compares heroes by their score in this line-up, highest first. */
  sortByCon(one: EntityCard, other: EntityCard): number {
    return this.filler.prospectOf(other).score - this.filler.prospectOf(one).score;
  }
  /** A hero's fight score in a line-up. */
  GetZFScore(hero: EntityCard, fmt = this.draft.kind): number {
    if (hero.OId <= 0) return hero.Cp;
    const attrs = AttrUtils.getFinalAttr(AttrDefine.CARD, hero.OId, true, { fmt });
    return Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
  }
  get lordScore(): number {
    return this.powerOf(this.draft.lord);
  }
  protected powerOf(lord: number): number {
    return lord ? powerOfLord(EntityLeadroleMgr.getMe().getData(lord)) : 0;
  }

  // ---- heroes to choose from --------------------------------------------------------------------

  Refresh() {
    if (this.isOpen) this.DrawBag();
  }
  DrawBag() {
    this.bench.draw();
  }
  /** Filters the list by the camp of assists. */
  tab2HunDun() {
    if (this.isOpen) this.uiView!.campSelectBox.camp = CardCampType.CardCampType_HUNDUN;
  }

  // ---- saving -----------------------------------------------------------------------------------

  /** Whether saving applies to all kinds of line-ups. */
  private get isForAll(): boolean {
    return this.uiView!.checkFmtAll.selected;
  }
  private get isSavedForAll(): boolean {
    return !GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.FMT_ALL);
  }
  /**
   * Saves the setting if the player has changed it. Opening the editor also triggers this event.
   */
  private SetChangeHandle() {
    if (this.isForAll === this.isSavedForAll) return;
    this.hasTicked = this.isForAll;
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.FMT_ALL, this.isForAll ? 0 : 1);
  }

  /**
   * Saves the line-up. If nothing has changed, succeeds immediately, unless the line-up must now be
   * applied to all others. A player who only wants to fight keeps the other line-ups.
   */
  Op_Save() {
    const { isChanged, kind } = this.draft;
    const isForOthers = this.isForAll && (this.hasTicked || !this.m_IsFightOrSave);
    if (isChanged || isForOthers) this.draft.save(this.isForAll, this.inThisOpening(this.answered));
    else this.OnSetFormationRet('7.3', SAVED, { nParam1: kind });
  }
  /**
   * Returns a callback for saving. If the editor has been reopened by the time of the answer, it
   * doesn't start anything, such as a fight. Otherwise a player who has tapped to close meanwhile
   * needn't say whether to save.
   */
  protected inThisOpening(saved: (answer: OperResult) => unknown) {
    const { turn } = this;
    return (answer: OperResult) => {
      if (turn !== this.turn) return this.savedBefore(answer);
      this.question?.TurnOff();
      saved.call(this, answer);
    };
  }
  private answered(answer: OperResult) {
    this.savedBefore(answer);
    this.OnSetFormationRet(answer.szCmdID, answer.dwRet, answer);
  }

  /** Handles the answer to the player's save. Refusals are reported elsewhere. */
  OnSetFormationRet(_code: string, result: number, _body: Pick<OperResult, 'nParam1'>) {
    if (!this.isOpen || !isSaved(result)) return;
    if (this.m_CBFunc) this.m_CBFunc.run();
    else if (!this.draft.kind && this.m_IsFightOrSave) {
      this.send2svr('7.14', { opttype: CampaignAct.CHALLENGE });
    } else if (result === SAVED) TipMsg.message(IS_SAVED);
  }
  /** The editor may have been reopened, or another tab selected, before a save was answered. */
  savedBefore({ dwRet, nParam1 }: OperResult) {
    if (isSaved(dwRet) && Number(nParam1) === this.draft.kind) this.showSaved();
  }
  /** Line-ups may come before or after the answer to a save. */
  protected showChanged() {
    if (this.isOpen && this.draft.isChanged) this.showSaved();
  }
  /** Reloads the saved line-up, unless the player has changed it in the meantime. */
  protected showSaved() {
    const { isTouched, kind } = this.draft;
    if (this.isOpen && !isTouched) this.ChangeFormationType(kind);
  }
}

export const isSaved = (result: number) => result === SAVED || result === SAVED_FOR_ALL;
