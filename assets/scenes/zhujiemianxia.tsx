/** The bar at the bottom of the city, with the chat's button above it. */

import { Dark, Dot, GoldText, PaleText, PlaceLock } from '#pieces';
import type { Elements } from '#scene/elements';

/** A silhouette with its name; two of them are dark as long as their feature is locked. */
type PlaceProps = Elements['scaleButton'] & {
  /**
   * Does two jobs: it is the name under which the scene knows the button, and it picks the
   * silhouette. "btnBag" loads ui/zhujieperson/btnBag.png, so a rename has to take the picture
   * along.
   */
  var: string;
  text: string;
  /**
   * The name given to the dot in the corner; without it no dot is made, as with btnShop.
   */
  dot?: string;
  /**
   * A name for the silhouette, not a path to a picture. Giving it also hangs the lock on the
   * place, so an open feature has to leave it out.
   */
  img?: string;
};

/**
 * `var` is a reserved word, so it has to be renamed on the way in. The other props are spread
 * after the size, so x and y pass through and a caller's own width would win over 118.
 */
const Place = ({ var: name, text, dot, img, ...props }: PlaceProps) => (
  <scaleButton var={name} width={118} height={112} {...props}>
    <image var={img} skin={`ui/zhujieperson/${name}.png`} x={25} y={8} width={68} height={68} />
    <PaleText text={text} y={76} width={118} align="center" />
    {!!img && <PlaceLock />}
    {!!dot && <Dot var={dot} x={84} y={4} />}
  </scaleButton>
);

/**
 * Rises from 60 below its place and overshoots a little before it settles: for 274 it runs from
 * 334 to 274 by key 8. The cast keeps the pair a tuple; without it TypeScript would widen it to a
 * plain array of numbers and strings.
 */
const comesUp = (y: number) => ({ y: { 0: y + 60, 8: [y, 'backOut'] as [number, 'backOut'] } });

/**
 * The bar ends at 274 + 120 = 394, the height of the view; ani2 sends it down to 414, past that
 * edge. The five places stand 118 apart, exactly their width, so the last ends at 592, just short
 * of the big button at 594: a sixth would need a new division.
 */
export default (
  <view width={750} height={394} left={0} right={0} bottom={0} mouseThrough>
    <scaleButton var="btnTipEndless" x={12} y={194} width={76} height={76} visible={false}>
      <image skin="ui/zhujieperson/endless.png" width={76} height={76} />
    </scaleButton>

    <box
      var="boxBottom"
      width={750}
      left={0}
      right={0}
      y={274}
      height={120}
      ani1={comesUp(274)}
      ani2={{ y: { 0: 274, 8: [414, 'cubicIn'] } }}
    >
      <image skin="ui/baseImg/bar_bottom.png" left={-6} right={-6} height={126} mouseEnabled />
      <box
        var="boxBtn"
        width={750}
        height={120}
        centerX={0}
        mouseThrough
        ani3={{ alpha: { 0: 0.3, 8: 1 } }}
      >
        <box
          var="chatListBox"
          runtime="render.chat.ChatListBox"
          x={112}
          y={-28}
          width={484}
          height={28}
          mouseEnabled={false}
        >
          <Dark x={-14} y={-3} width={496} height={34} />
        </box>
        <Place var="btnRelic" x={2} y={6} text="主角" dot="imgTipRelic" />
        <Place var="btnAibo" x={120} y={6} text="英雄" dot="imgTipFellow" />
        <Place var="btnBag" x={238} y={6} text="背包" dot="imgTipBag" />
        <Place var="btnShop" x={356} y={6} text="商城" img="imgshop" />
        <Place var="btnVip" x={474} y={6} text="义体" dot="imgTipVip" img="imgvip" />

        <scaleButton var="btnAutoHuting" x={594} y={-36} width={152} height={150}>
          <box var="boxeff" x={76} y={64} />
          <image skin="ui/zhujieperson/emblem.png" x={10} y={-2} width={132} height={132} />
          <GoldText text="征战" y={108} width={152} align="center" fontSize={28} />
          <Dot var="imgTipAutoHunting" x={112} y={6} />
          <box var="imgAfkTip" x={2} y={0} width={46} height={46} visible={false}>
            <image skin="ui/baseImg/medal_jade.png" width={46} height={46} />
            <image skin="ui/signs/chest.png" tint="#fff3d6" x={11} y={11} width={24} height={24} />
          </box>
        </scaleButton>
      </box>
    </box>

    <box var="btnChat" x={664} y={144} width={80} height={80}>
      <scaleButton var="btnChat1" width={80} height={80}>
        <image skin="ui/zhujieperson/chat.png" width={80} height={80} />
        <Dot var="imgTipChat1" x={54} y={-6} width={32} height={32} />
        <PaleText var="labMsgNum1" x={50} y={-3} width={40} align="center" fontSize={22} />
      </scaleButton>
    </box>
  </view>
);
