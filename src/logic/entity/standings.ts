/** The player's progress in the towers, the arena and the ladder, as sent by the server. */

import type { Takes } from '#frame/Notice';

const unranked = () => ({
  /** Rank; 0 for none. */
  place: 0,
  points: 0,
  fights: 0,
  /** Whether the player skips watching fights. */
  skips: false,
});

class Standings {
  /** Highest floors won. */
  floors = { trial: 0, purgatory: 0, babel: 0 };
  /** The current arena season. */
  arena = unranked();
  /** Best arena rank, which is required for the ladder; 0 for none. */
  bestInArena = 0;
  /** Best ladder rank, counted from 0; -1 for none. */
  ladder = -1;

  takes(): Takes {
    return {
      GoResetLogin: this.forget,
      '16.25': ({ code, topfloor }) => {
        if (!code) this.floors.trial = topfloor;
      },
      '16.64': ({ code, topfloor }) => {
        if (!code) this.floors.purgatory = topfloor;
      },
      '7.21': ({ code, data }) => {
        if (!code && data) this.floors.babel = data.TopFloor;
      },
      '16.7': ({ thecode, rankindex, racepoint: points, fighttime: fights }) => {
        if (thecode) return;
        const place = Math.max(0, rankindex);
        Object.assign(this.arena, { place, points, fights });
        // "31.21" is only sent with the ladder.
        if (place) this.bestInArena = Math.min(place, this.bestInArena || place);
      },
      '16.9': ({ thecode, myfinalracepoint }) => {
        if (!thecode) this.arena.points = myfinalracepoint;
      },
      '31.21': ({ thecode, topracerank, topttrank }) => {
        if (thecode) return;
        this.bestInArena = topracerank;
        this.ladder = topttrank;
      },
      '31.32': ({ racerank, tiantirank }) => {
        this.bestInArena = racerank;
        this.ladder = tiantirank;
      },
    };
  }
  private forget() {
    this.floors = { trial: 0, purgatory: 0, babel: 0 };
    this.arena = unranked();
    this.bestInArena = 0;
    this.ladder = -1;
  }
}

export const standings = new Standings();
