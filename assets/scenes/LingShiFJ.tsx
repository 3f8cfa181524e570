/** What comes back of the ornaments that are taken apart. */

import { GoldButton, JadeButton, NamedItem, Text, Window } from '#pieces';

/**
 * Lists the returned materials in a single centred row and asks for a yes or no. The window is
 * given no cross, so the answer is left to the two buttons, centred as a pair.
 */
export default (
  <view width={640} height={470} centerX={0} centerY={0}>
    <Window width={640} title="分解返还" />
    <Text
      var="labDesc"
      text="分解后它们将会消失，并返还下列材料"
      width={640}
      y={100}
      align="center"
    />
    <list var="listItems" y={156} width={570} height={150} centerX={0} repeatY={1} spaceX={20}>
      <NamedItem />
    </list>
    <hBox centerX={0} bottom={42} space={40}>
      <JadeButton var="btnCancel" label="取消" />
      <GoldButton var="btnDone" label="确定" />
    </hBox>
  </view>
);
