/*
 * Checks that the power shown for heroes equals the power the server computes for them. The test
 * changes the server's player directly, logs in again so that the client loads the result, and
 * then compares both sides for a hero in the line-up, for one outside it and in the windows that
 * show a player to others. A last step gives a title during the session and expects the same
 * agreement without another login.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { lineUps } from '#logic/entity/LineUps';
import type { Player } from '../../../server/feature';
import { addInscriptions, inscriptions } from '../../../server/features/inscriptionBag';
import { giveTitle } from '../../../server/features/looks';
import { library } from '../../../server/features/uniqueSkills';
import { addHero, heroes, heroOf } from '../../../server/player/heroes';
import { powerOf, powersOf } from '../../../server/player/lineUps';
import { lords } from '../../../server/player/lords';
import { comeBack, play } from '../../../tests/play';
import { find, read, tap, until } from '../../../tests/player';

const DANCER = 100505;
const DEPUTY = 100205;
const [ROBE, SKIN] = [450101, 1005001];
const UNIQUE_SKILL = 20001;
const INSCRIPTION = 511001;
const TITLE = 103;

/** Improves everything that strengthens heroes but belongs to the player. */
function grow(player: Player) {
  for (const lord of lords(player).all) Object.assign(lord, { task: 15, lev: 12, exp: 5 });
  library(player).learned = [{ itemid: UNIQUE_SKILL, itemcount: 3 }];
  addInscriptions(player, INSCRIPTION, 1);
  // The inscription is added before lastId is read, so the cell gets the id of the new one.
  const { pages, lastId } = inscriptions(player);
  pages[0]!.cells[0] = lastId;
  const dancer = heroes(player).all.find(({ cardid }) => cardid === DANCER)!;
  Object.assign(dancer, {
    siscards: [{ itemid: addHero(player, DEPUTY).cardonlyid, itemcount: 0 }],
    juexue: [{ skillid: UNIQUE_SKILL, pos: 0 }],
    mingwen: 1,
    BoundaryScheme: 1,
  });
}

test('heroes are shown with the power they fight with, to their owner and to others', async () => {
  const ann = await play({ level: 100, heroes: `${DANCER}`, goods: `${ROBE}_1` });
  const { GetBag: bag } = GlobalData.data;
  await until(() => bag.getItemByBaseId(ROBE));
  GlobalRef.send2svr('2.63', { itemid: bag.getItemByBaseId(ROBE)!.i64Id });
  // The robe must have taken effect before the server's state is changed further.
  await until(() => GlobalRef.s_CardDisTip.HavLeftSec(SKIN));
  ann.world.run(() => grow(ann));
  // grow changes server objects without sending anything, so the client needs a fresh login to
  // learn of it.
  await comeBack();
  // The line-up's score arrives shortly after the login.
  await until(() => lineUps.scoreOf(0) === powersOf(ann)[0]);

  const own = CardUtils.getLineUp(0).find(({ CardID }) => CardID === DANCER)!;
  // The deputy isn't in any line-up.
  for (const hero of [own, CardUtils.getCardsById(DEPUTY)[0]!]) {
    expect(hero.Cp).toBe(powerOf(ann, heroOf(ann, hero.OId)!));
  }
  GlobalRef.s_SomeMgr.QueryTarDetail(ann.id);
  expect(await read('PK4')).toContain(String(lineUps.scoreOf(0)));
  // The heads in the list are numbered from 1, so index 0 is imgHead:1.
  const place = CardUtils.getLineUp(0).indexOf(own) + 1;
  await tap(`PK4/listCard/imgHead:${place}`);
  await until(() => find('PK5/labCP'));
  expect((find('PK5/labCP') as any).text).toBe(String(own.Cp));

  // A new title strengthens all heroes.
  const deputy = CardUtils.getCardsById(DEPUTY)[0]!;
  // Read before the title is given, since the wait below needs the old value to notice the rise.
  const before = deputy.CP2;
  ann.world.run(() => giveTitle(ann, TITLE, ann.world.now + 3600));
  await until(() => deputy.CP2 > before);
  expect(deputy.CP2).toBe(powerOf(ann, heroOf(ann, deputy.OId)!));
});
