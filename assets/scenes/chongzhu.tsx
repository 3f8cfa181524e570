/** Chooses gems to take apart. */

import { TakeApartWindow } from '#pieces';

export default (
  <TakeApartWindow title="晶核分解" nothing="没有可以分解的晶核" note="分解晶核可获得精元或灵魄" />
);
