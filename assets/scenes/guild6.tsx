/** Asks whether a line that looks for members is to go out, and what that costs. */

import { GoldButton, JadeButton, RichText, Text, Window } from '#pieces';

/**
 * `labFreeTip` (y 148) and `labCostDesc` (y 150) take the same line: the free one shows at first,
 * the cost starts hidden. Showing the cost means hiding the tip, or the two texts overlap.
 * `labCost` also needs its parent `boxCost` made visible.
 */
export default (
  <view width={690} height={380} centerX={0} centerY={0}>
    <Window width={690} height={380} title="招募成员" cross />
    <RichText var="title" align="center" x={56} y={96} width={577} />
    <Text
      var="labFreeTip"
      text="今天第一条不要钱"
      y={148}
      width={690}
      align="center"
      color="#2f7a2f"
    />
    <Text var="labRestT" y={190} width={690} align="center" fontSize={24} color="#7a5140" />
    <Text var="labCostDesc" y={150} width={690} align="center" fontSize={24} visible={false} />
    <hBox var="boxCost" visible={false}>
      <Text var="labCost" />
    </hBox>
    <JadeButton var="btnCancel" label="取消" x={60} bottom={30} width={250} height={82} />
    <GoldButton var="btnConfirm" label="发出去" x={340} bottom={28} width={290} height={86} />
  </view>
);
