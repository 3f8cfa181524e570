/**
 * Collects everything available: idle rewards, mail, quests, tasks, achievements, and the city's
 * chests.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { QUICK_CARD } from '#logic/entity/hunting';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { takenLevel } from '../../server/features/prestige';
import { quests } from '../../server/features/quests';
import { bag } from '../../server/player/bag';
import { letterBox } from '../../server/player/mail';
import { stagesWon } from '../../server/player/stages';
import { type Regular, repeat } from './Regular';

/** Request types of "7.14". */
const CLAIM = 0;
const QUICK_FIGHT = 1;
/**
 * Asks for a campaign reward, whose row id goes along as `param`.
 */
const STEP = 4;

/** The city's chests, and item types to use immediately. */
const CHESTS = [400007, 400008, 400009, 400010, 400011];
/**
 * Each chest is asked for positions 1 to this number.
 */
const PLACES = 8;
/**
 * These are compared with the type column of the item table, not with item ids.
 */
const USED = [7, 40];
/**
 * Only achievements with this `tasktype` are asked for one by one.
 */
const CLAIMED = 1;

/**
 * Mostly asks without looking whether anything is ready: a refusal only returns false, and the
 * next request follows. Each group runs under its own label in the ledger.
 */
export function collect(regular: Regular) {
  const { player, ledger } = regular;
  ledger.as('hunting', () => {
    regular.ask('7.14', { opttype: CLAIM });
    regular.ask('7.14', { opttype: QUICK_FIGHT });
  });
  ledger.as('letters', () => {
    // Loops over a copy, so that the loop doesn't depend on what collecting does to the letter
    // box. Letters without items are left alone.
    for (const { dwMailID, szTitle, stItems } of [...letterBox(player).all]) {
      // Within "letters" each one has its title as a label of its own.
      if (stItems.length) ledger.as(szTitle, () => regular.ask('8.5', { dwMailID }));
    }
  });
  // The current task is read again for every request, so that a finished quest can be followed by
  // the next one at once.
  ledger.as('quests', () => repeat(() => regular.ask('9.3', { taskid: quests(player).task })));
  // Levels are taken in order: if 3 was the last one, he asks for 4, then 5, until he is refused.
  ledger.as('prestige', () =>
    repeat(() => regular.ask('2.187', { level: takenLevel(player) + 1 })),
  );
  ledger.as('road', () => road(regular));
  ledger.as('daily tasks', () => {
    for (const { index } of CmnTable.GetLBList('daymubiao_cp')) {
      regular.ask('9.11', { theindex: index });
    }
    // Sent after the single tasks, so that whatever those have added is there already.
    for (const tasktype of [0, 1]) regular.ask('9.13', { tasktype });
  });
  ledger.as('achievements', () => {
    for (const { index, tasktype } of CmnTable.GetLBList('chengjiu_cp')) {
      if (tasktype === CLAIMED) regular.ask('9.44', { nIndex: index });
    }
    // These rewards come after the achievements for the same reason. The field takes the row's
    // index.
    for (const { index } of CmnTable.GetLBList('chengjiujiangli_cp')) {
      regular.ask('9.43', { getpoint: index });
    }
  });
  ledger.as('implants', () => {
    for (const { type, index } of CmnTable.GetLBList('yiti_cp')) {
      regular.query(QueryType.QT_YT_PRIZE, { parm1: type, repparm1: [index] });
    }
  });
  ledger.as('chests', () => chests(regular));
}

/** Campaign rewards for numbers of stages. */
function road(regular: Regular) {
  // Two tables reward the same number of stages, but through different requests. With 30 stages
  // won, rows that need 30 or fewer are asked for, and one that needs 31 is not.
  const won = stagesWon(regular.player);
  for (const { id, reqStage } of CmnTable.GetLBList('maoxianjieduanprize_cp')) {
    if (reqStage <= won) regular.ask('7.14', { opttype: STEP, param: id });
  }
  for (const { id, reqStage } of CmnTable.GetLBList('maoxiannewprize_cp')) {
    if (reqStage <= won) regular.query(QueryType.QT_GOTNEWBUYPRIZE, { parm1: id });
  }
}

function chests(regular: Regular) {
  for (const itemid of CHESTS) {
    // `itemcount` is a position in the chest here, not an amount. Five chests with eight positions
    // make 40 requests, whatever has been collected before.
    for (let itemcount = 1; itemcount <= PLACES; itemcount++) {
      regular.query(QueryType.QT_FunBox_CityGot, { items: [{ itemid, itemcount }] });
    }
  }
  for (const { i64ItemID, dwBaseID, dwCount } of bag(regular.player).items) {
    const { type } = GetLB('wuping_cp_utf8').getDetail(dwBaseID)!;
    // Quick cards are used whatever their type is. A stack is used up in one request.
    if (USED.includes(type) || dwBaseID === QUICK_CARD)
      regular.ask('3.26', { nItemID: i64ItemID, nItemNum: dwCount });
  }
  // The request names no prize, so it is simply repeated until it is refused.
  repeat(() => regular.query(QueryType.QT_FUNBOX_POINTPRIZE));
}
