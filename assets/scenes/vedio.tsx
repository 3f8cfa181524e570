/**
 * The replay hall: old fights as a shadow play, and below it the list of those that can be watched.
 */

import {
  Dark,
  DuelSide,
  GoldButton,
  GoldText,
  ListedTabs,
  Medal,
  Medals,
  MoreBelow,
  Nothing,
  Page,
  PageName,
  PaleText,
  Row,
  Scene,
  STRIP,
  Text,
  WideBox,
} from '#pieces';

/**
 * Height of the scene; the count, the list and the notice for an empty list are all placed from
 * it.
 */
const EDGE = 484;
/** The painted beam with the page's name, which stays in view on wide screens. */
const BEAM = 130;

/** What one can do with a fight; the number or word tells how many have, or that one has. */
const Act = ({ name, sign, x }: { name: string; sign: string; x: number }) => (
  <scaleButton name={name} x={x} y={275} width={120} height={72}>
    <image
      name={`${name}Ring`}
      skin="ui/baseImg/medal_jade.png"
      x={4}
      y={10}
      width={52}
      height={52}
    />
    <image skin={`ui/signs/${sign}.png`} tint="#fff3d6" x={17} y={23} width={26} height={26} />
    <Text name={`${name}Text`} x={62} width={58} height={72} valign="middle" fontSize={22} />
  </scaleButton>
);

/**
 * One fight in the list. Act builds the names of its parts from its own, so btnLike holds
 * btnLikeRing and btnLikeText; renaming an Act renames these too, and code that looks them up must
 * follow. The four Acts stand 124 apart and are 120 wide, the last ending at 502, before btnLook
 * at 522. Type, round and time share the band at the top: left, centred over the full width, and
 * right, so long words in one can run into another. The VS medal has its middle at 327 + 26 = 353,
 * half of 706.
 */
const Fight = () => (
  <box runtime="render.replays.VideoBox" width={706} height={350}>
    <Row width={706} height={350} />
    <image skin="ui/baseImg/row_pale.png" x={4} y={4} width={698} height={42} />
    <image skin="ui/signs/fight.png" tint="#b0480c" x={18} y={12} width={26} height={26} />
    <Text name="type" x={54} y={4} height={42} valign="middle" bold />
    <Text name="time" right={20} y={4} height={42} valign="middle" fontSize={22} color="#7a5140" />
    <Text
      name="round"
      y={4}
      width={706}
      height={42}
      align="center"
      valign="middle"
      fontSize={22}
      color="#7a5140"
    />
    <DuelSide name="boxLeft" x={18} y={54} />
    <DuelSide name="boxRight" x={378} y={54} isFoe />
    <image skin="ui/baseImg/medal_ink.png" x={327} y={102} width={52} height={52} />
    <GoldText
      text="VS"
      x={327}
      y={102}
      width={52}
      height={52}
      align="center"
      valign="middle"
      fontSize={22}
    />
    <image skin="ui/baseImg/divider.png" x={20} y={274} width={666} />
    <Act name="btnLike" sign="like" x={10} />
    <Act name="btnShare" sign="share" x={134} />
    <Act name="btnCollect" sign="keep" x={258} />
    <Act name="btnData" sign="statistics" x={382} />
    <GoldButton name="btnLook" label="观看" x={522} y={276} width={170} height={66} />
  </box>
);

/**
 * The focus is the beam's place as a share of the scene below STRIP: 0 would be right under the
 * strip, 1 at EDGE. WideBox has its origin at (375, BEAM), so its children subtract that point:
 * the page name at 98 - 130 = -32 still lands at 98, and the shadows at -85 and 85 lie evenly
 * about the middle. The boxes boxCon and imgOpt come last so that they lie over the list, and
 * start hidden. boxCon opens at 228, just under the row of btnChoose, which ends at 222; four
 * choices take 4 * 60 + 3 * 4 = 252 of its 260. imgOpt covers the page and takes the mouse.
 */
export default (
  <Page
    scene={
      <Scene
        skin="ui/bgs/replays.jpg"
        edge={EDGE}
        focus={(BEAM - STRIP) / (EDGE - STRIP)}
        atRight={
          <Medals side="right" top={STRIP + 42}>
            <Medal var="btnCollect" sign="keep" text="我的收藏" />
          </Medals>
        }
      >
        <WideBox x={375} y={BEAM} mouseThrough>
          <PageName
            text="录像"
            x={-375}
            y={98 - BEAM}
            width={750}
            height={62}
            align="center"
            fontSize={52}
            stroke={6}
          />
          <box var="boxLeftShadow" x={-85} y={366 - BEAM} mouseEnabled={false} />
          <box var="boxRightShadow" x={85} y={366 - BEAM} mouseEnabled={false} />
        </WideBox>
        <scaleButton var="btnChoose" x={8} y={160} width={176} height={72}>
          <Row width={176} height={52} y={10} />
          <Text
            var="labCon"
            x={6}
            width={134}
            y={10}
            height={52}
            align="center"
            valign="middle"
            bold
          />
          <image
            var="imgarr"
            skin="ui/baseImg/arrow_down.png"
            x={142}
            y={26}
            width={22}
            height={22}
          />
        </scaleButton>
        <ListedTabs var="tabVideo" fontSize={24} />
      </Scene>
    }
  >
    <Text var="labCount" x={24} top={EDGE + 10} fontSize={25} bold visible={false} />
    <list
      var="listVideo"
      x={22}
      top={EDGE + 14}
      bottom={122}
      width={706}
      repeatX={1}
      spaceY={8}
      vScrollBarSkin=""
    >
      <Fight />
    </list>
    <Nothing
      of="listVideo"
      textVar="labNothing"
      text=""
      kind="past"
      top={EDGE + 30}
      height={500}
      button={{ var: 'btnHot', label: '看热门' }}
    />
    <MoreBelow var="imgNext" bottom={124} />

    <box var="boxCon" x={8} y={228} width={160} visible={false}>
      <Dark width={160} top={0} bottom={0} />
      <list var="listCon" x={8} y={8} width={144} height={260} repeatX={1} spaceY={4}>
        <box width={144} height={60}>
          <PaleText
            name="word"
            width={144}
            height={60}
            align="center"
            valign="middle"
            fontSize={24}
          />
        </box>
      </list>
    </box>

    <box var="imgOpt" width={750} top={0} bottom={0} visible={false} mouseEnabled>
      <box width={490} height={190} centerX={0} centerY={0}>
        <Dark width={490} height={190} />
        <PaleText text="分享到" y={16} width={490} align="center" fontSize={25} />
        <hBox centerX={0} y={60} space={30}>
          <Medal var="btnjob1" sign="world" text="世界" />
          <Medal var="btnjob2" sign="guild" text="公会" />
          <Medal var="btnjob3" sign="allCities" text="跨服" />
        </hBox>
      </box>
    </box>
  </Page>
);
