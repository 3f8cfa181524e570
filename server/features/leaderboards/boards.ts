/**
 * Leaderboards: the strongest and most advanced players, the best heroes of each camp, and the same
 * across cities.
 */

import { RankEm } from '#enmu/rank';
import type { Given, stHumanRankInfo } from '#netData';
import { interpolate } from '#utils/interpolate';
import { fullName, role } from '../../core/accounts';
import type { Feature, Player, World } from '../../feature';
import { guilds, leaderOf } from '../../guilds';
import { everybody, introduced, shown, shownHero } from '../../people';
import { type Hero, heroes, starsOf, templateOf } from '../../player/heroes';
import { idsInLineUp, powerIn, powerOf } from '../../player/lineUps';
import { stagesWon } from '../../player/stages';
import { daysPlayed, isResident } from '../../residents';
import { guildPower } from '../guild/home';
import { ladderOf, seen } from '../ladder/places';
import { type Entry, ranks } from '../rankings';
import { tower } from '../towers/trial';

const LISTED = 50;
const CAMPS = 6;
/**
 * The boards of the camps have consecutive types from here on, so type minus `FIRST_CAMP` is the
 * camp, 0 to 5. Both the registration loop and request 16.13 depend on this.
 */
const FIRST_CAMP = RankEm.RankEm_Wei;

/** Stages that a regular player has won, by days played. */
const STAGES = [
  [0, 0],
  [3, 60],
  [7, 105],
  [14, 190],
  [21, 265],
  [30, 345],
  [45, 510],
  [60, 690],
  [90, 1000],
] as const;
/**
 * Reads the table by days played and rounds to whole stages: day 7 gives 105, and days between two
 * rows give a value between theirs.
 */
const stageOf = (resident: Player) => Math.round(interpolate(STAGES, daysPlayed(resident)));

/** The value that each leaderboard sorts by. */
export const reached: Readonly<Record<number, (player: Player) => number>> = {
  // Line-up 0 is the main one, the same that `bestOfCamp` looks at.
  [RankEm.RankEm_ZhanLi]: (player) => powerIn(player, 0),
  [RankEm.RankEm_Lev]: (player) => role(player).level,
  [RankEm.RankEm_WuJing]: (player) => tower(player).floor,
  // Residents get a value from the table, since it's their days and not fights that count here.
  // Other players are measured by the stages they have won.
  [RankEm.RankEm_ZhengZhan]: (player) => (isResident(player) ? stageOf(player) : stagesWon(player)),
};

export const neighbours = ({ world, zone }: { world: World; zone: number }): Player[] =>
  everybody(world).filter((one) => role(one).zone === zone);

/** Sorts players by value, the best first. Those at 0 are omitted. */
export function best(people: readonly Player[], type: number): Entry[] {
  // `type` must be a key of `reached`. The boards of camps, guilds and the ladder aren't, so they
  // build their entries themselves.
  const entries = people.map((player) => ({ player, value: reached[type]!(player) }));
  return sorted(entries);
}
/**
 * `filter` makes a new array, so sorting leaves the caller's list alone. Equal values keep the
 * order they came in.
 */
const sorted = (entries: readonly Entry[]): Entry[] =>
  entries.filter(({ value }) => value > 0).sort((a, b) => b.value - a.value);

const neighboursOf = (player: Player) =>
  neighbours({ world: player.world, zone: role(player).zone });

for (const type of [RankEm.RankEm_ZhanLi, RankEm.RankEm_Lev, RankEm.RankEm_ZhengZhan]) {
  // The list depends on who asks: only players of the asker's zone are compared, and the best 50
  // remain.
  ranks(type, (_world, asker) => best(neighboursOf(asker), type).slice(0, LISTED));
}

// ---- heroes -------------------------------------------------------------------------------------

/**
 * The player's hero of a camp with the highest power. To be fast, only the one with the most stars
 * and those of the main line-up are compared: only they can be the strongest.
 */
function bestOfCamp(player: Player, camp: number): { hero: Hero; power: number } | undefined {
  // `filter` returns a copy, so the sort below doesn't reorder the player's own heroes.
  const all = heroes(player).all.filter((hero) => templateOf(hero).fakecamp === camp);
  // Stars outweigh levels as long as levels stay below 1000: 5 stars at level 80 make 5080, 4
  // stars at level 200 only 4200.
  const height = (hero: Hero) => starsOf(hero) * 1000 + hero.lev;
  // Undefined if the player has no hero of this camp. The chain below then runs on an empty list
  // and the function returns undefined.
  const [highest] = all.sort((a, b) => height(b) - height(a));
  const fighting = idsInLineUp(player, 0);
  return all
    .filter((hero) => hero === highest || fighting.includes(hero.cardonlyid))
    .map((hero) => ({ hero, power: powerOf(player, hero) }))
    .sort((a, b) => b.power - a.power)[0];
}

for (let camp = 0; camp < CAMPS; camp++) {
  ranks(FIRST_CAMP + camp, (_world, asker) => {
    // `flatMap` lets a player without a hero of this camp drop out by returning an empty array.
    // Each player appears at most once, with the best hero.
    const entries = neighboursOf(asker).flatMap((player): Entry[] => {
      const best = bestOfCamp(player, camp);
      return best ? [{ player, hero: best.hero, value: best.power }] : [];
    });
    return sorted(entries).slice(0, LISTED);
  });
}

// ---- all cities ---------------------------------------------------------------------------------

ranks(RankEm.RankEm_KF_Zhanli, (world) =>
  best(everybody(world), RankEm.RankEm_ZhanLi).slice(0, LISTED),
);

/** Guilds, shown with their leader's portrait. */
ranks(RankEm.RankEm_KF_Clan, (world) => {
  everybody(world);
  const lines = guilds(world).all.flatMap((guild): Given<stHumanRankInfo>[] => {
    // A guild without a leader is left out, because the line takes its id, name and portrait from
    // the leader.
    const leader = leaderOf(world, guild);
    if (!leader) return [];
    const { bodyId } = introduced(leader);
    return [
      {
        szName: fullName(leader),
        szClanName: guild.name,
        guid: leader.id,
        bodyId,
        dwLevel: guild.level,
        dwValue: guildPower(world, guild),
        dwValue2: guild.members.length,
      },
    ];
  });
  // Unlike `sorted`, this keeps guilds whose power is 0.
  return lines.sort((a, b) => b.dwValue! - a.dwValue!).slice(0, LISTED);
});

// The order is that of the ladder and must not be sorted by `dwValue`: a weaker player may well
// stand above a stronger one.
ranks(RankEm.RankEm_KF_Tianti, (world) =>
  ladderOf(world)
    .slice(0, LISTED)
    .map((id) => {
      // For bots, `seen` gives neither `onlyid` nor `headframeid`, so `guid` and the frame stay
      // undefined in their lines.
      const { name, onlyid, lev, fightscore, headid, headframeid, bodyid } = seen(world, id);
      const looks = { headId: headid, headframeid, bodyId: bodyid };
      return { szName: name, guid: onlyid, dwLevel: lev, dwValue: fightscore, ...looks };
    }),
);

export const feature: Feature = {
  requests: {
    /** Sends the hero behind an entry. */
    '16.13'(player, { nType, userOnlyId }) {
      const owner = player.world.player(userOnlyId);
      // The hero is worked out anew from the type and the owner, not looked up in the list sent
      // before. It may therefore differ from that list if the owner's heroes have changed since.
      const best = owner && bestOfCamp(owner, nType - FIRST_CAMP);
      // An unknown owner, or one without a hero of this camp, gets no message at all.
      if (!best) return;
      const info = shownHero(owner, best.hero);
      player.send('16.13', { nType, userOnlyId, info, owner: shown(owner) });
      return undefined;
    },
  },
};
