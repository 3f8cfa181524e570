/**
 * All contests between cities: banners over the darkened city, some alone in their row and some in
 * pairs.
 */

import { BrushText, CloseButton, Dot, MoreBelow, PaleText, Thing, Title } from '#pieces';
import { tagFor } from '#scene/tagFor';

const ContestBanner = tagFor('render.runtime.crossSvr.ContestBanner', 'box');

/**
 * The height is shared by the banner and its backing, while GAP is added to the row box and not to
 * the list: a row is 168 + 15 = 183 high, and the 15 below the banners is its spacing.
 */
const HEIGHT = 168;
const GAP = 15;
/**
 * Two halves take 686 of the 702, so the right one starts at 702 - 343 = 359 and 16 stay free
 * between them.
 */
const HALF = 343;
/**
 * The two lines flatten into one array of eight paths, index 0 being ui/contests/ladder.png and
 * index 7 ui/contests/guildWar.png; the row box gets the whole array as pictures.
 */
const BANNERS = [
  ...['ladder', 'ranked', 'championship', 'warGod'],
  ...['territories', 'raids', 'escort', 'guildWar'],
].map((name) => `ui/contests/${name}.png`);

interface BannerProps {
  name: string;
  x?: number;
  width: number;
}

const Banner = ({ name, x = 0, width }: BannerProps) => (
  <ContestBanner name={name} x={x} width={width} height={HEIGHT} mouseEnabled>
    <image name="imgBg" width={width} height={HEIGHT} />
    <BrushText name="labName" x={26} y={18} height={58} valign="middle" fontSize={46} />
    <PaleText name="labDesc" x={28} y={78} fontSize={23} />
    <list name="listRwd" x={26} y={110} width={170} height={48} repeatY={1} spaceX={6}>
      <Thing size={48} />
    </list>
    <Dot name="imgTip" x={width - 22} />
  </ContestBanner>
);

/**
 * The three banners of a row share its ground: whole covers 0 to 702, left 0 to 343 and right 359
 * to 702. A row should therefore show either whole or the pair, or they cover each other.
 */
export default (
  <view width={702} height={970} centerX={0} top={204} bottom={160} mouseThrough>
    <Title text="跨服战场" centerX={0} y={-82} />
    <CloseButton right={0} y={-88} width={72} height={72} />
    {/* Only the rows take taps: below the last one, a tap closes the window. */}
    <list var="listRifts" width={702} top={0} bottom={0} repeatX={1} vScrollBarSkin="" mouseThrough>
      <box pictures={BANNERS} width={702} height={HEIGHT + GAP}>
        <Banner name="whole" width={702} />
        <Banner name="left" width={HALF} />
        <Banner name="right" x={702 - HALF} width={HALF} />
      </box>
    </list>
    <MoreBelow var="imgNext" bottom={-65} />
  </view>
);
