/** Ranking of gifts to the three friends. Every Monday the best places receive prizes by mail. */

import { place, prizeFor, prizes, thresholds } from '#logic/entity/donors';
import { nextWeek } from '../calendar';
import { type Feature, ofWorld, type Player, type World } from '../feature';
import { everybody } from '../people';
import { sendMail } from '../player/mail';
import { seasonOf } from '../season';
import { companion } from './companion';
import { bestFirst, type Entry, ranks } from './rankings';

/**
 * Numbers under which the two rankings are registered.
 */
const NOW = 61;
const LAST_WEEK = 62;

/** The ranking for which the last prizes were given. */
const closed = ofWorld('donors', { last: [] as { id: Player['id']; value: number }[] });

/**
 * Players without donations are left out. The time of the last donation is passed to the sorting
 * to decide between equal values.
 */
const donors = (world: World): Entry[] =>
  everybody(world)
    .map((player) => ({ player, value: companion(player).donateexp }))
    .filter(({ value }) => value > 0)
    .sort(bestFirst((player) => companion(player).lastdonatetime));

ranks(NOW, donors);
// Only ids and values are stored, so players are looked up when the ranking is read, and those no
// longer found are skipped.
ranks(LAST_WEEK, (world) =>
  closed(world).last.flatMap(({ id, value }) => {
    const player = world.player(id);
    return player ? { player, value } : [];
  }),
);

function giveOut(world: World) {
  const entries = donors(world).map((entry) => ({ ...entry, dwValue: entry.value }));
  const listed = place(entries, thresholds());
  // A rank may have no entry, and an entry may earn no prize; neither gets mail.
  for (const { rank, entry } of listed) {
    const goods = entry && prizeFor(rank, entry.value, prizes())?.goods;
    if (!goods) continue;
    const text = `上周你对佳人的心意排在第${rank}名，奖励已备好，请查收。`;
    sendMail(entry.player, { title: '心意榜奖励', text, goods });
  }
  // Keeps everyone who was placed, even without a prize, and replaces the list of the week before.
  closed(world).last = listed.flatMap(({ entry }) =>
    entry ? { id: entry.player.id, value: entry.value } : [],
  );
}

/** After a long downtime, prizes are given only once. */
const week = seasonOf('donors', [{ name: 'week', ends: nextWeek }], {
  week: (world, { isOver }) => isOver || giveOut(world),
});

/**
 * Both the tick and the end of a day drive the same season, so the week can end through either.
 */
export const feature: Feature = {
  tick: week.goOn,
  closesDay: week.goOn,
  phases: { donors: week.next },
};
