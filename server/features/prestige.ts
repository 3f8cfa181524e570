/**
 * Prestige: points raise the level automatically, and players claim the reward of each level in
 * order.
 */

import { FunctionID } from '#enmu/FunctionID';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { prestigeAttrs, prestigeLevel } from '#logic/entity/prestige';
import { GetLB } from '#logic/tables/CmnTable';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, reward } from '../goods';
import { isOpen } from '../player/role';

/** Result codes of claiming a reward. */
const ResultCode = {
  done: 0,
  isLocked: 1,
  noLevel: 3,
  isTaken: 5,
  tooHigh: 6,
  notNext: 8,
} as const;

/** Testers have claimed some levels, and can still claim others. */
const TESTERS_POINTS = '20_120';
const TESTERS_TAKEN = 7;

const prestige = ofPlayer(
  'prestige',
  {
    points: 0,
    /** The highest level whose reward was claimed. */
    taken: 0,
  },
  (player, { points, taken }, before) => {
    const [oldlevel, level] = [prestigeLevel(before?.points ?? points), prestigeLevel(points)];
    player.send('2.186', {
      level,
      val: points,
      ngotlevel: taken,
      isgotsync: !!before && taken > before.taken,
      ...(level > oldlevel && { oldlevel, newlevel: level }),
    });
  },
);

export const takenLevel = (player: Player) => prestige(player).taken;

export const feature: Feature = {
  newTester(player) {
    give(player, TESTERS_POINTS);
    prestige(player).taken = TESTERS_TAKEN;
  },

  amountChanged(player, amount, now) {
    if (amount === Value.VCT_SHENGWANG) prestige(player).points = now;
  },

  grown: (player) => ({ gains: prestigeAttrs(takenLevel(player)) }),
  // Other clients use it to compute the strength of this player's heroes, which only claimed levels
  // raise.
  shows: (player) => ({ PrestigeLvl: takenLevel(player) }),

  requests: {
    '2.187': answeredBy(
      '2.187',
      (code, { level }) => ({ level, code }),
      (player, { level }) => {
        const own = prestige(player);
        if (!isOpen(player, FunctionID.FID_ShengWang)) refuse(ResultCode.isLocked);
        const row = GetLB('shengwang_cp').find(level);
        if (!row) refuse(ResultCode.noLevel);
        if (level <= own.taken) refuse(ResultCode.isTaken);
        if (level > prestigeLevel(own.points)) refuse(ResultCode.tooHigh);
        if (level !== own.taken + 1) refuse(ResultCode.notNext);
        own.taken = level;
        if (row.rwd) reward(player, row.rwd);
        return { level, code: ResultCode.done };
      },
    ),
  },
};
