/**
 * Details of an ordinary item, with the possible actions. `openId` shows an item without actions.
 */

import { classOf } from '#classes';
import { CmnFrame } from '#frame/CmnFrame';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { canBeSold } from '#logic/entity/sale';
import { GetLB } from '#logic/tables/CmnTable';
import { serverNow } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { free } from '../free';
import { GameAction } from '../managers/GameAction';
import { StageMgr } from '../StageMgr';
import { GetWayTip } from '../tips/GetWayTip';
import { nameIn } from '../tips/itemName';
import { MgrUnBindHero } from '../tips/MgrUnBindHero';
import { RandomBoxTip } from '../tips/RandomBoxTip';
import { SelectTips } from '../tips/SelectTips';
import { TipExchangeBox } from '../tips/TipExchangeBox';
import { TipsCmn } from '../tips/TipsCmn';
import { redPacketLimit } from './redPacketLimit';

/**
 * Both fields are optional. Without endtick the text falls back to the item's own endtime, and
 * without num it uses a wording that gives no count.
 */
export type TimedItem = EntityItem & {
  /** Expiry in seconds, and the number of items that expire. */
  endtick?: number;
  num?: number;
};

// Item types
const DRAWN_CHEST = 14;
const AMULET = 20;
const NOT_USED = 32;
const RED_PACKET = 36;
const CHEST = 40;
const UNBINDER = 41;

/** Type of recipes made by the blacksmith. */
const SMITHED = 1;

const INK = '#151515';
const USE = '#b0480c';
const TIME = '#c45050';
/**
 * Space added below a text when the height of its box is computed.
 */
const BELOW_TEXT = 5;
const BELOW_LIST = 10;

const USE_WORD = 200646;
const WEAR_WORD = 100721;
const SELL_WORD = 100424;

export class TipItm extends TipsCmn<Views['daojutips'], TimedItem> {
  constructor() {
    super(view('daojutips'), false);
  }

  /** Shows the information from the tables only. */
  openId(id: number | string) {
    this.open(new EntityItem(Number(id)), false);
  }

  /**
   * The table row is filled in before the base class takes over, because row asserts that baseInfo
   * exists and drawing reads it throughout.
   */
  override open(item: TimedItem, canOperate = true) {
    if (!item.baseInfo) ItemUtils.GetItemData(item);
    super.open(item, canOperate);
  }

  /** The same with the arguments of all item tips; they all float. */
  Open(item: TimedItem, _floats = true, canOperate = false) {
    // Here canOperate defaults to false, the opposite of open, so a caller that wants the actions
    // on an owned item must pass true.
    this.open(item, canOperate);
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }

  /** Label of the use button; 2 is for wearable items. */
  getbtnName(kind: number): string {
    return LT(kind === 2 ? WEAR_WORD : USE_WORD);
  }

  /**
   * Usable only after open, which sets the item and makes sure of its baseInfo.
   */
  protected get row() {
    return this.m_Data!.baseInfo!;
  }

  // ---- drawing ---------------------------------------------------------------------------------

  override Draw() {
    const { boxItem, labName, labType, btnDetail } = this.uiView!;
    boxItem.dataSource = this.m_Data;
    nameIn(labName, this.row);
    // The second line stays empty for an item without an instance id, such as one made by openId.
    if (CmnFrame.GetIns.IsDebug) labName.text += `/${this.row.id}\n${this.m_Data!.i64Id || ''}`;
    labType.text = this.row.typeName;
    btnDetail.visible = this.row.cardID > 0;
    this.drawTexts();
    this.drawAttributes();
    this.drawButtons();
  }

  /**
   * Works from top to bottom. Each height is read after its text was set, because the boxes are
   * sized by what the texts measure.
   */
  private drawTexts() {
    const { htmlUse, htmlDesc, boxFor, boxDesc, LimitDesc } = this.uiView!;
    const { type, useFor, desc, id } = this.row;
    // The result is false for other types and undefined if the table has no entry. Both empty the
    // label, so no limit stays behind from the item shown before.
    const limit = type === AMULET && GetLB('fuwenattr_cp').find(id)?.limit;
    LimitDesc.text = limit ? `(${LT(200374, [limit])})` : '';

    boxFor.visible = !StrUtils.isEmpty(useFor);
    htmlUse.innerHTML = StrUtils.FmtHtm(useFor, USE, 26);
    boxFor.height = htmlUse.y + htmlUse.height + BELOW_TEXT;

    // The pattern is a string, so just the first placeholder in the description is replaced.
    const text = type === RED_PACKET ? desc.replace('&0&', `${redPacketLimit()}`) : desc;
    const hasText = !StrUtils.isEmpty(text);
    htmlDesc.visible = hasText;
    htmlDesc.innerHTML = hasText ? StrUtils.FmtHtm(text, INK, 24) : '';
    // Without a description, the expiry starts where the description would. Otherwise it follows
    // below: with y 10 and height 60 it starts at 75, and if it is 30 high it ends at 105, which
    // makes boxDesc 110 high.
    const end = hasText ? htmlDesc.y + htmlDesc.height + BELOW_TEXT : htmlDesc.y;
    boxDesc.height = this.drawTime(end) + BELOW_TEXT;
    // Must come after drawTime, which decides whether htmlTime is visible. An item with an expiry
    // but no description still needs the box.
    boxDesc.visible = hasText || this.uiView!.htmlTime.visible;
  }

  /** Shows the expiry and returns the end of that text. */
  private drawTime(y: number): number {
    const { htmlTime } = this.uiView!;
    // The default applies only if endtick is undefined. A zero endtick is kept and hides the
    // expiry, even if endtime is set.
    const { num, endtime, endtick = endtime } = this.m_Data!;
    htmlTime.visible = !!endtick;
    if (!endtick) return y;
    // The expiry is in seconds and the server's clock in milliseconds. An item past its expiry
    // shows zero instead of a negative time.
    const left = Math.max(0, endtick * 1000 - serverNow());
    // DAY is in seconds, too. Exactly one day left still takes the first format.
    const format = LT(left >= DAY * 1000 ? 101429 : 101249);
    const lead = num ? LT(101707) + num + LT(100875) : LT(101708);
    const time = TimerOfSvr.FmtDateMs(format, left, true);
    htmlTime.innerHTML = cStr(lead, INK, 24) + cStr(time, TIME, 24) + cStr(LT(100746), INK, 24);
    htmlTime.y = y;
    return y + htmlTime.height;
  }

  private drawAttributes() {
    const { boxAttr, listAttr1 } = this.uiView!;
    const attributes = this.m_Data!.equipInfo?.attrArr ?? [];
    boxAttr.visible = attributes.length > 0;
    listAttr1.array = attributes;
    // Two attributes share a row of height 36, and an odd one takes a row of its own: 5 attributes
    // make 3 rows, so 108.
    listAttr1.height = 36 * Math.ceil(attributes.length / 2);
    boxAttr.height = listAttr1.y + listAttr1.height + BELOW_LIST;
  }

  /**
   * Using, exchanging, selling and storing need an item that the player owns and may operate on.
   * The ways to get it and the smith's button depend on the table row alone, so they can also
   * appear after openId.
   */
  protected drawButtons() {
    const { btnUse, btnMelt, btnVault, btnGetWay, btnMake, btnHC } = this.uiView!;
    const { useStr, getWay, changeType, isDuihuan, sellPrice, fashion } = this.row;
    const isMine = this.m_CanOp && !!this.m_Data!.i64Id;
    btnGetWay.visible = !StrUtils.isEmpty(getWay);
    btnUse.visible = isMine && (!StrUtils.isEmpty(useStr) || !!fashion);
    // A button that is visible only because of fashion has no useStr, so it gets the label for
    // wearables.
    btnUse.label = StrUtils.isEmpty(useStr) ? this.getbtnName(2) : useStr;
    // Offered only if there is no use button, since OnClickUse has its own branch for the
    // exchange.
    btnHC.visible = isMine && !btnUse.visible && !!isDuihuan[0];
    btnMelt.visible = isMine && canBeSold(this.row);
    btnMelt.label = StrUtils.isEmpty(sellPrice) ? '熔炼' : LT(SELL_WORD);
    btnVault.visible = isMine && canBeStored();
    // A changeType of zero or an unknown one leaves exchange undefined, which hides the button.
    const exchange = changeType ? GetLB('duihuan_cp').find(changeType) : undefined;
    btnMake.visible = exchange?.phase === SMITHED && !SelectTips.getMe().isOpen;
    // Comes last, since the visibility of the buttons has to be settled before the box is arranged
    // and measured.
    this.layButtons();
  }

  protected layButtons() {
    const { boxUse, boxUse1 } = this.uiView!;
    boxUse1.renderBtns();
    boxUse.visible = boxUse1.height > 0;
    boxUse.height = boxUse1.y + boxUse1.height;
  }

  // ---- buttons ---------------------------------------------------------------------------------

  protected override taps(): Taps<'daojutips'> {
    // Needs an opened item, as row is read while this table is being built.
    const { id, cardID } = this.row;
    const ways = this.closingAfter({
      btnMelt: () => classOf('TipSellCardSoul').getMe().open(this.m_Data!),
      btnDetail: () => GlobalRef.s_CardTujianMgr.OpenTJ(cardID),
      btnGetWay: () => GetWayTip.getMe().openID(id),
      btnMake: () => GlobalRef.s_Lingshidazao.open(this.m_Data!),
      btnHC: () => TipExchangeBox.getMe().openLay(this.m_Data!, true),
    });
    // Using and storing, whose handlers here can send requests, are kept out of free, which wraps
    // the other five.
    return {
      ...this.closingAfter({ btnUse: this.OnClickUse, btnVault: this.OnClickVault }),
      ...free(ways),
    };
  }

  protected OnClickUse() {
    const item = this.m_Data!;
    const { gameActionId, fashion, isDuihuan, canBatch, type } = this.row;
    // The first match wins, so the order matters. A DRAWN_CHEST with canBatch passes the chest
    // branch and reaches the batch window, while a CHEST opens RandomBoxTip either way. An item of
    // type NOT_USED does something only if an earlier branch applies.
    if (gameActionId > 0) GameAction.doAction(gameActionId);
    else if (fashion) this.send2svr('2.63', { itemid: item.i64Id });
    else if (isDuihuan[0]) TipExchangeBox.getMe().openLay(item);
    else if (type === CHEST || (type === DRAWN_CHEST && !canBatch)) RandomBoxTip.getMe().open(item);
    else if (canBatch && type === UNBINDER) MgrUnBindHero.getMe().TurnOn();
    else if (canBatch) classOf('LayBatchUseItm').getMe().BatchUse(item);
    else if (type !== NOT_USED) this.send2svr('2.21', { i64id: item.i64Id, dwCretTmpId: 0 });
  }

  /** Moves the whole stack to the vault. */
  protected OnClickVault() {
    const { i64Id, dwCount } = this.m_Data!;
    this.send2svr('3.8', { items: [{ i64id: i64Id, itemnum: dwCount }] });
  }
}

const VAULT = 112;
/**
 * Only an explicit false counts as closed; any other result, undefined included, lets the button
 * appear.
 */
const canBeStored = () => GlobalRef.s_FOpen.LayCanOpen(VAULT, false) !== false;
