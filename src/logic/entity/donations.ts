/** What members can give to their guild, for client and server: what it costs, and what comes of it. */

import { GetLB } from '#logic/tables/CmnTable';

export interface Donation {
  /** The resource in which it is paid. */
  kind: number;
  cost: number;
  /** What the guild gets, and the member: points of the guild, and scrolls of prestige. */
  funds: number;
  points: number;
  scrolls: number;
}

/** Those of a guild's level: "1-10000|100|50|0;2-50|300|150|1". */
export function donationsAt(level: number): Donation[] {
  const entries = GetLB('clanlev_cp').find(level)?.payGet.split(';') ?? [];
  return entries.map((entry) => {
    const [kind, rest = ''] = entry.split('-');
    const [cost = 0, funds = 0, points = 0, scrolls = 0] = rest.split('|').map(Number);
    return { kind: Number(kind), cost, funds, points, scrolls };
  });
}

const FUNDS = 701005;
const POINTS = 701006;
export const PRESTIGE = 701067;

/** As things to be shown. */
export const yieldOf = ({ funds, points, scrolls }: Donation): [id: number, count: number][] => [
  [FUNDS, funds],
  [POINTS, points],
  ...(scrolls ? [[PRESTIGE, scrolls] as [number, number]] : []),
];
