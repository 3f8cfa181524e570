/** Chooses a unique skill for a hero's place. */

import { MoreBelow, PaperTabs, SkillFlag, Text, Window } from '#pieces';

/**
 * Filters skills by four tabs and shows them in a scrolling grid, four to a row: 4 * 154 + 3 * 4 =
 * 628 of the 632. The flags "recommended" and "used" stand on the same spot, so of two visible
 * ones the later, "used", covers the other. The seal is drawn before the type's sign, which lies
 * upon it.
 */
export default (
  <view width={690} height={860} centerX={0} centerY={0}>
    <Window width={690} title="选择绝学" cross />
    <PaperTabs
      var="tabSkill"
      x={30}
      y={84}
      width={630}
      tabs={[{ text: '全部' }, { text: '攻击' }, { text: '防御' }, { text: '辅助' }]}
    />
    <list
      var="listSkill"
      x={30}
      y={152}
      width={632}
      height={660}
      repeatX={4}
      spaceX={4}
      spaceY={10}
      vScrollBarSkin=""
    >
      <box runtime="customUI.PressBox" width={154} height={170}>
        <image name="icon" x={23} y={14} width={108} height={108} />
        <image skin="ui/jueXue/seal.png" x={95} y={84} width={48} height={48} />
        <image name="type" tint="#fff3d6" x={106} y={95} width={26} height={26} />
        <SkillFlag name="recommended" text="推荐" x={15} y={4} />
        <SkillFlag name="used" text="装配" isJade x={15} y={4} />
        <Text name="name" y={130} width={154} align="center" fontSize={24} bold />
      </box>
    </list>
    <MoreBelow bottom={18} />
  </view>
);
