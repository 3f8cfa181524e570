/** A skill outside the cast order. A tap appends it. */

import type { EntitySkill } from '#logic/entity/EntitySkill';
import { RTGridSkill } from '../runtime/RTGridSkill';

export class RSCell extends RTGridSkill {
  override created() {
    this.on('click', this, this.use);
  }
  private use() {
    (this.dataSource as (EntitySkill & { use(): void }) | null)?.use();
  }
}
