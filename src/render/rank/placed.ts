/** Converts rankings from different messages to leaderboard rows. */

import { RankEm } from '#enmu/rank';
import { arenaPlace } from '#logic/entity/bots';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbTowerRankSingle, stQueryRank_Ret, stRaceRankList } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Ranked } from '../runtime/runtime/RankRow';
import { floorName } from '../runtime/towers/TowerFloor';

const FAMILY = 100;
const { RankEm_Wei: FIRST_CAMP, RankEm_Mo: LAST_CAMP } = RankEm;

export interface Placed extends Ranked {
  /** Model shown on the podium. */
  look: number;
  /** The owner, in rankings of heroes. */
  owner?: OnlyId;
}

export const ranksHeroes = (type: number): boolean => type >= FIRST_CAMP && type <= LAST_CAMP;
/** The ranking of a camp's heroes, and the camp of such a ranking, counted from 0. */
export const heroesOf = (camp: number): number => FIRST_CAMP + camp;
export const campOf = (type: number): number => type - FIRST_CAMP;

/** The table row of a ranking, with name and category. */
export const boardOf = (ranking: number): Row<'paihangbang_cp'> | undefined =>
  CmnTable.GetLBList('paihangbang_cp').find(({ type }) => type === ranking);

/** The rankings of a category, which share a page. */
export const boardsOf = (category: number): Row<'paihangbang_cp'>[] =>
  CmnTable.GetLBList('paihangbang_cp').filter(({ index, show }) => show && index === category);

const HEROES = 2;
/** The ranking with which a category opens: the second of heroes, because leaders look alike. */
export function firstOf(category: number): number {
  const [first, second] = boardsOf(category);
  return ((category === HEROES && second) || first)!.type;
}

/** Formats a ranking's value. */
export function valueText(type: number, value: number | string): string {
  if (type === RankEm.RankEm_ZhengZhan) return `第${value}关`;
  if (type === RankEm.RankEm_Lev) return StrUtils.ToLev(Number(value));
  return StrUtils.ToPower(Number(value));
}

export function placedIn({ _type, info, cardInfo }: stQueryRank_Ret): Placed[] {
  return info.map(
    ({ szName, szClanName, guid, dwLevel, dwValue, dwValue2, headId, headframeid, bodyId }, i) => {
      const rank = i + 1;
      const value = valueText(_type, dwValue);
      const name = playerName(szName);
      if (ranksHeroes(_type)) {
        const id = cardInfo[i]!.itemid;
        const { name: hero = '', icon: head } = GetLB('cards_cp').find(id) ?? {};
        const look = Math.floor(id / FAMILY);
        return { rank, name: hero, note: name, value, head: head ?? 0, look, owner: guid };
      }
      if (_type === RankEm.RankEm_KF_Clan) {
        const note = `${StrUtils.ToLev(dwLevel)}　${dwValue2}人`;
        const guild = playerName(szClanName);
        return { rank, name: guild, guild, note, value, look: bodyId };
      }
      const note = _type === RankEm.RankEm_Lev ? '' : StrUtils.ToLev(dwLevel);
      return {
        rank,
        name,
        note,
        value,
        head: headId,
        frame: headframeid,
        look: bodyId,
        player: guid,
      };
    },
  );
}

export const placedInArena = ({ infos }: stRaceRankList): Placed[] =>
  infos.map(arenaPlace).map(({ name, lev, racepoint, headId, headframe, bodyId, onlyid }, at) => ({
    rank: at + 1,
    name: playerName(name),
    note: StrUtils.ToLev(lev),
    head: headId,
    frame: headframe,
    value: racepoint + LT(100782),
    look: bodyId,
    player: onlyid,
  }));

export const placedInTower = (infos: readonly pbTowerRankSingle[]): Placed[] =>
  infos.map(({ name, record, headId, headframe, bodyId, onlyid }, at) => ({
    rank: at + 1,
    name: playerName(name),
    value: floorName(record),
    head: headId,
    frame: headframe,
    look: bodyId,
    player: onlyid,
  }));
