/** The war god's season: its last champion in the ring, the stages, and what goes on just now. */

import {
  Foot,
  GoldText,
  HangingTabs,
  Low,
  Page,
  PaleText,
  RichText,
  Row,
  Scene,
  TallBox,
  Text,
} from '#pieces';

/**
 * Height of the scene and of the box at its bottom; the row of stages ends on it, 656 + 96 = 752.
 * The texts in Low are plain numbers such as 776 and don't follow when this changes.
 */
const EDGE = 752;
/**
 * Two clocks side by side leave equal margins: 24 + 342 = 366, a gap of 18, then 384 + 342 = 726
 * of 750.
 */
const CARD = { width: 342, height: 108 };

/**
 * A caption above a time. The prop var is renamed because it is a reserved word.
 */
const Clock = ({
  x,
  text,
  var: name,
  textVar,
}: {
  x: number;
  text: string;
  /**
   * Field of the time itself, not of the caption.
   */
  var: string;
  /**
   * Given when the caption has to change at run time, as with labdaojishi; without it the caption
   * keeps its fixed text.
   */
  textVar?: string;
}) => (
  <box x={x} y={900} {...CARD}>
    <Row {...CARD} />
    <Text var={textVar} text={text} x={20} y={14} fontSize={24} />
    <Text var={name} x={20} y={48} fontSize={36} bold color="#8f4404" />
  </box>
);

/**
 * The model hangs in a box of 1 by 1, so its origin is the point (375, 594) and not the corner of
 * an area. The box of labLast has no width, and its pill reaches 30 beyond it on both sides, so
 * the pill grows with the text. Six stages fill the row, 6 * 122 = 732, and halo, medal and sign
 * share the middle line at 61. imggameing and imgend lie on the same spot, so just one should be
 * visible.
 */
export default (
  <Page
    scene={
      <Scene
        skin="ui/bgs/warGodArena.jpg"
        edge={EDGE}
        sinks
        hung={
          <HangingTabs
            var="tabWb"
            tabs={['新锐组', '中坚组', '老将组'].map((text) => ({ text }))}
          />
        }
      >
        <box x={0} bottom={0} width={750} height={EDGE} mouseThrough>
          <TallBox x={375} y={594} width={1} height={1}>
            <box var="Model" />
          </TallBox>
          <box centerX={0} y={598} height={56}>
            <image skin="ui/baseImg/pill.png" left={-30} right={-30} height={52} />
            <GoldText var="labLast" height={50} valign="middle" fontSize={28} />
          </box>
          <list
            var="tabPeriod"
            x={9}
            y={656}
            width={732}
            height={96}
            repeatY={1}
            spaceX={0}
            hScrollBarSkin=""
          >
            <box width={122} height={96} mouseEnabled>
              <image
                name="now"
                skin="ui/baseImg/halo.png"
                x={11}
                y={-16}
                width={100}
                height={100}
              />
              <image name="medal" x={34} y={4} width={54} height={54} />
              <image name="sign" tint="#fff3d6" x={47} y={17} width={28} height={28} />
              <PaleText name="name" y={62} width={122} align="center" fontSize={23} bold />
            </box>
          </list>
        </box>
      </Scene>
    }
    tools={[
      { var: 'btnRecord', text: '战绩', sign: 'record' },
      { var: 'btnTop', text: '名人堂', sign: 'champions' },
      { var: 'btnRank', text: '排行', sign: 'rank' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <Low>
      <Text var="labjieduan" x={32} y={776} fontSize={34} bold />
      <image var="imggameing" skin="ui/warGod/goesOn.png" x={590} y={772} />
      <image var="imgend" skin="ui/warGod/ended.png" x={590} y={772} />
      <RichText var="htmlDesc" x={32} y={838} width={660} height={40} />
      <Clock x={24} text="" textVar="labdaojishi" var="labTime" />
      <Clock x={384} text="本轮剩余" var="labTime2" />
      <Text var="labSeasonTime" y={1030} width={750} align="center" color="#7a5140" />
      <Foot jade={{ var: 'btnFmt', label: '布阵' }} gold={{ var: 'btnDazen', label: '看对阵' }} />
    </Low>
  </Page>
);
