/** The escort: carts on their road, the five that one can send, and what the chosen one brings. */

import {
  BAR,
  BEYOND,
  Coin,
  Dot,
  GoldButton,
  Heading,
  JadeButton,
  Low,
  Page,
  PaleText,
  RoadCart,
  Scene,
  TallBox,
  Text,
  Thing,
} from '#pieces';

/**
 * Lays out the road with its carts above, and below it the controls for choosing a cart and
 * sending it. The upper part goes to Page as its scene: LANES is unrolled into RoadCart fields on
 * the track, and a list and a button hang over it. The lower part stacks the qualities, one strip
 * shared by the draw buttons and the progress bar, the reward, and the bar with the counter and
 * the sending button. No state is held here. Parts are reached through their var, and those inside
 * list cells through their name, so renaming either breaks whatever looks them up.
 */
const EDGE = 584;
/** Lanes from the back to the front: where their wheels roll, and where their carts begin. */
const LANES = [
  { lane: 1, y: 16, from: 160, step: 240, carts: 2 },
  { lane: 0, y: 100, from: 50, step: 235, carts: 3 },
  { lane: 2, y: 250, from: 160, step: 240, carts: 2 },
] as const;
/** Where carts on the nearest lane stand; on long screens roads and carts grow from there. */
const FEET = 558;
/**
 * Height of the track. Its anchor is the middle of its lower side, placed at x 375 and y FEET, so
 * unscaled it spans from 558 - 420 = 138 down to 558, and scaling leaves that lower side where it
 * is. The y of a lane counts from the top of the track, not of the scene: lane 0 at 100 lies at
 * 238, so a change here moves the carts as well.
 */
const ROAD = 420;

/**
 * One field gives three names: btnRefresh also makes btnRefreshCoin and btnRefreshCost, so the
 * button and its price must be renamed together. The label padding is widest on the right, which
 * pushes the label left and leaves room for the coin and the cost. The coin ignores the mouse so
 * that a press on it still counts for the button. With a width of 338, the two at x 30 and 382
 * leave a gap of 14 and end at 720.
 */
const Draw = ({ field, label, x }: { field: string; label: string; x: number }) => (
  <JadeButton
    var={field}
    label={label}
    x={x}
    y={786}
    width={338}
    height={78}
    labelPadding="0,96,6,4"
  >
    <Coin var={`${field}Coin`} x={216} y={16} width={42} height={42} mouseEnabled={false} />
    <PaleText var={`${field}Cost`} x={264} y={0} height={72} valign="middle" fontSize={28} bold />
  </JadeButton>
);

/**
 * Carts are named by lane, not by position in LANES: the first entry gives cart1_0 at x 160 and
 * cart1_1 at 400, the next cart0_0 to cart0_2 at 50, 285 and 520. Later entries are drawn over
 * earlier ones, so LANES must stay ordered from back to front. Below, boxDraw and boxOnWay put
 * their content on the same strip near y 790, so only one can be read at a time; btnQuicken and
 * btnEscort also share x 300 to 444. Five quality cells take 5 * 128 + 4 * 13 = 692 of 694.
 */
export default (
  <Page
    scene={
      <Scene
        skin="ui/bgs/escort.jpg"
        edge={EDGE}
        sinks
        feet={FEET}
        hung={
          <>
            <list
              var="ListBuffs"
              x={392}
              y={112}
              width={260}
              height={84}
              repeatY={1}
              spaceX={8}
              selectEnable={false}
            >
              <box runtime="render.junxu.RTYBBuf" width={80} height={84} mouseEnabled>
                <image name="imgBuff" x={16} width={48} height={48} />
                <PaleText name="time" y={50} width={80} align="center" fontSize={22} bold />
              </box>
            </list>
            <scaleButton
              var="btnRefreshEscort"
              skin="ui/baseImg/medal_ink.png"
              x={664}
              y={112}
              width={66}
              height={66}
            >
              <image
                skin="ui/signs/reset.png"
                tint="#fff3d6"
                centerX={0}
                centerY={0}
                width={40}
                height={40}
              />
            </scaleButton>
          </>
        }
        title="护送军需"
      >
        <TallBox
          var="boxJunxuTrack"
          x={375}
          y={FEET}
          anchorX={0.5}
          anchorY={1}
          width={750}
          height={ROAD}
          mouseThrough
        >
          {LANES.map(({ lane, y, from, step, carts }) =>
            Array.from({ length: carts }, (_, at) => (
              <RoadCart var={`cart${lane}_${at}`} x={from + step * at} y={y} />
            )),
          )}
        </TallBox>
        <Text
          var="labEmpty"
          text="路上没车，等下一班"
          y={360}
          width={750}
          align="center"
          fontSize={28}
          bold
          color="#fff3d6"
          stroke={4}
          strokeColor="#1d1921"
        />
      </Scene>
    }
    tools={[
      { var: 'btnEscortMenu', text: '打劫', sign: 'robber' },
      { var: 'btnReport', text: '战报', sign: 'record', dot: 'imgTipReport' },
      { var: 'btnShop', text: '商店', sign: 'shop' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <Low>
      <list
        var="ListQuality"
        x={28}
        y={608}
        width={694}
        height={166}
        repeatY={1}
        spaceX={13}
        selectEnable={false}
      >
        <box runtime="render.junxu.RTYBQuaBox" width={128} height={166}>
          <image
            name="select"
            skin="ui/baseImg/chosen.png"
            x={64}
            y={65}
            anchorX={0.5}
            anchorY={0.5}
            width={128}
            height={130}
          />
          <image name="ground" skin="ui/baseImg/slot.png" width={128} height={130} />
          <scaleButton name="btnQuality" skin="" width={128} height={130}>
            <image name="cart" x={3} y={18} width={124} height={93} />
          </scaleButton>
          <Text name="name" y={134} width={128} align="center" fontSize={23} bold />
        </box>
      </list>
      <box var="boxDraw" width={750} height={EDGE} mouseThrough>
        <Draw field="btnRefresh" label="换一辆" x={30} />
        <Draw field="btnLuck" label="换金顶车" x={382} />
      </box>
      <box var="boxOnWay" x={30} y={790} width={690} height={66}>
        <progressBar var="barWay" skin="ui/baseImg/bar_jade.png" y={16} width={690} height={34} />
        <PaleText
          var="labLeftTime"
          width={690}
          height={64}
          align="center"
          valign="middle"
          fontSize={26}
          bold
        />
      </box>
      <Heading text="送到可得" noteVar="labWay" x={24} y={884} />
      <list
        var="ListItem"
        centerX={0}
        y={934}
        height={108}
        repeatY={1}
        spaceX={36}
        selectEnable={false}
      >
        <Thing size={108} />
      </list>
      <box var="imgPreview" y={470} width={420} height={124} visible={false}>
        <image skin="ui/baseImg/bubble_down.png" left={0} right={0} top={0} bottom={-26} />
        <list
          var="listShowItem"
          centerX={0}
          y={20}
          height={84}
          repeatY={1}
          spaceX={14}
          selectEnable={false}
        >
          <Thing />
        </list>
      </box>
    </Low>
    <box width={750} height={160} bottom={BAR}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={BEYOND}
        right={BEYOND}
        top={0}
        bottom={0}
        mouseEnabled
      />
      <hBox x={28} y={28} height={44} space={10} align="middle">
        <PaleText text="剩余" fontSize={26} />
        <PaleText var="LabSurPlus" fontSize={34} bold color="#b7f718" />
        <PaleText text="次" fontSize={26} />
      </hBox>
      <hBox x={28} y={92} height={36} space={12}>
        <PaleText var="labTime1" text="12–14" fontSize={22} />
        <PaleText var="labTime2" text="18–21" fontSize={22} />
        <PaleText var="labTime3" text="21–23点" fontSize={22} />
      </hBox>
      <JadeButton var="btnQuicken" label="加快" x={268} y={38} width={176} height={84} />
      <GoldButton var="btnEscort" x={300} y={34} width={424} height={92} labelSize={34}>
        <Dot var="imgTip" right={-6} y={-6} />
      </GoldButton>
    </box>
  </Page>
);
