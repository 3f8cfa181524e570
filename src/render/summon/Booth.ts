/** Handles summoning requests: checks the price, and asks before spending ingots. */

import { handler } from '#engine';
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
  /** Skips the confirmation for ingots until the game is restarted. */
  needJump = false;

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
    if (isFree || hasItems) this.send(type, countType, this.hall.AutoMelt);
    else if (!resource) this.lacksItem(item!.id);
    else if (ResTypeEm.GetOwnResNum(resource.id) >= this.last.price) this.buy(kind, countType);
    else lacksResource(item?.id, resource.id);
  }

  private buy(kind: SummonKind, countType: number) {
    const sacrifices = this.hall.AutoMelt;
    if (this.needJump || !itemCost(kind)) {
      this.send(kind.type, countType, sacrifices);
      return;
    }
    CostMessageBox.getMe().open({
      desc: costText(this.last.price, COUNTS[countType]!, kind.type),
      fun: handler(this, this.send, [kind.type, countType, sacrifices]),
      hideTip: countType !== ONE,
    });
  }

  private send(choukatype: number, counttype: number, autosacrifice: boolean) {
    draw({ choukatype, counttype, herocardid: 0, autosacrifice });
  }

  private lacksItem(item: number) {
    TipMsg.messageLocal(200253, [LHelp.TipNeedRes(item)]);
    GetWayTip.getMe().openID(item);
  }
}

/** Shows what is missing and where to get it, instead of a confirmation that would fail. */
export function lacksResource(item: number | undefined, resource: number) {
  const names = [item && LHelp.TipNeedRes(item), LHelp.TipNeedItem(resource)].filter(Boolean);
  TipMsg.messageLocal(200242, [names.join(LT(101936))]);
  if (item) GetWayTip.getMe().openID(item);
  else ResTypeEm.GetResGainTip(resource);
}

/** Text of the confirmation for ingots, with cost and result. */
export function costText(price: number, count: number, type = PREMIUM): string {
  const charms = charmsFor(count);
  const pieces: [text: string, colour: string][] = [
    [LT(100853), PLAIN],
    [price + LT(100307), FIGURE],
    [LT(210113), PLAIN],
    [`${charms.count}`, FIGURE],
    [`张${LHelp.TipNeedRes(charms.id)}${LT(100852)}`, PLAIN],
    [`${count}`, FIGURE],
    [`${LT(100354)}${LT(type === PREMIUM ? 100850 : 100851)}？`, PLAIN],
  ];
  return pieces.map(([text, colour]) => cStr(text, colour, SIZE)).join('');
}
