/** The hub of those who fight each other on this server: 鬼面 strikes the gong behind the pages. */

import { Page, Scene } from '#pieces';

const fill = { left: 0, right: 0, top: 0, bottom: 0 };

export default (
  <Page
    purse={7}
    scene={
      <>
        <Scene skin="ui/bgs/arena.jpg" edge={908} sinks>
          <box var="Model" x={466} y={362} />
        </Scene>
        <box var="boxContain" {...fill} mouseThrough />
      </>
    }
    pages={{
      var: 'tabPvp',
      items: [
        { text: '竞技场', sign: 'arena', dot: 'imgTipArena' },
        { text: '冠军赛', sign: 'winner', dot: 'imgTipStar' },
      ],
    }}
  />
);
