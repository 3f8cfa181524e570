/** Donations to the guild, shared by client and server: costs and rewards. */

import { GetLB } from '#logic/tables/CmnTable';

export interface Donation {
  /** Resource in which it is paid. */
  kind: number;
  cost: number;
  /** Funds for the guild; guild points and prestige scrolls for the member. */
  funds: number;
  points: number;
  scrolls: number;
}

/** Donations available at a guild level, parsed from "1-10000|100|50|0;2-50|300|150|1". */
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

/** Rewards as items to display. */
export const yieldOf = ({ funds, points, scrolls }: Donation): [id: number, count: number][] => [
  [FUNDS, funds],
  [POINTS, points],
  ...(scrolls ? [[PRESTIGE, scrolls] as [number, number]] : []),
];
