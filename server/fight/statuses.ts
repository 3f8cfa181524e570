/** Statuses of fighters, with their ids in `zhuangtai_cp`. */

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
  /** The next two are only displayed, and have no effect. */
  risen: 14,
  enraged: 15,
} as const;

/** Names in the texts of skills. */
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
/** More rounds than any fight has. */
export const WHOLE_FIGHT = 99;
const MAX_ROUNDS = 3;

/**
 * Level of a status in the table, which has one for each number of rounds and one for the whole
 * fight.
 */
export function levelFor(rounds: number): number {
  return rounds > MAX_ROUNDS ? WHOLE_FIGHT : Math.max(1, rounds);
}

export function statusNamed(name: string): number {
  return names[name]!;
}

/** Returns the status that stands for a raised or lowered attribute. */
export function changeOf(attr: number, value: number): number {
  return attr + (value > 0 ? RAISED : LOWERED);
}

/** Whether the status costs a turn. */
export function stops(id: number): boolean {
  return id <= Status.charmed;
}

/** Whether the status can be resisted. */
export function controls(id: number): boolean {
  return id <= Status.sealed;
}

/** Whether the status can have several stacks. */
export function stacksUp(id: number): boolean {
  return (id >= Status.burning && id <= Status.shielded) || id > RAISED;
}

/** Whether the status deals damage at the end of each round. */
export function burns(id: number): boolean {
  return id >= Status.burning && id <= Status.poisoned;
}

/** Whether the status deals damage or heals at the end of each round. */
export function worksAtEnd(id: number): boolean {
  return burns(id) || id === Status.regrowing;
}

/** Whether the status can be stolen. */
export function isGood(id: number): boolean {
  return id > RAISED && id < LOWERED;
}

/** Whether the status can be removed by cleansing. */
export function isBad(id: number): boolean {
  return id <= Status.poisoned || id > LOWERED;
}
