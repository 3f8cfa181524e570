/**
 * The player has risen: his leader leaps, the new level lands behind him, and below comes what it
 * brought.
 */

import {
  CloseHint,
  FallingWord,
  GoldText,
  grow,
  Moment,
  PaleText,
  riseLater,
  Seen,
  slamLater,
  Thing,
} from '#pieces';

const WIDTH = 750;
/** In frames: the number lands, then the word falls, then comes what it means. */
const NUMBER = 7;
const WORD = 14;
const VALUES = 19;
const GIFTS = 24;

export default (
  <Moment skin="ui/bgs/risen.jpg" light={470}>
    <Seen>
      <box var="boxEff" x={375} y={470} />
      <box x={375} y={250} anchorX={0.5} anchorY={0.5} alpha={0} ani1={slamLater(NUMBER)}>
        <bmpFontLabel var="labLevel" font="level" width={WIDTH} align="center" />
      </box>
      <box x={375} y={764} ani1={grow}>
        <box var="boxModel" />
      </box>

      <image
        skin="ui/got/sweep.png"
        x={95}
        y={792}
        width={560}
        height={130}
        ani1={{ alpha: { 0: 0, [WORD]: 0, [WORD + 4]: 1 } }}
      />
      <FallingWord text="升级" x={375} y={858} wait={WORD} />
      <hBox centerX={0} y={936} height={48} space={18} align="middle" ani1={riseLater(936, VALUES)}>
        <PaleText text="等级" fontSize={28} />
        <PaleText var="labOldLev" fontSize={34} bold />
        <image skin="ui/baseImg/arrow.png" width={28} height={28} />
        <GoldText var="labCurLev" fontSize={42} color="#55f6cf" />
      </hBox>
      <box
        var="boxRwd"
        y={1008}
        width={WIDTH}
        height={124}
        mouseThrough
        ani1={riseLater(1008, GIFTS)}
      >
        <list var="listRwd" centerX={0} height={124} repeatY={1} spaceX={16} mouseEnabled={false}>
          <Thing size={124} />
        </list>
      </box>
    </Seen>
    <CloseHint bottom={56} />
  </Moment>
);
