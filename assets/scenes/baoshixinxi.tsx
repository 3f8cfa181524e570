/**
 * The gems of a hero: each shines from its piece of equipment into one prism. Lies in the hero
 * panel.
 */

import {
  BigStars,
  BrushText,
  ClearOfHost,
  Dot,
  EquipCell,
  Foot,
  Low,
  Medal,
  Nothing,
  Page,
  PaleText,
  Ribbon,
  Row,
  Scene,
  Text,
} from '#pieces';

/**
 * Height of the picture and of the box with prism, pieces and gems. That box is centred in the
 * scene, so when the scene grows, everything in it moves as one and the rays still meet their
 * gems.
 */
const EDGE = 700;

/** Where the pieces and their gems lie, and which way their light goes. */
const places = [
  { piece: [32, 140], gem: [222, 236], turn: 41.6 },
  { piece: [606, 140], gem: [528, 236], turn: 138.4 },
  { piece: [32, 492], gem: [222, 508], turn: -41.6 },
  { piece: [606, 492], gem: [528, 508], turn: -138.4 },
] as const;

/**
 * A socket, built from back to front: the empty ground, the sign for adding, the ground of the
 * quality, the gem, the frame, then level and dot. The order must stay, or the frame would fall
 * behind the gem. The index goes into the field names, so boxGem2, imgRay2 and boxEquip2 belong
 * together.
 */
const Gem = ({ at }: { at: number }) => {
  // Only 0 to 3 are valid; beyond them there is no entry and reading gem would throw. The point is
  // the middle of the socket, so half of 120 by 116 is taken off: gem 0 at (222, 236) gives a
  // button at (162, 178).
  const [x, y] = places[at]!.gem;
  return (
    <scaleButton var={`boxGem${at}`} x={x - 60} y={y - 58} width={120} height={116}>
      <image skin="ui/gems/empty.png" x={2} />
      <image var={`bgadd${at}`} skin="ui/signs/more.png" tint="#6ad0b0" x={38} y={36} width={44} />
      <image var={`imgQua${at}`} skin="ui/gems/ground.png" x={2} />
      <image var={`imgGem${at}`} x={22} y={20} width={76} height={76} />
      <image skin="ui/gems/frame.png" x={2} />
      <PaleText var={`labLev${at}`} y={90} width={120} align="center" fontSize={22} bold />
      <Dot var={`imgTip${at}`} x={88} y={2} />
    </scaleButton>
  );
};

/**
 * The properties are spread last, so a caller can override the size and y. A scaleX of -1 mirrors
 * the picture around its own x, after which it reaches to the left; it therefore starts at 50
 * instead of 22, or it would slip out of the button.
 */
const Arrow = ({ scaleX, ...props }: { var: string; x: number; scaleX?: number }) => (
  <scaleButton width={72} height={96} y={324} {...props}>
    <image skin="ui/baseImg/arrow.png" x={scaleX ? 50 : 22} y={24} scaleX={scaleX} />
  </scaleButton>
);

/**
 * Half of a list's width without the gap: 343 + 16 + 343 = 702.
 */
const HALF = 343;

/**
 * The value hangs from the right edge, so numbers of different length end on the same line, while
 * the name starts beside the icon.
 */
const Attribute = () => (
  <box width={HALF} height={72}>
    <Row width={HALF} height={72} />
    <image name="icon" x={18} y={14} width={44} height={44} />
    <Text name="labName" x={80} height={70} valign="middle" fontSize={28} />
    <Text name="labAttr" right={24} height={70} valign="middle" fontSize={30} bold />
  </box>
);

/** What two gems bring that fit each other. */
const Suit = () => (
  <box width={HALF} height={148}>
    <Row width={HALF} height={148} />
    <Text name="labName" x={22} y={16} fontSize={26} bold />
    <Text name="labDesc" x={22} y={56} color="#7a5140" />
    <Text name="labLev" x={22} y={98} fontSize={26} />
    <Text name="labAttr" right={24} y={98} fontSize={26} bold />
  </box>
);

/**
 * The rays come before the pieces and the sockets, so the light starts from beneath the gems. Each
 * ray is anchored at its left end in the middle of its height and turns there. From gem 0 an angle
 * of 41.6 goes down to the right: over 153 to x 375 it falls by about 136, to y 372. From gem 2,
 * at 508, -41.6 rises by the same 136, so the four meet in one point. Whoever moves a gem must
 * work out its angle anew.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/gemCave.jpg" edge={EDGE} top={0} grows>
        <box width={750} height={EDGE} centerY={0} mouseThrough>
          <image skin="ui/gems/prism.png" />
          {places.map(({ gem: [x, y], turn }, at) => (
            <image
              var={`imgRay${at}`}
              skin="ui/gems/ray.png"
              x={x}
              y={y}
              anchorY={0.5}
              rotation={turn}
            />
          ))}
          {places.map(({ piece: [x, y] }, at) => (
            <EquipCell isOnInk var={`boxEquip${at}`} x={x} y={y} scaleX={0.9} scaleY={0.9} />
          ))}
          {places.map((_, at) => (
            <Gem at={at} />
          ))}
          <Arrow var="btnPrev" x={0} scaleX={-1} />
          <Arrow var="btnNext" x={678} />
        </box>
        <hBox x={20} y={14} height={60} space={14} align="middle">
          <image var="imgCamp" width={48} height={48} />
          <BrushText var="labName" fontSize={44} />
          <BigStars var="listStar" />
        </hBox>
        <PaleText var="labHeroLev" right={24} y={28} fontSize={26} bold>
          <ClearOfHost y={52} />
        </PaleText>
        <Ribbon var="labCP" />
      </Scene>
    }
  >
    <Low>
      <Medal var="btnAttr" sign="total" text="总属性" isOnPaper x={16} y={726} />
      <Medal var="Tipbtn" sign="rules" text="规则" isOnPaper x={638} y={726} />
      <Text
        text="寒铁及更好的装备才能镶嵌晶核"
        y={766}
        width={750}
        align="center"
        fontSize={22}
        color="#7a5140"
      />
      <list var="listAttrs" x={24} y={840} width={702} height={72} repeatX={2} spaceX={16}>
        <Attribute />
      </list>
      <list var="listSuits" x={24} y={928} width={702} height={148} repeatX={2} spaceX={16}>
        <Suit />
      </list>
      <Nothing kind="gems" of="listAttrs" text="镶嵌晶核后，伙伴会更强" y={864} />
      <Foot
        jade={{ var: 'btnShop', label: '晶核商店' }}
        gold={{ var: 'btnIns', label: '晶核副本' }}
      />
    </Low>
  </Page>
);
