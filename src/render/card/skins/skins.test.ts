/*
 * Plays the life of one skin through the real windows, against a server running in the same test.
 * A skin item is refused while its hero is missing, then used once the hero is there. Each later
 * step waits for a visible effect, such as a higher attribute or another model, before the next
 * tap. The steps build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { addHero, heroes } from '../../../../server/player/heroes';
import { teamWith } from '../../../../server/player/team';
import { alter } from '../../../../tests/alter';
import { play } from '../../../../tests/play';
import { said, tap, until } from '../../../../tests/player';
import { spending } from '../../../../tests/spending';
import { TipItm } from '../../item/TipItm';

const DANCER = 100505;
/**
 * The item that gives the skin, the skin itself, and the item that upgrades cost.
 */
const [ROBE, SKIN, SHARDS] = [450101, 1005001, 450001];

test('a skin is obtained, worn, upgraded and taken off, and makes its hero stronger', async () => {
  const ann = await play({ level: 60, goods: `${ROBE}_1|${SHARDS}_10` });
  // The answers are enough.
  alter({ '2.62': () => undefined });
  const skins = GlobalRef.s_CardDisTip;
  const { GetBag: bag } = GlobalData.data;
  await until(() => bag.getItemByBaseId(ROBE));
  TipItm.getMe().open(bag.getItemByBaseId(ROBE)!);
  await tap('btnUse');
  await until(() => said().includes('先召唤这位英雄'));

  ann.world.run(() => addHero(ann, DANCER));
  await until(() => EntityCardMgr.getMe().GetCardByID(DANCER)[0]);
  const card = EntityCardMgr.getMe().GetCardByID(DANCER)[0]!;
  const attack = () => card.Attrs.find(({ type }) => type === 2)!.value;
  // Taken before the skin is obtained, for comparison with the later values.
  const [alone, look] = [attack(), card.ModelUI];
  const spent = spending(ann);
  skins.open({ card });
  await tap('月下白衣');
  await tap('btnGet');
  await until(() => skins.HavLeftSec(SKIN));
  expect(spent()).toBe('450101_1');
  const owned = attack();
  expect(owned).toBeGreaterThan(alone);

  await tap('btnDone');
  await until(() => card.ModelUI === '180150');
  const { all } = heroes(ann);
  const placed = [{ hero: all.find(({ cardid }) => cardid === DANCER)!, place: 0 }];
  // The team built by the server must carry the skin too, not just the client's card.
  expect(teamWith(ann, placed).fighters).toMatchObject([{ skin: SKIN }]);
  await tap('btnUP');
  await tap('btnUp');
  await until(() => attack() > owned);
  // Ten shards pay for the first upgrade but not for a second.
  await tap('btnUp');
  await until(() => said().includes('时装碎片不足'));
  await tap('yingxiongpifu1/btnClose');
  await tap('btnOff');
  await until(() => card.ModelUI === look);
});
