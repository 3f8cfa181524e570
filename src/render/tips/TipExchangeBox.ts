/** Exchanges an item for another at a fixed rate. */

import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Messages } from '#netData';
import { LT } from '#utils/StrUtils';
import { CountTip, NOTHING_CHOSEN } from './CountTip';
import { TipMsg } from './TipMsg';

/** Item type that can be exchanged for several items, including ones that don't stack. */
const ANY_NUMBER = 42;

const ENOUGH = '#151515';
const TOO_FEW = '#b93434';

// Result codes
const DONE = 0;
const LACKS_ITEMS = 3;

export class TipExchangeBox extends CountTip {
  private isComposing = false;

  openLay(item: EntityItem, isComposing = false) {
    this.isComposing = isComposing;
    this.open(item);
  }

  /** For whatever can be exchanged for the wanted item. */
  openFor(wanted: number) {
    const source = sourceOf(wanted);
    if (source) this.openLay(makeItem(source.id), true);
  }

  /** Opens only if the player has enough to get at least one of the wanted item. */
  offer(wanted: number): boolean {
    const source = sourceOf(wanted);
    const isPossible = !!source && owned(source.id) >= source.isDuihuan[1]!;
    if (isPossible) this.openFor(wanted);
    return isPossible;
  }

  override InitLay() {
    super.InitLay();
    const { labNumBox, icon1, btnRwd, labNum, labnumsStr } = this.uiView!;
    const { labStr } = this.uiView!;
    for (const part of [labNumBox, icon1, btnRwd, labNum]) part.visible = false;
    labnumsStr.text = '消耗';
    labStr.text = '获得';
  }

  override Draw() {
    const { labPanelTitle, btnDone, boxItem, icon2, labNumKeys } = this.uiView!;
    const source = this.m_Data!.baseInfo!;
    const { target } = this;
    labPanelTitle.text = LT(100261);
    btnDone.label = LT(this.isComposing ? 100696 : 100260);
    boxItem.dataSource = target;
    const { icon } = source.type === ANY_NUMBER ? source : target.baseInfo;
    icon2.skin = resPath('icon', `${icon}.png`);
    labNumKeys.text = target.baseInfo.name;
    this.counter.offer(0, this.mostAtOnce());
  }

  private get target() {
    return makeItem(this.m_Data!.baseInfo!.isDuihuan[0]);
  }
  /** Items needed per exchange. */
  private get rate(): number {
    return this.m_Data!.baseInfo!.isDuihuan[1] || Number.POSITIVE_INFINITY;
  }
  private get held(): number {
    return GlobalData.data.GetBag.GetItemCnt(this.m_Data!.dwBaseId);
  }

  private mostAtOnce(): number {
    const { overlapCount } = this.target.baseInfo;
    const possible = Math.floor(this.held / this.rate);
    if (overlapCount > 1) return Math.min(possible, overlapCount);
    return this.m_Data!.baseInfo!.type === ANY_NUMBER ? possible : Math.min(possible, 1);
  }

  /** Without enough items, shows the requirement for a single exchange. */
  protected countChanged() {
    const { labnums, labNumKey } = this.uiView!;
    const isPossible = this.mostAtOnce() > 0;
    const wanted = isPossible ? this.count : 1;
    labnums.text = `${wanted * this.rate}/${this.held}`;
    labNumKey.text = `x${wanted}`;
    labnums.color = labNumKey.color = isPossible ? ENOUGH : TOO_FEW;
  }

  protected confirm() {
    if (!this.mostAtOnce()) return TipMsg.StrErr('2.112', LACKS_ITEMS);
    if (!this.count) return TipMsg.messageLocal(NOTHING_CHOSEN);
    const request = { srcitem: this.m_Data!.dwBaseId, exchangecount: this.count };
    this.send2svr('2.111', request, this.exchanged);
  }
  private exchanged({ thecode }: Messages['2.112']) {
    TipMsg.StrErr('2.112', thecode);
    if (thecode === DONE) this.TurnOff();
  }
}

/** Items that can't be exchanged have the target 0. */
const sourceOf = (wanted: number) =>
  CmnTable.GetLBList('wuping_cp_utf8').find(
    ({ isDuihuan: [target] }) => target && target === wanted,
  );
