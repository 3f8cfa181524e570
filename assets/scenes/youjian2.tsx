/** A letter, with what lies in it. */

import { BrushText, CloseButton, GoldButton, RichText, Text, Thing } from '#pieces';

/**
 * Draws one letter on a sheet of paper: title and time, the text in a panel that scrolls, the
 * sender and expiry, and below them a row of what it brings with a button to take it.
 */
const WIDTH = 670;

/**
 * The panel ends at 150 + 200 = 350 and the arrow follows at 352, so longer text scrolls instead
 * of running into the name. The title stays on one line. The cross hangs 24 outside the corner.
 */
export default (
  <view width={WIDTH} height={736} centerX={0} centerY={0}>
    <image
      var="imgbackground"
      skin="ui/youjian/letter.png"
      width={WIDTH}
      height={736}
      mouseEnabled
    />
    <BrushText
      var="labTitle"
      x={50}
      y={44}
      width={570}
      fontSize={46}
      color="#8a1f2c"
      stroke={0}
      wordWrap={false}
    />
    <Text var="labTime" x={52} y={108} fontSize={22} color="#8a6a50" />
    <panel var="htmlpanel" x={50} y={150} width={570} height={200} vScrollBarSkin="">
      <RichText var="htmlDesc" width={567} fontSize={27} leading={8} />
    </panel>
    <image var="imgArrow5" skin="ui/baseImg/more.png" centerX={0} y={352} />
    <Text var="labName" x={52} y={360} fontSize={25} bold />
    <Text var="labExpire" x={52} y={392} fontSize={23} color="#8f4404" />
    <box var="boxRwd" x={40} y={440} width={590} height={190}>
      <list var="listRwd" width={590} height={124} y={30} repeatY={1} spaceX={12} hScrollBarSkin="">
        <Thing size={100} />
      </list>
    </box>
    <GoldButton var="btnGet" label="领取" centerX={0} y={630} width={290} height={78} />
    <CloseButton right={-24} y={-24} width={72} height={72} />
  </view>
);
