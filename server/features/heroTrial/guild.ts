/**
 * The guild trial: members choose the difficulty of its six stages, and can restart at any time.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { InsMapType } from '#enmu/InsMapType';
import { DIFFICULTY, guildPrize, guildStages, TrialAsk } from '#logic/entity/heroTrial';
import type { pbClanTrialOpt, stClanTrialLog } from '#netData';
import { listed } from '#utils/pairs';
import { fullName, withNamesNow } from '../../core/accounts';
import { byKind, type Feature, ofWorld, type Player, refuse } from '../../feature';
import { guildIdOf, guildOf } from '../../guilds';
import { tells } from '../../news';
import { settles, startFight } from '../../player/fights';
import { ofRun } from '../../player/runs';
import { during, runOfKind } from '../activities/timetable';
import { foesFor, TrialCode, teamFor } from './team';

/** Strength of the first opponents, and its increase per difficulty and stage. */
const FORCE = { first: 0.8, level: 0.15, stage: 0.016 };
const MAX_LOG_ENTRIES = 20;

export const guildTrial = ofRun(
  'guildTrial',
  {
    /** Start of the run to which all this belongs. */
    began: 0,
    /** The chosen difficulty and the last stage won; 0 before the first fight. */
    level: 0,
    won: 0,
    /** The best result so far. */
    top: { level: 0, stage: 0 },
    /** The highest difficulty for which each stage was rewarded. */
    taken: {} as Record<number, number>,
  },
  { now: during(Kind.CardSL), begins: (_player, { top }) => ({ top }) },
);

/** Members who have won all stages of a difficulty, by guild, latest last. */
const news = ofWorld('guildTrialNews', { logs: {} as Record<number, stClanTrialLog[]> });

const running = (player: Player) => runOfKind(player.world, Kind.CardSL);

function needMember(player: Player) {
  if (!running(player)) refuse(TrialCode.closed);
  if (!guildOf(player)) refuse(TrialCode.noGuild);
}

function fight(player: Player, { nIndex, nClanLevel, setinfos }: pbClanTrialOpt) {
  needMember(player);
  const own = guildTrial(player);
  const level = own.level || nClanLevel;
  const stages = guildStages(level);
  if (!stages.length) refuse(TrialCode.wrongLevel);
  const row = stages.find(({ stage }) => stage === nIndex);
  if (!row || nIndex > own.won + 1) return refuse(TrialCode.wrongStage);
  const harder = (level - DIFFICULTY.first) / DIFFICULTY.step;
  const force = FORCE.first + FORCE.level * harder + FORCE.stage * (nIndex - 1);
  own.level = level;
  startFight(player, row.fightId, {
    busy: TrialCode.busy,
    own: teamFor(player, row, setinfos),
    foes: foesFor(player, force),
    data: { began: own.began, level, stage: nIndex, had: own.taken[nIndex] },
  });
  return TrialCode.begun;
}

settles(InsMapType.IMT_ClanTrial, (player, { win, data: { began, level, stage, had } }) => {
  const own = guildTrial(player);
  // Fights that began in time are rewarded even if the event has ended meanwhile.
  if (win && began !== own.began) return guildPrize(stage, level, had);
  const isNext = level === own.level && stage === own.won + 1;
  if (!win || !isNext) return '';
  own.won = stage;
  const { top } = own;
  if (level > top.level || (level === top.level && stage > top.stage)) own.top = { level, stage };
  if (stage === guildStages(level).length) tellGuild(player, level);
  const prize = guildPrize(stage, level, own.taken[stage]);
  own.taken[stage] = Math.max(level, own.taken[stage] ?? 0);
  return prize;
});

function tellGuild(player: Player, level: number) {
  const { logs } = news(player.world);
  const line = { level, name: fullName(player), time: player.world.now };
  logs[guildIdOf(player)] = [...(logs[guildIdOf(player)] ?? []), line].slice(-MAX_LOG_ENTRIES);
}

/** Returns to the choice of a difficulty. */
function reset(player: Player): undefined {
  needMember(player);
  Object.assign(guildTrial(player), { level: 0, won: 0 });
}
function tellLog(player: Player): undefined {
  needMember(player);
  const logs = news(player.world).logs[guildIdOf(player)] ?? [];
  player.send('6.117', { logs: withNamesNow(player.world, 'name', logs) });
}

const telling = tells({
  '28.190'(player) {
    const { level: nowLevel, won: nowIndex, top, taken } = guildTrial(player);
    return {
      nowLevel,
      nowIndex,
      topLevel: top.level,
      topIndex: top.stage,
      prizeTakenInfo: listed(taken),
      funcopen: !!running(player),
    };
  },
});

export const feature: Feature = {
  ...telling,

  /** On each day of the event, some residents win the next difficulty. */
  lives(resident) {
    const run = running(resident);
    if (!run || !guildOf(resident)) return false;
    const own = guildTrial(resident);
    const next = own.level ? own.level + DIFFICULTY.step : DIFFICULTY.first;
    const isDue = next < DIFFICULTY.first + run.day * DIFFICULTY.step;
    if (!isDue || next > DIFFICULTY.last) return false;
    own.level = next;
    tellGuild(resident, next);
    return true;
  },

  requests: {
    '28.191': byKind('opt', {
      [TrialAsk.fight]: fight,
      [TrialAsk.reset]: reset,
      [TrialAsk.log]: tellLog,
      [TrialAsk.state](player) {
        player.resend('28.190');
        return undefined;
      },
    }),
  },
};
