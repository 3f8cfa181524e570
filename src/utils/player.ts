/**
 * Access to the player's record for clocks, texts and enumerations. The record belongs to a higher
 * layer, so it registers itself here.
 */

interface PlayerRecord {
  /** Server time in whole seconds since 1970. */
  readonly SvrSecs: number;
  /** Amounts by the server's currency ids. */
  readonly CoinRes: { GetValue(id: number): number };
  /** Amounts of resources without a currency id, by type. */
  readonly coinCotainer: Readonly<Record<number, number>>;
  /** The player's character. */
  readonly OpCret: {
    readonly cp: number;
    readonly feature?: { head: number; HeadId: number; Feature: { sex: number } };
  };
  /** Number of campaign stages won. */
  readonly stagesWon: number;
  /** The hero that represents the player. */
  readonly LeaderID: number;
}

interface Player {
  record?: PlayerRecord;
  /** Converts a player's or server's name to the form required by the platform. */
  shownName(name: string): string;
}

export const player: Player = { shownName: (name) => name };

/**
 * Server time in seconds since 1970, as in messages; the device's time until the server has sent
 * its own.
 */
export const serverSeconds = (): number => player.record?.SvrSecs || Math.floor(Date.now() / 1000);
/** The same in ms, for use on the screen. */
export const serverNow = (): number => serverSeconds() * 1000;
