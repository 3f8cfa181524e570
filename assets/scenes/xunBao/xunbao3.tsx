/** At the gate of a town: who watches over it, what it yields, and what lies there. */

import {
  GoldButton,
  GoldText,
  Guards,
  Heading,
  JadeButton,
  PlayerHead,
  Text,
  Thing,
  Window,
  Yields,
} from '#pieces';

/**
 * Stacks the holder, the yield, the loot and the buttons at fixed heights in one window. Two pairs
 * share their room and stand in for one another: box1 (78 to 194) with boxGuards (92 to 182), and
 * listItem with labNoLoot. None of these starts hidden, so the code that opens the scene has to
 * choose. The buttons overlap too: btnLueDuo spans 65 to 315 and the centred btnCha 200 to 490, so
 * showing both needs one of them moved. btnCha has no label here and must be given one.
 */
export default (
  <view width={690} height={850} centerX={0} centerY={0}>
    <Window width={690} titleVar="labPanelTitle" titleWidth={330} cross>
      <box var="box1" x={30} y={78} width={630} height={116}>
        <PlayerHead var="imgIcon" x={6} y={6} size={96} />
        <hBox x={128} y={6} height={36} space={14} align="middle">
          <Text var="labName" fontSize={31} bold />
          <GoldText var="labVIPLev" fontSize={23} />
        </hBox>
        <Text var="labClan" x={128} y={44} fontSize={24} color="#7a5140" />
        <Text var="labCP" x={128} y={76} fontSize={27} color="#8f4404" bold />
      </box>
      <box var="boxGuards" x={30} y={92} width={630} height={90}>
        <Text var="guaiCP" y={20} width={630} align="center" fontSize={30} color="#8f4404" bold />
      </box>
      <Heading textVar="labTown" x={30} y={204} width={630} />
      <Guards var="listCard" centerX={0} y={250} />
      <Heading text="产出" x={30} y={392} width={630} />
      <Yields var="listRwd" x={48} y={438} width={600} />
      <box var="ldBox" x={30} y={502} width={630} height={140}>
        <Heading text="掠夺可得" width={630} />
        <list var="listItem" x={6} y={46} height={84} repeatY={1} spaceX={10}>
          <Thing />
        </list>
        <Text var="labNoLoot" text="现在没什么可拿的" x={6} y={70} fontSize={25} color="#7a5140" />
      </box>
      <Text var="labTip" bottom={128} width={690} align="center" fontSize={25} color="#7a5140" />
      <JadeButton var="btnLueDuo" label="掠夺" x={65} bottom={30} width={250} height={76} />
      <GoldButton var="btnCha" centerX={0} bottom={28} width={290} height={82} />
    </Window>
  </view>
);
