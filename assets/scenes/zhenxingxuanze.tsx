/** The shape in which a team stands, for modes that show no list of shapes in their editor. */

import { Chosen, Row, SoleButton, Text, Window } from '#pieces';

const CELL = { width: 140, height: 166 };

export default (
  <view width={640} height={350} centerX={0} centerY={0}>
    <Window width={640} height={350} title="选择阵型" cross>
      <list var="listFmts" x={28} y={56} width={584} height={166} spaceX={8} repeatY={1}>
        <box runtime="render.card.formation.FmtShapeGrid" {...CELL}>
          <Row {...CELL} />
          <Chosen {...CELL} />
          <image name="icon" x={30} y={20} width={80} height={80} />
          <Text name="name" y={112} width={140} align="center" fontSize={24} />
          <Text name="limit" y={112} width={140} align="center" fontSize={24} />
          <image name="cur" skin="ui/yingxiongbuzhen1/now.png" x={66} y={-8} visible={false} />
        </box>
      </list>
      <SoleButton var="btnDone" label="确定" />
    </Window>
  </view>
);
