/** VIP levels with their privileges, a gift to buy for each level, and a daily gift. */

import { handler } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { giftOf, vipAttrs, vipName } from '#logic/entity/vip';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbVipGiftInfo, stCretCharBase, stDisplayInfo, stVipInfo } from '#netData';
import { getBit } from '#utils/bits';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { isDue } from '../base/duePages';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayTequanFuli } from '../fuli/LayTequanFuli';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { tabs } from './tabs';

/**
 * The code uses a level also as an index into the table, so rows must be ordered by level, without
 * gaps, from 0.
 */
type Level = Row<'vipbase_cp'>;

const INGOTS = 2;
const DONE = 1;
/** Model and height of the figure beside the privileges. */
const HOST = 103350;
const HEIGHT = 280;

const PRIVILEGES = 100795;
const [TAKE, TAKEN, BOUGHT] = [100255, 100254, 100259];
const HAS = '#b0480c';
const GROWS = '#1c6b40';

/**
 * Dots lit by either kind of gift, the one to buy or the daily one.
 */
const DOTS = [RedEm.RedEm_Vip_6, RedEm.RedEm_CZ_MAIN, RedEm.RedEm_CJ3];
/** Dots that are set only by the daily gift. */
const DOTS_OF_DAY = [RedEm.RedEm_CZ1, RedEm.RedEm_CZFree];

export class MgrVipPrivilege extends MgrCmn<Views['VIPtequan']> {
  override leavesOthers = true;

  /**
   * Total paid so far, in the unit of `recharge` in the table. It also serves to recognise a new
   * payment in `paidMore`.
   */
  private paid = 0;
  /** Bit masks of purchased gifts: by id, and by level. */
  private m_Log = 0;
  private bought = 0;
  /** 0 until today's gift is claimed. */
  private m_GotDaily = 0;

  constructor() {
    super(view('VIPtequan'));
  }
  /**
   * Besides the tab, this registers the attributes that the VIP level adds: one source for the
   * player, and one for a viewed character, whose level counts as 0 if its display data is
   * missing.
   */
  override MgrInit() {
    RTNav.AddNav('tabRecharge', 'bV', this, 'boxRecharge', GlobalRef.s_RechargeMgr);
    CardUtils.bindBounsAttrByID(() => vipAttrs(GlobalData.VipLev), this);
    CardUtils.bindBounsAttr(
      (_hero, viewed?: { displayInfo?: stDisplayInfo | null }) =>
        vipAttrs(viewed?.displayInfo?.simpleinfo?.viplev ?? 0),
      this,
    );
  }

  protected override takes(): Takes {
    return {
      '2.22': this.paidMore,
      '13.31': this.logCame,
      '28.29': () => this.dailyCame(0),
      UIE_MainPlayerAttChange: ({ vipdaily }: stCretCharBase) => this.dailyCame(vipdaily),
      UIE_VipLevChange: this.refresh,
      UIE_PLevChanged: this.refresh,
      UIE_URes: this.refresh,
      UIE_ConInited: this.refresh,
    };
  }
  protected override results(): Results {
    return {
      '13.30': ({ dwRet, nParam1 }) => {
        // The answer carries the complete mask after the purchase, so it takes the same path as
        // the regular message.
        if (dwRet === DONE) this.logCame({ vipgiftlog: Number(nParam1) });
      },
      '13.34': ({ dwRet }) => {
        // Level plus one is stored because 0 means unclaimed: a player of level 0 would otherwise
        // still seem to have today's gift waiting.
        if (dwRet === DONE) this.dailyCame(GlobalData.VipLev + 1);
      },
    };
  }
  private paidMore({ vipexp, nVipYBPrize }: stVipInfo) {
    this.bought = nVipYBPrize;
    // The selection changes only after a payment. Buying a gift for ingots must not move the list,
    // or the next tap would buy something else.
    const hasPaid = this.paid !== vipexp;
    // Stored after the comparison, which needs the old sum, and before `chooseDue`, whose
    // selection can redraw the page with the new one.
    this.paid = vipexp;
    if (hasPaid && this.isOpen) this.chooseDue();
    this.refresh();
  }
  private logCame({ vipgiftlog }: pbVipGiftInfo) {
    this.m_Log = vipgiftlog;
    this.refresh();
    // The separate gift page depends on the same mask, so it is redrawn too.
    GlobalRef.s_VipGiftMgr.redraw();
  }
  private dailyCame(taken: number) {
    this.m_GotDaily = taken;
    this.refresh();
  }
  private refresh() {
    if (this.isOpen) this.draw();
    this.ChkRD();
  }

  // ---- gifts ------------------------------------------------------------------------------------

  get DailyGot(): number {
    return this.m_GotDaily;
  }
  /**
   * The two masks are indexed differently, one by the id of the gift and the other by the level,
   * and a bit in either is enough. A level without a gift would fail here.
   */
  isBought({ level }: Level): boolean {
    return getBit(this.m_Log, giftOf(level)!.id) || getBit(this.bought, level);
  }
  /** Whether the player has the level and the ingots for the gift. */
  canBuy({ level }: Level): boolean {
    // Doesn't look at earlier purchases; callers combine it with `isBought`.
    return GlobalData.VipLev >= level && owned(INGOTS) >= giftOf(level)!.money;
  }
  /**
   * Only the row of the player's current level can have the daily gift.
   */
  private isDailyDue({ level }: Level): boolean {
    return level === GlobalData.VipLev && !this.m_GotDaily;
  }
  get levels(): Level[] {
    return CmnTable.GetLBList('vipbase_cp');
  }
  private ChkRD() {
    const isReady = isDue(tabs.bV);
    // One unpurchased gift that the player can afford at a reached level is enough.
    const hasGift = isReady && this.levels.some((one) => this.canBuy(one) && !this.isBought(one));
    const hasDaily = isReady && !this.m_GotDaily;
    for (const dot of DOTS) RedDotBinder.STip(this, dot, hasGift || hasDaily);
    RedDotBinder.STip(this, RedEm.RedEm_VIP, hasGift || hasDaily);
    // These dots ignore gifts to buy, so they go out once the daily gift is claimed.
    for (const dot of DOTS_OF_DAY) RedDotBinder.STip(this, dot, hasDaily);
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    const { listVip, Model, imgFuli } = this.uiView!;
    listVip.selectEnable = true;
    // A new selection redraws the whole list, because the highlight is part of the row data.
    listVip.selectHandler = handler(this, this.drawChosen);
    Model.addChild(FeatureUtils.getFigure(HOST, HEIGHT));
    RedDotBinder.DBind(imgFuli, RedEm.RedEm_BOSS_VIP);
  }
  override Opened() {
    // The list is filled first so that the index chosen next refers to existing rows.
    this.draw();
    this.chooseDue();
  }
  /** Selects the first level with a gift to buy, or else the player's own. */
  private chooseDue() {
    const { listVip } = this.uiView!;
    const due = this.levels.findIndex((one) => this.canBuy(one) && !this.isBought(one));
    // The level works as an index here. With no gift to buy, findIndex gives -1 and the player's
    // own row is selected.
    listVip.selectedIndex = due < 0 ? GlobalData.VipLev : due;
    // Leaves two rows visible above the selected one: index 6 scrolls to 4, while index 1 stays at
    // 0.
    listVip.scrollTo(Math.max(0, listVip.selectedIndex - 2));
  }

  private draw() {
    this.drawOwn();
    const { listVip } = this.uiView!;
    const chosen = listVip.selectedIndex;
    listVip.array = this.levels.map((vip, i) => {
      const isReached = vip.level <= GlobalData.VipLev;
      return {
        ground: { visible: i !== chosen },
        light: { visible: i === chosen },
        sign: `ui/vip/${isReached ? 'level' : 'later'}.png`,
        num: vipName(vip.level).replace(/\D+/, ''),
        name: { text: vipName(vip.level), color: i === chosen ? '#8f4404' : '#fff3d6' },
        dot: {
          visible: (this.canBuy(vip) && !this.isBought(vip)) || this.isDailyDue(vip),
        },
      };
    });
    this.drawLevel();
  }
  private drawOwn() {
    const { BmpVipNum, labdesc, labCurLev, proVipExp, labProExp } = this.uiView!;
    const { VipLev } = GlobalData;
    // Undefined at the highest level, which the lines below show as a full bar and without a
    // further goal.
    const next = this.levels[VipLev + 1];
    // Removes the first run of characters that aren't digits, so a name like VIP12 leaves 12.
    BmpVipNum.text = vipName(VipLev).replace(/\D+/, '');
    // `recharge` is a total, not a step from the previous level. With 1000 needed and 300 paid,
    // 700 are missing, the bar stands at 0.3 and the text is 300/1000.
    labdesc.text = next ? `再充${next.recharge - this.paid}元宝` : vipName(VipLev);
    labCurLev.text = next ? `升到${vipName(next.level)}` : '已满级';
    proVipExp.value = next ? this.paid / next.recharge : 1;
    labProExp.text = next ? `${this.paid}/${next.recharge}` : `${this.paid}`;
  }
  private drawChosen() {
    if (this.isOpen) this.draw();
  }
  /**
   * Falls back to the player's own level while no row is selected.
   */
  private get chosen(): Level {
    return this.levels[this.uiView!.listVip.selectedIndex] ?? this.levels[GlobalData.VipLev]!;
  }

  private drawLevel() {
    const { chosen } = this;
    const name = vipName(chosen.level);
    const { labVip, labNext, listDesc, labGift } = this.uiView!;
    const isOwn = chosen.level === GlobalData.VipLev;
    // Only the player's own level is compared with the next one. For other rows `linesOf` compares
    // the level with itself, and nothing is shown as growing.
    const next = isOwn ? this.levels[chosen.level + 1] : undefined;
    labVip.text = name + LT(PRIVILEGES);
    labNext.text = next ? `到${vipName(next.level)}，绿的也归你` : '';
    labGift.text = `${name}礼包`;
    listDesc.array = linesOf(chosen, next);
    this.drawGift(chosen);
    this.drawDaily(chosen);
  }
  private drawGift(chosen: Level) {
    const { listChargeRwd, btnBuy, boxOrig, orig, imgLine, boxPrice, money, buyTip } = this.uiView!;
    const gift = giftOf(chosen.level)!;
    const isBought = this.isBought(chosen);
    listChargeRwd.array = thingsOf(chosen.reward);
    // Too few ingots don't disable the button; they only keep the tip hidden.
    btnBuy.disabled = isBought || chosen.level > GlobalData.VipLev;
    btnBuy.label = isBought ? LT(BOUGHT) : '';
    // The price parts make way for the label that says the gift was purchased.
    for (const part of [boxOrig, imgLine, boxPrice]) part.visible = !isBought;
    orig.text = `${gift.orig}`;
    money.text = `${gift.money}`;
    buyTip.visible = !isBought && this.canBuy(chosen);
  }
  private drawDaily(chosen: Level) {
    const { labvip, listRwd, btnGet, getTip } = this.uiView!;
    const isOwn = chosen.level === GlobalData.VipLev;
    // Hides the imported function of the same name, which ChkRD uses for the tab.
    const isDue = this.isDailyDue(chosen);
    labvip.innerHTML = `${cStr(`[${vipName(chosen.level)}]`, '#a8242f')}的玩家每日可领取以下奖励`;
    listRwd.array = thingsOf(chosen.dailyRwd);
    btnGet.disabled = !isDue;
    // Only the player's own level can read as claimed. Other levels keep the normal label on a
    // disabled button.
    btnGet.label = LT(isOwn && !isDue ? TAKEN : TAKE);
    getTip.visible = isDue;
  }

  protected override taps(): Taps<'VIPtequan'> {
    return {
      btnBuy: () => this.buy(this.chosen),
      btnGet: () => {
        this.send2svr('13.34');
      },
      btnFuli: () => GlobalRef.s_BossList.TurnOn(),
      imgrwd: () => GlobalRef.s_VipGiftMgr.TurnOn(),
      btnDaily: () => LayTequanFuli.getMe().Open(this.m_GotDaily),
    };
  }
  buy({ level }: Level) {
    // The server expects the id of the gift, not the level. The answer is handled in `results`.
    this.send2svr('13.30', { index: giftOf(level)!.id });
  }
}

/**
 * Splits text such as speed_+20%|slots_3 into words with their values, in the order of the table.
 * If a word occurs twice, the last value counts.
 */
const privilegesOf = ({ privilege }: Level) =>
  new Map(privilege.split('|').map((line) => line.split('_') as [word: string, value: string]));

/**
 * Privileges of a level. Those that improve with the next one are green and show the difference:
 * +20→25%.
 */
function linesOf(level: Level, next = level) {
  const now = privilegesOf(level);
  // Goes through the privileges of the next level, so new ones appear as well. One that only the
  // current level has would not be listed.
  return [...privilegesOf(next)].map(([word, then]) => {
    const value = now.get(word);
    // Only the first number is replaced: +20% followed by +25% gives +20→25%. For a privilege that
    // the current level lacks this stays undefined, and the next value is shown alone in green.
    const grown = value?.replace(/\d+/, (amount) => `${amount}→${/\d+/.exec(then)}`);
    const isSame = value === then;
    return { word, value: { text: isSame ? then : (grown ?? then), color: isSame ? HAS : GROWS } };
  });
}
