/** The guild's boss: he fills his picture, and below him stands who has hurt him most. */

import {
  Chosen,
  Foot,
  JadeButton,
  Low,
  Page,
  PaleText,
  RichText,
  Row,
  Scene,
  Text,
  Thing,
} from '#pieces';

const EDGE = 502;
/** The ink reaches the edges of wide screens. */
const BEYOND = -1000;
/** Where the ink with his life and the others ends. */
const PAPER = 742;
const RANK = { width: 702, height: 58 };

const Head = () => (
  <box width={108} height={124} mouseEnabled>
    <box name="head" runtime="render.runtime.runtime.PlayerHead" x={9} width={90} height={90}>
      <box name="head" width={90} height={90} />
      <image name="frame" x={-13} y={-13} width={116} height={116} />
    </box>
    <Chosen x={-9} y={-18} width={126} height={126} />
    <image name="beaten" skin="ui/baseImg/sold.png" x={14} y={4} width={80} height={80} />
    <PaleText name="name" y={94} width={108} align="center" fontSize={23} bold />
  </box>
);

const Place = () => (
  <box {...RANK}>
    <Row {...RANK} />
    <image name="medal" x={14} y={6} width={46} height={46} />
    <Text name="name" x={82} height={58} valign="middle" fontSize={27} bold />
    <Text name="damage" right={24} height={58} valign="middle" fontSize={28} bold color="#b8262c" />
  </box>
);

/** What the things beside it are for. */
const Pennant = ({ text, color, x }: { text: string; color: string; x: number }) => (
  <Text text={text} color={color} x={x} y={980} fontSize={27} bold />
);

export default (
  <Page
    strip={false}
    scene={
      <Scene skin="ui/bgs/bossDusk.jpg" edge={EDGE} top={0} grows>
        <image
          var="boxModel"
          x={375}
          bottom={-250}
          width={780}
          height={780}
          anchorX={0.5}
          mouseEnabled={false}
        />
        <box var="boxBuff" x={512} y={18} width={222} height={150}>
          <image skin="ui/baseImg/dark.png" width={222} height={150} />
          <image
            var="imgBuff"
            skin="ui/guild/lamp_attack.png"
            x={14}
            y={12}
            width={52}
            height={52}
          />
          <image skin="ui/guild/sign_attack.png" x={26} y={24} width={28} height={28} />
          <RichText var="htmlBuff" x={76} y={12} width={144} fontSize={22} color="#fff5e3" />
          <PaleText var="labTime" x={76} y={44} fontSize={24} color="#ff8a7c" />
          <JadeButton var="btnBuff" label="鼓舞" x={14} y={76} width={194} height={62} />
        </box>
        <image
          skin="ui/baseImg/bar_bottom.png"
          left={BEYOND}
          right={BEYOND}
          bottom={EDGE - PAPER}
          height={PAPER - EDGE - 3}
        />
        <box centerX={0} bottom={-32} height={64}>
          <image skin="ui/baseImg/ribbon_paper.png" left={-68} right={-68} height={64} />
          <hBox height={56} space={12} align="middle">
            <Text var="labName" fontSize={36} bold color="#a8242f" />
            <Text var="labChapter" fontSize={26} color="#7a5140" />
          </hBox>
        </box>
      </Scene>
    }
    tools={[
      { var: 'btnTip', sign: 'rules', text: '规则' },
      { var: 'btnDetail', sign: 'rank', text: '排行' },
      { var: 'btnRwd', sign: 'rewards', text: '奖励' },
    ]}
  >
    <Low>
      <progressBar
        var="barHP"
        skin="ui/baseImg/bar_red.png"
        x={24}
        y={556}
        width={702}
        height={38}
      />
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
      <list
        var="listBoss"
        x={66}
        y={608}
        width={618}
        height={128}
        repeatY={1}
        spaceX={18}
        hScrollBarSkin=""
      >
        <Head />
      </list>
      <image var="imgPrev" skin="ui/baseImg/chevron.png" x={24} y={632} scaleX={-1} />
      <image var="imgNext" skin="ui/baseImg/chevron.png" x={704} y={632} />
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
      <Pennant text="击杀" color="#b8262c" x={388} />
      <list var="listKill" x={452} y={956} width={264} height={84} repeatY={1} spaceX={8}>
        <Thing />
      </list>
      <Foot
        tries="boxTries"
        jade={{ var: 'btnAuto', label: '扫荡' }}
        gold={{ var: 'btnChlg', label: '挑战', dot: 'imgTip' }}
      />
    </Low>
  </Page>
);
