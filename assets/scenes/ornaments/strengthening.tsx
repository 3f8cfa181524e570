/** The page on which an ornament is strengthened: ten lotus lamps show how far it has come. */

import { Foot, Heading, Row, Text } from '#pieces';

/**
 * Shows from top to bottom the row of lamps, the attributes now and next, the materials with the
 * chance of success, and the buttons. The page starts hidden. Several boxes in the lower part
 * claim the same place, so what is shown there depends on the ornament's state and is switched
 * from outside. A Charm puts two vars on the scene, its own box and its plus sign, and both must
 * be unique.
 */
const ABI = 'render.runtime.abi.AbiC8';
/**
 * Width of the slots for charms and materials. The texts under them are wider and shifted left to
 * share the middle: for a charm -18 + 80 and for a material -13 + 75 both give 62, half of 124.
 */
const CELL = 124;

/** Charms of one kind, and how many go into the next try. */
const Charm = ({ var: field, hint, x }: { var: string; hint: string; x: number }) => (
  <box var={field} runtime="render.card.lingshi.LingShiSelectLucky" x={x} width={CELL} height={160}>
    <image skin="ui/baseImg/slot.png" width={CELL} height={120} />
    <box name="ctn" width={CELL} height={120} />
    <Text name="title" x={-18} y={128} width={160} align="center" fontSize={22} />
    <image
      var={hint}
      skin="ui/baseImg/btn_add.png"
      x={84}
      y={80}
      width={44}
      height={44}
      mouseEnabled={false}
    />
  </box>
);

/**
 * The lamps overlap by 13 because their pictures are wider than their step of 71: ten make 10 * 84
 * - 9 * 13 = 723, which fits the 726. A larger gap would push the tenth out of the list. boxNext
 * and boxBurst have a height but no x, so they sit at the left edge until they are moved to a
 * lamp. The attribute list holds four rows of 50 with 4 after each. costBox and addRateBox both
 * start at y 826 and overlap nearly over their whole width, and tiplab runs across them and the
 * rate, so they cannot all be visible at once. The two charms stand 160 apart, exactly as wide as
 * their titles, which therefore touch but do not overlap; a closer step would mix the texts. The
 * plus signs take no touches, so a press on one reaches the charm's box.
 */
export const Strengthening = () => (
  <box var="boxqh" width={750} top={0} bottom={0} mouseThrough visible={false}>
    <list
      var="listLev"
      x={13}
      y={340}
      width={726}
      height={110}
      repeatX={10}
      repeatY={1}
      spaceX={-13}
      mouseEnabled={false}
    >
      <box width={84} height={110}>
        <image name="star" />
      </box>
    </list>
    <box var="boxNext" y={404} />
    <box var="boxBurst" y={404} />
    <Text var="labHisLev" right={26} y={494} fontSize={23} color="#7a5140" />
    <list
      var="listAttrs"
      x={24}
      y={538}
      width={702}
      height={4 * 54}
      repeatX={1}
      repeatY={4}
      spaceY={4}
    >
      <box runtime={ABI} width={702} height={50}>
        <image name="stripe" skin="ui/lingshi/stripe.png" width={702} height={50} />
        <image name="worth" x={14} y={14} width={22} height={22} />
        <Text name="type" x={48} height={50} valign="middle" fontSize={26} />
        <Text
          name="value"
          x={150}
          width={150}
          height={50}
          align="right"
          valign="middle"
          fontSize={28}
          color="#4e2a26"
          bold
        />
        <Text
          name="QHvalue"
          x={314}
          height={50}
          valign="middle"
          fontSize={25}
          color="#b0480c"
          bold
        />
        <image name="arrow" skin="ui/baseImg/arrow.png" x={474} y={13} width={24} height={24} />
        <Text
          name="nextValue"
          x={522}
          height={50}
          valign="middle"
          fontSize={32}
          color="#1c6b40"
          bold
        />
      </box>
    </list>
    <Heading textVar="labWay" text="强化材料" x={24} y={776} />
    <box var="costBox" x={24} y={826} width={330} height={164}>
      <list var="listCost" width={330} height={164} repeatY={1} spaceX={26}>
        <box runtime="render.runtime.runtime.ItemCostBig" width={CELL} height={160}>
          <image name="imgbase" skin="ui/baseImg/icon3.png" width={CELL} height={CELL}>
            <image name="imgIcon" />
          </image>
          <Text name="labCnt" x={-13} y={130} width={150} align="center" bold />
        </box>
      </list>
    </box>
    <box var="addRateBox" x={40} y={826} width={310} height={164} mouseThrough>
      <Charm var="protectBox" hint="imgTipProtect" x={0} />
      <Charm var="luckyBox" hint="imgTipLucky" x={160} />
    </box>
    <box var="rateTextBox" x={376} y={826} width={350} height={120}>
      <Row width={350} height={120} />
      <Text text="成功率" x={24} height={118} valign="middle" fontSize={27} />
      <Text
        var="currentRate"
        x={108}
        width={144}
        height={118}
        align="right"
        valign="middle"
        fontSize={52}
        bold
      />
      <Text var="addRate" x={258} y={52} fontSize={24} color="#1c6b40" bold />
    </box>
    <Text
      var="tiplab"
      text="已强化到最高等级"
      y={880}
      width={750}
      align="center"
      fontSize={28}
      color="#8a1f2c"
      bold
    />
    <Foot
      tall
      jade={{ var: 'btnTransfer', label: '转移' }}
      gold={{ var: 'btnUpgrade', label: '强化', dot: 'upgradeTip' }}
    />
  </box>
);
