/** For how much and how long a thing is offered; the window is as high as the thing has traits. */

import { Coin, CountRow, Field, GoldButton, Row, Text, Thing, Tick, Window } from '#pieces';

/**
 * Asks for count, price and days before a thing is put up for sale. The head is placed from the
 * top and the inputs from the bottom, while the list of traits is held between the two. A change
 * of the root's height therefore stretches the list alone and carries the inputs along.
 */
const WIDTH = 690;
/**
 * The width leaves 30 on either side of the window: 690 - 2 * 30 = 630. A row with its gap takes
 * 54.
 */
const ROW = { width: 630, height: 46 };

/**
 * At 726 the list has 726 - 208 - 340 = 178, enough for three rows (3 * 54 - 8 = 154); a fourth
 * needs 30 more. The price takes digits alone, six at most, so up to 999999, and the days a single
 * digit from 1 to 7. Neither limit keeps a field from being left empty. The coin comes after the
 * price field because it lies upon its right end.
 */
export default (
  <view width={WIDTH} height={726} centerX={0} centerY={0}>
    <Window width={WIDTH} title="上架" cross />
    <Thing var="boxItem" size={124} x={30} y={66} />
    <Text var="labName" x={176} y={74} fontSize={32} bold />
    <box var="boxCount" x={170} y={116} width={490} height={76}>
      <CountRow sliderVar="sliderVal" lessVar="btnRec" moreVar="btnAdd" width={390} />
      <Text
        var="LabCnt"
        x={392}
        width={98}
        height={76}
        align="center"
        valign="middle"
        fontSize={28}
        bold
      />
    </box>
    <list
      var="ListAttr"
      x={30}
      y={208}
      width={ROW.width}
      top={208}
      bottom={340}
      repeatX={1}
      spaceY={8}
    >
      <box {...ROW}>
        <Row kind="pale" {...ROW} />
        <hBox name="what" x={18} height={44} space={10} align="middle">
          <Text name="kind" color="#7a5140" />
          <Text name="name" fontSize={25} />
          <Text name="value" fontSize={25} bold />
        </hBox>
        <Text
          name="gain"
          right={18}
          height={44}
          valign="middle"
          fontSize={25}
          bold
          color="#1c6b40"
        />
      </box>
    </list>
    <box width={WIDTH} height={330} bottom={0}>
      <Text text="单价" x={40} height={68} valign="middle" fontSize={28} bold />
      <Field var="inputPrice" x={120} width={230} restrict="0-9" type="number" maxChars={6} bold />
      <Coin coinType={72} x={296} y={14} />
      <Text var="LabLimit" x={370} height={68} valign="middle" color="#7a5140" />
      <Text text="天数" x={40} y={80} height={68} valign="middle" fontSize={28} bold />
      <Field
        var="inputTime"
        x={120}
        y={80}
        width={230}
        restrict="1-7"
        type="number"
        maxChars={1}
        bold
      />
      <Text text="1到7天" x={370} y={80} height={68} valign="middle" color="#7a5140" />
      <Tick var="checkShare" label="同时发到聊天" x={40} y={166} labelSize={24} />
      <GoldButton
        var="btnUse"
        label="上架"
        centerX={0}
        y={214}
        width={330}
        height={88}
        labelSize={34}
      />
    </box>
  </view>
);
