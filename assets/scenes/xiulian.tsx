/** A visit: one of the ladies in her own trade, who listens, answers and takes presents. */

import {
  Bubble,
  Foot,
  GoldText,
  JadeButton,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Ribbon,
  Scene,
  TallBox,
  Text,
} from '#pieces';

/**
 * Sets a lady's figure in a tall scene, with the choice of ladies, medals, news and her speech
 * around it, and puts the presents and the tea for visits on the paper below. EDGE is where the
 * scene ends, and it is also the height of the box that holds her. The figure and the areas that
 * can be touched are measured from FEET, so they move together when that changes. Her feet at 1040
 * lie 240 below the edge, out of sight.
 */
const EDGE = 800;
/** Where she stands: the paper hides her from the hips down. */
const FEET = 1040;
/**
 * So far from the middle, between the news and the medals: a staff in her hand keeps clear of
 * these.
 */
const ASIDE = 8;

/**
 * LayaAir's List looks in a cell for a child called selectBox and shows it just for the selected
 * one, so that name has to stay. The ring is drawn after the icon to lie over it, and medal, icon
 * and ring share the same middle, x 48.
 */
const Head = () => (
  <box width={96} height={118} mouseEnabled>
    <image skin="ui/baseImg/medal_ink.png" x={7} y={2} width={82} height={82} />
    <image name="icon" x={14} y={6} width={68} height={68} />
    <image name="selectBox" skin="ui/baseImg/ring.png" x={2} y={-3} width={92} height={92} />
    <PaleText name="labName" y={88} width={96} align="center" fontSize={24} bold />
  </box>
);

/** Who has given what of late. */
const Given = () => (
  <box width={180} height={50}>
    <image name="lev" y={11} height={28} />
    <PaleText name="level" y={11} width={44} height={28} align="center" valign="middle" />
    <PaleText
      name="desc"
      x={52}
      width={140}
      height={50}
      valign="middle"
      fontSize={22}
      leading={0}
    />
  </box>
);

/**
 * Frame, icon and mark are all centred on 62, 58, so the mark reaches 4 above the cell. The name
 * is 140 wide in a cell of 124 and sticks out by 8 on both sides, which the list's gap of 65
 * allows for. As in Head, the list itself switches selectBox.
 */
const Present = () => (
  <box width={124} height={150} mouseEnabled>
    <image name="frame" skin="ui/baseImg/icon1.png" x={8} y={4} width={108} height={108} />
    <image name="icon" x={17} y={13} width={90} height={90} />
    <image name="selectBox" skin="ui/baseImg/chosen.png" x={0} y={-4} width={124} height={124} />
    <PaleText name="num" right={18} y={80} fontSize={24} bold />
    <Text name="name" x={-8} y={122} width={140} align="center" fontSize={23} />
  </box>
);

/** Where she can be touched: each answers with a gesture of its own. */
const Touch = ({ name, ...place }: { name: string; y: number; height: number; width: number }) => (
  <box name={name} centerX={0} mouseEnabled {...place} />
);

/**
 * The touch areas follow one another without overlapping, so a tap belongs to one of them: head
 * 340 to 640, shoulder to 700, hand to 760, foot to 820. The last 20 of the foot lie beyond the
 * scene's edge at 800. The box around them lets the mouse through elsewhere and is anchored at its
 * bottom middle, so scaling it keeps her standing on the edge. The shade behind vBox is 212 by 184
 * for a list of 200 by 176, a rim of 6 at the sides and 4 above and below. boxtext is anchored at
 * its middle, so it stays centred on 526 while the time changes its width.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgRes1" skin="ui/bgs/maid1.jpg" edge={EDGE} grows>
        <TallBox
          var="vClick"
          centerX={ASIDE}
          bottom={0}
          width={750}
          height={EDGE}
          anchorX={0.5}
          anchorY={1}
          mouseThrough
        >
          <box name="model" x={375} y={FEET} />
          <Touch name="head" y={FEET - 700} width={320} height={300} />
          <Touch name="shoulder" y={FEET - 400} width={300} height={60} />
          <Touch name="hand" y={FEET - 340} width={380} height={60} />
          <Touch name="foot" y={FEET - 280} width={240} height={60} />
          <box var="AniBox" x={375} y={FEET - 420} />
        </TallBox>
        <list var="tabMaid" x={8} y={112} width={96} height={360} repeatX={1} spaceY={4}>
          <Head />
        </list>
        <Medals side="right">
          <Medal var="btnContribute" sign="rank" text="排行" />
          <Medal var="btnIntro" sign="rules" text="规则" />
        </Medals>
        <box var="boxattr" x={626} y={366} width={116} height={146} mouseEnabled>
          <box var="effbox" x={58} y={58} scaleX={1.2} scaleY={1.2} />
          <GoldText var="lablev" y={38} width={116} align="center" fontSize={34} />
          <image var="boxexp" skin="ui/baseImg/cost.png" x={10} y={108} width={96} height={34}>
            <PaleText var="labexp" x={-22} y={4} width={140} align="center" fontSize={22} />
          </image>
        </box>
        <Medals side="right" top={500}>
          <Medal var="imgLeft" sign="training" text="出游" dot="imgTipTrain" />
          <Medal var="imgRight" sign="sweets" text="喜好" />
        </Medals>

        <box var="boxspe" x={12} bottom={252} width={226} height={60}>
          <image var="imgdi" skin="ui/baseImg/cost.png" width={226} height={60} />
          <image
            var="imgspe"
            skin="ui/signs/crown.png"
            tint="#ffce62"
            x={8}
            y={15}
            width={30}
            height={30}
          />
          <image name="lev" x={42} y={16} height={28} />
          <PaleText
            name="level"
            x={42}
            y={16}
            width={44}
            height={28}
            align="center"
            valign="middle"
          />
          <GoldText name="desc" x={92} width={130} height={60} valign="middle" fontSize={22} />
        </box>
        <image
          skin="ui/baseImg/shade.png"
          x={6}
          bottom={64}
          width={212}
          height={184}
          alpha={0.75}
        />
        <list var="vBox" x={12} bottom={68} width={200} height={176} repeatX={1} spaceY={12}>
          <Given />
        </list>
        <Bubble var="labdesc" tail="down" x={120} y={150} width={222} />
        <Bubble var="labdesc1" tail="down" x={362} y={150} width={222} />
        <Ribbon var="labName" />
      </Scene>
    }
  >
    <Low>
      <Text var="labmeiren" y={838} width={750} align="center" fontSize={24} color="#7a5140" />
      <list var="listItem" x={29} y={874} width={700} height={150} repeatY={1} spaceX={65}>
        <Present />
      </list>
      <Foot
        tall
        gold={{ var: 'btnUpgrade', label: '赠送', dot: 'upTip' }}
        jade={{ var: 'btnHurry', label: '加速' }}
      />
      <JadeButton var="btnbuy" label="购买体力" x={26} y={1111} width={280} height={78} />
      <hBox x={27} y={1046} height={46} space={8} align="middle">
        <image skin="ui/signs/tea.png" tint="#8fe0d4" width={34} height={34} />
        <PaleText text="体力" fontSize={25} />
        <PaleText var="labcnt" fontSize={27} bold />
        <scaleButton var="btnadd" width={72} height={72}>
          <image skin="ui/baseImg/btn_add.png" x={14} y={14} width={44} height={44} />
        </scaleButton>
      </hBox>
      <hBox var="boxtext" y={1046} x={526} anchorX={0.5} height={46} space={10} align="middle">
        <PaleText text="下一壶茶" fontSize={24} />
        <PaleText var="labTime" fontSize={27} bold />
      </hBox>
    </Low>
  </Page>
);
