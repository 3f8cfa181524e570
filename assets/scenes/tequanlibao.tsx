/**
 * Privileges for money, and the day's choice for ingots: each with its sign, what it brings, and
 * its price.
 */

import {
  Coin,
  Dot,
  GoldButton,
  MoreBelow,
  Page,
  PaleText,
  Row,
  Scene,
  Shine,
  Text,
  Thing,
} from '#pieces';

/**
 * Where the picture ends and the goods begin; the list starts 18 below it, at 392.
 */
const EDGE = 374;
/**
 * Shared by the cell, its shine and its ground, so that the three always cover each other. With
 * the gap of 12, one row follows the next after 204.
 */
const ROW = { width: 702, height: 192 };
/**
 * The whole right column hangs on this place. Its middle is 514 + 86 = 600, and the count and the
 * old price reuse x and width to centre there. Two values are written out and must be moved by
 * hand: the price has centerX 249, from the row's middle at 351, and the line starts at 571 with a
 * width of 58.
 */
const button = { x: 514, y: 82, width: 172, height: 74 };

/**
 * The price lies over the buy button with its mouse turned off, so a press on the number still
 * reaches the button. The parts of a row carry names instead of vars because the list repeats
 * them.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/privileges.jpg" edge={EDGE} shares title="特权商店">
        <PaleText text="买下之后，天天都省事" x={34} y={206} fontSize={27} />
      </Scene>
    }
  >
    <list
      var="listItem"
      x={24}
      top={EDGE + 18}
      bottom={118}
      width={726}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box {...ROW}>
        <Shine name="light" width={ROW.width} height={ROW.height} />
        <Row name="ground" {...ROW} />
        <image name="sign" x={4} y={5} width={136} height={180} />
        <PaleText name="lasts" x={4} y={128} width={108} align="center" fontSize={28} bold />
        <Text name="name" x={140} y={12} fontSize={29} bold />
        <Text name="time" x={326} y={16} fontSize={23} color="#1c6b40" bold />
        <html name="desc" x={152} y={52} width={530} fontSize={24} color="#7a5140" />
        <list name="rwds" x={152} y={90} width={352} height={84} repeatY={1} spaceX={8}>
          <Thing />
        </list>
        <Text
          name="labcnt"
          x={button.x}
          y={16}
          width={button.width}
          align="center"
          fontSize={23}
          color="#7a5140"
        />
        <GoldButton name="btnBuy" {...button} />
        <hBox
          name="gems"
          centerX={249}
          y={button.y}
          height={70}
          space={6}
          align="middle"
          mouseEnabled={false}
        >
          <Coin name="coin" coinType={2} />
          <Text name="num" fontSize={30} bold />
        </hBox>
        <Text
          name="before"
          x={button.x}
          y={158}
          width={button.width}
          align="center"
          fontSize={22}
        />
        <image name="line" skin="ui/recharge/line.png" x={571} y={170} width={58} height={3} />
        <image name="acted" skin="ui/privileges/active.png" x={548} y={50} />
        <Dot name="tip" x={button.x + button.width - 16} y={button.y - 6} />
      </box>
    </list>
    <MoreBelow var="imgArrow" bottom={118}>
      <Dot var="imgTipMore" x={34} y={-8} />
    </MoreBelow>
  </Page>
);
