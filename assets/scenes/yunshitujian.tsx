/** The book of all fates. */

import { FateCell, MoreBelow, Page, PaleText, Scene } from '#pieces';

/**
 * Shows the fates in a scrolling grid of five columns, stretched between the title picture and the
 * page's foot so that taller screens show more rows.
 */
const EDGE = 192;

/**
 * Four gaps of 36 leave 684 - 144 = 540, or 108 for each of the five cells.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/stars.jpg" edge={EDGE} top={0} title="命格图鉴">
        <PaleText text="每颗星都有人认领" x={38} y={128} fontSize={25} color="#e0c8f0" />
      </Scene>
    }
  >
    <list
      var="FateList"
      x={33}
      top={EDGE + 30}
      bottom={130}
      width={684}
      repeatX={5}
      spaceX={36}
      spaceY={22}
      vScrollBarSkin=""
    >
      <FateCell named />
    </list>
    <MoreBelow var="imgTipDown" bottom={120} />
  </Page>
);
