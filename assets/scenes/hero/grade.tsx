/** The page on which a hero gains grades; the most gifted are linked to others there. */

import { Dot, GoldButton, Heading, HeroCell, JadeButton, Row, Text, Well } from '#pieces';
import { GoodsCell, More } from './goods';
import { Page } from './layout';

/**
 * Lays out two pages of the same rectangle, one above the other in the drawing order: GradeUp for
 * raising the grade and Link for the tie to a partner. Both take visible={false} from Page, so
 * nothing shows until one of them is switched on by its var. Gain is the cell that listupattr
 * repeats; its texts carry name rather than var, because the same names recur in each copy.
 */
const Gain = () => (
  <box width={108} height={84}>
    <Row width={108} height={84} />
    <Text name="name" y={14} width={108} align="center" fontSize={22} />
    <Text name="value" y={42} width={108} align="center" color="#2d8858" bold />
  </box>
);

/**
 * The notice labFull at y 290 lies across the cost list, which runs from 250 to 362, so the two
 * can't be read together: one has to be hidden when the other shows. None of them starts hidden
 * here.
 */
const GradeUp = () => (
  <Page var="boxup">
    <box width={690} height={52}>
      <Well width={690} height={52} />
      <hBox x={28} height={52} space={16} align="middle">
        <Text text="品阶" fontSize={22} />
        <Text var="labgrade" fontSize={28} bold />
        <image var="imgGradeTo" skin="ui/baseImg/arrow.png" width={26} height={26} />
        <Text var="labtarlev" fontSize={28} color="#2d8858" bold />
      </hBox>
      <More var="btnyulan1" text="升阶预览" x={530} y={-10} />
    </box>

    <box var="attrbox" y={64} width={690} height={130} mouseThrough>
      <Heading text="升阶提升" width={690} />
      <hBox y={40} centerX={0}>
        <list var="listupattr" height={84} repeatY={1} spaceX={8}>
          <Gain />
        </list>
      </hBox>
    </box>

    <Heading text="升阶消耗" y={202} width={690} />
    <hBox y={250} centerX={0}>
      <list var="listupcost" height={112} repeatY={1} spaceX={30}>
        <GoodsCell />
      </list>
    </hBox>

    <GoldButton var="btnQuaUp" label="升阶" centerX={0} y={384}>
      <Dot var="imgTipQua" right={-6} y={-6} />
    </GoldButton>
    <Text var="labFull" text="已达到最高阶" y={290} width={690} align="center" fontSize={26} />
  </Page>
);

/**
 * Distance from either edge of the page to the middle of a card. With cards 124 wide, the left one
 * starts at 200 - 62 = 138 and the right one at 690 - 200 - 62 = 428.
 */
const PLACE = 200;

/**
 * The buttons btnlink and btnbreak share one place, so only one should show at a time. In the
 * right-hand slot btnopen comes after tarcard and has its full size, so it covers the card and
 * gets the taps first. The arrow is mirrored about its right edge and therefore extends to the
 * right of x 327, pointing from the partner to the hero.
 */
const Link = () => (
  <Page var="boxlink">
    <Text
      text="与一位伙伴链接后，拥有他的星级与品阶"
      y={34}
      width={690}
      align="center"
      fontSize={22}
    />
    <image skin="ui/baseImg/arrow.png" x={327} y={172} scaleX={-1} anchorX={1} />
    <HeroCell var="selfcard" x={PLACE - 62} y={128} />
    <box x={690 - PLACE - 62} y={128} width={124} height={124}>
      <image skin="ui/baseImg/slot.png" width={124} height={124} />
      <HeroCell var="tarcard" />
      <scaleButton var="btnopen" width={124} height={124}>
        <image skin="ui/baseImg/btn_add.png" x={32} y={32} width={60} height={60} />
      </scaleButton>
    </box>
    <Text var="labtarlevel" x={690 - PLACE - 62} y={264} width={124} align="center" fontSize={22} />
    <GoldButton var="btnlink" label="链接" centerX={0} y={384}>
      <Dot var="imgtiplink" right={-6} y={-6} />
    </GoldButton>
    <JadeButton var="btnbreak" label="解除链接" centerX={0} y={384} />
  </Page>
);

/**
 * As the pages coincide, hide one before showing the other; if both are visible, Link is drawn
 * over GradeUp.
 */
export const GradePage = () => (
  <>
    <GradeUp />
    <Link />
  </>
);
