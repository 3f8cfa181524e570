/**
 * The endless trial: how far one has come today, what it has brought, and who has come farthest.
 */

import { Foot, Heading, Low, Page, Podium, Row, Scene, Text, Thing } from '#pieces';

/**
 * The scene's lower end; the first line of counts follows 24 below it. The places from 664 on are
 * plain numbers and don't move with it.
 */
const EDGE = 640;

/**
 * The property is renamed to field because var is a reserved word and can't name a variable. The
 * hBox sets its three texts one after the other, so the unit moves along when the number grows
 * longer.
 */
const Count = ({ var: field, word, x, y }: { var: string; word: string; x: number; y: number }) => (
  <hBox x={x} y={y} height={46} space={12} align="middle">
    <Text text={word} fontSize={25} color="#7a5140" />
    <Text var={field} fontSize={36} bold color="#4e2a26" />
    <Text text="波" fontSize={25} color="#7a5140" />
  </hBox>
);

export default (
  <Page
    scene={
      <Scene skin="ui/bgs/moonStairs.jpg" edge={EDGE} grows title="无尽试炼">
        <Podium var="boxTop" bottom={8} />
      </Scene>
    }
    tools={[
      { var: 'btnRwd', sign: 'rewards', text: '奖励', dot: 'imgTipRwd' },
      { var: 'btnSupport', sign: 'helper', text: '助战', dot: 'imgTipFriend' },
      { var: 'btnXGShop', sign: 'packs', text: '限购', dot: 'tipXGShop' },
      { var: 'btnIntro', sign: 'rules', text: '规则' },
    ]}
  >
    <Low>
      <Count var="labTodayTopFloor" word="今日最高" x={40} y={664} />
      <Count var="labTopFloor" word="历史最高" x={400} y={664} />
      <Count var="labStartFloor" word="今日起点" x={40} y={720} />
      <Count var="labTodayFloor" word="今日通过" x={400} y={720} />
      <Heading text="今日奖励" note="过一波，多一份" x={24} y={778} />
      <list var="listTodayRwd" centerX={0} y={826} height={108} repeatY={1} spaceX={24}>
        <Thing size={108} />
      </list>
      <box var="boxRank" x={24} y={968} width={702} height={64} mouseEnabled>
        <Row width={702} height={64} />
        <Text text="我的排名" x={22} y={16} fontSize={26} color="#7a5140" />
        <Text var="labRank" x={146} y={12} fontSize={32} bold color="#8f4404" />
        <Text
          var="labRankDetail"
          text="查看排行 ›"
          y={16}
          width={680}
          align="right"
          fontSize={26}
          bold
          color="#1c6b70"
        />
      </box>
    </Low>
    <Foot gold={{ var: 'btnCha', label: '挑战', dot: 'imgTipFight' }} />
  </Page>
);
