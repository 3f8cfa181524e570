/**
 * The carnival's wheel: each of its ten prizes is won once, for more and more tickets, before the
 * wheel restarts. The next carnival continues with the remaining prizes, or old tickets would buy
 * the cheap first ones again.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ActPanelType as Kind } from '#enmu/hddef';
import { drawCost, prizesOf } from '#logic/entity/carnival';
import { answeredBy, type Feature, ofPlayer, refuse } from '../../feature';
import { countOf, give, take } from '../../goods';
import { oneOf } from '../../luck';
import { rewardsFor } from '../activities/progress';
import { rule } from '../activities/rules';
import { runOfKind } from '../activities/timetable';

const DONE = 0;
const CLOSED = 1;
const NO_TICKETS = 3;

const wheel = ofPlayer('carnivalWheel', { won: [] as number[] }, (player, { won }) => {
  const nGot = won.reduce((bits, slot) => bits | (1 << slot), 0);
  player.send('28.226', { nCount: won.length, nGot });
});

const ticket = () => GlobalID.getVal(GameValue.carnivalTicket);

rule([Kind.hd_kuizeng], {
  waits: (player) => countOf(player, ticket()) >= drawCost(wheel(player).won.length),
});

export const feature: Feature = {
  requests: {
    '28.224': answeredBy('28.225', 'code', (player) => {
      const run = runOfKind(player.world, Kind.hd_kuizeng) ?? refuse(CLOSED);
      const { won } = wheel(player);
      take(player, [[ticket(), drawCost(won.length)]], NO_TICKETS);
      const prizes = prizesOf(rewardsFor(player, run.activity));
      const index = oneOf([...prizes.keys()].filter((slot) => !won.includes(slot)));
      wheel(player).won = won.length + 1 < prizes.length ? [...won, index] : [];
      give(player, [prizes[index]!]);
      return { index, code: DONE };
    }),
  },
};
