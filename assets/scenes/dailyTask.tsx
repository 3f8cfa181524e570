/**
 * What is to be done today and this week, with the chests that its points open, and what is reached
 * once in a life.
 */

import {
  Dot,
  Double,
  EdgeTabs,
  GoldButton,
  GoldText,
  JadeButton,
  MoreBelow,
  Page,
  PaleText,
  Row,
  Scene,
  Shine,
  Text,
  Thing,
} from '#pieces';

/**
 * This is the height of the upper scene and of the chest bar in it. The task list starts at 482,
 * which is 22 below the edge, so a change here needs the list's top and the preview's y moved with
 * it. The chests, at y 162 and 240 high, end at 402, still 58 above the edge.
 */
const EDGE = 460;
/**
 * The buttons take, go and off are all laid on this one spot, and the seal lies over it too, so a
 * row has to show one of them according to the state of its task. The spot ends at 526 + 160 =
 * 686, 16 short of the row's right edge, and 21 + 70 + 21 = 112 centres it in the height.
 */
const BUTTON = { x: 526, y: 21, width: 160, height: 70 };

/** The lamp says how much light a task brings. */
const TaskRow = () => (
  <box runtime="render.runtime.task.TaskBox" width={702} height={112}>
    <Shine name="light" width={702} height={112} />
    <Row name="ground" width={702} height={112} />
    <Text name="title" x={24} y={18} width={250} fontSize={28} bold />
    <progressBar name="bar" skin="ui/baseImg/bar_jade.png" x={24} y={68} width={100} height={18} />
    <Text name="count" x={132} y={62} fontSize={23} color="#7a5140" />
    <image
      name="lamp"
      skin="ui/signs/wish.png"
      tint="#c62b2b"
      x={196}
      y={60}
      width={30}
      height={30}
    />
    <Text name="liveless" x={224} y={62} fontSize={23} bold color="#a6301c" />
    <list name="things" x={290} y={14} width={178} height={84} repeatY={1} spaceX={10}>
      <Thing />
    </list>
    <Double x={462} y={20} />
    <GoldButton name="take" {...BUTTON} />
    <JadeButton name="go" {...BUTTON} />
    <JadeButton name="off" disabled labelSize={24} {...BUTTON} />
    <image name="seal" skin="ui/baseImg/tx_ylq.png" x={562} y={13} />
    <Dot name="dot" x={674} y={0} />
  </box>
);

/** A lantern burns above each chest that is reached. */
const Chest = () => (
  <box width={84} height={240}>
    <image name="lamp" x={12} y={28} width={60} height={70} />
    <image name="light" skin="ui/baseImg/halo.png" x={-14} y={96} width={112} height={112} />
    <image name="picture" y={104} width={84} height={84} />
    <image name="had" skin="ui/baseImg/had.png" x={54} y={152} width={34} height={34} />
    <PaleText name="need" y={214} width={84} align="center" fontSize={24} />
    <Dot name="dot" x={62} y={106} />
  </box>
);

/**
 * The list is held by top and bottom, so it grows with the page: at a height of 1334 it gets 1334
 * - 482 - 186 = 666, which is five rows of 112 + 12 and part of a sixth. The dots don't follow the
 * tabs' order by number: the third tab's is imgTipTab2, and the weekly one's is imgTipWeek. The
 * preview comes after the list because it reaches down to 432 + 124 = 556 and must be drawn over
 * the first row; it starts hidden and without an x, so whatever shows it has to place it and its
 * arrow.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/bgs/tasks.jpg" edge={EDGE} title="日常任务">
        <box var="boxBoy" x={112} y={436} mouseEnabled={false} />
        <box var="boxPro" runtime="render.runtime.runtime.ChestBar" width={750} height={EDGE}>
          <image skin="ui/baseImg/toast.png" x={330} y={108} width={420} height={44} />
          <PaleText
            var="labUnit"
            text="活跃度"
            x={470}
            y={114}
            width={130}
            align="right"
            fontSize={26}
          />
          <GoldText name="points" x={616} y={108} fontSize={34} bold />
          <progressBar
            name="bar"
            skin="ui/baseImg/bar.png"
            x={200}
            y={350}
            width={480}
            height={22}
          />
          <list name="chests" y={162} width={560} height={240} repeatY={1}>
            <Chest />
          </list>
        </box>
        <EdgeTabs
          var="tabTask"
          tabs={[
            { text: '日常', dot: 'imgTipTab1' },
            { text: '周常', dot: 'imgTipWeek' },
            { text: '成就', dot: 'imgTipTab2' },
          ]}
        />
      </Scene>
    }
  >
    <list var="listTask" x={24} top={482} bottom={186} width={702} spaceY={12}>
      <TaskRow />
    </list>
    <MoreBelow bottom={156} />
    <box var="imgPreview" y={432} width={220} height={124} visible={false}>
      <image skin="ui/baseImg/dark.png" left={0} right={0} height={124} />
      <image
        var="imgarr"
        skin="ui/baseImg/chevron.png"
        y={-8}
        anchorX={0.5}
        anchorY={0.5}
        rotation={-90}
      />
      <list var="listShowItem" x={21} y={20} width={188} height={84} repeatY={1} spaceX={10}>
        <Thing />
      </list>
    </box>
    <Text
      var="labTip"
      x={0}
      bottom={124}
      width={750}
      align="center"
      fontSize={23}
      color="#7a5140"
    />
  </Page>
);
