/**
 * Window of chance encounters, which offer packs for a limited time. There are two: for recurring
 * encounters and for unique ones.
 */

import { handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { poolsOf } from '#logic/entity/packs';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stQiyuGift, stSyncQiyuGifts } from '#netData';
import { getBit } from '#utils/bits';
import { SECOND } from '#utils/ms';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { buy, goodsOf, isChosen } from '../activity/packGifts';
import { briefly } from '../activity/timeLeft';
import { RedDotBinder } from '../base/RedDotBinder';
import type { CityIcon, HuntIcon } from '../base/WantedIcons';
import { TipMsg } from '../tips/TipMsg';
import { type Offer, type OfferGroup, OfferWindow } from './OfferWindow';
import { noteSeen, wasSeen } from './seenOffers';

type Encounter = Row<'qiyu_cp'>;
/**
 * The end is in seconds of server time, like SvrSecs.
 */
interface Running {
  row: Encounter;
  ends: number;
}

interface Kind {
  title: string;
  /** Whether it shows encounters that happen only once. */
  once: 0 | 1;
  icon: HuntIcon;
  cityIcon?: CityIcon;
  dot: number;
}

/**
 * The server's list is stored as it comes, and the getter running picks what applies to this
 * window now. Each refresh sets a timer for the nearest end, redraws and updates the icons. When
 * the timer runs out, the next refresh drops the expired offer and times the following one.
 */
export abstract class EncounterWindow extends OfferWindow {
  /**
   * Holds encounters of both kinds, including bought and expired ones.
   */
  private infos: readonly stQiyuGift[] = [];
  /** Runs until the first offer expires, even while the window is closed. */
  private readonly untilNext = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor(private readonly kind: Kind) {
    super(kind.title, 'offer_fox.jpg');
    this.untilNext.ListenFun = handler(this, this.ticked);
  }

  protected override takes(): Takes {
    // Only 9.24 brings new data. The other two evaluate the stored encounters again.
    return { '9.24': this.SyncQY, '28.29': this.refresh, UIE_ConInited: this.refresh };
  }
  private SyncQY({ infos }: stSyncQiyuGifts) {
    this.infos = infos;
    this.refresh();
  }
  private refresh() {
    const { running } = this;
    // Finds the earliest end. It is undefined without offers, which stops the timer.
    const [next] = running.map(({ ends }) => ends).sort((one, other) => one - other);
    // Ends of 5000 and 4400 at server second 4300 give a run of 100 seconds. The result is
    // positive, since running leaves out offers that have ended.
    if (next) this.untilNext.StartRun(SECOND * (next - GlobalData.data.SvrSecs));
    else this.untilNext.EndRun();
    this.redraw();
    this.ChkRD();
  }
  private ticked(left: number) {
    // An empty text clears the display elsewhere before the refresh, which may find no further
    // offer.
    this.showElsewhere(left > 0 ? briefly(left) : '');
    if (left <= 0) this.refresh();
  }
  /** Lets subclasses show the remaining time elsewhere. */
  protected showElsewhere(_text: string) {}

  /**
   * The icons show while any offer runs, but the red dot only while one of them hasn't been seen.
   */
  private ChkRD() {
    const { icon, cityIcon, dot } = this.kind;
    const { running } = this;
    GlobalRef.s_ActIcons.SetButtonStateMainLay(icon, running.length > 0, this, dot);
    if (cityIcon) GlobalRef.s_HDEntry.setIconState(cityIcon, running.length > 0, this, dot);
    RedDotBinder.STip(
      this,
      dot,
      running.some(({ row }) => !wasSeen(row.id)),
    );
  }

  // ---- offers -----------------------------------------------------------------------------------

  /** Offers that are neither bought nor expired. */
  protected get running(): Running[] {
    return this.infos.flatMap(({ nIndex, bGot, uEndtime: ends }) => {
      const [row] = GetLB('qiyu_cp').where({ rechargeID: nIndex });
      // An encounter without a table row drops out here too, as undefined equals neither 0 nor 1.
      const isThere = row?.once === this.kind.once && !getBit(bGot, 0);
      // An offer that ends in this very second is already gone, which fits the refresh at zero in
      // ticked.
      return isThere && ends > GlobalData.data.SvrSecs ? { row, ends } : [];
    });
  }
  protected groups(): OfferGroup[] {
    const groups = new Map<number, OfferGroup>();
    for (const encounter of this.running) {
      const { group, id, name } = encounter.row;
      // Encounters without a group stand alone. The negative id keeps them apart from real groups:
      // id 7 becomes -7 and can't be mixed up with group 7.
      const key = group || -id;
      // The group takes its name from the first running encounter in it.
      const shown = groups.get(key) ?? { name, offers: [] };
      shown.offers.push(offerOf(encounter));
      groups.set(key, shown);
    }
    return [...groups.values()];
  }

  /** The parameter is unused, as unique encounters have a window of their own. */
  OpenByOnce(_kind: number) {
    this.TurnOn();
  }
  override CanOpen(): boolean {
    // Only explains why there is nothing to see. Whether the window opens is up to the base class.
    if (!this.running.length) TipMsg.message('今天没有奇遇，去别处走走吧');
    return super.CanOpen();
  }
  override Opened() {
    super.Opened();
    // Must come before ChkRD, which would otherwise still count these offers as unseen and keep
    // the red dot.
    noteSeen(this.running.map(({ row }) => row.id));
    this.ChkRD();
  }
  protected buy({ goods }: Offer) {
    buy(packOf(goods));
  }
}

/**
 * Expects a row for the number: the "!" only satisfies the type check and doesn't handle a missing
 * pack.
 */
const packOf = (goods: number) => GetLB('rmbgifts_cp').getDetail(goods)!;

/**
 * The recharge number becomes the offer's goods, from which buy finds the pack again. Without
 * pools the last spread gets 0 and adds nothing, so choice exists only for packs that let the
 * player choose.
 */
function offerOf({ row, ends }: Running): Offer {
  const pack = packOf(row.rechargeID);
  return {
    goods: row.rechargeID,
    things: thingsOf(goodsOf(pack)),
    ratio: row.percent,
    words: row.desc,
    ends,
    ...(poolsOf(pack).length && { choice: { pack, isMade: isChosen(pack) } }),
  };
}
