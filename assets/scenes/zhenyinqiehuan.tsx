/** The leader under the banner of a camp; which one, the player chooses below. */

import {
  Backdrop,
  BottomBar,
  BrushText,
  fullScreen,
  GoldButton,
  HeroHead,
  PaleText,
} from '#pieces';

/** Where the banner hangs that belongs to each camp. */
const BANNERS = [84, 262, 488, 666];

/**
 * One of four cards in two columns and two rows. Odd camps stand at 16, even ones at 379; camps 1
 * and 2 are above, 3 and 4 below, so camp 3 lies at 16, 920. Camps count from 1 and the names from
 * 0, hence `camp - 1`; a number outside 1 to 4 would find no name. List and text ignore the mouse
 * so that a tap on them still counts for the card. The frame comes last to lie over everything,
 * and reaches 6 beyond each edge.
 */
const Card = ({ camp }: { camp: number }) => (
  <box
    var={`checkBut${camp}`}
    x={camp % 2 ? 16 : 379}
    y={camp < 3 ? 636 : 920}
    width={355}
    height={268}
    mouseEnabled
  >
    <image skin={`ui/camps/card${camp}.png`} width={355} height={268} />
    <BrushText text={['朋克', '传奇', '街头', '阴'][camp - 1]!} x={92} y={18} fontSize={46} />
    <list
      mouseEnabled={false}
      var={`listCamp${camp}`}
      x={20}
      y={84}
      width={316}
      height={84}
      repeatY={1}
      spaceX={14}
    >
      <HeroHead size={84} />
    </list>
    <html
      mouseEnabled={false}
      var={`html${camp}`}
      x={20}
      y={180}
      width={318}
      fontSize={24}
      leading={6}
      color="#ffffff"
    />
    <image
      var={`imgSelect${camp}`}
      skin="ui/baseImg/chosen.png"
      x={-6}
      y={-6}
      width={367}
      height={280}
      visible={false}
    />
  </box>
);

/**
 * Banners are painted first, then the leader, then the cards, so he stands before the cloth. The
 * banners hang by their lower edge at 590, which is above the first cards at 636. The box is tied
 * to the bottom, so on taller screens the extra room appears at the top.
 */
export default (
  <view {...fullScreen}>
    <Backdrop var="imgAdptBg" skin="ui/bgs/camps.jpg" />
    <box width={750} height={fullScreen.height} centerX={0} bottom={0} mouseThrough>
      {[1, 2, 3, 4].map((camp) => (
        <image
          var={`imgBanner${camp}`}
          skin={`ui/camps/banner${camp}.png`}
          x={BANNERS[camp - 1]}
          y={590}
          anchorX={0.5}
          anchorY={1}
        />
      ))}
      <box var="boxModel" x={375} y={562} />
      {[1, 2, 3, 4].map((camp) => (
        <Card camp={camp} />
      ))}
    </box>
    <BottomBar>
      <box var="boxTime" x={24} width={170} height={116} mouseThrough>
        <PaleText var="cdTime" height={112} valign="middle" fontSize={32} bold />
        <PaleText text="秒后可再换" x={44} height={112} valign="middle" fontSize={23} />
      </box>
      <GoldButton
        var="btnUp"
        label="去布阵"
        x={190}
        y={18}
        width={350}
        height={80}
        labelSize={32}
      />
    </BottomBar>
  </view>
);
