/** Ranking of this round's earned coins, and its prizes. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { owned } from '#logic/data/owned';
import { type Placed, place, prizeFor } from '#logic/entity/donors';
import { COINS, RANKING, roundPrizes } from '#logic/entity/market';
import type { Messages, stHumanRankInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { ownRow } from '../windows/own';
import { placeRow, prizeRows } from '../windows/places';
import { RankingWindow } from '../windows/RankingWindow';

/**
 * Requests the ranking each time the window opens and keeps the answer until the next one; shown
 * turns it into rows, prizes and the player's own line.
 */
export class MgrNeonRank extends RankingWindow {
  private RankList: readonly Placed<stHumanRankInfo>[] = [];
  /** The player's earnings, once ranked. */
  private earned: number | undefined;

  protected override takes(): Takes {
    return { '16.2': this.SyncRank };
  }
  override Opened() {
    super.Opened();
    this.send2svr('16.1', { _type: RANKING });
  }
  private SyncRank({ _type, info }: Messages['16.2']) {
    // Other rankings may use the same message, and an answer can arrive after the window was
    // closed.
    if (!this.isOpen || _type !== RANKING) return;
    this.RankList = place(info, roundPrizes());
    // Stays undefined if the player isn't in the list.
    this.earned = info.find(({ guid }) => guid === LoginDefine.s_LoginOnlyID)?.dwValue;
    this.redraw();
  }

  protected shown() {
    const own = this.RankList.find(({ entry }) => entry?.guid === LoginDefine.s_LoginOnlyID);
    // An unranked player sees the coins he holds, as no earned total came with the answer.
    const coins = this.earned ?? owned(COINS);
    // Without a place there is no prize to look up, and both texts below fall back to their
    // defaults.
    const won = own && prizeFor(own.rank, coins, roundPrizes());
    return {
      title: '市场排行',
      rows: this.RankList.map((one) => placeRow(one, (coins) => `满${coins}霓虹币上榜`)),
      own: ownRow({ rank: own?.rank ?? 0, value: StrUtils.ShowCoinStr(coins) }),
      prizes: prizeRows(roundPrizes(), (coins) => `满${coins}`),
      won: won?.goods ?? '',
      when: won?.short
        ? `再赚${won.short}霓虹币，奖励更好`
        : '市场结束时发放，按这期赚到的霓虹币排，换掉的也算',
    };
  }
}
