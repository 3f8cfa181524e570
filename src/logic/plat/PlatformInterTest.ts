/** The web edition without a host: logs in by itself and checks texts against its own list. */

import { classOf } from '#classes';
import { create, device, type Handler, handler } from '#engine';
import { StrUtils } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { textures } from '../loader/resConfig';
import { PageVideo } from './PageVideo';
import { PlatformInterface } from './PlatformInterface';
import { page } from './page';

/** Discounts by price tier: number available, price and discount in cents. */
const subsidies: Record<string, [buyQuantity: number, money: number, subsidyMoney: number]> = {
  6: [730, 7300, 3700],
  30: [30, 300, 0],
  98: [29980, 299800, 103200],
  128: [1880, 18800, 9200],
  328: [680, 6800, 3400],
  1998: [1180, 11800, 5400],
};

/** Host names at which a page comes from the player's own computer. */
const OWN_MACHINE = /^(localhost|127\.[\d.]+|\[::1\])$/;

export class PlatformInterTest extends PlatformInterface {
  constructor() {
    super();
    textures.hasASTC = true;
  }

  override PlatSwitchAccount() {
    classOf('SwitchAccount').getMe().TurnOn();
  }

  override showNormalService(): boolean {
    return true;
  }
  override normalService() {
    GlobalRef.s_wxSwapService.TurnOn();
  }

  override CheckForbidStr(text: string, done?: Handler) {
    done?.run(StrUtils.StrBanned(text), text);
  }

  override playVideo(address: string, ended?: Handler) {
    this.showVideo(create(PageVideo, address, handler(this, this.hideVideo)), ended);
  }

  override isShowShortcutBtn(): boolean {
    return true;
  }
  /** Browsers on Android install only pages with HTTPS. */
  override canAddShortcut(): boolean {
    const isPossible = !device.isAndroid || globalThis.isSecureContext;
    if (!isPossible) classOf('TipMsg').message('网址不是 https，浏览器不能把游戏装到桌面');
    return isPossible;
  }
  /** Uses the browser's install prompt if available; other browsers have a menu item instead. */
  override async addShortcut() {
    const question = page.installQuestion;
    if (!question) {
      const place = device.isIOS ? '点分享按钮，再' : '在浏览器菜单里';
      return classOf('TipMsg').message(`请${place}选“添加到主屏幕”`);
    }
    page.installQuestion = undefined;
    question.prompt();
    const { outcome } = await question.userChoice;
    if (outcome === 'accepted') super.addShortcut();
  }
  override isLaunchFromShortcut(): boolean {
    return !!globalThis.matchMedia?.('(display-mode: standalone)').matches;
  }
  override checkShortcut(done: Handler) {
    done.run(super.isLaunchFromShortcut() || this.isLaunchFromShortcut());
  }
  override isShowShareBtn(): boolean {
    return true;
  }
  /** Without a host, sharing copies the address without the player's own parameters. */
  override shareGame() {
    const { origin, pathname, hostname } = location;
    const hint = OWN_MACHINE.test(hostname) ? '只有这台电脑能打开它' : '发给朋友吧';
    this.ClipCopy(origin + pathname, `网址已复制，${hint}`);
  }

  override initVipService() {
    super.initVipService();
    this.initSubsidy();
  }

  /** Simulates the host's discounts: each time a random tier is missing. */
  override initSubsidy() {
    const tiers = Object.keys(subsidies);
    const missing = tiers[Math.floor(Math.random() * tiers.length)];
    const left = tiers.filter((tier) => tier !== missing);
    GlobalRef.RpcTo(
      'Update_Subsidy',
      Object.fromEntries(left.map((tier) => [tier, levelOf(tier)])),
    );
  }
}

function levelOf(tier: string) {
  const [buyQuantity, money, subsidyMoney] = subsidies[tier]!;
  return {
    buyQuantity,
    money,
    subsidyMoney,
    subsidyAfterMoney: money - subsidyMoney,
    subsidyType: 'OTHER_PAY',
    subsidyRatioId: 3,
    ratio: 0,
    userActivationType: 'FIRST_DAY',
  };
}
