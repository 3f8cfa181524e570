/** Draws a leaderboard: top three, full list, and the player's own row. */

import { DEFENCE } from '#enmu/card';
import { RankEm } from '#enmu/rank';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { standings } from '#logic/entity/standings';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';
import type { Ranked } from '../runtime/runtime/RankRow';
import { floorName } from '../runtime/towers/TowerFloor';
import { ownPower, ownRow } from '../windows/own';
import { boardOf, campOf, type Placed, ranksHeroes, valueText } from './placed';

const STONES = 3;
const POINTS = 100782;

/**
 * Just the parts that are drawn, so that pages with different layouts can both be passed.
 */
type Board = Pick<Views['paihang'], 'labTitle' | 'podium' | 'listRank' | 'rowOwn'>;

export function drawBoard(lay: Board, type: number, rows: readonly Placed[]) {
  lay.labTitle.text = boardOf(type)?.name ?? '';
  // Short rankings are filled up with null: two rows give two leaders and one empty stone, which
  // also clears a leader left from the ranking before.
  lay.podium.dataSource = Array.from({ length: STONES }, (_, at) => rows[at] ?? null);
  // A copy, which keeps the list apart from the page's cached rows.
  lay.listRank.array = [...rows];
  lay.rowOwn.dataSource = rows.find((row) => isOwn(type, row)) ?? unlisted(type);
}

function isOwn(type: number, { player, owner, name }: Placed): boolean {
  // Guild rows are matched by name, formatted the same way as in the list. In other rankings the
  // owner goes before the player, so a hero's row counts as that of the person he belongs to.
  if (type === RankEm.RankEm_KF_Clan) return name === playerName(ClanDataMgr.ClanName);
  return (owner ?? player) === LoginDefine.s_LoginOnlyID;
}

/** The player's own row if he isn't ranked. */
function unlisted(type: number): Ranked {
  const name = playerName(LoginDefine.s_LoginRoleStr);
  if (type === RankEm.RankEm_KF_Clan) {
    const guild = playerName(ClanDataMgr.ClanName);
    // Players without a guild see a note saying so in place of its name.
    return { rank: 0, name: guild || '还没有公会', guild, value: '' };
  }
  if (ranksHeroes(type)) {
    const camp = campOf(type);
    const heroes = EntityCardMgr.getMe().Cards.filter(({ Tpl }) => Tpl?.fakecamp === camp);
    // The strongest hero of the camp stands for the player: of 500 and 900, the one with 900 comes
    // first. Sorting is harmless here because filter has already made a new array. Without a hero
    // of this camp, the row has just the player's name.
    const best = heroes.sort((a, b) => b.Cp - a.Cp)[0];
    if (!best) return { rank: 0, name, value: '' };
    const value = StrUtils.ToPower(best.Cp);
    return { rank: 0, name: best.Tpl!.name, note: name, value, head: best.Tpl!.icon };
  }
  // In the level ranking the level is already the value, so it isn't repeated as a note.
  const note = type === RankEm.RankEm_Lev ? '' : StrUtils.ToLev(GlobalData.MyLev());
  // The arena sends the player's rank even if he isn't on the list.
  const rank = type === RankEm.RankEm_Client_Jingji ? standings.arena.place : 0;
  return ownRow({ rank, note, value: ownValue(type) });
}

/**
 * Power across servers is the same figure as in the server's own power ranking, so it is looked up
 * under that type but formatted for the ranking on display. The ladder uses the power of the
 * defending team instead.
 */
function ownValue(type: number): string {
  switch (type) {
    case RankEm.RankEm_Lev:
      return StrUtils.ToLev(GlobalData.MyLev());
    case RankEm.RankEm_WuJing:
      return floorName(standings.floors.trial);
    case RankEm.RankEm_Client_Jingji:
      return standings.arena.points + LT(POINTS);
    case RankEm.RankEm_KF_Zhanli:
      return valueText(type, RankEm.GetRankInsValueByType(RankEm.RankEm_ZhanLi));
    case RankEm.RankEm_KF_Tianti:
      return valueText(type, ownPower(DEFENCE));
    default:
      return valueText(type, RankEm.GetRankInsValueByType(type));
  }
}
