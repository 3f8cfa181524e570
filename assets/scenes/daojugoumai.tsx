/** Asks how many of some goods the player wants. */

import { GoldButton, HowMany, JadeButton, NamedItem, PaleText, Window } from '#pieces';

export default (
  <view width={620} height={560} centerX={0} centerY={0}>
    <Window width={620} height={560} title="购买" cross>
      <NamedItem var="imgCtn" centerX={0} y={64} />
      <image var="imgCount" skin="ui/baseImg/flag.png" x={230} y={76} />
      <PaleText var="labCounts" x={232} y={79} width={58} align="center" />
      <JadeButton var="btnTry" label="试穿" x={440} y={90} width={140} height={68} />
      <HowMany
        countVar="labNum"
        sumVar="labTotal"
        coinVar="imgCost"
        sliderVar="sliderNum"
        lessVar="btnReduce"
        moreVar="btnAdd"
        x={50}
        y={228}
      />
      <GoldButton var="btnBuy" label="购买" width={290} height={82} centerX={0} bottom={28} />
    </Window>
  </view>
);
