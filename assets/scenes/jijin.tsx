/** A fund that grows with the player: a tree on which as many coins glow as rewards are reached. */

import { GiftRow, GoldButton, Medal, MoreBelow, Page, Scene } from '#pieces';

/**
 * Lower edge of the scene and height of the box of coins. The list's top of 486 is this plus a gap
 * of 20, written out, so it has to follow a change here.
 */
const EDGE = 466;
/**
 * Side of a coin. A pair in COINS gives the middle across but the upper edge down: [462, 262] puts
 * the picture's corner at x 442, y 262.
 */
const COIN = 40;
/** Where the coins hang. */
const COINS = [
  [462, 262],
  [512, 204],
  [520, 288],
  [560, 240],
  [574, 170],
  [604, 286],
  [626, 214],
  [620, 140],
  [648, 256],
  [690, 290],
] as const;
/**
 * Spread first in each label, so that props written after it win: labTotal keeps the stroke but
 * takes size 44 and its own colour.
 */
const pale = { fontSize: 27, color: '#fff3d6', bold: true, stroke: 4, strokeColor: '#1d1921' };

/**
 * The coins have no var, so the code behind reaches them by their place under boxCoins, which is
 * their order in COINS. Reordering the pairs changes which coin is meant by a number.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/fund.jpg" edge={EDGE} titleVar="labName">
        <box var="boxCoins" width={750} height={EDGE} mouseThrough>
          {COINS.map(([x, y]) => (
            <image skin="ui/recharge/coin.png" x={x - COIN / 2} y={y} width={COIN} height={COIN} />
          ))}
        </box>
        <label var="labGrade" x={34} y={206} {...pale} />
        <hBox x={34} y={246} height={52} space={8} align="middle">
          <label text="共值" {...pale} />
          <label var="labTotal" {...pale} fontSize={44} color="#ffe59e" />
          <label text="元宝" {...pale} />
        </hBox>
        <Medal var="btnIntro" sign="rules" text="规则" x={312} y={222} />
        <GoldButton var="btnBuy" x={30} y={314} width={292} height={78} labelSize={34} />
      </Scene>
    }
  >
    <list var="listItem" x={24} top={486} bottom={118} width={726} spaceY={10} vScrollBarSkin="">
      <GiftRow />
    </list>
    <MoreBelow var="imgArr" bottom={118} />
  </Page>
);
