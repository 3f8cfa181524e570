/** The king of gongs, what the tiers of damage bring, and what a challenge costs. */

import {
  BossScene,
  Foot,
  Heading,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  RichText,
  Text,
  Thing,
  Tick,
  TimeLeft,
} from '#pieces';

/**
 * Splits the page in two: the boss with his speech bubble and medals goes in through the scene
 * property, and the rewards, the price and the challenge button are the children below. CELL sizes
 * both the reward cell and the height of its list, so the list stays one row high.
 */
const CELL = { width: 124, height: 162 };

/**
 * Five tiers fit in the list: 5 * 124 + 4 * 20 = 700 of 702. The damage stands at 132, under the
 * icon of 124. The bubble's picture reaches 26 past its box at the left and 16 below, so the text
 * keeps its place inside the box.
 */
export default (
  <Page
    bar={false}
    scene={
      <BossScene skin="ui/bgs/bossGong.jpg">
        <TimeLeft var="labTickAct" x={42} y={24} />
        <Medals side="left" top={64}>
          <Medal var="btnIntro" sign="rules" text="规则" />
          <Medal var="btnskill" sign="book" text="锣声" />
        </Medals>
        <box var="imgdesc" x={134} y={210} width={384} height={98}>
          <image skin="ui/baseImg/bubble_left.png" left={-26} right={0} top={0} bottom={-16} />
          <RichText var="labcamp" x={22} y={18} width={344} color="#5c3b38" fontSize={26} />
        </box>
      </BossScene>
    }
  >
    <Low>
      <PaleText
        text="锣一响，我就忘了在生气。"
        x={24}
        y={566}
        width={702}
        align="center"
        fontSize={30}
        bold
      />
      <PaleText
        text="请战帖每天随信寄来，金锤礼包里也有"
        x={24}
        y={626}
        width={702}
        align="center"
      />
      <Heading text="伤害奖励" note="每过一档，得一档" x={24} y={764} />
      <list
        var="listItem"
        centerX={0}
        y={814}
        width={702}
        height={CELL.height}
        repeatY={1}
        spaceX={20}
        selectEnable={false}
      >
        <box {...CELL}>
          <Thing name="thing" size={124} />
          <Text
            name="damage"
            y={132}
            width={124}
            align="center"
            fontSize={24}
            bold
            color="#b8262c"
          />
        </box>
      </list>
      <Foot costs={['boxCost1']} gold={{ var: 'btnCha', label: '挑战', dot: 'imgTip' }} />
      <Tick
        var="checkCrazy"
        label="狂热"
        labelSize={26}
        labelColors="#fff3d6"
        x={600}
        y={1124}
        height={56}
      />
    </Low>
  </Page>
);
