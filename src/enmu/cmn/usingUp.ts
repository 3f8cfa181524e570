/**
 * What requests take from all that a player raises one by one. Nothing that he has put into it is lost without a word:
 * before one of these goes out, `logic/entity/LossQuestion.ts` asks. A new one that isn't in here fails the tests that
 * send it.
 */

import type { RequestCode } from '#frame/Notice';
import type { OnlyId } from '#logic/net/onlyId';
import type { Requests } from '#netData';
import { QueryType } from './QueryType';

/** Object ids. */
export interface UsedUp {
  heroes?: readonly number[] | undefined;
  /** Equipment. */
  pieces?: readonly OnlyId[] | undefined;
  amulets?: readonly number[] | undefined;
  fates?: readonly number[] | undefined;
  cubes?: readonly number[] | undefined;
  ornaments?: readonly number[] | undefined;
  /** What their levels have taken comes back, or goes on in another thing. */
  savesLevels?: true;
}

/** What is left out of a body is 0 or empty. */
type BodyOf<Code extends RequestCode> = Partial<Requests[Code]>;
type Rule<Code extends RequestCode> = (body: BodyOf<Code>) => UsedUp;

/** All that was put into what these take comes back, goes on in another thing, or goes away with it. */
const safe: RequestCode[] = ['3.30', '3.100', '3.105', '3.171', '4.2'];

/** Stars and rises take some heroes by their names, and others by their camp. */
const material = ({ Parm1OnlyId = [], Parm2OnlyId = [] }: BodyOf<'3.55' | '3.56'>): UsedUp => ({
  heroes: [...Parm1OnlyId, ...Parm2OnlyId],
});
/** Asked before the price is paid, and once more before he leaves. */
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
  // Filled only when they are taken apart.
  '3.168': ({ fjitms }) => ({ ornaments: fjitms }),
  '3.211': ({ cardoidlist }) => ({ heroes: cardoidlist }),
  '4.44': ({ cardoidlist }) => ({ heroes: cardoidlist }),
  '28.81': exchanged,
};

/** The same for the generic request "2.7", by its type. */
const queries: { readonly [Type: number]: Rule<'2.7'> } = {
  [QueryType.QT_Cube_Order]: ({ repparm1 }) => ({ cubes: repparm1 }),
  [QueryType.QT_Cube_Resolve]: () => ({}),
  [QueryType.QT_UnbindCards]: ({ repparm1 }) => ({ heroes: repparm1 }),
};

/** Nothing for a request that takes none of them. */
export function usedUpBy(code: RequestCode, body: object = {}): UsedUp | undefined {
  if (safe.includes(code)) return {};
  const type = (body as BodyOf<'2.7'>).thequerytype ?? 0;
  const rule: ((body: any) => UsedUp) | undefined = code === '2.7' ? queries[type] : rules[code];
  return rule?.(body);
}
