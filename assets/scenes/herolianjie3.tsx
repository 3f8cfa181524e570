/** The skills that a hero can learn by breaking limits. */

import { MoreBelow, Row, Window } from '#pieces';

/**
 * Shows a scrolling column of skills, each an icon beside a formatted text. Skill is the cell that
 * listskill repeats.
 */
const Skill = () => (
  <box width={552} height={124}>
    <Row width={552} height={124} />
    <image name="icon" x={14} y={14} width={96} height={96} />
    <html name="html" x={130} y={24} width={400} fontSize={22} color="#5c3b38" leading={8} />
  </box>
);

/**
 * Four cells fit whole (4 * 124 + 3 * 12 = 532), and part of a fifth shows below them.
 */
export default (
  <view width={620} height={760} centerX={0} centerY={0}>
    <Window width={620} title="突破技能" />
    <list var="listskill" x={34} y={92} width={552} height={620} repeatX={1} spaceY={12}>
      <Skill />
    </list>
    <MoreBelow var="imgNext" bottom={4} />
  </view>
);
