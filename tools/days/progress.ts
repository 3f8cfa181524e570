/** How he gets on: when his five gain stars, and where he stands in the lists of his city. */

import { ENDLESS_RANKING } from '#logic/entity/endless';
import { TowerAct } from '#logic/entity/towers';
import type { OnlyId } from '#logic/net/onlyId';
import { role } from '../../server/core/accounts';
import { placeOf } from '../../server/features/arena/places';
import { starsOf } from '../../server/player/heroes';
import type { Regular } from './Regular';
import { team } from './summon';

/** The lists that last, by their numbers. */
const LISTS = { power: 1, level: 2, stages: 6, babel: 53, endless: ENDLESS_RANKING, gifts: 61 };
const MONTH = 30;

export class Progress {
  private day = 0;
  private readonly stars = new Map<number, number>();
  /** The days on which one of the five had more stars than the evening before. */
  private readonly starDays: number[] = [];
  /** For how many days he has been first in each list, and the longest time. */
  private readonly first = new Map<string, { now: number; longest: number }>();
  private places = '';

  constructor(private readonly regular: Regular) {}

  /** Looks at him in the evening. */
  note() {
    this.day++;
    for (const hero of team(this.regular)) {
      const before = this.stars.get(hero.cardonlyid);
      const now = starsOf(hero);
      for (let star = before ?? now; star < now; star++) this.starDays.push(this.day);
      this.stars.set(hero.cardonlyid, now);
    }
    const places = placesOf(this.regular);
    for (const [list, { place }] of places) {
      const { now, longest } = this.first.get(list) ?? { now: 0, longest: 0 };
      const days = place === 1 ? now + 1 : 0;
      this.first.set(list, { now: days, longest: Math.max(longest, days) });
    }
    this.places = places
      .map(([list, { place, value, best }]) => `${list} ${place} (${value}, ${best})`)
      .join(', ');
  }

  report(): string[] {
    const months = Array.from({ length: Math.ceil(this.day / MONTH) }, (_, at) => {
      const [from, to] = [at * MONTH, Math.min(this.day, (at + 1) * MONTH)];
      const days = this.starDays.filter((day) => day > from && day <= to);
      const pauses = [...days, to].map((day, i) => day - (days[i - 1] ?? from));
      return `${days.length}, ${Math.max(...pauses)} days`;
    });
    const alone = [...this.first].flatMap(([list, { longest }]) =>
      longest ? `${list} ${longest}` : [],
    );
    return [
      `Stars gained in each month, and the longest pause: ${months.join('; ')}`,
      `His places, with what he and the best of all others have: ${this.places}`,
      `First for so many days on end: ${alone.join(', ') || 'nowhere'}`,
    ];
  }
}

interface Place {
  place: number;
  value: number;
  /** What the best of all others has. */
  best: number;
}
function placesOf(regular: Regular): [string, Place][] {
  const { player } = regular;
  const placeIn = (lines: readonly { id?: OnlyId; value?: number }[]): Place => {
    const at = lines.findIndex(({ id }) => id === player.id);
    const others = lines.filter(({ id }) => id !== player.id);
    return { place: at + 1, value: lines[at]?.value ?? 0, best: others[0]?.value ?? 0 };
  };
  const listed = Object.entries(LISTS).map(([name, _type]): [string, Place] => {
    const { info } = regular.hear('16.1', { _type }, '16.2') ?? {};
    return [name, placeIn((info ?? []).map((line) => ({ id: line?.guid, value: line?.dwValue })))];
  });
  const { rankinfo } = regular.hear('16.24', { querytype: TowerAct.state }, '16.25') ?? {};
  const tower = (rankinfo?.infos ?? []).map((line) => ({ id: line?.onlyid, value: line?.record }));
  return [
    ...listed,
    ['tower', placeIn(tower)],
    ['arena', { place: placeOf(player), value: role(player).level, best: 0 }],
  ];
}
