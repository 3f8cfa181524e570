/** Converts heroes of other camps into yin or yang heroes, for a week. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { type Views, view } from '#views';
import { GetWayTip } from '../tips/GetWayTip';
import { HeroExchange } from '../wish/HeroExchange';
import { MgrActBase } from './MgrActBase';

/**
 * Joins a hero exchange to an activity page. The page supplies the view and the purse, and hands
 * its own opening and closing on to a single HeroExchange, whose chosen hero isAdded reads. The
 * exchange begins once the layout is ready, and it opens and closes after the base class has done
 * its part.
 */
const RULES = 280390;

export class MgrYYChange extends MgrActBase<Views['xianshizi7']> {
  static override readonly page = { group: Group.AD_LIMIT, kind: Kind.YinYang };

  private readonly exchange = new HeroExchange(this, {
    codes: ['28.81', '28.82', '28.83'],
    rules: RULES,
    // A worth without a matching row gives undefined, not a price of 0.
    priceOf: (worth) => GetLB('yingyangzhuanhuan_cp').where(worth)[0]?.cost,
  });

  constructor() {
    super(view('xianshizi7'));
  }

  /** Whether this hero, given by object id, is selected for conversion. */
  isAdded(hero: number): boolean {
    // An id of 0 never counts as selected, even if the exchange's source is 0 as well.
    return !!hero && this.exchange.source === hero;
  }

  protected override takes(): Takes {
    return { ...super.takes(), itemCmdUpdateBagItem: this.drawPurse };
  }
  protected override listeners() {
    return [this.exchange];
  }

  override InitLay() {
    const { boxCost0 } = this.uiView!;
    boxCost0.itemID = LHelp.s_XYCost3;
    boxCost0.on('click', null, () => GetWayTip.getMe().openID(LHelp.s_XYCost3));
    this.exchange.begin();
  }
  override Opened() {
    super.Opened();
    this.exchange.open();
  }
  override Closed() {
    super.Closed();
    this.exchange.close();
  }
  override DrawUI() {
    this.drawPurse();
  }
  private drawPurse() {
    // Bag updates can arrive while the page is closed, so only an open page redraws its purse.
    if (this.isOpen) this.uiView!.boxCost0.refresh();
  }
}
