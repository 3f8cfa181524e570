/** A skill at a certain level. */

import type { Row } from '../tables/CmnTable';
import { ItemUtils } from './ItemUtils';

export class EntitySkill {
  baseInfo: Row<'jineng_cp'> | undefined;
  /** Unlocked for the hero; others are greyed out. */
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
