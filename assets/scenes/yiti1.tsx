/** The milestones of one kind of implants: what each gives, and the reward that lies there. */

import { Dot, GoldButton, LitRow, MoreBelow, SoleButton, Text, Thing, Window } from '#pieces';

/**
 * Draws a window with a scrolling list of milestones, each row holding a title, its attributes,
 * one reward and either a button or a word on its state. One button below the list serves for all
 * of them. WIDE and HIGH size the row, its ground and what is placed from its right edge.
 */
const [WIDE, HIGH] = [642, 136];

/**
 * Just three rows show at once: 3 * 136 + 2 * 12 = 432. The button and the state share one spot,
 * from 642 - 164 = 478, so only one of them should be visible in a row. The lock lies over the
 * reward but takes no touches.
 */
export default (
  <view width={690} height={660} centerX={0} centerY={0}>
    <Window width={690} title="里程碑" cross />
    <list
      var="listAttrs"
      x={24}
      y={90}
      width={WIDE}
      height={432}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box width={WIDE} height={HIGH}>
        <LitRow width={WIDE} height={HIGH} />
        <Text name="title" x={22} y={24} width={330} fontSize={27} bold />
        <Text name="attrs" x={22} y={70} width={340} fontSize={22} leading={4} />
        <list name="things" x={370} y={26} width={84} height={84} repeatX={1} repeatY={1}>
          <Thing />
        </list>
        <image name="lock" skin="ui/baseImg/img_suo.png" x={392} y={46} mouseEnabled={false} />
        <image name="got" skin="ui/baseImg/had.png" x={428} y={18} width={34} height={34} />
        <GoldButton name="btnget" label="领取" x={WIDE - 164} y={33} width={148} height={70}>
          <Dot name="tip" x={128} y={-6} />
        </GoldButton>
        <Text
          name="state"
          x={WIDE - 164}
          width={148}
          height={HIGH}
          align="center"
          valign="middle"
        />
      </box>
    </list>
    <MoreBelow var="imgArr" bottom={124} />
    <SoleButton var="btnDone" label="一键领取" />
  </view>
);
