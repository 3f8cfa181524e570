/** What each member of a guild has done in the war. */

import { JadeButton, MoreBelow, Nothing, PersonRow, Window } from '#pieces';

/**
 * Lists people with a button each, btnDetail, while the rows themselves cannot be selected.
 * Nothing finds the list by the string "listPlayers", so both names must change together. imgNext
 * sits in the 36 left free below the list.
 */
export default (
  <view width={690} height={860} centerX={0} centerY={0}>
    <Window width={690} title="战报" cross />
    <list
      var="listPlayers"
      x={24}
      top={90}
      width={642}
      bottom={36}
      repeatX={1}
      spaceY={10}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <PersonRow width={642}>
        <JadeButton name="btnDetail" label="查看" x={470} y={11} width={152} height={70} />
      </PersonRow>
    </list>
    <Nothing of="listPlayers" text="海上还很安静" kind="past" y={130} />
    <MoreBelow var="imgNext" bottom={10} />
  </view>
);
