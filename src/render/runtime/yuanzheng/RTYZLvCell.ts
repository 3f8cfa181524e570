/** A row of the expedition's way: its places stand evenly spread. */

import { Box, type List } from '#engine';
import type { RTYZStage, ShownPlace } from './RTYZStage';

const WIDE = 750;
const PLACE = 200;

export class RTYZLvCell extends Box {
  private get places(): List<ShownPlace> {
    return this.getChildByName<List<ShownPlace>>('listStages')!;
  }

  protected override showData(row: readonly ShownPlace[] | null) {
    const { places } = this;
    const each = WIDE / (row?.length || 1);
    places.spaceX = each - PLACE;
    places.width = WIDE;
    places.x = (each - PLACE) / 2;
    places.array = row ?? [];
  }

  get stages(): readonly RTYZStage[] {
    return this.places.cells as unknown as readonly RTYZStage[];
  }
}
