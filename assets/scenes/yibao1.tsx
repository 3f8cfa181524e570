/**
 * Treasures are composed under the eyes of their dragon, who turns to gold as the material comes
 * together.
 */

import {
  Attribute,
  Chosen,
  Foot,
  Guarded,
  Heading,
  Low,
  Page,
  PaleText,
  Ribbon,
  Scene,
  TallBox,
  Text,
} from '#pieces';

/**
 * Shows a large scene with the materials around the dragon, and below it the attributes, five
 * recipes and the button that composes. Recipe turns a number from 0 to 4 into a cell named box1
 * to box5, so names run one ahead of the numbers. Cells start 142 apart, from 37 to 605, and the
 * last ends at 713, which leaves 37 free on either side of 750. The content of ctn, the bar and
 * the count are left to the runtime class.
 */
const Recipe = ({ at }: { at: number }) => (
  <box
    var={`box${at + 1}`}
    runtime="render.item.lingbao.JewCombBox"
    x={37 + at * 142}
    y={868}
    width={108}
    height={168}
  >
    <box name="ctn" width={108} height={108} mouseEnabled={false} />
    <Chosen x={-4} y={-4} width={116} height={116} />
    <progressBar name="barNum" skin="ui/baseImg/bar_jade.png" y={114} width={108} height={20} />
    <Text name="srcNum" y={138} width={108} align="center" fontSize={23} bold />
    <image name="tip" skin="ui/baseImg/tip.png" x={90} y={-8} width={28} height={28} />
  </box>
);

/**
 * The four materials stand in the corners: two cells of 114 and a gap of 478 make up the width of
 * 706, and the gap leaves the dragon in view. mouseThrough lets touches in that gap pass to what
 * lies behind the list.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/treasures.jpg" edge={648} sinks>
        <TallBox x={375} y={556}>
          <Guarded x={-200} y={-400} />
          <box var="SucEff" y={-200} />
        </TallBox>
        <list
          var="listItems"
          x={22}
          y={190}
          width={706}
          height={330}
          repeatX={2}
          repeatY={2}
          spaceX={478}
          spaceY={30}
          mouseThrough
        >
          <box runtime="render.item.lingbao.JCombCostBox" width={114} height={150}>
            <box name="ctn" width={114} height={114} />
            <PaleText name="cnt" right={10} y={82} fontSize={22} visible={false} />
            <image skin="ui/baseImg/pill.png" x={-2} y={116} width={118} height={34} />
            <PaleText
              name="cost"
              x={-2}
              y={116}
              width={118}
              height={34}
              align="center"
              valign="middle"
              fontSize={23}
            />
          </box>
        </list>
        <Ribbon var="labName" />
      </Scene>
    }
  >
    <Low>
      <Text var="labKind" y={694} width={750} align="center" fontSize={25} color="#b0480c" bold />
      <list var="listAttrs" x={120} y={738} width={540} height={44} repeatX={2} spaceX={20}>
        <Attribute runtime="render.runtime.abi.AbiC3" width={260} />
      </list>
      <Heading text="可合成的异宝" x={24} y={806} />
      {[0, 1, 2, 3, 4].map((at) => (
        <Recipe at={at} />
      ))}
    </Low>
    <Foot gold={{ var: 'btnComb', label: '合成' }} />
  </Page>
);
