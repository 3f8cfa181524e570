/** Conversion: at the altar of wishes, a five-star hero becomes another one, of any camp. */

import { FunctionID } from '#enmu/FunctionID';
import { GetLB } from '#logic/tables/CmnTable';
import { answeredBy, type Feature } from '../feature';
import { heroExchange } from '../heroExchange';
import { isOpen } from '../player/role';

const { answer, ...exchange } = heroExchange({
  name: 'conversion',
  told: '3.104',
  openUntil: (player) => (isOpen(player, FunctionID.FID_Xuyuan) ? Number.MAX_SAFE_INTEGER : 0),
  priceOf: ({ camp, star }) => GetLB('herozhuanhuan_cp').where({ camp, star })[0]?.cost,
  brings: (camp) => camp > 0,
  needed: { enshrined: 15, hasStandIn: 17 },
});

export const feature: Feature = {
  ...exchange,
  requests: { '3.102': answeredBy('3.103', 'thecode', answer) },
};
