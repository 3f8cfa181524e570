/** A list that grows with the screen's height beyond the design size. */

import { List, stage } from '#engine';

const DESIGN_HEIGHT = 1334;

export class AdaptList<Row = any, Entry = Row> extends List<Row, Entry> {
  /** Height in the scene, in px. */
  private drawn = 0;

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    stage.off('resize', this);
    if (!displayed) return;
    this.drawn ||= this.height;
    stage.on('resize', this, this.fit);
    this.fit();
  }

  private fit() {
    this.height = this.drawn + stage.height - DESIGN_HEIGHT;
  }
}
