/**
 * A list of cells in which the free places can be seen, too: few things then lie in a tray, and not on bare paper. An
 * empty list shows none, as the page has something to say there.
 */

import { List } from '#engine';
import { LazyImage } from './LazyImage';

const PLACE = 'ui/baseImg/well.png';
const ALPHA = 0.6;

export class Tray extends List {
  /** Whether free places are shown; not where nothing more can come. */
  hasPlaces = true;
  /** Size of a place where it isn't a square as large as the cell allows. */
  placeWidth = 0;
  placeHeight = 0;
  private places: LazyImage[] = [];

  protected override renderItems(from?: number, to?: number) {
    super.renderItems(from, to);
    this.showPlaces();
  }

  /** Beside the last thing, and below it as far as whole ones fit. */
  protected showPlaces() {
    const { array } = this;
    const { cellWidth, cellHeight, perLine, lines, linesInSight } = this.grid;
    const width = this.placeWidth || Math.min(cellWidth, cellHeight);
    const height = this.placeHeight || width;
    const rows = this.hasPlaces && array.length ? Math.max(lines, linesInSight) : 0;
    const free = Array.from({ length: perLine * rows }, (_, index) =>
      this.grid.placeOf(index),
    ).filter(
      ({ y }, index) =>
        index >= array.length && (index < perLine * lines || y + height <= this.height),
    );
    while (this.places.length < free.length) this.addPlace();
    this.places.forEach((place, at) => {
      const spot = free[at];
      place.visible = !!spot;
      if (spot) place.pos(spot.x + (cellWidth - width) / 2, spot.y).size(width, height);
    });
  }

  private addPlace() {
    const place = new LazyImage();
    place.skin = PLACE;
    place.alpha = ALPHA;
    this.places.push(place);
    this.content.addChildAt(place, 0);
  }
}
