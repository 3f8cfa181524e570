/*
 * Runs functions that complete bots' messages against table rows made up for the test. One row
 * goes into each of four tables, all under the same id but with different names and levels, so a
 * lookup in the wrong table shows in the result. A single loop then calls each function and
 * compares.
 */
import { expect, test } from 'vitest';
import { loadTable } from '../../../tests/loadTable';
import {
  arenaPlace,
  arenaReport,
  arenaTarget,
  championshipFight,
  championshipPlace,
  ladderFighter,
  ladderHero,
  ladderPlace,
  ladderRecord,
  raidRecord,
  rankedReport,
} from './bots';

const BOT = 7;

test('bots that messages name only by their ids are completed from their tables', () => {
  loadTable('racebot_cp_utf8', '排名,头像id,名字_su8,等级,小人id', `${BOT},1052,药童,30,102250`);
  // With a head of 0, `faceOf` falls back to the body, hence the `headid` of 1004 expected below.
  loadTable('tiantibots_cp_utf8', 'id,name,lev,head,body', `${BOT},酒客,40,0,1004`);
  loadTable('paiweisai_bot_cp_utf8', 'id,name,lev', `${BOT},更夫,50`);
  loadTable('grabbot_cp_utf8', 'id,name,lev', `${BOT},船夫,60`);
  // A parameter of type `never` lets functions for different messages share one list.
  const cases: [complete: (message: never) => unknown, message: object, known: object][] = [
    [arenaTarget, { botid: BOT }, { name: '药童', lev: 30 }],
    [
      arenaPlace,
      { botid: BOT, name: '阿九' },
      { name: '阿九', lev: 30, headId: '1052', bodyId: 102250 },
    ],
    [arenaReport, { targetbotid: BOT }, { targetname: '药童' }],
    [championshipFight, { enemyBotId: BOT, attackername: '我' }, { enemyname: '药童' }],
    [championshipPlace, { botid: BOT }, { name: '药童' }],
    [ladderPlace, { botid: BOT }, { name: '酒客', headid: 1004 }],
    [ladderFighter, { botid: BOT }, { name: '酒客', level: 40 }],
    [ladderHero, { display: { onlyId: BOT } }, { display: { myname: '酒客' } }],
    [(record: never) => ladderRecord(record, BOT), { rightside: {} }, { rightside: { level: 40 } }],
    [rankedReport, { robotId: BOT, right: {} }, { right: { szName: '更夫' } }],
    [raidRecord, { rightside: { onlyid: BOT } }, { rightside: { playername: '船夫' } }],
  ];
  for (const [complete, message, known] of cases) {
    // Fields that aren't listed are ignored, so columns left out above don't matter.
    expect(complete(message as never)).toMatchObject(known);
  }
});
