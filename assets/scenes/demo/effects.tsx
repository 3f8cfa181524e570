/** Every effect; a tap plays it again, with a sound. */

import { PaleText, Text, Tick } from '#pieces';

/**
 * Three cells fill the width exactly: 3 * 224 + 2 * 9 = 690. The effect's origin is the middle of
 * its cell, 112 by 112, and the scale of 0.34 brings something 600 wide down to 204, within the
 * 224.
 */
export default (
  <view width={750} height={1110}>
    <Tick var="checkMusic" label="音乐" x={45} y={0} />
    <Text x={200} y={8} text="点一个特效，再看一遍" fontSize={22} />
    <list
      var="listEffect"
      x={30}
      y={60}
      width={690}
      height={1020}
      repeatX={3}
      spaceX={9}
      spaceY={9}
      vScrollBarSkin="ui/baseImg/shade.png"
    >
      <box runtime="demo.EffectCell" width={224} height={224}>
        <image skin="ui/baseImg/dark.png" width={224} height={224} />
        <box name="boxEffect" x={112} y={112} scaleX={0.34} scaleY={0.34} />
        <PaleText name="labId" x={12} y={10} fontSize={22} />
      </box>
    </list>
  </view>
);
