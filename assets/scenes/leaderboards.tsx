/** All golden lists on the palace wall, each with its first one before it. */

import { BrushText, Dot, GoldText, Page, PaleText, Scene, SpreadingList, TallBox } from '#pieces';

/**
 * Fills a wall with a two-column list in which each cell shows a board's title, the figure of its
 * first player on a pedestal, and his name and value. The cell is a template that the list
 * repeats, so its parts go by name and not by var. Two cells of 346 make up the list's width of
 * 692, with no gap between them.
 */
const CELL = { width: 346, height: 336 };

/**
 * The silk is held by top and bottom: 250 high in a cell of 336, it stretches if the box named
 * tall gets higher, while the first player stays 6 above the bottom. Pedestal and model share the
 * point (173, 224) and have to be moved together.
 */
export default (
  <Page
    scene={<Scene skin="ui/bgs/leaderboards.jpg" edge={1218} grows />}
    tools={[
      { var: 'btnVideo', text: '录像', sign: 'film', dot: 'imgTipVideo' },
      { var: 'btnCross', text: '跨服榜', sign: 'allCities' },
    ]}
  >
    <SpreadingList
      var="listBoard"
      x={29}
      top={188}
      bottom={122}
      width={692}
      repeatX={2}
      vScrollBarSkin=""
    >
      <box {...CELL}>
        <box name="tall" {...CELL}>
          <image skin="ui/leaderboards/silk.png" x={13} top={0} bottom={86} />
          <BrushText
            name="title"
            y={26}
            width={346}
            align="center"
            fontSize={50}
            color="#9a1628"
            stroke={5}
            strokeColor="#fff2b8"
          />
          <box
            name="first"
            runtime="render.runtime.runtime.PodiumPlace"
            bottom={6}
            width={346}
            height={330}
          >
            <TallBox x={173} y={224}>
              <image
                skin="ui/baseImg/pedestal1.png"
                y={-20}
                anchorX={0.5}
                scaleX={0.7}
                scaleY={0.62}
              />
            </TallBox>
            <TallBox name="model" x={173} y={224} scaleX={0.44} scaleY={0.44} />
            <image skin="ui/baseImg/dark.png" x={20} y={270} width={306} height={46} />
            <PaleText name="name" x={34} y={270} height={46} valign="middle" fontSize={24} bold />
            <GoldText name="value" right={34} y={270} height={46} valign="middle" fontSize={23} />
          </box>
          <Dot name="dot" x={306} y={0} />
        </box>
      </box>
    </SpreadingList>
  </Page>
);
