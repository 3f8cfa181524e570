/**
 * Base of the reward popups: items appear on a scroll one after the other. If one of the rarest
 * heroes is among them, he is introduced first.
 */

import { classOf, ifThere } from '#classes';
import {
  type Box,
  type Handler,
  type Image,
  type List,
  mainTimer,
  type Node,
  type Timeline,
  Tween,
  type View,
} from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type ItemData, ItemUtils } from '#logic/entity/ItemUtils';
import { makeEach } from '#logic/entity/makeEach';
import { GetLB } from '#logic/tables/CmnTable';
import type { TapsOn } from '#views';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { moveToFinger } from '../msgBox/besideFinger';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { layScroll } from './scroll';

/** An item, an id with count, or an entry of a message. */
export interface Got {
  dwBaseId?: number;
  dwCount?: number;
  itemid?: number;
  itemcount?: number;
  second?: number;
  baseInfo?: unknown;
  /** Attributes of new equipment. */
  attrs?: readonly { attrtype: number; attrvalue: number }[];
}

/** An item id, or a resource id up to 100. */
export interface Cost {
  id: number;
  price: number;
}

/** Content below the scroll, and callbacks. */
interface Offer {
  description?: string;
  /** Repeats the draw, free or for `cost`. */
  again?: Handler;
  againLabel?: string;
  cost?: Cost | undefined;
  /** The button that has drawn these items, if drawing again is the same. */
  drawnWith?: Node | undefined;
  /** The goods come back to the player, so that nobody among them needs an introduction. */
  isRefund?: boolean;
  /** Called once. */
  closed?: Handler;
}

/** Views based on the scene part `Prizes`. */
export type PrizesView = View & {
  ani1: Timeline;
  imgDim: Image;
  boxAll: Box;
  boxWord: Box;
  boxScroll: Box;
  rodLeft: Image;
  rodRight: Image;
  dianjiquyu: Box;
  boxBelow: Box;
  boxFinger: Box;
  imgNext: Node;
};

const LIGHT = '11008';
const LIGHT_DELAY = 100;
const STEP_MS = 100;
/** Delay after the last item before the list scrolls back. */
const BACK_MS = 500;
/** Long lists appear in at most this many steps. */
const MOST_STEPS = 10;

/** Type of items that are never shown. */
const HIDDEN = 31;

export abstract class GotItems<V extends PrizesView> extends TipsCmn<V, readonly Got[]> {
  override readonly comesLast = true;

  /** Lists that are shown after the current one. */
  private next: [items: readonly Got[], offer: Offer][] = [];
  /** Items that haven't appeared yet. */
  private pending: Got[] = [];
  private step = 1;
  private light: AniSK | undefined;
  protected offer: Offer = {};
  /** Whether this list has replaced a visible one, usually because the player has drawn again. */
  private isNext = false;

  protected readonly hasButtons: boolean = false;
  protected abstract get list(): List;
  /** Container of the light effect. */
  protected abstract get lightBox(): Node;

  protected override takes(): Takes {
    return { GoResetLogin: this.playerLeaves };
  }
  /** Clears the queue when the account changes. */
  private playerLeaves() {
    this.next = [];
    this.TurnOff();
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { isIgnore: true, isMoment: true, maxZOrder: true });
    BindLSTip(this.list, this.uiView!.imgNext);
  }

  /** Shows a list, replacing a visible one. Doesn't open for an empty list. */
  OpenLay(items: readonly Got[], offer: Offer = {}) {
    if (this.isBusy) this.next.push([items, offer]);
    else this.begin(items.filter(isShown), offer);
  }
  /** Whether the next list has to wait until the current one was closed. */
  protected get isBusy(): boolean {
    return this.isComing;
  }
  private begin(items: readonly Got[], offer: Offer) {
    this.isNext = this.isOpen;
    if (!offer.isRefund && this.introduce(items, offer)) return;
    // It unrolls anew after the celebration.
    if (this.isOpen && StageMgr.GetMe().queue.isCelebrating) this.TurnOff();
    this.m_Data = items;
    this.offer = offer;
    this.showStored();
  }
  /** Returns whether the introduction says everything, so that no list is needed. */
  private introduce(items: readonly Got[], { closed }: Offer): boolean {
    const isAll = ifThere(classOf('LayHeroSummon'))?.getMe().arriveBefore(items);
    return !!isAll && !this.hasButtons && !closed;
  }

  protected showStored() {
    if (this.m_Data?.length) this.open(this.m_Data);
  }

  override Draw() {
    this.stop();
    // A slow phone still shows the last list: the next tap there must not pay for this one.
    if (this.isNext) this.uiView!.ignoreEarlyClicks(0, 0);
    mainTimer.once(LIGHT_DELAY, this, this.shine);
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_GotItem);
    this.uiView!.ani1.play(0, false);
    this.pending = makeEach(this.m_Data!, prepare);
    this.step = Math.ceil(this.pending.length / MOST_STEPS);
    layScroll(this.uiView!, this.list, this.pending.length, this.hasButtons);
    this.list.array = [];
    this.appear();
    moveToFinger(this.uiView!.boxFinger);
    this.uiView!.boxFinger.visible = !this.hasButtons;
  }

  private appear() {
    const { list } = this;
    list.array = [...list.array, ...this.pending.splice(0, this.step)];
    list.scrollTo(list.array.length - 1);
    if (this.pending.length) mainTimer.once(STEP_MS, this, this.appear);
    else mainTimer.once(BACK_MS, this, this.scrollBack);
  }
  /** Scrolls back to the first items, which are the best. */
  private scrollBack() {
    Tween.to(this.list.scrollBar, { value: 0 }, BACK_MS);
  }

  private shine() {
    this.light = EffUtils.playSkEffect(this.lightBox, LIGHT, 'show');
    this.light.clock = mainTimer;
    this.light.once('stopped', this, this.shineOn);
  }
  private shineOn() {
    this.light = EffUtils.playSkEffect(this.lightBox, LIGHT, 'loop', true);
    this.light.clock = mainTimer;
  }

  private stop() {
    mainTimer.clearAll(this);
    Tween.clearAll(this.list.scrollBar);
    this.light?.offAll('stopped').dispose();
    this.light = undefined;
  }

  override Closed() {
    this.stop();
    const { closed } = this.offer;
    this.offer = {};
    closed?.run();
    mainTimer.callLater(this, this.showNext);
  }
  private showNext() {
    const next = !this.isOpen && !this.isComing && this.next.shift();
    if (!next) return;
    this.OpenLay(...next);
    // Skip empty lists, so that they don't block the queue.
    this.showNext();
  }

  /** Players who draw again and again don't pause after a celebration between two lists. */
  override isWayOut(button: Node): boolean {
    return this.isNext || super.isWayOut(button);
  }
  /** Closes on a tap beside the items. */
  protected override taps(): TapsOn<PrizesView> {
    return { imgDim: this.TurnOff, boxFinger: this.TurnOff };
  }
}

export function isShown({ dwBaseId, itemid }: Got): boolean {
  return GetLB('wuping_cp_utf8').find(dwBaseId || itemid || 0)?.type !== HIDDEN;
}

/** Converts any format to an item with its row. */
function prepare(got: Got): Got & Partial<ItemData> {
  const { itemid, itemcount, second, attrs } = got;
  const item = got as Got & { aniPlay?: boolean; isGem?: boolean };
  for (const attr of attrs ?? []) {
    Object.assign(attr, { type: attr.attrtype, value: attr.attrvalue, layout: false });
  }
  if (!item.dwBaseId && itemid) {
    item.dwBaseId = itemid;
    item.dwCount = itemcount || 1;
  }
  if (!item.dwBaseId) return item as Got & Partial<ItemData>;
  if (!item.baseInfo) ItemUtils.GetItemData(item);
  if (second && !item.dwCount) item.dwCount = second;
  if (GetLB('gemattr_cp').find(item.dwBaseId)) item.isGem = true;
  item.aniPlay = true;
  return item as Got & Partial<ItemData>;
}
