/** Two roads of packs, each of which unlocks the next. Some are free, others cost money. */

import { handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { TimerCountType } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { packsIn } from '#logic/entity/giftRoad';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbAllLoopPack } from '#netData';
import { getBit } from '#utils/bits';
import { EconomySrv } from '#utils/EconomySrv';
import { SECOND } from '#utils/ms';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type ListRow, type Views, view } from '#views';
import { briefly } from '../activity/timeLeft';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

/**
 * Shows the packs of one road in rows, counts down to the end of the wave and controls the icon
 * with its red dot. 13.68 delivers the wave and the masks of taken packs; what is next, free or
 * locked is derived from them each time. `refresh` starts or ends the clock, then updates the
 * icon, the open window and the dot. A tap on a pack sends 2.7, and `answered`, bound to 13.69,
 * leads on to the payment if there are goods to pay for.
 */
type Pack = Row<'shunxulibao_cp'>;

const RESULT = '13.69';
/** Packs per row of the list. */
const GROUP = 4;
/** The road that remains after the first wave. */
const LASTING = 1;

export class MgrOrderGifts extends MgrCmn<Views['shunxulibao']> {
  override leavesOthers = true;
  private wave = 0;
  /** Bit masks of the packs already taken, by road. */
  private logs = [0, 0];
  /** Requested tab. */
  private requestedTab = 0;
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('shunxulibao'));
    this.clock.ListenFun = handler(this, this.showTime);
  }

  protected override takes(): Takes {
    return { '13.68': this.packsCame, '28.29': this.refresh, UIE_ConInited: this.refresh };
  }
  protected override results(): Results {
    return { [RESULT]: this.answered };
  }
  private packsCame({ wave, logs }: pbAllLoopPack) {
    this.wave = wave;
    // A road that the message lacks counts as untouched. The position in the array is the road, by
    // which `isTaken` looks up a pack's `type`.
    this.logs = [0, 1].map((road) => logs[road]?.gotlog ?? 0);
    this.refresh();
  }
  private refresh() {
    const isOn = this.isRunning;
    if (isOn) this.clock.StartRun(this.left * SECOND);
    else this.end();
    GlobalRef.s_ActIcons.SetButtonStateMainLay(
      ButtonIdDefine.BID_SXLB,
      isOn,
      this,
      RedEm.RedEm_LoopGift,
    );
    if (this.isOpen) this.draw();
    this.ChkRD();
  }

  // ---- packs ------------------------------------------------------------------------------------

  get currentRound(): number {
    return this.wave;
  }
  /**
   * Remaining time of the wave, in seconds. Waves end at midnight and are counted from the player's
   * first day.
   */
  private get left(): number {
    // `ChinaDayStart` works in milliseconds, the rest of this sum in seconds.
    const came = TimerOfSvr.ChinaDayStart(LoginDefine.s_LoginRoleCT * SECOND) / SECOND;
    // If the setting is 259,200, which is three days, wave 0 ends three days after that midnight
    // and wave 1 after six.
    const ends = came + GlobalID.getVal(GameValue.giftRoad) * (this.wave + 1);
    return ends - GlobalData.data.SvrSecs;
  }
  private get isRunning(): boolean {
    // A wave without packs on the lasting road counts as not running, however much time is left.
    return this.left > 0 && this.packsOf(LASTING).length > 0;
  }
  private packsOf(type: number): Pack[] {
    return packsIn(this.wave, type);
  }
  /** The next pack of a road; undefined when all are taken. */
  private nextOf(road: number): Pack | undefined {
    // Goes by the order in which `packsIn` returns the packs.
    return this.packsOf(road).find((pack) => !this.isTaken(pack));
  }
  private hasFree(road: number): boolean {
    // On a finished road `nextOf` gives undefined, which is not 0, so the result is false.
    return this.nextOf(road)?.rechargeid === 0;
  }
  /** Only new players have both roads, from the server's second day. */
  private get hasTabs(): boolean {
    return !this.wave && GlobalData.data.SvrOpenDay > 1;
  }

  private ChkRD() {
    const newcomers = this.hasTabs ? [0, 1] : [0];
    // Looks only at roads the player is offered: 1 in later waves, 0 and 1 while there are tabs,
    // otherwise 0. A free pack on a road without a tab doesn't light the dot.
    const hasFree = (this.wave ? [LASTING] : newcomers).some((road) => this.hasFree(road));
    RedDotBinder.STip(this, RedEm.RedEm_LoopGift, this.isRunning && hasFree);
  }

  // ---- page -------------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return PlatformInterface.getMe().canPay() && this.isRunning;
  }
  /** Other windows link here only for new players. */
  canShowIcon(): boolean {
    return !this.wave && this.CanOpen();
  }
  openByTab(tab = 0) {
    this.requestedTab = tab;
    this.TurnOn();
  }

  override InitLay() {
    this.uiView!.tabType.selectHandler = handler(this, this.draw);
  }
  override Opened() {
    // A request for tab 0 counts as no request, so in later waves it leads to the lasting road.
    this.uiView!.tabType.selectedIndex = this.requestedTab || (this.wave ? LASTING : 0);
    // Fills in the time at once, from what the clock has left.
    this.showTime(this.clock.cdTime);
    this.draw();
  }
  override Closed() {
    this.requestedTab = 0;
  }

  private draw() {
    const { tabType, boxTabs, boxWords, imgTip0, imgTip1, listAct1 } = this.uiView!;
    // The first road disappears with the first wave, even while it is open.
    if (this.wave && tabType.selectedIndex !== LASTING) tabType.selectedIndex = LASTING;
    const road = tabType.selectedIndex;
    const packs = this.packsOf(road);
    const next = this.nextOf(road);
    boxTabs.visible = this.hasTabs;
    boxWords.visible = !this.hasTabs;
    imgTip0.visible = this.hasFree(0);
    imgTip1.visible = this.hasFree(1);
    // Nine packs make rows of 4, 4 and 1.
    const groups = Array.from({ length: Math.ceil(packs.length / GROUP) }, (_, at) =>
      packs.slice(at * GROUP, (at + 1) * GROUP),
    );
    // Each row after the first also gets `way4`, the path that arrives from the last pack of the
    // row above. Its colour therefore depends on a pack of another row, which `rowOf` doesn't see.
    listAct1.array = groups.map((group, i) => ({
      ...this.rowOf(group, next),
      [`way${GROUP}`]: i ? this.pathAfter(groups[i - 1]!.at(-1)!, GROUP) : '',
    }));
    // With every pack taken there is no next one, and the list stays where it is.
    if (next) listAct1.scrollTo(groups.findIndex((group) => group.includes(next)));
  }
  private rowOf(group: readonly Pack[], next: Pack | undefined) {
    // The keys are names of components in the row: pack 0 fills `box0` and `way0`, pack 1 `box1`
    // and `way1`. A last row with fewer packs simply has fewer entries.
    const cells = group.flatMap((pack, i) => [
      [`box${i}`, { dataSource: this.cellOf(pack, pack === next) }],
      [`way${i}`, this.pathAfter(pack, i)],
    ]);
    return Object.fromEntries(cells) as ListRow<'shunxulibao', 'listAct1'>;
  }
  private isTaken({ type, order }: Pack): boolean {
    // `order` is the number of the bit: a mask of 6 means that orders 1 and 2 of that road are
    // taken.
    return getBit(this.logs[type]!, order);
  }
  /** Picture of the path after a pack, golden once that is taken. */
  private pathAfter(pack: Pack, at: number): string {
    // The path runs across after packs 0 and 2, and down after 1 and 3. `GROUP` is even, so the
    // link between two rows needs a test of its own.
    const way = at % 2 || at === GROUP ? 'down' : 'across';
    return `ui/offers/${way}${this.isTaken(pack) ? '_gold' : ''}.png`;
  }
  private cellOf(pack: Pack, isNext: boolean) {
    const { rwds, rechargeid } = pack;
    const isTaken = this.isTaken(pack);
    // Shared by the free and the paid button, as `request` tells the two apart by `rechargeid`.
    const clickHandler = handler(this, this.request, [pack]);
    return {
      light: { visible: isNext },
      ground: { visible: !isNext, skin: `ui/baseImg/row${isTaken ? '_pale' : ''}.png` },
      listItem: { array: thingsOf(rwds), alpha: isTaken ? 0.6 : 1 },
      btnFree: { visible: !isTaken && !rechargeid, clickHandler },
      btnBuy: {
        visible: !isTaken && rechargeid > 0,
        label: EconomySrv.priceOf(rechargeid),
        clickHandler,
      },
      hasget: { visible: isTaken },
      lock: { visible: !isTaken && !isNext },
      tip: { visible: isNext && !rechargeid },
    };
  }

  /** If the pack isn't available yet, the server's refusal explains why. */
  private request({ type, order, rechargeid }: Pack) {
    const { QT_PRECHECK_LOOPPACK, QT_LOOPPACKFREE } = QueryType;
    // A `rechargeid` of 0 marks a free pack, which is requested outright; a paid one is only
    // checked first, and its payment starts in `answered`.
    const thequerytype = rechargeid ? QT_PRECHECK_LOOPPACK : QT_LOOPPACKFREE;
    this.send2svr('2.7', { thequerytype, parm1: type, parm2: order, parm3: rechargeid });
  }
  private answered({ dwRet, nParam3: goods, nParam4, nParam5 }: OperResult) {
    // An answer without goods ends here even if `dwRet` is 0, since there is nothing to pay for.
    if (dwRet || !goods) return TipMsg.StrErr(RESULT, dwRet);
    const row = GetLB('recharge_cp').getDetail(Number(goods))!;
    // 3 and 12 become "30012". Without `Number`, an `nParam5` that is text would be appended
    // instead of added.
    EconomySrv.gotoPrepay(row, `${10_000 * Number(nParam4) + Number(nParam5)}`);
  }

  private showTime(left: number) {
    if (left <= 0) return this.end();
    // The icon shows the time too, so it is served before the check for this window's own view.
    const icon = GlobalRef.s_ActIcons.view?.LabLoopTime;
    if (icon) icon.text = briefly(left);
    if (!this.uiView) return;
    this.uiView.labTickAct.text = TimerOfSvr.ShowLeftStrBySec(left);
    // `DAY` is in seconds and `left` in milliseconds; the state is true from 86,400,000 upwards.
    this.uiView.labTickAct.state = left >= DAY * SECOND;
  }
  /**
   * Reached when the clock runs out, but also from each `refresh` without a running wave, so it
   * has to bear being called repeatedly.
   */
  private end() {
    this.clock.EndRun();
    GlobalRef.s_ActIcons.SetButtonStateMainLay(ButtonIdDefine.BID_SXLB, false, this);
    this.eventEnds();
  }
}
