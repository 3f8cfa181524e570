/** Turns the player's heroes into fighters. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { amuletSkills } from '#logic/entity/amulets';
import { descentAt } from '#logic/entity/assists';
import { beastSkills } from '#logic/entity/beasts';
import { campBonus } from '#logic/entity/campBonus';
import { cubeSkills } from '#logic/entity/cubes';
import { skillsOf } from '#logic/entity/heroSkills';
import { strengthOf } from '#logic/entity/heroStrength';
import { pageSkills } from '#logic/entity/inscriptions';
import { insightSkills } from '#logic/entity/insights';
import { artOf } from '#logic/entity/rise';
import { talentSkills } from '#logic/entity/talents';
import { pairsOf } from '#utils/pairs';
import { role } from '../core/accounts';
import type { Player } from '../feature';
import { headOf, wornFrame } from '../features/looks';
import { wornSkin } from '../features/skins';
import type { Assist, Fighter, Team } from '../fight/teams';
import { type Hero, templateOf } from './heroes';
import { lordIn, placedIn, waitingIn } from './lineUps';
import { backerOf, lordOf } from './lords';

/** A probability of 1 in the tables. */
const UNIT = 10000;

/** A member of a team that a mode has assembled. */
export interface Placed {
  hero: Hero;
  place: number;
  /** Remaining life as a share. Heroes without life don't fight. */
  life?: number;
  /** The owner of a hired hero. */
  owner?: Player;
  /** Attributes of a hero without an owner, to whom no player's bonuses apply. */
  attrs?: readonly Attr[];
}

/**
 * One of the player's line-ups. In a duel, bonuses that only apply against players are included.
 */
export function teamOf(player: Player, lineUp: number, isDuel = false): Team {
  const [placed, waiting] = [placedIn(player, lineUp), waitingIn(player, lineUp)];
  return teamWith(player, placed, lordIn(player, lineUp), isDuel, waiting);
}

/** The same for heroes chosen by a mode, such as wounded or hired ones. */
export function teamWith(
  player: Player,
  placed: readonly Placed[],
  lord = 0,
  isDuel = false,
  waiting: readonly { hero: Hero; slot: number }[] = [],
): Team {
  const { name: playername, level, sex: playersex } = role(player);
  const able = placed.filter(({ life = 1 }) => life > 0);
  const bonus = campBonus(able.map(({ hero }) => campOf(hero)));
  return {
    fighters: able.map((one) => fighterOf(one.owner ?? player, one, bonus, isDuel)),
    assists: waiting.map(({ hero, slot: place }) => ({
      ...fighterOf(player, { hero, place }, bonus, isDuel),
      ...comingOf(hero),
    })),
    lord: backerOf(player, lordOf(player, lord)),
    side: {
      onlyid: player.id,
      playername,
      playersex,
      level,
      headid: headOf(player),
      headframeid: wornFrame(player),
    },
  };
}

const campOf = (hero: Hero) => hero.gmgradelev || templateOf(hero).fakecamp;

function fighterOf(
  player: Player,
  { hero, place, life, attrs: given }: Placed,
  bonus: readonly Attr[],
  isDuel: boolean,
): Fighter {
  const { cardid: template, lev: level, task = 0, gmgradelev: camp } = hero;
  const grown = given ? { hero } : player.world.features.grown(player, hero, isDuel);
  const own = given ? [...given] : strengthOf(grown);
  const attrs = AttrKind.GetPercentAbiIntoFinal(AttrKind.AddAttrsByArray(own, bonus));
  const others = [
    pageSkills(grown.page ?? []),
    talentSkills(hero.vtalentid ?? []),
    grown.beast ? beastSkills(grown.beast) : '',
    cubeSkills(hero.cube ?? []),
  ];
  const worn = [...amuletSkills(hero.amulets ?? []), ...insightSkills(hero.xindeinfos ?? [])];
  const skills = [
    ...skillsOf(hero, templateOf(hero)),
    ...(grown.skills ?? []),
    ...others.flatMap(pairsOf),
    ...worn,
  ];
  const art = artOf(templateOf(hero), task);
  const skin = wornSkin(player, hero);
  const looks = { ...(skin && { skin }), ...(life && { life }) };
  return { template, level, place, attrs, skills, art, task, camp, ...looks };
}

/** Chance and effect of an assist's entrance. */
function comingOf({ assistfightinfo }: Hero): Pick<Assist, 'chance' | 'entrance'> {
  const { assistlevel = 1, skills: [lent] = [] } = assistfightinfo ?? {};
  return {
    chance: descentAt(assistlevel)!.Probability / UNIT,
    entrance: lent && [lent.skillid, lent.level],
  };
}
