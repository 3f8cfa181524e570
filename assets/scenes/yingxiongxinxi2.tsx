/**
 * How a hero rises beyond ten stars, on the page for stars of his panel: ten lanterns, one for each
 * task, and then the thunder.
 */

import { GoldButton, Heading, RichText, Row, riseTo, Text, Thing, Well } from '#pieces';
import { MaterialCell } from './hero/goods';

/**
 * Draws a row of ten lanterns and, below it, three boxes on the same ground: the present task, the
 * challenge once the lanterns are lit, and a notice for the highest star. Only the task is visible
 * at first, so whoever shows another box must hide this one. The button for changing the skill
 * stands outside the three, to their right, and stays through every change.
 */
const LANTERNS = 10;
/**
 * Both the width of a lantern and the way to the next, so they stand side by side without a gap.
 * The last one begins at 5 + 9 * 68 = 617 and ends at 685 of 690; an eleventh would not fit.
 */
const STEP = 68;

/**
 * The vars run from box0 to box9. The halo comes first and so lies behind its lamp; at 90 wide it
 * reaches 11 beyond the lantern on either side. Its alpha ends on the value it starts with, so the
 * glow can repeat without a jump.
 */
const Lantern = ({ at }: { at: number }) => (
  <box
    var={`box${at}`}
    runtime="render.card.rt.RiseEffBox"
    x={5 + at * STEP}
    y={4}
    width={STEP}
    height={100}
  >
    <image
      name="select"
      skin="ui/hero/halo.png"
      x={-11}
      y={-12}
      width={90}
      height={90}
      ani2={{ alpha: { 0: 1, 19: 0.25, 38: 1 } }}
    />
    <image name="icon" skin="ui/hero/lamp.png" x={5} y={2} width={58} height={66} />
    <Text name="labName" y={70} width={STEP} align="center" fontSize={22} />
  </box>
);

/**
 * Three of these fill the list exactly: 3 * 166 + 2 * 11 = 520, the width left free beside the
 * skill button.
 */
const Gain = () => (
  <box width={166} height={40}>
    <Row width={166} height={40} />
    <Text name="name" x={10} height={38} valign="middle" fontSize={22} />
    <Text name="value" right={8} height={38} valign="middle" fontSize={22} color="#2d8858" bold />
  </box>
);

/**
 * The three boxes are as wide as the view, but their lists keep to the left 520, since btnChange
 * begins at 548. It is drawn after them and so lies on top. Lists of changing length stand in a
 * centred hBox inside a box of 520, which centres them in that part and not in the whole view. In
 * boxTask the button and labtip overlap around y 408, so one has to give way to the other.
 */
export default (
  <view width={690} height={474}>
    <Well width={690} height={106} />
    {Array.from({ length: LANTERNS }, (_, at) => (
      <Lantern at={at} />
    ))}

    <box var="boxTask" width={690} height={474} mouseThrough ani1={riseTo(0)}>
      <Heading textVar="labTask" y={112} width={690} />
      <list var="listAttrs" y={152} width={520} height={40} repeatY={1} spaceX={11}>
        <Gain />
      </list>
      <box x={0} y={204} width={520} height={162} mouseThrough>
        <hBox centerX={0}>
          <list var="listCardStar" height={162} repeatY={1} spaceX={20}>
            <MaterialCell />
          </list>
        </hBox>
      </box>
      <GoldButton var="btnDone" label="点亮" centerX={0} y={384} />
      <RichText var="labtip" centerX={0} y={408} wordWrap={false} />
    </box>

    <box var="boxChlg" width={690} height={474} mouseThrough visible={false}>
      <Heading text="灯都亮了" y={112} width={690} />
      <RichText var="htmlChlg" x={0} y={168} width={520} align="center" fontSize={28} bold />
      <box x={0} y={236} width={520} height={100} mouseThrough>
        <hBox centerX={0}>
          <list var="listRwds" height={84} repeatY={1} spaceX={16}>
            <Thing />
          </list>
        </hBox>
      </box>
      <Text var="labHad" text="奖励已经领过了" y={330} width={520} align="center" fontSize={24} />
      <GoldButton var="btnChlg" label="渡劫" centerX={0} y={384} />
    </box>
    <box var="boxFull" width={690} height={474} mouseThrough visible={false}>
      <Heading text="已达到最高星级" y={112} width={690} />
      <image var="imgArt" x={20} y={176} width={100} height={100} />
      <Text var="labArt" x={142} y={178} fontSize={26} bold color="#8f4404" />
      <RichText var="htmlArt" x={142} y={220} width={380} fontSize={22} />
    </box>

    <scaleButton var="btnChange" x={548} y={160} width={142} height={204}>
      <Row width={142} height={204} />
      <image skin="ui/baseImg/slot.png" x={21} y={16} width={100} height={100} />
      <image var="imgSkill" x={21} y={16} width={100} height={100} />
      <Text var="labSkill" y={124} width={142} align="center" fontSize={22} bold />
      <Text
        var="labChange"
        text="更换"
        y={160}
        width={142}
        align="center"
        fontSize={22}
        color="#8f4404"
      />
    </scaleButton>
  </view>
);
