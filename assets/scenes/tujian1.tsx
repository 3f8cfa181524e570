/** A hero's story, and the reward for having met him. */

import { CloseButton, HeroCell, RichText, Row, Text, Window } from '#pieces';

/**
 * Shared by the view and its Window, so frame and contents keep one width.
 */
const WIDTH = 640;
/**
 * The reward row starts at x 30, so 30 + 580 leaves the same 30 on the right of 640. Change it
 * together with that x.
 */
const INNER = 580;

/**
 * The light row lies over the plain one, and imgTip and imgDone both sit at the right end; none of
 * them is hidden here, so their visibility has to follow the reward's state.
 */
export default (
  <view width={WIDTH} height={530} centerX={0} centerY={0}>
    <Window width={WIDTH} title="传记" />
    <HeroCell var="boxCard" x={34} y={76} />
    <Text var="labName" x={182} y={88} fontSize={38} bold />
    <Text var="labName2" x={182} y={146} fontSize={26} />
    <panel var="panelstory" x={34} y={224} width={572} height={156} vScrollBarSkin="">
      <RichText var="htmlDesc" width={572} fontSize={26} />
    </panel>
    <box var="getBox" x={30} y={400} width={INNER} height={96} mouseEnabled>
      <Row width={INNER} height={96} />
      <Row var="imgGet" kind="light" width={INNER} height={96} />
      <image var="ybicon" skin="icon/sicon_10002.png" x={28} y={18} width={60} height={60} />
      <Text var="ybnum" x={104} height={96} valign="middle" fontSize={32} bold />
      <Text text="相识之礼" x={220} height={96} valign="middle" fontSize={26} />
      <Text
        var="imgTip"
        text="点击领取"
        right={28}
        height={96}
        valign="middle"
        fontSize={28}
        bold
        color="#8a1f2c"
      />
      <image var="imgDone" skin="ui/baseImg/tx_ylq.png" right={24} y={5} />
    </box>
    <CloseButton var="closeBox" right={-24} y={2} width={72} height={72} />
  </view>
);
