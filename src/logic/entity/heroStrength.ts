/**
 * All that a hero can do: what he is by himself, and what each growth system adds. Client and server add it up alike, so
 * the power on the screen is what fights.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { pbAmulet, stSingleCardInfo } from '#netData';
import { GetLB, type Row } from '../tables/CmnTable';
import { amuletAttrs, skillScore } from './amulets';
import { type BoundBeast, beastAttrs } from './beasts';
import { type Deputy, deputyAttrs } from './deputies';
import { fateAttrs } from './fates';
import { cubeAttrs, equipmentAttrs, gemAttrs, ornamentAttrs, type Piece } from './gearAttrs';
import { getBaseAttr, growthRates } from './heroAttrs';
import { ownSkillPower } from './heroSkills';
import { type Page, pageGains } from './inscriptions';
import { insightAttrs } from './insights';
import { limitAttrs } from './limits';
import { pillAttrs } from './pills';
import { talentAttrs } from './talents';

/** A hero with all that counts for him; what he hasn't got is left out. */
export interface GrownHero {
  hero: Partial<Omit<stSingleCardInfo, 'siscards' | 'juexue' | 'amulets'>> & {
    amulets?: readonly pbAmulet[];
  };
  /** The equipment that he wears. */
  worn?: readonly Piece[];
  /** The page of inscriptions that he wears. */
  page?: Page;
  /** Who serves him. */
  deputies?: readonly Deputy[];
  /** The beast to which he is bound. */
  beast?: BoundBeast;
  /** What all other growth systems of his player give him. */
  gains?: readonly Attr[];
  /** What these let him do in a fight, beside what is read from his own record. */
  skills?: readonly (readonly [id: number, level: number])[];
}
type Adds = (grown: GrownHero, template: Row<'cards_cp'>) => readonly Attr[];

/** What he is given, and what follows from his own record: each has its sum in a module beside this one. */
const additions: readonly Adds[] = [
  ({ hero }, template) => ownSkillPower(hero, template),
  ({ worn = [] }, template) => equipmentAttrs(worn, template),
  ({ worn = [] }) => worn.flatMap(gemAttrs),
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

/** What the growth systems add together, each kind once. */
export function addedTo(grown: GrownHero, template: Row<'cards_cp'>): Attr[] {
  return AttrKind.AddAttrsByArray(
    [],
    additions.flatMap((adds) => adds(grown, template)),
  );
}

/** The final attributes, with the rates worked into what they raise. */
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
