/**
 * The way into the guild war: what comes next and when, what a guild needs for it, and against whom
 * it fights.
 */

import {
  BrushText,
  Dark,
  Foot,
  GoldText,
  Heading,
  Low,
  Page,
  PaleText,
  Row,
  Scene,
  Text,
} from '#pieces';

/**
 * Shows the map with the islands and a clock in a scene with its edge at 640, and below it one of
 * three things: the conditions for entering, the list of rivals, or a line that the guild is not
 * taking part. EDGE also places these three, so they follow when it changes. None of them starts
 * hidden although they share the same ground, so whoever fills the page must leave just one
 * visible. The button at the foot serves whichever is shown.
 */
const EDGE = 640;
/**
 * Size of a row, shared by the conditions and the rivals. Three rows with gaps of 12 make 3 * 84 +
 * 2 * 12 = 276, the height of listGuild. The texts in the rows repeat the 84 to centre themselves
 * and must be changed with it.
 */
const ROW = { width: 702, height: 84 };
/** The harbours of four guilds around the city, each in its season; the nearest is drawn last. */
const islands = [
  { kind: 3, season: 0, x: 244, y: 196, width: 262 },
  { kind: 0, season: 3, x: 30, y: 252, width: 186 },
  { kind: 0, season: 4, x: 536, y: 242, width: 186 },
  { kind: 0, season: 1, x: 512, y: 412, width: 214 },
  { kind: 0, season: 2, x: 26, y: 420, width: 214 },
];

/**
 * The inner box keeps to the scene's lower edge, so the islands stay together there if the scene
 * gets taller than 640. "kind" and "season" only choose an island's picture, as land3_0 for the
 * middle one; the rest is spread as its place. The three conditions stand 96 apart, at 52, 148 and
 * 244, and create the fields CBLabel0 to CBLabel2 and enrollCB0 to enrollCB2. Their boxes take no
 * taps: they report whether a condition is met and cannot be ticked by the player.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/clan_war/mapBg.jpg" edge={EDGE} title="公会战" grows>
        <box width={750} height={EDGE} bottom={0} mouseThrough>
          {islands.map(({ kind, season, ...place }) => (
            <image skin={`ui/clan_war/land${kind}_${season}.png`} {...place} />
          ))}
          <GoldText var="labMatch" x={500} width={224} y={128} align="right" fontSize={32} bold />
          <box x={235} y={480} width={280} height={128}>
            <Dark width={280} height={128} />
            <PaleText var="timeTitle" y={18} width={280} align="center" fontSize={24} />
            <GoldText var="time" y={52} width={280} align="center" fontSize={46} />
          </box>
        </box>
      </Scene>
    }
    tools={[
      { var: 'btnRankList', text: '排行', sign: 'rank' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <Low>
      <box var="boxEnroll" x={24} y={EDGE + 28} width={702} height={400}>
        <Heading text="比赛报名条件：" width={702} />
        {[0, 1, 2].map((at) => (
          <box y={52 + at * 96} {...ROW}>
            <Row {...ROW} />
            <Text var={`CBLabel${at}`} x={28} height={84} valign="middle" fontSize={28} />
            <checkBox
              var={`enrollCB${at}`}
              skin="ui/baseImg/checkbox.png"
              right={28}
              centerY={0}
              mouseEnabled={false}
            />
          </box>
        ))}
      </box>
      <box var="boxRivals" x={24} y={EDGE + 28} width={702} height={400}>
        <Heading text="比赛对手" width={702} />
        <list
          var="listGuild"
          y={52}
          width={702}
          height={276}
          repeatX={1}
          spaceY={12}
          selectEnable={false}
        >
          <box {...ROW}>
            <Row {...ROW} />
            <image name="harbour" x={22} y={4} width={88} height={76} />
            <Text name="clanName" x={130} height={84} valign="middle" fontSize={30} bold />
            <Text
              name="lev"
              right={28}
              height={84}
              valign="middle"
              align="right"
              fontSize={26}
              color="#8f4404"
            />
          </box>
        </list>
        <Text text="战场排序越靠前对手越强大" y={352} fontSize={23} color="#7a5140" />
      </box>
      <BrushText
        var="labNoEnrollTip"
        text="您的帮派未报名或没有分配到战区，请下次再来！"
        x={75}
        y={EDGE + 130}
        width={600}
        align="center"
        fontSize={40}
        color="#7a5140"
        wordWrap
      />
    </Low>
    <Foot gold={{ var: 'btnEnter', label: '报名' }} />
  </Page>
);
