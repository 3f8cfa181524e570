/** Handles summoning requests: checks the price, and asks before spending ingots. */

import { type Handler, handler } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { owned } from '#logic/data/owned';
import {
  COUNTS,
  charmsFor,
  itemCost,
  kindOf,
  ONE,
  PREMIUM,
  priceOf,
  resourceCost,
  type SummonKind,
} from '#logic/entity/summons';
import { CmnTable } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { CostMessageBox } from '../msgBox/CostMessageBox';
import { GetWayTip } from '../tips/GetWayTip';
import { TipMsg } from '../tips/TipMsg';
import { draw } from './request';

const PLAIN = '#151515';
const FIGURE = '#d0620b';
const SIZE = 24;
const RECRUITS = 201136;

/** The last request. */
export interface Asked {
  type: number;
  /** The item that pays for it, and its number. */
  id: number;
  cnt: number;
  srcType: number;
  price: number;
}

export class Booth {
  last: Asked = { type: 0, id: 0, cnt: 0, srcType: 0, price: 0 };

  constructor(private readonly hall: { AutoMelt: boolean; GetLeftFreeCnt(kind: number): number }) {}

  ask(type: number, countType: number) {
    const kind = kindOf(type);
    if (!kind) return;
    const count = COUNTS[countType]!;
    const item = itemCost(kind);
    const resource = resourceCost(kind);
    this.last = {
      type,
      id: item?.id ?? 0,
      cnt: (item?.count ?? 0) * count,
      srcType: resource?.id ?? 0,
      price: priceOf(kind, count),
    };
    const isFree = countType === ONE && this.hall.GetLeftFreeCnt(type) > 0;
    const hasItems = !!item && owned(item.id) >= item.count * count;
    const summon = handler(this, this.send, [type, countType, this.hall.AutoMelt]);
    if (isFree || hasItems) summon.run();
    else if (!resource) this.lacksItem(item!.id);
    else buySummons(kind, count, summon);
  }

  private send(choukatype: number, counttype: number, autosacrifice: boolean) {
    draw({ choukatype, counttype, herocardid: 0, autosacrifice });
  }

  private lacksItem(item: number) {
    TipMsg.messageLocal(200253, [LHelp.TipNeedRes(item)]);
    GetWayTip.getMe().openID(item);
  }
}

/**
 * Asks before summons are paid for in ingots, whichever button was tapped. Returns false if there
 * are too few.
 */
export function buySummons(kind: SummonKind, count: number, summon: Handler): boolean {
  const item = itemCost(kind);
  const { id } = resourceCost(kind)!;
  const price = priceOf(kind, count);
  if (ResTypeEm.GetOwnResNum(id) < price) {
    lacksResource(item?.id, id);
    return false;
  }
  if (!item) summon.run();
  else {
    const desc = costText(price, count, kind.type);
    const deed = deedOf(kind);
    CostMessageBox.getMe().open({ desc, fun: summon, deed, price, hidesTick: count === 1 });
  }
  return true;
}

const deedOf = ({ type }: SummonKind) => `summon${type}`;

/** Ends the questions about summons that cost up to `price`. */
export function agreeToSummons(price = Number.POSITIVE_INFINITY) {
  for (const kind of CmnTable.GetLBList('suijicontrol_cp')) {
    CostMessageBox.getMe().agree(deedOf(kind), price);
  }
}

/** Shows what is missing and where to get it, instead of a confirmation that would fail. */
function lacksResource(item: number | undefined, resource: number) {
  const names = [item && LHelp.TipNeedRes(item), LHelp.TipNeedItem(resource)].filter(Boolean);
  TipMsg.messageLocal(200242, [names.join(LT(101936))]);
  if (item) GetWayTip.getMe().openID(item);
  else ResTypeEm.GetResGainTip(resource);
}

/** Text of the confirmation for ingots, with cost and result. */
function costText(price: number, count: number, type: number): string {
  const pieces = [
    [LT(100853), PLAIN],
    [price + LT(100307), FIGURE],
    ...(type === PREMIUM ? withCharms(count) : [[`，${LT(RECRUITS, [count])}？`, PLAIN] as const]),
  ] as const;
  return pieces.map(([text, colour]) => cStr(text, colour, SIZE)).join('');
}
function withCharms(count: number) {
  const charms = charmsFor(count);
  return [
    ['，购买', PLAIN],
    [`${charms.count}`, FIGURE],
    [`张${LHelp.TipNeedRes(charms.id)}${LT(100852)}`, PLAIN],
    [`${count}`, FIGURE],
    [`${LT(100354)}${LT(100850)}？`, PLAIN],
  ] as const;
}
