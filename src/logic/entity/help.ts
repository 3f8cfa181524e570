/** The packs that help with a function which has just opened. */

import { CmnTable } from '../tables/CmnTable';

export const helpPacks = () =>
  CmnTable.GetLBList('zhongshenglibao_cp').flatMap((packs) => Object.values(packs));
