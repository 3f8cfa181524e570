/** What was drawn in a game of luck: one's own, and what all have. */

import { MoreBelow, Nothing, RichText, Row, Switch, Window } from '#pieces';

/**
 * The list lies between 152 from the top and 36 from the bottom, which leaves 672 of 860: just ten
 * rows, as 10 * 60 + 9 * 8 = 672. The fields in a row have a name instead of a var, because the
 * row is repeated.
 */
export default (
  <view width={690} height={860} centerX={0} centerY={0}>
    <Window width={690} title="记录" cross />
    <box var="boxTabs" x={0} y={76} width={690} height={56} mouseThrough>
      <Switch var="tabLog" words={[{ text: '我的' }, { text: '全服' }]} />
    </box>
    <list
      var="listLog"
      x={24}
      top={152}
      width={642}
      bottom={36}
      repeatX={1}
      spaceY={8}
      vScrollBarSkin=""
    >
      <box width={642} height={60}>
        <Row kind="pale" width={642} height={60} />
        <RichText name="text" x={20} y={15} width={602} />
      </box>
    </list>
    <Nothing of="listLog" textVar="labNone" text="还没有记录" kind="past" centerY={120} />
    <MoreBelow bottom={10} />
  </view>
);
