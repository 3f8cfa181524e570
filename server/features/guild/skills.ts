/**
 * Members learn the guild's skills for their heroes, separately for each job, and can reset them.
 */

import { CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import {
  type Condition,
  conditionsOf,
  costOf,
  isMet,
  NODES,
  newGuildSkills,
  nodeGains,
  nodeLevel,
  nodeStep,
  refundOfNodes,
  refundOfWheel,
  SkillKind,
  wheelAttrs,
  wheelStep,
} from '#logic/entity/guildSkills';
import type { stQueryClanSkillOpt } from '#netData';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { give, handOver, take } from '../../goods';
import { guildIdOf } from '../../guilds';
import { templateOf } from '../../player/heroes';
import { POINTS } from './donations';
import { GuildResultCode } from './results';

const RESET = 1;

export const guildSkills = ofPlayer('guildSkills', newGuildSkills(), (player, own) =>
  player.send('6.113', own),
);

/**
 * Keyed by the kind of an unmet condition, so a new kind doesn't compile until it has a code here.
 */
const refusals: Record<Condition['kind'], number> = {
  roots: GuildResultCode.LEARN_OTHERS_FIRST,
  job: GuildResultCode.WHEEL_TOO_LOW,
  all: GuildResultCode.OTHER_JOBS_TOO_LOW,
};

/** Refusals by what is missing. All else is sold by the guild's shop. */
const SHORT_OF: Record<number, number> = {
  [POINTS]: GuildResultCode.NO_POINTS,
  [Resource.COPPER]: GuildResultCode.NO_COPPER,
};

/**
 * Raises one skill of one job by a single level. Wheel levels sit in an array indexed by job,
 * while nodes are a list with entries only for those already learned.
 */
function learn(
  player: Player,
  { clanskilltype, jobtype: job, skillid: node }: stQueryClanSkillOpt,
) {
  const own = guildSkills(player);
  const isWheel = clanskilltype === SkillKind.wheel;
  const level = isWheel ? own.normalskillorders[job]! : nodeLevel(own, job, node);
  // Looks up the level to be bought, not the current one: with wheel levels [9, 8, 7, 7], job 1 is
  // at 8 and needs the step for 9. Without such a step the request is refused.
  const step = isWheel ? wheelStep(job, level + 1) : nodeStep(job, node, level + 1);
  if (!step) return refuse(0);
  // Only the first unmet condition decides which code the player gets.
  const missing = conditionsOf(step, own).find((condition) => !isMet(condition));
  if (missing) refuse(refusals[missing.kind]);
  // One call per cost, so that the refusal can name the resource that is short.
  for (const cost of costOf(step))
    take(player, [cost], SHORT_OF[cost[0]] ?? GuildResultCode.SKILL_TOO_EXPENSIVE);
  // A node at level 0 has no entry yet, so it is added at level 1 instead of being incremented.
  if (isWheel) own.normalskillorders[job]!++;
  else if (level) own.pvpskillinfos.find((one) => isOf(one, job) && one.skillid === node)!.level++;
  else own.pvpskillinfos.push({ jobtype: job, skillid: node, level: 1 });
}

const isOf = ({ jobtype }: { jobtype: number }, job: number) => jobtype === job;

function reset(player: Player, { clanskilltype, jobtype: job }: stQueryClanSkillOpt) {
  const own = guildSkills(player);
  const isWheel = clanskilltype === SkillKind.wheel;
  // Price and refund are worked out from the current levels, so this must come before they are
  // cleared.
  const { price, back } = (isWheel ? refundOfWheel : refundOfNodes)(job, own) ?? refuse(0);
  take(player, [[Resource.INGOTS, price]], GuildResultCode.NO_INGOTS);
  if (isWheel) {
    own.normalskillorders[job] = 0;
    own.normalskillresetcount[job]!++;
  } else {
    // Nodes of other jobs stay. Wheel and node resets are also counted separately for each job.
    own.pvpskillinfos = own.pvpskillinfos.filter((one) => !isOf(one, job));
    own.pvpskillresetcount[job]!++;
  }
  handOver(player, back);
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Clan,

  newTester(player) {
    give(player, '6_5000');
    const own = guildSkills(player);
    own.normalskillorders = [9, 8, 7, 7];
    own.pvpskillinfos = NODES.slice(0, 2).map((skillid) => ({ jobtype: 0, skillid, level: 1 }));
  },

  grown(player, hero, isDuel) {
    // Levels are kept outside a guild but strengthen nobody there.
    if (!guildIdOf(player)) return {};
    const { job } = templateOf(hero);
    const own = guildSkills(player);
    const gains = wheelAttrs(job, own.normalskillorders[job]!);
    // Wheel levels count in every case, nodes only in duels.
    const against = isDuel ? nodeGains(job, own) : { gains: [], skills: [] };
    return { gains: [...gains, ...against.gains], skills: against.skills };
  },
  shows: (player) => ({ normalclanskillinfo: guildSkills(player).normalskillorders }),

  requests: {
    '6.114': (player, request) => {
      if (!guildIdOf(player)) refuse(GuildResultCode.NO_MEMBER);
      // The job is used as an array index later, so unknown values must stop here.
      if (!CardJobDefine.AllJob.includes(request.jobtype as 0)) refuse(0);
      (request.opttype === RESET ? reset : learn)(player, request);
      return undefined;
    },
  },
};
