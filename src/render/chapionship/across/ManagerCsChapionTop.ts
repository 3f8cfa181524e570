/** The top three of all servers, who can be worshipped. */

import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { faceOf, ladderBot } from '#logic/entity/bots';
import type { Messages, stReturnCrsChampionTopInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { TipMsg } from '../../tips/TipMsg';
import { BestThreeWindow } from '../../windows/BestThreeWindow';
import { noteLook } from '../../windows/worshipDay';

/** Storage key for the last visit. */
export const WORSHIP = 'kfgjmobai';
const DONE = 1;
const PLACES = [0, 1, 2];

export class ManagerCsChapionTop extends BestThreeWindow<stReturnCrsChampionTopInfo> {
  protected override takes(): Takes {
    return { '31.97': this.worshipped };
  }
  private worshipped({ nRetcode, tarIndex }: Messages['31.97']) {
    if (nRetcode !== DONE) return void TipMsg.StrErr('31.97', nRetcode);
    const best = this.m_Data!;
    // A bit mask with one bit per place: worshipping place 2 sets 1 << 2 = 4, so 1 becomes 5.
    // GlobalData keeps the same value, which MgrKFGuanjunRace also writes when the top three
    // arrive, so both have to change together.
    best.dailyVal |= 1 << Number(tarIndex);
    GlobalData.data.CSGJSWorT = best.dailyVal;
    const one = best.infos[Number(tarIndex)];
    if (one) one.nVal++;
    this.redraw();
  }

  /** Clears the reminder for today. */
  override Opened() {
    // redDot() asks wasSeenToday for this key, so the visit has to be noted first, or the reminder
    // would still count as due.
    noteLook(WORSHIP);
    GlobalRef.s_KF_Chapion.redDot();
    super.Opened();
  }

  protected shown() {
    const { infos, dailyVal } = this.m_Data!;
    const isDone = (at: number) => (dailyVal & (1 << at)) !== 0;
    // Bots are drawn from the ladder's table; if it has no such bot, the values of the message are
    // used. The person of a bot carries no id.
    const places = infos.map(({ robot, onlyId, nVal: times, ...looks }, i) => {
      const bot = robot ? ladderBot(onlyId) : undefined;
      const level = bot?.lev ?? looks.lev;
      const headId = bot ? faceOf(bot) : looks.headid;
      const head = { headId, frameId: looks.headframeid, level };
      return {
        name: bot?.name ?? playerName(looks.szName),
        value: StrUtils.ToLev(level),
        look: bot?.body ?? looks.bodyId,
        person: robot ? head : { id: onlyId, ...head },
        times,
        isDone: isDone(i),
      };
    });
    // With dailyVal 5, binary 101, places 0 and 2 are done and one worship is left.
    return { title: '跨服三甲', places, left: PLACES.filter((at) => !isDone(at)).length };
  }

  protected worship(tarIndex: number) {
    this.send2svr('31.97', { tarIndex });
  }
}
