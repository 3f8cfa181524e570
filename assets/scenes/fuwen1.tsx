/** A rare amulet is recast: its skills, its attributes and its refined ones, each by themselves. */

import { Line, RecastPage, RecastSides, Row, Switch, Text, Thing, Tick } from '#pieces';

/**
 * Stacks the parts of a recast from top to bottom: the switch between three kinds, the two sides
 * to compare, and two boxes that each pair a tick with its price. The list for choosing an
 * attribute stands last and hidden, so that once shown it lies over the right-hand side. Its dark
 * ground takes the mouse, which keeps touches from what is beneath. Three of its rows, 3 × 52,
 * fill its 156 exactly.
 */
export default (
  <RecastPage height={1120}>
    <box y={186} width={710} height={56} mouseThrough>
      <Switch
        var="tabChange"
        width={640}
        words={[{ text: '技能' }, { text: '属性' }, { text: '淬炼' }]}
      />
    </box>
    <RecastSides y={264} attrs={54} skills={54} />
    <box var="boxSuper" x={24} y={690} width={662} height={108}>
      <Row width={662} height={108} />
      <Tick var="checkItem" label="这次必得最好的技能" labelSize={24} x={20} y={18} height={72} />
      <Text var="labItem" x={470} y={38} width={80} align="right" fontSize={26} bold />
      <Thing var="imgItem" size={84} x={564} y={12} />
    </box>
    <box var="boxChoice" x={24} y={806} width={662} height={84} mouseThrough>
      <Tick var="checkItem1" label="自己选择结果" labelSize={24} x={20} y={6} height={72} />
      <Text var="labItem1" x={470} y={26} width={80} align="right" fontSize={26} bold />
      <Thing var="boxFree" size={76} x={568} y={4} />
    </box>
    <box var="boxSel" x={364} y={400} width={322} height={176} visible={false}>
      <image skin="ui/baseImg/dark.png" width={322} height={176} mouseEnabled />
      <list var="listSelAttr1" x={8} y={10} width={306} height={156} repeatX={1} spaceY={0}>
        <box width={306} height={52} mouseEnabled>
          <Line name="name" x={20} />
          <Line name="value" right={20} />
        </box>
      </list>
    </box>
  </RecastPage>
);
