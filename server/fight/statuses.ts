/** The statuses that fighters can be in, by their numbers in `zhuangtai_cp`. */

export const Status = {
  stunned: 1,
  frozen: 2,
  charmed: 3,
  silenced: 4,
  taunted: 5,
  sealed: 6,
  burning: 7,
  bleeding: 8,
  poisoned: 9,
  regrowing: 10,
  shielded: 11,
  hidden: 12,
  untouchable: 13,
  /** These change nothing, and are there to be seen. */
  risen: 14,
  enraged: 15,
} as const;

/** How skills call them. */
const names: Record<string, number> = {
  眩晕: Status.stunned,
  冰冻: Status.frozen,
  魅惑: Status.charmed,
  沉默: Status.silenced,
  嘲讽: Status.taunted,
  封印: Status.sealed,
  灼烧: Status.burning,
  流血: Status.bleeding,
  中毒: Status.poisoned,
  免疫伤害: Status.untouchable,
};

const RAISED = 100;
const LOWERED = 200;
/** So many rounds are more than a fight has. */
export const WHOLE_FIGHT = 99;
const MOST_ROUNDS = 3;

/** The table has a level for each number of rounds, and one for the whole fight. */
export function levelFor(rounds: number): number {
  return rounds > MOST_ROUNDS ? WHOLE_FIGHT : Math.max(1, rounds);
}

export function statusNamed(name: string): number {
  return names[name]!;
}

/** The status of one whose attribute is raised or lowered. */
export function changeOf(attr: number, value: number): number {
  return attr + (value > 0 ? RAISED : LOWERED);
}

/** They cost a turn. */
export function stops(id: number): boolean {
  return id <= Status.charmed;
}

/** They can be withstood. */
export function controls(id: number): boolean {
  return id <= Status.sealed;
}

/** Two of them do more than one. */
export function addsUp(id: number): boolean {
  return (id >= Status.burning && id <= Status.shielded) || id > RAISED;
}

/** They hurt at each round's end. */
export function burns(id: number): boolean {
  return id >= Status.burning && id <= Status.poisoned;
}

/** They hurt or heal at each round's end. */
export function worksAtEnd(id: number): boolean {
  return burns(id) || id === Status.regrowing;
}

/** They can be taken over by somebody else. */
export function isGood(id: number): boolean {
  return id > RAISED && id < LOWERED;
}

/** Whoever has them wants to be rid of them. */
export function isBad(id: number): boolean {
  return id <= Status.poisoned || id > LOWERED;
}
