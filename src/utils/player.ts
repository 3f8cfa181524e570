/** What clocks, texts and enumerations ask of the player's record. It lies above them, so it enters itself here. */

interface PlayerRecord {
  /** The server's clock, in whole seconds since 1970. */
  readonly SvrSecs: number;
  /** Amounts by the server's wealth ids. */
  readonly CoinRes: { GetValue(id: number): number };
  /** Amounts of the resources that have no wealth id, by their types. */
  readonly coinCotainer: Readonly<Record<number, number>>;
  /** The player's own creature. */
  readonly OpCret: {
    readonly cp: number;
    readonly feature?: { head: number; HeadId: number; Feature: { sex: number } };
  };
  /** How many stages of the campaign he has won. */
  readonly stagesWon: number;
  /** The hero that stands for the player. */
  readonly LeaderID: number;
}

interface Player {
  record?: PlayerRecord;
  /** The name of a player or server as the platform wants it shown. */
  shownName(name: string): string;
}

export const player: Player = { shownName: (name) => name };

/** The server's time in seconds since 1970, as its messages have it; the device's own before the server has told it. */
export const serverSeconds = (): number => player.record?.SvrSecs || Math.floor(Date.now() / 1000);
/** The same in ms, for what runs on the screen. */
export const serverNow = (): number => serverSeconds() * 1000;
