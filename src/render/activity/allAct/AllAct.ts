/** The page of an activity that has none of its own: each of its rewards is a row of a list. */

import { cascade, handler } from '#engine';
import type { Reward, RewardState } from '#logic/entity/activities';
import { type Terms, termsOf } from '#logic/entity/activityTerms';
import { thingsOf } from '#logic/entity/ItemTool';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { BindLSTip } from '../../scrollHints';
import { MgrActBase } from '../MgrActBase';
import { TipsShop } from '../newSer/TipsShop';

const DAY_OF = 200239;
const LIMIT = 100245;

export class AllAct extends MgrActBase<Views['activity']> {
  constructor() {
    super(view('activity'), false);
  }

  override InitLay() {
    BindLSTip(this.uiView!.listRwd, this.uiView!.imgArrow);
  }
  override Opened() {
    super.Opened();
    cascade(this.uiView!.listRwd);
  }

  override DrawUI() {
    this.uiView!.listRwd.array = this.rewards.map(this.giftOf, this);
  }

  private giftOf({ tpl, count, canGet, hasGet, time }: RewardState): Gift {
    const { day = 0, goal = 0, unit = 1, price, goods = 0 } = termsOf(this.m_BaseACMainLB!, tpl);
    const cost = goods
      ? EconomySrv.priceOf(goods)
      : price && price.count + LHelp.TipNeedItem(price.id);
    const words = tpl.desc || (day ? LT(DAY_OF, [day]) : '');
    const open = cost ? 'sale' : 'ready';
    return {
      title: price && tpl.limitCnt ? `${words} ${LT(LIMIT)} ${time}/${tpl.limitCnt}` : words,
      have: Math.floor(count / unit),
      need: goal / unit,
      items: thingsOf(tpl.rwd0),
      state: hasGet ? 'done' : canGet ? open : 'locked',
      ...(canGet && cost && { label: cost }),
      act: handler(this, this.take, [tpl, price, goods, time]),
    };
  }
  private take(tpl: Reward, price: Terms['price'], goods: number, time: number) {
    if (goods) EconomySrv.rechargeGoods(goods);
    else if (price && tpl.limitCnt !== 1) TipsShop.getMe().open({ tpl, price, gotted: time });
    else this.claim(tpl, 1);
  }
}
