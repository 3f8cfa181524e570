/**
 * Daily dungeons: the difficulties of each kind are won one after the other. Those already won can
 * be swept for the same reward a few times a day, first for free, then for ingots.
 */

import { VipAddTime } from '#enmu/type';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { multiplied } from '#utils/pairs';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { settles, startFight } from '../player/fights';
import { privilege } from '../player/recharge';
import { type Tried, triesOf, untried } from '../tries';

const DONE = 0;
const WRONG_KIND = 2;
const NO_TRIES = 3;
const TOO_EXPENSIVE = 4;
const STILL_FIGHTING = 5;
const LEVEL_TOO_LOW = 6;

const COMBAT_TYPE = 2;

/**
 * Tried contributes used and bought, which start afresh each day; level stays.
 */
interface Progress extends Tried {
  /** The highest difficulty won so far. */
  level: number;
}

export const dungeons = ofPlayer(
  'dailyDungeons',
  { kinds: {} as Record<number, Progress> },
  (player, { kinds }) => {
    const datas = Object.entries(kinds).map(([kind, { level, used, bought }]) => {
      // Used includes the bought tries: with used 5 and bought 2, the client is told 3 free ones.
      return { nType: Number(kind), nLevel: level, nFree: used - bought, nBuy: bought };
    });
    player.send('7.17', { datas });
  },
);

/**
 * Creates the entry on first access. Level 0 makes difficulty 1 the next to be won.
 */
function progressIn(player: Player, kind: number): Progress {
  const { kinds } = dungeons(player);
  kinds[kind] ??= { level: 0, ...untried };
  return kinds[kind];
}

function sweep(player: Player, row: Row<'richangins_cp_utf8'>, times: number) {
  const sweeps = triesOf(player, progressIn(player, row.type), {
    free: row.freeTime,
    prices: [row.price],
    most: privilege(player, VipAddTime.VAT_DayInsBuy),
  });
  // Tries are used or paid for before anything is given, so a refusal here ends the sweep without
  // deed or reward. Three sweeps count as three deeds and triple the reward.
  sweeps.useOrBuy({ none: NO_TRIES, poor: TOO_EXPENSIVE }, times);
  did(player, Deed.DUNGEON, times);
  reward(player, multiplied(row.rwd, times));
}

// Runs when a fight ends, with the row id that "7.18" passed to startFight. The difficulty is
// compared again because progress may have moved since then: winning difficulty 5 counts only
// while level is 4, so the same step is not rewarded twice. An empty string means no reward.
settles(COMBAT_TYPE, (player, { win, data: { dungeon } }) => {
  const row = GetLB('richangins_cp_utf8').find(dungeon);
  // A tester's fight, or a difficulty that was won meanwhile.
  if (!win || !row || row.diff !== progressIn(player, row.type).level + 1) return '';
  progressIn(player, row.type).level = row.diff;
  did(player, Deed.DUNGEON);
  return row.rwd;
});

export const feature: Feature = {
  newDay(player) {
    for (const progress of Object.values(dungeons(player).kinds)) Object.assign(progress, untried);
  },

  requests: {
    '7.18'(player, { nType, nLevel, num }) {
      const rows = CmnTable.GetLBList('richangins_cp_utf8');
      const row =
        rows.find(({ type, diff }) => type === nType && diff === nLevel) ?? refuse(WRONG_KIND);
      const { level } = progressIn(player, nType);
      // With level 4, difficulties 1 to 4 are swept, 5 is fought and 6 is refused. The number of
      // times matters only for sweeps.
      if (nLevel > level + 1) refuse(WRONG_KIND);
      if (role(player).level < row.enterLev) refuse(LEVEL_TOO_LOW);
      if (nLevel <= level) sweep(player, row, num);
      else startFight(player, row.insID, { busy: STILL_FIGHTING, data: { dungeon: row.id } });
      return DONE;
    },
  },
};
