/** The arena's top three, whom players can worship. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { WORSHIPS } from '#logic/entity/arena';
import { arenaPlace } from '#logic/entity/bots';
import type { Messages, stRaceListInfo, stRaceRankList } from '#netData';
import { playerName } from '#utils/playerName';
import { TipMsg } from '../tips/TipMsg';
import { BestThreeWindow } from '../windows/BestThreeWindow';
import { noteLook } from '../windows/worshipDay';

/** Storage key for the day of the last visit. */
export const WORSHIP = 'jjcmobai';

export class LayRaceTop3 extends BestThreeWindow<stRaceRankList> {
  protected override takes() {
    return { '16.20': this.worshipped };
  }

  /** A visit clears the red dot for the day. */
  override Opened() {
    // Has to come before `RedDot`, which asks `wasSeenToday(WORSHIP)`; the other way round the
    // dots would stay lit.
    noteLook(WORSHIP);
    GlobalRef.s_RaceMgr.RedDot();
    super.Opened();
  }

  protected shown() {
    // `onlyids` lists those already worshipped: it marks places as done, and its length is taken
    // from `WORSHIPS` to give what is left.
    const { infos, onlyids } = this.m_Data!;
    const places = infos
      .slice(0, 3)
      .map(arenaPlace)
      .map((info) => ({
        name: playerName(info.name),
        value: `${info.racepoint}分`,
        look: info.bodyId,
        person: { id: info.onlyid, headId: info.headId, frameId: info.headframe, level: info.lev },
        times: info.worship,
        isDone: onlyids.includes(idOf(info)),
      }));
    return { title: '三甲', places, left: Math.max(0, WORSHIPS - onlyids.length) };
  }

  protected worship(place: number) {
    this.send2svr('16.6', { querytype: 5, onlyid: idOf(this.m_Data!.infos[place]!) });
  }

  /**
   * Updates the ranking in hand instead of requesting it again. If the person isn't in the list,
   * the rewards are still shown, but no count changes.
   */
  private worshipped({ thecode, targetonlyid, prizeitems }: Messages['16.20']) {
    TipMsg.StrErr('16.20', thecode);
    if (!thecode) GlobalRef.s_SomeMgr.goods.showGoods(prizeitems);
    const one = this.m_Data?.infos.find((info) => idOf(info) === targetonlyid);
    if (thecode || !one) return;
    one.worship++;
    this.m_Data!.onlyids.push(targetonlyid);
    this.redraw();
  }
}

/**
 * Residents have no `onlyid`, so `botid` takes its place. The request, the answer and `onlyids`
 * must all use this same id.
 */
const idOf = ({ onlyid, botid }: stRaceListInfo) => onlyid || botid;
