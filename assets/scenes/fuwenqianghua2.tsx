/** The player chooses amulets and takes them apart. */

import { TakeApartWindow } from '#pieces';

export default (
  <TakeApartWindow title="分解护符" nothing="没有可以分解的护符" note="分解后得到朱砂与香灰" />
);
