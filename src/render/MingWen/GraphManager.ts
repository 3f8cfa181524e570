/** Pages of inscriptions. The player arranges them here, and each hero can use one page. */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import type { Attr } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityInscription } from '#logic/entity/EntityInscription';
import { hasExtraCells, inscriptionPages } from '#logic/entity/inscriptionPages';
import {
  FIRST_EXTRA,
  kindOfCell,
  pageAttrs,
  pageGains,
  SKILL_CELL,
  SKILL_KIND,
} from '#logic/entity/inscriptions';
import type { pbDisPlayFormationSingle, stDisplayInfo } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { AttrDetailtip } from '../palace/AttrDetailtip';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { GraphBagTip } from './GraphBagTip';
import type { PlateState } from './GraphOperGrid';
import { GraphOperPanel } from './GraphOperPanel';
import { GraphRenameTip } from './GraphRenameTip';
import { GraphUpTip } from './GraphUpTip';

const RULES = 201193;
const WEAR = 201200;
const IS_WORN = 201201;
/** Target of the button to the lucky wheel, which gives inscriptions. See `GameAction`. */
const WHEEL = 263;
/** Type of the attribute window, which sets its title. */
const OF_INSCRIPTIONS = 3;

export class GraphManager extends MgrCmn<Views['mingwen']> {
  override readonly opensWith = FunctionID.FID_MingWen;
  override leavesOthers = true;

  constructor() {
    super(view('mingwen'));
  }

  /**
   * Both functions return attributes, but from different sources: the first looks up one of the
   * player's own heroes by id, and the second reads the display data of another player.
   */
  override MgrInit() {
    CardUtils.bindBounsAttrByID(gainsOf, this);
    CardUtils.bindBounsAttr(gainsOfShown);
  }
  protected override takes(): Takes {
    return {
      '3.213': this.changed,
      '3.219': this.changed,
      '3.220': this.changed,
      UIE_CARD_REFRESH: this.drawSoon,
      itemCmdUpdateBagItem: this.drawSoon,
    };
  }

  /**
   * Deferred, so that the refresh doesn't run inside the handling of the message itself.
   */
  private changed() {
    mainTimer.callLater(this, this.refreshAll);
  }
  /**
   * The bag, upgrade and dismantling windows check for themselves whether they are open, so they
   * can be called here without a condition.
   */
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

  /** Whether there is something to do about a hero's inscriptions. */
  checkTip(hero: EntityCard): boolean {
    return inscriptionPages.waitFor(hero);
  }

  // ---- page -------------------------------------------------------------------------------------

  private get hero(): EntityCard | undefined {
    // The hero comes from the hero window and can be undefined. The page can still be arranged
    // then, but not assigned.
    return classOf('MgrHeroLay').getMe().card;
  }
  /**
   * Pages are numbered from 1, while the list counts from 0. Without a view this gives page 1. The
   * requests below send this number, so they apply to the page that is selected when they are
   * called.
   */
  private get page(): number {
    return (this.uiView?.listPage.selectedIndex ?? 0) + 1;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_ZhuanPan);
    lay.BtnZhuanPan.visible = hasWheel();
    lay.listPage.selectHandler = handler(this, this.draw);
  }
  /** Starts with the page that the shown hero uses. */
  override BeforeTurnOn() {
    // `graph` is a page number, and 0 means that the hero uses none. Page 3 selects index 2. For
    // 0, or without a hero, the result would be -1, which `Math.max` turns into the first page.
    this.uiView!.listPage.selectedIndex = Math.max(0, (this.hero?.graph ?? 0) - 1);
    // Drawn explicitly, so that the content is up to date even if the selected index stays the
    // same.
    this.draw();
  }

  /**
   * Collects the state of the page's cells and hands it to them as `dataSource`, which
   * `GraphOperGrid` displays. The level total is calculated first, because it decides whether the
   * skill cell sleeps. A cell without an inscription adds 0 to it.
   */
  private draw() {
    const lay = this.uiView!;
    const cells = inscriptionPages.cellsOf(this.page);
    // The cells after the skill don't count for it.
    const levels = cells
      .slice(0, SKILL_CELL)
      .reduce((sum, id) => sum + (inscriptionPages.find(id)?.tpl.lev ?? 0), 0);
    const needed = GlobalID.getVal(GameValue.levelsForSkill);
    // Asked once for the whole page, so if the player has the keys, all its locked cells show the
    // hint together.
    const canUnlock = inscriptionPages.canUnlockOn(this.page);
    cells.forEach((id, i) => {
      const cell = lay[`cell${i}` as 'cell0'];
      const isLocked = !inscriptionPages.isUnlocked(this.page, i);
      // `sleeps` can be true for the skill cell alone, and a total equal to `needed` is already
      // enough to wake it. `canAdd` excludes locked cells, and `canUnlock` excludes unlocked ones,
      // so the two can't both be true.
      const state: PlateState = {
        index: i,
        info: inscriptionPages.find(id),
        isLocked,
        sleeps: i === SKILL_CELL && levels < needed,
        canAdd: !isLocked && inscriptionPages.freeFor(this.page, kindOfCell(i)).length > 0,
        canUnlock: isLocked && canUnlock,
      };
      cell.visible = i < FIRST_EXTRA || hasExtraCells();
      cell.dataSource = state;
    });
    lay.labName.text = inscriptionPages.nameOf(this.page);
    lay.labLev.text = `总等级 ${levels}/${needed}`;
    const isWorn = this.hero?.graph === this.page;
    lay.btnTakeOn.disabled = isWorn || !this.hero;
    lay.btnTakeOn.label = LT(isWorn ? IS_WORN : WEAR);
    // The hint to assign the page appears only if the hero uses no page yet and this one holds at
    // least one inscription.
    lay.imgTipTake.visible = !!this.hero && !this.hero.graph && cells.some(Boolean);
  }

  /**
   * Lets the player choose the inscription for a cell. Without any skill inscription, leads to the
   * lucky wheel.
   */
  openOper(equip: EntityInscription | undefined, index: number) {
    const kind = kindOfCell(index);
    const bag = inscriptionPages.freeFor(this.page, kind);
    // For other kinds, or while the wheel isn't available, the panel opens even if the bag has
    // nothing that fits.
    if (!bag.length && kind === SKILL_KIND && hasWheel()) GameAction.doAction(WHEEL);
    else GraphOperPanel.getMe().open({ bag, equip, index });
  }

  // ---- requests ---------------------------------------------------------------------------------

  reqSet(pos: number, onlyId: number) {
    // Used to fill a cell and to empty it: sending the id that is already in the cell takes the
    // inscription out.
    this.send2svr('3.215', { pageVal: this.page, pos, onlyId });
  }
  reqUnlock(pos: number) {
    // `ntype` counts the extra cells from 1, so the first extra cell is sent as 1 and the third as
    // 3. `pos` remains the index among all cells of the page.
    this.send2svr('3.223', { page: this.page, ntype: pos - FIRST_EXTRA + 1, pos });
  }
  reqRename(szName: string) {
    this.send2svr('3.214', { pageVal: this.page, szName });
  }

  protected override taps(): Taps<'mingwen'> {
    // Read once per call, so the entries that use `pageVal` agree on one page.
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
      // Shows the attributes of the page on display, even if the hero uses another one.
      btnAttr: () =>
        AttrDetailtip.getMe().showMe(pageAttrs(inscriptionPages.of(pageVal)), OF_INSCRIPTIONS),
    };
  }
}

/** Attributes that a hero gains from its page. */
function gainsOf(hero: number): Attr[] {
  // An unknown hero is treated like one without a page: both give 0 and thus an empty list.
  const worn = CardUtils.getCard(hero)?.graph ?? 0;
  return worn ? pageGains(inscriptionPages.of(worn)) : [];
}
/** The same for another player's hero. */
function gainsOfShown(
  { mingwenindex = 0 }: Partial<pbDisPlayFormationSingle>,
  viewed?: { displayInfo?: stDisplayInfo | null },
): Attr[] {
  // `mingwenindex` counts from 1, so 2 reads `mingwenPages[1]`. The default 0 reads index -1,
  // which gives undefined and in the end an empty list of ids, as does absent display data.
  return pageGains(viewed?.displayInfo?.mingwenPages[mingwenindex - 1]?.baseid ?? []);
}

/**
 * Decides both whether `InitLay` shows the wheel button and whether `openOper` may lead there.
 */
const hasWheel = () => GlobalRef.s_FOpen.FunOK(FunctionID.FID_MingWenZhuanPan);
