/** A free gift and a paid pack for each chapter reached in the hero trial. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { RewardState } from '#logic/entity/activities';
import { packsOf } from '#logic/entity/activityTerms';
import { packs } from '#logic/entity/packs';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { type Views, view } from '#views';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { canTake, inPlace } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { giftRow } from '../allAct/giftRow';
import { MgrActBase } from '../MgrActBase';
import { packGift } from '../packGifts';

export class ManagerCardPracGift extends MgrActBase<Views['practiceGifts']> {
  static override readonly page = { group: Group.AD_SOMENEWCARD, kind: Kind.CardSL_Gift };

  constructor() {
    super(view('practiceGifts'));
  }

  protected override takes(): Takes {
    // '28.107' carries the progress of the hero trial, which decides the chapters that count as
    // reached here.
    const { refresh } = this;
    return { ...super.takes(), '28.14': refresh, '28.15': refresh, '28.107': refresh };
  }

  override InitLay() {
    BindLSTip(this.uiView!.listRwd, this.uiView!.imgArrow);
  }
  /** Completed chapters come last. */
  override DrawUI() {
    // Rows without a free reward get no line.
    const lines = this.rewards.filter(({ tpl }) => tpl.rwd0).map(this.lineOf, this);
    lines.sort((one, other) => one.chapter - other.chapter);
    const { listRwd } = this.uiView!;
    listRwd.array = inPlace(listRwd, lines, {
      // The rank is 1 when both the free gift and the pack are done, otherwise 0. A chapter with
      // just one of them done keeps its place among the open ones.
      rank: ({ free, rmb }) => Number(free.state === 'done' && rmb.state === 'done'),
      canTake: ({ free, rmb }) => canTake(free) || canTake(rmb),
      key: ({ chapter }) => chapter,
    }).map(({ free, rmb }) => ({
      free: { dataSource: free },
      rmb: { dataSource: rmb, visible: PlatformInterface.getMe().canPay() },
    }));
  }
  /**
   * Builds both halves of a chapter's line. They share the chapter condition but have separate
   * states.
   */
  private lineOf(reward: RewardState) {
    const { tpl, hasGet } = reward;
    const { param1: pack, param2: chapter } = tpl;
    const onSale = packsOf(this.m_BaseACMainLB!, GlobalData.data.SvrOpenDay).split('|');
    const isReached = GlobalRef.s_heroTrial.reached >= chapter;
    // The chapter reached in the trial replaces the canGet that came with the reward.
    const state = { ...reward, canGet: isReached && !hasGet };
    const title = `到达第${chapter}章`;
    const free: Gift = { ...giftRow(this.m_BaseACMainLB!, state), title, need: 0 };
    // Later runs sell others, in the same order.
    const isSame = onSale.includes(`${pack}`);
    // If the row's own pack is on sale, it is used. Otherwise the chapter picks by position: with
    // "501|502|503" on sale, chapter 2 gets onSale[1], which is 502. A chapter beyond the end of
    // the list gives NaN, which is falsy, and falls back to the row's pack.
    const [sold] = packs.list([(!isSame && Number(onSale[chapter - 1])) || pack]);
    const rmb = packGift(sold!);
    // A pack that is already done stays shown as done, even if its chapter isn't reached. The free
    // gift below follows the same rule.
    const isLocked = !isReached && rmb.state !== 'done';
    return {
      chapter,
      free: isReached || free.state === 'done' ? free : locked(free),
      rmb: isLocked ? locked(rmb) : rmb,
    };
  }
}

/**
 * Returns a changed copy, so the gift that was passed in keeps its state and label.
 */
const locked = (gift: Gift): Gift => ({ ...gift, state: 'locked', label: '未到达' });
