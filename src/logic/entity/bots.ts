/**
 * Opponents controlled by the game. Their names, looks and heroes are in tables, so servers may
 * send no more than their ids. The functions fill in what is missing in a message.
 */

import type {
  pbClChartSingle,
  pbClFightSingle,
  pbFightResult,
  pbFightTarget,
  pbHeroInfo,
  pbRaceFightLog,
  pbSimpleRankInfo,
  pbSimpleRankInfoEx,
  pbSimpleRecPlayerInfo,
  stDwrBattleLogDetail,
  stRaceListInfo,
} from '#netData';
import { GetLB } from '../tables/CmnTable';
import { teamOfRival } from './rivalTeams';

/** Replaces empty fields. */
function filled<Message extends object>(message: Message, known: Partial<Message>): Message {
  // Empty means falsy, so 0 and '' are replaced like undefined: { name: '阿九', lev: 0 } with a
  // known name and a level of 30 keeps 阿九 but gets level 30.
  const missing = Object.entries(known).filter(([field]) => !message[field as keyof Message]);
  return { ...message, ...Object.fromEntries(missing) };
}

/**
 * A bot's portrait. Messages have a number there, but everything that shows a portrait also takes
 * the name of a picture.
 */
export function faceOf({ head, body }: { head: string; body: number }): number {
  // "1052.png" becomes "1052", whereas "0.png" and "0" count as no picture and give the body. A
  // name that isn't numeric yields NaN, which differs from 0, so it is kept.
  const picture = head.replace('.png', '');
  // This is still a string at run time despite the declared type, so callers must not calculate
  // with it.
  return Number(picture) === 0 ? body : (picture as unknown as number);
}

// ---- arena --------------------------------------------------------------------------------------

export const arenaBot = (id: number) => GetLB('racebot_cp_utf8').find(id);

export function arenaTarget(target: pbFightTarget): pbFightTarget {
  const bot = arenaBot(target.botid);
  // Without a row, the caller gets the same object back, not a copy.
  if (!bot) return target;
  const { name, lev, fightscore, sex } = bot;
  return filled(target, { name, lev, fightscore, sex });
}
export function arenaPlace(place: stRaceListInfo): stRaceListInfo {
  const bot = arenaBot(place.botid);
  if (!bot) return place;
  const { name, lev, fightscore, sex, body } = bot;
  return filled(place, { name, lev, fightscore, sex, headId: faceOf(bot), bodyId: body });
}
export function arenaReport(report: pbRaceFightLog): pbRaceFightLog {
  const bot = arenaBot(report.targetbotid);
  if (!bot) return report;
  return filled(report, { targetname: bot.name, targetlevel: bot.lev, targetheadId: faceOf(bot) });
}

// ---- city championship --------------------------------------------------------------------------

/** Its bots are those of the arena. */
export function championshipFight(fight: pbClFightSingle): pbClFightSingle {
  const left = arenaBot(fight.attackBotId);
  const right = arenaBot(fight.enemyBotId);
  // Either side, both or neither may be a bot. Spreading undefined adds nothing, so a side without
  // a row keeps its fields as they came.
  return filled(fight, {
    ...(left && {
      attackername: left.name,
      attackerlevel: left.lev,
      attackerHeadId: faceOf(left),
      attackerfightscore: left.fightscore,
    }),
    ...(right && {
      enemyname: right.name,
      enemylevel: right.lev,
      enemyHeadId: faceOf(right),
      enemyfightscore: right.fightscore,
    }),
  });
}
export function championshipPlace(place: pbClChartSingle): pbClChartSingle {
  const bot = arenaBot(place.botid);
  if (!bot) return place;
  const { name, lev, fightscore, sex, body } = bot;
  return filled(place, { name, lev, fightscore, sex, headId: faceOf(bot), bodyId: body });
}

// ---- ladder -------------------------------------------------------------------------------------

export const ladderBot = (id: number | string) => GetLB('tiantibots_cp_utf8').find(Number(id));

export function ladderPlace(place: pbSimpleRankInfo): pbSimpleRankInfo {
  const bot = ladderBot(place.botid);
  if (!bot) return place;
  // This table keeps the power in `cp`, which the message calls `fightscore`.
  const { name, sex, lev, cp: fightscore, body } = bot;
  return filled(place, { name, sex, lev, fightscore, headid: faceOf(bot), bodyid: body });
}
export function ladderTarget(target: pbSimpleRankInfoEx): pbSimpleRankInfoEx {
  // Completed first, so the name and looks are filled in even when the cards below need no change.
  const basemsg = target.basemsg && ladderPlace(target.basemsg);
  const bot = ladderBot(basemsg?.botid ?? 0);
  // Cards that came with the message take precedence over the bot's team from the table.
  if (!bot || target.cards.length) return { ...target, basemsg };
  const cards: pbSimpleRankInfoEx['cards'] = [];
  for (const { id: itemid, place } of teamOfRival(bot.card, bot.body)) {
    // `place` is used as the index, so unoccupied places before the last hero remain holes. Each
    // card carries the bot's level as its `itemcount`.
    cards[place] = { itemid, itemcount: bot.lev };
  }
  // `Array.from` also visits holes, which `map` would skip: heroes at 0 and 2 give three cards
  // with `EMPTY` in the middle. Places after the last hero aren't added.
  return { ...target, basemsg, cards: Array.from(cards, (card) => card ?? EMPTY) };
}
/**
 * One object stands for all the gaps, so changing it through one card would change the others.
 */
const EMPTY = { itemid: 0, itemcount: 0 };
export function ladderHero(hero: pbHeroInfo): pbHeroInfo {
  const { display } = hero;
  const bot = display && ladderBot(display.onlyId);
  if (!bot) return hero;
  const { name: myname, body, lev } = bot;
  // Only `display` is completed; the hero's other fields are passed on as they are.
  return { ...hero, display: filled(display, { myname, bodyId: body, headId: faceOf(bot), lev }) };
}
export function ladderFighter(fighter: pbSimpleRecPlayerInfo): pbSimpleRecPlayerInfo {
  const bot = ladderBot(fighter.botid);
  return bot ? filled(fighter, { name: bot.name, level: bot.lev, headid: faceOf(bot) }) : fighter;
}

// ---- ranked season ------------------------------------------------------------------------------

export function rankedReport(report: stDwrBattleLogDetail): stDwrBattleLogDetail {
  const bot = GetLB('paiweisai_bot_cp_utf8').find(report.robotId);
  if (!bot || !report.right) return report;
  const { name: szName, lev, portID: headId } = bot;
  // The portrait comes straight from `portID`, without the fallback of `faceOf`.
  return { ...report, right: filled(report.right, { szName, lev, headId }) };
}

// ---- records of fights --------------------------------------------------------------------------

/** A record with the opponent's name and looks. */
function against(record: pbFightResult, known: Partial<NonNullable<pbFightResult['rightside']>>) {
  // A record without a right side stays as it is, since there is nothing to complete.
  return record.rightside ? { ...record, rightside: filled(record.rightside, known) } : record;
}
/**
 * The caller supplies the id; the one in the record isn't consulted, unlike in `raidRecord`.
 */
export function ladderRecord(record: pbFightResult, id: number): pbFightResult {
  const bot = ladderBot(id);
  if (!bot) return record;
  const { name: playername, lev: level, cp: fightscore } = bot;
  return against(record, { playername, level, fightscore, headid: faceOf(bot) });
}
/** The opponent's id is the bot's if it has no name. */
export function raidRecord(record: pbFightResult): pbFightResult {
  const { playername, onlyid } = record.rightside ?? {};
  // A name prevents the lookup, because a named opponent's id could coincide with that of a row
  // and bring in a bot's level and looks.
  const bot = playername ? undefined : GetLB('grabbot_cp_utf8').find(Number(onlyid));
  if (!bot) return record;
  const { name, lev: level, cp: fightscore, headid } = bot;
  return against(record, { playername: name, level, fightscore, headid });
}
