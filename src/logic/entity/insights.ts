/**
 * Insights: skills that the player learns permanently through achievements and assigns to heroes,
 * each to one at a time. Shared by client and server.
 */

import type { Attr } from '#enmu/AttrKind';
import type { pbCardXinde } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { powerOfSkills } from './skillPower';

type Worn = readonly Pick<pbCardXinde, 'skillid' | 'level'>[];

/** The only level of an insight. */
export const INSIGHT_LEVEL = 1;

const PLACES = 2;
/**
 * Requirements of a hero's slots. This type also has a row for unique skills, which requires no
 * stars.
 */
export const placesForInsights = (): Row<'opengrids_cp'>[] =>
  GetLB('opengrids_cp')
    .where({ type: PLACES })
    .filter(({ star }) => star);

/** Achievements that teach an insight. */
export const missionsOf = ({ mission }: Row<'xinde_cp'>): number[] =>
  StrUtils.GetNumArr(mission, '|');

/** A hero's insights in the format of fight skills. */
export const insightSkills = (worn: Worn): [id: number, level: number][] =>
  worn.map(({ skillid, level }) => [skillid, level]);

export const insightAttrs = (worn: Worn): Attr[] => powerOfSkills(insightSkills(worn));
