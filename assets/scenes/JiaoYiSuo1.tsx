/** Where things are bought: one family at a time, ten listings a page. */

import {
  BAR,
  BEYOND,
  Diamonds,
  EdgeTabs,
  FAMILIES,
  fullScreen,
  GoldButton,
  Listing,
  MoreBelow,
  Nothing,
  PaleText,
  Price,
  Row,
  Text,
} from '#pieces';

/**
 * Tabs, filters, the name box and the list all hang from this line, so the whole upper part moves
 * with it.
 */
const EDGE = 338;
const FOOT = 120;
/**
 * The row of filters ends at EDGE + 58 + 54 = 450 and the list starts at 464; the same 14 stays
 * free above the foot. Nothing takes this span too, so the empty notice stands where the listings
 * would.
 */
const LIST = { top: EDGE + 126, bottom: BAR + FOOT + 14 };
/**
 * The size of btnChoose; boxOrders takes its width from here, so the opened list stays as wide as
 * the button.
 */
const ORDER = { width: 176, height: 54 };

/**
 * The name becomes the var of the box. The picture "on" is the same size as the row and lies
 * between it and the text, so showing it marks the filter as chosen and leaves the word readable.
 */
const Filter = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <box var={name} x={x} y={EDGE + 58} width={106} height={54} mouseEnabled>
    <Row kind="pale" width={106} height={54} />
    <image name="on" skin="ui/baseImg/row_light.png" width={106} height={54} visible={false} />
    <Text text={text} width={106} height={52} align="center" valign="middle" fontSize={25} bold />
  </box>
);

/**
 * A single chevron serves both ways: it points right as drawn and is turned by 180 for the left.
 * It is anchored at 36, 36, the middle of the 72 square, so turning does not shift it.
 */
const Turn = ({ name, x, sign }: { name: string; x: number; sign: 'left' | 'right' }) => (
  <scaleButton var={name} x={x} y={24} width={72} height={72}>
    <image skin="ui/baseImg/medal_ink.png" x={5} y={5} width={62} height={62} />
    <image
      skin="ui/baseImg/chevron.png"
      x={36}
      y={36}
      anchorX={0.5}
      anchorY={0.5}
      rotation={sign === 'left' ? 180 : 0}
    />
  </scaleButton>
);

/**
 * The order of the children matters: boxOrders comes after the list and lies over the listings
 * when opened. It starts at EDGE + 116 = 454, 4 below btnChoose, and its height of 6 × 60 + 16 =
 * 376 holds six rows with 8 free above and below; a seventh order needs both this height and that
 * of listSelAttr changed. In a listing, "wait" lies within the area of "buy", so the program shows
 * one of them. btnAdd bears the search sign beside inputName, whatever its name says. The picture
 * of the foot is 4 higher than FOOT and so reaches a little under the bar.
 */
export default (
  <view {...fullScreen} mouseThrough>
    <box width={750} centerX={0} top={0} bottom={0} mouseThrough>
      <EdgeTabs var="tabChange" edge={EDGE + 54} space={8} tabs={FAMILIES} />
      <Filter name="BtnCollect" text="喜欢" x={212} />
      <Filter name="BtnMyServer" text="本服" x={328} />
      <box x={444} y={EDGE + 58} width={222} height={54}>
        <Row kind="pale" width={222} height={54} />
        <textInput
          var="inputName"
          x={16}
          width={190}
          height={50}
          fontSize={25}
          color="#5c3b38"
          prompt="名称"
          promptColor="#8a6a50"
          maxChars={8}
        />
      </box>
      <scaleButton var="btnAdd" x={662} y={EDGE + 49} width={72} height={72}>
        <image skin="ui/baseImg/medal_jade.png" x={7} y={7} width={58} height={58} />
        <image skin="ui/signs/search.png" tint="#fff3d6" x={21} y={21} width={30} height={30} />
      </scaleButton>

      <list var="listRwd" x={24} {...LIST} width={702} repeatX={1} spaceY={8} vScrollBarSkin="">
        <Listing runtime="render.runtime.bourse.BourseBuyCell" height={148} ofAll>
          <GoldButton name="buy" x={528} y={50} width={160} height={62}>
            <Price name="price" centerX={0} height={58} />
          </GoldButton>
          <Price name="more" x={560} y={112} height={30} scaleX={0.86} scaleY={0.86} />
          <Text
            name="wait"
            text="保护中"
            x={528}
            y={60}
            width={160}
            align="center"
            fontSize={26}
            color="#7a5140"
          />
          <Text name="time" y={112} fontSize={22} bold />
        </Listing>
      </list>
      <Nothing kind="wares" var="imgnull" textVar="labNull" text="" {...LIST} visible={false} />
      <MoreBelow bottom={BAR + FOOT - 2} />

      <scaleButton var="btnChoose" x={24} y={EDGE + 58} {...ORDER}>
        <Row {...ORDER} />
        <Text var="attr" x={14} height={52} valign="middle" fontSize={25} bold />
        <image
          skin="ui/baseImg/chevron.png"
          x={154}
          y={27}
          anchorX={0.5}
          anchorY={0.5}
          rotation={90}
        />
      </scaleButton>
      <box
        var="boxOrders"
        x={24}
        y={EDGE + 116}
        width={ORDER.width}
        height={6 * 60 + 16}
        visible={false}
      >
        <image skin="ui/baseImg/dark.png" width={ORDER.width} height={6 * 60 + 16} mouseEnabled />
        <list var="listSelAttr" x={8} y={8} width={160} height={360} repeatX={1}>
          <box width={160} height={60}>
            <image name="chosen" skin="ui/baseImg/row_light.png" width={160} height={56} />
            <label
              name="text"
              width={160}
              height={56}
              align="center"
              valign="middle"
              fontSize={25}
              bold
            />
          </box>
        </list>
      </box>

      <box width={750} height={FOOT} bottom={BAR}>
        <image
          skin="ui/baseImg/bar_bottom.png"
          left={BEYOND}
          right={BEYOND}
          height={FOOT + 4}
          mouseEnabled
        />
        <scaleButton var="btnshop" x={24} y={24} width={226} height={72}>
          <Diamonds var="labNum" y={13} />
          <image skin="ui/baseImg/medal_jade.png" x={178} y={11} width={50} height={50} />
          <image skin="ui/signs/shop.png" tint="#fff3d6" x={190} y={23} width={26} height={26} />
        </scaleButton>
        <Turn name="BtnPrev" sign="left" x={362} />
        <box var="imgdi" x={446} y={24} width={176} height={72} mouseEnabled>
          <image skin="ui/baseImg/pill.png" y={9} width={176} height={54} />
          <PaleText
            var="LabPage"
            width={176}
            height={72}
            align="center"
            valign="middle"
            fontSize={28}
            bold
          />
        </box>
        <Turn name="BtnNext" sign="right" x={634} />
      </box>
    </box>
  </view>
);
