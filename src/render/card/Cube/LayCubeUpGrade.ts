/**
 * Raises a cube to its next order, which uses up other cubes of the same quality or items that
 * stand in for them.
 */

import { classOf } from '#classes';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Takes } from '#frame/Notice';
import { type CubeEntry, cubeBag, entryOf } from '#logic/entity/cubeBag';
import { cubesForNext, orderOf, skillOfCube, standInFor } from '#logic/entity/cubes';
import { makeItem } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { IntPair } from '#logic/tables/IntPair';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { attrsOf, largeOf, levelText, nameOf, risingRows } from './entry';
import { CubeWindow, LayCubeTips } from './LayCubeTips';

const IS_HIGHEST = 100017;
const RAISE = 100018;
const ENOUGH = 100020;
const ORDER = 200561;

const colourOf = (isEnough: boolean) => (isEnough ? '#151515' : '#cb192b');

export class LayCubeUpGrade extends TipsCmn<Views['mofangjinjie'], CubeEntry> {
  override readonly opensWith = FunctionID.FID_Cube;
  /** Ids of the selected cubes, and indices of the selected stand-ins in `LayChooseCube`. */
  private readonly CostArr = new Set<number>();
  /**
   * The indices only keep selected units apart. The request carries just their number, so
   * selecting 0 and 2 sends a count of 2.
   */
  private readonly ItemArr = new Set<number>();
  /**
   * The two cost icons, for the resource and the material, kept so that the next `DrawCost` can
   * pass them on to `refreshIcon`.
   */
  private icons: (IconGrid | undefined)[] = [];

  constructor() {
    super(view('mofangjinjie'));
  }

  get Cost(): readonly number[] {
    return [...this.CostArr];
  }
  get Cost1(): readonly number[] {
    return [...this.ItemArr];
  }
  get chosen(): number {
    return this.CostArr.size + this.ItemArr.size;
  }
  /**
   * 0 means that the cube cannot be raised or that no cube is set. `DrawCost` then disables the
   * button, and `choose` refuses any selection.
   */
  get needed(): number {
    return this.m_Data?.orderinfo ? cubesForNext(this.m_Data.orderinfo) : 0;
  }
  /** Item ids of the selected cubes and stand-ins, each once, the best first. */
  private get kindsChosen(): number[] {
    const cubes = cubeBag.bestFirst.filter(({ info }) => this.CostArr.has(info.oid!));
    const standIn = this.ItemArr.size ? [standInFor(this.m_Data!.orderinfo!.pinzhi)] : [];
    return [...new Set([...cubes.map(({ info }) => info.cubeidx!), ...standIn])];
  }
  private get chooser() {
    return classOf('LayChooseCube').getMe();
  }

  protected override takes(): Takes {
    return { UIE_URes: () => this.isOpen && this.DrawCost() };
  }

  OpenLay(entry: CubeEntry) {
    LayCubeTips.getMe().TurnOff();
    // Needed for reopening too: after an upgrade `redrawWindows` calls this with the raised cube,
    // and the ids of the used cubes must not count for the next order.
    this.Clear();
    this.open(entry);
  }
  override Closed() {
    this.Clear();
    // `LayChooseCube` calls `DrawCost` when it closes, perhaps after this window. Without data
    // that call returns at once.
    this.m_Data = null;
  }

  // ---- selected materials -----------------------------------------------------------------------

  Clear() {
    this.CostArr.clear();
    this.ItemArr.clear();
  }
  Add(cube: number) {
    this.choose(this.CostArr, cube);
  }
  Addidx(place: number) {
    this.choose(this.ItemArr, place);
  }
  Del(cube: number) {
    this.CostArr.delete(cube);
    this.changed();
  }
  Delidx(place: number) {
    this.ItemArr.delete(place);
    this.changed();
  }
  private choose(chosen: Set<number>, id: number) {
    if (chosen.has(id)) return;
    if (this.chosen >= this.needed) TipMsg.messageLocal(ENOUGH, [this.needed]);
    else chosen.add(id);
    this.changed();
  }
  /**
   * Both windows show the number of selected materials, so they are updated together.
   */
  private changed() {
    this.DrawCost();
    this.chooser.Refresh();
  }

  // ---- drawing ----------------------------------------------------------------------------------

  /** The cube as it will be after the upgrade. */
  private get next(): CubeEntry | undefined {
    const { info, qhinfo } = this.m_Data!;
    // Built from a copy with the order raised by one, so the shown cube stays unchanged. If that
    // order has no data, the result is empty and marks the highest order.
    const risen = entryOf({ ...info, orderlv: (info.orderlv ?? 0) + 1 });
    // Keeps the strengthening data of the current cube, so the comparison shows only what the
    // order changes.
    return risen.orderinfo && { ...risen, qhinfo };
  }

  override Draw() {
    const { next } = this;
    const entry = this.m_Data!;
    const lay = this.uiView!;
    const order = entry.info.orderlv ?? 0;
    lay.NowBox.dataSource = boxOf(entry);
    // At the highest order both boxes show the same cube.
    lay.NextBox.dataSource = boxOf(next ?? entry);
    lay.NowLev.text = `${order}${LT(ORDER)}`;
    lay.NextLev.text = `${order + 1}${LT(ORDER)}`;
    lay.NextLev.visible = lay.NextImg.visible = !!next;
    lay.listWuJiang.array = [
      ...skillRow(entry, next ?? entry),
      ...risingRows(attrsOf(entry), next && attrsOf(next)),
    ];
    this.DrawCost();
  }

  DrawCost() {
    // Can be reached without a drawn window or a cube, for example when `LayChooseCube` closes, so
    // both are checked first.
    if (!this.uiView || !this.m_Data) return;
    const { orderinfo, info } = this.m_Data;
    const { needed, chosen } = this;
    const lay = this.uiView;
    lay.boxyzcost.visible = !!needed;
    lay.btnConfirm.disabled = !needed;
    lay.btnConfirm.label = LT(needed ? RAISE : IS_HIGHEST);
    // At the highest order there is no price to show. The fields below keep their old text, but
    // their box is hidden.
    if (!needed) return;

    const [price] = IntPair.parseToArray(orderinfo!.costRes);
    // Without a price the cost is 0, which counts as affordable.
    const { first: resource = 0, second: cost = 0 } = price ?? {};
    const coin = makeItem(resource);
    const have = ResTypeEm.GetOwnResNum(resource);
    lay.yzxhlab1.text = coin.baseInfo?.name ?? '';
    lay.yzxhcout1.text = [have, cost].map((amount) => StrUtils.ShowCoinStr(amount)).join('/');
    lay.yzxhcout1.color = colourOf(have >= cost);
    // With nothing selected, the cube's own kind supplies the name and the icon, and the icon is
    // hidden further down. With several kinds the best one is named, followed by "等" for the rest.
    const [used = info.cubeidx!, ...others] = this.kindsChosen;
    const food = makeItem(used);
    const { name } = food.baseInfo;
    lay.yzxhlab2.text = others.length ? `${name}等` : name;
    lay.yzxhcout2.text = `${chosen}/${needed}`;
    lay.yzxhcout2.color = colourOf(chosen >= needed);
    // `refreshIcon` gets the icon of the previous draw, and its result is kept for the next one.
    // On the first draw both places are still empty.
    this.icons = [
      refreshIcon(lay.yzxhctn1, this.icons[0], coin),
      refreshIcon(lay.yzxhctn2, this.icons[1], food),
    ];
    this.icons[1]!.canOperate = false;
    this.icons[1]!.visible = chosen > 0;
    // Icon and add button take turns: the button shows only while nothing is selected.
    lay.btnAdd.alpha = chosen ? 0 : 1;
  }

  // ---- taps -------------------------------------------------------------------------------------

  protected override taps(): Taps<'mofangjinjie'> {
    // Opened for viewing only, so the details offer no buttons that would lead away from the
    // upgrade.
    const tell = (cube: CubeEntry) => LayCubeTips.getMe().OpenLay(CubeWindow.view, cube);
    return {
      btnAdd: this.chooseMaterials,
      yzxhctn2: this.chooseMaterials,
      NowBox: () => tell(this.m_Data!),
      NextBox: () => tell(this.next ?? this.m_Data!),
      btnConfirm: this.raise,
    };
  }
  private chooseMaterials() {
    const { orderinfo, info } = this.m_Data!;
    // Passes the cube's own id so that the list leaves it out, since a cube cannot be used up for
    // itself.
    this.chooser.OpenLay(orderinfo!.pinzhi, this.needed, info.oid!);
  }

  private raise() {
    if (!this.m_Data) return;
    const { info } = this.m_Data;
    const count = this.ItemArr.size;
    const quality = orderOf(info)!.pinzhi;
    // The selection is not cleared here. That happens when the raised cube arrives and `OpenLay`
    // runs again, so a request without effect leaves the choice in place.
    this.send2svr('2.7', {
      thequerytype: QueryType.QT_Cube_Order,
      parm1: Math.max(0, classOf('MgrHeroLay').getMe().currID),
      parm2: info.oid!,
      repparm1: [...this.CostArr],
      ...(count && { parm3: standInFor(quality), parm4: count }),
    });
  }
}

/** Some cubes gain no attributes with an order, only a better skill. */
function skillRow(now: CubeEntry, next: CubeEntry) {
  // Compares the skills of both orders. If either has none, the row is dropped altogether. At the
  // highest order the caller passes the same cube twice, so both levels are equal.
  const [skill, better] = [now, next].map(({ orderinfo }) => skillOfCube(orderinfo!));
  if (!skill || !better) return [];
  return [
    {
      imgdi: { visible: false },
      icon: resPath('icon', `1${skill.resID}`),
      labName: '技能：',
      labAttr: `${skill.level}级`,
      jiaqiangLab: `${better.level}级`,
    },
  ];
}

const boxOf = (entry: CubeEntry) => ({
  ctn: largeOf(entry),
  level: levelText(entry.info),
  name: nameOf(entry).text,
});
