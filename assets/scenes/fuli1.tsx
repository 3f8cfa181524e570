/** Signing in: the days of the month, each with its gift. */

import { Bubble, Dot, Page, PaleText, Row, Scene, Text } from '#pieces';

/**
 * Lays out the month as a scrolling grid under a painted scene, with one cell as the template for
 * a day. Six cells fill a row exactly: 6 × 109 plus 5 gaps of 9.6 is 702, the width of the list.
 * The cell, its ground and its glow take their size from here, so a new width also needs a new gap
 * or list width.
 */
const DAY = { width: 109, height: 156 };

/**
 * The glow starts at -8 and is 16 larger than the cell, which leaves a rim of 8 on each side.
 * Marks for a taken gift come after the gift's box, so they are drawn over it.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/welfare_sign.jpg" edge={372} shares title="每日签到">
        <Bubble tail="right" x={28} y={206} width={330} text="账算过了，今天有你一份。" />
        <PaleText var="labTimes" x={32} y={316} />
      </Scene>
    }
  >
    <list
      var="listRwd"
      x={24}
      top={386}
      bottom={122}
      width={702}
      spaceX={9.6}
      spaceY={9}
      vScrollBarSkin=""
    >
      <box runtime="render.welfare.SignInBox" {...DAY}>
        <Row name="ground" {...DAY} />
        <image
          name="LEDborder"
          skin="ui/baseImg/row_light.png"
          x={-8}
          y={-8}
          width={DAY.width + 16}
          height={DAY.height + 16}
        />
        <Text name="day" y={6} width={109} align="center" fontSize={22} bold />
        <box name="ctn" x={12} y={36} width={84} height={84} />
        {[0, 1, 2].map((time) => (
          <image
            name={`lamp${time}`}
            skin="ui/baseImg/lamp_small.png"
            x={17 + 26 * time}
            y={125}
            width={24}
            height={24}
          />
        ))}
        <image name="had" skin="ui/baseImg/had.png" x={72} y={32} width={34} height={34} />
        <image name="state1" skin="ui/baseImg/tx_ylq.png" x={12} y={36} width={84} height={84} />
        <Dot name="tip" x={88} y={-4} />
      </box>
    </list>
    <image var="Arrows" skin="ui/baseImg/more.png" centerX={0} bottom={120} />
  </Page>
);
