/** Converts messages of the war god season to matches. */

import { GameValue } from '#enmu/GlobalID';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbWGFFightInfo, pbWGFFightPlayerInfo, pbWGFFightSection } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Contender, contender, type ShownMatch, UNDECIDED } from '../chapionship/matches';

/**
 * Text ids by period. The even periods lie between the fights and have no entry, so periodName
 * gives an empty string for them.
 */
const PERIODS: Record<number, number> = { 3: 200514, 5: 200515, 7: 200516, 9: 200517, 11: 200518 };
const Text = { round: 100297, end: 100367, numerals: 200512 };
/** Victories needed to win a match. */
const WINS = 2;

/** Empty for stages without fights. */
export const periodName = (period: number): string => (PERIODS[period] ? LT(PERIODS[period]) : '');
/**
 * The numerals are one text separated by bars, and the round is the index into it. A round beyond
 * the list leaves the numeral out.
 */
export const roundName = (round: number): string =>
  LT(Text.round) + (LT(Text.numerals).split('|')[round] ?? '') + LT(Text.end);
export const titleOf = ({ period, round }: { period: number; round: number }): string =>
  `${periodName(period)} ${roundName(round)}`;

/**
 * The group is the position in the table's list; an unknown one gives an empty name.
 */
export const groupName = (group: number): string =>
  CmnTable.GetLBList('godfightgroup_cp')[group]?.name ?? '';

/** Undecided until one side has won twice. A bye is won immediately. */
function winnerOf(sections: readonly pbWGFFightSection[], players: number): number {
  // A lone player is always the left side, hence 0.
  if (players < 2) return 0;
  const wins = (side: number) => sections.filter(({ winside }) => winside === side).length;
  // Sections won by 0, 1 and 0 give the left side two victories and the result 0. After 0 and 1
  // neither has two, so the match stays undecided.
  return wins(0) >= WINS ? 0 : wins(1) >= WINS ? 1 : UNDECIDED;
}

function sideOf(player: pbWGFFightPlayerInfo): Contender {
  const { playeronlyid: id, playername: name, headid: headId, headframeid: frameId } = player;
  const { level, fightscore: power, zhenfatype: shape, cardinfos } = player;
  // Empty places are dropped, but the position is taken from the full line-up: ids 7, 0 and 9
  // leave 7 at position 0 and 9 at position 2. The level of a hero is carried in itemcount.
  const placed = cardinfos.flatMap(({ itemid, itemcount }, fightpos) =>
    itemid ? { id: itemid, lev: itemcount, fightpos } : [],
  );
  const isMe = id === LoginDefine.s_LoginOnlyID;
  // An id of 0 is left out altogether. The lists card and cardlev both come from placed, so their
  // entries belong together by index.
  return contender(
    { ...(Number(id) && { id }), name, headId, frameId, level, power, shape, isMe },
    {
      card: placed.map(({ id, fightpos }) => ({ tpl: { id }, fightpos })),
      cardlev: placed.map(({ lev }) => lev),
    },
  );
}

export function shownMatch(info: pbWGFFightInfo): ShownMatch {
  const { fightid: id, period: stage, roundindex: round, belonggroup: group } = info;
  const { belongElimiFightPos: place, sectioninfos, playerinfos, odds } = info;
  // The order of the players is that of winside: 0 is left, 1 is right. With a bye there is no
  // right side, and callers have to expect undefined.
  const [left, right] = playerinfos.map(sideOf);
  return {
    id,
    stage,
    round,
    group,
    place,
    title: titleOf({ period: stage, round }),
    winside: winnerOf(sectioninfos, playerinfos.length),
    odds,
    evenOdds: GameValue.warGodOdds,
    sides: [left!, right],
  };
}
