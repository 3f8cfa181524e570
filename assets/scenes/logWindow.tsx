/** What has happened, line by line. */

import { MoreBelow, Nothing, Row, Window } from '#pieces';

/**
 * Lists log lines in one scrolling column, each wrapped inside a row of 100 in height. The words
 * for an empty list are a default that labNothing lets the view replace.
 */
export default (
  <view width={690} height={800} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross />
    <list
      var="listLog"
      x={24}
      top={84}
      bottom={36}
      width={642}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box width={642} height={100}>
        <Row width={642} height={100} />
        <html name="line" x={24} y={14} width={594} fontSize={22} leading={8} wordWrap />
      </box>
    </list>
    <Nothing of="listLog" textVar="labNothing" text="一切安好" kind="past" y={136} />
    <MoreBelow bottom={10} />
  </view>
);
