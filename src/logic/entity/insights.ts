/**
 * Insights: skills that a player learns by his achievements, once for good, and lends to his heroes, each to one of them.
 * For client and server.
 */

import type { Attr } from '#enmu/AttrKind';
import type { pbCardXinde } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { powerOfSkills } from './skillPower';

type Worn = readonly Pick<pbCardXinde, 'skillid' | 'level'>[];

/** An insight has no others. */
export const INSIGHT_LEVEL = 1;

const PLACES = 2;
/** What heroes need for their places. The kind has a row for unique skills as well, which asks for no stars. */
export const placesForInsights = (): Row<'opengrids_cp'>[] =>
  GetLB('opengrids_cp')
    .where({ type: PLACES })
    .filter(({ star }) => star);

/** The achievements that teach it. */
export const missionsOf = ({ mission }: Row<'xinde_cp'>): number[] =>
  StrUtils.GetNumArr(mission, '|');

/** What a hero has of them, as fights know skills. */
export const insightSkills = (worn: Worn): [id: number, level: number][] =>
  worn.map(({ skillid, level }) => [skillid, level]);

export const insightAttrs = (worn: Worn): Attr[] => powerOfSkills(insightSkills(worn));
