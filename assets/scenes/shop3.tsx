/** Where pills that are left over are exchanged for heroes of a camp. */

import { PaperTabs, ShopWindow } from '#pieces';

export default (
  <ShopWindow title="阵营兑换">
    <PaperTabs
      var="tabShopNew"
      tabs={['朋克', '传奇', '街头', '阴', '阳'].map((text) => ({ text }))}
      x={24}
      y={74}
      width={486}
    />
  </ShopWindow>
);
