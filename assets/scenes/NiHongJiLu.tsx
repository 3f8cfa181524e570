/** What was agreed with the neon market's customers, and who ran away. */

import { MoreBelow, Nothing, Row, Switch, Window } from '#pieces';

/**
 * Switches between two kinds of records above one list, with a notice tied to that list. Five rows
 * of 66 with gaps of 8 fit its 370. The line is html, so parts of one sentence can differ in
 * style.
 */
export default (
  <view width={690} height={560} centerX={0} centerY={0}>
    <Window width={690} title="市场记录" cross />
    <box y={78} width={690} height={56}>
      <Switch var="tabType" width={390} words={[{ text: '买进' }, { text: '卖出' }]} />
    </box>
    <list
      var="listLog"
      x={24}
      y={152}
      width={642}
      height={370}
      repeatX={1}
      spaceY={8}
      vScrollBarSkin=""
    >
      <box width={642} height={66}>
        <Row width={642} height={66} />
        <image name="mark" skin="ui/market/dot.png" x={22} y={24} />
        <html name="labDesc" x={54} y={17} width={574} fontSize={25} bold color="#4e2a26" />
      </box>
    </list>
    <Nothing of="listLog" text="这里还没有记录" kind="past" y={190} />
    <MoreBelow bottom={8} />
  </view>
);
