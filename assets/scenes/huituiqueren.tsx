/** Asks whether a hero shall go back, and shows what he brings. */

import { GoldButton, JadeButton, NamedItem, Window } from '#pieces';

/**
 * Asks for confirmation above a single row of returned items, with an arrow on either side of it.
 */
const WIDTH = 690;

/**
 * The left arrow is mirrored about its left edge, so it runs from 44 back to 18. The right one
 * ends at 646 + 26 = 672, which leaves the same 18 pixels.
 */
export default (
  <view width={WIDTH} height={500} centerX={0} centerY={0}>
    <Window width={WIDTH} height={500} title="确认回退">
      <html var="labTip" x={40} y={86} width={610} fontSize={24} />
      <list var="listItems" x={60} y={176} width={570} height={160} spaceX={24} repeatY={1}>
        <NamedItem />
      </list>
      <image var="imgPrev" skin="ui/baseImg/arrow.png" x={44} y={226} width={26} scaleX={-1} />
      <image var="imgNext" skin="ui/baseImg/arrow.png" x={646} y={226} width={26} />
      <JadeButton var="btnCancel" label="再想想" x={50} bottom={34} width={250} height={76} />
      <GoldButton var="btnSell" label="回退" x={340} bottom={30} width={290} height={82} />
    </Window>
  </view>
);
