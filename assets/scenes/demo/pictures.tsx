/** Pictures: how they stretch, and what can be done to them. */

import { GoldButton, popIn, spin, Text, Well } from '#pieces';

/**
 * Shared by the five looks and by imgHero at the bottom, so another picture here changes all six.
 */
const HERO = 'icon/head_1001.png';

/**
 * Apart from text, which becomes the caption, whatever an entry holds is spread onto its image. A
 * key must therefore be a prop that an image takes: alpha: 0.4 arrives as alpha={0.4}.
 */
const looks = [
  { text: 'Image' },
  { text: 'gray', gray: true },
  { text: 'tint', tint: '#7fd0c4' },
  { text: 'alpha', alpha: 0.4 },
  { text: 'clip', var: 'clipped' },
];

/**
 * The looks stand 135 apart and are 120 wide, from 45 to 705; a sixth would start at 720 and run
 * off the view. The anchors of 0.5 make x and y the middle of a picture, so 518 is the middle of
 * the Well (408 + 220 / 2), and scaling or turning happens about that point. The star's track
 * begins and ends at 500, its own y, with the top at 440 on frame 12, so playing it again brings
 * no jump.
 */
export default (
  <view width={750} height={1110}>
    {looks.map(({ text, ...look }, at) => (
      <box x={45 + at * 135} width={120}>
        <image skin={HERO} width={120} height={120} {...look} />
        <Text text={text} y={126} width={120} align="center" fontSize={22} />
      </box>
    ))}

    <Text x={45} y={182} text="sizeGrid" fontSize={22} color="#a07c48" bold />
    <image skin="ui/baseImg/window.png" x={45} y={214} width={170} height={130} />
    <image skin="ui/baseImg/window.png" x={235} y={214} width={470} height={130} />

    <Text x={45} y={376} text="Timeline" fontSize={22} color="#a07c48" bold />
    <Well x={45} y={408} width={660} height={220} />
    <image
      skin="ui/baseImg/icon4.png"
      x={180}
      y={518}
      width={120}
      height={120}
      anchorX={0.5}
      anchorY={0.5}
      ani1={popIn}
    />
    <image skin="ui/baseUI/guangQuan.png" x={375} y={518} anchorX={0.5} anchorY={0.5} ani2={spin} />
    <image
      skin="ui/baseImg/star.png"
      x={540}
      y={500}
      width={60}
      height={60}
      ani2={{ y: { 0: 500, 12: [440, 'quadOut'], 24: [500, 'quadIn'] } }}
    />
    <GoldButton var="btnPlay" label="播放" x={265} y={644} />

    <Text x={45} y={744} text="drag" fontSize={22} color="#a07c48" bold />
    <Well x={45} y={776} width={660} height={300} />
    <image var="imgHero" skin={HERO} x={300} y={860} width={120} height={120} mouseEnabled />
  </view>
);
