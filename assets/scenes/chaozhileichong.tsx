/** Rewards for what was recharged in all; festivals have the same page. */

import {
  Dot,
  EventPage,
  GoldButton,
  JadeButton,
  MoreBelow,
  ON_PAPER,
  ROW_WIDTH,
  Row,
  Text,
  Thing,
} from '#pieces';

const HEIGHT = 156;
const BUTTON = { x: ROW_WIDTH - 176, y: 64, width: 160, height: 70 };

export default (
  <EventPage>
    <list var="listRwd" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
      <box runtime="render.runtime.runtime.GiftRow" width={ROW_WIDTH} height={HEIGHT}>
        <image
          name="light"
          skin="ui/baseImg/row_light.png"
          x={-10}
          y={-10}
          width={ROW_WIDTH + 20}
          height={HEIGHT + 20}
        />
        <Row name="ground" width={ROW_WIDTH} height={HEIGHT} />
        <Text name="title" x={24} y={18} width={200} fontSize={28} bold />
        <progressBar
          name="bar"
          skin="ui/baseImg/bar_jade.png"
          x={232}
          y={25}
          width={258}
          height={18}
        />
        <Text name="count" x={BUTTON.x - 12} y={20} width={184} align="center" color="#7a5140" />
        <list name="things" x={24} y={58} width={480} height={84} repeatY={1} spaceX={10}>
          <Thing />
        </list>
        <GoldButton name="take" {...BUTTON} />
        <JadeButton name="off" disabled labelSize={24} {...BUTTON} />
        <image name="seal" skin="ui/baseImg/tx_ylq.png" x={ROW_WIDTH - 140} y={56} />
        <Dot name="dot" x={ROW_WIDTH - 16} y={0} />
      </box>
    </list>
    <MoreBelow var="Arrows" bottom={124} />
  </EventPage>
);
