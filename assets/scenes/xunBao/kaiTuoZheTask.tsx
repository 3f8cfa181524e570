/** The pass of the pioneers, whose last points become ingots. */

import { Coin, GoldText, PaleText, PassPage } from '#pieces';

export default (
  <PassPage tools={[{ var: 'btnTeQuan', text: '特权', sign: 'right' }]}>
    <hBox x={596} y={481} height={46} space={6} align="middle">
      <PaleText text="已换" />
      <Coin var="resIcon" width={36} height={36} />
      <GoldText var="labHave" fontSize={24} />
    </hBox>
  </PassPage>
);
