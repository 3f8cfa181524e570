/**
 * Small services for the player: reports the results of requests, updates labels of amounts, stores
 * settings on the server, and forwards changes of items and connection.
 */

import { classOf } from '#classes';
import { browser, type Handler, type Image, type Label, type Node, storage } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { isSilent } from '#enmu/cmn/silentResults';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { Sent, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { lineUps } from '#logic/entity/LineUps';
import { standings } from '#logic/entity/standings';
import { PanelDCTip } from '#logic/mng/PanelDCTip';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import type { OnlyId } from '#logic/net/onlyId';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type {
  Messages,
  pbChangeDayLimitChoose,
  pbPublicChange,
  stBaseItemInfo,
  stCretCharBase,
} from '#netData';
import { LT } from '#utils/StrUtils';
import { ReceivedGoods } from '../item/ReceivedGoods';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';
import { AmountLabels } from './AmountLabels';

/** Positions of items */
const WORN = 1;
const BAG = 3;

/** Values of the first parameter by which the server suppresses the message. */
const SILENCE: readonly OnlyId[] = [97, 98];

/** Upgrading a hero's grade failed because of too few stars. */
const GRADE_UP = '3.32';
/**
 * Has this meaning only together with GRADE_UP; showResult checks both before it replaces the
 * parameters of the message.
 */
const LACKS_STARS = 10;

/**
 * The class is looked up at each call, not when this module is loaded.
 */
const drawHeads = () => classOf('RoleHeadBox').UpdateInfo();
const drawPurses = () => classOf('RoleHeadBox').drawPurses();

export class MgrRoleSubFun extends MgrCmn {
  /** Number of times that the player's leader was changed today. */
  RoleChangeCnt = 0;
  /** Another client has logged in with this account. */
  m_LogonFromOther = false;
  /** Completed tutorials. */
  m_GuideEnded: readonly number[] = [];
  /** Choice chests opened today, and the items taken from them, by item. */
  readonly limitPack = new Map<number, number>();
  /**
   * Filled by takeLimits, which either starts both maps over or adds to them.
   */
  readonly limitItem = new Map<number, number>();

  /**
   * Local copy of the settings on the server. SaveSvrVar writes to it as well, so that GetSvrVar
   * never has to wait for an answer.
   */
  private readonly m_SvrVar = new Map<number, number>();
  /**
   * The two registries use different ids: `wealth` goes by ValueChangeType, `itemCounts` by the
   * item's id in the bag. Each reads the present amount through its callback, so updates pass only
   * an id and no amount.
   */
  private readonly wealth = new AmountLabels((id) => GlobalData.data.CoinRes.GetValue(id));
  private readonly itemCounts = new AmountLabels((id) => GlobalData.data.GetBag.GetItemCnt(id));

  /** Shows what the player receives. */
  readonly goods = new ReceivedGoods();

  protected override takes(): Takes {
    return {
      '1.16': this.replaced,
      '2.6': this.answered,
      '2.10': this.takeChanges,
      '2.12': this.syncRole,
      '2.146': this.syncGuides,
      '2.147': this.syncSetting,
      '2.148': this.syncSettings,
      '3.186': this.takeLimits,
      '3.200': this.syncDiamonds,
      '6.55': (body) => this.send2svr('6.55', body),
      '28.43': (gain) => this.goods.receive(gain),
      SpeSOffLine: this.connectionLost,

      '2.47': drawHeads,
      UIE_UName: drawHeads,
      UIE_CaiZuan_Get: drawHeads,
      UIE_MainPLev: drawHeads,
      UIE_MainPExp: drawHeads,
      UIE_VipLevChange: drawHeads,
      UIE_AbiChange: drawHeads,
      UIE_UpdateCanPay: drawHeads,
      UIE_Feature: this.appearanceChanged,

      // The type of this event is already a ValueChangeType and can be used directly, unlike that
      // of UIE_ResNum, which is converted first.
      UIE_URes: ({ type }) => {
        this.wealth.update(type);
        drawPurses();
      },
      itemCmdUpdateBagItem: drawPurses,
      UIE_ResNum: ({ type }) => this.wealth.update(ResTypeEm.GetVctType(type)),
      UIE_MainPlayerAttChange: this.amountsLoaded,

      UIE_EquipIni: () => command('ItmUpdateEquip', { type: 'ItmSubInit' }),
      UIE_ItemsInit: this.itemsLoaded,
      UIE_ItemUpdate: this.itemChanged,
      UIE_EquipItem: this.itemPutOn,
      UIE_TakeOffItem: ({ item }) => command('ItmUpdateEquip', { type: 'ItmSubOff', opItem: item }),
      UIE_DeleteItemFinal: this.itemDeleted,
      UIE_DelItemIcon: this.itemGone,
    };
  }

  // ---- account ---------------------------------------------------------------------------------

  private replaced() {
    // Nothing in this class sets the flag back to false.
    this.m_LogonFromOther = true;
    PanelDCTip.getMe().open(0);
  }
  private connectionLost() {
    GlobalRef.s_ChatMgr.clearMsg();
    TipReLinkNew.getMe().DoReLink();
  }
  /**
   * The record carries the total for the day. takeChanges later overwrites it with another total,
   * so neither of them adds to the count.
   */
  private syncRole({ daychangemcardtime }: stCretCharBase) {
    this.RoleChangeCnt = daychangemcardtime;
  }
  private syncGuides({ guideids }: { guideids: number[] }) {
    this.m_GuideEnded = guideids;
  }

  // ---- results of requests ---------------------------------------------------------------------

  private answered(body: OperResult) {
    // Runs for every result, including those for which showResult then stays silent.
    TipMsg.tell(body);
    this.showResult(body);
  }
  private showResult(body: OperResult) {
    const { szCmdID, dwRet, nParam1 } = body;
    if (SILENCE.includes(nParam1) || isSilent(szCmdID, dwRet)) return;
    if (szCmdID === GRADE_UP && dwRet === LACKS_STARS) {
      // The message names the grade that was attempted and the stars it needs. If nParam1 is 4,
      // the grade is 5 and the stars come from row 5 of the table, or are 0 if that row doesn't
      // exist.
      const grade = Number(nParam1) + 1;
      const nParam2 = GetLB('herograde_cp').getDetail(grade)?.star ?? 0;
      TipMsg.StrErr(szCmdID, dwRet, { nParam1: grade, nParam2 });
    } else TipMsg.StrErr(szCmdID, dwRet, body);
  }

  // ---- settings stored on the server -----------------------------------------------------------

  private syncSetting({ key, value }: { key: number; value: number }) {
    this.m_SvrVar.set(key, value);
  }
  private syncSettings({ alldata }: Messages['2.148']) {
    // Settings that are missing from the message are dropped, since the map is cleared first. The
    // dot is checked afterwards so that it can rely on the new values.
    replace(this.m_SvrVar, alldata);
    GlobalRef.s_HDEntry.chkGXMJDot();
  }

  /** Returns 0 if the setting was never saved. */
  GetSvrVar(key: number): number {
    return this.m_SvrVar.get(key) ?? 0;
  }
  SaveSvrVar(key: number, value: number) {
    // Stored locally before sending, so GetSvrVar returns the new value even before the server
    // answers.
    this.m_SvrVar.set(key, value);
    this.send2svr('2.147', { key, value });
  }

  // ---- labels of amounts -----------------------------------------------------------------------

  /**
   * Updates a label and a callback with an amount, by `ValueChangeType`. A tap on `buyButton` opens
   * the ways to get more.
   */
  AddWealth(
    type: number,
    label?: Label | null,
    buyButton?: Node | null,
    changed?: Handler<[amount: number]> | null,
  ) {
    this.wealth.add(type, label, changed);
    // Earlier click listeners are removed first; otherwise, registering the same button again
    // would open the shop or tip several times per tap. This also removes click listeners that
    // other code has put on the button.
    buyButton?.offAll('click').on('click', this, this.buy, [type]);
  }
  DelWealth(type: number, label?: Label | null, changed?: Handler | null) {
    // Covers the label and the callback only. The tap handler that AddWealth put on a button stays
    // there.
    this.wealth.remove(type, label, changed);
  }
  ChkWealthUpdateBinder(type: number) {
    this.wealth.update(type);
  }

  /** Updates a label and a callback with the count of an item in the bag. */
  RAddItmCnt(item: number, label?: Label | null, changed?: Handler<[amount: number]> | null) {
    this.itemCounts.add(item, label, changed);
  }
  RDelItmCnt(item: number, label?: Label | null, changed?: Handler | null) {
    this.itemCounts.remove(item, label, changed);
  }

  private buy(type: number) {
    if (type === ValueChangeType.VCT_YB) GlobalRef.s_YBShopMgr.TurnOn();
    else ResTypeEm.GetResGainTip(ResTypeEm.GetResType(type));
  }

  // ---- changes of the player's record ----------------------------------------------------------

  private syncDiamonds({ nCurNum }: { nCurNum: number }) {
    GlobalData.data.CoinRes.sv(ValueChangeType.VCT_RAINBOW_DIAMOND, nCurNum);
    drawHeads();
  }
  private appearanceChanged() {
    FeatureUtils.updateMyUIModel();
    drawHeads();
  }
  private amountsLoaded() {
    // Unlike UIE_URes, this event names no single type here, so all registered labels are
    // refreshed.
    this.wealth.updateAll();
    command('UpdateBagWealth', { type: 0 });
  }

  // ---- changes of items, forwarded to the bag and the heroes' equipment ------------------------

  private itemsLoaded({ btPosition }: LocalEvents['UIE_ItemsInit']) {
    // Worn items and the bag are loaded separately, each with its own position. Counts depend on
    // the bag alone, so other positions leave the labels as they are.
    if (btPosition === WORN) command('ItmUpdateEquip', { type: 'ItmSubInit' });
    if (btPosition !== BAG) return;
    this.itemCounts.updateAll();
    command('itemCmdUpdateBagItem', { type: 'ItmSubInit', tplID: -1 });
  }

  private itemPutOn({ item }: LocalEvents['UIE_EquipItem']) {
    command('ItmUpdateEquip', { type: 'ItmSubWear', opItem: item });
    GlobalRef.s_Bag.TurnOff();
  }

  /**
   * Items in the bag take the same path as UIE_DelItemIcon, which reaches itemGone without a check
   * of the position. Deletions at other positions are ignored.
   */
  private itemDeleted(gone: LocalEvents['UIE_DeleteItemFinal']) {
    if (gone.dwPos === WORN) command('ItmUpdateEquip', { type: 'ItmSubDel', opItem: gone.item });
    else if (gone.dwPos === BAG) this.itemGone(gone);
  }

  private itemChanged({ btPosition, item, oldItem, tplID }: LocalEvents['UIE_ItemUpdate']) {
    const type = 'ItmSubUpdateOrAdd';
    if (btPosition === WORN) command('ItmUpdateEquip', { type, opItem: item });
    if (btPosition !== BAG) return;
    this.itemCounts.update(tplID);
    // Spreading an undefined oldItem adds nothing, so the key is absent from the command instead
    // of being present without a value.
    command('itemCmdUpdateBagItem', { type, opItem: item, tplID, ...(oldItem && { oldItem }) });
  }

  private itemGone({ item, dwBaseId }: LocalEvents['UIE_DelItemIcon']) {
    this.itemCounts.update(dwBaseId);
    command('itemCmdUpdateBagItem', { type: 'ItmSubDel', tplID: dwBaseId, opItem: item });
  }

  private takeChanges({ changetype, changes }: pbPublicChange) {
    // Type 0 carries the number of leader changes in its first entry, and an empty list counts as
    // 0. Type 1 carries one entry per hero. Other types have no effect.
    if (changetype === 0) {
      this.RoleChangeCnt = changes[0]?.itemcount ?? 0;
      GlobalRef.s_changerole.Draw();
    }
    if (changetype === 1) for (const hero of changes) GlobalRef.s_CardBagMgr.UpdataLeader(hero);
  }

  private takeLimits({ changetype, packs, infos }: pbChangeDayLimitChoose) {
    // Without a changetype the message replaces the counts; otherwise it adds to them. If item 7
    // stands at 2 and the message brings 1, the result is 1 in the first case and 3 in the second.
    if (!changetype) {
      this.limitPack.clear();
      this.limitItem.clear();
    }
    add(this.limitPack, packs);
    add(this.limitItem, infos);
  }

  // ---- queries ---------------------------------------------------------------------------------

  get ChangeRoleCnt(): number {
    return this.RoleChangeCnt;
  }

  /**
   * How often a VIP level allows an action: 3 donations, 5 daily dungeons, 7 quick fights, 8
   * divinations.
   */
  GetVCnt(kind: number, vip: Row<'vipbase_cp'> | undefined = GlobalData.data.GetVipLB): number {
    // Leaving out `vip` or passing undefined both select the player's own VIP row. A missing row
    // or an unlisted privilege gives 0, so callers can calculate with the result directly.
    return vip?.privDic[kind] ?? 0;
  }
  get MaxEnergy(): number {
    return GlobalData.data.GetVipLB?.maxEnergy ?? 0;
  }

  /** The player's progress: 1 level, 2 campaign, 3, 5 and 6 towers, 4 power. */
  getValByType(type: number): number {
    switch (type) {
      case 1:
        return GlobalData.MyLev();
      case 2:
        return GlobalData.data.stagesWon;
      case 3:
        return standings.floors.trial;
      case 4:
        return lineUps.scoreOf(0);
      case 5:
        return standings.floors.purgatory;
      case 6:
        return standings.floors.babel;
      default:
        // Unknown types look the same as no progress.
        return 0;
    }
  }

  GetLocalKey(player: OnlyId, level: number): string {
    // Player 42 at level 30 gets `MRSF_OID42LV30`. A mark under this key therefore applies to one
    // player at one level and no longer matches after a level-up.
    return `MRSF_OID${player}LV${level}`;
  }
  QueryHandUpLv() {
    // Only leaves a mark in storage for the current level; nothing is sent to the server.
    storage.setItem(this.GetLocalKey(GlobalData.data.Only64ID, GlobalData.MyLev()), '1');
  }

  // ---- other players ---------------------------------------------------------------------------

  /** Requests another player's profile, which opens with the answer. */
  QueryTarDetail(player: OnlyId) {
    this.send2svr('2.16', { dwOnlyId: player });
  }

  /** Portrait of a robot. */
  BotIcon(robot: number): string {
    return robotOf(robot)?.head ?? '';
  }
  /**
   * The lookup in the default value runs only if no record is passed, which spares callers that
   * already have the record a second search.
   */
  SetBotBorder(image: Image, robot: number, record = robotOf(robot)) {
    if (record) FeatureUtils.setCosPortBorder(image);
  }

  /** Formats a player's name as required by the platform. */
  ToPlatName(name: string): string {
    return PlatformInterface.getMe().fakeSrvName(name);
  }
}

function robotOf(id: number): Row<'racebot_cp_utf8'> | undefined {
  const robot = GetLB('racebot_cp_utf8').getDetail(id);
  // A missing robot is announced with its id, but the callers carry on: BotIcon returns an empty
  // string and SetBotBorder leaves the image alone.
  if (!robot) browser.alert(LT(101100) + id);
  return robot;
}

/**
 * The type parameter ties the body to the event, so a command with the wrong fields fails to
 * compile.
 */
function command<Event extends keyof LocalEvents>(event: Event, ...body: Sent<Event>) {
  RenderMgr._this.HandlerCmdLogic(event, ...body);
}

function replace(counts: Map<number, number>, entries: readonly stBaseItemInfo[]) {
  counts.clear();
  add(counts, entries);
}

function add(counts: Map<number, number>, entries: readonly stBaseItemInfo[]) {
  for (const { itemid, itemcount } of entries) {
    // Amounts of the same id are summed, also within one list: entries of 2 and 3 for one item
    // give 5. To overwrite old counts, the map must be cleared first, as replace does.
    counts.set(itemid, (counts.get(itemid) ?? 0) + itemcount);
  }
}
