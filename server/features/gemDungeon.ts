/**
 * The gem dungeon: stages are won one after the other, a few new ones per day, and their stars earn
 * rewards.
 */

import { CardFormatDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import {
  conditionsOf,
  doneInfo,
  GemOpDef,
  isMet,
  MAX_STARS,
  STAGES_A_CHAPTER,
  type Stage,
} from '#logic/entity/gemDungeon';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, once, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { settles, startFight } from '../player/fights';
import { templateOf } from '../player/heroes';
import { placedIn } from '../player/lineUps';
import { triesOf, untried } from '../tries';

/**
 * `enter` checks a stage and starts a fight, handing over data that the `settles` callback
 * receives when the fight ends. The callback turns the result into stars, which open the next
 * stage and decide every reward. Daily, step and chapter claims go through `claims` and each keep
 * their own record of what was taken. The limit per day applies to first victories, not to fights
 * for more stars.
 */
const DONE = 0;
const NOT_OPEN = 2;
const WIN_BEFORE = 3;
const HAS_ALL_STARS = 4;
const ENOUGH_FOR_TODAY = 5;
const STILL_FIGHTING = 6;
const WRONG_LINE_UP = 7;
const TAKEN = 9;
const TOO_FEW_STARS = 10;
const CHAPTER_NOT_DONE = 11;

const COMBAT_TYPE = 17;
const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_GEM;

export const dungeon = ofPlayer(
  'gemDungeon',
  {
    /** Stars of each stage won so far. */
    stars: {} as Record<number, number>,
    wins: untried,
    hadDaily: false,
    chapters: [] as number[],
    /** Star counts whose reward was taken. */
    steps: [] as number[],
  },
  (player, { stars, wins, hadDaily, chapters, steps }) => {
    const done = Object.entries(stars).map(([stage, count]) => {
      return { insindex: Number(stage), doneinfo: doneInfo(count) };
    });
    // Chapters are packed into bits, with chapter 1 as the lowest: chapters 1 and 3 give 1 + 4 =
    // 5.
    player.send('13.17', {
      dailyprizegetlog: Number(hadDaily),
      firstdoneusecount: wins.used,
      chapterprizegetlog: chapters.reduce((bits, chapter) => bits + 2 ** (chapter - 1), 0),
      leveldoneinfos: done,
      starsprizegetlog: steps,
    });
  },
);

/** Limits how many new stages can be won per day. */
const firstWins = (player: Player) =>
  triesOf(player, dungeon(player).wins, { free: GlobalID.getVal(GameValue.gemWinsADay) });

const stageOf = (index: number) => GetLB('baoshifuben_cp').find(index);

function enter(player: Player, index: number) {
  // An index without a stage gets the same answer as one that is still locked.
  const stage = stageOf(index) ?? refuse(WIN_BEFORE);
  const { stars } = dungeon(player);
  // The first stage has none before it. For the others, one star on the previous stage is enough.
  if (index > 1 && !stars[index - 1]) refuse(WIN_BEFORE);
  if (stars[index] === MAX_STARS) refuse(HAS_ALL_STARS);
  // This only checks that a first victory is left today. It is counted after the win, so a lost
  // fight costs nothing.
  if (!stars[index]) firstWins(player).need(ENOUGH_FOR_TODAY);
  if (!mayFight(player, stage)) refuse(WRONG_LINE_UP);
  // The number of fighters and the day are recorded now, because the line-up or the date may have
  // changed by the time the fight is settled.
  startFight(player, stage.insID, {
    busy: STILL_FIGHTING,
    lineUp: LINE_UP,
    data: {
      stage: index,
      fighters: placedIn(player, LINE_UP).length,
      day: player.world.today,
    },
  });
}

function mayFight(player: Player, stage: Stage): boolean {
  const heroes = placedIn(player, LINE_UP).map(({ hero }) => {
    const { fakecamp: camp, job, star } = templateOf(hero);
    return { camp, job, star };
  });
  // A stage without conditions admits any line-up.
  return conditionsOf(stage).every((condition) => isMet(condition, heroes));
}

/** Gives one star for the victory, one if at most one hero fell, and one if none did. */
settles(COMBAT_TYPE, (player, { win, left, data }) => {
  const stage = stageOf(data.stage);
  if (!win || !stage) return '';
  const state = dungeon(player);
  // Only as many entries as heroes were placed are looked at, so others with no life don't count
  // as fallen. Five fighters with lives 10, 0, 3, 8 and 1 make one fallen, which gives 1 + 1 + 0 =
  // 2 stars.
  const fallen = left[0].slice(0, data.fighters).filter((life) => !life).length;
  // Must be read before the stars are stored, or no victory would count as the first.
  const isFirst = !state.stars[data.stage];
  // The better result is kept, so a weaker repeat can't lower the stars.
  state.stars[data.stage] = Math.max(
    state.stars[data.stage] ?? 0,
    1 + Number(fallen < 2) + Number(!fallen),
  );
  // A fight that began yesterday takes none of today's victories.
  if (isFirst && data.day === player.world.today) firstWins(player).count();
  // The first reward is paid even if midnight passed during the fight; only the daily count
  // depends on the date.
  return isFirst ? stage.firstRwd : '';
});

export const gemStars = (player: Player) =>
  Object.values(dungeon(player).stars).reduce((sum, stars) => sum + stars, 0);

// ---- rewards ------------------------------------------------------------------------------------

const steps = () => CmnTable.GetLBList('baoshixingxing_cp');

/** Claims the daily reward of the highest step reached. */
function takeDaily(player: Player): number {
  const state = dungeon(player);
  // Relies on the steps being listed with rising star counts. With steps at 10, 20 and 30, a total
  // of 25 stars finds 20.
  const reached = steps().findLast(({ index }) => index <= gemStars(player));
  if (state.hadDaily) refuse(TAKEN);
  reward(player, (reached ?? refuse(TOO_FEW_STARS)).dailyRwd);
  state.hadDaily = true;
  return 1;
}

function takeStep(player: Player, stars: number): number {
  const state = dungeon(player);
  // The number sent must be exactly that of a step. Having more stars than needed is fine, but the
  // step has to be named.
  const step = steps().find(({ index }) => index === stars);
  if (!step || gemStars(player) < stars) refuse(TOO_FEW_STARS);
  once(state.steps, stars, TAKEN);
  reward(player, step.stageRwd);
  return stars;
}

function takeChapter(player: Player, chapter: number): number {
  const state = dungeon(player);
  const stages = CmnTable.GetLBList('baoshifuben_cp').filter((stage) => stage.chapter === chapter);
  const isDone = stages.every(({ index }) => state.stars[index] === MAX_STARS);
  // `every` is true for an empty list, so the length has to be checked as well. Otherwise a
  // chapter that doesn't exist would count as complete.
  if (stages.length < STAGES_A_CHAPTER || !isDone) refuse(CHAPTER_NOT_DONE);
  once(state.chapters, chapter, TAKEN);
  // The chapter's reward is read from the row of its last stage.
  reward(player, stages.at(-1)!.chapterRwd);
  return chapter;
}

/**
 * Each function returns the number that the reply carries as `parm2`: the step or chapter claimed,
 * or 1 for the daily reward.
 */
const claims: Record<number, (player: Player, parameter: number) => number> = {
  [GemOpDef.GOP_DayRwd]: takeDaily,
  [GemOpDef.GOP_RushRwd]: takeStep,
  [GemOpDef.GOP_ChapRwd]: takeChapter,
};

export const feature: Feature = {
  opensWith: FunctionID.FID_GemIns,
  newDay(player) {
    // Renews the first victories along with the daily claim. Stars, steps and chapters stay, so
    // those rewards come once.
    firstWins(player).renew();
    dungeon(player).hadDaily = false;
  },

  requests: {
    '13.15': (player, { opttype, param1 }) => {
      if (opttype === GemOpDef.GOP_Fight) {
        enter(player, param1);
        return DONE;
      }
      const parm2 = (claims[opttype] ?? refuse(NOT_OPEN))(player, param1);
      return { code: DONE, parm1: opttype, parm2 };
    },
  },
};
