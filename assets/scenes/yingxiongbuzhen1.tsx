/**
 * What a team gains by its camps: its flower and all that it brings, below it every step that can
 * be reached.
 */

import {
  BEYOND,
  CampFlower,
  CampStep,
  Divider,
  GoldText,
  MoreBelow,
  Page,
  PaleText,
  Scene,
} from '#pieces';

/**
 * Two halves parted at EDGE: above it the camp flower and a dark box for the sums, below it a
 * panel that scrolls through three groups of steps. EDGE feeds the scene, the night ground (336)
 * and the panel (344), so one change moves them together. Names such as labCamp and listFmts come
 * back in each Group, so they have to be looked for within it, while a var is given once.
 */
const EDGE = 330;

/** The steps of some camps. */
const Group = () => (
  <box runtime="render.card.formation.CampFmtCell" width={710}>
    <Divider name="cutline" x={55} y={34} width={600} />
    <GoldText name="labCamp" width={710} align="center" fontSize={26} />
    <list name="listFmts" y={54} width={710} spaceY={19}>
      <CampStep />
    </list>
  </box>
);

/**
 * In boxSum the list and the tips lie on the same ground, so showing both at once would write one
 * over the other. Three sums fit into listSum: 3 * 32 + 2 * 6 = 108 of 120.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene skin="ui/bgs/campFlower.jpg" edge={EDGE} top={0} title="阵营加成">
        <CampFlower var="boxTeam" x={60} y={60} size={264} />
        <box var="boxSum" x={412} y={130} width={316} height={146}>
          <image skin="ui/baseImg/dark.png" width={316} height={146} alpha={0.85} />
          <list var="listSum" x={24} y={16} width={268} height={120} spaceY={6}>
            <box width={268} height={32}>
              <PaleText name="line" width={268} fontSize={28} color="#08ee54" />
            </box>
          </list>
          <PaleText
            var="tips"
            text="两名同阵营，或四名不同阵营的伙伴一起上阵，就有加成"
            x={24}
            y={38}
            width={268}
            wordWrap
            fontSize={24}
          />
        </box>
      </Scene>
    }
  >
    <image
      skin="ui/yingxiongbuzhen1/night.png"
      top={EDGE + 6}
      left={BEYOND}
      right={BEYOND}
      bottom={116}
    />
    <panel var="pCampFmt" x={20} top={EDGE + 14} width={710} bottom={126} vScrollBarSkin="">
      <vBox var="boxCamps" width={710} space={20}>
        <Group />
        <Group />
        <Group />
      </vBox>
    </panel>
    <MoreBelow var="imgTipMore" bottom={122} />
  </Page>
);
