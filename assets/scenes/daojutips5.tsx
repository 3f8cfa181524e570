/** Uses several items of a heap at once. */

import {
  ASKING,
  asked,
  CountRow,
  GoldButton,
  JadeButton,
  onSilk,
  PaleText,
  Silk,
  Text,
  Thing,
  Window,
} from '#pieces';

/**
 * Spread first and followed by a width, this gives btnUse 290 instead of 212; with the spread
 * last, 212 would win. In a box 464 wide the centred btnUse starts at 87, within the 0 to 212 of
 * btnVault, so one of them must move when both are shown.
 */
const button = { width: 212, height: 82, bottom: 36 };

/**
 * Here too the order matters: width and height follow onSilk and so override any size in it. The
 * number and its slider share boxNum, so they can be hidden together. Despite its name, inputCnt
 * is a plain text and takes no typing.
 */
export default (
  <view width={ASKING} height={400} centerX={0} centerY={0}>
    <Window width={ASKING} titleVar="labPanelTitle" cross>
      <Silk>
        <box var="btnItem" {...onSilk} width={124} height={124}>
          <Thing var="boxItem" size={124} />
        </box>
      </Silk>
      <box {...asked} mouseThrough>
        <Text var="labName" y={67} width={asked.width} align="center" fontSize={28} bold />
        <box var="boxNum" y={118} width={asked.width} height={150}>
          <box var="boxSelNum" centerX={0} width={160} height={56}>
            <image skin="ui/baseImg/lacquer.png" width={160} height={56} />
            <PaleText
              var="inputCnt"
              width={160}
              height={54}
              align="center"
              valign="middle"
              fontSize={29}
              bold
            />
          </box>
          <CountRow
            x={12}
            y={66}
            width={440}
            sliderVar="sliderNum"
            lessVar="btnReduce1"
            moreVar="btnAdd1"
          />
        </box>
        <GoldButton var="btnUse" centerX={0} {...button} width={290} />
        <JadeButton var="btnVault" label="存入仓库" x={0} {...button} />
      </box>
    </Window>
  </view>
);
