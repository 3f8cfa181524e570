/** Sees what the player has got: celebrations first, then the list or what flies to the purse. */

import { LayGotEasy } from '../src/render/item/LayGotEasy';
import { StageMgr } from '../src/render/StageMgr';
import { find, until } from './player';

/** Waits until a list of goods is open, and closes what is celebrated before it. */
export async function seeList(list: { readonly isOpen: boolean }, otherwise = () => false) {
  const screens = StageMgr.GetMe();
  await until(() => {
    for (const view of [screens.moment, screens.foremost]) {
      const shown = view && screens.GetLayCfg(view)?.cmder;
      if (shown?.goesFirst) shown.TurnOff();
    }
    return list.isOpen || otherwise();
  });
}

export async function seeGains() {
  await seeList(LayGotEasy.getMe(), () => !!find('gain'));
  LayGotEasy.getMe().TurnOff();
  await until(() => !find('gain'));
}
