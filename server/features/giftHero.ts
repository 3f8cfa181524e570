/** A free hero for players who have won enough stages. */

import { GlobalID } from '#enmu/GlobalID';
import { GIFT_HERO_STAGE } from '#logic/entity/Campaign';
import { type Feature, ofPlayer, refuse } from '../feature';
import { addHero, needRoom } from '../player/heroes';
import { stagesWon } from '../player/stages';

const JOINED = 0;
const NO_ROOM = 1;
const TOO_EARLY = 2;
const HERE_ALREADY = 3;

const gift = ofPlayer('giftHero', { prizegift: false }, (player, { prizegift }) => {
  player.send('2.161', { prizegift });
});

export const feature: Feature = {
  requests: {
    '2.161': (player) => {
      // The flag alone decides whether the gift was taken, so a player who has since lost the hero
      // gets no second one.
      if (gift(player).prizegift) refuse(HERE_ALREADY);
      if (stagesWon(player) < GIFT_HERO_STAGE) return TOO_EARLY;
      // Room is checked before the flag is set. A player whose roster is full can come back later
      // for the hero.
      needRoom(player, 1, NO_ROOM);
      gift(player).prizegift = true;
      addHero(player, GlobalID.getVal(GlobalID.EGF_GIFTCARD_Y));
      return JOINED;
    },
  },
};
