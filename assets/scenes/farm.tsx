/** The garden: six beds beside the path to the hut. */

import {
  BAR,
  Backdrop,
  BEYOND,
  BrushText,
  Bubble,
  CloseButton,
  Dot,
  GardenBed,
  GardenSeed,
  GoldButton,
  Heading,
  JadeButton,
  Page,
  PaleText,
  Paper,
  Thing,
} from '#pieces';

/**
 * From far to near: how large beds are there, where their lower edge lies, and how far from the
 * middle.
 */
const ROWS = [
  [0.78, 590, 130],
  [0.88, 778, 152],
  [1, 996, 180],
] as const;
/**
 * How high a bed counts at full size. It is scaled before it is taken off the row's lower edge, so
 * a bed of any size still ends on the edge that ROWS gives.
 */
const HIGH = 206;
/**
 * Shared by the foot's box, its picture and the wide box of buttons, so that the three keep one
 * height.
 */
const FOOT = 230;

/**
 * Goes row by row, the left bed first, so the far row gets box0 and box1 and the near row box4 and
 * box5; the slices in the page rely on this order. 144 counts as half a bed's width and is scaled
 * too, which keeps a bed's middle at its distance from 375. For box0, x is 375 - 130 - 144 * 0.78
 * = 132.68 and y is 590 - 206 * 0.78 = 429.32.
 */
const beds = ROWS.flatMap(([scale, edge, away], row) =>
  [-1, 1].map((side, at) => (
    <GardenBed
      var={`box${2 * row + at}`}
      x={375 + side * away - 144 * scale}
      y={edge - HIGH * scale}
      scaleX={scale}
      scaleY={scale}
    />
  )),
);

/**
 * Later children lie on top: four farther beds, the sleeper with his rising z, the two near beds,
 * then the words, which take no touches so that the beds under them still can. boxLand and boxFoot
 * are mouseThrough, so a touch on a bare spot goes on to what lies behind. btnAll and btnAllSow
 * share one place, and btnAllPre in the middle overlaps both of them and btnUp, so shown together
 * they would cover one another. boxSeed stands on the same bottom as the foot and, 330 high
 * against 230, covers it.
 */
export default (
  <Page
    strip={false}
    scene={<Backdrop skin="ui/bgs/garden.jpg" mouseEnabled />}
    tools={[
      { var: 'btnPre', text: '预种', sign: 'seed' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <BrushText
      text="菜园"
      x={28}
      y={8}
      fontSize={76}
      height={96}
      valign="middle"
      color="#ffe59e"
      stroke={12}
      strokeColor="#5a1220"
    />
    <box var="boxLand" width={750} height={1334} centerY={0} mouseThrough>
      {beds.slice(0, 4)}
      <image skin="ui/farm/sleeper.png" x={300} y={790} mouseEnabled={false} />
      <PaleText
        text="z"
        x={462}
        y={790}
        fontSize={30}
        bold
        ani1={{ alpha: { 0: 0, 12: 1, 48: 0 }, x: { 0: 462, 48: 480 }, y: { 0: 790, 48: 744 } }}
      />
      {beds.slice(4)}
      <box var="boxWords" width={750} height={1334} mouseEnabled={false}>
        <Bubble var="labWords" writes tail="down" x={290} y={676} width={250} />
      </box>
    </box>

    <html var="labLeft" x={116} y={44} width={450} align="right" />
    <box var="boxCardRwd" x={578} y={24} width={144} height={164}>
      <image skin="ui/baseImg/dark.png" width={144} height={164} />
      <box var="ctn" x={18} y={10} width={108} height={108}>
        <Thing var="thingOfDay" size={108} mouseEnabled={false} />
      </box>
      <image var="got" skin="ui/baseImg/had.png" x={90} y={6} width={40} height={40} />
      <PaleText
        var="labGot"
        y={120}
        width={144}
        height={38}
        align="center"
        valign="middle"
        fontSize={27}
        bold
      />
      <Dot var="imgTipRwd" x={126} y={-8} />
    </box>
    <scaleButton var="btnMonCard" x={580} y={196} width={140} height={54} />
    <PaleText var="imgTip" text="每天60元宝" x={400} y={206} width={170} align="right" bold />

    <box var="boxFoot" width={750} height={FOOT} bottom={BAR} mouseThrough>
      <image
        skin="ui/farm/foot.png"
        left={BEYOND}
        right={BEYOND}
        height={FOOT}
        mouseEnabled={false}
      />
      <box var="boxLog" x={45} y={42} width={660} height={48}>
        <image skin="ui/baseImg/time.png" width={660} height={48} />
        <html
          var="htmlFarmLog"
          y={8}
          width={660}
          align="center"
          fontSize={24}
          color="#fff5e3"
          bold
        />
      </box>
      <box x={-117} width={984} height={FOOT} mouseThrough>
        <GoldButton
          var="btnAll"
          label="一键收获"
          labelSize={36}
          x={144}
          y={104}
          width={330}
          height={96}
        >
          <Dot x={306} y={-4} visible />
        </GoldButton>
        <GoldButton
          var="btnAllSow"
          label="一键播种"
          labelSize={36}
          x={144}
          y={104}
          width={330}
          height={96}
        />
        <JadeButton
          var="btnUp"
          label="改良土地"
          labelSize={34}
          x={510}
          y={104}
          width={330}
          height={96}
        />
        <JadeButton
          var="btnAllPre"
          label="一键提品"
          labelSize={34}
          x={327}
          y={104}
          width={330}
          height={96}
        />
      </box>
    </box>

    <box var="boxSeed" width={750} height={330} bottom={BAR} mouseEnabled>
      <box var="imgSeedBg" left={BEYOND} right={BEYOND} height={330}>
        <Paper room={0} />
      </box>
      <image skin="ui/baseImg/edge.png" y={-3} left={BEYOND} right={BEYOND} height={18} />
      <Heading text="选一种种子" noteVar="labSoil" x={24} y={26} width={620} />
      <CloseButton var="btnHideSeeds" x={664} y={10} width={72} height={72} />
      <list var="listSeed" x={29} y={96} width={692} height={190} repeatY={1} spaceX={18}>
        <GardenSeed />
      </list>
    </box>
  </Page>
);
