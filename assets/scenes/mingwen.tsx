/** A page of inscriptions: nineteen plates on a tortoise's back. */

import {
  BrushText,
  ClearOfHost,
  Dot,
  Foot,
  Low,
  Medal,
  Page,
  PaleText,
  Ribbon,
  Scene,
  Text,
  WidePin,
} from '#pieces';

/**
 * A page with five tabs that lays nineteen cells out as a hexagon over the picture of a tortoise,
 * with the name, the level and the actions below. A cell's number is its index in the table of
 * rows and places, and from that index come both its field name and its position. The scene and
 * the pinned layer of plates take their numbers from the same constants, so that plates and
 * picture stay together.
 */
const EDGE = 792;
/** The middle of the back, and the way from plate to plate. */
const MIDDLE = { x: 375, y: 432 };
/** On wide screens the tortoise grows around this height, so that his eyes stay in view. */
const KEPT = 224;
/**
 * With this step and the one between rows, a plate is about equally far from all its neighbours:
 * 111 × 0.866 is roughly 96. Change them together.
 */
const ACROSS = 111;
const DOWN = 96;

/**
 * Where each cell lies, as row and place: four of each colour around, then the skill, then the ring
 * about it.
 */
const cells = [
  [1, 0],
  [0, 0],
  [0, 1],
  [0, 2],
  [1, 3],
  [2, 4],
  [3, 3],
  [4, 2],
  [4, 1],
  [4, 0],
  [3, 0],
  [2, 0],
  [2, 2],
  [1, 1],
  [2, 3],
  [3, 1],
  [1, 2],
  [3, 2],
  [2, 1],
] as const;
/**
 * How many cells a row has, from the top: 3 + 4 + 5 + 4 + 3 = 19, as many as the table holds. A
 * place must stay below the number for its row.
 */
const LENGTHS = [3, 4, 5, 4, 3];

/**
 * The index becomes part of the field name, cell0 to cell18, so a new order in the table changes
 * which plate answers to which name.
 */
const Plate = ({ at }: { at: number }) => {
  // The index comes from mapping over the table itself, so the entry exists.
  const [row, place] = cells[at]!;
  // A row is centred by taking off half of its length less one. Cell 0 is place 0 in a row of
  // four: 375 + (0 - 1.5) × 111 = 208.5. In a row of five, place 2 gives 375 itself.
  const x = MIDDLE.x + (place - (LENGTHS[row]! - 1) / 2) * ACROSS;
  // Row 2 is the middle one, so the rows run from 240 to 624; cell 0 in row 1 gets 336.
  const y = MIDDLE.y + (row - 2) * DOWN;
  // The position found is the plate's middle, while the box is placed by its corner, hence half of
  // 116 and half of 120 are taken off.
  return (
    <box
      var={`cell${at}`}
      runtime="render.MingWen.GraphOperGrid"
      x={x - 58}
      y={y - 60}
      width={116}
      height={120}
      mouseEnabled
    >
      <image name="plate" />
      <BrushText
        name="sign"
        width={116}
        height={108}
        align="center"
        valign="middle"
        fontSize={56}
        color="#fff6dc"
        stroke={0}
      />
      <image name="levBg" skin="ui/baseImg/lacquer.png" x={38} y={86} width={42} height={30} />
      <PaleText name="lev" x={28} y={86} width={62} align="center" fontSize={22} bold />
      <image
        name="add"
        skin="ui/signs/more.png"
        tint="#6ad0b0"
        x={38}
        y={40}
        width={40}
        height={40}
      />
      <image name="lock" skin="ui/baseImg/img_suo.png" x={41} y={38} />
      <Dot name="tip" x={80} y={4} />
    </box>
  );
};

/**
 * The focus is a fraction of the scene's height, 224 / 792 or about 0.28, and the pinned layer
 * gets the 208 between that height and the middle plate. The tabs pair a numeral with a sign by
 * index, so both arrays need the same length.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene
        var="imgAdptBg"
        skin="ui/inscriptions/tortoise.jpg"
        edge={EDGE}
        top={0}
        focus={KEPT / EDGE}
        sinks
        hung={
          <Medal var="btnIntro" sign="rules" text="规则" x={644} y={16}>
            <ClearOfHost y={64} />
          </Medal>
        }
      >
        <WidePin width={750} height={EDGE} below={MIDDLE.y - KEPT} mouseThrough>
          {cells.map((_, at) => (
            <Plate at={at} />
          ))}
        </WidePin>
        <Ribbon var="labName" />
      </Scene>
    }
    pages={{
      var: 'listPage',
      items: (['一', '二', '三', '四', '五'] as const).map((number, at) => ({
        text: `第${number}页`,
        sign: (['page1', 'page2', 'page3', 'page4', 'page5'] as const)[at],
      })),
    }}
  >
    <Low>
      <Text var="labLev" y={838} width={750} align="center" fontSize={30} bold />
      <Medal var="btnRename" sign="rename" text="改名" isOnPaper x={40} y={900} />
      <Medal var="btnAGift" sign="bag" text="背包" isOnPaper x={184} y={900} />
      <Medal var="btnUpgrade" sign="level" text="升级" isOnPaper x={328} y={900} />
      <Medal var="btnAttr" sign="total" text="总属性" isOnPaper x={472} y={900} />
      <Medal var="BtnZhuanPan" sign="runeWheel" text="转盘" isOnPaper x={616} y={900} />
      <Foot
        jade={{ var: 'btnDorpAll', label: '全部卸下' }}
        gold={{ var: 'btnTakeOn', label: '佩戴', dot: 'imgTipTake' }}
      />
    </Low>
  </Page>
);
