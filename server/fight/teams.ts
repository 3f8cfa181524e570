/** Who fights: plain data, so that it can be stored. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { monstersIn } from '#logic/entity/monsters';
import { teamOfRival } from '#logic/entity/rivalTeams';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbFightSideInfo } from '#netData';
import { pairsOf } from '#utils/pairs';

export interface Fighter {
  /** A row of `cards_cp` or, from a million on, of `guaiwu_cp`. */
  template: number;
  level: number;
  /** 0 to 2 are the front, 3 to 5 the middle, 6 to 8 the back. */
  place: number;
  attrs: readonly Attr[];
  /** Each an id and a level; the first is the rage skill. */
  skills: readonly (readonly [id: number, level: number])[];
  /** What one who has risen casts when his energy is full. */
  art?: readonly [id: number, level: number] | undefined;
  /** The camp that the player has chosen for his leader. */
  camp?: number | undefined;
  /** The skin that he wears. */
  skin?: number | undefined;
  /** The star tasks that are done, each a bit. */
  task?: number;
  /** What is left of the life of one who comes wounded, as a share. */
  life?: number;
}

/** Who stands behind his team. Nobody can strike him, and he is as strong as they are on average. */
export interface Backer {
  /** A lord's id. */
  template: number;
  level: number;
  /** Each round he casts the next of these, an id and a level each. */
  casts: readonly (readonly [id: number, level: number])[];
  /** What helps them all the time. */
  passives: readonly (readonly [id: number, level: number])[];
}

/**
 * Who waits beside the battlefield to take the place of one who falls; until then his place is the slot in which he waits.
 * He is as strong as he and those whom he helps are on average.
 */
export interface Assist extends Fighter {
  /** How likely he is to come each time, as a share. */
  chance: number;
  /** What he casts when he comes. */
  entrance?: readonly [id: number, level: number] | undefined;
}

export interface Team {
  fighters: readonly Fighter[];
  assists?: readonly Assist[];
  lord?: Backer | undefined;
  /** Players have a name; monsters are called after the fight. */
  side?: Given<pbFightSideInfo>;
}

/** The monsters of a fight, as `shuaguai_cp` places them. */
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
  /** How many times as strong he is as the table has him. */
  grown?: number;
}

/**
 * Somebody whom only a table knows, among the monsters that it places for him: "10000451_0|10000452_4". He has a name, so
 * a fight against him is a duel.
 */
export function botTeam(cards: string, who: Bot): Team {
  return {
    // Nobody's heroes are above his own level.
    fighters: teamOfRival(cards, who.head ?? 0).map((one) => {
      const { attrs, ...as } = monster(one.monster, one.place);
      return { ...as, attrs: stronger(attrs, who.grown), template: one.id, level: who.level };
    }),
    side: {
      playername: who.name,
      level: who.level,
      headid: who.head ?? 0,
      fightscore: who.power ?? 0,
    },
  };
}

/** Nobody gets faster by that. */
const stronger = (attrs: readonly Attr[], times = 1): readonly Attr[] =>
  attrs.map(({ type, value }) => ({
    type,
    value: type === AttrKind.ATAT_Speed ? value : Math.round(value * times),
  }));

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
