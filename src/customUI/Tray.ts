/**
 * A list of cells in which the free places can be seen, too: few things then lie in a tray, and not on bare paper. An
 * empty list shows none, as the page has something to say there.
 */

import { List, type Point } from '#engine';
import { LazyImage } from './LazyImage';

const PLACE = 'ui/baseImg/well.png';
const ALPHA = 0.6;

export class Tray<Row = any, Entry = Row> extends List<Row, Entry> {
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

  /** Beside the last thing, and below it as far as whole places fit. */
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
