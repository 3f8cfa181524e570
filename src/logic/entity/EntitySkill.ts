/** A skill at one of its levels. */

import type { Row } from '../tables/CmnTable';
import { ItemUtils } from './ItemUtils';

export class EntitySkill {
  baseInfo: Row<'jineng_cp'> | undefined;
  /** Shown as one that the hero has. */
  act = true;

  constructor(
    public dwBaseId = 0,
    public dwLevel = 1,
  ) {}

  get templateInfo() {
    return this.baseInfo;
  }
  set templateInfo(row) {
    this.baseInfo = row;
  }

  readTbl(): this {
    ItemUtils.GetSkillLB(this);
    return this;
  }
}
