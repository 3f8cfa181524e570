/** Who meets whom in the war god's season. */

import { MoreBelow, Nothing, PaperTabs, ReportRow, Switch, Window } from '#pieces';

/**
 * The order matters, because a tab is known by its index: 0 is the first selection round and 5 the
 * final. A stage put in between shifts the index of each later one.
 */
const stages = ['海选', '32强', '16强', '8强', '4强', '决赛'];

/**
 * Two choices stand above one list, three groups and six stages. The list is held by top and
 * bottom, which gives it 980 - 232 - 36 = 712.
 */
export default (
  <view width={690} height={980} centerX={0} centerY={0}>
    <Window width={690} title="对阵" cross />
    <box y={84} width={690} height={56} mouseThrough>
      <Switch
        var="tabWb"
        width={500}
        words={['新锐组', '中坚组', '老将组'].map((text) => ({ text }))}
      />
    </box>
    <PaperTabs var="tabType" x={14} y={154} width={662} tabs={stages.map((text) => ({ text }))} />
    <list
      var="listReport"
      x={24}
      top={232}
      width={642}
      bottom={36}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <ReportRow width={642} />
    </list>
    <Nothing of="listReport" text="还没排出来，等一等" kind="past" y={360} />
    <MoreBelow bottom={10} />
  </view>
);
