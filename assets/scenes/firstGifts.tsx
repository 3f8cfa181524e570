/** Who was the first to reach something, and what everybody gets for it. */

import {
  GoldButton,
  JadeButton,
  MoreBelow,
  Nothing,
  PlayerHead,
  Row,
  Shine,
  Text,
  Thing,
  Window,
} from '#pieces';

/**
 * Width of the list and of a row; the window's 690 leave 24 on either side. Button, seal and dot
 * are measured back from it.
 */
const WIDTH = 642;
/**
 * Shared by the row, its ground and its shine, which must cover one another.
 */
const HIGH = 142;
/**
 * One place for take and off, which are shown in turn. It ends 14 before the row's right edge, and
 * from 36 to 106 it is centred in the height of 142.
 */
const button = { x: WIDTH - 156, y: 36, width: 142, height: 70 };

/**
 * Top 118 and bottom 136 leave the list 776 of 1030, five whole rows and a sliver of the sixth.
 * The button for taking everything begins at 918, below the list's end at 894, so it never covers
 * a row.
 */
export default (
  <view width={690} height={1030} centerX={0} centerY={0}>
    <Window width={690} title="先到奖" cross />
    <Text var="labNote" y={74} width={690} align="center" fontSize={24} color="#7a5140" />
    <list
      var="listRank"
      x={24}
      top={118}
      bottom={136}
      width={WIDTH}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box runtime="render.runtime.rank.RankRewardCell" width={WIDTH} height={HIGH}>
        <Shine name="light" width={WIDTH} height={HIGH} />
        <Row name="ground" width={WIDTH} height={HIGH} />
        <Text name="title" x={20} y={14} fontSize={27} bold />
        <PlayerHead name="person" x={22} y={60} size={62} />
        <Text name="name" x={100} y={78} width={136} fontSize={24} color="#7a5140" />
        <scaleButton name="look" x={226} y={54} width={72} height={72}>
          <image skin="ui/baseImg/medal_jade.png" x={11} y={11} width={50} height={50} />
          <image skin="ui/signs/search.png" tint="#fff3d6" x={24} y={24} width={24} height={24} />
        </scaleButton>
        <list name="things" x={330} y={29} width={84} height={84} repeatY={1} spaceX={10}>
          <Thing />
        </list>
        <GoldButton name="take" {...button} />
        <JadeButton name="off" disabled labelSize={24} {...button} />
        <image name="seal" skin="ui/baseImg/tx_ylq.png" x={WIDTH - 132} y={28} />
        <image name="dot" skin="ui/baseImg/tip.png" x={WIDTH - 32} y={24} width={28} height={28} />
      </box>
    </list>
    <Nothing of="listRank" text="这里还没有先到奖" y={400} kind="glory" />
    <MoreBelow bottom={118} />
    <GoldButton var="btnDone" label="一键领取" centerX={0} bottom={34} width={300} height={78} />
  </view>
);
