/**
 * Defines what each request consumes of the things that players upgrade individually.
 * `logic/entity/LossQuestion.ts` asks for confirmation before such a request is sent, so that no
 * investment is lost unnoticed. Tests that send a new request fail until it is listed here.
 */

import type { RequestCode } from '#frame/Notice';
import type { OnlyId } from '#logic/net/onlyId';
import type { Requests } from '#netData';
import { QueryType } from './QueryType';

/** Object ids of what is consumed. */
export interface UsedUp {
  heroes?: readonly number[] | undefined;
  pieces?: readonly OnlyId[] | undefined;
  amulets?: readonly number[] | undefined;
  fates?: readonly number[] | undefined;
  cubes?: readonly number[] | undefined;
  ornaments?: readonly number[] | undefined;
  /** The investment in their levels is refunded or transferred. */
  savesLevels?: true;
}

/** Omitted fields are 0 or empty. */
type BodyOf<Code extends RequestCode> = Partial<Requests[Code]>;
type Rule<Code extends RequestCode> = (body: BodyOf<Code>) => UsedUp;

/** Requests that refund or transfer the whole investment, or keep it with the item. */
const safe: RequestCode[] = ['3.30', '3.100', '3.105', '3.171', '4.2'];

/** Gaining a star consumes specific heroes and any of a camp, in separate lists. */
const material = ({ Parm1OnlyId = [], Parm2OnlyId = [] }: BodyOf<'3.55' | '3.56'>): UsedUp => ({
  heroes: [...Parm1OnlyId, ...Parm2OnlyId],
});
/** Asks both when paying for an offer and when accepting it, which removes the hero. */
const exchanged = ({ cardonlyid = 0, iscancel }: BodyOf<'3.102' | '28.81'>): UsedUp =>
  iscancel ? {} : { heroes: [cardonlyid] };

const rules: { readonly [Code in RequestCode]?: Rule<Code> } = {
  '3.55': material,
  '3.56': material,
  '3.72': ({ fItem64Ids }) => ({ fates: fItem64Ids }),
  '3.79': ({ cardonlyid }) => ({ heroes: cardonlyid }),
  '3.83': ({ amulets }) => ({ amulets }),
  '3.102': exchanged,
  '3.139': ({ onlyids }) => ({ pieces: onlyids }),
  '3.144': ({ resAmuletonlyid }) => ({ amulets: resAmuletonlyid }),
  '3.146': ({ resAmuletonlyid }) => ({ amulets: resAmuletonlyid, savesLevels: true }),
  '3.160': ({ delamuletid }) => ({ amulets: delamuletid, savesLevels: true }),
  // Only set when ornaments are taken apart.
  '3.168': ({ fjitms }) => ({ ornaments: fjitms }),
  '3.211': ({ cardoidlist }) => ({ heroes: cardoidlist }),
  '4.44': ({ cardoidlist }) => ({ heroes: cardoidlist }),
  '28.81': exchanged,
};

/** The same for the generic request "2.7", by type. */
const queries: { readonly [Type: number]: Rule<'2.7'> } = {
  [QueryType.QT_Cube_Order]: ({ repparm1 }) => ({ cubes: repparm1 }),
  [QueryType.QT_Cube_Resolve]: () => ({}),
  [QueryType.QT_UnbindCards]: ({ repparm1 }) => ({ heroes: repparm1 }),
};

/** Undefined for requests that aren't listed. */
export function usedUpBy(code: RequestCode, body: object = {}): UsedUp | undefined {
  if (safe.includes(code)) return {};
  const type = (body as BodyOf<'2.7'>).thequerytype ?? 0;
  const rule: ((body: any) => UsedUp) | undefined = code === '2.7' ? queries[type] : rules[code];
  return rule?.(body);
}
