/** Ranking of this round's earned coins, and its prizes. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { owned } from '#logic/data/owned';
import { type Placed, place, prizeFor, prizes } from '#logic/entity/donors';
import { COINS, RANKING } from '#logic/entity/market';
import type { Messages, stHumanRankInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { ownRow } from '../windows/own';
import { placeRow, prizeRows } from '../windows/places';
import { RankingWindow } from '../windows/RankingWindow';

const Text = { title: 290512, needs: 290506, goal: 290507, short: 290508, when: 290509 } as const;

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
    if (!this.isOpen || _type !== RANKING) return;
    this.RankList = place(info, prizes(RANKING));
    this.earned = info.find(({ guid }) => guid === LoginDefine.s_LoginOnlyID)?.dwValue;
    this.redraw();
  }

  protected shown() {
    const own = this.RankList.find(({ entry }) => entry?.guid === LoginDefine.s_LoginOnlyID);
    const coins = this.earned ?? owned(COINS);
    const won = own && prizeFor(own.rank, coins, prizes(RANKING));
    return {
      title: LT(Text.title),
      rows: this.RankList.map((one) => placeRow(one, Text.needs)),
      own: ownRow({ rank: own?.rank ?? 0, value: StrUtils.ShowCoinStr(coins) }),
      prizes: prizeRows(prizes(RANKING), Text.goal),
      won: won?.goods ?? '',
      when: won?.short ? LT(Text.short, [won.short]) : LT(Text.when),
    };
  }
}
