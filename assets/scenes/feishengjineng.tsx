/** The skills that a hero has learned on his way beyond ten stars; he keeps one. */

import { Chosen, Row, SoleButton, Text, Window } from '#pieces';

const WIDTH = 640;
/**
 * Leaves 24 on either side, which is also the list's x.
 */
const INNER = WIDTH - 48;

/**
 * Chosen comes last and has the row's full size, so its mark lies over the icon and the words. The
 * description ends at 564 of 592.
 */
const Skill = () => (
  <box width={INNER} height={112}>
    <Row width={INNER} height={112} />
    <image name="icon" x={12} y={8} width={96} height={96} />
    <Text name="name" x={124} y={14} fontSize={26} bold color="#8f4404" />
    <html name="desc" x={124} y={54} width={440} fontSize={22} color="#5c3b38" leading={4} />
    <Text name="state" right={18} y={16} fontSize={22} color="#2d8858" bold />
    <Chosen width={INNER} height={112} />
  </box>
);

/**
 * The list's 732 are exactly six rows of 112 with five gaps of 12; change a row's height and this
 * number has to follow.
 */
export default (
  <view width={WIDTH} height={946} centerX={0} centerY={0}>
    <Window width={WIDTH} height={946} title="渡劫技能" cross>
      <list var="listSkill" x={24} y={80} width={INNER} height={732} repeatX={1} spaceY={12}>
        <Skill />
      </list>
      <SoleButton var="btnDone" label="确定" />
    </Window>
  </view>
);
