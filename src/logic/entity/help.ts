/** Help with a function that has just opened: packs that the player can have once, and only for some days. */

import type { Takes } from '#frame/Notice';
import type { pbLifeLongHelp, pbSingleLLHelpInfo } from '#netData';
import { serverSeconds } from '#utils/player';
import { CmnTable } from '../tables/CmnTable';

export const helpPacks = () =>
  CmnTable.GetLBList('zhongshenglibao_cp').flatMap((packs) => Object.values(packs));

class Help {
  private offers: readonly pbSingleLLHelpInfo[] = [];

  takes(): Takes {
    return { '13.70': this.came };
  }
  private came({ infos }: pbLifeLongHelp) {
    this.offers = infos;
  }

  /** What there is with a function now: neither bought nor over. */
  with(func: number): pbSingleLLHelpInfo[] {
    return this.offers.filter(
      ({ funcid, buyed, endtime }) => funcid === func && !buyed && endtime > serverSeconds(),
    );
  }
}

export const help = new Help();
