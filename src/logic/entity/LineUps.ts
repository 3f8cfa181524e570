/**
 * The player's line-ups as sent by the server: positions of the heroes for each kind of fight, and
 * their power. Kinds are those of `CardFormatDefine`.
 *
 *   lineUps.of(CardFormatDefine.CardFormatDefine_Normal).heroes // the campaign's heroes, by position
 *   lineUps.kindsWith(hero.OId)                                 // where a hero is needed
 */

import type {
  pbAssistFightUnit,
  pbFormation,
  pbFormationTeam,
  pbFormationUnitDB,
  stSyncFightScore,
} from '#netData';

export interface LineUp {
  /** By position on the battlefield, from 0 to 8. */
  heroes: Readonly<Record<number, pbFormationUnitDB>>;
  /** Substitutes by slot. */
  assists: Readonly<Record<number, pbAssistFightUnit>>;
  /** 0 for none. */
  lord: number;
  array: number;
  /** See the table "zhenxing_cp"; 0 before the first save. */
  shape: number;
}

/**
 * Kinds from this one on belong to modes in which heroes stay wounded, in the order of
 * `FullFormationDef`.
 */
export const OF_MODES = 10_000;

const EMPTY: LineUp = { heroes: {}, assists: {}, lord: 0, array: 0, shape: 0 };

/** Object ids by line-up, because long lists ask for them for each of their heroes. */
const members = new WeakMap<LineUp, readonly number[]>();

class LineUps {
  /** Object ids of the heroes in the open editor, saved or not. */
  chosen: readonly number[] = [];

  private all: readonly LineUp[] = [];
  /** Line-ups of modes in which heroes stay wounded. */
  private readonly ofModes = new Map<number, LineUp>();
  private scores: readonly number[] = [];
  private topScores: readonly number[] = [];

  // ---- messages ---------------------------------------------------------------------------------

  /** Replaces all line-ups; they are sent in order of their kinds. */
  sync({ teams }: pbFormation) {
    this.all = teams.map(read);
  }
  syncOfMode(kind: number, lineUp: LineUp) {
    this.ofModes.set(kind, lineUp);
  }
  /** Removes a hero from all line-ups. */
  leave(hero: number) {
    this.all = this.all.map((lineUp) => without(lineUp, hero));
    for (const [kind, lineUp] of this.ofModes) this.ofModes.set(kind, without(lineUp, hero));
  }
  /** Current and highest power of the line-ups. */
  syncScores({ scores, topscores }: stSyncFightScore) {
    this.scores = scores;
    this.topScores = topscores;
  }

  // ---- queries ----------------------------------------------------------------------------------

  of(kind: number): LineUp {
    return this.all[kind] ?? this.ofModes.get(kind) ?? EMPTY;
  }
  /** Object ids of all heroes in a line-up, including substitutes. */
  idsIn(kind: number): readonly number[] {
    const lineUp = this.of(kind);
    const ids = members.get(lineUp) ?? idsOf(lineUp);
    members.set(lineUp, ids);
    return ids;
  }
  /** The kinds of line-ups that contain a hero. */
  kindsWith(hero: number): number[] {
    const kinds = [...this.all.keys(), ...this.ofModes.keys()];
    return kinds.filter((kind) => this.idsIn(kind).includes(hero));
  }

  /** The kinds of line-ups led by a lord. */
  kindsOf(lord: number): number[] {
    return [...this.all.keys()].filter((kind) => this.of(kind).lord === lord);
  }

  /**
   * Whether a hero is in a line-up, or in any if no kind is given. Includes heroes in the open
   * editor.
   */
  has(hero: number, kind?: number): boolean {
    if (this.chosen.includes(hero)) return true;
    return kind === undefined ? this.kindsWith(hero).length > 0 : this.idsIn(kind).includes(hero);
  }
  isAssist(hero: number): boolean {
    return this.all.some(({ assists }) =>
      Object.values(assists).some(({ cardonlyid }) => cardonlyid === hero),
    );
  }

  scoreOf(kind: number): number {
    return this.scores[kind] ?? 0;
  }
  /** The highest power that a line-up ever had. */
  topScoreOf(kind: number): number {
    return this.topScores[kind] ?? 0;
  }
  /** The highest power that any line-up ever had. */
  get topScore(): number {
    return Math.max(0, ...this.topScores);
  }
}

function read(team: pbFormationTeam): LineUp {
  return {
    heroes: Object.fromEntries(team.infos.map((unit) => [unit.postype, unit])),
    assists: Object.fromEntries(team.afinfos.map((unit) => [unit.afpostype, unit])),
    lord: team.godweapon,
    array: team.zhenfatype,
    shape: team.zhenxingindex,
  };
}

const idsOf = ({ heroes, assists }: LineUp): number[] =>
  [...Object.values(heroes), ...Object.values(assists)].map((one) => one.cardonlyid);

function without(lineUp: LineUp, hero: number): LineUp {
  const others = <Unit extends { cardonlyid: number }>(units: Readonly<Record<number, Unit>>) =>
    Object.fromEntries(Object.entries(units).filter(([, unit]) => unit.cardonlyid !== hero));
  return { ...lineUp, heroes: others(lineUp.heroes), assists: others(lineUp.assists) };
}

export const lineUps = new LineUps();
