/**
 * The ranked season: one's own lantern in the night, how far it is to the next one, and what
 * belongs to the season.
 */

import {
  Dot,
  GoldButton,
  GoldText,
  Heading,
  Lantern,
  Low,
  Medal,
  Page,
  PaleText,
  Ribbon,
  RichText,
  Scene,
  Text,
  Thing,
} from '#pieces';

/**
 * Sets a scene with the player's grade above a sheet with rewards, six medals and the matches
 * left, while the button that seeks a match sits on the bar. EDGE is the scene's edge and also the
 * height of boxAimLevInfo. What lies in Low counts from the top of the page in plain numbers,
 * beginning at 880, so another EDGE does not move it along. Parts with var are fields of the view;
 * those with name, as in boxNextLev, are looked up inside their box.
 */
const EDGE = 860;

/**
 * From left to right as they stand on the paper, at x = 20 + at * 123: the first at 20, the sixth
 * at 635. A seventh would begin at 758, beyond the 750 of the page, so one more needs a smaller
 * step. "as const" keeps each sign a literal type instead of a plain string when it is spread into
 * Medal.
 */
const medals = [
  { var: 'btnFmt', text: '布阵', sign: 'lineup' },
  { var: 'btnRwdInfo', text: '段位奖励', sign: 'rewards' },
  { var: 'btnChlgRcd', text: '战斗记录', sign: 'record' },
  { var: 'btnSeasonRst', text: '赛季战绩', sign: 'statistics' },
  { var: 'btnSeasonTop', text: '赛季名人', sign: 'champions' },
  { var: 'btnLevIntro', text: '规则', sign: 'rules' },
] as const;

/**
 * boxAimLevInfo and boxMaxLevInfo share one strip: the bar to the next grade begins at 700, the
 * other text at 690. The second starts hidden; whoever shows it must hide the first, or they
 * overlap. The lower bar, prgDowLev, belongs to neither and stays. boxAimLevInfo spans the whole
 * scene and is drawn after the lantern and two medals, so without mouseThrough it would catch
 * their taps. The hBox sets its words side by side, so a longer number pushes on what follows it.
 */
export default (
  <Page
    scene={
      <Scene
        skin="ui/bgs/ranked.jpg"
        edge={EDGE}
        sinks
        hung={
          <>
            <GoldText var="labSeason" x={24} y={112} fontSize={28} />
            <PaleText var="labDate" x={24} y={150} fontSize={24} />
            <PaleText text="我的排名" right={24} y={112} fontSize={24} />
            <GoldText var="labMyRank" right={24} y={142} fontSize={42} />
          </>
        }
      >
        <Lantern var="boxLevEff" x={210} y={216} />
        <Medal var="btnCombatWord" text="战前宣言" sign="share" x={14} y={536} />
        <Medal var="btnTask" text="王者之证" sign="winner" x={640} y={536} />
        <Ribbon var="RankName" isRed y={618} />
        <box var="boxAimLevInfo" width={750} height={EDGE} mouseThrough>
          <image skin="ui/signs/upgrade.png" tint="#ffe59e" x={56} y={698} width={38} height={38} />
          <progressBar
            var="prgUpLev"
            skin="ui/baseImg/bar.png"
            x={110}
            y={700}
            width={450}
            height={34}
          />
          <PaleText
            var="labPoints"
            x={110}
            y={700}
            width={450}
            height={32}
            align="center"
            valign="middle"
            fontSize={24}
            bold
          />
          <box var="boxNextLev" x={584} y={652} width={140} height={140}>
            <image name="icon" x={22} width={96} height={96} />
            <PaleText name="name" y={98} width={140} align="center" fontSize={24} />
          </box>
          <RichText
            var="labUpLevDesc"
            y={652}
            width={750}
            align="center"
            fontSize={26}
            color="#fff5e3"
          />
        </box>
        <GoldText
          var="boxMaxLevInfo"
          y={690}
          width={750}
          align="center"
          fontSize={36}
          visible={false}
        />
        <image skin="ui/signs/defence.png" tint="#9cc8ff" x={58} y={756} width={32} height={32} />
        <progressBar
          var="prgDowLev"
          skin="ui/baseImg/bar_blue.png"
          x={110}
          y={762}
          width={450}
          height={20}
        />
        <PaleText
          text="护段积分，输了先扣它"
          x={110}
          y={792}
          width={450}
          align="center"
          color="#cfc4ea"
        />
      </Scene>
    }
    onBar={
      <GoldButton
        var="btnFindTarget"
        label="匹配"
        x={24}
        y={16}
        width={526}
        height={84}
        labelSize={36}
      />
    }
  >
    <Low>
      <Heading text="首达奖励" x={24} y={880} />
      <RichText var="labLevRwdDesc" x={300} y={886} width={426} align="right" fontSize={23} />
      <list var="listLevRwd" x={30} y={934} width={500} height={84} repeatY={1} spaceX={14}>
        <Thing />
      </list>
      <GoldButton var="btnGetLevRwd" label="领取" x={566} y={941} width={160} height={70}>
        <Dot var="imgTipLevRwd" x={140} y={-6} />
      </GoldButton>
      {medals.map((medal, at) => (
        <Medal {...medal} isOnPaper x={20 + at * 123} y={1040} />
      ))}
      <hBox y={1146} height={64} centerX={0} align="middle">
        <Text text="匹配次数：" fontSize={25} bold />
        <Text var="labChlgT" fontSize={25} bold />
        <Text text="（剩余购买次数：" fontSize={25} color="#7a5140" />
        <Text var="labChlgTByYB" fontSize={25} color="#7a5140" />
        <scaleButton var="btnBuyChlgT" width={72} height={64}>
          <image skin="ui/baseImg/btn_add.png" x={10} y={10} width={44} height={44} />
        </scaleButton>
      </hBox>
    </Low>
  </Page>
);
