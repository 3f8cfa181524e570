/** Information about the war on request: opponents, rankings, deeds and past fights. */

import { fullName } from '../../core/accounts';
import { type Player, refuse, type World } from '../../feature';
import { guildIdOf, guildWith } from '../../guilds';
import { shown } from '../../people';
import { replayId } from '../../player/keptFights';
import { powerIn } from '../../player/lineUps';
import { guildPower } from '../guild/home';
import { headOf, wornTitle } from '../looks';
import { shownWarrior } from './messages';
import { ResultCode } from './results';
import { LINE_UP } from './teams';
import { bestIn, nameOf, ranked, sideOf, sidesIn, war, warriorsOf } from './war';

/** The requested sea if it exists, otherwise the player's own. */
export function seaFor(player: Player, asked: number): number {
  const { world } = player;
  // Zero comes back when the player's guild has not signed up or has no sea yet. Since seas are
  // numbered from 1, callers can test the result as a plain condition.
  return war(world).seas[asked] ? asked : (sideOf(world, guildIdOf(player))?.area ?? 0);
}

/**
 * Answers with two lists for one sea: guilds by points, and warriors in the order of bestIn.
 * Without a sea both lists are empty.
 */
export function sendRanks(player: Player, asked: number) {
  const { world } = player;
  const areaid = seaFor(player, asked);
  // Sides waiting for the draw all have area 0, so asking sidesIn for sea 0 would list them as if
  // they shared one.
  const sides = ranked(areaid ? sidesIn(world, areaid) : []);
  // Filtering keeps the order of bestIn, including its rule for ties, and drops warriors who have
  // not scored yet.
  const people = (areaid ? bestIn(world, areaid) : []).filter(({ points }) => points);
  player.send('31.62', {
    areaid,
    clanranks: sides.map(({ guild, points }, place) => ({
      clanid: guild,
      clanname: nameOf(world, guild),
      clanpoint: points,
      clanrank: place + 1,
      fightscore: guildPower(world, guildWith(world, guild)!),
    })),
    playerranks: people.map(({ id, points }) => {
      // This player is the ranked warrior and hides the outer one, who still receives the message.
      const player = world.player(id)!;
      const looks = { titleid: wornTitle(player), headid: headOf(player) };
      const fightscore = powerIn(player, LINE_UP);
      return {
        playeroid: id,
        playername: fullName(player),
        ...looks,
        fightscore,
        playerpoint: points,
      };
    }),
  });
}

const reportsOf = (world: World, id: Player['id']) =>
  war(world).reports.filter((one) => [one.attacker, one.defender].includes(id));

export function sendReports(player: Player, id: Player['id']) {
  const { world } = player;
  const all = reportsOf(world, id);
  // The guild comes from the warrior's entry in this war, not from current membership; 0 stands
  // for someone without an entry.
  const guildFor = (one: Player['id']) => war(world).warriors[one]?.guild ?? 0;
  player.send('31.67', {
    infos: all.map(({ kept, time, area, tile, attacker, defender, win }) => {
      const [attackingPlayer, defendingPlayer] = [world.player(attacker)!, world.player(defender)!];
      return {
        fightlogid: replayId(world, kept),
        fighttime: time,
        area,
        field: tile,
        fightwin: win,
        attackername: fullName(attackingPlayer),
        attackeroid: attacker,
        attackerhead: headOf(attackingPlayer),
        defendername: fullName(defendingPlayer),
        defenderoid: defender,
        defenderhead: headOf(defendingPlayer),
        attackerclanid: guildFor(attacker),
        defenderclanid: guildFor(defender),
      };
    }),
  });
}

export function sendDeeds(player: Player, guild: number) {
  const { world } = player;
  const side = sideOf(world, guild);
  // Points decide the order although they are not sent, so the kill counts need not be descending.
  // A guild that has not signed up gives an empty list.
  const infos = ranked(side ? warriorsOf(world, side) : []).map((warrior) => {
    const player = world.player(warrior.id)!;
    return {
      playername: fullName(player),
      headid: headOf(player),
      playeroid: warrior.id,
      killcnt: warrior.victories,
      botcnt: warrior.guards,
    };
  });
  player.send('31.66', { infos });
}

export function sendRivals(player: Player) {
  const { world } = player;
  const side = sideOf(world, guildIdOf(player)) ?? refuse(ResultCode.notSignedUp);
  // Before the draw the area is 0 for each side, and matching on it would present all waiting
  // guilds as rivals.
  const others = side.area ? sidesIn(world, side.area).filter((one) => one !== side) : [];
  // Sorting in place is harmless here, because filter has already made a new array and the war's
  // own list of sides keeps its order.
  others.sort((a, b) => a.base - b.base);
  const targets = others.map(({ guild: clanid }) => {
    // The guild must exist at this point: sidesIn has left out the dissolved ones.
    const guild = guildWith(world, clanid)!;
    const { name: clanname, level: clanlv, zone: zoneid, members } = guild;
    const fightscore = guildPower(world, guild);
    return { clanid, clanname, clanlv, zoneid, fightscore, clanplayernum: members.length };
  });
  player.send('31.56', { areaid: side.area, targets });
}

export function sendPlayer(player: Player, id: Player['id']) {
  const { world } = player;
  const target = war(world).warriors[id];
  // Code 1 goes out alone, without a target, when the id has no warrior in this war.
  if (!target) player.send('31.57', { thecode: 1 });
  else {
    const thetarget = shownWarrior(world, target);
    player.send('31.57', { thecode: 0, thetarget, tardis: shown(world.player(id)!) });
  }
}
