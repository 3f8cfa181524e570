/** All fighters with the statuses on them, over the fight that goes on. */

import { FightSide, HeroHead, PaleText, Ribbon, Text, TipSheet } from '#pieces';

/**
 * Dims the fight and lists its fighters in two columns, own on the left and foes on the right,
 * with a sheet for details over their lower part. Side builds both columns; isFoe picks the field,
 * the x and the row's picture. The head ignores the mouse, so a press on it goes to the row. Eight
 * icons fit beside it: four take 4 × 46 + 3 × 12 = 220 of 236 pixels, and two rows take 95 of 98.
 * imgDeadTip has the same place as the icons.
 */
const Side = ({ isFoe }: { isFoe: boolean }) => (
  <list
    var={isFoe ? 'listFoe' : 'listSelf'}
    x={isFoe ? 385 : 10}
    y={178}
    width={355}
    height={1000}
    spaceY={8}
    selectEnable={false}
  >
    <box runtime="render.battle.runtime.RTFelowBuf" width={355} height={104} mouseEnabled>
      <image
        skin={isFoe ? 'ui/zhandou/row_foe.png' : 'ui/zhandou/row_own.png'}
        width={355}
        height={104}
      />
      <HeroHead name="boxGrid" size={84} x={10} y={10} mouseEnabled={false} />
      <list name="listBuffs" x={108} y={4} width={236} height={98} spaceX={12} spaceY={3}>
        <box runtime="render.battle.runtime.RTFightBufIcon" width={46} height={46}>
          <image name="icon" width={46} height={46} />
          <PaleText name="num" y={20} width={46} align="right" />
        </box>
      </list>
      <PaleText name="imgDeadTip" x={108} width={236} height={104} align="center" valign="middle" />
    </box>
  </list>
);

/**
 * imgBg takes the mouse, so presses do not reach the fight beneath. It follows the screen's edges
 * and goes beyond them, while the content keeps to a centred column of 750. boxDetail starts
 * hidden and comes after both lists, so it covers them once shown.
 */
export default (
  <view width={750} height={1334} top={0} bottom={0} left={0} right={0}>
    <image
      var="imgBg"
      skin="ui/baseImg/zhezhao1.png"
      alpha={0.72}
      left={-5}
      right={-5}
      top={-130}
      bottom={-5}
      mouseEnabled
    />
    <box var="dianjiquyu" width={750} centerX={0} top={0} bottom={0}>
      <image skin="ui/baseImg/zhezhao1.png" width={750} height={168} />
      <FightSide name="labSelfName" />
      <FightSide isFoe name="labTargetName" />
      <Side isFoe={false} />
      <Side isFoe />
      <box var="boxDetail" x={55} y={774} width={640} height={500} visible={false}>
        <TipSheet height={500} mouseEnabled />
        <Ribbon text="状态" isRed y={4} />
        <list var="listDetail" x={30} y={48} width={580} height={430} selectEnable={false}>
          <box runtime="render.battle.runtime.RTBufData" width={580} height={100}>
            <image name="imgIcon" y={10} width={72} height={72} />
            <Text name="labName" x={88} y={8} fontSize={27} bold />
            <Text
              name="labRestRound"
              y={12}
              width={576}
              align="right"
              fontSize={22}
              color="#b0480c"
            />
            <html name="labDesc" x={88} y={46} width={484} fontSize={24} color="#5c3b38" />
            <image name="line" skin="ui/baseImg/divider.png" width={580} />
          </box>
        </list>
      </box>
    </box>
  </view>
);
