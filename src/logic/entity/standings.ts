/** How far the player has come in the towers, in the arena and on the ladder, as the server tells it. */

import type { Takes } from '#frame/Notice';

const unranked = () => ({
  /** His place; 0 without one. */
  place: 0,
  points: 0,
  fights: 0,
  /** He doesn't want to watch them. */
  skips: false,
});

class Standings {
  /** The highest floors that he has won. */
  floors = { trial: 0, purgatory: 0, babel: 0 };
  /** The arena's season. */
  arena = unranked();
  /** The best place that he has had there, without which nobody climbs the ladder; 0 without one. */
  bestInArena = 0;
  /** The best place that he has had on the ladder, from 0 on; -1 without one. */
  ladder = -1;

  takes(): Takes {
    return {
      GoResetLogin: this.forget,
      '16.25': ({ topfloor }) => {
        this.floors.trial = topfloor;
      },
      '16.64': ({ topfloor }) => {
        this.floors.purgatory = topfloor;
      },
      '7.21': ({ code, data }) => {
        if (!code && data) this.floors.babel = data.TopFloor;
      },
      '16.7': ({ thecode, rankindex, racepoint: points, fighttime: fights }) => {
        if (!thecode) Object.assign(this.arena, { place: Math.max(0, rankindex), points, fights });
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
