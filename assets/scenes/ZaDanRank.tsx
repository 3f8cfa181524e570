/** Who smashes most eggs: the best three in the light, the player himself below all. */

import {
  Medal,
  Medals,
  MoreBelow,
  Page,
  PaleText,
  Podium,
  RankRow,
  Scene,
  TimeLeft,
} from '#pieces';

/**
 * Here the picture ends and the ladder begins. The podium hangs from it at 560 - 334 = 226 and the
 * list starts 18 below it at 578, so a change moves them together.
 */
const EDGE = 560;

/**
 * labtime and labtitle lie on the same spot and are meant to take turns. The player's own row
 * stands outside the list, so it stays in sight while the others scroll.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/bestThree.jpg" top={0} edge={EDGE} title="彩蛋榜">
        <box var="boxTime" x={46} y={112} width={300} height={46}>
          <TimeLeft var="labtime" />
        </box>
        <PaleText var="labtitle" text="已停榜" x={46} y={118} fontSize={26} bold />
        <Medals side="right" top={0}>
          <Medal var="btnIntro" sign="rules" text="规则" />
          <Medal var="btnrank" sign="rewards" text="奖励" />
        </Medals>
        <Podium var="podium" y={EDGE - 334} />
      </Scene>
    }
  >
    <list
      var="ListLadder"
      x={24}
      top={EDGE + 18}
      bottom={238}
      width={726}
      repeatX={1}
      spaceY={10}
      vScrollBarSkin=""
    >
      <RankRow runtime="render.runtime.relic.RelicRankCell" />
    </list>
    <MoreBelow var="imgArrowLadder" bottom={228} />
    <RankRow var="rowOwn" isOwn x={24} bottom={130} />
  </Page>
);
