/** What the link to a partner would make of a hero. */

import { Attribute, CostLine, LinkedPair, Row, SoleButton, Text, Window } from '#pieces';

/**
 * Compares a hero before and after the link: the pair on top, then stars and grade, then two lists
 * of values side by side, and at the foot the cost and the button. Values builds both columns, and
 * its list prop becomes the var by which each is filled.
 */
const Values = ({ list, title, x }: { list: string; title: string; x: number }) => (
  <box x={x} y={590} width={296} height={250}>
    <Row width={296} height={250} />
    <Text text={title} y={14} width={296} align="center" fontSize={26} bold />
    <list var={list} x={18} y={58} width={260} height={180} spaceY={8}>
      <Attribute width={260} />
    </list>
  </box>
);

/**
 * The columns are 296 wide with 30 between them and 34 outside: 34 + 296 + 30 = 360. The stars and
 * grade after the link stand 360 to the right of those before it.
 */
export default (
  <view width={690} height={1080} centerX={0} centerY={0}>
    <Window width={690} height={1080} title="伙伴链接" cross>
      <LinkedPair x={34} y={60} />
      <Text var="labstar" x={74} y={520} fontSize={28} bold />
      <Text var="labgrade" x={190} y={520} fontSize={28} bold />
      <image skin="ui/baseImg/chevron.png" x={330} y={522} />
      <Text var="labstar1" x={434} y={520} fontSize={28} bold color="#1c6b40" />
      <Text var="labgrade1" x={550} y={520} fontSize={28} bold color="#1c6b40" />
      <Values list="listattr" title="现在" x={34} />
      <Values list="listattr1" title="链接后" x={360} />
      <html
        var="htmldesc"
        x={34}
        y={862}
        width={622}
        fontSize={26}
        color="#4e2a26"
        align="center"
      />
      <CostLine var="boxCost" centerX={0} y={910} />
      <SoleButton var="btnSure" label="链接" />
    </Window>
  </view>
);
