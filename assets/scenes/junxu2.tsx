/** Who of the guild goes along with the cart. */

import { GoldButton, JadeButton, MoreBelow, Nothing, PersonRow, Window } from '#pieces';

/**
 * Lists people with a button on each row, and offers going alone underneath. The list stops 140
 * above the bottom because the lower button reaches up to 30 + 84 = 114 and the MoreBelow mark
 * sits at 118.
 */
export default (
  <view width={690} height={800} centerX={0} centerY={0}>
    <Window width={690} title="找个帮手" cross />
    <list
      var="listSupportMe"
      x={24}
      top={84}
      bottom={140}
      width={642}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <PersonRow width={642}>
        <GoldButton name="btnHelp" x={478} y={9} width={150} height={74} />
      </PersonRow>
    </list>
    <Nothing of="listSupportMe" text="没有空闲的帮手，先独自上路" kind="friends" y={130} />
    <MoreBelow bottom={118} />
    <JadeButton var="btnChoose" label="独自上路" centerX={0} bottom={30} width={320} height={84} />
  </view>
);
