/** Computes a single blow. */

import { AttrKind as Attr } from '#enmu/AttrKind';
import { BattleDmgDefine } from '#enmu/battle';
import type { Attrs } from './attrs';
import type { Chance } from './chance';

/** Attributes that change damage against and from each job: tank, warrior, mage, supporter. */
const AGAINST = [
  Attr.ATAT_ToTankDamUp,
  Attr.ATAT_JZDamAdd,
  Attr.ATAT_ToMagicDamUp,
  Attr.ATAT_ToSubDamUp,
];
/**
 * Indexed by the attacker's job, while `AGAINST` is indexed by the target's. Both lists must keep
 * the order of the job numbers.
 */
const FROM = [
  Attr.ATAT_DamDecFromTank,
  Attr.ATAT_DamDecFromWar,
  Attr.ATAT_DamDecFromFa,
  Attr.ATAT_DamDecFromSub,
];
/**
 * Jobs 2 and 3, the last two in the lists above, strike with spells.
 */
const FIRST_CASTER = 2;

const STRENGTH = 1.5;
/**
 * Lower bound for the effect of increase and reduction: with 0.1 against 1.2, the sum would be
 * -0.1, and 0.2 is used.
 */
const MIN_RATE = 0.2;
const CRITICAL_CHANCE = 0.1;
const CRITICAL = 1.5;
const BLOCKED = 0.7;

export interface Blow {
  /** Bits of `BattleDmgDefine`. */
  mask: number;
  /**
   * Rounded to a whole number, and 0 if the target evades.
   */
  damage: number;
}
interface Side {
  now: Attrs;
  job: number;
}

/** Whether a fighter strikes with spells, as mages and supporters do. */
export function isCaster({ job }: { job: number }): boolean {
  return job >= FIRST_CASTER;
}

/**
 * `share` is the part of the attack that counts, and `isDuel` means that players fight each other.
 */
export function blow(a: Side, t: Side, share: number, isDuel: boolean, chance: Chance): Blow {
  const { now: my, job } = a;
  const { now: its } = t;
  // An evasion of 0.3 against an accuracy of 0.1 leaves a chance of 0.2. An evaded blow returns
  // before the other draws, so it uses up fewer numbers of `chance`.
  if (chance() < its[Attr.ATAT_ShanBi]! - my[Attr.ATAT_MinZhong]!) {
    return { mask: BattleDmgDefine.BattleDmgDefine_SHANBI, damage: 0 };
  }
  const isCritical = chance() < CRITICAL_CHANCE + my[Attr.ATAT_BigHit]! - its[Attr.ATAT_DefBitHit]!;
  const isBlocked = chance() < its[Attr.ATAT_BlockRate]! - my[Attr.ATAT_BlockThrough]!;

  const isSpell = isCaster(a);
  const increase =
    my[Attr.ATAT_DamageAdd]! +
    my[isSpell ? Attr.ATAT_FaDamAdd : Attr.ATAT_PhyDamAdd]! +
    my[AGAINST[t.job]!]! +
    my[isDuel ? Attr.ATAT_AddPvpDam : Attr.ATAT_AddPveDam]!;
  const reduction =
    its[Attr.ATAT_DamageDec]! +
    its[isSpell ? Attr.ATAT_FaDamDec : Attr.ATAT_PhyDamDec]! +
    its[FROM[job]!]! +
    its[isDuel ? Attr.ATAT_DecPvpDam : Attr.ATAT_DecPveDam]! +
    its[Attr.ATAT_FINAL_DEC_DMG]!;

  let factor = share * (0.9 + 0.2 * chance()) * Math.max(MIN_RATE, 1 + increase - reduction);
  if (isCritical) factor *= CRITICAL + my[Attr.ATAT_BigHitAdd]! - its[Attr.ATAT_BigHitDec]!;
  if (isBlocked) factor *= BLOCKED - its[Attr.ATAT_BlockReduce]!;

  // Piercing of 0.4 against a protection of 0.1 leaves 70% of the defence. The bounds here and
  // below keep the defence from growing or turning negative.
  const pierced = Math.max(0, my[Attr.ATAT_ChuanTou]! - its[Attr.ATAT_DefChuanTou]!);
  const attack = my[Attr.ATAT_Attack]! + my[Attr.ATAT_XS_Att]!;
  const defence = (its[Attr.ATAT_Def]! + its[Attr.ATAT_XS_Def]!) * Math.max(0, 1 - pierced);
  const { BattleDmgDefine_BAOJI, BattleDmgDefine_Normal, BattleDmgDefine_ZUDANG } = BattleDmgDefine;
  // With a factor of 1, an attack of 1000 against a defence of 500 deals 1.5 × 1000² / 1500 =
  // 1000. Dividing by 1 if both are 0 avoids NaN.
  return {
    mask:
      (isCritical ? BattleDmgDefine_BAOJI : BattleDmgDefine_Normal) +
      (isBlocked ? BattleDmgDefine_ZUDANG : 0),
    damage: Math.round((STRENGTH * factor * attack ** 2) / (attack + defence || 1)),
  };
}
