/** The servers a player can choose from. One process runs them all. */

interface Zone {
  id: number;
  name: string;
  /** Load level; bit 8 means closed for maintenance. */
  state: number;
}

const MAINTENANCE = 8;

export const zones: readonly Zone[] = [
  { id: 1, name: '云起仙城', state: 4 },
  { id: 2, name: '长风古渡', state: 1 },
  { id: 3, name: '沧海月明', state: MAINTENANCE },
];

export function isClosed(id: number): boolean {
  const zone = zones.find((one) => one.id === id);
  return !zone || (zone.state & MAINTENANCE) > 0;
}
