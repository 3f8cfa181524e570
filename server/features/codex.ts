/** The codex lists all heroes that a player has ever had, and gives a reward for each. */

import { codexEntryOf } from '#logic/entity/codex';
import { GetLB } from '#logic/tables/CmnTable';
import { listed } from '#utils/pairs';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give } from '../goods';
import { heroes } from '../player/heroes';

const REWARD = 701002;

const DONE = 0;
const NOT_MET = 1;
const HAS_REWARD = 2;

const codex = ofPlayer(
  'codex',
  {
    /** Whether the reward of each entry was taken, 1 or 0. */
    met: {} as Record<number, number>,
    /** The highest hero id that was entered. */
    lastId: 0,
  },
  (player, { met }) => {
    player.send('3.127', { log: listed(met) });
  },
);

/** Number of entries. */
export const codexSize = (player: Player) => Object.keys(codex(player).met).length;

/** Enters heroes that have joined since. Ids of heroes only increase, so each is checked once. */
function addNewHeroes(player: Player) {
  const known = codex(player);
  const { all, lastId } = heroes(player);
  if (known.lastId === lastId) return;
  for (const { cardonlyid, cardid } of all) {
    const entry = cardonlyid > known.lastId && codexEntryOf(cardid);
    if (entry) known.met[entry.id] ??= 0;
  }
  known.lastId = lastId;
}

export const feature: Feature = {
  login: addNewHeroes,
  served: addNewHeroes,

  requests: {
    /** Takes the reward of an entry. */
    '3.128': answeredBy(
      '3.128',
      (retcode, { heroId }) => ({ retcode, heroId }),
      (player, { heroId }) => {
        const { met } = codex(player);
        const taken = met[heroId] ?? refuse(NOT_MET);
        const reward = GetLB('tujian_cp').getDetail(heroId)?.yb;
        if (taken || !reward) refuse(HAS_REWARD);
        met[heroId] = 1;
        give(player, [[REWARD, reward]]);
        return { retcode: DONE, heroId };
      },
    ),
  },
};
