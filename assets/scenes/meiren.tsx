/** Binds heroes to a form of the beast. */

import { BeastSkill, HeroCell, MoreBelow, Nothing, SoleButton, Text, Well, Window } from '#pieces';

/**
 * A window with a row of beast forms at the top, their skills below, a grid of heroes in a sunken
 * field, and one button at the foot. View, window and star hint share this width, and the field is
 * 40 less, which leaves 20 at either side.
 */
const WIDTH = 690;

/**
 * Three of these fill the row exactly: 3 × 200 + 2 × 12 = 624. The frame for the chosen form is as
 * large as the cell and lies under both pictures of lettering.
 */
const Form = () => (
  <box width={200} height={104} mouseEnabled>
    <image skin="ui/baseImg/row.png" width={200} height={104} />
    <image name="selectBox" skin="ui/baseImg/chosen.png" width={200} height={104} />
    <image name="typename" x={12} y={10} />
    <image name="name" x={108} y={30} />
  </box>
);

/**
 * The list and the texts are siblings of the window, so they must come after it to be drawn on
 * top. The two buttons at the foot differ in neither width nor place: one shows a bond that exists
 * and is disabled, the other makes one, and the later would cover the earlier if both were
 * visible.
 */
export default (
  <view width={WIDTH} height={1010} centerX={0} centerY={0}>
    <Window width={WIDTH} height={1010} title="结缘" cross />
    <list var="ListAni" x={33} y={78} width={624} height={104} repeatY={1} spaceX={12}>
      <Form />
    </list>
    <list var="listSkill" x={40} y={200} height={76} repeatY={1} spaceX={24}>
      <BeastSkill />
    </list>
    <Well x={20} y={292} width={WIDTH - 40} height={540} />
    <list
      var="listItems"
      x={34}
      y={306}
      width={622}
      height={514}
      repeatX={4}
      spaceX={40}
      spaceY={18}
      vScrollBarSkin=""
    >
      <HeroCell runtime="render.runtime.hero.CardGrilCell" height={156}>
        <image name="job" x={90} y={6} width={28} height={28} />
        <image name="colorImg" skin="ui/heroList/gilt.png" width={124} height={124} />
        <box name="coloreff" x={62} y={62} scaleX={0.95} scaleY={0.74} />
        <image name="plate" skin="ui/baseImg/cost.png" x={16} y={124} width={92} height={34} />
        <image name="beast" x={30} y={124} width={64} height={36} />
      </HeroCell>
    </list>
    <Nothing kind="heroes" of="listItems" text="还没有星级足够的伙伴，先去升星吧" y={420} />
    <MoreBelow y={814} />
    <Text var="labStarTip" y={848} width={WIDTH} align="center" fontSize={24} color="#7a5140" />
    <SoleButton var="btnBound" label="已结缘" disabled width={340} />
    <SoleButton var="btnContact" label="结缘" width={340} />
  </view>
);
