/**
 * What both pages of the rollback share: whom the player has chosen, what comes back, and what it
 * costs.
 */

import {
  BrushText,
  Foot,
  Heading,
  Low,
  Medal,
  Medals,
  NamedItem,
  Nothing,
  Page,
  PaleText,
  Scene,
  Stars,
  TallBox,
  Text,
} from '#pieces';

/**
 * Builds the page around one choice: the empty place with a plus sign, then the hero's name and
 * model, the stars before and after, and the things returned. The parts that need a hero start
 * hidden, while the hint stands in the lower half; whoever fills the page has to swap them. The
 * pages that use it pass in what differs, and the vars stay the same for both.
 */
const EDGE = 556;
/** Where he stands who goes back: on long screens he and the window grow above it. */
const FEET = 516;

/**
 * What one page sets for itself; everything else is shared.
 */
interface Props {
  /** What the page is about, until somebody is chosen. */
  hint: string;
  /**
   * Further medals, placed under the one for the rules in the same column; left out, that one
   * stands alone.
   */
  medals?: ReturnType<typeof Medal>;
}

/**
 * The window is hung from the feet: boxCost starts at 150 - 516 = -366 from them, and the model is
 * 366 down inside it, so it stands exactly on FEET, in the middle at 375. Changing one 366 alone
 * would lift him off the ground. The plus sign is centred on the same line, 115 + 45 = 160. The
 * left arrow is mirrored around its x, so it covers 18 to 44, as far from the edge as the right
 * one, which ends at 732.
 */
export const RollbackScene = ({ hint, medals }: Props) => (
  <Page
    strip={false}
    bar={false}
    scene={
      <Scene
        skin="ui/bgs/starHallHigh.jpg"
        edge={EDGE}
        top={0}
        sinks
        feet={FEET}
        hung={
          <>
            <Medals side="right" top={0}>
              <Medal var="btnTip" sign="rules" text="规则" />
              {medals}
            </Medals>
            <box var="boxHero" width={300} height={190} visible={false}>
              <BrushText
                var="labCardName"
                x={24}
                y={86}
                fontSize={48}
                height={60}
                valign="middle"
              />
              <box x={20} y={152} width={150} height={44}>
                <image skin="ui/baseImg/pill.png" width={150} height={44} />
                <image var="imgZone" x={6} y={4} width={36} height={36} />
                <image var="imgJob" x={46} y={4} width={36} height={36} />
                <PaleText var="labCurrLvl" x={88} height={44} valign="middle" />
              </box>
            </box>
          </>
        }
      >
        <TallBox x={375} y={FEET}>
          <box var="boxCost" x={-160} y={150 - FEET} width={320} height={380} mouseEnabled>
            <box var="boxModel" x={160} y={366} />
            <image
              var="imgOpenCard"
              skin="ui/baseImg/btn_add.png"
              x={115}
              y={89}
              width={90}
              height={90}
            />
          </box>
        </TallBox>
        <box var="TitleBox" centerX={0} bottom={-30} width={420} height={64} visible={false}>
          <image skin="ui/baseImg/ribbon_paper.png" width={420} height={64} />
          <hBox centerX={0} height={56} space={16} align="middle">
            <Stars var="listStar0" />
            <image skin="ui/baseImg/arrow.png" width={26} height={26} />
            <Stars var="listStar1" />
          </hBox>
        </box>
      </Scene>
    }
  >
    <Low>
      <Nothing kind="past" var="labHint" text={hint} top={EDGE + 30} bottom={330} />
      <box var="imgyc" y={610} width={750} height={400} visible={false} mouseThrough>
        <Heading text="返还" x={24} width={702} />
        <list var="listItems" x={58} y={62} width={634} height={160} spaceX={46} repeatY={1}>
          <NamedItem />
        </list>
        <image var="ImgArrL" skin="ui/baseImg/arrow.png" x={44} y={112} width={26} scaleX={-1} />
        <image var="ImgArrR" skin="ui/baseImg/arrow.png" x={706} y={112} width={26} />
        <Text var="labLost" y={256} width={750} align="center" fontSize={24} />
      </box>
    </Low>
    <Text
      var="labFree"
      bottom={314}
      width={750}
      align="center"
      fontSize={24}
      bold
      color="#1c6b40"
    />
    <Foot gold={{ var: 'btnRecovery', label: '回退' }} costs={['boxCost2']} />
  </Page>
);
