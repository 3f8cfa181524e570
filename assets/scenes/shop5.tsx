/** A shop whose goods change, in a window of its own. */

import { Refresh, ShopWindow, Text } from '#pieces';

export default (
  <ShopWindow titleVar="shopTitle" rows={2}>
    <Text var="labTime" x={30} y={80} height={42} valign="middle" fontSize={24} color="#7a5140" />
    <Refresh button="btnReset" x={312} y={70} />
  </ShopWindow>
);
