/**
 * An assist slot of the line-up editor. A tap on the empty slot lists possible assists, a tap on
 * the hero removes it.
 */

import { Tween } from '#engine';
import { MgrFormation } from '../../MgrFormation';
import { AssistCardGrid1 } from './AssistCardGrid1';

const MIN_ALPHA = 0.2;
const FADE_MS = 1200;

export class AssistCardGrid extends AssistCardGrid1 {
  created() {
    const empty = this.getChildByName('zzBg')!;
    Tween.to(empty.getChildByName('imgadd')!, { alpha: MIN_ALPHA }, FADE_MS);
    empty.on('click', this, () => this.ManFormat.tab2HunDun());
    this.cell.on('click', this, () => this.ManFormat.Del(this.cell._card!));
  }

  get ManFormat(): MgrFormation {
    return MgrFormation.around(this);
  }
}
