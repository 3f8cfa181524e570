/** Finds new friends: by name, by number, or among those who are suggested. */

import {
  CloseButton,
  Field,
  GoldButton,
  JadeButton,
  Nothing,
  PersonRow,
  SoleButton,
  Text,
  Window,
} from '#pieces';

/**
 * Lays out a window to search for a player by name or number, with a list of suggested people
 * below, each with a button to add him, and one button at the bottom that adds them all.
 */
const WIDTH = 690;

/**
 * The close button is placed by hand and comes last: with `right` at -24 it reaches 24 beyond the
 * window's edge and lies over it.
 */
export default (
  <view width={WIDTH} height={1000} centerX={0} centerY={0}>
    <Window width={WIDTH} height={1000} title="添加好友" />
    <Field var="inputName" x={30} y={86} width={440} prompt="对方的名字或编号" />
    <GoldButton var="btnAdd" label="查找" x={486} y={84} width={174} height={72} />
    <Text var="labFriendNum1" x={36} y={172} fontSize={24} color="#7a5140" />
    <list
      var="listRecFriends"
      x={24}
      y={216}
      width={642}
      height={640}
      spaceY={14}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <PersonRow runtime="render.friends.RTHYRecCell" width={642}>
        <JadeButton name="btnOper" label="加好友" x={468} y={14} width={156} height={64} />
      </PersonRow>
    </list>
    <Nothing kind="friends" var="labNoRecTip" text="没有找到合适的人" y={340} />
    <SoleButton var="btnAddAllRec" label="全部添加" />
    <CloseButton right={-24} y={4} width={72} height={72} />
  </view>
);
