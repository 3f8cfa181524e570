/** Fights that were. */

import { MoreBelow, Nothing, ReportRow, Switch, Window } from '#pieces';

/**
 * listReport starts at 84, just where boxPages does, which suits a window without tabs. With the
 * tabs showing, the rows are clear of them only from 84 + 56 = 140 on.
 */
export default (
  <view width={690} height={860} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross />
    <box var="boxPages" y={84} width={690} height={56}>
      <Switch var="tabPage" words={[{ text: '我的' }, { text: '高手' }]} />
    </box>
    <list
      var="listReport"
      x={24}
      top={84}
      width={642}
      bottom={36}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <ReportRow width={642} />
    </list>
    <Nothing of="listReport" textVar="labNothing" text="" kind="past" centerY={120} />
    <MoreBelow bottom={10} />
  </view>
);
