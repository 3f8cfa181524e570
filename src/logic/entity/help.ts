/** Starter packs for newly unlocked functions, which can be bought once and only for some days. */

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

  /** The packs available for a function: neither bought nor expired. */
  with(func: number): pbSingleLLHelpInfo[] {
    return this.offers.filter(
      ({ funcid, buyed, endtime }) => funcid === func && !buyed && endtime > serverSeconds(),
    );
  }
}

export const help = new Help();
