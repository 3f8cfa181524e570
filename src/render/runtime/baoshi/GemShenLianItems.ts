/** A gem before or after refining. A tap opens its details. */

import { classOf } from '#classes';
import type { EntityGem } from '#logic/entity/EntityGem';
import { RTIconGridWithName2 } from '../runtime/RTIconGridWithName2';

export class GemShenLianItems extends RTIconGridWithName2 {
  created() {
    this.on('click', this, this.openTip);
  }

  protected override showData(gem: EntityGem | null) {
    super.showData(gem);
    if (this.icon) this.icon.clickEnable = false;
  }

  private openTip() {
    classOf('LayGemTip').getMe().open(this.dataSource, true, true);
  }
}
