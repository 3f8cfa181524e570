/** One's own deals: a stall with what is offered, and all that could be. */

import {
  BAR,
  BEYOND,
  Coin,
  fullScreen,
  GoldButton,
  GoldText,
  Medal,
  PaleText,
  Switch,
  Text,
} from '#pieces';

/**
 * The picture behind the foot is 4 higher than this, so no gap opens between the foot and the bar
 * below it.
 */
const FOOT = 146;

/**
 * boxContent comes first, so whatever the program puts there lies behind the switch and the foot.
 * BtnGet and btnvip have the same place and size, and btnvip is drawn later: while both are
 * visible it covers BtnGet and takes its taps, so it has to be hidden before anything can be
 * collected.
 */
export default (
  <view {...fullScreen} mouseThrough>
    <box var="boxContent" left={0} right={0} top={0} bottom={0} mouseThrough />
    <box width={750} centerX={0} top={0} bottom={0} mouseThrough>
      <box x={24} y={352} width={330} height={56}>
        <Switch var="TabStall" width={330} words={[{ text: '我的摊位' }, { text: '上架道具' }]} />
      </box>
      <Text var="LabStall" right={24} y={352} height={56} valign="middle" fontSize={26} bold />
      <box var="boxFoot" width={750} height={FOOT} bottom={BAR}>
        <image
          skin="ui/baseImg/bar_bottom.png"
          left={BEYOND}
          right={BEYOND}
          height={FOOT + 4}
          mouseEnabled
        />
        <image skin="ui/baseImg/dark.png" x={24} y={18} width={330} height={112} />
        <PaleText text="卖出所得" x={46} y={30} fontSize={24} />
        <Coin coinType={72} x={42} y={66} width={50} height={50} />
        <GoldText var="labNum" x={102} y={66} height={50} valign="middle" fontSize={36} />
        <GoldButton
          var="BtnGet"
          label="提取"
          x={374}
          y={30}
          width={238}
          height={88}
          labelSize={32}
        />
        <GoldButton var="btnvip" label="激活特权" x={374} y={30} width={238} height={88} />
        <Medal var="BtnLog" sign="record" text="记录" isOnInk x={632} y={26} />
      </box>
    </box>
  </view>
);
