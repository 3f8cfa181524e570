/** Where the player chooses the heroes whom he gives up to raise another one. */

import {
  Dark,
  GoldButton,
  HeroCell,
  JadeButton,
  MoreBelow,
  PaleText,
  Text,
  Tick,
  Well,
  Window,
} from '#pieces';

/**
 * Lets several heroes be marked in a grid, with a count above and buttons below to fill the choice
 * or confirm it. The view, the window, the well and the empty notice take their widths from WIDTH,
 * but the list keeps a fixed 646, so a change here needs the list adjusted too.
 */
const WIDTH = 716;

/**
 * Three rows of 152 with gaps of 14 leave 114 pixels for part of a fourth, which shows that the
 * list goes on. labnull lies over the same area and is meant for an empty list. The explanation
 * imghuituidesc stands outside the window with zOrder 1, so that it covers the window's content,
 * and stays hidden until it is asked for.
 */
export default (
  <view width={WIDTH} height={960} centerX={0} centerY={0}>
    <Window width={WIDTH} title="选择材料">
      <Text var="labDesc" x={40} y={92} height={40} valign="middle" bold />
      <Text var="labCnt" right={120} y={92} height={40} valign="middle" fontSize={28} bold />
      <scaleButton
        var="btntip"
        skin="ui/baseImg/btn_help.png"
        x={618}
        y={76}
        width={72}
        height={72}
      />

      <Well x={24} y={150} width={WIDTH - 48} height={640} />
      <list
        var="listCard"
        x={36}
        y={164}
        width={646}
        height={612}
        repeatX={5}
        spaceX={6}
        spaceY={14}
      >
        <HeroCell runtime="render.runtime.runtime.CardBagBox" height={152}>
          <image name="lock" skin="ui/baseImg/img_suo.png" x={84} y={34} width={34} height={34} />
          <Text name="labName" x={-2} y={126} width={128} align="center" fontSize={22} />
          <box name="imgSelect" width={124} height={124}>
            <image skin="ui/baseImg/chosen.png" width={124} height={124} />
            <image skin="ui/heroList/gou.png" x={30} y={30} />
          </box>
        </HeroCell>
      </list>
      <Text var="labnull" text="没有可以选择的伙伴" y={440} width={WIDTH} align="center" />
      <MoreBelow y={752} />

      <Tick var="btnsel" label="隐藏贵重材料" x={40} y={802} />
      <hBox centerX={0} bottom={32} space={16}>
        <JadeButton var="btnWay" label="获取途径" width={206} />
        <JadeButton var="btnAuto" label="自动选择" width={206} />
        <GoldButton var="btnSure" label="确定" width={206} />
      </hBox>
    </Window>
    <box var="imghuituidesc" x={250} y={140} width={430} height={150} zOrder={1} visible={false}>
      <Dark width={430} height={150} />
      <PaleText
        text="被选中的伙伴会在升星后离开，他穿戴的装备会回到背包。已上阵、已锁定的伙伴不能选择。"
        x={24}
        y={22}
        width={386}
        wordWrap
        leading={10}
      />
    </box>
  </view>
);
