/**
 * The challenge book: each round is open until a regular player should have read it, in days since
 * he got the book.
 */

import { goods, regularOn } from '#balance';
import { CHAPTERS, chapters, HIDDEN, levelOf, nameOf, ROUNDS } from './fightfuben_cp/challengeBook';

/** What a chapter brings, in minutes of hunting. */
const WORTH = 60;
const [INGOTS, PILLS, STONES] = [2, 480001, 430037];
const HIDES_AFTER = 3;
const HOUR = 3600;

/**
 * The day on which a regular player wins the round's last chapter, and two more for everybody else.
 */
function endOf(round: number): number {
  let day = 1;
  while (round && regularOn(day) < levelOf(round, CHAPTERS)) day++;
  return round ? day + 2 : 0;
}

export default ROUNDS.flatMap((roundName, at) =>
  Array.from({ length: HIDDEN }, (_, i) => {
    const [round, chapter, number] = [at + 1, i + 1, at * HIDDEN + i + 1];
    const { 战斗模型: figure } = chapters.own[number - 1]!;
    return {
      index: number,
      round,
      roundName,
      chapter,
      bossID: figure,
      res: '',
      modelBoss: `${figure}50`,
      nameBoss: nameOf(number),
      gkimg: '0',
      startTime: endOf(at),
      endTime: endOf(round),
      rwds: [goods(WORTH / 3, INGOTS), goods(WORTH / 3, PILLS), goods(WORTH / 3, STONES)].join('|'),
      mapID: chapters.instances[number - 1]!.副本id,
      cp: chapters.power(number),
      ...(chapter === HIDDEN && { hideBossChapter: HIDES_AFTER, hideBossEndTime: 4 * HOUR }),
    };
  }),
);
