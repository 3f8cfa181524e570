/** The skills of a hero, with what each asks for. */

import { MoreBelow, RichText, Row, Text, Window } from '#pieces';

/**
 * Shows a scrolling column of skills in a window. Skill is the cell that listSkill repeats, and
 * its named parts are filled for each entry. WIDTH sizes the window, INNER the list and its cells.
 */
const WIDTH = 690;
/**
 * WIDTH less a margin of 24 on both sides.
 */
const INNER = 642;

/**
 * The light row reaches 10 pixels past the cell all round and covers the pale one when visible.
 * The text when ends 58 from the right, leaving room for the lock.
 */
const Skill = () => (
  <box width={INNER} height={136}>
    <Row kind="pale" width={INNER} height={136} />
    <Row name="light" kind="light" x={-10} y={-10} width={INNER + 20} height={156} />
    <image name="icon" x={16} y={20} width={96} height={96} />
    <Text name="name" x={122} y={14} fontSize={27} bold />
    <image name="lock" skin="ui/baseImg/img_suo.png" right={20} y={14} width={28} height={34} />
    <Text name="when" right={58} y={16} />
    <RichText name="effect" x={130} y={56} width={492} fontSize={22} leading={4} />
  </box>
);

/**
 * Exactly four cells fit: 4 * 136 + 3 * 12 = 580.
 */
export default (
  <view width={WIDTH} height={720} centerX={0} centerY={0}>
    <Window width={WIDTH} title="技能预览" />
    <list var="listSkill" x={24} y={96} width={INNER} height={580} repeatX={1} spaceY={12}>
      <Skill />
    </list>
    <MoreBelow var="imgTip" bottom={10} />
  </view>
);
