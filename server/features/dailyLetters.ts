/** In his first two weeks a newcomer gets a letter with orders for summons on each day on which he comes. */

import { type Feature, ofPlayer, type Player } from '../feature';
import { sendMail } from './mail';

const ORDER = 207012;
/** How many lie in each letter: heroes are needed most at first. */
const ORDERS = [20, 15, 15, 15, 15, 10, 10, 10, 10, 10, 10, 10, 10, 10];

const letters = ofPlayer('dailyLetters', { isNewcomer: false, sent: 0 });

function sendNext(player: Player) {
  const state = letters(player);
  const count = state.isNewcomer && ORDERS[state.sent];
  if (!count) return;
  state.sent++;
  sendMail(player, {
    title: '今天的召唤令',
    text: '城里还有名灯没人喊。\n召唤令放在信里了，\n喊累了就喝口茶。',
    goods: [[ORDER, count]],
  });
}

export const feature: Feature = {
  newPlayer(player) {
    letters(player).isNewcomer = true;
  },
  newDay: sendNext,
};
