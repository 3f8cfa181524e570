/** How the ranked season went for somebody, one of them or all. */

import {
  Divider,
  GoldButton,
  Heading,
  JadeButton,
  PlayerHead,
  SeasonChoice,
  Switch,
  Text,
  Window,
} from '#pieces';

/**
 * Pairs of a caption and the var of the text that shows its value. The order here is the order on
 * the page, left to right and then down, because a box gets its place from the index alone. Eight
 * pairs fill four rows; a ninth would start at 214 + 4 * 74 = 510 and run across the divider at
 * 516.
 */
const numbers = [
  ['当前段位', 'labLev'],
  ['最高段位', 'labTopLev'],
  ['积分', 'labPoints'],
  ['最高积分', 'labTopPoints'],
  ['胜场', 'labWinT'],
  ['排名', 'labRank'],
  ['最高连胜', 'labComboWin'],
  ['胜率', 'labWinRate'],
] as const;

/**
 * The index gives the column by at % 2 (x 40 or 355) and the row by Math.floor(at / 2): labRank,
 * at 5, lands at x 355, y 214 + 2 * 74 = 362. boxShare covers the strip of btnShare and starts
 * hidden, so showing it means hiding the button. labFoeName and labNoFoeTip stand outside boxFoe,
 * so hiding that box leaves them visible.
 */
export default (
  <view width={690} height={900} centerX={0} centerY={0}>
    <Window width={690} title="赛季战绩" cross>
      <box var="boxPages" y={72} width={690} height={56}>
        <Switch var="tabInfo" words={[{ text: '总战绩' }, { text: '赛季战绩' }]} />
      </box>
      <SeasonChoice y={138} />
      {numbers.map(([word, field], at) => (
        <box x={40 + (at % 2) * 315} y={214 + Math.floor(at / 2) * 74} width={295} height={62}>
          <Text text={word} height={62} valign="middle" fontSize={24} color="#7a5140" />
          <Text
            var={field}
            x={110}
            width={185}
            height={62}
            align="right"
            valign="middle"
            fontSize={28}
            bold
          />
        </box>
      ))}
      <Divider x={60} y={516} width={570} />
      <Text text="最高伤害" x={40} y={536} fontSize={24} color="#7a5140" />
      <Text var="labTopDmg" x={150} y={532} width={500} align="right" fontSize={28} bold />
      <Heading text="赢过的最强对手" x={36} y={590} width={618} />
      <box var="boxFoe" x={36} y={640} width={618} height={110}>
        <PlayerHead var="headFoe" x={20} y={8} size={92} />
        <Text var="labFoeScore" x={140} y={62} fontSize={24} color="#8f4404" />
      </box>
      <Text var="labFoeName" x={176} y={654} fontSize={28} bold />
      <Text
        var="labNoFoeTip"
        text="还没赢过，下一场就有了"
        x={176}
        y={698}
        fontSize={24}
        color="#7a5140"
      />
      <GoldButton var="btnShare" label="告诉大家" x={175} bottom={28} width={340} height={84} />
      <box var="boxShare" x={0} bottom={28} width={690} height={84} visible={false}>
        <JadeButton var="btnCross" label="跨服频道" x={24} width={206} height={80} />
        <JadeButton var="btnWorld" label="世界频道" x={242} width={206} height={80} />
        <JadeButton var="btnGuild" label="军团频道" x={460} width={206} height={80} />
      </box>
    </Window>
  </view>
);
