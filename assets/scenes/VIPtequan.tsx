/**
 * VIP levels as a ladder at the left; beside it what the chosen one brings, its gift, and the
 * welfare of the day.
 */

import {
  Coin,
  Dot,
  GoldButton,
  GoldText,
  JadeButton,
  Medal,
  Medals,
  Page,
  PaleText,
  Row,
  Scene,
  TallBox,
  Text,
  Thing,
  Title,
} from '#pieces';

/**
 * Pairs a scrolling ladder of levels with three cards at its right, under a scene that shows the
 * player's own level and progress. The ladder and the first card start 16 below EDGE, and the
 * ladder ends level with the last card, 124 above the bottom. Names here differ by case alone in
 * one pair: labVip is the title of the first card, labvip the html line of the last.
 */
const EDGE = 338;
/**
 * Shared by the three cards, which keeps their edges in line: 156 + 582 = 738, or 12 short of 750.
 */
const CARD = { x: 156, width: 582 };
/**
 * The glow behind a step is derived from it: 10 further out on each side, so 144 by 122 for a step
 * of 124 by 102. Its sign and number share one centred square: 30 + 64 + 30 = 124.
 */
const STEP = { width: 124, height: 102 };
/**
 * Used by the buy and the collect button, each of which adds its own y. Their dots are derived
 * from it, at 412 + 156 - 14 = 554, and sit 6 above the button's top.
 */
const button = { x: 412, width: 156, height: 72 };

/**
 * The two lower cards have fixed heights and hang from the bottom, so only the first one stretches
 * with the screen. They end at 124 + 214 = 338 and 356 + 230 = 586, which leaves gaps of 18 before
 * 356 and 604; a change of one height shifts the bottoms above it. The price is centred on the buy
 * button, as 582 / 2 + 199 = 490 equals 412 + 156 / 2. It is drawn over the button and ignores the
 * mouse, so the press still reaches it. The line at 79 crosses the original price, which spans 62
 * to 98.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/vip.jpg" edge={EDGE}>
        <image skin="ui/vip/own.png" x={28} y={118} width={176} height={176} />
        <label
          var="BmpVipNum"
          x={28}
          y={118}
          width={176}
          height={170}
          align="center"
          valign="middle"
          fontSize={84}
          color="#ffffff"
          stroke={8}
          strokeColor="#3d2160"
          bold
        />
        <GoldText var="labdesc" x={222} y={128} fontSize={32} />
        <PaleText var="labCurLev" x={222} y={176} fontSize={30} bold />
        <progressBar
          var="proVipExp"
          skin="ui/baseImg/bar.png"
          x={222}
          y={232}
          width={360}
          height={30}
        />
        <PaleText
          var="labProExp"
          x={222}
          y={232}
          width={360}
          height={30}
          align="center"
          valign="middle"
          fontSize={23}
        />
        <JadeButton
          var="imgrwd"
          label="全部礼包"
          labelSize={24}
          x={222}
          y={272}
          width={180}
          height={54}
        />
        <JadeButton
          var="btnDaily"
          label="每日福利"
          labelSize={24}
          x={414}
          y={272}
          width={180}
          height={54}
        />
        <Medals side="right">
          <Medal var="btnFuli" sign="vipBoss" text="贵宾首领" dot="imgFuli" />
        </Medals>
      </Scene>
    }
  >
    <list
      var="listVip"
      x={14}
      top={EDGE + 16}
      bottom={124}
      width={140}
      spaceY={4}
      vScrollBarSkin=""
    >
      <box {...STEP}>
        <Row name="ground" kind="own" {...STEP} />
        <Row
          name="light"
          kind="light"
          x={-10}
          y={-10}
          width={STEP.width + 20}
          height={STEP.height + 20}
        />
        <image name="sign" x={30} y={6} width={64} height={64} />
        <PaleText
          name="num"
          x={30}
          y={6}
          width={64}
          height={62}
          align="center"
          valign="middle"
          fontSize={30}
          bold
        />
        <label name="name" y={70} width={STEP.width} align="center" fontSize={23} bold />
        <Dot name="dot" x={STEP.width - 14} y={0} />
      </box>
    </list>

    <box {...CARD} top={EDGE + 16} bottom={604}>
      <Row width={CARD.width} top={0} bottom={0} />
      <Text var="labVip" x={24} y={14} fontSize={40} bold color="#a8242f" />
      <Text var="labNext" x={226} y={30} fontSize={23} color="#1c6b40" />
      <TallBox x={464} bottom={24} mouseEnabled={false}>
        <box var="Model" />
      </TallBox>
      <list
        var="listDesc"
        x={20}
        top={72}
        bottom={18}
        width={330}
        repeatX={1}
        spaceY={4}
        vScrollBarSkin=""
      >
        <box width={330} height={44}>
          <image skin="ui/baseImg/zhezhao1.png" alpha={0.08} width={330} height={44} />
          <image skin="ui/baseImg/stone.png" x={8} y={11} />
          <Text name="word" x={40} height={44} valign="middle" fontSize={24} />
          <Text
            name="value"
            right={12}
            height={44}
            valign="middle"
            fontSize={24}
            color="#b0480c"
            bold
          />
        </box>
      </list>
    </box>

    <box {...CARD} bottom={356} height={230}>
      <image skin="ui/baseImg/row_light.png" x={-10} y={10} width={CARD.width + 20} height={230} />
      <Title var="labGift" text="贵宾礼包" centerX={0} />
      <list var="listChargeRwd" x={20} y={98} width={380} height={84} repeatY={1} spaceX={10}>
        <Thing />
      </list>
      <hBox var="boxOrig" centerX={199} y={62} height={36} space={6} align="middle">
        <Coin coinType={2} width={34} height={34} />
        <label var="orig" fontSize={24} color="#7a5140" />
      </hBox>
      <image var="imgLine" skin="ui/recharge/line.png" x={448} y={79} width={88} height={3} />
      <GoldButton var="btnBuy" {...button} y={104} />
      <hBox
        var="boxPrice"
        centerX={199}
        y={104}
        height={66}
        space={6}
        align="middle"
        mouseEnabled={false}
      >
        <Coin coinType={2} />
        <Text var="money" fontSize={30} bold />
      </hBox>
      <Dot var="buyTip" x={button.x + button.width - 14} y={98} />
    </box>

    <box {...CARD} bottom={124} height={214}>
      <Row width={CARD.width} height={214} />
      <html var="labvip" x={24} y={22} width={540} fontSize={25} color="#5c3b38" />
      <list var="listRwd" x={20} y={84} width={380} height={84} repeatY={1} spaceX={10}>
        <Thing />
      </list>
      <GoldButton var="btnGet" {...button} y={90} />
      <Dot var="getTip" x={button.x + button.width - 14} y={84} />
    </box>
  </Page>
);
