/** Tracks his progress: star upgrades of the team, and his ranks in the leaderboards. */

import { RankEm } from '#enmu/rank';
import { ENDLESS_RANKING } from '#logic/entity/endless';
import { TowerAct } from '#logic/entity/towers';
import type { OnlyId } from '#logic/net/onlyId';
import { role } from '../../server/core/accounts';
import { places } from '../../server/features/arena/places';
import { ladderOf } from '../../server/features/ladder/places';
import { starsOf } from '../../server/player/heroes';
import type { Regular } from './Regular';
import { team } from './summon';

/** Leaderboards with the same request. */
const LISTS = {
  power: RankEm.RankEm_ZhanLi,
  level: RankEm.RankEm_Lev,
  stages: RankEm.RankEm_ZhengZhan,
  babel: RankEm.RankEm_TongTian,
  endless: ENDLESS_RANKING,
  gifts: 61,
};
/**
 * Months are blocks of 30 simulated days from the first note, not calendar months.
 */
const MONTH = 30;

/**
 * Relies on one call of `note` per day, because streaks and pauses are counted in calls. `report`
 * only formats what has been noted.
 */
export class Progress {
  private day = 0;
  /**
   * Stars by `cardonlyid` when the hero was last seen in the team. Entries stay when he leaves it,
   * so upgrades made meanwhile are dated to the day he returns.
   */
  private readonly stars = new Map<number, number>();
  /** Days of star upgrades, one entry each. */
  private readonly starDays: number[] = [];
  /** Number of days he has led each leaderboard without a tie: now, and the maximum. */
  private readonly first = new Map<string, { now: number; longest: number }>();
  /**
   * Text of the latest places, replaced with each note.
   */
  private now = '';

  constructor(private readonly regular: Regular) {}

  /** Updates the statistics at the end of a day. */
  note() {
    this.day++;
    for (const hero of team(this.regular)) {
      const before = this.stars.get(hero.cardonlyid);
      const now = starsOf(hero);
      // One entry per star: from 5 to 7 adds today twice. A hero seen for the first time adds
      // nothing, as his stars are the starting point.
      for (let star = before ?? now; star < now; star++) this.starDays.push(this.day);
      this.stars.set(hero.cardonlyid, now);
    }
    const all = placesOf(this.regular);
    for (const [list, { place, value, best }] of all) {
      const { now, longest } = this.first.get(list) ?? { now: 0, longest: 0 };
      // The ladder has no values.
      const isAlone = place === 1 && (value > best || !value);
      // A tie or a lower place breaks the streak. After four days in front, a fifth makes 5, while
      // a tie makes 0 and leaves the maximum at 4.
      const days = isAlone ? now + 1 : 0;
      this.first.set(list, { now: days, longest: Math.max(longest, days) });
    }
    this.now = all
      .map(([list, { place, value, best }]) => `${list} ${place} (${value}, ${best})`)
      .join(', ');
  }

  report(): string[] {
    // A begun month counts too: 45 days give two, the second from day 31 to 45.
    const months = Array.from({ length: Math.ceil(this.day / MONTH) }, (_, at) => {
      const [from, to] = [at * MONTH, Math.min(this.day, (at + 1) * MONTH)];
      const days = this.starDays.filter((day) => day > from && day <= to);
      // The end of the month is added to include the wait after the last star. With stars on days
      // 3 and 10 of the first 30, the pauses are 3, 7 and 20, so the line says `2, 20 days`.
      const pauses = [...days, to].map((day, i) => day - (days[i - 1] ?? from));
      return `${days.length}, ${Math.max(...pauses)} days`;
    });
    const alone = [...this.first].flatMap(([list, { longest }]) =>
      longest ? `${list} ${longest}` : [],
    );
    return [
      `Stars gained in each month, and the longest pause: ${months.join('; ')}`,
      `His places, with what he and the best of all others have: ${this.now}`,
      `Alone in front for so many days on end: ${alone.join(', ') || 'nowhere'}`,
    ];
  }
}

/**
 * The common form for all leaderboards, whose replies name their fields differently. The ladder
 * supplies ids only.
 */
type Line = { id?: OnlyId | undefined; value?: number | undefined } | undefined;

/**
 * Asks for the shared lists and the tower, but reads arena and ladder directly from the world.
 */
function placesOf(regular: Regular) {
  const { player } = regular;
  const { world } = player;
  const placeIn = (lines: readonly Line[]) => {
    const index = lines.findIndex((line) => line?.id === player.id);
    // The first line that isn't his counts as the best of the others, so the lists must be sorted
    // from the top.
    const best = lines.find((line) => line?.id !== player.id);
    // If he isn't listed, the index is -1, which gives place 0 and value 0.
    return { place: index + 1, value: lines[index]?.value ?? 0, best: best?.value ?? 0 };
  };
  const listed = Object.entries(LISTS).map(([name, _type]) => {
    // Without a reply the list is empty, so he gets place 0 instead of an error.
    const { info = [] } = regular.hear('16.1', { _type }, '16.2') ?? {};
    return [name, placeIn(info.map((line) => ({ id: line?.guid, value: line?.dwValue })))] as const;
  });
  const { rankinfo } = regular.hear('16.24', { querytype: TowerAct.state }, '16.25') ?? {};
  const climbers = rankinfo?.infos?.map((line) => ({ id: line?.onlyid, value: line?.record }));
  // Only the arena of his own zone is compared.
  const inArena = places(world, role(player).zone).map(({ id, points: value }) => ({ id, value }));
  return [
    ...listed,
    ['tower', placeIn(climbers ?? [])],
    ['arena', placeIn(inArena)],
    ['ladder', placeIn(ladderOf(world).map((id) => ({ id })))],
  ] as const;
}
