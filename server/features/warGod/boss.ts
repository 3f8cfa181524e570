/**
 * The war god's boss. During the day, everyone can practise against him. In the evening, the war
 * god has an hour to beat him. After a victory, everyone can hunt the wounded boss until noon, and
 * he returns one level stronger. After a defeat he returns one level weaker, so that every city's
 * war god can beat him sooner or later.
 */

import { TypeOfFight } from '#enmu/battle';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { CYOpDef as Asked } from '#enmu/type';
import { bossTries, HuntState, LEFT_TO_HUNT } from '#logic/entity/warGod';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, pbCYFightRet, pbCYQueryOperate, pbSyncGodFight } from '#netData';
import { nextTime } from '../../calendar';
import { Deed, did } from '../../deeds';
import {
  answeredBy,
  type Feature,
  ofPlayer,
  ofWorld,
  type Player,
  refuse,
  type World,
} from '../../feature';
import { monstersOf } from '../../fight/teams';
import { everybody } from '../../people';
import { fightNow, settles, startFight } from '../../player/fights';
import { fightsOf } from '../../player/keptFights';
import { isOpen, PLATFORM } from '../../player/role';
import { seasonOf } from '../../season';
import { triesOf, untried } from '../../tries';
import { announce } from '../notices';
import { briefingOf } from '../replays';
import { warGodOf } from './god';

/**
 * Codes for thecode in the reply "2.108". A request that isn't refused answers with 0.
 */
const ResultCode = {
  noTrials: 3,
  notTheGod: 4,
  notBeaten: 5,
  noHunts: 9,
  other: 10,
  notNow: 11,
  stillFighting: 12,
} as const;

/** Announces that the war god has beaten the boss. */
const BEATEN = 2671;
/**
 * Applies to each of the two lists separately, so a player can receive up to 40 records.
 */
const RECORDS = 20;
const NOON = 12;

/**
 * One boss for the whole city. wasTried and isBeaten describe the latest challenge and stay set
 * until the next trials begin, because the level is derived from them only then.
 */
export const boss = ofWorld('warGodBoss', { level: 1, isBeaten: false, wasTried: false });
/**
 * Trials and hunts are counted separately. real is only counted and sent to the client; what
 * prevents a second challenge is wasTried.
 */
const own = ofPlayer('warGodHunts', { trials: untried, hunts: untried, real: 0 }, tell);

/**
 * The phases follow each other without gaps: trials from noon to 20:00, the challenge until 21:00
 * and the hunt until noon. A victory moves the state ahead of these phases, so use stateOf instead
 * of the phase's name to learn what is allowed.
 */
const season = seasonOf(
  'warGodBoss',
  [
    { name: 'trials', ends: (began) => nextTime(began, [20]) },
    { name: 'challenge', ends: (began) => nextTime(began, [21]) },
    { name: 'hunt', ends: (began) => nextTime(began, [NOON]) },
  ],
  {
    // Level 5 becomes 6 after a victory and 4 after a defeat. If nobody has fought, wasTried is
    // false, Number gives 0 and the level stays 5. The result is kept between 1 and the number of
    // rows in the table, since rowOf needs a row for it.
    trials(world) {
      const { level, isBeaten, wasTried } = boss(world);
      const highest = CmnTable.GetLBList('cy_fight_cp').length;
      const next = isBeaten ? Math.min(highest, level + 1) : Math.max(1, level - Number(wasTried));
      // Clearing isBeaten matters as much as the level: stateOf looks at it first, so a victory
      // left standing would keep the hunt open and the trials closed.
      Object.assign(boss(world), { level: next, isBeaten: false, wasTried: false });
      tellAll(world);
    },
    challenge: tellAll,
    hunt(world, { isOver }) {
      // If the war god hasn't fought, the server does it with the war god's line-up.
      const god = warGodOf(world);
      // With isOver, no fight takes place. wasTried then stays false, and the next trials leave
      // the level as it is.
      if (god && !boss(world).wasTried && !isOver) challenge(god);
      tellAll(world);
    },
  },
);

/**
 * A victory at 20:10 opens the hunt at once, although the phase is still the challenge. Without a
 * victory, the phase named hunt counts as trials, so that practice goes on through the night.
 */
function stateOf(world: World): number {
  const { name } = season.now(world);
  if (boss(world).isBeaten) return HuntState.hunt;
  return name === 'challenge' ? HuntState.challenge : HuntState.trials;
}

/** The hunt begins as soon as the boss is beaten, and lasts until noon. */
const endOf = (world: World): number =>
  boss(world).isBeaten ? nextTime(world.now, [NOON]) : season.now(world).ends;

function tell(player: Player) {
  const { world } = player;
  const { trials, hunts, real } = own(player);
  const god = warGodOf(world);
  player.send('2.106', {
    cylev: boss(world).level,
    cyfightstate: stateOf(world),
    limitendtime: endOf(world),
    godplat: god && PLATFORM,
    godonlyid: god?.id,
    selfinfo: { fighttimeused: real, cfighttimeused: hunts.used, slfighttime: trials.used },
  });
}
function tellAll(world: World) {
  for (const player of world.online) tell(player);
}

/**
 * The part of the state that is the same for everybody; the player's own counters are in "2.106".
 * Without a war god, both his platform and his id are undefined.
 */
const altar = ({ world }: Player): Given<pbSyncGodFight> => {
  const god = warGodOf(world);
  return {
    ver: 1,
    isopen: true,
    cystate: stateOf(world),
    cylev: boss(world).level,
    limitend: endOf(world),
    godplatid: god && PLATFORM,
    godonlyid: god?.id,
  };
};

// ---- fights -------------------------------------------------------------------------------------

const rowOf = (world: World) => GetLB('cy_fight_cp').where({ lev: boss(world).level })[0]!;

/** The war god's own fight, which decides whether everyone can hunt the boss. */
function challenge(god: Player) {
  // Uses the same kind and stage as a challenge that the war god starts himself, so that
  // recordsFor lists both among the fights that counted.
  const { world } = god;
  const { win } = fightNow(god, rowOf(world).insID, {
    keepAs: TypeOfFight.TF_WARGOD,
    stage: Asked.CYOp_RealFight,
  });
  noteChallenge(god, win);
}
/**
 * Both the war god's own request and the server's fight end here. wasTried is set even after a
 * defeat, which limits him to one challenge an evening.
 */
function noteChallenge(god: Player, win: boolean) {
  Object.assign(boss(god.world), { wasTried: true, isBeaten: win });
  if (win) announce(god, BEATEN);
}

/**
 * Joins the stored counter with its daily limit, so that requests, the new day and simulated
 * residents share the same rules.
 */
const tries = (player: Player, isHunt: boolean) =>
  triesOf(player, own(player)[isHunt ? 'hunts' : 'trials'], bossTries(isHunt));

/** The boss with the life that is left for the hunt. */
function wounded(insid: number) {
  // Copies the team and its fighters instead of changing what monstersOf returned.
  const foes = monstersOf(insid);
  return { ...foes, fighters: foes.fighters.map((one) => ({ ...one, life: LEFT_TO_HUNT })) };
}

/**
 * The kind comes straight from the client, so each branch checks the state itself and an unknown
 * kind is refused. The deed is only noted once the fight has been started.
 */
function fight(player: Player, kind: number) {
  const { world } = player;
  const { insID: insid, lev } = rowOf(world);
  const state = stateOf(world);
  const start = {
    busy: ResultCode.stillFighting,
    data: { lev, kind },
    keepAs: TypeOfFight.TF_WARGOD,
    stage: kind,
  };
  if (kind === Asked.CYOp_RealFight) {
    if (warGodOf(world) !== player) refuse(ResultCode.notTheGod);
    // After a defeat the state is still challenge until 21:00, so wasTried has to be checked as
    // well. After a victory, the state alone would be enough.
    if (state !== HuntState.challenge || boss(world).wasTried) refuse(ResultCode.notNow);
    own(player).real++;
    // startFight already returns the result, so the boss is marked before everybody is told. The
    // other way round, players would still receive the old state.
    noteChallenge(player, startFight(player, insid, start).win);
    tellAll(world);
  } else if (kind === Asked.CYOp_SuperFight) {
    if (state !== HuntState.hunt) refuse(ResultCode.notBeaten);
    tries(player, true).use(ResultCode.noHunts);
    startFight(player, insid, { ...start, foes: wounded(insid) });
  } else if (kind === Asked.CYOp_TryFight) {
    // Trials stay possible during the challenge hour, also for the war god, and end only with a
    // victory.
    if (state === HuntState.hunt) refuse(ResultCode.notNow);
    tries(player, false).use(ResultCode.noTrials);
    startFight(player, insid, start);
  } else refuse(ResultCode.other);
  did(player, Deed.BOSS);
}

// The level comes from the data stored when the fight began. The boss may have changed his level
// since then, and the reward must match the boss who was fought. Trials pay the same whether won
// or lost.
settles(InsMapType.IMT_ChiYou, (_player, { win, data: { lev, kind } }) => {
  const { rwd, lostRwd, trialRwd } = GetLB('cy_fight_cp').where({ lev })[0]!;
  if (kind === Asked.CYOp_TryFight) return trialRwd;
  return win ? rwd : lostRwd;
});

// ---- records ------------------------------------------------------------------------------------

/** The player's own trials, and everybody's fights that counted. */
function recordsFor(player: Player): Given<pbCYFightRet> {
  // The matches of the war god's season are kept under the same type of fight, so only the map
  // tells the boss's fights apart from them.
  const ofBoss = (one: Player) =>
    fightsOf(one).filter(
      ({ type, insid }) =>
        type === TypeOfFight.TF_WARGOD &&
        GetLB('fightfuben_cp').find(insid)?.mapActType === InsMapType.IMT_ChiYou,
    );
  const isTrial = ({ stage }: { stage?: number }) => stage === Asked.CYOp_TryFight;
  const { world } = player;
  const counted = world
    .look(() => everybody(world).flatMap(ofBoss))
    .filter((one) => !isTrial(one))
    .sort((a, b) => b.time - a.time);
  // Cuts the list before the briefings are made, so at most 20 fights are converted. The list of
  // counted fights must therefore be sorted already, newest first.
  const shown = (fights: readonly ReturnType<typeof ofBoss>[number][]) =>
    fights.slice(0, RECORDS).map((one) => briefingOf(player, one));
  return { cache1: shown(ofBoss(player).filter(isTrial)), cache2: shown(counted) };
}

export const feature: Feature = {
  opensWith: FunctionID.FID_WGOD,
  tick: season.goOn,
  phases: { warGodBoss: season.next },
  atLogin: { '2.99': altar },
  newDay(player) {
    for (const isHunt of [false, true]) tries(player, isHunt).renew();
    own(player).real = 0;
    // Before the first champion, another resident may have become the strongest and thus the war
    // god.
    if (player.connection) tell(player);
    // The altar message is separate from tell and also names the war god, so both have to be sent
    // again.
    player.resend('2.99');
  },

  // Makes at most one hunt per call and returns whether it did. Once the resident's hunts are used
  // up, or while the boss isn't beaten, it returns false.
  lives(resident) {
    const { world } = resident;
    const isHunt = stateOf(world) === HuntState.hunt;
    if (!isHunt || !isOpen(resident, FunctionID.FID_WGOD) || !tries(resident, true).left)
      return false;
    // The line above has made sure that a hunt is left, so it is only counted here, without a code
    // for a refusal.
    tries(resident, true).count();
    const { insID } = rowOf(world);
    const more = { keepAs: TypeOfFight.TF_WARGOD, stage: Asked.CYOp_SuperFight };
    fightNow(resident, insID, { foes: wounded(insID), ...more });
    return true;
  },

  requests: {
    '2.107': answeredBy(
      '2.108',
      (thecode, { optype }: pbCYQueryOperate) => ({ thecode, optype }),
      (player, { optype }) => {
        // Reading records is the one operation that doesn't fight. For the others, isRead is
        // false, and spreading false adds nothing to the reply.
        const isRead = optype === Asked.CYOp_Rep;
        if (!isRead) fight(player, optype);
        return { thecode: 0, onlyid: player.id, optype, ...(isRead && recordsFor(player)) };
      },
    ),
  },
};
