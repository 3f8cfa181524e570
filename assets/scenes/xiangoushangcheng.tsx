/**
 * Packs of the day, of the week and of two weeks, which 云川 stamps; below those of the day all of
 * them at once.
 */

import {
  Coin,
  Dot,
  EdgeTabs,
  GoldButton,
  JadeButton,
  MoreBelow,
  Page,
  PaleText,
  Row,
  Scene,
  Shine,
  Text,
  Thing,
  TimeLeft,
} from '#pieces';

/**
 * Builds a page whose scene holds the countdown, the way to the shop and three tabs, with a list
 * of packs under it and a pair of buttons for buying in bulk at the bottom. The sizes are kept as
 * constants because several parts must agree on them: the list starts 18 below the scene's edge,
 * and a row's ground, glow and buttons are measured from the same figures. The tabs and their dots
 * run in the same order, imgTip0 to imgTip2.
 */
const EDGE = 392;
const ROW = { width: 702, height: 140 };
const BUNDLE = { width: 344, height: 126 };
/**
 * Shared by btnFree and btnCharge, which lie on exactly the same spot, so one of them has to be
 * hidden in each row. The dot follows from it too: x = 510 + 172 - 16 = 666 and y = 54 - 6 = 48,
 * the button's upper right corner.
 */
const button = { x: 510, y: 54, width: 172, height: 72 };

/**
 * Here name and act are the var names of the text and the button, not words to be shown; word is
 * the caption. Both bundles land on the same page, so each needs its own pair. The button gets no
 * label here.
 */
const Bundle = ({ x, name, word, act }: { x: number; name: string; word: string; act: string }) => (
  <box x={x} {...BUNDLE}>
    <Shine width={BUNDLE.width} height={BUNDLE.height} />
    <Text var={name} text={word} y={8} width={BUNDLE.width} align="center" fontSize={26} bold />
    <GoldButton var={act} x={38} y={48} width={268} height={66} />
  </box>
);

/**
 * The list's bottom of 270 keeps it clear of pakBuyBox, whose top is 129 + 126 = 255 above the
 * page's bottom. The two bundles fill the box's 702: 344, a gap of 14, then 344 from x 358. The
 * listItem inside a row is a name within that cell and is not the outer list of the same var.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgBg" skin="ui/bgs/packs_day.jpg" edge={EDGE} shares title="限时礼包">
        <TimeLeft var="labTime" word="更新还有" x={48} y={212} />
        <scaleButton var="btnShop" x={34} y={268} width={330} height={62}>
          <image skin="ui/baseImg/pill.png" width={330} height={62} />
          <Coin var="imgIcon" coinType={400097} x={12} y={9} width={44} height={44} />
          <PaleText var="labNum" x={64} width={100} height={62} valign="middle" fontSize={28} />
          <image skin="ui/baseImg/sbtn_blue.png" x={174} y={7} width={148} height={48} />
          <PaleText
            text="珍宝阁"
            x={174}
            y={5}
            width={148}
            height={48}
            align="center"
            valign="middle"
          />
        </scaleButton>
        <EdgeTabs
          var="tabType"
          tabs={[
            { text: '每日', dot: 'imgTip0' },
            { text: '每周', dot: 'imgTip1' },
            { text: '双周', dot: 'imgTip2' },
          ]}
        />
      </Scene>
    }
  >
    <list
      var="listItem"
      x={24}
      top={EDGE + 18}
      bottom={270}
      width={726}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box {...ROW}>
        <Shine name="light" width={ROW.width} height={ROW.height} />
        <Row name="ground" {...ROW} />
        <Text name="lbName" x={24} y={10} fontSize={27} bold />
        <list name="listItem" x={24} y={46} width={470} height={84} repeatY={1} spaceX={10}>
          <Thing />
        </list>
        <Text
          name="count"
          x={button.x}
          y={14}
          width={button.width}
          align="center"
          fontSize={24}
          color="#7a5140"
        />
        <JadeButton name="btnFree" label="免费" labelSize={32} {...button} />
        <GoldButton name="btnCharge" labelSize={32} {...button} />
        <Dot name="dot" x={button.x + button.width - 16} y={button.y - 6} />
      </box>
    </list>
    <MoreBelow var="imgArrow" bottom={118} />
    <box var="pakBuyBox" x={24} bottom={129} width={702} height={BUNDLE.height}>
      <Bundle x={0} name="yjName" word="全部买下" act="btnYj" />
      <Bundle x={358} name="buy7D" word="连买10天" act="btn7D" />
    </box>
  </Page>
);
