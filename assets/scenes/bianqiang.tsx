/** The training ground, where all that makes the player stronger is on one of five pages. */

import { BAR, Bar, fullScreen, Scene } from '#pieces';

/** Where the ground ends and the pages begin. */
const EDGE = 262;

export default (
  <view {...fullScreen}>
    <Scene
      var="imgAdptBg"
      skin="ui/bgs/stronger.jpg"
      top={0}
      edge={EDGE}
      sinks
      feet={EDGE}
      title="我要变强"
    />
    <box
      var="boxSub"
      left={0}
      right={0}
      height={fullScreen.height - EDGE - BAR}
      bottom={BAR}
      mouseThrough
    />
    <Bar
      pages={{
        var: 'tabStrong',
        items: [
          { text: '攻略', sign: 'lessons', dot: 'TipStrategy' },
          { text: '伙伴', sign: 'hero' },
          { text: '资源', sign: 'coins' },
          { text: '阵容', sign: 'team' },
          { text: '问答', sign: 'questions' },
        ],
      }}
    />
  </view>
);
