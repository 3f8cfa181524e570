/**
 * The strip at the top of the city and of many screens: the player's portrait, name and strength, and what he owns of the
 * main currencies. All strips show the same data and are drawn anew together.
 */

import { classOf } from '#classes';
import { LazyImage } from '#customUI/LazyImage';
import { Box, type Image, type Label, mainTimer, type Node } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { TplReCharge } from '#logic/tables/declared/shops';
import { LT, StrUtils } from '#utils/StrUtils';
import { RedDotBinder } from '../../base/RedDotBinder';
import { isSeen } from '../../isSeen';
import { StageMgr } from '../../StageMgr';
import { smallIconOf } from '../shop/CoinIcon';

const { VCT_NOWGOLD, VCT_YB, VCT_RAINBOW_DIAMOND } = ValueChangeType;
const STARDUST = 15;

/** What stands before the names of a server's players: "s12.". */
const SERVER = /^[a-z]\d+\./;
/** Screens that put currencies of their own into the strip are told when it was drawn anew, so many ms later. */
const TELL_MS = 100;

/** The width of a purse, the height of the strip's lower half, and what of it lies above the purses. */
const [PURSE, HALF, ABOVE] = [150, 60, 10];

export class RoleHeadBox extends Box {
  /** Every strip. */
  static readonly dataMap = new Set<RoleHeadBox>();
  /** Width of the experience bar when it is full. */
  private static _expW = 0;
  /** By the names of the children. */
  private static _data: Record<string, Record<string, unknown>> | undefined;

  /** What purses hold in place of their own currencies, by the wealth ids of these. */
  private readonly tokens = new Map<number, number>();

  /** The currencies that the strip has places for. */
  wealthType: readonly number[] = [VCT_NOWGOLD, VCT_YB, STARDUST, VCT_RAINBOW_DIAMOND];

  /** Reads the player's record and draws all strips. */
  static UpdateInfo() {
    const { CoinRes } = GlobalData.data;
    const score = String(GlobalData.GetFScore());
    const progress = CoinRes.MaxExp ? Math.min(1, CoinRes.NowExp / CoinRes.MaxExp) : 0;
    RoleHeadBox._data = {
      name: { text: LoginDefine.s_LoginRoleStr.replace(SERVER, '') },
      level: { text: CoinRes.Lev },
      imgExp: { width: RoleHeadBox._expW * progress },
      cp: { text: score },
      cpBg: { width: 40 + 20 * score.length },
      vipImg: { skin: `ui/baseImg/v${GlobalData.VipLev}.png` },
      sex: { text: LT(GlobalData.sex ? 100757 : 100758) },
    };
    for (const box of RoleHeadBox.dataMap) box.dataSource = RoleHeadBox._data;
    mainTimer.once(TELL_MS, RoleHeadBox, RoleHeadBox.tell);
  }

  private static tell() {
    RenderMgr._this?.HandlerCmdLogic('Update_Special_Head');
  }

  /** The player's portrait, on whatever screen shows it now. */
  static get headInSight(): Node | undefined {
    // Some pages without a strip lie over others that have one, and aren't hidden meanwhile.
    const pages = StageMgr.GetMe().getAllOpenedLargeLay();
    const { children } = RenderMgr.m_Float;
    const top = [...children].reverse().find((one) => pages.some((page) => page === one));
    const isOnTop = (box: Node) =>
      top ? top.contains(box) : !pages.length || pages.some((page) => page.contains(box));
    const boxes = [...RoleHeadBox.dataMap].filter((box) => isSeen(box) && isOnTop(box));
    return boxes.at(-1)?.getChildByName('head');
  }

  /** Amounts have changed that a purse may hold. */
  static drawPurses() {
    for (const box of RoleHeadBox.dataMap) if (box.displayed) box.drawPurse();
  }

  created() {
    const shine = this.addChildAt(new LazyImage(resPath('icon', 'img_head_di.png')), 3);
    shine.name = 'shine';
    shine.pos(-12, -12);
    RoleHeadBox._expW ||= this.getChildByName('imgExp')?.width ?? 0;
    this.hook('head', this.openPlayer);
    this.hook('vipImg', this.openVip);
    this.hook('vipNum', this.openVip);
    this.widen();
    const dot = this.getChildByName('headTip');
    if (dot) {
      dot.zOrder = 10;
      RedDotBinder.DBind(dot, RedEm.RedEm_Juese);
    }
    this.on('display', this, this.drawPurse);
    RoleHeadBox.dataMap.add(this);
    if (RoleHeadBox._data) this.dataSource = RoleHeadBox._data;
    // On a slow line the city is there before the player.
    else this.alpha = 0;
  }

  override destroy() {
    super.destroy();
    RoleHeadBox.dataMap.delete(this);
  }

  private hook(name: string, method: () => void) {
    this.getChildByName(name)?.on('click', this, method);
  }
  /** The purses are low: a finger reaches each in all of its half of the strip. */
  private widen() {
    const lower = { x: 0, y: -ABOVE, width: PURSE, height: HALF };
    for (const sign of this.children) if (sign.name.startsWith('coin')) sign.hitArea = lower;
  }
  private openPlayer() {
    GlobalRef.s_RoleCfgMgr.TurnOn();
  }
  private openVip() {
    GlobalRef.s_VipMgr.TurnOn();
  }

  // ---- drawing -----------------------------------------------------------------------------------

  protected override showData(data: NonNullable<typeof RoleHeadBox._data>) {
    super.showData(data);
    this.alpha = 1;
    const canPay = PlatformInterface.getMe().canPay();
    this.getChildByName('cpBg')!.getChildByName<Label>('cpNum')!.text = String(data.cp.text);
    this.fillChildren({ vipImg: { visible: canPay } });
    this.showPortrait();
    this.setWxPosition();
    this.drawPurse();
    for (const wealth of this.wealthType) {
      if (this.tokens.get(wealth)) continue;
      const slot = this.getChildByName(`coin${wealth}`);
      if (slot) this.showCoin(slot, wealth);
      if (slot && wealth === VCT_RAINBOW_DIAMOND) {
        slot.visible = canPay;
        showDiscount(slot);
      }
    }
  }

  private showPortrait() {
    const border = this.getChildByName<Image>('imgBorder');
    const head = this.getChildByName('head');
    const id = Number(FeatureUtils.getMyCosBorderID());
    if (border) FeatureUtils.setCosPortBorder(border, id);
    FeatureUtils.setHeadIcon(head, GlobalData.role.feature?.HeadId, GlobalData.sex);
    head?.pos(25, 36);
    this.fillChildren({ shine: { visible: !!id } });
  }

  private showCoin(slot: Node, wealth: number) {
    const type = ResTypeEm.GetResType(wealth);
    const tip = slot.getChildByName('tip');
    GlobalRef.s_SomeMgr.AddWealth(wealth, slot.getChildByName<Label>('num'), slot);
    slot.getChildByName<Image>('icon')!.skin = ResTypeEm.GetResSmallIcon(type);
    if (!tip) return;
    if (type === ResTypeEm.RTE_JINBI) RedDotBinder.DBind(tip, RedEm.RedEm_Jinbi1);
    else tip.visible = false;
  }

  /** What the first purse holds in place of copper, by any number that tables have for it; it follows the amount. */
  get purse(): number {
    return this.tokens.get(VCT_NOWGOLD) ?? 0;
  }
  set purse(token: number) {
    this.tokens.set(VCT_NOWGOLD, token);
    this.drawPurse();
  }
  /** The same for the last purse, in place of coloured diamonds. */
  set lastPurse(token: number) {
    this.tokens.set(VCT_RAINBOW_DIAMOND, token);
    this.drawPurse();
  }
  private drawPurse() {
    for (const [wealth, token] of this.tokens) this.showToken(wealth, token);
  }
  private showToken(wealth: number, token: number) {
    const slot = this.getChildByName<Box>(`coin${wealth}`);
    // A scene says it before the strip has its parts.
    if (!slot || !token || !RoleHeadBox._data) return;
    const item = ResTypeEm.GetResItemID(token);
    GlobalRef.s_SomeMgr.DelWealth(wealth, slot.getChildByName<Label>('num'));
    slot.offAll('click').on('click', this, this.openWays, [item]);
    slot.dataSource = {
      icon: smallIconOf(item),
      num: StrUtils.ShowCoinStr(owned(token)),
      tip: { visible: false },
    };
  }
  private openWays(item: number) {
    classOf('GetWayTip').getMe().openID(item);
  }

  /** For screens that show another currency in the place of the coloured diamonds. */
  hideDiscount() {
    const badge = this.getChildByName(`coin${VCT_RAINBOW_DIAMOND}`)?.getChildByName('discountImg');
    if (badge) badge.alpha = 0;
  }

  /** In the mini-game edition the upper right corner belongs to the host. */
  setWxPosition() {
    if (!PlatformInterface.getMe().m_WX) return;
    this.fillChildren({
      coin3: { x: 140, y: 93 },
      coin5: { x: 280, y: 93 },
      coin80: { x: 420, y: 93 },
      cpBg: { x: 320, y: 40 },
    });
  }
}

/** More diamonds for the same money, while the server is young. */
function showDiscount(slot: Node) {
  const badge = slot.getChildByName('discountImg');
  if (!badge) return;
  badge.visible = !!TplReCharge.getExtraCount(GetLB('recharge_cp').find(1));
  const number = badge.visible && TplReCharge.getExtraImage();
  if (number) badge.getChildByName<Label>('discountNum')!.text = String(number);
}
