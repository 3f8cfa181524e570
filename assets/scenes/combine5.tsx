/**
 * Where equipment is strengthened: the steel below it glows as far as it has been struck. Divine
 * weapons eat here, too.
 */

import {
  Dot,
  Foot,
  GoldButton,
  HangingTabs,
  Heading,
  HeroCell,
  JadeButton,
  Low,
  Medal,
  Page,
  PaleText,
  Ribbon,
  Scene,
  Smith,
  TallBox,
  Text,
} from '#pieces';

/**
 * Lays two ways of improving equipment over each other on one page, with hanging tabs to change
 * between them. The scene shows four worn pieces around the one being worked on, and the steel
 * under it; the paper holds the figures and the row of heroes. Parts of both ways occupy the same
 * places, so what is visible must be settled from outside whenever the tab changes. The cell size
 * given here is not the only number bound to it: two columns and their gap, 112 + 478 + 112, fill
 * the list's 702, and the selection frame of 124 reaches 6 beyond each edge.
 */
const CELL = 112;

/** What the hero wears in one of the four places. */
const WornCell = () => (
  <box runtime="render.forge.EquipComBox2" width={CELL} height={CELL}>
    <image name="place" width={CELL} height={CELL} />
    <box name="ctn" width={CELL} height={CELL} />
    <image
      name="selectBox"
      skin="ui/combine/img_zxxuanzhong.png"
      x={-6}
      y={-6}
      width={124}
      height={124}
      visible={false}
    />
    <scaleButton name="btnChange" x={-20} y={-20} width={64} height={64}>
      <image skin="ui/baseImg/medal_jade.png" x={10} y={10} width={44} height={44} />
      <image skin="ui/signs/swap.png" tint="#fff3d6" x={20} y={20} width={24} height={24} />
    </scaleButton>
    <Dot name="tip" x={96} y={-8} />
  </box>
);

/**
 * The given name becomes the var, not the node's name. The chevron is anchored in the middle of
 * the 44 × 72 button, so a scaleX of -1 turns it on the spot; anchored at its corner it would flip
 * out to the left of its position. The left arrow ends at 6 + 44 = 50 and the right one begins at
 * 700, which leaves 8 on either side of the hero list from 58 to 692.
 */
const Arrow = ({ name, x, turned }: { name: string; x: number; turned?: boolean }) => (
  <scaleButton var={name} x={x} y={892} width={44} height={72}>
    <image
      skin="ui/baseImg/chevron.png"
      x={22}
      y={36}
      anchorX={0.5}
      anchorY={0.5}
      scaleX={turned ? -1 : 1}
    />
  </scaleButton>
);

/**
 * The wide gap between the columns of worn pieces, from 136 to 614, holds the ring and its thing,
 * and EffboxOnce marks the middle of that thing: 269 + 44 + 62 = 375 and 224 + 42 + 60 = 326. The
 * steel is built up in layers, cold first, then soul, then heat, with the stars and the number
 * last so that they stay readable. Ten stars need 10 × 36 + 9 × 9 = 441 of 446, and each is
 * anchored in its middle, so scaling keeps it in place.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene
        var="imgStage"
        skin="ui/bgs/forge.jpg"
        edge={648}
        sinks
        hung={
          <HangingTabs
            var="tabChange"
            tabs={[
              { text: '强化', dot: 'dotQH' },
              { text: '铸灵', dot: 'dotZL' },
            ]}
          />
        }
      >
        <box var="EffboxLoop" x={375} y={600} />
        {/* He grows to the right, where his hammer leaves the equipment free. */}
        <TallBox x={140} y={648}>
          <Smith x={-52} y={-436} />
        </TallBox>
        <list
          var="listEquip"
          x={24}
          y={204}
          width={702}
          height={330}
          repeatX={2}
          repeatY={2}
          spaceX={478}
          spaceY={64}
          mouseThrough
        >
          <WornCell />
        </list>
        <box var="boxEqInfo" x={269} y={224} width={212} height={212}>
          <image var="imgRing" skin="ui/combine/ring.png" />
          <box var="boxThing" x={44} y={42} width={124} height={120} />
        </box>
        <box var="boxSteel" x={122} y={530} width={500} height={54}>
          <image skin="ui/combine/steel.png" />
          <image var="imgAdded" skin="ui/combine/steel_soul.png" alpha={0.45} />
          <image var="imgHeat" skin="ui/combine/steel_hot.png" />
          <list
            var="listLev"
            x={8}
            y={9}
            width={446}
            height={40}
            repeatX={10}
            repeatY={1}
            spaceX={9}
            mouseEnabled={false}
          >
            <box width={36} height={36}>
              <image name="star" x={18} y={18} width={36} height={36} anchorX={0.5} anchorY={0.5} />
            </box>
          </list>
          <PaleText
            var="Exp"
            width={470}
            height={52}
            align="center"
            valign="middle"
            fontSize={28}
            bold
          />
        </box>
        <box var="EffboxOnce" x={375} y={326} />
        <Ribbon var="labName" />
      </Scene>
    }
  >
    <Low>
      <list var="listAttrs" x={40} y={692} width={400} height={100} repeatX={1} spaceY={0}>
        <box width={400} height={50}>
          <Text name="name" height={50} valign="middle" fontSize={28} color="#7a5140" />
          <Text
            name="now"
            x={96}
            width={116}
            height={50}
            align="right"
            valign="middle"
            fontSize={32}
            color="#4e2a26"
            bold
          />
          <image name="arrow" skin="ui/baseImg/arrow.png" x={226} y={13} width={24} height={24} />
          <Text
            name="next"
            x={264}
            height={50}
            valign="middle"
            fontSize={36}
            color="#1c6b40"
            bold
          />
        </box>
      </list>
      <Text
        var="labHint"
        x={40}
        y={692}
        width={400}
        height={100}
        valign="middle"
        wordWrap
        fontSize={26}
      />
      <Medal var="reinforce" sign="master" text="大师" isOnPaper x={442} y={692} />
      <Medal var="btnReset1" sign="reset" text="重置" isOnPaper x={540} y={692} />
      <Medal var="btnRule" sign="rules" text="规则" isOnPaper x={638} y={692} />

      <Heading text="上阵伙伴" x={24} y={816} width={560} />
      <JadeButton var="btnHeroSwitch" label="副将" x={598} y={802} width={128} height={64} />
      <Arrow name="arrL" x={6} turned />
      <list var="listHero" x={58} y={872} width={634} height={128} repeatY={1} spaceX={3}>
        <HeroCell runtime="render.forge.CardMakeEquip" />
      </list>
      <Arrow name="arrR" x={700} />
    </Low>
    <Foot
      costs={['boxCost1', 'boxCost2']}
      jade={{ var: 'btnQuickUp', label: '一键强化', dot: 'tipQuickUp' }}
      gold={{ var: 'btnUp', label: '强化', dot: 'tipUp' }}
    />
    <box var="boxZLBtn" width={750} height={188} bottom={116}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={-1000}
        right={-1000}
        top={0}
        bottom={0}
        mouseEnabled
      />
      <PaleText
        var="labSNum"
        x={26}
        y={18}
        width={280}
        height={42}
        align="center"
        valign="middle"
        fontSize={25}
      />
      <PaleText
        var="labZL"
        x={326}
        y={18}
        width={400}
        height={42}
        align="center"
        valign="middle"
        fontSize={25}
        color="#8ce0fa"
      />
      <JadeButton var="btnfixsoul" label="选择材料" x={26} y={81} width={280} height={78}>
        <Dot var="tipFix" x={260} y={-6} />
      </JadeButton>
      <GoldButton var="btnbreak" label="铸灵" labelSize={34} x={326} y={75} width={400} height={86}>
        <Dot var="tipBreak" x={380} y={-6} />
      </GoldButton>
    </box>
    <PaleText
      var="labCost"
      width={750}
      height={42}
      align="center"
      valign="middle"
      bottom={244}
      fontSize={25}
    />
  </Page>
);
