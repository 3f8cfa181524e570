/**
 * Cost of the hero screens, compared with creating the same picture directly with the rendering
 * library.
 */

import '../../tests/headless';
import { create, stage } from '#engine';
import { Notice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { CardUtils } from '#logic/entity/CardUtils';
import { CmnTable } from '#logic/tables/CmnTable';
import type { MgrCmn } from '#render/MgrCmn';
import { enterGame, median, open, time, timeBare } from './parts/screens';

const HEROES = 500;
const ROUNDS = 30;

/**
 * Repeats the templates in turn, so heroes may share a cardid but never a cardonlyid, which counts
 * from 1. Levels run from 0 to 199: the hero at 30 gets 210 % 200 = 10. An empty table would throw
 * here.
 */
function heroes() {
  const templates = CmnTable.GetLBList('cards_cp');
  return Array.from({ length: HEROES }, (_, i) => ({
    cardid: templates[i % templates.length]!.id,
    cardonlyid: i + 1,
    lev: (i * 7) % 200,
  }));
}

/**
 * Times the bare copy first in each round, from the views as the previous round left them, then
 * divides the time of run by it.
 */
async function ratio(name: string, screens: readonly MgrCmn[], run: (round: number) => unknown) {
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const plain = await timeBare(...screens.map(({ uiView }) => uiView!));
    ratios.push((await time(() => run(round))) / plain);
  }
  console.log(`${name}: ${median(ratios).toFixed(2)} x the library's own objects`);
}

const record = await enterGame();
record.LeaderID = 1;
CardUtils.bindBaseAttrs();
RenderMgr._this = { HandlerCmdLogic() {} } as never;
const { MgrCardList } = await import('#render/card/MgrCardList');
const { MgrCardStore } = await import('#render/card/MgrCardStore');
const { MgrHeroLay } = await import('#render/card/MgrHeroLay');
const frame = create(MgrCardList);
Object.assign(GlobalRef, { s_CardFMgr: frame });
const list = create(MgrCardStore);
Object.assign(GlobalRef, { s_CardBagMgr: list });
list.DoMsg(new Notice('3.45', { cards: heroes() }) as never);
await open(list);
const screens = [frame, list];

// Both screens are destroyed within the timed call, so that cost counts too.
await ratio(`opening ${HEROES} heroes for the first time`, screens, () => {
  for (const screen of screens) screen.destroy();
  return open(list);
});
// Nothing is destroyed here: the frame is only turned off before the list opens again.
await ratio(`opening ${HEROES} heroes again`, screens, () => {
  frame.TurnOff();
  return open(list);
});

const panel = MgrHeroLay.getMe();
const shown = list.uiView!.listItems.array;
panel.ShowCardLay(shown[0]);
await open(panel);
// Hero 0 is already shown, so the rounds go from 1 to 30; the list must hold more than ROUNDS
// heroes.
await ratio('from one hero to the next', [panel], (round) => {
  panel.ShowCardLay(shown[round + 1]);
  stage.step(16);
});
