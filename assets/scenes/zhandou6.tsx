/** The chest of the hunt, opened: what it fills with, its claim, and two hours at once. */

import {
  Bubble,
  Coin,
  Dot,
  GoldButton,
  GoldText,
  Heading,
  JadeButton,
  Medal,
  Offer,
  Row,
  Text,
  Thing,
  Window,
} from '#pieces';

/**
 * Builds the popup from top to bottom: the chest with its timer, five yields, a single row of
 * found items, then the quick fight on the left and the claim on the right. Each pair here joins a
 * field of the view to the coin type drawn over it, so a cell's number and icon can't drift apart.
 * The cells step by 130 from 24, and the fifth ends at 544 + 122 = 666, leaving the same margin of
 * 24 on the right; a sixth would not fit.
 */
const yields = [
  ['labGoldEff', 1],
  ['labCardExpEff', 8],
  ['labExpEff', 3],
  ['labPrest', 12],
  ['labEngrgyEff', 17],
] as const;

/**
 * The timer's text repeats the x, y and width of the pill behind it, so the two must be moved
 * together. Two icons stand before the cost: a Coin, and a plain image that starts hidden for a
 * cost drawn from another picture. The offer begins at y 700, right where the window ends, and so
 * hangs below it.
 */
export default (
  <view width={690} height={700} centerX={0} centerY={0}>
    <Window width={690} height={700} cross>
      <image skin="ui/baseImg/night.png" x={12} y={12} width={666} height={184} />
      <image skin="ui/zhandou/hoard.png" x={155} y={-60} width={380} height={256} />
      <box var="boxChest" x={345} y={66} scaleX={1.3} scaleY={1.3} mouseEnabled={false} />
      <image skin="ui/baseImg/pill.png" x={217} y={138} width={256} height={50} />
      <box var="imgDesc" x={434} y={56} anchorY={0.5} mouseEnabled={false}>
        <Bubble var="labDesc" tail="left" x={0} y={0} width={150} fontSize={24} writes />
      </box>
      <Medal var="btnAct" sign="right" text="特权" x={20} y={90} />
      <GoldText
        var="labAfkTime"
        x={217}
        y={138}
        width={256}
        height={48}
        align="center"
        valign="middle"
        fontSize={32}
      />
      {yields.map(([field, resource], at) => (
        <box x={24 + at * 130} y={206} width={122} height={96}>
          <Row width={122} height={96} />
          <Coin coinType={resource} x={39} y={10} width={44} height={44} />
          <Text var={field} y={58} width={122} align="center" fontSize={22} bold color="#8f4404" />
        </box>
      ))}
      <Heading text="每3小时掉落" x={24} y={316} width={642} />
      <list var="listItems" x={24} y={358} width={642} height={84} repeatY={1} spaceX={27}>
        <Thing />
      </list>
      <box x={28} y={462} width={296} height={40}>
        <hBox centerX={0} height={40} space={8} align="middle">
          <Text text="2小时" fontSize={25} bold />
          <Coin var="iconCost" width={34} height={34} />
          <image
            var="iconCost2"
            skin="ui/baseImg/touming.png"
            width={34}
            height={34}
            visible={false}
          />
          <Text var="labCost" fontSize={27} bold color="#1c6b40" />
        </hBox>
      </box>
      <JadeButton
        var="btnFreeCombat"
        label="快速战斗"
        x={28}
        y={508}
        width={296}
        height={84}
        labelSize={32}
      >
        <Dot var="imgTipQuick" x={274} y={-6} />
      </JadeButton>
      <Text var="labRestT" x={28} y={602} width={296} align="center" />
      <GoldButton var="btnGot" label="领取" x={337} y={490} width={330} height={120} labelSize={44}>
        <Dot var="imgTipGot" x={306} y={-6} />
      </GoldButton>
      <Text var="labMost" x={30} y={644} width={630} align="center" color="#7a5140" />
    </Window>
    <Offer var="boxPriv" y={700} />
  </view>
);
