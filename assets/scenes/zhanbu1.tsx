/** Divination: an old tortoise lights lamps, and each brings a fate. */

import {
  Bubble,
  CostLine,
  Dot,
  FateCell,
  GoldButton,
  Heading,
  JadeButton,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Scene,
  TallBox,
  Text,
  Tick,
} from '#pieces';
import { BAR, BEYOND } from './pieces/bars';

/**
 * Lays out the divination page: the tortoise and his lamps above this edge, the fates won below
 * it, and the buttons in a strip at the foot. Lamps and fates are lists with cell templates,
 * filled by name. The foot has two forms in one place, the ordinary buttons and one wide button,
 * with a tick box above that stays for both.
 */
const EDGE = 648;
/**
 * Where the strip with the buttons begins on a screen 1334 high. Its height is 1334 - FOOT - BAR
 * and it stands BAR above the bottom, so its top comes out at 1030 whatever BAR is. The panel's
 * last line of text starts at 648 + 344 = 992, just above it.
 */
const FOOT = 1030;
/** The old tortoise sits behind it. */
const ALTAR = 498;

/**
 * The picture is held at the middle of its lower edge, so a picture of another size or scale still
 * stands on the same spot. It rises 42 above the cell. "dark" covers "plate" exactly and the price
 * is drawn over both, so it stays readable with either. Five lamps of 123 take 615 of the list's
 * 616.
 */
const Lamp = () => (
  <box width={123} height={170}>
    <image
      name="picture"
      skin="ui/divine/out.png"
      x={61}
      y={128}
      width={130}
      height={170}
      anchorX={0.5}
      anchorY={1}
    />
    <image name="plate" skin="ui/baseImg/price.png" x={14} y={128} width={95} height={36} />
    <image name="dark" skin="ui/baseImg/cost.png" x={14} y={128} width={95} height={36} />
    <label
      name="price"
      x={14}
      y={128}
      width={95}
      height={34}
      align="center"
      valign="middle"
      fontSize={24}
      bold
    />
  </box>
);

/**
 * Drawing order matters here: the altar comes after the tortoise and hides his lower part, and the
 * lamps come after the altar. The ticks take no touches themselves, so a tap on a tick or its
 * words reaches the box around them. The foot's picture does take touches, which keeps taps
 * between the buttons from reaching what lies beneath. boxOne and btnCrazy overlap, so one must be
 * hidden while the other shows.
 */
export default (
  <Page
    scene={
      <Scene
        var="imgAdptBg"
        skin="ui/bgs/divination.jpg"
        edge={EDGE}
        sinks
        hung={[
          <Medals side="left">
            <Medal var="btnHitRwd" sign="packs" text="限时礼" visible={false}>
              <PaleText var="labTimeHitRwd" y={108} width={96} align="center" />
            </Medal>
          </Medals>,
          <Medals side="right">
            <Medal var="btnFuse" sign="fusion" text="融合" dot="FuseTip" />
            <Medal var="btnLibrary" sign="codex" text="图鉴" />
          </Medals>,
        ]}
      >
        <TallBox x={375} y={ALTAR}>
          <image skin="ui/bgs/tortoise.webp" x={-200} y={-332} />
          <box var="btnqipao" x={-281} y={-376} visible={false}>
            <Bubble var="labWords" tail="right" x={0} y={0} width={196} />
          </box>
        </TallBox>
        <image skin="ui/bgs/altar.webp" left={BEYOND} right={BEYOND} y={ALTAR} height={148} />
        <list var="listDivine" x={6} y={466} width={616} height={170} repeatY={1}>
          <Lamp />
        </list>
        <Medal var="btnLuck" sign="fortune" text="开运" x={642} y={520} />
      </Scene>
    }
    tools={[
      { var: 'btnFate', text: '命格', sign: 'fate' },
      { var: 'btnShop', text: '商店', sign: 'shop' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <Low>
      <Heading text="占得命格" noteVar="labCount" x={28} y={EDGE + 20} width={430} />
      <box var="boxAuto" x={486} y={EDGE + 2} width={250} height={72} mouseEnabled>
        <Tick var="checkAuto" y={14} mouseEnabled={false} />
        <Text text="满了自动收取" x={56} height={72} valign="middle" fontSize={25} />
      </box>
      <list
        var="listBag"
        x={37}
        y={EDGE + 76}
        width={676}
        height={254}
        repeatX={5}
        spaceX={34}
        spaceY={20}
      >
        <box width={108} height={117}>
          <image name="empty" skin="ui/baseImg/well.png" width={108} height={108} />
          <image name="light" skin="ui/baseImg/chosen.png" x={-6} y={-6} width={120} height={120} />
          <FateCell name="fate" />
        </box>
      </list>
      <Text var="labDesc" y={EDGE + 344} width={750} align="center" fontSize={22} color="#7a5140" />
    </Low>
    <image
      skin="ui/baseImg/bar_bottom.png"
      left={BEYOND}
      right={BEYOND}
      height={1334 - FOOT - BAR}
      bottom={BAR}
      mouseEnabled
    />
    <box width={750} height={1334 - FOOT - BAR} bottom={BAR} mouseThrough>
      <box var="boxCrazy" x={22} y={6} width={220} height={64} mouseEnabled>
        <Tick var="checkCrazy" y={10} mouseEnabled={false} />
        <PaleText text="超级占卜" x={56} height={64} valign="middle" fontSize={25} />
      </box>
      <CostLine var="boxCost" isOnInk x={526} y={17} anchorX={0.5} />
      <box var="boxOne" width={750} height={188} mouseThrough>
        <JadeButton var="btnGet" label="收取" x={26} y={81} width={128} height={78}>
          <Dot var="imgTipGet" x={108} y={-8} visible={false} />
        </JadeButton>
        <JadeButton var="btnDivine" label="连续占卜" x={166} y={81} width={160} height={78} />
        <GoldButton
          var="btnDivineOne"
          label="占卜"
          x={338}
          y={75}
          width={388}
          height={86}
          labelSize={34}
        />
      </box>
      <GoldButton
        var="btnCrazy"
        label="超级占卜"
        x={26}
        y={75}
        width={700}
        height={86}
        labelSize={34}
      />
    </box>
  </Page>
);
