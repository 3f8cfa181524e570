/** The members who could help to hold the lid. */

import { GoldButton, JadeButton, Nothing, PersonRow, Window } from '#pieces';

/**
 * Lists members with a button to invite each one, above two buttons that address the whole guild
 * or everybody at once. The list stops 140 above the bottom because these buttons reach up to 112
 * and 114.
 */
export default (
  <view width={690} height={860} centerX={0} centerY={0}>
    <Window width={690} title="邀请成员" cross />
    <list
      var="listMass"
      x={24}
      top={84}
      bottom={140}
      width={642}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <PersonRow width={642}>
        <JadeButton name="call" label="邀请" x={490} y={11} width={140} height={70} />
      </PersonRow>
    </list>
    <Nothing of="listMass" text="公会里还没有别人" kind="friends" y={130} />
    <JadeButton var="btnInvite" label="喊全公会" x={40} bottom={30} width={270} height={82} />
    <GoldButton var="btnAll" label="全部邀请" x={340} bottom={28} width={310} height={86} />
  </view>
);
