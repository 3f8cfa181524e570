/** The line-up: nine places on the ground above, the heroes who can stand there in the window below. */

import {
  bob,
  CampFilter,
  CampFlower,
  CloseButton,
  Dark,
  GoldButton,
  GoldText,
  HeroCell,
  HeroHead,
  JadeButton,
  PaleText,
  Text,
  Tick,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');
const PressBox = tagFor('customUI.PressBox', 'box');
const FormatNumBox = tagFor('render.runtime.runtime.FormatNumBox', 'box');
const FormatModelBox = tagFor('render.runtime.runtime.FormatModelBox', 'box');

/** The upper edge of the window. */
const SHEET = 584;

/** Where a hero's feet are on his stone. */
const FEET = { x: 90, y: 176 };

/** The stones by their places: the front is on the right, and a lane goes back from each of the first three. */
const stones = Array.from({ length: 9 }, (_, place) => {
  const lane = place % 3;
  return {
    x: 556 - Math.floor(place / 3) * 178 + [0, 56, -56][lane]!,
    y: [394, 250, 538][lane]!,
  };
});

const Stone = ({ place }: { place: number }) => (
  <FormatNumBox
    var={`box${place + 1}`}
    x={stones[place]!.x - FEET.x}
    y={stones[place]!.y - FEET.y}
    width={180}
    height={214}
    mouseThrough
  >
    <image name="ban" skin="ui/yingxiongbuzhen1/ban.png" x={10} y={FEET.y - 33} visible={false} />
    <image name="stone" skin="ui/yingxiongbuzhen1/stone.png" x={10} y={FEET.y - 33} />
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
      alpha={0}
    />
    <FormatModelBox name="model" width={180} height={214} mouseThrough>
      <box
        name="boxDragProxy"
        x={4}
        y={FEET.y - 62}
        width={172}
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
      <image name="imgInfoBg" skin="ui/yingxiongbuzhen1/lev.png" x={44} y={183} width={98} />
      <image name="camp" x={32} y={180} width={34} height={34} />
      <PaleText
        name="level"
        x={66}
        y={183}
        width={72}
        height={28}
        align="center"
        valign="middle"
        fontSize={22}
      />
      <image name="imgGirl" x={134} y={180} width={34} height={34} />
    </FormatModelBox>
  </FormatNumBox>
);

/** A round of the strip on the left, with its name below. */
const ROUND = { width: 88, height: 96 };

/** One tab of the types of line-ups. */
const Type = ({ at, text }: { at: number; text: string }) => (
  <PressBox var={`item${at}`} name={`item${at}`} x={at * 141} width={136} height={64}>
    <image skin="ui/baseImg/yeqian2.png" width={136} height={64} />
    <PaleText text={text} width={136} height={62} align="center" valign="middle" fontSize={24} />
    <box name="selectBox" width={136} height={64}>
      <image skin="ui/baseImg/yeqian.png" width={136} height={64} />
      <Text text={text} width={136} height={62} align="center" valign="middle" bold />
    </box>
  </PressBox>
);

export default (
  <view width={750} height={1334} top={0} bottom={0} left={0} right={0}>
    <image var="imgAdptBg" skin="ui/bgs/img_buzhen.jpg" centerX={0} y={-40} />
    <image skin="ui/baseImg/sheet.png" left={-10} right={-10} top={SHEET} bottom={-12} />
    <image skin="ui/baseImg/bar_top.png" left={-14} right={-14} y={-40} height={122} />

    <box width={750} centerX={0} top={0} bottom={0} mouseThrough>
      {[4, 1, 7, 3, 0, 6, 5, 2, 8].map((place) => (
        <Stone place={place} />
      ))}

      {/* ---- the band above: kinds of line-ups, and how strong this one is ---- */}
      <panel var="pTab" x={12} y={14} width={424} height={64}>
        <RTNav var="tabType">
          <Type at={0} text="征战" />
          <Type at={1} text="进攻" />
          <Type at={2} text="防守" />
        </RTNav>
      </panel>
      <GoldText var="labTitle" x={24} y={10} height={60} valign="middle" />
      <image skin="ui/baseImg/10002.png" x={452} y={20} />
      <GoldText var="labCP" x={498} y={10} height={60} valign="middle" fontSize={32} />
      <CloseButton x={674} y={6} width={66} height={66} />

      {/* ---- the strip on the left ---- */}
      <scaleButton var="btnShape" x={8} y={96} {...ROUND}>
        <Dark width={88} height={70} />
        <image var="imgShape" x={14} y={5} width={60} height={60} />
        <PaleText var="labShape" x={-10} y={70} width={108} align="center" fontSize={22} />
      </scaleButton>
      <box var="zhugongcao" x={8} y={320} width={88} height={96} visible={false}>
        <scaleButton var="btnLord" width={88} height={96}>
          <image skin="ui/baseImg/slot.png" width={88} height={88} />
          <image var="boxLordModel" x={10} y={10} width={68} height={68} />
          <image var="imgAdd" skin="ui/baseImg/btn_add.png" x={14} y={14} />
          <image var="imgTipLord" skin="ui/baseImg/tip.png" x={66} y={-6} />
          <PaleText var="lordname" x={-10} y={70} width={108} align="center" fontSize={22} />
        </scaleButton>
      </box>
      <scaleButton var="btnMyFmt" x={8} y={208} {...ROUND}>
        <Dark width={88} height={70} />
        <PaleText text="阵营" x={-10} y={70} width={108} align="center" fontSize={22} />
        <CampFlower var="boxMyFmt" x={6} y={-4} size={76} />
      </scaleButton>
      <scaleButton var="btnContact" x={8} y={424} width={88} height={96} visible={false}>
        <image skin="ui/yingxiongbuzhen1/beast.png" width={88} height={88} />
        <PaleText text="神兽" y={70} width={88} align="center" fontSize={22} />
      </scaleButton>

      {/* ---- assists, on the right ---- */}
      <box var="boxZhuzhan" x={650} y={96} width={92} height={420} visible={false}>
        <scaleButton var="AssistDesc" width={92} height={64}>
          <PaleText text="助战" y={4} width={92} align="center" />
          <image skin="ui/baseImg/btn_help.png" x={30} y={32} width={32} height={32} />
        </scaleButton>
        <list var="assistList" y={74} width={92} height={300} spaceY={10}>
          <box runtime="render.card.assistEtc.runtime.AssistCardGrid" width={92} height={92}>
            <box name="zzBg" width={92} height={92}>
              <image skin="ui/baseImg/slot.png" width={92} height={92} />
              <image name="imgadd" skin="ui/baseImg/btn_add.png" centerX={0} centerY={0} />
            </box>
            <HeroHead name="cardinfo" anchorX={0.5} anchorY={0.5} x={46} y={46} />
          </box>
        </list>
      </box>
      <scaleButton var="btnHelp" skin="ui/baseImg/btn_help.png" x={670} y={520} visible={false} />

      {/* ---- the heroes to choose from ---- */}
      <list
        var="listCard"
        x={30}
        width={690}
        top={SHEET + 102}
        bottom={112}
        spaceX={17}
        spaceY={10}
        selectEnable={false}
      >
        <HeroCell runtime="render.runtime.runtime.CardFormatBox" height={156}>
          <Text name="name" y={126} width={124} align="center" fontSize={22} bold />
          <image name="job" x={90} y={6} width={28} height={28} />
          <image
            name="imask"
            skin="ui/baseImg/shade.png"
            x={6}
            y={6}
            width={112}
            height={112}
            alpha={0.45}
          />
          <image name="imgClock" skin="ui/yingxiongbuzhen1/lent.png" x={88} y={38} />
          <image name="imgTip" skin="ui/yingxiongbuzhen1/crystal.png" x={88} y={38} />
          <image name="imgHired" skin="ui/yingxiongbuzhen1/hired.png" x={3} y={68} />
          <progressBar
            name="progHP"
            skin="ui/baseImg/bar_green.png"
            x={10}
            y={112}
            width={104}
            height={12}
          />
          <image name="imgDead" skin="ui/yingxiongbuzhen1/dead.png" x={20} y={20} />
          <image
            name="tick"
            skin="ui/yingxiongbuzhen1/tick.png"
            x={74}
            y={32}
            width={46}
            height={46}
          />
        </HeroCell>
      </list>
      <CampFilter var="campSelectBox" withAssists centerX={0} y={SHEET + 14} />

      <Tick var="checkFmtAll" label="用于全部阵容" x={30} bottom={34} />
      <JadeButton var="btnAuto" label="一键上阵" x={282} bottom={16} width={210} />
      <GoldButton var="btnSave" label="保存" x={510} bottom={16} width={210} />

      {/* ---- the shapes to choose from ---- */}
      <Dark var="fmtbg" x={104} y={88} width={452} height={318} mouseEnabled visible={false} />
      <list
        var="listFmt"
        x={122}
        y={106}
        width={416}
        height={282}
        spaceX={10}
        spaceY={10}
        visible={false}
      >
        <box width={132} height={136}>
          <image skin="ui/baseImg/well.png" width={132} height={136} />
          <image
            name="selectBox"
            skin="ui/baseImg/chosen.png"
            width={132}
            height={136}
            visible={false}
          />
          <image name="icon" x={32} y={14} width={68} height={68} />
          <Text name="name" y={94} width={132} align="center" fontSize={22} bold />
          <image name="lock" skin="ui/baseImg/img_suo.png" x={44} y={26} visible={false} />
        </box>
      </list>

      {/* ---- what line-ups of single modes show besides ---- */}
      <box var="boxCircle" x={8} y={536} visible={false}>
        <scaleButton var="btnCircle" width={88} height={40}>
          <PaleText var="labCircle" width={88} align="center" fontSize={22} />
        </scaleButton>
      </box>
      <box var="boxGem" x={104} y={88} width={540} height={72} visible={false}>
        <Dark width={540} height={72} />
        <PaleText var="labDesc" x={16} height={72} valign="middle" />
        <html var="htmlDesc" x={120} y={14} width={404} fontSize={22} color="#ffe59e" />
      </box>
      <box var="boxshiyong" x={104} y={88} width={540} height={56} visible={false}>
        <Dark width={540} height={56} />
        <PaleText var="labsydesc" x={16} height={56} valign="middle" />
        <html var="htmlsy" x={16} y={14} fontSize={22} color="#fff5e3" />
      </box>
      <box var="BeautyModel" x={668} y={300} mouseThrough />
      <box var="ShowBox" x={20} y={88} width={710} height={176} visible={false}>
        <Dark width={710} height={176} />
        <list var="HelpList" x={18} y={12} width={674} height={152} repeatY={1} spaceX={12}>
          <HeroCell runtime="render.runtime.runtime.CardHelpGrid" height={152}>
            <PaleText name="labName" y={124} width={124} align="center" fontSize={22} />
          </HeroCell>
        </list>
      </box>
    </box>
  </view>
);
