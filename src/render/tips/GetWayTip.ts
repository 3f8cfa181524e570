/** Lists where an item or hero can be obtained, with links: `GetWayTip.getMe().openID(207012)`. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { ItemTool, makeItem } from '#logic/entity/ItemTool';
import { type Lacked, lackedHero } from '#logic/entity/lackedHero';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { nameIn } from './itemName';
import { TipMsg } from './TipMsg';
import { TipsCmn } from './TipsCmn';

const ROW = 95;
/** The list scrolls beyond this number of rows. */
const MAX_ROWS = 4;
/** Height of everything above the list, and margin below it. */
const REST = 300;
const BELOW_LIST = -10;

export class GetWayTip extends TipsCmn<Views['daojutips12'], EntityItem> {
  /** The last requested hero, and the item that represents him, since the bag contains none. */
  private wanted: Lacked | undefined;
  private hero: EntityItem | undefined;

  constructor() {
    super(view('daojutips12'));
  }

  /**
   * Shows `emptyMessage` instead if the item can't be obtained anywhere. Throws for unknown items.
   */
  openID(id: number, emptyMessage?: string) {
    const item = makeItem(id);
    if (!emptyMessage || ItemTool.getAccessList(item).length) this.open(item);
    else TipMsg.message(emptyMessage);
  }

  /** For a missing hero: a specific one, or any of a camp. */
  openHero(lacked: Lacked) {
    this.wanted = lacked;
    this.hero = lackedHero(lacked);
    if (this.hero) this.open(this.hero);
  }
  /** The hero the popup is about; undefined for items. */
  get lacked(): Lacked | undefined {
    return this.isOpen && this.m_Data === this.hero ? this.wanted : undefined;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true, mustClickClose: true });
    BindLSTip(lay.listGetWay, lay.imgArrow);
  }

  override Draw() {
    const item = this.m_Data!;
    const { boxItem, labName, htmlDesc, pDesc, labNone } = this.uiView!;
    const { listGetWay, boxGetWay, backGround } = this.uiView!;
    const ways = ItemTool.getAccessList(item);
    boxItem.dataSource = { item, noCount: item === this.hero };
    nameIn(labName, item.baseInfo!);
    htmlDesc.innerHTML = StrUtils.FmtHtm(item.baseInfo!.desc);
    pDesc.scrollTo();
    listGetWay.array = ways;
    labNone.visible = !ways.length;
    const shown = Math.min(ways.length, MAX_ROWS);
    if (shown) listGetWay.height = ROW * shown + listGetWay.spaceY * (shown - 1);
    boxGetWay.height = listGetWay.y + listGetWay.height + BELOW_LIST;
    backGround.height = REST + boxGetWay.height;
  }
}
