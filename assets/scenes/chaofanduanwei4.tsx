/**
 * What the grades of the ranked season bring: whoever reaches one for the first time, and everybody
 * at the season's end.
 */

import { GoldText, MoreBelow, PaleText, Row, Switch, Text, Thing, Window } from '#pieces';

/**
 * Shows one list of grades under a switch with two words, and above the list the player's own
 * grade with its rewards. WIDTH is the window's 690 less 24 on each side, shared by the own row,
 * the list and its cells, so that their edges agree. The parts of a cell carry names, since the
 * cell is repeated, while what exists once is a field of the view.
 */
const WIDTH = 642;

/**
 * The two notes at the foot lie on the very same spot, and neither starts hidden: whoever turns
 * the switch has to show one and hide the other, or their words run into each other. The own row
 * ends at 158 + 100 = 258 and the list begins at 270, the same gap of 12 as between its rows. In a
 * cell the things end at 288 + 200 = 488, and the state begins at 490.
 */
export default (
  <view width={690} height={1010} centerX={0} centerY={0}>
    <Window width={690} title="段位奖励" cross>
      <box y={84} width={690} height={56}>
        <Switch var="tabRwdType" words={[{ text: '首达奖励' }, { text: '段位奖励' }]} />
      </box>
      <box var="boxOwn" x={24} y={158} width={WIDTH} height={100}>
        <Row kind="own" width={WIDTH} height={100} />
        <PaleText text="我的段位" x={24} y={14} color="#d5cbe6" stroke={0} />
        <GoldText var="labCurLev" x={24} y={46} fontSize={30} stroke={0} />
        <list var="listMyRwd" x={360} y={8} width={260} height={84} repeatY={1} spaceX={10}>
          <Thing />
        </list>
      </box>
      <list
        var="listLevRwd"
        x={24}
        top={270}
        bottom={96}
        width={WIDTH}
        repeatX={1}
        spaceY={12}
        vScrollBarSkin=""
      >
        <box width={WIDTH} height={100}>
          <Row name="ground" width={WIDTH} height={100} />
          <image name="icon" x={16} y={4} width={92} height={92} />
          <Text name="name" x={118} height={100} valign="middle" fontSize={28} bold />
          <list name="items" x={288} y={8} width={200} height={84} repeatY={1} spaceX={10}>
            <Thing />
          </list>
          <Text
            name="state"
            x={490}
            width={136}
            height={100}
            align="right"
            valign="middle"
            fontSize={24}
          />
        </box>
      </list>
      <MoreBelow var="imgMore" bottom={76} />
      <Text
        var="labSeasonRwd"
        text="注：赛季结束后邮件发放奖励"
        bottom={32}
        width={690}
        align="center"
        fontSize={23}
        color="#7a5140"
      />
      <Text
        var="labFirstDesc"
        text="注：每个赛季首次提升到对应段位后手动领取"
        bottom={32}
        width={690}
        align="center"
        fontSize={23}
        color="#7a5140"
      />
    </Window>
  </view>
);
