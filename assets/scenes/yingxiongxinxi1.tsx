/** What players say of a hero. */

import {
  CloseButton,
  Field,
  GoldButton,
  HeroCell,
  JadeButton,
  MoreBelow,
  Nothing,
  Row,
  Text,
  Window,
} from '#pieces';

/**
 * Sets out a window with a hero and his likes on top, a list of comments in the middle, and a
 * field with a send button at the foot.
 */
const WIDTH = 690;
/**
 * WIDTH less 24 on each side; the list, its rows and the foot share it. The send button ends right
 * there: 474 + 168 = 642.
 */
const INNER = 642;

/**
 * One line for the name and one for the words, which are not wrapped. Six comments show at once: 6
 * * 88 + 5 * 10 = 578 of 580.
 */
const Comment = () => (
  <box width={INNER} height={88}>
    <Row width={INNER} height={88} />
    <Text name="name" x={22} y={10} fontSize={22} color="#8f4404" bold />
    <Text name="text" x={22} y={42} fontSize={26} />
  </box>
);

/**
 * The count labNum has a negative y, so it stands above the field, with its right end at 444, just
 * inside the field's 460.
 */
export default (
  <view width={WIDTH} height={960} centerX={0} centerY={0}>
    <Window width={WIDTH} title="伙伴评论" />
    <HeroCell var="boxCard" x={30} y={90} />
    <Text var="labName" x={176} y={100} fontSize={36} bold />
    <Text var="labLike" x={176} y={160} fontSize={26} />
    <JadeButton var="btnLike" label="点赞" right={30} y={116} width={160} height={72} />
    <list var="listComment" x={24} y={234} width={INNER} height={580} repeatX={1} spaceY={10}>
      <Comment />
    </list>
    <Nothing kind="talk" var="labNone" text="还没有人评论，来说第一句吧" y={420} />
    <MoreBelow var="imgTipMoreStage" y={800} />
    <box var="boxSend" x={24} y={846} width={INNER} height={84} mouseThrough>
      <Field var="inputWords" y={4} width={460} prompt="说说这位伙伴" />
      <Text var="labNum" x={364} y={-26} width={80} align="right" fontSize={22} />
      <GoldButton var="btnSend" label="发送" x={474} y={2} width={168} height={72} />
    </box>
    <CloseButton right={-24} y={2} width={72} height={72} />
  </view>
);
