/**
 * The player's line-ups as the server tells of them: who stands where for each kind of fight, and how strong they are.
 * Kinds are those of `CardFormatDefine`.
 *
 *   lineUps.of(CardFormatDefine.CardFormatDefine_Normal).heroes // who fights in the campaign, by place
 *   lineUps.kindsWith(hero.OId)                                 // where he is needed
 */

import type {
  pbAssistFightUnit,
  pbFormation,
  pbFormationTeam,
  pbFormationUnitDB,
  stSyncFightScore,
} from '#netData';

export interface LineUp {
  /** By their places on the ground, from 0 to 8. */
  heroes: Readonly<Record<number, pbFormationUnitDB>>;
  /** Those who wait to help, by their slots. */
  assists: Readonly<Record<number, pbAssistFightUnit>>;
  /** 0 for none. */
  lord: number;
  array: number;
  /** See the table "zhenxing_cp"; 0 before the first is saved. */
  shape: number;
}

/** Kinds from this one on are those of modes in which heroes keep their wounds, in the order of `FullFormationDef`. */
export const OF_MODES = 10_000;

const NOBODY: LineUp = { heroes: {}, assists: {}, lord: 0, array: 0, shape: 0 };

class LineUps {
  /** Heroes who stand in the open editor, saved or not. */
  chosen: readonly number[] = [];

  private all: readonly LineUp[] = [];
  /** Those of modes in which heroes keep their wounds. */
  private readonly ofModes = new Map<number, LineUp>();
  private scores: readonly number[] = [];
  private topScores: readonly number[] = [];

  // ---- what the server tells -----------------------------------------------------------------------

  /** All line-ups, in the order of their kinds. */
  sync({ teams }: pbFormation) {
    this.all = teams.map(read);
  }
  syncOfMode(kind: number, lineUp: LineUp) {
    this.ofModes.set(kind, lineUp);
  }
  /** How strong they are, and have ever been. */
  syncScores({ scores, topscores }: stSyncFightScore) {
    this.scores = scores;
    this.topScores = topscores;
  }

  // ---- questions -----------------------------------------------------------------------------------

  of(kind: number): LineUp {
    return this.all[kind] ?? this.ofModes.get(kind) ?? NOBODY;
  }
  /** Object ids of all who belong to a line-up, assists included. */
  idsIn(kind: number): number[] {
    const { heroes, assists } = this.of(kind);
    return [...Object.values(heroes), ...Object.values(assists)].map((one) => one.cardonlyid);
  }
  /** The kinds of line-ups in which a hero stands. */
  kindsWith(hero: number): number[] {
    const kinds = [...this.all.keys(), ...this.ofModes.keys()];
    return kinds.filter((kind) => this.idsIn(kind).includes(hero));
  }

  /** The kinds of line-ups with which a lord goes. */
  kindsOf(lord: number): number[] {
    return [...this.all.keys()].filter((kind) => this.of(kind).lord === lord);
  }

  /** Whether a hero is needed in a line-up, or without a kind in any; so is one whom the player is just putting in. */
  has(hero: number, kind?: number): boolean {
    if (this.chosen.includes(hero)) return true;
    return kind === undefined ? this.kindsWith(hero).length > 0 : this.idsIn(kind).includes(hero);
  }
  isAssist(hero: number): boolean {
    const assists = this.all.flatMap((lineUp) => Object.values(lineUp.assists));
    return assists.some(({ cardonlyid }) => cardonlyid === hero);
  }

  scoreOf(kind: number): number {
    return this.scores[kind] ?? 0;
  }
  /** The highest that any ever had. */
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

export const lineUps = new LineUps();
