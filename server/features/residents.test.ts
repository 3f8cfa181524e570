import { expect, test } from 'vitest';
import { everybody, isHere, personNamed, shown } from '../people';
import { isResident } from '../residents';
import { enter, start } from '../testClient';

test('others live here who have all that players have, at any hour some of them', async () => {
  const server = await start();
  await enter(server, 'Ann');
  const { world } = server;
  const people = world.run(() => everybody(world));
  const residents = people.filter(isResident);
  expect([people.length, residents.length]).toEqual([73, 72]);
  for (let hour = 0; hour < 24; hour++) {
    world.switches.ahead = hour * 3600;
    const here = residents.filter(isHere).length;
    expect(here).toBeGreaterThan(10);
    expect(here).toBeLessThan(60);
  }
});

test('what others see of somebody fits together', async () => {
  const server = await start();
  await enter(server, 'Ann');
  const { world } = server;
  const seen = world.run(() => shown(personNamed(world, 's1.齐天')!));
  const { simpleinfo, formations = [], formationOnlyIds = [] } = seen;
  expect(simpleinfo).toMatchObject({ myname: 's1.齐天', onlyId: expect.any(String) });
  expect(simpleinfo.fightscore![0]).toBeGreaterThan(1000);
  expect([formationOnlyIds.length, simpleinfo.fightscore!.length]).toEqual([15, 15]);
  const placed = formationOnlyIds[0]!.onlyids!;
  expect([placed.length, placed.filter(Boolean).length]).toEqual([9, 5]);
  const known = formations.map((hero) => hero?.cardonlyid);
  expect(known).toEqual(expect.arrayContaining(placed.filter(Boolean)));
});
