/**
 * Computes a hero's total attributes: its own, and those that each growth system adds. Client and
 * server share this code, so that the displayed power is the one that fights.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { pbAmulet, stSingleCardInfo } from '#netData';
import { GetLB, type Row } from '../tables/CmnTable';
import { amuletAttrs, skillScore } from './amulets';
import { type BoundBeast, beastAttrs } from './beasts';
import { type Deputy, deputyAttrs } from './deputies';
import { fateAttrs } from './fates';
import {
  cubeAttrs,
  equipmentAttrs,
  gemAttrs,
  gemSuitAttrs,
  ornamentAttrs,
  type Piece,
} from './gearAttrs';
import { getBaseAttr, growthRates } from './heroAttrs';
import { ownSkillPower } from './heroSkills';
import { type Page, pageGains } from './inscriptions';
import { insightAttrs } from './insights';
import { limitAttrs } from './limits';
import { pillAttrs } from './pills';
import { talentAttrs } from './talents';

/** A hero with everything that affects its strength; omitted parts count as none. */
export interface GrownHero {
  hero: Partial<Omit<stSingleCardInfo, 'siscards' | 'juexue' | 'amulets'>> & {
    amulets?: readonly pbAmulet[];
  };
  /** Worn equipment. */
  worn?: readonly Piece[];
  /** Worn page of inscriptions. */
  page?: Page;
  deputies?: readonly Deputy[];
  /** The beast bound to the hero. */
  beast?: BoundBeast;
  /** Total bonus of the player's other growth systems. */
  gains?: readonly Attr[];
  /** Fight skills from these systems, besides those of the hero's own record. */
  skills?: readonly (readonly [id: number, level: number])[];
}
type Adds = (grown: GrownHero, template: Row<'cards_cp'>) => readonly Attr[];

/** Contributions of the growth systems; each has its own module next to this one. */
const additions: readonly Adds[] = [
  ({ hero }, template) => ownSkillPower(hero, template),
  ({ worn = [] }, template) => equipmentAttrs(worn, template),
  ({ worn = [] }) => worn.flatMap(gemAttrs),
  ({ worn = [] }) => gemSuitAttrs(worn),
  ({ hero }) => (hero.lsitms ?? []).flatMap(ornamentAttrs),
  ({ hero }) => cubeAttrs(hero.cube ?? []),
  ({ hero }) => amuletAttrs(hero.amulets ?? []),
  ({ hero }) => skillScore(hero.amulets ?? []),
  ({ hero }) => insightAttrs(hero.xindeinfos ?? []),
  ({ hero }, { sign: Sign }) => limitAttrs({ Sign }, hero.nBreakLimitLv),
  ({ page = [] }) => pageGains(page),
  ({ hero }) => talentAttrs(hero.vtalentid ?? []),
  ({ hero }) => fateAttrs(hero.fates ?? []),
  ({ hero }) => pillAttrs(hero.danyao ?? []),
  ({ deputies = [] }, { sign }) => deputyAttrs(sign, deputies),
  ({ beast }) => (beast ? beastAttrs(beast) : []),
  ({ gains = [] }) => gains,
];

/** Total bonus of the growth systems, merged by attribute. */
export function addedTo(grown: GrownHero, template: Row<'cards_cp'>): Attr[] {
  return AttrKind.AddAttrsByArray(
    [],
    additions.flatMap((adds) => adds(grown, template)),
  );
}

/** Final attributes, with all rates applied. */
export function strengthOf(grown: GrownHero): Attr[] {
  const { cardid = 0, lev = 1, insqua = 0, task = 0 } = grown.hero;
  const template = GetLB('cards_cp').find(cardid);
  if (!template) return [];
  const added = addedTo(grown, template);
  const raising = added.filter(({ type }) => growthRates.has(type));
  const others = added.filter(({ type }) => !growthRates.has(type));
  const base = getBaseAttr({ lev, insqua }, template, task);
  const raised = AttrKind.MultiplyAttrWithNewArray(base, raising);
  return AttrKind.GetPercentAbiIntoFinal(AttrKind.AddAttrsByArray(raised, others));
}
