/**
 * Random draws: one request serves summons, wishes and chests. Each feature registers what its
 * kinds bring, by their numbers in `suijicontrol_cp`:
 *
 *   draws([2, 3], (player, { counttype }, kind) => [[411001, 1], ...]);
 */

import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbQueryChouka } from '#netData';
import { type Feature, type Player, Refusal, refuse } from '../feature';

/** Error codes of draws. Their texts are in `tishi_cp`. */
export const DrawCode = {
  NOT_OPEN: 1,
  POINTS: 5,
  INGOTS: 6,
  VIP: 8,
  TOO_MANY: 9,
  ITEMS: 10,
  NO_SUCH_KIND: 11,
  NO_ROOM_FOR_HEROES: 12,
} as const;

/** Result of a draw, already paid and given. `shown` is sent as the third parameter. */
interface Drawn {
  count: number;
  goods: readonly (readonly [id: number, count: number])[];
  shown?: number;
}
type Draw = (player: Player, query: pbQueryChouka, kind: Row<'suijicontrol_cp'>) => Drawn;

/**
 * Kinds that share a handler: those with a box, and those with a guaranteed hero, which belong to
 * events.
 */
type Family = 'boxes' | 'events';
const kinds = new Map<number | Family, Draw>();
const familyOf = ({ boxID, reCount }: Row<'suijicontrol_cp'>): Family | undefined =>
  boxID ? 'boxes' : reCount ? 'events' : undefined;

export function draws(types: readonly (number | Family)[], draw: Draw) {
  for (const type of types) {
    if (kinds.has(type)) throw new Error(`two features draw ${type}`);
    kinds.set(type, draw);
  }
}

/** Refusals name the kind, too. */
function orRefuse<Result>(parm1: number, draw: () => Result): Result {
  try {
    return draw();
  } catch (error) {
    throw error instanceof Refusal ? new Refusal({ ...error.result, parm1 }) : error;
  }
}

export const feature: Feature = {
  requests: {
    '3.62': (player, query) => {
      const type = query.choukatype;
      const [kind] = GetLB('suijicontrol_cp').where({ type });
      const draw = kind && kinds.get(familyOf(kind) ?? type);
      if (!draw) refuse(DrawCode.NO_SUCH_KIND, { parm1: type });
      const { count, goods, shown = 0 } = orRefuse(type, () => draw(player, query, kind));
      const erritems = goods.map(([id]) => id);
      const deleteitems = goods.map(([, many]) => many);
      return { code: 0, parm1: type, parm2: count, parm3: shown, erritems, deleteitems };
    },
  },
};
