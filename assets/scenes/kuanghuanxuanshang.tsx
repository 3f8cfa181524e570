/** The carnival's bounty: who is hunted today, and who hunts him. */

import {
  Foot,
  GoldText,
  Heading,
  HeroCell,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Ribbon,
  Scene,
  TimeLeft,
} from '#pieces';

/**
 * Builds a page from a tall picture and a low sheet that share one border. The scene shows the
 * wanted man, his name and the time left; the sheet shows the damage, the partners that suit the
 * fight and two foot buttons. Figure, texts and list have no content here and are reached through
 * their var names.
 */
const EDGE = 690;
/** His feet stand behind a strip of ink, which reaches the edges of wide screens. */
const INK = 134;

/**
 * The ink comes after the figure, so it covers his feet. Both hang 134 below the bottom of their
 * parent; the ink is 131 high, so its top lies 3 below that bottom.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgBanner" edge={EDGE} grows titleVar="labName">
        <image
          var="boxModel"
          x={400}
          bottom={-INK}
          width={720}
          height={720}
          anchorX={0.5}
          mouseEnabled={false}
        />
        <PaleText var="labDesc" x={32} y={206} width={380} />
        <TimeLeft var="labTickAct" x={42} y={248} />
        <Medals side="right">
          <Medal var="btnIntro" sign="rules" text="规则" />
        </Medals>
        <image
          skin="ui/baseImg/bar_bottom.png"
          left={-1000}
          right={-1000}
          bottom={-INK}
          height={INK - 3}
        />
        <Ribbon isRed var="labBoss" />
      </Scene>
    }
  >
    <Low>
      <GoldText
        var="LabDamage"
        y={EDGE + 50}
        width={750}
        height={60}
        align="center"
        valign="middle"
        fontSize={32}
        bold
      />
      <Heading x={24} y={846} text="推荐伙伴" />
      <list var="listCard" x={24} y={892} width={702} height={124} repeatY={1} spaceX={16}>
        <HeroCell />
      </list>
      <Foot
        gold={{ var: 'btnCha', label: '挑战' }}
        jade={{ var: 'btnGift', label: '伤害奖励', dot: 'ImgTipGift' }}
        tall
      />
    </Low>
  </Page>
);
