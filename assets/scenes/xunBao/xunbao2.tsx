/** The areas of the towns, to choose one. */

import { BrushText, MoreBelow, RichText, Text, Window } from '#pieces';

/**
 * Builds a list with one cell per area; the cells hold no text, so their named parts have to be
 * filled at run time. ROW sizes cell and background alike: three rows with two gaps take 488 of
 * the list's 508 pixels.
 */
const ROW = { width: 640, height: 152 };

/**
 * The arrow and the lock lie on nearly the same spot and neither starts hidden, so whatever fills
 * a row has to choose between them.
 */
export default (
  <view width={690} height={640} centerX={0} centerY={0}>
    <Window width={690} height={640} title="挑选领地" cross>
      <list var="listType" x={25} y={84} width={640} height={508} repeatX={1} spaceY={16}>
        <box {...ROW}>
          <image name="bg" {...ROW} />
          <BrushText name="name" x={26} y={14} fontSize={44} color="#ffe59e" />
          <Text
            name="title"
            x={28}
            y={70}
            fontSize={24}
            color="#fff5e3"
            stroke={4}
            strokeColor="#1d1921"
          />
          <RichText name="lev" x={28} y={106} width={400} fontSize={24} color="#fff5e3" />
          <image name="choose" skin="ui/baseImg/arrow.png" x={586} y={52} />
          <image name="lock" skin="ui/baseImg/img_suo.png" x={572} y={52} />
        </box>
      </list>
      <MoreBelow var="imgTipNext" bottom={22} />
    </Window>
  </view>
);
