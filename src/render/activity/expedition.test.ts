/*
 * Checks that the expedition brings extra on day 10 but not on day 3, and that passing stages
 * makes a gift claimable on the event's page. The stages aren't fought: they are entered on the
 * server as a deed, and the page has to learn of them by itself.
 */
import { expect, test } from 'vitest';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Deed, did } from '../../../server/deeds';
import { countOf } from '../../../server/goods';
import { play, upToDate } from '../../../tests/play';
import { find, tap, until, wait } from '../../../tests/player';

const INGOTS = 2;
const bringsMore = () => GlobalRef.s_LimitLoop_Exped.getExtraNeedCountByExpedition() > 0;

test('during its week the expedition gives extra rewards, and stages add up to gifts', async () => {
  await play({ level: 60, day: 3 });
  expect(bringsMore()).toBe(false);

  const ann = await play({ level: 60, day: 10 });
  expect(bringsMore()).toBe(true);
  GlobalRef.s_HD_Limit.OpenType(ActivityDefine.AD_LIMIT, ActPanelType.AC_Xunlong);
  await until(() => find('远征过5关'));
  // The rows appear one by one.
  wait(1000);
  const before = countOf(ann, INGOTS);
  // Five is just the goal of the row 远征过5关, so this one entry is enough to make its gift
  // claimable.
  ann.world.run(() => {
    did(ann, Deed.EXPEDITION, 5);
    ann.world.features.served(ann);
  });
  // The page asks for its progress after whatever the player does.
  await upToDate();
  await until(() => find('take'));
  await tap('take:1');
  await until(() => countOf(ann, INGOTS) > before);
});
