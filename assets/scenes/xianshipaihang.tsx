/** The races for places, a banner each. */

import { BrushText, Dot, MoreBelow, Nothing, Page, PaleText, Scene } from '#pieces';

/**
 * Lists the races as wide banners on a full picture, with a message in their place when there are
 * none. Each banner is a cell run by RankListBox and has its picture, title, a line of text, a
 * clock and a dot. The message is tied to the list by its var, so renaming limitTimeRankList means
 * changing it in both places.
 */
const WIDTH = 710;
const HEIGHT = 212;

/**
 * The title is an hBox, so the 跨服 flag moves along behind a name of any length. The clock's ground
 * is given left and right edges instead of a width and so stretches with the time, reaching 14 and
 * 20 past the box. The arrow turns about its own centre, at half the banner's height: 212 / 2 =
 * 106.
 */
export default (
  <Page scene={<Scene skin="ui/bgs/races.jpg" edge={1224} grows title="争先榜" />}>
    <list
      var="limitTimeRankList"
      x={20}
      top={252}
      bottom={136}
      width={WIDTH + 20}
      repeatX={1}
      spaceY={14}
      vScrollBarSkin=""
    >
      <box
        runtime="render.activity.receRank.RankListBox"
        width={WIDTH}
        height={HEIGHT}
        mouseEnabled
      >
        <image name="item0" width={WIDTH} height={HEIGHT} />
        <hBox name="title" x={28} y={20} height={76} space={14} align="middle">
          <BrushText name="labName" fontSize={62} color="#ffe59e" stroke={10} />
          <box name="imgkuafu" width={82} height={40}>
            <image skin="ui/baseImg/flag.png" width={82} height={40} />
            <PaleText text="跨服" width={82} height={38} align="center" valign="middle" />
          </box>
        </hBox>
        <PaleText name="line" x={32} y={102} fontSize={24} />
        <hBox name="clock" x={44} y={146} height={46} space={10} align="middle">
          <image skin="ui/baseImg/time.png" left={-14} right={-20} height={46} />
          <image skin="ui/signs/time.png" tint="#f0c060" width={30} height={30} />
          <label name="labTime" fontSize={26} bold />
          <label name="openState" fontSize={23} color="#d9cfe4" />
        </hBox>
        <image
          name="imgArr"
          skin="ui/baseImg/more.png"
          x={656}
          y={106}
          anchorX={0.5}
          anchorY={0.5}
          rotation={-90}
        />
        <Dot name="imgTipProg" x={WIDTH - 18} y={-4} />
      </box>
    </list>
    <Nothing
      of="limitTimeRankList"
      text="今天没有比赛，歇一歇吧"
      kind="glory"
      isOnPicture
      y={236}
      height={332}
    />
    <MoreBelow var="imgArrow" bottom={124} />
  </Page>
);
