/**
 * In which order a lord casts: four places, which are dragged onto each other, and the skills that
 * have none.
 */

import { Heading, PaleText, SkillCell, Text, Window } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Shows the four places in casting order, and below them a row of the skills without one. The
 * places are fixed fields, boxSkill0 to boxSkill3, while the others are cells of listGradeRS,
 * whose note for the empty case is tied to it by var.
 */
const RSOrderCell = tagFor('render.runtime.relic.RSOrderCell', 'box');
const EmptyNote = tagFor('render.runtime.runtime.EmptyNote', 'box');

/**
 * The plus is drawn before imgIcon, so an icon covers it and it shows only in a place without one.
 * Places step by 146, so the last begins at 478 and ends at 600, which leaves the same margin of
 * 40 as on the left.
 */
const Place = ({ at }: { at: number }) => (
  <RSOrderCell var={`boxSkill${at}`} x={40 + at * 146} y={140} width={122} height={176}>
    <image skin="ui/baseImg/slot.png" width={122} height={122} />
    <image name="add" skin="ui/baseImg/btn_add.png" x={31} y={31} />
    <image name="imgIcon" x={6} y={6} width={110} height={110} />
    <box name="sel" y={80} mouseEnabled={false}>
      <image skin="ui/baseImg/price.png" x={4} width={114} height={34} />
      <PaleText text="首先施放" y={2} width={122} align="center" />
    </box>
    <image skin="ui/baseImg/medal_ink.png" x={-10} y={-10} width={44} height={44} />
    <PaleText
      name="labNo"
      x={-10}
      y={-10}
      width={44}
      height={44}
      align="center"
      valign="middle"
      fontSize={24}
    />
    <Text name="labName" x={-10} y={130} width={142} align="center" fontSize={26} bold />
  </RSOrderCell>
);

/**
 * The index alone gives a place its field and its x, so a fifth place would begin at 624 and run
 * out of the 640 wide window.
 */
export default (
  <view width={640} height={640} centerX={0} centerY={0}>
    <Window width={640} height={640} title="施法顺序" cross>
      <Text var="labRelicName" y={86} width={640} align="center" fontSize={26} color="#7a5140" />
      {[0, 1, 2, 3].map((at) => (
        <Place at={at} />
      ))}
      <Heading text="没有排上的技能" x={30} y={344} width={580} />
      <list var="listGradeRS" x={38} y={394} width={570} height={140} repeatY={1} spaceX={14}>
        <SkillCell isNamed runtime="render.runtime.relic.RSCell" />
      </list>
      <EmptyNote of="listGradeRS" width={640} y={440}>
        <Text text="学会的技能都排上了" width={640} align="center" fontSize={25} color="#7a5140" />
      </EmptyNote>
      <Text
        text="拖动来交换；点没有排上的技能，替换最后一个"
        y={570}
        width={640}
        align="center"
        color="#7a5140"
      />
    </Window>
  </view>
);
