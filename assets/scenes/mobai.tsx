/** Worship: who stands on the city's gate today, and what greeting him brings. */

import {
  CloseButton,
  GoldButton,
  GoldText,
  PlayerHead,
  Text,
  Thing,
  TitlePlaque,
  Window,
} from '#pieces';

/**
 * A window with the worshipped player before the city's gate, the prizes for greeting him, and a
 * button to do so. The rank picture is centred under the head: 48 + 96 / 2 = 96, which is its
 * anchored x. Name and level come after the model and are therefore drawn over it. The close
 * button stands outside the window, after it, so that it lies on top and reaches 6 past the edge.
 */
export default (
  <view width={690} height={960} centerX={0} centerY={0}>
    <Window width={690} title="膜拜">
      <image skin="ui/bgs/welfare_gate.jpg" x={24} y={56} width={642} height={440} />
      <box var="boxModel" x={345} y={450} />
      <TitlePlaque var="imgTitle" centerX={0} y={70} />
      <PlayerHead var="imgIcon" size={96} x={48} y={82} mouseEnabled={false} />
      <image var="imgVip" x={96} y={192} height={32} anchorX={0.5} />
      <GoldText var="labLev" x={44} y={440} fontSize={26} />
      <GoldText var="labName" y={452} width={690} align="center" />
      <Text var="labdesc" y={516} width={690} align="center" fontSize={26} />
      <list var="listItem" centerX={0} y={570} height={124} repeatY={1} spaceX={14}>
        <Thing size={124} />
      </list>
      <Text var="lableft" y={716} width={690} align="center" fontSize={26} bold />
      <Text var="labTime" y={756} width={690} align="center" color="#7a5140" />
      <GoldButton var="btnGet" centerX={0} bottom={40} width={400} height={86} />
    </Window>
    <CloseButton var="btnClose" right={-6} y={2} width={72} height={72} />
  </view>
);
