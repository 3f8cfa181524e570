/** Gifts for seven days of coming. */

import { Bubble, EdgeTabs, GiftRow, Page, Scene } from '#pieces';

export default (
  <Page
    scene={
      <Scene skin="ui/bgs/welfare_login.jpg" edge={400} title="累计登录">
        <Bubble tail="right" x={28} y={214} width={300} text="来一天，亮一盏灯。" />
        <EdgeTabs
          var="tabAddLogin"
          tabs={[{ text: '免费', dot: 'imgTipFree' }, { text: '超值' }]}
        />
      </Scene>
    }
  >
    <list var="listGift" x={24} top={420} bottom={134} width={726} spaceY={10} vScrollBarSkin="">
      <GiftRow things={3} />
    </list>
  </Page>
);
