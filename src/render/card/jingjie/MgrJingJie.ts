/**
 * The realm. Stores its level and pages as the server sends them, and shows the page that a hero
 * uses.
 */

import { handler, mainTimer, type Node, storage } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { RealmAct } from '#enmu/cmn/RealmAct';
import { FunctionID } from '#enmu/FunctionID';
import { BagUpgradeDefine } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import {
  type Floor,
  floorsOf,
  type RealmPage,
  realmAttrs,
  type SkillSlot,
  slotsOf,
  type Talent,
} from '#logic/entity/realm';
import { GetLB } from '#logic/tables/CmnTable';
import { TblUpgradeMgr } from '#logic/tables/TblUpgradeMgr';
import type { Messages, pbBoundaryDataSync, stDisplayInfo } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import { MessageBoxNext } from '../../msgBox/MessageBoxNext';
import { AttrDetailtip } from '../../palace/AttrDetailtip';
import { BindLSTip } from '../../scrollHints';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { MgrJJLevel } from './MgrJJLevel';
import { MgrJJPlanName } from './MgrJJPlanName';

const PAGE = 200691;
const POINTS_MISSING = 102281;
const SURE_TO_RESET = 102282;
const RULES = 102296;

/** The player's names for the pages are only stored on this device. */
const nameKey = (page: number) => `jingJiePN${GlobalData.data.Only64ID}${page}`;

/** Vertical offsets of the tip above and below its lantern, and of the arrow, in px. */
const TIP_ABOVE = 146;
const TIP_BELOW = 100;
const ARROW = { x: 52, above: -1, below: 91 };

/**
 * Pictures and positions of the button for the page. Taking off has its own position, so that
 * repeated taps from hero to hero don't undo the choice.
 */
const ACTS = {
  use: { skin: 'ui/jingjie/use.png', x: 196, y: 1236 },
  change: { skin: 'ui/jingjie/genghuan.png', x: 196, y: 1236 },
  takeOff: { skin: 'ui/jingjie/xiexia.png', x: 336, y: 1096 },
};

/**
 * Requests go out through ask(), and the state comes back as message 2.176. sync() stores it and
 * sends cardrefresh, on which this window and the smaller ones of the realm redraw. The smaller
 * windows call this class for their requests, which therefore apply to the shown page and to the
 * hero in m_Card.
 */
export class MgrJingJie extends MgrCmn<Views['jingjie']> {
  override readonly opensWith = FunctionID.FID_JingJie;
  override leavesOthers = true;

  /**
   * The hero that the window was opened for. It may be outdated, so the getter hero looks it up
   * again by its id.
   */
  private m_Card: EntityCard | undefined;
  /**
   * Undefined until the first message 2.176. The queries then answer with 0, false or an empty
   * list.
   */
  private _sysData: pbBoundaryDataSync | undefined;
  /**
   * The shown page, and the one that the player has selected. A selection also applies when another
   * hero is shown.
   */
  private _planIndex = 1;
  /**
   * Counted from 1, like the pages. 0 means that the player has selected none, and the hero's own
   * page is shown.
   */
  private _clickedIndex = 0;
  /**
   * Cache of the attributes by page, because they are requested for every hero. Cleared when the
   * data changes.
   */
  private readonly attrs = new Map<number, Attr[]>();

  constructor() {
    super(view('jingjie'));
  }

  /**
   * Registers the two sources of realm attributes with CardUtils: one for the player's own heroes
   * by id, the other for displayed heroes of others.
   */
  override MgrInit() {
    CardUtils.bindBounsAttrByID(this.getAttrByID, this);
    CardUtils.bindBounsAttr(this.getAttrByDisplay, this);
  }
  protected override takes(): Takes {
    return {
      '2.175': this.answered,
      '2.176': this.sync,
      cardrefresh: this.drawSoon,
      itemCmdUpdateBagItem: this.drawSoon,
    };
  }

  private answered({ errorcode }: Messages['2.175']) {
    TipMsg.StrErr('2.175', errorcode);
  }
  /**
   * The order matters: the new data must be in place and the cache empty before cardrefresh goes
   * out, or listeners would compute with the old attributes.
   */
  private sync(data: Messages['2.176']) {
    this._sysData = data;
    this.attrs.clear();
    this.RpcTo('cardrefresh');
  }
  /**
   * A single action can cause several notices, for example for the bag and the card. callLater
   * merges them into one refresh.
   */
  private drawSoon() {
    mainTimer.callLater(this, this.refresh);
  }
  /**
   * The refresh runs late, so the window may have been closed since it was requested.
   */
  private refresh() {
    if (!this.isOpen) return;
    this.checkRedP(this.m_Card!.OId);
    this.checkPage();
  }

  // ---- queries ----------------------------------------------------------------------------------

  get view() {
    return this.uiView;
  }
  get level(): number {
    return this._sysData?.Lev ?? 0;
  }
  /**
   * Searches by nIndex and not by position, so page 0, which stands for no page, finds nothing
   * unless the data contain that index.
   */
  getPlanData(data: pbBoundaryDataSync | undefined, page: number) {
    return data?.Scheme.find(({ nIndex }) => nIndex === page);
  }
  private get page() {
    return this.getPlanData(this._sysData, this._planIndex);
  }
  /**
   * Points not yet spent on the shown page. getCostPoint() gives the spent ones, which unlock
   * further talents.
   */
  getLeftPoint(): number {
    return this.page?.nPoint ?? 0;
  }
  getCostPoint(): number {
    return this.page?.nCostPoints ?? 0;
  }
  /**
   * Computed anew at each access. Without data, an empty page is passed, so that callers needn't
   * check for it.
   */
  private get floors(): Floor[] {
    return floorsOf(this.page ?? {});
  }
  /** The talent with its present level on the shown page. */
  talentOf(talent: number): Talent | undefined {
    return this.floors.flatMap(({ tfs }) => tfs).find(({ id }) => id === talent);
  }

  /** Cost of the next level; undefined at the highest level. */
  getNextJJXH() {
    const line = BagUpgradeDefine.JingJie;
    // Looks up the step that leads to the next level: at level 3 it is the entry for 4.
    const step = TblUpgradeMgr.getMe().findTblUpgrade(line, this.level + 1, 0);
    return step && BagUpgradeDefine.getCostArr(step);
  }
  /**
   * An empty list of costs counts as not possible, as does the highest level, where there is no
   * list.
   */
  jjLvCanUp(): boolean {
    const costs = this.getNextJJXH();
    return !!costs?.length && ownsAll(costs);
  }
  /**
   * Looks at the page that the hero uses, which can differ from the shown one. True as soon as the
   * unspent points cover the next level of one talent.
   */
  tfCanUp(hero: number): boolean {
    const worn = CardUtils.getCard(hero)?.jingJiePlanId ?? 0;
    const page = this.getPlanData(this._sysData, worn);
    if (!page) return false;
    const talents = floorsOf(page).flatMap(({ tfs }) => tfs);
    // A talent at its highest level has no next entry. Infinity then keeps it from counting: with
    // 3 points, a price of 3 counts, but 4 or Infinity does not.
    return talents.some(({ lvs, level }) => (lvs[level]?.xh ?? Infinity) <= page.nPoint);
  }
  /**
   * The comparison with 0 is strict, so that an unknown hero, for whom the id is undefined, isn't
   * reported as having no page.
   */
  noSetPlan(hero: number): boolean {
    return CardUtils.getCard(hero)?.jingJiePlanId === 0;
  }
  /**
   * One of three reasons is enough: the realm can rise, a talent can be learned, or the hero uses
   * no page yet.
   */
  needShowRedP(hero: number): boolean {
    return this.jjLvCanUp() || this.tfCanUp(hero) || this.noSetPlan(hero);
  }
  checkRedP(hero: number) {
    RedDotBinder.STip(this, RedEm.RedEm_HeroJingJie, this.needShowRedP(hero));
  }

  // ---- attributes -------------------------------------------------------------------------------

  getAttr(data: pbBoundaryDataSync | undefined, page: number): Attr[] {
    const own = this.getPlanData(data, page);
    // The attributes depend on the level of the realm as well as on the page. Once a page was
    // found, data is defined too.
    return own ? realmAttrs(data!.Lev, own) : [];
  }
  getAttrByID(hero: number): Attr[] {
    const worn = CardUtils.getCard(hero)?.jingJiePlanId;
    // Covers both an unknown hero and one without a page, for which nothing needs to be cached.
    if (!worn) return [];
    // The key is the page and not the hero, so heroes on the same page share one array, which
    // callers must not change. An empty result is cached too, until sync() clears the map.
    const known = this.attrs.get(worn) ?? this.getAttr(this._sysData, worn);
    this.attrs.set(worn, known);
    return known;
  }
  /** Pages of other players come without ids, in their order. */
  getAttrByDisplay(
    { BoundaryScheme: worn = 0 }: { BoundaryScheme?: number },
    viewed?: { displayInfo?: stDisplayInfo | null },
  ): Attr[] {
    const data = viewed?.displayInfo?.BoundaryTalentData;
    // Positions start at 0 and page numbers at 1, so page 2 is Scheme[1]. For 0 the position is
    // -1, which gives undefined and so no attributes.
    const page: RealmPage | undefined = data?.Scheme[worn - 1];
    return page ? realmAttrs(data!.lev, page) : [];
  }

  // ---- window -----------------------------------------------------------------------------------

  Open(hero: EntityCard | undefined) {
    this.m_Card = hero;
    this.TurnOn();
  }
  /**
   * The requests and the red dot need the hero's id, so the window doesn't open without a hero.
   */
  override CanOpen(): boolean {
    return !!this.m_Card && super.CanOpen();
  }
  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listJiNeng, lay.imgNext, lay.imgPrev);
    BindLSTip(lay.listTianFuAll, lay.imgTipDown);
    lay.ani1.play(0, true);
    // Listens to the click and not to a change of the selection, because the setter planIndex sets
    // selectedIndex itself.
    lay.listPoint.on('click', this, this.pickPage);
  }
  /**
   * Requests fresh data but draws at once with what is stored. The answer causes a second drawing
   * through sync().
   */
  override Opened() {
    this.hideTip();
    this.ask(RealmAct.VIEW);
    this.checkPage();
  }

  /**
   * Fetches the present card, since jingJiePlanId changes when a page is put on or taken off.
   */
  private get hero(): EntityCard | undefined {
    return this.m_Card && CardUtils.getCard(this.m_Card.OId);
  }
  private checkPage() {
    const { hero } = this;
    // Right after the first opening the data may still be on their way. The drawing then follows
    // with cardrefresh.
    if (!this._sysData || !hero) return;
    this.uiView!.listPoint.array = this._sysData.Scheme.map(({ nIndex }) => ({
      imgPage: `ui/jingjie/${nIndex || 1}.png`,
    }));
    // The player's selection comes first, then the page that the hero uses, then page 1. Zero
    // counts as missing in both cases, which is why || is used.
    this.planIndex = this._clickedIndex || hero.jingJiePlanId || 1;
  }
  private pickPage() {
    this.changePointSelect(this.uiView!.listPoint.selectedIndex);
  }
  /**
   * Takes a position from 0 and stores a page from 1: the third entry selects page 3. The tip is
   * hidden, as it belongs to a talent of the previous page.
   */
  changePointSelect(index: number) {
    this.hideTip();
    this._clickedIndex = index + 1;
    this.planIndex = index + 1;
  }

  /**
   * Shows a page and everything that depends on it. Assigning to planIndex redraws the window,
   * whereas _planIndex only holds the number.
   */
  private set planIndex(page: number) {
    const lay = this.uiView!;
    this._planIndex = page;
    lay.listPoint.selectedIndex = page - 1;
    this.showPlanName();
    const worn = this.hero?.jingJiePlanId;
    // If the hero uses page 2, showing page 2 offers takeOff and page 1 offers change. A hero
    // without a page gets use on each of them.
    const act = !worn ? 'use' : worn === page ? 'takeOff' : 'change';
    Object.assign(lay.useBtn, ACTS[act]);
    lay.btnUsed.visible = act === 'takeOff';
    lay.imgTipUse.visible = !worn;
    this.draw();
  }
  get planName(): string {
    const page = this._planIndex;
    // Falls back to a general name with the number of the page when none is stored on this device.
    return storage.getItem(nameKey(page)) ?? `${LT(PAGE)}${page}`;
  }
  showPlanName() {
    this.uiView!.fangAnText.text = this.planName;
  }
  /**
   * Applies to the shown page and needs no server, so the label is updated right here.
   */
  renamePlan(name: string) {
    storage.setItem(nameKey(this._planIndex), name);
    this.showPlanName();
  }

  private draw() {
    const lay = this.uiView!;
    const { page } = this;
    // Keeps the previous lists when the data don't contain the page.
    if (!page) return;
    lay.listJiNeng.array = slotsOf(page);
    const spent = this.getCostPoint();
    lay.listTianFuAll.array = this.floors.map(({ floor, tfs }) => {
      // A floor is lit once the points spent reach the threshold of the first level of one of its
      // talents. With 5 spent, a threshold of 5 is enough and 6 is not.
      const isReached = tfs.some(({ lvs }) => lvs[0]!.nxh <= spent);
      return {
        sign: `ui/jingjie/sign${isReached ? '' : '_shut'}.png`,
        cengText: { text: LT(102280, [floor]), color: isReached ? '#8a1f2c' : '#b8b4e8' },
        listTianFu: tfs,
      };
    });
    lay.level.text = `${this.level}`;
    lay.imgTipAdd.visible = this.jjLvCanUp();
    const row = GetLB('jingjielv_cp').getDetail(this.level);
    // Unspent points of the page against the row's value for this level. Without a row the old
    // text remains.
    if (row) lay.jjdText.text = `${this.getLeftPoint()}/${row.fan}`;
  }

  /** Explains a talent that can't be learned yet, next to its lantern. */
  showTfTip(cell: Node, isAbove: boolean, { lvs, level }: Talent) {
    const { tfTipBg, zhao, tfIcon, labAtr, htmlDesc } = this.uiView!;
    // An unlearned talent is explained by its first level, since it has no entry for level 0.
    const row = lvs[Math.max(0, level - 1)]!;
    const [attr] = row.attrP;
    if (!attr) return;
    // The cell and the tip have different parents, so the position goes through global
    // coordinates.
    const point = tfTipBg.parent!.globalToLocal(cell.localToGlobal({ x: 0, y: 0 }));
    // Keeps the tip at least 10 px from the left and 20 px from the right on a width of 750. If it
    // is 400 wide, a cell at 100 gives 10, and a cell at 600 gives 330 instead of 440.
    const left = Math.min(Math.max(10, point.x - 160), 750 - tfTipBg.width - 20);
    tfTipBg.pos(left, point.y + (isAbove ? -TIP_ABOVE : TIP_BELOW));
    // The arrow follows the cell itself and not the clamped tip, so it still points at the right
    // lantern near the edges.
    zhao.pos(point.x + ARROW.x, point.y + (isAbove ? ARROW.above : ARROW.below));
    zhao.rotation = isAbove ? 180 : 0;
    tfTipBg.visible = zhao.visible = true;
    tfIcon.skin = `ui/jingjie/${row.icon}.png`;
    const { attrtype: kind, attrvalue: value } = attr;
    labAtr.text = `${AttrKind.GetAttrName(kind)}:${AttrKind.GetAttrShowStr(kind, value)}`;
    // Points still to be spent: a threshold of 10 with 7 spent shows 3.
    htmlDesc.innerHTML = LT(POINTS_MISSING, [row.nxh - this.getCostPoint()]);
  }
  private hideTip() {
    const { tfTipBg, zhao } = this.uiView!;
    tfTipBg.visible = zhao.visible = false;
  }

  // ---- requests ---------------------------------------------------------------------------------

  private ask(opttype: number, more: { nPage?: number; parm1?: number; parm2?: number } = {}) {
    this.send2svr('2.174', { opttype, onlyId: this.m_Card!.OId, ...more });
  }
  jjLvUp() {
    this.ask(RealmAct.RAISE);
  }
  /**
   * Sends the shown page along, because each page has its own levels and points for the talents.
   */
  tfLvUp(talent: number) {
    this.ask(RealmAct.LEARN, { nPage: this._planIndex, parm1: talent });
  }
  tfLvDown(talent: number) {
    this.ask(RealmAct.LOWER, { nPage: this._planIndex, parm1: talent });
  }
  /** Switches to the slot's other skill. */
  skillChange({ id, selectIndex }: SkillSlot) {
    // The choice alternates between the two variants: from 0, (0 + 1) % 2 gives 1, and from 1 it
    // gives 0.
    this.ask(RealmAct.CHANGE_SKILL, {
      nPage: this._planIndex,
      parm1: id,
      parm2: (selectIndex + 1) % 2,
    });
  }
  private reset() {
    this.ask(RealmAct.RESET, { nPage: this._planIndex });
  }

  protected override taps(): Taps<'jingjie'> {
    const page = this._planIndex;
    return {
      btnRule: () => PanelIntro.getMe().showDesc(RULES),
      btnIntro: () => AttrDetailtip.getMe().showMe(this.getAttr(this._sysData, page)),
      addBtn: () => MgrJJLevel.getMe().openLay(),
      editPlanName: () => MgrJJPlanName.getMe().openLay(this.planName),
      tipCloseBtn: this.hideTip,
      // Resetting waits for the player's consent, and declining has no handler.
      resetBtn: () => {
        const question = cStr(LT(SURE_TO_RESET), '#151515', 24);
        MessageBoxNext.showMsg(question, null, handler(this, this.reset), null, 'center');
      },
      // Page 0 takes the hero's page off. The hero is looked up at the tap, so the decision rests
      // on the present card.
      useBtn: () => this.ask(RealmAct.USE, { nPage: this.hero?.jingJiePlanId === page ? 0 : page }),
    };
  }
}
