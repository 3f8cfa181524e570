/**
 * The line-up: nine places on the ground above, the heroes who can stand there in the window below.
 */

import {
  BarTab,
  BottomBar,
  bob,
  CampFilter,
  CampFlower,
  Chosen,
  Dark,
  Foot,
  GoldText,
  HeroCell,
  HeroHead,
  MoreBelow,
  Page,
  PaleText,
  Row,
  Scene,
  Text,
  Tick,
  Tray,
} from '#pieces';
import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';

/**
 * Arranges the terrace with nine places in the upper 566 pixels and the heroes to choose from
 * below. The feet of each place are worked out once in stones, and Stone builds a box around that
 * point to hold the ground and the hero on it. Tray, filter and buttons hang from EDGE or from the
 * bottom, so a taller screen lengthens the tray. Many parts for single modes start hidden and
 * share room with others: ShowBox begins at the same height as the tray, so showing it calls for
 * moving the tray down.
 */
const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');
/**
 * The outer box of a place. It stays where it is and holds what belongs to the ground: the ban,
 * the stone, the row's name and the light.
 */
const FormatNumBox = tagFor('render.runtime.runtime.FormatNumBox', 'box');
/**
 * The inner box of a place, with what belongs to the hero: his model, level, camp and the boxes
 * for dragging. Being separate, it can be moved or hidden while the stone stays.
 */
const FormatModelBox = tagFor('render.runtime.runtime.FormatModelBox', 'box');

/** Where the terrace ends and the paper begins. */
const EDGE = 566;

/** So large are the heroes to choose from: three rows of them fit on the shortest screen. */
const HEAD = 108;

/** Where a hero's feet are on his stone. */
const FEET = { x: 90, y: 176 };

/** A stone, of which the picture is larger. */
const STONE = { width: 146, height: 69 };

/**
 * The stones by their places: the front is on the right, and a lane goes back from each of the
 * first three.
 */
const stones = Array.from({ length: 9 }, (_, place) => {
  // The remainder gives the lane and the quotient the row, counted from the front. Each row lies
  // 146 further left, which is the width of a stone. Lane 1 is higher up and shifted right by 58,
  // lane 2 lower down and shifted left by 58, so the rows slant. Place 4 has lane 1 and row 1: x =
  // 512 - 146 + 58 = 424, y = 222. Place 8 has lane 2 and row 2: x = 512 - 292 - 58 = 162, y =
  // 512.
  const lane = place % 3;
  return {
    x: 512 - Math.floor(place / 3) * 146 + [0, 58, -58][lane]!,
    y: [368, 222, 512][lane]!,
  };
});

/**
 * Subtracting FEET puts the feet, not the corner, on the computed point: place 4 at 424, 222 gives
 * box5 its corner at 334, 46. The vars count from 1, the places from 0. Both the inner box and the
 * model in it are named "model", so a search by name depends on the parent it starts from. The
 * boxes overlap their neighbours; mouseThrough lets touches beside the hero pass, and
 * boxDragMouse, at 124 narrower than the box, is the area that takes them. The light has alpha 0
 * and shows once that is raised.
 */
const Stone = ({ place }: { place: number }) => (
  <FormatNumBox
    var={`box${place + 1}`}
    x={stones[place]!.x - FEET.x}
    y={stones[place]!.y - FEET.y}
    width={180}
    height={214}
    mouseThrough
  >
    <image name="ban" skin="ui/yingxiongbuzhen1/ban.png" x={17} y={FEET.y - 30} {...STONE} />
    <image name="stone" skin="ui/yingxiongbuzhen1/stone.png" x={17} y={FEET.y - 30} {...STONE} />
    <PaleText
      name="labPos"
      text={['前排', '中排', '后排'][Math.floor(place / 3)]!}
      y={FEET.y - 14}
      width={180}
      align="center"
      alpha={0.75}
    />
    <image
      name="light"
      skin="ui/yingxiongbuzhen1/light.png"
      blend="add"
      x={FEET.x}
      y={FEET.y}
      anchorX={0.5}
      anchorY={0.5}
      scaleX={0.9}
      scaleY={0.9}
      alpha={0}
    />
    <FormatModelBox name="model" width={180} height={214} mouseThrough>
      <box
        name="boxDragProxy"
        x={17}
        y={FEET.y - 62}
        width={STONE.width}
        height={110}
        mouseEnabled={false}
      />
      <image
        name="imgOnTip"
        skin="ui/yingxiongbuzhen1/call.png"
        x={68}
        ani1={bob(FEET.y - 78, 7)}
      />
      <box name="model" x={FEET.x} y={FEET.y} scaleX={0.78} scaleY={0.78} mouseEnabled={false} />
      <box name="boxDragMouse" x={28} y={24} width={124} height={170} />
      {/* On the front of the stone, where no neighbour stands. */}
      <image name="imgInfoBg" skin="ui/yingxiongbuzhen1/lev.png" x={50} y={183} width={98} />
      <image name="camp" x={38} y={180} width={34} height={34} />
      <PaleText
        name="level"
        x={72}
        y={183}
        width={72}
        height={28}
        align="center"
        valign="middle"
        fontSize={22}
      />
      <image name="imgGirl" x={16} y={92} width={34} height={34} />
    </FormatModelBox>
  </FormatNumBox>
);

/** A medal on the left, with a picture of its own in it. */
const Round = ({ children, ...props }: Elements['scaleButton'] & { children: Child }) => (
  <scaleButton x={6} width={96} height={106} {...props}>
    <image skin="ui/baseImg/medal_ink.png" x={11} width={74} height={74} />
    {children}
  </scaleButton>
);
/**
 * The caption is 112 wide on a medal of 96, so x is -8 to centre it. The props are spread last and
 * can replace any default, which the caption inside imgAdd needs: it counts from the corner of
 * that image at 26, 15, so -34 and 59 bring it to the same -8 and 74.
 */
const Name = (props: Elements['label']) => (
  <PaleText x={-8} y={74} width={112} align="center" fontSize={22} bold {...props} />
);

/**
 * The stones are drawn lane by lane from the back, 222, then 368, then 512, so that nearer heroes
 * cover those behind; sorting the numbers would break this. Five heads of 108 with gaps of 36 fill
 * the tray's 684, and a name 144 wide just meets its neighbour. The parts of BottomBar overlap and
 * serve different modes. fmtbg and listFmt come later and so cover the tray; fmtbg takes the mouse
 * to keep taps from the heroes beneath. Six shapes fill listFmt: 3 * 218 + 24 = 678 across, 2 *
 * 222 + 12 = 456 down.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene top={0} edge={EDGE}>
        <image var="imgAdptBg" skin="ui/bgs/img_buzhen.jpg" centerX={0} y={-134} />
      </Scene>
    }
    bar={false}
  >
    <box width={750} height={EDGE} mouseThrough>
      {[4, 1, 7, 3, 0, 6, 5, 2, 8].map((place) => (
        <Stone place={place} />
      ))}

      <hBox centerX={0} y={12} height={56} space={8} align="middle">
        <image skin="ui/baseImg/10002.png" width={44} height={44} />
        <GoldText var="labCP" fontSize={42} />
      </hBox>

      {/* ---- what strengthens the line-up, on the left ---- */}
      <Round var="btnShape" y={92}>
        <image var="imgShape" x={24} y={13} width={48} height={48} />
        <Name var="labShape" />
      </Round>
      <Round var="btnMyFmt" y={202}>
        <CampFlower var="boxMyFmt" x={17} y={5} size={62} />
        <Name text="阵营" />
      </Round>
      <box var="zhugongcao" x={6} y={312} width={96} height={106} visible={false}>
        <Round var="btnLord" x={0}>
          <image var="boxLordModel" x={22} y={11} width={52} height={52} />
          <image var="imgAdd" skin="ui/baseImg/btn_add.png" x={26} y={15} width={44} height={44}>
            <Name text="领主" x={-34} y={59} />
          </image>
          <image var="imgTipLord" skin="ui/baseImg/tip.png" x={66} y={-4} />
          <Name var="lordname" />
        </Round>
      </box>
      <Round var="btnContact" y={422} visible={false}>
        <image skin="ui/signs/beast.png" tint="#fff3d6" x={28} y={17} width={40} height={40} />
        <Name text="神兽" />
      </Round>

      {/* ---- assists, on the right ---- */}
      <box var="boxZhuzhan" x={650} y={96} width={92} height={420} visible={false}>
        <scaleButton var="AssistDesc" width={92} height={64}>
          <PaleText text="助战" y={4} width={92} align="center" />
          <image skin="ui/baseImg/btn_help.png" x={30} y={32} width={32} height={32} />
        </scaleButton>
        <list var="assistList" y={74} width={92} height={300} spaceY={10}>
          <box runtime="render.card.assistEtc.runtime.AssistCardGrid" width={92} height={92}>
            <box name="zzBg" width={92} height={92}>
              <image skin="ui/baseImg/slot_ink.png" width={92} height={92} />
              <image name="imgadd" skin="ui/baseImg/btn_add.png" centerX={0} centerY={0} />
            </box>
            <HeroHead name="cardinfo" anchorX={0.5} anchorY={0.5} x={46} y={46} />
          </box>
        </list>
      </box>
      <scaleButton var="btnHelp" skin="ui/baseImg/btn_help.png" x={670} y={520} visible={false} />
    </box>

    {/* ---- the heroes to choose from ---- */}
    <Tray
      var="listCard"
      x={33}
      width={684}
      top={EDGE + 98}
      bottom={246}
      spaceX={36}
      spaceY={6}
      selectEnable={false}
    >
      <HeroCell runtime="render.runtime.runtime.CardFormatBox" size={HEAD} height={136}>
        <Text name="name" x={-18} y={HEAD} width={144} align="center" fontSize={22} bold />
        <image name="job" x={HEAD - 34} y={6} width={28} height={28} />
        <image
          name="imask"
          skin="ui/baseImg/shade.png"
          x={6}
          y={6}
          width={HEAD - 12}
          height={HEAD - 12}
          alpha={0.45}
        />
        <image name="imgClock" skin="ui/yingxiongbuzhen1/lent.png" x={HEAD - 36} y={36} />
        <image name="imgTip" skin="ui/yingxiongbuzhen1/crystal.png" x={HEAD - 36} y={36} />
        <image name="imgHired" skin="ui/yingxiongbuzhen1/hired.png" x={3} y={52} />
        <progressBar
          name="progHP"
          skin="ui/baseImg/bar_green.png"
          x={8}
          y={HEAD - 12}
          width={HEAD - 16}
          height={12}
        />
        <image name="imgDead" skin="ui/yingxiongbuzhen1/dead.png" x={12} y={12} />
        <image
          name="tick"
          skin="ui/yingxiongbuzhen1/tick.png"
          x={25}
          y={18}
          width={58}
          height={58}
        />
      </HeroCell>
    </Tray>
    <MoreBelow bottom={246} />
    <box
      var="boxFewStars"
      centerX={0}
      bottom={258}
      width={560}
      height={48}
      visible={false}
      mouseEnabled={false}
    >
      <image skin="ui/baseImg/toast.png" width={560} height={48} />
      <PaleText var="labFewStars" width={560} height={48} align="center" valign="middle" />
    </box>
    <CampFilter var="campSelectBox" withAssists centerX={0} y={EDGE + 8} />
    <Foot jade={{ var: 'btnAuto', label: '一键上阵' }} gold={{ var: 'btnSave', label: '保存' }} />
    <BottomBar>
      <box var="pTab" width={330} height={116} mouseThrough>
        <RTNav var="tabType" width={330} height={116}>
          <BarTab at={0} text="征战" sign="fight" />
          <BarTab at={1} text="进攻" sign="attack" />
          <BarTab at={2} text="防守" sign="defence" />
        </RTNav>
      </box>
      <GoldText var="labTitle" x={26} height={116} valign="middle" />
      <Tick
        var="checkFmtAll"
        label="用于全部阵容"
        x={372}
        y={22}
        height={72}
        labelColors="#fff3d6"
      />
      {/* What single modes ask for: here it hides nobody who stands on the terrace. */}
      <box var="boxGem" x={162} y={22} width={478} height={72} visible={false}>
        <Dark width={478} height={72} />
        <PaleText var="labDesc" x={16} height={72} valign="middle" />
        <html
          var="htmlDesc"
          x={120}
          width={346}
          height={72}
          valign="middle"
          fontSize={22}
          color="#ffe59e"
        />
      </box>
      <box var="boxshiyong" x={162} y={30} width={478} height={56} visible={false}>
        <Dark width={478} height={56} />
        <PaleText var="labsydesc" x={16} height={56} valign="middle" />
        <html var="htmlsy" x={16} y={14} fontSize={22} color="#fff5e3" />
      </box>
    </BottomBar>

    {/* ---- the shapes to choose from: the terrace stays free, where the new one appears ---- */}
    <image
      var="fmtbg"
      skin="ui/baseImg/sheet.png"
      x={14}
      width={722}
      top={EDGE + 10}
      bottom={252}
      mouseEnabled
      visible={false}
    />
    <list
      var="listFmt"
      x={36}
      y={EDGE + 30}
      width={678}
      height={456}
      spaceX={12}
      spaceY={12}
      visible={false}
    >
      <box width={218} height={222}>
        <Row width={218} height={222} />
        <Chosen width={218} height={222} />
        <image name="icon" x={49} y={26} width={120} height={120} />
        <Text name="name" y={164} width={218} align="center" fontSize={28} bold />
        <image name="lock" skin="ui/baseImg/img_suo.png" x={140} y={108} visible={false} />
      </box>
    </list>

    {/* ---- what line-ups of single modes show besides ---- */}
    <box var="boxCircle" x={8} y={536} visible={false}>
      <scaleButton var="btnCircle" width={88} height={40}>
        <PaleText var="labCircle" width={88} align="center" fontSize={22} />
      </scaleButton>
    </box>
    <box var="BeautyModel" x={668} y={EDGE - 10} mouseThrough />
    <box var="ShowBox" x={24} y={EDGE + 98} width={702} height={160} visible={false}>
      <Row width={702} height={160} />
      <Text text="借来的伙伴" x={24} y={16} width={120} fontSize={24} wordWrap bold />
      <list var="HelpList" x={170} y={14} height={136} repeatY={1} spaceX={36} selectEnable={false}>
        <HeroCell runtime="render.runtime.runtime.CardHelpGrid" size={HEAD} height={136}>
          <Text name="name" x={-18} y={HEAD} width={144} align="center" fontSize={22} bold />
          <image name="job" x={HEAD - 34} y={6} width={28} height={28} />
          <image
            name="tick"
            skin="ui/yingxiongbuzhen1/tick.png"
            x={25}
            y={18}
            width={58}
            height={58}
          />
        </HeroCell>
      </list>
    </box>
  </Page>
);
