/** A tavern on the expedition, where a hero can be hired until its end. */

import { handler } from '#engine';
import { Resource } from '#enmu/item';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import { wageOf } from '#logic/entity/expedition';
import type { stReturnExpeditionWaitHireServant } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * The window draws one list entry for each guest in the server's message, which it keeps as
 * m_Data. It changes nothing itself: a tap on hire sends a move request through the expedition
 * page, and the window closes when a later state shows the place as finished.
 */
export class LayYZTavern extends TipsCmn<Views['yuanzheng4'], stReturnExpeditionWaitHireServant> {
  constructor() {
    super(view('yuanzheng4'));
  }
  protected override takes(): Takes {
    return { '2.29': this.moved };
  }
  /** Closes after hiring, but stays open if the message only reports the arrival. */
  private moved() {
    // The page's ChkCanMoveTo judges by the stored path. For a tavern in row 3 it is true while
    // the player stands in row 2, or in row 3 with the tavern unfinished, so a mere arrival keeps
    // the window open.
    const { m_Data: place } = this;
    if (place && !GlobalRef.s_YuanZhengMgr.ChkCanMoveTo(place.subId, place.pos)) this.TurnOff();
  }

  override Draw() {
    // The wage depends on the player's level alone, so all guests cost the same. A red price is a
    // hint and doesn't disable the button.
    const price = wageOf(GlobalData.MyLev());
    const isEnough = owned(Resource.COPPER) >= price;
    this.uiView!.listGuest.array = this.m_Data!.infos.map(({ info, nId }) => {
      const hero = CardUtils.genCard(info!.cardid, info!.lev);
      return {
        boxHero: { dataSource: hero },
        labName: hero.Name,
        cost: {
          dataSource: {
            coin: { coinType: Resource.COPPER },
            num: { text: StrUtils.ShowCoinStr(price), color: isEnough ? '#151515' : '#cb192b' },
          },
        },
        btnHire: { clickHandler: handler(this, this.hire, [nId]) },
      };
    });
  }
  private hire(guest: number) {
    const { subId, pos } = this.m_Data!;
    // The guest's id travels as the move's extra parameter. While the page's request lock is held,
    // the tap is dropped.
    GlobalRef.s_YuanZhengMgr.goTo(subId, pos, guest);
  }
}
