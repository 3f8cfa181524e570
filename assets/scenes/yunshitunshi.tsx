/** What a fate shall devour. */

import {
  ChosenMark,
  FateCell,
  Heading,
  MoreBelow,
  Nothing,
  SoleButton,
  Text,
  Window,
} from '#pieces';

/**
 * A window for feeding fates to another one. The top shows the fate that grows, with its level,
 * bar and attributes before and after; the middle is a grid of fates to mark as food; the row of
 * six buttons beneath picks by kind or quality. The parts are tied together only by their names,
 * so the code behind the window must refresh the top when the marks change.
 */
const WIDTH = 690;
/**
 * The filter row hangs from the bottom and the grid from the top, so this height sets the gap
 * between them: the grid ends at 266 + 506 = 772 and the filters begin at 1012 - 144 - 72 = 796.
 */
const HEIGHT = 1012;
/** All, those that are only food, and then the qualities by their colours. */
const choices = ['全部', '经验', '绿', '蓝', '紫', '橙'];
/**
 * Matched to the choices by position, so both lists must keep the same length and order.
 */
const colours = ['#5c3b38', '#5f5a60', '#1c6b40', '#1f5590', '#6a2fb0', '#8f4404'];

/**
 * The filter buttons step by 107 with a width of 99, so the last runs from 563 to 662 and leaves
 * the same margin of 28 as the first. Their position also makes their names, radio0 to radio5, so
 * reordering the choices changes what each name stands for.
 */
export default (
  <view width={WIDTH} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={WIDTH} title="吞噬命格" cross>
      <FateCell var="boxFate" x={28} y={78} />
      <hBox x={156} y={76} height={44} space={12} align="middle">
        <Text var="labLev" fontSize={30} bold />
        <image var="imgArrow1" skin="ui/baseImg/chevron.png" width={26} height={26} />
        <Text var="labLev2" fontSize={34} bold color="#1c6b40" />
      </hBox>
      <Text var="labVal" right={30} y={84} fontSize={25} bold color="#1c6b40" />
      <progressBar
        var="bar"
        skin="ui/baseImg/bar_jade.png"
        x={156}
        y={122}
        width={504}
        height={26}
      />
      <list var="listAttr2" x={156} y={160} width={504} height={36} repeatY={1} spaceX={20}>
        <hBox height={36} width={242} space={10} align="middle">
          <Text name="name" fontSize={24} />
          <Text name="now" fontSize={26} bold />
          <image name="arrow" skin="ui/baseImg/chevron.png" width={22} height={22} />
          <Text name="next" fontSize={28} bold color="#1c6b40" />
        </hBox>
      </list>
      <Heading text="选择要吞噬的命格" noteVar="labChosen" x={28} y={214} width={634} />
      <list
        var="listBag"
        x={30}
        y={266}
        width={630}
        height={506}
        repeatX={5}
        spaceX={32}
        spaceY={14}
        vScrollBarSkin=""
      >
        <FateCell size={98} named>
          <ChosenMark size={98} />
        </FateCell>
      </list>
      <Nothing kind="fates" of="listBag" text="背包里没有可以吞噬的命格，去占卜吧" y={300} />
      <MoreBelow bottom={211} />
      {choices.map((text, at) => (
        <scaleButton var={`radio${at}`} x={28 + at * 107} bottom={144} width={99} height={72}>
          <image skin="ui/baseImg/row_pale.png" y={10} width={99} height={52} />
          <image name="on" skin="ui/baseImg/row_light.png" x={-10} width={119} height={72} />
          <Text
            text={text}
            width={99}
            height={72}
            align="center"
            valign="middle"
            fontSize={25}
            bold
            color={colours[at]}
          />
        </scaleButton>
      ))}
      <SoleButton var="btnDevour" label="吞噬" />
    </Window>
  </view>
);
