/**
 * The guild war: twice a week guilds sign up, four of them share a sea, and for half an hour their
 * members fight for its islands.
 */

import { WarAsk as Ask, ClanBattleStat as Phase, WarNotice, WarRevival } from '#enmu/clan';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import type { Given, pbCLanBattleMainUI, pbClanBattleQuery } from '#netData';
import { HOUR } from '#utils/seconds';
import { dayOf, nextTime } from '../../calendar';
import { answeredBy, type Feature, type Player, refuse, type World } from '../../feature';
import { take } from '../../goods';
import { type Guild, guildIdOf, guildOf, membersOf } from '../../guilds';
import { settles } from '../../player/fights';
import { hasOwnLineUp } from '../../player/lineUps';
import { isOpen } from '../../player/role';
import { seasonOf } from '../../season';
import { giftsThisWeek, guildPower, isOfficer } from '../guild/home';
import {
  attack,
  attackGuard,
  finish,
  giveUp,
  hurry,
  pauseBeforeGuard,
  protectedUntil,
  revive,
  sail,
} from './acts';
import { chat, decideAll } from './crew';
import { addWarrior, draw, signUp, start, startSignUp } from './draw';
import { tellEnergy } from './energy';
import { battlefieldOf, sendIsland, shownWarrior } from './messages';
import { decideByPower, end, payIslands } from './prizes';
import { seaFor, sendDeeds, sendPlayer, sendRanks, sendReports, sendRivals } from './reports';
import { ResultCode } from './results';
import { LINE_UP } from './teams';
import { at, days } from './times';
import { isBusy, isIdle, islandAt, sideOf, type Warrior, war, warriorOf } from './war';

const COMBAT_TYPE = 12;
/** Rows of `gonggao_cp`. */
const News = { signUp: 2501, fight: 2502 } as const;

/** Seconds between updates of the energy of idle warriors. */
const ENERGY_UPDATE_INTERVAL = 10;

/**
 * The phases follow each other in a circle. `ends` works out the end of a phase from its
 * beginning, and the functions below run when the phase of the same name begins. `isOver` marks a
 * phase that had already passed when it was handled, as after a time when the server was down; the
 * news are left out then.
 */
const season = seasonOf(
  'guildWar',
  [
    {
      name: 'closed',
      // On a new server, signing up starts immediately if it is the right day.
      ends: (began) => {
        const [from, to] = [at(GameValue.warSignUp), at(GameValue.warSignUpEnds)];
        // Searching from an earlier time can find a start that has already passed. If signing up
        // lasts from 10 to 20 o'clock and the server starts at 15 on the right day, the search
        // begins at 5 and finds 10, so the closed phase ends at once. At 21 it begins at 11 and
        // finds the next war day.
        return nextTime(began - (to - from) * HOUR, [from], days());
      },
    },
    { name: 'signUp', ends: (began) => nextTime(began, [at(GameValue.warSignUpEnds)]) },
    { name: 'lineUp', ends: (began) => nextTime(began, [at(GameValue.warBegins)]) },
    { name: 'fight', ends: (began) => nextTime(began, [at(GameValue.warEnds)]) },
  ],
  {
    signUp(world, { season: number, isOver }) {
      startSignUp(world, number + 1);
      tellPhase(world, isOver ? 0 : News.signUp);
    },
    lineUp(world) {
      draw(world);
      tellPhase(world);
    },
    fight(world, { began, ends, isOver }) {
      start(world, began, ends);
      // Has to follow `start`, because it reads the end of the war and the warriors from the
      // state. It also marks all minutes as paid, so that `end` adds nothing for islands to the
      // points given by power.
      if (isOver) decideByPower(world);
      for (const player of world.online) {
        player.send('31.53', {
          noticetype: WarNotice.begins,
          parm1: Phase.ClanBattleStat_RacingBegin,
        });
      }
      tellPhase(world, isOver ? 0 : News.fight);
    },
    closed(world, { began, isOver }) {
      // The day comes from the beginning of the closed phase, not from the current time. If the
      // server catches up days later, `phaseOf` doesn't show the war as just over.
      end(world, dayOf(began), isOver);
      tellPhase(world);
    },
  },
);

// ---- state --------------------------------------------------------------------------------------

const phases = {
  signUp: Phase.ClanBattleStat_SignBegin,
  lineUp: Phase.ClanBattleStat_Formation,
  fight: Phase.ClanBattleStat_RacingBegin,
};
function phaseOf(world: World): number {
  const { name } = season.now(world);
  if (name !== 'closed') return phases[name];
  const isOver = war(world).day === world.today;
  return isOver ? Phase.ClanBattleStat_RacingEnd : Phase.ClanBattleStat_Nothing;
}

/**
 * Builds "31.51" from what exists: guild data need a guild that has signed up, and the player's
 * own data also need a warrior. `baseinfo` is there in any case, so players without a guild still
 * learn the phase. The protection time is 0 unless a war has begun, as `end` sets `began` back to
 * 0.
 */
function mainOf(player: Player): Given<pbCLanBattleMainUI> {
  const { world } = player;
  const guild = guildOf(player);
  const side = guild && sideOf(world, guild.id);
  const warrior = warriorOf(player);
  return {
    ...(side && {
      claninfo: {
        clanid: guild.id,
        clanname: guild.name,
        zoneid: guild.zone,
        lv: guild.level,
        point: side.points,
        area: side.area,
        fightscore: guildPower(world, guild),
        occupyclanname: side.beatenBy,
      },
    }),
    ...(side && warrior && { playerinfo: shownWarrior(world, warrior) }),
    baseinfo: {
      nowstat: phaseOf(world),
      season: war(world).season,
      protectendtime: war(world).isOn && war(world).began ? protectedUntil(world) : 0,
    },
  };
}

function tellPhase(world: World, news = 0) {
  for (const player of world.online) {
    // Only the code is given here; the body comes from `mainOf`, which the feature registers for
    // it. State must therefore be changed before this call.
    player.resend('31.51');
    if (news && isOpen(player, FunctionID.FID_CBattle)) player.send('2.28', { nID: news });
  }
}
const tellGuild = (world: World, guild: Guild) => {
  for (const member of membersOf(world, guild)) member.resend('31.51');
};

// ---- requests -----------------------------------------------------------------------------------

function signUpFor(player: Player) {
  const { world } = player;
  const guild = guildOf(player) ?? refuse(ResultCode.noGuild);
  // The first check that fails decides the code. A member who is no officer is told so even when
  // signing up is closed.
  if (!isOfficer(player)) refuse(ResultCode.noOfficer);
  if (season.now(world).name !== 'signUp') refuse(ResultCode.notNow);
  if (sideOf(world, guild.id)) refuse(ResultCode.signedUp);
  const { warMembers, warPower, warGifts } = GameValue;
  if (guild.members.length < GlobalID.getVal(warMembers)) refuse(ResultCode.fewMembers);
  if (guildPower(world, guild) < GlobalID.getVal(warPower)) refuse(ResultCode.tooWeak);
  if (giftsThisWeek(world, guild) < GlobalID.getVal(warGifts)) refuse(ResultCode.fewGifts);
  signUp(world, guild);
  // Comes after `signUp`, so that the members' messages already contain the side of their guild.
  tellGuild(world, guild);
}

/** Error code if a player can't take part, otherwise undefined. */
function entryError(player: Player): number | undefined {
  // Returns the code instead of refusing, because `lineUpSaved` uses it as a question: a line-up
  // can be saved at any time, and a missing war must not turn that into an error.
  const { world } = player;
  if (season.now(world).name === 'closed') return ResultCode.notNow;
  const side = sideOf(world, guildIdOf(player));
  if (!side) return ResultCode.notSignedUp;
  if (side.beatenBy) return ResultCode.guildIsOut;
  return hasOwnLineUp(player, LINE_UP) ? undefined : ResultCode.noLineUp;
}

/**
 * Players can still join during the war. Those who have just saved their line-up take part already.
 */
function takePart(player: Player) {
  const hindrance = entryError(player);
  if (hindrance) refuse(hindrance);
  // An existing warrior is kept, so asking again resets neither points nor life.
  if (!warriorOf(player)) addWarrior(player);
}

/**
 * Acts of the fight get their warrior here. The phase is checked separately, because warriors can
 * exist as early as the sign-up phase, when nobody may sail or attack yet.
 */
const own = (player: Player): Warrior => {
  if (season.now(player.world).name !== 'fight') refuse(ResultCode.notNow);
  return warriorOf(player) ?? refuse(ResultCode.notIn);
};

function reviveNow(player: Player, kind: number) {
  const warrior = own(player);
  if (kind === WarRevival.free) {
    // The raised count is compared: with a limit of 3, the third revival passes and the fourth is
    // refused.
    if (++warrior.revivals > GlobalID.getVal(GameValue.warRevivals)) refuse(ResultCode.noneFree);
  } else if (kind === WarRevival.item) {
    take(player, [[GlobalID.getVal(GameValue.warRevivalItem), 1]], ResultCode.noItem);
  } else if (kind === WarRevival.ingots) {
    take(player, [[Resource.INGOTS, GlobalID.getVal(GameValue.warRevivalPrice)]], ResultCode.poor);
  } else refuse(ResultCode.wrong);
  revive(player.world, warrior);
}

/**
 * The parameters have no fixed meaning. `parm1`, for example, is a tile in one request and the
 * kind of revival in another.
 */
type Act = (player: Player, asked: pbClanBattleQuery) => void;
/** Result code for a fight lost against a guard. */
const LOST = 60;

/**
 * Requests that are answered by messages of their own. Ships that sail, revive or give up are seen
 * by everybody in the area.
 */
const questions: Record<number, Act> = {
  [Ask.main]: (player) => player.resend('31.51'),
  [Ask.battlefield](player) {
    // `||` also refuses an area of 0, which `tellAll` treats as no area, too.
    const area = seaFor(player, 0) || refuse(ResultCode.noArea);
    player.send('31.54', battlefieldOf(player, area));
  },
  [Ask.rivals]: sendRivals,
  [Ask.player]: (player, { parm64_1 }) => sendPlayer(player, parm64_1),
  [Ask.tile](player, { parm1: tile }) {
    const area = seaFor(player, 0);
    // Has to be checked before `sendIsland`, which takes it for granted that the island exists.
    if (!islandAt(player.world, area, tile)) refuse(ResultCode.noField);
    sendIsland(player, area, tile);
  },
  [Ask.ranks]: (player, { parm1 }) => sendRanks(player, parm1),
  [Ask.fights](player, { parm2, parm64_1 }) {
    // Any `parm2` but 0 asks for deeds, and `parm64_1` is then ignored.
    if (parm2) sendDeeds(player, parm2);
    else sendReports(player, parm64_1);
  },
  [Ask.march]: (player, { rep_parm32_1: way }) => sail(player.world, own(player), way),
  [Ask.revive]: (player, { parm1 }) => reviveNow(player, parm1),
  [Ask.giveUp]: (player) => giveUp(player.world, own(player)),
  /** The recording of the fight is the answer. */
  [Ask.attackPlayer](player, { parm64_1 }) {
    attack(player.world, own(player), war(player.world).warriors[parm64_1]);
  },
  [Ask.attackGuard](player, { querytype }) {
    const warrior = own(player);
    const pause = pauseBeforeGuard(player.world, warrior);
    if (pause) {
      // Sent directly instead of through `refuse`, because the client also needs the length of the
      // pause.
      player.send('31.50', { retcode: ResultCode.tooSoon, parm1: pause });
      return;
    }
    // The fight has taken place in either case; the code only tells how it ended.
    const retcode = attackGuard(player.world, warrior) ? 0 : LOST;
    player.send('31.50', { retcode, querytype });
  },
};

/** Requests that are answered by "31.50". */
const acts: Record<number, Act> = {
  [Ask.signUp]: signUpFor,
  [Ask.lineUp]: takePart,
  [Ask.hurry](player) {
    const one = own(player);
    hurry(player.world, one);
    const price = GlobalID.getVal(GameValue.warHurryPrice);
    take(player, [[Resource.INGOTS, price]], ResultCode.poor);
  },
};
settles(COMBAT_TYPE, () => '');

export const feature: Feature = {
  opensWith: FunctionID.FID_CBattle,
  phases: { guildWar: season.next },
  atLogin: { '31.51': mainOf },
  /** After a war, the phase stays "over" until midnight. */
  newDay: (player) => player.resend('31.51'),

  /**
   * Saving the line-up is enough to take part, because the connection may be lost before the client
   * can ask for it.
   */
  lineUpSaved(player, kind) {
    if (kind !== LINE_UP || !isOpen(player, FunctionID.FID_CBattle)) return;
    // An obstacle is passed over in silence. The check also keeps `takePart` from refusing.
    if (!entryError(player)) takePart(player);
  },

  tick(world) {
    // Comes first, so that the rest of the tick sees the phase that is valid now. When the war
    // ends in this call, the next line stops the work on warriors.
    season.goOn(world);
    if (season.now(world).name !== 'fight') return;
    const all = Object.values(war(world).warriors);
    for (const warrior of all) {
      // Finished before the energy update, so that a warrior whose act ends now is judged by the
      // new state.
      if (isBusy(warrior) && warrior.until <= world.now) finish(world, warrior);
      // Updates fall on seconds divisible by 10, such as 1200 and 1210. If a tick misses one,
      // nothing is lost, because energy is worked out from the time and not counted up here.
      if (isIdle(warrior) && world.now % ENERGY_UPDATE_INTERVAL === 0) tellEnergy(world, warrior);
    }
    // Pays for all full minutes since the last payment, so a late tick loses none: after 130
    // seconds it pays twice and leaves 10 seconds for later.
    payIslands(world);
    decideAll(world);
    chat(world);
  },

  requests: {
    '31.49': answeredBy(
      '31.50',
      (retcode, { querytype }) => ({ retcode, querytype }),
      (player, asked) => {
        const { querytype } = asked;
        const question = questions[querytype];
        if (question) {
          question(player, asked);
          // Without a result, no "31.50" follows the messages that the question has sent itself.
          return undefined;
        }
        const act = acts[querytype] ?? refuse(ResultCode.wrong);
        act(player, asked);
        return { retcode: 0, querytype };
      },
    ),
  },
};
