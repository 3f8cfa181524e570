/** A plain amulet is recast: all of it at once. */

import { PressedBar, RecastPage, RecastSides, Row, Text } from '#pieces';

export default (
  <RecastPage height={1010}>
    <RecastSides y={196} attrs={54} skills={232} />
    <box var="boxSuper" x={24} y={640} width={662} height={116}>
      <Row width={662} height={116} />
      <Text var="labTip" x={24} y={16} fontSize={24} />
      <PressedBar var="proVal" textVar="labPro" x={24} y={62} width={614} />
    </box>
  </RecastPage>
);
