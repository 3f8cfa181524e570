/** Aptitude rating of a hero, with a mark for rare ones. */

import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import { aptitudeOf } from '../../icon/heroMarks';

/** Fields of the hero's table row. */
interface Gifted {
  zizhi: number;
  rare?: number;
}

export class RTZiZhi extends Box {
  private isMarking = false;

  /** Whether rare heroes are marked. */
  get showHeXin(): boolean {
    return this.isMarking;
  }
  set showHeXin(isMarking: boolean) {
    this.isMarking = isMarking;
    this.showData(this.dataSource);
  }

  protected override showData(row: Gifted | null | undefined) {
    this.visible = !!row;
    if (!row) return;
    const mark = { visible: this.isMarking && !!row.rare };
    this.fillChildren({
      ziZhi: resPath('uiBaseImg', `${aptitudeOf(row)}.png`),
      heXin: mark,
      hexineff: mark,
    });
  }
}
