/** Tells where an item or a hero can be got, and leads there: `GetWayTip.getMe().openID(207012)`. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { ItemTool, makeItem } from '#logic/entity/ItemTool';
import { type Lacked, lackedHero } from '#logic/entity/lackedHero';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { nameIn } from './itemName';
import { TipMsg } from './TipMsg';
import { TipsCmn } from './TipsCmn';

const ROW = 95;
/** More ways than these are scrolled. */
const MOST = 4;
/** Height of all that lies above the ways, and of the margin below them. */
const REST = 300;
const BELOW_LIST = -10;

export class GetWayTip extends TipsCmn<Views['daojutips12'], EntityItem> {
  /** The last hero who was asked for, and as what he is shown: the bag holds none of him. */
  private wanted: Lacked | undefined;
  private hero: EntityItem | undefined;

  constructor() {
    super(view('daojutips12'));
  }

  /** With a message, an item that can't be got anywhere only has this told. Throws when there is no such item. */
  openID(id: number, emptyMessage?: string) {
    const item = makeItem(id);
    if (!emptyMessage || ItemTool.getAccessList(item).length) this.open(item);
    else TipMsg.message(emptyMessage);
  }

  /** For somebody whom the player lacks: a certain one, or anybody of a camp. */
  openHero(lacked: Lacked) {
    this.wanted = lacked;
    this.hero = lackedHero(lacked);
    if (this.hero) this.open(this.hero);
  }
  /** The hero whom it tells of; nobody while it is about an item. */
  get lacked(): Lacked | undefined {
    return this.isOpen && this.m_Data === this.hero ? this.wanted : undefined;
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true, mustClickClose: true });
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
    const shown = Math.min(ways.length, MOST);
    if (shown) listGetWay.height = ROW * shown + listGetWay.spaceY * (shown - 1);
    boxGetWay.height = listGetWay.y + listGetWay.height + BELOW_LIST;
    backGround.height = REST + boxGetWay.height;
  }
}
