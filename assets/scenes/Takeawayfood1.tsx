/** Who goes for an order that several may run. */

import {
  CampTabs,
  Coin,
  Divider,
  FellowHead,
  GoldButton,
  HeroHead,
  JadeButton,
  MoreBelow,
  Text,
  Window,
} from '#pieces';

/**
 * Lets the player fill a team for an order: cost, time and condition at the top, the chosen team
 * in its slots, then tabs by camp over the grid of heroes to pick from, and at the foot automatic
 * choice or departure.
 */
const SIZE = { width: 690, height: 840 };
/**
 * Keeps cost and time on one line, and leaves x to each of them. The const assertion keeps align
 * as the literal 'middle' instead of widening it to string.
 */
const need = { y: 72, height: 42, space: 8, align: 'middle' } as const;

/**
 * The team list has room for three slots, 3 * 108 + 2 * 16 = 356, and is centred: 167 + 178 = 345,
 * half of 690.
 */
export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="派谁去" cross>
      <hBox var="boxcost" x={40} {...need}>
        <Coin var="imgIcon" />
        <Text var="labEnergy" fontSize={26} bold />
      </hBox>
      <hBox var="boxcost2" x={190} {...need}>
        <image skin="ui/signs/time.png" tint="#8a5a24" width={32} height={32} />
        <Text var="labTime" fontSize={26} bold />
      </hBox>
      <Text
        var="labCondi"
        x={350}
        y={72}
        width={300}
        height={42}
        valign="middle"
        align="right"
        color="#7a5140"
      />
      <list var="listTeam" x={167} y={124} width={356} height={108} repeatY={1} spaceX={16}>
        <box width={108} height={108}>
          <image skin="ui/baseImg/slot.png" width={108} height={108} />
          <HeroHead name="hero" size={108} mouseEnabled={false} />
        </box>
      </list>
      <Divider x={30} y={244} width={630} />
      <box width={690} y={264} mouseThrough>
        <CampTabs var="tabType" />
      </box>
      <list
        var="listPals"
        x={30}
        y={366}
        width={636}
        height={288}
        repeatX={5}
        spaceX={19}
        spaceY={38}
      >
        <FellowHead />
      </list>
      <MoreBelow var="imgarr" bottom={128} />
      <JadeButton var="btnSendAuto" label="自动选人" x={52} y={728} width={250} height={76} />
      <GoldButton var="btnSend" label="出发" x={348} y={724} width={290} height={82} />
    </Window>
  </view>
);
