/**
 * A hero who waits for somebody to take him along, and below him the three who would go in his
 * place.
 */

import {
  AptitudeBadge,
  Chosen,
  Dot,
  Foot,
  HeroHead,
  Low,
  Medal,
  Medals,
  Nothing,
  Page,
  PaleText,
  Ribbon,
  Scene,
  Stars,
  TallBox,
  Text,
  Well,
} from '#pieces';

/**
 * Puts the waiting hero into the scene above EDGE and everything for the exchange below it. The
 * places below are counted from EDGE, so changing it moves the stars, the cards, the three slots
 * and the text together, while the foot keeps its own place. OpBox holds all of these, so hiding
 * it clears the lower part for LabNull.
 */
const EDGE = 600;
/**
 * Middles of the three slots on a page 750 wide. Slot takes off 62, half its width, so slot 0
 * starts at 88. The number at is also the ending of each var, as in Box0 and head0; one outside 0
 * to 2 would find no place here.
 */
const SLOTS = [150, 375, 600];

/** Whom it takes: his camp and aptitude are given, and who he could be stands below. */
const Slot = ({ at }: { at: number }) => (
  <box var={`Box${at}`} x={SLOTS[at]! - 62} y={EDGE + 214} width={124} height={166} mouseEnabled>
    <Well width={124} height={124} />
    <image skin="ui/signs/more.png" tint="#b08a5c" x={38} y={38} width={48} height={48} />
    <HeroHead var={`head${at}`} size={124} mouseEnabled={false} />
    <image var={`imgType${at}`} x={-8} y={-8} width={40} height={40} />
    <AptitudeBadge var={`ziZhi${at}`} x={-8} y={92} />
    <Dot var={`ImgTip${at}`} x={108} y={-8} />
    <Text var={`labWho${at}`} x={-30} y={130} width={184} align="center" fontSize={24} bold />
  </box>
);

/**
 * LabNull starts hidden and OpBox doesn't, so with no hero waiting the two must be switched
 * together. The heads in the cards and slots have mouseEnabled off, which leaves the tap to the
 * cell or box around them. In a card, the word taken comes after the head so that it's drawn on
 * top, and it starts hidden.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene
        var="imgAdptBg"
        skin="ui/bgs/heroSwap.jpg"
        edge={EDGE}
        focus={1}
        grows
        title="伙伴置换"
      >
        <TallBox var="LastHero" centerX={50} bottom={34} />
        <Medals side="right">
          <Medal var="BtnTuJIan" sign="codex" text="图鉴" />
          <Medal var="BtnAcTip" sign="rules" text="规则" />
        </Medals>
        <box var="boxName" width={750} height={40} bottom={0} mouseThrough>
          <Ribbon var="labName" />
        </box>
      </Scene>
    }
  >
    <Low>
      <Nothing
        kind="heroes"
        var="LabNull"
        text="客人都走了，明天再来吧"
        top={EDGE + 40}
        bottom={122}
        visible={false}
      />
      <box var="OpBox" width={750} height={1334} mouseThrough>
        <Stars name="star" var="listStar" centerX={0} y={EDGE + 40} />
        <list var="ListCard" x={24} y={EDGE + 76} width={702} height={112} repeatY={1} spaceX={11}>
          <box width={108} height={108}>
            <HeroHead name="Card" size={108} mouseEnabled={false} />
            <PaleText
              name="taken"
              text="已换走"
              y={38}
              width={108}
              align="center"
              fontSize={26}
              visible={false}
            />
            <Chosen width={108} height={108} />
          </box>
        </list>
        <Slot at={0} />
        <Slot at={1} />
        <Slot at={2} />
        <html
          var="LabTip"
          x={24}
          y={EDGE + 404}
          width={702}
          fontSize={27}
          align="center"
          color="#5c3b38"
        />
        <Foot gold={{ var: 'BtnSure', label: '置换' }} />
      </box>
    </Low>
  </Page>
);
