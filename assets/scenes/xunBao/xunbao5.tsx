/**
 * The map of an area: ten towns in the fog, one's tries above, and what protects one's own below.
 */

import { BAR, BEYOND, BrushText, GoldText, Page, PaleText, PlayerHead, Thing } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Draws a tall map that scrolls under a fixed header and a fixed foot strip. Ten Town cells are
 * generated over the map picture, each placed by placeOf from its number and reachable as box0 to
 * box9. The header and the foot come after the panel, so they are painted over it; the panel's
 * content is made taller by FOOT so that the lowest towns can be scrolled clear of the strip.
 */
const JieDouCell = tagFor('render.xunBao.JieDouCell', 'box');

/**
 * Height of the map picture, which has to hold the last town: number 9 starts at 116 + 4 * 296 +
 * 68 = 1368 and ends at 1668.
 */
const HIGH = 1700;
/**
 * Zero on four sides stretches a box over its parent. The scene given to Page is such a box and
 * stays empty, since the map lies in the scrolling panel instead.
 */
const all = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Shared by the land, the town and its state, so that the three pictures cover one another
 * exactly.
 */
const LAND = { width: 300, height: 220 };
/** News run over its lower edge. */
const FOOT = 136;
/** Two columns, the right one a little lower. */
const placeOf = (at: number) => ({
  x: at % 2 ? 406 : 46,
  y: 116 + Math.floor(at / 2) * 296 + (at % 2) * 68,
});

/**
 * The state picture comes after the town and so lies over it. The owner's name and time share a
 * line with noHost, and the head shares its corner with the free sign, so a cell shows one set or
 * the other. The head and the reward list ignore the mouse, which leaves a tap on them to the cell
 * itself.
 */
const Town = ({ at }: { at: number }) => (
  <JieDouCell var={`box${at}`} {...placeOf(at)} width={300} height={300} mouseEnabled>
    <image name="land" skin="ui/luedixunbao/land.png" {...LAND} />
    <image name="town" skin={`ui/luedixunbao/town${at}.png`} {...LAND} />
    <image name="state" skin="ui/luedixunbao/dome.png" {...LAND} />
    <image name="board" skin="ui/baseImg/dark.png" x={4} y={164} width={292} height={66} />
    <PaleText name="domainName" x={82} y={168} fontSize={25} bold />
    <PaleText name="name" x={82} y={200} width={136} fontSize={22} />
    <PaleText name="time" width={288} y={200} align="right" fontSize={22} />
    <PlayerHead name="head" x={12} y={168} size={58} mouseEnabled={false} />
    <PaleText name="noHost" text="无人占领" x={82} y={200} fontSize={22} color="#ffe59e" />
    <image
      name="free"
      skin="ui/signs/home.png"
      tint="#f0c060"
      x={17}
      y={173}
      width={48}
      height={48}
    />
    <list
      name="listRwd"
      x={8}
      y={236}
      width={288}
      height={66}
      repeatY={1}
      spaceX={8}
      mouseEnabled={false}
    >
      <Thing size={66} />
    </list>
  </JieDouCell>
);

/**
 * The shade under the title ignores the mouse, so the map can still be dragged there, while the
 * foot strip takes it, so that a tap on the strip does not reach a town beneath. imgArrow1 is
 * anchored at its middle, in the centre of a box of 72, and can be turned without shifting.
 */
export default (
  <Page
    strip={false}
    scene={<box {...all} />}
    tools={[
      { var: 'btnFloor', text: '换地方', sign: 'regions' },
      { var: 'btnEarn', text: '我的领地', sign: 'land', dot: 'imgtiprwd' },
      { var: 'btnReport', text: '战报', sign: 'record', dot: 'imgTipRecord' },
      { var: 'btnIntrp', text: '规则', sign: 'rules' },
    ]}
  >
    <panel var="boxMap" left={0} right={0} top={0} bottom={BAR} vScrollBarSkin="">
      <box var="imgMap" width={750} height={HIGH + FOOT} mouseThrough>
        <image skin="ui/luedixunbao/map.jpg" width={750} height={HIGH} />
        {Array.from({ length: 10 }, (_, at) => (
          <Town at={at} />
        ))}
      </box>
    </panel>
    <image
      skin="ui/baseImg/shade.png"
      left={BEYOND}
      right={BEYOND}
      height={116}
      mouseEnabled={false}
    />
    <BrushText var="labName" x={28} y={14} fontSize={66} color="#ffe59e" stroke={12} />
    <box x={446} y={30} width={276} height={84} mouseEnabled={false}>
      <image skin="ui/baseImg/time.png" width={276} height={50} />
      <hBox centerX={0} height={48} space={8} align="middle">
        <PaleText text="进攻" fontSize={25} />
        <GoldText var="labFree" fontSize={34} color="#b7f718" />
        <PaleText text="次" fontSize={25} />
      </hBox>
      <html var="htmlTime" y={56} width={276} align="center" fontSize={22} color="#fff5e3" />
    </box>
    <image var="imgtip" skin="ui/baseImg/more.png" centerX={0} bottom={BAR + FOOT + 6} />
    <box width={750} height={FOOT} bottom={BAR}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={BEYOND}
        right={BEYOND}
        height={FOOT}
        mouseEnabled
      />
      <box var="boxTip" y={4} width={450} height={96} mouseEnabled>
        <Thing var="imgIcon" x={24} y={10} size={76} mouseEnabled={false} />
        <hBox x={114} y={14} height={34} space={10} align="middle">
          <PaleText text="免战符" fontSize={25} bold />
          <GoldText var="labCnt" fontSize={27} />
          <PaleText var="labState" fontSize={22} color="#d5cbe6" />
        </hBox>
        <html var="htmlProtect" x={114} y={54} width={330} fontSize={22} color="#fff5e3" />
      </box>
      <box var="boxClick" x={466} y={16} width={72} height={72} mouseEnabled>
        <image
          var="imgArrow1"
          skin="ui/baseImg/arrow.png"
          x={36}
          y={36}
          anchorX={0.5}
          anchorY={0.5}
        />
      </box>
      <box var="boxTipItem" x={544} y={4} width={190} height={96} mouseEnabled>
        <Thing var="imgCostItem" y={10} size={76} />
        <PaleText text="挑战帖" x={86} y={16} fontSize={24} bold />
        <GoldText var="labCostItem" x={86} y={50} fontSize={27} />
      </box>
    </box>
  </Page>
);
