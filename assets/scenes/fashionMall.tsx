/** Skins for money, by camp: each hangs where it belongs, with its price and how long it stays. */

import {
  EdgeTabs,
  GoldButton,
  JadeButton,
  MoreBelow,
  Nothing,
  Page,
  PaleText,
  Row,
  Scene,
  Text,
} from '#pieces';

/**
 * Lower end of the scene. The list starts 20 below it, at 394, and the notice for an empty list
 * starts right on it.
 */
const EDGE = 374;
/**
 * Two cards with the gap of 14 take 702 of the list's 726, so a third never fits beside them.
 */
const CARD = { width: 344, height: 410 };
/**
 * Ends at 256, just above the name at 262. The figure is a square of 244, and its x of 38 centres
 * it in the width of 320.
 */
const PICTURE = { x: 12, y: 12, width: 320, height: 244 };

/**
 * btnBuy and btnSummon have the same place, and the words of had run across it, so a card should
 * show one of the three. The line that strikes out the former price is 58 wide whatever the price
 * says; a longer number would stick out.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene
        skin="ui/bgs/robes.jpg"
        edge={EDGE}
        shares
        title="时装礼包"
        hung={<PaleText text="转一圈。对，衣服也要看。" x={34} y={206} fontSize={27} />}
      >
        <EdgeTabs
          var="tabCamp"
          tabs={['朋克', '传奇', '街头', '阴', '阳'].map((text) => ({ text }))}
        />
      </Scene>
    }
  >
    <list
      var="listItem"
      x={24}
      top={EDGE + 20}
      bottom={118}
      width={726}
      spaceX={14}
      spaceY={14}
      vScrollBarSkin=""
    >
      <box {...CARD}>
        <Row kind="own" {...CARD} />
        <scaleButton name="look" {...PICTURE}>
          <image name="figure" x={38} width={PICTURE.height} height={PICTURE.height} />
        </scaleButton>
        <PaleText name="wearer" x={24} y={20} fontSize={26} />
        <PaleText name="name" x={24} y={262} fontSize={30} bold />
        <Text name="time" y={300} width={CARD.width} align="center" fontSize={23} color="#9af0a8" />
        <GoldButton name="btnBuy" x={42} y={336} width={260} height={62} />
        <JadeButton name="btnSummon" x={42} y={336} width={260} height={62} />
        <PaleText name="before" x={232} y={268} fontSize={24} />
        <image name="line" skin="ui/recharge/line.png" x={228} y={281} width={58} height={3} />
        <Text
          name="had"
          y={340}
          width={CARD.width}
          align="center"
          fontSize={27}
          color="#dcc8a4"
          bold
        />
      </box>
    </list>
    <MoreBelow var="imgArrow" bottom={118} />
    <Nothing of="listItem" text="这个阵营的衣服还在裁" kind="wares" top={EDGE} bottom={118} />
  </Page>
);
