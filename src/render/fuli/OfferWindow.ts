/** Window for limited-time offers. Subclasses return them from `groups()`, one per tab. */

import { handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { Pack } from '#logic/entity/packs';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { EconomySrv } from '#utils/EconomySrv';
import { SECOND } from '#utils/ms';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { TipsOptbox } from '../activity/TipsOptbox';
import { MgrCmn } from '../MgrCmn';
import { nowActsOn } from '../runtime/nowActsOn';

export interface Offer {
  /** Row of `recharge_cp` to pay for. */
  goods: number;
  things: EntityItem[];
  /** Value in percent of the price. */
  ratio: number;
  words: string;
  /** End of the offer, in seconds of server time. */
  ends: number;
  /** A choice that is part of the pack. It must be made before the purchase. */
  choice?: { pack: Pack; isMade: boolean };
}

/** A tab: one product at several prices. */
export interface OfferGroup {
  name: string;
  offers: Offer[];
}

/** Height without tabs and price buttons, and the height of a row of either, in pixels. */
const HEIGHT = 690;
const ROW = 72;

export abstract class OfferWindow extends MgrCmn<Views['offer']> {
  override leavesOthers = true;

  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down);
  private shown: OfferGroup[] = [];

  constructor(
    private readonly title: string,
    private readonly picture: string,
  ) {
    super(view('offer'), false);
    this.clock.ListenFun = handler(this, this.showTime);
  }

  /** The current offers. The window closes if there are none. */
  protected abstract groups(): OfferGroup[];
  protected abstract buy(offer: Offer): void;

  override CanOpen(): boolean {
    return PlatformInterface.getMe().canPay() && this.groups().length > 0;
  }
  override InitLay() {
    const { listTab, listGear, labTitle, imgbg } = this.uiView!;
    listTab.selectHandler = handler(this, this.drawGears);
    listGear.selectHandler = handler(this, this.drawOffer);
    labTitle.text = this.title;
    imgbg.skin = `ui/bgs/${this.picture}`;
  }
  override Opened() {
    this.uiView!.listTab.selectedIndex = 0;
    this.uiView!.listGear.selectedIndex = 0;
    this.redraw();
  }
  override Closed() {
    this.clock.EndRun();
  }

  /** Redraws the offers. The tab stays selected as long as it exists. */
  protected redraw() {
    if (!this.isOpen) return;
    const before = this.shown.flatMap(({ offers }) => offers);
    this.shown = this.groups();
    if (!this.shown.length) {
      const isBought = before.every(({ ends }) => ends > GlobalData.data.SvrSecs);
      return isBought ? this.TurnOff() : this.eventEnds();
    }
    const { listTab } = this.uiView!;
    listTab.array = this.shown.map(({ name }) => choice(name));
    listTab.visible = this.shown.length > 1;
    listTab.selectedIndex = within(listTab.selectedIndex, this.shown);
    this.drawGears();
  }
  private get group(): OfferGroup | undefined {
    return this.shown[this.uiView!.listTab.selectedIndex];
  }
  private get chosen(): Offer | undefined {
    return this.group?.offers[this.uiView!.listGear.selectedIndex];
  }

  private drawGears() {
    const { group } = this;
    if (!group) return;
    const lay = this.uiView!;
    lay.listGear.array = group.offers.map(({ goods }) => choice(EconomySrv.priceOf(goods)));
    lay.listGear.visible = group.offers.length > 1;
    lay.listGear.selectedIndex = within(lay.listGear.selectedIndex, group.offers);
    lay.height = HEIGHT + ROW * [lay.listTab, lay.listGear].filter((list) => list.visible).length;
    this.drawOffer();
  }
  private drawOffer() {
    const { chosen } = this;
    if (!chosen) return;
    const { listrwds, labPercent, labDesc, btnbuy, btnChoose } = this.uiView!;
    const { things, ratio, words, ends, goods, choice } = chosen;
    // The next offer takes the place of an expired one.
    nowActsOn(btnbuy, goods);
    listrwds.array = things;
    labPercent.text = `${ratio}%`;
    labDesc.text = words;
    btnbuy.label = EconomySrv.priceOf(goods);
    btnChoose.visible = !!choice;
    this.clock.StartRun(SECOND * (ends - GlobalData.data.SvrSecs));
  }
  private showTime(left: number) {
    if (left > 0) this.uiView!.labTime.text = TimerOfSvr.ShowLeftStrBySec(left);
    else this.redraw();
  }

  protected override taps(): Taps<'offer'> {
    return { btnbuy: this.take, btnChoose: this.choose };
  }
  /** Opens the choice first, if there is one to make. */
  private take() {
    const { chosen } = this;
    if (chosen?.choice?.isMade === false) this.choose();
    else if (chosen) this.buy(chosen);
  }
  private choose() {
    const { pack } = this.chosen!.choice!;
    TipsOptbox.getMe().open({ pack, done: handler(this, this.redraw) });
  }
}

const choice = (word: string) => ({ word, selectBox: { dataSource: { word } } });
const within = (at: number, all: readonly unknown[]) => Math.min(Math.max(at, 0), all.length - 1);
