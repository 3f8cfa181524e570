/** Names, pictures and rules of the passes, and where their points are earned. */

import { heroPasses, Pass, skinPasses } from '#enmu/Pass';

/**
 * Only the name, picture and rules are required. Code that reads `way`, `points` or `isSold` must
 * cope with their absence; the skin passes, for example, have none of the three.
 */
export interface PassFace {
  name: string;
  /** File in `ui/bgs/`. */
  picture: string;
  /** Number in the string table. */
  rules: number;
  /** Where points are earned, as a number of `GameAction`. */
  way?: number;
  /** Item id of the points. */
  points?: number;
  /** Whether points can be bought. */
  isSold?: boolean;
}

/**
 * Shared by the limited and choice passes and by all hero passes, so another number here changes
 * the rules shown for each of them.
 */
const TASKS = 270300;
/**
 * Used by the skin passes alone.
 */
const DAYS = 270301;

/**
 * Gives every listed pass the very same object, not a copy, so a change to one face would show on
 * all of them.
 */
const same = (passes: readonly number[], face: PassFace) =>
  Object.fromEntries(passes.map((pass) => [pass, face]));

/**
 * Keyed by pass number; a number without an entry gives undefined. The hero and skin passes are
 * spread in last and would replace an earlier entry with the same number. Pictures of skin passes
 * follow their position in `skinPasses`: the first gets `pass_skin1.jpg`, the second
 * `pass_skin2.jpg`. Reordering that list therefore swaps pictures.
 */
export const faces: Readonly<Record<number, PassFace>> = {
  [Pass.DAILY]: {
    name: '每日战令',
    picture: 'pass_daily.jpg',
    rules: 100114,
    way: 50,
    points: 701019,
    isSold: true,
  },
  [Pass.WAR]: {
    name: '征战战令',
    picture: 'pass_war.jpg',
    rules: 100115,
    way: 47,
    points: 701020,
    isSold: true,
  },
  [Pass.RANKED]: {
    name: '排位战令',
    picture: 'pass_ranked.jpg',
    rules: 100116,
    way: 33,
    points: 600024,
  },
  [Pass.ORNAMENTS]: {
    name: '饰品战令',
    picture: 'pass_ornaments.jpg',
    rules: 200397,
    way: 152,
    points: 600055,
  },
  [Pass.ARENA]: {
    name: '竞技战令',
    picture: 'pass_arena.jpg',
    rules: 200761,
    way: 6,
    points: 701017,
    isSold: true,
  },
  [Pass.LADDER]: {
    name: '天梯战令',
    picture: 'pass_ladder.jpg',
    rules: 200762,
    way: 13,
    points: 701018,
    isSold: true,
  },
  [Pass.RAIDS]: {
    name: '夺宝战令',
    picture: 'pass_raids.jpg',
    rules: 200763,
    way: 208,
    points: 701060,
    isSold: true,
  },
  [Pass.ESCORT]: {
    name: '护送战令',
    picture: 'pass_escort.jpg',
    rules: 200764,
    way: 152,
    points: 701061,
    isSold: true,
  },
  [Pass.LIMITED]: { name: '限时战令', picture: 'pass_limited.jpg', rules: TASKS, points: 600037 },
  [Pass.CHOICE]: { name: '自选战令', picture: 'pass_choice.jpg', rules: TASKS, points: 600041 },
  [Pass.PIONEER]: {
    name: '先锋战令',
    picture: 'pass_pioneer.jpg',
    rules: 0,
    points: 701064,
    isSold: true,
  },
  [Pass.FESTIVAL]: {
    name: '节日战令',
    picture: 'lanterns_pass.jpg',
    rules: 270303,
    way: 50,
    points: 600036,
  },
  ...same(heroPasses, {
    name: '英雄战令',
    picture: 'pass_heroes.jpg',
    rules: TASKS,
    points: 600034,
  }),
  ...Object.fromEntries(
    skinPasses.map((pass, i) => [
      pass,
      { name: '时装战令', picture: `pass_skin${i + 1}.jpg`, rules: DAYS },
    ]),
  ),
};
