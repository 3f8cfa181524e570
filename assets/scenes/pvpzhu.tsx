/** The hub of those who fight each other on this server: 鬼面 strikes the gong behind the pages. */

import { Page, Scene, TallBox } from '#pieces';

/** Where the ground of the arena lies: on long screens 鬼面 and his gong grow above it. */
const GROUND = 640;
const fill = { left: 0, right: 0, top: 0, bottom: 0 };

export default (
  <Page
    purse={7}
    scene={
      <>
        <Scene skin="ui/bgs/arena.jpg" edge={908} sinks feet={GROUND}>
          <TallBox x={375} y={GROUND}>
            <box var="Model" x={466 - 375} y={362 - GROUND} />
          </TallBox>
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
