/**
 * A lord as far as his shoulders: what has grown on him tells how far he has come. Asleep he asks
 * for four tasks.
 */

import {
  BEYOND,
  Dot,
  Foot,
  GoldButton,
  GoldText,
  JadeButton,
  LordName,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Row,
  Scene,
  Text,
  Thing,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Binds the class to a plain box under a tag of its own, which `Task` uses as the root of its row.
 */
const RelicTaskBox = tagFor('render.runtime.relic.RelicTaskBox', 'box');

/** Where the picture ends; and where the sheet begins for one who is still asleep. */
const EDGE = 798;
/**
 * This is 108 above `EDGE`, so the sheet of tasks covers the lowest part of the picture as well as
 * the attributes, which begin at 768.
 */
const RISEN = 690;

/**
 * Serves both directions: `way` is built into the vars, giving `btnPrev` with `imgTipPrev` and
 * `btnNext` with `imgTipNext`, so renaming a way renames what the code looks for. The arrow's
 * picture points right and is mirrored for the way back. Its anchor is the middle of the button,
 * 42 of 84, so the mirroring turns it in place instead of throwing it to the other side.
 */
const Step = ({ way, y }: { way: 'Prev' | 'Next'; y: number }) => (
  <scaleButton var={`btn${way}`} x={way === 'Next' ? 660 : 8} y={y} width={84} height={84}>
    <image skin="ui/baseImg/medal_ink.png" x={6} y={6} width={72} height={72} />
    <image
      skin="ui/baseImg/arrow.png"
      x={42}
      y={42}
      anchorX={0.5}
      anchorY={0.5}
      scaleX={way === 'Next' ? 1 : -1}
    />
    <Dot var={`imgTip${way}`} x={60} y={0} />
  </scaleButton>
);

/**
 * Three of these fill the list exactly: 3 × 226 and two gaps of 12 make 702. The value is aligned
 * right and ends at 208, so long numbers grow leftwards, towards the name.
 */
const Attribute = () => (
  <box runtime="render.runtime.runtime.RTAbiCell" width={226} height={66}>
    <Row width={226} height={66} />
    <Text name="labName" x={20} height={66} valign="middle" fontSize={26} color="#7a5140" />
    <Text
      name="labAttr"
      x={90}
      width={118}
      height={66}
      align="right"
      valign="middle"
      fontSize={30}
      bold
    />
  </box>
);

/**
 * `done`, `action` and `acted` lie on the same spot at the right end, so only one of them can be
 * read at a time and the others have to be hidden. `done` has no label here and needs one from
 * code, while `action` brings its own. Four rows of 92 with three gaps of 14 take 410 of the
 * list's 420, so four tasks show without scrolling.
 */
const Task = () => (
  <RelicTaskBox width={702} height={92}>
    <Row name="ground" width={702} height={92} />
    <Thing name="ctn" x={10} y={4} />
    <Text name="name" x={112} y={16} fontSize={26} bold />
    <Text name="labVal" x={112} y={52} fontSize={23} color="#7a5140" />
    <GoldButton name="done" x={534} y={11} width={160} height={70}>
      <Dot name="tip" x={140} y={-6} />
    </GoldButton>
    <JadeButton name="action" label="前往" x={534} y={11} width={160} height={70} />
    <image name="acted" skin="ui/baseImg/tx_ylq.png" x={576} y={6} width={80} height={80} />
  </RelicTaskBox>
);

/**
 * `boxLord` has its origin at 584 in a box only 372 high. The 212 beyond it equal the box's
 * distance from the bottom, so he stands on the scene's lower edge, and 120 + 255 puts him at 375,
 * the middle of 750. In `Low` the later boxes cover the earlier: `boxTask` comes last and takes
 * touches itself, so nothing under it is pressed by mistake, while `boxUp` spans the whole page
 * but lets them through to the attributes. The four stars have their centres 170 apart, close to
 * the quarters of the 692 wide bar beneath them.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/lord_home_10001.jpg" edge={EDGE} grows>
        <box var="imgIcon" x={120} bottom={212} width={510} height={372} mouseThrough>
          <box var="boxLord" x={255} y={584} mouseEnabled={false} />
        </box>
        <Medals side="right">
          <Medal var="btnTip" sign="rules" text="规则" />
        </Medals>
        <LordName x={14} bottom={116} />
        <Step way="Prev" y={324} />
        <Step way="Next" y={520} />
      </Scene>
    }
  >
    <Low>
      <box var="boxAttr" y={768} width={750} height={236} mouseThrough>
        <box
          runtime="render.runtime.runtime.ScoreBox"
          var="boxCP"
          centerX={0}
          width={240}
          height={64}
        >
          <image skin="ui/baseImg/ribbon.png" x={-30} width={300} height={64} />
          <PaleText text="战力" x={34} height={54} valign="middle" fontSize={26} />
          <GoldText name="num" x={96} height={54} valign="middle" fontSize={34} />
        </box>
        <box var="ExpBox" y={74} width={540} height={54} mouseThrough>
          <Text var="labLevel" x={28} height={54} valign="middle" fontSize={34} bold />
          <progressBar
            var="Progress"
            skin="ui/baseImg/bar_jade.png"
            x={144}
            y={13}
            width={388}
            height={30}
          />
          <PaleText
            var="labExp"
            x={144}
            y={10}
            width={388}
            height={34}
            align="center"
            valign="middle"
            fontSize={25}
          />
        </box>
        <JadeButton var="btnAttr" label="全部属性" x={556} y={74} width={170} height={56} />
        <list var="listAttrs" x={24} y={144} width={702} height={66} repeatY={1} spaceX={12}>
          <Attribute />
        </list>
      </box>
      <box var="boxUp" width={750} height={1334} mouseThrough>
        <Foot
          costs={['boxCost1', 'boxCost2']}
          jade={{ var: 'btnLev', label: '升阶', dot: 'imgTipLev' }}
          gold={{ var: 'btnUpgrade', label: '升级', dot: 'imgTipUpgrade' }}
        />
      </box>
      <box var="labLimit" y={1040} width={750} height={120}>
        <image skin="ui/baseImg/img_suo.png" x={144} y={36} />
        <Text
          text="四位领主全部激活后可以升级"
          x={0}
          width={750}
          height={120}
          align="center"
          valign="middle"
          fontSize={28}
        />
      </box>
      <box var="boxTask" y={RISEN} width={750} height={1218 - RISEN} mouseEnabled>
        <image skin="ui/baseImg/ground.png" left={BEYOND} right={BEYOND} top={0} bottom={0} />
        <image skin="ui/baseImg/edge.png" y={-3} left={BEYOND} right={BEYOND} height={18} />
        <progressBar
          var="imgVal"
          skin="ui/baseImg/bar_jade.png"
          x={24}
          y={34}
          width={692}
          height={22}
        />
        <list var="listTaskStar" x={171} y={22} width={570} height={46} repeatY={1} spaceX={124}>
          <box width={46} height={46}>
            <image name="star" skin="ui/baseImg/img_star.png" width={46} height={46} />
          </box>
        </list>
        <list var="listTask" x={24} y={86} width={702} height={420} repeatX={1} spaceY={14}>
          <Task />
        </list>
      </box>
    </Low>
  </Page>
);
