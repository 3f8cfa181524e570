/** The top three of the last city championship, who can be worshipped. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { playerName } from '#utils/playerName';
import { BestThreeWindow } from '../windows/BestThreeWindow';
import { noteLook } from '../windows/worshipDay';

/** Storage key for the last visit. */
export const WORSHIP = 'gjsmobai';
const PLACES = 3;

export class PanelChapionTop3 extends BestThreeWindow {
  protected title = '冠军三甲';
  /** Start of the championship whose champions the player has seen last, in either window. */
  protected static seen = 0;

  /** Clears the reminder for today. */
  override Opened() {
    noteLook(WORSHIP);
    PanelChapionTop3.seen = GlobalRef.s_GJSMgr.champions?.starttime ?? 0;
    GlobalRef.s_GJSMgr.ChkRD();
    super.Opened();
  }

  protected shown() {
    const { champions, mobaiInfo } = GlobalRef.s_GJSMgr;
    const done = mobaiInfo?.selfmobaiInfo ?? 0;
    const best = champions?.topthree ?? [];
    const places = best.map((info, i) => ({
      name: playerName(info.name),
      value: `${info.championpoint}分`,
      look: info.bodyId,
      person: {
        ...(Number(info.onlyid) && { id: info.onlyid }),
        headId: info.headId,
        frameId: info.headframeid,
        level: info.lev,
      },
      times: mobaiInfo?.allmobaiInfo[i]?.itemcount ?? 0,
      isDone: (done & (1 << i)) !== 0,
    }));
    const left = [...Array(PLACES).keys()].filter((at) => !(done & (1 << at))).length;
    return { title: this.title, places, left };
  }

  protected worship(nindex: number) {
    this.send2svr('16.47', { nindex });
  }
}
