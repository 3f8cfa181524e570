/**
 * A list that also shows its empty slots, so that few items don't lie on bare paper. An empty list
 * shows none, as pages display a message instead.
 */

import { List, type Point } from '#engine';
import { LazyImage } from './LazyImage';

const PLACE = 'ui/baseImg/well.png';
const ALPHA = 0.6;

export class Tray<Row = any, Entry = Row> extends List<Row, Entry> {
  /** Whether to show empty slots; false if there can't be more items. */
  hasPlaces = true;
  /** Size of a slot; by default a square that fits the cell. */
  placeWidth = 0;
  placeHeight = 0;
  private places: LazyImage[] = [];

  protected override renderItems(from?: number, to?: number) {
    super.renderItems(from, to);
    this.showPlaces();
  }

  protected showPlaces() {
    const { cellWidth, cellHeight } = this.grid;
    const width = this.placeWidth || Math.min(cellWidth, cellHeight);
    const height = this.placeHeight || width;
    const free = this.free(height);
    while (this.places.length < free.length) this.addPlace();
    this.places.forEach((place, at) => {
      const spot = free[at];
      place.visible = !!spot;
      if (spot) place.pos(spot.x + (cellWidth - width) / 2, spot.y).size(width, height);
    });
  }

  /** Empty slots in the last row, and as many complete rows below as fit. */
  private free(height: number): Point[] {
    const { grid, array } = this;
    if (!this.hasPlaces || !array.length) return [];
    const { perLine, lines, linesInSight } = grid;
    const count = perLine * Math.max(lines, linesInSight) - array.length;
    const places = Array.from({ length: count }, (_, at) => grid.placeOf(array.length + at));
    const beside = perLine * lines - array.length;
    return places.filter(({ y }, at) => at < beside || y + height <= this.height);
  }

  private addPlace() {
    const place = new LazyImage();
    place.skin = PLACE;
    place.alpha = ALPHA;
    this.places.push(place);
    this.content.addChildAt(place, 0);
  }
}
