/*
 * Seats heroes through the same requests as a client and compares the bonuses that the feature
 * reports before and after. A first group of attempts must fail, each for its own reason. Then two
 * heroes take seats, and one finally displaces the other, which must undo the gain from the second
 * seat and free the displaced hero. The steps build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { gloryAttrs } from '#logic/entity/gloryHall';
import { role } from '../core/accounts';
import { addHero, heroOf } from '../player/heroes';
import { enter, start } from '../testClient';
import { feature as gloryHall } from './gloryHall';

/** Heroes of the fourth camp. The first one is among the most gifted. */
const [HERO, OTHER] = [9, 11];
const [EIGHT_STARS, NINE_STARS] = [100108, 100109];

test('heroes in the hall of their camp strengthen all others, and are reserved while they sit there', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const { player } = ann;
  const sit = async (cardonlyid: number, cellid: number, campid = 4) => {
    ann.ask('3.205', { cardonlyid, campid, cellid });
    return (await ann.hear('3.205')).code;
  };
  server.world.run(() => {
    role(player).level = 60;
    addHero(player, EIGHT_STARS);
  });
  // Seat 4 is still locked at level 60. The other two attempts name a camp that isn't the hero's.
  expect([await sit(HERO, 4), await sit(HERO, 1, 2), await sit(1, 1)]).toEqual([3, 6, 6]);

  const given = () => gloryHall.grown!(player, heroOf(player, 1)!).gains;
  expect(await sit(HERO, 1)).toBe(0);
  const attrs = given();
  expect(await sit(OTHER, 2)).toBe(0);
  // Both heroes contribute alike, so the second one doubles the value.
  expect(given()![1]!.value).toBe(attrs![1]!.value * 2);
  // The hero moves over from seat 2. Only one seat remains taken, hence the bonus of a single
  // hero.
  expect(await sit(OTHER, 1)).toBe(0);
  expect([given(), heroOf(player, HERO)!.gloryhallpos]).toEqual([attrs, undefined]);
  // Those who gain more stars than the hall admits give no less than before.
  expect(gloryAttrs([NINE_STARS + 1])).toEqual(gloryAttrs([NINE_STARS]));
  const duties = (id: number) => server.world.features.dutiesOf(player, id);
  expect([duties(OTHER), duties(HERO)]).toEqual([['enshrined'], []]);
});
