/** During an event, heroes of the other camps can be exchanged for heroes of yin or yang. */

import { CardCampType } from '#enmu/card';
import { ActPanelType as Kind } from '#enmu/hddef';
import { GetLB } from '#logic/tables/CmnTable';
import { answeredBy, type Feature } from '../feature';
import { heroExchange } from '../heroExchange';
import { runOfKind } from './activities/timetable';

const { answer, ...exchange } = heroExchange({
  name: 'yinyang',
  told: '28.83',
  openUntil: ({ world }) => runOfKind(world, Kind.YinYang)?.end ?? 0,
  priceOf: ({ camp, star }) => GetLB('yingyangzhuanhuan_cp').where({ camp, star })[0]?.cost,
  brings: (camp) => CardCampType.CardCampType_YINYANGARRAY.some((one) => one === camp),
  needed: { hasStandIn: 16 },
});

export const feature: Feature = {
  ...exchange,
  requests: { '28.81': answeredBy('28.82', 'thecode', answer) },
};
