/**
 * Waits until the player has seen their rewards, either in a popup or flying to the resource bar.
 */

import { LayGotEasy } from '../src/render/item/LayGotEasy';
import { find, until } from './player';

export async function seeGains() {
  await until(() => LayGotEasy.getMe().isOpen || find('gain'));
  LayGotEasy.getMe().TurnOff();
  await until(() => !find('gain'));
}
