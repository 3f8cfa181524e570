/** Chooses gems to take apart. */

import { TakeApartWindow } from '#pieces';

export default (
  <TakeApartWindow
    title="宝石分解"
    nothing="没有可以分解的宝石"
    note="分解宝石可获得铜钱或神炼石"
  />
);
