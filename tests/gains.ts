/** What a player gets shows itself: in a popup that he closes, or on its way to his purse. */

import { LayGotEasy } from '../src/render/item/LayGotEasy';
import { find, until } from './player';

export async function seeGains() {
  await until(() => LayGotEasy.getMe().isOpen || find('gain'));
  LayGotEasy.getMe().TurnOff();
  await until(() => !find('gain'));
}
