/**
 * Positions of the places. The scene is laid out for the shortest screen; on taller and wider ones
 * the places spread out.
 */

import { type Node, stage } from '#engine';
import type { RTFightStage } from '../runtime/RTFightStage';
import type { RTRelicS } from '../runtime/RTRelicS';

const SHORTEST = 1334;
const NARROWEST = 750;
/** Horizontal centre of the scene, and the height from which the lanes spread. */
const MIDDLE = 375;
const TOP = 190;
const MAX = { apart: 1.2, size: 1.22 };
/** Half the width of a figure. */
const HALF = 62;
/** Larger figures need more distance between front and back row. */
const STEP = 190;
/**
 * The ground is slightly larger than the screen, because heavy blows push it. Its horizon stays at
 * the same height.
 */
const GROUND = { scale: 1.04, horizon: 311, below: 342 };

/**
 * Lords stand in the screen's corners, always in the same size, and behind the upper edge of the
 * bar.
 */
const LORD = { aside: 92, aboveBottom: 80 };

export class Stands {
  private readonly homes: readonly { place: RTFightStage; x: number; y: number }[];

  constructor(
    places: readonly RTFightStage[],
    private readonly lords: readonly RTRelicS[],
    private readonly ground: Node,
  ) {
    this.homes = places.map((place) => ({ place, x: place.x, y: place.y }));
    stage.on('resize', this, this.arrange);
    this.arrange();
  }

  private arrange() {
    const extraHeight = Math.max(0, stage.height - SHORTEST);
    const longer = 1 + extraHeight / 900;
    const apart = Math.min(MAX.apart, Math.max(1, stage.width / NARROWEST));
    const size = Math.min(MAX.size, longer * (1 + (apart - 1) / 2));
    const reach = Math.max(NARROWEST, stage.width) / 2 - HALF * size;
    const scale = GROUND.scale * Math.max(1, stage.width / NARROWEST);
    this.ground.scale(scale).y = GROUND.horizon + GROUND.below * scale;
    for (const lord of this.lords) {
      const aside = stage.width / 2 - LORD.aside;
      lord.pos(
        MIDDLE + (lord.isFoe ? aside : -aside),
        (SHORTEST + stage.height) / 2 - LORD.aboveBottom,
      );
    }
    for (const { place, x, y } of this.homes) {
      const rank = Math.floor(place.index / 3);
      const aside = Math.max(-reach, Math.min(reach, (x - MIDDLE) * apart));
      place.pos(
        MIDDLE + aside,
        TOP - extraHeight / 2 + (y - TOP) * longer + (1 - rank) * STEP * (size - 1),
      );
      place.grown = size;
    }
  }
}
