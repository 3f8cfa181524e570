/** A slot of the line-up editor: empty, it shows who could assist; the hero in it leaves by a tap. */

import { Tween } from '#engine';
import { MgrFormation } from '../../MgrFormation';
import { AssistCardGrid1 } from './AssistCardGrid1';

const PALE = 0.2;
const FADE_MS = 1200;

export class AssistCardGrid extends AssistCardGrid1 {
  created() {
    const empty = this.getChildByName('zzBg')!;
    Tween.to(empty.getChildByName('imgadd')!, { alpha: PALE }, FADE_MS);
    empty.on('click', this, () => this.ManFormat.tab2HunDun());
    this.cell.on('click', this, () => this.ManFormat.Del(this.cell._card!));
  }

  get ManFormat(): MgrFormation {
    return MgrFormation.around(this);
  }
}
