/** The skills that amulets can have, to read or to choose from. */

import { MoreBelow, SkillLine, SoleButton, Switch, Text, Window } from '#pieces';

/**
 * Lists skills in a scrolling window with one button below. The switch of levels and the tip share
 * the same band near the top, so whoever opens the window should show just one of them, or they
 * overlap.
 */
export default (
  <view width={690} height={1000} centerX={0} centerY={0}>
    <Window width={690} title="护符技能" cross />
    <box var="boxTab" y={82} width={690} height={56} mouseThrough>
      <Switch
        var="tabSkill"
        width={540}
        words={[{ text: '1级' }, { text: '2级' }, { text: '3级' }]}
      />
    </box>
    <Text var="labTip" y={92} width={690} align="center" fontSize={26} bold />
    <list
      var="listSkill"
      x={24}
      y={156}
      width={642}
      height={696}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <SkillLine />
    </list>
    <MoreBelow y={858} />
    <SoleButton var="btnSure" label="确定" />
  </view>
);
