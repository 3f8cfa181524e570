/** Attacks on towns, by players and by residents. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Given, pbSFFightRet, pbSFSingleReport } from '#netData';
import type { Pair } from '#utils/pairs';
import { RichTextUtils } from '#utils/RichTextUtils';
import { HOUR } from '#utils/seconds';
import { fullName, role, withNamesNow } from '../../core/accounts';
import { ofPlayer, type Player } from '../../feature';
import type { Team } from '../../fight/teams';
import { give, itemsIn } from '../../goods';
import { oneOf } from '../../luck';
import { fightNow } from '../../player/fights';
import { lordIn, placedIn, powerIn, waitingIn } from '../../player/lineUps';
import { sendMail } from '../../player/mail';
import { teamWith } from '../../player/team';
import { isResident } from '../../residents';
import {
  camp,
  canBeRobbed,
  freeLineUp,
  heldTowns,
  holdingOf,
  occupy,
  rowOf,
  shownTown,
  TO_TOWNS,
  takeFrom,
  tellChange,
  townsOf,
  vacate,
} from './towns';

const [POINTS, MEDALS] = [53, 701064];
const WON: Pair[] = [
  [POINTS, 2],
  [MEDALS, 10],
];
const LOST: Pair[] = [[POINTS, 1]];

/** Unit of the share that robbers take, which is stored in ten-thousandths. */
const UNIT = 10_000;

// ---- reports ------------------------------------------------------------------------------------

const MAX_REPORTS = 10;
const Event = { attacked: 0, wasAttacked: 1 } as const;

const reports = ofPlayer(
  'territoryReports',
  { all: [] as Given<pbSFSingleReport>[], count: 0, isNew: false },
  (player, { all, count, isNew }, before) => {
    if (before?.count === count) return;
    player.send('31.219', {
      logs: withNamesNow(player.world, 'thename', all),
      towho: player.id,
      hasnew: isNew,
    });
  },
);

function note(player: Player, report: Given<pbSFSingleReport>) {
  const own = reports(player);
  own.all = [...own.all, { ...report, thetime: player.world.now }].slice(-MAX_REPORTS);
  own.count++;
  own.isNew = report.eventtype === Event.wasAttacked;
}
export function markReportsRead(player: Player) {
  reports(player).isNew = false;
}

// ---- fights ----------------------------------------------------------------------------------

/** The owner's heroes in a town that can still fight, and their places. */
function garrisonOf(owner: Player, town: number): { team: Team; places: number[] } {
  const held = holdingOf(owner.world, town)!;
  const all = placedIn(owner, held.lineUp).map((unit) => ({
    ...unit,
    life: held.wounds[unit.place] ?? 1,
  }));
  const able = all.filter(({ life }) => life > 0);
  const [lord, waiting] = [lordIn(owner, held.lineUp), waitingIn(owner, held.lineUp)];
  return {
    team: teamWith(owner, able, lord, true, waiting),
    places: able.map(({ place }) => place),
  };
}

/** The winner takes a share of the store and, with `stays`, the town as well. */
export function attack(player: Player, town: number, stays: boolean, lineUp = TO_TOWNS) {
  const { world } = player;
  const held = holdingOf(world, town);
  const owner = held && world.player(held.owner);
  const garrison = owner && garrisonOf(owner, town);
  const { win, left, record } = fightNow(player, rowOf(town).insid, {
    lineUp,
    ...(garrison && { foes: garrison.team }),
  });
  let loot: Pair[] = [];
  if (held && win) {
    const share = GlobalID.getVal(GameValue.townLoot) / UNIT;
    if (canBeRobbed(held)) loot = takeFrom(world, town, share);
    held.robbed++;
    held.wounds = {};
  } else if (held) {
    for (const [at, place] of garrison!.places.entries()) held.wounds[place] = left[1][at] ?? 0;
  }
  noteAttack(player, owner, town, win, loot);
  if (win && stays) {
    if (owner) replaceOwner(owner, town, player);
    occupy(player, town, lineUp);
  }
  if (owner) tellChange(owner, town);
  return { win, record, goods: [...loot, ...(win ? WON : LOST)] };
}

/** Adds a report for both sides. */
function noteAttack(
  player: Player,
  owner: Player | undefined,
  town: number,
  win: boolean,
  loot: readonly Pair[],
) {
  const where = { areaid: rowOf(town).type, cityid: town, itms: itemsIn(loot) };
  const foe = owner ? fullName(owner) : '';
  note(player, { eventtype: Event.attacked, thename: foe, iswin: win, ...where });
  if (!owner) return;
  note(owner, {
    eventtype: Event.wasAttacked,
    thename: fullName(player),
    iswin: !win,
    ...where,
  });
}

/** Replaces the owner of a town, and sends what wasn't collected yet. */
function replaceOwner(owner: Player, town: number, winner: Player) {
  const goods = vacate(owner.world, town);
  if (isResident(owner)) return;
  const left = goods.length ? '，没收走的东西都在这里' : '';
  sendMail(owner, {
    title: '领地换人了',
    text: `${RichTextUtils.escape(role(winner).name)}住进了${rowOf(town).name}${left}。\n门我修好了，什么时候去要回来？\n牛烈`,
    goods,
  });
}

/** Attacks a town and returns the record for the client. */
export function attackAndTell(player: Player, town: number, stays: boolean): Given<pbSFFightRet> {
  const { record, goods } = attack(player, town, stays);
  give(player, goods);
  return {
    towho: player.id,
    result: record,
    city: shownTown(player, town),
    gotitems: itemsIn(goods),
  };
}

// ---- attacks by residents --------------------------------------------------------------------

/**
 * Residents leave a town alone for this many seconds after their last attack, and after the owner
 * has collected.
 */
const ATTACK_INTERVAL = 4 * HOUR;
const visits = ofPlayer('territoryVisits', { last: 0 });
/**
 * Residents attack players whose power is similar to theirs: the ratio of their own power to the
 * town's.
 */
const POWER_RATIO = { from: 0.5, to: 1.2 };

/** Lets a resident attack a player's town. Returns false if there is none to attack. */
export function attackPlayer(resident: Player): boolean {
  const { world } = resident;
  const canVisit = (town: number) => {
    const held = holdingOf(world, town)!;
    const owner = world.player(held.owner)!;
    if (isResident(owner) || camp(owner).safe > world.now) return false;
    const share = powerIn(resident, 0) / Math.max(1, powerIn(owner, held.lineUp));
    const isFresh =
      world.isRecent(held.since, ATTACK_INTERVAL) ||
      world.isRecent(visits(owner).last, ATTACK_INTERVAL);
    return !isFresh && share > POWER_RATIO.from && share < POWER_RATIO.to;
  };
  const targets = world.look(() => heldTowns(world).filter(canVisit));
  if (!targets.length) return false;
  const town = oneOf(targets);
  visits(world.player(holdingOf(world, town)!.owner)!).last = world.now;
  const stays = !townsOf(resident).length && !!freeLineUp(resident);
  attack(resident, town, stays, 0);
  return true;
}
