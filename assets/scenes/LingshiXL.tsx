/** Ten sets of attributes for an ornament, of which the player keeps one. */

import { OrnamentHead, OrnamentLine, Row, TenResults, Window } from '#pieces';

export default (
  <view width={690} height={1240} centerX={0} centerY={0}>
    <Window width={690} />
    <OrnamentHead text="洗练十次，留下一组" />
    <Row kind="pale" x={14} y={172} width={662} height={100} />
    <list
      var="listRandomAttr"
      x={20}
      y={182}
      width={650}
      height={80}
      repeatX={2}
      repeatY={2}
      spaceX={6}
    >
      <OrnamentLine width={322} height={40} end={196} />
    </list>
    <TenResults y={286} height={824} />
  </view>
);
