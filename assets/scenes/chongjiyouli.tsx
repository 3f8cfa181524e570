/** Gifts for the levels that the player reaches. */

import { bob, Dark, GoldButton, ItemCell, PaleText, Row, Text } from '#pieces';

const LIST = { x: 25, y: 392, width: 700, height: 790 };

export default (
  <view width={750} height={1334}>
    <image var="imgAdptBg" skin="ui/bgs/img_houjiebg.jpg" centerX={0} centerY={0} />
    <image skin="ui/bgs/banner4.jpg" y={120} width={750} />
    <box var="Model" x={180} y={360} />
    <Dark x={500} y={136} width={230} height={52} />
    <PaleText
      var="labTickAct"
      x={500}
      y={136}
      width={230}
      height={52}
      align="center"
      valign="middle"
    />
    <scaleButton var="btnIntro" skin="ui/baseImg/btn_help.png" x={20} y={136} />

    <list var="listItem" {...LIST} spaceY={12}>
      <box runtime="render.activity.runtime.UpgradeCell" width={700} height={178}>
        <Row width={700} height={178} />
        <Text name="desc" x={24} y={14} bold />
        <list name="listItem" x={24} y={56} repeatX={4} repeatY={1} spaceX={10}>
          <ItemCell />
        </list>
        <GoldButton name="btnGet" label="领取" x={510} y={64} width={166} />
      </box>
    </list>
    <image
      var="imgArrow"
      skin="ui/baseImg/arrow_down.png"
      centerX={0}
      y={1190}
      ani1={bob(1190, 5)}
    />
  </view>
);
