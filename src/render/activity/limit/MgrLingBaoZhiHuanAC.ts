/** Transfers the levels of other treasures to the new hero's treasure. The others are reset. */

import { handler } from '#engine';
import { CardCampType } from '#enmu/card';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { treasureRow, treasureSteps } from '#logic/entity/treasures';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbQueryLingBaoTransOpt } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { BindLSTip } from '../../scrollHints';
import { GetWayTip } from '../../tips/GetWayTip';
import { TipMsg } from '../../tips/TipMsg';
import { MgrActBase } from '../MgrActBase';

const OWN = 100316;
const UNKNOWN = '？？？';
/**
 * Effect that is loaded with the page and played after a successful transfer.
 */
const FLASH = 11014;
/**
 * The sides' numbers are also the endings of the view's element names, such as boxItem0 and
 * boxItem1, so they can't be changed on their own.
 */
const SOURCE = 0;
const TARGET = 1;

/**
 * The player picks a source from the list, the page previews the target with the source's level,
 * and btnTrans sends the pair. m_Sel holds just the id. The source is looked up in the bag again
 * whenever it is needed.
 */
export class MgrLingBaoZhiHuanAC extends MgrActBase<Views['treasureSwap']> {
  static override readonly page = { group: Group.AD_SOMENEWCARD, kind: Kind.AC_Zhouka };

  /** Object id of the treasure that gives its levels. */
  private m_Sel: EntityItem['i64Id'] = 0;

  constructor() {
    super(view('treasureSwap'));
  }

  protected override takes(): Takes {
    return { ...super.takes(), '28.93': this.answered, itemCmdUpdateBagItem: this.refresh };
  }

  private get target(): number {
    return GlobalID.getVal(GameValue.treasureOfNewHero);
  }
  private get treasures(): EntityItem[] {
    return [...GlobalData.data.GetBag.items.values()].filter(({ dwBaseId }) =>
      treasureRow(dwBaseId),
    );
  }
  /** Treasures with levels to transfer, highest first. */
  private get sources(): EntityItem[] {
    // A set, so that the filter below doesn't search the table rows for each treasure.
    const mayGive = new Set(
      GetLB('lingbaozhihuan_cp')
        .where({})
        .map(({ itemID }) => itemID),
    );
    // A source needs a level other than 0, a row in the table, and must not be the target itself.
    // Equal levels are ordered by base id, which keeps the list's order stable between redraws.
    return this.treasures
      .filter(({ dwBaseId: id, param1 }) => param1 && mayGive.has(id) && id !== this.target)
      .sort((one, other) => other.param1 - one.param1 || one.dwBaseId - other.dwBaseId);
  }
  private get source(): EntityItem | undefined {
    // Undefined as soon as the selected treasure is gone from the bag or has lost its levels, so
    // an outdated selection can't be sent.
    return this.sources.find(({ i64Id }) => i64Id === this.m_Sel);
  }
  /** Copies of the target that haven't been strengthened. */
  private get copies(): EntityItem[] {
    return this.treasures.filter(({ dwBaseId, param1 }) => dwBaseId === this.target && !param1);
  }

  override InitLay() {
    const { listBag, imgArrow } = this.uiView!;
    EffUtils.preload(FLASH);
    BindLSTip(listBag, imgArrow);
    listBag.selectHandler = handler(this, this.choose);
  }
  override Opened() {
    this.m_Sel = 0;
    super.Opened();
  }
  private choose(at: number) {
    // The index fits because DrawUI fills the list from the same getter, in the same order.
    const source = this.sources[at];
    // An index without a treasure, such as the -1 that DrawUI sets when nothing is selected,
    // changes nothing.
    if (!source || source.i64Id === this.m_Sel) return;
    this.m_Sel = source.i64Id;
    this.DrawTrans();
  }

  override DrawUI() {
    const { listBag, boxBag, boxNothing } = this.uiView!;
    const { sources } = this;
    listBag.array = sources.map((thing) => ({ thing, level: `+${thing.param1}` }));
    // Found by id, since the selected treasure can move to another place when the bag changes.
    listBag.selectedIndex = sources.findIndex(({ i64Id }) => i64Id === this.m_Sel);
    boxBag.visible = sources.length > 0;
    boxNothing.visible = !boxBag.visible;
    this.DrawTrans();
  }
  private DrawTrans() {
    const { imgOpenCard, btnTrans, boxCost } = this.uiView!;
    const { source } = this;
    imgOpenCard.visible = !source;
    btnTrans.disabled = !source;
    this.drawSide(SOURCE, source?.dwBaseId ?? 0, source?.param1 ?? 0);
    // The target is drawn with the source's level, as a preview of the result. Without a source it
    // is shown at 0.
    this.drawSide(TARGET, this.target, source?.param1 ?? 0);
    boxCost.Icon!.coinType = this.target;
    // A transfer uses one copy, shown against the number of unstrengthened copies in the bag.
    boxCost.setCost(this.copies.length, 1);
  }
  /**
   * Fills one side of the exchange. An id of 0 stands for an empty side: its item is hidden and
   * its name is unknown.
   */
  private drawSide(side: typeof SOURCE | typeof TARGET, id: number, level: number) {
    const lay = this.uiView!;
    lay[`boxItem${side}`].visible = !!id;
    // Share of the highest level: with 11 steps, level 5 gives 5 / 10 = 0.5. The minimum of 1
    // avoids a division by 0 or -1 when there is one step or none.
    lay[`dragon${side}`].value = level / Math.max(1, treasureSteps(id).length - 1);
    lay[`labName${side}`].text = id ? nameOf(id) + (level ? `+${level}` : '') : UNKNOWN;
    lay[`labCard${side}`].text = id ? ownerOf(id) : '';
    if (id) lay[`boxItem${side}`].dataSource = makeItem(id);
  }

  protected override taps(): Taps<'treasureSwap'> {
    return { btnTrans: this.swap };
  }
  private swap() {
    const { source, copies } = this;
    if (!source) return;
    const [copy] = copies;
    // Without a copy nothing is sent. The player is shown how to get the target instead.
    if (!copy) GetWayTip.getMe().openID(this.target);
    else {
      // Both are the ids of single objects, because the bag can hold several treasures with the
      // same base id.
      this.send2svr('28.93', { srcitemonlyid: source.i64Id, targetitemonlyid: copy.i64Id });
    }
  }
  private answered({ errcode }: pbQueryLingBaoTransOpt) {
    TipMsg.StrErr('28.93', errcode);
    // The message above is shown even if the page was closed. The selection can be left as it is
    // then, as Opened clears it.
    if (!this.isOpen || errcode) return;
    this.m_Sel = 0;
    EffUtils.playSkEffect(this.uiView!.boxEff, FLASH, 'texiao');
    this.refresh();
  }
}

/**
 * The hero whose sign is the treasure's card, or undefined if there is none.
 */
const heroOf = (treasure: number) =>
  GetLB('cards_cp').where({ sign: treasureRow(treasure)?.card ?? 0 })[0];

/** Returns a title such as "传奇：观星罗盘". */
function nameOf(treasure: number): string {
  // Needs the id of a treasure; drawSide checks for 0 before the call. The hero's camp goes first,
  // and the treasure's own is used when no hero belongs to it.
  const { camp, name } = treasureRow(treasure)!;
  return `${CardCampType.getCampNameInLocalText(heroOf(treasure)?.camp ?? camp)}：${name}`;
}
/** Empty for treasures that fit a whole camp. */
function ownerOf(treasure: number): string {
  const hero = heroOf(treasure);
  return hero ? `(${hero.name}${LT(OWN)}` : '';
}
