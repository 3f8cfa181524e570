/** The codex remembers every hero whom a player has had, and rewards him for each of them once. */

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
    /** By entry: whether its reward was taken, 1 or 0. */
    met: {} as Record<number, number>,
    /** Heroes up to this one are in it. */
    lastId: 0,
  },
  (player, { met }) => {
    player.send('3.127', { log: listed(met) });
  },
);

/** How many there are in it. */
export const codexSize = (player: Player) => Object.keys(codex(player).met).length;

/** Each hero has a higher number than those before him, and is looked at once. */
function enterNewHeroes(player: Player) {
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
  login: enterNewHeroes,
  served: enterNewHeroes,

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
