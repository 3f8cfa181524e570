/** Location of an item. */
export class EntityItemLocation {
  /** 0 nowhere, 1 worn, 2 vault, 3 bag, 4 treasure bag. */
  readonly btLocation: number;
  readonly btIndex: number;

  constructor(place: { btLocation?: number; btIndex?: number }) {
    this.btLocation = place.btLocation ?? 0;
    this.btIndex = place.btIndex ?? 0;
  }
}
