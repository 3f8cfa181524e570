/** Two who meet in a championship; one may bet on one of them before they fight. */

import {
  Dot,
  GoldButton,
  GoldText,
  JadeButton,
  Low,
  MatchSide,
  Medal,
  Nothing,
  Page,
  PaleText,
  Paper,
  TimeText,
} from '#pieces';
import { BAR, BEYOND } from './pieces/bars';

/**
 * Upper edge of the picture. The box with the two figures is TOP + PICTURE = 466 high, so it ends
 * where the picture ends.
 */
const TOP = 98;
/**
 * The figures stand 24 above the picture's lower edge, at 98 + 368 - 24 = 442, and move with it
 * when this changes.
 */
const PICTURE = 368;
/**
 * Upper edge of the bottom bar; its buttons are measured from here, so `btnFree` lies at 1088 + 26
 * = 1114.
 */
const FOOT = 1088;
/**
 * Leaves 26 on both sides of 750. The halves inside are laid out for this width: 2 + 347 = 349 and
 * 349 + 347 = 696, which keeps 2 free at each end of 698.
 */
const BAR_AT = { x: 26, y: 484, width: 698, height: 36 };

/**
 * Order matters in `boxPop`: the halves cover the ground, `Line` (346 to 352) covers their seam at
 * 349, and the two labels come last to stay readable. `boxNobody` lies over the place of
 * `boxSides` and starts hidden, so the two are to be switched together.
 */
export default (
  <Page
    purse={7}
    scene={
      <>
        <Paper />
        <image skin="ui/championship/versus.jpg" y={TOP} left={0} right={0} height={PICTURE} />
      </>
    }
  >
    <box width={750} height={TOP + PICTURE} mouseEnabled={false}>
      <box var="figureLeft" x={178} y={TOP + PICTURE - 24} />
      <box var="figureRight" x={572} y={TOP + PICTURE - 24} />
      <image skin="ui/championship/versus.png" x={323} y={230} />
    </box>
    <GoldText var="RoundGrade" x={24} y={110} fontSize={28} />
    <GoldText var="labPanelTitle" y={110} width={750} align="center" fontSize={28} />
    <hBox right={24} y={110} height={40} space={10} align="middle">
      <PaleText var="labRoundPeriod" fontSize={25} />
      <TimeText var="labTime" fontSize={28} color="#fff3c8" color1="#fff3c8" bold />
    </hBox>
    <box var="boxPop" {...BAR_AT} mouseEnabled={false}>
      <image var="imgBg" skin="ui/baseImg/lacquer.png" width={698} height={36} />
      <image var="imgLeft" skin="ui/championship/barLeft.png" x={2} width={347} height={36} />
      <image var="imgRight" skin="ui/championship/barRight.png" x={349} width={347} height={36} />
      <image var="Line" skin="ui/championship/way.png" x={346} width={6} height={36} />
      <PaleText var="labLeft" x={16} height={34} valign="middle" fontSize={25} bold />
      <PaleText var="labRight" right={16} height={34} valign="middle" fontSize={25} bold />
    </box>
    <box var="boxSides" y={540} width={750} height={400} mouseThrough>
      <MatchSide var="boxLeft" x={22} />
      <MatchSide var="boxRight" isFoe x={388} />
    </box>
    <Nothing var="boxNobody" text="这一轮还没定，等一等" kind="glory" y={560} visible={false} />
    <Low>
      <box var="boxBets" y={968} width={750} height={90} mouseThrough>
        <GoldButton var="btnQuizLeft" label="支持" x={34} width={316} height={84} labelSize={34} />
        <JadeButton
          var="btnQuizRight"
          label="支持"
          x={400}
          width={316}
          height={84}
          labelSize={34}
        />
      </box>
      <image
        skin="ui/baseImg/bar_bottom.png"
        y={FOOT}
        left={BEYOND}
        right={BEYOND}
        height={1334 - FOOT - BAR}
        mouseEnabled
      />
      <GoldButton var="btnFree" label="免费领" x={26} y={FOOT + 26} width={264} height={78}>
        <Dot var="imgTipFree" x={244} y={-6} />
      </GoldButton>
      <Medal var="btnRecord" text="竞猜记录" sign="bet" x={366} y={FOOT + 10} />
      <Medal var="btnData" text="统计" sign="statistics" x={496} y={FOOT + 10} />
      <Medal var="btnLook" text="回放" sign="replay" x={626} y={FOOT + 10} />
    </Low>
  </Page>
);
