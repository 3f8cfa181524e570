/** Gifts for paying on several days. */

import { Bubble, EdgeTabs, GiftRow, MoreBelow, Page, PaleText, Scene } from '#pieces';

/**
 * The two lines of text lie on the dark plate, which reaches from 292 to 380, and must come after
 * it. The list begins 20 below the scene's edge, 468 + 20 = 488, and stretches to 134 above the
 * bottom. The tabs' dots are numbered from 0, like the tabs.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/welfare_days.jpg" edge={468} shares title="连充有礼">
        <Bubble tail="right" x={28} y={214} width={310} text="一天一小步，腿不酸。" />
        <image skin="ui/baseImg/time.png" x={22} y={292} width={286} height={88} />
        <PaleText var="labnum" x={36} y={300} fontSize={26} />
        <PaleText var="labYB" x={36} y={340} fontSize={26} />
        <EdgeTabs
          var="tabType"
          tabs={[
            { text: '小额连充', dot: 'imgTip0' },
            { text: '大额连充', dot: 'imgTip1' },
          ]}
        />
      </Scene>
    }
  >
    <list var="listRwds" x={24} top={488} bottom={134} width={726} spaceY={12} vScrollBarSkin="">
      <GiftRow things={3} />
    </list>
    <MoreBelow bottom={128} />
  </Page>
);
