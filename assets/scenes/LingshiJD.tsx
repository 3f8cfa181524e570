/** Ten results of examining an ornament, of which the player keeps as many as he likes. */

import { OrnamentHead, OrnamentLine, Row, TenResults, Window } from '#pieces';

export default (
  <view width={690} height={1240} centerX={0} centerY={0}>
    <Window width={690} />
    <OrnamentHead text="鉴定十次，可以留下几次" />
    <Row kind="pale" x={14} y={172} width={662} height={140} />
    <list var="listBaseAttr" x={20} y={180} width={322} height={40} repeatX={1}>
      <OrnamentLine width={322} height={40} end={196} />
    </list>
    <list
      var="listRandomAttr"
      x={20}
      y={222}
      width={650}
      height={80}
      repeatX={2}
      repeatY={2}
      spaceX={6}
    >
      <OrnamentLine width={322} height={40} end={196} />
    </list>
    <TenResults y={326} height={784} />
  </view>
);
