/*
 * Plays the card game through its messages, as a client would. Each test starts a server with one
 * player, gives out tickets, sends requests on '28.120' and compares error codes, prizes and spent
 * tickets. The first test plays three rounds of one event, then lets the run end and the next one
 * begin. The second checks rising prices and the gift counter. Prizes and prices come from the
 * game's own tables, so few numbers are fixed here.
 */
import { expect, test } from 'vitest';
import { Flip, FlipCode, FlipOp, flipPrice, flipRound } from '#logic/entity/flips';
import { countOf, give } from '../goods';
import { enter, passDays, skipDays, start } from '../testClient';

const TICKET = 430000;
const switches = { gifts: false };

async function sitDown(type: number, days: number) {
  const server = await start({ switches });
  const ann = await enter(server, 'Ann');
  passDays(server, days);
  const ask = async (optype: number, more = {}) => {
    ann.ask('28.120', { optype, type, ...more });
    return ann.hear('28.120');
  };
  // A CHOOSE request names a prize by item and count, not by its index.
  const prize = (loop: number, at = 0) => {
    const { id: itemid, count: itemcount } = flipRound(type, loop)!.bigRwds[at]!;
    return { bigprize: { itemid, itemcount } };
  };
  const grant = (count: number) => server.world.run(() => give(ann.player, [[TICKET, count]]));
  return { server, ann, ask, prize, grant, left: () => countOf(ann.player, TICKET) };
}

test('each round hides one grand prize among its cards, and invalid requests cost nothing', async () => {
  const { server, ann, ask, prize, grant, left } = await sitDown(Flip.OWN, 3);
  // The grand prize takes one card more than the ordinary prizes, so valid indexes run from 0 to
  // `cards - 1`.
  const cards = flipRound(Flip.OWN, 1)!.normalRwds.length + 1;
  const codes = async (...asked: [number, object][]) => {
    const all = [];
    for (const [optype, more] of asked) all.push((await ask(optype, more)).errcode);
    return all;
  };
  // No prize chosen, a prize of a later round, an unknown one, nothing found yet, and no ticket.
  const early = await codes(
    [FlipOp.FLIP, { index: 0 }],
    [FlipOp.CHOOSE, prize(2)],
    [FlipOp.CHOOSE, { bigprize: { itemid: 207012, itemcount: 99 } }],
    [FlipOp.NEXT, {}],
    [FlipOp.CHOOSE, prize(1)],
    [FlipOp.FLIP, { index: 0 }],
  );
  const { NO_SUCH_PRIZE, NOT_FOUND, NO_TICKETS, OPEN, FOUND, NO_ROUND, USED_UP, OVER } = FlipCode;
  // The fifth request succeeds, so the last one gets past the check for a chosen prize and fails
  // on the ticket.
  expect(early).toEqual([NO_SUCH_PRIZE, NO_SUCH_PRIZE, NO_SUCH_PRIZE, NOT_FOUND, 0, NO_TICKETS]);

  grant(100);
  for (const round of [1, 2, 3]) {
    // The first prize can be won twice in total.
    const chosen = await ask(FlipOp.CHOOSE, prize(1));
    // Rounds 1 and 2 use up both wins, as a round can't be left before its grand prize is found.
    expect(chosen.errcode).toBe(round === 3 ? USED_UP : 0);
    if (round === 3) await ask(FlipOp.CHOOSE, prize(3));
    const before = left();
    let flips = 0;
    for (let isFound = false; !isFound; flips++) {
      ann.ask('28.120', { optype: FlipOp.FLIP, type: Flip.OWN, index: flips });
      // The table is sent before the prize.
      isFound = (await ann.hear('28.121')).bgetbig;
      const { errcode, lotteryret } = await ann.hear('28.120');
      expect([errcode, lotteryret!.itemcount > 0]).toEqual([0, true]);
      // Checked once, after the first card: card 0 is open by then, and index `cards` is one past
      // the end.
      if (flips || isFound) continue;
      expect(await codes([FlipOp.FLIP, { index: 0 }], [FlipOp.FLIP, { index: cards }])).toEqual([
        OPEN,
        NO_SUCH_PRIZE,
      ]);
    }
    expect(flips).toBeLessThanOrEqual(cards);
    expect(before - left()).toBe(flips);
    if (round === 3) break;
    // The find is checked before the card, so the answer is FOUND even if that card is open.
    expect(await codes([FlipOp.FLIP, { index: cards - 1 }], [FlipOp.NEXT, {}])).toEqual([FOUND, 0]);
  }
  // In the last round, the remaining cards can be flipped, too.
  expect((await ask(FlipOp.NEXT)).errcode).toBe(NO_ROUND);
  for (let index = 0; index < cards; index++) await ask(FlipOp.FLIP, { index });
  expect((await ask(FlipOp.FLIP, { index: 0 })).errcode).toBe(OPEN);

  passDays(server, 7);
  expect(await codes([FlipOp.CHOOSE, prize(1)])).toEqual([OVER]);
  skipDays(server, 14);
  // The new run starts without wins, so the used up prize can be chosen again.
  expect(await codes([FlipOp.CHOOSE, prize(1)])).toEqual([0]);
});

test('in spring, later cards cost more, and all of them count towards gifts', async () => {
  const round = { costItem: `${TICKET}_1_3|${TICKET}_2_6` } as Parameters<typeof flipPrice>[0];
  // The first price holds up to 3 flipped cards, the second from 4 on, and 7 keeps it although the
  // last bound is 6.
  expect([0, 3, 4, 6, 7].map((flipped) => flipPrice(round, flipped)[1])).toEqual([1, 1, 2, 2, 2]);

  const { ann, ask, prize, grant, left } = await sitDown(Flip.SPRING, 15);
  grant(100);
  await ask(FlipOp.CHOOSE, prize(1));
  let flips = 0;
  let paid = 0;
  while (!(await ask(FlipOp.FLIP, { index: flips })).errcode) {
    // The price depends on the cards flipped before this one, so `flips` is passed before it
    // grows.
    paid += flipPrice(flipRound(Flip.SPRING, 1)!, flips++)[1];
  }
  expect(100 - left()).toBe(paid);
  ann.ask('28.21', { mainid: 66, subid: 6605 });
  expect((await ann.hear('28.22')).dbindexvalue).toBe(flips);
});
