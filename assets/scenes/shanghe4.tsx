/**
 * The book of insights: what each does, and how far the player is with the achievements that teach
 * it.
 */

import {
  Bubble,
  Dot,
  EdgeTabs,
  GoldButton,
  JadeButton,
  MoreBelow,
  Page,
  RichText,
  Row,
  Scene,
  Shine,
  Text,
} from '#pieces';

const EDGE = 404;
/**
 * Row, shine and gleam share this height; the moving streak takes 8 less and starts at 4, which
 * keeps it off both edges.
 */
const HEIGHT = 142;
/**
 * btnLearn and btnCond lie exactly on each other, and btnSet overlaps them, so one at most may be
 * visible. btnSet sets its y of 36 after the spread; put before it, the 58 from here would win.
 */
const BUTTON = { x: 534, y: 58, width: 152, height: 68 };

/**
 * The streak waits wholly left of the row, from -120 to -10, until it is moved across. gleam
 * ignores the mouse, so it can cover the row without catching taps. The dot in btnLearn has no
 * name and comes and goes with its button, while the one in btnCond is named and can be switched
 * by itself.
 */
const Insight = () => (
  <box runtime="render.taskMap.runtime.AchSkillBox" width={702} height={HEIGHT}>
    <Shine name="light" width={702} height={HEIGHT} />
    <Row name="ground" width={702} height={HEIGHT} />
    <box name="gleam" width={702} height={HEIGHT} mouseEnabled={false}>
      <image
        name="shine"
        skin="ui/taskMap/gleam.png"
        x={-120}
        y={4}
        width={110}
        height={HEIGHT - 8}
      />
    </box>
    <scaleButton name="btnIcon" x={18} y={19} width={104} height={104}>
      <image name="icon" width={104} height={104} />
    </scaleButton>
    <image name="imgEquip" skin="ui/baseImg/had.png" x={94} y={12} width={36} height={36} />
    <Text name="title" x={140} y={16} fontSize={29} bold />
    <RichText name="htmlDesc" x={140} y={56} width={380} leading={6} />
    <Text name="count" x={534} y={20} width={152} align="center" fontSize={27} bold />
    <GoldButton name="btnLearn" label="学会" {...BUTTON}>
      <Dot x={134} y={-8} />
    </GoldButton>
    <JadeButton name="btnCond" label="条件" {...BUTTON}>
      <Dot name="dot" x={134} y={-8} />
    </JadeButton>
    <JadeButton name="btnSet" label="装配" {...BUTTON} y={36} />
  </box>
);

/**
 * The dots are named by index, dot0 for the first tab to dot4 for the last, so a change in the
 * order of the words also changes which dot belongs to which kind.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/insights.jpg" edge={EDGE} top={0}>
        <box var="Model" x={548} y={366} mouseEnabled={false} />
        <Bubble text={'想通一件事，\n胜过多打十拳。'} tail="right" x={28} y={92} width={286} />
        <EdgeTabs
          var="tabT"
          tabs={['全部', '战斗', '守护', '辅助', '奇遇'].map((text, at) => ({
            text,
            dot: `dot${at}`,
          }))}
        />
      </Scene>
    }
  >
    <list
      var="listSkill"
      x={24}
      top={EDGE + 20}
      bottom={128}
      width={702}
      spaceY={12}
      vScrollBarSkin=""
    >
      <Insight />
    </list>
    <MoreBelow bottom={120} />
  </Page>
);
