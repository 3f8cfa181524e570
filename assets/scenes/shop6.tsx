/** A shop that sells more the farther one comes. */

import { RichText, ShopWindow } from '#pieces';

export default (
  <ShopWindow titleVar="shopTitle">
    <image skin="ui/signs/packs.png" tint="#8f6a3c" x={30} y={78} width={44} height={44} />
    <RichText var="htmlDesc" x={84} y={86} width={400} fontSize={25} />
  </ShopWindow>
);
