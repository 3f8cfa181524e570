/** Heroes of many stars go back to those that they were born with. */

import { Medal } from '#pieces';
import { RollbackScene } from './palace/rollback';

export default (
  <RollbackScene
    hint="点加号，选一位6星以上的伙伴"
    medals={<Medal var="btnOwn" sign="time" text="本周" />}
  />
);
