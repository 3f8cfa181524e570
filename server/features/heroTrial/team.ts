/** Who fights in the trials beside a new hero, and against whom. */

import { five, placesOf, regularOn } from '#balance';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { strengthOf } from '#logic/entity/heroStrength';
import { guestsOf, helpOf, type Lent, leadOf, MAX_IN_TRIAL } from '#logic/entity/heroTrial';
import { whyNot } from '#logic/entity/joining';
import type { Row } from '#logic/tables/CmnTable';
import type { stBaseItemInfo } from '#netData';
import { role } from '../../core/accounts';
import { type Player, refuse } from '../../feature';
import { monster, type Team } from '../../fight/teams';
import { familyOf, type Hero, heroes, templateOf } from '../../player/heroes';
import { joinerOf, placedIn, powerOf, train } from '../../player/lineUps';
import { daysHere, serverDay } from '../../player/role';
import { type Placed, teamWith } from '../../player/team';

/** How requests of both trials end. */
export const TrialEnd = {
  closed: 1,
  wrongStage: 3,
  wrongPlace: 5,
  twice: 6,
  noLord: 7,
  begun: 8,
  noHero: 9,
  nobody: 10,
  notYet: 11,
  wrongLevel: 12,
  noGuild: 13,
  busy: 14,
} as const;

const MAIN = 0;
const PLACES = 9;
const LORDS_PLACE = -1;
/** The number of heroes who are lent. */
const LENT = -1;

type Stage = Pick<Row<'shilianins_cp'>, 'preCard' | 'helpCard' | 'pCard'>;

/** Refuses a team without the stage's own hero, or with places that don't exist or are taken twice. */
function checkPlaces(lead: ReturnType<typeof leadOf>, wanted: readonly stBaseItemInfo[]) {
  const places = wanted.map(({ itemcount }) => itemcount);
  if (!wanted.length) refuse(TrialEnd.nobody);
  if (places.includes(LORDS_PLACE)) refuse(TrialEnd.noLord);
  const isPlace = (place: number) => place >= 0 && place < PLACES;
  if (wanted.length > MAX_IN_TRIAL || !places.every(isPlace)) refuse(TrialEnd.wrongPlace);
  if (new Set(places).size < places.length) refuse(TrialEnd.wrongPlace);
  if (!wanted.some(({ itemid }) => itemid === lead.template)) refuse(TrialEnd.noHero);
  if (wanted.find(({ itemcount }) => itemcount === lead.place)?.itemid !== lead.template) {
    refuse(TrialEnd.wrongPlace);
  }
}

/** The team that somebody wants to send into a stage: each entry a hero's template and his place. */
export function teamFor(player: Player, stage: Stage, wanted: readonly stBaseItemInfo[]): Team {
  const lead = leadOf(stage);
  checkPlaces(lead, wanted);
  const lent = [lead, ...guestsOf(stage)];
  const placed = wanted.map(({ itemid, itemcount: place }): Placed => {
    const own = itemid === lead.template ? undefined : ownHero(player, itemid);
    const offered = lent.find(({ template }) => template === itemid);
    const guest = offered && lentHero(player, offered);
    // Of two copies the stronger one fights.
    if (own && !(guest && scoreOf(guest.attrs) > powerOf(player, own))) return { hero: own, place };
    return { ...(guest ?? refuse(TrialEnd.noHero)), place };
  });
  if (new Set(placed.map(({ hero }) => familyOf(hero))).size < placed.length) {
    refuse(TrialEnd.twice);
  }
  return withHelp(player, teamWith(player, placed));
}

/** Who has the new hero himself has a stronger team. */
function withHelp(player: Player, team: Team): Team {
  const help = helpOf(heroes(player).all.map(({ cardid }) => cardid));
  if (!help) return team;
  const fighters = team.fighters.map((one) => ({
    ...one,
    skills: [...one.skills, [help.buffid, help.Lev] as const],
  }));
  return { ...team, fighters };
}

/** The strongest of his own with this template. */
function ownHero(player: Player, template: number): Hero | undefined {
  const able = heroes(player).all.filter(
    (hero) => hero.cardid === template && !whyNot(joinerOf(player, hero), []),
  );
  for (const hero of able) train(player, hero);
  return able.sort((one, other) => powerOf(player, other) - powerOf(player, one))[0];
}

function lentHero(player: Player, { template: cardid, level }: Lent) {
  const hero = { cardonlyid: LENT, cardid, lev: level || role(player).level };
  return { hero: { ...hero, insqua: templateOf(hero).star }, attrs: usual(player) };
}

const scoreOf = (attrs: readonly Attr[]) => AttrKind.GetFightScoreByAttrArray(attrs);

/** Who is lent is as strong as the heroes of the main line-up are on average. */
function usual(player: Player): Attr[] {
  const all = placedIn(player, MAIN).map(({ hero }) =>
    strengthOf(player.world.features.grown(player, hero)),
  );
  return AttrKind.AddAttrsByArray([], all.flat()).map((sum) => ({
    ...sum,
    value: sum.value / all.length,
  }));
}

/** Whom a regular player beats half of the time who has been here as long as this one, or as much of them. */
export function foesFor(player: Player, force: number): Team {
  const day = Math.min(serverDay(player.world), daysHere(player) + 1);
  return {
    fighters: placesOf(five(regularOn(day), force)).map(([id, place]) => monster(id, place)),
  };
}
