/** Who wants to join the guild; officers take them in, one by one or all at once. */

import { GoldButton, JadeButton, MoreBelow, Nothing, PersonRow, Text, Window } from '#pieces';

/**
 * The buttons inside a row have a `name`, since each applicant's row has its own pair, while the
 * two for all are fields of the view. The list ends at 122 + 690 = 812, above the lower buttons,
 * whose top is at 960 - 28 - 86 = 846. `Nothing` is tied to `listApply` by its name.
 */
export default (
  <view width={690} height={960} centerX={0} centerY={0}>
    <Window width={690} height={960} title="入会申请" cross />
    <Text var="labAppNum" x={36} y={80} fontSize={25} color="#7a5140" />
    <list
      var="listApply"
      x={24}
      y={122}
      width={642}
      height={690}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <PersonRow width={642}>
        <JadeButton name="btnNo" label="拒绝" x={382} y={12} width={116} height={68} />
        <GoldButton name="btnYes" label="同意" x={510} y={12} width={116} height={68} />
      </PersonRow>
    </list>
    <Nothing of="listApply" text="还没人申请，去发条招募吧" kind="friends" y={300} />
    <MoreBelow var="ImageArr" bottom={124} />
    <JadeButton var="btnRefuse" label="全部拒绝" x={40} bottom={30} width={270} height={82} />
    <GoldButton var="btnAgree" label="全部同意" x={340} bottom={28} width={310} height={86} />
  </view>
);
