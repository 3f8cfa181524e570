/** What a summon can bring, with the share of each. */

import { Stars } from './heroes';
import { PaleText, RichText, Text } from './texts';

/**
 * Lays out the heroes of one star count as a grid of cells under a title and a line of text.
 * `StarChances` gives its list one `Chance` as the cell to repeat, and the cell's parts are found
 * by `name`. This width sets the grid: 4 * 124 + 3 * 20 = 556, the width of the list.
 */
const WIDTH = 124;

/** Somebody or something with its share below. */
export const Chance = () => (
  <box runtime="render.summon.runtime.ChanceGrid" width={WIDTH} height={156}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={WIDTH} height={WIDTH} />
    <image name="icon" x={8} y={8} width={108} height={108} />
    <image name="ziZhi" x={7} y={7} width={46} height={27} />
    <image name="heXin" skin="ui/baseImg/heXin.png" x={56} y={6} width={28} height={28} />
    <PaleText name="cur" text="本期" right={8} y={66} color="#ffd76a" visible={false} />
    <image name="camp" x={5} y={64} width={28} height={28} />
    <PaleText name="patch" text="碎片" right={8} y={6} visible={false} />
    <PaleText name="num" right={8} y={66} />
    <Stars name="star" centerX={0} y={95} />
    <Text name="oppo" y={126} width={WIDTH} align="center" fontSize={22} bold />
  </box>
);

/**
 * The index is the number of stars, so the empty first entry only keeps 1 to 5 in step. For `star`
 * 3 the title reads 【3星伙伴】.
 */
const NAMES = ['', '1星伙伴', '2星伙伴', '3星伙伴', '4星伙伴', '5星伙伴'];

/** All heroes of so many stars, below what they have together. */
export const StarChances = ({ star }: { star: number }) => (
  <box var={`boxStar${star}`} width={622} height={220} mouseThrough>
    <Text text={`【${NAMES[star]}】`} width={622} align="center" fontSize={26} bold />
    <RichText var={`labDesc${star}`} x={90} y={36} width={442} fontSize={22} wordWrap={false} />
    <list
      var={`listStar${star}`}
      x={33}
      y={72}
      width={556}
      height={156}
      repeatX={4}
      spaceX={20}
      spaceY={10}
    >
      <Chance />
    </list>
  </box>
);
