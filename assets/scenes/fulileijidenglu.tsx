/** Gifts for seven days of coming. */

import { Bubble, EdgeTabs, GiftRow, GreatPrize, greatStrip, Page, Scene } from '#pieces';

/**
 * Shows the days' gifts in a scrolling list, with the great prize fixed beneath it. The list's
 * bottom is the prize's own bottom, 116, plus the strip for a row of 112, so change these numbers
 * in both places together.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/bgs/welfare_login.jpg" edge={400} shares title="累计登录">
        <Bubble tail="right" x={28} y={214} width={300} text="来一天，亮一盏灯。" />
        <EdgeTabs
          var="tabAddLogin"
          tabs={[{ text: '免费', dot: 'imgTipFree' }, { text: '超值' }]}
        />
      </Scene>
    }
  >
    <list
      var="listGift"
      x={24}
      top={420}
      bottom={116 + greatStrip(112)}
      width={726}
      spaceY={10}
      vScrollBarSkin=""
    >
      <GiftRow things={3} />
    </list>
    <GreatPrize bottom={116} row={112}>
      <GiftRow things={3} />
    </GreatPrize>
  </Page>
);
