/** The player's record as clocks, texts and enumerations see it: it lies above them and enters itself here. */

interface PlayerRecord {
  /** The server's clock, in whole seconds since 1970. */
  readonly SvrSecs: number;
  /** Amounts by the server's wealth ids. */
  readonly CoinRes: { GetValue(id: number): number };
  /** Amounts of the resources that have no wealth id, by resource type. */
  readonly coinCotainer: Record<number, number>;
}

export const player: { record?: PlayerRecord } = {};

/** The server's time in ms; the device's own before the server has told it. */
export function serverNow(): number {
  const seconds = player.record?.SvrSecs || Math.floor(Date.now() / 1000);
  return seconds * 1000;
}
