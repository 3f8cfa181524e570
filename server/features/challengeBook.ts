/**
 * The challenge book: rounds of chapters, each open for a limited time. Every chapter has a boss,
 * and every round a hidden one that stays for some hours.
 */

import { TypeOfFight } from '#enmu/battle';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { Given, stGuoguanzhanjiangBattleLog } from '#netData';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, type Player, refuse, type World } from '../feature';
import { everybody, introduced } from '../people';
import { fightNow, settles, startFight } from '../player/fights';
import { fightsOf } from '../player/keptFights';
import { topPower } from '../player/lineUps';
import { isOpen } from '../player/role';
import { isWithinGrace } from '../player/runs';
import { residentsLast, residentsOf } from '../residents';

const ResultCode = { over: 2, busy: 4, notWon: 5 } as const;
const LISTED = 20;
/** Number of residents with a record of each chapter, if they are strong enough. */
const READERS = 8;

type Chapter = Row<'tiaozhanshu_cp'>;

const book = ofPlayer(
  'challengeBook',
  {
    /**
     * When the player received the book, and the open round; 0 before the first and after the last.
     */
    began: 0,
    round: 0,
    /** Time of victory by chapter row. */
    won: {} as Record<number, number>,
    /** Row of the next opponent. */
    next: 0,
  },
  tell,
);

const chaptersOf = (round: number) => GetLB('tiaozhanshu_cp').where({ round });

function roundOf(player: Player): number {
  const { began } = book(player);
  const days = (player.world.now - began) / DAY;
  return began
    ? (CmnTable.GetLBList('tiaozhanshu_cp').find(({ endTime }) => days < endTime)?.round ?? 0)
    : 0;
}

/** The hidden boss as long as it is there, then the first one that wasn't beaten. */
function nextOf(player: Player, round: number): Chapter | undefined {
  const { won } = book(player);
  const all = chaptersOf(round);
  const hidden = all.find(({ hideBossChapter }) => hideBossChapter);
  if (hidden && !won[hidden.index]) {
    const since = won[all.find(({ chapter }) => chapter === hidden.hideBossChapter)!.index];
    if (since && player.world.now < since + hidden.hideBossEndTime) return hidden;
  }
  return all.find(({ index, hideBossChapter }) => !hideBossChapter && !won[index]);
}

/** Updates the open round and the next opponent. */
function updateRound(player: Player) {
  const own = book(player);
  // The clock was ahead when the player received the book. Without a restart, the first round would
  // last until then.
  if (player.world.isFarAhead(own.began) && !isWithinGrace(player, 1)) own.began = 0;
  if (!own.began && isOpen(player, FunctionID.FID_Tiaozhanshu)) own.began = player.world.now;
  const round = roundOf(player);
  const next = nextOf(player, round)?.index ?? 0;
  if (own.round !== round || own.next !== next) Object.assign(own, { round, next });
}

function tell(player: Player) {
  const { began, round, won, next } = book(player);
  const all = chaptersOf(round);
  const [first] = all;
  player.send('9.36', {
    info: { itemid: round, itemcount: GetLB('tiaozhanshu_cp').find(next)?.chapter ?? 0 },
    secVal: first ? Math.max(0, Math.round(began + first.endTime * DAY - player.world.now)) : 0,
    logs: all.flatMap(({ index }) =>
      won[index] ? [{ itemid: index, itemcount: won[index]! }] : [],
    ),
    beginSec: first ? began + first.startTime * DAY : 0,
  });
}

settles(InsMapType.IMT_TiaoZhanShu, (player, { win, data: { index } }) => {
  const { won } = book(player);
  if (!win || won[index]) return '';
  won[index] = player.world.now;
  updateRound(player);
  return GetLB('tiaozhanshu_cp').getDetail(index)!.rwds;
});

const recordOf = (player: Player, mapID: number) =>
  fightsOf(player).find(({ insid, win }) => win && insid === mapID);

/** Lets residents fight for a record. Small cities would have hardly any otherwise. */
function fightForRecords(world: World, mapID: number) {
  const all = world.look(() =>
    residentsOf(world).map((player) => ({ player, power: topPower(player) })),
  );
  all.sort((a, b) => b.power - a.power);
  // Evenly spread, from the strongest to the weakest.
  const readers = all.filter((_, at) => at % Math.ceil(all.length / READERS) === 0);
  for (const { player } of readers) {
    const hasTried = fightsOf(player).some(({ insid }) => insid === mapID);
    if (!hasTried) fightNow(player, mapID, { keepAs: TypeOfFight.TF_TIAOZHANSHU });
  }
}

/** Records of a chapter, fewest rounds first. */
function recordsOf(player: Player, mapID: number): Given<stGuoguanzhanjiangBattleLog>[] {
  const { world } = player;
  fightForRecords(world, mapID);
  const fights = world.look(() =>
    everybody(world).flatMap((person) => {
      const fight = recordOf(person, mapID);
      return fight ? [{ person, fight }] : [];
    }),
  );
  return fights
    .sort(
      (a, b) =>
        a.fight.rounds - b.fight.rounds ||
        residentsLast(a.person, b.person) ||
        a.fight.time - b.fight.time,
    )
    .slice(0, LISTED)
    .map(({ person, fight: { id: fightId, time: dwTime, rounds } }) => {
      const { myname: szName, lev, headId, headframeid: headFrameId } = introduced(person);
      return {
        szName,
        lev,
        headId,
        headFrameId,
        scoreVal: topPower(person),
        fightId,
        dwTime,
        rounds,
      };
    });
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Tiaozhanshu,
  login: updateRound,
  levelUp: updateRound,
  tick(world) {
    for (const player of world.inTurn) updateRound(player);
  },

  requests: {
    '9.37': (player) => {
      updateRound(player);
      const { next: index } = book(player);
      const row = GetLB('tiaozhanshu_cp').find(index) ?? refuse(ResultCode.over);
      const keepAs = TypeOfFight.TF_TIAOZHANSHU;
      startFight(player, row.mapID, { busy: ResultCode.busy, keepAs, data: { index } });
      did(player, Deed.BOSS);
      return undefined;
    },
    '9.38': (player, { roundVal, indexVal }) => {
      const row = GetLB('tiaozhanshu_cp').find(indexVal);
      if (!row || !book(player).won[indexVal]) return refuse(ResultCode.notWon);
      player.send('9.38', { roundVal, indexVal, logs: recordsOf(player, row.mapID) });
      return undefined;
    },
  },
};
