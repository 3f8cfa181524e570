/** Guild ranking of this server, with the player's own guild. */

import type { Takes } from '#frame/Notice';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import type { stClanSynopsis } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Ranked } from '../runtime/runtime/RankRow';
import { type Ranking, RankingWindow } from '../windows/RankingWindow';

/**
 * Requests the guilds on opening, keeps those of the '6.4' notice and turns them into rows for the
 * base window. The order received is the ranking, as nothing is sorted here.
 */
export class PanelClanRank extends RankingWindow {
  private guilds: readonly stClanSynopsis[] = [];

  protected override takes(): Takes {
    return {
      '6.4': ({ infos }) => {
        this.guilds = infos;
        this.redraw();
      },
    };
  }

  override Opened() {
    super.Opened();
    this.send2svr('6.3', { notFull: false });
  }

  protected shown(): Ranking {
    // Rows keep the order of `guilds`, so this index fits both. If the own guild is not listed it
    // is -1, `rows[-1]` is undefined, and the entry with rank 0 is used.
    const own = this.guilds.findIndex(({ clanID }) => clanID === ClanDataMgr.CalnId);
    const rows = this.guilds.map(rowOf);
    const name = playerName(ClanDataMgr.ClanName);
    const unlisted = { rank: 0, name, guild: name, value: '' };
    return { title: '公会榜', rows, own: rows[own] ?? unlisted };
  }
}

/**
 * The rank is the position plus one: index 0 gives rank 1.
 */
function rowOf(guild: stClanSynopsis, i: number): Ranked {
  const { strClanName, strClanMasterName, clanLevel, clanMember, clanMemberMax } = guild;
  return {
    rank: i + 1,
    name: `${playerName(strClanName)} ${StrUtils.ToLev(clanLevel)}`,
    note: `${LT(100496)}${playerName(strClanMasterName)}  ${clanMember}/${clanMemberMax}`,
    value: StrUtils.ToPower(guild.scoreVal),
    guild: playerName(strClanName),
  };
}
