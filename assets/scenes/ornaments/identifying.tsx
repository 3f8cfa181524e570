/**
 * The page on which an ornament's values are moved: five flowers on the water answer, one for each
 * attribute.
 */

import { Foot, LitRow, OrnamentLine, Text } from '#pieces';
import { TenTimes } from './tenTimes';

/**
 * Lays out the page with a row of five flowers, one base attribute, and up to four random ones in
 * view, over a foot with save and draw buttons. The whole page starts hidden and has to be shown
 * by whoever opens it.
 */
const WIDTH = 702;
const HEIGHT = 72;
const SIZES = [28, 31, 23] as const;

/**
 * Only isBase tells the two lists' rows apart, through the lit ground. The line is 10 in from both
 * sides: 702 - 20 = 682.
 */
const Attribute = ({ isBase }: { isBase?: boolean }) => (
  <box width={WIDTH} height={HEIGHT}>
    <LitRow isLit={isBase} width={WIDTH} height={HEIGHT} />
    <OrnamentLine name="line" x={10} width={WIDTH - 20} height={HEIGHT - 2} sizes={SIZES} />
  </box>
);

/**
 * The second list continues the first one's rhythm: 530 + 72 + 12 = 614. Its height is four times
 * 72 + 12. The flowers take no touches.
 */
export const Identifying = () => (
  <box var="boxjd" width={750} top={0} bottom={0} mouseThrough visible={false}>
    <list
      var="Anilist"
      x={36}
      y={318}
      width={690}
      height={140}
      repeatX={5}
      repeatY={1}
      spaceX={32}
      mouseEnabled={false}
    >
      <box width={110} height={140}>
        <image name="flower" x={9} y={60} />
        <image name="resultImg" x={55} y={40} anchorX={0.5} anchorY={0.5} />
      </box>
    </list>
    <list var="JDbaselist" x={24} y={530} width={WIDTH} height={HEIGHT} repeatX={1}>
      <Attribute isBase />
    </list>
    <list
      var="JDsjlist"
      x={24}
      y={614}
      width={WIDTH}
      height={4 * 84}
      repeatX={1}
      repeatY={4}
      spaceY={12}
    >
      <Attribute />
    </list>
    <Text text="保存后，变化才会生效" y={966} width={750} align="center" color="#7a5140" />
    <Foot
      costs={['boxCost7']}
      jade={{ var: 'JDsave', label: '保存', dot: 'saveTip' }}
      gold={{ var: 'BtnJD', label: '鉴定' }}
    />
    <TenTimes var="checkJD" label="鉴定十次" />
  </box>
);
