/** The page of every activity that has none of its own: each reward, and each pack that it sells, is a row of a list. */

import { cascade, handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import type { RewardState } from '#logic/entity/activities';
import { packsOf, termsOf } from '#logic/entity/activityTerms';
import { ItemTool } from '#logic/entity/ItemTool';
import { type PackState, packs } from '#logic/entity/packs';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { BindLSTip } from '../../scrollHints';
import { MgrActBase } from '../MgrActBase';

const DAY_OF = 200239;
const LIMIT = 100245;
/** Where the row says nothing else. */
const PICTURE = 'events.jpg';

export class AllAct extends MgrActBase<Views['activity']> {
  constructor() {
    super(view('activity'), false);
  }

  protected override takes(): Takes {
    return { ...super.takes(), '28.14': this.packsCame, '28.15': this.packsCame };
  }
  private packsCame() {
    if (this.isOpen) this.DrawUI();
  }

  override InitLay() {
    BindLSTip(this.uiView!.listRwd, this.uiView!.imgArrow);
  }
  override Opened() {
    super.Opened();
    cascade(this.uiView!.listRwd);
  }

  override DrawUI() {
    const activity = this.m_BaseACMainLB!;
    const { imgBanner, labName, labDesc, listRwd } = this.uiView!;
    imgBanner.skin = resPath('uiBgs', activity.picRes || PICTURE);
    labName.text = activity.name;
    labDesc.text = activity.desc;
    const canPay = PlatformInterface.getMe().canPay();
    const sold = canPay ? packs.list(packsOf(activity, GlobalData.data.SvrOpenDay)) : [];
    const rewards = this.rewards.filter(({ tpl }) => tpl.rwd0);
    const gifts = [...rewards.map(this.giftOf, this), ...sold.map(this.packOf, this)];
    const isDone = ({ state }: Gift) => Number(state === 'done');
    listRwd.array = gifts.sort((one, other) => isDone(one) - isDone(other));
  }

  private giftOf({ tpl, count, canGet, hasGet, time }: RewardState): Gift {
    const { day = 0, goal = 0, unit = 1, price, goods = 0 } = termsOf(this.m_BaseACMainLB!, tpl);
    const cost = goods ? moneyFor(goods) : price && price.count + LHelp.TipNeedItem(price.id);
    const words = tpl.desc || (day ? LT(DAY_OF, [day]) : '');
    const open = cost ? 'sale' : 'ready';
    return {
      title: price ? `${words} ${timesOf(time, tpl.limitCnt)}` : words,
      have: Math.floor(count / unit),
      need: goal / unit,
      items: ItemTool.Parse2Itm(tpl.rwd0, '|', ':'),
      state: hasGet ? 'done' : canGet ? open : 'locked',
      ...(canGet && cost && { label: cost }),
      act: goods
        ? handler(EconomySrv, EconomySrv.rechargeGoods, [goods])
        : handler(this, this.claim, [tpl, 1]),
    };
  }
  private packOf({ tpl, price, data, count }: PackState): Gift {
    return {
      title: `${tpl.name} ${timesOf(data.time, tpl.limitCnt)}`,
      items: ItemTool.Parse2Itm(tpl.rwd),
      state: count ? 'sale' : 'done',
      label: price,
      act: handler(EconomySrv, EconomySrv.rechargeGoods, [tpl.id]),
    };
  }
}

const timesOf = (had: number, limit: number) => (limit ? `${LT(LIMIT)} ${had}/${limit}` : '');

const moneyFor = (goods: number) =>
  PlatformInterface.getMe().RmbDesc(GetLB('recharge_cp').getDetail(goods)?.needMoney ?? 0);
