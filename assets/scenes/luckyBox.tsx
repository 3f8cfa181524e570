/** The lucky box: its nine things, what it costs, and what several of them bring. */

import {
  Backdrop,
  BrushText,
  CloseButton,
  Dot,
  GoldButton,
  JadeButton,
  Medal,
  PaleText,
  RichText,
  Row,
  Text,
  Thing,
  TimeLeft,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * A full-screen page with a grid of nine cells, the buttons to open or refresh below it, and a bar
 * at the foot with prizes for the number bought. The outer view stretches with the screen, while
 * the content sits in a centred box of 750 by 1334, so its coordinates stay fixed. The list makes
 * its cells from the one LuckyBoxCell given here, whose parts are found by name.
 */
const LuckyBoxCell = tagFor('render.luckyBox.LuckyBoxCell', 'box');

/**
 * Three cells make 474, and from x 138 that puts the middle of the grid at 375, half of the page.
 * The face is anchored at half a cell, so that a change of its horizontal scale happens around its
 * own middle. Parcel and thing start at 17, since 17 + 124 + 17 = 158.
 */
const CELL = 158;
/**
 * The step from prize to prize, and a quarter of the bar. The list starts half a step to the right
 * of the bar, so the first prize has its middle at 160 + 63 + 63 = 286, one quarter along, and the
 * fourth at 664, where the bar ends.
 */
const TARGET = 126;
/**
 * All three buttons lie on this line. The single one spans 215 to 535 and would cover parts of the
 * pair at 76 to 366 and 384 to 674, so either it or the pair should be visible.
 */
const BUTTON = { y: 1002, height: 80 };

export default (
  <view left={0} right={0} top={0} bottom={0}>
    <Backdrop skin="ui/bgs/boxNight.jpg" mouseEnabled />
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <image skin="ui/bgs/luckyBox.webp" x={30} y={160} />
      <BrushText text="幸运魔盒" x={30} y={234} width={690} align="center" fontSize={74} />
      <TimeLeft var="labTime" x={262} y={354} />
      <Medal var="btnTip" sign="rules" text="规则" x={24} y={112} />
      <CloseButton x={650} y={124} />

      <list
        var="listItm"
        x={138}
        y={469}
        width={3 * CELL}
        height={3 * CELL}
        repeatX={3}
        repeatY={3}
      >
        <LuckyBoxCell width={CELL} height={CELL}>
          <box name="face" x={CELL / 2} width={CELL} height={CELL} anchorX={0.5}>
            <image name="parcel" x={17} y={17} />
            <Thing name="icon" size={124} x={17} y={17} />
            <box name="sign" x={39} y={-4} width={80} height={36} mouseEnabled={false}>
              <image skin="ui/baseImg/dark.png" width={80} height={36} />
              <PaleText text="核心" width={80} y={3} align="center" fontSize={22} bold />
            </box>
          </box>
        </LuckyBoxCell>
      </list>

      <RichText var="htmlDesc" x={60} y={964} width={630} align="center" color="#fff3d6" />
      <GoldButton var="btnDone" {...BUTTON} x={215} width={320} label="打开魔盒">
        <Dot var="openTip" x={296} y={-8} />
      </GoldButton>
      <JadeButton var="btnFresh" {...BUTTON} x={76} width={290}>
        <Dot var="refreshTip" x={266} y={-8} />
      </JadeButton>
      <GoldButton var="btnPack" {...BUTTON} x={384} width={290} />

      <Row x={24} y={1104} width={702} height={184} />
      <Text text="已购买" x={40} y={1122} width={110} align="center" />
      <Text
        var="buyTimes"
        x={40}
        y={1156}
        width={110}
        align="center"
        fontSize={46}
        color="#b3202c"
        bold
      />
      <Text text="次" x={40} y={1214} width={110} align="center" />
      <progressBar
        var="rwdProgress"
        skin="ui/baseImg/bar.png"
        x={160}
        y={1210}
        width={4 * TARGET}
        height={20}
      />
      <list var="rwdList" x={160 + TARGET / 2} y={1112} width={4 * TARGET} height={160} repeatY={1}>
        <box width={TARGET} height={160}>
          <Thing name="icon" x={24} y={8} />
          <image name="had" skin="ui/baseImg/had.png" x={80} y={62} width={34} height={34} />
          <Dot name="getTip" x={92} y={0} />
          <Text name="days" y={122} width={TARGET} align="center" fontSize={25} bold />
        </box>
      </list>
    </box>
  </view>
);
