/** What the chest of the hunt held, and how far its experience brought the player. */

import { Backdrop, Band, fullScreen, GoldButton, GoldText, PaleText, Thing } from '#pieces';

const BAR = 490;

export default (
  <view {...fullScreen}>
    <Backdrop skin="ui/bgs/hoard.jpg" mouseEnabled />
    <box var="dianjiquyu" left={0} right={0} top={0} bottom={0} />
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <box var="effCast" x={375} y={330} />
      <box var="boxeff" x={375} y={330} scaleX={2.6} scaleY={2.6} />
      <GoldText
        text="满载而归"
        y={474}
        width={750}
        align="center"
        font="brush"
        fontSize={92}
        stroke={12}
        strokeColor="#8e1a2c"
      />
      <box var="boxContent" width={750} height={1334} mouseThrough>
        <hBox var="boxtime" y={592} height={40} centerX={0} space={12} align="middle">
          <PaleText text="挂机" fontSize={26} />
          <GoldText var="labHuntT" fontSize={30} />
        </hBox>
        <GoldText
          var="labLev"
          x={40}
          y={644}
          width={84}
          height={48}
          align="center"
          valign="middle"
        />
        <image
          var="imgProcessBack"
          skin="ui/baseImg/progress_suipian.png"
          x={130}
          y={657}
          width={BAR}
          height={22}
        />
        <image
          var="imgProcess"
          skin="ui/baseImg/progress_suipian$bar.png"
          x={130}
          y={657}
          width={BAR}
          height={22}
        />
        <image var="imgArrow5" skin="ui/baseImg/arrow.png" x={636} y={650} width={34} height={34} />
        <PaleText var="labExp" y={690} width={750} align="center" fontSize={24} />
        <Band y={734} height={310} />
        <list var="listItems" centerX={0} y={756} width={550} height={266} spaceX={18} spaceY={18}>
          <Thing size={124} />
        </list>
        <GoldButton
          var="btnConfirm"
          label="确认"
          x={185}
          y={1076}
          width={380}
          height={112}
          labelSize={40}
        />
        <box var="btnKeepView" visible={false} />
      </box>
    </box>
  </view>
);
