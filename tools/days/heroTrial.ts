/** Trials of a new hero: single stages, and the guild's ranking. */

import { InsMapType } from '#enmu/InsMapType';
import { DIFFICULTY, guildStages, leadOf } from '#logic/entity/heroTrial';
import { GetLB } from '#logic/tables/CmnTable';
import { guildTrial } from '../../server/features/heroTrial/guild';
import { heroTrial } from '../../server/features/heroTrial/ladder';
import { placedIn } from '../../server/player/lineUps';
import { type Regular, repeat } from './Regular';

/**
 * Fights both trials stage by stage, with a team that `teamFor` builds around the hero each stage
 * prescribes. Both loops work out the next stage from the stored victories and compare these again
 * after the fight, so a defeat or a refused request ends them.
 */
const RESET = 1;

export function heroTrials(regular: Regular) {
  const { player } = regular;
  repeat(() => {
    const nIndex = heroTrial(player).won + 1;
    const stage = GetLB('shilianins_cp').find(nIndex);
    if (!stage) return false;
    regular.ask('28.108', { nIndex, setinfos: teamFor(regular, stage) });
    regular.ask('7.12', { fighttype: InsMapType.IMT_HDCardPrac });
    return heroTrial(player).won === nIndex;
  });
  repeat(() => {
    const { level: now, won } = guildTrial(player);
    // Takes the number of stages from the first difficulty, so it relies on all levels having
    // equally many.
    const isDone = won === guildStages(DIFFICULTY.first).length;
    // A level of 0 means he hasn't begun and becomes the first difficulty.
    const level = isDone ? now + DIFFICULTY.step : now || DIFFICULTY.first;
    const nIndex = isDone ? 1 : won + 1;
    const stage = guildStages(level).find((one) => one.stage === nIndex);
    if (!stage) return false;
    // Comes after the lookup, so he resets only if the next level has a first stage.
    if (isDone) regular.ask('28.191', { opt: RESET });
    const setinfos = teamFor(regular, stage);
    regular.ask('28.191', { opt: 0, nIndex, nClanLevel: level, setinfos });
    regular.ask('7.12', { fighttype: InsMapType.IMT_ClanTrial });
    return guildTrial(player).won === nIndex;
  });
}

/** His main line-up around the new hero. */
function teamFor({ player }: Regular, stage: Parameters<typeof leadOf>[0]) {
  const { template, place } = leadOf(stage);
  const own = placedIn(player, 0).filter(({ hero }) => !`${hero.cardid}`.startsWith('1013'));
  // Places in order of preference, without the leader's. If he takes 4, the others get 0, 3, 5, 6
  // and so on.
  const free = [0, 3, 4, 5, 6, 1, 2, 8].filter((one) => one !== place);
  const others = own.map(({ hero }, at) => ({ itemid: hero.cardid, itemcount: free[at]! }));
  return [{ itemid: template, itemcount: place }, ...others];
}
