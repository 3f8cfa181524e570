/** Chooses inscriptions to take apart. */

import { TakeApartWindow } from '#pieces';

export default (
  <TakeApartWindow title="铭文分解" nothing="没有可以分解的铭文" note="分解铭文可获得铭文金墨" />
);
