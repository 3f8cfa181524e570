/** The teams of trials: the new hero with others, and their opponents. */

import { five, placesOf, regularOn } from '#balance';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { strengthOf } from '#logic/entity/heroStrength';
import { guestsOf, helpOf, type Lent, leadOf, MAX_IN_TRIAL } from '#logic/entity/heroTrial';
import { whyNot } from '#logic/entity/joining';
import type { Row } from '#logic/tables/CmnTable';
import type { stBaseItemInfo } from '#netData';
import { interpolate } from '#utils/interpolate';
import { role } from '../../core/accounts';
import { type Player, refuse } from '../../feature';
import { monster, type Team } from '../../fight/teams';
import { familyOf, type Hero, heroes, templateOf } from '../../player/heroes';
import { joinerOf, placedIn, powerOf, train } from '../../player/lineUps';
import { daysHere, serverDay } from '../../player/role';
import { type Placed, teamWith } from '../../player/team';

/** Result codes of both trials. */
export const TrialCode = {
  closed: 1,
  wrongStage: 3,
  wrongPlace: 5,
  twice: 6,
  begun: 8,
  noHero: 9,
  nobody: 10,
  notYet: 11,
  wrongLevel: 12,
  noGuild: 13,
  busy: 14,
  noLord: 15,
} as const;

const MAIN = 0;
const PLACES = 9;
const LORDS_PLACE = -1;
/** Id of lent heroes. */
const LENT = -1;

type Stage = Pick<Row<'shilianins_cp'>, 'preCard' | 'helpCard' | 'pCard'>;

/** Refuses teams without the stage's hero, or with invalid or repeated places. */
function checkPlaces(lead: ReturnType<typeof leadOf>, wanted: readonly stBaseItemInfo[]) {
  const places = wanted.map(({ itemcount }) => itemcount);
  if (!wanted.length) refuse(TrialCode.nobody);
  if (places.includes(LORDS_PLACE)) refuse(TrialCode.noLord);
  const isPlace = (place: number) => place >= 0 && place < PLACES;
  if (wanted.length > MAX_IN_TRIAL || !places.every(isPlace)) refuse(TrialCode.wrongPlace);
  if (new Set(places).size < places.length) refuse(TrialCode.wrongPlace);
  if (!wanted.some(({ itemid }) => itemid === lead.template)) refuse(TrialCode.noHero);
  if (wanted.find(({ itemcount }) => itemcount === lead.place)?.itemid !== lead.template) {
    refuse(TrialCode.wrongPlace);
  }
}

/** The player's team for a stage. Each entry has a hero's template and place. */
export function teamFor(player: Player, stage: Stage, wanted: readonly stBaseItemInfo[]): Team {
  const lead = leadOf(stage);
  checkPlaces(lead, wanted);
  const lent = [lead, ...guestsOf(stage)];
  const placed = wanted.map(({ itemid, itemcount: place }): Placed => {
    const own = itemid === lead.template ? undefined : ownHero(player, itemid);
    const offered = lent.find(({ template }) => template === itemid);
    const guest = offered && lentHero(player, offered);
    // If the player owns a copy of a lent hero, the stronger one fights.
    if (own && !(guest && scoreOf(guest.attrs) > powerOf(player, own))) return { hero: own, place };
    return { ...(guest ?? refuse(TrialCode.noHero)), place };
  });
  if (new Set(placed.map(({ hero }) => familyOf(hero))).size < placed.length) {
    refuse(TrialCode.twice);
  }
  return withHelp(player, teamWith(player, placed));
}

/** Players who own the new hero get a bonus for the team. */
function withHelp(player: Player, team: Team): Team {
  const help = helpOf(heroes(player).all.map(({ cardid }) => cardid));
  if (!help) return team;
  const fighters = team.fighters.map((fighter) => ({
    ...fighter,
    skills: [...fighter.skills, [help.buffid, help.Lev] as const],
  }));
  return { ...team, fighters };
}

/** The player's strongest hero with this template. */
function ownHero(player: Player, template: number): Hero | undefined {
  const able = heroes(player).all.filter(
    (hero) => hero.cardid === template && !whyNot(joinerOf(player, hero), []),
  );
  for (const hero of able) train(player, hero);
  return able.sort((one, other) => powerOf(player, other) - powerOf(player, one))[0];
}

function lentHero(player: Player, { template: cardid, level }: Lent) {
  const hero = { cardonlyid: LENT, cardid, lev: level || role(player).level };
  return { hero: { ...hero, insqua: templateOf(hero).star }, attrs: averageAttrs(player) };
}

const scoreOf = (attrs: readonly Attr[]) => AttrKind.GetFightScoreByAttrArray(attrs);

/** Lent heroes have the average strength of the main line-up. */
function averageAttrs(player: Player): Attr[] {
  const all = placedIn(player, MAIN).map(({ hero }) =>
    strengthOf(player.world.features.grown(player, hero)),
  );
  return AttrKind.AddAttrsByArray([], all.flat()).map((sum) => ({
    ...sum,
    value: sum.value / all.length,
  }));
}

/**
 * How much stronger the opponents are than `five` makes them, by the day: from the third week on
 * heroes learn more than their levels show.
 */
const LEARNED = [
  [18, 1],
  [30, 1.2],
  [45, 1.4],
  [60, 1.5],
  [150, 1.5],
  [365, 1.35],
  [730, 1.15],
] as const;

/**
 * Opponents for a regular player who joined at the same time, who wins half of the time with a
 * `force` of 1.3.
 */
export function foesFor(player: Player, force: number): Team {
  const day = Math.min(serverDay(player.world), daysHere(player) + 1);
  const foes = five(regularOn(day), force * interpolate(LEARNED, day));
  return { fighters: placesOf(foes).map(([id, place]) => monster(id, place)) };
}
