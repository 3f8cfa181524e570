/** Asks before something is reset, and shows what comes back. */

import { GoldButton, JadeButton, NamedItem, RichText, Window } from '#pieces';

/**
 * Shows a text, the items in one row and two buttons, centred in the window. The button that
 * confirms is the field btnSell, whatever is being confirmed; btnCancel is the other.
 */
export default (
  <view width={620} height={500} centerX={0} centerY={0}>
    <Window width={620} title="提示" />
    <RichText var="labTip" y={98} width={520} centerX={0} />
    <list var="listItems" y={190} width={540} height={150} centerX={0} repeatY={1} spaceX={14}>
      <NamedItem />
    </list>
    <hBox centerX={0} bottom={42} space={40}>
      <JadeButton var="btnCancel" label="取消" />
      <GoldButton var="btnSell" label="确定" />
    </hBox>
  </view>
);
