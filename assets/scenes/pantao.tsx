/**
 * The orchard: one old tree with five peaches, what the next one brings, and how many were picked
 * today.
 */

import { Foot, Heading, Low, Page, PaleText, Scene, Text, Thing, TimeLeft } from '#pieces';

/**
 * Draws the tree with five peaches and their lights, and below it the stage, today's count and the
 * rewards. PLACES is the shared source: its order gives the index in the vars of peaches and
 * lights, so both always belong to the same spot. EDGE parts the scene from the text below it.
 */
const EDGE = 764;
/**
 * A peach's touch area, centred on its place.
 */
const SIZE = 172;
/** The middles of the peaches, from the first to pick to the last. */
const PLACES = [
  [136, 420],
  [250, 266],
  [384, 396],
  [516, 246],
  [596, 430],
] as const;

/**
 * Ground and word share it: 28 + 116 + 28 is the peach's width, and at 146 + 34 = 180 it hangs 8
 * below the box.
 */
const PLATE = { x: 28, y: 146, width: 116, height: 34 };

/**
 * The 1 in the var is fixed, so the boxes are box10 to box14.
 */
const Peach = ({ at }: { at: number }) => {
  // The index must come from PLACES, since one beyond it would throw here. Peach 0 has its middle
  // at 136, 420 and so starts at 50, 334.
  const [x, y] = PLACES[at]!;
  return (
    <box
      var={`box1${at}`}
      x={x - SIZE / 2}
      y={y - SIZE / 2}
      width={SIZE}
      height={SIZE}
      mouseEnabled
    >
      <image name="peach" skin="ui/peaches/green.png" />
      <image name="sparks" skin="ui/peaches/sparks.png" />
      <image name="tick" skin="ui/baseImg/had.png" x={104} y={98} width={42} height={42} />
      <image name="plate" skin="ui/baseImg/time.png" {...PLATE} />
      <PaleText name="word" {...PLATE} align="center" valign="middle" fontSize={23} bold />
    </box>
  );
};

/**
 * Lights and peaches are drawn in two passes, so no light covers a neighbouring peach. The lights'
 * values are equal at 0 and 48, which lets the glow repeat without a jump. The model and the
 * falling peach come last and pass in front of the tree's peaches.
 */
export default (
  <Page
    scene={
      <Scene
        var="imgAdptBg"
        skin="ui/bgs/orchard.jpg"
        edge={EDGE}
        sinks
        title="蟠桃挑战"
        hung={<TimeLeft var="labTime" word="重置" right={30} y={129} />}
      >
        {PLACES.map(([x, y], at) => (
          <image
            var={`effBox${at}`}
            skin="ui/peaches/light.png"
            x={x}
            y={y}
            anchorX={0.5}
            anchorY={0.5}
            ani2={{
              alpha: { 0: 0.6, 24: 1, 48: 0.6 },
              scaleX: { 0: 0.94, 24: 1.04, 48: 0.94 },
              scaleY: { 0: 0.94, 24: 1.04, 48: 0.94 },
            }}
          />
        ))}
        {PLACES.map((_, at) => (
          <Peach at={at} />
        ))}
        <box var="ZGmodel" x={160} y={748} />
        <image var="imgFall" skin="ui/peaches/ripe.png" visible={false} />
      </Scene>
    }
    tools={[
      { var: 'btnRwd', sign: 'rewards', text: '奖励', dot: 'imgTipRwd' },
      { var: 'btnIntro', sign: 'rules', text: '规则' },
    ]}
  >
    <Low>
      <hBox x={28} y={786} height={48} space={18} align="middle">
        <Text var="labStageName" fontSize={36} bold color="#4e2a26" />
        <Text var="labLev" fontSize={27} color="#7a5140" />
      </hBox>
      <hBox right={28} y={790} height={40} space={12} align="middle">
        <Text text="今日" fontSize={25} color="#7a5140" />
        <list var="listToday" height={40} repeatY={1} spaceX={6} selectEnable={false}>
          <box width={40} height={40}>
            <image name="peach" skin="ui/peaches/none.png" />
          </box>
        </list>
      </hBox>
      <Heading textVar="labTip" note="悟空数过了，一颗不少" x={24} y={850} />
      <list var="listRwd" centerX={0} y={910} height={108} repeatY={1} spaceX={36}>
        <Thing size={108} />
      </list>
    </Low>
    <Foot gold={{ var: 'btnChlg', label: '去摘桃' }} />
  </Page>
);
