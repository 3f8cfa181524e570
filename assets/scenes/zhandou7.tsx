/**
 * What the road gives: a reward at every tenth stage, and a shop that has more to sell the farther
 * one comes.
 */

import { EdgeTabs, GiftRow, MoreBelow, Page, RichText, Scene, Ware } from '#pieces';

/**
 * Shows two lists under one scene, rewards and shop, with a tab for each. Both boxes spread this
 * object and so cover the same area, which means one should be visible at a time. Its top of 352
 * repeats the edge given to the scene; change both together.
 */
const page = { width: 750, top: 352, bottom: 116, mouseThrough: true };

/**
 * The rewards run in one column whose rows can't be selected. The shop has three columns: two gaps
 * of 16 leave (698 - 32) / 3 = 222 for each ware.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/bgs/road.jpg" edge={352} title="关卡奖励">
        <image skin="ui/baseImg/pill.png" x={24} y={214} width={348} height={52} />
        <RichText
          var="htmlDesc"
          x={24}
          y={224}
          width={348}
          align="center"
          fontSize={26}
          color="#ffffff"
        />
        <EdgeTabs
          var="tabType"
          tabs={[
            { text: '关卡奖励', dot: 'imgTip0' },
            { text: '进度商店', dot: 'imgTip1' },
          ]}
        />
      </Scene>
    }
  >
    <box var="boxRwds" {...page}>
      <list var="listRwds" x={24} top={24} bottom={8} width={726} spaceY={14} selectEnable={false}>
        <GiftRow runtime="render.battle.runtime.RTStageCellRwd" things={2} double />
      </list>
      <MoreBelow var="imgTipNext" bottom={4} />
    </box>
    <box var="boxShop" {...page}>
      <list
        var="listItem"
        x={26}
        top={24}
        bottom={8}
        width={698}
        repeatX={3}
        spaceX={16}
        spaceY={12}
      >
        <Ware />
      </list>
      <MoreBelow var="imgTipNext1" bottom={4} />
    </box>
  </Page>
);
