/** What came of a throw: the dice from high to low, and what their sixes bring. */

import {
  CostLine,
  fullScreen,
  GoldButton,
  Heading,
  JadeButton,
  Text,
  Thing,
  Window,
} from '#pieces';

const SIZE = 690;
/**
 * Six dice with gaps of 11 are 6 × 94 + 5 × 11 = 619 wide, which gives the margin of 35.5 and the
 * step of 105 used below. The middles run from 82.5 to 607.5.
 */
const DIE = { width: 94, height: 100 };
/**
 * Kept apart because what stands above the button is centred on it, at 38 + 146 = 184.
 */
const JADE = { x: 38, width: 292 };

/**
 * ChangeTip and BoxCost stand on the same spot above BtnChange, so only one may show at a time:
 * the free turns left, or the price. The dice are anchored in their middles, so they can turn or
 * grow without leaving the row.
 */
export default (
  <view {...fullScreen} mouseThrough>
    <box width={SIZE} height={SIZE} centerX={0} centerY={-22} mouseThrough>
      <Window width={SIZE} height={SIZE} titleVar="labTitle" cross />
      {Array.from({ length: 6 }, (_, at) => (
        <image
          var={`Dice${at as 0}`}
          x={35.5 + at * 105 + DIE.width / 2}
          y={92 + DIE.height / 2}
          {...DIE}
          anchorX={0.5}
          anchorY={0.5}
        />
      ))}
      <Text text="六越多，奖越好" y={212} width={SIZE} align="center" fontSize={25} />
      <Heading text="这一把得到" x={30} y={258} width={630} />
      <list var="listItems" centerX={0} y={312} width={620} height={124} repeatY={1} spaceX={20}>
        <Thing size={124} />
      </list>
      <hBox
        var="ChangeTip"
        x={JADE.x + JADE.width / 2}
        y={478}
        height={42}
        anchorX={0.5}
        space={6}
        align="middle"
      >
        <Text text="免费还有" fontSize={25} color="#1c6b40" bold />
        <Text var="ChangeNum" fontSize={28} color="#1c6b40" bold />
        <Text text="次" fontSize={25} color="#1c6b40" bold />
      </hBox>
      <CostLine var="BoxCost" x={JADE.x + JADE.width / 2} y={478} anchorX={0.5} />
      <JadeButton var="BtnChange" {...JADE} y={534} height={94} labelSize={32} />
      <GoldButton
        var="BtnGet"
        label="领取"
        labelSize={38}
        x={346}
        y={530}
        width={308}
        height={100}
      />
      <Text
        text="改运：不是六点的，再掷一遍"
        y={642}
        width={SIZE}
        align="center"
        fontSize={24}
        color="#7a5140"
      />
    </box>
  </view>
);
