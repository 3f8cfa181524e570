/**
 * Strip at the top of the city and many screens, with the player's portrait, name, power and main
 * currencies. All strips share their data and are redrawn together.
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

/** Server prefix of player names: "s12.". */
const SERVER = /^[a-z]\d+\./;
/** Delay in ms after which screens with their own currencies are notified of a redraw. */
const NOTIFY_DELAY_MS = 100;

/** Height of a purse's tap area, and how much of it is above the purse, in px. */
const [HALF, ABOVE] = [60, 10];

/**
 * Places in mini-games, in px: the host's buttons cover the upper right corner. The purses are
 * narrower and have no plus signs, and the power is as wide as its digits.
 */
const BESIDE_HOST = { purse: 116, step: 115, width: 108, power: 388, digit: 13, ends: 46 };

export class RoleHeadBox extends Box {
  /** All existing strips. */
  static readonly dataMap = new Set<RoleHeadBox>();
  /** Full width of the experience bar, in px. */
  private static _expW = 0;
  /** Values of the children, by name. */
  private static _data: Record<string, Record<string, unknown>> | undefined;

  /** Currencies that replace the default ones in purses, by wealth id of the default. */
  private readonly tokens = new Map<number, number>();

  /** Wealth ids of the purses. */
  wealthType: readonly number[] = [VCT_NOWGOLD, VCT_YB, STARDUST, VCT_RAINBOW_DIAMOND];

  /** Reads the player's data and redraws all strips. */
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
    mainTimer.once(NOTIFY_DELAY_MS, RoleHeadBox, RoleHeadBox.notifyScreens);
  }

  private static notifyScreens() {
    RenderMgr._this?.HandlerCmdLogic('Update_Special_Head');
  }

  /** The player's portrait on the screen that is currently visible. */
  static get visiblePortrait(): Node | undefined {
    // Some pages without a strip cover others that have one and aren't hidden.
    const pages = StageMgr.GetMe().getAllOpenedLargeLay();
    const { children } = RenderMgr.m_Float;
    const top = [...children].reverse().find((one) => pages.some((page) => page === one));
    const isOnTop = (box: Node) =>
      top ? top.contains(box) : !pages.length || pages.some((page) => page.contains(box));
    const boxes = [...RoleHeadBox.dataMap].filter((box) => isSeen(box) && isOnTop(box));
    return boxes.at(-1)?.getChildByName('head');
  }

  /** Call this when an amount that a purse may show has changed. */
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
    const dot = this.getChildByName('headTip');
    if (dot) {
      dot.zOrder = 10;
      RedDotBinder.DBind(dot, RedEm.RedEm_Juese);
    }
    this.on('display', this, this.drawPurse);
    RoleHeadBox.dataMap.add(this);
    if (RoleHeadBox._data) this.dataSource = RoleHeadBox._data;
    // On a slow connection the city appears before the player's data.
    else this.alpha = 0;
  }

  override destroy() {
    super.destroy();
    RoleHeadBox.dataMap.delete(this);
  }

  private hook(name: string, method: () => void) {
    this.getChildByName(name)?.on('click', this, method);
  }
  private openPlayer() {
    GlobalRef.s_RoleCfgMgr.TurnOn();
  }
  private openVip() {
    GlobalRef.s_VipMgr.TurnOn();
  }

  // ---- drawing ---------------------------------------------------------------------------------

  protected override showData(data: NonNullable<typeof RoleHeadBox._data>) {
    super.showData(data);
    this.alpha = 1;
    const canPay = PlatformInterface.getMe().canPay();
    this.getChildByName('cpBg')!.getChildByName<Label>('cpNum')!.text = String(data.cp.text);
    this.fillChildren({ vipImg: { visible: canPay } });
    this.showPortrait();
    this.setWxPosition();
    this.enlargeTapAreas();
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

  /** Enlarges the tap areas of the purses, which are low. */
  private enlargeTapAreas() {
    for (const sign of this.children) {
      if (!sign.name.startsWith('coin')) continue;
      sign.hitArea = { x: 0, y: -ABOVE, width: sign.width, height: HALF };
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

  /**
   * Replaces copper in the first purse by another currency or item, identified by any id that
   * tables use.
   */
  get purse(): number {
    return this.tokens.get(VCT_NOWGOLD) ?? 0;
  }
  set purse(token: number) {
    this.tokens.set(VCT_NOWGOLD, token);
    this.drawPurse();
  }
  /** Replaces coloured diamonds in the last purse. */
  set lastPurse(token: number) {
    this.tokens.set(VCT_RAINBOW_DIAMOND, token);
    this.drawPurse();
  }
  private drawPurse() {
    for (const [wealth, token] of this.tokens) this.showToken(wealth, token);
  }
  private showToken(wealth: number, token: number) {
    const slot = this.getChildByName<Box>(`coin${wealth}`);
    // Scenes set this before the strip has its children.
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

  /** For screens that replace the coloured diamonds by another currency. */
  hideDiscount() {
    const badge = this.getChildByName(`coin${VCT_RAINBOW_DIAMOND}`)?.getChildByName('discountImg');
    if (badge) badge.alpha = 0;
  }

  /** Makes room for the host's buttons in mini-games. */
  setWxPosition() {
    if (!PlatformInterface.getMe().m_WX) return;
    const { purse, step, width, power, digit, ends } = BESIDE_HOST;
    const digits = String(GlobalData.GetFScore()).length;
    this.fillChildren({ cpBg: { x: power, width: ends + digit * digits } });
    for (const [at, wealth] of this.wealthType.entries()) {
      const slot = this.getChildByName<Box>(`coin${wealth}`);
      if (!slot) continue;
      Object.assign(slot, { x: purse + at * step, width });
      slot.getChildByName('add')!.visible = false;
      Object.assign(slot.getChildByName('num')!, { right: 6, fontSize: 20 });
    }
  }
}

/** Shows the bonus on diamond purchases of a new server. */
function showDiscount(slot: Node) {
  const badge = slot.getChildByName('discountImg');
  if (!badge) return;
  badge.visible = !!TplReCharge.getExtraCount(GetLB('recharge_cp').find(1));
  const number = badge.visible && TplReCharge.getExtraImage();
  if (number) badge.getChildByName<Label>('discountNum')!.text = String(number);
}
