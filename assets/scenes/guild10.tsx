/**
 * A member's day for his guild: what he does fills its teapot, and each pot strengthens all of his
 * heroes.
 */

import {
  Dot,
  GoldButton,
  JadeButton,
  MoreBelow,
  Page,
  PaleText,
  Row,
  Scene,
  Text,
  Thing,
} from '#pieces';

/**
 * Sets only the edge of the picture. The parts below have fixed places, the first at 478, so a new
 * edge means moving them too.
 */
const EDGE = 454;
/**
 * Leaves 24 on each side of a page 750 wide.
 */
const WIDTH = 702;
/**
 * Three cells fill the line exactly: 3 * 226 + 2 * 12 = 702, which is `WIDTH`. Change the cell and
 * the list's `spaceX` together.
 */
const ATTR = { width: 226, height: 44 };
const TASK = { width: WIDTH, height: 84 };

/**
 * Two pairs share a place here, and nothing starts hidden. `done` has the size of `ground` and is
 * drawn over it; `tick` (590 to 630) has the same middle, 610, as the button `go` (530 to 690).
 * Whoever fills a row has to choose one of each pair.
 */
const Task = () => (
  <box {...TASK}>
    <Row name="ground" {...TASK} />
    <Row name="done" kind="pale" {...TASK} />
    <Text name="title" x={20} y={12} fontSize={27} bold />
    <progressBar name="bar" skin="ui/baseImg/bar_jade.png" x={20} y={52} width={230} height={16} />
    <Text name="count" x={262} y={46} color="#7a5140" />
    <image
      name="leaf"
      skin="ui/signs/leaf.png"
      tint="#3f8a3c"
      x={366}
      y={24}
      width={34}
      height={34}
    />
    <Text
      name="points"
      x={408}
      width={90}
      height={84}
      valign="middle"
      fontSize={28}
      bold
      color="#1c6b40"
    />
    <JadeButton name="go" label="前往" x={530} y={7} width={160} height={70} />
    <image name="tick" skin="ui/baseImg/had.png" x={590} y={22} width={40} height={40} />
  </box>
);

/**
 * The blocks follow each other with gaps of 14: the bar ends at 478 + 34 = 512 and the attributes
 * start at 526; these end at 570 and the rewards start at 584; those end at 712 and the tasks
 * start at 726. Making one block higher means moving all below it. `labProgress` has the same
 * rectangle as `proLev` and comes after it, so the words lie on the bar.
 */
export default (
  <Page
    purse={6}
    scene={
      <Scene skin="ui/bgs/guildTea.jpg" edge={EDGE}>
        <Text
          var="labLev"
          x={230}
          y={298}
          width={200}
          align="center"
          fontSize={44}
          bold
          color="#7a2a1c"
        />
      </Scene>
    }
  >
    <progressBar var="proLev" skin="ui/baseImg/bar.png" x={24} y={478} width={440} height={34} />
    <PaleText
      var="labProgress"
      x={24}
      y={478}
      width={440}
      height={34}
      align="center"
      valign="middle"
      fontSize={26}
      bold
    />
    <Text var="labAct" x={484} y={480} fontSize={25} color="#1c6b40" />
    <box var="boxAttr" x={24} y={526} width={WIDTH} height={44}>
      <list var="listAttrs" width={WIDTH} height={44} repeatY={1} spaceX={12}>
        <box {...ATTR}>
          <Row {...ATTR} />
          <Text name="text" {...ATTR} align="center" valign="middle" fontSize={25} bold />
        </box>
      </list>
    </box>
    <box x={24} y={584} width={WIDTH} height={128} mouseThrough>
      <Row kind="light" width={WIDTH} height={128} />
      <html var="htmldesc" x={22} y={13} width={106} fontSize={24} color="#5c3b38" leading={2} />
      <scaleButton var="btnAll" x={14} y={50} width={140} height={72}>
        <Text text="全部奖励" x={8} y={28} fontSize={24} underline color="#2a6a70" bold />
      </scaleButton>
      <list var="listRwd" x={154} y={22} width={354} height={84} repeatY={1} spaceX={6}>
        <Thing />
      </list>
      <GoldButton var="btnGet" label="领取" x={518} y={26} width={160} height={76}>
        <Dot var="imgTipGet" x={142} y={-6} />
      </GoldButton>
    </box>
    <list
      var="listTask"
      x={24}
      top={726}
      bottom={128}
      width={WIDTH}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <Task />
    </list>
    <MoreBelow var="ImageArr" bottom={118} />
  </Page>
);
