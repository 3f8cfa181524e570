/**
 * Shows received goods: rare ones in a list, others as icons that fly from the last tap to the
 * purse. Goods that belong together are judged by their sum.
 */

import { handler, mainTimer } from '#engine';
import type { BodyOf, RequestCode } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { isRareGain, RARE } from '#logic/entity/worth';
import type { OnlyId } from '#logic/net/onlyId';
import type { Messages, stBaseItemInfo } from '#netData';
import { type Pair, summed } from '#utils/pairs';
import { RequestLock } from '../RequestLock';
import { WaitingSign } from '../WaitingSign';
import { isShown } from './GotItems';
import { LayGotEasy } from './LayGotEasy';
import { LayGotItm } from './LayGotItm';

/** How long goods may arrive after the answer to their request. */
const GOODS_MS = 100;

type Gain = Messages['28.43'];

export class ReceivedGoods {
  private readonly spinner = WaitingSign.watch();
  /**
   * Ids of payments whose goods were shown: the server repeats the message if the connection was
   * lost.
   */
  private readonly shownPayments = new Set<OnlyId>();
  /** Goods received so far for the requests of `askTogether`. */
  private batch: Gain[] = [];
  private mayFollow = false;
  /** Goods to list in the next frame: heroes among them may join after this message. */
  private readonly toList: Gain[] = [];
  private readonly requestLock = new RequestLock();

  receive(gain: Gain) {
    const { payment } = gain;
    if (this.shownPayments.has(payment)) return;
    if (payment) this.shownPayments.add(payment);
    if (this.isBatching && !payment) this.batch.push(gain);
    else if (isRare(gain)) {
      this.toList.push(gain);
      mainTimer.callLater(this, this.listAll);
    } else this.show(gain);
  }
  private listAll() {
    for (const gain of this.toList.splice(0)) this.show(gain);
  }

  /** Shows goods that are listed in the answer to a request. */
  showGoods(infos: readonly stBaseItemInfo[]) {
    if (infos.length) this.show({ infos, listedFrom: RARE });
  }

  // ---- several requests ------------------------------------------------------------------------

  private get isBatching(): boolean {
    return this.requestLock.isLocked || this.mayFollow;
  }
  /**
   * Sends several requests concurrently. Their rewards are shown together after the last answer,
   * which may arrive before its goods.
   */
  askTogether<Code extends RequestCode>(code: Code, bodies: readonly BodyOf<Code>[]) {
    if (this.isBatching || !bodies.length) return;
    this.batch = [];
    for (const body of bodies.slice(0, -1)) GlobalRef.send2svr(code, body);
    this.requestLock.lock();
    GlobalRef.send2svr(code, bodies.at(-1), handler(this, this.allAnswered));
  }
  private allAnswered() {
    this.mayFollow = true;
    mainTimer.once(GOODS_MS, this, this.showBatch);
  }
  private showBatch() {
    this.mayFollow = false;
    const gains = this.batch;
    const goods = summed(gains.flatMap(({ infos }) => infos.map(toPair)));
    const infos = goods.map(([itemid, itemcount]) => ({ itemid, itemcount }));
    const listedFrom = Math.min(...gains.map((gain) => gain.listedFrom));
    if (infos.length) this.show({ ...gains[0]!, infos, listedFrom });
  }

  private show(gain: Shown) {
    const { infos, usebigpanel } = gain;
    if (isRare(gain)) {
      const popup = usebigpanel ? LayGotItm.getMe() : LayGotEasy.getMe();
      popup.OpenLay(
        infos.map(({ itemid, itemcount }) => ({ dwBaseId: itemid, dwCount: itemcount })),
      );
    } else {
      const goods = infos.filter(isShown).map(toPair);
      GlobalRef.s_MainTask.bringHome(goods, this.spinner.lastTap);
    }
  }
}

type Shown = Pick<Gain, 'listedFrom'> & { infos: readonly stBaseItemInfo[]; usebigpanel?: boolean };

const isRare = ({ infos, listedFrom }: Shown) => isRareGain(infos, GlobalData.MyLev(), listedFrom);

const toPair = ({ itemid, itemcount }: stBaseItemInfo): Pair => [itemid, itemcount];
