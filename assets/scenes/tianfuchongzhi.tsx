/** All talents of a hero close, and what they have cost comes back. */

import { GoldButton, JadeButton, Text, Thing, Window } from '#pieces';

/**
 * The list starts as wide as a single thing. Three things would need 3 * 100 + 2 * 30 = 360, and
 * centerX keeps the list in the middle of the 640 box when its width is set anew.
 */
export default (
  <view width={640} height={420} centerX={0} centerY={0}>
    <Window width={640} height={420} title="重置天赋" />
    <Text text="花谢了还会再开，材料全部返还" y={92} width={640} align="center" fontSize={26} />
    <box x={0} y={146} width={640} height={130}>
      <list var="listItems" centerX={0} width={100} height={130} repeatY={1} spaceX={30}>
        <Thing size={100} />
      </list>
    </box>
    <hBox centerX={0} bottom={36} space={30}>
      <JadeButton var="btnCancel" label="取消" width={240} />
      <GoldButton var="btnSell" label="重置" width={260} />
    </hBox>
  </view>
);
