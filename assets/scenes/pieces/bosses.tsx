/** What all hunts for bosses have at the same places: who knows one knows all. */

import type { Child } from '#scene/jsx-runtime';
import { Tick } from './buttons';
import { Heading, Row } from './frames';
import { Chosen, Thing } from './items';
import { Foot, Low, Page, Scene } from './screens';
import { PaleText, Text } from './texts';

const EDGE = 502;
/** The ink reaches the edges of wide screens. */
const BEYOND = -1000;
/** Where the ink with his life and the others ends. */
const PAPER = 742;

/** He fills his picture, and his name lies on its edge. */
export const BossScene = ({ skin, children }: { skin: string; children?: Child }) => (
  <Scene skin={skin} edge={EDGE} top={0} grows>
    <image
      var="boxModel"
      x={375}
      bottom={-250}
      width={780}
      height={780}
      anchorX={0.5}
      mouseEnabled={false}
    />
    {children}
    <image
      skin="ui/baseImg/bar_bottom.png"
      left={BEYOND}
      right={BEYOND}
      bottom={EDGE - PAPER}
      height={PAPER - EDGE - 3}
    />
    <box var="boxPlate" centerX={0} bottom={-32} height={64}>
      <image skin="ui/baseImg/ribbon_paper.png" left={-68} right={-68} height={64} />
      <hBox height={56} space={12} align="middle">
        <Text var="labName" fontSize={36} bold color="#a8242f" />
        <Text var="labChapter" fontSize={26} color="#7a5140" />
      </hBox>
    </box>
  </Scene>
);

/** As wide as the frame around the chosen one, which the list would cut off. */
const Head = () => (
  <box width={126} height={142} mouseEnabled>
    <box
      name="head"
      runtime="render.runtime.runtime.PlayerHead"
      x={18}
      y={18}
      width={90}
      height={90}
    >
      <box name="head" width={90} height={90} />
      <image name="frame" x={-13} y={-13} width={116} height={116} />
    </box>
    <Chosen width={126} height={126} />
    <image name="beaten" skin="ui/baseImg/beaten.png" x={23} y={22} width={80} height={80} />
    <PaleText name="name" y={112} width={126} align="center" fontSize={23} bold />
  </box>
);

/** What is left of him, and who waits beside him. */
export const BossLife = () => (
  <>
    <progressBar var="barHP" skin="ui/baseImg/bar_red.png" x={24} y={556} width={702} height={38} />
    <PaleText
      var="labHP"
      x={24}
      y={556}
      width={702}
      height={38}
      align="center"
      valign="middle"
      fontSize={26}
      bold
    />
    <list var="listBoss" centerX={0} y={596} width={636} height={144} repeatY={1} hScrollBarSkin="">
      <Head />
    </list>
    <image var="imgPrev" skin="ui/baseImg/chevron.png" x={24} y={632} scaleX={-1} />
    <image var="imgNext" skin="ui/baseImg/chevron.png" x={704} y={632} />
  </>
);

const PLACE = { width: 702, height: 58 };

const Place = () => (
  <box {...PLACE}>
    <Row {...PLACE} />
    <image name="medal" x={14} y={6} width={46} height={46} />
    <Text name="name" x={82} height={58} valign="middle" fontSize={27} bold />
    <Text name="damage" right={24} height={58} valign="middle" fontSize={28} bold color="#b8262c" />
  </box>
);

/** What the things beside it are for. */
const Pennant = ({ text, color, x }: { text: string; color: string; x: number }) => (
  <Text text={text} color={color} x={x} y={980} fontSize={27} bold />
);

/** Who has hurt him most, and what an attack and the last blow bring. */
export const BossSpoils = () => (
  <>
    <list
      var="listDmg"
      x={24}
      y={756}
      width={702}
      height={190}
      repeatX={1}
      spaceY={8}
      selectEnable={false}
    >
      <Place />
    </list>
    <Pennant text="挑战" color="#1c6b40" x={24} />
    <list var="listChlg" x={88} y={956} width={264} height={84} repeatY={1} spaceX={8}>
      <Thing />
    </list>
    <Pennant text="击败" color="#b8262c" x={388} />
    <list var="listKill" x={452} y={956} width={264} height={84} repeatY={1} spaceX={8}>
      <Thing />
    </list>
  </>
);

/** Ends fights at once; it lies on the foot, between the tries and the button. */
export const SkipTick = () => (
  <Tick
    var="checkSkip"
    label="跳过战斗"
    labelColors="#fff3d6"
    labelSize={24}
    x={240}
    y={1111}
    height={78}
  />
);

/** One whom the player fights alone: what he says, how strong he is, and what he guards. */
export const OwnBossPage = ({ skin }: { skin: string }) => (
  <Page
    strip={false}
    scene={<BossScene skin={skin} />}
    tools={[{ var: 'btnTip', sign: 'rules', text: '规则' }]}
  >
    <Low>
      <BossLife />
      <Text var="Desc" x={32} y={766} width={686} fontSize={28} bold />
      <Text var="labCP" x={32} y={822} fontSize={26} color="#8c4a1c" />
      <Heading textVar="labRwds" x={24} y={876} />
      <list
        var="listChlg"
        x={24}
        y={924}
        width={702}
        height={112}
        repeatY={1}
        spaceX={10}
        selectEnable={false}
      >
        <Thing size={108} />
      </list>
      <Foot
        jade={{ var: 'btnQuick', label: '扫荡', dot: 'imgTipQuick' }}
        gold={{ var: 'btnChlg', label: '挑战' }}
      />
    </Low>
  </Page>
);
