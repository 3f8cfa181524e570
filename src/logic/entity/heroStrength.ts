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
import { type Page, pageGains } from './inscriptions';
import { insightAttrs } from './insights';
import { limitAttrs } from './limits';
import { pillAttrs } from './pills';
import { talentAttrs } from './talents';

/** A hero with all that counts for him. A growth system adds what it needs to know; what he hasn't got is left out. */
export interface GrownHero {
  hero: Partial<Omit<stSingleCardInfo, 'siscards' | 'juexue' | 'amulets'>> & {
    amulets?: readonly pbAmulet[];
  };
  /** The equipment that he wears. */
  worn?: readonly Piece[];
  /** What his player's titles, frames and bubbles give; the client adds it where it knows them. */
  looks?: readonly Attr[];
  /** What the player's lords add to all who fight for him. */
  lords?: readonly Attr[];
  /** What his prestige gives to each of his heroes. */
  prestige?: readonly Attr[];
  /** The page of inscriptions that he wears. */
  page?: Page;
  /** What those who sit in the hall of glory give to all. */
  glory?: readonly Attr[];
  /** What the leader's remoulded parts give him. */
  remould?: readonly Attr[];
  /** What the page of the realm gives that he wears. */
  realm?: readonly Attr[];
  /** Who serves him. */
  deputies?: readonly Deputy[];
  /** What the library of unique skills gives, and those of them that he wears. */
  uniqueSkills?: readonly Attr[];
  /** What the skins of his family give him. */
  skins?: readonly Attr[];
  /** The beast to which he is bound. */
  beast?: BoundBeast;
  /** What the player's gifts to the ladies give to all. */
  gifts?: readonly Attr[];
  /** What the light of the crystal gives to all. */
  crystal?: readonly Attr[];
  /** What the milestones of his team give to all. */
  implants?: readonly Attr[];
}
type Adds = (grown: GrownHero, template: Row<'cards_cp'>) => readonly Attr[];

/** What adds to a hero. Each growth system has its line here, and its sum in a module beside this one. */
const additions: readonly Adds[] = [
  ({ worn = [] }, template) => equipmentAttrs(worn, template),
  ({ worn = [] }) => worn.flatMap(gemAttrs),
  ({ hero }) => (hero.lsitms ?? []).flatMap(ornamentAttrs),
  ({ hero }) => cubeAttrs(hero.cube ?? []),
  ({ hero }) => amuletAttrs(hero.amulets ?? []),
  ({ hero }) => skillScore(hero.amulets ?? []),
  ({ hero }) => insightAttrs(hero.xindeinfos ?? []),
  ({ looks = [] }) => looks,
  ({ hero }, { sign: Sign }) => limitAttrs({ Sign }, hero.nBreakLimitLv),
  ({ lords = [] }) => lords,
  ({ page = [] }) => pageGains(page),
  ({ prestige = [] }) => prestige,
  ({ glory = [] }) => glory,
  ({ remould = [] }) => remould,
  ({ hero }) => talentAttrs(hero.vtalentid ?? []),
  ({ hero }) => fateAttrs(hero.fates ?? []),
  ({ hero }) => pillAttrs(hero.danyao ?? []),
  ({ realm = [] }) => realm,
  ({ deputies = [] }, { sign }) => deputyAttrs(sign, deputies),
  ({ uniqueSkills = [] }) => uniqueSkills,
  ({ skins = [] }) => skins,
  ({ beast }) => (beast ? beastAttrs(beast) : []),
  ({ gifts = [] }) => gifts,
  ({ crystal = [] }) => crystal,
  ({ implants = [] }) => implants,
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
