/** Celebrates that two heroes are linked, with what one of them has gained. */

import { Attribute, Celebration, grow, LinkedPair, Row, riseLater, Text } from '#pieces';

/**
 * Shows the linked pair first and then, in a second box that comes in later, the new stars and
 * grade with the values before and after. Values makes the two lists, which differ only in var and
 * place.
 */
const Values = ({ list, x }: { list: string; x: number }) => (
  <list var={list} x={x} y={70} width={260} height={180} spaceY={8}>
    <Attribute width={260} />
  </list>
);

/**
 * The number given to riseLater equals the box's y, 640, so change both together. The empty
 * linglink marks the middle of the upper box (622 / 2 = 311) and is drawn over the pair.
 */
export default (
  <Celebration title="链接成功" isWide>
    <box x={64} y={150} ani1={grow}>
      <Row width={622} height={444} />
      <LinkedPair />
      <box var="linglink" x={311} y={220} />
    </box>
    <box x={64} y={640} width={622} height={340} ani1={riseLater(640, 10)}>
      <Row width={622} height={340} />
      <Text var="labstar1" x={200} y={18} fontSize={30} bold color="#1c6b40" />
      <Text var="labgrade1" x={330} y={18} fontSize={30} bold color="#1c6b40" />
      <Values list="listattr" x={36} />
      <image skin="ui/baseImg/chevron.png" x={296} y={140} />
      <Values list="listattr1" x={346} />
      <html
        var="htmldesc"
        x={20}
        y={282}
        width={582}
        fontSize={26}
        color="#4e2a26"
        align="center"
      />
    </box>
  </Celebration>
);
