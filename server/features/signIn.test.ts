/*
 * Checks that the gift shown for a server day is the one that players receive when they claim it.
 */
import { expect, test } from 'vitest';
import { signInGifts } from '#logic/entity/signIn';
import { type Pair, pairsOf } from '#utils/pairs';
import { role } from '../core/accounts';
import { countOf } from '../goods';
import { enter, passDays, skipDays, start } from '../testClient';

test.each([
  [90, 430032],
  [101, 430033],
])(
  'on day %i of the server the fourth gift of a month is what its page shows',
  async (day, thing) => {
    const server = await start({ switches: { gifts: false, quiet: true } });
    // For day 90, Ann enters on day 87. Three more days bring day 90 and her fourth login, which
    // the claim needs.
    skipDays(server, day - 4);
    const ann = await enter(server, 'Ann');
    server.world.run(() => {
      role(ann.player).level = 30;
    });
    passDays(server, 3);
    const [[shown, count]] = pairsOf(signInGifts(day)[3]!.rwd1) as [Pair];
    expect(shown).toBe(thing);
    expect(await ann.codeOf('13.18', { days: 4 })).toBe(1);
    expect(countOf(ann.player, thing)).toBe(count);
  },
);
