/**
 * Inscriptions: the player arranges them on pages, and each hero may wear one. It keeps what the server tells of them,
 * and shows a page.
 */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityInscription } from '#logic/entity/EntityInscription';
import {
  CELLS,
  FIRST_EXTRA,
  type InscriptionRow,
  keysForCell,
  kindOfCell,
  type Page,
  pageAttrs,
  pageGains,
  SKILL_CELL,
  SKILL_KIND,
} from '#logic/entity/inscriptions';
import { powerOfSkills } from '#logic/entity/skillPower';
import type { pbDisPlayFormationSingle, stDisplayInfo, stMingwenPageInfo } from '#netData';
import { pairsOf } from '#utils/pairs';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { AttrDetailtip } from '../palace/AttrDetailtip';
import { PanelIntro } from '../tips/PanelIntro';
import { GraphBagTip } from './GraphBagTip';
import type { PlateState } from './GraphOperGrid';
import { GraphOperPanel } from './GraphOperPanel';
import { GraphRenameTip } from './GraphRenameTip';
import { GraphUpTip } from './GraphUpTip';

const RULES = 201193;
const LEVELS = 230041;
const WEAR = 201200;
const IS_WORN = 201201;
/** Leads to the wheel from which inscriptions come. */
const WHEEL = 263;
/** What the window of attributes says above them. */
const OF_INSCRIPTIONS = 3;

type Info = Pick<stMingwenPageInfo, 'szName' | 'onlyIds' | 'unlockcells'>;

export class GraphManager extends MgrCmn<Views['mingwen']> {
  override leavesOthers = true;

  private bag = new Map<number, EntityInscription>();
  /** By their numbers, from 1 on. */
  private pages = new Map<number, Info>();

  constructor() {
    super(view('mingwen'));
  }

  override MgrInit() {
    CardUtils.bindBounsAttrByID((hero: number) => this.getAttrsByID(hero), this);
    CardUtils.bindBounsAttr(this.getAttrsByObj);
  }
  protected override takes(): Takes {
    return {
      '3.213': ({ packageData, pageData }) => {
        this.bag = new Map(packageData.map((one) => [one.onlyId, new EntityInscription(one)]));
        this.pages = new Map(pageData.map((page) => [page.index, page]));
        this.changed();
      },
      '3.219': ({ info }) => {
        this.bag.set(info!.onlyId, new EntityInscription(info!));
        this.changed();
      },
      '3.220': ({ info }) => {
        this.pages.set(info!.index, info!);
        this.changed();
      },
      UIE_CARD_REFRESH: this.drawSoon,
      itemCmdUpdateBagItem: this.drawSoon,
    };
  }

  private changed() {
    mainTimer.callLater(this, this.refreshAll);
  }
  private refreshAll() {
    if (this.isOpen) this.draw();
    GraphBagTip.getMe().refresh();
    GraphUpTip.getMe().refresh();
    classOf('GraphResolveTip').getMe().refresh();
    classOf('MgrHeroLay').getMe().refresh();
  }
  private drawSoon() {
    if (this.isOpen) mainTimer.callLater(this, this.draw);
  }

  // ---- questions -----------------------------------------------------------------------------------

  get all(): EntityInscription[] {
    return [...this.bag.values()];
  }
  /** The object ids on a page, by cells. */
  private cellsOf(page: number): number[] {
    const cells = Array<number>(CELLS).fill(0);
    for (const { itemid, itemcount } of this.pages.get(page)?.onlyIds ?? [])
      cells[itemid] = itemcount;
    return cells;
  }
  private pageOf(page: number): Page {
    return this.cellsOf(page).map((id) => this.bag.get(id)?.baseId ?? 0);
  }
  /** Lies on any page. */
  isEquiped(id: number): boolean {
    return [...this.pages.keys()].some((page) => this.cellsOf(page).includes(id));
  }
  /** Those of a kind that don't lie on a page; they may lie on others. */
  private freeFor(page: number, kind: number): EntityInscription[] {
    const placed = this.cellsOf(page);
    return this.all.filter(({ onlyId, tpl }) => tpl.type === kind && !placed.includes(onlyId));
  }

  getAttrsByID(hero: number): Attr[] {
    const worn = CardUtils.getCard(hero)?.graph ?? 0;
    return worn ? pageGains(this.pageOf(worn)) : [];
  }
  /** The same for a hero of another player. */
  getAttrsByObj(
    { mingwenindex = 0 }: Partial<pbDisPlayFormationSingle>,
    viewed?: { displayInfo?: stDisplayInfo | null },
  ): Attr[] {
    return pageGains(viewed?.displayInfo?.mingwenPages[mingwenindex - 1]?.baseid ?? []);
  }
  getCP({ attr, skill, rank }: InscriptionRow): number {
    const attrs = [...AttrKind.GetStrToPair(attr), ...powerOfSkills(pairsOf(skill))];
    return Math.round(AttrKind.GetFightScoreByAttrArray(attrs) + (rank || 0));
  }

  private isUnlocked(page: number, cell: number): boolean {
    const { unlockcells = [] } = this.pages.get(page) ?? {};
    return cell < FIRST_EXTRA || unlockcells.some(({ itemcount }) => itemcount === cell);
  }
  /** One of the last cells of a page can be unlocked right now. */
  private canUnlockOn(page: number): boolean {
    const isAnyLocked = this.cellsOf(page).some((_, cell) => !this.isUnlocked(page, cell));
    return isAnyLocked && hasExtraCells() && ownsAll([keysForCell()]);
  }

  /** The page that the hero wears has something to fill or to unlock, or he wears none though there is one. */
  checkTip({ OId, graph }: EntityCard): boolean {
    if (!OId || !GlobalRef.s_FOpen.FunOK(FunctionID.FID_MingWen)) return false;
    if (graph) {
      const cells = this.cellsOf(graph).slice(0, FIRST_EXTRA);
      const isAnyFree = cells.some(
        (id, at) => !id && this.freeFor(graph, kindOfCell(at)).length > 0,
      );
      return isAnyFree || this.canUnlockOn(graph);
    }
    const isAnyFilled = [...this.pages.keys()].some((page) => this.cellsOf(page).some(Boolean));
    return CardUtils.IsInFormation(OId) && isAnyFilled;
  }

  // ---- the page ------------------------------------------------------------------------------------

  private get hero(): EntityCard | undefined {
    return classOf('MgrHeroLay').getMe().card;
  }
  private get page(): number {
    return (this.uiView?.listPage.selectedIndex ?? 0) + 1;
  }

  override CanOpen(): boolean {
    return GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_MingWen);
  }
  override InitLay() {
    const lay = this.uiView!;
    lay.BtnZhuanPan.visible = hasWheel();
    lay.listPage.selectHandler = handler(this, this.draw);
  }
  /** That of the hero at hand. */
  override BeforeTurnOn() {
    this.uiView!.listPage.selectedIndex = Math.max(0, (this.hero?.graph ?? 0) - 1);
    this.draw();
  }

  private draw() {
    const lay = this.uiView!;
    const cells = this.cellsOf(this.page);
    const levels = cells
      .filter((_, at) => at !== SKILL_CELL)
      .reduce((sum, id) => sum + (this.bag.get(id)?.tpl.lev ?? 0), 0);
    const needed = GlobalID.getVal(GameValue.levelsForSkill);
    const canUnlock = this.canUnlockOn(this.page);
    cells.forEach((id, at) => {
      const cell = lay[`cell${at}` as 'cell0'];
      const isLocked = !this.isUnlocked(this.page, at);
      const state: PlateState = {
        index: at,
        info: this.bag.get(id),
        isLocked,
        sleeps: at === SKILL_CELL && levels < needed,
        canAdd: !isLocked && this.freeFor(this.page, kindOfCell(at)).length > 0,
        canUnlock: isLocked && canUnlock,
      };
      cell.visible = at < FIRST_EXTRA || hasExtraCells();
      cell.dataSource = state;
    });
    lay.labName.text = this.pages.get(this.page)?.szName ?? '';
    lay.labLev.text = LT(LEVELS, [levels, needed]);
    const isWorn = this.hero?.graph === this.page;
    lay.btnTakeOn.disabled = isWorn || !this.hero;
    lay.btnTakeOn.label = LT(isWorn ? IS_WORN : WEAR);
    lay.imgTipTake.visible = !!this.hero && !this.hero.graph && levels > 0;
  }

  /** Lets the player choose what lies in a cell; skills that he hasn't got come from the wheel. */
  openOper(equip: EntityInscription | undefined, index: number) {
    const kind = kindOfCell(index);
    const bag = this.freeFor(this.page, kind);
    if (!bag.length && kind === SKILL_KIND && hasWheel()) GameAction.doAction(WHEEL);
    else GraphOperPanel.getMe().open({ bag, equip, index });
  }

  // ---- what is asked of the server -----------------------------------------------------------------

  reqSet(pos: number, onlyId: number) {
    this.send2svr('3.215', { pageVal: this.page, pos, onlyId });
  }
  reqUnlock(pos: number) {
    this.send2svr('3.223', { page: this.page, ntype: pos - FIRST_EXTRA + 1, pos });
  }
  reqRename(szName: string) {
    this.send2svr('3.214', { pageVal: this.page, szName });
  }

  protected override taps(): Taps<'mingwen'> {
    const pageVal = this.page;
    return {
      btnRename: () => GraphRenameTip.getMe().TurnOn(),
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnAGift: () => GraphBagTip.getMe().TurnOn(),
      btnUpgrade: () => GraphUpTip.getMe().openWith(undefined),
      BtnZhuanPan: () => GameAction.doAction(WHEEL),
      btnDorpAll: () => this.send2svr('3.221', { pageVal }),
      btnTakeOn: () => {
        if (this.hero) this.send2svr('3.218', { pageVal, cardOnlyId: this.hero.OId });
      },
      btnAttr: () => AttrDetailtip.getMe().showMe(pageAttrs(this.pageOf(pageVal)), OF_INSCRIPTIONS),
    };
  }
}

const hasExtraCells = () => GlobalRef.s_FOpen.FunOK(FunctionID.FID_MingWenCell);
const hasWheel = () => GlobalRef.s_FOpen.FunOK(FunctionID.FID_MingWenZhuanPan);
