import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownBosses } from '../../../server/features/bosses/own';
import { countOf } from '../../../server/goods';
import { tap, until } from '../../../tests/player';
import { playStrong } from '../../../tests/strong';

const INGOTS = 2;
const PILL = 480001;

test('a boss is beaten once, in a fight or for ingots', async () => {
  const ann = await playStrong({ goods: '2_1000' });
  const { s_BossList: hub, s_PBoss: page, s_PBossField: field } = GlobalRef;
  const pills = () => countOf(ann, PILL);
  const before = pills();
  hub.TurnOn();
  await tap('bossBox1');
  await tap('btnChlg');
  await until(() => field.combating, 500);
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  await until(() => page.isOpen && ownBosses(ann).log[0]?.isdone);
  expect(pills()).toBe(before + 3);

  // The next one is chosen by himself; he can be beaten without a fight, for ingots.
  const rich = countOf(ann, INGOTS);
  await tap('gerenboss/btnQuick');
  await tap('btnConfirm');
  await until(() => ownBosses(ann).log[1]?.isdone);
  expect(countOf(ann, INGOTS)).toBe(rich - 50);
});
