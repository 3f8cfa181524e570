/** The ladder's top three, who can be worshipped. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PLACES } from '#logic/entity/ladder';
import type { pbHeroInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { BestThreeWindow } from '../windows/BestThreeWindow';
import { noteLook } from '../windows/worshipDay';
import { titleOf } from './titles';

/** Storage key for the last visit. */
export const VISITED = 'kfttmobai';

export class LayKFJJHeroPalace extends BestThreeWindow {
  protected override readonly isChoice = true;

  /** Clears the reminder for today. */
  override Opened() {
    // The visit is noted before ChkRD runs, so that the check can already take it into account.
    noteLook(VISITED);
    GlobalRef.s_KF_Race.ChkRD();
    super.Opened();
  }

  private get heroes(): readonly pbHeroInfo[] {
    // Drawing and worshipping read the same list, which lets a place number from the window serve
    // as its index.
    return GlobalRef.s_KF_Race.heroes;
  }
  protected shown() {
    const { votetime = 0, votemaxtime = 0 } = GlobalRef.s_KF_Race.counts ?? {};
    // With 10 votes allowed and 3 used, 7 are left. Before the counts have arrived both default to
    // 0, so nothing is left and all places appear as done.
    const left = Math.max(0, votemaxtime - votetime);
    const places = this.heroes.map(({ therank, display, votes }) => {
      const {
        onlyId: id,
        myname,
        bodyId: look,
        headId,
        headframeid: frameId,
        lev: level,
      } = display!;
      // Ids up to PLACES belong to the ladder's bots. Their person gets no id, so the window has
      // no player to refer to, but head, frame and level are still shown.
      const isBot = Number(id) <= PLACES;
      const person = { ...(!isBot && { id }), headId, frameId, level };
      return {
        name: playerName(myname),
        value: titleOf(therank),
        look,
        person,
        times: votes,
        isDone: !left,
      };
    });
    return { title: '三甲', places, left };
  }
  protected worship(place: number) {
    GlobalRef.s_KF_Race.worship(this.heroes[place]!.display!.onlyId);
  }
}
