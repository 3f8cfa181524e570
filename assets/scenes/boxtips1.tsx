/** The best and the rare things that a chest may hold. */

import { MoreBelow, NamedItem, TIP_WIDTH, TipPart, Window } from '#pieces';

/**
 * Shows two titled parts in a scrolling panel, each holding a list of four columns. Each column
 * has (556 - 3 × 20) / 4 = 124 pixels.
 */
const Rewards = ({ name }: { name: string }) => (
  <list var={name} x={42} y={54} width={556} height={148} repeatX={4} spaceX={20} spaceY={14}>
    <NamedItem />
  </list>
);

/**
 * The window is 20 wider than TIP_WIDTH, which leaves 10 on both sides of the panel.
 */
export default (
  <view width={TIP_WIDTH + 20} height={760} centerX={0} centerY={0}>
    <Window width={TIP_WIDTH + 20} title="奖励预览" />
    <panel var="pContent" x={10} y={92} width={TIP_WIDTH} height={620} vScrollBarSkin="">
      <vBox var="boxContent" width={TIP_WIDTH} space={10}>
        <TipPart var="box1" title="极品奖励" height={210}>
          <Rewards name="listItem1" />
        </TipPart>
        <TipPart var="box2" title="稀有奖励" height={210}>
          <Rewards name="listItem2" />
        </TipPart>
      </vBox>
    </panel>
    <MoreBelow bottom={6} />
  </view>
);
