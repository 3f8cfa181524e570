/** Sees what the player has got: celebrations first, then the list or what flies to the purse. */

import { stage } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { LayGotEasy } from '../src/render/item/LayGotEasy';
import { StageMgr } from '../src/render/StageMgr';
import { until } from './player';

const inFlight = () => !!RenderMgr.m_TpLay?.getChildByName('gain');
/**
 * Whether goods have flown to the purse since the last tap. They may have landed before the test
 * looks at them, as it has waited for the server first.
 */
let haveFlown = false;
stage.on('click', inFlight, () => {
  haveFlown = false;
});
stage.on('frame', inFlight, () => {
  haveFlown ||= inFlight();
});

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
  await seeList(LayGotEasy.getMe(), () => haveFlown);
  LayGotEasy.getMe().TurnOff();
  await until(() => !inFlight());
  haveFlown = false;
}
