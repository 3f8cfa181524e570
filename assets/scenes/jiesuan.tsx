/** What the chest of the hunt held, and how far its experience brought the player. */

import {
  Band,
  FallingWord,
  FingerPlace,
  GoldButton,
  GoldText,
  grow,
  Low,
  Moment,
  PaleText,
  Seen,
  Thing,
} from '#pieces';

/** In frames: the chest opens, then the word falls. */
const WORD = 6;
/** The bar between this level and the next. */
const BAR = { x: 194, width: 362 };

/**
 * The area dianjiquyu comes first and fills the screen, so it lies beneath all else. Likewise
 * effCast precedes the chest and is drawn behind it. Both progress pictures spread the same BAR,
 * which puts the filling exactly over its ground; it's centred, as 194 + 362 / 2 = 375. The list
 * holds two rows of four without scrolling: 4 * 124 + 3 * 18 = 550 across and 2 * 124 + 18 = 266
 * down, with 22 pixels of the band left above and below. The box btnKeepView is empty and hidden.
 */
export default (
  <Moment skin="ui/bgs/hoard.jpg" light={330}>
    <box var="dianjiquyu" left={0} right={0} top={0} bottom={0} />
    <Seen>
      <box var="effCast" x={375} y={330} />
      <box x={375} y={330} ani1={grow}>
        <image skin="ui/bgs/hoardChest_large.webp" anchorX={0.5} anchorY={0.5} />
      </box>
      <FallingWord text="满载而归" x={375} y={546} wait={WORD} />
      <box var="boxContent" width={750} mouseThrough>
        <hBox var="boxtime" y={610} height={40} centerX={0} space={12} align="middle">
          <PaleText text="挂机" fontSize={26} />
          <GoldText var="labHuntT" fontSize={30} />
        </hBox>
        <GoldText
          var="labLev"
          x={98}
          y={652}
          width={84}
          height={48}
          align="center"
          valign="middle"
        />
        <image
          var="imgProcessBack"
          skin="ui/baseImg/progress_suipian.png"
          y={665}
          height={22}
          {...BAR}
        />
        <image
          var="imgProcess"
          skin="ui/baseImg/progress_suipian$bar.png"
          y={665}
          height={22}
          {...BAR}
        />
        <image var="imgArrow5" skin="ui/baseImg/arrow.png" x={574} y={658} width={34} height={34} />
        <PaleText var="labExp" y={694} width={750} align="center" fontSize={24} />
        <Band y={734} height={310} />
        <list var="listItems" centerX={0} y={756} width={550} height={266} spaceX={18} spaceY={18}>
          <Thing size={124} />
        </list>
      </box>
    </Seen>
    <Low>
      <GoldButton
        var="btnConfirm"
        label="确认"
        x={185}
        y={1102}
        width={380}
        height={112}
        labelSize={40}
      />
      <box var="btnKeepView" visible={false} />
    </Low>
    <FingerPlace />
  </Moment>
);
