/*
 * Checks that client and server derive the same duties for a hero, and that a hero in the line-up
 * of a game mode can be freed and selected in one go. The table `given` drives the first test: its
 * templates make up the player's heroes, its actions give them duties by a message or by changing
 * server state directly, and its keys tell what to wait for. Both tests use `until` before they
 * compare, because the client learns of changes only after a delay.
 */
import { expect, test } from 'vitest';
import { CardOperateType } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { all, type Duty } from '#logic/entity/duties';
import { dutiesOf } from '#logic/entity/heroDuties';
import { lineUps, OF_MODES } from '#logic/entity/LineUps';
import { crystal } from '../../../server/features/crystal';
import { orders } from '../../../server/features/orders';
import { heroes, heroOf } from '../../../server/player/heroes';
import { lentHeroes } from '../../../server/player/lentHeroes';
import { play } from '../../../tests/play';
import { find, said, tap, textsOn, until } from '../../../tests/player';

/** Template 0 stands for the first hero. */
const LEADER = 0;
/**
 * Needs no action of its own in `given`: it becomes `isServed` when the entry `serves` makes
 * `DEPUTY` its deputy.
 */
const OWNER = 102008;
const DEPUTY = 100805;

/** For each duty the template of a hero, and how it gets the duty. Add new duties here. */
const given: Record<Exclude<Duty, 'isLent'>, [template: number, give?: Give]> = {
  leads: [LEADER],
  // This removes all other heroes from the first line-up.
  fights: [
    LEADER,
    (cardonlyid) =>
      GlobalRef.send2svr('7.2', { zhenxingindex: 1, cardids: [{ cardonlyid, postype: 0 }] }),
  ],
  assists: [105705],
  locked: [
    100105,
    (param1) => GlobalRef.send2svr('3.122', { opttype: CardOperateType.LOCK, param1 }),
  ],
  isServed: [OWNER],
  serves: [
    DEPUTY,
    (targetonlyid, { idOf }) =>
      GlobalRef.send2svr('2.89', { srconlyid: idOf(OWNER), targetonlyid, gridindex: 0 }),
  ],
  exchanged: [100205, (cardonlyid) => GlobalRef.send2svr('3.102', { cardonlyid })],
  enshrined: [
    100305,
    (id, { ann }) => Object.assign(heroOf(ann, id)!, { gloryhallpos: { itemid: 3, itemcount: 1 } }),
  ],
  linked: [
    100405,
    (id, { ann, idOf }) => Object.assign(heroOf(ann, id)!, { nLinkOid: idOf(OWNER) }),
  ],
  resonates: [100505, (hero, { ann }) => (crystal(ann).placed[1] = { hero, level: 1 })],
  onErrand: [
    100605,
    (id, { ann, later }) => Object.assign(orders(ann).all[0]!, { endsAt: later, heroes: [id] }),
  ],
  hasStandIn: [
    100705,
    (standsFor, { ann, later }) =>
      lentHeroes(ann).all.push({ id: 999, trial: 1, until: later, standsFor, isActive: true }),
  ],
};
type Give = (
  id: number,
  game: { ann: Awaited<ReturnType<typeof play>>; idOf(template: number): number; later: number },
) => unknown;

test("client and server agree on each hero's duties", async () => {
  const templates = Object.values(given).map(([template]) => template);
  // The first two entries, `leads` and `fights`, use template 0, which is no real template, so
  // `slice(2)` leaves them out. They must stay at the top of `given`.
  const ann = await play({ level: 100, heroes: templates.slice(2).join(), goods: '701015_100' });
  const own = heroes(ann).all.map(({ cardonlyid: id, cardid }) => ({ id, cardid }));
  // For 0, `!template` is true at once, so the first hero in the list is taken.
  const idOf = (template: number) => own.find(({ cardid }) => !template || cardid === template)!.id;
  const game = { ann, idOf, later: ann.world.now + 1000 };
  ann.world.run(() => {
    for (const [template, give] of Object.values(given)) give?.(idOf(template), game);
  });
  const ofClient = (id: number) => dutiesOf(CardUtils.getCard(id)!);
  const told = () => {
    const names = Object.keys(given) as (keyof typeof given)[];
    return names.filter((duty) => ofClient(idOf(given[duty][0])).includes(duty));
  };
  // Comparing earlier could fail just because some duty hasn't reached the client yet.
  await until(() => told().length === Object.keys(given).length);
  for (const { id } of own) {
    const ofServer = ann.world.features.dutiesOf(ann, id);
    // Filtering `all` puts the server's duties into the order of `all`, so the client has to list
    // them in that order too.
    expect(ofClient(id)).toEqual(all.filter((duty) => ofServer.includes(duty)));
  }
});

test('a hero in the line-up of the endless trial is removed after confirmation, and then selected by the same tap', async () => {
  const ann = await play({ level: 100, heroes: '100704' });
  const { cardonlyid: id } = heroes(ann).all.find(({ cardid }) => cardid === 100704)!;
  // Not the main line-up, which the trial would only follow.
  const setinfos = [
    { cardonlyid: heroes(ann).all[0]!.cardonlyid, cardpos: 3 },
    { cardonlyid: id, cardpos: 4 },
  ];
  GlobalRef.send2svr('7.4', { formationtype: 0, zhenxingindex: 1, setinfos });
  await until(() => lineUps.has(id, OF_MODES));
  const page = GlobalRef.s_CardBack;
  page.TurnOn();
  await tap('银狼');
  await until(() => find('btnConfirm'));
  expect(textsOn(find('tongyongquerenkuang1')!).join()).toContain('无尽试炼');
  // Asks before the confirmation, to show that the hero still counts as being in a line-up.
  page.QueryXianJi([id]);
  await until(() => said().includes('有一位伙伴还在阵上'));
  await tap('btnConfirm');
  // No second tap follows: the confirmed removal has to lead to the selection by itself.
  await until(() => page.Backs.includes(id));
  expect(ann.world.features.dutiesOf(ann, id)).toEqual([]);
});
