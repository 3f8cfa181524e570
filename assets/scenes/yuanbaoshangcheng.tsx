/** Coins for money, on the shelves of the cat. */

import { BEYOND, Bubble, Coin, GoldButton, Page, Row, Scene, Text } from '#pieces';

/**
 * Draws a shop whose cards seem to stand on shelves, though wall and shelves are one fixed box and
 * the cards a list laid over it. The two agree only through shared numbers: EDGE sets where both
 * begin and STEP how far apart their rows are.
 */
const EDGE = 404;
/**
 * Spread on both the cell and its ground, so that they keep one size; the height also decides the
 * gap between rows.
 */
const CARD = { width: 168, height: 278 };
/** From one shelf to the next. */
const STEP = 299;
/** Two shelves, and the treasure below them. */
const SHELVES = 2 * STEP + 150;
/**
 * Stretches a picture from side to side of the box that holds it.
 */
const fill = { left: 0, right: 0 };

/**
 * The gap of 299 - 278 = 21 makes each row of cards advance by one STEP, as the shelves do. The
 * first card ends at 424 + 278 = 702, just under the shelf's top at 407 + 292 = 699. Four cards
 * fill a row: 4 * 168 + 3 * 10 = 702.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/recharge_coins.jpg" edge={EDGE} shares rowsStay title="元宝充值">
        <Bubble tail="right" x={28} y={226} width={170} text="铜钱响一响，招财胖一两。" />
      </Scene>
    }
  >
    <box left={BEYOND} right={BEYOND} y={EDGE + 3} height={SHELVES}>
      <image skin="ui/recharge/wall.png" {...fill} height={2000} />
      {[0, 1].map((shelf) => (
        <image skin="ui/recharge/shelf.png" {...fill} y={(shelf + 1) * STEP - 7} />
      ))}
    </box>
    <image skin="ui/recharge/treasure.png" centerX={0} bottom={108} />
    <list
      var="listItem"
      x={24}
      top={EDGE + 20}
      bottom={240}
      width={702}
      spaceX={10}
      spaceY={STEP - CARD.height}
      vScrollBarSkin=""
    >
      <box {...CARD}>
        <Row {...CARD} />
        <image name="goods" x={33} y={34} width={102} height={102} />
        <Coin name="gem" coinType={72} x={8} y={8} width={28} height={28} />
        <Text name="gems" x={38} y={10} fontSize={22} bold />
        <Text name="amount" y={134} width={CARD.width} align="center" fontSize={38} bold />
        <Text name="kind" text="元宝" y={182} width={CARD.width} align="center" color="#7a5140" />
        <image name="band" skin="ui/recharge/band.png" x={8} y={180} width={152} height={32} />
        <label
          name="bonus"
          y={180}
          width={CARD.width}
          height={32}
          align="center"
          valign="middle"
          fontSize={22}
          color="#ffffff"
          bold
        />
        <Text name="before" x={84} y={8} width={76} align="right" color="#7a5140" />
        <image name="line" skin="ui/recharge/line.png" x={104} y={20} width={58} height={3} />
        <GoldButton name="price" x={13} y={220} width={142} height={48} labelSize={26} />
      </box>
    </list>
  </Page>
);
