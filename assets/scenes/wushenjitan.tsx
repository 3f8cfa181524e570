/**
 * The war god's altar: a stone for each job burns when it is chosen, and takes six offerings at a
 * time.
 */

import {
  BAR,
  BEYOND,
  Dot,
  GoldButton,
  JadeButton,
  Page,
  PaleText,
  RichText,
  Scene,
  Text,
  Thing,
  Ware,
} from '#pieces';

/**
 * Bottom of the scene and base for the rows below it. The stones end at 150 + 270 = 420, so 6
 * remain under them.
 */
const EDGE = 426;
/**
 * Height of the bar with the buttons, which stands on top of BAR; its contents are placed within
 * these 152.
 */
const FOOT = 152;

/**
 * The job and the place of a stone are separate on purpose of the layout: the tank has job 0 but
 * stands third, so neither number can be worked out from the other.
 */
interface StoneProps {
  name: string;
  /**
   * Completes the field names, so job 2 gives stone2, lev2 and dot2. It must be unique, or two
   * stones would claim the same fields.
   */
  job: number;
  /**
   * Place from the left, counted from 0: x is 36 + at * 176, so 3 gives 564, and the stone ends at
   * 714, 36 before the right side.
   */
  at: number;
  text: string;
  /**
   * File name without its ending, looked up in ui/wushenjtUI.
   */
  sign: string;
}

/** The fields are numbered by the jobs. */
const Stone = ({ name, job, at, text, sign }: StoneProps) => (
  <scaleButton var={name} x={36 + at * 176} y={150} width={150} height={270}>
    <image
      var={`stone${job}`}
      skin="ui/warGod/stone.png"
      x={10}
      y={238}
      width={130}
      height={238}
      anchorY={1}
    />
    <image skin={`ui/wushenjtUI/${sign}.png`} x={43} y={96} width={64} height={64} />
    <PaleText var={`lev${job}`} y={166} width={150} align="center" fontSize={26} bold />
    <PaleText text={text} y={232} width={150} align="center" fontSize={26} bold />
    <Dot var={`dot${job}`} x={108} y={66} />
  </scaleButton>
);

/**
 * The hBox sets the three texts one after another, so a longer name or number pushes the next one
 * along. Three gains take 3 * 230 + 2 * 4 = 698 of the list's 700.
 */
const Gain = () => (
  <hBox width={230} height={40} space={8} align="middle">
    <Text name="name" fontSize={25} />
    <Text name="now" fontSize={27} bold />
    <Text name="next" fontSize={27} bold color="#1c6b40" />
  </hBox>
);

/**
 * In the foot, btnRefresh and btnRefresh2 have the same place, so one has to be hidden while the
 * other is in use. boxPriv, from 252 to 726, covers btnAll completely and comes after it, so
 * btnAll can be seen only while boxPriv is hidden. A stone's image is anchored at its bottom, so
 * its foot stays at 238 if its height changes.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/bgs/warGodAltar.jpg" edge={EDGE} shares feet={0} title="武神祭坛">
        <Stone name="btnzhanshi" job={1} at={0} text="战士" sign="img_jstzhan" />
        <Stone name="btnfashi" job={2} at={1} text="法师" sign="img_jsfa" />
        <Stone name="btntanke" job={0} at={2} text="坦克" sign="img_jsta" />
        <Stone name="btnfuzhu" job={3} at={3} text="辅助" sign="img_jstfu" />
      </Scene>
    }
    tools={[
      { var: 'btnSP', text: '特权商店', sign: 'shop' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <list var="listAttr" x={30} y={EDGE + 18} width={700} height={40} repeatX={3} spaceX={4}>
      <Gain />
    </list>
    <progressBar
      var="barProg"
      skin="ui/baseImg/bar_red.png"
      x={24}
      y={EDGE + 68}
      width={702}
      height={40}
    />
    <PaleText
      var="labProg"
      x={24}
      y={EDGE + 68}
      width={702}
      height={40}
      align="center"
      valign="middle"
      fontSize={26}
      bold
    />
    <list
      var="listWorship"
      x={29}
      y={EDGE + 124}
      width={692}
      height={430}
      repeatX={3}
      spaceX={8}
      spaceY={12}
    >
      <Ware />
    </list>
    <box width={750} height={FOOT} bottom={BAR}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={BEYOND}
        right={BEYOND}
        top={0}
        bottom={0}
        mouseEnabled
      />
      <RichText var="htmlDesc" x={24} y={14} width={226} height={36} fontSize={22} />
      <JadeButton var="btnRefresh" label="换一批" x={22} y={58} width={216} height={78} />
      <JadeButton var="btnRefresh2" x={22} y={58} width={216} height={78} />
      <GoldButton
        var="btnAll"
        label="一键献上"
        x={326}
        y={40}
        width={400}
        height={86}
        labelSize={34}
      />
      <box var="boxPriv" x={252} y={10} width={474} height={132}>
        <image skin="ui/baseImg/dark.png" width={474} height={132} />
        <PaleText text="祭坛特权 · 一键献上" x={18} y={10} fontSize={24} bold />
        <list var="listPrivRwd" x={18} y={46} width={260} height={72} repeatY={1} spaceX={10}>
          <Thing size={72} />
        </list>
        <GoldButton var="btnCharge" x={292} y={34} width={168} height={78} />
      </box>
    </box>
  </Page>
);
