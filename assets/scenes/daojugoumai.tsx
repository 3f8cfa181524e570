/** Asks how many of some goods the player wants. */

import {
  ASKING,
  GoldButton,
  HowMany,
  JadeButton,
  NamedThing,
  PaleText,
  Silk,
  Window,
} from '#pieces';

/**
 * HowMany makes its own controls but takes their variable names from here, so code that reads
 * labNum or sliderNum depends on these props. The flag stands before labCounts so that the number
 * is drawn upon it; the two move together.
 */
export default (
  <view width={ASKING} height={410} centerX={0} centerY={0}>
    <Window width={ASKING} height={410} title="购买" cross>
      <Silk />
      <NamedThing var="imgCtn" />
      <image var="imgCount" skin="ui/baseImg/flag.png" x={24} y={144} />
      <PaleText var="labCounts" x={26} y={147} width={58} align="center" />
      <JadeButton var="btnTry" label="试穿" x={33} y={316} width={140} height={68} />
      <HowMany
        countVar="labNum"
        sumVar="labTotal"
        coinVar="imgCost"
        sliderVar="sliderNum"
        lessVar="btnReduce"
        moreVar="btnAdd"
        x={222}
        y={124}
      />
      <GoldButton var="btnBuy" label="购买" width={212} height={82} x={452} y={294} />
    </Window>
  </view>
);
