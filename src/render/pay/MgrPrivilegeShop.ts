/**
 * Sells privileges for money, and the daily selection for ingots. Also notifies other managers when
 * privileges change.
 */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { thingsOf } from '#logic/entity/ItemTool';
import {
  addedBy,
  endOf,
  FOR_EVER,
  isHeld,
  privilegeOf,
  privileges,
} from '#logic/entity/privileges';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbDailyCollectionInfo } from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { type ListRow, type Views, view } from '#views';
import { GetTimeShowMod } from '../activity/timeLeft';
import { isDue } from '../base/duePages';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { tabs } from './tabs';

type Pack = Row<'daijingxuan_cp'>;

/** Type of the packs sold here. */
const KIND = 3;
/** Packs that only some players see. */
const [OF_SELLERS, OF_ROAD, OF_ALTAR, OF_FILMS] = [75, 301, 302, 303];
/** Global value: the server day from which the road's pack is sold. */
const ROAD_DAY = 631;
const INGOTS = 2;
/** Privileges that other features ask about. */
const [GOLDEN_TOUCH, NO_VIDEOS] = [5, 8];
const DAY = 1;

const SOLD = 100259;
const DAYS = 100327;

export class MgrPrivilegeShop extends MgrCmn<Views['tequanlibao']> {
  override leavesOthers = true;

  /** Purchases of the daily selection. */
  private choices: pbDailyCollectionInfo['infos'] = [];
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('tequanlibao'));
  }
  override MgrInit() {
    if (LoginDefine.s_VarsionType === '1') return;
    RTNav.AddNav('tabRecharge', 'bT', this, 'boxRecharge', GlobalRef.s_RechargeMgr);
  }

  protected override takes(): Takes {
    return {
      '28.56': this.changed,
      '13.35': this.chosen,
      UIE_URes: this.refresh,
      UIE_PLevChanged: this.refresh,
      UIE_ConInited: this.refresh,
      '28.29': this.refresh,
    };
  }
  private chosen({ infos }: pbDailyCollectionInfo) {
    this.choices = infos;
    this.refresh();
  }
  /** Notifies managers that depend on privileges, now and when the next one expires. */
  private changed() {
    this.RpcTo('spchange');
    this.refresh();
    const ends = privileges.held.map(endOf).filter((end) => end > serverSeconds());
    mainTimer.clear(this, this.changed);
    if (ends.length)
      mainTimer.once((Math.min(...ends) - serverSeconds()) * SECOND, this, this.changed);
  }
  private refresh() {
    if (this.isOpen) this.draw();
    this.ChkRD();
  }

  // ---- questions from other features ------------------------------------------------------------

  /** The privileges by id, with their end in seconds, or -1 for ever. */
  get PrivilegeData(): Readonly<Record<number, { time: number; totalbuytimes: number }>> {
    const entries = privileges.held.map((held) => {
      return [held.tequanmallid, { time: endOf(held), totalbuytimes: held.totalbuytimes }];
    });
    return Object.fromEntries(entries);
  }
  /** Whether a privilege is in force. */
  chkPrivilege(id: number): boolean {
    return isHeld(privileges.held, id, serverSeconds());
  }
  /** The same for the mark of a pack. */
  checkJiHuo(id: number): boolean {
    return this.chkPrivilege(id);
  }
  /** Whether the golden touch has more uses only for a time, not for ever. */
  checkSta(): boolean {
    const { time = 0 } = this.PrivilegeData[GOLDEN_TOUCH] ?? {};
    return time > serverSeconds();
  }
  /** Videos are skipped, and their gifts come at once. */
  get CanJump(): boolean {
    return this.chkPrivilege(NO_VIDEOS);
  }
  /** Total of a benefit, such as `Adds.FREE_QUICK_FIGHTS`, from all privileges in force. */
  GetValueBySPType(benefit: number): number {
    return addedBy(privileges.held, benefit, serverSeconds());
  }
  /** End in seconds of the first privilege with a benefit: -1 for ever, 0 for none. */
  GetTimesBySPType(benefit: number): number {
    const { PrivilegeData: held } = this;
    const first = CmnTable.GetLBList('tequanshop_cp').find(
      ({ id, privs }) => held[id] && privs[benefit],
    );
    if (!first) return 0;
    return first.time ? held[first.id]!.time : FOR_EVER;
  }

  // ---- packs ------------------------------------------------------------------------------------

  private get packs(): Pack[] {
    return GetLB('daijingxuan_cp')
      .where({ type: KIND })
      .filter((pack) => this.isOffered(pack));
  }
  private isOffered({ index }: Pack): boolean {
    const level = GetLB('tequanshop_cp').find(privilegeOf(index) ?? 0)?.level ?? 1;
    if (GlobalData.MyLev() < level) return false;
    if (index === OF_SELLERS) return GlobalRef.s_FOpen.FunOK(FunctionID.FID_BourseVip);
    if (index === OF_ROAD) return GlobalData.data.SvrOpenDay >= GlobalID.getVal(ROAD_DAY);
    if (index === OF_ALTAR) return GlobalRef.s_FOpen.FunOK(FunctionID.FID_WGOD);
    return index !== OF_FILMS || PlatformInterface.getMe().CanShowAD;
  }
  /** Number of purchases, and the remaining time in seconds; 0 if expired. */
  private stateOf({ index }: Pack) {
    const id = privilegeOf(index);
    const held = privileges.held.find(({ tequanmallid }) => tequanmallid === id);
    const choice = this.choices.find(({ itemid }) => itemid === index);
    const end = held ? endOf(held) : (choice?.endtime ?? 0);
    const left = end === FOR_EVER ? Number.POSITIVE_INFINITY : Math.max(0, end - serverSeconds());
    return { left, bought: held?.totalbuytimes ?? (left ? 1 : 0) };
  }

  /** Sets the dot if the player can buy something with ingots. */
  private ChkRD() {
    const waits = this.packs.some((pack) => this.canAfford(pack) && !this.stateOf(pack).left);
    RedDotBinder.STip(this, RedEm.RedEm_SMShop, isDue(tabs.bT) && waits);
  }
  private canAfford({ rechargeid, nowPrice }: Pack): boolean {
    return !rechargeid && nowPrice <= owned(INGOTS);
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    const { listItem, imgArrow, imgTipMore } = this.uiView!;
    BindLSTip(listItem, imgArrow);
    // Packs for ingots are at the end of the list.
    RedDotBinder.DBind(imgTipMore, RedEm.RedEm_SMShop);
  }
  override Opened() {
    this.draw();
    this.uiView!.listItem.scrollTo(0);
    mainTimer.loop(SECOND, this, this.tick);
  }
  override Closed() {
    mainTimer.clear(this, this.tick);
  }
  /** Redraws only if there is a countdown to update. */
  private tick() {
    const lefts = this.packs.map((pack) => this.stateOf(pack).left);
    if (lefts.some((left) => left > 0 && Number.isFinite(left))) this.draw();
  }
  private draw() {
    this.uiView!.listItem.array = this.packs.map((pack) => this.shown(pack));
  }
  private shown(pack: Pack): ListRow<'tequanlibao', 'listItem'> {
    const { day, limit, nowPrice, rechargeid } = pack;
    const { left, bought } = this.stateOf(pack);
    const isForEver = left === Number.POSITIVE_INFINITY;
    const isSold = left > 0 && bought >= limit;
    const { now: price, before = '' } = priceOf(pack);
    return {
      light: { visible: left > 0 },
      ground: { visible: !left },
      sign: `ui/privileges/${pack.tabRes}.png`,
      lasts: isForEver || !day ? '永久' : day === DAY ? '每日' : `${day}${LT(DAYS)}`,
      name: `【${pack.name}】`,
      time: left && !isForEver ? `剩余${GetTimeShowMod(left * SECOND).str}` : '',
      desc: { innerHTML: StrUtils.FmtHtm(pack.desc) },
      rwds: { array: thingsOf(pack.rwd) },
      labcnt: { visible: !isForEver && limit > 0, text: `已购 ${bought}/${limit}` },
      btnBuy: {
        visible: !isForEver,
        disabled: isSold,
        label: isSold ? LT(SOLD) : price,
        clickHandler: handler(this, this.buy, [pack]),
      },
      gems: { visible: !rechargeid && !isSold, dataSource: { num: `${nowPrice}` } },
      before: { visible: !isSold, text: before },
      line: { visible: !isSold && !!before },
      acted: { visible: isForEver },
      tip: { visible: this.canAfford(pack) && !left },
    };
  }

  private buy({ index, rechargeid }: Pack) {
    if (rechargeid) EconomySrv.rechargeGoods(rechargeid);
    else if (this.requestLock.acquire()) this.send2svr('13.48', { index });
  }
}

/**
 * Empty for packs that cost ingots. Goods that vouchers can't pay for may be subsidised by the
 * host.
 */
function priceOf({ rechargeid }: Pack): { now: string; before?: string } {
  if (!rechargeid) return { now: '' };
  const goods = GetLB('recharge_cp').getDetail(rechargeid)!;
  if (!goods.canPayCai) return GlobalRef.s_YBShopMgr.priceOf(goods);
  return { now: PlatformInterface.getMe().RmbDesc(goods.needMoney) };
}
