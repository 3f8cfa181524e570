/** Tasks that bring dice: those of the day, and those of the whole event. */

import { GiftRow, MoreBelow, Nothing, Switch, Window } from '#pieces';

/**
 * Switches between two kinds of task that share one list, listTask, so its rows must be filled
 * anew when the tab changes. Both tabs have a dot of their own. The list is tied to top and bottom
 * and grows with the window.
 */
export default (
  <view width={690} height={700} centerX={0} centerY={0}>
    <Window width={690} title="骰子任务" cross />
    <box x={0} y={76} width={690} height={56} mouseThrough>
      <Switch
        var="tabTask"
        words={[
          { text: '每日', dot: 'imgTipTab1' },
          { text: '活动', dot: 'imgTipWeek' },
        ]}
      />
    </box>
    <list
      var="listTask"
      x={24}
      top={152}
      width={642}
      bottom={36}
      repeatX={1}
      spaceY={14}
      vScrollBarSkin=""
    >
      <GiftRow width={642} things={1} />
    </list>
    <Nothing of="listTask" text="今天没有骰子任务" kind="past" y={260} />
    <MoreBelow bottom={10} />
  </view>
);
