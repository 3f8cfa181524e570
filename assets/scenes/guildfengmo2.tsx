/** Other members who hold a lid, and how many they still need. */

import { GoldButton, JadeButton, Nothing, PlayerHead, RichText, Row, Text, Window } from '#pieces';

/**
 * Lists the lids that other members hold, one row each, with the member, the count, the might and
 * the time on the left and what can be done on the right. The size is shared by the row's box and
 * its ground, so that they can't drift apart.
 */
const TEAM = { width: 642, height: 112 };

/**
 * The three buttons in `boxBtn` have the same place and size, and `asted` fills the same column
 * from x 482 to 630, so a row can show just one of the four at a time.
 */
export default (
  <view width={690} height={820} centerX={0} centerY={0}>
    <Window width={690} title="帮人封魔" cross />
    <RichText var="htmlDesc" x={24} y={80} width={642} align="center" />
    <list
      var="listTeam"
      x={24}
      top={124}
      bottom={36}
      width={642}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box runtime="render.clan.fm.runtime.FmTeamCell" {...TEAM}>
        <Row {...TEAM} />
        <PlayerHead name="person" x={16} y={18} />
        <Text name="name" x={112} y={16} fontSize={27} bold />
        <Text name="count" x={400} y={18} fontSize={26} bold color="#1c6b40" />
        <Text name="might" x={112} y={62} fontSize={24} color="#8f4404" />
        <Text name="time" x={330} y={62} fontSize={25} bold />
        <image name="ex" skin="ui/baseImg/zhuzhan.png" x={4} y={4} />
        <box name="boxBtn" x={482} y={20} width={148} height={72}>
          <JadeButton name="ast" label="助战" width={148} height={72} />
          <JadeButton name="detail" label="详情" width={148} height={72} />
          <GoldButton name="got" label="领取" width={148} height={72} />
        </box>
        <Text
          name="asted"
          text="已助战"
          x={482}
          width={148}
          height={112}
          align="center"
          valign="middle"
        />
      </box>
    </list>
    <Nothing of="listTeam" text="没有坛子在晃，自己开一个吧" kind="friends" y={220} />
  </view>
);
