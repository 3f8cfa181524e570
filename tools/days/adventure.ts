/**
 * 神秘探险: rolls all dice, takes the second answer if there is one, and buys the first good of
 * each stall.
 */

import { InsMapType } from '#enmu/InsMapType';
import {
  AdventureAsk,
  AdventureCell,
  LEAVES,
  lapsToClaim,
  outcomesOf,
} from '#logic/entity/adventure';
import { GetLB } from '#logic/tables/CmnTable';
import { adventure as road } from '../../server/features/adventure';
import type { Regular } from './Regular';

export function adventure(regular: Regular) {
  const { player } = regular;
  const ask = (opttype: number, param1 = 0) => regular.ask('28.84', { opttype, param1 });
  // Each roll's event is answered before the next roll, and the first refused roll ends the loop.
  while (ask(AdventureAsk.roll)) answer(regular, ask);
  // Laps come after all rolls, so that those finished by the last one count, too.
  for (const lap of lapsToClaim(road(player))) ask(AdventureAsk.claim, lap);
}

function answer(regular: Regular, deal: (opttype: number, param: number) => boolean) {
  const { event } = road(regular.player);
  if (!event) return;
  const { kind } = GetLB('adventureevent_cp').getDetail(event)!;
  // A stall gets two requests: he leaves it even if the purchase was refused.
  if (kind === AdventureCell.stall) {
    deal(AdventureAsk.deal, 1);
    deal(AdventureAsk.deal, LEAVES);
    return;
  }
  // The last outcome is the second answer where there are two, and the only one otherwise.
  deal(AdventureAsk.deal, outcomesOf(event).at(-1)!.answer);
  // The state is read again after the answer. If it still has no outcome, a fight has to bring it.
  if (!road(regular.player).outcome) regular.ask('7.12', { fighttype: InsMapType.IMT_Adventure });
}
