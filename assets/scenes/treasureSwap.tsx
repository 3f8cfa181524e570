/** A treasure gives the levels that it has gained to the treasure of the new hero. */

import {
  Chosen,
  Foot,
  Guarded,
  Heading,
  Low,
  MoreBelow,
  Nothing,
  Page,
  PaleText,
  Scene,
  Text,
  Thing,
  TimeLeft,
} from '#pieces';

/**
 * Bottom of the picture and start of the bag: names at 662, the heading at 748, the list at 800.
 * The message for an empty bag starts at 788 and so takes the list's place.
 */
const EDGE = 648;
/**
 * Middles of the two treasures, not their left edges. The index also numbers the vars, labName0
 * and labCard0 for the left one, labName1 and labCard1 for the right.
 */
const SIDES = [185, 565];
/**
 * A treasure's own middle is at 200, so 200 * 0.72 = 144 is taken off to get from middle to left
 * edge: 41 and 421. The same 144 down from -318 gives -174, where boxEff has its y; that number
 * does not follow by itself.
 */
const SIZE = 0.72;
/**
 * In unscaled measures, as it lies in a scaled box: 116 + 84 = 200, the same middle that the
 * treasures are placed by.
 */
const SLOT = { x: 116, y: 116, width: 168, height: 168 };

/**
 * The box at the bottom of the scene has no height, so its negative y values count upwards from
 * the edge of the picture. imgOpenCard covers the left treasure exactly and is drawn after it. In
 * the bag, the thing has its mouse turned off so that the press reaches the cell, which the list
 * can then select.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/treasure.jpg" edge={EDGE} grows titleVar="labName">
        <PaleText var="labDesc" x={32} y={206} width={380} />
        <TimeLeft var="labTickAct" x={42} y={248} />
        <box bottom={0} width={750} mouseThrough>
          {SIDES.map((x, at) => (
            <Guarded at={at} x={x - 200 * SIZE} y={-318} scaleX={SIZE} scaleY={SIZE} />
          ))}
          <box var="imgOpenCard" x={SIDES[0]! - 200 * SIZE} y={-318} scaleX={SIZE} scaleY={SIZE}>
            <image skin="ui/baseImg/slot_ink.png" {...SLOT} />
            <image skin="ui/baseImg/btn_add.png" x={170} y={170} />
          </box>
          <image skin="ui/baseImg/arrow.png" x={354} y={-196} scaleX={1.5} scaleY={1.5} />
          <box var="boxEff" x={SIDES[1]} y={-174} />
        </box>
      </Scene>
    }
  >
    <Low>
      {SIDES.map((x, at) => (
        <box x={x - 185} y={EDGE + 14} width={370} height={76}>
          <Text var={`labName${at}`} width={370} align="center" fontSize={27} bold />
          <Text
            var={`labCard${at}`}
            y={38}
            width={370}
            align="center"
            fontSize={23}
            color="#b0480c"
          />
        </box>
      ))}
      <box var="boxBag" width={750} mouseThrough>
        <Heading text="背包里强化过的异宝" x={24} y={EDGE + 100} />
        <list
          var="listBag"
          x={37}
          y={EDGE + 152}
          width={682}
          height={232}
          repeatX={5}
          spaceX={34}
          spaceY={14}
          selectEnable
        >
          <box width={108} height={108}>
            <Thing name="thing" size={108} mouseEnabled={false} />
            <PaleText name="level" right={10} y={74} fontSize={24} bold />
            <Chosen x={-4} y={-4} width={116} height={116} />
          </box>
        </list>
      </box>
      <Nothing
        var="boxNothing"
        kind="wares"
        text="先把强化过的异宝从伙伴身上取下来"
        y={EDGE + 140}
        visible={false}
      />
      <MoreBelow y={EDGE + 370} />
    </Low>
    <Foot gold={{ var: 'btnTrans', label: '置换' }} costs={['boxCost']} />
  </Page>
);
