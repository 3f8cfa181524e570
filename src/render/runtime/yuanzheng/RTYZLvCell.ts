/** A row of the expedition map with evenly spaced places. */

import { Box, type List } from '#engine';
import type { RTYZStage, ShownPlace } from './RTYZStage';

const TOTAL_WIDTH = 750;
const PLACE = 200;

export class RTYZLvCell extends Box {
  private get places(): List<ShownPlace> {
    return this.getChildByName<List<ShownPlace>>('listStages')!;
  }

  protected override showData(row: readonly ShownPlace[] | null) {
    const { places } = this;
    // Each place gets an equal share of the row: three places give 750 / 3 = 250, so spaceX is 50
    // and the list starts at x 25. An empty or null row counts as one, which avoids dividing by
    // zero.
    const step = TOTAL_WIDTH / (row?.length || 1);
    places.spaceX = step - PLACE;
    places.width = TOTAL_WIDTH;
    places.x = (step - PLACE) / 2;
    places.array = row ?? [];
  }

  get stages(): readonly RTYZStage[] {
    return this.places.cells as unknown as readonly RTYZStage[];
  }
}
