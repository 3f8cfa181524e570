/** Participants of fights, as plain data that can be stored. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CretKind } from '#enmu/role/CretKind';
import { monstersIn } from '#logic/entity/monsters';
import { attrsOfRival, teamOfRival } from '#logic/entity/rivalTeams';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbFightSideInfo } from '#netData';
import { pairsOf } from '#utils/pairs';

export interface Fighter {
  /** Id in `cards_cp` or, from a million on, in `guaiwu_cp`. */
  template: number;
  level: number;
  /** 0 to 2 are the front row, 3 to 5 the middle, 6 to 8 the back. */
  place: number;
  attrs: readonly Attr[];
  /** Ids and levels. The first one is the rage skill. */
  skills: readonly (readonly [id: number, level: number])[];
  /** The skill that risen heroes cast at full energy. */
  art?: readonly [id: number, level: number] | undefined;
  /** The camp that the player has chosen for the leader. */
  camp?: number | undefined;
  /** Id of the worn skin. */
  skin?: number | undefined;
  /** Bits of the completed star tasks. */
  task?: number;
  /** Remaining life of a wounded fighter, as a share. */
  life?: number;
}

/** A lord behind the team, who can't be struck. Its attributes are the average of the team's. */
export interface Backer {
  /** Id of the lord. */
  template: number;
  level: number;
  /** Skills that are cast in turn, one each round. */
  casts: readonly (readonly [id: number, level: number])[];
  /** Permanent skills. */
  passives: readonly (readonly [id: number, level: number])[];
}

/**
 * Waits beside the battlefield to replace a fallen partner; until then, `place` is the slot. Its
 * attributes are the average of its own and the team's.
 */
export interface Assist extends Fighter {
  /** Chance to replace each fallen partner, as a share. */
  chance: number;
  /** The skill that is cast on entering. */
  entrance?: readonly [id: number, level: number] | undefined;
}

export interface Team {
  fighters: readonly Fighter[];
  assists?: readonly Assist[];
  lord?: Backer | undefined;
  /** Players have a name. Monsters are named after the fight. */
  side?: Given<pbFightSideInfo>;
}

/** The monsters of a fight, placed by `shuaguai_cp`. */
export function monstersOf(insid: number): Team {
  const placed = monstersIn(insid);
  if (!placed.length) throw new Error(`"shuaguai_cp" places nobody in the fight ${insid}`);
  return { fighters: placed.map(([id, place]) => monster(id, place)) };
}

interface Bot {
  name: string;
  level: number;
  head?: number;
  power?: number;
  /** How many times as strong the bot is as in the table. */
  grown?: number;
}

/**
 * The team of an opponent who exists only in a table, with the monsters placed there:
 * "10000451_0|10000452_4". It has a name, so that the fight is a duel.
 */
export function botTeam(cards: string, bot: Bot): Team {
  return {
    // Heroes can't be above their owner's level.
    fighters: teamOfRival(cards, bot.head ?? 0).map((unit) => ({
      template: unit.id,
      level: bot.level,
      place: unit.place,
      attrs: attrsOfRival(unit, bot.grown),
      skills: pairsOf(CretKind.GetCardOrMonLoaderBase(unit.id)!.skills),
    })),
    side: {
      playername: bot.name,
      level: bot.level,
      headid: bot.head ?? 0,
      fightscore: bot.power ?? 0,
    },
  };
}

export function monster(template: number, place: number): Fighter {
  const row = GetLB('guaiwu_cp').getDetail(template)!;
  return {
    template,
    level: row.level,
    place,
    attrs: AttrKind.GetStrToPair(row.attrs),
    skills: pairsOf(row.skills),
  };
}
