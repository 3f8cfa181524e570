/** Melts up to fifteen pieces of equipment, treasures, ornaments or artifacts at once. */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { EquipDefine } from '#enmu/item/EquipDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { type EntityItem, wired } from '#logic/entity/EntityItem';
import { ItemTool, thingsOf } from '#logic/entity/ItemTool';
import { isInvested } from '#logic/entity/invested';
import { canMelt, Kind, MAX_MELTED, meltedInto } from '#logic/entity/melting';
import { isPrecious, refundOf } from '#logic/entity/ornaments';
import { resPath } from '#logic/loader/resTypes';
import type { OnlyId } from '#logic/net/onlyId';
import { cStr } from '#utils/RichTextUtils';
import { type Taps, type Views, view } from '#views';
import { ornamentsWantedBy } from '../item/ornamentChoice';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { RTNav } from '../runtime/runtime/RTNav';
import { LayLingShiReburn } from '../tips/LayLingShiReburn';
import type { OrnamentEntry } from '../tips/LingshiTips';
import { TipMsg } from '../tips/TipMsg';
import { lineUp } from './readiness';

/**
 * Turns the spare contents of the bag into Meltable entries for the selected tab, tracks the ids
 * chosen among them and sends these to the server. A change of tab or bag goes through refresh,
 * which rebuilds the entries and drops ids that are gone. The cells of EquipMeltGrid read and
 * change the selection through isSelected, canSelect, addSelect and delSelect, and UpdateSels then
 * redraws the refund, the count and the studs. The button leads to ask, which requests a
 * confirmation before melt sends the ids.
 */
export interface Meltable {
  id: OnlyId;
  item: EntityItem;
  ornament?: OrnamentEntry;
}

const PAGE = 4;
const EQUIPMENT = 1;
/**
 * Like ARTIFACTS, an index into the tabs, so it has to match the order of m_CanResolveType.
 */
const ORNAMENTS = 2;
const ARTIFACTS = 3;
/** Operation of "3.168" for ornaments. */
const RESOLVE_ORNAMENTS = 6;

export class LayEquipResolve extends MgrCmn<Views['combine4']> {
  override readonly opensWith = FunctionID.FID_Com;
  /** Item sub-type of each tab; -1 for ornaments. */
  static readonly m_CanResolveType = [Kind.equipment, Kind.treasure, -1, Kind.artifact];

  /** Object ids in the order of selection. */
  private m_SelEquips: OnlyId[] = [];
  private things: readonly Meltable[] = [];
  /**
   * Set by openItem before the page opens, read by BeforeTurnOn and cleared on closing, so that a
   * later plain opening starts on the first tab.
   */
  private m_OpenItm: EntityItem | undefined;

  constructor() {
    super(view('combine4'));
  }

  override MgrInit() {
    RTNav.AddNav('tabOper', PAGE, this, 'boxStage', GlobalRef.s_CombineMgr);
  }

  protected override takes(): Takes {
    return {
      itemCmdUpdateBagItem: this.refreshSoon,
      '3.169': this.refreshSoon,
      '3.167': this.refreshSoon,
    };
  }

  /** Opens with an item selected. */
  openItem(item: EntityItem) {
    this.m_OpenItm = item;
    GlobalRef.s_CombineMgr.openMan(this);
  }

  // ---- opening ----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    for (const dot of [lay.imgTip2, lay.imgTip4, lay.imgTip5]) dot.visible = false;
    lay.boxNone.visible = false;
    lay.tabType.selectedIndex = 0;
    lay.tabType.selectHandler = handler(this, this.tabChosen);
  }

  override drawLocks() {
    const { tabType } = this.uiView!;
    tabType.items[ORNAMENTS]!.visible = GlobalRef.s_FOpen.FunOK(FunctionID.FID_LingShi);
    tabType.items[ARTIFACTS]!.visible = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Soul);
    tabType.refreshLabel();
  }

  override BeforeTurnOn() {
    const { tabType, listEquip } = this.uiView!;
    const wanted = this.m_OpenItm;
    const kind = wanted ? LayEquipResolve.m_CanResolveType.indexOf(kindOf(wanted)) : 0;
    // A kind without a tab of its own gives -1 and falls back to the first tab.
    tabType.selectedIndex = Math.max(0, kind);
    // Fills the entries for this tab, which the search below relies on. It also discards the
    // selection of the previous opening, so it has to come before addSelect.
    this.tabChosen();
    if (!wanted) return;
    const index = Math.max(
      0,
      this.things.findIndex(({ id }) => id === wanted.i64Id),
    );
    if (this.things[index]) this.addSelect(this.things[index].id);
    // addSelect updates only the summary, so the cells need a refresh to show the check mark.
    listEquip.refresh();
    listEquip.scrollTo(index);
  }

  override Closed() {
    this.m_OpenItm = undefined;
  }

  private tabChosen() {
    // A selection belongs to a single tab, because melt picks its message by the tab that is open.
    this.m_SelEquips = [];
    this.refresh();
    this.uiView!.listEquip.scrollTo(0);
  }

  // ---- the things -------------------------------------------------------------------------------

  private refreshSoon() {
    // Changes are ignored while the page is closed, since BeforeTurnOn rebuilds the entries
    // anyway.
    if (this.isOpen) mainTimer.callLater(this, this.refresh);
  }

  private refresh() {
    this.things = this.isOrnaments ? ornaments() : this.equipment();
    const ids = new Set(this.things.map(({ id }) => id));
    // Ids whose item has left the bag, for example by melting, drop out here; the remaining ones
    // keep their order.
    this.m_SelEquips = this.m_SelEquips.filter((id) => ids.has(id));
    const { listEquip, btnAll, btnFenJie } = this.uiView!;
    listEquip.array = [...this.things];
    btnAll.disabled = btnFenJie.disabled = !this.things.length;
    this.UpdateSels();
  }

  private get isOrnaments(): boolean {
    return this.uiView!.tabType.selectedIndex === ORNAMENTS;
  }

  /** Least valuable first. */
  private equipment(): Meltable[] {
    const kind = LayEquipResolve.m_CanResolveType[this.uiView!.tabType.selectedIndex];
    const pieces = GlobalData.data.GetBag.getItemsByType(EQUIPMENT) ?? [];
    // The filter returns a new array, so the sort does not reorder the one handed out by the bag.
    return pieces
      .filter((piece) => kindOf(piece) === kind && canMelt(piece.dwBaseId))
      .sort(LayEquipResolve.Sort)
      .map((item) => ({ id: item.i64Id, item }));
  }
  static Sort(one: EntityItem, other: EntityItem): number {
    return EquipDefine.getOrderWeightFenJie(one) - EquipDefine.getOrderWeightFenJie(other);
  }

  // ---- the choice -------------------------------------------------------------------------------

  isSelected(id: OnlyId): boolean {
    return this.m_SelEquips.includes(id);
  }
  /**
   * addSelect does not enforce this limit itself, so callers have to ask here first.
   */
  canSelect(_id: OnlyId): boolean {
    return this.m_SelEquips.length < MAX_MELTED;
  }
  /**
   * Checks neither for duplicates nor for the limit. The cells test both before the call, and
   * BeforeTurnOn calls it right after the selection was emptied.
   */
  addSelect(id: OnlyId) {
    this.m_SelEquips.push(id);
    this.UpdateSels();
  }
  delSelect(id: OnlyId) {
    this.m_SelEquips = this.m_SelEquips.filter((one) => one !== id);
    this.UpdateSels();
  }

  /** Selects as many as possible, except improved pieces and those the line-up should wear. */
  private chooseAll() {
    const plain = this.isOrnaments ? this.plainOrnaments() : this.plainEquipment();
    if (!plain.length) TipMsg.message('没有可以一键选择的道具');
    // Replaces the earlier selection instead of adding to it, so an empty result also clears it.
    // The entries are sorted by ascending weight, so the slice keeps the least valuable ones: of
    // 20 candidates and a limit of 15, the last 5 are left out.
    this.m_SelEquips = plain.slice(0, MAX_MELTED).map(({ id }) => id);
    this.uiView!.listEquip.refresh();
    this.UpdateSels();
  }

  private plainEquipment(): Meltable[] {
    const wanted = GlobalRef.s_CEquipMgr.wantedBy(lineUp());
    return this.things.filter(({ item }) => !isInvested(item) && !wanted.has(item));
  }
  /** Precious ornaments are only melted if selected by hand. */
  private plainOrnaments(): Meltable[] {
    const wanted = ornamentsWantedBy(lineUp());
    return this.things.filter(({ ornament }) => {
      const { info } = ornament!;
      return !isPrecious(info) && !isInvested(info) && !wanted.has(info.onlyid);
    });
  }

  /**
   * Filters the entries instead of looking up the ids, so the result follows the order of the list
   * and not that of the selection.
   */
  private get chosen(): Meltable[] {
    return this.things.filter(({ id }) => this.isSelected(id));
  }

  /** The refund. Plain equipment only shows it if something was invested. */
  private get gains(): EntityItem[] {
    const { chosen } = this;
    // One piece is enough to show the refund of the whole selection: with two plain pieces and one
    // improved piece, all three are counted. With plain pieces alone the list stays empty, and ask
    // uses the simple question.
    const isTold = chosen.some(({ item }) => kindOf(item) !== Kind.equipment || isInvested(item));
    const goods = chosen.flatMap(({ item, ornament }) => {
      if (ornament) return refundOf([ornament.info]);
      return isTold ? meltedInto(wired(item)) : [];
    });
    const gains: EntityItem[] = [];
    ItemTool.updateItemArray(gains, thingsOf(goods));
    return gains;
  }

  UpdateSels() {
    const { listGains, imgGet, labFenJieCount, listStuds } = this.uiView!;
    const { gains } = this;
    const count = this.m_SelEquips.length;
    listGains.array = gains;
    imgGet.visible = gains.length > 0;
    labFenJieCount.text = `${count}/${MAX_MELTED}`;
    // The studs fill from the left: with 3 ids selected, those at 0 to 2 are hot and the others
    // plain.
    listStuds.array = Array.from({ length: MAX_MELTED }, (_, at) =>
      resPath('uiAtlasClip', 'combine', at < count ? 'stud_hot.png' : 'stud.png'),
    );
  }

  // ---- melting ----------------------------------------------------------------------------------

  protected override taps(): Taps<'combine4'> {
    return {
      btnAll: this.chooseAll,
      btnFenJie: this.ask,
    };
  }

  private ask() {
    const { chosen, gains } = this;
    // The ids are fixed at this point, so the confirmation melts what was selected when the button
    // was tapped.
    const melt = handler(this, this.melt, [chosen.map(({ id }) => id)]);
    if (!chosen.length) TipMsg.message('请先选择要熔铸的道具');
    else if (gains.length) LayLingShiReburn.getMe().openlay(melt, gains);
    else TipBox.STip(cStr(`确定熔铸选中的${chosen.length}件吗？`, '#5c3b38', 24), melt);
  }

  private melt(item64id: OnlyId[]) {
    // Ornaments have a message of their own, which takes numbers as ids; the other three tabs
    // share this one.
    if (!this.isOrnaments) this.send2svr('3.30', { item64id });
    else this.send2svr('3.168', { optype: RESOLVE_ORNAMENTS, fjitms: item64id.map(Number) });
  }
}

/** Lords' equipment shares the tab with plain equipment. */
function kindOf({ baseInfo }: EntityItem): number {
  // A missing or zero sub-type counts as equipment as well, so such items appear on the first tab.
  const kind = baseInfo!.subType;
  return kind === Kind.lords || !kind ? Kind.equipment : kind;
}

/**
 * These are the only entries with ornament set, which gains and plainOrnaments rely on. Their id
 * comes from the ornament's info, while infos serves as the item to display.
 */
function ornaments(): Meltable[] {
  const entries: OrnamentEntry[] = GlobalRef.s_Bag.spareOrnaments();
  const weigh = ({ info, infos }: OrnamentEntry) =>
    EquipDefine.getOrderWeightLingShiFenJie({ info: info as never, baseInfo: infos.baseInfo! });
  entries.sort((one, other) => weigh(one) - weigh(other));
  return entries.map((ornament) => ({ id: ornament.info.onlyid, item: ornament.infos, ornament }));
}
